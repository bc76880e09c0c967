#!/usr/bin/python3
"""Paints the backgrounds of battles: the view toward the enemies, and the one back toward the party.

The cameras travel, so a picture is much larger than the screen. What stands on its horizon is laid out for one screen of 640 art pixels
and repeated to both sides.
"""
import math
import os
from multiprocessing import Pool
import numpy as np
from PIL import Image, ImageDraw
from clay import Model, render
from models import RAMPS
from pal import mix, rgb, save
import scenery
import title
from scenery import bed, coral, fine, lighthouse, noise, ramp, ribs, ship, thing

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "groups", "Texture")
W, H, HZ = 1440, 800, 230
SCREEN, LEFT = 640, 540     # the screen in the middle of the usual view
MID = LEFT + SCREEN // 2
SKY = 150                   # how much of the sky is usually seen
SHORE = 140                 # below the horizon; nearer ground is for the fighters and their names
DUSK = dict(sky=["45315c", "6b3f6b", "a84f68", "e8776b", "f09a4e", "f7bf5e", "fbe08a"], cl=["5c3a66", "8a4868", "c96560", "f09a6e", "fbd08a"],
            bed=["f0b070", "dc9560", "c07c5c", "9a6058", "74485a", "553a5c"], air="d98a6a", wet="cream", sun=True, stars=0)
NIGHT = dict(sky=["141230", "1b1a3e", "262a58", "2d4a7c", "4a7db5", "86b8d8"], cl=["1d1c40", "2b3162", "3c5288", "6a93bb", "b9d6dc"],
             bed=["6a93a8", "4f7590", "3d5a7c", "2f4468", "262f54", "1d2040"], air="4a6a94", wet="foam", sun=False, stars=130)
LILAC = dict(sky=["221c45", "45315c", "6a5494", "9c6ca0", "d08ca4", "f0b8b0", "f8d8c8"], cl=["332a5c", "5c4480", "94689c", "d8a0b0", "f8d8c8"],
             bed=["dcc4c8", "bca4b8", "9c84a8", "7c6896", "5c4c80", "443a6c"], air="b088a8", wet="shell", sun=True, stars=70)
NOON = dict(sky=["2d6a9c", "4a8cbc", "6fabcc", "9cc8d4", "c8dfd0", "f0ecc8"], cl=["9cc0cc", "c4dcd8", "e6ecd8", "f8f4dc", "fffdf0"],
            bed=["f4deaa", "e8c98e", "d9b478", "c49a66", "a67d58", "86603f"], air="b9d0c4", wet="sky", sun=False, stars=0)


def copies(x):
    return [x + LEFT + k * SCREEN for k in (-1, 0, 1) if -60 < x + LEFT + k * SCREEN < W + 60]


def paste(im, picture, x, foot, shade=0, once=False):
    for at in [x + LEFT] if once else copies(x):
        scenery.paste(im, picture, at, foot, shade)


def glowing(im, spots, *colour):
    return title.glowing(im, [(at, y, r) for x, y, r in spots for at in copies(x)], *colour)


def sky(p, hz, sun, seed, cover):
    """The colours of the sky lie low, where the cameras look; above them it stays dark."""
    top = hz - SKY
    a = np.zeros((H, W, 3), np.uint8)
    a[top:hz] = scenery.sky(W, SKY, SKY, p["sky"], p["cl"], sun and (sun[0], sun[1] - top, sun[2]), seed=seed, cover=cover, stars=p["stars"] * 2)
    a[:top] = np.concatenate([a[top:top + top // 2], a[top:top + top - top // 2][::-1]])
    return a


def flats(p, sd):
    """The open sea bed; sd picks what lies on it."""
    sun = (LEFT + (210, 210, 470, 330, 320)[sd], HZ - 14, 22) if p["sun"] else None
    a = sky(p, HZ, sun, 20 + sd + p["seed"], (.42, .42, .55, .3, .45)[sd])
    bed(a, HZ, p["bed"], seed=12 + sd + p["seed"], pools=(.38, .44, .36, .4, .95)[sd], sun=sun, wet=p["wet"], far=SHORE, faint=.2 if sd == 4 else .5)
    im = Image.fromarray(a).convert("RGBA")
    air = p["air"]

    def put(m, s, yaw, x, y, t, w=150, h=120, shade=34, single=False):
        if not (single and p["seed"]):
            paste(im, thing(m, int(w * s), int(h * s), s, yaw, air, t), x, HZ + y, shade * s, single)
    for x, s, q in ((24, .9, 3), (92, .5, 5), (452, .6, 7), (590, 1.0, 8)):
        if sd not in (2, 3):
            paste(im, thing(coral(q + sd), int(70 * s), int(70 * s), s, 20 * q, air, .55), x, HZ + 5)
    if sd == 0:       # the shore: the lighthouse and the first houses
        put(lighthouse(), 1.25, 10, 508, 16, .3, 100, 120, single=True)
        put(house("cream", "red"), .8, 20, 176, 8, .45, 74, 64, 26)
        put(house("sand", "teal"), .65, -14, 232, 6, .5, 74, 64, 26)
    elif sd == 1:
        put(ship(-11, True), 1.05, 200, 150, 14, .42, shade=50)
        put(lighthouse(), .6, 10, 520, 6, .6, 100, 120, single=True)
    elif sd == 2:     # where the fleet ran aground
        for x, s, q, yw, y, t in ((322, .5, 5, 20, 5, .6), (420, .62, -12, 200, 8, .55), (226, .7, 14, 30, 10, .5), (560, 1.25, 17, 16, 26, .28), (76, 1.4, -16, 196, 34, .22)):
            put(ship(q, True), s, yw, x, y, t, shade=50)
    elif sd == 3:     # under the ribs of whales
        for x, s, yw, y, t in ((330, .6, 80, 5, .6), (420, 1.0, 30, 12, .48), (200, 1.1, 150, 14, .45), (592, 2.4, 60, 60, .2), (40, 2.5, 118, 64, .2)):
            put(ribs(7), s, yw, x, y, t, 120, 74, 44)
    else:             # the last shore, where water stands again
        put(ship(0, True), .8, 14, 470, 6, .5, shade=46)
        put(ribs(6), .8, 30, 140, 8, .5, 120, 70, 40)
    return im


def deck(p, sd):
    """On board of a stranded ferry."""
    a = sky(p, HZ + 10, None, 71 + p["seed"], .45)
    yy, xx = np.mgrid[0:H - HZ - 10, 0:W].astype(float)
    z = 300 / (yy + 110)
    u = (xx - MID) * z / 40
    k = np.floor(u)
    tone = (np.sin(k * 12.9898) * 43758.5453) % 1
    t = .3 + tone * .22 + yy / H * .3 + (noise(W, H - HZ - 10, 5, 40, 3, 2) - .5) * .14
    t[(u - k) < .06 * z ** .4] = .02
    a[HZ + 10:] = ramp(np.clip(t, 0, 1), fine([mix(c, p["air"], .25) for c in ("2b1c2c", "5a3d33", "86603f", "b98f62")], 3), .6)
    im = Image.fromarray(a).convert("RGBA")
    m = Model()
    for i in range(15):
        m.cap((-140 + i * 20, 0, 0), (-140 + i * 20, 0, 22), 1.5, 1.4, "cream", lid=i)
    for q in (12, 22):
        m.cap((-150, 0, q), (150, 0, q), 1.3 + (q > 20) * .7, 1.3 + (q > 20) * .7, "cream" if q < 20 else "red", lid=("r", q))
    paste(im, thing(m, SCREEN, 80, 2.2, 0, p["air"], .25), 320, HZ + 20)
    m = Model().box((0, 0, 14), (24, 12, 14), "cream", rnd=1).box((0, 0, 30), (27, 14, 1.4), "red", rnd=.6).cyl((0, 4, 42), 8, 12, "red", rnd=.6).tor((0, 4, 50), 8.4, 1.6, "cream")
    for x in (-14, 0, 14):
        m.tor((x, -13, 17), 4, 1, "brass", rot_=(90, 0, 0)).ell((x, -12.6, 17), (3.6, 1, 3.6), "glow")
    for x, yw in ((70, 24), (570, -24)):
        paste(im, thing(m, 190, 190, 2.7, yw, p["air"], .14), x, HZ + 46)
    return glowing(im, [(70, HZ, 90), (570, HZ, 90)])


def near(im, p, sd, stones=("umber", "slate")):
    """Pebbles, shells and tufts in front, so that the ground has a near side."""
    r = np.random.default_rng(sd)
    d = ImageDraw.Draw(im)
    for i in range(300):
        y = int(HZ + 20 + (H - HZ - 26) * r.random() ** 1.3)
        x = int(r.integers(W))
        s = .6 + 2.2 * (y - HZ) / (H - HZ)
        c = mix(stones[i % 2], p["air"], .35)
        d.ellipse([x - 3 * s, y - 1, x + 3 * s, y + s], fill=rgb(mix(p["bed"][-1], "ink", .3)) + (255,))
        d.ellipse([x - 2.4 * s, y - 2.0 * s, x + 2.2 * s, y], fill=c + (255,))
        d.ellipse([x - 2.0 * s, y - 2.0 * s, x + .6 * s, y - .9 * s], fill=mix(c, "cream", .4) + (255,))
    return im


def kelpwood(p, sd):
    """Dry kelp as tall as trees, one row behind the other."""
    a = sky(p, HZ, (MID, HZ - 30, 26) if p["sun"] else None, 31 + p["seed"], .2)
    bed(a, HZ, [mix(c, "6f5a34", .3) for c in p["bed"]], seed=15 + p["seed"], pools=.06, wet=p["wet"], far=SHORE, faint=.5)
    im = Image.fromarray(a).convert("RGBA")
    d = ImageDraw.Draw(im)
    r = np.random.default_rng(5 + sd + p["seed"])
    for layer in range(5):
        t = layer / 4
        base = HZ + 2 + int(t * t * 60)
        body, lit, dark = (mix(c, p["air"], .72 * (1 - t)) for c in ("8a6a34", "e0a848", "4d3a30"))
        n = int((30 - layer * 5.4) * W / SCREEN)
        for i in range(n):
            x = (i + r.random()) * W / n
            if layer > 2 and abs(x - MID) < 170:
                continue
            w0 = 1.5 + t * 9
            ph, am = r.random() * 6, 3 + t * 12
            y = base
            while y > -8:
                f = (base - y) / 200
                px = x + math.sin(f * 5 + ph) * am
                w = w0 * (1 - f * .35)
                d.line([(px - w / 2, y), (px + w / 2, y)], fill=body + (255,))
                d.line([(px + w / 2 - max(1, w * .22), y), (px + w / 2, y)], fill=dark + (255,))
                d.line([(px - w / 2, y), (px - w / 2 + max(0, w * .2), y)], fill=lit + (255,))
                if y % int(9 + t * 16) == 0:
                    s = 1 if (y // int(9 + t * 16)) % 2 else -1
                    L = 7 + t * 26
                    d.polygon([(px, y), (px + s * L * .5, y - L * .42), (px + s * L, y - L * .1), (px + s * L * .5, y + L * .16)], fill=body + (255,))
                    d.line([(px, y), (px + s * L * .5, y - L * .42), (px + s * L, y - L * .1)], fill=lit + (255,))
                    d.ellipse([px + s * w * .5 - 1 - t * 2, y - 1 - t * 2, px + s * w * .5 + 1 + t * 2, y + 1 + t * 2], fill=lit + (255,))
                y -= 1
            d.ellipse([x + math.sin(ph) * am - w0 * 1.6, base - 2 - t * 3, x + math.sin(ph) * am + w0 * 1.6, base + 2 + t * 3], fill=dark + (255,))
    return im


def cave(p, sd):
    """The inside of the reef: pillars of old coral, pools and warm stones."""
    warm = sd % 2 == 0
    cols = ["0f0d20", "171330", "231c40", "332a54", "4a3a68", "6f527a"] if warm else ["0a1420", "10202e", "14343f", "1f5a62", "2f7a78", "5aa698"]
    yy, xx = np.mgrid[0:H, 0:W].astype(float)
    n = noise(W, H, 60, 90, 41 + sd + p["seed"], 5)
    ridg = np.abs(noise(W, H, 46, 130, 60 + sd, 4) - .5) * 2
    depth = np.clip(1 - np.hypot((xx - MID) / 900, (yy - HZ + 38) / 230), 0, 1)
    a = ramp(np.clip(depth * .75 + (n - .5) * .34 + ridg * .16, 0, 1), fine(cols, 2), .9)
    g = noise(W, H - HZ, 70, 8, 9 + sd, 4)
    t = np.clip(.62 - (yy[HZ:] - HZ) / (H - HZ) * .5 + (g - .5) * .4 - np.abs(xx[HZ:] - MID) / 2600, 0, 1)
    a[HZ:] = ramp(t, fine(cols, 2), .9)
    pool = (noise(W, H - HZ, 120, 15, 77 + sd + p["seed"], 3) > .74)
    m = np.zeros((H, W), bool)
    m[HZ + 6:] = pool[6:]
    src = np.clip(HZ * 2 - yy.astype(int), 0, HZ - 1)
    refl = a[src, xx.astype(int)]
    a[m] = (refl[m] * .55 + np.array(rgb("d98a4a" if warm else "6fbf9f")) * .24).astype(np.uint8)
    edge = m & ~np.roll(m, 1, 0)
    a[edge] = a[edge] // 2 + np.array(rgb("b0704a" if warm else "86c8b0"), np.uint8) // 2
    im = Image.fromarray(a).convert("RGBA")
    air = "3a2c58" if warm else "1c4a54"
    spots = []
    for x, s, q, f in ((40, 2.7, 3, 40), (130, 1.4, 5, 14), (516, 1.5, 6, 16), (600, 2.9, 8, 46), (250, .8, 9, 4), (396, .8, 4, 4)):
        paste(im, thing(coral(q + sd, "coral" if warm else "teal"), int(76 * s), int(84 * s), s, 25 * q, air, .6 if s < 2 else .45), x, HZ + f)
    r = np.random.default_rng(sd)
    for x, y, s in ((178, HZ + 20, 1.1), (214, HZ + 30, .7), (452, HZ + 24, 1.2), (92, HZ + 66, 1.5), (556, HZ + 74, 1.5), (330, HZ + 8, .6)):
        m2 = Model()
        for k in range(4):
            b = k * 1.7
            m2.at((math.cos(b) * 5, math.sin(b) * 3, 0), (0, (k - 1.5) * 17, 0)).cyl((0, 0, 6 + k % 2 * 3), 2.6, 6 + k % 2 * 3, "glow" if warm else "glowt", rnd=.3, lid=k).cap((0, 0, 12 + k % 2 * 6), (0, 0, 17 + k % 2 * 6), 2.8, .3, "glow" if warm else "glowt", lid=k)
        m2.at()
        p2 = render(m2, int(44 * s), int(44 * s), RAMPS, scale=s, cy=(22 - 3 / s), pitch=6, ss=2)
        paste(im, p2, x, y)
        spots.append((x, y - 10 * s, 64 * s))
    return glowing(im, spots, "amber" if warm else "verdigris")


def house(c, roof, w=20, hh=22, lit=True):
    m = Model()
    m.box((0, 0, hh / 2), (w, 14, hh / 2), c, rnd=.8, lid="w")
    for k in (-1, 1):
        m.box((k * w * .52, 0, hh + 6), (w * .66, 17, 1.4), roof, rnd=.6, rot_=(0, k * 33, 0), lid=("r", k))
    m.box((0, 0, hh + 1.6), (w * .5, 13.4, 2.6), c, rnd=.4, lid="w").box((0, 0, hh + 4), (w * .22, 13.4, 3.6), c, rnd=.4, lid="w")
    m.box((-w * .45, -14.6, hh * .36), (3.4, 1, hh * .33), "bark", rnd=.6)
    for x in (w * .12, w * .6):
        m.box((x, -14.8, hh * .55), (3, .9, 3.4), "glow" if lit else "navy", rnd=.3)
        m.box((x, -15.6, hh * .55), (.3, .4, 3.4), "bark", rnd=.1)
    m.cap((w * .5, 4, hh + 8), (w * .5, 4, hh + 20), 2.4, 2.2, "red")
    return m


def kiln():
    m = Model().cyl((0, 0, 13), 19, 12, "red", rnd=1.5, r2=16).ell((0, 0, 25), (16.6, 16.6, 13), "red").cyl((0, 0, 46), 6, 12, "red", rnd=.5, r2=4.2)
    for z in (8, 17, 26):
        m.tor((0, 0, z), 18 - z * .12, 1, "iron")
    m.ell((0, -17.5, 9), (6, 3, 8), "glow").tor((0, -18.5, 9), 7, 1.6, "umber", rot_=(90, 0, 0)).tor((0, 0, 58), 4.6, 1.2, "iron")
    return m


def harbour(p, sd):
    """The kiln quarter above the dry harbour."""
    a = sky(p, HZ, (LEFT + 470, HZ - 40, 20) if p["sun"] else None, 51 + p["seed"], .4)
    n = noise(W, H - HZ, 9, 4, 3, 2)
    yy, xx = np.mgrid[0:H - HZ, 0:W].astype(float)
    z = 192 / (yy + 8)
    row = (np.log(yy + 9) * 8).astype(int)
    u = (xx - MID) * z / 34 + row * .5
    seam = (np.abs(u - np.round(u)) < .05 * z ** .3) | (np.log(yy + 9) * 8 % 1 < .14)
    a[HZ:] = ramp(np.clip((yy / (H - HZ)) * .8 + (n - .5) * .24 + seam * .16, 0, 1), fine([mix(c, "86603f", .25) for c in p["bed"]], 2), .7)
    im = Image.fromarray(a).convert("RGBA")
    air, spots = p["air"], []
    if not p["seed"]:
        paste(im, thing(lighthouse(), 120, 140, 1.25, 12, air, .4), 330, HZ + 4, once=True)
        im = title.glowing(im, [(LEFT + 330, HZ - 104, 60)])
    for x, f, s, c, rf, t in ((214, 4, .85, "sand", "teal", .4), (424, 4, .85, "cream", "red", .4), (140, 12, 1.25, "cream", "red", .26), (506, 12, 1.25, "sand", "blue", .26), (30, 34, 2.0, "sand", "plum", .12), (612, 34, 2.0, "cream", "teal", .12)):
        paste(im, thing(house(c, rf), int(74 * s), int(64 * s), s, 24 if x < 320 else -24, air, t), x, HZ + f, 26 * s)
        spots.append((x + 6 * s, HZ + f - 14 * s, 34 * s))
    paste(im, thing(kiln(), 92, 110, 1.5, 0, air, .2), 262, HZ + 16, 32)
    spots.append((262, HZ + 2, 50))
    return glowing(im, spots)


PLACES = [(flats, DUSK, 0), (flats, DUSK, 1), (kelpwood, DUSK, 0), (flats, DUSK, 2), (flats, LILAC, 3), (cave, NIGHT, 1), (cave, DUSK, 0), (harbour, DUSK, 0), (deck, NIGHT, 0),
          (flats, NOON, 4), (flats, NIGHT, 1), (kelpwood, NIGHT, 1)]


def make(i):
    """Stored at one pixel to the art pixel. The party has the sun in its face."""
    f, p, sd = PLACES[i]
    for side, look in (("e", dict(p, seed=0)), ("p", dict(p, seed=100, sun=False))):
        im = f(look, sd)
        if f in (flats, kelpwood):
            near(im, look, sd + 3 + look["seed"])
        if side == "p":
            im = im.transpose(Image.FLIP_LEFT_RIGHT)
        save(im.convert("RGB"), os.path.join(OUT, "Texture_btl_bg_%s_%02d.png" % (side, i)))


if __name__ == "__main__":
    with Pool(2) as pool:
        pool.map(make, range(len(PLACES)), chunksize=1)
