"""The First Flats: bars of sand between pools that keep a piece of the sky."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


def plan():
    p = Plan(52, 33, seed=8)
    p.bar("pool", height=-5)
    p.bar("far", box(-2, -2, 54, 3), -5)
    p.bar("rock", oval(52, 12, 5, 4.6) | oval(52, 27, 4.6, 6) | oval(25, 10.6, 3.6, 3.6) | oval(25, 21, 4, 3.6)
          | oval(1, 17, 5, 4.6) | oval(20, 31, 7, 3.4), 34)
    road = way(4.4, (53, 19), (44, 19), (36, 20), (30, 16), (20, 15.5), (13, 13), (10, 8), (4, 9), (-2, 9))
    p.lay("sand", road | oval(46, 19, 5, 3.4) | oval(36, 17, 6.4, 4.6) | oval(18, 15, 5.6, 4) | oval(10, 7.4, 4.6, 2.8)
          | way(3.8, (40, 16), (43, 12), (42, 7)) | oval(41, 7, 4.6, 2.4)
          | way(3.8, (37, 20), (39, 24), (35, 27)) | oval(34, 27.4, 5, 3.2) | way(3.6, (36, 28), (41, 29), (45, 27))
          | way(3.8, (17, 17), (15, 22), (10, 25)) | oval(9, 25.4, 4.4, 3))
    p.close(box(33, 14, 37, 15))  # the anchor
    return p
