"""What lies and stands where on a map, and so where one can walk."""
from dataclasses import dataclass

import numpy as np
from PIL import Image
from scipy import ndimage

from diorama.shapes import CELL, EVERYWHERE, pixel

SAMPLES = 6  # of an outline, across a cell


def noise(shape, across, down, seed):
    """Smooth noise, mostly between -1 and 1, with features of about that many pixels."""
    high, wide = shape
    grid = np.random.default_rng(seed).normal(0, .55, (int(high / down) + 4, int(wide / across) + 4))
    rows = ndimage.zoom(grid.astype(np.float32), (1, across), order=3)[:, :wide]
    return ndimage.zoom(rows, (down, 1), order=2)[:high]


@dataclass
class Patch:
    ground: str
    height: float
    walk: bool


@dataclass
class Thing:
    frames: list  # pictures
    x: int
    y: int
    casts: bool = True
    light: float = 1.0  # less in the depth of a wood
    haze: tuple = None  # the colour of the air before something far away, and its share


def frames_of(pictures):
    return pictures if isinstance(pictures, list) else [pictures]


class Plan:
    """Patches of ground, each over those before it. Heights are pixels. A rise or a drop shows its
    face within the patch that nobody walks on, so what is seen of a cell is what it is."""

    def __init__(self, wide, high, seed):
        self.wide, self.high, self.seed = wide, high, seed
        self.size = (high * CELL, wide * CELL)
        self.x = ((np.arange(wide * SAMPLES, dtype=np.float32) + .5) / SAMPLES - .5)[None, :]
        self.y = ((np.arange(high * SAMPLES, dtype=np.float32) + .5) / SAMPLES - .5)[:, None]
        self.patches = []
        self.patch = np.zeros(self.size, np.int16)
        self.closed = np.zeros((high, wide), bool)
        self.steps = {}  # the cells of each height that the game knows, where it isn't level
        self.coats, self.things, self.lamps, self.beams = [], [], [], []
        self.depths = None  # between which heights faces fade, and into which colour
        self.random = np.random.default_rng(seed)
        self._taken = np.zeros(self.size, bool)  # by what was put there
        self._wobble = noise(self.size, 60, 40, seed) + noise(self.size, 17, 12, seed + 1) * .35

    def distance(self, shape, rough):
        coarse = Image.fromarray(np.float32(shape.distance(self.x, self.y)))
        return np.asarray(coarse.resize(self.size[::-1], Image.BILINEAR)) + self._wobble * rough

    def mask(self, shape, rough=0.0):
        return self.distance(shape, rough) < 0

    def cells(self, mask, share=.5):
        return mask.reshape(self.high, CELL, self.wide, CELL).mean((1, 3)) > share

    def _add(self, patch, mask):
        self.patch[mask] = len(self.patches)
        self.patches.append(patch)

    def of_patches(self, value):
        return np.array([value(patch) for patch in self.patches])[self.patch]

    def lay(self, ground, shape, height=0, rough=.3):
        """Ground to walk on."""
        self._add(Patch(ground, height, True), self.mask(shape, rough))

    def bar(self, ground, shape=EVERYWHERE, height=0, rough=.3):
        """Rock, water and whatever else is in the way."""
        self._add(Patch(ground, height, False), self.mask(shape, rough))

    def close(self, shape):
        """The place of something that stands there."""
        self.closed |= self.cells(self.mask(shape))

    def blocked(self):
        return self.closed | ~self.cells(self.of_patches(lambda patch: patch.walk), .6)

    def coat(self, ground, shape, on, fray=.5, rough=.4):
        """Another look for a part of the grounds `on`."""
        self.coats.append((ground, on.split(), self.distance(shape, rough), fray))

    def put(self, pictures, x, y, solid=False, **more):
        """A thing, or the frames of one. A solid one closes its cell."""
        thing = Thing(frames_of(pictures), int(pixel(x)), int(pixel(y)) + 3, **more)
        self.things.append(thing)
        if thing.casts:
            picture = thing.frames[0]
            rows, columns = np.nonzero(picture.height >= 0)
            for below in (0, 10):
                self._taken[np.clip(thing.y - picture.origin[1] + rows + below, 0, self.size[0] - 1),
                            np.clip(thing.x - picture.origin[0] + columns, 0, self.size[1] - 1)] = True
        if solid:
            self.closed[round(y), round(x)] = True

    def shine(self, x, y, reach, colour):
        self.lamps.append((pixel(x), pixel(y), int(reach * CELL), colour))

    def beam(self, x, y, lean):
        """Of a lighthouse, to both sides."""
        self.beams.append((pixel(x), pixel(y), lean))

    def strew(self, choices, on, apart, where=EVERYWHERE, share=1.0, inset=0, near=None, hiding=None, **more):
        """Things on the grounds `on`, about `apart` cells from each other and `inset` pixels from other ground.
        near: between how many cells from the ways. hiding: how many cells of a way a thing may hide at most."""
        fits = self.of_patches(lambda patch: patch.ground in on.split())
        if inset:
            fits = ndimage.minimum_filter(fits, (inset * 2 + 1, inset * 3 + 1))
        fits = fits & self.mask(where, .5) & ~ndimage.maximum_filter(self._taken, 13)
        blocked = self.blocked()
        from_ways = ndimage.distance_transform_edt(blocked)
        for row, y in enumerate(np.arange(0, self.high + 1, apart * .7)):
            for x in np.arange(row % 2 * apart / 2, self.wide, apart):
                px, py = np.array((x, y)) - .5 + self.random.uniform(-.4, .4, 2) * (apart, apart * .7)
                at = np.clip((int(pixel(py)), int(pixel(px))), 0, np.array(self.size) - 1)
                cell = tuple(at // CELL)
                if (fits[tuple(at)] and not self.closed[cell] and self.random.random() < share
                        and (not near or near[0] <= from_ways[cell] <= near[1])):
                    chosen = choices[self.random.integers(len(choices))]
                    rows = frames_of(chosen)[0].origin[1] // CELL
                    if hiding is None or (~blocked[max(cell[0] - rows, 0):cell[0], cell[1]]).sum() <= hiding:
                        self.things.append(Thing(frames_of(chosen), int(pixel(px)), int(pixel(py)) + 3, **more))
