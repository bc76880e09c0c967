#!/usr/bin/python3
"""Draws the five tile sets of the Undertow, which also serve for maps made in the editor."""
from dataclasses import dataclass

import numpy as np

from diorama import grounds, nature, ships, town
from diorama.grounds import grain
from diorama.painter import opaque, shades, window
from diorama.shapes import CELL
from diorama.sheet import write_tile_set
from diorama.things import film, swaying

COLUMNS, ROWS = 8, 130
GROUND, PATTERNS, CEILING, COVERS, THINGS, WALL, MOVING = 16, (17, 25, 18, 26), 24, 32, 528, 645, 1024
TILE = (CELL, CELL)
Y, X = np.indices(TILE) + .5


@dataclass
class Look:
    """Colours run from dark to light."""
    floor: str
    growth: str
    water: str
    wall: str
    things: list
    moving: list
    floor_pattern: object = None
    wall_pattern: object = grounds.paving(12, 8, .34)


def looks():
    return {
        "pools": Look("7c5868 a07878 bc9484 d4b094 e8cca8", "9c5068 c06870 dc8878 f0b098", "2f5c78 3f8490 6fb4a4 b9e6c4",
                      "2b1c38 4d2c4c 7a4458 a86468 d49480",
                      [nature.shell(1, 7, "cream"), nature.starfish(1, "coral"), nature.pebbles(2, "stone"), nature.conch(7, "coral"),
                       nature.antlers(1, 13, "rose"), nature.bush(2, 5, "patina")],
                      [swaying(nature.tuft(1, "coral", 11, "cream"), 1.6), film(nature.jelly, 3, "glowt", "38b898")]),
        "weeds": Look("3a4c40 546444 6c7c48 8c9854 b0b468", "7d6838 a08c40 c4ac50 e4d070", "14343f 1f5a62 3a8c82 8cc49c",
                      "101c28 1c3438 2f5048 4c7450 88a460",
                      [nature.tuft(1, "gold", 10), nature.tuft(2, "moss", 9, "coral"), nature.bush(1, 6, "moss"), nature.pebbles(1, "stone"),
                       nature.tuft(3, "sprout", 9, "cream"), nature.shell(2, 6, "amber")],
                      [swaying(nature.frond(1, 19, "gold"), 1.6), swaying(nature.frond(2, 18, "patina"), 1.6)]),
        "wrecks": Look("4d3438 6c4c44 8c684c a88458 c4a06c", "6b3535 8c4838 b0643c cc8850", "1f2440 24485c 3a7c78 88b098",
                       "1f1628 44282f 703c38 a05c40 d08c58",
                       [ships.rope(3), town.barrel(turn=(70, 0, 30), lift=4), ships.life_ring(turn=(-60, 0, 0)), ships.anchor(20, "rust", turn=(-50, 0, 30), lift=2),
                        nature.pebbles(2, "rust"), nature.starfish(2, "orange")],
                       [film(nature.flames, 8), film(nature.jelly, 3, "glow", "ffb050")], deck, ships_side),
        "bones": Look("706488 8c809c a89cb0 c4b8c4 e0d8d8", "5c4470 80588c a8709c cc94b0", "38386c 54508c 8474ac d0a8c0",
                      "221c3c 463c60 786c88 b0a4b0 e8e0d4",
                      [nature.vertebra(4), nature.ribs(6, 17), nature.pebbles(1, "ivory"), nature.antlers(2, 13, "lilac", "cream"), nature.shell(1, 6, "rose")],
                      [swaying(nature.tuft(1, "lilac", 11, "glowp"), 1.6), film(nature.jelly, 3, "glowp", "c05898")], wall_pattern=ribbed),
        "deep": Look("242850 323c68 425080 58689c 7888b8", "1c4058 24606c 388888 68b8a4", "0e1430 182c58 2c5c94 78c0e0",
                     "0a0a1c 161838 282c5c 40508c 7098c8",
                     [nature.crystals(1, 11, "glowb", "3c90d8"), nature.crystals(2, 9, "glowt", "38b898"), nature.pebbles(2, "night"),
                      nature.antlers(1, 13, "teal", "glowt"), nature.shell(1, 6, "sky")],
                     [film(nature.jelly, 3, "glowb", "3c90d8"), swaying(nature.tuft(1, "teal", 11, "glowt"), 1.6)]),
    }


def deck(size):
    return np.where((Y % 6 > 5) | ((X + Y // 6 * 9) % CELL < 1) & (Y % 12 < 6), .38, .55 + grain(size, 5, .4) * .05)


def ships_side(size):
    return np.where(X < 5, .8 - X * .1, grounds.boards(size) - .08)


def ribbed(size):
    across = (X + np.sin(Y * np.pi / 12) * .8) % 12
    return np.where(across < 8, .9 - across * .06, .16) + grain(size, 1, 1) * .04


def floor(look):
    speckled = .5 + grain(TILE, 1.6, 1) * .045 + (grain(TILE, .7, .5, 1) > 1) * .1
    return shades(look.floor_pattern(TILE) if look.floor_pattern else speckled, look.floor)


def patterns(look):
    """Each lies well alone and in rows."""
    edge = np.maximum(abs(X - 12), abs(Y - 12))
    slab = np.where(edge > 11, .36, .62 + (edge > 10) * np.sign(24 - X - Y) * .13 + grain(TILE, 1.5, 1) * .04)
    away = np.hypot(X - 12, (Y - 12) * 1.2) + grain(TILE, 1.3, 1.1, 1) * 2.4
    overgrown = floor(look) + (shades(grounds.grass(TILE), look.growth) - floor(look)) * (grain(TILE, 1.2, .9, 3) > -.45)[..., None] * .55
    puddle = np.where((away < 8)[..., None], shades(.3 + Y / 50 + (Y % 5 < 1) * (abs(X - 12) < 3) * .3, look.water),
                      floor(look) * np.where(away < 10, .84, 1)[..., None])
    cobbles = shades(grounds.paving(8, 6, .16)(TILE), look.floor)
    return [shades(slab, look.floor), overgrown, cobbles, puddle]


def wall(look):
    """Three rows of three: left end, middle and right end."""
    size = (3 * CELL, 3 * CELL)
    y, x = np.indices(size)
    tone = grounds.repeated(look.wall_pattern(TILE), size) + np.interp(y, (0, 3, 4, 12, 50, 71), (.4, .4, -.2, .12, .02, -.3))
    hanging = (y > 3) & (y < 8 + grounds.repeated(grain(TILE, .8, 30, 2), size) * 7)
    colour = np.where(hanging[..., None], shades(.62 - y / 30, look.growth), shades(tone + np.interp(x, (0, 3, 66, 71), (.2, 0, 0, -.3)), look.wall))
    colour[-1] = colour[:, 0] = colour[:, -1] = shades(np.zeros((1, 1)), look.wall)
    return opaque(colour)


def cover(colour, corners):
    """The piece that covers those corners: 1 upper left, 2 upper right, 4 and 8 below."""
    upper, lower = (np.interp(X, (0, CELL), (corners >> first & 1, corners >> first + 1 & 1)) for first in (0, 2))
    inside = upper + (lower - upper) * Y / CELL + grain(TILE, 1.6, 1.6) * .08
    return opaque(colour * np.where(inside < .6, .78, 1)[..., None]) * (inside > .5)[..., None]


def small(picture, like, ground):
    """A thing on one tile, placed as the picture `like` would be."""
    rows, columns = np.nonzero(like.height >= 0)
    left = CELL // 2 - (columns.min() + columns.max()) // 2 + like.origin[0] - picture.origin[0]
    top = CELL // 2 - (rows.min() + rows.max()) // 2 + like.origin[1] - picture.origin[1]
    there, part = window(TILE, left, top, picture.height.shape)
    tile = np.zeros((*TILE, 4), np.uint8)
    # Dulled towards the floor, or it would look like something to pick up.
    tile[there] = (opaque(picture.colour * .68 + ground * .26) * (picture.height >= 0)[..., None])[part]
    seen = tile[..., 3] > 0
    shadow = np.pad(seen, ((1, 0), (2, 0)))[:CELL, :CELL] & ~seen & (Y > 11)
    tile[shadow] = (*ground * (.66, .62, .74), 255)
    return tile


def make(name, look):
    sheet = np.zeros((ROWS * CELL, COLUMNS * CELL, 4), np.uint8)

    def put(tile, pixels):
        sheet[window(sheet.shape, tile % COLUMNS * CELL, tile // COLUMNS * CELL, pixels.shape)[0]] = pixels
        return tile

    ground = floor(look).mean((0, 1))
    put(GROUND, opaque(floor(look)))
    for tile, colour in zip(PATTERNS, patterns(look)):
        put(tile, opaque(colour))
    put(CEILING, opaque(shades(grounds.paving(12, 8, .3)(TILE) * .5 - .08, look.wall)))
    put(WALL, wall(look))
    kinds = {CEILING: "overlay", **{WALL + i // 3 * COLUMNS + i % 3: "wall" for i in range(9)}}
    covers = {}
    for first, title, colour in ((COVERS, "growth", shades(grounds.grass(TILE), look.growth)),
                                 (COVERS + 4, "water", shades(.5 + grain(TILE, 4, .7) * .1, look.water))):
        covers[title] = [put(first + i // 4 * COLUMNS + i % 4, cover(colour, i)) for i in range(16)]
    kinds.update(dict.fromkeys(covers["water"], "block"))
    for i, picture in enumerate(look.things):
        put(THINGS + i, small(picture, picture, ground))
    films = {MOVING + row * COLUMNS: [put(MOVING + row * COLUMNS + i, small(frame, frames[0], ground)) for i, frame in enumerate(frames)]
             for row, frames in enumerate(look.moving)}
    write_tile_set("undertow_" + name, sheet, kinds, films, covers)


if __name__ == "__main__":
    for name, look in looks().items():
        make(name, look)
