"""The First Flats: bars of sand between pools that keep a piece of the sky."""
from diorama import grounds, nature, ships, town
from diorama.painter import Light, Sky
from diorama.plan import Plan
from diorama.shapes import box, oval, way
from diorama.things import kinds, swaying

GROUNDS = {"pool": grounds.SUNSET, "rock": grounds.ROCK, "sand": grounds.SAND, "mud": grounds.MUD, "straw": grounds.STRAW,
           "track": grounds.TRACK}
LIGHT = Light(sun=(.6, .46, .08), clouds=.25)
SKY = Sky(horizon=70, sun=(960, 56, 19))


def plan():
    p = Plan(52, 33, seed=8)
    p.bar("pool", height=-5)
    p.bar("far", box(-2, -2, 54, 3), -5)
    p.bar("rock", oval(52, 12, 5, 4.6) | oval(52, 27, 4.6, 6) | oval(25, 10.6, 3.6, 3.6) | oval(25, 21, 4, 3.6)
          | oval(1, 17, 5, 4.6) | oval(20, 31, 7, 3.4), 34)
    road = way(4.4, (53, 19), (44, 19), (36, 20), (30, 16), (20, 15.5), (13, 13), (10, 8), (4, 9), (-2, 9))
    p.lay("sand", road | oval(46, 19, 5, 3.4) | oval(36, 17, 6.4, 4.6) | oval(18, 15, 5.6, 4) | oval(10, 7.4, 4.6, 2.8)
          | way(3.8, (40, 16), (43, 12), (42, 7)) | oval(41, 7, 4.6, 2.4)
          | way(3.8, (37, 20), (39, 24), (35, 27)) | oval(34, 27.4, 5, 3.2) | way(3.6, (36, 28), (41, 29), (45, 27))
          | way(3.8, (17, 17), (15, 22), (10, 25)) | oval(9, 25.4, 4.4, 3))
    p.close(box(34, 16, 38, 17))  # the anchor
    return p


def dress(p):
    p.coat("track", way(1.5, (53, 19), (44, 19), (36, 19.6), (30, 16), (20, 15.5), (13, 13), (10, 8), (4, 9), (-2, 9)), "sand")
    p.coat("mud", oval(17, 14, 2.6, 1.6) | oval(33, 27.4, 3.6, 2) | oval(36, 16.4, 3.6, 1.5), "sand")
    grassy = oval(47, 16, 3, 1.4) | oval(43, 6, 3, 1.5) | oval(8, 27, 4, 1.5) | oval(12, 5, 3, 1.2) | oval(20, 18.6, 3, 1) | oval(44, 29.6, 3, 1.2)
    p.coat("straw", grassy, "sand", 1)

    p.put(ships.anchor(158, "teal", turn=(0, 13, -10), lift=-6), 35.8, 16.9)
    p.put(ships.chain(-150, -96, 5.5, 128), 37, 16.6)
    for x, y in ((41, 21), (30, 14), (21, 13), (13, 17), (37, 25)):
        p.put(nature.conch(8, "cream", turn=(0, 0, x * 17 % 60 - 30)), x, y)
    p.put(town.signpost(), 46, 17, solid=True)
    for x, y in ((49.6, 16.2), (49.6, 22), (27, 13.4), (1.4, 6.6), (1.4, 11.6)):
        p.put(town.lamp(1), x, y)
    for x, y, paint, lean in ((43.6, 23, "red", 16), (29.4, 22, "teal", -20), (14.6, 8.6, "red", 24), (7, 13.6, "amber", -12), (38, 10.4, "red", -10)):
        p.put(ships.buoy(paint, turn=(0, lean, 0), lift=-3), x, y)
    p.put(ships.ship(170, "red", lit=True, turn=(12, -6, 14), lift=-12), 18.6, 8.6)
    p.put(ships.frames(96, turn=(0, 0, 20)), 9, 19.4)
    p.put(ships.boat(60, "blue", turn=(20, 0, -24), lift=-3), 46.6, 9.6)
    p.put(nature.conch(34, "cream", turn=(0, 0, 14)), 27.6, 27.6)
    p.put(nature.conch(14, "coral", turn=(0, 0, -20)), 33, 23.6)
    p.put(nature.ribs(22, 44, True), 3.4, 24)
    for x, high in ((3, 40), (8, 24), (15, 30), (27, 22), (33, 34), (46, 26), (50, 44)):
        p.put(nature.coral_tower(x, high, "coral"), x, 2.7, haze=("d98a6a", .62), casts=False)
    p.put(ships.ship(56, "red", "sail", turn=(8, -8, 0)), 36.6, 2.9, haze=("d98a6a", .55), casts=False)

    corals = [*kinds(nature.coral_tower, 3, 46, "coral"), *kinds(nature.coral_tower, 2, 34, "patina"), *kinds(nature.antlers, 2, 32, "rose")]
    rocks = kinds(nature.boulder, 4, 11, "dune")
    below_horizon = box(0, 5, 52, 33)
    p.strew(corals + rocks + [nature.stack(1, 48, "dune")], "rock", 2, share=.7, inset=7)
    p.strew(corals + rocks * 2, "pool", 2.7, below_horizon, .4, 14, (2, 9))
    p.strew(rocks + [swaying(nature.frond(i, 26, "gold")) for i in range(3)], "pool", 1.5, below_horizon, .35, near=(1, 1))
    p.strew(kinds(nature.tuft, 4, "gold"), "sand", .9, grassy, .6)
    p.strew([*kinds(nature.shell, 2, 5, "cream"), nature.shell(3, 6, "coral"), *kinds(nature.starfish, 2, "orange"),
             *kinds(nature.pebbles, 4, "dune")], "sand", 2.1, share=.42)
