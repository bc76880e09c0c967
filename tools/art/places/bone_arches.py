"""The Whale-Bone Arches: the way leads through the ribs to the skull."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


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
