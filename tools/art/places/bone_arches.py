"""The Whale-Bone Arches: the way leads through the ribs to the skull."""
from diorama import grounds, nature
from diorama.grounds import Ground
from diorama.painter import Light, Sky
from diorama.plan import Plan
from diorama.shapes import box, oval, way
from diorama.things import film, kinds, swaying, thing

GROUNDS = {"pool": grounds.water("2f2f5c 45407c 6a5494 9c6ca0 d08ca4 f0b8b0"), "mud": Ground("7c6c88 9888a0 b4a4b0", grounds.cracked),
           "rock": Ground("4c4468 645a80 807498 a094b0", grounds.cracked, "2b2448 453c64 6c608c 9c90b0", crags=22),
           "chalk": Ground("988498 b8a4ac d4c4c0 e8dcd0 f8f0e0", grounds.cracked, "45315c 6f5a80 a08ca0"),
           "heather": Ground("5c4470 80588c a8709c cc94b0", grounds.grass), "track": Ground("b09c9c ccb8ac e4d4c0 f4e8d4", grounds.ripples)}
LIGHT = Light(shade=(.52, .5, .74), sun=(.48, .38, .18), clouds=.2)
SKY = Sky(96, (700, 60, 13), "221c45 45315c 6a5494 9c6ca0 d08ca4 f0b8b0", "332a5c 5c4480 94689c d8a0b0 f8d8c8", "e0b0b0 b088a8 806498", stars=70)


def plan():
    p = Plan(38, 48, seed=23)
    p.bar("pool", height=-5)
    p.bar("far", box(-2, -2, 40, 4), -5)
    p.bar("rock", oval(1, 43, 9, 6) | oval(37, 44, 9, 5) | oval(0, 12, 5, 5) | oval(38, 25, 5, 4) | oval(6, 27, 6, 2.6), 34, .5)
    p.lay("chalk", way(5, (19, 50), (19, 10)) | oval(19, 42.6, 5.4, 3.2) | oval(19, 24, 5.2, 3.4) | oval(19, 10.6, 6.4, 3.8)
          | way(3.8, (18, 36), (12, 36.6), (8, 34)) | oval(7, 34, 4, 3)
          | way(3.8, (20, 36), (26, 37), (31, 34)) | oval(31, 33.6, 3.4, 2.6)
          | way(3.8, (20, 20), (26, 20), (30, 17)) | oval(31, 15.6, 4.6, 3.4)
          | way(3.8, (18, 20), (12, 21), (7, 19)) | oval(7, 19, 3, 2.4))
    p.close(box(12, 0, 26, 8))  # the skull
    for row in (33, 31, 29, 17, 15):
        p.close(box(16, row, 16, row) | box(22, row, 22, row))
    return p


def dress(p):
    heath = oval(14.6, 42, 2, 2.4) | oval(24, 44, 2, 1.6) | oval(5, 36, 3, 1.4) | oval(31, 35.6, 3, 1.2) | oval(8, 20.6, 4, 1.1) | oval(23.4, 25, 1.4, 2)
    p.coat("heather", heath | oval(14.6, 23, 1.4, 1.6) | oval(3, 41, 4, 2) | oval(34, 42, 4, 1.6), "chalk rock", 1)
    p.coat("track", way(2, (19, 50), (19, 10)), "chalk")
    p.coat("mud", oval(31, 15.4, 3, 1.8), "chalk")
    p.put(nature.skull(), 19.2, 7.4)
    for row, high in ((33, 92), (31, 104), (29, 112), (17, 112), (15, 100)):
        p.put(nature.ribs(72, high, row in (31, 15)), 19, row)
    p.put(nature.ribs(84, 76, True), 19, 39.4)
    for i in range(8):
        p.put(nature.vertebra(13 - i, turn=(0, 0, 50), lift=-2), 25.6 + i * 1.4, 29.6 - i * .1 - (i - 3) ** 2 * .04)
    for i in range(5):
        p.put(nature.ribs(26 - abs(i - 2) * 3, 54 - abs(i - 2) * 7, i == 3, turn=(0, 0, 60)), 7.4 + i * .9, 14.4)
    for x, y, size in ((11.6, 31.6, 11), (27, 11.6, 12), (26, 23.6, 9), (9, 38.6, 8), (27, 40.4, 9)):
        p.put(nature.vertebra(size, turn=(0, size * 5 % 24 - 12, size * 9 % 50 - 25)), x, y)
    for x, y in ((16.2, 46), (21.8, 46), (14, 21.9), (24, 22.2), (12.6, 12.6), (25.4, 12.6), (6, 31.2), (31, 31)):
        p.put(candles(int(x)), x, y)
        p.put(film(nature.flames, 3.4, 64, lift=15), x, y, casts=False)
    for x, span in ((4, 14), (9, 9), (33, 12)):
        p.put(nature.ribs(span, span * 2), x, 3.8, haze=("b088a8", .6), casts=False)
    growth = [*kinds(nature.antlers, 3, 32, "lilac", "cream"), *kinds(nature.coral_tower, 2, 40, "ivory"), *kinds(nature.boulder, 4, 11, "lilac")]
    p.strew(growth + [nature.stack(2, 50, "lilac")], "rock", 2, share=.65, inset=7, hiding=0)
    p.strew(growth + [swaying(nature.frond(i, 26, "rose")) for i in range(3)], "pool", 2.4, box(0, 7, 38, 48) - box(12, 0, 26, 9), .4, 8, hiding=0)
    p.strew([nature.tuft(i, "lilac", 9, bloom) for i, bloom in enumerate(("cream", "rose", None))], "chalk", .9, heath, .6)
    p.strew([*kinds(nature.pebbles, 3, "ivory"), nature.shell(2, 5, "rose")], "chalk", 2.3, share=.45)


@thing
def candles(s, seed):
    """Left by those who came to listen."""
    s.ball((0, 0, 0), (11, 9, 6), "lilac", lumps=.2, seed=seed)
    for x, y, high in ((0, 0, 16), (-6, -3, 10), (6, -2, 8)):
        s.drum((x, y, 0), 2.4, high, "cream")
