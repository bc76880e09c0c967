"""The Wreck Field, where the ships came down when the water left."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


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
