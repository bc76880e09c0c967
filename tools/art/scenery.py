"""Painted backgrounds: skies, the dry sea bed and what lies on it, in art pixels."""
import math
import numpy as np
from PIL import ImageDraw
from scipy import ndimage
from clay import Model, render, BAYER
from models import RAMPS
from pal import rgb, mix


def noise(w, h, sx, sy, seed, octaves=4):
    """Smooth noise from 0 to 1 with features of about sx by sy pixels."""
    r = np.random.default_rng(seed)
    out = np.zeros((h, w), np.float32)
    amp = 1.0
    for _ in range(octaves):
        gw, gh = int(w / max(sx, 1)) + 4, int(h / max(sy, 1)) + 4
        g = r.random((gh, gw)).astype(np.float32)
        yy, xx = np.mgrid[0:h, 0:w].astype(np.float32)
        out += amp * ndimage.map_coordinates(g, [yy / sy + 1, xx / sx + 1], order=3, mode="reflect")
        amp *= .5
        sx, sy = max(sx / 2, 1), max(sy / 2, 1)
    lo, hi = np.percentile(out, [1, 99])
    return np.clip((out - lo) / (hi - lo), 0, 1)


def ramp(t, cols, dither=1.0):
    """A field of values from 0 to 1 as ordered-dithered steps of the colours."""
    h, w = t.shape
    b = np.tile(BAYER, (h // 4 + 1, w // 4 + 1))[:h, :w]
    c = np.array([rgb(x) for x in cols], np.uint8)
    i = np.clip((t * (len(c) - 1) + .5 + b * dither).astype(int), 0, len(c) - 1)
    return c[i]


def tint(col, t, keep=("glow", "glowt", "glowr")):
    """The materials seen through the air of that colour."""
    return {k: v if k in keep else [mix(c, col, t) for c in v] for k, v in RAMPS.items()}


def bars(a, b, n):
    """More steps between the given colours."""
    out = []
    for x, y in zip(a, b):
        out += [mix(x, y, i / n) for i in range(n)]
    return out


def fine(cols, n=2):
    return bars(cols[:-1], cols[1:], n) + [rgb(cols[-1])]


def sky(w, h, hz, cols, cloud, sun=None, seed=1, cover=.5, stars=0):
    """Sky down to the horizon line, with clouds lit from the sun's side."""
    yy, xx = np.mgrid[0:h, 0:w].astype(np.float32)
    t = np.clip(yy / hz, 0, 1)
    glow = np.zeros_like(t)
    if sun:
        glow = np.exp(-(((xx - sun[0]) / (w * .3)) ** 2 + ((yy - sun[1]) / (h * .26)) ** 2))
    img = ramp(np.clip(t ** 1.15 * .92 + glow * .22, 0, 1), fine(cols, 3))
    if stars:
        r = np.random.default_rng(seed)
        for _ in range(stars):
            x, y = int(r.integers(w)), int(r.random() ** 1.6 * hz * .55)
            img[y, x] = rgb("cream") if r.random() < .4 else mix("cream", cols[1], .5)
    if sun:
        d = np.hypot(xx - sun[0], yy - sun[1])
        for r_, c in ((sun[2] * 1.55, mix(cols[-1], "cream", .25)), (sun[2] * 1.2, mix(cols[-1], "cream", .55)), (sun[2], "fffbe0")):
            m = (d < r_) & (yy < hz)
            b = np.tile(BAYER, (h // 4 + 1, w // 4 + 1))[:h, :w]
            m &= (d < r_ - 3) | (b > 0) | (r_ == sun[2])
            img[m] = rgb(c)
    # cloud banks flatten toward the horizon
    n = noise(w, h, 120, 26, seed, 5) * .62 + noise(w, h, 46, 9, seed + 1, 3) * .38
    band = np.exp(-((t - .62) / .26) ** 2) * .34 + np.exp(-((t - .2) / .2) ** 2) * .16
    dens = n + band - (1.02 - cover * .55)
    up_ = ndimage.gaussian_filter(dens, 1.0)
    lit = np.clip((np.roll(up_, 3, 0) - np.roll(up_, -2, 0)) * 5.5 + .3 + glow * .62 - dens * .55 + (t - .5) * .3, 0, 1)
    cl = ramp(lit, fine(cloud, 2))
    m = (dens > 0) & (yy < hz)
    b = np.tile(BAYER, (h // 4 + 1, w // 4 + 1))[:h, :w]
    m &= dens > .018 + b * .03
    img[m] = cl[m]
    return img


def bed(img, hz, cols, seed=5, pools=.5, sun=None, wet="cream", depthpow=1.0, far=None, faint=0.0):
    """The sea bed below the horizon: ripples, and pools that mirror the sky.

    Those of a battle lie beyond the line `far` below the horizon, so that fighters and their names stand out."""
    h, w, _ = img.shape
    gh = h - hz
    yy, xx = np.mgrid[0:gh, 0:w].astype(np.float32)
    d = (yy + 1) / gh                    # 0 far, 1 near
    z = 1 / (d * .94 + .06)              # distance
    u, v = (xx - w * .5) * z / 60, z * 9
    r = np.random.default_rng(seed)
    g = r.random((128, 128)).astype(np.float32)
    g = ndimage.gaussian_filter(g, 1.2, mode="wrap")
    g = (g - g.min()) / (g.max() - g.min())

    def tex(a, b):
        return ndimage.map_coordinates(g, [np.mod(b, 128), np.mod(a, 128)], order=1, mode="grid-wrap")
    rip = np.sin(v * 9 + tex(u * 2, v * 2) * 9 + u * .6) * .5 + .5
    t = d ** depthpow * .86 + (tex(u * 3, v * 3) - .5) * .24 - (rip > .72) * .07 + (rip < .2) * .05
    out = ramp(np.clip(t, 0, 1), fine(cols, 2), .8)
    p = tex(u * .9 + 31, v * .8) * .7 + tex(u * 2.3, v * 1.9 + 50) * .3
    th = np.quantile(p, pools)
    if far:
        p += np.clip(yy / far - .3, 0, 1) ** 2 * .8
    m = p < th
    src = np.clip(np.abs(hz - 2 - (yy * 1.25).astype(int) + (np.sin(v * 26 + u) * 1.5).astype(int)), 0, hz - 1)
    mir = img[src, xx.astype(int)].astype(np.float32)
    mir = mir * .8 + np.array(rgb(wet)) * .08
    dry = out.copy()
    out[m] = mir[m].astype(np.uint8)
    rim = m & ~ndimage.binary_erosion(m, np.ones((3, 1)))
    out[rim & (np.roll(m, 1, 0) == 0)] = mix(cols[2], "ink", .35)
    low = ~m & np.roll(m, 1, 0)
    out[low] = mix(cols[0], wet, .5)
    out = (out * (1 - faint) + dry * faint).astype(np.uint8)
    if sun:
        gl = (np.abs(xx - sun[0]) < 6 + yy * .32) & (np.sin(v * 40 + tex(u * 5, v * 9) * 20) > .45 + yy / 110) & m
        out[gl] = rgb("fff3c4")
    img[hz:] = out
    return img


def paste(im, spr, x, foot, shade=0):
    """Put a picture with its foot on a line, over a flat shadow of some width."""
    if shade:
        d = ImageDraw.Draw(im)
        c = im.getpixel((int(np.clip(x, 0, im.width - 1)), int(min(foot, im.height - 1))))
        d.ellipse([x - shade, foot - 3 - shade * .07, x + shade * 1.15, foot - 1 + shade * .07], fill=mix(c, "ink", .42) + (255,))
    im.alpha_composite(spr, (int(x - spr.width / 2), int(foot - spr.height))) if spr.height <= foot and x - spr.width / 2 >= 0 else \
        im.alpha_composite(spr.crop((max(0, int(spr.width / 2 - x)), max(0, int(spr.height - foot)), spr.width, spr.height)),
                           (max(0, int(x - spr.width / 2)), max(0, int(foot - spr.height))))


# ---- things that lie on the sea bed -------------------------------------------------

def ship(lean=12, sail=False):
    m = Model().at((0, 0, 4), (0, lean, 0))
    m.ell((0, 0, 16), (52, 13, 20), "bark", clip=[(0, 0, 1, 4)], lid="hull")
    m.ell((0, 0, 17), (53, 14, 20), "red", clip=[(0, 0, 1, 3), (0, 0, -1, 0)], lid="band")
    m.box((-4, 0, 27), (22, 8, 6), "cream", rnd=1, lid="cab")
    m.box((-8, 0, 38), (13, 6.5, 5), "cream", rnd=1, lid="cab2")
    m.box((-8, 0, 44.5), (15, 8, .8), "red", rnd=.5)
    for i in range(7):
        m.box((-22 + i * 6, -9.4, 28), (1.4, 1.2, 1.9), "glow" if i not in (2, 5) else "soot", rnd=.3)
    for i in range(4):
        m.box((-17 + i * 6, -7.9, 38.5), (1.6, 1.1, 1.7), "glow" if i != 1 else "soot", rnd=.3)
    m.cyl((12, 0, 42), 4.4, 10, "red", rnd=.6, rot_=(0, 8, 0))
    m.cyl((12.7, 0, 47), 4.9, 1.6, "cream", rnd=.4, rot_=(0, 8, 0))
    for x, hh in ((-36, 62), (33, 56)):
        m.cap((x, 0, 20), (x + 1, 0, hh), 1.0, .7, "bark", lid=("mast", x))
        m.cap((x - 8, 0, hh - 10), (x + 9, 0, hh - 10), .7, .7, "bark", lid=("yard", x))
        m.cap((x, 0, hh), (x + 18 * (1 if x < 0 else -1), 0, 33), .35, .35, "soot", lid=("rope", x))
    if sail:
        for i in range(4):
            m.chain([(-43 + i * 4, 0, 52), (-42 + i * 4, -1, 44), (-43 + i * 4.4, 0, 36 + i * 2)], 2.2, .8, "sand", lid=("rag", i))
    return m.at()


def lighthouse():
    m = Model()
    for i, (x, y, r, hh) in enumerate(((0, 4, 24, 16), (-20, 2, 16, 10), (22, 3, 17, 9), (8, -8, 14, 7), (-12, -7, 12, 6))):
        m.ell((x, y, 0), (r, r * .7, hh), "umber", lid=("rock", i))
    m.cyl((0, 0, 42), 9.5, 30, "cream", rnd=.6, r2=6.5, lid="tower")
    for zz in (24, 44, 62):
        m.cyl((0, 0, zz), 11.5, 4.2, "red", rnd=.1, decal=True)
    m.cyl((0, 0, 74), 9.5, .9, "iron", rnd=.6)
    m.cyl((0, 0, 80), 4.8, 4.6, "glow", rnd=.4)
    for i in range(6):
        a = i * math.pi / 3
        m.cap((math.cos(a) * 5.8, math.sin(a) * 5.8, 74), (math.cos(a) * 5.8, math.sin(a) * 5.8, 86), .5, .5, "iron", lid=("b", i))
    m.ell((0, 0, 86), (7.4, 7.4, 5), "red", clip=(0, 0, -1, 0))
    m.cap((0, 0, 90), (0, 0, 95), .6, .4, "iron")
    m.box((0, -9.5, 17), (2.2, 1.4, 3.8), "soot", rnd=.6)
    for zz in (34, 53):
        m.box((0, -8.6, zz), (1.2, 1.6, 1.9), "glow", rnd=.3)
    # the keeper's hut
    m.box((17, -2, 13), (8, 5.5, 5), "sand", rnd=.8, lid="hut")
    m.box((17, -2, 21), (6.4, 6.4, 6.4), "teal", rnd=.5, rot_=(45, 0, 0), clip=None, lid="roof")
    m.box((15, -8, 13.4), (1.6, .8, 1.8), "glow", rnd=.3)
    return m


def ribs(n=6):
    m = Model()
    for i in range(n):
        x = (i - n / 2) * 12
        hh = 38 * math.sin((i + 1.2) / (n + 1.4) * math.pi) + 6
        for k in (-1, 1):
            m.chain([(x, k * 14, 0), (x - 1, k * 16, hh * .45), (x - 3, k * 11, hh * .82), (x - 5, k * 3, hh)], 2.6, 1.0, "bone", lid=("r", i, k))
    return m


def coral(seed=1, mat="coral"):
    r = np.random.default_rng(seed)
    m = Model()
    for i in range(5):
        x, hh = (i - 2) * 8 + r.random() * 4, 18 + r.random() * 30
        m.cyl((x, r.random() * 8 - 4, hh / 2), 5.5 + r.random() * 2, hh / 2, mat, rnd=1.5, r2=3.4 + r.random(), lid=("s", i))
        for j in range(2):
            a = r.random() * 6.28
            q = hh * (.45 + .4 * r.random())
            m.chain([(x, 0, q), (x + math.cos(a) * 8, math.sin(a) * 4, q + 3), (x + math.cos(a) * 10, math.sin(a) * 5, q + 11)], 2.5, 1.4, mat, lid=("a", i, j))
        m.ell((x, 0, hh), (5, 5, 3), mat, lid=("t", i))
    return m


def thing(model, w, h, scale, yaw, air, t, pitch=6, cx=0, cz=None, ss=2, line=None, foot=3):
    cy = (h / 2 - foot) / scale
    return render(model, w, h, tint(air, t), yaw=yaw, pitch=pitch, scale=scale, cx=cx, cy=cy, ss=ss,
                  line=line or mix("ink", air, t), dither=.1, light=(.55, .25, .55), inner=1.6)
