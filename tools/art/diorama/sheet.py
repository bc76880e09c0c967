"""Cuts a painted map into tiles, and writes it with its tile set for the game and the map editor."""
import os

import numpy as np
from PIL import Image

from diorama.shapes import CELL

RESOURCES = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "..", "content", "resources")
HEAD = '<?xml version="1.0" encoding="UTF-8"?>'
NONE = -1
FRAME_MS = 260


def save_indexed(pixels, path):
    """RGBA pixels in 255 colours. Each is opaque, clear, or one of a few shadows."""
    shades, shaded = np.unique(pixels.view(np.uint32)[..., 0] * ((pixels[..., 3] > 0) & (pixels[..., 3] < 255)), return_inverse=True)
    shades = shades[shades > 0].view(np.uint8).reshape(-1, 4)
    shaded = shaded.reshape(pixels.shape[:2])
    seen = pixels[..., 3] == 255
    codes, inverse, counts = np.unique(pixels.view(np.uint32)[..., 0][seen], return_inverse=True, return_counts=True)
    colours = codes.view(np.uint8).reshape(-1, 4)[:, :3].astype(np.float32)
    table, nearest = _palette(colours, np.sqrt(counts), 255 - len(shades))
    indices = (len(table) + len(shades) - shaded).astype(np.uint8)
    indices[seen] = nearest[inverse]
    picture = Image.fromarray(indices, "P")
    picture.putpalette(table.round().astype(np.uint8).tobytes() + shades[::-1, :3].tobytes() + bytes(3))
    clear = bytes([255] * len(table) + [*shades[::-1, 3], 0]) if len(shades) else len(table)
    picture.save(path, transparency=clear, compress_level=9)


def _palette(colours, weights, size=255):
    """Splits the widest group of colours until there are enough; rare ones count more than their share."""
    def group(members):
        mean = np.average(colours[members], 0, weights[members])
        spread = ((colours[members] - mean) ** 2 * weights[members, None]).sum(0)
        return spread.sum(), members, mean, spread.argmax()
    groups = [group(np.arange(len(colours)))]
    while len(groups) < min(size, len(colours)):
        groups.sort(key=lambda g: g[0])
        _, members, mean, axis = groups.pop()
        low = colours[members, axis] <= mean[axis]
        groups += [group(members[low]), group(members[~low])]
    nearest = np.zeros(len(colours), np.uint8)
    for number, (_, members, _, _) in enumerate(groups):
        nearest[members] = number
    return np.array([g[2] for g in groups]), nearest


def _cover(name, pieces):
    yield f'  <wangset name="{name}" type="corner" tile="{pieces[15]}">'
    yield f'   <wangcolor name="{name}" color="#f7bf5e" tile="{pieces[15]}" probability="1"/>'
    for corners in range(16):
        clockwise = ",".join(f"0,{corners >> bit & 1}" for bit in (1, 3, 2, 0))
        yield f'   <wangtile tileid="{pieces[corners]}" wangid="{clockwise}"/>'
    yield "  </wangset>"


def write_tile_set(name, pixels, kinds, films, covers=None):
    """kinds: the type of a tile; films: the frames of a moving one; covers: the sixteen pieces of each."""
    high, wide = pixels.shape[:2]
    save_indexed(pixels, os.path.join(RESOURCES, "tiles", name + ".png"))
    lines = [HEAD, f'<tileset version="1.10" name="{name}" tilewidth="{CELL}" tileheight="{CELL}" '
                   f'tilecount="{wide * high // CELL ** 2}" columns="{wide // CELL}">',
             f' <image source="{name}.png" width="{wide}" height="{high}"/>']
    for tile in sorted({*kinds, *films}):
        head = f' <tile id="{tile}"' + (f' type="{kinds[tile]}"' if tile in kinds else "")
        frames = "".join(f'<frame tileid="{frame}" duration="{FRAME_MS}"/>' for frame in films.get(tile, ()))
        lines.append(f"{head}><animation>{frames}</animation></tile>" if frames else head + "/>")
    if covers:
        lines += [" <wangsets>", *(line for cover in covers.items() for line in _cover(*cover)), " </wangsets>"]
    with open(os.path.join(RESOURCES, "tiles", name + ".tsx"), "w") as file:
        file.write("\n".join(lines + ["</tileset>", ""]))


class Sheet:
    """A tile set that begins with the picture of the map's ground, cell by cell."""

    def __init__(self, plan):
        self.wide, self.high = plan.wide, plan.high
        self.tiles, self.kinds, self.films, self.layers = [], {}, {}, []
        self.blank = self.wide * self.high  # the first tile after the ground

    def tile(self, pixels, kind=None):
        if kind:
            self.kinds[len(self.tiles)] = kind
        self.tiles.append(pixels)
        return len(self.tiles) - 1

    def layer(self, name, cells, **properties):
        self.layers.append((name, cells, {"sorting": "Map/Under", **properties}))

    def cut(self, name, frames, kind=None, **properties):
        """A layer from the frames of a picture of the whole map."""
        cells = np.full((self.high, self.wide), NONE)
        for y, x in np.ndindex(cells.shape):
            pieces = [frame[y * CELL:(y + 1) * CELL, x * CELL:(x + 1) * CELL] for frame in frames]
            if not any(piece[..., 3].any() for piece in pieces):
                continue
            numbers = {}
            for piece in pieces:
                if piece.any() and piece.tobytes() not in numbers:
                    numbers[piece.tobytes()] = self.tile(piece, None if numbers else kind)
            film = [numbers.get(piece.tobytes(), self.blank) for piece in pieces]
            cells[y, x] = min(numbers.values())
            if len(set(film)) > 1:
                self.films[cells[y, x]] = film
        if (cells != NONE).any():
            self.layer(name, cells, **properties)

    def mark(self, name, cells, kind=None, **properties):
        """A layer that isn't seen."""
        self.layer(name, np.where(cells, self.tile(np.zeros((CELL, CELL, 4), np.uint8), kind), NONE), **properties)

    def write(self, name):
        tiles = self.tiles + [self.tiles[0] * 0] * (-len(self.tiles) % self.wide)
        pixels = np.array(tiles).reshape(-1, self.wide, CELL, CELL, 4).transpose(0, 2, 1, 3, 4)
        write_tile_set(name, np.ascontiguousarray(pixels).reshape(-1, self.wide * CELL, 4), self.kinds, self.films)
        size = f'width="{self.wide}" height="{self.high}"'
        lines = [HEAD, f'<map version="1.10" orientation="orthogonal" renderorder="right-down" {size} '
                       f'tilewidth="{CELL}" tileheight="{CELL}" infinite="0">',
                 f' <tileset firstgid="1" source="../tiles/{name}.tsx"/>']
        for number, (layer, cells, properties) in enumerate(self.layers, 1):
            lines += [f' <layer id="{number}" name="{layer}" {size}>', "  <properties>"]
            lines += [f'   <property name="{key}" value="{value}"/>' for key, value in sorted(properties.items())]
            rows = ",\n".join(",".join(str(tile + 1) for tile in row) for row in cells)
            lines += ["  </properties>", '  <data encoding="csv">', rows, "</data>", " </layer>"]
        with open(os.path.join(RESOURCES, "maps", name + ".tmx"), "w") as file:
            file.write("\n".join(lines + ["</map>", ""]))


def write_map(name, plan, ground, above):
    """ground, above: frames of what lies below the figures and of what hides them."""
    sheet = Sheet(plan)
    sheet.cut("Ground", ground[:1], order=-11000)
    sheet.tile(np.zeros((CELL, CELL, 4), np.uint8))
    sheet.cut("Moving", [frame * (frame != ground[0]).any(2, keepdims=True) for frame in ground], order=-10000)
    for step, cells in plan.steps.items():
        sheet.mark(f"Step {step}", cells, step=step, order=-9000)
    sheet.mark("Blocked", plan.blocked(), "block", order=-1000)
    sheet.cut("Overlay", above, "overlay", sorting="Map/Overlay", order=0)
    sheet.write(name)
