#!/usr/bin/python3
"""Draws the weapons of machines for battles, in the order of their cells in varnek_weapon.tsv, and writes what comes out of them."""
import math
import os

from PIL import Image

from clay import Model, render, seen_at
from effects import S, col, pop
from faces import C, KW
from fx import SE, Effect
from models import RAMPS
from pal import save, up

WIDE, HIGH, COLUMNS = 116, 60, 4      # a cell; its middle is the mount of the machine's arm
AHEAD = 90, 0, 0
VIEW = dict(yaw=-44, pitch=8, scale=2.1)


def barrel(m, start, end, radius, material, muzzle=None, x=0.0, z=0.0):
    """From so far ahead of the mount to so far."""
    return m.cyl((x, -(start + end) / 2, z), radius, (end - start) / 2, material, rot_=AHEAD, gloss=1, r2=muzzle)


def ring(m, at, radius, thick, material, x=0.0, z=0.0):
    return m.tor((x, -at, z), radius, thick, material, rot_=AHEAD, gloss=1)


def mouth(m, at, radius, material="ink", x=0.0, z=0.0):
    return m.ell((x, -at, z), (radius, .8, radius), material)


def harbour_gun(m):
    barrel(m, 0, 15, 3.8, "iron", 3)
    for at, radius in ((2, 4.2), (8, 3.8), (15, 3.4)):
        ring(m, at, radius, 1, "brass")
    mouth(m, 16, 2.3)


def signal_gun(m):
    barrel(m, 0, 6, 2.6, "bark")
    barrel(m, 6, 13, 3, "red", 4.2)
    ring(m, 13.4, 4.2, .9, "straw")
    mouth(m, 14, 3.2, "glowr")


def rattler(m):
    barrel(m, 0, 6, 4.6, "copper")
    for i in range(5):
        a = i * math.tau / 5 + .3
        barrel(m, 6, 17, 1.1, "iron", x=math.cos(a) * 2.8, z=math.sin(a) * 2.8)
        mouth(m, 17.6, .8, x=math.cos(a) * 2.8, z=math.sin(a) * 2.8)
    ring(m, 13, 3.2, 1.1, "brass")


def pile_drill(m):
    barrel(m, 0, 5, 4.4, "amber")
    barrel(m, 5, 20, 4.2, "slate", .3)
    for i in range(4):
        ring(m, 6.5 + i * 3.2, 4 - i * .85, .8, "white")


def crane_claw(m):
    barrel(m, 0, 5, 3.4, "amber")
    m.ell((0, -6, 0), 3.6, "iron", gloss=1)
    for i in range(3):
        a = i * math.tau / 3 + .5
        c, s = math.cos(a), math.sin(a)
        m.chain([(c * 2, -7, s * 2), (c * 7.4, -11, s * 7.4), (c * 6, -16, s * 6), (c * 1.6, -19, s * 1.6)], 1.7, .8, "iron")


def kiln_mouth(m):
    barrel(m, 0, 5, 3.2, "iron")
    m.ell((0, -9, 0), (6.4, 6, 6.4), "red", gloss=1)
    ring(m, 13.4, 4.6, 1.4, "copper")
    mouth(m, 14, 4, "glow")
    m.cap((0, -8, 5), (0, -8, 9.4), 1.5, 1.3, "iron")


def fire_hose(m):
    for i in range(3):
        ring(m, 1 + i * 2, 4, 1.3, "red")
    barrel(m, 4, 17, 2.8, "brass", 1.6)
    ring(m, 17, 1.8, .8, "straw")
    mouth(m, 17.6, 1.2)


def long_tom(m):
    barrel(m, 0, 7, 4, "navy")
    barrel(m, 6, 25, 2.6, "slate", 2)
    for at in (7, 13, 19):
        ring(m, at, 2.7, .8, "brass")
    barrel(m, 23, 26, 3.1, "brass")
    mouth(m, 26.8, 1.8)


def chatterbox(m):
    m.box((0, -5, 0), (3.6, 4.6, 3), "teal", gloss=1)
    m.box((0, -5, -5), (1.6, 2, 3), "brass", gloss=1)
    for x in (-1.9, 1.9):
        barrel(m, 9, 17, 1.4, "iron", x=x)
        ring(m, 16.6, 1.6, .6, "copper", x=x)
        mouth(m, 17.6, 1, x=x)


def prow_ram(m):
    barrel(m, 0, 4, 3.4, "iron")
    m.ell((0, -8, 0), (4, 8, 6), "patina", gloss=1)
    m.cap((0, -10, -1), (0, -21, -3.6), 3.4, 1, "brass", gloss=1)
    m.cap((0, -3, 6), (0, -14, 5), .9, .9, "cream")


def lodestone(m):
    barrel(m, 0, 5, 3, "brass")
    for side in (-1, 1):
        m.chain([(0, -5, 0), (0, -7, side * 5), (0, -11, side * 6), (0, -15, side * 5.6)], 2.4, 2.4, "red", gloss=1)
        m.cap((0, -15, side * 5.6), (0, -18, side * 5.4), 2.5, 2.5, "white")


def buoy_popper(m):
    barrel(m, 0, 6, 3.2, "iron")
    m.ell((0, -11, 0), 6, "coral", gloss=1)
    ring(m, 11, 5.6, 1.2, "cream")
    barrel(m, 15, 19, 2.4, "brass")
    mouth(m, 19.8, 1.7)


def buoy_bell(m):
    barrel(m, 0, 5, 2, "iron")
    barrel(m, 5, 13, 3, "brass", 5.4)
    ring(m, 13.4, 5.6, 1, "straw")
    mouth(m, 13.8, 4.6, "soot")
    m.ell((0, -15, 0), 1.8, "iron", gloss=1)


def shots(at, big=1.0, count=1, gap=3, colour="straw", case=True):
    """Powder: a flash for each shot, smoke that hangs in the air, and cases that fall."""
    x, y = at
    flash, glow = [], []
    for i in range(count):
        t, size = i * gap, big * (1, .8, .92)[i % 3]
        light = dict(rotation=i * 23.0, color=col("straw"))
        flash += [(t, dict(light, pos=(x - 12 * size, y), scale=(.6 * size, .5 * size))), (t + 2, dict(light, pos=(x - 30 * size, y), scale=(1.3 * size, size))),
                  (t + (6 if i == count - 1 else gap - 1), dict(light, pos=(x - 44 * size, y), scale=(size, .7 * size), opacity=0.0))]
        glow += [(t, dict(pos=(x - 40, y), scale=(3.2 * size,) * 2, opacity=.9, color=col(colour))), (t + gap - 1 if count > 1 else 9, dict(pos=(x - 40, y), scale=(2.0 * size,) * 2, opacity=0.0, color=col(colour)))]
    tracks = [("flash", flash), ("glow", glow)]
    for i, (right, up, size) in enumerate(((-70, 16, 1.0), (-30, 54, .8), (-104, 40, .7))):
        t = 2 + i * 3 + (count - 1) * gap // 2
        puff = dict(sprite=S("smoke%d" % (i % 2)), color=col("e5c690"))
        tracks.append(("smoke%d" % i, [(t, dict(pos=(x - 20, y), scale=(.5 * big,) * 2, opacity=.9, **puff)), (t + 9, dict(puff, pos=(x + right * .7 * big, y + up * .4), scale=(1.3 * size * big,) * 2, opacity=.75, color=col("pebble"))),
                                       (t + 52, dict(puff, pos=(x + right * big, y + up + 40), scale=(1.9 * size * big,) * 2, opacity=0.0, color=col("slate")))]))
    if case:
        tracks.append(("cases" if count > 1 else "case", [(1, {}), (1 + count * gap, {})]))
    return 66 + count * gap, tracks, [(0, SE, 79 if count > 1 else 78)]


def flames(at):
    x, y = at
    return 60, [("flames", [(t, dict(pos=(x - 10, y), rotation=90.0)) for t in (0, 11)]), pop("glow", 0, 2.0, 4.6, 34, "apricot", (x - 80, y))], [(0, SE, 47)]


def jet(at):
    x, y = at
    return 60, [("jet", [(t, dict(pos=(x, y), rotation=70.0, color=col("sky"))) for t in (0, 11)]), pop("glow", 0, 1.0, 2.4, 26, "sky", (x - 30, y), o=.6)], [(0, SE, 77)]


def pull(at):
    x, y = at
    return 40, [(n, pop(n, t, 1.8, .3, 16, "rose", (x - 40, y))[1]) for n, t in (("ring", 0), ("ring2", 7))] + [pop("glow", 0, 2.4, 1.0, 26, "coral", (x - 20, y))], [(0, SE, 62)]


def fires():
    """An action for each gun, seen from its mount. Those that strike have an empty one."""
    e = Effect().part("glow", S("glow"), 0, "add").part("ring", S("ring_thin"), 1).part("ring2", S("ring_thin"), 1)
    for i in range(3):
        e.part("smoke%d" % i, S("smoke0"), 2)
    e.part("flash", S("burst"), 3, "add")
    shell = dict(speed=(150, 300), speedSpread=(60, 50), gravity=(0, -1100), life=.6, spin=700, endOpacity=1.0)
    e.part("case", S("case"), 4, burst=1, **shell).part("cases", S("case"), 4, rate=14, **shell)
    e.part("flames", S("flame0"), 3, rate=70, life=.34, speed=(-560, 30), speedSpread=(90, 70), startScale=.5, endScale=2.2, endOpacity=.2)
    e.part("jet", S("drop"), 3, rate=150, life=.45, speed=(-760, 130), speedSpread=(60, 40), gravity=(0, -560), startScale=.7, endScale=1.7, endOpacity=.2)
    for gun in GUNS:
        reach, fire, values = FIRES.get(gun, (0, None, {}))
        at = tuple(round(v * 3) for v in seen_at((0, -reach, 0), **VIEW))
        e.action(*(fire(at, **values) if fire else (1, [])))
    return e


GUNS = [harbour_gun, signal_gun, rattler, pile_drill, crane_claw, kiln_mouth, fire_hose, long_tom, chatterbox, prow_ram, lodestone, buoy_popper, buoy_bell]
FIRES = {harbour_gun: (16, shots, dict(big=1.1)), signal_gun: (14, shots, dict(colour="coral")), rattler: (18, shots, dict(big=.8, count=5)), kiln_mouth: (14, flames, {}),
         fire_hose: (18, jet, {}), long_tom: (27, shots, dict(big=1.25)), chatterbox: (18, shots, dict(big=.7, count=5)), lodestone: (18, pull, {}),
         buoy_popper: (20, shots, dict(big=.9, case=False)), buoy_bell: (14, shots, dict(big=.8, case=False))}  # how far ahead of the mount

if __name__ == "__main__":
    sheet = Image.new("RGBA", (WIDE * COLUMNS, HIGH * -(-len(GUNS) // COLUMNS)))
    for i, gun in enumerate(GUNS):
        model = Model()
        gun(model)
        sheet.paste(render(model, WIDE, HIGH, RAMPS, **VIEW, **KW), (i % COLUMNS * WIDE, i // COLUMNS * HIGH))
    save(up(sheet), os.path.join(C, "resources", "Effects_Enemy", "weapons_00.png"))
    fires().save("Effects_Enemy", "weapons_00_Control")
