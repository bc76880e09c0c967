"""What grew on the sea bed, and what was left there."""
import math

import numpy as np
from numpy.random import default_rng

from diorama.solid import chance, mottled, spaced
from diorama.things import soft_thing, thing


def around(angle, radius, z=0.0):
    return np.array((math.cos(angle) * radius, math.sin(angle) * radius, z))


@thing
def boulder(s, seed, size, material):
    r = default_rng(seed)
    s.ball((0, 0, size * .3), size * r.uniform((.9, .7, .7), (1.2, .9, 1.25)), material, mottled, .25, seed)
    for i in range(1 + seed % 3):
        s.ball(around(r.uniform(3, 6.4), size), size * r.uniform(.3, .55), material, lumps=.25, seed=seed + i)


@thing
def stack(s, seed, height, material):
    """Pillars of rock with flat tops, worn into beds."""
    r = default_rng(seed)
    for i, share in enumerate((1, .62, .36)):
        tall, wide = height * share, height * (.2 - i * .025)
        foot = around(seed * 2 + i * 2.2 + 3, height * .24 * (i > 0))
        turn, z = spaced(wide * 8, 0, math.tau)[:, None], spaced(tall * 1.6 + wide * 2, 0, tall + wide)[None, :]
        radius = wide * (1.15 - .3 * np.sin(z / tall * 2.6) + .1 * chance(z / 7 + seed)) / np.cos((turn + r.random()) % 1.047 - .524) * .9
        radius = radius * np.clip(1 - (z - tall) / wide, .01, 1)
        points = np.stack(np.broadcast_arrays(np.sin(turn) * radius, np.cos(turn) * radius, np.minimum(z, tall)), -1)
        s.surface(points + foot, material, lambda u, v: ((v % 7 < 1) & (v < tall)) * -.14, turn, z)


@soft_thing
def pebbles(s, seed, material):
    r = default_rng(seed)
    for _ in range(2 + seed % 3):
        s.ball(around(r.uniform(0, 6.3), r.uniform(2, 9)), r.uniform(1.8, 3.6) * np.array((1.2, 1, .9)), material)


@soft_thing
def tuft(s, seed, material, height=11, bloom=None):
    r = default_rng(seed)
    for i in range(8):
        tip = around(i * 2.4, r.uniform(.3, .8) * height, height * r.uniform(.6, 1.15))
        s.tube([tip * (.2, .2, 0), tip * (.4, .4, .7), tip], (1, .4), material)
        if bloom and i % 2:
            s.ball(tip, 1.9, bloom)


@thing
def bush(s, seed, size, material, bloom=None):
    r = default_rng(seed)
    for i in range(26):
        rise = r.uniform(0, 1.5)
        place = around(i * 2.4, size * math.cos(rise), size * .9 * math.sin(rise) + 2)
        s.ball(place, size * r.uniform(.26, .4), material, mottled)
        if bloom and i % 2:
            s.ball(place * 1.32, 1.7, bloom)


@thing
def kelp(s, seed, height, material, stem="bark"):
    """A stem that stayed upright, with long blades that hang from their floats."""
    r = default_rng(seed)
    size = height / 70

    def spine(t):
        return np.array((math.sin(t * 5 + seed) * 5 * size * t ** .5, 0, t * height))
    s.tube([spine(t) for t in np.linspace(0, 1, 7)], (3.2 * size, 2 * size, 1.2), stem)
    for i in range(4):
        s.tube([(0, 0, 6 * size), around(i * 1.6 + seed, 4 * size, 2), around(i * 1.6 + seed, 9 * size)], (2 * size, .8), stem)
    for i in range(17):
        t = .34 + i / 16 * .66
        root, out = spine(t), around(i * 2.4 + seed, r.uniform(17, 25) * size * (1.3 - t * .6))
        lift = np.array((0, 0, (5 + t * t * 13) * size))
        s.tube([root, root + out * .45 + lift, root + out * .9 + lift * .8, root + out * 1.1 + lift * .8 - (0, 0, 13 * size)],
               np.array((.8, 3.2, 3.8, 2.8, .4)) * size, material, lambda u, v: np.sin(u * .9) * .07 + t * .2 - .12, flat=.3)
        if i % 3 == 0:
            s.ball(root + out * .2, 2.3 * size, "amber", gloss=True)


@thing
def frond(s, seed, height, material):
    """Young kelp: a sheaf of waving blades."""
    r = default_rng(seed)
    for i in range(6):
        foot, tall = around(i * 2.4, r.uniform(1, 6)), height * r.uniform(.55, 1)
        s.tube([foot * (1 + t * 1.8) + (math.sin(t * 8 + i) * 3 * t, 0, t * tall) for t in np.linspace(0, 1, 7)],
               (1, 2.4, 2.8, 2, .4), material, lambda u, v: u / height * .3 - .12, flat=.35)


@thing
def giant_kelp(s):
    """The oldest stem of the woods: many, wound into one. Its floats still glow."""
    r = default_rng(4)
    for i in range(9):
        a = i * math.tau / 9
        s.tube([around(a - .5, 66, 0), around(a - .2, 40, 12), around(a, 24, 24), around(a + .7, 16, 62),
                around(a + 1.4, 17, 110), around(a + 1.9, 36, 150)], (3, 9, 8.5, 7, 4), "umber", mottled)
    for i in range(84):
        a, far = i * 2.4, r.uniform(52, 112)
        top = 206 - far * .45 + r.uniform(-8, 8)
        end = top - r.uniform(34, 62) * (.4 if math.sin(a) < -.5 else 1.3)
        s.tube([around(a, 12, 150), around(a, far * .5, top + 8), around(a, far, top), around(a + .05, far * 1.06, end)],
               (1.5, 5, 7, 5.5, .6), ("gold", "straw", "amber", "orange")[i % 7 % 4], lambda u, v: np.sin(u * .7) * .07 + .06, flat=.3)
        if i % 3 == 0:
            s.tube([around(a, far * .85, top), around(a, far * .85, end - 12)], .5, "bark")
            s.ball(around(a, far * .85, end - 15), (3.6, 3.6, 4.6), "glow")
    s.shine((0, -30, 30), 170, "d09840")


@thing
def coral_tower(s, seed, height, material):
    """Chimneys, open at the top."""
    r = default_rng(seed)
    for i in range(6):
        tall, wide = height * (1, .88, .7, .55, .4, .3)[i], height * r.uniform(.08, .11) + 1
        side = (.5, -.6, 1.5, -1.5, -.4, .9)[i] * (seed % 2 * 2 - 1)
        with s.at((side * height * .15, -i * height * .05, 0), (r.uniform(-8, 8), side * r.uniform(5, 13), 0)):
            s.lathe((0, 0, 0), [(wide * 1.2, 0), (wide * .7, tall * .4), (wide * 1.15, tall * .9), (wide, tall), (wide * .6, tall),
                                (wide * .4, tall * .7)], material, mottled, smooth=True, gloss=True)


@thing
def antlers(s, seed, height, material, tips=None):
    """Branching coral."""
    r = default_rng(seed)

    def branch(foot, lean, long, left):
        end = foot + (math.sin(lean) * long, r.uniform(-.3, .3) * long, math.cos(lean) * long)
        s.tube([foot, end], np.array((left + 1.6, left + 1)) * height / 60 + .4, material)
        for side in (-1, 1) if left else ():
            branch(end, lean * .6 + side * r.uniform(.35, .7), long * r.uniform(.65, .9), left - 1)
        if tips and not left:
            s.ball(end, 1.8, tips)
    for lean in (-.7, 0, .7):
        branch(np.zeros(3), lean, height * .4, 2)


@soft_thing
def shell(s, seed, size, material):
    with s.at(turn=(40, 0, seed % 3 * 24 - 24)):
        for i in range(-2, 3):
            s.tube([(0, 0, 1), around(1.57 + i * .42, size * 1.3, 1.5)], (.7, size * .24), material, lambda u, v: i % 2 * -.25)


@thing
def conch(s, size, material):
    for i in range(16):
        t = 1 - i / 17
        s.ball(around(i * 1.1, size * .24 * t)[[2, 0, 1]] + ((1 - t) * size * 2 - size * .6, 0, size * .45), size * .58 * t, material, gloss=True)
    s.ball((-size * .7, -size * .3, size * .4), (size * .36, size * .22, size * .42), "rose")


@soft_thing
def starfish(s, seed, material):
    for i in range(5):
        s.tube([(0, 0, 1.5), around(i * 1.257 + seed, 6, 1)], (2, .7), material)


@thing
def crystals(s, seed, size, material, light):
    r = default_rng(seed)
    s.ball((0, 0, 0), (size * .6, size * .5, size * .25), "night", lumps=.2, seed=seed)
    for i in range(5):
        tall = size * (1.3 if i == 0 else r.uniform(.5, 1))
        with s.at(around(i * 1.6, size * .25 * (i > 0)), (0, (i > 0) * math.cos(i * 1.6) * 32, 0)):
            s.lathe((0, 0, 0), [(size * .14, 0), (size * .2, tall * .75), (0, tall)], material)
    s.shine((0, 0, 0), int(size * 4), light)


@soft_thing
def jelly(s, time, size, material, light):
    """It swims in the air, as if nothing had happened."""
    beat = math.sin(time * math.tau)
    wide, z = size * (1 + beat * .08), size * 4 + beat * 1.5
    s.lathe((0, 0, z), [(wide * .9, 0), (wide * 1.05, size * .3), (wide * .7, size * .95), (0, size * 1.05)], material,
            lambda u, v: np.sin(u / size * 8) * .08, smooth=True)
    for i in range(6):
        foot = around(i * 1.05, size * .6, z)
        s.tube([foot + (math.sin(k * 1.3 + i - time * math.tau) * size * .2, 0, -k * size * .55) for k in range(5 + i % 2)],
               (.8, .4), material, lambda u, v: -.25 - u / size * .1)
    s.shine((0, 0, z * 2), int(size * 8), light)


@soft_thing
def smoke(s, time, size=5.0, material="ivory"):
    for i in range(4):
        age = (i + time) / 4
        place = np.array((age * age * size * 6 + math.sin(age * 9) * 2, 0, age * size * 9 + size))
        for k in range(3):
            s.ball(place + around(k * 2.1 + age * 4, size * age * .7)[[0, 2, 1]], size * (.25 + math.sin(age * 2.9) * .7), material)


@soft_thing
def flames(s, time, size, reach=0):
    for i in range(5):
        tall = size * (1.5 - abs(i - 2) * .3 + math.sin(time * math.tau + i * 2.2) * .3)
        x, sway = (i - 2) * size * .3, math.sin(time * math.tau + i) * size * .18
        s.tube([(x, -(i % 2) * 2, 2), (x - sway, 0, tall * .5), (x * .6 + sway, 0, tall)], (size * .22, size * .24, .3), "glowf",
               lambda u, v: .15 - u / tall * .6 - abs(i - 2) * .1)
    if reach:
        s.shine((0, 0, 0), reach, "ff9040")


@thing
def ribs(s, span, height, broken=False):
    """A pair that meets over the way."""
    for side in (-1, 1):
        points = [(side * span, 0, 0), (side * span * 1.2, 0, height * .45), (side * span * .8, 4, height * .95), (side * span * .12, 8, height)]
        s.tube(points[:3 if broken and side > 0 else 4], np.array((.085, .08, .06, .035)) * height + .6, "ivory", mottled, gloss=True)
        s.ball((side * span, 0, 0), (height * .13, height * .1, height * .07), "ivory", lumps=.2)


@thing
def vertebra(s, size):
    with s.at((0, 0, size * .7), (90, 0, 0)):
        s.lathe((0, 0, -size * .6), [(0, 0), (size, 0), (size * .75, size * .6), (size, size * 1.2), (size * .7, size * 1.25), (0, size * 1.1)],
                "ivory", mottled)
    for x, z in ((-2, 1), (2, 1), (0, 2.7)):
        s.tube([(0, 0, size), (x * size, 0, z * size)], (size * .42, size * .2), "ivory")


@thing
def skull(s):
    """From the side, with the long jaws to the left. A light has moved into its eye."""
    s.ball((104, 24, 40), (58, 44, 62), "ivory", mottled, .1, 3)
    s.tube([(84, 20, 66), (10, 16, 104), (-90, 10, 88), (-164, 4, 30)], (34, 23, 14, 5), "ivory", mottled, gloss=True)
    for y in (-26, 46):
        s.tube([(104, y, 16), (30, y - 12, 4), (-80, y * .6 - 8, 6), (-172, 0, 16)], (17, 13, 10, 6), "ivory", mottled, gloss=True)
    for i, x in enumerate(range(-128, 44, 7)):
        top = 84 - ((x + 20) / 118) ** 2 * 36
        s.tube([(x, 4, top), (x + 3, -2, top * .7), (x + 7, -4, top * (.3 + i * 7 % 5 * .06))], (3.6, 3, .6), ("stone", "plum")[i % 2], flat=.4)
    s.ball((92, -15, 58), (17, 9, 15), "ink")
    with s.at((92, -19, 58), (-20, 0, -8)):
        s.ring((0, 0, 0), 17, 4, "ivory", upright=True)
    s.ball((92, -25, 59), 4.5, "glowt")
    for i, (x, y, z) in enumerate(((112, 20, 96), (30, 14, 116), (140, 0, 60))):
        with s.at((x, y, z)):
            antlers.build(s, i, 22, "rose", "cream")
    s.shine((60, -50, 0), 110, "40b098")
