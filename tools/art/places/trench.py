"""The Cold Trench: ledges over the dark, lit by jellies."""
from diorama import grounds, nature, ships, town
from diorama.grounds import Ground
from diorama.painter import Light
from diorama.plan import Plan
from diorama.shapes import box, oval, way
from diorama.things import film, kinds, swaying

FACE = "14122c 242450 3c4478 5c70a0"
GROUNDS = {"abyss": Ground("0a0a1c 0e1028 141a38 1a2848", grounds.still, sunk=True),
           "rock": Ground("1c1c3c 282a50 363c68 4a5480", grounds.cracked, FACE, crags=26),
           "ledge": Ground("3c4470 505c88 6878a0 849ab8 a8c4d4", grounds.cracked, FACE),
           "frost": Ground("7c94b8 a0bcd4 c4e0e8 e8f8f8", grounds.ripples),
           "weed": Ground("1f4a5c 2c6c74 44948c 74c4a8", grounds.grass)}
LIGHT = Light(shade=(.6, .64, .82), sun=(.14, .2, .2), clouds=.6, lamps=.7)
JELLIES = (("glowb", "3c90d8"), ("glowp", "c05898"), ("glowt", "38b898"))


def plan():
    p = Plan(54, 33, seed=29)
    ledges = (way(4, (6, -2), (6, 7), (12, 9), (17, 9)) | oval(8, 7.6, 4.8, 3.2) | way(4, (17, 9), (33, 9)) | oval(37, 9, 5, 3.4)
              | way(3.8, (40, 8), (44, 7), (47, 7)) | oval(48, 7.4, 3.6, 2.8)
              | way(4, (37, 11), (36, 16), (29, 19)) | oval(27, 19.6, 5, 3.2)
              | way(3.8, (24, 19), (18, 18), (12, 20)) | oval(10, 20.6, 4.8, 3.4) | way(3.6, (10, 23), (12, 28), (18, 28))
              | way(4, (28, 21), (30, 26), (37, 26), (45, 25), (56, 25)) | oval(46, 25, 5, 3.6))
    p.bar("abyss", height=-70)
    p.bar("rock", box(-2, -2, 15, 5) | box(33, -2, 56, 5) | box(-2, -2, 56, 2) | oval(-1, 14, 4, 14) | oval(53, 17, 9, 5), 70, .6)
    p.lay("ledge", ledges)
    return p


def dress(p):
    p.depths = (-4, -68, "0c0e24")
    weeds = oval(4.6, 9, 2, 1.6) | oval(30, 21, 2.6, 1.2) | oval(7, 22.6, 3, 1.4) | oval(50, 9, 3, 1.2) | oval(17, 29, 3, 1.2) | oval(39, 11.4, 3, 1)
    p.coat("frost", way(2.4, (15, 9), (33, 9)) | oval(46, 25, 3, 1.8) | oval(9, 20, 2.4, 1.4), "ledge", 1.2, .8)
    p.coat("weed", weeds, "ledge", 1)
    p.put(film(nature.jelly, 36, "glowp", "b05090"), 22.6, 18.2, casts=False)
    for i, (x, y, size) in enumerate(((14, 16, 12), (19, 7, 9), (27, 7.4, 13), (31, 15.4, 9), (42, 17, 16), (45, 14.6, 8), (21, 26.6, 15), (25, 29, 8),
                                      (35, 23, 11), (41, 32, 12), (5, 30, 12), (33, 32.4, 8), (9, 15.4, 8), (50, 32, 9), (16, 25.4, 7))):
        p.put(film(nature.jelly, size, *JELLIES[i % 3]), x, y, casts=False)
    for x, y in ((4, 4.6), (8, 4.6), (52.4, 22.8), (40, 23.4), (34.6, 6.4)):
        p.put(town.lamp(1), x, y)
    p.put(ships.ship(150, "navy", lit=True, holed=True, turn=(16, 12, -10), lift=-8), 42, 4.4)
    p.put(town.crates(1), 39.4, 5.8)
    glowing = [nature.crystals(i, 13 + i * 2, *JELLIES[i % 2 * 2]) for i in range(4)]
    for i, (x, y) in enumerate(((12.6, 6.2), (22, 10.8), (29, 10.7), (45, 5.2), (51.4, 6.4), (23, 17.2), (6, 18.6), (13.6, 17), (9.6, 27.4), (20, 28.8),
                                (28, 25), (44, 21.8), (49, 28), (37.6, 17), (3.4, 8))):
        p.put(glowing[i % 4], x, y)
    p.strew([*kinds(nature.stack, 3, 52, "night"), *kinds(nature.coral_tower, 3, 42, "navy"), *kinds(nature.antlers, 2, 30, "teal", "glowt")],
            "rock", 2.2, share=.6, inset=8, hiding=0)
    p.strew(kinds(nature.stack, 3, 56, "night"), "abyss", 4, share=.4, inset=30, hiding=0, haze=("101638", .7), casts=False)
    p.strew([swaying(nature.tuft(i, "teal", 12, "glowt"), 1.4) for i in range(3)], "ledge", 1, weeds, .55, 3)
    p.strew(kinds(nature.pebbles, 4, "night"), "ledge", 2, share=.5, inset=5)
