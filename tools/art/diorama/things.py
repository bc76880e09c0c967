"""Turns functions that build a solid into ones that give its picture, and lets pictures move."""
from dataclasses import replace
from functools import lru_cache, wraps

import numpy as np

from diorama.solid import Solid, picture


def thing(build, outline=True):
    """build gets an empty solid first. `turn` turns the whole; `.build` makes it a part of another thing."""
    @lru_cache(None)
    @wraps(build)
    def pictured(*args, turn=(0, 0, 0), lift=0, **more):
        solid = Solid()
        with solid.at((0, 0, lift), turn):
            build(solid, *args, **more)
        return picture(solid, outline)
    pictured.build = build
    return pictured


def soft_thing(build):
    """One without an outline, which belongs to the ground or to the air."""
    return thing(build, False)


def kinds(make, count, *args, **more):
    """So many of a kind, by their seeds."""
    return [make(seed, *args, **more) for seed in range(count)]


def swaying(still, reach=2.0):
    """The frames of a plant in the wind."""
    def bent(side):
        rows = np.arange(len(still.height))
        shifts = np.round(side * reach * np.clip(1 - rows / still.origin[1], 0, 1) ** 1.3).astype(int)
        columns = (np.arange(still.height.shape[1])[None, :] - shifts[:, None]) % still.height.shape[1]
        return replace(still, **{name: getattr(still, name)[rows[:, None], columns] for name in ("colour", "height", "glows")})
    return [still, bent(1), still, bent(-1)]


def film(make, *args, **more):
    """The frames of a thing whose first number is the time, from 0 to 1."""
    return [make(frame / 4, *args, **more) for frame in range(4)]
