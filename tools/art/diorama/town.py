"""What the people of the shore have built."""
import math

import numpy as np
from numpy.random import default_rng

from diorama.nature import around, bush
from diorama.solid import BRICKS, PLANKS, courses, mottled, scales, staves
from diorama.things import thing

ASHLAR = courses(13, 7)
GLAZES = ("teal", "copper", "brass", "blue", "red")


def arched(u, v):
    return (v < .62) | (np.hypot(u * 2 - 1, (v - .62) / .38) < 1)


def pane(s, x, y, z, shutters=None):
    """A lit window in a wall that looks to the front."""
    s.sheet((x - 7, y - .8, z - 1), (14, 0, 0), (0, 0, 19), "bark", keep=arched)
    s.sheet((x - 5.5, y - 1.2, z), (11, 0, 0), (0, 0, 16.5), "glow",
            lambda u, v: np.where((abs(u - 5.5) < .6) | (abs(v - 8) < .6), -.6, .12 - v * .022), arched)
    s.box((x, y - 2, z - 3), (16, 4, 2), "stone")
    for side in (-1, 1) if shutters else ():
        s.box((x + side * 9.5, y - 1, z), (4, 2, 15), shutters)
    s.shine((x, y - 14, 0), 36)


def door(s, x, y, material, wide=18, high=32):
    s.sheet((x - wide / 2 - 3, y - .8, 0), (wide + 6, 0, 0), (0, 0, high + 4), "stone", BRICKS, arched)
    s.sheet((x - wide / 2, y - 1.4, 0), (wide, 0, 0), (0, 0, high), material, staves, arched)
    s.box((x, y - 4, 0), (wide + 6, 7, 2), "stone")


def porthole(s, x, y, z, radius=4.5, glass="glow"):
    s.ring((x, y, z), radius, 1.2, "brass", upright=True)
    s.ball((x, y, z), (radius, 1, radius), glass)


def lantern(s, place, reach=70):
    s.lathe(place, [(0, 0), (3.2, 0), (4.4, 11)], "glow", lambda u, v: .22)
    s.lathe(place, [(4.6, 11), (1, 14), (0, 16)], "iron")
    s.shine(place, reach)


@thing
def house(s, wide, high, wall, roof, gable=False, sign=None):
    """Its door is in the middle of the front, which stands at its place."""
    deep, rise, half = 52, 30, wide / 2
    s.box((0, deep / 2, 0), (wide, deep, high), wall, mottled)
    s.box((0, deep / 2, 0), (wide + 1.5, deep + 1.5, 9), "stone", BRICKS)
    for x in (-half + 1, half - 1):
        s.box((x, 0, 9), (3, 2, high - 9), "bark")
    if gable:
        s.sheet((-half, 0, high), (wide, 0, 0), (0, 0, rise), wall, mottled, lambda u, v: v < 1 - abs(u * 2 - 1))
        porthole(s, 0, -1, high + 9)
        for side in (-1, 1):
            s.sheet((side * (half + 6), -6, high - 3), (0, deep + 8, 0), (-side * (half + 6), 0, rise + 5), roof, scales)
            s.tube([(side * (half + 6), -6, high - 3), (0, -6, high + rise + 2)], 2, "bark")
        s.tube([(0, -7, high + rise + 3), (0, deep + 2, high + rise + 3)], 2.6, roof)
    else:
        for y, back in ((-6, 1), (deep + 6, -1)):
            s.sheet((-half - 5, y, high - 1), (wide + 10, 0, 0), (0, back * (deep / 2 + 6), rise), roof, scales)
        s.tube([(-half - 5, deep / 2, high + rise), (half + 5, deep / 2, high + rise)], 2.6, roof, staves)
        with s.at((-half * .45, 0, high + 4)):
            s.box((0, 10, 0), (18, 20, 14), wall)
            porthole(s, 0, -1, 9, 4)
            for side in (-1, 1):
                s.sheet((side * 12, -2, 14), (0, 32, 0), (-side * 12, 0, 8), roof, scales)
                s.tube([(side * 12, -2, 14), (0, -2, 22)], 1.1, "bark")
            s.sheet((-9, 0, 14), (18, 0, 0), (0, 0, 7), wall, keep=lambda u, v: v < 1 - abs(u * 2 - 1))
    s.box((half * .55, 24, high), (10, 10, rise + 10), "red", BRICKS)
    s.box((half * .55, 24, high + rise + 10), (6, 6, 1), "ink")
    door(s, 0, -1, roof)
    for side in (-1, 1):
        for x in np.arange(28, half - 10, 27):
            pane(s, side * x, 0, 15, roof)
    if sign:
        s.tube([(17, 0, 40), (17, -16, 40)], .8, "iron")
        s.ball((17, -16, 32), (7, 1.5, 7), sign, gloss=True)
        lantern(s, (-16, -6, 24))


@thing
def kiln(s, size=1.0):
    """A bottle of brick, hooped with iron. Its mouth lies at its place."""
    def scaled(*rows):
        return np.array(rows) * size
    with s.at((0, 62 * size, 0)):
        s.lathe((0, 0, 0), scaled((62, 0), (66, 30), (58, 62), (24, 92), (16, 112), (15, 128)), "red", BRICKS, smooth=True)
        s.lathe((0, 0, 0), scaled((15, 124), (19, 126), (19, 131), (12, 131), (11, 110)), "rust")
        for radius, z in scaled((64, 12), (62.5, 44), (42, 76), (19, 104)):
            s.ring((0, 0, z), radius, 1.8, "iron", gloss=True)
    wide, high = 44 * size, 44 * size
    for y in range(-6, 14):
        s.sheet((-wide / 2 - 7, y, 0), (wide + 14, 0, 0), (0, 0, high + 8), "stone", ASHLAR, arched)
    s.sheet((-wide / 2, -7, 0), (wide, 0, 0), (0, 0, high), "glowk",
            lambda u, v: .25 - np.hypot(v / high, (u / wide - .5) * 1.5) * .85 + BRICKS(u, v) * .4, arched)
    s.shine((0, -24, 0), int(110 * size), "ff9040")


@thing
def lighthouse(s, size=1.0):
    def scaled(*rows):
        return np.array(rows) * size
    with s.at((0, 26 * size, 0)):
        s.lathe((0, 0, 0), scaled((30, 0), (29, 10), (26, 11)), "stone", BRICKS)
        for i in range(4):
            s.lathe((0, 0, 0), scaled((27 - i * 2.4, i * 22), (24.6 - i * 2.4, i * 22 + 22)), ("cream", "red")[i % 2], courses(11, 5.5, -.08))
        s.lathe((0, 0, 0), scaled((17, 82), (26, 89), (26, 91), (0, 91)), "iron")
        s.lathe((0, 0, 0), scaled((13, 91), (14, 114)), "glow", lambda u, v: np.where(u % (11 * size) < 1, -.7, .15))
        s.ring((0, 0, 100 * size), 25 * size, .7, "iron")
        for i in range(14):
            s.tube([around(i * .449, 25, 91) * size, around(i * .449, 25, 100) * size], .6, "iron")
        s.lathe((0, 0, 0), scaled((18, 113), (14, 123), (3, 129), (1, 131), (0, 140)), "teal", staves, smooth=True, gloss=True)
    if size > .7:
        door(s, 0, -5 * size, "teal", 16, 28)
        porthole(s, 0, 3 * size, 56 * size, 4)
        lantern(s, (-17, -4, 24))


@thing
def well(s):
    s.lathe((0, 0, 0), [(31, 0), (31, 4), (27, 4), (27, 16), (29, 16), (29, 19), (21, 19), (21, 4)], "stone", BRICKS)
    s.lathe((0, 0, 10), [(21, 0), (0, 0)], "glowt", lambda u, v: np.sin(v * .9 + u * .095) * .14 - .2 + v * .015)
    for side in (-1, 1):
        s.tube([(side * 26, 0, 16), (side * 28, 0, 52), (side * 12, 0, 70), (0, 0, 70)], 2.2, "teal", gloss=True)
    s.lathe((0, 0, 48), [(10, 0), (7, 4), (6, 13), (2, 17), (1, 22)], "brass", smooth=True, gloss=True)
    s.shine((0, 0, 0), 78, "50d0b0")


@thing
def barrel(s, material="umber"):
    s.lathe((0, 0, 0), [(7, 0), (9.6, 9), (7, 19)], material, staves, smooth=True)
    s.drum((0, 0, 17), 6.6, 1, "sand")
    for z in (4, 15):
        s.ring((0, 0, z), 8, .8, "iron")


@thing
def crates(s, seed):
    r = default_rng(seed)
    for place, size in (((-3, 2, 0), 16), ((9, -5, 0), 10), ((-2, 3, 16), 11))[:2 + seed % 2]:
        with s.at(place, (0, 0, r.uniform(-35, 35))):
            s.box((0, 0, 0), (size, size, size), ("umber", "sand", "teal")[r.integers(3)],
                  lambda u, v: np.where(np.maximum(abs(u - size / 2), abs(v - size / 2)) > size / 2 - 2, .1, staves(u, v) - .1))


def pot(s, foot, size, material):
    s.lathe(foot, np.array([(.5, 0), (1.1, .7), (.9, 1.4), (.35, 1.7), (.7, 2), (.4, 2), (.3, 1.4)]) * size, material, smooth=True, gloss=True)


@thing
def pots(s, seed):
    r = default_rng(seed)
    for place, size in (((-4, 3, 0), 9), ((7, 0, 0), 6.5), ((0, -7, 0), 5)):
        pot(s, place, size, r.choice(GLAZES))


@thing
def planter(s, seed, bloom):
    s.lathe((0, 0, 0), [(6, 0), (9, 10), (7, 10)], "copper")
    with s.at((0, 0, 9)):
        bush.build(s, seed, 8, "moss", bloom)


@thing
def shelves(s, seed):
    r = default_rng(seed)
    for x in (-24, 24):
        s.box((x, 0, 0), (3, 10, 62), "bark")
    for z in (4, 24, 44):
        s.box((0, 0, z), (50, 12, 2), "umber")
        for x in (-15, -5, 6, 16):
            pot(s, (x, -2, z + 2), r.uniform(4, 6), r.choice(GLAZES))


@thing
def stall(s, cloth, goods):
    """goods: "pots", "arms", "helmets" or the material of fruit."""
    s.box((0, 0, 0), (62, 16, 14), "umber", PLANKS)
    for x in (-31, 31):
        s.tube([(x, -7, 0), (x, -7, 42)], 1.3, "bark")
        s.tube([(x, 16, 0), (x, 16, 52)], 1.3, "bark")
    for i in range(7):
        material = (cloth, "cream")[i % 2]
        s.sheet((i * 10 - 35, -6, 43), (10, 0, 0), (0, 26, 11), material)
        s.sheet((i * 10 - 35, -6, 43), (10, 0, 0), (0, -1, -6), material, keep=lambda u, v: np.hypot(u * 2 - 1, v) < 1.05)
    for i, x in enumerate(range(-22, 23, 11)):
        if goods == "pots":
            pot(s, (x, -3, 14), 4.6, ("teal", "copper", "blue")[i % 3])
        elif goods == "arms":
            s.tube([(x - 3, -6, 15), (x + 3, 2, 28)], (2.2, 1.2), ("iron", "brass")[i % 2], gloss=True)
        elif goods == "helmets":
            s.ball((x, -3, 18), 4.8, ("brass", "teal")[i % 2], gloss=True)
        else:
            for k in range(5):
                s.ball(around(k * 1.6, 3 * (k > 0), 19 - 3 * (k > 0)) + (x, -3, 0), 2.3, (goods, "sprout", "amber")[i % 3])
    lantern(s, (34, -10, 26), 56)


@thing
def lamp(s, kind=0):
    if kind == 0:
        s.lathe((0, 0, 0), [(4.5, 0), (4, 4), (1.6, 7), (1.2, 36)], "teal")
        lantern(s, (0, 0, 36), 80)
    else:
        s.tube([(0, 0, 0), (-2, 0, 30), (0, 0, 48), (11, 0, 46)], (2.2, 1), "bark")
        lantern(s, (10, 0, 31), 80)


@thing
def signpost(s):
    s.tube([(0, 0, 0), (0, 0, 32)], 1.7, "bark")
    for z, side in ((22, -1), (12, 1)):
        s.sheet((-side * 9, -2.5, z), (side * 22, 0, 1), (0, 0, 8), "sand",
                lambda u, v: ((abs(v - 4) < .8) & (u % 4 > 1) & (u < 16)) * -.5 + .12, lambda u, v: abs(v - .5) < (1 - u) * 2.4)


@thing
def bench(s):
    s.box((0, -2, 5), (30, 7, 1.5), "umber")
    for z in (10, 15):
        s.box((0, 3, z), (30, 1, 3), "teal")
    for x in (-13, 13):
        s.tube([(x, -5, 0), (x, -5, 8), (x, 4, 8), (x, 4, 19)], 1, "iron", smooth=False)


@thing
def bollard(s):
    s.lathe((0, 0, 0), [(5, 0), (3.4, 3), (3.4, 8), (5.4, 10), (4, 13), (0, 13.5)], "iron", gloss=True)
    s.ring((0, 0, 4), 4.2, 1.1, "sand")


@thing
def railing(s, dx, dy, material="umber"):
    """To the next post, which lies so many pixels to the right and down."""
    end = np.array((dx, -dy / .6, 0))
    s.tube([(0, 0, 0), (0, 0, 15)], 1.7, material)
    for z in (13, 7):
        s.tube([(0, 0, z), end / 2 + (0, 0, z - 2), end + (0, 0, z)], .8, "sand")


@thing
def line(s, long, high, hung):
    """A rope between two poles, hung with "washing", "flags" or a "net"."""
    def rope(t):
        return np.array(((t - .5) * long, 0, high - math.sin(t * math.pi) * long * .07))
    for t in (0, 1):
        s.tube([rope(t) * (1, 1, 0), rope(t) + (0, 0, 3)], 1.4, "bark")
    s.tube([rope(t) for t in np.linspace(0, 1, 9)], .5, "soot")
    count = int(long / {"washing": 16, "flags": 10, "net": 12}[hung])
    for i in range(count):
        place, material = rope((i + .5) / count), ("coral", "cream", "patina", "amber", "sky")[i % 5]
        if hung == "flags":
            s.sheet(place - (4, 0, 0), (8, 0, 0), (0, -2, -10), material, keep=lambda u, v: v < 1 - abs(u * 2 - 1))
        elif hung == "net":
            s.sheet(place - (6, 0, 0), (12, 0, 0), (0, -3, -high * .7), "sand",
                    keep=lambda u, v: ((u * 2 + v * 4) % 1 < .16) | ((u * 2 - v * 4) % 1 < .16))
        else:
            s.sheet(place - (6, 0, 0), (12, 0, 0), (1, -3, -13 - i % 2 * 6), material, lambda u, v: np.sin(u) * .08 + .1)


@thing
def pillar(s, high=44):
    s.box((0, 0, 0), (15, 15, high), "stone", BRICKS)
    s.box((0, 0, high), (19, 19, 3), "stone")
    lantern(s, (0, 0, high + 3), 84)


@thing
def piles(s, seed):
    """Where boats were made fast."""
    r = default_rng(seed)
    for i in range(3):
        s.drum(around(i * 2.1 + seed, 4.4), 3.4, r.uniform(18, 34), "umber", staves)
    s.ring((0, 0, 13), 7.6, 1, "sand")
    s.ball((0, 0, 0), (10, 9, 5), "teal", mottled, .2, seed)


@thing
def hearth(s):
    for i in range(9):
        s.ball(around(i * .7, 10, 1), 3.4, "stone", lumps=.2, seed=i)
    for i in range(3):
        s.tube([around(i * 2.1, 7, 1), around(i * 2.1 + 3, 4, 4)], 1.6, "soot")


@thing
def heap(s, seed, size, material, hot=False):
    """Of stones for the fire."""
    r = default_rng(seed)
    for i in range(int(size * 2.6)):
        far = size * r.uniform(0, 1) ** .6
        s.ball(around(i * 2.4, far, (size - far) * .8 + 1), r.uniform(2.6, 4), "glowk" if hot and i % 3 == 0 else material)
    if hot:
        s.shine((0, 0, 0), int(size * 3.4), "ff7040")
