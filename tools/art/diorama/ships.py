"""Ships, and what belongs to them. Bows point to the right."""
import math

import numpy as np
from numpy.random import default_rng

from diorama.nature import around
from diorama.solid import PLANKS, chance, courses, mottled, spaced, staves
from diorama.things import thing
from diorama.town import door, lantern, pane, porthole

PLATES = courses(26, 11, -.14)


def hull(s, long, beam, deep, below, above, decked=True, holed=False):
    t, turn = spaced(long * 1.3, -1, 1)[:, None], spaced((beam + deep) * 2, -1.57, 1.57)[None, :]
    wide = beam / 2 * np.sqrt(np.clip(1 - np.abs(t) ** np.where(t > 0, 2.2, 5), 0, 1))
    sheer = deep * (1 + .28 * np.maximum(t, 0) ** 2 + .1 * np.minimum(t, 0) ** 2)
    drop = np.cos(turn) ** .7
    points = np.stack(np.broadcast_arrays(t * long / 2 * (1 - drop * .14), np.sin(turn) * wide, sheer * (1 - drop)), -1)
    u, v = t * long / 2, drop * deep * 1.2
    whole = ~(holed & (np.hypot((t + .15) * 3.4, (drop - .5) * 2.2) + np.sin(v * .7) * .16 < .8) & (u % 11 > 3))
    painted = (drop <= .42) & ~(holed & (np.sin(u * .21) * np.sin(u * .083 + long) + drop * 1.4 > .6))
    s.surface(points, below, PLANKS, u, v, keep=~painted & whole)
    s.surface(points, above, PLANKS, u, v, keep=painted & whole)
    for side in (0, -1):
        s.tube(points[::6, side], 1.5, "umber" if holed else "cream", smooth=False)
    across = np.linspace(-1, 1, turn.size, dtype=np.float32)[None, :]
    floor = np.stack(np.broadcast_arrays(t * long * .48, across * wide * .96, sheer - 4), -1)
    rotten = holed & (chance(u / 17 + across * beam // 10 * .4, across * beam / 10) < .2)
    s.surface(floor, "bark" if holed else "umber", PLANKS, u, across * beam / 2,
              keep=(decked | (abs(u % (long / 4) - long / 8) < 3)) & ~rotten)


@thing
def mast(s, high, rag=True):
    s.tube([(0, 0, 0), (0, 0, high)], (high / 36 + .5, .9), "bark")
    s.tube([(-high * .26, -2, high * .78), (high * .26, -2, high * .82)], 1.1, "bark")
    for side in (-1, 1):
        s.tube([(0, 0, high * .96), (side * high * .34, 0, 0)], .4, "soot")
    if rag:
        s.sheet((-high * .24, -3, high * .78), (high * .48, 0, high * .04), (2, -5, -high * .42), "cream",
                lambda u, v: np.sin(u * .7) * .1 + .08, lambda u, v: v < .62 + np.sin(u * 9 + high) * .25 + np.sin(u * 31) * .12)


@thing
def funnel(s, radius, high):
    for low, top, material in ((0, .6, "red"), (.6, .78, "cream"), (.78, 1, "iron")):
        s.lathe((0, 0, 0), [(radius, high * low), (radius, high * top)], material, PLATES, gloss=True)
    s.lathe((0, 0, high), [(radius + 1, -2), (radius + 1, 0), (radius - 2, 0)], "iron")
    s.drum((0, 0, high - 3), radius - 1, 1, "ink")


@thing
def boat(s, long, paint):
    hull(s, long, long * .38, long * .2, "umber", paint, decked=False)


@thing
def ship(s, long, paint, rig="steam", lit=False, holed=False):
    beam, deep = long * .3, long * .2
    hull(s, long, beam, deep, "rust", paint, holed=holed)
    with s.at((0, 0, deep - 4)):
        if rig == "steam":
            high = long * .12
            s.box((-long * .12, 0, 0), (long * .4, beam * .56, high), "cream", PLATES)
            s.box((-long * .12, 0, high), (long * .44, beam * .66, 2), paint)
            for i, side in np.ndindex(4, 2):
                porthole(s, long * (i * .095 - .26), (beam * .28 + 1) * (side * 2 - 1), high * .5, long * .02, "glow" if lit and i != 2 else "navy")
            with s.at((-long * .05, 0, high), (0, -6, 0)):
                funnel.build(s, long * .05, long * .18)
        for x, high in ((.27, .42),) if rig == "steam" else ((.2, .5), (-.18, .62)) if rig == "sail" else ():
            with s.at((long * x, 0, 0)):
                mast.build(s, long * high, rig == "sail")


@thing
def ship_on_its_nose(s):
    with s.at((12, 6, 62), (0, 0, -14)), s.at(turn=(0, 104, 0)), s.at((0, 0, -24), (28, 0, 0)):
        ship.build(s, 210, "teal", lit=True)
        for i in range(3):
            s.ball(around(i * 2.1, 9)[[2, 0, 1]] + (-104, 0, 8), (2, 8, 8), "brass", gloss=True)
    for i in range(12):
        s.ball(around(i * .53, 42), (20, 15, 9 + i % 3 * 3), "dune", mottled, .2, i)
    s.shine((0, -40, 0), 100)


@thing
def hull_house(s):
    """A boat turned over makes a good roof."""
    s.box((0, 16, 0), (88, 32, 34), "sand", PLANKS)
    with s.at((0, 18, 60), (180, 0, 0)):
        hull(s, 124, 50, 25, "teal", "patina")
    door(s, -16, 0, "red", 16, 26)
    porthole(s, 16, -1, 17, 6)
    s.tube([(26, 16, 50), (26, 16, 74)], 3, "iron")
    s.shine((10, -14, 0), 56)


@thing
def anchor(s, size, material="iron"):
    def scaled(*rows):
        return np.array(rows) * size
    s.tube(scaled((0, 0, .05), (0, 0, .86)), (size * .06, size * .042), material, mottled, gloss=True)
    s.ring((0, 0, size * .94), size * .085, size * .026, material, upright=True)
    s.tube(scaled((-.24, -.03, .74), (.24, -.03, .74)), size * .036, "copper", staves)
    for side in (-1, 1):
        s.tube(scaled((0, 0, .05), (side * .28, 0, .07), (side * .42, 0, .34)), (size * .065, size * .04), material, mottled, gloss=True)
        s.tube(scaled((side * .37, -.02, .24), (side * .46, -.02, .47)), (size * .02, size * .09, size * .05, .4), material, flat=.4)


@thing
def chain(s, dx, dy, size, drop=0):
    """Links that come down from a height and lie on the ground as far as so many pixels to the right and down."""
    count = int(math.hypot(dx, dy / .6, drop) / size / 1.45)
    for i in range(count):
        t = i / count
        with s.at((dx * t, -dy / .6 * t + math.sin(t * 6) * size, size * .5 + drop * max(1 - t * 2, 0) ** 1.6), (i % 2 * 70, 0, 0)):
            s.ring((0, 0, 0), size, size * .3, "rust")


@thing
def buoy(s, paint, lit=True):
    s.ball((0, 0, 6), (12, 12, 9), paint, mottled, gloss=True)
    s.lathe((0, 0, 12), [(6, 0), (3, 15)], "cream")
    s.ring((0, 0, 19), 4.6, 1.4, paint)
    if lit:
        lantern(s, (0, 0, 27), 60)


@thing
def crane(s):
    s.drum((0, 0, 0), 19, 8, "stone", mottled)
    s.box((0, 0, 8), (26, 24, 26), "teal", PLATES)
    s.ball((0, 0, 33), (17, 16, 7), "copper", gloss=True)
    porthole(s, 0, -13, 22, 5)
    foot, tip = np.array((10, 0, 20)), np.array((74, -50, 80))
    for side in (-5, 5):
        s.tube([foot + (0, 0, side), tip], 1.6, "orange")
    s.tube([foot + (tip - foot) * i / 9 + (0, 0, (i % 2 * 2 - 1) * (5 - i * .5)) for i in range(9)], .8, "orange", smooth=False)
    s.tube([(0, 0, 40), tip, tip - (0, 0, 44)], .5, "soot", smooth=False)
    s.box(tip - (0, 0, 58), (14, 14, 14), "umber", staves)


@thing
def wheel(s, radius, material="umber", stand=True):
    z = radius * (1.7 if stand else .6)
    if stand:
        s.lathe((0, 4, 0), [(7, 0), (4, 4), (3.4, z), (0, z + 3)], "brass", gloss=True)
    s.ring((0, 0, z), radius, radius * .11 + .4, material, upright=True)
    for i in range(8):
        s.tube([(0, 0, z), around(i * math.pi / 4, radius * 1.3)[[0, 2, 1]] + (0, 0, z)], radius * .05 + .5, material)
    s.ball((0, -1, z), radius * .24, "brass", gloss=True)


@thing
def timbers(s, seed):
    r = default_rng(seed)
    for i in range(3 + seed % 3):
        with s.at((r.uniform(-8, 8), r.uniform(-8, 8), i * 1.5), (0, r.uniform(-28, 8), r.uniform(0, 180))):
            s.box((0, 0, 0), (r.uniform(20, 38), 5, 2), ("umber", "bark", "teal", "red", "umber")[r.integers(5)])


@thing
def frames(s, long):
    """All that is left of a hull."""
    s.tube([(-long / 2, 0, 2), (long * .4, 0, 2), (long * .56, 0, long * .36)], 2.6, "bark")
    for i, x in enumerate(np.arange(-long * .45, long * .42, 11)):
        wide = long * .2 * math.cos(x / long * 2.2)
        for side in (-1, 1):
            s.tube([(x, 0, 2), (x, side * wide, 3), (x + 2, side * wide * 1.1, wide * (1.5 - (i * side) % 3 * .3))], (2.2, 1.3), "umber")


@thing
def boiler(s, material):
    with s.at((-20, 0, 10), (0, 90, 0)):
        s.lathe((0, 0, 0), [(0, -4), (10, -2), (14, 2), (14, 40), (10, 44), (0, 45)], material, PLATES, gloss=True)
    s.tube([(8, 0, 20), (8, 0, 34), (18, 0, 36)], 3, "copper")
    porthole(s, -6, -13, 14, 4, "navy")


@thing
def rope(s, seed):
    for i in range(3):
        s.ring(around(seed + i * 2, 1, 1.2 + i * 2), 7.5 - i * .6, 1.3, "umber", skin=lambda u, v: (u % 3 < 1) * -.2 + .12)


@thing
def life_ring(s):
    s.ring((0, 0, 9), 6, 2.3, "coral", upright=True, skin=lambda u, v: (u // 6.5 % 2) * .4 - .1)


@thing
def deckhouse(s, wide):
    """The ferry's saloon with the bridge on it. Its front stands at its place."""
    s.box((0, 34, 0), (wide, 68, 42), "cream", PLATES)
    s.box((0, 34, 0), (wide + 1, 69, 6), "red")
    s.box((0, 33, 42), (wide + 8, 74, 3), "teal", PLANKS)
    door(s, -84, -1, "red")
    for x in (-146, -120, -48, -22, 4, 30, 56, 112, 142):
        porthole(s, x, -1, 24, 6)
        s.shine((x, -14, 0), 34)
    lantern(s, (-66, -5, 22))
    with s.at((92, 14, 45)):
        s.box((0, 18, 0), (104, 36, 28), "cream", PLATES)
        s.box((0, 18, 28), (112, 44, 3), "red", PLANKS)
        for x in range(-36, 37, 18):
            pane(s, x, 0, 6)
    with s.at((-14, 26, 45), (0, -5, 0)):
        funnel.build(s, 22, 58)
    for x in (-66, -132):
        s.tube([(x, 16, 45), (x, 16, 64), (x, 8, 66)], (4, 4, 7), "copper", gloss=True)
        s.ball((x, 2, 67), (4.6, 2, 4.6), "ink")
    with s.at((-100, 40, 46)):
        boat.build(s, 56, "coral")
