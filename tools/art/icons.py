#!/usr/bin/python3
"""Draws the icon sheets: 64 icons of 16 art pixels to a sheet."""
import math
import os
import re
from multiprocessing import Pool
from PIL import Image, ImageDraw
from clay import Model, render
from models import RAMPS
from pal import save, up

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "resources", "icons")
M = Model


def tilt(a=42):
    return M().at((0, 0, 0), (0, a, 0))


def gem(m, p, r, c):
    return m.ell(p, r, c, gloss=2)


# ---- weapons of people
def blade(a, b):
    return tilt().box((0, 0, 2.5), (1.1, .4, 6), a, rnd=.4).box((0, -.3, -4), (3, .7, .5), b, rnd=.4).cap((0, 0, -5), (0, 0, -8), .9, .9, "bark")


def cutlass(a, b):
    return tilt().chain([(0, 0, -3), (.8, 0, 1), (.4, 0, 5), (-2, 0, 9)], 1.6, .5, a).tor((0, 0, -4.6), 1.8, .7, b, rot_=(90, 0, 0)).cap((0, 0, -4), (0, 0, -8), .9, .9, "bark")


def spear(a, b):
    return tilt().cap((0, 0, -9), (0, 0, 4), .7, .7, "umber").cap((0, 0, 4), (0, 0, 9.5), 2, .3, a).tor((0, 0, 3.6), .9, .8, b)


def hammer(a, b):
    return tilt().cap((0, 0, -9), (0, 0, 5), .9, .9, "umber").box((0, 0, 5), (4.2, 1.8, 2.2), a, rnd=.7).box((0, -.6, 5), (.8, 2, 2.4), b, rnd=.5)


def hook(a, b):
    return tilt().cap((0, 0, -9), (0, 0, 3), .8, .8, "umber").chain([(0, 0, 3), (0, 0, 7), (3, 0, 9), (5.4, 0, 6.6), (4.4, 0, 4)], 1.2, .5, a).tor((0, 0, 2.6), .9, .8, b)


def whip(a, b):
    m = tilt().cap((-2, 0, -9), (-1, 0, -4), 1.2, 1.1, b)
    return m.chain([(-1, 0, -4), (3, 0, 0), (0, 0, 4), (-4, 0, 2), (-3, 0, -1), (2, 0, 7), (6, 0, 8)], 1, .4, a)


def sling(a, b):
    return M().cap((0, 0, -7.5), (0, 0, -1), 1.3, 1.2, a).chain([(0, 0, -1), (-4, 0, 2), (-4, 0, 6)], 1.2, 1, a).chain([(0, 0, -1), (4, 0, 2), (4, 0, 6)], 1.2, 1, a).chain([(-4, -1, 6), (0, -1, 2.6), (4, -1, 6)], .5, .5, b).ell((0, -1.6, 3), 1.5, "slate")


def pistol(a, b):
    return M().at((0, 0, 0), (0, -14, 0)).cyl((-1.5, 0, 2.4), 1.5, 5, a, rot_=(0, 90, 0)).chain([(4, 0, 2), (6, 0, -1), (5.4, 0, -5)], 1.8, 1.6, "umber").tor((-6.8, 0, 2.4), 1.4, .6, b, rot_=(0, 90, 0)).tor((2.6, 0, -1), 1.6, .45, b, rot_=(90, 0, 0))


# ---- clothes
def coat(a, b):
    m = M().cyl((0, 0, -1), 5.2, 5.4, a, rnd=.8, r2=3.6)
    for k in (-1, 1):
        m.cap((k * 3.4, 0, 4), (k * 6.4, 0, -2), 1.7, 1.6, a, lid=k)
    return m.tor((0, 0, 5.6), 2.2, 1, b).box((0, -5, -1), (.5, 5, 5), b, rnd=.1, decal=True)


def apron(a, b):
    return M().box((0, 0, -2), (4.6, .8, 4.4), a, rnd=.8).box((0, 0, 4), (2.8, .8, 2.4), a, rnd=.6).chain([(-2.6, 0, 5), (0, .5, 8), (2.6, 0, 5)], .6, .6, b).box((0, -1.6, -2), (2, .4, 1.4), b, rnd=.3)


def vest(a, b):
    m = M().cyl((0, 0, -.5), 4.8, 5, a, rnd=.8, r2=4.2)
    for k in (-1, 1):
        m.box((k * 2.4, -5, -2.8), (1.2, .6, 1.2), b, rnd=.3)
    return m.box((0, -5, 0), (1, 5, 6), "cream", rnd=.1, decal=True).tor((0, 0, -.5), 4.8, .6, "bark")


def plate(a, b):
    m = M().ell((0, 0, 0), (5.6, 3.4, 6), a, gloss=1)
    for k in (-1, 1):
        m.ell((k * 5.6, 0, 3.8), (2.6, 2.4, 2.2), b, gloss=1)
    return m.tor((0, 0, -3), 4.4, .9, b)


def cloak(a, b):
    return M().cyl((0, 0, -1), 6, 5.6, a, rnd=.6, r2=2.6).ell((0, 0, 4.6), (3.6, 3.2, 3.4), a).ell((0, -2, 4.4), (2.1, 2, 2.3), "ink").ell((0, -3.4, 1.4), 1.1, b)


def boots(a, b):
    m = M()
    for k in (-1, 1):
        m.cap((k * 3, 0, 4), (k * 3, 0, -3), 2, 2, a, lid=k).ell((k * 3.2 - .6, -1.2, -4.4), (2.8, 3.4, 2), a, lid=k).tor((k * 3, 0, 4.6), 1.7, .8, b)
    return m


def glove(a, b):
    m = M().ell((0, 0, 0), (4, 2, 4.2), a).tor((0, 0, -4.6), 2.8, 1.2, b)
    for x, z in ((-3, 5), (-1, 6.6), (1.2, 6.4), (3.2, 4.8)):
        m.cap((x * .8, 0, 1), (x, 0, z), 1.2, 1.1, a, lid=x)
    return m.cap((3, 0, -1), (6, 0, 1.4), 1.3, 1.1, a)


def hat(a, b):
    return M().cyl((0, 0, -3), 7.4, .3, a, rnd=.6).ell((0, 0, -2), (4.6, 4.4, 5.8), a, clip=(0, 0, -1, 0)).tor((0, 0, -1.4), 4.4, .8, b)


# ---- rings
def ring(k):
    def f(a, b):
        m = M().tor((0, 0, -2.6), 3.6, 1.2 if k != 5 else .8, a, rot_=(90, 0, 0), gloss=1)
        if k == 0:
            gem(m, (0, -1.6, 4), 3, b)
        elif k == 1:
            m.box((0, -1.6, 4), (2.1, 1.4, 2.1), b, rnd=.4, rot_=(0, 45, 0), gloss=1)
        elif k == 2:
            [gem(m, (x, -1.6, 4 - abs(x) * .4), 2, b) for x in (-3.6, 0, 3.6)]
        elif k == 3:
            m.cyl((0, -1.4, 4), 3, .8, b, rot_=(90, 0, 0)).ell((0, -3, 4), 1.4, "glow")
        elif k == 4:
            [m.cap((0, -1.6, 1), (x, -1.6, 7.2 - abs(x) * .5), 1.1, .9, b, lid=x) for x in (-4.4, -1.6, 1.6, 4.4)]
        elif k == 5:
            m.tor((0, -1, -.6), 4, .8, b, rot_=(90, 0, 0), gloss=1)
        elif k == 6:
            m.ell((0, -1.6, 4), (4.4, 1.6, 2.7), b, gloss=1).ell((0, -3, 4), (1, 1, 2), "ink")
        else:
            m.cap((-2.4, 0, 3), (0, 0, 6.6), 1.3, .6, b).cap((2.4, 0, 3), (0, 0, 6.6), 1.3, .6, b).ell((0, -.8, 3.4), 1.2, "glow")
        return m
    return f


# ---- parts of machines
def cannon(a, b):
    return tilt(50).cyl((0, 0, 1), 2.7, 6, a, gloss=1).tor((0, 0, 7.4), 2.4, 1, b).tor((0, 0, -1), 2.9, .8, b).ell((0, 0, -6.4), 2.6, a).ell((0, -1, 8.2), (1.5, 1.2, .8), "ink")


def gatling(a, b):
    m = tilt(50)
    for i in range(5):
        t = i * 1.2566
        m.cyl((math.cos(t) * 2, math.sin(t) * 2, 2.5), .85, 5.5, a, lid=i)
    return m.cyl((0, 0, -3.8), 3.3, 1.8, b, gloss=1).tor((0, 0, 4), 2.6, .8, b)


def drill(a, b):
    m = tilt(50).cyl((0, 0, -4), 3.2, 2, b, gloss=1)
    for i in range(5):
        m.tor((0, 0, -1 + i * 2.1), 2.3 - i * .5, 1.1, a if i % 2 else "slate", rot_=(14, 0, 0), lid=i)
    return m.cap((0, 0, 0), (0, 0, 9.5), 2, .2, a)


def claw(a, b):
    m = tilt(30).cyl((0, 0, -5), 2.4, 2, b, gloss=1)
    for k in (-1, 1):
        m.chain([(0, 0, -3), (k * 4.6, 0, 0), (k * 4, 0, 4), (k * 1, 0, 7)], 1.8, .6, a, lid=k)
    return m


def saw(a, b):
    m = M()
    for i in range(10):
        t = i * .6283
        m.cap((math.cos(t) * 4.6, 0, math.sin(t) * 4.6), (math.cos(t + .25) * 7.2, 0, math.sin(t + .25) * 7.2), 1.5, .2, a, lid="t")
    return m.cyl((0, 0, 0), 5.2, .4, a, rot_=(90, 0, 0), lid="t").cyl((0, -.9, 0), 2, .5, b, rot_=(90, 0, 0), gloss=1)


def rocket(a, b):
    m = tilt().cyl((0, 0, -1), 2.3, 4.4, a, gloss=1).cap((0, 0, 3.6), (0, 0, 8), 2.6, .4, b)
    for k in (-1, 1):
        m.cap((k * 2, 0, -3), (k * 4.4, 0, -7), 1.3, .6, b, lid=k)
    return m.cap((0, 0, -6), (0, 0, -9), 1.6, .3, "glow")


def burner(a, b):
    return tilt(50).cyl((0, 0, -4.4), 2.7, 2.6, a, gloss=1).cyl((0, 0, 0), 1.3, 3, b).cap((0, 0, 3), (1, 0, 7), 1.4, 2.6, "orange").cap((0, -1, 3), (.4, -1, 6), .8, 1.5, "glow")


def ram(a, b):
    return tilt(50).cyl((0, 0, -3), 1.5, 5, b).cyl((0, 0, 4.4), 4.2, 1.9, a, rnd=1, gloss=1).tor((0, 0, 1), 2, .8, b)


def core(k):
    def f(a, b):
        m = M()
        if k % 4 == 0:
            m.cyl((0, 0, 0), 4.6, 5, a, gloss=1).cyl((0, 0, 0), 4.9, 2.4, b).tor((0, 0, 5.4), 3.6, 1, "brass")
        elif k % 4 == 1:
            m.ell((0, 0, 0), 5.4, a, gloss=1).ell((0, -3.6, 0), (3, 2.6, 3), b).tor((0, -4, 0), 3, .9, "brass", rot_=(90, 0, 0))
        elif k % 4 == 2:
            m.ell((0, 0, 0), 3.6, b)
            for r in ((0, 0, 0), (60, 0, 0), (-60, 0, 0)):
                m.tor((0, 0, 0), 5.8, .8, a, rot_=r)
        else:
            m.box((0, 0, 0), (4.4, 4, 4.4), a, rnd=1.2, gloss=1).ell((0, -5.4, 0), (3.4, 1.4, 3.4), b)
            for x in (-1, 1):
                for z in (-1, 1):
                    m.ell((x * 4.2, -5, z * 4.2), .9, "brass")
        if k > 3:
            m.cap((-3, 0, 5), (-3, 0, 8), 1, 1, "iron").cap((3, 0, 5), (3, 0, 8), 1, 1, "iron")
        return m
    return f


def cpu(k):
    def f(a, b):
        m = M().at((0, 0, 0), (20, 0, 0))
        for i in range(4):
            for s in (-1, 1):
                m.cap((s * 5, 0, -3.9 + i * 2.6), (s * 6.4, 0, -3.9 + i * 2.6), .6, .5, "brass", lid=(i, s))
        m.box((0, 0, 0), (4.6, .9, 5), a, rnd=.7, gloss=1)
        if k % 4 == 0:
            m.ell((0, -1.6, 0), (2.4, .8, 2.4), b)
        elif k % 4 == 1:
            m.box((0, -1.8, 0), (2.2, .4, 2.2), b, rnd=.4)
        elif k % 4 == 2:
            [m.box((0, -1.8, z), (3, .3, .6), b, rnd=.2) for z in (-2.6, 0, 2.6)]
        else:
            m.tor((0, -1.7, 0), 2.4, .7, b, rot_=(90, 0, 0)).ell((0, -1.8, 0), .9, b)
        if k > 3:
            m.ell((3.4, -1.6, 4), 1, "glow").ell((-3.4, -1.6, 4), 1, "glow")
        return m
    return f


def vuzo(k):
    def f(a, b):
        sh = [(5, 4, 6), (6, 4, 4.6), (4, 4, 6.6), (5.4, 4.6, 5.4), (6.2, 4, 3.8), (4.6, 4, 5.4), (5, 4, 5), (3.8, 3.6, 6.8)][k]
        m = M().ell((0, 0, 0), sh, a, gloss=2, rot_=(0, 12 * k, 0))
        g = b
        if k % 4 == 0:
            m.chain([(-2, -4, 3), (0, -4, 0), (-1, -4, -3)], .7, .5, g, decal=True).cap((0, -4, 0), (2.6, -4, 1.4), .6, .4, g, decal=True)
        elif k % 4 == 1:
            m.ell((0, -4, 0), (2, 4, 2), g, decal=True)
        elif k % 4 == 2:
            m.chain([(-2.4, -4, -2), (0, -4, 2), (2.4, -4, -2)], .7, .7, g, decal=True)
        else:
            [m.ell((x, -4, z), (.9, 4, .9), g, decal=True) for x, z in ((-2, 1.4), (1.8, 1.8), (0, -1.8))]
        return m
    return f


# ---- materials
def shell(a, b):
    m = M()
    for i in range(5):
        t = (i - 2) * .42
        m.cap((0, 0, -5), (math.sin(t) * 7, 0, -5 + math.cos(t) * 10), 1, 2, a if i % 2 else b, lid=i)
    return m.box((0, -.6, -5), (2.2, .8, .8), b, rnd=.5)


def branch(a, b):
    return M().chain([(0, 0, -7), (.6, 0, -2), (-1, 0, 3), (-3, 0, 7)], 1.7, 1, a).chain([(.4, 0, -2), (4, 0, 1), (5, 0, 6)], 1.4, .8, a).chain([(-.6, 0, 1), (-5, 0, 2), (-6, 0, 4)], 1.1, .7, b)


def bone(a, b):
    m = tilt().cap((0, 0, -4.6), (0, 0, 4.6), 1.4, 1.4, a)
    [m.ell((x, 0, z), 1.9, a, lid=(x, z)) for x in (-1.5, 1.5) for z in (-6, 6)]
    return m


def plank(a, b):
    return tilt(58).box((0, 0, 0), (2.6, .9, 7.4), a, rnd=.4).box((0, -2, 0), (.3, 2, 6), b, rnd=.1, decal=True).ell((1.2, -1.3, 5), .6, "iron").ell((-1.2, -1.3, -5), .6, "iron")


def rope(a, b):
    m = M()
    [m.tor((0, 0, -3.4 + i * 2.3), 4.6 - i * .3, 1.35, a if i % 2 else b, lid=i) for i in range(4)]
    return m


def cloth(a, b):
    return M().box((0, 0, -2.6), (5.6, 4, 1), a, rnd=1).box((0, 0, .2), (5.2, 3.8, .8), b, rnd=1).box((0, 0, 2.8), (4.8, 3.6, .7), a, rnd=1).ell((0, -4.6, .2), 1, "brass")


def gear(a, b):
    m = M().tor((0, 0, 0), 4, 1.5, a, rot_=(90, 0, 0), lid="g")
    for i in range(8):
        t = i * .7854
        m.box((math.cos(t) * 5.9, 0, math.sin(t) * 5.9), (1, 1, .9), a, rnd=.3, rot_=(0, -math.degrees(t), 0), lid="g")
    return m.ell((0, 0, 0), 1.5, b)


def bottle(a, b):
    return M().ell((0, 0, -2.4), (4.4, 4.4, 4.8), a, gloss=2).cyl((0, 0, 3.4), 1.5, 2, a).cyl((0, 0, 6), 1.3, .8, "umber").box((0, -4, -2.6), (2.4, 2, 1.4), b, rnd=.2, decal=True)


def feather(a, b):
    m = tilt()
    for i in range(6):
        for k in (-1, 1):
            m.cap((0, 0, -3 + i * 1.9), (k * (3.4 - i * .35), 0, -1 + i * 1.9), 1, .5, a if i < 4 else b, lid=k)
    return m.cap((0, -.6, -9), (0, -.6, 8), .55, .4, "cream")


def pearl(a, b):
    return M().ell((0, 0, -2), (6.4, 5, 3), b, clip=(0, 0, 1, .6)).ell((0, 3, 2.6), (6.2, 1.6, 4.6), b).ell((0, -.6, .6), 3.2, a, gloss=3)


def crystal(a, b):
    m = M()
    for x, h, t in ((-3.6, 4, -18), (0, 8, 0), (3.6, 5, 20)):
        m.at((x, 0, -5), (0, t, 0)).cyl((0, 0, h * .5), 1.9, h * .5, a, rnd=.3, gloss=1, lid=x).cap((0, 0, h), (0, 0, h + 2.6), 2, .2, b, lid=x)
    return m.at()


def pot(a, b):
    return M().ell((0, 0, -1.6), (5.2, 5.2, 5), a, gloss=1).cyl((0, 0, 3.8), 2.6, 1, a).tor((0, 0, 5), 2.6, .9, b).tor((0, 0, -1), 5, .7, b)


def fish(a, b):
    return M().at((0, 0, 0), (0, -16, 0)).ell((-1, 0, 0), (5.6, 2.6, 3.4), a, gloss=1).cap((3.4, 0, 0), (7, 0, 3), 1, 1.2, b).cap((3.4, 0, 0), (7, 0, -3), 1, 1.2, b).ell((-4, -2.2, .8), .8, "ink").cap((-1, 0, 3), (1.6, 0, 5), 1.2, .5, b)


def seed(a, b):
    return M().ell((0, 0, -1.6), (3.8, 3.6, 5), a, gloss=1).chain([(0, 0, 3), (.4, 0, 5), (2, 0, 7)], .8, .5, "moss").ell((3, 0, 6.6), (2.4, .8, 1.2), b, rot_=(0, -20, 0))


def coin(a, b):
    return M().at((0, 0, 0), (0, 0, 20)).cyl((0, 0, 0), 5.6, .7, a, rot_=(90, 0, 0), gloss=1).tor((0, -1, 0), 5, .6, b, rot_=(90, 0, 0)).ell((0, -1, 0), (2, .8, 3), b)


def meal(a, b):
    return M().ell((0, 0, -1), (6.6, 5.6, 4.4), b, clip=(0, 0, 1, .4), gloss=1).ell((0, 0, -.8), (5.8, 4.8, 1.6), a).ell((-2, -1, .6), 1.5, "moss").ell((2, -1, .7), 1.7, "coral")


# ---- signs for skills and states
def flame(a, b):
    return M().chain([(0, 0, -4), (-3.6, 0, 0), (-1.6, 0, 4), (-.6, 0, 7.4)], 2.8, .4, a, lid=0).chain([(0, 0, -4), (3.4, 0, -.6), (2.4, 0, 4)], 2.6, .4, a, lid=0).ell((0, 0, -3.4), (4.4, 2.5, 3.8), a, lid=0).cap((0, -2, -4), (0, -2, 1), 2, .6, b)


def drop(a, b):
    return M().ell((0, 0, -2.2), 4.6, a, gloss=2, lid=0).cap((0, 0, 0), (0, 0, 7), 3.6, .3, a, lid=0)


def bolt(a, b):
    return M().cap((2.6, 0, 7.4), (-2.4, 0, .6), 1.5, 1.7, a, lid=0).cap((-2.4, 0, .8), (2.6, 0, .2), 1.3, 1.3, a, lid=0).cap((2.6, 0, .2), (-2.4, 0, -7.4), 1.7, .3, a, lid=0)


def flake(a, b):
    m = M()
    for i in range(6):
        t = i * 1.0472
        m.cap((0, 0, 0), (math.sin(t) * 7, 0, math.cos(t) * 7), .8, .7, a, lid=0)
        m.ell((math.sin(t) * 4.6, -.3, math.cos(t) * 4.6), 1.4, b, lid=i)
    return m


def slash(a, b):
    m = M()
    for k in (-3.2, 0, 3.2):
        m.chain([(k + 3, 0, 6.6), (k + .6, 0, 1), (k - 2.6, 0, -6)], 1.3, .3, a if k else b, lid=k)
    return m


def fist(a, b):
    m = M()
    for i in range(8):
        t, r = i * .7854 + .2, 7.4 if i % 2 else 5.4
        m.cap((0, 0, 0), (math.sin(t) * r, 0, math.cos(t) * r), 2.4, .3, a, lid=0)
    return m.ell((0, -2, 0), (2.6, 1.6, 2.6), b)


def shield(a, b):
    return M().ell((0, 0, 0), (6, 2, 7), a, clip=(0, 0, 1, 4.6), gloss=1).box((0, -2, 0), (.8, 3, 8), b, rnd=.1, decal=True).box((0, -2, 1.4), (8, 3, .8), b, rnd=.1, decal=True)


def heart(a, b):
    return M().ell((-2.6, 0, 2), 3.4, a, gloss=2, lid=0).ell((2.6, 0, 2), 3.4, a, lid=0).cap((0, 0, .4), (0, 0, -6), 4.4, .4, a, lid=0)


def eye(a, b):
    return M().ell((0, 0, 0), (7, 3, 4.4), "white").ell((0, -2, 0), (2.9, 1.9, 2.9), a).ell((0, -3.6, 0), 1.3, "ink")


def arrow(upw):
    def f(a, b):
        s = 1 if upw else -1
        return M().cap((0, 0, -6 * s), (0, 0, 2 * s), 1.9, 1.9, a, lid=0).cap((0, 0, 7 * s), (-5, 0, 1.6 * s), 1.5, 1.7, a, lid=0).cap((0, 0, 7 * s), (5, 0, 1.6 * s), 1.5, 1.7, a, lid=0)
    return f


def star(a, b):
    m = M()
    for i in range(5):
        t = i * 1.2566
        m.cap((0, 0, 0), (math.sin(t) * 7.2, 0, math.cos(t) * 7.2), 3, .4, a, lid=0)
    return m


def skull(a, b):
    m = M().ell((0, 0, 1.4), (5.4, 4.6, 5), a, lid=0).box((0, -1, -4.6), (2.6, 2, 1.6), a, rnd=.8, lid=0)
    [m.ell((k * 2.3, -4, .6), (1.5, 1.6, 1.7), "ink") for k in (-1, 1)]
    return m


def bomb(a, b):
    return M().ell((-.6, 0, -1.6), 5.4, a, gloss=2).cyl((1.8, 0, 3.6), 1.4, .8, b, rot_=(0, 25, 0)).chain([(2.2, 0, 4.4), (3.6, 0, 6.4), (5.4, 0, 6)], .6, .5, "umber").ell((6, -.5, 6), 1.4, "glow")


def spiral(a, b):
    return M().chain([(math.cos(i * .7) * (6.6 - i * .42), 0, math.sin(i * .7) * (6.6 - i * .42)) for i in range(15)], 1.5, .8, a)


def wind(a, b):
    return M().chain([(-7, 0, 3), (2, 0, 3), (5, 0, 5), (3, 0, 7), (1, 0, 6)], 1, .8, a).chain([(-5, 0, 0), (7, 0, 0)], 1, .7, b).chain([(-7, 0, -3), (1, 0, -3), (4, 0, -5), (2, 0, -7)], 1, .7, a)


def key(a, b):
    return tilt().tor((0, 0, 5), 2.8, 1.1, a, rot_=(90, 0, 0), gloss=1).cap((0, 0, 2), (0, 0, -8), .9, .9, a).cap((0, 0, -7.4), (3, 0, -7.4), .9, .8, a).cap((0, 0, -4.6), (2.4, 0, -4.6), .8, .7, a)


def lock(a, b):
    return M().tor((0, 0, 2), 3.2, 1, "iron", rot_=(90, 0, 0)).box((0, -.4, -2.6), (4, 1.8, 3), a, rnd=.9, gloss=1).ell((0, -3, -2), (1, .8, 1), "ink").box((0, -3, -3.6), (.4, .5, 1.2), "ink", rnd=.1)


def socket(full):
    def f(a, b):
        m = M().cyl((0, 0, 0), 5.8, .8, a, rot_=(90, 0, 0)).tor((0, -1.2, 0), 5.4, 1.1, b, rot_=(90, 0, 0), gloss=1)
        return m.ell((0, -1.4, 0), (3.7, 1.8, 3.7), "glow" if full else "ink")
    return f


def book(a, b):
    return M().at((0, 0, 0), (0, 10, 12)).box((0, 0, 0), (4.6, 1.6, 6), a, rnd=.5, gloss=1).box((.7, .4, 0), (4.5, .9, 5.6), "cream", rnd=.2).box((0, -2, 2), (2.6, .3, 1.2), b, rnd=.2)


def scroll(a, b):
    return M().box((0, 0, 0), (4.4, .5, 5), "cream", rnd=.3).cap((-5.4, -.4, 5.6), (5.4, -.4, 5.6), 1.4, 1.4, a).cap((-5.4, -.4, -5.6), (5.4, -.4, -5.6), 1.4, 1.4, a).ell((0, -1, 0), 1.8, b)


def clock(a, b):
    return M().cyl((0, 0, 0), 6, .8, "cream", rot_=(90, 0, 0)).tor((0, -.6, 0), 6, 1, a, rot_=(90, 0, 0)).cap((0, -1.4, 0), (0, -1.4, 3.8), .6, .5, "ink").cap((0, -1.4, 0), (2.8, -1.4, -1), .6, .5, b)


def lamp(a, b):
    return M().cyl((0, 0, -1), 3.2, 3, "glow").cyl((0, 0, 3.4), 4, .8, a, r2=2).cyl((0, 0, -5), 4, .7, a).tor((0, 0, 6), 1.8, .6, b, rot_=(90, 0, 0))


def boatm(a, b):
    return M().ell((0, 0, 0), (7.4, 3, 5.4), a, clip=(0, 0, 1, -1)).cap((0, 0, -2), (0, 0, 7.4), .7, .6, "umber").ell((2.4, -.4, 3), (3, .6, 3.6), b)


def machine(a, b):
    m = M().ell((0, 0, 1), (5, 4.6, 5), a, gloss=1).ell((0, -4, 1.4), (2.3, 1.4, 2.3), "glow").tor((0, -4, 1.4), 2.3, .7, b, rot_=(90, 0, 0))
    for k in (-1, 1):
        m.cap((k * 2.4, 0, -3), (k * 2.6, 0, -6), 1.3, 1.2, "iron", lid=k).ell((k * 2.8, -.6, -6.6), (2, 2.4, 1), b, lid=k).cap((k * 5, 0, 1), (k * 7, -1, -2.4), 1.3, 1.5, b, lid=("a", k))
    return m


def sun(a, b):
    m = M().ell((0, 0, 0), 3.8, b, gloss=1)
    [m.cap((math.sin(i * .7854) * 4.8, 0, math.cos(i * .7854) * 4.8), (math.sin(i * .7854) * 7.4, 0, math.cos(i * .7854) * 7.4), 1, .4, a, lid=i) for i in range(8)]
    return m


METAL = [("slate", "copper"), ("copper", "brass"), ("iron", "teal"), ("brass", "red"), ("patina", "brass"), ("white", "blue"), ("coral", "brass"), ("navy", "straw")]
DYE = [("umber", "copper"), ("teal", "brass"), ("straw", "bark"), ("blue", "cream"), ("red", "amber"), ("moss", "straw"), ("plum", "coral"), ("white", "teal")]
GEMS = [("copper", "red"), ("brass", "teal"), ("slate", "blue"), ("brass", "plum"), ("white", "coral"), ("copper", "moss"), ("brass", "glow"), ("navy", "foam")]
GLOWS = [("slate", "glow"), ("copper", "glow"), ("teal", "glowt"), ("red", "glow"), ("navy", "glowt"), ("plum", "glowr"), ("cream", "glowr"), ("iron", "glowt")]


def grid(shapes, cols):
    return [(s, c) for s in shapes for c in cols]


E4 = [("orange", "glow"), ("blue", "foam"), ("moss", "sprout"), ("plum", "coral")]
UTIL = [(coin, ("amber", "copper")), (heart, ("coral", "red")), (machine, ("teal", "copper")), (bolt, ("straw", "amber")), (star, ("amber", "red")), (key, ("brass", "red")), (book, ("teal", "brass")), (clock, ("copper", "red")),
        (blade, ("slate", "brass")), (coat, ("straw", "bark")), (ring(0), ("brass", "teal")), (cannon, ("iron", "brass")), (core(1), ("copper", "glow")), (cpu(0), ("teal", "glow")), (vuzo(0), ("slate", "glow")), (shell, ("coral", "cream")),
        (scroll, ("red", "amber")), (eye, ("teal", "ink")), (flame, ("orange", "glow")), (drop, ("blue", "sky")), (flake, ("sky", "white")), (skull, ("bone", "ink")), (bomb, ("navy", "brass")), (spiral, ("plum", "rose")),
        (socket(True), ("slate", "brass")), (lock, ("slate", "brass")), (socket(True), ("deep", "patina")), (socket(False), ("slate", "brass")), (arrow(True), ("coral", "red")), (arrow(False), ("blue", "navy")), (shield, ("blue", "cream")), (fist, ("copper", "bark")),
        (meal, ("orange", "teal")), (bottle, ("moss", "cream")), (bottle, ("blue", "cream")), (bottle, ("coral", "cream")), (pot, ("teal", "copper")), (fish, ("blue", "navy")), (pearl, ("white", "coral")), (gear, ("slate", "copper")),
        (boatm, ("teal", "cream")), (lamp, ("copper", "brass")), (boots, ("bark", "brass")), (glove, ("umber", "brass")), (hat, ("straw", "red")), (hammer, ("slate", "copper")), (wind, ("foam", "sky")), (sun, ("orange", "straw")),
        (star, ("straw", "red")), (star, ("blue", "red")), (scroll, ("amber", "red")), (book, ("red", "brass")), (machine, ("red", "brass")), (machine, ("cream", "teal")), (machine, ("slate", "coral")), (heart, ("moss", "red")),
        (drop, ("soot", "ink")), (drop, ("moss", "ink")), (bolt, ("lilac", "ink")), (flame, ("plum", "glowr")), (shield, ("coral", "cream")), (spiral, ("slate", "ink")), (lock, ("copper", "brass")), (eye, ("red", "ink"))]
SKILL = grid([slash, fist, flame, drop], [("slate", "white"), ("coral", "white"), ("orange", "glow"), ("blue", "sky"), ("teal", "foam"), ("plum", "rose"), ("amber", "glow"), ("moss", "sprout")]) + \
    [(shield, ("sky", "cream")), (shield, ("coral", "cream")), (shield, ("moss", "cream")), (shield, ("blue", "cream")), (heart, ("coral", "red")), (heart, ("moss", "red")), (heart, ("blue", "red")), (heart, ("amber", "red"))] + \
    [(f, (c, "white")) for f, cs in ((bolt, "straw sky lilac foam"), (flake, "sky straw lilac foam"), (wind, "straw sky lilac foam")) for c in cs.split()] + \
    [(arrow(True), ("coral", "r")), (arrow(True), ("amber", "r")), (arrow(False), ("blue", "r")), (arrow(False), ("plum", "r")), (eye, ("teal", "i")), (skull, ("bone", "i")), (bomb, ("navy", "brass")), (rocket, ("cream", "red")),
     (star, ("amber", "r")), (spiral, ("plum", "r")), (sun, ("orange", "straw")), (gatling, ("iron", "brass"))]
SHEETS = [
    ("general", UTIL), ("skills", SKILL), ("weapons", grid([blade, cutlass, spear, hammer, hook, whip, sling, pistol], METAL)),
    ("armour", grid([coat, apron, vest, plate, cloak, boots, glove, hat], DYE)), ("rings", grid([ring(i) for i in range(8)], GEMS)),
    ("Varnek weapons", grid([cannon, gatling, drill, claw, saw, rocket, burner, ram], METAL)), ("cores", grid([core(i) for i in range(8)], GLOWS)),
    ("CPUs", grid([cpu(i) for i in range(8)], GLOWS)), ("ideas, Vuzo stones", grid([vuzo(i) for i in range(8)], GLOWS)),
    ("materials", grid([shell, branch, bone, plank, rope, cloth, gear, bottle, feather, pearl, crystal, pot, fish, seed, coin, meal],
                       [("coral", "cream"), ("teal", "brass"), ("amber", "copper"), ("slate", "blue")])),
]


def sheet(n):
    im = Image.new("RGBA", (128, 128))
    r = {**RAMPS, "r": RAMPS["red"], "i": RAMPS["ink"]}
    for i, (f, (a, b)) in enumerate(SHEETS[n][1][:64]):
        p = render(f(a, b), 16, 16, r, yaw=0, pitch=14, scale=.86, ss=4, shadow=False, inner=1.0, light=(-.6, -.6, .7))
        im.paste(p, (i % 8 * 16, i // 8 * 16))
    save(up(im), os.path.join(OUT, "icons_%02d.png" % n))
    return len(SHEETS[n][1])


# the signs of states in battle, by the numbers that their rows in src/data/battle_rules.cpp have
STATES = [(star, ("straw", "r")), (bolt, ("straw", "white")), (flame, ("orange", "glow")), (flake, ("sky", "white")), (drop, ("soot", "i")), (spiral, ("lilac", "i")), (drop, ("sprout", "i")), (bomb, ("navy", "brass")),
          (lock, ("coral", "brass")), (heart, ("moss", "r")), (lock, ("teal", "brass")), (blade, ("coral", "brass")), (shield, ("blue", "cream")), (boots, ("teal", "brass")), (eye, ("orange", "i")), (shield, ("patina", "white")), (skull, ("coral", "i"))]


def bad_states():
    with open(os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "src", "data", "battle_rules.cpp")) as f:
        return {int(icon) for icon in re.findall(r"\{eBuf::\w+,\s*\w+,\s*(\d+),\s*Bad\b", f.read())}


def states():
    bad = bad_states()
    r = {**RAMPS, "r": RAMPS["red"], "i": RAMPS["ink"]}
    for i, (f, (a, b)) in enumerate(STATES):
        im = Image.new("RGBA", (20, 20))
        d = ImageDraw.Draw(im)
        d.rounded_rectangle([0, 0, 19, 19], 5, fill=(27, 20, 38, 255))
        d.rounded_rectangle([1, 1, 18, 18], 4, fill=(125, 47, 53, 255) if i in bad else (31, 90, 98, 255))
        d.rounded_rectangle([2, 2, 17, 17], 3, fill=(61, 34, 52, 255) if i in bad else (24, 50, 66, 255))
        im.alpha_composite(render(f(a, b), 16, 16, r, pitch=14, scale=.78, ss=4, shadow=False, inner=1.0, light=(-.6, -.6, .7)), (2, 2))
        save(up(im), os.path.join(OUT, "..", "ui", "state_%02d.png" % i))


if __name__ == "__main__":
    states()
    with Pool() as p:
        print(p.map(sheet, range(len(SHEETS)), chunksize=1))
    with open(os.path.join(OUT, "icons.tsv"), "w") as f:
        f.write("first\tlast\tsheet\n")
        for i, (n, _) in enumerate(SHEETS):
            f.write("%d\t%d\t%s\n" % (i * 64, i * 64 + 63, n))
        f.write("24\t24\topen idea slot\n25\t25\tlocked slot\n26\t26\topen passive slot\n50\t50\tstory and bounty notice\n99\t99\tguard\n")
