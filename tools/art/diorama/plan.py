"""What lies and stands where on a map, and so where one can walk."""
from dataclasses import dataclass

import numpy as np
from scipy import ndimage

from diorama.shapes import CELL, EVERYWHERE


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


class Plan:
    """Patches of ground, each over those before it. Heights are pixels. A rise or a drop shows its
    face within the patch that nobody walks on, so what is seen of a cell is what it is."""

    def __init__(self, wide, high, seed):
        self.wide, self.high, self.seed = wide, high, seed
        self.size = (high * CELL, wide * CELL)
        self.x = ((np.arange(wide * CELL, dtype=np.float32) + .5) / CELL - .5)[None, :]
        self.y = ((np.arange(high * CELL, dtype=np.float32) + .5) / CELL - .5)[:, None]
        self.patches = []
        self.patch = np.zeros(self.size, np.int16)
        self.closed = np.zeros((high, wide), bool)
        self.steps = {}
        self._wobble = noise(self.size, 60, 40, seed) + noise(self.size, 17, 12, seed + 1) * .35

    def mask(self, shape, rough=0.0):
        return shape.distance(self.x, self.y) + self._wobble * rough < 0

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
