#!/usr/bin/python3
"""Draws what only the map needs: the pieces of its banner, log and tags, and the pictures that lie over maps."""
import os
import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter
from clay import Model, render
from models import RAMPS
from pal import rgb, rgba, save
from ui import ROOT, new, plate, put


def banner():
    """A lighthouse stands before the name; its light runs along the line."""
    m = Model()
    m.ell((0, 0, 0), (12, 8, 4), "slate").ell((8, -3, 0), (5, 4, 3), "slate", lid="r")
    for i, colour in enumerate(("cream", "red", "cream", "red")):
        m.cyl((0, 0, 5.5 + i * 5), 7 - i * .6, 2.5, colour, rnd=.2, r2=6.4 - i * .6, gloss=1, lid="t")
    m.cyl((0, 0, 23.8), 6.8, .8, "brass", gloss=1).cyl((0, 0, 27.5), 3.8, 3, "glow")
    m.cyl((0, 0, 32.6), 6, 2.2, "patina", r2=1, gloss=1).ell((0, 0, 35.6), 1.4, "brass")
    put(render(m, 40, 50, RAMPS, pitch=10, scale=1.12, cy=16.5, ss=3), "banner_mark")

    im, d = new(48, 3)
    for x in range(48):
        a = round(min(1, (47 - x) / 30) * 6) / 6 * 255
        for y, colour in enumerate(("straw", "clay", "ink")):
            d.point((x, y), fill=rgba(colour, a))
    put(im, "banner_line")

    im, d = new(72, 36)
    for x in range(72):
        d.line([(x, 0), (x, 35)], fill=rgba("ink", round(min(1, x / 14, (71 - x) / 28) * 8) / 8 * 255))
    put(im, "banner_back")

    yy, xx = np.mgrid[-12:13, -50:51].astype(float)
    glow = np.maximum.reduce([(1 - abs(xx) / 51) * np.exp(-(yy / 1.5) ** 2), (1 - abs(yy) / 13) * np.exp(-(xx / 1.2) ** 2),
                              1.3 * np.exp(-np.hypot(xx / 1.4, yy) / 3.5)])
    put(shaded(glow, ["apricot", "amber", "straw", "cream"], 1), "banner_flare")


def shaded(values, colours, opacity, steps=6):
    """A picture of values from 0 to 1: higher ones are more opaque and further along the colours."""
    v = np.round(np.clip(values, 0, 1) * steps) / steps
    table = np.array([rgb(c) for c in colours])
    pixels = np.dstack([table[np.minimum((v * len(colours)).astype(int), len(colours) - 1)], v * 255 * opacity])
    return Image.fromarray(pixels.astype(np.uint8), "RGBA")


def ribbon(name, height, edge, light, dark):
    """It comes in from the left edge of the screen and ends in a point."""
    im, d = new(32, height)
    tip = 8
    for i, colour in enumerate((rgba("ink"), rgba(edge), rgba("ink"), rgba("night", 236))):
        d.polygon([(0, i), (31 - tip - i // 2, i), (31 - i, height // 2 - 1), (31 - i, height // 2), (31 - tip - i // 2, height - 1 - i),
                   (0, height - 1 - i)], fill=colour)
    d.line([(0, 1), (30 - tip, 1)], fill=rgba(light))
    d.line([(0, height - 2), (30 - tip, height - 2)], fill=rgba(dark))
    put(im, name)


def marks():
    ribbon("log_back", 44, "clay", "amber", "brick")
    ribbon("tag_back", 26, "patina", "foam", "lagoon")
    put(plate(24, 24, "night", "clay", "amber", "brick", 4, alpha=0, rivet="amber"), "minimap_rim")
    im, d = new(15, 15)
    d.ellipse([0, 0, 14, 14], fill=rgba("ink"))
    d.ellipse([1, 1, 13, 13], fill=rgba("patina"))
    d.arc([1, 1, 13, 13], 180, 290, fill=rgba("foam"))
    for box in ([7, 3, 8, 4], [6, 6, 8, 6], [7, 6, 8, 10], [6, 11, 9, 11]):
        d.rectangle(box, fill=rgba("cream"))
    put(im, "info")

    im, d = new(9, 9)            # the leader on the minimap: a lamp that no icon looks like
    d.ellipse([0, 0, 8, 8], fill=rgba("ink"))
    d.ellipse([1, 1, 7, 7], fill=rgba("ffffff"))
    d.ellipse([2, 2, 6, 6], fill=rgba("e5403f"))
    d.point((3, 3), fill=rgba("shell"))
    put(im, "minimap_leader")


def overlays():
    """Blown sand, and light that remembers water."""
    def noise(seed, *blur):
        n = gaussian_filter(np.random.default_rng(seed).normal(size=(270, 480)), blur, mode="wrap")
        return n / n.std()

    pictures = {
        "desert": shaded(.3 + noise(1, 9, 60) * .2 + noise(2, .8, 16) * .09, ["dun", "sand", "sand", "cream"], .42, 8),
        "wave": shaded(np.exp(-(noise(4, 7, 15) / .16) ** 2) * np.clip(.7 + noise(5, 30, 40) * .3, 0, 1), ["wave", "sky", "foam"], .3, 4),
    }
    for name, im in pictures.items():
        save(im, os.path.join(ROOT, "Texture", "ImgEff", name + ".png"))


if __name__ == "__main__":
    banner(), marks(), overlays()
