"""The Low Country, seen from high above."""
from dataclasses import replace

from diorama import grounds, nature, ships, town
from diorama.grounds import Ground
from diorama.painter import Light
from diorama.plan import Plan
from diorama.shapes import EVERYWHERE, box, oval, way
from diorama.things import film, kinds, thing

GROUNDS = {"rock": replace(grounds.ROCK, crags=14), "coast": replace(grounds.TURF, crags=6), "sand": grounds.SAND,
           "woods": Ground("3a3838 554c38 706438", grounds.grass), "trodden": Ground("a88050 c8a068 e0c084 f0d4a4"), "sea": grounds.SUNSET, "straw": grounds.STRAW, "mud": grounds.MUD,
           "shallows": grounds.water("5a6c94 6c94a4 8cbcb0 b9e6c4"), "pool": grounds.SUNSET,
           "chalk": Ground("a08c94 c4b0a8 e0d0bc f4ecd8", grounds.cracked), "track": Ground("c89c74 e0bc8c f0d4a4 fbe8c0"),
           "ring": Ground("38345c 4c4874 66608c 8880a4", grounds.cracked, "1f1a38 332c54 4d4470 746894", crags=24),
           "sunken": Ground("44508c 5c70b0 7c98d0 a8c8f0", grounds.ripples),
           "heather": Ground("5c4470 80588c a8709c cc94b0", grounds.grass), "rift": Ground("0f0d20 171433", sunk=True)}
ISLE = oval(29, 35, 6.4, 4.4) | box(25, 36, 31, 39)
LIGHT = Light(clouds=.25, patch=110)


def plan():
    p = Plan(56, 48, seed=11)
    p.bar("rock", height=26)
    p.bar("coast", oval(55, 1, 12, 8), 34)
    p.bar("pool", oval(50, 13, 6, 3.4) | oval(46, 26, 3.4, 1.8) | oval(9, 4, 4, 1.6) | oval(47, 19, 3, 1.4), -4, .6)
    p.bar("woods", oval(26, 11, 6.4, 8.6), 0)
    p.lay("sand", oval(38, 11, 7.6, 5) | oval(43, 11, 4.6, 3.4) | box(30, 10, 33, 12))
    p.lay("sand", oval(15, 12, 7, 4.6) | box(19, 10, 22, 12) | oval(10, 18, 6, 5) | oval(14, 25, 7, 5))
    pool = oval(22, 36, 17, 8.4) | oval(32, 30, 8, 6.4)
    p.lay("sea", pool - box(9, 20, 19, 28, 1), -4)
    p.lay("sand", box(10, 25, 18, 28), rough=.1)
    p.lay("chalk", ISLE, rough=.15)
    p.bar("ring", oval(47, 39, 7.8, 7), 44)
    p.lay("sunken", oval(47, 39.6, 5, 3.8))
    p.close(box(46, 9, 48, 12) | box(7, 16, 10, 17) | box(10, 25, 13, 26) | box(27, 32, 31, 33) | box(45, 36, 49, 37))
    sea = p.cells(p.of_patches(lambda patch: patch.ground == "sea"), .4)
    beaches = p.cells(p.mask(box(10, 29, 19, 30) | box(24, 40, 32, 41) | ISLE.grown(2)))
    p.steps = {9: sea, 8: sea & beaches}
    return p


def dress(p):
    p.coat("shallows", ISLE.grown(1.2) | oval(14.5, 29, 5.4, 1.6), "sea", .3)
    p.coat("track", way(.9, (46, 11), (41, 11.6), (36, 10.4), (29, 11)) | way(.9, (23, 11), (17, 11.4), (13, 15), (12, 20), (9, 19), (9, 17))
           | way(.9, (12, 19), (16, 23), (16, 28)), "sand", .3, .2)
    p.coat("straw", oval(33, 8, 3, 2) | oval(33, 14.6, 3, 1.4) | oval(19, 8.6, 3, 1.6) | oval(19, 14, 3, 1.6) | oval(40, 7, 2, 1), "sand", 1)
    shade = oval(26, 11, 6.4, 8.6) - box(15, 10.2, 22, 11.8) - box(30, 10.2, 37, 11.8)
    p.coat("straw", shade.grown(.6), "sand", 1)
    p.coat("woods", shade, "sand", .9)
    p.coat("trodden", way(.9, (17, 11.4), (25.4, 11)) | way(.9, (36, 10.6), (27, 11)), "sand woods", .5, .2)
    p.coat("mud", oval(8, 17, 4, 2.4) | oval(46, 11, 2, 2.4) | oval(11.6, 25.6, 3, 1.2), "sand", 1)
    p.coat("sand", box(25, 38, 31, 40), "chalk", .3)
    p.coat("rift", oval(47, 37.3, 2.6, 1) | way(.6, (43, 36.4), (47, 37.4), (51, 36.6)), "sunken ring", .15, .2)
    p.coat("heather", oval(24.4, 34.4, 2, 1.6) | oval(33.6, 33.6, 2, 1.4) | oval(25.6, 38, 1.4, .8), "chalk", 1)
    places(p)
    wilds(p)
    p.close(box(45, 13, 47, 14))  # the lamp's foot, or the cliff leads around it into the flats
    p.close(box(28, 31, 31, 31))  # the beach behind the ribs, from which no way leads on


def places(p):
    p.put(town.lighthouse(.42), 49.6, 6.6)
    p.put(town.kiln(.26), 47.2, 5.6)
    for i, (x, y) in enumerate(((48.2, 6.9), (51.2, 7.4), (52.6, 6.8), (51.6, 5.6), (45.8, 4.6), (53.8, 7.6))):
        p.put(cottage(("red", "teal", "plum", "blue")[i % 4]), x, y)
    p.put(ships.anchor(56, "teal", turn=(0, 13, 0)), 46.4, 11.2)
    p.put(nature.kelp(2, 96, "straw"), 26, 11.4)
    for x, y in ((30.4, 9.3), (30.4, 12.8), (21.6, 9.3), (21.6, 12.8), (44.6, 9.4), (44.6, 12.8)):
        p.put(beacon(), x, y)
    p.put(ships.ship(84, "teal", lit=True, turn=(20, 100, 0), lift=24), 8.6, 17)
    p.put(ships.ship(56, "red", "sail", turn=(18, -10, 20)), 6.6, 16.4)
    p.put(ships.frames(40, turn=(0, 0, -20)), 10, 16.4)
    p.put(ships.ship(100, "red", lit=True, turn=(4, 0, 0)), 11.5, 25.8)
    for row, span in ((32.4, 20), (32.9, 24), (33.5, 27)):
        p.put(nature.ribs(span, span * 1.7), 29, row)
    for x in (27.2, 30.8):
        p.put(nature.vertebra(5), x, 32.8)
    for i in range(4):
        p.put(nature.vertebra(6 - i, turn=(0, 0, 50)), 24.6 + i * .7, 34.4 - i * .5)
    for x, y, picture in ((12, 10, nature.conch(13, "cream")), (16, 14, nature.coral_tower(2, 30, "coral")), (7, 21, ships.frames(34, turn=(0, 0, 30))),
                          (15, 21, ships.buoy("red", False, turn=(0, 20, 0))), (38, 8, nature.stack(1, 30, "dune")), (37, 14, nature.antlers(1, 20, "rose"))):
        p.put(picture, x, y, solid=True)
    for x, y, size in ((45, 37.4, 12), (49, 37.6, 14)):
        p.put(nature.crystals(size, size, "glowb", "4090d0"), x, y)
    p.put(film(nature.jelly, 5, "glowb", "4090d0"), 47, 37.2, casts=False)
    for x, y in ((13, 30.6), (19, 30.6), (25, 41.6), (31.6, 41.4)):
        p.put(beacon(), x, y)


def wilds(p):
    trees = [*kinds(nature.kelp, 3, 40, "gold"), *kinds(nature.kelp, 2, 34, "orange"), nature.kelp(4, 36, "olive")]
    p.strew(trees, "woods", .95, EVERYWHERE - box(21, 11, 23, 13) - box(29, 11, 31, 13))
    p.strew(kinds(nature.tuft, 2, "lilac", 7, "cream"), "chalk", 1.8, share=.4, inset=6)
    p.strew(kinds(nature.bush, 3, 7, "olive"), "coast", 1.4, EVERYWHERE - box(45, 4, 55, 8), .6, 6)
    corals = [*kinds(nature.coral_tower, 3, 28, "coral"), nature.coral_tower(5, 22, "patina"), nature.antlers(1, 20, "rose")]
    for reef in (oval(38, 20, 8, 3), oval(4, 6, 5, 5), oval(50, 24, 5, 5), oval(21, 21, 3, 3), oval(3, 42, 5, 5), oval(38, 3, 5, 2)):
        p.strew(corals, "rock", 1.3, reef, .7, 6)
    p.strew([*kinds(nature.stack, 3, 34, "dune"), *kinds(nature.boulder, 3, 8, "stone")], "rock", 2.6, share=.45, inset=7)
    p.strew(kinds(nature.stack, 3, 40, "night"), "ring", 1.6, EVERYWHERE - box(42, 42, 52, 45), .6, 6)
    p.strew(kinds(nature.boulder, 3, 7, "stone") + corals[:2], "pool", 2.2, share=.4, inset=6)
    for x, y, picture in ((9, 35, nature.coral_tower(1, 34, "patina")), (14, 39, ships.mast(40, turn=(0, 16, 0))), (33, 26, nature.stack(2, 30, "dune")),
                          (18, 35, ships.buoy("red", turn=(0, -14, 0), lift=-4))):
        p.put(picture, x, y, solid=True)
    p.strew([*kinds(nature.tuft, 2, "gold", 7), *kinds(nature.pebbles, 2, "dune"), nature.starfish(1, "coral"), nature.shell(1, 4, "cream")], "sand", 1.5, share=.5)


@thing
def cottage(s, roof):
    s.box((0, 0, 0), (20, 14, 12), "cream")
    for side in (-1, 1):
        s.sheet((-12, side * 9, 11), (24, 0, 0), (0, -side * 9, 9), roof)
        s.box((side * 5, -7.5, 3), (3, 1, 5), "glow")
    s.shine((0, -6, 0), 26)


@thing
def beacon(s):
    s.tube([(0, 0, 0), (0, 0, 10)], 1.2, "bark")
    town.lantern(s, (0, 0, 10), 40)
