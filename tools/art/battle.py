#!/usr/bin/python3
"""Draws what only the battle screen shows: its large numbers, the signs of its gauges, the order bar, the fighters' shadow."""
import numpy as np
from PIL import Image, ImageDraw
from clay import Model, render
from logo import rim
from models import RAMPS
from pal import mix, rgba
from ui import new, plate, put

# Strokes of the digits in a box of 10 by 18: lines as points, arcs as (box, from, to).
ARC = "arc"
STROKES = [[(ARC, (0, 0, 10, 18), 0, 360)],
           [((1, 4), (6, 0), (6, 18))],
           [(ARC, (0, 0, 10, 10), 185, 400), ((8.8, 8.2), (0, 18), (10, 18))],
           [(ARC, (0, 0, 9.4, 8.6), 205, 450), (ARC, (-.4, 8.6, 10, 18), 265, 515)],
           [((7.5, 18), (7.5, 0), (-.4, 12.5), (10.4, 12.5))],
           [((9, 0), (1.6, 0), (1, 8)), (ARC, (-.6, 6.6, 10, 18), 225, 510)],
           [(ARC, (0, 7, 10, 18), 0, 360), (ARC, (0, 0, 14, 24), 180, 278)],
           [((0, 0), (10, 0), (3.5, 18))],
           [(ARC, (.8, 0, 9.2, 8.4), 0, 360), (ARC, (0, 8.4, 10, 18), 0, 360)],
           [(ARC, (0, 0, 10, 11), 0, 360), (ARC, (-4, -6, 10, 18), 0, 98)]]


def glyph(strokes, w=22, h=30, ss=8):
    im = Image.new("L", (w * ss, h * ss))
    d = ImageDraw.Draw(im)
    for s in strokes:
        if s[0] == ARC:
            (x0, y0, x1, y1), a = s[1], np.radians(np.linspace(s[2], s[3], 200))
            points = zip((x0 + x1) / 2 + np.cos(a) * (x1 - x0) / 2, (y0 + y1) / 2 + np.sin(a) * (y1 - y0) / 2)
        else:
            points = [p for a, b in zip(s, s[1:]) for p in np.linspace(a, b, 80)]
        for x, y in points:
            x, y, r = (x + 6 + (9 - y) * .08) * ss, (y + 5.6) * ss, 2.2 * ss
            d.ellipse([x - r, y - r, x + r, y + r], fill=255)
    return np.array(im.resize((w, h), Image.BOX)) > 127


def numbers():
    """Ten digits in cells of 22 by 30, glazed from light to deep."""
    for name, cols, edge in (("damage", ("ffffff", "fff6d0", "fbe08a", "f7bf5e"), "7d2f35"), ("heal", ("ffffff", "f4ffe0", "c4ea8a", "8ccb62"), "1f5a62"),
                             ("sp", ("ffffff", "e8f8ff", "b4d8ee", "86b8d8"), "2d4a7c")):
        sheet = Image.new("RGBA", (220, 30))
        for i, strokes in enumerate(STROKES):
            a = np.zeros((30, 22, 4), np.uint8)
            for y in range(30):
                a[y] = rgba(cols[int(np.clip((y - 3) / 5.5, 0, 3))])
            a[~glyph(strokes)] = 0
            sheet.paste(rim(Image.fromarray(a), [(edge, 1), ("ink", 1)]), (i * 22, 0))
        put(sheet, "numbers_" + name)


def signs():
    """A heart for the body, a cog for the machine."""
    heart = Model()
    for k in (-1, 1):
        heart.cap((k * 2.7, 0, 2.4), (0, 0, -4.6), 3.3, 1, "coral", gloss=1)
    cog = Model().tor((0, 0, 0), 3.6, 1.8, "sky", rot_=(90, 0, 0), gloss=1)
    for a in np.arange(6) * np.pi / 3:
        cog.ell((np.cos(a) * 5.2, 0, np.sin(a) * 5.2), 1.5, "sky")
    for name, model in (("hp", heart), ("bp", cog)):
        put(render(model, 16, 16, RAMPS, pitch=0, ss=4), "sign_" + name)


def track():
    """A brass rail with marks, which ends in the porthole of who acts."""
    im, d = new(234, 68)
    d.rounded_rectangle([26, 1, 232, 66], 8, fill=rgba("ink", 120))
    im.alpha_composite(plate(196, 11, "night", "c8693f", "amber", "brick", 3), (32, 28))
    for x in range(56, 216, 16):
        d.polygon([(x + 2, 32), (x, 33), (x + 2, 34)], fill=rgba(mix("amber", "dusk", (x - 56) / 200)))
    ring = Model().cyl((0, 0, 0), 18.5, 1, "ink", rot_=(90, 0, 0)).tor((0, 0, 0), 19.4, 1.8, "brass", rot_=(90, 0, 0), gloss=1)
    im.alpha_composite(render(ring, 44, 44, RAMPS, pitch=0, ss=3), (0, 12))
    put(im, "order_track")


def shadow():
    yy, xx = np.mgrid[0:20, 0:72].astype(float)
    t = np.clip((1 - np.hypot((xx - 35.5) / 36, (yy - 9.5) / 10)) * 3.2, 0, 1)
    a = np.zeros((20, 72, 4), np.uint8)
    a[...] = rgba("ink")
    a[..., 3] = np.ceil(t * 2) / 2 * 96
    put(Image.fromarray(a), "shadow_fighter")


if __name__ == "__main__":
    numbers(), signs(), track(), shadow()
