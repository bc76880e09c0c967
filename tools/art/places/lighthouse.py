"""The rock of the lighthouse, on the night when the story begins."""
from diorama.plan import Plan
from diorama.shapes import box, oval, way


def plan():
    p = Plan(28, 24, seed=5)
    rock = oval(14, 14.6, 9.6, 4.4) | box(10, 14, 18, 18, 1)
    p.bar("far", height=-48)
    p.lay("sand", oval(14, 23.5, 6, 4), -48)
    p.bar("rock", rock.grown(.3) | rock.moved(0, 1) | rock.moved(0, 2))
    p.lay("turf", rock)
    p.lay("stairs", box(13, 19, 15, 21), rough=0)
    p.close(box(12, 9, 20, 12) | box(0, 0, 27, 10))
    return p
