"""The Wreck Field, where the ships came down when the water left."""
from diorama import grounds, nature, ships, town
from diorama.grounds import Ground
from diorama.painter import Light
from diorama.plan import Plan
from diorama.shapes import EVERYWHERE, box, oval, way
from diorama.things import film, kinds, swaying

GROUNDS = {"scrap": Ground("3d3048 544050 6c5054 886458", grounds.cracked, "2b2140 4d2c3c 7a4440", crags=8),
           "rock": grounds.ROCK, "sand": Ground("8a5850 ac7458 c89068 dcac7c ecc898", grounds.ripples), "mud": grounds.MUD,
           "rust": Ground("7a4038 9c543c b86c44 cc8850", grounds.cracked), "track": Ground("b8886c d4a880 e8c498 f4dcb0"),
           "pool": grounds.water("1f2440 24485c 3a7c78 8a5c88 d87868 f0b070")}
LIGHT = Light(shade=(.52, .47, .66), sun=(.58, .45, .16), clouds=.4)


def plan():
    p = Plan(50, 37, seed=17)
    p.bar("scrap", height=12)
    p.bar("rock", box(-2, -2, 36, 2) | box(44, -2, 52, 5) | oval(51, 18, 3, 9) | oval(-1, 20, 3.4, 10), 44, .6)
    p.lay("sand", way(4, (40, -2), (40, 6), (39, 11), (33, 15), (28, 19)) | oval(39, 10.6, 5, 3.6) | oval(25, 18, 7.6, 5)
          | way(3.8, (22, 15), (19, 10), (12, 8)) | oval(10, 8.6, 4.8, 3.4) | way(3.6, (20, 10), (24, 6), (28, 6))
          | way(3.8, (30, 20), (36, 23), (41, 22)) | oval(42, 21.6, 4, 3.2)
          | way(3.6, (37, 23), (36, 29), (42, 32)) | way(3.6, (36, 29), (31, 32), (26, 31))
          | way(4, (21, 20), (15, 20), (10, 21), (10, 28), (10, 39)) | oval(11, 20, 4.4, 3) | oval(10, 30, 5.4, 3.6))
    p.bar("pool", oval(21, 27, 4.4, 2.2) | oval(9, 14.6, 3.6, 1.4) | oval(44, 27.6, 3, 1.5) | oval(30, 10, 2.6, 1.5), -5)
    p.close(box(23, 15, 27, 17))  # the ship on its nose
    return p


def dress(p):
    p.coat("rust", oval(25, 16.6, 4.6, 2.6) | oval(43, 21.4, 2.2, 1.4) | oval(14, 31, 2, 2) | oval(42, 12, 2, 1.4), "sand", 1)
    p.coat("mud", oval(9, 8.4, 3, 1.8) | oval(10, 30, 3.4, 1.8), "sand")
    p.coat("track", way(1.4, (40, -2), (40, 6), (39, 11), (33, 15), (28, 20), (21, 20.4), (15, 20), (10, 21), (10, 28), (10, 39)), "sand")
    p.put(ships.ship_on_its_nose(), 25, 16.4)
    wrecks = ((47, 11, 150, "blue", "sail", (16, -8, 30)), (31.6, 6.6, 130, "cream", "steam", (14, 8, -24)), (42, 17, 190, "red", "steam", (16, -5, 6)),
              (15.4, 15.6, 150, "plum", "sail", (18, 6, -20)), (9, 4, 200, "teal", "steam", (12, 4, -4)), (29.6, 27, 170, "amber", "sail", (20, -6, 16)),
              (18.6, 34.6, 160, "blue", "steam", (16, 0, -16)), (3.6, 25.6, 120, "red", "sail", (14, -12, 24)), (19.4, 4.6, 96, "coral", "none", (30, 0, 20)),
              (35, 36, 130, "teal", "none", (24, 4, 6)), (46.6, 35.6, 110, "plum", "sail", (10, 10, -20)))
    taken = oval(25, 14, 4, 3)
    for x, y, long, paint, rig, turn in wrecks:
        p.put(ships.ship(long, paint, rig, lit=long > 180, holed=True, turn=turn, lift=-long // 30), x, y)
        taken = taken | oval(x, y + .3, long / 44, long / 90)
    p.put(ships.frames(110, turn=(0, 0, 14)), 21, 27)
    p.put(ships.anchor(62, "rust", turn=(0, -18, 0)), 15, 24.4)
    p.put(ships.wheel(20, stand=False, turn=(-16, 0, 20)), 33.4, 11.4)
    p.put(ships.funnel(13, 56, turn=(0, 20, 0), lift=-4), 41, 27.4)
    for x, y in ((37.6, 1.6), (42.4, 1.6), (7.6, 35), (12.4, 35), (7.4, 24.6), (12.6, 24.6), (34, 19)):
        p.put(ships.buoy("red", turn=(0, int(x * 7) % 30 - 15, 0)), x, y)
    for x, y in ((42, 17), (9, 4)):
        p.put(film(nature.smoke, 5, "slate", lift=84), x - .5, y - .6, casts=False)
    junk = [*kinds(ships.timbers, 5), *kinds(town.crates, 3), town.barrel("rust"), town.barrel("teal", turn=(70, 0, 30), lift=7),
            ships.rope(1), ships.life_ring(turn=(-50, 0, 0)), *kinds(nature.boulder, 3, 11, "stone")]
    big = [ships.boiler("rust", turn=(0, 0, 24)), ships.boat(52, "teal", turn=(30, 0, 40)), ships.frames(60, turn=(0, 0, -30)), ships.boiler("teal", turn=(0, 0, -30)),
           swaying(ships.mast(64, turn=(0, 14, 0)), 1), ships.mast(52, False, turn=(0, -20, 0)), ships.mast(70, turn=(0, -10, 20))]
    p.strew(big, "scrap", 3.6, EVERYWHERE - taken, .7, 16, hiding=0, light=.85)
    p.strew(junk, "scrap", 1.45, EVERYWHERE - taken, .55, 4, light=.75)
    p.strew(kinds(nature.boulder, 4, 14, "stone") + [nature.stack(1, 44, "dune")], "rock", 2.4, share=.5, inset=8)
    p.strew([*kinds(nature.pebbles, 3, "rust"), nature.tuft(1, "gold"), nature.starfish(1, "coral")], "sand", 2.2, share=.5)
