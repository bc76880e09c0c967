#!/usr/bin/python3
"""Draws the creatures and machines of the Low Country for the battles."""
import math
import os
import sys
from multiprocessing import Pool
from PIL import Image, ImageDraw, ImageOps
from clay import Model, render
from models import RAMPS, person, varnek
from fx import creature
from pal import up, save

E = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "resources", "Effects_Enemy")
tau = 2 * math.pi


def eyes(m, pts, r, c="glow", lid="brow"):
    for x, y, z in pts:
        m.ell((x, y, z), r, "white")
        m.ell((x * .97, y - r * .62, z), r * .55, "ink")
        m.ell((x - r * .3, y - r, z + r * .35), r * .2, "shine")


def kurage(t, a):
    """A jellyfish that drifts on warm air, with a lamp inside."""
    m, g = Model(), math.sin(t * tau)
    z = 40 + g * 2.5 + a * 5
    m.ell((0, 0, z), (20 - g, 20 - g, 15 + g), "A", clip=(0, 0, -1, 2), gloss=1)
    m.ell((0, 0, z - 2), (17, 17, 5), "B")
    m.ell((0, -15, z + 4), (5.5, 6, 6), "glow")
    for i in range(9):
        b = i * tau / 9
        x, y = math.cos(b) * 16, math.sin(b) * 16
        m.ell((x * 1.12, y * 1.12, z - 1.6), (4, 4, 3), "A", lid=("f", i))
        m.chain([(x * .8, y * .8, z - 4)] + [(x * (.8 - .06 * k) + math.sin(t * tau + k + i) * (1.2 + k * .6), y * .7 - a * k * 3, z - 4 - k * 7) for k in range(1, 5)], 2, .5, "B" if i % 2 else "A", lid=("t", i))
    for k in (-1, 1):
        m.ell((k * 7, -18.4, z + 3), 2.2, "ink")
    return m, 1.0


def snail(t, a):
    """A kiln snail: its house keeps a fire."""
    m, g = Model(), math.sin(t * tau)
    for i in range(24):
        b, r = i * .38 + .6, 19 - i * .74
        m.ell((7 + math.cos(b) * r * .7, 2 - i * .35, 24 + math.sin(b) * r * .7 + g * .6), 4 + (24 - i) * .3, "A" if i % 4 else "B", gloss=1, lid=("s", i // 4))
    m.ell((7, -9, 24 + g * .6), 5, "glow")
    m.cap((14, 4, 38), (16, 5, 48), 3, 2.5, "iron")
    m.ell((16, 5, 49), (2, 2, 1), "glow")
    m.chain([(28, 0, 4), (10, 0, 5), (-10, 0, 5), (-20 - a * 7, -1, 10), (-24 - a * 10, -3, 20 - a * 4)], 6.5, 6, "C", gloss=1, lid="body")
    h = (-25 - a * 10, -4, 23 - a * 4)
    m.ell(h, (7.5, 7, 7), "C", gloss=1, lid="body")
    for k in (-1, 1):
        e = (h[0] - 3 + k * 4.4, h[1] - 2, h[2] + 14 + g * k)
        m.cap((h[0] - 1 + k * 3, h[1], h[2] + 4), e, 1.5, 1.3, "C", lid=("h", k))
        m.ell(e, 3, "white", lid=("e", k))
        m.ell((e[0] - 1, e[1] - 2.2, e[2]), 1.5, "ink")
    m.ell((h[0] - 4, h[1] - 5, h[2] - 2), (3, 2, .9 + a * 2), "ink")
    return m, .93


def crab(t, a):
    """A hermit crab in a soup tureen."""
    m, g = Model(), math.sin(t * tau)
    z = 13 + g
    m.ell((0, 4, z + 12), (19, 17, 14), "A", gloss=1)
    m.tor((0, 4, z + 13), 18.6, 1.7, "B", gloss=1)
    m.ell((0, 4, z + 25), (11, 10, 4), "A", gloss=1)
    m.ell((0, 4, z + 30), 3.2, "B", gloss=1)
    m.ell((0, -8, z + 2), (14, 8, 7), "C", gloss=1)
    for k in (-1, 1):
        for i in range(3):
            m.chain([(k * 11, -5 + i * 5, z), (k * (21 + i * 2), -7 + i * 7, z + 5 + math.sin(t * tau + i * 2) * 1.2), (k * (25 + i * 2), -9 + i * 8, 1)], 2.6, 1.1, "C", lid=("l", k, i))
        c = (k * (21 + 2 * a), -17 - a * 10, z + 5 + (k > 0) * a * 12)
        s = 1.25 if k > 0 else .85
        m.chain([(k * 11, -11, z + 1), (k * 20, -13, z + 1), c], 3.1, 3.2, "C", lid=("arm", k))
        m.ell(c, (6 * s, 5 * s, 6 * s), "C", gloss=1, lid=("cl", k))
        for q in (-1, 1):
            m.chain([c, (c[0] + q * 4 * s, c[1] - 4, c[2] + 6 * s), (c[0] + q * 1.2 * s, c[1] - 7, c[2] + 11 * s)], 2.6 * s, .7, "C", lid=("p", k, q))
        m.cap((k * 4, -13, z + 5), (k * 5.4, -15, z + 12), 1.1, 1, "C", lid=("st", k))
        m.ell((k * 5.4, -15.4, z + 13), 2.9, "white", lid=("e", k))
        m.ell((k * 5.2, -18, z + 13), 1.5, "ink")
    return m, 1.0


def hound(t, a):
    """A salt hound with fins of coral."""
    m, g = Model(), math.sin(t * tau)
    d = -a * 8
    m.ell((2, 2 + d, 23 + g * .5), (11, 18, 10.5), "A", lid="b")
    m.ell((0, -12 + d, 25 + g * .6), (11, 10, 11), "A", lid="b")
    for k in (-1, 1):
        m.chain([(k * 8, -12 + d, 20), (k * 9.4, -14 + d * 1.5, 10 + a * 6), (k * 9, -17 + d * 1.8, 2 + a * 8)], 4, 2.4, "A", lid=("f", k))
        m.chain([(k * 8, 14, 20), (k * 10, 18, 11), (k * 9, 14, 2)], 4.6, 2.3, "A", lid=("h", k))
        m.ell((k * 9, -18.5 + d * 1.8, 1.8 + a * 8), (3.2, 4.2, 2), "B", lid=("pf", k))
        m.ell((k * 9, 12.4, 1.8), (3.2, 4.2, 2), "B", lid=("ph", k))
    h = (0, -23 + d * 1.4, 37 + g - a * 6)
    m.ell(h, (9.5, 9.5, 9), "A", lid="hd")
    m.cap((0, h[1] - 5, h[2] - 2), (0, h[1] - 15, h[2] - 4), 5.6, 3.9, "B", lid="mz")
    m.ell((0, h[1] - 18.6, h[2] - 2.4), (2.3, 1.8, 1.7), "ink")
    m.cap((0, h[1] - 5, h[2] - 7 - a * 2), (0, h[1] - 13, h[2] - 9 - a * 4), 3.6, 2.4, "B", lid="jw")
    for k in (-1, 1):
        m.cap((k * 6, h[1] + 1, h[2] + 6), (k * 10, h[1] + 4, h[2] + 17), 3.4, .6, "A", lid=("er", k))
        m.ell((k * 5.2, h[1] - 7.6, h[2] + 2.4), 2.2, "glow", lid="ey")
        m.ell((k * 5.4, h[1] - 9.4, h[2] + 2.4), .8, "ink")
        m.cap((k * 2.3, h[1] - 15, h[2] - 6), (k * 2.3, h[1] - 15, h[2] - 9.6), .9, .2, "white", lid=("to", k))
    for i in range(6):
        y = -14 + i * 6 + d * .6
        m.chain([(0, y, 33), (0, y + 3, 42 + 3 * math.sin(i * 1.3) + g), (0, y + 7, 46 + 3 * math.sin(i * 1.3))], 2.4, .6, "C", lid=("fin", i))
    m.chain([(0, 18, 27), (2 + g * 3, 27, 34), (1 + g * 5, 32, 44)], 3.4, 1, "C", lid="tl")
    return m, .95


def anemone(t, a):
    """An anemone in a glazed pot."""
    m, g = Model(), math.sin(t * tau)
    m.cyl((0, 0, 10), 12, 8, "B", rnd=1.4, r2=15, gloss=1)
    m.tor((0, 0, 19), 15.6, 2.2, "B", gloss=1)
    m.cyl((0, 0, 27), 11, 8, "A", rnd=2, r2=13)
    for i in range(22):
        b = i * 2.4
        r = 3 + (i % 5) * 2.5
        x, y = math.cos(b) * r, math.sin(b) * r
        w = math.sin(t * tau + i) * 1.6
        m.chain([(x, y, 34), (x * 1.5 + w, y * 1.5 - a * 4, 42 + (i % 3) * 2), (x * 2.1 + w * 2, y * 2.1 - a * 12, 47 + (i % 4) * 3 - r * .6)], 2.4, 1.7, "C" if i % 3 else "A", lid=("t", i))
        m.ell((x * 2.1 + w * 2, y * 2.1 - a * 12, 48 + (i % 4) * 3 - r * .6), 2.3, "glow" if i % 3 == 0 else "C", lid=("e", i))
    eyes(m, ((-5, -12.4, 28 + g * .4), (5, -12.4, 28 + g * .4)), 3)
    m.ell((0, -13.4, 21.6 + g * .4), (3, 1.6, 1 + a * 1.8), "ink")
    return m, 1.0


def ghost(t, a):
    """A diving suit that still waits for its diver."""
    m, g = Model(), math.sin(t * tau)
    z = 8 + g * 2 + a * 3
    for i in range(5):
        x = (i - 2) * 5
        m.chain([(x, 0, z + 14), (x * 1.1 + math.sin(t * tau + i) * 2, 1, z + 4), (x * 1.25 + math.sin(t * tau + i + 1) * 3.5, 2, z - 5 + i % 2 * 3)], 4.4, .8, "A", lid=("r", i))
    m.cyl((0, 0, z + 22), 12, 8, "A", rnd=2, r2=9.4)
    m.tor((0, 0, z + 32), 10, 2.5, "B", gloss=1)
    m.ell((0, 0, z + 43), (13.5, 13.5, 13), "B", gloss=1, lid="h")
    m.tor((0, -12.5, z + 43), 6.6, 1.9, "C", rot_=(90, 0, 0), gloss=1)
    m.ell((0, -11.6, z + 43), (6.2, 2.4, 6.2), "ink")
    for k in (-1, 1):
        m.ell((k * 2.4, -14.6, z + 43.6), (1.2, .8, 1.9), "glowt", lid="ey")
        m.tor((k * 13, 0, z + 43), 3.6, 1.3, "C", rot_=(0, 90, 0), gloss=1)
        h = (k * (20 + a * 2), -12 - a * 13, z + 25 + a * 9 + g * k)
        m.chain([(k * 10, 0, z + 28), (k * 17, -4, z + 23), h], 4, 3.5, "A", lid=("a", k))
        m.ell(h, 4.2, "C", lid=("h", k))
    m.chain([(4, 10, z + 48), (12, 16, z + 56), (20 + g * 2, 14, z + 52), (24 + g * 3, 12, z + 42)], 1.8, 1.2, "iron")
    m.box((0, -9.6, z + 24), (3, .8, 2), "C", rnd=.5)
    return m, .95


def crane(t, a):
    """A harbour crane with a grudge."""
    m, g = Model(), math.sin(t * tau)
    for k in (-1, 1):
        m.chain([(k * 9, 3, 18), (k * 16, 5, 10), (k * 15, 0, 2)], 3.4, 3, "iron", lid=("l", k))
        m.ell((k * 15.5, -2, 2), (6, 8, 2.6), "B")
    m.box((0, 0, 26 + g * .5), (13, 10, 8), "A", rnd=2, gloss=1)
    m.box((0, -10.6, 21 + g * .5), (10, .9, 1.2), "B", rnd=.4)
    for k in (-1, 1):
        m.cyl((k * 5.6, -12, 29 + g * .5), 3.2, 1, "B", rot_=(90, 0, 0))
        m.ell((k * 5.6, -13.2, 29 + g * .5), 2.5, "glowr")
        m.cap((k * 3, -13.4, 34 + g * .5), (k * 9, -13, 35.6 + g * .5), 1.1, 1.1, "iron", lid=("b", k))
    m.cap((5, 6, 35), (5, 7, 45), 2.6, 2.4, "iron")
    tip = (-20 - a * 5, -12 - a * 6, 59 - a * 14 + g)
    for q in (-2.4, 2.4):
        m.cap((q, 2, 35), (tip[0] + q * .4, tip[1], tip[2]), 1.5, 1.2, "B", lid=("j", q))
    for i in range(5):
        f = (i + .5) / 5
        m.cap((-2.4 + (tip[0] + 1) * f, 2 + (tip[1] - 2) * f, 35 + (tip[2] - 35) * f), (2.4 + (tip[0] - 1) * f, 2 + (tip[1] - 2) * f, 35 + (tip[2] - 35) * f + 3), .8, .8, "B", lid="x")
    hk = (tip[0], tip[1], tip[2] - 22 + a * 4)
    m.cap(tip, hk, .6, .6, "soot")
    m.ell(hk, 3.2, "A", gloss=1)
    m.chain([hk, (hk[0], hk[1], hk[2] - 6), (hk[0] - 5, hk[1], hk[2] - 9), (hk[0] - 8, hk[1], hk[2] - 4)], 1.9, .8, "iron")
    m.chain([(13, -2, 26), (22, -6, 22), (24, -14 - a * 8, 24)], 3.2, 3, "iron", lid="arm")
    m.ell((24, -17 - a * 8, 24), 5.4, "B", gloss=1)
    return m, .95


def worm(t, a):
    """A tube worm that lives in a length of drain."""
    m, g = Model(), math.sin(t * tau)
    m.cyl((3, 0, 10), 10, 10, "B", rnd=1, gloss=1)
    m.tor((3, 0, 20), 10.5, 2, "B", gloss=1)
    m.tor((3, 0, 7), 10.5, 1.2, "iron")
    p = [(3, 0, 16), (6 + g, 0, 28), (2 + g * 2, -4 - a * 4, 40), (-6 + g * 2, -8 - a * 12, 48 - a * 7)]
    for i in range(13):
        f = i / 12 * 3
        k = min(int(f), 2)
        u = f - k
        q = tuple(p[k][j] + (p[k + 1][j] - p[k][j]) * u for j in range(3))
        m.ell(q, 7.4 - i * .1, "A" if i % 2 else "C", lid=("s", i))
    h = (p[3][0] - 2, p[3][1] - 2, p[3][2] + 2)
    m.ell(h, (8.6, 8.4, 8), "A", gloss=1, lid="h")
    m.ell((h[0] - 1, h[1] - 7, h[2] - 2), (4.4, 2.6, 2 + 3 * a), "ink")
    eyes(m, ((h[0] - 5, h[1] - 6, h[2] + 4), (h[0] + 4, h[1] - 7, h[2] + 4)), 2.6)
    for i in range(7):
        b = (i - 3) * .42
        m.chain([(h[0], h[1] + 2, h[2] + 6), (h[0] + math.sin(b) * 9, h[1] + 4, h[2] + 6 + math.cos(b) * 8), (h[0] + math.sin(b) * 15 + g, h[1] + 5, h[2] + 7 + math.cos(b) * 11)], 1.8, 2.4, "coral" if i % 2 else "rose", lid=("p", i))
    return m, 1.0


def boar(t, a):
    """A bristle boar grown over with barnacles."""
    m, g = Model(), math.sin(t * tau)
    d = -a * 10
    m.ell((0, 4 + d, 23 + g * .6), (16, 21, 15), "A", lid="b")
    for k in (-1, 1):
        for y in (-8, 14):
            m.cap((k * 9, y + d, 14), (k * 9.6, y - 1 + d * 1.2, 3), 4, 3, "A", lid=("l", k, y))
            m.ell((k * 9.6, y - 2 + d * 1.2, 2), (3.4, 4, 2), "soot", lid=("f", k, y))
    h = (0, -18 + d * 1.3, 22 + g)
    m.ell(h, (11.5, 11, 11), "A", lid="hd")
    m.cyl((0, h[1] - 12, h[2] - 3), 5.6, 3, "C", rnd=1, rot_=(90, 0, 0))
    for k in (-1, 1):
        m.ell((k * 2.2, h[1] - 16, h[2] - 3), (1.2, .9, 1.7), "ink")
        m.chain([(k * 5.4, h[1] - 9, h[2] - 7), (k * 10, h[1] - 14, h[2] - 5), (k * 10.6, h[1] - 16, h[2] + 4)], 2.2, .5, "bone", lid=("t", k))
        m.ell((k * 6, h[1] - 8.4, h[2] + 4), 2, "glow", lid="ey")
        m.ell((k * 6.1, h[1] - 10, h[2] + 4), .8, "ink")
        m.cap((k * 8, h[1] + 1, h[2] + 8), (k * 14, h[1] + 2, h[2] + 14), 3.4, .8, "A", lid=("er", k))
    for i in range(13):
        x, y = math.sin(i * 2.1) * 12, -8 + i * 2.4
        zz = 23 + 15 * math.sqrt(max(0, 1 - (x / 16) ** 2 - ((y - 4) / 21) ** 2))
        m.cyl((x, y + d, zz), 3.1, 1.7, "B", rnd=.5, r2=1.9, lid=("bn", i))
        m.ell((x, y + d, zz + 2.4), (1.3, 1.3, .6), "ink")
    return m, .95


def shipeater(t, a):
    """Something large moved into the wreck of a ferry and now wears it."""
    m, g = Model(), math.sin(t * tau)
    m.at((0, 8, 20 + g), (0, 7, 0))
    m.ell((0, 0, 18), (38, 20, 24), "bark", clip=[(0, 0, 1, 4)], lid="hull")
    m.ell((0, 0, 19), (39, 21, 24), "red", clip=[(0, 0, 1, 2.6), (0, 0, -1, 1)], lid="bd")
    m.box((4, 0, 28), (17, 9, 6), "cream", rnd=1, lid="cab")
    for i in range(4):
        m.box((-8 + i * 8, -10.4, 29), (2, 1.2, 2.4), "glow", rnd=.3)
    m.cyl((12, 0, 42), 4.6, 8, "red", rnd=.6)
    m.tor((12, 0, 47), 4.8, 1.4, "cream")
    m.cap((-22, 0, 22), (-24, 0, 56), 1.4, 1, "bark")
    m.chain([(-24, 0, 54), (-16, -1, 50), (-20, 0, 38)], 2.6, .8, "sand")
    m.at()
    m.ell((-4, -12, 18 + g), (22, 15, 14), "A", gloss=1, lid="hd")
    m.ell((-4, -24, 13 + g), (14, 6, 4 + a * 5), "ink", lid="mo")
    for i in range(7):
        x = -14 + i * 3.4
        m.cap((x, -28 + abs(i - 3) * .7, 18 + g + a * 3), (x, -29 + abs(i - 3) * .7, 12 + g), 1.5, .3, "bone", lid=("to", i))
        m.cap((x + 1.6, -27 + abs(i - 3) * .7, 7 + g - a * 3), (x + 1.6, -28 + abs(i - 3) * .7, 12 + g - a * 2), 1.3, .3, "bone", lid=("tu", i))
    for k in (-1, 1):
        m.chain([(-4 + k * 8, -16, 28 + g), (-4 + k * 11, -20, 36 + g)], 2.6, 2.4, "A", lid=("st", k))
        m.ell((-4 + k * 11, -21, 39 + g), 5.2, "white", lid=("e", k))
        m.ell((-4 + k * 10.4, -25.4, 39 + g), 2.6, "ink", lid=("pu", k))
        m.ell((-4 + k * 10.4 - 1, -27.6, 40.4 + g), .8, "shine")
        for i in range(3):
            m.chain([(k * 20, -4 + i * 8, 14), (k * (36 + i * 3), -8 + i * 9, 24 + math.sin(t * tau + i * 2)), (k * (44 + i * 3), -12 + i * 10, 1)], 4.6, 1.6, "A", lid=("l", k, i))
        c = (k * 37, -28 - a * 12, 22 + a * 13 * (k > 0) + g)
        m.chain([(k * 18, -12, 16), (k * 33, -16, 14), c], 5.2, 5, "A", lid=("a", k))
        m.ell(c, (9, 8, 9), "A", gloss=1, lid=("c", k))
        for q in (-1, 1):
            m.chain([c, (c[0] + q * 7, c[1] - 5, c[2] + 9), (c[0] + q * 2, c[1] - 9, c[2] + 17)], 4.2, .9, "B", lid=("p", k, q))
    m.chain([(-4, -16, 30 + g), (-6, -26, 46 + g), (-8, -36, 42 + g)], 1.4, .9, "B", lid="rod")
    m.ell((-8, -37, 39 + g), 3.4, "glow")
    return m, 1.0


def whale(t, a, asleep=False):
    """The one who drank the sea: a whale of stone with a lighthouse grown into its back."""
    m, g = Model(), math.sin(t * tau)
    z = 34 + g * 1.5
    m.ell((0, 6, z), (44, 34, 28), "A", lid="b")
    m.ell((0, -4, z - 9), (38, 30, 18), "B", lid="bl")
    for i in range(9):
        x = (i - 4) * 7.4
        m.box((x, -30, z - 13), (.8, 22, 9), "slate", rnd=.2, decal=True)
    m.ell((0, -31, z - 4 - a * 3), (26, 4, 1.6 + a * 6), "ink")
    for k in (-1, 1):
        m.ell((k * 30, -18, z + 4), 5.6, "A" if asleep else "brass", gloss=1)
        if asleep:
            lash = [(1.8 + x, x * x * .16 - 1.6) for x in (-3.8, -2.2, 0, 2.2, 3.8)]
            m.chain([(k * 30 + x, -18 - math.sqrt(max(0, 34 - x * x - y * y)), z + 4 + y) for x, y in lash], .8, .8, "glow")
        else:
            m.ell((k * 31, -22, z + 4), 4, "glow")
            m.ell((k * 31.4, -25.4, z + 4), (1, 1, 3), "ink")
        m.chain([(k * 36, 2, z - 8), (k * 54, -4 - a * 8, z - 14 + g * 3 + a * 20), (k * 64, -6 - a * 14, z - 26 + g * 4 + a * 34)], 8, 2.4, "A", lid=("fn", k))
    m.cyl((-6, 8, z + 38), 7, 15, "cream", rnd=.6, r2=5, lid="tw")
    for q in (30, 44):
        m.cyl((-6, 8, z + q), 9, 3, "red", rnd=.1, decal=True)
    m.cyl((-6, 8, z + 57), 3.8, 3.4, "glow")
    m.tor((-6, 8, z + 53.5), 6, 1.1, "iron")
    m.ell((-6, 8, z + 61), (6, 6, 4), "red", clip=(0, 0, -1, 0))
    for i in range(11):
        b = i * 2.4
        x, y = math.cos(b) * (14 + i * 2), math.sin(b) * 12 + 4
        zz = z + 28 * math.sqrt(max(0, 1 - (x / 44) ** 2 - ((y - 6) / 34) ** 2))
        m.chain([(x, y, zz - 2), (x + 1, y, zz + 6), (x + 3 * math.sin(i), y, zz + 10 + i % 3 * 3)], 2.8, 1.5, "C" if i % 2 else "patina", lid=("co", i))
    return m, .92


def dreaming_whale(t, a):
    return whale(t, a, asleep=True)


def wild(n):
    def f(t, a):
        m = varnek(n, sway=math.sin(t * tau), arm=.2 + a, flag=False)
        return m, 1.2
    return f


def raider(n):
    def f(t, a):
        m = person(n, pose="strike" if a else "idle", t=a if a else t, hi=True, mood="bold")
        return m, 2.1
    return f


KINDS = {  # file stem: model, or one for each variant; cell; ramps of each variant
    "kurage": (kurage, (112, 120), [("rose", "lilac", "coral")]), "snails": (snail, (120, 108), [("copper", "amber", "patina"), ("navy", "sky", "lilac"), ("moss", "straw", "sand"), ("plum", "rose", "foam")]),
    "bug": (crab, (128, 104), [("white", "blue", "coral"), ("teal", "brass", "plum")]), "wolf": (hound, (120, 112), [("slate", "bone", "coral"), ("navy", "sky", "foam"), ("umber", "sand", "amber"), ("plum", "lilac", "rose")]),
    "saboten": (anemone, (112, 120), [("coral", "teal", "rose"), ("moss", "copper", "sprout"), ("lilac", "navy", "sky")]), "ghost": (ghost, (112, 124), [("sand", "copper", "brass"), ("foam", "teal", "copper"), ("slate", "iron", "coral"), ("plum", "navy", "straw")]),
    "mechA": (crane, (128, 128), [("amber", "red", "iron"), ("teal", "copper", "iron")]), "worm": (worm, (112, 124), [("sand", "slate", "coral"), ("patina", "copper", "teal"), ("rose", "iron", "plum"), ("straw", "navy", "orange")]),
    "boar": (boar, (120, 108), [("umber", "bone", "rose"), ("slate", "foam", "coral"), ("red", "sand", "coral")]), "hunakui": (shipeater, (210, 170), [("teal", "patina", "coral"), ("plum", "rose", "coral")]),
    "lastbossA": ((dreaming_whale, whale), (250, 210), [("slate", "bone", "coral"), ("navy", "foam", "rose")]), "varnekA": (wild(5), (116, 112), [()]), "varnekB": (wild(7), (116, 112), [()]), "varnekC": (wild(4), (116, 112), [()]),
    "humanA": (raider("sedge"), (100, 108), [()]), "humanB": (raider("sailor"), (100, 108), [()]),
}


def order_face(m, r, s, h, p, name):
    """The whole creature, small, for the turn order."""
    b = p.getbbox()
    k = 33 / max(b[2] - b[0], b[3] - b[1])
    q = render(m, 60, 60, r, yaw=-30, pitch=11, scale=s * k, cy=(h / 2 - 8) / s - 1 + (b[1] + b[3] - h) / -2 / s, cx=((b[0] + b[2]) - p.width) / 2 / s, ss=4, light=(-.5, -.62, .75))
    q = q.crop(q.getbbox())
    im, m = Image.new("RGBA", (40, 40)), Image.new("L", (40, 40))
    ImageDraw.Draw(m).ellipse([2, 2, 37, 37], fill=255)
    f = Image.new("RGBA", (40, 40), (107, 51, 66, 255))
    f.alpha_composite(q, (20 - q.width // 2, 20 - q.height // 2))
    im.paste(f, (0, 0), m)
    d = ImageDraw.Draw(im)
    for r, c in ((0, (27, 20, 38, 255)), (1, (232, 119, 107, 255)), (2, (27, 20, 38, 255))):
        d.ellipse([r, r, 39 - r, 39 - r], outline=c)
    save(up(im), os.path.join(E, "..", "face", "order", name + ".png"))


def grains():
    """Who is always shown enlarged, as bosses are, is painted that much larger, so that all pixels are of one size."""
    with open(os.path.join(E, "..", "..", "tables", "enemy.tsv"), encoding="utf-8") as f:
        head, *rows = [line.rstrip("\n").split("\t") for line in f if line.strip() and line[0] != "#"]
    scales = {}
    for row in rows:
        scales.setdefault(row[head.index("effect")], set()).add(int(row[head.index("scale")]))
    return {effect: max(found) / 100 for effect, found in scales.items() if len(found) == 1 and max(found) > 100}


def make(j):
    stem, v = j
    f, (w, h), vs = KINDS[stem]
    f = f[v] if isinstance(f, tuple) else f
    r = dict(RAMPS)
    for k, c in zip("ABC", vs[v]):
        r[k] = RAMPS[c]
    name = "%s_%02d" % (stem, v + 1)
    grain = grains().get("enemy_%s_Control" % name, 1)

    def draw(i, g):     # modelled facing left, they are mirrored to face the party
        return render(m, round(w * g / 2) * 2, round(h * g / 2) * 2, r, yaw=-30 if i != 4 else -44, pitch=11, scale=s * g, cy=(h / 2 - 8) / s - 1, ss=3, dither=.1, light=(.5, -.62, .75))

    for i in range(6):      # four of breathing, one of pain, one of attack
        m, s = f((i / 4 if i < 4 else .3), (0, 0, 0, 0, -.25, 1)[i])
        s *= 1.55 if stem not in ("humanA", "humanB") else 1.3
        save(up(ImageOps.mirror(draw(i, grain))), os.path.join(E, name, "%d.png" % i))
        if i == 0:
            order_face(m, r, s, h, draw(i, 1), "enemy_" + name)
    creature(name, "enemy_" + name, w, h, grain)


if __name__ == "__main__":
    jobs = [(k, v) for k in KINDS for v in range(len(KINDS[k][2])) if not sys.argv[1:] or k in sys.argv[1:]]
    with Pool() as p:
        p.map(make, jobs, chunksize=1)
