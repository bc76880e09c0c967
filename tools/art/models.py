"""The clay models of the game: people, Varnek, vehicles and their materials."""
import math
from clay import Model

RAMPS = {
    "skin0": ["a8553f", "d98a62", "f0b48a", "fbd8b4"],
    "skin1": ["7a3f30", "a9643f", "cf8d5c", "e8b684"],
    "skin2": ["4a2a28", "6f4233", "95603f", "bd8757"],
    "skin3": ["9a5a5a", "d99383", "f4c3a8", "fbe3cf"],
    "ink": ["1b1426", "1b1426", "2b2140"], "soot": ["1b1426", "2b2140", "38262b", "5a3d33"],
    "bark": ["38262b", "5a3d33", "7a5540", "9a7250"], "umber": ["5a3d33", "86603f", "a97c50", "cba070"],
    "sand": ["86603f", "b98f62", "e5c690", "f6e6bd"], "cream": ["9a8f8a", "d3c3a4", "f0e6c6", "f6f6df"],
    "white": ["8f8fa6", "c4c3cc", "ececdf", "ffffff"],
    "red": ["4d1f33", "7d2f35", "b34a3a", "d9703f"], "coral": ["7d2f35", "b8504f", "e8776b", "f7a78a"],
    "orange": ["7d2f35", "b8552f", "e5873f", "f7b45e"], "amber": ["86502f", "c97f33", "f0a848", "fbd577"],
    "straw": ["a97c3c", "d9ad55", "f5d67a", "fdf0b0"], "copper": ["4d2430", "8f4233", "c8693f", "ef9d5f"],
    "brass": ["5a3d2a", "94692f", "cf9d42", "f5d67a"], "teal": ["14343f", "1f5a62", "3a8c82", "6fbf9f"],
    "deep": ["10222f", "14343f", "1f5a62", "2f7a78"], "patina": ["1f5a62", "3a8c82", "6fbf9f", "b9e6c4"],
    "foam": ["3a8c82", "7fbfae", "b9e6c4", "e8f8e0"], "blue": ["222a55", "2d4a7c", "4a7db5", "86b8d8"],
    "sky": ["2d4a7c", "4a7db5", "86b8d8", "c4e2ea"], "navy": ["1b1426", "232a4c", "2d4a7c", "45699c"],
    "plum": ["2b2140", "45315c", "6b3f6b", "94608a"], "rose": ["45315c", "86406b", "b8507a", "e08598"],
    "lilac": ["45315c", "6f5a92", "a18cbc", "d3c3dc"], "moss": ["2a3c30", "3f5a34", "6f8a3c", "a9b84f"],
    "sprout": ["3f5a34", "6f8a3c", "a9b84f", "dcdc7c"], "slate": ["2b2b40", "45475c", "6a6c82", "9a97a0"],
    "iron": ["1f1d33", "3a3c52", "5d5f74", "8f90a0"], "bone": ["7a6a60", "b8a58a", "e5d8b4", "fbf6dc"],
    "glow": ["e5873f", "f7bf5e", "fbe08a", "ffffe6"], "glowt": ["3a8c82", "6fbf9f", "b9e6c4", "f4ffe8"],
    "glowr": ["b34a3a", "e8776b", "f7a78a", "ffe6cf"], "eyew": ["d8d0d0", "ffffff", "ffffff"],
}


class Gait:
    """How somebody goes: in how many pictures, how far feet reach and rise, how far he leans and swings his arms."""

    def __init__(self, steps, reach, lift, lean, arms=0, pixel=1.19, rises=(0, 0, 1)):
        self.steps, self.reach, self.lift, self.lean, self.arms = steps, reach, lift, lean, arms
        self.pixel, self.rises = pixel, rises

    def foot(self, p):
        """How far ahead of the hip it is, from 1 to -1, and how high. On the ground it keeps pace with the ground."""
        p, down = p % 1, .5 - 1 / self.steps
        if p < down + .01:
            return 1 - 2 * p / down, 0
        a = (p - down) / (1 - down) * math.pi
        return -math.cos(a), math.sin(a)

    def rise(self, p):
        """Whole pixels, so that heads don't flicker."""
        return self.rises[round(p * self.steps) % len(self.rises)] * self.pixel


class Amble(Gait):
    """Legs and arms like pendulums, for pictures that stand still."""

    def __init__(self, reach, lift, arms=0, bob=1.0, late=0.0):
        super().__init__(0, reach, lift, 0, arms)
        self.bob, self.late = bob, late

    def foot(self, p):
        return math.sin(p * 2 * math.pi), max(0, math.cos(p * 2 * math.pi))

    def rise(self, p):
        return abs(math.cos((p - self.late) * 2 * math.pi)) * self.bob


AMBLE = Amble(3.7, 2.2, 3.6)
TRUNDLE = Amble(5, 3.2, bob=1.5, late=.25)
WADDLE = Amble(3, 2, 3, bob=1.1)
RUN = Gait(6, 7.5, 4, 10, 5)
STROLL = Gait(6, 6, 2.6, 4, 3.6)
STAMP = Gait(8, 10, 4.5, 5, pixel=1.095, rises=(1, 0, 1, 2))
SCURRY = Gait(6, 6.5, 3, 0, 4)


def leg(m, hip, side, r, mat, foot, fmat, ahead=0.0, fz=0.0):
    """One machine leg with its foot ahead of the hip and above the ground."""
    fy = -ahead
    h = (hip[0] * side, hip[1], hip[2])
    k = ((hip[0] + 1.5) * side, hip[1] - 2 + fy * .5, hip[2] * .5 + fz * .7)
    f = ((hip[0] + .8) * side, fy, 2.5 + fz)
    m.cap(h, k, r, r * .9, mat)
    m.cap(k, f, r * .8, r * .75, "iron")
    m.ell(k, r * 1.2, "brass", gloss=1)
    m.ell((f[0], f[1] - 1.2, f[2] - .6), foot, fmat)


VARNEK = [  # body, bands, arms, glow, kind
    dict(c="teal", b="copper", a="copper", g="glow", k="bell"),
    dict(c="red", b="brass", a="iron", g="glow", k="kiln"),
    dict(c="cream", b="teal", a="copper", g="glowt", k="shell"),
    dict(c="blue", b="brass", a="navy", g="glow", k="bell"),
    dict(c="moss", b="copper", a="bark", g="glow", k="crab"),
    dict(c="plum", b="brass", a="iron", g="glowr", k="kiln"),
    dict(c="amber", b="red", a="iron", g="glowt", k="shell"),
    dict(c="slate", b="coral", a="slate", g="glowr", k="crab"),
    dict(c="deep", b="straw", a="brass", g="glowt", k="bell"),
]


def varnek(n, ph=None, sway=0.0, arm=0.0, rider=None, flag=True, armed=True, gait=TRUNDLE):
    """A riding machine, about 40 wide and 46 high; ph is the walk phase. One that isn't armed has a free mount for a gun."""
    v = VARNEK[n]
    c, b, A, g, kind = v["c"], v["b"], v["a"], v["g"], v["k"]
    m = Model()
    walk = ph is not None
    p = ph or 0.0
    bob = gait.rise(p) if walk else sway
    for s in (-1, 1):
        ahead, up = gait.foot(p + (s > 0) / 2) if walk else (0, 0)
        leg(m, (7.5, 0, 15 + bob), s, 3.0, A, (4.6, 6, 2.4), b, ahead * gait.reach, up * gait.lift)
        if kind == "crab":
            ahead, up = gait.foot(p + (s < 0) / 2) if walk else (0, 0)
            leg(m, (12, 4, 14 + bob), s, 2.0, A, (3, 3.5, 2), b, ahead * gait.reach * .8, up * gait.lift * .8)
    z = 15 + bob
    m.turn((0, 0, z), (gait.lean if walk else 0, 0, 0))
    m.ell((0, 0, z), (9, 8, 4), "iron")
    if kind == "bell":
        m.cyl((0, 0, z + 10), 12.5, 7, c, rnd=2, r2=10.5, gloss=1)
        m.ell((0, 0, z + 18), (11.6, 11.6, 8), c, gloss=1)
        m.tor((0, 0, z + 4.5), 13.2, 1.7, b, gloss=1)
        m.tor((0, 0, z + 17), 11.8, 1.2, b, gloss=1)
        ez, er, ey = z + 11.5, 5.6, -14.2
    elif kind == "kiln":
        m.ell((0, 0, z + 10), (13.5, 12.5, 11.5), c, gloss=1)
        m.cyl((0, 0, z + 20), 7, 3, c, rnd=1, r2=5.5)
        m.tor((0, 0, z + 10), 13.0, 1.5, b, rot_=(0, 0, 0), gloss=1)
        m.tor((0, 0, z + 20), 7.2, 1.2, b, gloss=1)
        ez, er, ey = z + 11, 5.4, -12.8
    elif kind == "shell":
        m.ell((0, 1, z + 9), (14, 14, 10.5), c, gloss=1)
        for i in range(5):
            a = (i - 2) * .5
            m.cap((math.sin(a) * 4, 4, z + 19), (math.sin(a) * 14.5, 6 + 2 * math.cos(a), z + 6), 2.6, 1.8, c if i % 2 else b, gloss=1)
        m.tor((0, 0, z + 4), 12.6, 1.6, b, gloss=1)
        ez, er, ey = z + 9.5, 5.2, -13.2
    else:
        m.ell((0, 0, z + 8), (16, 12, 8.5), c, gloss=1)
        m.ell((0, 2, z + 14), (10, 8.5, 6), b, gloss=1)
        for s in (-1, 1):
            m.cap((s * 6, -7, z + 13), (s * 8, -10, z + 20), 1.2, 1.0, A)
            m.ell((s * 8, -10.4, z + 21), 2.6, g)
        ez, er, ey = z + 8, 4.8, -12.2
    # the porthole
    m.tor((0, ey, ez), er, 1.7, b, rot_=(90, 0, 0), gloss=1)
    m.ell((0, ey + .6, ez), (er, 1.5, er), g)
    m.box((0, ey - .9, ez), (.55, .5, er), b, rnd=.1)
    for i in range(6):
        a = i * math.pi / 3 + .5
        m.ell((math.cos(a) * (er + .1), ey - 1.4, ez + math.sin(a) * (er + .1)), .8, "straw", lid="rivet")
    # arms: a claw and a harpoon gun
    for s in (-1, 1):
        sh = (s * 13.5, -1, z + 12)
        el = (s * 18.5, -3 - arm * 3, z + 6 + (math.sin(p * 6.283) * s if walk else 0))
        hd = (s * 17.5, -10 - arm * 4, z + 2 + arm * 6)
        m.ell(sh, 4.4, b, gloss=1)
        m.cap(sh, el, 2.4, 2.2, A)
        m.ell(el, 3.0, "iron")
        m.cap(el, hd, 2.6, 3.2, A)
        if s < 0:
            for t in (-1, 1):
                m.chain([hd, (hd[0] + t * 3.6, hd[1] - 3, hd[2]), (hd[0] + t * 1.2, hd[1] - 7, hd[2] - .5)], 1.9, .9, "iron")
        elif not armed:
            m.mount = hd
            m.tor((hd[0], hd[1] - 2, hd[2]), 2.4, 1.2, b, rot_=(90, 0, 0), gloss=1)
        else:
            m.cyl((hd[0], hd[1] - 3, hd[2]), 2.9, 4.5, "iron", rot_=(90, 0, 0))
            m.tor((hd[0], hd[1] - 7.5, hd[2]), 2.7, .9, b, rot_=(90, 0, 0))
            m.ell((hd[0], hd[1] - 8.2, hd[2]), (1.9, .7, 1.9), "ink")
    top = {"bell": z + 25.5, "kiln": z + 24, "shell": z + 19, "crab": z + 20}[kind]
    # boiler pipe at the back, with a banked fire
    m.cap((-6, 9, z + 10), (-7, 11, top + 4), 2.2, 2.0, "iron")
    m.tor((-7, 11, top + 4.5), 2.2, .9, b)
    m.ell((-7, 11, top + 4.6), (1.7, 1.7, .9), g)
    # saddle with its rail
    m.cyl((0, 1, top), 6.2, .9, "bark", rnd=.6)
    if flag:
        m.cap((7, 8, top - 2), (8, 9, top + 13), .7, .5, "bark")
        m.chain([(8, 9, top + 12), (12, 11 + math.sin(p * 6.28) * 1.5, top + 11.4), (17, 12, top + 9.5)], 1.7, .5, "coral")
        m.chain([(8, 9, top + 10), (12, 11 + math.sin(p * 6.28) * 1.5, top + 9.4), (15, 12, top + 8.5)], 1.5, .5, "coral")
    if rider is not None:
        rider(m, (0, 1, top + 1))
    return m


FLAT = {"eye": ["1b1426"], "shine": ["ffffff"], "lip": ["8f3a3a"], "mouth": ["5a2230"], "blushA": ["e8876b"], "blushB": ["a8553f"],
        "irisB": ["4a7db5"], "irisR": ["d9703f"], "irisG": ["3a8c82"], "irisP": ["94608a"], "irisY": ["c99a3c"], "irisK": ["5a3d33"],
        "tooth": ["f6f6df"], "brow": ["38262b"], "glass": ["b9e6c4"], "clearW": ["ffffff"]}
RAMPS.update(FLAT)

CAST = {
    "ebb": dict(skin="skin0", hair="navy", hs="messy", iris="irisB", top="straw", legs="navy", shoe="red", coat=5.5, scarf="teal",
                extra=["lantern", "hood"]),
    "ember": dict(skin="skin3", hair="orange", hs="flame", iris="irisG", top="white", legs="plum", shoe="bark", coat=3.5, apron="copper",
                  extra=["goggles", "glove"], sleeve="white"),
    "nacre": dict(skin="skin2", hair="white", hs="braid", iris="irisY", top="patina", legs="deep", shoe="sand", coat=7.5, scarf="coral",
                  extra=["shellpin", "shoulder"], sleeve="patina"),
    "sedge": dict(skin="skin1", hair="moss", hs="short", iris="irisR", top="red", legs="soot", shoe="soot", coat=8, scarf="slate",
                  extra=["patch", "spear"], tall=1.5),
    "marl": dict(skin="skin3", hair="white", hs="bald", iris="irisB", top="navy", legs="slate", shoe="soot", coat=6.5, wide=1.25,
                 extra=["captain", "beard", "buttons"]),
    "pim": dict(skin="skin1", hair="bark", hs="bob", iris="irisK", top="sprout", legs="umber", shoe="copper", coat=4, tall=-2.5,
                extra=["pot", "strap"]),
    "quill": dict(skin="skin0", hair="plum", hs="long", iris="irisP", top="lilac", legs="plum", shoe="soot", coat=9, scarf="cream",
                  extra=["glasses", "book"]),
    "oda": dict(skin="skin2", hair="soot", hs="bun", iris="irisK", top="orange", legs="red", shoe="bark", coat=8.5, wide=1.22, apron="cream",
                extra=["band"], skirt=1),
    "fenn": dict(skin="skin1", hair="umber", hs="short", iris="irisG", top="blue", legs="umber", shoe="sand", coat=5,
                 extra=["straw", "rod"], scarf="sand"),
    "juno": dict(skin="skin3", hair="rose", hs="twin", iris="irisP", top="rose", legs="cream", shoe="amber", coat=8, scarf="amber",
                 extra=["ribbon"], skirt=1),
    "tallow": dict(skin="skin0", hair="bone", hs="bald", iris="irisK", top="cream", legs="sand", shoe="umber", coat=9.5, scarf="amber",
                   extra=["candle"], skirt=1, tall=1),
    "kilnman": dict(skin="skin1", hair="soot", hs="bald", iris="irisK", top="umber", legs="soot", shoe="soot", coat=4, apron="soot",
                    extra=["beardK"], wide=1.18),
    "aunt": dict(skin="skin0", hair="slate", hs="bun", iris="irisB", top="plum", legs="plum", shoe="soot", coat=9, apron="foam", skirt=1, extra=[]),
    "girl": dict(skin="skin1", hair="copper", hs="twin", iris="irisG", top="teal", legs="cream", shoe="red", coat=7, skirt=1, tall=-3, extra=["ribbon"]),
    "lad": dict(skin="skin3", hair="amber", hs="messy", iris="irisB", top="coral", legs="navy", shoe="bark", coat=4, tall=-3, extra=[]),
    "sailor": dict(skin="skin2", hair="soot", hs="short", iris="irisK", top="white", legs="blue", shoe="soot", coat=3.5, scarf="red", extra=["band"]),
    "diver": dict(skin="skin0", hair="teal", hs="bob", iris="irisG", top="copper", legs="deep", shoe="iron", coat=4, extra=["goggles", "strap"]),
    "elder": dict(skin="skin3", hair="white", hs="bald", iris="irisP", top="moss", legs="moss", shoe="umber", coat=9.5, skirt=1, tall=-1.5,
                  extra=["beard", "cane"]),
    "merchant": dict(skin="skin1", hair="plum", hs="short", iris="irisY", top="amber", legs="red", shoe="soot", coat=8, wide=1.15, scarf="rose",
                     extra=["turban", "pack"]),
    "guard": dict(skin="skin0", hair="umber", hs="short", iris="irisB", top="iron", legs="navy", shoe="iron", coat=5, scarf="blue",
                  extra=["helm", "spear"]),
}


def hair(m, s, hs, z, hi, wind=0.0):
    h = s["hair"]
    if hs == "bald":
        return
    cap = dict(lid="hair")
    if {"pot", "straw", "helm", "turban"} & set(s["extra"]):  # only what shows under a hat
        m.ell((0, 2.2, z - 1), (7.7, 6.4, 6.6), h, clip=[(0, -1, 0, 1.6), (0, 0, 1, 4)], **cap)
        for x in (-5.2, -2.4, 1.4, 5):
            m.chain([(x * .9, -6.2, z + 4.6), (x * 1.08, -7, z + 2.8)], 1.5, .5, h, lid=("fr", x))
        for t in (-1, 1):
            m.chain([(t * 7, -2, z + 3), (t * 7.4, -2.8, z), (t * 6.8, -3.2, z - 3.6)], 1.7, .6, h, lid=("side", t))
        return
    m.ell((0, 1.1, z + 1.4), (8.1, 7.6, 7.3), h, clip=[(0, -1, -.55, 1.3)], **cap)
    m.ell((0, 2.8, z - .6), (7.9, 6.2, 6.6), h, clip=[(0, -1, 0, 1.6)], **cap)
    for x, l in ((-5.6, 3.2), (-3.0, 3.6), (-.2, 2.9), (2.6, 3.8), (5.4, 3.4)):  # the fringe
        l = l if hi else l * .45
        m.chain([(x * .45, -3.6, z + 7.6), (x * .85, -6.7, z + 5.6), (x * 1.05 + .5, -7.2, z + 5.9 - l)], 2.3, .6, h, lid=("fr", x))
    for t in (-1, 1):
        m.chain([(t * 6.2, -2.5, z + 5), (t * 7.7, -3.2, z + 1), (t * 6.9, -3.6, z - 3.6)], 1.9, .6, h, lid=("side", t))
    if hs == "messy":
        for x, y, q in ((-5, 2, 9.5), (0, 4, 11.2), (5, 1, 9.8), (-2.5, -2, 10.6), (3.2, -3, 10.2), (7.5, 4, 6), (-7.6, 4, 5.5), (0, 9, 3), (-4, 8, -.5), (4, 8, -.5)):
            k = 1.2 if q > 5 else 1.3
            m.cap((x * .6, y * .5, z + q * .45), (x * k + wind, y * k, z + q), 3.2, .5, h, lid=("t", x, q))
    elif hs == "flame":
        m.tor((0, 6, z + 7), 2.1, 1.1, "teal", rot_=(50, 0, 0))
        for a, l in ((-.5, 10), (0, 13), (.5, 10.5), (-.2, 8)):
            m.chain([(0, 6, z + 7), (a * 7 + wind, 11, z + 9.5), (a * 9 + wind * 2, 13.5, z + 5), (a * 7 + wind * 3, 13, z + 7 - l)], 3.1, .5, h, lid=("p", a))
    elif hs == "braid":
        for i in range(6):
            m.ell((2.5 + i * .35 + wind * i * .2, 7.4 + .25 * i, z - 3.2 - i * 2.5), (2.3 - i * .17, 2.0, 1.9), h, lid=("b", i))
        m.tor((4.5 + wind, 8.8, z - 17.6), 1.0, .8, "coral")
    elif hs == "long":
        for x in (-5.5, -2, 2, 5.5):
            m.chain([(x, 5, z + 2), (x * 1.15, 7.2, z - 5), (x * 1.1 + wind, 6.6, z - 13)], 3.2, 1.2, h, lid=("l", x))
    elif hs == "bun":
        m.ell((0, 5.4, z + 8.2), (3.9, 3.7, 3.5), h, lid="bun")
    elif hs == "twin":
        for t in (-1, 1):
            m.ell((t * 7.2, 2.6, z + 6.4), 3.3, h, lid=("tw", t))
            m.chain([(t * 8, 3, z + 4), (t * 10.2, 3.6, z), (t * 9.6 + wind, 3.8, z - 5)], 2.2, .7, h, lid=("tt", t))
    elif hs == "bob":
        for t in (-1, 1):
            m.chain([(t * 6, 1, z + 3), (t * 8.3, 0, z - 1), (t * 7.4, -1.5, z - 5)], 3.0, 1.4, h, lid=("bb", t))


def face(m, s, z, hi, mood="calm", blink=False):
    sk = s["skin"]
    if not hi:
        for t in (-1, 1):
            if blink:
                m.eye((t * 3.1, -6.9, z - 1.1), (1, 1), "ink")
            else:
                m.eye((t * 3.1, -6.9, z - .4), (1, 2), "ink")
        return
    D = dict(decal=True)
    for t in (-1, 1):
        m.ell((t * 4.9, -5.6, z - 3.1), (1.5, 3, .95), "blushB" if sk in ("skin1", "skin2") else "blushA", **D)
        wd = -.1 if mood == "bold" else 0
        if blink or mood == "smile":
            m.chain([(t * 1.8, -7, z - .9), (t * 3.1, -7, z - .1), (t * 4.4, -6.5, z - .9)], .34, .34, "eye", **D)
        else:
            m.ell((t * 3.1, -6.4, z - .5), (1.55, 3, 2.25), "eye", **D)
            m.ell((t * 3.0, -6.4, z - 1.1), (1.1, 3, 1.45), s["iris"], **D)
            m.ell((t * 3.05, -6.4, z - .4), (.62, 3, .95), "eye", **D)
            m.ell((t * 3.1 - .55, -6.4, z + .55), (.52, 3, .6), "shine", **D)
            m.ell((t * 3.1 + .5, -6.4, z - 1.7), (.28, 3, .3), "shine", **D)
        b = {"bold": (.55, -.25), "sad": (-.3, .5), "calm": (.1, .1), "smile": (.2, .3)}.get(mood, (.1, .1))
        m.chain([(t * 1.7, -6.8, z + 2.75 - b[0]), (t * 3.2, -6.6, z + 3.3), (t * 4.9, -5.6, z + 2.85 + b[0] - .3)], .36, .28, "brow", **D)
    if mood in ("smile", "bold"):
        m.ell((0, -6.4, z - 4.2), (1.5, 3, .95), "mouth", clip=(0, 0, 1, .15), **D)
        m.ell((0, -6.4, z - 4.35), (1.1, 3, .28), "tooth", **D)
    elif mood == "sad":
        m.chain([(-1, -6, z - 4.6), (0, -6.3, z - 4.25), (1, -6, z - 4.6)], .25, .25, "mouth", **D)
    else:
        m.chain([(-1.1, -6, z - 4.1), (0, -6.3, z - 4.45), (1.2, -6, z - 4.05)], .27, .25, "mouth", **D)
    m.ell((0, -7.55, z - 2.2), (.6, .55, .5), sk, lid="head")


def person(name, ph=None, pose="idle", t=0.0, hi=False, mood="calm", blink=False, gait=AMBLE, look=0):
    """A clay figure about 30 high. ph: walk phase, t: phase of a pose, look: how far the head is turned."""
    s = CAST[name]
    m = Model()
    ex = s["extra"]
    T, Wd = s.get("tall", 0), s.get("wide", 1.0)
    tau = 2 * math.pi
    walk = ph is not None
    feet = {k: gait.foot(ph + (k < 0) / 2) if walk else (0, 0) for k in (-1, 1)}
    swing = (feet[1][0] - feet[-1][0]) / 2
    breath = math.sin(t * tau) * .35 if pose == "idle" and not walk else 0
    dz = nod = 0.0
    hands = {k: (k * 6.6 * Wd, -1 + k * gait.arms * swing, 8.2 + abs(swing) * .8) for k in (-1, 1)}
    if pose == "wave":
        hands[1] = (8 + math.sin(t * tau) * 2, -2, 22)
    elif pose == "jump":
        dz = math.sin(t * math.pi) * 7
        hands = {k: (k * 9, -1, 17) for k in (-1, 1)}
    elif pose == "nod":
        nod = math.sin(t * math.pi) * 1.6
    elif pose == "kneel":
        dz, nod = -4, 1.6
        hands = {k: (k * 4, -5, 9) for k in (-1, 1)}
    elif pose == "gasp":
        dz = 1.2 * math.sin(t * math.pi)
        hands = {k: (k * 4.4, -7, 16) for k in (-1, 1)}
    elif pose == "strike":
        hands[1] = (5 - 6 * t, -7 - 3 * t, 18 - 8 * t)
    elif pose == "hold":
        hands = {k: (k * 3.2, -7.5, 12) for k in (-1, 1)}
    elif pose == "raise":
        hands = {k: (k * 11, 0, 21) for k in (-1, 1)}
    elif pose == "smite":
        hands[1] = (11 - 2 * t, -4 * t, 24 - 8 * t)
    wind = math.sin((ph or t) * tau) * 1.2
    top, hipz = s["top"], 7 + T * .35
    z0 = dz + breath + (gait.rise(ph) if walk else 0)
    for k in (-1, 1):
        fy, fz = -feet[k][0] * gait.reach, feet[k][1] * gait.lift
        m.cap((k * 2.7 * Wd, 0, hipz + z0), (k * 2.8 * Wd, fy, 2.4 + fz + max(0, dz)), 2.3, 2.0, s["legs"], lid=("leg", k))
        m.ell((k * 2.9 * Wd, fy - .9, 1.5 + fz + max(0, dz)), (2.4, 3.3, 1.8), s["shoe"], lid=("shoe", k))
    m.turn((0, 0, hipz + z0), (gait.lean if walk else 0, 0, 0))
    z = z0 + T * .8
    ct = s["coat"]
    m.cyl((0, 0, 11.2 + z - ct * .22), 5.3 * Wd + ct * .17, 3.0 + ct * .3, top, rnd=.8, r2=3.9 * Wd, lid="coat")
    if s.get("apron"):
        m.box((0, -6, 10.9 + z), (3.4 * Wd, 4.4, 4.9), s["apron"], rnd=.3, decal=True)
    if not s.get("skirt") and not s.get("apron"):
        m.box((0, -5, 6 + z), (.35, 5, 9), "soot" if hi else "bark", rnd=.1, decal=True)
    m.tor((0, 0, 10.2 + z), 5.0 * Wd, .75, "bark" if top != "bark" else "sand", lid="belt")
    if hi and not s.get("apron"):
        for i in range(3):
            m.ell((1.5, -6 * Wd, 14 + z - i * 2.6), (.55, 3, .55), "brass", decal=True)
        for k in (-1, 1):
            m.chain([(k * 2.2, -6, 8.2 + z), (k * 4.4, -5, 8.6 + z)], .22, .22, "soot", decal=True)
            m.chain([(k * 3.4, -6, 16.5 + z), (k * .8, -6, 13.4 + z)], .25, .25, "soot", decal=True)
    for k in (-1, 1):
        sh = (k * 4.4 * Wd, 0, 14.8 + z)
        hd = np_add(hands[k], (0, 0, z))
        el = ((sh[0] + hd[0]) / 2 + k * .9, (sh[1] + hd[1]) / 2 + .8, (sh[2] + hd[2]) / 2)
        m.chain([sh, el, hd], 1.95, 1.75, s.get("sleeve", top), lid=("arm", k))
        big = "glove" in ex and k > 0
        m.ell(hd, 2.3 if big else 1.7, "bark" if big else s["skin"], lid=("hand", k))
        if big:
            m.tor((hd[0], hd[1], hd[2] + 1.6), 1.8, .6, "brass")
    if s.get("scarf"):
        m.tor((0, -.2, 16 + z), 4.1, 1.55, s["scarf"], lid="scarf")
        if not s.get("skirt"):
            m.chain([(2, 3.5, 16 + z), (3 + wind, 6.5, 14 + z), (3 + wind * 2, 9 + abs(swing), 11.5 + z)], 1.6, .8, s["scarf"], lid="scarf2")
    carried(m, s, hands, z, z0)
    hz = 21.8 + z - nod
    m.turn((0, 0, hz), (-gait.lean if walk else 0, 0, 0)).turn((0, 0, hz), (0, 0, look))
    m.o = m.o + m.R @ (0, -nod * .8, 0)
    m.ell((0, 0, hz), (7.5, 7.0, 7.0), s["skin"], lid="head")
    m.ell((0, -1.0, hz - 2.6), (6.3, 5.8, 4.5), s["skin"], lid="head")
    for k in (-1, 1):
        m.ell((k * 7.4, .3, hz - 1), (1.2, 1.5, 1.9), s["skin"], lid=("ear", k))
    loose = not walk or gait is AMBLE or s["hs"] in ("flame", "braid", "long", "twin")
    hair(m, s, s["hs"], hz, hi, wind * .6 if loose else 0)
    face(m, s, hz, hi, mood, blink)
    headgear(m, s, hz)
    m.at()
    return m


def carried(m, s, hands, z, z0):
    """What people have on them, by which one knows them at a glance."""
    ex, top, T, Wd = s["extra"], s["top"], s.get("tall", 0), s.get("wide", 1.0)
    if "hood" in ex:
        m.ell((0, 6.5, 16.5 + z), (5.6, 3.6, 3.4), top, lid="hood")
    if "lantern" in ex:
        l = np_add(hands[-1], (0, 0, z + 3)) if hands[-1][2] > 20 else (-6.2 * Wd, -3.4, 6.4 + z0 + T)
        m.cyl(l, 1.7, 1.5, "glow", rnd=.3)
        m.cyl((l[0], l[1], l[2] + 2.3), 1.9, .4, "copper", rnd=.3)
        m.cyl((l[0], l[1], l[2] - 2.1), 1.9, .3, "copper", rnd=.3)
    if "shoulder" in ex:
        m.ell((5.4, 0, 15.6 + z), (3.5, 3.6, 2.8), "bone", gloss=1)
        m.tor((5.4, 0, 14.6 + z), 3.2, .6, "coral")
    if "spear" in ex:
        m.cap(np_add(hands[-1], (0, -1, z - 8)), np_add(hands[-1], (0, -1, z + 19)), .7, .7, "umber", lid="pole")
        m.cap(np_add(hands[-1], (0, -1, z + 19)), np_add(hands[-1], (0, -1, z + 25)), 1.6, .3, "slate", lid="tip")
    if "buttons" in ex:
        for i in range(3):
            m.ell((1.7, -5.8 * Wd, 13 + z - i * 2.5), .7, "brass")
    if "strap" in ex:
        m.chain([(-4.5, -3.5, 15.5 + z), (0, -5.9 * Wd, 12 + z), (4.8, -3.8, 9 + z)], .8, .8, "bark", lid="strap")
    if "book" in ex:
        m.box(np_add(hands[-1], (0, -1.5, z)), (2.4, .9, 3), "teal", rnd=.3, rot_=(0, 12, 0))
        m.box(np_add(hands[-1], (.5, -1.3, z)), (2.3, .6, 2.7), "cream", rnd=.1, rot_=(0, 12, 0))
    if "rod" in ex:
        m.cap(np_add(hands[-1], (0, 0, z - 5)), np_add(hands[-1], (-3, 8, z + 24)), .7, .4, "umber", lid="rod")
    if "candle" in ex:
        m.cyl(np_add(hands[1], (0, -1.2, z + 2)), 1.2, 2.2, "white", rnd=.3)
        m.ell(np_add(hands[1], (0, -1.2, z + 6)), (1, 1, 1.7), "glow")
    if "cane" in ex:
        m.cap(np_add(hands[1], (0, -2, z - 8)), np_add(hands[1], (0, -2, z + 4)), .8, .8, "umber", lid="cane")
        m.ell(np_add(hands[1], (0, -2, z + 5)), 1.5, "glowt")
    if "pack" in ex:
        m.box((0, 7.5, 13 + z), (5, 2.6, 5.5), "umber", rnd=1.4)
        m.cap((-5.5, 7.5, 20 + z), (5.5, 7.5, 20 + z), 1.9, 1.9, "teal")


def headgear(m, s, hz):
    ex, top = s["extra"], s["top"]
    if "goggles" in ex:
        m.tor((0, .4, hz + 4.2), 7.6, .8, "bark", rot_=(14, 0, 0))
        for k in (-1, 1):
            m.cyl((k * 2.7, -7.4, hz + 5.9), 2.1, .7, "brass", rnd=.4, rot_=(62, 0, 0))
            m.ell((k * 2.7, -8.2, hz + 6.3), (1.5, .6, 1.5), "glowt")
    if "shellpin" in ex:
        for i in range(4):
            m.chain([(6.4, -3, hz + 4.5), (7.3 + i * .7, -4.6 + i * 1.1, hz + 8.5 - i * .9)], 1.0, 1.3, "coral", lid=("pin", i))
    if "patch" in ex:
        m.ell((3.1, -6.6, hz - .3), (2.0, 1.1, 2.0), "soot", lid="patch")
        m.tor((0, .2, hz + .9), 7.5, .5, "soot", rot_=(0, -22, 0), lid="patch")
    if "captain" in ex:
        m.cyl((0, .6, hz + 6.2), 6.4, 1.6, "white", rnd=.8, r2=7.8)
        m.tor((0, .4, hz + 4.4), 7.0, 1.0, "navy")
        m.ell((0, -6.6, hz + 3.9), (5, 3.6, .9), "soot", rot_=(14, 0, 0))
        m.ell((0, -8, hz + 6.1), (1.5, .8, 1.4), "brass")
    if "beard" in ex or "beardK" in ex:
        b = "white" if "beard" in ex else "soot"
        for x, l in ((-4.5, 5), (-2.4, 7), (0, 8.4), (2.4, 7), (4.5, 5)):
            m.chain([(x * 1.25, -4, hz - 2.6), (x, -7.2, hz - 4.5), (x * .7, -6.6, hz - 3 - l)], 1.9, .7, b, lid=("bd", x))
        for k in (-1, 1):
            m.cap((k * .6, -7.6, hz - 3.1), (k * 3.6, -7, hz - 3.7), 1.1, .5, b, lid=("mu", k))
            m.ell((k * 7, 1, hz + .5), (1.8, 3, 2.6), b)
    if "pot" in ex:
        m.ell((0, .4, hz + 2.2), (9, 8.6, 7.2), "slate", clip=(0, 0, -1, -.8), gloss=1)
        m.tor((0, .4, hz + 3.2), 8.8, .8, "slate")
        m.cap((7, 4, hz + 5), (13, 8, hz + 5), 1, .9, "umber")
    if "glasses" in ex:
        for k in (-1, 1):
            m.tor((k * 3.1, -7.5, hz - .5), 2.3, .32, "brass", rot_=(90, 0, 0), lid="gl")
        m.cap((-.8, -7.9, hz - .3), (.8, -7.9, hz - .3), .3, .3, "brass", lid="gl")
    if "band" in ex:
        m.tor((0, .4, hz + 3.6), 7.7, 1.0, "red" if top != "orange" else "teal", rot_=(10, 0, 0))
    if "straw" in ex:
        m.cyl((0, .4, hz + 4.6), 11.5, .3, "straw", rnd=.5, r2=11)
        m.ell((0, .4, hz + 5.4), (7, 6.8, 4.8), "straw")
        m.tor((0, .4, hz + 5.9), 6.9, .8, "coral")
    if "ribbon" in ex:
        for k in (-1, 1):
            m.ell((k * 2.1, -5.5, hz + 8.1), (2.0, 1, 1.4), "amber" if top == "rose" else "red", rot_=(0, k * 25, 0))
    if "candle" in ex:
        m.ell((0, .5, hz + 1.5), (7.9, 7.4, 7), "bone", clip=[(0, -1, -.3, -2.2)])
    if "turban" in ex:
        for i, r in enumerate((7.9, 7.2, 5.6)):
            m.tor((0, .6, hz + 4 + i * 2.2), r - 1.8, 2.3, "rose" if i % 2 == 0 else "plum", rot_=(0, 8 - 14 * (i % 2), 0), lid=("tu", i))
        m.ell((0, -7.4, hz + 5), 1.3, "glowt")
    if "helm" in ex:
        m.ell((0, .5, hz + 2.0), (8.5, 8.1, 7.0), "iron", clip=(0, 0, -1, -1.2), gloss=1)
        m.cap((0, -3, hz + 8), (0, 6, hz + 7), 1.3, 1.6, "blue")


def np_add(a, b):
    return tuple(x + y for x, y in zip(a, b))


def bolla(ph=None, t=0.0, hi=False, mood="calm", blink=False, arm=0, gait=WADDLE, look=0):
    """The harbour buoy that learned to walk. Its whole body looks aside."""
    m = Model()
    tau = 2 * math.pi
    walk = ph is not None
    feet = {k: gait.foot(ph + (k < 0) / 2) if walk else (0, 0) for k in (-1, 1)}
    swing = (feet[1][0] - feet[-1][0]) / 2
    bob = gait.rise(ph) if walk else math.sin(t * tau) * .3
    for k in (-1, 1):
        fy, fz = -feet[k][0] * gait.reach, feet[k][1] * gait.lift
        m.cap((k * 3.8, 0, 7 + bob), (k * 4, fy, 2.5 + fz), 1.7, 1.6, "iron", lid=("leg", k))
        m.ell((k * 4, fy - .8, 1.6 + fz), (3, 3.8, 1.9), "brass", lid=("ft", k))
    m.turn((0, 0, 0), (0, swing * 6, 0)).turn((0, 0, 0), (0, 0, look)).turn((0, 0, 7 + bob), (gait.lean if walk else 0, 0, 0))
    z = 13.5 + bob
    m.ell((0, 0, z), (9.6, 8.8, 7.8), "red", gloss=1, lid="body")
    m.ell((0, 0, z), (10.4, 9.6, 2.1), "cream", decal=True)
    m.tor((0, 0, z - 3), 8.9, 1.1, "iron")
    m.cyl((0, 0, z + 9.5), 5.2, 3.6, "cream", rnd=.8, r2=3.3, lid="neck")
    m.tor((0, 0, z + 6.4), 5.6, 1.0, "brass", gloss=1)
    for i in range(4):
        b = i * math.pi / 2 + .78
        m.cap((math.cos(b) * 3.6, math.sin(b) * 3.6, z + 13), (math.cos(b) * 2.6, math.sin(b) * 2.6, z + 17.5), .6, .6, "iron", lid="cage")
    m.ell((0, 0, z + 15.2), (2.5, 2.5, 2.6), "glow")
    m.cyl((0, 0, z + 18.4), 3.3, .7, "red", rnd=.5, r2=1.4)
    for k in (-1, 1):
        h = (k * 11, -3 + swing * gait.arms * k, z - 3 + (arm * 12 if k > 0 else 0))
        m.chain([(k * 8.8, 0, z + 1.5), (k * 11.4, 0, z - .5 + (arm * 6 if k > 0 else 0)), h], 1.4, 1.3, "iron", lid=("arm", k))
        m.ell(h, 2.3, "brass", gloss=1)
    e = 4 if hi else 0
    for k in (-1, 1):
        m.tor((k * 3.5, -8.3, z + 2.6), 2.2, .8, "brass", rot_=(78, 0, 0), lid=("eye", k))
        m.ell((k * 3.5, -8.1, z + 2.6), (2.1, 1.1, 2.1), "eye" if not blink else "brass", lid=("ey", k))
        if hi and not blink:
            m.ell((k * 3.5 - .3, -8.9, z + 2.7), (1.2, 1, 1.3), "glowt", decal=True)
            m.ell((k * 3.5 - .6, -8.9, z + 3.3), (.5, 1, .5), "shine", decal=True)
        elif not blink:
            m.eye((k * 3.5, -9.4, z + 3), (1, 1), "foam")
    m.at()
    return m


CAST["ebb2"] = dict(CAST["ebb"], top="navy", scarf="amber", legs="slate", extra=["lantern", "buttons"])
CAST["ember2"] = dict(CAST["ember"], top="red", sleeve="red", apron=None, coat=7.5, scarf="teal")
CAST["nacre2"] = dict(CAST["nacre"], top="lilac", scarf="foam", sleeve="lilac")


def townsfolk(n):
    """A steady stream of people who are all a little different."""
    import random
    r = random.Random(n * 7 + 3)
    base = r.choice(["kilnman", "aunt", "girl", "lad", "sailor", "diver", "elder", "merchant", "guard", "oda", "fenn"])
    s = dict(CAST[base])
    s["skin"] = r.choice(["skin0", "skin1", "skin2", "skin3"])
    s["hair"] = r.choice(["soot", "bark", "umber", "copper", "amber", "slate", "plum", "navy", "teal"]) if base != "elder" else "white"
    s["top"] = r.choice(["teal", "red", "blue", "moss", "plum", "amber", "patina", "coral", "slate", "lilac", "sand"])
    if s.get("scarf"):
        s["scarf"] = r.choice(["amber", "teal", "red", "cream", "blue"])
    if base in ("aunt", "girl"):
        s["hs"] = r.choice(["bun", "long", "twin", "bob", "braid"])
    if base in ("sailor", "guard", "lad"):
        s["hs"] = r.choice(["short", "messy", "bob"])
    return s


def boat(ph=0.0, t=0.0):
    """The wheeled boat: it rolls on the sea bed and floats where there is water."""
    m = Model()
    b = math.sin(t * 2 * math.pi) * .6
    for y in (-9, 9):
        for k in (-1, 1):
            m.cyl((k * 10, y, 5), 4.6, 1.0, "bark", rnd=.5, rot_=(0, 90, 0))
            m.cyl((k * 11.2, y, 5), 1.6, .6, "brass", rnd=.4, rot_=(0, 90, 0))
            for i in range(3):
                a = t * math.pi * 2 / 3 + i * math.pi / 3
                m.cap((k * 11.4, y + math.cos(a) * 3.6, 5 + math.sin(a) * 3.6), (k * 11.4, y - math.cos(a) * 3.6, 5 - math.sin(a) * 3.6), .5, .5, "sand", lid="spoke")
    m.ell((0, 0, 13 + b), (10.5, 20, 8.5), "teal", clip=(0, 0, 1, 1), gloss=1, lid="hull")
    m.ell((0, 0, 13.2 + b), (9, 18, 3), "umber", clip=(0, 0, 1, .8), lid="deck")
    m.tor((0, 0, 0), .1, .1, "brass")
    for i in range(12):
        a, c = i * math.pi / 6, (i + 1) * math.pi / 6
        m.cap((math.sin(a) * 10.2, math.cos(a) * 19.6, 14 + b), (math.sin(c) * 10.2, math.cos(c) * 19.6, 14 + b), 1.0, 1.0, "brass", lid="rail")
    m.cap((0, 3, 13 + b), (0, 3, 46 + b), 1.1, .8, "bark")
    w = math.sin(t * 2 * math.pi) * 1.3
    m.ell((0, 2 - 4 - w, 31 + b), (11, 3.5, 11), "cream", clip=[(0, 1, 0, 0)], lid="sail")
    m.cap((-10, 1, 42 + b), (10, 1, 42 + b), .8, .8, "bark")
    m.ell((0, -21, 17 + b), 2.4, "glow")
    m.tor((0, -21, 17 + b), 2.2, .6, "copper")
    return m


def balloon(ph=0.0, t=0.0):
    """A lantern balloon with a basket."""
    m = Model()
    b = math.sin(t * 2 * math.pi) * 1.2 + 6
    m.box((0, 0, 6 + b), (6, 6, 4), "umber", rnd=1)
    m.tor((0, 0, 11 + b), 7.2, 1.0, "copper")
    for k in (-1, 1):
        for j in (-1, 1):
            m.cap((k * 5.5, j * 5.5, 11 + b), (k * 8, j * 8, 24 + b), .5, .5, "bark", lid="rope")
    m.ell((0, 0, 17 + b), (2, 2, 3), "glow")
    m.ell((0, 0, 34 + b), (15, 15, 13.5), "coral", gloss=1, lid="bag")
    for i in range(4):
        m.box((0, 0, 34 + b), (2.1, 18, 18), "straw", rnd=.1, rot_=(0, 0, i * 45), decal=True)
    m.tor((0, 0, 25 + b), 9, 1.2, "teal")
    for k in (-1, 1):
        m.ell((k * 15, 3, 30 + b), (4.5, 1.2, 3), "teal", rot_=(0, k * 20, 0))
    return m
