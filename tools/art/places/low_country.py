"""The Low Country, seen from high above."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


def plan():
    p = Plan(56, 48, seed=11)
    p.bar("rock", height=26)
    p.bar("coast", oval(55, 1, 12, 8), 34)
    p.bar("woods", oval(26, 11, 6.4, 8.6), 0)
    p.lay("sand", oval(38, 11, 7.6, 5) | oval(43, 11, 4.6, 3.4) | box(30, 10, 33, 12))
    p.lay("sand", oval(15, 12, 7, 4.6) | box(19, 10, 22, 12) | oval(10, 18, 6, 5) | oval(14, 25, 7, 5))
    pool = oval(22, 36, 17, 8.4) | oval(32, 30, 8, 6.4)
    isle = oval(29, 35, 6.4, 4.4) | box(25, 36, 31, 39)
    p.lay("sea", pool - box(9, 20, 19, 28, 1), -4)
    p.lay("sand", box(10, 25, 18, 28), rough=.1)
    p.lay("chalk", isle, rough=.15)
    p.bar("ring", oval(47, 39, 7.8, 7), 44)
    p.lay("sunken", oval(47, 39.6, 5, 3.8))
    p.close(box(46, 9, 48, 12) | box(7, 16, 10, 17) | box(10, 25, 13, 26) | box(27, 32, 31, 33) | box(45, 36, 49, 37))
    sea = p.cells(p.of_patches(lambda patch: patch.ground == "sea"), .4)
    beaches = p.cells(p.mask(box(10, 29, 19, 30) | box(24, 40, 32, 41) | isle.grown(2)))
    p.steps = {9: sea, 8: sea & beaches}
    return p
