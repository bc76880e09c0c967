"""The hall of the great kiln."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


def plan():
    p = Plan(23, 16, seed=7)
    p.bar("wall", height=92)
    p.lay("floor", box(2, 5, 20, 13, 1) | box(10, 13, 12, 16), rough=0)
    p.close(box(8, 4, 14, 5))
    return p
