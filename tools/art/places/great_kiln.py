"""The hall of the great kiln."""
from diorama import grounds, nature, town
from diorama.grounds import Ground
from diorama.painter import Light
from diorama.plan import Plan
from diorama.shapes import box, oval, way
from diorama.things import film, thing

GROUNDS = {"wall": Ground("1b1426 2b2140 38262b", grounds.masonry, "38222e 6b3535 96503c b87048", grounds.masonry),
           "floor": Ground("5c4048 805c54 a07c68 bc987c d8b894", grounds.paving(24, 12)),
           "tiles": Ground("5a2c38 8a4840 b06448 cc8458 e8b078", grounds.paving(9, 6)),
           "plates": Ground("24404c 35606a 4a8080 6aa094", grounds.plates), "ash": Ground("38303c 504450 6a5c64"),
           "boards": grounds.BOARDS, "brass": Ground("94692f cf9d42 f5d67a"),
           "sill": Ground("5a3d33 8a6044 b0845c")}
LIGHT = Light(shade=(.62, .56, .72), sun=(.12, .08, .04), clouds=0, lamps=.55, ragged=70)


def plan():
    p = Plan(23, 16, seed=7)
    p.bar("wall", height=92)
    p.lay("floor", box(2, 5, 20, 13, 1) | box(10, 13, 12, 16), rough=0)
    p.close(box(8, 4, 14, 5))
    return p


def dress(p):
    p.coat("tiles", oval(11, 6, 5.4, 3.6) | way(2.6, (11, 8), (11, 17)), "floor", .15, 0)
    p.coat("ash", oval(11, 5.8, 2, .8) | oval(16.6, 5.4, 2, 1), "floor", 1)
    p.coat("brass", box(3, 7, 5, 9).grown(.14) | box(17, 7, 19, 9).grown(.14) | oval(11, 6, 5.6, 3.8) - oval(11, 6, 5.4, 3.6), "floor", 0, 0)
    p.coat("plates", box(3, 7, 5, 9) | box(17, 7, 19, 9), "floor", 0, 0)
    p.coat("sill", box(1, 11, 6, 14).grown(.18), "floor", 0, 0)
    p.coat("boards", box(1, 11, 6, 14), "floor", 0, 0)
    p.put(town.kiln(1.4), 11, 5.1)
    p.put(film(nature.flames, 26, 150, lift=1), 11, 5.4, casts=False)
    p.put(town.heap(1, 20, "soot", True), 16.4, 4.9)
    p.put(town.heap(3, 12, "soot", True), 7, 5, solid=True)
    for x in (3.2, 5.4, 19):
        p.put(town.shelves(int(x)), x, 4.4)
    for x in (4, 18):
        p.put(gantry(), x, 7)
    for x, y, picture in ((2, 12, town.pots(1)), (3, 13, town.pots(5)), (5, 12, wheel()), (7, 13, town.barrel()), (20, 13, town.crates(1)),
                          (18, 13, town.barrel("rust")), (15, 13, town.pots(3)), (2, 5, town.barrel("teal"))):
        p.put(picture, x, y, solid=True)
    for x in (9.1, 12.9):
        p.put(town.pillar(14), x, 13.2)
    for x, y in ((2, 10), (20, 10)):
        p.put(town.lamp(), x, y, solid=True)
    p.shine(11, 15, 3, "f0a070")


@thing
def gantry(s):
    """Where a Varnek is hung up to be mended."""
    for x in (-34, 34):
        s.box((x, 0, 0), (4, 4, 58), "teal")
    s.box((0, 0, 58), (78, 5, 5), "orange")
    s.tube([(-16, 0, 58), (-16, 0, 50)], .7, "iron")
    s.ring((-16, 0, 47), 3, 1, "brass", upright=True)
    town.lantern(s, (20, -3, 42), 76)


@thing
def wheel(s):
    """A potter's."""
    s.lathe((0, 0, 0), [(11, 0), (11, 3), (2, 4), (2, 11), (9, 12), (9, 14), (0, 14)], "umber")
    town.pot(s, (0, 0, 14), 6, "copper")
