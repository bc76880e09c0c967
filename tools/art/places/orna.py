"""Orna, the harbour town without a sea."""
from dataclasses import replace

from diorama import grounds, nature, ships, town
from diorama.grounds import Ground
from diorama.painter import Light, Sky
from diorama.plan import Plan
from diorama.shapes import box, oval, way
from diorama.things import film, kinds, swaying

GROUNDS = {"rock": grounds.ROCK, "turf": grounds.TURF, "sand": replace(grounds.SAND, drift=9), "quay": grounds.FLAGS, "flags": grounds.FLAGS,
           "stairs": grounds.STAIRS, "pool": grounds.SUNSET, "cobbles": grounds.COBBLES, "mud": grounds.MUD, "straw": grounds.STRAW,
           "earth": Ground(grounds.SAND.colours), "track": grounds.TRACK,
           "tiles": Ground("6b3f48 9a5a50 bc7458 d4946c e8b888", grounds.paving(12, 8)),
           "glaze": Ground("2f5560 3f7878 5a9c8c 84bca0 b9e6c4", grounds.paving(6, 4))}
LIGHT = Light(shade=(.56, .5, .7), clouds=.16, ragged=26)
SKY = Sky(horizon=66, sun=(640, 54, 17))


def plan():
    p = Plan(48, 40, seed=3)
    p.bar("rock", height=40)
    p.bar("far", box(-2, -2, 38, 4) | box(-2, -2, 50, 2), -60)
    p.lay("turf", box(3, 9, 44, 25, 2) | oval(24, 6, 4.6, 2.2) | box(22, 6, 26, 10))
    p.lay("turf", box(-1, 15, 4, 18), rough=.1)
    p.lay("sand", box(3, 26, 45, 37, 3), -46)
    p.bar("quay", box(3, 24, 45, 27), rough=0)
    p.lay("flags", box(3, 23, 44, 25), rough=0)
    p.lay("stairs", box(20, 26, 23, 27), rough=0)
    p.bar("rock", box(38, 7, 46, 11), 40)
    p.bar("flags", way(2.4, (41, 10), (41, 8), (44.6, 8.2)), 40, .1)
    p.lay("stairs", box(40, 10, 42, 12), 40, 0)
    p.bar("pool", oval(16, 37.6, 7, 2.7) | oval(30, 38.4, 6, 2), -52)
    p.close(box(0, 0, 22, 12) - box(7, 12, 9, 12) - box(20, 4, 22, 7))  # the kiln and the houses
    p.close(box(26, 0, 47, 12) - box(40, 11, 42, 12) - box(26, 4, 28, 7))
    p.close(box(20, 16, 22, 17))  # the well
    p.close(box(13, 19, 15, 19) | box(33, 19, 35, 19) | box(38, 19, 40, 19))  # stalls
    p.close(box(4, 20, 9, 22) | box(28, 24, 29, 25))  # a house, the crane
    p.close(box(4, 30, 9, 32) | box(28, 31, 32, 32) | box(36, 32, 44, 35))  # boats
    return p


def dress(p):
    streets(p)
    buildings(p)
    market(p)
    harbour(p)
    greenery(p)


def streets(p):
    ways = (way(2.8, (-2, 16.5), (9, 16), (19, 16)) | way(2.6, (28, 16), (38, 15), (41, 13)) | way(2.4, (8, 12), (8, 16))
            | way(2, (24, 5), (24, 14)) | way(3.4, (22, 19), (21.5, 24)) | way(2.2, (29, 19), (35, 21), (40, 21))
            | way(2.2, (18, 19), (14, 21), (11, 23)) | way(2, (12, 13.4), (38, 13.4)))
    square = oval(24, 17.4, 8.4, 4.4)
    p.coat("earth", (ways | square).grown(.6) | box(3, 22, 44, 23), "turf")
    p.coat("cobbles", ways | square | oval(24, 6, 2.6, 1.3), "turf", .45)
    p.coat("tiles", oval(21, 16.8, 3.5, 2.4) | oval(8, 13, 3.2, 1.6) | oval(27.5, 18, 2.2, 1.5), "turf", .1, 0)
    p.coat("glaze", oval(21, 16.8, 2.3, 1.55) | oval(27.5, 18, 1.1, .75) | oval(31, 13.4, 1.2, .8), "turf", .03, 0)
    p.coat("earth", box(3, 22, 44, 22.3), "flags", 0, 0)
    p.coat("flags", box(3, 22.7, 44, 25), "turf flags", .12, 0)  # whole stones, where the line would cut them
    p.coat("straw", oval(3, 6, 4, 1.4) | oval(46, 18, 2, 4) | oval(41, 5, 3, 1.4), "rock", 1)


def buildings(p):
    p.put(town.kiln(1.15), 8, 12.1)
    p.put(film(nature.smoke, 8, lift=150), 8, 10.3, casts=False)
    for x, wide, high, wall, roof, gable, sign in ((14.3, 88, 44, "cream", "red", True, None), (19.6, 110, 42, "sand", "teal", False, None),
                                                   (29, 136, 48, "cream", "plum", False, "amber"), (35.6, 108, 44, "umber", "copper", True, "iron")):
        p.put(town.house(wide, high, wall, roof, gable, sign), x, 12.2)
    for x, y, wall, roof, gable in ((16, 7.6, "sand", "blue", False), (32, 7.4, "cream", "red", True), (36.4, 7, "sand", "teal", False),
                                    (2.4, 10.4, "cream", "teal", True)):
        p.put(town.house(84, 38, wall, roof, gable), x, y)
    p.put(town.house(122, 42, "cream", "blue"), 6.5, 22.2)
    for x, y in ((20.9, 11.6), (30.55, 11.4), (7.9, 21.6)):
        p.put(film(nature.smoke, 4, lift=84), x, y, casts=False)
    p.put(town.lighthouse(.95), 44.6, 7.4)
    for x, y in ((39.1, 12.2), (42.9, 12.2), (1.6, 14.1), (1.6, 19.2)):
        p.put(town.pillar(34), x, y)
    p.put(town.signpost(), 4, 14, solid=True)
    for x, y, dx, dy in ((19.6, 5.4, 24, -22), (20.6, 4.5, 36, -14), (22.1, 3.9, 46, 0), (24, 3.9, 46, 0), (25.9, 3.9, 36, 14), (27.4, 4.5, 24, 22)):
        p.put(town.railing(dx, dy), x, y)
    p.put(town.bench(), 24, 4.2)
    for x, y, scale in ((21, 2.9, 30), (31, 3, 22), (17, 2.8, 24)):
        p.put(nature.coral_tower(x, scale, "coral"), x, y - .2, haze=("d98a6a", .6), casts=False)


def market(p):
    p.put(town.well(), 21, 16.6)
    for x, cloth, goods in ((14, "moss", "coral"), (34, "blue", "helmets"), (39, "red", "arms")):
        p.put(town.stall(cloth, goods), x, 19)
    p.put(swaying(town.line(168, 58, "flags"), 1), 25.5, 23.1)
    p.put(swaying(town.line(70, 30, "washing"), 1), 11.2, 18.4)
    for x, y in ((17, 21), (31, 21), (11, 14), (37, 17)):
        p.put(town.lamp(), x, y, solid=True)
    for x, y, picture in ((12, 19, town.crates(1)), (16, 19, town.barrel()), (36, 19, town.barrel("teal")), (41, 19, town.crates(3)),
                          (5, 13, town.pots(1)), (44, 14, town.planter(1, "coral")), (32, 19, town.planter(2, "amber")), (10, 22, town.pots(4)),
                          (43, 23, town.crates(5)), (42, 24, town.barrel()), (31, 24, town.crates(2))):
        p.put(picture, x, y, solid=True)
    for x, picture in ((4.8, town.heap(1, 13, "soot", True)), (11.4, town.pots(2)), (16.6, town.barrel()), (22.2, town.planter(3, "rose")),
                       (26, town.planter(4, "coral")), (32.3, town.pots(7)), (38.1, town.barrel("rust"))):
        p.put(picture, x, 12.3)


def harbour(p):
    p.coat("mud", oval(17, 36.4, 9, 3) | oval(30, 37.4, 8, 2.4) | box(3, 28, 18, 28) | box(25, 28, 45, 28), "sand")
    p.coat("track", way(1.5, (21.5, 28), (21.5, 31), (18, 34.4)) | way(1.3, (21.5, 29), (25, 31), (27, 34.4), (29.4, 33)), "sand")
    p.coat("straw", oval(5, 35, 3, 2) | oval(40, 29.6, 3, 1.2), "sand", 1)
    p.put(ships.crane(), 28.5, 24.6)
    for x in (5, 9, 13, 17, 26, 33, 37, 41):
        p.put(town.bollard(), x, 25.2)
    for x in (19.2, 23.8):
        p.put(town.pillar(18), x, 25.9)
    for x in (11, 35):
        p.put(ships.life_ring(lift=22), x, 27.6, casts=False)
    p.put(ships.ship(140, "blue", "sail", turn=(12, 0, -8), lift=-5), 6.6, 31.4)
    p.put(ships.hull_house(), 30, 32.2)
    p.put(ships.ship(214, "red", lit=True, turn=(6, -3, 172), lift=-8), 40, 34)
    p.put(ships.boat(56, "coral", turn=(8, 0, 24), lift=-3), 20, 37.4)
    p.put(town.line(60, 30, "net"), 15, 27.9)
    p.put(ships.anchor(40, turn=(0, 16, 0)), 24, 33, solid=True)
    p.put(ships.chain(64, 22, 3), 24.2, 33.2)
    p.put(ships.buoy("red", turn=(0, 18, 0)), 12.4, 37)
    p.put(ships.boat(48, "teal", turn=(14, 0, -20)), 14, 30, solid=True)
    for i, (x, y) in enumerate(((18, 29), (25, 36), (34, 29), (9, 35), (35, 36))):
        p.put(town.piles(i), x, y, solid=True)
    for x, y, picture in ((18, 32, town.crates(4)), (27, 33, town.pots(3)), (33, 32, town.barrel("teal")), (41, 29, nature.coral_tower(2, 34, "coral")),
                          (10, 29, nature.antlers(1, 24, "rose")), (29, 29, ships.buoy("teal", turn=(0, -20, 0)))):
        p.put(picture, x, y, solid=True)
    p.put(town.hearth(), 20, 35, solid=True)
    p.put(film(nature.flames, 9, 84), 20, 35, casts=False)
    p.strew([nature.shell(1, 5, "cream"), nature.starfish(1, "coral"), *kinds(nature.pebbles, 3, "stone"), nature.tuft(1, "gold")],
            "sand", 2.4, share=.6)


def greenery(p):
    trees = [*kinds(nature.kelp, 3, 66, "gold"), *kinds(nature.kelp, 2, 54, "orange")]
    shrubs = [*kinds(nature.bush, 2, 12, "moss", "coral"), *kinds(nature.bush, 2, 14, "olive")]
    p.strew(trees + shrubs, "rock", 2.3, box(0, 5, 47, 26) - box(42, 4, 47, 10) - box(0, 13, 3, 22), .8, 6)
    p.strew(kinds(nature.boulder, 4, 15, "stone") + [nature.coral_tower(1, 44, "coral"), nature.antlers(2, 30, "rose")], "rock", 2,
            box(0, 28, 47, 40), .7, 6)
    for x, y, tree in ((43, 17, 0), (18, 22, 3), (4, 19, 1)):
        p.put(swaying(trees[tree]), x, y, solid=True)
    for x in (22, 26):
        for y in (8.6, 9.8, 11):
            p.put(shrubs[int(x + y) % 4], x, y)
    blooms = [nature.tuft(i, "moss", 8, bloom) for i, bloom in enumerate(("coral", "cream", "amber", None, None))]
    lawns = oval(11, 19, 3, 1.6) | oval(34, 17.4, 4, 1) | oval(42, 17, 3, 3) | oval(4, 14, 3, 1) | oval(17, 22, 3, 1) | oval(24, 5, 5, 3) - oval(24, 7, 3, 3)
    p.strew(blooms, "turf", .9, lawns, .6)
