"""Scenery as clouds of points, which is quick enough for whole woods, and its picture from above.

As in clay.py, x runs to the right, -y to the front and z up, in art pixels.
"""
import math
from contextlib import contextmanager
from dataclasses import dataclass, field

import numpy as np
from scipy import ndimage

from clay import BAYER, rot
from models import RAMPS
from pal import rgb
from scenery import fine

DEEP, TALL = .6, .8          # what is seen of a step back, and of a step up
SHADOW = (1.35, .42)         # how far a shadow falls to the right and down for each pixel of height
LIGHT = np.array((-.66, -.48, .58))
EYE = np.array((0, -TALL, DEEP))
STEP = .62                   # between points: close enough to leave no pixel out
INK = np.array(rgb("ink"), np.float32)
MATERIALS = {
    **RAMPS,
    "stone": ["4a3c50", "7a6670", "a8908a", "d3bca4"], "dune": ["5c3a4a", "94604c", "c08c64", "e8bc88"],
    "rust": ["38222e", "6b3535", "a0553c", "cf8850"], "gold": ["6b4430", "b07a34", "e5b048", "fbe08a"],
    "olive": ["2a3438", "4d5434", "85803c", "c0b058"], "night": ["17132c", "2d2a52", "47477a", "7078a8"],
    "ivory": ["6f6078", "b0a09c", "e5d8c0", "fffae8"], "whale": ["2b2b4c", "464d74", "6f7c9c", "a8b4c4"],
    "glowf": ["c8483a", "f0803c", "f7bf5e", "fff3c4"],
    "glowk": ["38141f", "7d2f35", "d9603f", "f7bf5e"], "glowp": ["86406b", "e08598", "f7c0d0", "fff0f0"], "glowb": ["2d6a9c", "5ab0d8", "a8e8f0", "f0ffff"],
}
NAMES = list(MATERIALS)
SHADES = np.array([[ramp[round(i * (len(ramp) - 1) / 6)] for i in range(7)]
                   for ramp in (fine(list(colours) * (2 if len(colours) == 1 else 1)) for colours in MATERIALS.values())],
                  np.float32)
GLOWS = np.array([name.startswith("glow") for name in NAMES])


def bayer(shape):
    return np.tile(BAYER, (shape[0] // 4 + 1, shape[1] // 4 + 1))[:shape[0], :shape[1]]


def chance(*numbers):
    """From 0 to 1, always the same for the same whole numbers."""
    return np.sin(sum(np.floor(n) * k for n, k in zip(numbers, (12.9898, 78.233)))) * 437.585 % 1


# Skins tell from the place on a surface, along and up in pixels, how much lighter it is there.

def courses(long, high, joint=-.2):
    def skin(u, v):
        along = u / long + np.floor(v / high) * .5
        return np.where((v % high < 1.1) | (along % 1 < 1 / long), joint, (chance(along, v / high) - .5) * .2)
    return skin


def scales(u, v):
    along = u / 6 + np.floor(v / 6.5) * .5
    rise = v % 6.5 - (along % 1 - .5) ** 2 * 7
    return np.where(rise < .9, -.24, .1 - rise * .03 + (chance(along, v / 6.5) - .5) * .18)


def staves(u, v):
    return np.where(u % 5 < 1, -.2, (chance(u / 5) - .5) * .16)


def mottled(u, v):
    return (np.sin(u * .31 + np.sin(v * .23) * 2.5) * np.sin(v * .37 + np.sin(u * .17) * 2) > .62) * -.12


BRICKS, PLANKS = courses(9, 5), courses(34, 5)


def spaced(length, first=0.0, last=1.0):
    return np.linspace(first, last, max(3, int(length / STEP) + 2), dtype=np.float32)


def curve(rows, smooth=True):
    """Evenly through the rows, whose first three numbers are a place; and how far along each result lies."""
    rows = np.array(rows, np.float32)
    for _ in range(3 if smooth and len(rows) > 2 else 0):
        cuts = np.stack([rows[:-1] * .75 + rows[1:] * .25, rows[:-1] * .25 + rows[1:] * .75], 1)
        rows = np.concatenate([rows[:1], cuts.reshape(-1, rows.shape[1]), rows[-1:]])
    far = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(rows, axis=0), axis=1))])
    along = spaced(far[-1] * 1.25, 0, far[-1])
    return np.stack([np.interp(along, far, column) for column in rows.T], 1).astype(np.float32), along


def unit(vectors):
    return vectors / (np.sqrt((vectors ** 2).sum(-1, keepdims=True)) + 1e-9)


class Solid:
    """A thing that is put together from surfaces. What lies below the ground is left out."""

    def __init__(self):
        self.parts, self.lamps = [], []
        self._origin, self._turn = np.zeros(3), np.eye(3)

    @contextmanager
    def at(self, place=(0, 0, 0), turn=(0, 0, 0)):
        before = self._origin, self._turn
        self._origin, self._turn = self._origin + self._turn @ place, self._turn @ rot(*turn)
        yield
        self._origin, self._turn = before

    def shine(self, place, reach, colour="ffb050"):
        self.lamps.append((self._origin + self._turn @ place, reach, colour))

    def surface(self, points, material, skin=None, u=0, v=0, gloss=False, keep=True):
        """A grid of points."""
        points = points @ self._turn.T.astype(np.float32) + self._origin.astype(np.float32)
        normals = unit(np.cross(np.gradient(points, axis=0), np.gradient(points, axis=1)))
        tone = np.broadcast_to(skin(u, v) if skin else 0, points.shape[:2])
        kept = (points[..., 2] >= 0) & keep
        self.parts.append((points[kept], normals[kept], tone[kept], NAMES.index(material), gloss))

    def sheet(self, corner, along, up, material, skin=None, keep=None):
        """keep tells from shares of both sides what belongs to it."""
        along, up = np.float32(along), np.float32(up)
        wide, high = np.linalg.norm(along), np.linalg.norm(up)
        u, v = spaced(wide)[:, None], spaced(high)[None, :]
        self.surface(np.float32(corner) + u[..., None] * along + v[..., None] * up, material, skin, u * wide, v * high,
                     keep=keep(u, v) if keep else True)

    def box(self, foot, size, material, skin=None):
        """foot: the middle of its underside."""
        x, y, z = np.diag(size)
        corner = np.array(foot) - x / 2 - y / 2
        for start, along, up in ((corner, x, z), (corner + y, x, z), (corner, y, z), (corner + x, y, z), (corner + z, x, y)):
            self.sheet(start, along, up, material, skin)

    def lathe(self, foot, profile, material, skin=None, smooth=False, **more):
        """profile: radius and height, from below."""
        rows, v = curve(profile, smooth)
        widest = rows[:, 0].max()
        turn = spaced(math.tau * widest, 0, math.tau)[:, None]
        points = np.stack(np.broadcast_arrays(np.sin(turn) * rows[:, 0], np.cos(turn) * rows[:, 0], rows[:, 1]), -1)
        self.surface(points + np.float32(foot), material, skin, turn * widest, v[None, :], **more)

    def drum(self, foot, radius, height, material, skin=None, **more):
        self.lathe(foot, [(0, 0), (radius, 0), (radius, height), (0, height)], material, skin, **more)

    def ball(self, middle, radii, material, skin=None, lumps=0.0, seed=0, **more):
        radii = np.broadcast_to(np.float32(radii), 3)
        size = radii.max() * (1 + lumps)
        turn, rise = spaced(math.tau * size, 0, math.tau)[:, None], spaced(math.pi * size, -1.56, 1.56)[None, :]
        out = np.stack(np.broadcast_arrays(np.sin(turn) * np.cos(rise), np.cos(turn) * np.cos(rise), np.sin(rise)), -1)
        if lumps:  # cut flat from many sides
            cuts = unit(np.random.default_rng(seed).normal(size=(3, 16)).T).T.astype(np.float32)
            out = out / np.maximum((out @ cuts).max(-1, keepdims=True) * (1 + lumps), 1) * (1 + lumps * .6)
        self.surface(out * radii + np.float32(middle), material, skin, turn * size, rise * size, **more)

    def tube(self, points, radii, material, skin=None, smooth=True, flat=1.0, **more):
        """radii: from its start to its end. A flat one is a ribbon."""
        rows, u = curve(points, smooth)
        radii = np.atleast_1d(radii)
        radius = np.interp(u / u[-1], np.linspace(0, 1, len(radii)), radii).astype(np.float32)[:, None, None]
        ahead = unit(np.gradient(rows, axis=0))
        side = unit(np.cross(ahead, np.float32((.03, -.9, .43))))
        turn = spaced(math.tau * radii.max() + 2, 0, math.tau)[None, :]
        around = np.cos(turn)[..., None] * side[:, None] + np.sin(turn)[..., None] * np.cross(ahead, side)[:, None] * flat
        self.surface(rows[:, None] + around * radius, material, skin, u[:, None], turn * radii.max(), **more)
        for end, size in ((rows[0], radii[0]), (rows[-1], radii[-1])):
            if size > 1.2 and flat == 1:
                self.ball(end, size, material)

    def ring(self, middle, radius, thick, material, upright=False, **more):
        with self.at(middle, (90 if upright else 0, 0, 0)):
            self.lathe((0, 0, 0), [(radius + math.cos(a) * thick, math.sin(a) * thick) for a in np.linspace(0, math.tau, 11)],
                       material, **more)


@dataclass
class Picture:
    """A thing as a map shows it. Its foot lies at `origin`, x and y, of all arrays but the shadow's."""
    colour: np.ndarray
    height: np.ndarray       # below 0 where nothing is
    glows: np.ndarray
    origin: tuple
    shadow: np.ndarray = None  # the height of what shades each place
    shadow_origin: tuple = (0, 0)
    lamps: list = field(default_factory=list)


def _highest(x, y, value):
    """For each pixel the number of the point with the highest value there, or -1; and where 0, 0 lies."""
    x, y = np.floor(x).astype(np.int32), np.floor(y).astype(np.int32)
    left, top = x.min() - 4, y.min() - 2
    shape = (y.max() - top + 3, x.max() - left + 5)
    place = (y - top) * shape[1] + x - left
    best = np.full(shape[0] * shape[1], -1, np.int64)
    np.maximum.at(best, place, ((value - value.min()) * 16).astype(np.int64) << 32 | np.arange(len(x)))
    return np.where(best < 0, -1, best & 0xffffffff).reshape(shape), (-left, -top), place


def _neighbours(array):
    return [np.roll(array, step, axis) for axis in (0, 1) for step in (1, -1)]


def picture(solid, outline=True):
    points, normals, tones = (np.concatenate([part[i] for part in solid.parts]) for i in range(3))
    part = np.repeat(np.arange(len(solid.parts)), [len(part[0]) for part in solid.parts])
    x, down, height = points[:, 0], points[:, 1] * -DEEP, points[:, 2] * TALL
    near = points @ np.float32(EYE)
    seen, origin, _ = _highest(x, down - height, near)
    there = seen >= 0

    across = unit(np.cross(LIGHT, (0, 0, 1)))
    towards = points @ np.float32(LIGHT)
    first, _, place = _highest(points @ np.float32(across), points @ np.float32(np.cross(across, LIGHT)), towards)
    shaded = towards[first.ravel()[place[seen]]] > towards[seen] + 4

    normal = normals[seen] * np.sign(normals[seen] @ EYE + 1e-6)[..., None]
    depth = np.where(there, near[seen], near.min())
    tone = .5 + .5 * normal @ LIGHT
    tone = np.where(shaded, np.minimum(tone, .5) * .82, tone) + tones[seen]
    tone -= np.clip((ndimage.uniform_filter(depth, 7) - depth) / 24, 0, .18)
    material = np.array([p[3] for p in solid.parts])[part[seen]]
    glows = GLOWS[material] & there
    tone = np.where(glows, .3 + .62 * (normal @ EYE) ** 2 + tones[seen], tone)
    colour = SHADES[material, np.clip((tone - .14) / .82 * 7 + bayer(seen.shape) * .35, 0, 6).astype(int)]
    gleam = np.array([p[4] for p in solid.parts])[part[seen]] & (normal @ unit(LIGHT + EYE) > .975) & ~shaded
    colour[gleam] = colour[gleam] * .45 + np.array(rgb("cream")) * .55

    line = SHADES[material, 0] * .6 + INK * .4
    behind = there & ~glows & np.any([other > depth + 5 for other in _neighbours(depth)], 0)
    colour[behind] = line[behind] * .7 + colour[behind] * .3
    tall = np.where(there, height[seen], -1)
    if outline:
        for other, its_line, its_height in zip(_neighbours(there & ~glows), _neighbours(line), _neighbours(tall.copy())):
            edge = other & ~there
            colour[edge], tall[edge] = its_line[edge] * .5 + INK * .5, its_height[edge]

    casts, shadow_origin, _ = _highest(x + height * SHADOW[0], down + height * SHADOW[1], height)
    shadow = ndimage.grey_closing(np.where(casts >= 0, height[casts] + 2, 0), 2)
    lamps = [(p[0], p[1] * -DEEP, p[2] * TALL, reach, tint) for p, reach, tint in solid.lamps]
    return Picture(colour, tall, glows, origin, shadow, shadow_origin, lamps)
