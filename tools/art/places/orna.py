"""Orna, the harbour town without a sea."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


def plan():
    p = Plan(48, 40, seed=3)
    p.bar("rock", height=40)
    p.bar("far", box(-2, -2, 38, 4) | box(-2, -2, 50, 2), -60)
    p.lay("turf", box(3, 9, 44, 25, 2) | oval(24, 6, 4.6, 2.2) | box(22, 6, 26, 10))
    p.lay("turf", box(-1, 15, 4, 18), rough=.1)
    p.lay("sand", box(3, 26, 45, 37, 3), -46)
    p.bar("quay", box(2, 24, 46, 27), rough=0)
    p.lay("flags", box(3, 23, 44, 25), rough=0)
    p.lay("stairs", box(20, 26, 23, 27), rough=0)
    p.lay("stairs", box(40, 9, 42, 12), rough=0)
    p.bar("pool", oval(16, 37.6, 7, 2.7) | oval(30, 38.4, 6, 2), -52)
    p.close(box(0, 0, 22, 12) - box(7, 12, 9, 12) - box(20, 4, 22, 7))  # the kiln and the houses
    p.close(box(26, 0, 47, 12) - box(40, 11, 42, 12) - box(26, 4, 28, 7))
    p.close(box(20, 16, 22, 17))  # the well
    p.close(box(13, 19, 15, 19) | box(33, 19, 35, 19) | box(38, 19, 40, 19))  # stalls
    p.close(box(4, 20, 9, 22) | box(28, 24, 29, 25))  # a house, the crane
    p.close(box(4, 30, 9, 32) | box(28, 31, 32, 32) | box(36, 32, 44, 35))  # boats
    return p
