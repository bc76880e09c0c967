#!/usr/bin/python3
"""Shapes the game's logotype and the studio mark out of glazed clay."""
import math
import os
import numpy as np
from PIL import Image, ImageDraw, ImageFont
from scipy import ndimage
from clay import Model, render
from models import RAMPS
from pal import rgb, up, save

ROOT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content")
FONT = "/usr/share/fonts/truetype/dotgothic16/DotGothic16-Regular.ttf"
BOWL = [(0, 10), (3.8, 10), (5.7, 8.8), (5.7, 6.8), (3.8, 5.5), (0, 5.3)]
GLYPH = {  # width, strokes
    "E": (6.2, [[(0, 0), (0, 10)], [(0, 10), (6, 10.2)], [(0, 5.2), (4.8, 5.3)], [(0, 0), (6.2, -.1)]]),
    "B": (6.6, [[(0, 0), (0, 10)], BOWL, [(0, 5.3), (4.6, 5.2), (6.6, 3.9), (6.6, 1.6), (4.6, 0), (0, 0)]]),
    "M": (8.6, [[(0, 0), (.7, 10)], [(.7, 10), (4.3, 3.6)], [(4.3, 3.6), (7.9, 10)], [(7.9, 10), (8.6, 0)]]),
    "R": (6.4, [[(0, 0), (0, 10)], BOWL, [(2.6, 5.2), (6.4, 0)]]),
    "&": (5.4, [[(5.4, 0), (1.0, 5.6), (1.1, 7.3), (2.5, 7.8), (3.6, 6.8), (3.1, 5.2), (.4, 3), (.2, 1.1), (1.6, -.1), (3.4, .5), (5.2, 3.2)]]),
    "シ": (8, [[(.6, 9.4), (2.7, 8.2)], [(-.2, 6.3), (1.9, 5.1)], [(.4, .4), (3.6, 1.6), (6.2, 4.3), (7.9, 8.4)]]),
    "オ": (8.2, [[(0, 7.2), (8.2, 7.2)], [(5.2, 10), (5.2, .6), (3.5, .9)], [(5, 6.9), (3, 3.9), (0, 1.6)]]),
    "と": (5.6, [[(1.2, 7.6), (2.1, 4.4)], [(5.2, 6), (2.2, 4.4), (.5, 2.4), (.9, .6), (2.8, 0), (5.6, .2)]]),
    "ヒ": (7.2, [[(.4, 9.6), (.4, 1.7), (1.6, .2), (7.2, .2)], [(6.8, 7.6), (.6, 5)]]),
    "ノ": (6.2, [[(6.2, 9.6), (5, 5.6), (3, 2.4), (0, 0)]]),
    "コ": (7.4, [[(.2, 9), (7, 9), (7, .4)], [(0, .6), (7, .6)]]),
}


def word(text, cols, seed=0):
    """A row of clay letters, each dipped in a second glaze."""
    m = Model()
    x, r = 0.0, np.random.default_rng(seed)
    for i, ch in enumerate(text):
        if ch == " ":
            x += 2.2
            continue
        w, strokes = GLYPH[ch]
        c, dip = cols[i]
        s = .8 if ch in "&と" else 1
        oy = (0 if ch in "&と" else (-1) ** i * .35) + .3
        m.at((x, 0, oy), (0, float(r.uniform(-2.5, 2.5)), 0))
        for st in strokes:
            m.chain([(p[0], 0, p[1]) for p in st], 1.5 * s, 1.42 * s, c, gloss=1, lid=("g", i))
        for k in range(int(w / 1.1) + 4):  # the runny edge of the dip
            hh = 2.6 + 1.1 * math.sin(k * 1.7 + i * 2.1)
            m.box((-2 + k * 1.1, 0, hh / 2 - 3), (.62, 4, hh / 2 + 2.2), dip, rnd=.35, decal=True)
        x += w + 4.0
    return m.at(), x - 4.0


def rim(im, steps):
    """Outer lines of the given colours and widths."""
    a = np.array(im)
    for c, n in steps:
        m = a[..., 3] > 0
        g = ndimage.binary_dilation(m, ndimage.generate_binary_structure(2, 1), n) & ~m
        a[g] = (*rgb(c), 255)
    return Image.fromarray(a, "RGBA")


def caption(text, size=16, col="cream", edge="night"):
    f = ImageFont.truetype(FONT, size)
    w = int(f.getlength(text)) + 8
    m = Image.new("1", (w, size + 10))
    ImageDraw.Draw(m).text((4, 3), text, 1, f)
    im = Image.new("RGBA", m.size)
    im.paste(rgb(col) + (255,), (0, 0), m)
    return rim(im, [(edge, 2)])


def title(text, cols, sub, scale, path):
    m, wide = word(text, cols)
    W, H = int(wide * scale + 70), int(15 * scale + 40)
    p = render(m, W, H, RAMPS, pitch=14, scale=scale, cx=wide / 2, cy=5, ss=3, light=(-.5, -.6, .8), dither=.12, inner=2.2)
    p = rim(p, [("night", 2), ("straw", 1), ("night", 1)])
    c = caption(sub)
    im = Image.new("RGBA", (max(W, c.width), H + 12))
    im.alpha_composite(p, ((im.width - W) // 2, 0))
    im.alpha_composite(c, ((im.width - c.width) // 2, H - 15))
    im = im.crop(im.getbbox())
    save(up(im), path)


def studio():
    """The mark of the Low Tide Workshop: a snail shell with a lamp in it."""
    m = Model()
    for i in range(26):
        a, r = i * .36, 15 - i * .52
        m.ell((math.cos(a) * r * .72, 1 - i * .28, 17 + math.sin(a) * r * .72), 2.2 + (26 - i) * .17, "amber" if i % 3 else "copper", gloss=1, lid=("s", i // 3))
    m.ell((0, -7, 17), 3.6, "glow")
    m.chain([(14, 0, 6), (6, 0, 2.4), (-10, 0, 2.4), (-20, 0, 4), (-24, 0, 9)], 3.4, 2.8, "patina", gloss=1, lid="body")
    for k in (0, 1):
        m.cap((-24, k * 3 - 1, 10), (-28 + k * 5, k * 3 - 1, 18), .8, .7, "patina", lid=("h", k))
        m.ell((-28 + k * 5, k * 3 - 1.4, 18.6), 1.7, "glowt")
    p = render(m, 150, 100, RAMPS, pitch=8, scale=2.4, cx=-4, cy=14, ss=3, dither=.12)
    a, b = caption("LOW TIDE WORKSHOP", 16, "cream", "ink"), caption("しおひがり工房", 16, "amber", "ink")
    im = Image.new("RGBA", (max(p.width, a.width, b.width), 150))
    im.alpha_composite(p, ((im.width - p.width) // 2, 0))
    im.alpha_composite(a, ((im.width - a.width) // 2, 96))
    im.alpha_composite(b, ((im.width - b.width) // 2, 120))
    return im


if __name__ == "__main__":
    T = os.path.join(ROOT, "resources", "Effects_Title")
    t, o, s = ("teal", "deep"), ("orange", "red"), ("straw", "amber")
    title("EBB & EMBER", [t, t, t, 0, s, 0, o, o, o, o, o], "The sea went out. They went after it.", 4.5, os.path.join(T, "title_logo_en.png"))
    title("シオとヒノコ", [t, t, s, o, o, o], "海は出ていった。ふたりは追いかけた。", 5.4, os.path.join(T, "title_logo_jp.png"))
    R = os.path.join(ROOT, "resources", "Texture")
    save(up(studio()), os.path.join(R, "logo_studio.png"))
