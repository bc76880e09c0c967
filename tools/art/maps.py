#!/usr/bin/python3
"""Paints the maps of the folder places, or only those that are named."""
import importlib
import sys
from multiprocessing import Pool

from diorama.painter import Painter
from diorama.sheet import write_map

PLACES = ["orna", "kelp_woods", "low_country", "wreck_field", "first_flats", "bone_arches", "trench", "ferry",
          "last_shore", "lighthouse", "great_kiln"]


def make(name):
    place = importlib.import_module("places." + name)
    plan = place.plan()
    place.dress(plan)
    write_map(name, plan, *Painter(plan, place.GROUNDS, place.LIGHT, getattr(place, "SKY", None)).paint())


if __name__ == "__main__":
    with Pool() as pool:
        pool.map(make, sys.argv[1:] or PLACES, chunksize=1)
