"""The Cold Trench: ledges over the dark, lit by jellies."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


def plan():
    p = Plan(54, 33, seed=29)
    ledges = (way(4, (6, -2), (6, 7), (12, 9), (17, 9)) | oval(8, 7.6, 4.8, 3.2) | way(4, (17, 9), (33, 9)) | oval(37, 9, 5, 3.4)
              | way(3.8, (40, 8), (44, 7), (47, 7)) | oval(48, 7.4, 3.6, 2.8)
              | way(4, (37, 11), (36, 16), (29, 19)) | oval(27, 19.6, 5, 3.2)
              | way(3.8, (24, 19), (18, 18), (12, 20)) | oval(10, 20.6, 4.8, 3.4) | way(3.6, (10, 23), (12, 28), (18, 28))
              | way(4, (28, 21), (30, 26), (37, 26), (45, 25), (56, 25)) | oval(46, 25, 5, 3.6))
    p.bar("abyss", height=-70)
    p.bar("rock", box(-2, -2, 15, 5) | box(33, -2, 56, 5) | box(-2, -2, 56, 2) | oval(-1, 14, 4, 14) | oval(53, 17, 9, 5), 70, .6)
    p.lay("ledge", ledges)
    return p
