"""What the ground is made of. A pattern gives tones about 0.5 for a picture of some size."""
from dataclasses import dataclass
from functools import lru_cache
from typing import Callable

import numpy as np
from scipy import ndimage

from diorama.solid import chance

REPEAT = 288  # pixels after which fine patterns come again


def repeated(tile, size):
    return np.tile(tile, (size[0] // len(tile) + 1, size[1] // len(tile) + 1))[:size[0], :size[1]]


@lru_cache(None)
def _grain(across, down, seed, repeat):
    tile = ndimage.gaussian_filter(np.random.default_rng(seed).normal(size=(repeat, repeat)), (down, across), mode="wrap")
    return ((tile - tile.mean()) / tile.std() / 2).astype(np.float32)


def grain(size, across, down, seed=0, repeat=REPEAT):
    """Noise, mostly between -1 and 1. That of a single tile repeats with the tile."""
    return repeated(_grain(across, down, seed, min(repeat, *size)), size)


@lru_cache(None)
def _stones(across, down, repeat):
    y, x = np.mgrid[:repeat, :repeat].astype(np.float32)
    rows, columns = repeat // down, repeat // across
    jitter = np.random.default_rng(across).uniform(.12, .88, (3, rows, columns))
    found = []
    for i, j in np.ndindex(3, 3):
        row, column = (y // down).astype(int) + i - 1, (x // across).astype(int) + j - 1
        jx, jy, own = jitter[:, row % rows, column % columns]
        dx, dy = (column + jx) * across - x, (row + jy) * down - y
        found.append((np.hypot(dx * down / across, dy), dx, dy, own))
    found = np.array(found, np.float32)
    order = np.argsort(found[:, 0], 0)
    nearest, second = (np.take_along_axis(found, order[k][None, None], 0)[0] for k in (0, 1))
    return second[0] - nearest[0], nearest[1], nearest[2], nearest[3]


def stones(size, across, down):
    """For each pixel: how far it is from a joint, the way to the middle of its stone, and that stone's lot."""
    return [repeated(tile, size) for tile in _stones(across, down, min(REPEAT, *size))]


def places(size):
    return np.arange(size[1], dtype=np.float32)[None, :], np.arange(size[0], dtype=np.float32)[:, None]


def plain(size):
    return .55 + grain(size, 9, 5) * .05 + (grain(size, .8, .6, 1) > 1.05) * .12 - (grain(size, .8, .6, 2) > 1.1) * .12


def ripples(size):
    _, y = places(size)
    wave = np.sin(y * np.pi / 4 + grain(size, 11, 7, 3) * 5.5)
    there = grain(size, 20, 12, 4) > -.15
    return plain(size) + there * ((wave > .72) * .11 - (wave < -.86) * .1)


def grass(size):
    blades = grain(size, .5, 1.1, 5) + grain(size, 6, 4, 6) * .45
    return .5 + grain(size, 8, 5, 7) * .07 + (blades > .8) * .17 - (np.roll(blades, 2, 0) > .8) * (blades <= .8) * .15


def paving(across, down, joint=.2):
    def pattern(size):
        edge, dx, dy, lot = stones(size, across, down)
        bevel = (edge < 2.4) * np.sign(dy + dx * .4) * .07
        return np.where(edge < .95, .55 - joint, .55 + (lot - .5) * .2 + bevel)
    pattern.stone = (across, down)
    return pattern


def cracked(size):
    edge, _, _, lot = stones(size, 24, 12)
    return plain(size) + (lot - .5) * .07 - (edge < .8) * (grain(size, 14, 9, 8) > -.2) * .17


def boards(size):
    x, y = places(size)
    row = y // 6
    along = (x + np.floor(chance(row) * 72)) / 72
    tone = .55 + (chance(along, row) - .5) * .18 + grain(size, 7, .4, 9) * .05
    return np.where((y % 6 == 5) | (along % 1 < .012), .3, tone)


def slats(size):
    """Boards that reach from side to side."""
    _, y = places(size)
    return np.where(y % 7 == 6, .2, .55 + (chance(y / 7) - .5) * .24 + (y % 7 == 0) * .08 + grain(size, 7, .4, 9) * .05)


def upright(pattern):
    return lambda size: pattern(size[::-1]).T


def steps(size):
    x, y = places(size)
    return np.float32([.95, .8, .75, .75, .7, .36, .3, .14])[(y % 8).astype(int)] + (chance(x / 19 + y // 8 * .4, y / 8) - .5) * .14


def masonry(size):
    x, y = places(size)
    along = x / 12 + y // 6 * .5
    return np.where((y % 6 == 5) | (along % 1 < .08), .22, .52 + (chance(along, y / 6) - .5) * .3 + (y % 6 == 0) * .1)


def plates(size):
    x, y = places(size)
    rivets = (abs(x % 24 - 11) == 9) & (abs(y % 24 - 11) == 9)
    return np.where((x % 24 == 23) | (y % 24 == 23), .2, plain(size) + (chance(x / 24, y / 24) - .5) * .14 + rivets * .3)


def strata(size):
    """Upright blocks, each lit from the left."""
    edge, dx, dy, lot = stones(size, 12, 24)
    tone = .5 + (lot - .5) * .3 + np.clip(dx * .035 + dy * .008, -.2, .2) + grain(size, 4, .6, 10) * .06
    return np.where(edge < 1.3, tone - .28, tone)


def still(size):
    """Water with the clouds in it."""
    return .5 + grain(size, 26, 5, 12) * .15 + grain(size, 7, .8, 13) * .06


@dataclass
class Ground:
    colours: str                      # from dark to light
    pattern: Callable = plain
    face: str = "45315c 6b4048 94604c b88460"
    face_pattern: Callable = strata
    crags: int = 0                    # by how many pixels its blocks differ in height
    sunk: bool = False                # the bank of what lies behind it reaches down into it
    mirror: bool = False              # water: it has the light of the sky, not of the ground
    slope: bool = False               # it climbs, but shows no face
    drift: int = 0                    # how many pixels high it was blown against what rises behind it


def water(colours):
    return Ground(colours, still, sunk=True, mirror=True)


SAND = Ground("9a6c58 b98a64 d0a474 e2bc88 f2d6a4", ripples)
TRACK = Ground("a87860 c89c74 e0bc8c f0d4a4 fbe8c0")
MUD = Ground("6b4a50 86605a 9c7462 b08a6c c8a480", cracked)
TURF = Ground("5a5a38 7d7a3c a09a48 c0b458 dcd078", grass)
STRAW = Ground("7d5c38 a67c3c c89c48 e2bc5c f5dc88", grass)
COBBLES = Ground("70585c 937874 b09888 c8b09c e0ccb4", paving(9, 6))
FLAGS = Ground("70585c 937874 b09888 c8b09c e0ccb4", paving(24, 12), "45315c 6f5a66 94787a b8a090", masonry)
STAIRS = Ground("45315c 7a6068 a88c84 d0b8a0 ecdcc0", steps, slope=True)
BOARDS = Ground("4d3330 7a5540 a07850 c09868 dcb884", boards, "38262b 5a3d33 7a5540", boards)
ROCK = Ground("543c58 70495c 8c5c60 a87468 c89478", cracked, "33244a 4d3050 744652 a06458 c88c64", crags=22)
SUNSET = water("3d3060 5a3c70 8a4a72 c05f6c e8846a f5ac6c fbd890")
