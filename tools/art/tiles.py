#!/usr/bin/python3
"""Draws the tile sets of town, field and reef: tiles of 24 pixels, eight to a row."""
import math
import os
from multiprocessing import Pool
import numpy as np
import tileset
from PIL import Image, ImageDraw
from scipy import ndimage
from backs import house, kiln
from clay import Model, render
from figures import chest, relic
from models import RAMPS
from pal import mix, rgb, save
from scenery import coral, lighthouse, ribs, ship

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "resources", "tiles")
N = 24
GROUND, PATTERN, CEILING, AUTO, THINGS, SMALL, WALL, MOVING = 16, 17, 24, 32, 128, 528, 645, 1024
YY, XX = np.mgrid[0:N, 0:N]


def grain(seed, s=2.0):
    """Noise from 0 to 1 that repeats with the tile."""
    r = np.random.default_rng(seed).random((N, N))
    g = ndimage.gaussian_filter(r, s, mode="wrap")
    return (g - g.min()) / (g.max() - g.min())


def colour(t, cols):
    c = np.array([rgb(x) for x in cols], np.uint8)
    a = np.full((N, N, 4), 255, np.uint8)
    a[..., :3] = c[np.clip((t * len(c)).astype(int), 0, len(c) - 1)]
    return a


def img(a):
    return Image.fromarray(a, "RGBA")


def sand(seed, cols, rip=1.0):
    g = grain(seed, 3)
    w = np.sin(YY / N * 2 * np.pi * 3 + np.sin(XX / N * 2 * np.pi) * 1.4 + g * 3)
    t = .5 + (grain(seed + 1, 1.1) - .5) * .2 + (w > .8) * .17 * rip - (w < -.9) * .14 * rip
    return colour(t, cols)


def cobble(seed, cols, bw=8, bh=6):
    r = np.random.default_rng(seed)
    row = YY // bh
    x = (XX + (row % 2) * (bw // 2)) % N
    k = r.random((N // bh, N // bw))[row, x // bw]
    t = .46 + k * .2 + (grain(seed, 1) - .5) * .12
    u, v = x % bw, YY % bh
    t = np.where((v == 0) & (u > 0), t + .16, t)
    return colour(np.where((u == 0) | (v == bh - 1), .08, np.clip(t, .2, .99)), cols)


def planks(seed, cols, n=6):
    r = np.random.default_rng(seed)
    row = YY // n
    k = r.random(N // n)[row]
    t = .5 + (k - .5) * .3 + (grain(seed, 1) - .5) * .16 + (YY % n == 0) * .16
    seam = (YY % n == n - 1) | ((XX == (row * 7 + 3) % N))
    nail = ((XX == (row * 7 + 5) % N) | (XX == (row * 7 + 1) % N)) & (YY % n == 2)
    return colour(np.where(seam | nail, .06, t), cols)


def rock(seed, cols):
    g, h = grain(seed, 3.2), grain(seed + 1, 1.2)
    e = np.abs(g - .5) < .035
    return colour(np.clip(.5 + (g - .5) * .2 + (h - .5) * .24 - e * .14, .02, .98), cols)


def mosaic(seed, cols, f):
    """An inlaid pattern from a function of tile coordinates."""
    t = np.vectorize(f)(XX, YY).astype(float)
    return colour(np.clip(t + (grain(seed, 1) - .5) * .14, 0, .99), cols)


def variants(sheet, base, make):
    """The ground again with other middles, so that wide places don't look woven; the last ones carry small marks."""
    r = np.random.default_rng(9)
    for i in range(1, 16):
        a, alt = base.copy(), make(100 + i * 7)
        d = np.hypot(XX - 11.5, YY - 11.5) + (grain(i, 1.4) - .5) * 6
        a[d < 9.5] = alt[d < 9.5]
        if i > 7:
            c = a[..., :3].reshape(-1, 3).astype(int)
            dark, light = c.min(0), c.max(0)
            for _ in range(i - 5):
                x, y = int(r.integers(3, 20)), int(r.integers(3, 20))
                if i % 2:
                    a[y, x:x + 2, :3], a[y + 1, x:x + 2, :3] = light, dark
                else:
                    for k in range(int(r.integers(3, 6))):
                        a[min(y + k // 2, 23), min(x + k, 23), :3] = dark
        sheet.put(i, img(a))
    sheet.notes.append((1, 7, 1, "ground, other middles", "free"))
    sheet.notes.append((8, 8, 1, "ground with marks", "free"))


def corner_field(c, seed, amp):
    """How far a spot lies inside, from the four corners: upper left, upper right, lower left, lower right."""
    x, y = (XX + .5) / N, (YY + .5) / N
    sx, sy = x * x * (3 - 2 * x), y * y * (3 - 2 * y)
    f = (c[0] * (1 - sx) + c[1] * sx) * (1 - sy) + (c[2] * (1 - sx) + c[3] * sx) * sy
    return f + (grain(seed, 1.6) - .5) * amp


def corners(i):
    return [i & 1, i >> 1 & 1, i >> 2 & 1, i >> 3 & 1]


def lay(top, i, seed, rim, amp=.22, shade=None):
    """A cover of one texture with a rim, for one set of corners."""
    f = corner_field(corners(i), seed, amp)
    a = top.copy()
    a[f < .5, 3] = 0
    m = (f >= .5) & (f < .585)
    a[m, :3] = rgb(rim)
    if shade:
        s = (f >= .42) & (f < .5)
        a[s] = (*rgb(shade), 90)
    return img(a)


def pool(i, seed, cols, bank):
    """Water that lies a little deeper than the ground."""
    c = corners(i)
    f = corner_field(c, seed, .16)

    def above(n):   # the same field some pixels higher up
        y = (YY + .5 - n) / N
        x = (XX + .5) / N
        sx, sy = x * x * (3 - 2 * x), np.clip(y, 0, 1) ** 2 * (3 - 2 * np.clip(y, 0, 1))
        return (c[0] * (1 - sx) + c[1] * sx) * (1 - sy) + (c[2] * (1 - sx) + c[3] * sx) * sy + (np.roll(grain(seed, 1.6), n, 0) - .5) * .16
    g = grain(seed + 5, 2.4)
    a = colour(np.clip(.4 + (g - .5) * .3 + (np.sin(YY / N * 4 * np.pi + g * 4 + np.sin(XX / N * 2 * np.pi)) > .93) * .3, 0, .99), cols)
    up4, up6 = above(4), above(6)
    a[up6 < .5, :3] = rgb(cols[-1])
    a[up4 < .5, :3] = rgb(bank[0])
    a[above(1) < .5, :3] = rgb(bank[1])
    a[f < .5, 3] = 0
    return img(a)


def terrace(i, seed, top, face):
    """Higher ground: its top, and the low face below its lower edge."""
    c = corners(i)
    f = corner_field(c, seed, .14)
    a = top.copy()
    a[..., 3] = 0
    hi = f >= .5
    a[hi, 3] = 255
    a[hi & (f < .57), :3] = rgb(face[3])
    g = grain(seed + 3, 1.3)
    for n in range(9, 0, -1):
        s = np.zeros((N, N), bool)
        s[n:] = hi[:-n]
        m = s & ~hi
        a[m, :3] = np.array([rgb(face[0]), rgb(face[1]), rgb(face[2])], np.uint8)[np.clip((2.6 - n / 4.2 + (g[m] - .5)).astype(int), 0, 2)]
        a[m, 3] = 255
    return img(a)


def wall_block(cols, kind, seed):
    """Three by three pieces of a wall: lip, middle and foot; left end, middle and right end."""
    out = []
    for r in range(3):
        for c in range(3):
            a = cobble(seed + r * 3 + c, cols, 12, 8) if kind == "brick" else rock(seed + r, cols)
            if kind != "brick":
                v = np.sin(XX / N * 2 * np.pi * 2 + grain(seed, 3) * 4) * .5 + .5
                a = colour(np.clip(.2 + v * .5 + (grain(seed + r, 1.3) - .5) * .4, 0, .99), cols)
            b = a[..., :3].astype(float)
            dark = np.array(rgb("ink"))
            if r == 0:
                b[:3] = np.array(rgb(cols[-1]))
                b[3] = dark
                b[4:7] = b[4:7] * .72 + dark * .28
            if r == 2:
                q = np.linspace(0, .5, 8)[:, None, None]
                b[-8:] = b[-8:] * (1 - q) + dark * q
                b[-1] = dark
            for k, on in ((slice(0, 3), c == 0), (slice(-3, None), c == 2)):
                if on:
                    b[:, k] = b[:, k] * .6 + (np.array(rgb(cols[-1])) if c == 0 else dark) * .4
            if c == 0:
                b[:, 0] = dark
            if c == 2:
                b[:, -1] = dark
            a[..., :3] = b.astype(np.uint8)
            out.append(img(a))
    return out


def small(pic):
    """A little picture on one tile."""
    im = Image.new("RGBA", (N, N))
    im.alpha_composite(pic.crop((0, 0, N, N)))
    return im


def solid(m, w, h, s=1.0, yaw=0, pitch=34, foot=None, shade=1.0):
    """A thing of clay with its shadow on the ground."""
    if foot is None:    # room for what stands out to the front
        foot, h = 44, h + 44
    p = render(m, w, h, RAMPS, yaw=yaw, pitch=pitch, scale=s, cy=(h / 2 - foot) / s, ss=3, dither=.06, light=(-.55, -.6, .8))
    b = p.getbbox()
    im = Image.new("RGBA", (w, h))
    if shade and b:
        d = ImageDraw.Draw(im)
        q = (b[2] - b[0]) * .5 * shade
        cx = (b[0] + b[2]) / 2 + 2
        d.ellipse([cx - q, b[3] - 4 - q * .34, cx + q, b[3] + 1], fill=rgb("ink") + (80,))
    im.alpha_composite(p)
    return im


def lamp():
    m = Model().cyl((0, 0, 1.5), 3, 1, "iron", rnd=.5).cap((0, 0, 1), (0, 0, 28), 1, .8, "iron").chain([(0, 0, 27), (3, 0, 31), (6, 0, 29)], .8, .7, "iron")
    return m.cyl((6, 0, 24.5), 2.5, 2.4, "glow").cyl((6, 0, 28), 3, .6, "copper").cyl((6, 0, 21.4), 2.7, .4, "copper")


def barrel(c="umber"):
    return Model().cyl((0, 0, 8), 5.8, 7, c, rnd=.6).ell((0, 0, 8), (7.2, 7.2, 7), c).tor((0, 0, 4.4), 6.9, .7, "iron").tor((0, 0, 11.6), 6.9, .7, "iron").ell((0, 0, 15.4), (5.4, 5.4, .6), "sand")


def well():
    m = Model().cyl((0, 0, 5), 10, 5, "slate", rnd=1, gloss=0).ell((0, 0, 10.6), (8, 8, .9), "deep")
    for k in (-1, 1):
        m.cap((k * 9, 0, 8), (k * 9, 0, 25), 1.1, 1.1, "umber", lid=k)
        m.box((k * 5.6, 0, 28), (7, 7, .8), "red", rnd=.5, rot_=(0, k * 32, 0), lid=("r", k))
    return m.cap((-9, 0, 21), (9, 0, 21), 1, 1, "bark").cyl((0, 0, 15), 2.4, 2, "copper")


def kelp_tree(h=40, c="amber", sd=1):
    m = Model()
    p = [(math.sin(i * .8 + sd) * 3.4, 0, i * h / 7) for i in range(8)]
    m.chain(p, 3.2, 1.2, "umber", lid="t")
    for i in range(2, 8):
        for k in range(3):
            a = i * 1.3 + sd + k * 2.1
            x, y, z = p[i]
            L = 14.5 - i * .8
            m.chain([(x, y, z), (x + math.cos(a) * L * .6, y + math.sin(a) * L * .6, z + 4), (x + math.cos(a) * L, y + math.sin(a) * L, z + 1)], 2.8, .7, c if (i + (k > 0)) % 3 else "straw", lid=(i, k))
            m.ell((x + math.cos(a) * 3.4, y + math.sin(a) * 3.4, z - 1.6), 1.7, "straw", lid=("b", i, k))
    return m


def bush(c, d, sd):
    r = np.random.default_rng(sd)
    m = Model()
    for i in range(11):
        a, l = i * 2.4, 5 + 4 * r.random()
        m.chain([(0, 0, 0), (math.cos(a) * 3, math.sin(a) * 3, l * .8), (math.cos(a) * 6.4, math.sin(a) * 5, l * 1.25)], 1.4, .5, c if i % 3 else d, lid=i)
    return m


def boulder(c, sd, s=1.0):
    r = np.random.default_rng(sd)
    m = Model()
    for i in range(4):
        m.ell((float(r.uniform(-6, 6)) * s, float(r.uniform(-3, 3)) * s, 3 * s), (float(r.uniform(5, 9)) * s, 5.5 * s, float(r.uniform(5, 10)) * s), c, lid="r")
    return m


def crystal(c="glow"):
    m = Model()
    for k, (x, h, t) in enumerate(((-5, 8, -20), (0, 15, 0), (5, 10, 18), (2, 6, 40))):
        m.at((x, 0, 0), (0, t, 0)).cyl((0, 0, h * .5), 2.6, h * .5, c, rnd=.3, lid=k).cap((0, 0, h), (0, 0, h + 4), 2.8, .3, c, lid=k)
    return m.at()


def flowers(c):
    m = Model()
    for i in range(5):
        a = i * 1.26
        x, y = math.cos(a) * 5.6, math.sin(a) * 4.6
        m.cap((x, y, 0), (x, y, 4.4), .6, .5, "moss", lid=i)
        m.ell((x, y, 5.6), (2.3, 2.3, 1.6), c, lid=("f", i))
        m.ell((x, y - .4, 6.8), .9, "straw", lid=("m", i))
    return m


def fence(end=0):
    m = Model()
    for x in (-8, 0, 8):
        m.cap((x, 0, 0), (x, 0, 12), 1.4, 1.2, "umber", lid=x)
    for z in (5, 9.4):
        m.cap((-12 if end != -1 else -8, 0, z), (12 if end != 1 else 8, 0, z), .9, .9, "sand", lid=z)
    return m


def post(text=True):
    m = Model().cap((0, 0, 0), (0, 0, 17), 1.3, 1.2, "bark").box((1, -1.4, 14), (8.4, .7, 3.2), "umber", rnd=.5).box((9.6, -1.4, 14), (2, .6, 2), "umber", rnd=.4, rot_=(0, 45, 0))
    return m.chain([(-5, -2.4, 15), (4, -2.4, 15)], .35, .35, "cream").chain([(-5, -2.4, 13), (1, -2.4, 13)], .35, .35, "cream")


def awning(m, w, c):
    for i in range(6):
        m.box((-w * .78 + i * w * .31, -19, 13.4), (w * .14, 4.4, .6), c if i % 2 else "cream", rnd=.3, rot_=(24, 0, 0), lid=("aw", i))
    return m


def signed(m, pic):
    m.cap((15, -15, 20), (15, -21, 20), .5, .5, "iron").cyl((15, -20, 16), 3.4, .5, "umber", rot_=(90, 0, 0))
    return m.ell((15, -21, 16), 1.9, pic)


def hull_house():
    """A boat turned over makes a good roof."""
    m = Model().box((0, 0, 7), (20, 13, 7), "sand", rnd=.8).ell((0, 0, 13), (28, 17, 15), "teal", clip=(0, 0, -1, 0), gloss=1, lid="hull").tor((0, 0, 0), .1, .1, "teal")
    for i in range(12):
        a, b = i * math.pi / 6, (i + 1) * math.pi / 6
        m.cap((math.cos(a) * 27.6, math.sin(a) * 16.6, 13.4), (math.cos(b) * 27.6, math.sin(b) * 16.6, 13.4), 1.2, 1.2, "cream", lid="rim")
    m.cap((-26, 0, 20), (26, 0, 20), .1, .1, "teal")
    m.box((0, 0, 28), (22, .9, .9), "cream", rnd=.4)
    m.box((-7, -13.9, 5.4), (3.6, 1, 5.4), "bark", rnd=.6).box((7, -14, 7.4), (3, .9, 2.8), "glow", rnd=.3)
    return m.cap((12, 4, 24), (12, 4, 34), 2.1, 2, "iron")


def stairs(c):
    im = Image.new("RGBA", (2 * N, 2 * N))
    d = ImageDraw.Draw(im)
    for i in range(6):
        d.rectangle([0, i * 8, 47, i * 8 + 7], fill=mix(c, "ink", .12 + i * .05) + (255,))
        d.rectangle([0, i * 8, 47, i * 8 + 2], fill=mix(c, "cream", .4) + (255,))
        d.line([(0, i * 8 + 7), (47, i * 8 + 7)], fill=mix(c, "ink", .6) + (255,))
    for x in (0, 1, 46, 47):
        d.line([(x, 0), (x, 47)], fill=mix(c, "ink", .7 if x in (0, 47) else .3) + (255,))
    return im


def doorway(c):
    im = Image.new("RGBA", (N, 2 * N))
    d = ImageDraw.Draw(im)
    d.pieslice([0, 4, 23, 30], 180, 360, fill=rgb(c) + (255,))
    d.rectangle([0, 17, 23, 47], fill=rgb(c) + (255,))
    d.pieslice([3, 8, 20, 28], 180, 360, fill=rgb("ink") + (255,))
    d.rectangle([3, 18, 20, 47], fill=rgb("ink") + (255,))
    for i in range(5):
        d.line([(0, 18 + i * 7), (2, 18 + i * 7)], fill=mix(c, "ink", .5) + (255,))
        d.line([(21, 18 + i * 7), (23, 18 + i * 7)], fill=mix(c, "ink", .5) + (255,))
    return im


class Sheet:
    def __init__(self, name):
        self.name, self.t, self.notes = name, {}, []

    def put(self, i, im, note=None, kind="free"):
        self.t[i] = im
        if note:
            self.notes.append((i, 1, 1, note, kind))

    def auto(self, k, f, note, kind="free"):
        """Sixteen pieces by their corners; sets lie two beside each other."""
        first = AUTO + k // 2 * 32 + k % 2 * 4
        for i in range(16):
            self.t[first + i // 4 * 8 + i % 4] = f(i)
        self.notes.append((first, 4, 4, note, kind))

    def things(self, items):
        """Things of several tiles, packed in rows; solid tells how many of their lowest rows stop a walker."""
        row, col, deep = THINGS // 8, 0, 0
        for name, im, solid_rows in items:
            b = im.getbbox()
            w, h = -(-(b[2] - b[0]) // N), -(-(b[3] - b[1]) // N)
            cut = Image.new("RGBA", (w * N, h * N))
            cut.alpha_composite(im.crop(b), ((w * N - (b[2] - b[0])) // 2, h * N - (b[3] - b[1])))
            assert w <= 8, name
            if col + w > 8:
                row, col, deep = row + deep, 0, 0
            for y in range(h):
                for x in range(w):
                    self.t[(row + y) * 8 + col + x] = cut.crop((x * N, y * N, x * N + N, y * N + N))
            self.notes.append((row * 8 + col, w, h, name, "solid %d" % solid_rows))
            col, deep = col + w, max(deep, h)
        assert (row + deep) * 8 <= SMALL, (self.name, row + deep)

    def write(self):
        im = Image.new("RGBA", (8 * N, (max(self.t) // 8 + 1) * N))
        for i, t in self.t.items():
            im.paste(t, (i % 8 * N, i // 8 * N))
        save(im, os.path.join(OUT, self.name + ".png"))
        tileset.write(OUT, self.name, sorted(self.notes))


SANDS = ["b98a60", "cf9f6e", "dcb07c", "e5c08e", "f0d2a2"]
GOLD = ["7a5a30", "a9803a", "cfa24a", "e8c25e", "f7de88"]
WATER = ["1f5a72", "2f7488", "4a93a0", "7fbcba", "c8ecdc"]
BRICKS = ["5a3340", "8a4a44", "a85c4a", "c0755a", "d9926c"]
STONE = ["5a4a58", "7d6a72", "988488", "b09c98", "c8b8a8"]
REEF = ["1f1a38", "2d2648", "3d3359", "4f4269", "665478"]
WOOD = ["4d3328", "7a5540", "94694a", "ad8058", "c99a6c"]
P4 = dict(pitch=34)


def spark_frames(sheet, first, pics):
    """Moving tiles: two frames beside each other, in pairs one below the other."""
    for j, (a, b) in enumerate(pics):
        i = first + 2 * (j // 2) + 8 * (j % 2)
        sheet.put(i, a, "moving %d" % j)
        sheet.put(i + 1, b)


def glint(c, k):
    im = Image.new("RGBA", (N, N))
    d = ImageDraw.Draw(im)
    for x, y, l in (((4, 6, 5), (14, 15, 6)), ((7, 8, 4), (11, 17, 7)), ((3, 12, 4), (15, 5, 5)), ((6, 14, 5), (13, 7, 4)))[k]:
        d.line([(x, y), (x + l, y)], fill=rgb(c) + (230,))
        d.point((x + l // 2, y - 1), fill=rgb(c) + (150,))
    return im


def tiny(m, s=.9):
    return solid(m, N, N, s, foot=7)


def town():
    s = Sheet("town")
    s.put(GROUND, img(cobble(3, STONE[1:] + ["d8cab4"])), "ground")
    variants(s, cobble(3, STONE[1:] + ["d8cab4"]), lambda q: cobble(q, STONE[1:] + ["d8cab4"]))
    pats = [cobble(8, BRICKS), planks(2, WOOD), mosaic(4, ["3a8c82", "6fbf9f", "b9e6c4"], lambda x, y: ((x // 6 + y // 6) % 2) * .5 + .2), sand(5, SANDS), mosaic(6, ["7d2f35", "b34a3a", "f0a848"], lambda x, y: .9 if abs(x - 11.5) + abs(y - 11.5) < 6 else .45 if abs(x - 11.5) + abs(y - 11.5) < 9 else .1),
            cobble(12, STONE, 12, 12), planks(9, [mix(c, "slate", .35) for c in WOOD], 8), cobble(15, SANDS, 6, 6)]
    for j, a in enumerate(pats):
        s.put(PATTERN + j // 2 + 8 * (j % 2), img(a), "pattern %d" % j)
    s.put(CEILING, img(cobble(21, ["3d2a3c", "5a3340", "704048", "8a5050"], 12, 8)), "roof of walls", "over")
    s.auto(0, lambda i: lay(sand(31, SANDS), i, 41, "a97c56", shade="ink"), "sandy path")
    s.auto(1, lambda i: pool(i, 43, WATER, ["7d6a72", "b09c98"]), "basin", "block")
    s.auto(2, lambda i: lay(sand(35, GOLD, .3), i, 47, "8a6a34", .5), "salt grass")
    s.auto(3, lambda i: terrace(i, 51, cobble(3, STONE[1:] + ["d8cab4"]), ["5a3340", "8a4a44", "a85c4a", "e8dcc0"]), "terrace", "step")
    for j, w in enumerate(wall_block(BRICKS, "brick", 61)):
        s.put(WALL + 8 * (j // 3) + j % 3, w, "wall %d" % j, "wall")
    S = lambda m, w, h, q, **k: solid(m, w, h, q, **k)
    s.things([
        ("lighthouse", S(lighthouse(), 160, 210, 1.9, pitch=26), 4), ("kiln", S(kiln(), 100, 150, 2.1), 5), ("kelp tree", S(kelp_tree(42), 60, 80, 1.3), 1),
        ("house red", S(house("cream", "red"), 110, 130, 2.05), 4), ("well", S(well(), 48, 60, 1.3), 1), ("barrel", S(barrel(), 30, 48, 1.15), 1),
        ("house teal", S(house("sand", "teal"), 110, 130, 2.05), 4), ("terminal", S(relic("terminal"), 48, 72, 1.25), 1), ("lamp", S(lamp(), 40, 60, 1.25), 1),
        ("shop", S(signed(awning(house("cream", "blue"), 20, "blue"), "glow"), 110, 130, 2.05), 4), ("board", S(relic("board"), 40, 48, 1.3), 1), ("crates", S(relic("crate"), 40, 48, 1.2), 1),
        ("inn", S(signed(house("sand", "plum", 22, 26), "coral"), 120, 140, 2.05), 4), ("sign", S(post(), 40, 48, 1.2), 1), ("fence", S(fence(), N, 30, 1.0, shade=0), 1),
        ("workshop", S(signed(awning(house("umber", "copper"), 20, "orange"), "iron"), 110, 130, 2.05), 4), ("anchor", S(anchor(), 60, 60, 1.1), 1),
        ("hull house", S(hull_house(), 130, 110, 2.0), 3), ("stairs", stairs("a85c4a"), 0), ("doorway", doorway("a85c4a"), 0)])
    for j, m in enumerate((flowers("coral"), flowers("sky"), bush("moss", "sprout", 2), bush("amber", "straw", 3), boulder("slate", 4, .7), barrel("teal"), flowers("rose"), flowers("white"))):
        s.put(SMALL + j, tiny(m, .85), "small %d" % j, "free" if j in (0, 1, 2, 3, 6, 7) else "block")
    spark_frames(s, MOVING, [(glint("c8ecdc", 0), glint("c8ecdc", 1)), (glint("c8ecdc", 2), glint("c8ecdc", 3)), (tiny(relic("fire", 0), .8), tiny(relic("fire", .5), .8)), (tiny(relic("warp", 0), .85), tiny(relic("warp", .5), .85))])
    s.write()


def anchor():
    m = Model().at((0, 0, 0), (0, 20, 0)).cap((0, 0, 4), (0, 0, 36), 2.2, 1.9, "iron").tor((0, 0, 39), 3.2, 1.1, "iron", rot_=(90, 0, 0)).cap((-7, 0, 32), (7, 0, 32), 1.4, 1.4, "copper")
    return m.chain([(-14, 0, 13), (-9, 0, 6), (0, 0, 3), (9, 0, 6), (14, 0, 13)], 2.2, 2.2, "iron").at()


def field():
    s = Sheet("field")
    s.put(GROUND, img(sand(3, SANDS)), "ground")
    variants(s, sand(3, SANDS), lambda q: sand(q, SANDS))
    pats = [sand(8, SANDS, 2), rock(2, ["a97c56", "b98a60", "cf9f6e", "dcb07c"]), sand(14, ["a97c56", "b98a60", "cf9f6e", "dcb07c"]), sand(5, GOLD, .4), cobble(9, ["a97c56", "b98a60", "cf9f6e", "e5c08e"], 12, 8), sand(17, ["c98a70", "d9a080", "e5b490", "f2c8a4"]), planks(4, WOOD), rock(12, STONE)]
    for j, a in enumerate(pats):
        s.put(PATTERN + j // 2 + 8 * (j % 2), img(a), "pattern %d" % j)
    s.put(CEILING, img(rock(21, ["7a4a44", "94604c", "ad7858", "c08c64"])), "top of cliffs", "over")
    s.auto(0, lambda i: lay(sand(33, ["94705a", "a97c60", "b98a68", "c99a74"], .4), i, 41, "7d5a4a", shade="ink"), "trodden path")
    s.auto(1, lambda i: pool(i, 43, WATER, ["8a5f48", "c08c64"]), "tide pool", "block")
    s.auto(2, lambda i: lay(sand(35, GOLD, .3), i, 47, "8a6a34", .55), "salt grass")
    s.auto(3, lambda i: terrace(i, 51, sand(3, SANDS), ["6b4048", "94604c", "ad7858", "f6e2b8"]), "dune", "step")
    s.auto(4, lambda i: lay(rock(37, ["b8504f", "cf6a5c", "e8876b", "f2a888"]), i, 57, "8a3c48", .4, "ink"), "coral ground")
    s.auto(5, lambda i: lay(planks(39, WOOD), i, 1, "4d3328", 0, "ink"), "boardwalk")
    for j, w in enumerate(wall_block(["5a3a44", "7a4a44", "94604c", "ad7858", "d0a070"], "rock", 61)):
        s.put(WALL + 8 * (j // 3) + j % 3, w, "cliff %d" % j, "wall")
    S = solid
    s.things([
        ("wreck", S(ship(9, True), 190, 140, 1.4, yaw=14, pitch=28), 4), ("whale ribs", S(ribs(6), 130, 110, 1.4, yaw=12), 1), ("coral tower", S(coral(3), 76, 110, 1.5), 1),
        ("coral teal", S(coral(5, "teal"), 76, 110, 1.35), 1), ("kelp tree", S(kelp_tree(46), 64, 84, 1.35), 1), ("kelp tree tall", S(kelp_tree(58, "copper", 3), 64, 100, 1.35), 1),
        ("boulder", S(boulder("umber", 3), 50, 50, 1.3), 1), ("boulder grey", S(boulder("slate", 6), 50, 50, 1.3), 1), ("anchor", S(anchor(), 60, 60, 1.1), 1), ("sign", S(post(), 40, 48, 1.2), 1),
        ("warp coral", S(relic("warp"), 48, 48, 1.4), 0), ("camp fire", S(relic("fire"), 30, 40, 1.1), 1), ("terminal", S(relic("terminal"), 48, 72, 1.25), 1), ("beached buoy", S(buoy(), 48, 60, 1.4), 1), ("cave mouth", doorway("7a4a44"), 0), ("stairs", stairs("b98a60"), 0)])
    for j, m in enumerate((shellm("coral"), shellm("cream"), bush("amber", "straw", 2), bush("moss", "sprout", 4), boulder("umber", 4, .6), boulder("slate", 8, .5), starfish(), bush("coral", "rose", 7))):
        s.put(SMALL + j, tiny(m, .85), "small %d" % j, "free")
    spark_frames(s, MOVING, [(glint("c8ecdc", 0), glint("c8ecdc", 1)), (glint("c8ecdc", 2), glint("c8ecdc", 3)), (tiny(relic("fire", 0), .8), tiny(relic("fire", .5), .8)), (tiny(relic("warp", 0), .85), tiny(relic("warp", .5), .85))])
    s.write()


def buoy():
    return Model().at((0, 0, 2), (0, 28, 0)).ell((0, 0, 8), (10, 10, 7), "red", gloss=1).cyl((0, 0, 18), 4, 6, "cream", r2=2.6).ell((0, 0, 26), 2.4, "glow").tor((0, 0, 12), 5, 1, "iron").at()


def shellm(c):
    m = Model()
    for i in range(5):
        a = (i - 2) * .45
        m.cap((0, 2, 1), (math.sin(a) * 6, -math.cos(a) * 5, 2), 1, 1.8, c if i % 2 else "white", lid=i)
    return m


def starfish():
    m = Model()
    for i in range(5):
        a = i * 1.2566
        m.cap((0, 0, 1), (math.sin(a) * 7, math.cos(a) * 7, .8), 2.4, .8, "orange", lid=0)
    return m


def reef():
    s = Sheet("reef")
    s.put(GROUND, img(rock(3, REEF[1:])), "ground")
    variants(s, rock(3, REEF[1:]), lambda q: rock(q, REEF[1:]))
    pats = [rock(8, ["2a2c50", "3a3c62", "4c4c72", "5d5f84"]), rock(2, ["33283e", "4d3a4c", "6a4c54", "86605c"]), cobble(9, REEF[1:] + ["7d688a"], 12, 12), mosaic(4, REEF[1:] + ["6fbf9f"], lambda x, y: .95 if abs(math.hypot(x - 11.5, y - 11.5) - 7) < .8 else .4),
            cobble(11, ["2a2c50", "3a3c62", "4c4c72"], 8, 6), sand(14, ["3d3359", "4f4269", "665478", "7d688a"]), rock(5, ["14343f", "1f4a54", "2a5f66", "3a7a7a"]), planks(4, [mix(c, "night", .4) for c in WOOD])]
    for j, a in enumerate(pats):
        s.put(PATTERN + j // 2 + 8 * (j % 2), img(a), "pattern %d" % j)
    s.put(CEILING, img(rock(21, ["0f0d20", "141128", "191430", "1e1838"])), "ceiling", "over")
    s.auto(0, lambda i: lay(sand(33, ["5a4a5c", "6f5a66", "867070", "9c8478"], .5), i, 41, "3d3048", shade="ink"), "washed sand")
    s.auto(1, lambda i: pool(i, 43, ["0f2c3c", "14404c", "1f5a62", "3a8c82", "86d8c0"], ["2d2648", "665478"]), "glowing pool", "block")
    s.auto(2, lambda i: lay(rock(35, ["1f4a44", "2f6a58", "4a8c68", "7ab87e"]), i, 47, "14343f", .5), "sea moss")
    s.auto(3, lambda i: terrace(i, 51, rock(3, REEF[1:]), ["141128", "2d2648", "3d3359", "8a78a0"]), "ledge", "step")
    for j, w in enumerate(wall_block(["17132c", "261f42", "382e56", "4d406a", "8472a0"], "rock", 61)):
        s.put(WALL + 8 * (j // 3) + j % 3, w, "wall %d" % j, "wall")
    S = solid
    s.things([
        ("pillar coral", S(coral(3, "plum"), 76, 110, 1.5), 1), ("pillar teal", S(coral(6, "deep"), 76, 110, 1.5), 1), ("warm stones", S(crystal(), 40, 48, 1.4), 1), ("cold stones", S(crystal("glowt"), 40, 48, 1.4), 1),
        ("whale ribs", S(ribs(5), 120, 110, 1.3, yaw=12), 1), ("boulder", S(boulder("plum", 3), 50, 50, 1.3), 1), ("boulder grey", S(boulder("slate", 6), 50, 50, 1.3), 1), ("warp coral", S(relic("warp"), 48, 48, 1.4), 0),
        ("terminal", S(relic("terminal"), 48, 72, 1.25), 1), ("exit", S(relic("exit"), 48, 48, 1.5), 0), ("chest", S(chest(), N, N, .95), 1), ("crates", S(relic("crate"), 40, 48, 1.2), 1), ("lamp", S(lamp(), 40, 60, 1.25), 1), ("doorway", doorway("4d406a"), 0), ("stairs", stairs("665478"), 0)])
    for j, m in enumerate((crystal(), crystal("glowt"), boulder("plum", 4, .6), boulder("slate", 8, .5), shellm("lilac"), bush("teal", "patina", 2), bush("plum", "rose", 5), starfish())):
        s.put(SMALL + j, tiny(m, .75), "small %d" % j, "free")
    spark_frames(s, MOVING, [(glint("86d8c0", 0), glint("86d8c0", 1)), (glint("86d8c0", 2), glint("86d8c0", 3)), (tiny(relic("fire", 0), .8), tiny(relic("fire", .5), .8)), (tiny(relic("orb", 0), .95), tiny(relic("orb", .5), .95))])
    s.write()


def run(f):
    globals()[f]()


if __name__ == "__main__":
    with Pool() as p:
        p.map(run, ["town", "field", "reef"], chunksize=1)
