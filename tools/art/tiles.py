#!/usr/bin/python3
"""Draws the five tile sets of the Undertow, which also serve for maps made in the editor, and the ground that lies over their floors."""
import os
from dataclasses import dataclass, replace

import numpy as np
from scipy import ndimage

from diorama import floors, grounds, nature, ships, town
from diorama.floors import Floor, onto
from diorama.grounds import Ground, grain
from diorama.painter import banded, opaque, shades, window
from diorama.shapes import CELL
from diorama.sheet import RESOURCES, save_indexed, write_tile_set
from diorama.things import film, kinds, swaying
from fx import Effect
from pal import rgb
from places import bone_arches, first_flats, kelp_woods, trench, wreck_field

COLUMNS, ROWS = 8, 130
GROUND, PATTERNS, CEILING, COVERS, EDGES, THINGS, WALL, MOVING = 16, (17, 25, 18, 26), 24, 32, 64, 528, 645, 1024
BORDERS = 68, 96, 100, 128  # where the patterns end
TILE, FACE = (CELL, CELL), (3 * CELL, CELL)
FOOT = 64            # where a wall meets the ground, whose last pixels lie in its shadow
SHADOW = 27, 20, 38, 104
Y, X = np.indices(TILE) + .5


@dataclass
class Look:
    """Colours run from dark to light."""
    floor: Floor
    slabs: str
    growth: str
    water: str
    wall: list           # what stands side by side there: things with the place of their feet
    lamp: object         # stands at the ends of walls
    face: str            # what is seen between them
    things: list
    moving: list
    face_pattern: object = grounds.strata


def looks():
    flats, woods, wrecks, arches, deep = (place.GROUNDS for place in (first_flats, kelp_woods, wreck_field, bone_arches, trench))
    shells = [*kinds(nature.shell, 3, 5, "cream"), *kinds(nature.starfish, 2, "coral"), *kinds(nature.pebbles, 4, "stone")]
    return {
        "pools": Look(
            Floor(flats["sand"], [(flats["mud"], .3), (flats["track"], .34), (Ground("8a5060 b46470 d8806c f0a880", grounds.grass), .52)],
                  shells + [nature.tuft(1, "coral", 8, "cream"), nature.tuft(2, "rose", 7), nature.conch(5, "cream")],
                  [(nature.crystals(i, 8, "glowf", "ffb050"), "ffb050") for i in range(5)], replace(first_flats.LIGHT, clouds=.5), 3),
            "8a6068 b08884 d4b098 ecd0ac f8e8c8", "9c5068 c06870 dc8878 f0b098", "2f5c78 3f8490 6fb4a4 b9e6c4",
            [(nature.stack(4, 66, "dune"), 10, 62), (nature.boulder(2, 6, "dune"), 20, 65)], town.lamp(), "2b1c38 4d2c4c 7a4458 a06458",
            [nature.shell(1, 7, "cream"), nature.starfish(1, "coral"), nature.pebbles(2, "stone"), nature.conch(7, "coral"),
             nature.antlers(1, 13, "rose"), nature.bush(2, 5, "patina")],
            [swaying(nature.tuft(1, "coral", 11, "cream"), 1.6), film(nature.jelly, 3, "glowt", "38b898")]),
        "weeds": Look(
            Floor(woods["moss"], [(woods["straw"], .42), (woods["track"], .26), (woods["mud"], .6)],
                  [*kinds(nature.tuft, 2, "moss", 8), nature.tuft(1, "gold", 8), nature.tuft(3, "moss", 8, "coral"), nature.tuft(4, "sprout", 8, "cream"),
                   *kinds(nature.pebbles, 2, "stone"), nature.shell(2, 5, "amber")],
                  [(nature.tuft(i, "gold", 9, "glow"), "f0a040") for i in range(5)], replace(kelp_woods.LIGHT, shade=(.56, .55, .68)), 5),
            "585038 7c7450 a09664 c0b47c dccc98", "7d6838 a08c40 c4ac50 e4d070", "14343f 1f5a62 3a8c82 8cc49c",
            [(nature.kelp(1, 70, "olive"), 4, 58), (nature.kelp(3, 60, "olive"), 16, 61), (nature.bush(1, 7, "moss"), 8, 65)],
            town.lamp(), "101c28 1c3438 2f5048",
            [nature.tuft(1, "gold", 10), nature.tuft(2, "moss", 9, "coral"), nature.bush(1, 6, "moss"), nature.pebbles(1, "stone"),
             nature.tuft(3, "sprout", 9, "cream"), nature.shell(2, 6, "amber")],
            [swaying(nature.frond(1, 19, "gold"), 1.6), swaying(nature.frond(2, 18, "patina"), 1.6)]),
        "wrecks": Look(
            Floor(wrecks["sand"], [(wrecks["rust"], .36), (wrecks["mud"], .5), (wrecks["track"], .4)],
                  [*kinds(nature.pebbles, 3, "rust"), ships.rope(1), nature.tuft(1, "gold", 8), nature.starfish(1, "coral"), ships.rope(2), nature.shell(1, 5, "cream")],
                  [(town.heap(i, 4, "soot", True), "ff9040") for i in range(4)], replace(wreck_field.LIGHT, clouds=.55), 7),
            "6b4440 8c6050 b48464 d4a878 ecc898", "6b3535 8c4838 b0643c cc8850", "1f2440 24485c 3a7c78 88b098",
            [], town.lamp(), "1f1628 44282f 703c38 9c543c c07850",
            [ships.rope(3), town.barrel(turn=(70, 0, 30), lift=4), ships.life_ring(turn=(-60, 0, 0)), ships.anchor(20, "rust", turn=(-50, 0, 30), lift=2),
             nature.pebbles(2, "rust"), nature.starfish(2, "orange")],
            [film(nature.flames, 8), film(nature.jelly, 3, "glow", "ffb050")], ships_side),
        "bones": Look(
            Floor(arches["chalk"], [(arches["mud"], .5), (arches["track"], .3), (arches["heather"], .4)],
                  [*kinds(nature.pebbles, 3, "ivory"), nature.shell(2, 5, "rose"), nature.tuft(1, "lilac", 8, "cream"), nature.tuft(2, "lilac", 8, "rose"), nature.vertebra(3)],
                  [(bone_arches.candles(i), "ff9a80") for i in range(4)], replace(bone_arches.LIGHT, clouds=.4), 9),
            "7c6888 a490a4 c8b8c0 e4d8d0 f8f0e0", "5c4470 80588c a8709c cc94b0", "38386c 54508c 8474ac d0a8c0",
            [(nature.stack(2, 66, "lilac"), 10, 62), (nature.boulder(1, 6, "lilac"), 20, 65)], town.lamp(), "221c3c 463c60 64587c 80749c",
            [nature.vertebra(4), nature.ribs(6, 17), nature.pebbles(1, "ivory"), nature.antlers(2, 13, "lilac", "cream"), nature.shell(1, 6, "rose")],
            [swaying(nature.tuft(1, "lilac", 11, "glowp"), 1.6), film(nature.jelly, 3, "glowp", "c05898")]),
        "deep": Look(
            Floor(deep["ledge"], [(deep["frost"], .36), (deep["weed"], .5)],
                  [*kinds(nature.pebbles, 4, "night"), nature.tuft(1, "teal", 8, "glowt"), nature.shell(1, 5, "sky")],
                  [(nature.crystals(i, 8, *trench.JELLIES[i % 2 * 2]), trench.JELLIES[i % 2 * 2][1]) for i in range(7)], trench.LIGHT, 11),
            "3c4470 58648c 7c8cb0 a4bcd4 cce4ec", "1c4058 24606c 388888 68b8a4", "0e1430 182c58 2c5c94 78c0e0",
            [(nature.stack(3, 66, "night"), 10, 62), (nature.boulder(1, 6, "night"), 20, 65)], nature.crystals(3, 17, "glowt", "38b898"), "0a0a1c 161838 282c5c 3c4478",
            [nature.crystals(1, 11, "glowb", "3c90d8"), nature.crystals(2, 9, "glowt", "38b898"), nature.pebbles(2, "night"),
             nature.antlers(1, 13, "teal", "glowt"), nature.shell(1, 6, "sky")],
            [film(nature.jelly, 3, "glowb", "3c90d8"), swaying(nature.tuft(1, "teal", 11, "glowt"), 1.6)]),
    }


def lit(floor, sun=.95):
    return np.float32(floor.light.shade) + np.float32(floor.light.sun) * sun


def with_shadow(seen, reach):
    """The pixels right below and beside the seen ones."""
    shadow = np.zeros_like(seen)
    for step in range(1, reach + 1):
        down = (step + 1) // 2
        shadow[down:, step:] |= seen[:-down, :-step]
    return shadow & ~seen


def pieces(colour, seen, reach):
    tile = opaque(colour) * seen[..., None]
    tile[with_shadow(seen, reach)] = SHADOW
    return tile


def lies(x, y, number, corners):
    """Whether a stone or tuft is there, in the piece with those covered corners."""
    right, down = x / CELL, y / CELL
    share = sum((corners >> i & 1) * (right if i % 2 else 1 - right) * (down if i > 1 else 1 - down) for i in range(4))
    if not corners:
        share = .9 - np.hypot(right - .5, down - .5) * 1.7
    return corners == 15 or share + (number * .618 % 1 - .5) * .44 > .27


def patterns(look, corners=15):
    """Whole stones and tufts with the ground between them, so that each lies well alone and in rows."""
    light = lit(look.floor)

    def laid(stones, cut=1.0, tight=True):
        tone, seen = np.zeros(TILE), np.zeros(TILE, bool)
        for number, (left, top, right, bottom) in enumerate(stones):
            if not lies((left + right) / 2, (top + bottom) / 2, number, corners):
                continue
            inside = np.minimum(np.minimum(X - left, right - X), np.minimum(Y - top, bottom - Y))
            corner = np.minimum(X - left, right - X) + np.minimum(Y - top, bottom - Y)
            here = (inside > 0) & (corner > cut + 1)
            tone[here] = (.6 + (number * .37 % 1 - .5) * .14 + grain(TILE, 2, 1.4, number) * .05
                          + ((Y - top < 1.1) | (X - left < 1.1)) * .16 - ((bottom - Y < 1.1) | (right - X < 1.1)) * .2)[here]
            seen |= here
        colour = shades(tone, look.slabs) * light
        joints = ~seen & tight & (corners == 15 or ndimage.binary_dilation(seen))
        colour[joints] = shades(np.full(TILE, .34), look.slabs)[joints] * light
        return pieces(colour, seen | joints, 1)

    slabs = laid([(0, 0, 14, 11), (15, 0, 24, 11), (0, 12, 9, 23), (10, 12, 24, 23)], 1)
    cobbles = laid([(0, 0, 11, 7), (12, 1, 23, 8), (1, 8, 8, 15), (9, 9, 17, 15), (18, 9, 24, 16), (0, 16, 12, 23), (13, 16, 23, 23)], 1.2)
    stepping = laid([(1, 2, 14, 11), (11, 13, 23, 21)], 3.4, False)
    cushions = np.min([np.hypot((X - x) / 1.4, Y - y) / size for number, (x, y, size) in enumerate(((5, 5, 3.2), (17, 4, 2.2), (12, 13, 3.4), (20, 17, 2.6), (4, 19, 2)))
                       if lies(x, y, number, corners)] or [X * 0 + 9], 0)
    growth = shades(grounds.grass(TILE), look.growth) * .55 + shades(grounds.grass(TILE), look.floor.base.colours) * .45
    tufts = pieces(growth * light, cushions + grain(TILE, .8, .8, 5) * .5 < 1, 1)
    return [slabs, tufts, cobbles, stepping]


def stand(colour, things, light):
    """Things side by side, on a picture that goes on at its other side."""
    size = colour.shape[:2]
    for thing, x, y in things:
        part, at = onto(size, thing.height >= 0, x, y, thing.origin)
        high = y - at[0] >= -8  # what would come in again from below
        part, at = tuple(axis[high] for axis in part), tuple(axis[high] for axis in at)
        colour[at] = np.where(thing.glows[part][:, None], thing.colour[part], thing.colour[part] * light)


def ships_side(size):
    """Planks with a porthole."""
    y, x = np.indices(size)
    tone = np.where(y % 8 == 7, .22, .5 + (y % 8 == 0) * .1 + (np.sin(y // 8 * 5.1) * .07) - (x == (y // 8 * 11) % 24) * .2)
    away = np.hypot(x - 11.5, y - 30)
    return np.where(away < 3.5, .06, np.where(away < 5.6, .86 - (x + y - 38) * .035, np.where(away < 6.6, .14, tone)))


def wall(look):
    """Three rows of three: left end, middle and right end."""
    y, x = np.indices(FACE)
    face = shades(look.face_pattern(FACE) + np.interp(y, (0, 3, 4, 10, 50, FOOT), (.36, .3, -.25, 0, -.04, -.24)), look.face)
    stand(face, look.wall, lit(look.floor))
    face *= np.interp(y, (0, 4, 14, 36, FOOT), (.7, 1.1, .96, .78, .56))[..., None]
    above = y < 2 + grain(FACE, 1.6, 1, 9)[:1] * 3
    face[above] = shades(np.zeros(FACE), look.face)[above] * .6  # as the dark there
    middle = opaque(face)
    middle[FOOT:] = SHADOW
    middle[y > FOOT + 5 + np.round(grain(FACE, 3, 40, 4)[0] * 1.5).astype(int)] = (*SHADOW[:3], 52)
    ends = []
    _, down, up, _, tint = look.lamp.lamps[0]
    glow = banded(np.clip(1 - np.hypot((x - 11.5) / 12, (y - FOOT - down + up) / 24), 0, 1), 6)[..., None] * np.float32(rgb(tint)) / 255
    uneven = 4 + grain(FACE, 1, 2.4, 8)[:, :1] * 3.4 + 6 * np.exp(-y[:, :1] / 3)
    for aside in (x, CELL - 1 - x):
        end = opaque(face * (1 + glow * 1.3) + glow * 44)
        for depth, shade in ((0, 255), (1.2, 150), (3, 52)):
            end[aside < uneven - depth] = (*SHADOW[:3], shade)
        end[FOOT:] = middle[FOOT:]
        part, at = onto(FACE, look.lamp.height >= 0, 12, FOOT + 3, look.lamp.origin)
        end[at] = opaque(look.lamp.colour)[part]
        ends.append(end)
    return np.concatenate([ends[0], middle, ends[1]], 1)


def ceiling(look):
    dark = shades(look.face_pattern(TILE) * .4, look.face)
    stand(dark, [(thing, x, y % CELL) for thing, x, y in look.wall], lit(look.floor) * .5)
    return opaque(dark * .2 + np.float32(shades(np.zeros(TILE), look.face)) * .5)


def cover(colour, corners):
    """The piece that covers those corners: 1 upper left, 2 upper right, 4 and 8 below."""
    upper, lower = (np.interp(X, (0, CELL), (corners >> first & 1, corners >> first + 1 & 1)) for first in (0, 2))
    inside = upper + (lower - upper) * Y / CELL + grain(TILE, 1.6, 1.6) * .08
    return opaque(colour * np.where(inside < .6, .78, 1)[..., None]) * (inside > .5)[..., None]


def worn(dark, face, corners):
    """The dark's piece with those corners: broken rock whose edge catches some light, and its shadow. Alone it is a boulder."""
    upper, lower = (np.interp(X, (0, CELL), (corners >> first & 1, corners >> first + 1 & 1)) for first in (0, 2))
    inside = upper + (lower - upper) * Y / CELL if corners else 1.02 - np.hypot((X - 12) / 20, (Y - 12) / 17)
    inside = inside + grain(TILE, 3, 3, 6) * .07 + grain(TILE, 1, 1, 7) * .05
    rock = inside > .5
    tile = dark * rock[..., None]
    rim = shades(np.full(TILE, .2) + (inside < .57) * .3, face) * .62
    tile[rock & (inside < .64), :3] = rim[rock & (inside < .64)]
    for reach, depth in ((.2, 60), (.34, 120)):
        tile[~rock & (inside > reach)] = (*SHADOW[:3], depth)
    return tile


def small(picture, like, light):
    """A thing on one tile, placed as the picture `like` would be."""
    rows, columns = np.nonzero(like.height >= 0)
    left = CELL // 2 - 1 - (columns.min() + columns.max()) // 2 + like.origin[0] - picture.origin[0]
    top = CELL // 2 - (rows.min() + rows.max()) // 2 + like.origin[1] - picture.origin[1]
    there, part = window(TILE, left, top, picture.height.shape)
    colour, height = np.zeros((*TILE, 3), np.float32), np.full(TILE, -1.)
    colour[there], height[there] = np.where(picture.glows[..., None], picture.colour, picture.colour * light)[part], picture.height[part]
    tile = opaque(colour) * (height >= 0)[..., None]
    tile[with_shadow((height >= 0) & (height < 7), 5) & (height < 0)] = SHADOW
    return tile


def make(name, look):
    sheet = np.zeros((ROWS * CELL, COLUMNS * CELL, 4), np.uint8)

    def put(tile, pixels):
        sheet[window(sheet.shape, tile % COLUMNS * CELL, tile // COLUMNS * CELL, pixels.shape)[0]] = pixels
        return tile

    light = lit(look.floor)
    put(GROUND, opaque(shades(look.floor.base.pattern(TILE), look.floor.base.colours) * light))
    for tile, pixels in zip(PATTERNS, patterns(look)):
        put(tile, pixels)
    dark = ceiling(look)
    edges = [put(EDGES + i // 4 * COLUMNS + i % 4, worn(dark, look.face, i)) for i in range(15)] + [put(CEILING, dark)]
    put(WALL, wall(look))
    kinds_of = {**dict.fromkeys(edges, "overlay"), **{WALL + i // 3 * COLUMNS + i % 3: "wall" for i in range(9)}}
    covers = {"dark": edges}
    borders = [patterns(look, i) for i in range(15)]
    for title, first, full, kind in zip(("slabs", "tufts", "cobbles", "stepping stones"), BORDERS, PATTERNS, zip(*borders)):
        covers[title] = [put(first + i // 4 * COLUMNS + i % 4, pixels) for i, pixels in enumerate(kind)] + [full]
    for first, title, colour in ((COVERS, "growth", shades(grounds.grass(TILE), look.growth)),
                                 (COVERS + 4, "water", shades(.5 + grain(TILE, 4, .7) * .1, look.water))):
        covers[title] = [put(first + i // 4 * COLUMNS + i % 4, cover(colour, i)) for i in range(16)]
    kinds_of.update(dict.fromkeys(covers["water"], "block"))
    for i, picture in enumerate(look.things):
        put(THINGS + i, small(picture, picture, light))
    films = {MOVING + row * COLUMNS: [put(MOVING + row * COLUMNS + i, small(frame, frames[0], light)) for i, frame in enumerate(frames)]
             for row, frames in enumerate(look.moving)}
    write_tile_set("undertow_" + name, sheet, kinds_of, films, covers)


def lay(name, colour, blend=None):
    """A picture over the whole of the largest floor."""
    save_indexed(opaque(colour), os.path.join(RESOURCES, "Effects", name + ".png"))
    effect, tracks = Effect(), []
    for i in range(9):
        place = (floors.SIDE * (i % 3) + floors.SIDE // 2, -floors.SIDE * (i // 3) - floors.SIDE // 2)
        effect.part(f"part{i}", "Effects/" + name, blend=blend)
        tracks.append((f"part{i}", [(0, dict(pos=place)), (1200, dict(pos=place))]))
    effect.action(1200, tracks).save("Effects", name + "_Control")


if __name__ == "__main__":
    for name, look in looks().items():
        make(name, look)
        lay("undertow_" + name, floors.paint(look.floor))
        lay(f"undertow_{name}_light", floors.dapples(look.floor), "multiply")
