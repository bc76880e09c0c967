"""The ferry Marl, which has become a village."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


def plan():
    p = Plan(40, 23, seed=19)
    deck = box(4, 7, 27, 15, 2.4) | (oval(25, 11, 12.4, 4.5) & box(25, 0, 40, 22))
    p.bar("pool", height=-62)
    p.bar("far", box(-2, -2, 42, 8), -62)
    p.bar("hull", deck.grown(.3) | deck.moved(0, 1.2) | deck.grown(-.3).moved(0, 2.8), rough=0)
    p.lay("deck", deck, rough=0)
    p.lay("plank", box(-1, 11, 4, 13) | box(19, 15, 21, 23), rough=0)
    p.close(box(11, 6, 24, 9))  # cabin and funnel
    p.close(box(6, 7, 10, 9) | box(25, 7, 31, 9) | box(34, 11, 34, 11))  # stalls, the wheel
    return p
