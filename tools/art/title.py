#!/usr/bin/python3
"""Draws the title picture and the pieces that move in front of it."""
import math
import os
import numpy as np
from PIL import Image, ImageDraw
from clay import render, BAYER, Model
from models import RAMPS, varnek, person, bolla
from scenery import sky, bed, ship, ribs, coral, thing, paste, noise, ramp
from fx import Effect
from pal import rgb, mix, up, save

ROOT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content")
W, H, HZ = 640, 360, 226
WIDE = 840   # of what lies in front, for screens of 20:9
AIR = "d98a6a"


def background():
    sun = (404, 206, 27)
    a = sky(W, H, HZ, ["night", "dusk", "6b3f6b", "a84f68", "coral", "apricot", "amber", "straw"],
            ["4b3260", "6b3f6b", "94506e", "c9655f", "f09a6e", "fbc884", "ffe6ae"], sun, seed=11, cover=.36, stars=90)
    bed(a, HZ, ["f0b070", "dc9560", "b8735a", "8a5258", "603d55", "45315c", "33264c"], seed=8, pools=.40, sun=sun)
    im = Image.fromarray(a).convert("RGBA")
    # far: coral towers and a fleet that ran aground
    for i, (x, s, sd) in enumerate(((30, .8, 3), (96, .55, 4), (170, .42, 5), (300, .35, 6), (470, .4, 7), (505, .6, 8), (618, .9, 9))):
        p = thing(coral(sd), int(70 * s), int(70 * s), s, 20 * i, AIR, .62)
        paste(im, p, x, HZ + 4)
    paste(im, thing(ship(-9), 70, 50, .5, 205, AIR, .58), 236, HZ + 6)
    paste(im, thing(ribs(6), 80, 44, .75, 35, AIR, .5), 338, HZ + 10)
    # a Varnek on its way across the flats
    paste(im, thing(varnek(1, .1), 50, 50, .62, 60, AIR, .42), 292, HZ + 17)
    paste(im, thing(ship(13, True), 190, 128, 1.32, 24, "a8606a", .3), 540, HZ + 34)
    for x, y, l in ((292, HZ + 17, 22), (540, HZ + 34, 74)):
        d = ImageDraw.Draw(im)
        for k in range(4):
            d.line([(x - l + k * 5, y + k), (x + l * .8 - k * 7, y + k)], fill=(*mix("dusk", "brick", .4), 255))
    return im


def glowing(im, spots, col="amber"):
    """Soft dithered light round the lamps."""
    a = np.array(im).astype(np.float32)
    h, w = a.shape[:2]
    yy, xx = np.mgrid[0:h, 0:w]
    b = np.tile(BAYER, (h // 4 + 1, w // 4 + 1))[:h, :w]
    for x, y, r in spots:
        t = np.clip(1 - np.hypot(xx - x, yy - y) / r, 0, 1) ** 1.6
        q = np.round((t + b * .16) * 6) / 6
        a[..., :3] += np.clip(q, 0, 1)[..., None] * .42 * (np.array(rgb(col)) - a[..., :3] * .45)
    a[..., :3] = np.clip(a[..., :3], 0, 255)
    return Image.fromarray(a.astype(np.uint8), "RGBA")


def ledge(w, h, seed, line):
    """A near rock; line gives its outline as (x, y) from 0 to 1."""
    n = noise(w, 4, 34, 4, seed, 4)[0]
    x = np.arange(w) / w
    top = (h * np.interp(x, [p[0] for p in line], [p[1] for p in line]) + (n - .5) * 9).astype(int)
    t = noise(w, h, 30, 9, seed + 1, 4)
    yy = np.mgrid[0:h, 0:w][0]
    dep = yy - top[None, :]
    lit = np.clip(.92 - dep / 44 + (t - .5) * .8, 0, 1) * np.clip(1.25 - dep / 70, .2, 1)
    a = np.zeros((h, w, 4), np.uint8)
    a[..., :3] = ramp(lit, ["ink", "231a36", "night", "45315c", "7a4560", "c46a58", "f0a468"], .7)
    a[..., 3] = np.where(dep >= 0, 255, 0)
    return Image.fromarray(a, "RGBA"), top


def kelp(d, x, y, hh, bend, col, tip):
    px, py = x, y
    for i in range(hh):
        t = i / hh
        nx = x + bend * t * t + math.sin(i * .28 + x) * 1.6 * t
        d.line([(px, py), (nx, y - i)], fill=col if t < .7 else tip, width=2 if t < .45 else 1)
        if i % 7 == 4:
            s = 1 if (i // 7) % 2 else -1
            d.line([(nx, y - i), (nx + s * 5, y - i - 4)], fill=col if t < .6 else tip, width=1)
            d.point((nx + s * 4, y - i - 3), fill=tip)
        px, py = nx, y - i


def stand(im, spr, x, y, cy, scale):
    """Put a rendered figure so that its soles touch (x, y)."""
    im.alpha_composite(spr, (int(x - spr.width / 2), int(y - spr.height / 2 - cy * scale)))


def giant():
    """Old Bell on its ledge, with the two who ride it."""
    w, h = 330, 344
    im = Image.new("RGBA", (w, h))
    rock, top = ledge(w, 110, 4, [(0, .2), (.3, .16), (.55, .2), (.72, .3), (.86, .5), (.95, .8), (1, 1.1)])
    g = h - 110
    im.alpha_composite(rock, (0, g))
    d = ImageDraw.Draw(im)
    kw = dict(dither=.12, light=(.75, -.42, .6), ss=3)
    v = render(varnek(0, sway=0, arm=.25), 210, 250, RAMPS, yaw=32, pitch=8, scale=3.35, cy=32, **kw)
    stand(im, v, 106, g + 30, 32, 3.35)
    e = render(person("ember", pose="wave", t=.2, hi=True, mood="smile"), 96, 104, RAMPS, yaw=38, pitch=4, scale=1.9, cy=21, **kw)
    stand(im, e, 104, g + 33 - 41 * 3.35, 21, 1.9)
    b = render(person("ebb", pose="hold", hi=True), 96, 104, RAMPS, yaw=34, pitch=4, scale=1.9, cy=21, **kw)
    stand(im, b, 214, g + int(top[214]) + 5, 21, 1.9)
    o = render(bolla(hi=True, arm=.5), 80, 96, RAMPS, yaw=25, pitch=4, scale=1.6, cy=19, **kw)
    stand(im, o, 262, g + int(top[262]) + 6, 19, 1.6)
    for x, hh, bd in ((10, 34, 8), (18, 48, 11), (28, 26, -6), (290, 26, 8), (298, 18, 7), (176, 16, 5), (240, 14, -4)):
        kelp(d, x, g + int(top[x]) + 8, hh, bd, rgb("night") + (255,), rgb("c46a58") + (255,))
    return im


def rock():
    w, h = 230, 120
    im, top = ledge(w, h, 9, [(0, 1.1), (.08, .84), (.22, .62), (.4, .46), (.6, .34), (1, .22)])
    m = Model().at((0, 0, 0), (0, 24, 0))   # a lost anchor
    m.cap((0, 0, 4), (0, 0, 46), 2.6, 2.2, "iron")
    m.tor((0, 0, 50), 4, 1.3, "iron", rot_=(90, 0, 0))
    m.cap((-9, 0, 40), (9, 0, 40), 1.7, 1.7, "copper")
    m.chain([(-18, 0, 16), (-12, 0, 7), (0, 0, 3), (12, 0, 7), (18, 0, 16)], 2.6, 2.6, "iron")
    for k in (-1, 1):
        m.cap((k * 18, 0, 20), (k * 15, 0, 11), .5, 4, "iron")
    a = render(m, 110, 110, RAMPS, yaw=-30, pitch=8, scale=1.35, cy=25, dither=.1, light=(-.6, -.4, .6))
    im2 = Image.new("RGBA", (w, h + 60))
    stand(im2, a, 176, 60 + int(top[176]) + 9, 25, 1.35)
    im2.alpha_composite(im, (0, 60))
    d = ImageDraw.Draw(im2)
    for x, hh, bd in ((220, 40, -9), (212, 54, -12), (120, 18, -6), (96, 14, 5), (66, 12, -5)):
        kelp(d, x, 60 + int(top[x]) + 7, hh, bd, rgb("night") + (255,), rgb("c46a58") + (255,))
    return im2


def moon():
    s = 64
    yy, xx = np.mgrid[0:s, 0:s]
    a = np.zeros((s, s, 4), np.uint8)
    d = np.hypot(xx - 31.5, yy - 31.5)
    b = np.tile(BAYER, (16, 16))
    halo = np.clip(1 - d / 31, 0, 1) ** 1.5 * .5
    a[..., :3] = rgb("shell")
    a[..., 3] = np.round(np.clip(halo + b * .08, 0, 1) * 8) / 8 * 160
    m = (d < 15) & (np.hypot(xx - 38, yy - 27) > 14)
    a[m] = (*rgb("cream"), 255)
    a[m & (np.hypot(xx - 37, yy - 28) < 16)] = (*rgb("f6d9b0"), 255)
    return Image.fromarray(a, "RGBA")


def fades():
    """Light, ground shadow, mist and the dark rim, as soft dithered layers."""
    yy, xx = np.mgrid[0:H, 0:WIDE].astype(np.float32)
    b = np.tile(BAYER, (H // 4, WIDE // 4))

    def layer(t, col, top, steps=10):
        a = np.zeros((H, WIDE, 4), np.uint8)
        a[..., :3] = rgb(col)
        a[..., 3] = np.clip(np.round((np.clip(t, 0, 1) + b / steps) * steps) / steps, 0, 1) * top
        return Image.fromarray(a, "RGBA")
    ang = np.arctan2(yy + 60, xx - 430 - (WIDE - W) / 2)
    rays = (np.sin(ang * 34) + np.sin(ang * 55 + 1)) * .5
    light = np.clip(rays, 0, 1) * np.clip(1 - yy / 300, 0, 1) ** 1.2
    swathes, t = noise(WIDE * 2, H, 150, 14, 21, 4), xx / WIDE   # its right edge goes on at the left one
    swathes = swathes[:, :WIDE] * t + swathes[:, WIDE:] * (1 - t)
    mist = np.clip(swathes * 1.6 - .75, 0, 1) * np.exp(-((yy - 262) / 44) ** 2)
    rim = np.clip(np.hypot((xx - WIDE / 2) / (WIDE * .56), (yy - H / 2) / (H * .66)) - .62, 0, 1) * 1.5
    return {"light": layer(light, "straw", 70, 6), "shadow": layer(np.clip((yy - 290) / 90, 0, 1), "ink", 170),
            "mist": layer(mist, "f6c9a0", 130, 7), "vignette": layer(rim, "ink", 190)}


def hanging():
    """Long sea grass along the lower edge, tall toward the corners."""
    im = Image.new("RGBA", (WIDE, 90))
    d = ImageDraw.Draw(im)
    r = np.random.default_rng(3)
    for layer, cols in ((0, ("dusk", "7a4560", "c46a58")), (1, ("night", "dusk", "94506e")), (2, ("ink", "ink", "45315c"))):
        for x in range(-6 + layer * 2, WIDE + 8, 5):
            e = min(abs(x / WIDE - .5) * 2, 1)
            hh = (5 + e ** 3 * 62) * (.55 + .6 * r.random()) * (1 - layer * .2)
            bend = (r.random() - .5) * hh * .8 + (6 if x < WIDE / 2 else -6) * e
            for i in range(int(hh)):
                t = i / hh
                wd = 3 if t < .4 else 2 if t < .8 else 1
                px = x + bend * t * t
                d.line([(px, 90 - i), (px + wd - 1, 90 - i)], fill=rgb(cols[0] if t < .55 else cols[1] if t < .85 else cols[2]) + (255,))
    return im


def timeline(name, logo):
    """The sixteen actions of the title: each piece comes in and then lives on. Places count from the piece's anchor."""
    p = "Effects_Title/title_"
    e = Effect()
    for n in ("moon", "giant", "rock", "tuta", "light", "shadow", "vignette"):
        e.part(n, p + n)
    e.part("logo", "Effects_Title/" + logo).part("mist", p + "mist").part("mist2", p + "mist")
    e.part("spark", "Effects/ember", rate=5, life=6.0, speed=(30, 120), speedSpread=(60, 50), gravity=(6, 4), area=(1200, 40), spin=40, startScale=1, endScale=.35)
    e.part("kelp", "Effects/leaf", rate=.8, life=11.0, speed=(-190, 10), speedSpread=(40, 40), gravity=(0, -3), area=(1250, 700), spin=70, endOpacity=.6)
    still = {"shadow": (0, 540), "vignette": (0, 540)}
    at = {"logo": (170, 236), "moon": (-400, -88), "giant": (495, -24), "rock": (-345, -270), "tuta": (0, 135), "light": (0, -540)}

    def one(n, *keys):
        x, y = at[n]
        return [(n, [(t, dict(pos=(x + dx, y + dy), scale=(s, s), opacity=o)) for t, dx, dy, s, o in keys])]
    e.action(75, one("logo", (0, 0, 30, .9, 0.0), (50, 0, 4, 1.015, 1.0), (75, 0, 0, 1.0, 1.0)))
    e.action(300, one("logo", (0, 0, 0, 1.0, 1.0), (75, 0, 5, 1.0, 1.0), (150, 0, 0, 1.0, 1.0), (225, 0, -5, 1.0, 1.0), (300, 0, 0, 1.0, 1.0)))
    e.action(150, one("moon", (0, -40, -70, 1.0, 0.0), (150, 0, 0, 1.0, 1.0)))
    e.action(360, one("moon", (0, 0, 0, 1.0, 1.0), (180, 0, 0, 1.03, .86), (360, 0, 0, 1.0, 1.0)))
    e.action(90, one("giant", (0, -260, 0, 1.0, 0.0), (60, 6, 0, 1.0, 1.0), (90, 0, 0, 1.0, 1.0)))
    e.action(180, one("giant", (0, 0, 0, 1.0, 1.0), (180, 0, 0, 1.0, 1.0)))
    e.action(90, one("rock", (0, 260, 0, 1.0, 0.0), (60, -6, 0, 1.0, 1.0), (90, 0, 0, 1.0, 1.0)))
    e.action(180, one("rock", (0, 0, 0, 1.0, 1.0), (180, 0, 0, 1.0, 1.0)))
    e.action(360, one("tuta", (0, -6, 0, 1.0, 1.0), (180, 6, 0, 1.0, 1.0), (360, -6, 0, 1.0, 1.0)))
    e.action(1200, [(n, [(0, dict(pos=(0, 0))), (1200, dict(pos=(0, 0)))]) for n in ("spark", "kelp")])
    e.action(420, one("light", (0, 0, 0, 1.0, .45), (210, 0, 0, 1.0, 1.0), (420, 0, 0, 1.0, .45)))
    e.action(60, [("shadow", [(0, dict(pos=still["shadow"]))])])

    def mist(t, a, b, o0, o1):
        return [("mist", [(0, dict(pos=(a, 540), opacity=o0)), (t, dict(pos=(b, 540), opacity=o1))]), ("mist2", [(0, dict(pos=(a - WIDE * 3, 540), opacity=o0)), (t, dict(pos=(b - WIDE * 3, 540), opacity=o1))])]
    e.action(120, mist(120, -40, 0, 0.0, 1.0))
    e.action(5400, mist(7200, 0, WIDE * 3, 1.0, 1.0))
    e.action(90, [("vignette", [(0, dict(pos=still["vignette"], opacity=0.0)), (90, dict(pos=still["vignette"], opacity=1.0))])])
    e.action(60, [("vignette", [(0, dict(pos=still["vignette"]))])])
    e.save("Effects_Title", name + "_Control")


if __name__ == "__main__":
    T = os.path.join(ROOT, "resources", "Effects_Title")
    bg = glowing(background(), [(404, 206, 120)])
    save(up(bg.convert("RGB")), os.path.join(ROOT, "groups", "Texture", "Texture_title_bg.png"))
    parts = {"giant": giant(), "rock": rock(), "moon": moon(), "tuta": hanging(), **fades()}
    for k, im in parts.items():
        save(up(im), os.path.join(T, "title_%s.png" % k))
    timeline("title", "title_logo_jp")
    timeline("title_en", "title_logo_en")
