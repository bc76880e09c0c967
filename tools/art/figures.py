#!/usr/bin/python3
"""Draws the frame-sprite sheets of people, Varnek, vehicles and map objects."""
import math
import os
import sys
from multiprocessing import Pool

import numpy as np
from PIL import Image
from clay import Model, render
from models import RAMPS, CAST, RUN, STROLL, STAMP, SCURRY, person, varnek, bolla, boat, balloon, townsfolk
from pal import rgb, save

ROOT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "groups")
FOOT = 6  # the soles stand this many pixels above the map position


def write(group, key, cells, cw, ch, foot, actions, dirs, shadow=True, cols=8, flat=(), face=0):
    """One sheet: its picture and the description of its frames and actions.

    flat: cells that lie on the ground and throw no shadow; face: the one that windows show.
    """
    rows = (len(cells) + cols - 1) // cols
    im = Image.new("RGBA", (cols * cw, rows * ch))
    mods, frames = [], []
    order = sorted(range(len(cells)), key=lambda i: i != face)
    for i, c in enumerate(cells):
        x, y = i % cols * cw, i // cols * ch
        im.paste(c, (x, y))
        bx = c.getbbox() or (0, 0, 1, 1)
        mods.append('  <module rect="%d %d %d %d"/>' % (x + bx[0], y + bx[1], bx[2] - bx[0], bx[3] - bx[1]))
        frames.append('  <frame cy="%d"><sprite module="%d" pos="%d %d" invert="0"/></frame>'
                      % (0 if shadow and i not in flat else 1, order.index(i), bx[0] - cw // 2, bx[1] - foot - FOOT))
    mods = [mods[i] for i in order]
    name = "%s_%s" % (group, key)
    save(im, os.path.join(ROOT, group, name + ".png"))
    with open(os.path.join(ROOT, group, name + ".xml"), "w") as f:
        f.write('<sheet name="%s" texture="%s.png" dirs="%d">\n' % (key, name, dirs))
        f.write("\n".join(mods + frames) + "\n")
        for a in actions:
            f.write("  <action>%s</action>\n" % "".join('<step frame="%d" ticks="%d"/>' % s for s in a))
        f.write("</sheet>\n")


def facing(d, n):
    """How far a figure is turned that looks in one of n directions, and its head. One sees the face from the side as well."""
    yaw = d * 360 / n
    aside = {90: 1, 270: -1}.get(yaw, 0)
    return yaw - 10 * aside, -22 * aside


def walker(group, key, make, dirs, cw, ch, foot, scale, pitch=24, steps=6, ticks=2, shadow=True, idle=10, still=False):
    """Standing and walking in every direction; make(ph, t, blink, look) builds the model."""
    n = 8 if dirs == 8 else 4
    cy = (foot - ch / 2) / scale
    cells = []
    for k in range(3 + steps):
        for d in range(n):
            yaw, look = facing(d, n)
            if k < 3:
                m = make(None, (0, .25, 0)[k], k == 2, look)
            else:
                m = make(None if still else (k - 3) / steps, (k - 3) / steps, False, look)
            cells.append(render(m, cw, ch, RAMPS, yaw=d * 360 / n if still else yaw, pitch=pitch, scale=scale, cy=cy, ss=3))
    acts = [[(d, idle), (n + d, idle), (d, idle), (n + d, idle), (d, idle - 2), (2 * n + d, 2)] for d in range(n)]
    acts += [[((3 + k) * n + d, ticks) for k in range(steps)] for d in range(n)]
    write(group, key, cells, cw, ch, foot, acts, 0 if dirs == 8 else 1, shadow, n)


def human(name, gait=RUN):
    return lambda ph, t, bl, look: person(name, ph, t=t, blink=bl, gait=gait, look=look)


PEOPLE = dict(cw=40, ch=46, foot=41, scale=.92)
MAIN = {0: "ebb", 2: "ember", 4: "nacre", 3: "sedge", 7: "ebb2", 8: "ember2"}
NAMED = {"npc_00": "quill", "npc_01": "elder", "npc_02": "fenn", "npc_03": "juno", "npc_04": "merchant", "npc_05": "marl",
         "npc_06": "guard", "npc_07": "nacre2", "npc_08": "diver", "npc_12": "tallow", "npc_19": "oda", "mob_00": "kilnman",
         "mob_01": "aunt", "mob_02": "girl", "mob_03": "lad", "mob_04": "sailor", "mob_05": "guard", "mob_14": "pim"}
JOINERS = {"marl", "pim", "quill", "oda", "fenn", "juno", "tallow"}  # they run with the party; the others stroll
POSES = [("nod", 4, 2), ("wave", 4, 3), ("jump", 5, 1), ("kneel", 1, 8), ("gasp", 3, 3), ("hold", 1, 8), ("strike", 3, 2)]
FROM_BEHIND = {"hold": "raise", "strike": "smite"}  # where the body would hide the hands
ACTORS = ["ebb", "ember", "nacre", "bolla", "sedge", "marl", "pim", "quill", "oda", "juno", "fenn", "tallow", "elder", "merchant", "guard"]


def actor(i):
    """Acting for events: a nod, a wave, a jump, kneeling, a gasp, holding something up, a blow, a turn, sleep; then
    all but the last two from behind."""
    n = ACTORS[i]
    cells, acts = [], []

    def draw(m, yaw=0):
        cells.append(render(m, 40, 46, RAMPS, yaw=yaw, pitch=24, scale=.92, cy=(41 - 23) / .92, ss=3))

    def poses(yaw, names):
        for pose, k, ticks in POSES:
            st = len(cells)
            for j in range(k):
                t = j / max(k - 1, 1)
                draw(bolla(t=t, arm=math.sin(t * 3.14)) if n == "bolla" else person(n, pose=names.get(pose, pose), t=t), yaw)
            acts.append([(st + j, ticks) for j in range(k)] + ([(st, 12)] if pose == "nod" else []))

    poses(0, {})
    st = len(cells)
    for d in range(8):
        yaw, look = facing(d, 8)
        draw(bolla(look=look) if n == "bolla" else person(n, look=look), yaw)
    acts.append([(st + d, 2) for d in range(8)])
    st = len(cells)
    for j in range(2):
        draw(bolla(blink=True, t=j * .25) if n == "bolla" else person(n, pose="kneel" if j < 0 else "hold", blink=True, t=j * .25))
    acts.append([(st, 12), (st + 1, 12)])
    poses(180, FROM_BEHIND)
    write("XmlAnim_Other", "other_chara_%02d" % i, cells, 40, 46, 41, acts, -1)


def chest(opened=0.0, rare=False):
    m = Model()
    w, b = ("red", "brass") if rare else ("umber", "copper")
    m.box((0, 0, 5), (8.4, 5.4, 4), w, rnd=1, lid="box")
    for k in (-1, 1):
        m.box((k * 6, 0, 5), (.9, 6, 4.6), b, rnd=.5, lid=("b", k))
    if opened:
        m.box((0, 0, 9.6), (7.6, 4.6, .5), "ink", rnd=.3)
        m.ell((0, -1, 9), (5.5, 3.4, 2.2), "glow" if rare else "straw")
    m.at((0, 5.4, 10), (-100 * opened, 0, 0))
    m.cyl((0, -5.4, 0), 5.6, 8.6, w, rnd=.6, rot_=(0, 90, 0), clip=(-1, 0, 0, 0), lid="lid")
    for k in (-1, 1):
        m.tor((k * 6, -5.4, 0), 5.7, .9, b, rot_=(0, 90, 0), clip=(-1, 0, 0, .2), lid=("l", k))
    m.at()
    if not opened:
        m.ell((0, -6.6, 9.4), (1.9, 1, 2.2), "straw")
    return m


def relic(kind, t=0.0):
    """Things that stand on a map: what they are is their name."""
    m = Model()
    g = math.sin(t * 2 * math.pi)
    if kind == "orb":
        m.cyl((0, 0, 2.5), 6, 2, "slate", rnd=.6, r2=4.4)
        m.ell((0, 0, 11 + g), 4.6, "glowt", gloss=2)
        m.tor((0, 0, 11 + g), 6.6, .7, "brass", rot_=(20, 15, t * 90))
    elif kind == "bell":
        m.cyl((0, 0, 2), 6, 1.5, "bark", rnd=.5)
        for k in (-1, 1):
            m.cap((k * 6, 0, 2), (k * 5, 0, 19), 1, 1, "umber", lid=("p", k))
        m.cap((-6.5, 0, 19), (6.5, 0, 19), 1.2, 1.2, "umber")
        m.cyl((g * 1.2, 0, 12), 4.6, 3.4, "brass", rnd=.8, r2=2.6, gloss=1)
    elif kind == "mask":
        m.cap((0, 1, 0), (0, 1, 10), 1.2, 1.2, "bark")
        m.ell((0, 0, 14 + g * .5), (6, 2.6, 7), "cream", gloss=1)
        for k in (-1, 1):
            m.ell((k * 2.4, -2, 15 + g * .5), (1.2, 3, 1.7), "ink", decal=True)
        m.chain([(-2.5, -2, 10.8 + g * .5), (0, -2, 10 + g * .5), (2.5, -2, 10.8 + g * .5)], .6, .6, "red", decal=True)
    elif kind == "warp":
        m.cyl((0, 0, 1), 10, .7, "patina", rnd=.5)
        for i in range(5):
            a = i * 1.2566 + .3
            m.chain([(math.cos(a) * 9, math.sin(a) * 9, 1), (math.cos(a) * 11, math.sin(a) * 11, 9), (math.cos(a) * 7, math.sin(a) * 7, 15)], 1.8, .6, "coral", lid=("c", i))
        m.ell((0, 0, 9 + g * 1.4), (2.6, 2.6, 4), "glowt", gloss=1)
    elif kind == "terminal":
        m.cyl((0, 0, 4), 7.5, 3, "slate", rnd=1, r2=6)
        m.cyl((0, 0, 15), 5.6, 8, "teal", rnd=1, gloss=1)
        m.cyl((0, 0, 15), 6.5, 4.5, "glow", rnd=.6)
        for i in range(6):
            a = i * math.pi / 3
            m.cap((math.cos(a) * 6.2, math.sin(a) * 6.2, 8), (math.cos(a) * 6.2, math.sin(a) * 6.2, 22), .7, .7, "brass", lid=("b", i))
        m.ell((0, 0, 25), (6.4, 6.4, 3.6), "teal", gloss=1)
        m.cap((0, 0, 27), (0, 0, 32), .8, .8, "brass")
        m.ell((0, 0, 32.5), 1.8 + g * .2, "glow")
        m.chain([(7, -2, 6), (11, -5, 3), (10, -9, 1)], 1.2, 1.2, "soot")
    elif kind == "board":
        for k in (-1, 1):
            m.cap((k * 8, 0, 0), (k * 8, 0, 19), 1.2, 1.2, "bark", lid=("p", k))
        m.box((0, -.5, 13), (9, .6, 5.5), "umber", rnd=.5)
        m.box((-3.6, -1.6, 13.6), (2.4, .2, 3), "cream", rnd=.1, rot_=(0, 6, 0))
        m.box((3, -1.6, 12.8), (2.6, .2, 3.2), "straw", rnd=.1, rot_=(0, -5, 0))
        m.ell((3, -2.2, 15), .7, "red")
        m.ell((-3.6, -2.2, 16), .7, "red")
    elif kind == "fire":
        for i in range(7):
            a = i * .8976
            m.ell((math.cos(a) * 6.5, math.sin(a) * 6.5, 1.4), (2.4, 2.4, 1.9), "slate", lid=("s", i))
        m.cap((-4, -2, 2), (4, 2, 3), 1.4, 1.4, "bark")
        m.cap((4, -2, 2), (-4, 2, 3), 1.4, 1.4, "bark")
        for i, (x, h) in enumerate(((-2.4, 8), (0, 13), (2.6, 9))):
            m.cap((x, 0, 4), (x + math.sin(t * 6.28 + i * 2) * 1.6, 0, h + math.sin(t * 6.28 + i) * 1.5), 2.6, .5, "glow" if i == 1 else "orange", lid=("f", i))
    elif kind == "crate":
        m.box((0, 0, 7), (6.4, 6.4, 5.6), "umber", rnd=.8)
        for k in (-1, 1):
            m.box((k * 6, -6.4, 7), (1, .8, 6.3), "sand", rnd=.3, lid=("e", k))
            m.box((0, -6.4, 7 + k * 5.5), (6, .8, 1), "sand", rnd=.3, lid=("f", k))
    return m


def whirl(t):
    """Water that turns and sinks into the ground. It fills the spot that leads down, which lies below the soles' line."""
    rows, columns = np.indices((54, 40)) + .5
    x, y = (columns - 21.2) / 14.4, (rows - 38.6) / 14.4
    away, turn = (abs(x) ** 2.4 + abs(y) ** 2.4) ** (1 / 2.4), np.arctan2(y, x)
    arms = np.cos(3 * turn + 5.5 * np.log(away + .12) + 2 * math.pi * t)
    tone = 2.6 + arms * 1.5 - 3.6 * np.clip(.42 - away, 0, 1) / .42 + (away > .8) * .7
    colours = np.array([rgb(c) for c in ("ink", "tide", "wave", "patina", "verdigris", "foam", "cream")])
    pixels = np.zeros((54, 40, 4), np.uint8)
    pixels[..., :3] = colours[np.clip(tone.round(), 0, 6).astype(int)]
    pixels[away > .93, :3] = rgb("deep")
    pixels[..., 3] = 255 * (away < 1)
    return Image.fromarray(pixels, "RGBA")


def warden(t):
    """A piece of tide that stands up. What it becomes, one learns in the fight."""
    m, a = Model().at((0, 0, 2.5), s=.92), t * 2 * math.pi
    x, top = math.sin(a) * 1.2, math.sin(a + 1) * 1.6
    for i in range(9):
        b = i * 2 * math.pi / 9 + a / 9
        m.ell((math.cos(b) * 9, math.sin(b) * 6, 3 + math.sin(a + i * 2) * .6), (4.2, 3.4, 2.2), "foam" if i % 3 == 0 else "patina", lid=("w", i))
    m.chain([(0, 0, 5), (x * .5, 1, 14), (x, 0, 23)], 9.5, 7.5, "deep", gloss=1, lid="body")
    m.ell((x, 0, 26), (8.4, 7.6, 8), "deep", gloss=1, lid="body")
    m.chain([(x, 3, 30), (top, 1, 35), (top * 1.5 + 3, -3, 37.5), (top * 1.6 + 6, -5, 35)], 5, 1.4, "teal", lid="crest")
    m.ell((top * 1.6 + 6, -5.4, 34.4), 1.7, "foam")
    m.ell((x, -5.6, 25), (6.4, 3, 5.4), "ink", lid="hood")
    for k in (-1, 1):
        m.ell((x + k * 2.8, -8.6, 25.4), (1.6, 1, 2.3), "glowt", lid=("e", k))
        m.chain([(k * 8, 0, 17), (k * 10.4, -3, 12), (k * 9, -6, 9 + math.sin(a + k))], 3, 1.8, "teal", lid=("a", k))
    return m


def things(key, kinds, ch=46, **sheet):
    cells, acts = [], []
    kw = dict(pitch=32, scale=.92, cy=(41 - 23) / .92, ss=3)
    for make, n, ticks in kinds:
        acts.append([(len(cells) + j, ticks) for j in range(n)])
        for j in range(n):
            made = make(j / n)
            cells.append(made if isinstance(made, Image.Image) else render(made, 40, 46, RAMPS, yaw=0, **kw))
    write("XmlAnim_Other", key, cells, 40, ch, 41, acts, -1, **sheet)


def rogue():
    K = [(lambda t: chest(), 1, 10), (lambda t: chest(rare=True), 1, 10), (lambda t: relic("orb", t), 8, 2), (lambda t: relic("bell", t), 8, 2),
         (lambda t: relic("mask", t), 6, 3), (lambda t: person("elder", t=t), 4, 6), (whirl, 8, 2), (warden, 8, 3),
         (lambda t: chest(1), 1, 10), (lambda t: chest(1, True), 1, 10)]
    start = [sum(n for _, n, _ in K[:i]) for i in range(len(K))]
    things("other_roguelike", K, ch=54, flat=range(start[6], start[7]), face=start[5])


def party():
    names = ["ebb", "ember", "nacre", "bolla", "marl", "pim", "sedge", "quill", "oda", "fenn", "juno", "nacre2", "tallow"]
    things_ = [((lambda n: lambda t: bolla(ph=t) if n == "bolla" else person(n, ph=t, gait=STROLL))(n), 6, 2) for n in names]
    things("party_chara", things_)


def job(j):
    k, a = j
    if k == "main":
        if a == 1:
            walker("XmlAnim_8", "chara_main_01", lambda ph, t, bl, look: bolla(ph, t, blink=bl, gait=SCURRY, look=look), 8, ticks=1, **PEOPLE)
        elif a in (5, 6):
            f = boat if a == 5 else balloon
            walker("XmlAnim_8", "chara_main_%02d" % a, lambda ph, t, bl, look: f(ph, t), 8, 72, 76, 66, 1.0, steps=6, still=True, shadow=a == 6)
        else:
            walker("XmlAnim_8", "chara_main_%02d" % a, human(MAIN[a]), 8, ticks=1, **PEOPLE)
    elif k == "varnek":
        walker("XmlAnim_8", "chara_varnek_%02d" % a, lambda ph, t, bl, look: varnek(a, ph, sway=math.sin(t * 6.28) * .8, gait=STAMP), 8, 64, 72, 64, 1.0, steps=8, ticks=1)
    elif k == "four":
        if a not in NAMED:
            CAST[a] = townsfolk(sum(map(ord, a)) * 13 + int(a[-2:]))
        name = NAMED.get(a, a)
        joins = name in JOINERS
        walker("XmlAnim_4", "chara_" + a, human(name, RUN if joins else STROLL), 4, ticks=1 if joins else 2, **PEOPLE)
    elif k == "actor":
        actor(a)
    elif k == "rogue":
        rogue()
    elif k == "party":
        party()
    elif k == "obj":
        things("obj_%02d" % a, [[(lambda t: relic("terminal", t), 6, 3)], [(lambda t: relic("warp", t), 8, 2)], [(lambda t: relic("board", t), 1, 10)],
                                [(lambda t: relic("fire", t), 6, 2)], [(lambda t: relic("crate", t), 1, 10), (lambda t: chest(), 1, 10), (lambda t: chest(1), 1, 10)]][a])


if __name__ == "__main__":
    jobs = [("varnek", i) for i in range(9)] + [("main", i) for i in range(9)] + [("rogue", 0), ("party", 0)]
    jobs += [("actor", i) for i in range(15)] + [("obj", i) for i in range(5)]
    jobs += [("four", "mob_%02d" % i) for i in range(26)] + [("four", "npc_%02d" % i) for i in range(36)]
    if len(sys.argv) > 1:
        jobs = [j for j in jobs if j[0] in sys.argv[1:]]
    with Pool() as p:
        p.map(job, jobs, chunksize=1)
