"""The ferry Marl, which has become a village."""
import numpy as np

from diorama import grounds, nature, ships, town
from diorama.grounds import Ground
from diorama.painter import Light, Sky
from diorama.plan import Plan
from diorama.shapes import box, oval
from diorama.things import film, kinds, thing



def woven(size):
    x, y = grounds.places(size)
    return .5 + ((x + y) % 4 < 1) * .18 - ((x - y) % 4 < 1) * .14 + grounds.grain(size, 7, 5) * .1


def tassels(size):
    x, _ = grounds.places(size)
    return np.broadcast_to(np.where(x % 3 < 1, .1, .8), size)


GROUNDS = {"pool": grounds.SUNSET, "deck": grounds.BOARDS, "bank": grounds.SAND,
           "hull": Ground("d3c3a4 f0e6c6", face="4d1f33 7d2f35 b34a3a d9703f", face_pattern=grounds.boards),
           "plank": Ground("5a4a48 806c5c a88c70 c8ac88", grounds.upright(grounds.slats), "38262b 5a3d33"),
           "gangway": Ground("5a4a48 806c5c a88c70 c8ac88", grounds.slats, "38262b 5a3d33"),
           "beam": Ground("4d3330 6b4a3c 8a6448"), "iron": Ground("3c3a50 5c5c70 8a8c98"),
           "rose": Ground("b89868 d8bc88 f0dcac", grounds.boards),
           "carpet": Ground("1f4a54 2f6c6c 3c8078", woven),
           "braid": Ground("94692f cf9d42 f5d67a"), "fringe": Ground("6b4a3c b89868 f0dcac", grounds.upright(tassels))}
LIGHT = Light(clouds=.1, lamps=.5, ragged=9)
SKY = Sky(horizon=146, sun=(846, 130, 22))


def plan():
    p = Plan(40, 23, seed=19)
    deck = box(4, 7, 27, 15, 2.4) | (oval(25, 11, 12.4, 4.5) & box(25, 0, 40, 22))
    p.bar("pool", height=-62)
    p.bar("far", box(-2, -2, 42, 8), -62)
    p.bar("bank", oval(3, 18, 12, 6.4), -60)
    p.bar("hull", deck.grown(.3) | deck.moved(0, 1.2) | deck.grown(-.3).moved(0, 2.8), rough=0)
    p.lay("deck", deck, rough=0)
    p.bar("plank", box(-2, 12, 3, 13).moved(0, .3), 4, rough=0)  # the side of the gangway
    p.lay("plank", box(-2, 11, 4, 13), 4, rough=0)
    p.lay("gangway", box(19, 15, 21, 24), 4, rough=0)
    p.close(box(11, 6, 24, 9))  # cabin and funnel
    p.close(box(6, 7, 10, 9) | box(25, 7, 31, 9) | box(34, 11, 34, 11))  # stalls, the wheel
    return p


def dress(p):
    for gangway, ends in ((box(-2, 11, 4, 13), box(4.78, 0, 5, 23)), (box(19, 15, 21, 24), box(0, 14, 39, 14.2))):
        p.coat("beam", gangway - gangway.grown(-.17), "plank gangway", 0, 0)
        p.coat("iron", gangway & ends, "plank gangway", 0, 0)
    carpet, mat = box(13, 10, 15, 11), oval(24, 11.2, 1.2, .8)
    p.coat("fringe", box(12.8, 10, 15.2, 11), "deck", 0, 0)
    for ground, inset in (("carpet", 0), ("braid", .14), ("carpet", .24)):
        p.coat(ground, (carpet | mat).grown(-inset), "deck", 0, 0)
    p.coat("rose", oval(17, 13, 2.6, 1.7) - oval(17, 13, 2.3, 1.45) | oval(17, 13, 2.2, .22) | oval(17, 13, .3, 1.4), "deck", .1, 0)
    p.put(ships.deckhouse(334), 17.5, 9.2)
    p.put(film(nature.smoke, 8, lift=104), 16.7, 8.5, casts=False)
    for x, cloth, goods in ((6.4, "blue", "helmets"), (9.3, "red", "arms"), (26.8, "moss", "coral"), (29.8, "plum", "pots")):
        p.put(town.stall(cloth, goods), x, 9)
    for x in (9.4, 28.6):
        p.put(grating(), x, 12.6, casts=False)
    p.put(ships.wheel(15), 34.3, 11)
    p.put(town.lamp(1), 36.8, 11)
    rail = [(21.7, 15.5), (24, 15.5), (26.4, 15.5), (28.8, 15.3), (31, 14.9), (33.2, 14.3), (35.2, 13.5), (36.8, 12.4), (37.3, 11), (36.6, 9.4),
            (35, 8.3), (33.2, 7.6), (31.4, 7.1)], [(3.7, 13.6), (4.6, 15), (6.4, 15.5), (8.8, 15.5), (11.2, 15.5), (13.6, 15.5), (16, 15.5), (18.3, 15.5)]
    for posts in rail:
        for (x, y), (next_x, next_y) in zip(posts, posts[1:]):
            p.put(town.railing(round((next_x - x) * 24), round((next_y - y) * 24), "cream"), x, y - .1)
    for x, y in ((18.3, 15.4), (21.7, 15.4), (3.6, 10.3), (18.4, 21), (21.6, 21)):
        p.put(town.lamp(), x, y)
    for x, y in ((12.6, 13), (25.4, 13.4), (6.6, 12.6), (32.6, 12.4)):
        p.put(ships.rope(int(x)), x, y)
    for x in (9, 14, 26.6):
        p.put(ships.life_ring(lift=4), x, 15.5)
    for x in (7, 9.4, 11.8, 14.2, 16.6, 23.4, 25.8, 28.2):
        p.put(hull_light(), x, 17.6, casts=False)
    for x, y, picture in ((5, 14, town.barrel()), (12, 10, town.planter(1, "coral")), (32, 9, town.crates(1)),
                          (33, 9, town.barrel("teal")), (4, 9, town.pots(2)), (29, 15, town.pots(6))):
        p.put(picture, x, y, solid=True)
    p.put(ships.boat(64, "teal", turn=(0, 0, 10), lift=-4), 25, 20.6)
    p.put(ships.buoy("red", turn=(0, 12, 0)), 33, 20)
    p.put(ships.frames(80, turn=(0, 0, 30)), 3, 20)
    p.put(ships.anchor(44, "rust", turn=(0, 20, 0)), 11, 20.6)
    for x, high in ((1, 44), (33, 24), (38.6, 40)):
        p.put(nature.coral_tower(int(x), high, "coral"), x, 6, haze=("d98a6a", .62), casts=False)
    p.strew([*kinds(nature.boulder, 3, 10, "dune"), *kinds(nature.tuft, 2, "gold"), nature.antlers(1, 24, "rose")], "bank", 2, share=.5, inset=6)


@thing
def grating(s):
    s.box((0, 0, 0), (50, 44, 1.5), "umber", lambda u, v: ((u % 6 > 2.5) & (v % 7 > 3) & (u < 48)) * -.7)


@thing
def hull_light(s):
    town.porthole(s, 0, 0, 24, 6)
    s.shine((0, -50, 0), 30)
