#!/usr/bin/python3
"""Draws the small pictures that effects are made of and writes the effects of battles, weather and events."""
import math
import os
import numpy as np
from PIL import Image, ImageDraw
from clay import BAYER, Model, render
from enemies import grains
from fx import DMG, SE, SHAKE, STACK, C, Effect
from logo import caption
from models import RAMPS
from pal import rgb, up, save

P = os.path.join(C, "resources", "Effects")
W = ["8c8c9c", "c2c2cc", "e8e8ec", "ffffff"]
R = {**RAMPS, "w": W}


def put(n, im, k=3):
    save(up(im, k), os.path.join(P, n + ".png"))


def field(w, h, f, steps=5, col="ffffff", top=255):
    """Dithered opacity from a function of -1..1 coordinates."""
    yy, xx = np.mgrid[0:h, 0:w].astype(float)
    t = np.clip(f((xx + .5) / w * 2 - 1, (yy + .5) / h * 2 - 1), 0, 1)
    b = np.tile(BAYER, (h // 4 + 1, w // 4 + 1))[:h, :w]
    a = np.zeros((h, w, 4), np.uint8)
    a[..., :3] = rgb(col)
    a[..., 3] = np.clip(np.round((t + b / steps * (t > .02)) * steps) / steps, 0, 1) * top
    return Image.fromarray(a, "RGBA")


def draw(w, h, f):
    im = Image.new("RGBA", (w, h))
    f(ImageDraw.Draw(im))
    return im


def clay(n, m, w, h, s=1.0, **k):
    put(n, render(m, w, h, R, pitch=k.pop("pitch", 6), scale=s, ss=3, shadow=False, **k))


def crescent(i):
    """A blade's path as it opens and fades."""
    def f(x, y):
        r, a = np.hypot(x, y * 1.5), np.arctan2(y, x)
        head = -2.4 + (i + 1) * 1.1
        m = (np.abs(r - .72) < .2 * np.clip((a + 2.6) / 3, 0, 1) * (1 - i * .12)) & (a < head) & (a > head - 2.6)
        return m * (1.0 - np.clip((head - a) / 2.6, 0, 1) * .8)
    return field(96, 64, f, 4)


def shadow():
    """A figure's shadow seen from above, from its feet to the right; maps turn and stretch it."""
    im = field(28, 20, lambda x, y: (np.hypot((x + .45) / np.where(x < -.45, .55, 1.45), y) < 1) * 1.0, 1, "000000")
    save(im, os.path.join(C, "resources", "Texture", "ImgEff", "shadow.png"))


def fog(x, y):
    """Swathes that go on from the right edge to the left one."""
    q = x * math.pi
    swathes = np.sin(q + 2.2 * y + 1) + np.sin(2 * q - 3.1 * y + np.sin(q)) * .8 + np.sin(3 * q + 5 * y + 2 * np.sin(q + 2)) * .5
    return (1 - np.abs(y)) * (.62 + .2 * swathes)


def cloud(i):
    """A cloud seen from above."""
    r = np.random.default_rng(i + 3)
    puffs = [(r.uniform(-.6, .6), r.uniform(-.4, .4), r.uniform(.22, .42)) for _ in range(9)]
    return field(210, 110, lambda x, y: 1.5 * np.max([1 - np.hypot(x - a, (y - b) * .75) / c for a, b, c in puffs], axis=0), 7, "f6e6d8", 130)


def pictures():
    shadow()
    put("glow", field(40, 40, lambda x, y: np.clip(1 - np.hypot(x, y), 0, 1) ** 1.3, 6))
    put("ring", field(56, 56, lambda x, y: 1 - np.abs(np.hypot(x, y) - .82) / .14, 3))
    put("ring_thin", field(56, 56, lambda x, y: (np.abs(np.hypot(x, y) - .9) < .05) * 1.0, 2))
    put("flat_ring", field(64, 22, lambda x, y: 1 - np.abs(np.hypot(x, y) - .8) / .18, 3))
    put("burst", field(56, 56, lambda x, y: (np.hypot(x, y) < .36 + .6 * np.abs(np.cos(np.arctan2(y, x) * 4)) ** 5) * (1.25 - np.hypot(x, y)), 4))
    put("spark", field(15, 15, lambda x, y: (np.abs(x * y) < .035) * (1.2 - np.hypot(x, y)), 4))
    put("ray", field(14, 80, lambda x, y: (1 - np.abs(x)) * (1 - np.abs(y)) ** .6, 5))
    put("beam", field(80, 16, lambda x, y: 1.25 - np.abs(y) * 1.3, 4))
    put("line", field(50, 3, lambda x, y: 1 - np.abs(x), 4))
    put("white", Image.new("RGBA", (16, 16), (255, 255, 255, 255)))
    put("dust", field(9, 9, lambda x, y: 1.1 - np.hypot(x, y), 3))
    put("fog", field(256, 128, fog, 10, "f6e6d8", 150))
    for i in range(2):
        put("cloud%d" % i, cloud(i))
    put("sunbeam", field(60, 400, lambda x, y: (1 - np.abs(x)) * np.clip(.9 - .9 * y, 0, 1) ** 1.2 * np.clip((y + 1) * 12, 0, 1), 8))
    put("dot", draw(3, 3, lambda d: d.rectangle([0, 0, 2, 2], fill=(255, 255, 255, 255))))
    put("rain", draw(5, 22, lambda d: d.line([(4, 0), (0, 21)], fill=rgb("b9e6f4") + (190,))))
    for i in range(4):
        put("slash%d" % i, crescent(i))
    put("claws", draw(60, 60, lambda d: [d.polygon([(12 + k * 14, 3), (18 + k * 14, 8), (4 + k * 14, 56)], fill=(255, 255, 255, 255)) for k in range(3)]))
    for i in range(3):   # lightning, drawn from the top
        r = np.random.default_rng(i + 5)
        im = Image.new("RGBA", (44, 110))
        d = ImageDraw.Draw(im)
        p = [(22, 0)]
        for k in range(8):
            p.append((int(np.clip(p[-1][0] + r.integers(-13, 14), 4, 40)), (k + 1) * 13))
        for w_, c in ((7, (255, 255, 255, 90)), (4, (255, 255, 255, 190)), (2, (255, 255, 255, 255))):
            d.line(p, fill=c, width=w_)
        d.line([p[4], (p[4][0] + 12, p[4][1] + 18)], fill=(255, 255, 255, 210), width=2)
        put("bolt%d" % i, im)
    for i in range(4):   # a flame that licks
        m, q = Model(), i * math.pi / 2
        m.chain([(0, 0, 0), (math.sin(q) * 3, 0, 9), (math.sin(q + 1) * 5, 0, 20 + 3 * math.cos(q))], 7.5, .5, "orange", lid=0)
        m.chain([(-4, 0, -1), (-6 + math.sin(q + 2) * 2, 0, 6), (-6, 0, 12 + 3 * math.sin(q))], 5, .4, "orange", lid=0)
        m.chain([(4, 0, -1), (7 + math.sin(q + 3) * 2, 0, 5), (6, 0, 11 - 3 * math.sin(q))], 5, .4, "orange", lid=0)
        m.chain([(0, -7, -1), (math.sin(q) * 1.6, -6, 5), (math.sin(q + 1) * 2, -4, 11)], 4, .5, "glow", lid=1)
        clay("flame%d" % i, m, 32, 40, 1.1, cy=7)
    for i in range(3):
        m = Model()
        for k in range(6):
            a = k * 1.05 + i
            m.ell((math.cos(a) * (5 + i), 0, math.sin(a) * (5 + i)), 6 - i * 1.3, "w", lid=0)
        clay("smoke%d" % i, m.ell((0, -1, 0), 6 - i * 2, "w", lid=0), 32, 32, 1.0, outline=False)
    clay("ember", Model().ell((0, 0, 0), 1.7, "glow"), 6, 6, line="e5873f")
    clay("leaf", Model().at((0, 0, 0), (0, 30, 0)).ell((0, 0, 0), (4.6, .8, 1.7), "amber").cap((3, 0, 0), (6.4, 0, 0), .5, .4, "umber"), 14, 10)
    clay("drop", Model().ell((0, 0, -1.5), 3.2, "sky", gloss=2, lid=0).cap((0, 0, 0), (0, 0, 5), 2.5, .3, "sky", lid=0), 10, 14)
    clay("bubble", Model().tor((0, 0, 0), 4.4, .7, "foam", rot_=(90, 0, 0)).ell((-1.6, 0, 1.6), 1, "white"), 12, 12)
    clay("shard", Model().at((0, 0, 0), (0, 35, 0)).cap((0, 0, -4), (0, 0, 5), 2.3, .3, "w"), 10, 12)
    clay("rock", Model().ell((0, 0, 0), (6, 5, 5), "umber").ell((2, -2, 2), 3.4, "umber"), 16, 14)
    clay("star", Model().cap((0, 0, 0), (0, 0, 6), 2.4, .3, "straw", lid=0).cap((0, 0, 0), (5.7, 0, 1.9), 2.4, .3, "straw", lid=0).cap((0, 0, 0), (-5.7, 0, 1.9), 2.4, .3, "straw", lid=0).cap((0, 0, 0), (3.5, 0, -4.9), 2.4, .3, "straw", lid=0).cap((0, 0, 0), (-3.5, 0, -4.9), 2.4, .3, "straw", lid=0), 16, 16)
    m = Model()
    for k in range(6):
        a = k * math.pi / 3
        m.cap((0, 0, 0), (math.sin(a) * 6, 0, math.cos(a) * 6), .7, .6, "white", lid=0)
    clay("flake", m, 16, 16, line="86b8d8")
    clay("plus", Model().box((0, 0, 0), (1.4, 1, 4.6), "sprout", rnd=.7, lid=0).box((0, 0, 0), (4.6, 1, 1.4), "sprout", rnd=.7, lid=0), 15, 15)
    clay("crystal", Model().cyl((0, 0, 0), 3.6, 8, "w", rnd=.3, gloss=1, lid=0).cap((0, 0, 8), (0, 0, 15), 3.8, .3, "w", lid=0), 14, 34, 1.0, cy=3)
    clay("cog", Model().tor((0, 0, 0), 6, 2, "copper", rot_=(90, 0, 0), lid=0), 22, 22)
    clay("case", Model().cap((-2, 0, 0), (2, 0, 0), 1.4, 1.2, "brass", lid=0), 9, 7)
    clay("rocket", Model().cap((5, 0, 0), (-5, 0, 0), 2.6, 2.4, "cream", lid=0).cap((-6, 0, 0), (-10, 0, 0), 2.5, .4, "red").cap((6, 0, 0), (11, 0, 0), 2, .4, "glow").cap((4, 0, 1), (8, 0, 5), 1, .6, "red").cap((4, 0, -1), (8, 0, -5), 1, .6, "red"), 30, 18)
    clay("skull", Model().ell((0, 0, 2), (7, 6, 6.6), "bone", lid=0).box((0, -1, -5), (3, 2, 2), "bone", rnd=1, lid=0).ell((-3, -5, 1), (2, 2, 2.3), "ink").ell((3, -5, 1), (2, 2, 2.3), "ink"), 24, 24)
    clay("feather", Model().at((0, 0, 0), (0, 40, 0)).ell((0, 0, 2), (2.4, .6, 6), "white").cap((0, -.6, -7), (0, -.6, 6), .5, .3, "sand"), 16, 18)
    for i in range(2):
        clay("bird%d" % i, Model().ell((0, 0, 0), (2, 2, 1.3), "w").cap((0, 0, 0), (-6, 0, 3.4 - i * 6), 1.2, .4, "w").cap((0, 0, 0), (6, 0, 3.4 - i * 6), 1.2, .4, "w"), 18, 14)
    sh = Model().cyl((0, 0, 0), 13, .8, "foam", rot_=(90, 0, 0)).tor((0, -1, 0), 13, 1.6, "teal", rot_=(90, 0, 0))
    clay("shield", sh.box((0, -2, 0), (1, 1, 11), "white", rnd=.4).box((0, -2, 0), (11, 1, 1), "white", rnd=.4), 34, 34)
    put("web", draw(64, 64, lambda d: [d.line([(32, 32), (32 + 31 * math.cos(k * math.pi / 4), 32 + 31 * math.sin(k * math.pi / 4))], fill=(236, 236, 240, 230), width=1) for k in range(8)] +
        [d.line([(32 + q * math.cos(k * math.pi / 4), 32 + q * math.sin(k * math.pi / 4)) for k in range(9)], fill=(236, 236, 240, 230), width=1) for q in (9, 17, 26)]))
    put("arrow", draw(20, 24, lambda d: (d.polygon([(10, 0), (19, 10), (14, 10), (14, 23), (5, 23), (5, 10), (0, 10)], fill=(255, 255, 255, 255)), d.line([(10, 2), (3, 9)], fill=(200, 200, 210, 255)))))
    put("darkness", field(56, 56, lambda x, y: (1 - np.hypot(x, y)) * 1.8, 5, "2b1b40"))
    put("crack", draw(50, 50, lambda d: [d.line([(25, 25), (25 + 12 * math.cos(a) + 3, 25 + 12 * math.sin(a)), (25 + 24 * math.cos(a + .3), 25 + 24 * math.sin(a + .3))], fill=(255, 255, 255, 255), width=2) for a in (0, .9, 2.1, 3, 4.2, 5.3)]))
    for t, c, e in (("BREAK", "f7a78a", "7d2f35"), ("PASSIVE", "b9e6c4", "14343f")):
        put("word_" + t.lower(), caption(t, 16, c, e), 4)


def S(n):
    return "Effects/" + n


def col(c):
    return "#%02x%02x%02x" % rgb(c)


def frames(part, seq, step, keys=(), start=0, **v):
    """A part that runs through pictures."""
    out = [(start + i * step, dict(sprite=S(s), **v)) for i, s in enumerate(seq)]
    return (part, out + [(start + len(seq) * step, dict(opacity=0.0, **v))])


def pop(part, t, a, b, d, c="cream", pos=(0, 0), rot=0.0, o=1.0):
    """A part that grows from a to b and fades."""
    k = dict(pos=pos, color=col(c), rotation=rot)
    return (part, [(t, dict(scale=(a, a), opacity=o, **k)), (t + d * .45, dict(scale=(a + (b - a) * .75,) * 2, opacity=o, **k)), (t + d, dict(scale=(b, b), opacity=0.0, **k))])


def spray(e, name, pic, n=14, v=330, life=.6, up_=60, g=-500, area=(20, 20), spin=200, **k):
    return e.part(name, S(pic), 3, burst=n, life=life, speed=(0, up_), speedSpread=(v, v * .8), gravity=(0, g), area=area, spin=spin, **k)


def blow(c, se, t=6, shake=None, pic="shard", size=2.2, n=12):
    """Something hits."""
    e = Effect().part("burst", S("burst"), 2, "add").part("ring", S("ring"), 1).part("glow", S("glow"), 0, "add")
    spray(e, "bits", pic, n, 620, .5, 120, -900)
    ev = [(t, DMG), (max(t - 2, 0), SE, se)] + ([(t, SHAKE, shake)] if shake is not None else [])
    return e.action(t + 34, [pop("burst", t, .6, size, 14, "cream", rot=12.0), pop("ring", t + 1, .4, size * 1.15, 20, c), pop("glow", t, 1.5, size * 2, 22, c, o=.8),
                             ("bits", [(t, dict(color=col(c))), (t + 2, dict(color=col(c)))])], ev)


def cut(c, se, angles, gap=7, scale=3.2, shake=None):
    """Blades cross the target."""
    e = Effect().part("glow", S("glow"), 0, "add")
    tr, ev = [], []
    for i, a in enumerate(angles):
        t = 3 + i * gap
        e.part("cut%d" % i, S("slash0"), 2 + i, "add")
        tr.append(frames("cut%d" % i, ["slash0", "slash1", "slash2", "slash3"], 3, start=t, scale=(scale if i % 2 == 0 else -scale, scale), rotation=float(a), color=col(c)))
        ev.append((t, SE, se + i % 2))
    end = 3 + len(angles) * gap
    spray(e, "bits", "spark", 10, 300)
    tr += [pop("glow", end, 1.0, 4.0, 18, c, o=.7), ("bits", [(end, dict(color=col(c))), (end + 2, {})])]
    return e.action(end + 30, tr, ev + [(end, DMG)] + ([(end, SHAKE, shake)] if shake is not None else []))


def burn(c, n, se=47, size=2.4):
    e = Effect().part("glow", S("glow"), 0, "add")
    tr = [pop("glow", 2, 2.0, 5.0, 52, c, o=.8)]
    for i in range(n):
        x = (i - (n - 1) / 2) * 92
        e.part("f%d" % i, S("flame0"), 2 + i % 2)
        seq = ["flame%d" % ((k + i) % 4) for k in range(10)]
        tr.append(frames("f%d" % i, seq, 4, start=i * 3, pos=(x, -30 + abs(x) * .2), scale=(size - abs(i - n // 2) * .3,) * 2, color=col("ffffff" if c == "apricot" else c)))
    spray(e, "sparks", "ember", 22, 190, 1.0, 260, 60)
    return e.action(64, tr + [("sparks", [(10, {}), (14, {})])], [(0, SE, se), (22, DMG)])


def bolts(c, n, se=53):
    e = Effect().part("flash", S("white"), 0, "add").part("glow", S("glow"), 1, "add")
    tr = [("flash", [(4, dict(scale=(110, 70), opacity=.5)), (12, dict(scale=(110, 70), opacity=0.0))]), pop("glow", 4, 2.0, 5.0, 30, c)]
    for i in range(n):
        e.part("b%d" % i, S("bolt0"), 3, "add")
        t, x = 4 + i * 6, (0, -100, 90, -40, 60)[i % 5]
        tr.append(frames("b%d" % i, ["bolt%d" % (k % 3) for k in (i, i + 1, i + 2, i)], 3, start=t, pos=(x, 110), scale=(1.6, 1.6), color=col(c)))
    spray(e, "bits", "spark", 18, 360, .5)
    return e.action(44 + n * 6, tr + [("bits", [(8, dict(color=col(c))), (12, {})])], [(3, SE, se), (10, DMG), (10, SHAKE, 0)])


def splash(c, pic="drop", se=77, n=26):
    e = Effect().part("ring", S("flat_ring"), 1).part("ring2", S("flat_ring"), 1).part("glow", S("glow"), 0, "add")
    spray(e, "drops", pic, n, 260, .9, 420, -900, (60, 10), 0)
    return e.action(64, [pop("ring", 6, .6, 3.4, 30, c, (0, -70)), pop("ring2", 14, .4, 2.6, 30, c, (0, -70)), pop("glow", 4, 2.0, 4.4, 36, c, o=.7), ("drops", [(6, dict(pos=(0, -50), color=col(c))), (12, {})])], [(2, SE, se), (14, DMG)])


def mend(c, se=91, pic="plus"):
    e = Effect().part("ray0", S("ray"), 1, "add").part("ray1", S("ray"), 1, "add").part("ray2", S("ray"), 1, "add").part("ring", S("flat_ring"), 2)
    e.part("bits", S(pic), 3, rate=26, life=.9, speed=(0, 190), speedSpread=(16, 70), area=(110, 50), startScale=.6, endScale=1.1)
    tr = [("ray%d" % i, [(i * 5, dict(pos=(x, 30), scale=(1.4, .2), opacity=0.0, color=col(c))), (14 + i * 5, dict(pos=(x, 60), scale=(2.0, 1.5), opacity=.75, color=col(c))), (54, dict(pos=(x, 90), scale=(.4, 1.8), opacity=0.0, color=col(c)))]) for i, x in enumerate((0, -80, 80))]
    return e.action(78, tr + [pop("ring", 2, .6, 3.0, 40, c, (0, -80)), ("bits", [(4, dict(pos=(0, -40))), (40, dict(pos=(0, -40)))])], [(0, SE, se), (26, DMG)])


def rise(c, up_=True, se=92):
    e = Effect().part("ring", S("flat_ring"), 1).part("glow", S("glow"), 0, "add")
    tr = [pop("ring", 0, 3.2 if up_ else .6, .6 if up_ else 3.2, 30, c, (0, -70)), pop("glow", 6, 2.0, 4.0, 40, c, o=.6)]
    for i, x in enumerate((-80, 0, 80)):
        e.part("a%d" % i, S("arrow"), 2)
        s, y = (1 if up_ else -1), (-60 if up_ else 60)
        k = dict(scale=(1.0, 1.0 * s), color=col(c))
        tr.append(("a%d" % i, [(i * 5, dict(pos=(x, y), opacity=0.0, **k)), (i * 5 + 10, dict(pos=(x, y * .3), opacity=1.0, **k)), (i * 5 + 34, dict(pos=(x, -y * 1.1), opacity=0.0, **k))]))
    return e.action(56, tr, [(2, SE, se), (20, DMG)])


def gunfire(n, se, c="straw", gap=6, big=1.0, pic="dust"):
    e = Effect().part("glow", S("glow"), 0, "add")
    tr, ev = [], []
    for i in range(n):
        t, x, y = 4 + i * gap, ((0, 0), (-50, 30), (46, -24), (-30, -40), (34, 44), (0, 10), (-60, -6), (58, 8))[i % 8][0], ((0, 0), (-50, 30), (46, -24), (-30, -40), (34, 44), (0, 10), (-60, -6), (58, 8))[i % 8][1]
        e.part("h%d" % i, S("burst"), 2, "add").part("r%d" % i, S("ring_thin"), 3)
        tr += [pop("h%d" % i, t, .3 * big, 1.1 * big, 9, c, (x, y), i * 21.0), pop("r%d" % i, t, .2 * big, 1.0 * big, 13, "cream", (x, y))]
        ev += [(t, SE, se), (t + 1, DMG)]
    end = 4 + n * gap
    spray(e, "bits", pic, 8 + n * 2, 280, .6)
    return e.action(end + 28, tr + [pop("glow", 4, 1.0, 3.4, end + 6, c, o=.6), ("bits", [(6, {}), (end, {})])], ev)


def spell(c, motif, se, n=8, blend=None):
    """A ring of signs draws together on the target."""
    e = Effect().part("ring", S("ring_thin"), 1, "add").part("ring2", S("ring"), 1, "add").part("glow", S("glow"), 0, "add").part("burst", S("burst"), 4, "add")
    tr = [("ring", [(0, dict(scale=(5, 5), opacity=0.0, rotation=0.0, color=col(c))), (14, dict(scale=(4, 4), opacity=1.0, rotation=40.0, color=col(c))), (34, dict(scale=(.3, .3), opacity=1.0, rotation=160.0, color=col(c))), (36, dict(opacity=0.0))])]
    for i in range(n):
        a = i * math.tau / n
        e.part("m%d" % i, S(motif), 3, blend)
        f = [(0, 230, 0, 0.0), (12, 210, .5, 1.0), (26, 190, 1.4, 1.0), (35, 6, 2.6, 1.0), (37, 0, 2.6, 0.0)]
        tr.append(("m%d" % i, [(t, dict(pos=(math.cos(a + b) * r, math.sin(a + b) * r * .8), opacity=o, scale=(1.2, 1.2), rotation=math.degrees(a + b) - 90, color=col(c))) for t, r, b, o in f]))
    spray(e, "bits", "spark", 16, 380)
    tr += [pop("burst", 35, .6, 2.6, 16, "cream"), pop("ring2", 36, .5, 3.4, 24, c), pop("glow", 30, 1.5, 5.0, 34, c), ("bits", [(36, dict(color=col(c))), (38, {})])]
    return e.action(74, tr, [(0, SE, 55), (34, SE, se), (36, DMG), (36, SHAKE, 0)])


def gloom():
    e = Effect().part("dark", S("darkness"), 0).part("skull", S("skull"), 2).part("ring", S("ring"), 1)
    e.part("bits", S("dust"), 3, rate=34, life=.8, speed=(0, 90), speedSpread=(60, 40), area=(120, 90), endScale=.2)
    return e.action(80, [pop("dark", 0, .8, 4.0, 74, "ffffff"), ("skull", [(10, dict(opacity=0.0, scale=(1.6, 1.6), pos=(0, -20))), (26, dict(opacity=1.0, scale=(3, 3), pos=(0, 10))), (54, dict(opacity=0.0, scale=(4.2, 4.2), pos=(0, 50)))]),
                         pop("ring", 34, 3.0, .3, 24, "94608a"), ("bits", [(6, dict(color=col("6b3f6b"))), (56, dict(color=col("6b3f6b")))])], [(0, SE, 70), (38, DMG)])


def sign(pic, c, se, pieces="spark", loop=False):
    """A state settles on somebody."""
    q = {"shield": 1.5, "web": 1.5, "flame0": 2.0, "skull": 2.2, "rocket": 2.0, "cog": 2.4}.get(pic, 3.2)
    e = Effect().part("glow", S("glow"), 0, "add").part("sign", S(pic), 2).part("ring", S("ring_thin"), 1)
    e.part("bits", S(pieces), 3, rate=16, life=.7, speed=(0, 80), speedSpread=(60, 60), area=(90, 80), endScale=.4)
    return e.action(58, [pop("glow", 0, 1.0, 4.0, 50, c, o=.7), pop("ring", 8, .5, 3.2, 26, c), ("bits", [(4, {}), (40, {})]),
                         ("sign", [(0, dict(pos=(0, 70), scale=(q * 1.6, q * 1.6), opacity=0.0)), (10, dict(pos=(0, 20), scale=(q, q), opacity=1.0)), (38, dict(pos=(0, 20), scale=(q, q), opacity=1.0)), (54, dict(pos=(0, 0), scale=(q * .6, q * .6), opacity=0.0))])],
                    [(2, SE, se), (12, DMG)])


def bite(se, shake=0):
    e = Effect().part("claws", S("claws"), 2, "add").part("glow", S("glow"), 0, "add")
    spray(e, "bits", "shard", 10)
    return e.action(44, [("claws", [(3, dict(scale=(2.6, .2), pos=(0, 100), color=col("ffd0c0"))), (8, dict(scale=(2.6, 2.6), pos=(0, 0), color=col("ffffff"))), (22, dict(scale=(2.7, 2.7), opacity=0.0, color=col("e8776b")))]),
                         pop("glow", 6, 1.0, 4.0, 24, "coral"), ("bits", [(8, {}), (10, {})])], [(2, SE, se), (8, DMG), (8, SHAKE, shake)])


def weather(pic, rate, speed, area=(1100, 620), life=4.0, o=1.0, n=1, spin=0, tint=None, fogs=0, spread=(30, 30), g=(0, 0), sc=1.0):
    """Something falls or drifts over the whole view, without an end."""
    e = Effect().part("bits", S(pic), 2, rate=rate, life=life, speed=speed, speedSpread=spread, gravity=g, area=area, spin=spin, startOpacity=o, endOpacity=o * .6, startScale=sc, endScale=sc)
    tr = [("bits", [(0, dict(color=col(tint or "ffffff"))), (1200, dict(color=col(tint or "ffffff")))])]
    if fogs:
        tr += haze(e, fogs)
    return e.action(1200, tr)


def haze(e, o, tint="ffffff"):
    tr, w = [], 768 * 3.4
    for i in range(3):
        y, s = (-430, 0, 430)[i], (1, -1, 1)[i]
        for q in (0, 1):
            n, x = "fog%d%s" % (i, "b" * q), -w * q * s
            e.part(n, S("fog"), 1)
            k = dict(scale=(3.4, 2.4), opacity=o, color=col(tint))
            tr.append((n, [(0, dict(pos=(x, y), **k)), (1200, dict(pos=(x + w * s, y), **k))]))
    return tr


def cross(pics, n, t, c, o=1.0, scale=1.0, flap=0):
    """Things that pass over the whole view from left to right, one behind the other."""
    e, tr = Effect(), []
    for i in range(n):
        a, b = (t * i / n * .5, t) if flap else (0, t)
        y, x = (-330 + 660 * ((i * 2 + 1) % n) / n + 90 * (i % 2)), 1900 + (0 if flap else 700 * ((i * 5 + 1) % 3))
        e.part("p%d" % i, S(pics[i % len(pics)]), 2)
        k = dict(scale=(scale * (1 + i % 3 * .2),) * 2, opacity=o, color=col(c))
        keys = [(a, dict(pos=(-x, y), **k)), (b, dict(pos=(x, y + 120 * bool(flap)), **k))]
        if flap:
            steps = int((b - a) / flap)
            keys = [(a + q * flap, dict(pos=(-x + 2 * x * q / steps, y + 120 * q / steps), sprite=S(pics[(q + i) % 2 if q % 8 < 5 else 0]), **k)) for q in range(steps)]
        tr.append(("p%d" % i, keys))
    return e.action(t, tr)


def veil(c, o, blend=None, a=None, t=1200):
    """A breath of colour over the whole view."""
    e = Effect().part("veil", S("white"), 0, blend)
    k = dict(scale=(60, 34), color=col(c))
    return e.action(t, [("veil", [(0, dict(opacity=o if a is None else a, **k)), (t / 2, dict(opacity=o, **k)), (t, dict(opacity=o if a is None else a, **k))])])


def beams():
    e = Effect()
    tr = []
    for i in range(7):
        e.part("ray%d" % i, S("sunbeam"), 1, "add")
        k = dict(pos=(-880 + i * 330, 60), rotation=-18.0, color=col("straw"))
        o, t = (.10, .26) if i % 2 else (.24, .08), 400 + i * 70
        tr.append(("ray%d" % i, [(0, dict(scale=(1 + i % 3 * .4, 1.1), opacity=o[0], **k)), (t, dict(scale=(1.5 + i % 2 * .4, 1.1), opacity=o[1], **k)), (1200, dict(scale=(1 + i % 3 * .4, 1.1), opacity=o[0], **k))]))
    e.part("bits", S("dot"), 2, rate=4, life=6.0, speed=(8, -14), speedSpread=(12, 10), area=(1100, 560), startOpacity=.7, startScale=.7)
    return e.action(1200, tr + [("bits", [(0, dict(color=col("straw"))), (1200, {})])])


def word(w, c, se, shake=None):
    e = Effect().part("word", S("word_" + w), 5).part("glow", S("glow"), 0, "add").part("crack", S("crack"), 1)
    spray(e, "bits", "shard" if w == "break" else "star", 14)
    return e.action(70, [("word", [(0, dict(scale=(2.4, 2.4), opacity=0.0)), (7, dict(scale=(.92, .92), opacity=1.0)), (11, dict(scale=(1.05, 1.05))), (15, dict(scale=(1, 1))), (50, dict(scale=(1, 1), opacity=1.0)), (66, dict(scale=(1, 1), pos=(0, 40), opacity=0.0))]),
                         pop("glow", 5, 2.0, 6.0, 40, c), pop("crack", 6, 1.4, 2.6 if w == "break" else .2, 30, c), ("bits", [(7, {}), (9, {})])], [(3, SE, se)] + ([(7, SHAKE, shake)] if shake is not None else []))


def critical():
    """One action for each element."""
    e = Effect().part("l0", S("line"), 1).part("l1", S("line"), 1).part("l2", S("line"), 1).part("burst", S("burst"), 2, "add").part("glow", S("glow"), 0, "add")
    for c, se in (("cream", 95), ("apricot", 48), ("sky", 77), ("pebble", 65), ("rose", 62)):
        tr = [("l%d" % i, [(0, dict(pos=(-900, y), scale=(8, 3), color=col(c))), (10, dict(pos=(0, y), scale=(14, 4), color=col(c))), (24, dict(pos=(1100, y), scale=(8, 2), opacity=0.0, color=col(c)))]) for i, y in enumerate((60, -10, -70))]
        tr += [pop("burst", 8, 1.0, 4.4, 18, c), pop("glow", 6, 2.0, 7.0, 32, c)]
        e.action(40, tr, [(0, SE, se), (10, SHAKE, 1)])
    return e


def status():
    """Signs over somebody's head. 0 stun, 1 jamming, 2 oil, 3 acid, 4 bomb, 5 electric, 6 fire, 7 ice, 8 curse, 9 shield, 10 mending."""
    L = [("star", "ffffff"), ("cog", "ffffff"), ("drop", "5a3d33"), ("drop", "a9b84f"), ("rocket", "ffffff"), ("spark", "fbe08a"), ("flame0", "ffffff"), ("flake", "ffffff"), ("skull", "ffffff"), ("shield", "ffffff"), ("plus", "ffffff")]
    e = Effect()
    for i, (p, _) in enumerate(L):
        e.part("s%d" % i, S(p), 1).part("t%d" % i, S(p), 0)
    for i, (p, c) in enumerate(L):
        tr = []
        for q, n in enumerate("st"):
            ks = []
            for k in range(9):
                a = k * math.pi / 4 + q * math.pi
                ks.append((k * 10, dict(pos=(math.cos(a) * 46, 12 + math.sin(a) * 12), scale=(.9 + .14 * math.sin(-a),) * 2, color=col(c))))
            tr.append(("%s%d" % (n, i), ks))
        e.action(80, tr, [(0, STACK)])
    return e


def emote():
    """Balloons over people. 0 talk, 1 question, 2 exclamation, 3 heart, 4 sweat, 5 note, 6 sleep, 7 hand."""
    L = ["talk", "question", "exclamation", "heart", "sweat", "note", "sleep", "hand"]
    e = Effect()
    for n in L:
        e.part(n, "ui/touch_" + n)
    for n in L:
        k = dict(scale=(.34, .34))
        e.action(72, [(n, [(0, dict(pos=(0, 0), scale=(.05, .05))), (6, dict(pos=(0, 6), scale=(.4, .4))), (10, dict(pos=(0, 4), **k)), (34, dict(pos=(0, 6), **k)), (58, dict(pos=(0, 4), opacity=1.0, **k)), (68, dict(pos=(0, 9), opacity=0.0, **k))])])
    return e


def encounter():
    e = Effect().part("flash", S("white"), 0).part("ring", S("ring"), 1).part("ring2", S("ring"), 1)
    tr = [("flash", [(0, dict(scale=(46, 30), opacity=0.0)), (5, dict(scale=(46, 30), opacity=.7)), (14, dict(scale=(46, 30), opacity=0.0))]), pop("ring", 4, .5, 14.0, 46, "amber"), pop("ring2", 16, .5, 14.0, 46, "coral")]
    for i in range(10):
        a = i * math.tau / 10
        e.part("l%d" % i, S("line"), 2)
        tr.append(("l%d" % i, [(t, dict(pos=(math.cos(a) * r, math.sin(a) * r), rotation=math.degrees(a), scale=(s, 3), opacity=o)) for t, r, s, o in ((8, 200, 1, 0.0), (20, 420, 5, .9), (44, 1100, 8, 0.0))]))
    return e.action(70, tr)


def warp():
    e = Effect().part("ring", S("flat_ring"), 2).part("ring2", S("flat_ring"), 2).part("ray", S("ray"), 1, "add")
    e.part("bits", S("spark"), 3, rate=30, life=.7, speed=(0, 120), speedSpread=(10, 40), area=(26, 8), startScale=.4, endScale=.1)
    for s in (1, -1):
        a, b = (-10, 44) if s > 0 else (44, -10)
        e.action(60, [(n, [(t, dict(pos=(0, a), scale=(.5, .5), color=col("b9e6c4"), opacity=.9)), (t + 36, dict(pos=(0, b), scale=(.2, .2), color=col("6fbf9f"), opacity=0.0))]) for n, t in (("ring", 0), ("ring2", 14))] +
                 [("ray", [(0, dict(pos=(0, 40), scale=(.3, .2), opacity=0.0, color=col("b9e6c4"))), (16, dict(pos=(0, 40), scale=(1.3, .7), opacity=.8, color=col("b9e6c4"))), (56, dict(pos=(0, 60), scale=(.1, 1.1), opacity=0.0, color=col("ffffff")))]), ("bits", [(0, dict(color=col("b9e6c4"))), (40, {})])], [(0, SE, 57)])
    return e


def explode(n=3, tint="ffffff", shake=2):
    e = Effect()
    tr, ev = [], []
    for i in range(n):
        x, y, t = ((0, 0), (-90, 50), (100, -30), (-40, -70), (60, 80))[i % 5] + (3 + i * 9,)
        e.part("g%d" % i, S("glow"), 1, "add").part("s%d" % i, S("smoke0"), 2)
        tr += [pop("g%d" % i, t, 1.5, 5.0, 16, "amber", (x, y)), ("s%d" % i, [(t + 4, dict(sprite=S("smoke0"), pos=(x, y), scale=(1, 1), color=col("f7bf5e"))), (t + 12, dict(sprite=S("smoke0"), pos=(x, y + 14), scale=(2.6, 2.6), color=col("d9703f"))), (t + 24, dict(sprite=S("smoke1"), pos=(x, y + 40), scale=(3, 3), color=col("5d5f74"))), (t + 38, dict(sprite=S("smoke2"), pos=(x, y + 70), scale=(3.2, 3.2), opacity=0.0, color=col("45315c")))])]
        ev += [(t, SE, 48 + i % 2), (t, SHAKE, shake)]
    spray(e, "bits", "rock", 10, 360, 1.0, 200, -900)
    return e.action(50 + n * 9, tr + [("bits", [(4, {}), (8 + n * 6, {})])], ev + [(8, DMG)])


def last_boss():
    """The whale wakes. These play at three times their speed: she trembles in the dusk, swells with light, and the sea breaks out of her."""
    whale, size = "Effects_Enemy/lastbossA_01/", 1 / grains()["enemy_lastbossA_01_Control"]

    def body(e, keys, lights):
        e.part("body", whale + "4").part("light", whale + "4", 1, "add")
        return [("body", keys), ("light", [(t, dict(v, opacity=o)) for (t, v), o in zip(keys, lights)])]
    falls, swells, dusk, flash, sea = (Effect() for _ in range(5))
    keys = [(i * 12, dict(pos=((-1) ** i * (3 + i // 2), 141), scale=(size,) * 2)) for i in range(37)]
    falls.part("bubbles", S("bubble"), 2, rate=9, life=4.0, speed=(0, 70), speedSpread=(20, 30), area=(330, 120))
    falls.action(432, body(falls, keys, [i / 36 * (.35 + .25 * (i // 3 % 2)) for i in range(37)]) + [("bubbles", [(0, {}), (400, {})])],
                 [(0, SE, 113), (0, SHAKE, 2), (150, SHAKE, 2), (200, SE, 52), (300, SHAKE, 2)])
    keys = [(i * 12, dict(pos=((-1) ** i * 18, 141 + i * 2), scale=(size * (1 + i / 150),) * 2)) for i in range(34)]
    swells.action(396, body(swells, keys, [min(.6 + i / 40, 1.0) for i in range(34)]), [(0, SHAKE, 2), (130, SHAKE, 2), (260, SHAKE, 2)])

    def cover(e, c, steps):
        e.part("veil", S("white")).action(steps[-1][0], [("veil", [(t, dict(scale=(60, 34), color=col(c), opacity=o)) for t, o in steps])])
    cover(dusk, "deep", ((0, 0.0), (240, .8), (420, .8)))
    cover(flash, "cream", ((0, 0.0), (250, 0.0), (380, 1.0), (440, 1.0), (620, 0.0)))
    sea.part("drops", S("drop"), 1, burst=70, life=4.0, speed=(0, 260), speedSpread=(300, 220), gravity=(0, -130), area=(200, 80), startScale=2.0, endScale=1.2)
    sea.part("ring", S("ring_thin")).action(700, [pop("ring", 396, 1.0, 22.0, 150, "foam"), ("drops", [(400, dict(color=col("sky"))), (410, dict(color=col("sky")))])], [(396, SHAKE, 2), (420, SE, 77)])
    return {"last_boss_" + n: e for n, e in dict(falls=falls, swells=swells, dusk=dusk, flash=flash, sea=sea).items()}


def empty():
    return Effect().action(1, [])


def all_effects():
    X = {"__critical": critical(), "00battle_status": status(), "00break": word("break", "coral", 67, 2), "00passive": word("passive", "verdigris", 90), "none": empty(), "battle_buff01": rise("coral", True, 92), "battle_buff02": rise("sky", True, 93),
         "battle_dark01": gloom(), "battle_fire01": burn("apricot", 3), "battle_u_fire01": burn("apricot", 5, 47, 3.0), "battle_u_fire02": burn("86b8d8", 5, 47, 3.0), "battle_liquid": splash("sprout", "drop", 77), "battle_melt": splash("coral", "ember", 47, 34),
         "battle_web": sign("web", "cream", 84, "dust"), "battle_gun07": explode(2, shake=1), "ef_spark": gunfire(3, 61, "straw", 5, .6, "spark"), "sysUI_encount": encounter(), "warp_ef": warp(), "ev_emote": emote()}
    for i, (c, s, q) in enumerate((("cream", 14, None), ("amber", 15, None), ("sky", 16, 0), ("coral", 17, 0), ("verdigris", 18, 1))):
        X["battle_atk%02d" % (i + 1)] = blow(c, s, 5, q, size=2.0 + i * .2)
    for n, (k, se, c, gap, big) in {1: (1, 78, "straw", 6, 1.6), 2: (4, 79, "straw", 5, 1.0), 6: (5, 61, "verdigris", 6, 1.2)}.items():
        X["battle_gun%02d" % n] = gunfire(k, se, c, gap, big)
    X["battle_gun03"], X["battle_gun04"] = explode(1, shake=1), explode(3, shake=0)
    for i, (c, s, p) in enumerate((("sprout", 91, "plus"), ("sky", 91, "drop"), ("straw", 91, "star"))):
        X["battle_heal%02d" % (i + 1)] = mend(c, s, p)
    for i in range(5):
        X["battle_knuckle%02d" % (i + 1)] = blow(("cream", "straw", "apricot", "coral", "rose")[i], 64 + i % 4, 5, i // 2, "star" if i % 2 else "dust", 2.4 + i * .25, 10 + i * 3)
    for n, c, m, s in ((1, "sky", "crystal", 56), (2, "verdigris", "leaf", 57), (4, "rose", "star", 58), (5, "amber", "ember", 58), (6, "foam", "bubble", 57), (7, "pebble", "cog", 62), (9, "cream", "feather", 58), (11, "plum", "skull", 72)):
        X["battle_magic%02d" % n] = spell(c, m, s, 6 if m in ("cog", "skull") else 8)
    for i, s in enumerate((33, 102, 67, 113)):
        X["battle_monster%02d" % (i + 1)] = bite(s, i // 2)
    for i, (p, c, s, b) in enumerate((("star", "straw", 101, "star"), ("cog", "pebble", 63, "spark"), ("drop", "soot", 70, "drop"), ("bubble", "sprout", 111, "bubble"), ("rocket", "coral", 83, "ember"), ("spark", "straw", 61, "spark"),
                                      ("flame0", "apricot", 47, "ember"), ("flake", "sky", 57, "flake"), ("skull", "plum", 59, "dust"), ("shield", "verdigris", 92, "spark"), ("plus", "sprout", 91, "plus"))):
        X["battle_status%02d" % (i + 1)] = sign(p, c, s, b)
    X["battle_thunder01"], X["battle_thunder02"] = bolts("straw", 2, 53), bolts("sky", 5, 54)
    X["battle_water01"], X["battle_water02"], X["battle_water04"] = splash("sky"), splash("foam", "bubble"), splash("wave", "flake", 57)
    X["battle_wind01"], X["battle_wind02"] = cut("foam", 35, (20, 160, -30), 6), cut("sprout", 38, (0, 60, 120, 180, 240), 5, 3.8, 0)
    X.update(last_boss())
    # places, weather and events
    X.update(eff_D04_fog=Effect(), eff_fog=Effect(), weather_fog2=Effect())
    for n, o, c in (("eff_D04_fog", .7, "b9c4e0"), ("eff_fog", .5, "ffffff"), ("weather_fog2", .3, "e8d8f0")):
        e = Effect()
        X[n] = e.action(1200, haze(e, o, c))
    X.update(eff_dark=veil("night", .45), eff_room=veil("apricot", .10), ev_filter=veil("dusk", .35), eff_leaf=weather("leaf", 2, (-130, -40), spin=60, life=9.0), eff_leafshadow=veil("deep", .1, None, .02),
             eff_shine=beams(), eff_sun=beams(), weather_sunlight=beams(), weather_bird=cross(("bird0", "bird1"), 5, 1200, "8a7a9c", flap=9), weather_dust=weather("dust", 6, (-90, 4), life=7.0, o=.5, tint="e5c690", sc=.8),
             weather_lava=weather("ember", 12, (6, 90), life=5.0, spread=(30, 40)), weather_overworld=cross(("cloud0", "cloud1"), 4, 3000, "ffffff", .7, 1.2), weather_rainstorm=weather("rain", 1000, (-260, -1200), (1450, 760), .8, spread=(20, 120), fogs=.12),
             weather_sandstorm=weather("line", 150, (-1300, -60), (1500, 640), 1.4, .5, tint="e5c690", fogs=.8), weather_snowstorm=weather("flake", 50, (-420, -260), (1500, 800), 3.4, .9, spin=80, fogs=.1, spread=(120, 80), sc=.5), weather_wind=weather("line", 5, (-900, -10), (1400, 600), 2.0, .4, spread=(200, 10)),
             ev_10_firesmoke=weather("smoke1", 7, (20, 90), (60, 10), 2.6, .8, tint="5d5f74", spread=(20, 20)), ev_houdai=explode(1), ev_rock=weather("rock", 7, (0, -300), (700, 40), 2.0, spin=200, g=(0, -500)), ev_shake=Effect().action(40, [], [(0, SHAKE, 2), (0, SE, 52)]),
             ev_siropan_explo=explode(5), ev_thunder=bolts("cream", 3, 54), ev_WR_right=beams(), event_hunakui=explode(4, shake=2), OP_ef=weather("ember", 8, (10, 70), life=6.0, spread=(40, 30)), OP_ef_ss=weather("flake", 8, (-30, -50), life=9.0, spin=30, sc=.5))
    for i in range(6):
        X["z_battle_temp_%d" % i] = blow(("cream", "amber", "coral", "sky", "verdigris", "rose")[i], 14 + i % 5)
    return X


if __name__ == "__main__":
    pictures()
    X = all_effects()
    for n, e in X.items():
        e.save("Effects", n + "_Control")
    print(len(X))
