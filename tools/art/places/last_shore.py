"""The Last Shore, where the First Whale holds her breath."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


def plan():
    p = Plan(32, 28, seed=31)
    p.bar("pool", height=-5)
    p.bar("far", box(-2, -2, 34, 8), -5)
    p.bar("rock", oval(6, 27, 8, 5.6) | oval(27, 28, 8.4, 4.6), 40, .5)
    p.lay("sand", way(4, (16, 30), (16, 14)) | oval(16, 13, 9, 3.8) | oval(17, 22, 4.6, 2.6) | way(3.6, (18, 22), (23, 21), (27, 19)))
    p.close(box(0, 0, 31, 10))  # the whale
    return p
