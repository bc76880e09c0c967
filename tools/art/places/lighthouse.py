"""The rock of the lighthouse, on the night when the story begins."""
from dataclasses import replace

from diorama import grounds, nature, ships, town
from diorama.grounds import Ground
from diorama.painter import Light, Sky
from diorama.plan import Plan
from diorama.shapes import EVERYWHERE, box, oval, way
from diorama.things import film, kinds, swaying

GROUNDS = {"sand": grounds.SAND, "rock": replace(grounds.ROCK, crags=0), "turf": grounds.TURF, "stairs": grounds.STAIRS,
           "cobbles": grounds.COBBLES, "earth": Ground(grounds.SAND.colours),
           "pool": grounds.water("1b1838 26224c 33306a 45447c 6a6ca0 a0a8c8")}
LIGHT = Light(shade=(.36, .38, .62), sun=(.14, .18, .22), clouds=0, lamps=.85)
SKY = Sky(246, (560, 196, 10), "0f0d20 171433 221c45 332a5c 4a3a74 7a5084 b06c80", "1b1740 2a2450 3f3566 6a5488 a88ca8",
          "6a5080 4a3a68 3a2e58 2b2348", stars=260)


def plan():
    p = Plan(28, 24, seed=5)
    rock = oval(14, 14.6, 9.6, 4.4) | box(10, 14, 18, 18, 1)
    p.bar("pool", height=-52)
    p.bar("far", box(-2, -2, 30, 12), -52)
    p.lay("sand", oval(14, 23.5, 6, 4), -48)
    p.bar("rock", rock.grown(.3) | rock.moved(0, 1) | rock.moved(0, 2))
    p.lay("turf", rock)
    p.lay("stairs", box(13, 19, 15, 21), rough=0)
    p.close(box(12, 9, 20, 12) | box(0, 0, 27, 10))
    return p


def dress(p):
    yard = oval(14, 14.6, 4.2, 1.9) | way(2.6, (14, 13), (14, 19)) | way(1.6, (15, 13.4), (19, 13.2))
    p.coat("earth", yard.grown(.6), "turf")
    p.coat("cobbles", yard, "turf", .4)
    p.put(town.lighthouse(1.05), 14, 12.2)
    p.beam(14, 8.2, -.16)
    p.shine(14, 13, 7.5, "c08848")
    p.put(town.house(92, 38, "cream", "teal", True), 18.4, 12.1)
    p.put(film(nature.smoke, 4, lift=82), 19.45, 11.4, casts=False)
    for x, y in ((12.1, 18.3), (15.9, 18.3)):
        p.put(town.pillar(16), x, y)
    for x, y, dx, dy in ((5, 13, 30, -30), (6.25, 11.75, 40, -18), (7.9, 11, 44, -10), (9.7, 10.6, 50, 0), (20.7, 11.4, 36, 26), (22.2, 12.5, 20, 34)):
        p.put(town.railing(dx, dy), x, y)
    for x in (10.4, 17.6):
        p.put(town.lamp(1), x, 22)
    p.put(town.bench(), 10, 11.3, solid=True)
    p.put(town.hearth(), 8, 14, solid=True)
    p.put(film(nature.flames, 9, 96), 8, 14, casts=False)
    p.put(town.heap(2, 11, "soot", True), 12, 12.3)
    p.put(town.barrel(), 21, 13, solid=True)
    p.put(town.crates(1), 22, 14, solid=True)
    p.put(town.planter(1, "coral"), 16, 12.4)
    p.put(swaying(town.line(58, 28, "washing"), 1), 20, 16.3)
    p.put(swaying(nature.kelp(1, 62, "gold")), 6, 16, solid=True)
    p.put(ships.boat(60, "coral", turn=(16, 0, 20)), 21.6, 22)
    p.put(ships.buoy("red", turn=(0, -16, 0)), 6.6, 21.6)
    p.put(ships.ship(64, "red", lit=True, turn=(10, -8, 0)), 3.4, 10.5, haze=("332a5c", .55), casts=False)
    for x, high in ((1, 40), (23.4, 26), (26, 42)):
        p.put(nature.coral_tower(int(x), high, "coral"), x, 10.2, haze=("3a2e58", .75), casts=False)
    p.strew(kinds(nature.boulder, 4, 12, "stone") + kinds(nature.coral_tower, 2, 40, "coral"), "pool", 2.4, box(0, 14, 28, 24), .5, 8)
    p.strew([nature.tuft(i, "moss", 8, bloom) for i, bloom in enumerate(("sky", "cream", None, None))], "turf", .9,
            EVERYWHERE - yard.grown(.9), .5, 4)
