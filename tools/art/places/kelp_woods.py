"""The Kelp Woods, dried to gold, around their oldest stem."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


def plan():
    p = Plan(48, 35, seed=13)
    p.bar("thicket", height=8)
    p.lay("moss", way(4, (50, 27), (40, 27), (33, 27), (26, 25), (24, 21)) | oval(44, 26, 3.6, 3.4) | oval(34, 27, 4.8, 3.6)
          | oval(24, 18, 7.4, 5.4) | way(3.8, (22, 15), (21, 10), (16, 8), (8, 8), (-2, 8)) | oval(19, 8.6, 3.6, 2.8)
          | oval(7.6, 8, 4.8, 3.6) | way(3.8, (29, 17), (35, 17), (40, 14)) | oval(41, 13.6, 4, 3.2)
          | way(3.6, (39, 12), (37, 7), (32, 6)) | oval(32, 6, 3, 2.2)
          | way(3.8, (19, 20), (13, 20), (9, 25)) | oval(8.6, 26, 4.8, 3.4) | way(3.6, (11, 28), (15, 31), (20, 30.5)))
    p.bar("pool", oval(13, 15, 3.6, 2) | oval(36, 21.4, 3, 1.3) | oval(27, 31, 3.4, 1.8) | oval(28, 10, 2.6, 1.6), -5)
    p.close(box(22, 16, 26, 18))  # the giant
    return p
