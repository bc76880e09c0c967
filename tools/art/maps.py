#!/usr/bin/python3
"""Lays out the maps: paints covers on the ground and puts things there. The editor opens what comes
out; a map that was changed there no longer belongs here."""
import math
import os
import random
import xml.etree.ElementTree as ET

HERE = os.path.dirname(os.path.abspath(__file__))
CONTENT = os.path.join(HERE, "..", "..", "content", "resources")


class Set:
    def __init__(self, name):
        self.name = name
        root = ET.parse(os.path.join(CONTENT, "tiles", name + ".tsx")).getroot()
        self.covers = {w.get("name"): int(w.get("tile")) for w in root.iter("wangset")}
        self.kinds = {int(t.get("id")): t.get("type", "") for t in root.iter("tile")}
        self.things = {}
        for tile in root.iter("tile"):
            p = {q.get("name"): q.get("value") for q in tile.iter("property")}
            if "thing" in p:
                self.things[p["thing"]] = (int(tile.get("id")), int(p["wide"]), int(p["high"]))


class Sketch:
    def __init__(self, tiles, wide, high, ground, seed=1):
        self.set, self.wide, self.high = Set(tiles), wide, high
        self.random = random.Random(seed)
        self.layers = []  # name, properties, cells
        self.taken = set()
        self.ground = self.layer("Ground", order=-11000)
        for y in range(high):
            for x in range(wide):
                self.ground[x, y] = self.random.choice(ground)
        self.objects, self.over = {}, {}

    def layer(self, name, **properties):
        cells = {}
        self.layers.append((name, properties, cells))
        return cells

    def cover(self, name, cells, step=None):
        """Paints a cover; it is half a cell smaller than its cells all around."""
        properties = {"order": -10000 + 100 * len(self.layers), "auto": "true"}
        if step is not None:
            properties["step"] = step
        layer = self.layer(name, **properties)
        for x, y in cells:
            if 0 <= x < self.wide and 0 <= y < self.high:
                layer[x, y] = self.set.covers[name]
        return cells

    def thing(self, name, x, y, step=None):
        """x: its left column, y: its lowest row."""
        first, wide, high = self.set.things[name]
        layer = self.layer(name, order=-2000, step=step) if step is not None else self.objects
        for row in range(high):
            for column in range(wide):
                tile, place = first + row * 8 + column, (x + column, y - high + 1 + row)
                self.taken.add(place)
                (self.over if self.set.kinds.get(tile) == "overlay" else layer)[place] = tile

    def small(self, tile, x, y):
        self.objects[x, y] = tile
        self.taken.add((x, y))

    def scatter(self, tiles, cells, share):
        for x, y in sorted(cells):
            if (x, y) not in self.taken and self.random.random() < share:
                self.small(self.random.choice(tiles), x, y)

    def close(self, cells):
        """Nobody gets there."""
        for place in cells:
            self.objects.setdefault(place, 0)

    def keep(self, cells):
        self.taken |= set(cells)

    def write(self, name):
        layers = self.layers + [("Things", {"order": -1000}, self.objects), ("Overlay", {"order": 0}, self.over)]
        out = ['<?xml version="1.0" encoding="UTF-8"?>',
               '<map version="1.10" orientation="orthogonal" renderorder="right-down" width="%d" height="%d" '
               'tilewidth="24" tileheight="24" infinite="0">' % (self.wide, self.high),
               ' <tileset firstgid="1" source="../tiles/%s.tsx"/>' % self.set.name]
        for number, (layer, properties, cells) in enumerate(layers):
            sorting = "Map/Overlay" if layer == "Overlay" else "Map/Under"
            out += [' <layer id="%d" name="%s" width="%d" height="%d">' % (number + 1, layer, self.wide, self.high),
                    "  <properties>"]
            out += ['   <property name="%s" value="%s"/>' % p for p in sorted({"sorting": sorting, **properties}.items())]
            out += ["  </properties>", '  <data encoding="csv">']
            rows = [",".join(str(cells.get((x, y), -1) + 1) for x in range(self.wide)) for y in range(self.high)]
            out += [",\n".join(rows), "</data>", " </layer>"]
        out += ["</map>", ""]
        with open(os.path.join(CONTENT, "maps", name + ".tmx"), "w") as f:
            f.write("\n".join(out))


def rect(x, y, w, h):
    return {(i, j) for i in range(x, x + w) for j in range(y, y + h)}


def blob(x, y, rx, ry, wobble=.12):
    out = set()
    for i in range(int(x - 2 * rx), int(x + 2 * rx) + 1):
        for j in range(int(y - 2 * ry), int(y + 2 * ry) + 1):
            a = math.atan2(j - y, i - x)
            if math.hypot((i - x) / rx, (j - y) / ry) <= 1 + wobble * math.sin(3 * a + x):
                out.add((i, j))
    return smooth(out)


def smooth(cells):
    near = cells | {(x + i, y + j) for x, y in cells for i in (-1, 0, 1) for j in (-1, 0, 1)}
    return {(x, y) for x, y in near if sum((x + i, y + j) in cells for i in (-1, 0, 1) for j in (-1, 0, 1)) > 4}


def inner(cells):
    return {(x, y) for x, y in cells if all((x + i, y + j) in cells for i in (-1, 0, 1) for j in (-1, 0, 1))}


def way(width, *points):
    """A path through the points."""
    out = set()
    for (x0, y0), (x1, y1) in zip(points, points[1:]):
        steps = max(abs(x1 - x0), abs(y1 - y0), 1)
        for s in range(steps + 1):
            out |= rect(round(x0 + (x1 - x0) * s / steps), round(y0 + (y1 - y0) * s / steps), width, width)
    return out


SAND, WARPS = 26, 1034
SMALL = 528


def orna():
    """The harbour town: a quay of stone over the dry harbour."""
    m = Sketch("town", 48, 40, [SAND], 3)
    quay = rect(0, 0, 48, 23) | rect(11, 23, 22, 3) | rect(0, 23, 5, 2)
    m.cover("terrace", quay, step=6)
    square = blob(23, 17, 6.5, 3.6)
    streets = way(3, (0, 15), (14, 15), (19, 16)) | way(3, (25, 16), (36, 14), (40, 12)) | way(4, (20, 19), (20, 22)) | way(3, (14, 15), (14, 10)) | way(3, (29, 16), (29, 10)) | way(3, (8, 15), (8, 13))
    m.cover("sandy path", streets | square)
    gardens = blob(17, 3, 7, 2.6) | blob(35, 20, 5, 2.3) | blob(4, 20, 5, 2.2) | blob(31, 3, 6, 2.2) | blob(4, 4, 4, 3)
    beach_grass = blob(5, 30, 4, 2.6) | blob(29, 36, 6, 2.4) | blob(45, 28, 3.6, 3)
    m.cover("salt grass", gardens | beach_grass)
    pools = blob(11, 34, 5.6, 3.6) | blob(40, 35, 4.6, 3)
    m.cover("basin", pools)
    for x in (20, 22):
        m.thing("stairs", x, 26, step=5)
    m.keep(streets | square | rect(18, 23, 8, 6))

    m.thing("kiln", 6, 13)
    m.thing("house red", 12, 9)
    m.thing("house teal", 19, 10)
    m.thing("inn", 26, 9)
    m.thing("lighthouse", 39, 12)
    m.thing("shop", 7, 21)
    m.thing("workshop", 33, 19)
    m.thing("hull house", 30, 32)
    m.thing("well", 22, 18)
    m.thing("board", 18, 14)
    m.thing("terminal", 27, 14)
    for x, y in ((12, 14), (17, 20), (28, 20), (37, 13), (19, 24), (25, 24)):
        m.thing("lamp", x, y)
    for x, y in ((11, 13), (12, 20), (32, 10), (39, 19), (29, 32)):
        m.thing("barrel", x, y)
    for x, y in ((10, 9), (5, 21), (38, 20), (36, 32)):
        m.thing("crates", x, y)
    m.thing("anchor", 16, 23)
    m.thing("anchor", 24, 34)
    m.thing("sign", 2, 14)
    m.thing("sign", 26, 28)
    for x, y in ((1, 4), (4, 6), (16, 4), (22, 4), (33, 4), (36, 5), (1, 20), (14, 22), (44, 19), (3, 30), (6, 28), (19, 36), (27, 38), (33, 37), (45, 29), (43, 27)):
        m.thing("kelp tree", x, y)
    for x in list(range(0, 11)) + list(range(33, 48)):
        if (x, 21) not in m.taken and x not in (5,):
            m.thing("fence", x, 21)
    m.small(1026, 19, 33)  # a fire for whoever fishes at night
    m.small(WARPS, 30, 14)
    for x, y in ((9, 33), (12, 35), (13, 33), (39, 35), (42, 34)):
        m.small(1024 if x % 2 else 1032, x, y)
    m.scatter([SMALL, SMALL + 1, SMALL + 3, SMALL + 6, SMALL + 7], inner(gardens), .5)
    m.scatter([SMALL + 2, SMALL + 3, SMALL + 4], inner(beach_grass), .3)
    m.scatter([SMALL + 2, SMALL + 3, SMALL + 4], rect(0, 27, 48, 13) - pools, .025)
    m.write("orna")


def lighthouse():
    """Where the story begins: the rock of the lighthouse at night."""
    m = Sketch("town", 28, 24, [SAND], 5)
    rock = blob(14, 9, 10.5, 8, .08) | rect(10, 14, 10, 5)
    m.cover("terrace", rock, step=6)
    m.cover("sandy path", way(4, (13, 13), (13, 15)) | rect(10, 12, 10, 4))
    grass = blob(6.5, 9, 2.4, 3) | blob(22, 10, 2.4, 3) | blob(4, 20, 4, 2.4) | blob(24, 20, 4, 2.6)
    m.cover("salt grass", grass)
    pools = blob(1, 5, 3, 4) | blob(27, 5, 3.6, 4) | blob(7, 21.5, 3, 1.8)
    m.cover("basin", pools)
    m.thing("stairs", 13, 19, step=5)
    m.thing("stairs", 15, 19, step=5)
    m.keep(way(4, (14, 12), (14, 23)))
    m.thing("lighthouse", 11, 12)
    for x, y in ((9, 14), (20, 14), (11, 17), (18, 17)):
        m.thing("lamp", x, y)
    m.thing("barrel", 9, 12)
    m.thing("crates", 19, 11)
    m.thing("anchor", 21, 12)
    m.thing("sign", 18, 21)
    for x, y in ((6, 8), (21, 9), (7, 13), (2, 20), (24, 19), (22, 22)):
        m.thing("kelp tree", x, y)
    m.small(1026, 8, 14)
    m.scatter([SMALL, SMALL + 1, SMALL + 3, SMALL + 7], inner(grass), .4)
    m.scatter([SMALL + 3, SMALL + 4], rect(0, 17, 28, 7) - pools - rock, .05)
    m.write("lighthouse")


def flats():
    """The First Flats: the sea bed before the town, between a cliff and the open."""
    m = Sketch("field", 52, 38, [16, 16, 1, 2, 3, 4, 5, 6, 7], 8)
    dunes = blob(9, 30, 8, 4.4) | blob(41, 28, 7, 4) | blob(31, 9, 5, 2.6)
    m.cover("dune", dunes, step=6)
    path = way(3, (49, 18), (38, 19), (30, 16), (20, 18), (12, 13), (11, 7)) | way(3, (22, 18), (24, 27), (33, 32))
    m.cover("trodden path", path)
    m.cover("salt grass", blob(17, 10, 4, 2.5) | blob(44, 13, 5, 2.6) | blob(18, 33, 5, 2.4) | blob(5, 20, 3.6, 3))
    m.cover("coral ground", blob(36, 34, 5, 2.4) | blob(27, 22, 3, 2))
    pools = blob(34, 25, 3.8, 2.4) | blob(6, 14, 3.2, 2.2) | blob(25, 11, 3.2, 2) | blob(15, 25, 3, 2)
    m.cover("tide pool", pools)
    m.keep(path | rect(48, 15, 4, 8))
    # The cliff: its top, then its face.
    for x in range(52):
        for y in (0, 1):
            m.objects[x, y] = 24
        for row in range(3):
            m.objects[x, 2 + row] = 645 + 8 * row + (0 if x == 0 else 2 if x == 51 else 1)
    m.keep(rect(0, 0, 52, 5))
    m.close(rect(0, 0, 52, 2))
    m.thing("cave mouth", 12, 4)
    m.thing("stairs", 8, 35, step=5)
    m.thing("wreck", 40, 11)
    m.thing("whale ribs", 16, 22)
    for x, y in ((1, 27), (46, 34)):
        m.thing("coral tower", x, y)
    for x, y in ((28, 37), (20, 9)):
        m.thing("coral teal", x, y)
    for x, y in ((3, 9), (18, 12), (47, 28), (14, 35), (37, 9), (43, 36)):
        m.thing("kelp tree", x, y)
    for x, y in ((1, 19), (45, 16), (22, 36), (34, 16)):
        m.thing("kelp tree tall", x, y)
    for x, y in ((10, 20), (29, 34), (4, 37), (49, 25), (24, 7)):
        m.thing("boulder", x, y)
    for x, y in ((33, 14), (18, 30), (41, 23)):
        m.thing("boulder grey", x, y)
    m.thing("anchor", 27, 14)
    m.thing("beached buoy", 38, 16)
    m.thing("sign", 46, 17)
    m.small(1026, 31, 19)
    for x, y in ((33, 25), (35, 25), (6, 14), (25, 11), (15, 25)):
        m.small(1024 if x % 2 else 1032, x, y)
    m.scatter([SMALL + i for i in range(8)], rect(0, 5, 52, 33) - pools - dunes, .05)
    m.write("first_flats")


if __name__ == "__main__":
    orna()
    lighthouse()
    flats()
