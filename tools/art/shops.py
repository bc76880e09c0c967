#!/usr/bin/python3
"""Draws what the shops, the workshop and the books add to the interface skin."""
import math
import numpy as np
from PIL import Image, ImageDraw
from pal import mix, rgb, rgba
from scenery import noise, ramp
from ui import new, put

FLAME = ["..o....", "..oo...", ".oxxo..", ".oxxo.o", "oxxxxoo", "oxyyxxo", "oxyyxxo", ".oyyxo.", "..ooo.."]


def ranks():
    """One to five flames for how dangerous a bounty is, and a tick for one that is beaten."""
    for rank, colour in enumerate(("sprout", "amber", "apricot", "coral", "rose")):
        im, d = new(36, 12)
        for n in range(rank + 1):
            for y, line in enumerate(FLAME):
                for x, c in enumerate(line):
                    if c != ".":
                        d.point((29 - 7 * n + x, y + 1), fill=rgba({"o": "ink", "x": colour, "y": "straw"}[c]))
        put(im, f"rank_{rank}")
    im, d = new(36, 12)
    for colour, width in (("ink", 4), ("verdigris", 2)):
        d.line([(24, 6), (28, 9), (34, 2)], fill=rgba(colour), width=width)
    put(im, "rank_done")


def marks():
    im, d = new(25, 25)
    for n in range(8):
        x, y = 12 + round(9 * math.sin(n * math.pi / 4)), 12 - round(9 * math.cos(n * math.pi / 4))
        d.ellipse([x - 2, y - 2, x + 2, y + 2], fill=mix("plum", "straw", n / 7) + (255,))
    put(im, "wait")
    im, d = new(15, 14)
    d.polygon([(7, 0), (14, 13), (0, 13)], fill=rgba("amber"), outline=rgba("ink"))
    d.line([(7, 5), (7, 9)], fill=rgba("ink"))
    d.point((7, 11), fill=rgba("ink"))
    put(im, "caution")


def graph():
    """Behind the workshop's triangle, whose corners lie 200 screen pixels from the middle at most."""
    im, d = new(137, 137)
    corners = lambda r: [(68, 68 - r), (68 + r, 68 + r), (68 - r, 68 + r)]
    d.polygon(corners(67), fill=rgba("ink"), outline=rgba("dun"))
    for r in (22, 45):
        d.polygon(corners(r), outline=rgba("dusk"))
    for corner in corners(67):
        d.line([(68, 68), corner], fill=rgba("dusk"))
    put(im, "graph")


def stage(name, w, h, floor, sky, ground):
    """A framed piece of dusk for a monster or a Varnek to stand in; lit from behind it."""
    yy, xx = np.mgrid[0:h, 0:w].astype(float)
    glow = np.clip(1 - np.hypot((xx - w / 2) / (w * .75), (yy - floor) / (floor * 1.1)), 0, 1)
    a = ramp(np.clip(glow + (noise(w, h, 50, 6, 3, 3) - .5) * .22, 0, 1), [rgb(c) for c in sky], .8)
    near = np.clip(1 - np.hypot((xx - w / 2) / (w * .6), (yy - floor) / (h - floor + 20)), 0, 1)
    shades = [mix(ground, "ink", t) for t in (.7, .55, .35, .15)]
    a[floor:] = ramp(np.clip(near + (noise(w, h, 24, 2, 5, 3) - .5) * .4, 0, 1), shades, .8)[floor:]
    im = Image.fromarray(a).convert("RGBA")
    d = ImageDraw.Draw(im)
    d.rectangle([0, 0, w - 1, h - 1], outline=rgba("ink"))
    d.rectangle([1, 1, w - 2, h - 2], outline=rgba("umber"))
    put(im, name)


if __name__ == "__main__":
    ranks(), marks(), graph()
    dusk = ("night", "dusk", "plum", "rose", "clay")
    stage("stage_book", 340, 180, 112, dusk, "dun")
    stage("stage_bounty", 170, 156, 96, dusk, "dun")
    stage("stage_workshop", 170, 150, 112, ("ink", "soot", "bark", "brick", "terracotta"), "slate")
