#!/usr/bin/python3
"""Paints the still pictures: loading, the opening's four views, the lost battle and the end."""
import math
import os
from multiprocessing import Pool
import numpy as np
from PIL import Image, ImageDraw
from backs import DUSK, NIGHT, NOON, harbour, kiln
from clay import Model, render
from fx import Effect
from models import RAMPS, bolla, person, varnek
from pal import rgb, save, up
from scenery import bed, coral, fine, lighthouse, noise, paste, ramp, ribs, ship, sky, thing
from title import W, H, glowing, ledge, stand

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "resources", "Texture")
KW = dict(dither=.12, ss=3)


def loading():
    """Night on the flats, one lamp burning; room below for the gauge."""
    a = sky(W, H, 214, NIGHT["sky"], NIGHT["cl"], None, seed=77, cover=.25, stars=170)
    bed(a, 214, NIGHT["bed"], seed=19, pools=.4, wet="foam")
    im = Image.fromarray(a).convert("RGBA")
    paste(im, thing(ship(-8, True), 120, 84, .85, 200, NIGHT["air"], .5), 150, 224, 40)
    paste(im, thing(lighthouse(), 150, 190, 1.7, 12, "3a5484", .3), 486, 232, 52)
    im = glowing(im, [(486, 78, 110), (150, 200, 40)])
    for k, o in ((0, 46), (9, 40), (18, 34)):
        beam = Image.new("RGBA", (W, H))
        ImageDraw.Draw(beam).polygon([(478, 76), (0, 16 + k), (0, 84 - k), (478, 84)], fill=rgb("straw") + (o,))
        im.alpha_composite(beam)
    return im


def tide_out():
    """1: the evening when the sea went out."""
    sun = (330, 150, 30)
    a = sky(W, H, 172, DUSK["sky"], DUSK["cl"], sun, seed=14, cover=.5)
    g = H - 172
    yy, xx = np.mgrid[0:g, 0:W].astype(float)
    n = noise(W, g, 90, 6, 3, 4)
    a[172:] = ramp(np.clip(.95 - yy / g * 1.2 + (n - .5) * .5 - np.abs(xx - 330) / 1500, 0, 1), fine(["1d2a55", "2d4a7c", "4a7db5", "c98a7c", "f7bf5e", "fff0bc"], 2))
    shore = 236 + noise(W, 4, 70, 4, 8, 4)[0] * 26 + np.abs(np.arange(W) - 320) * .05
    m = (yy + 172) > shore[None, :]
    s = ramp(np.clip(.75 - (yy + 172 - shore[None]) / 130 + (noise(W, g, 40, 5, 5, 3) - .5) * .3, 0, 1), fine(["3a2848", "5c3a58", "8a5a60", "b98068", "e0ac7c"], 2))
    a[172:][m] = s[m]
    rim = m & ~np.roll(m, 3, 0)
    a[172:][rim] = rgb("fff3d8")
    im = Image.fromarray(a).convert("RGBA")
    for x, f, s_, q in ((90, 262, .8, -14), (470, 252, .55, 10), (566, 276, 1.0, 17)):
        paste(im, thing(ship(q, True), int(130 * s_), int(96 * s_), s_, 20 if x < 300 else 200, "a8606a", .3), x, f, 36 * s_)
    for i, n_ in enumerate(("elder", "aunt", "lad", "sailor", "girl", "kilnman")):
        p = render(person(n_), 40, 52, RAMPS, yaw=180 - 20 + i * 9, pitch=5, scale=1.25, cy=17, ss=3)
        stand(im, p, 196 + i * 42 + (i % 2) * 6, 338 - (i % 3) * 6, 17, 1.25)
    return im


def keeper():
    """2: the boy who keeps the light."""
    a = sky(W, H, 250, NIGHT["sky"], NIGHT["cl"], None, seed=5, cover=.3, stars=160)
    bed(a, 250, NIGHT["bed"], seed=3, pools=.3, wet="foam")
    im = Image.fromarray(a).convert("RGBA")
    paste(im, thing(coral(3), 60, 60, .7, 0, NIGHT["air"], .6), 60, 255)
    paste(im, thing(ship(10), 80, 60, .6, 20, NIGHT["air"], .55), 170, 258, 24)
    m = Model().cyl((0, 0, -3), 64, 2, "iron", rnd=.6)
    for i in range(13):
        b = math.pi + i * math.pi / 12
        m.cap((math.cos(b) * 62, math.sin(b) * 62, 0), (math.cos(b) * 62, math.sin(b) * 62, 13), .9, .9, "iron", lid=i)
    for i in range(24):
        b, c = math.pi + i * math.pi / 24, math.pi + (i + 1) * math.pi / 24
        m.cap((math.cos(b) * 62, math.sin(b) * 62, 13), (math.cos(c) * 62, math.sin(c) * 62, 13), 1.1, 1.1, "copper", lid="rail")
    m.cyl((10, 16, 24), 17, 26, "glow", rnd=.5)
    for i in range(7):
        b = math.pi + i * math.pi / 6
        m.cap((10 + math.cos(b) * 18, 16 + math.sin(b) * 18, 0), (10 + math.cos(b) * 18, 16 + math.sin(b) * 18, 50), 1, 1, "iron", lid=("b", i))
    m.cyl((10, 16, 52), 22, 3, "red", rnd=1)
    paste(im, render(m, 460, 300, RAMPS, pitch=14, scale=3.3, cy=20, light=(.2, -.4, .8), **KW), 400, 372)
    p = render(person("ebb", pose="hold", hi=True), 130, 140, RAMPS, yaw=-40, pitch=6, scale=3.1, cy=19, light=(.7, -.2, .6), **KW)
    stand(im, p, 330, 322, 19, 3.1)
    return glowing(im, [(430, 200, 190)])


def stoker():
    """3: the girl at the kiln, and the stones that all grow warm at once."""
    im = harbour(dict(NIGHT, cl=NIGHT["cl"][:4], seed=0), 0)
    im = im.crop((680, 122, 1000, 302)).resize((W, H), Image.NEAREST).convert("RGBA")
    dk = Image.new("RGBA", (W, H), rgb("night") + (120,))
    im.alpha_composite(dk)
    paste(im, render(kiln(), 260, 330, RAMPS, pitch=6, scale=4.9, cy=26, light=(-.3, -.7, .5), **KW), 210, 366)
    p = render(person("ember", pose="gasp", t=1, hi=True), 130, 140, RAMPS, yaw=-24, pitch=4, scale=3.2, cy=19, light=(-.8, -.4, .5), **KW)
    stand(im, p, 420, 336, 19, 3.2)
    spots = [(210, 292, 150)]
    r = np.random.default_rng(4)
    for i in range(15):
        x, y = int(r.integers(300, 620)), int(r.integers(318, 352))
        m = Model().ell((0, 0, 0), (4, 3, 2.8), "glow")
        paste(im, render(m, 26, 20, RAMPS, scale=1.6 + r.random(), ss=2), x, y)
        spots.append((x, y - 8, 26))
    return glowing(im, spots)


def horn():
    """4: somebody still sails. The two set out."""
    sun = (470, 196, 24)
    a = sky(W, H, 212, ["141230", "2b2140", "45315c", "94506e", "e8776b", "f7bf5e"], ["2b2140", "45315c", "94506e", "e8906e", "fbd08a"], sun, seed=33, cover=.3, stars=110)
    bed(a, 212, ["e0a070", "b8705c", "84485a", "5a3558", "3d2a50"], seed=23, pools=.34, sun=sun)
    im = Image.fromarray(a).convert("RGBA")
    paste(im, thing(ship(0, True), 110, 84, .9, 200, "d98a6a", .55), 452, 219, 40)
    paste(im, thing(ribs(6), 90, 60, .9, 40, "a8606a", .4), 120, 224, 32)
    rk, top = ledge(W, 90, 12, [(0, .2), (.3, .3), (.6, .5), (1, .62)])
    im.alpha_composite(rk, (0, H - 90))
    v = render(varnek(0, .12), 180, 200, RAMPS, yaw=118, pitch=6, scale=2.5, cy=30, light=(.8, -.1, .5), **KW)
    stand(im, v, 196, H - 90 + int(top[196]) + 8, 30, 2.5)
    for n, x, dy in (("ember", 190, -40.5 * 2.5), ("ebb", 300, 0)):
        p = render(person(n, .3 if n == "ebb" else None, hi=True), 80, 90, RAMPS, yaw=125, pitch=5, scale=1.7, cy=19, light=(.8, -.1, .5), **KW)
        stand(im, p, x, H - 90 + int(top[x]) + 7 + dy, 19, 1.7)
    p = render(bolla(.3, hi=True), 80, 90, RAMPS, yaw=115, pitch=5, scale=1.5, cy=17, light=(.8, -.1, .5), **KW)
    stand(im, p, 356, H - 90 + int(top[356]) + 7, 17, 1.5)
    return im


def lost():
    """After a lost battle: the lamp stands on the ground and is still alight."""
    a = sky(W, H, 190, ["0f0d20", "171433", "221c45", "332a54", "4a3a68"], ["1b1740", "2a2450", "3f3566"], None, seed=9, cover=.5, stars=70)
    bed(a, 190, ["4a3a68", "3a2e58", "2b2348", "1f1a38", "151128"], seed=6, pools=.34, wet="slate")
    im = Image.fromarray(a).convert("RGBA")
    m = Model().at((0, 0, 0), (0, 10, 0)).cyl((0, 0, 9), 5, 6, "glow").cyl((0, 0, 17), 6, 1, "copper", r2=3).cyl((0, 0, 2), 6, 1, "copper").tor((0, 0, 21), 3.4, .7, "brass", rot_=(90, 0, 0)).at()
    paste(im, render(m, 90, 100, RAMPS, scale=2.6, cy=12, pitch=10, **KW), 320, 296, 26)
    return glowing(im, [(322, 250, 150)])


def ending():
    """The water comes home."""
    sun = (320, 168, 34)
    a = sky(W, H, 184, NOON["sky"], NOON["cl"], sun, seed=61, cover=.45)
    g = H - 184
    yy, xx = np.mgrid[0:g, 0:W].astype(float)
    a[184:] = ramp(np.clip(.9 - yy / g * .9 + (noise(W, g, 70, 5, 13, 4) - .5) * .7, 0, 1), fine(["1f5a72", "2f7a90", "4a9cac", "86c8c4", "d8f0dc"], 2))
    im = Image.fromarray(a).convert("RGBA")
    paste(im, thing(lighthouse(), 150, 190, 1.6, 12, NOON["air"], .2), 524, 226)
    paste(im, thing(ship(0, True), 170, 120, 1.2, 14, NOON["air"], .2), 180, 222)
    rk, top = ledge(W, 80, 5, [(0, .3), (.5, .42), (1, .3)])
    b = np.array(rk)
    b[..., :3] = (b[..., :3] * .45 + np.array(rgb("dcb07c")) * .55).astype(np.uint8)
    im.alpha_composite(Image.fromarray(b), (0, H - 80))
    for i, n in enumerate(("nacre", "ebb", "ember", "bolla", "marl", "pim")):
        q = bolla(hi=True) if n == "bolla" else person(n, hi=True, pose="wave" if n in ("ember", "pim") else "idle")
        x = 190 + i * 52
        stand(im, render(q, 80, 90, RAMPS, yaw=180 + (i - 2) * 10, pitch=5, scale=1.75, cy=19, **KW), x, H - 80 + int(top[x]) + 8, 19, 1.75)
    return im


VIEWS = dict(loading=loading, opening_0=tide_out, opening_1=keeper, opening_2=stoker, opening_3=horn, lost=lost, ending=ending)


def make(n):
    save(up(VIEWS[n]().convert("RGB")), os.path.join(OUT, n + ".png"))


def timeline():
    """Scripts show the story's pictures as an effect, an action for each."""
    e = Effect().part("picture", "Texture/opening_0")
    for n in ("opening_0", "opening_1", "opening_2", "opening_3", "ending"):
        e.action(60, [("picture", [(0, dict(sprite="Texture/" + n))])])
    e.save("Effects", "ev_picture_Control")


if __name__ == "__main__":
    timeline()
    with Pool() as p:
        p.map(make, VIEWS, chunksize=1)
