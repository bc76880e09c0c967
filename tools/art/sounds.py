#!/usr/bin/python3
"""The sound effects, from a few families of wood, glass, air, metal and fire."""
import math
import os
import shutil
import sys
from multiprocessing import Pool
import numpy as np
from synth import SR, write

C = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content")
R = np.random.default_rng(1)


def T(d):
    return np.arange(int(SR * d)) / SR


def glide(f0, f1, d, k=1.0):
    """Phase of a tone that runs from f0 to f1; k bends the way."""
    t = T(d)
    return 2 * np.pi * np.cumsum(f0 * (f1 / f0) ** ((t / d) ** k)) / SR


def tone(f0, f1=None, d=.3, dec=8, att=.004, harm=(1,), k=1.0, trem=0, vib=0):
    f1 = f1 or f0
    t = T(d)
    p = glide(f0, f1, d, k) + (vib * np.sin(2 * np.pi * 7 * t) if vib else 0)
    o = sum(a * np.sin(p * (i + 1)) for i, a in enumerate(harm))
    return o * np.minimum(t / att, 1) * np.exp(-t * dec) * (1 - trem * (.5 + .5 * np.sin(2 * np.pi * 14 * t))) * np.minimum((d - t) / .012, 1)


def bell(f, d=.8, dec=5, r=(1, 2.76, 5.4), a=(1, .35, .14)):
    t = T(d)
    return sum(x * np.sin(2 * np.pi * f * q * t) * np.exp(-t * dec * (1 + i * .9)) for i, (q, x) in enumerate(zip(r, a))) * np.minimum(t / .002, 1) * np.minimum((d - t) / .02, 1)


def wood(f, d=.16):
    t = T(d)
    return (np.sin(2 * np.pi * f * t) * np.exp(-t * 30) + .4 * np.sin(2 * np.pi * f * 3.9 * t) * np.exp(-t * 70)) * np.minimum((d - t) / .01, 1)


def clang(f, d=.6, dec=9):
    return bell(f, d, dec, (1, 1.51, 2.39, 3.17, 4.63, 6.1), (.7, .6, .5, .4, .3, .18))


def air(d, f0, f1, q=1.2, k=1.0, seed=0):
    """Noise through a band that moves from f0 to f1."""
    n = int(SR * d)
    x = np.random.default_rng(seed).standard_normal(n).tolist()
    f = (f0 * (f1 / f0) ** (np.linspace(0, 1, n) ** k))
    g = (2 * np.sin(np.pi * np.minimum(f, SR / 6.5) / SR)).tolist()
    lo = ba = 0.0
    o = np.empty(n)
    dq = 1 / q
    for i in range(n):
        lo += g[i] * ba
        ba += g[i] * (x[i] - lo - dq * ba)
        o[i] = ba
    return o / (np.abs(o).max() + 1e-9)


def sh(x, att=.01, dec=6, hold=0.0):
    """Attack, hold and decay over a sound."""
    t = np.arange(len(x)) / SR
    return x * np.minimum(t / att, 1) * np.exp(-np.maximum(t - att - hold, 0) * dec) * np.minimum((len(x) / SR - t) / .015, 1)


def arch(x, p=.5, w=1.0):
    """Swell to the point p and back to nothing."""
    t = np.linspace(0, 1, len(x))
    return x * np.where(t < p, t / p, (1 - t) / (1 - p)) ** w


def mix(*parts):
    """Parts as (time, volume, sound)."""
    n = max(int(t * SR) + len(s) for t, _, s in parts)
    o = np.zeros(n)
    for t, v, s in parts:
        i = int(t * SR)
        o[i:i + len(s)] += v * s
    return o


def thump(f=90, d=.35, dec=13):
    return tone(f * 2.2, f * .6, d, dec, .002, (1, .25), .35)


def room(x, wet=.25, size=.5, seed=3):
    n = int(SR * size)
    t = np.arange(n) / SR
    ir = np.random.default_rng(seed).standard_normal(n) * np.exp(-t * 7 / size)
    ir /= np.sqrt((ir ** 2).sum())
    m = 1 << int(np.ceil(np.log2(len(x) + n)))
    w = np.fft.irfft(np.fft.rfft(x, m) * np.fft.rfft(ir, m), m)[:len(x) + n]
    w[:len(x)] += 0
    o = np.zeros(len(x) + n)
    o[:len(x)] = x
    return o + w * wet


def bells(notes, step=.08, d=.7, dec=6, f=bell):
    return mix(*((i * step, .7, f(440 * 2 ** ((n - 69) / 12), d, dec)) for i, n in enumerate(notes)))


def body(f, d=.2, dec=20, seed=0):
    """What small speakers play of a blow: a short, hollow knock with some air around it."""
    knock = sum(a * tone(f * r * 1.2, f * r * .5, d, dec * (2 + .4 * k), k=.5) for k, (r, a) in enumerate(((1, 1), (1.62, .6), (2.45, .35))))
    return knock * .5 + sh(air(d, f * 2, f * .9, .9, seed=seed), .002, dec)


def hit(i):
    return mix((0, .62, thump(110 - 9 * i, .3, 15 - i)), (0, .9, body(900 - 65 * i, .22, 20 - i, i)), (.012, .25, wood(330 - 30 * i)))


def swing(i):
    a, b = 500 + 90 * (i % 5), 1900 + 260 * (i % 4)
    return arch(air(.2 + .03 * (i % 4), a, b, 2.2 + .4 * (i % 3), seed=i), .62, 1.6) * .7


def slashs(i):
    return mix((0, .6, arch(air(.2, 900, 5200, 2.5, seed=i), .6, 1.4)), (.11, .5, sh(air(.22, 6500, 2400, 2.6, seed=i + 5), .002, 17)), (.1, .25, clang(1450 + 260 * i, .35, 14)))


def blade_air(i):
    b = arch(air(.42 + .05 * i, 700 + 150 * i, 3600 - 280 * i, 4, seed=i), .3, 1.2)
    return mix((0, .7, b), (.06, .25, tone(900 + 120 * i, 260, .36, 8, harm=(1, .3))))


def jet(i):
    return mix((0, .6, sh(air(.9 + .2 * i, 300, 1800 + 500 * i, 1.1, .5, i), .12, 3, .2)), (0, .3, sh(tone(70 + 12 * i, 130 + 20 * i, .9 + .2 * i, 1, harm=(1, .6, .5, .3)), .1, 2.5)))


def debris(i):
    r = np.random.default_rng(i + 40)
    return mix(*((float(t), float(.2 + .4 * r.random()) * math.exp(-t * 3), (wood if r.random() < .6 else clang)(float(600 + 2200 * r.random()), .18))
                 for t in np.sort(r.random(16 + 5 * i) ** 1.4 * (.5 + .12 * i))))


def boom(i, d=1.1):
    return room(mix((0, .8, thump(62 - 8 * i, d * .8, 5.5)), (0, .8, sh(air(d, 1900, 110, .8, .4, i), .004, 4.6)),
                    (0, .8, sh(air(d, 1500 - 300 * i, 520, .8, 1, i + 20), .004, 6)), (.05, .4, debris(i))), .3, .6)


def shot(i):
    return room(mix((0, .7, sh(air(.22, 5200 - 500 * i, 420, .9, .5, i), .001, 19)), (0, .6, thump(135 - 10 * i, .2, 19)),
                    (0, .85, sh(air(.25, 2600 - 220 * i, 800, .7, .6, i + 30), .001, 17))), .3, .35)


def thunder(i):
    r = np.random.default_rng(i)
    p = [(0, .9, sh(air(.3, 7000, 1400, .8, seed=i), .001, 13))]
    p += [(float(t), .5, sh(air(.1, 6000, 2000, 1, seed=int(t * 999)), .001, 30)) for t in r.random(6) * .35]
    return room(mix(*p, (.08, .9, sh(air(1.3, 420, 70, .9, .5, i + 9), .02, 3.4))), .25, .7)


def light(i):
    return room(mix((0, .5, bells([84 + 2 * i, 88 + 2 * i, 91 + 2 * i, 96 + 2 * i, 100], .045, .9, 5)), (0, .2, arch(air(.8, 3500, 8000, 3, seed=i), .35))), .3, .7)


def plasma(i):
    t = T(.7)
    return sh(np.sin(glide(900 - 150 * i, 180 + 40 * i, .7) + (4 + i) * np.sin(2 * np.pi * (63 + 21 * i) * t)), .01, 5) * .6 + sh(air(.7, 3000, 900, 2, seed=i), .01, 7) * .3


def metal_hit(i):
    return room(mix((0, .6, thump(120, .25, 16)), (0, .55, clang(330 + 95 * i, .7, 8 + i)), (0, .5, clang(790 + 130 * i, .5, 12 + i)),
                    (0, .5, body(900 + 80 * i, .15, 26, i))), .2, .35)


def dark(i):
    t = T(1.0)
    o = sum(np.sin(glide(f * (1 + .1 * i), f * .55, 1.0) + 1.5 * np.sin(2 * np.pi * (3 + i) * t)) for f in (146, 155, 219))
    whisper = sum(np.sin(glide(f * (1 + .1 * i), f * .6, 1.0) + 2.2 * np.sin(2 * np.pi * (5 + i) * t)) for f in (740, 790, 1130))
    return room(arch(o, .35, .8) * .2 + arch(whisper, .45, .9) * .12 + arch(air(1.0, 620, 1500 - 120 * i, 2.4, seed=i), .55) * .5, .35, .8)


def gears(i):
    if i == 0:
        return mix(*((k * .055, .5, clang(700 + 60 * (k % 3), .12, 32)) for k in range(8)), (0, .3, sh(tone(180, 420, .5, 1, harm=(1, .5, .4)), .05, 3)))
    if i == 1:
        return room(mix((0, .8, clang(240, .5, 10)), (.14, .7, clang(310, .5, 10)), (0, .6, thump(90))), .2, .3)
    if i == 2:
        return sh(air(.7, 5500, 2600, 1, seed=2), .02, 5, .12) * .6
    if i == 3:
        return sh(tone(110, 520, .8, .5, harm=(1, .6, .4, .3, .2)), .15, 4, .4) * .5
    return mix((0, .5, wood(800)), (.07, .5, wood(1100)), (.15, .7, clang(520, .4, 12)), (.15, .4, sh(air(.3, 4000, 1500, 1), .01, 10)))


def step(i):
    return mix((0, .6, sh(air(.1, 1300 + 250 * i, 650, .9, seed=i), .006, 34)), (0, .3, thump(78 + 12 * i, .1, 34)))


def beast(f0, f1, d, rough, seed, k=1.0):
    t = T(d)
    p = glide(f0, f1, d, k) + rough * np.sin(2 * np.pi * 31 * t) + .8 * np.cumsum(np.random.default_rng(seed).standard_normal(len(t))) / 90
    o = sum(np.sin(p * h) * math.exp(-((f0 * h - 700) / 800) ** 2) for h in range(1, 14))
    return room(arch(o / np.abs(o).max(), .28, .7) * .8 + arch(air(d, 900, 400, 1.5, seed=seed), .4) * .22, .3, .7)


def loop(d, f):
    """Make a texture whose end flows into its start."""
    x = f(d + 1.0)
    n, m = int(d * SR), SR
    w = np.sqrt(np.linspace(0, 1, m))
    y = x[:n].copy()
    y[:m] = x[:m] * w + x[n:n + m] * np.sqrt(1 - np.linspace(0, 1, m))
    return y


def rain(d):
    r = np.random.default_rng(8)
    o = air(d, 3800, 3800, .5, seed=1) * .5 + air(d, 900, 900, .6, seed=2) * .25
    for t in r.random(int(d * 26)) * (d - .1):
        s = tone(1500 + 2400 * r.random(), 900 + 1200 * r.random(), .04, 90)
        o[int(t * SR):int(t * SR) + len(s)] += s * .2 * r.random()
    return o


def gust(d, f, amt=.5, sp=.3, seed=3):
    t = T(d)
    m = .6 + amt * np.sin(2 * np.pi * sp * t) * np.sin(2 * np.pi * sp * .37 * t + 1)
    return (air(d, f, f, 2.2, seed=seed) * .5 + air(d, f * 2.1, f * 2.1, 5, seed=seed + 1) * .25) * m


def insects(d):
    t = T(d)
    o = np.zeros(len(t))
    for f, r, p in ((4150, 26, .9), (3620, 31, 1.4), (4700, 22, .6)):
        o += np.sin(2 * np.pi * f * t) * (np.sin(2 * np.pi * r * t) > 0) * np.clip(np.sin(2 * np.pi * p * t + f), 0, 1) ** 2 * .16
    return o + air(d, 500, 500, .6, seed=4) * .05


def surf(d):
    t = T(d)
    return air(d, 900, 900, .5, seed=5) * (.2 + .8 * np.clip(np.sin(2 * np.pi * t / 4 - 1), 0, 1) ** 1.5) * .6 + air(d, 3600, 3600, .6, seed=6) * np.clip(np.sin(2 * np.pi * t / 4 - 1.7), 0, 1) ** 2 * .35


def chirps(d, n, seed, f=2600):
    r = np.random.default_rng(seed)
    o = np.zeros(int(d * SR))
    for _ in range(n):
        t0, b = r.random() * (d - .5), f * (.8 + .6 * r.random())
        for k in range(int(2 + r.integers(4))):
            s = tone(b * (1 + .1 * r.random()), b * (1.3 - .5 * r.random()), .07, 14, .01)
            i = int((t0 + k * .09) * SR)
            o[i:i + len(s)] += s[:max(0, len(o) - i)] * .22
    return o


def crowd(d):
    o = np.zeros(int(d * SR))
    r = np.random.default_rng(5)
    for i in range(46):
        f, L = 170 + 260 * r.random(), .6 + r.random()
        t = T(L)
        p = glide(f, f * (1.1 + .3 * r.random()), L)
        v = sum(np.sin(p * h) * math.exp(-((f * h - 850) / 420) ** 2) for h in range(1, 9))
        j = int(r.random() * (d - L) * SR)
        o[j:j + len(v)] += arch(v, .3) * .12
    return room(o + arch(air(d, 1900, 1900, .7, seed=2), .3) * .5, .4, .8)


def bubbles(d, n=16):
    r = np.random.default_rng(6)
    return mix((0, .0, np.zeros(int(d * SR))), *((float(t), .5 * float(r.random()) + .15, tone(float(300 + 500 * r.random()), float(700 + 900 * r.random()), .09, 22)) for t in r.random(n) * (d - .1)))


def horn():
    """One long call and two short ones, from far away. The upper partials carry it where the deep ones are lost."""
    brass = [(1 / h ** .55) * (.6 + math.exp(-((104 * h - 640) / 340) ** 2)) for h in range(1, 17)]

    def call(d):
        return arch(tone(104, 96, d, .1, harm=brass, vib=.3), .3, .5) * .5 + .15 * arch(air(d, 700, 480, 2), .4)
    return room(mix((0, 1, call(1.3)), (1.45, .8, call(.45)), (2.0, .7, call(.55))), .4, 1.2)


def machine_step():
    """A foot comes down, a joint lets off steam. Lasts a beat of the land's tune, since the boat on wheels repeats it."""
    beat = int(round(SR * 60 / 116))
    x = mix((0, .6, thump(58, .3, 12)), (0, .35, clang(420, .25, 17)), (0, .5, body(540, .18, 22)), (.2, .16, sh(air(.25, 2600, 1500, 1), .02, 13)))
    return np.pad(x, (0, beat))[:beat]


def laugh():
    return room(mix(*((i * .15, .8 - i * .07, beast(240 - i * 9, 170 - i * 8, .13, .2, i)[:int(.2 * SR)]) for i in range(6))), .2, .5)


S = {
    0: lambda: mix((0, .5, wood(1180)), (0, .4, bell(1319, .3, 14)), (.05, .5, bell(1976, .35, 12))),
    1: lambda: mix((0, .5, wood(660)), (0, .4, bell(988, .25, 16)), (.055, .45, bell(659, .3, 13))),
    2: lambda: room(mix((0, .5, wood(880)), (0, .5, bells([76, 83, 88], .035, .7, 7))), .2, .5),
    3: lambda: mix(*((t, .5, clang(f, .3, 15)) for t, f in ((0, 2350), (.06, 2800), (.1, 3140), (.17, 2600)))),
    4: lambda: room(mix((0, .7, metal_hit(2)), (.18, .7, metal_hit(3)), (.3, .5, bells([79, 84, 88, 91], .05, .7, 6))), .2, .5),
    5: lambda: room(bells([79, 83, 86, 91, 95], .07, .9, 5), .25, .6),
    6: lambda: room(mix((0, .3, arch(air(.25, 2500, 5000, 1), .5)), (.12, .5, bells([84, 91], .12, 1, 5))), .25, .6),
    7: lambda: room(mix((0, .5, tone(392, 392, .35, 4, .03, (1, .5, .4, .2))), (.16, .5, tone(587, 587, .6, 3.5, .03, (1, .5, .4, .2))), (.16, .4, bells([86, 91, 98], .08, .9, 5))), .3, .7),
    8: lambda: room(mix((0, .6, bells([74, 78, 81, 86, 90, 93], .075, .9, 5)), (.45, .5, sum(tone(f, f, .8, 3.5, .02, (1, .5, .3)) for f in (587, 740, 880)) / 2)), .3, .7),
    9: lambda: step(0), 10: lambda: step(1),
    11: lambda: room(mix((0, .7, arch(air(.5, 300, 4200, 2, seed=4), .9, 1.5)), (0, .4, arch(tone(110, 660, .5, .1, harm=(1, .6, .4)), .9)), (.46, 1, thump(70, .6, 7)), (.46, .6, clang(277, .8, 6))), .3, .6),
    12: lambda: room(mix((0, .6, thump(110, .25)), (.0, .5, bells([74, 81], .08, .6, 7))), .2, .4), 13: lambda: room(mix((0, .8, thump(70, .3)), (.02, .5, tone(233, 185, .5, 6, .01, (1, .6, .5, .3)))), .2, .4),
    47: lambda: mix((0, .8, arch(air(1.0, 420, 1500, .8, seed=1), .3)), (.1, .3, debris(2))), 48: lambda: boom(0), 49: lambda: boom(1, 1.5),
    50: lambda: shot(0), 51: lambda: shot(3), 52: lambda: arch(air(1.6, 95, 70, 1.2, seed=3), .3, .7) + .4 * arch(tone(42, 36, 1.6, .2, harm=(1, .7, .4)), .3) + .45 * arch(air(1.6, 760, 620, 1, seed=4), .3, .7),
    53: lambda: thunder(0), 54: lambda: thunder(1), 55: lambda: arch(tone(130, 780, 1.1, .1, harm=(1, .5, .3), trem=.6), .92, 1.3) * .5 + arch(air(1.1, 500, 5000, 4), .92, 2) * .35,
    59: lambda: mix((0, .8, dark(1)), (.2, .3, bells([70, 64, 58], .14, .9, 4))), 60: lambda: arch(air(.38, 500, 2900, 1.2, seed=2), .4, 1.1) * .8,
    68: lambda: sh(tone(1400, 2200, .14, 6, harm=(1, .4)), .004, 12), 69: lambda: mix((0, .6, tone(1800, 900, .12, 8, harm=(1, .5))), (.1, .6, tone(2400, 1300, .14, 8, harm=(1, .5)))),
    75: lambda: mix(*((i * .34, .55, sh(tone(880, 660, .27, .5, .01, (1, .4, .45, .2)), .01, 3, .12)) for i in range(3))),
    76: lambda: arch(gust(1.6, 620, .3, .6), .4), 77: lambda: mix((0, .8, sh(air(.7, 2600, 600, .8, seed=7), .008, 6)), (.05, .5, thump(90, .2)), (.2, .5, bubbles(.6, 9))),
    83: lambda: mix((0, .6, wood(900)), (.03, .5, clang(1300, .12, 30)), (.16, .8, clang(760, .18, 24)), (.16, .4, thump(160, .1, 30))),
    84: lambda: mix((0, .5, arch(air(.24, 500, 3600, 2.5), .85, 1.6)), (.21, .9, sh(air(.12, 7000, 2600, 1), .001, 38))), 85: lambda: mix((0, .5, arch(air(.17, 800, 4600, 2.5), .85, 1.6)), (.15, .9, sh(air(.1, 8000, 3400, 1), .001, 44))),
    86: lambda: mix(*((i * .15, .6, arch(air(.13, 380, 900, 1.1, seed=i), .4)) for i in range(4))),
    87: lambda: loop(7, lambda d: insects(d) * .5 + chirps(d, 12, 3)), 88: lambda: loop(4, lambda d: gust(d, 700, .2, .5) * .8 + tone(74, 74, d, 0, harm=(1, .6, .4, .3, .2, .2, .24, .24, .2, .14), trem=.25) * .12),
    89: lambda: room(mix((0, .5, bells([95, 91, 86, 79], .06, .6, 7)), (0, .3, arch(air(.5, 5000, 900, 2), .2))), .25, .6), 90: lambda: room(mix((0, .4, arch(air(.3, 1500, 6000, 3), .5)), (.08, .6, bells([88, 95], .06, .8, 6))), .25, .5),
    91: lambda: room(mix((0, .6, bells([81, 85, 88, 93, 97], .09, 1.1, 4)), (0, .25, arch(tone(440, 554, 1, .4, .2), .4))), .35, .8),
    92: lambda: room(mix((0, .5, arch(tone(330, 880, .5, .5, harm=(1, .4, .2)), .7)), (.2, .5, bells([83, 88, 95], .06, .7, 6))), .25, .5), 93: lambda: room(mix((0, .5, arch(tone(262, 784, .55, .5, harm=(1, .4, .3)), .7)), (.2, .5, bells([79, 86, 91, 98], .05, .7, 6))), .25, .5),
    94: lambda: room(mix((0, .6, arch(tone(520, 165, .6, .5, harm=(1, .5, .4), vib=.8), .25)), (.1, .4, bells([76, 70, 64], .09, .6, 7))), .25, .5),
    95: lambda: room(mix((0, .5, bell(2093, .5, 8)), (.07, .7, bell(3136, 1, 5)), (.07, .2, arch(air(.5, 6000, 9000, 3), .2))), .3, .7),
    96: lambda: mix((0, .5, wood(1560, .08)), (0, .16, bell(2350, .09, 45))),
    97: lambda: room(mix((0, .7, arch(tone(48, 210, 2.2, .1, harm=(1, .7, .5, .4, .3), trem=.3), .8)), (0, .5, arch(air(2.2, 180, 3800, 1.5), .9, 1.4)), (2.0, 1, boom(1, 1.4))), .3, .8),
    98: lambda: room(mix((0, .5, arch(air(.16, 1200, 7000, 2), .9, 1.5)), (.14, .9, thump(95, .4, 9)), (.14, .6, clang(830, .8, 6)), (.14, .5, bells([93, 100], .04, .8, 6))), .3, .6),
    99: lambda: room(mix((0, .6, thump(85, .3)), (0, .5, clang(415, .7, 7)), (.12, .4, bells([79, 84, 91], .06, .8, 5))), .3, .6), 100: lambda: crowd(3.2),
    101: lambda: mix(*((i * .1, .5, arch(tone(5200 - 300 * i, 6800 - 500 * i, .07, 3, harm=(1, .3)), .4)) for i in range(5))), 102: lambda: beast(190, 120, .8, .7, 1), 103: lambda: beast(330, 210, .6, .5, 2, .5),
    104: lambda: loop(7, rain), 105: lambda: loop(8, lambda d: gust(d, 780, .7, .25, 6) + gust(d, 1500, .5, .4, 9) * .4), 106: lambda: loop(6, insects), 107: lambda: loop(8, surf),
    108: laugh, 109: lambda: tone(1300, 170, 1.1, .8, .02, (1, .25), 1.3) * .6 + .2 * arch(air(1.1, 2400, 500, 2), .6),
    110: machine_step, 111: lambda: mix((0, .6, sh(air(.35, 5200, 1800, 1.2, seed=3), .003, 9)), (.1, .5, sh(air(.3, 4200, 1500, 1.2, seed=4), .003, 10)), (.05, .5, debris(1))),
    112: lambda: loop(5, lambda d: bubbles(d, 46)[:int(d * SR)] + air(d, 210, 210, 1, seed=2) * .16), 113: lambda: mix((0, 1, beast(92, 52, 2.1, 1.3, 4)), (.1, .5, boom(1, 1.6))),
    114: lambda: loop(8, lambda d: gust(d, 520, .3, .25) * .45 + chirps(d, 7, 9, 2300)), 115: lambda: mix(*((i * .17, .45 + .04 * i, sh(tone(620 + 45 * i, 940 + 60 * i, .14, 1, harm=(1, .5, .4)), .01, 5)) for i in range(8)), (1.36, 1, boom(0, 1.3))),
    116: horn,
}
for a, b, f in ((14, 18, hit), (19, 27, swing), (28, 32, gears), (33, 34, slashs), (35, 40, blade_air), (41, 43, jet), (44, 46, debris), (56, 58, light),
                (61, 63, plasma), (64, 67, metal_hit), (70, 74, dark), (78, 82, shot)):
    for i in range(a, b + 1):
        S[i] = (lambda f, i: lambda: f(i))(f, i - a)
LOOPS = (87, 88, 104, 105, 106, 107, 110, 112, 114)
# Sounds of the interface and of places are small: their peaks.
PEAK = {0: .42, 1: .42, 2: .5, 96: .3, 6: .45, 90: .5, 87: .4, 104: .42, 105: .5, 106: .3, 107: .5, 112: .35, 114: .4, 101: .4, 95: .5}
# All others are equally loud, in LUFS at the default volume of 70%, but for these.
LOUD, LOUDER = -16.3, {9: -32, 10: -28.5, 88: -22, 110: -21, 48: -14, 49: -14, 113: -14.5, 116: -12}


def loudness(x):
    """The loudest fifth of a second, weighed as ears do (ITU-R BS.1770)."""
    k = SR // 5
    x = np.pad(x, k)
    z = np.exp(-2j * np.pi * np.fft.rfftfreq(len(x), 1 / SR) / 48000)
    w = (1.53512 - 2.69170 * z + 1.19839 * z * z) / (1 - 1.69066 * z + .73248 * z * z) * (1 - z) ** 2 / (1 - 1.99005 * z + .99007 * z * z)
    power = np.cumsum(np.fft.irfft(np.fft.rfft(x) * w, len(x)) ** 2)
    return 10 * math.log10(2 * (power[k:] - power[:-k]).max() / k) - .691 + 20 * math.log10(.7)


def level(i, x):
    x = x / np.abs(x).max() * PEAK.get(i, .68)
    off = LOUDER.get(i, LOUD) - loudness(x)
    # nobody hears less than 2 dB between two sounds
    if i in PEAK or i not in LOUDER and abs(off) < 2:
        return x
    x *= 10 ** (off / 20)
    return x if np.abs(x).max() < .8 else .95 * np.tanh(x / .95)


def make(i):
    x = S[i]()
    if i not in LOOPS:
        on = np.nonzero(np.abs(x) > np.abs(x).max() * .004)[0]
        x = x[:on[-1] + 1]
        k = min(len(x), int(.02 * SR))
        x[-k:] = x[-k:] * np.linspace(1, 0, k)
    write(os.path.join(C, "groups", "Audio_SE", "se%03d.ogg" % i), level(i, x), 2)


if __name__ == "__main__":
    w = [int(a) for a in sys.argv[1:]] or list(range(117))
    with Pool() as p:
        p.map(make, w, chunksize=2)
    os.makedirs(os.path.join(C, "resources", "SE"), exist_ok=True)
    for i, n in ((0, "se000"), (1, "se001"), (96, "se096_cursor")):
        shutil.copy(os.path.join(C, "groups", "Audio_SE", "se%03d.ogg" % i), os.path.join(C, "resources", "SE", n + ".ogg"))
