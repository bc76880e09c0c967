"""Paints ground without an end: the picture goes on at its other side."""
from dataclasses import dataclass, field

import numpy as np

from diorama.grounds import Ground, grain, stones
from diorama.painter import Light, banded, shades
from diorama.solid import SHADOW
from pal import rgb

SIDE = 576
SIZE = (SIDE, SIDE)


@dataclass
class Floor:
    base: Ground
    coats: list              # grounds that lie on it, each with how much of it they leave open, from -1 to 1
    things: list             # low ones, since people walk over them
    glowing: list = field(default_factory=list)  # pairs of a thing and the colour of its light
    light: Light = field(default_factory=Light)
    seed: int = 1


def drift(across, down, seed):
    return grain(SIZE, across, down, seed, SIDE)


def _covered(ground, open_share, seed):
    near = drift(46, 26, seed) + drift(13, 8, seed + 1) * .3 - open_share
    if hasattr(ground.pattern, "stone"):  # stones are there whole or not at all
        _, dx, dy, lot = stones(SIZE, *ground.pattern.stone)
        y, x = np.indices(SIZE)
        return near[np.round(y + dy).astype(int) % SIDE, np.round(x + dx).astype(int) % SIDE] + (lot * 7 % 1 - .5) * .4 > 0
    return near + (grain(SIZE, 3, 2, 20) + grain(SIZE, .7, .9, 21) * .5) * .16 > 0


def onto(size, seen, x, y, origin):
    """The pixels of a picture, and where they lie on ground of that size."""
    rows, columns = np.nonzero(seen)
    return (rows, columns), ((y + rows - origin[1]) % size[0], (x + columns - origin[0]) % size[1])


def paint(floor):
    random = np.random.default_rng(floor.seed)
    tone = drift(70, 44, floor.seed) * .1
    colour = shades(floor.base.pattern(SIZE) + tone, floor.base.colours)
    for number, (ground, open_share) in enumerate(floor.coats):
        here = _covered(ground, open_share, floor.seed * 10 + number * 2)
        colour[here] = shades(ground.pattern(SIZE) + tone, ground.colours)[here]
        colour[np.roll(here, 1, 0) & ~here] *= .84

    places = [(column * 48 + random.integers(48), row * 36 + random.integers(36)) for row in range(SIDE // 36) for column in range(SIDE // 48)]
    random.shuffle(places)
    lamps = [(thing, tint, *places.pop()) for thing, tint in floor.glowing]
    things = [(floor.things[i % len(floor.things)], x, y) for i, (x, y) in enumerate(places[:int(len(places) * .62)])]
    things = sorted(things + [(thing, x, y) for thing, _, x, y in lamps], key=lambda t: t[2])

    sun = np.ones(SIZE, np.float32)
    for thing, x, y in things:
        _, at = onto(SIZE, thing.shadow > 0, x, y, thing.shadow_origin)
        sun[at] = np.minimum(sun[at], .1)
    glow = np.zeros((*SIZE, 3), np.float32)
    down, across = np.indices(SIZE)
    for _, tint, x, y in lamps:
        away = np.hypot((across - x + SIDE // 2) % SIDE - SIDE // 2, ((down - y + SIDE // 2) % SIDE - SIDE // 2) / .72)
        glow += banded(np.clip(1 - away / 74, 0, 1) ** 1.4, 7)[..., None] * np.float32(rgb(tint)) / 255
    light = np.float32(floor.light.shade) + np.float32(floor.light.sun) * sun[..., None] + np.minimum(glow, 1.2) * floor.light.lamps
    colour *= light
    for thing, x, y in things:
        part, at = onto(SIZE, thing.height >= 0, x, y, thing.origin)
        lit = np.where(thing.glows[part][:, None], 1, np.maximum(light[at], .8))
        colour[at] = thing.colour[part] * lit
    return colour


def dapples(floor):
    """What clouds leave of the light, to be multiplied with all that lies there."""
    clouds = floor.light.clouds * banded(np.clip(drift(40, 26, floor.seed + 90) * 1.3 + .4, 0, 1), 4)[..., None]
    taken = np.float32(floor.light.sun) / (np.float32(floor.light.shade) + floor.light.sun)
    return (1 - clouds * (taken + taken.mean()) / 2) * 255  # half grey, or lamps would lose their warmth
