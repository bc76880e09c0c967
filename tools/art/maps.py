#!/usr/bin/python3
"""Paints the maps of the folder places, or only those that are named."""
import importlib
import sys
from multiprocessing import Pool

import numpy as np

from diorama.sheet import write_map
from pal import rgba

PLACES = ["lighthouse", "orna", "great_kiln", "first_flats", "low_country", "kelp_woods", "wreck_field", "ferry",
          "bone_arches", "trench", "last_shore"]


def make(name):
    plan = importlib.import_module("places." + name).plan()
    cells = np.where(plan.blocked()[..., None], rgba("dusk"), rgba("dun")).astype(np.uint8)
    for sea in plan.steps.values():
        cells[sea & ~plan.blocked()] = rgba("wave")
    write_map(name, plan, [cells.repeat(24, 0).repeat(24, 1)], [])


if __name__ == "__main__":
    with Pool(6) as pool:
        pool.map(make, sys.argv[1:] or PLACES, chunksize=1)
