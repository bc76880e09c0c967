"""Renders small clay models as pixel art.

A model is a list of rounded solids in art pixels: x to the figure's left hand
(screen right when it faces us), -y to its front, z up. Each solid is traced on
its own and merged by depth, then shaded in a few steps of its material's ramp.
"""
import math
import numpy as np
from PIL import Image
from scipy import ndimage
from pal import rgb

BAYER = np.array([[0, 8, 2, 10], [12, 4, 14, 6], [3, 11, 1, 9], [15, 7, 13, 5]], np.float32) / 16 - 0.47


def rot(rx=0, ry=0, rz=0):
    """Rotation matrix from degrees about x, then y, then z."""
    a, b, c = (math.radians(v) for v in (rx, ry, rz))
    X = np.array([[1, 0, 0], [0, math.cos(a), -math.sin(a)], [0, math.sin(a), math.cos(a)]])
    Y = np.array([[math.cos(b), 0, math.sin(b)], [0, 1, 0], [-math.sin(b), 0, math.cos(b)]])
    Z = np.array([[math.cos(c), -math.sin(c), 0], [math.sin(c), math.cos(c), 0], [0, 0, 1]])
    return Z @ Y @ X


class Model:
    def __init__(self):
        self.parts = []
        self.decals = []
        self.eyes = []
        self.o = np.zeros(3)
        self.R = np.eye(3)
        self.s = 1.0

    def at(self, pos=(0, 0, 0), r=(0, 0, 0), s=1.0):
        """Place the following solids in a frame of their own."""
        self.o, self.R, self.s = np.array(pos, float), rot(*r), s
        return self

    def turn(self, point, r):
        """Turn the frame of the following solids about one of its points."""
        R = self.R @ rot(*r)
        self.o, self.R = self.o + (self.R - R) @ (np.array(point, float) * self.s), R
        return self

    def eye(self, pos, size, colour):
        self.eyes.append((self.o + self.R @ (np.array(pos, float) * self.s), size, colour))

    def _add(self, kind, pos, R, dim, mat, rad, clip, decal, gloss, lid):
        p = dict(kind=kind, pos=self.o + self.R @ (np.array(pos, float) * self.s), R=self.R @ R,
                 dim=np.array(dim, float) * self.s, mat=mat, rad=rad * self.s, clip=clip, gloss=gloss, lid=lid, s=self.s)
        (self.decals if decal else self.parts).append(p)
        return self

    def ell(self, pos, r, mat, rot_=(0, 0, 0), clip=None, decal=False, gloss=0, lid=None):
        r = (r, r, r) if isinstance(r, (int, float)) else r
        return self._add("ell", pos, rot(*rot_), r, mat, max(r), clip, decal, gloss, lid)

    def box(self, pos, half, mat, rnd=1.0, rot_=(0, 0, 0), clip=None, decal=False, gloss=0, lid=None):
        return self._add("box", pos, rot(*rot_), (*half, rnd), mat, math.hypot(*half) + rnd, clip, decal, gloss, lid)

    def cyl(self, pos, r, h, mat, rnd=0.5, rot_=(0, 0, 0), clip=None, decal=False, gloss=0, lid=None, r2=None):
        r2 = r if r2 is None else r2
        return self._add("cyl", pos, rot(*rot_), (r, h, rnd, r2), mat, math.hypot(max(r, r2), h) + rnd, clip, decal, gloss, lid)

    def tor(self, pos, R, r, mat, rot_=(0, 0, 0), clip=None, decal=False, gloss=0, lid=None):
        return self._add("tor", pos, rot(*rot_), (R, r), mat, R + r, clip, decal, gloss, lid)

    def cap(self, a, b, r1, r2, mat, clip=None, decal=False, gloss=0, lid=None):
        a, b = np.array(a, float), np.array(b, float)
        L = np.linalg.norm(b - a) + 1e-6
        z = (b - a) / L
        x = np.cross((0, 1, 0) if abs(z[1]) < .9 else (1, 0, 0), z)
        x /= np.linalg.norm(x)
        R = np.stack([x, np.cross(z, x), z], 1)
        return self._add("cap", a, R, (L, r1, r2), mat, L + max(r1, r2), clip, decal, gloss, lid)

    def chain(self, pts, r1, r2, mat, **k):
        """A tapering bent tube through the points."""
        n = len(pts) - 1
        k.setdefault("lid", ("chain", len(self.parts)))
        for i in range(n):
            self.cap(pts[i], pts[i + 1], r1 + (r2 - r1) * i / n, r1 + (r2 - r1) * (i + 1) / n, mat, **k)
        return self


def sdf(p, x):
    q = (x - p["pos"].astype(np.float32)) @ p["R"].astype(np.float32)
    d = p["dim"]
    k = p["kind"]
    if k == "ell":
        r = d.astype(np.float32)
        k0 = np.sqrt(((q / r) ** 2).sum(1)) + 1e-6
        k1 = np.sqrt(((q / (r * r)) ** 2).sum(1)) + 1e-6
        v = k0 * (k0 - 1) / k1
    elif k == "box":
        a = np.abs(q) - d[:3]
        v = np.sqrt((np.maximum(a, 0) ** 2).sum(1)) + np.minimum(a.max(1), 0) - d[3]
    elif k == "cyl":
        t = np.clip((q[:, 2] + d[1]) / (2 * d[1]), 0, 1)
        rr = d[0] + (d[3] - d[0]) * t
        a0 = np.hypot(q[:, 0], q[:, 1]) - rr
        a1 = np.abs(q[:, 2]) - d[1]
        v = np.hypot(np.maximum(a0, 0), np.maximum(a1, 0)) + np.minimum(np.maximum(a0, a1), 0) - d[2]
        if d[0] != d[3]:
            v = v * 0.8
    elif k == "tor":
        v = np.hypot(np.hypot(q[:, 0], q[:, 1]) - d[0], q[:, 2]) - d[1]
    else:
        L, r1, r2 = d
        t = np.clip(q[:, 2] / L, 0, 1)
        v = np.sqrt(q[:, 0] ** 2 + q[:, 1] ** 2 + (q[:, 2] - t * L) ** 2) - (r1 + (r2 - r1) * t)
    if p["clip"] is not None:
        for c in (p["clip"] if isinstance(p["clip"], list) else [p["clip"]]):
            n = np.array(c[:3], float)
            n /= np.linalg.norm(n)
            v = np.maximum(v, q @ n.astype(np.float32) - c[3] * p["s"])
    return v


def _shift(a, dy, dx, fill):
    """The array moved by one cell, without wrapping round."""
    b = np.full_like(a, fill)
    h, w = a.shape
    b[max(dy, 0):h + min(dy, 0), max(dx, 0):w + min(dx, 0)] = a[max(-dy, 0):h - max(dy, 0), max(-dx, 0):w - max(dx, 0)]
    return b


def _trace(parts, xs, ys, right, upv, fwd, D):
    """Depth, part index and hit point for a grid of parallel rays."""
    H, W = len(ys), len(xs)
    depth = np.full((H, W), 1e9, np.float32)
    pid = np.full((H, W), -1, np.int32)
    for i, p in enumerate(parts):
        cx, cy, cz = p["pos"] @ right, p["pos"] @ upv, p["pos"] @ fwd
        r = p["rad"] + 0.5
        x0, x1 = np.searchsorted(xs, [cx - r, cx + r])
        y0, y1 = np.searchsorted(-ys, [-(cy + r), -(cy - r)])
        if x1 <= x0 or y1 <= y0:
            continue
        gx, gy = np.meshgrid(xs[x0:x1], ys[y0:y1])
        o = (gx.ravel()[:, None] * right + gy.ravel()[:, None] * upv + (cz - r) * fwd).astype(np.float32)
        f = fwd.astype(np.float32)
        t = np.zeros(len(o), np.float32)
        live = np.arange(len(o))
        hit = np.zeros(len(o), bool)
        for _ in range(48):
            d = sdf(p, o[live] + t[live, None] * f)
            done = d < 0.02
            hit[live[done]] = True
            t[live] += np.where(done, 0, np.maximum(d, 0.02))
            live = live[~done & (t[live] < 2 * r + 1)]
            if not len(live):
                break
        z = np.where(hit, t + (cz - r), 1e9).reshape(y1 - y0, x1 - x0)
        sub = depth[y0:y1, x0:x1]
        m = z < sub
        sub[m] = z[m]
        pid[y0:y1, x0:x1][m] = i
    return depth, pid


def seen_at(point, yaw=0, pitch=25, scale=1.0, cx=0.0, cy=0.0):
    """How many art pixels right of the middle of its picture a point of a model lies, and above it."""
    a, b = math.radians(yaw), math.radians(pitch)
    x, y, z = point
    back = x * math.sin(a) + y * math.cos(a)
    return (x * math.cos(a) - y * math.sin(a) - cx) * scale, (back * math.sin(b) + z * math.cos(b) - cy) * scale


def render(m, W, H, ramps, yaw=0, pitch=25, scale=1.0, cx=0.0, cy=0.0, ss=2, light=(-0.5, -0.65, 0.75),
           line="ink", dither=0.0, shadow=True, inner=1.6, bounce=None, outline=True):
    """The model as an RGBA picture of W x H art pixels; (cx, cy) is the model point at the middle."""
    a, b = math.radians(yaw), math.radians(pitch)

    def world(v):  # into the model's own frame
        return np.array([v[0] * math.cos(a) + v[1] * math.sin(a), -v[0] * math.sin(a) + v[1] * math.cos(a), v[2]])
    right = world((1, 0, 0))
    fwd = world((0, math.cos(b), -math.sin(b)))
    upv = world((0, math.sin(b), math.cos(b)))
    L = np.array(light, float)
    L = world(L / np.linalg.norm(L))
    w, h = W * ss, H * ss
    xs = ((np.arange(w) + .5) / ss - W / 2) / scale + cx
    ys = (H / 2 - (np.arange(h) + .5) / ss) / scale + cy
    depth, pid = _trace(m.parts, xs, ys, right, upv, fwd, 0)
    vis = pid >= 0
    iy, ix = np.nonzero(vis)
    P = (xs[ix][:, None] * right + ys[iy][:, None] * upv + depth[iy, ix][:, None] * fwd).astype(np.float32)
    N = np.zeros_like(P)
    ids = pid[iy, ix]
    e = 0.06
    for i in np.unique(ids):
        s = ids == i
        q = P[s]
        g = np.stack([sdf(m.parts[i], q + np.eye(3, dtype=np.float32)[k] * e) - sdf(m.parts[i], q - np.eye(3, dtype=np.float32)[k] * e)
                      for k in range(3)], 1)
        N[s] = g / (np.linalg.norm(g, axis=1, keepdims=True) + 1e-9)
    lam = N @ L
    shade = 0.5 + 0.5 * lam
    if shadow and len(P):
        lr = np.cross(L, (0, 0, 1))
        lr /= np.linalg.norm(lr)
        lu = np.cross(lr, -L)
        lu = -lu if lu[2] < 0 else lu
        pu, pv = P @ lr, P @ lu
        st = 1.0 / scale / min(ss, 2)
        sx = np.arange(pu.min() - 2, pu.max() + 2, st)
        sy = np.arange(pv.max() + 2, pv.min() - 2, -st)
        sd, _ = _trace(m.parts, sx, sy, lr, lu, -L, 0)
        jx = np.clip(((pu - sx[0]) / st).round().astype(int), 0, len(sx) - 1)
        jy = np.clip(((sy[0] - pv) / st).round().astype(int), 0, len(sy) - 1)
        dark = (P @ -L) > sd[jy, jx] + 1.2 / scale + 0.5
        shade = np.where(dark, np.minimum(shade, 0.5) * 0.8, shade)
    dd = np.where(vis, depth, np.nan)
    far = np.nanmax(dd) if vis.any() else 0
    blur = ndimage.gaussian_filter(np.where(vis, depth, far), 3 * ss)
    ao = np.clip((depth - blur)[iy, ix] * scale / 14, 0, 0.22)
    shade = shade - ao
    # materials, decals paint over the surface they enclose
    names = [p["mat"] for p in m.parts]
    mats = np.array(ids)
    table = list(dict.fromkeys(names + [d["mat"] for d in m.decals]))
    mid = np.array([table.index(n) for n in names])[ids] if len(ids) else ids
    for d in m.decals:
        Q = P
        if d["kind"] == "cap":  # drawn lines reach through the surface from front to back
            Q = P.copy()
            Q[:, 1] = d["pos"][1] + (Q[:, 1] - d["pos"][1]) * 0.12
        s = sdf(d, Q) < 0
        mid[s] = table.index(d["mat"])
    half = N @ ((L - fwd) / np.linalg.norm(L - fwd))
    gl = np.array([p["gloss"] for p in m.parts], float)[ids] if len(ids) else ids
    if dither:
        shade = shade + dither * BAYER[(iy // ss) % 4, (ix // ss) % 4]
    col = np.zeros((len(P), 3), np.int32)
    lo = np.zeros((len(P), 3), np.int32)
    for k, n in enumerate(table):
        s = mid == k
        if not s.any():
            continue
        rp = np.array([rgb(c) for c in ramps[n]])
        nn = len(rp)
        lv = np.clip(((shade[s] - 0.18) / 0.74 * nn).astype(int), 0, nn - 1)
        c = rp[lv]
        if n.startswith("glow"):
            c = rp[np.clip(((half[s] * 1.25 - .42) * nn).astype(int), 0, nn - 1)]
        g = (gl[s] > 0) & (half[s] > 1 - 0.025 * gl[s]) & (shade[s] > .5)
        c[g] = np.minimum(255, (rp[-1] * .45 + np.array(rgb("cream")) * .55)).astype(int)
        col[s] = c
        lo[s] = (rp[0] * 0.55 + np.array(rgb(line)) * 0.45).astype(int)
    key = np.full((h, w), -1, np.int64)
    key[iy, ix] = (col[:, 0] << 16) | (col[:, 1] << 8) | col[:, 2]
    lok = np.zeros((h, w), np.int64)
    lok[iy, ix] = (lo[:, 0] << 16) | (lo[:, 1] << 8) | lo[:, 2]
    # the most frequent colour of each art pixel
    blk = key.reshape(H, ss, W, ss).transpose(0, 2, 1, 3).reshape(H, W, ss * ss)
    cnt = (blk[..., :, None] == blk[..., None, :]).sum(-1)
    best = cnt.argmax(-1)
    out = np.take_along_axis(blk, best[..., None], -1)[..., 0]
    solid = (blk >= 0).sum(-1) * 2 >= ss * ss
    cov = np.where(blk >= 0, cnt, 0).argmax(-1)
    out = np.where(solid, np.take_along_axis(blk, cov[..., None], -1)[..., 0], -1)
    lids = {}
    lid = np.array([lids.setdefault(("m", p["mat"]) if p["lid"] is None else p["lid"], len(lids)) for p in m.parts] + [-1])
    c0 = ss // 2
    pm = lid[pid[c0::ss, c0::ss]]
    dm = np.where(pid[c0::ss, c0::ss] >= 0, depth[c0::ss, c0::ss], 1e6) * scale
    lom = lok[c0::ss, c0::ss]
    img = np.zeros((H, W, 4), np.uint8)
    v = out >= 0
    img[v, 0], img[v, 1], img[v, 2], img[v, 3] = (out[v] >> 16) & 255, (out[v] >> 8) & 255, out[v] & 255, 255
    if inner:
        edge = np.zeros((H, W), bool)
        for dy, dx in ((0, 1), (0, -1), (1, 0), (-1, 0)):
            nd = _shift(dm, dy, dx, 1e6)
            npm = _shift(pm, dy, dx, -1)
            edge |= (nd < dm - inner) & (npm != pm) & (nd < 1e5)
        edge &= v & (lom > 0)
        img[edge, 0], img[edge, 1], img[edge, 2] = (lom[edge] >> 16) & 255, (lom[edge] >> 8) & 255, lom[edge] & 255
    for pos, size, colr in m.eyes:
        p = np.array(pos, float)
        ex, ey, ez = p @ right, p @ upv, p @ fwd
        px, py = (ex - cx) * scale + W / 2, H / 2 - (ey - cy) * scale
        sx, sy = int(math.floor(px)), int(math.floor(py))
        if 0 <= sx < W and 0 <= sy < H and dm[sy, sx] > ez * scale - 1.6 and dm[sy, sx] < 1e5:
            for yy in range(size[1]):
                for xx in range(size[0]):
                    if 0 <= sy + yy < H and 0 <= sx + xx < W and v[sy + yy, sx + xx]:
                        img[sy + yy, sx + xx, :3] = rgb(colr[min(yy, len(colr) - 1)] if isinstance(colr, list) else colr)
    if outline:
        s4 = np.zeros_like(v)
        for dy, dx in ((0, 1), (0, -1), (1, 0), (-1, 0)):
            s4 |= _shift(v, dy, dx, False)
        o = s4 & ~v
        img[o] = (*rgb(line), 255)
    return Image.fromarray(img, "RGBA")
