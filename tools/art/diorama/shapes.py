"""Outlines on a map. Places are cells; whole numbers lie in their middles."""
import numpy as np

CELL = 24


def pixel(cell):
    return (cell + .5) * CELL


class Shape:
    """Tells for arrays of places how far outside they lie, in cells. Joined with |, & and -."""

    def __init__(self, distance):
        self.distance = distance

    def __or__(self, other):
        return Shape(lambda x, y: np.minimum(self.distance(x, y), other.distance(x, y)))

    def __and__(self, other):
        return Shape(lambda x, y: np.maximum(self.distance(x, y), other.distance(x, y)))

    def __sub__(self, other):
        return Shape(lambda x, y: np.maximum(self.distance(x, y), -other.distance(x, y)))

    def grown(self, cells):
        return Shape(lambda x, y: self.distance(x, y) - cells)

    def moved(self, dx, dy):
        return Shape(lambda x, y: self.distance(x - dx, y - dy))


EVERYWHERE = Shape(lambda x, y: x * 0 + y * 0 - 99)


def oval(cx, cy, rx, ry):
    return Shape(lambda x, y: (np.hypot((x - cx) / rx, (y - cy) / ry) - 1) * min(rx, ry))


def box(left, top, right, bottom, corner=0.0):
    """Both corner cells belong to it."""
    def distance(x, y):
        dx = np.abs(x - (left + right) / 2) - (right - left + 1) / 2 + corner
        dy = np.abs(y - (top + bottom) / 2) - (bottom - top + 1) / 2 + corner
        return np.hypot(np.maximum(dx, 0), np.maximum(dy, 0)) + np.minimum(np.maximum(dx, dy), 0) - corner
    return Shape(distance)


def way(width, *points):
    """A path through the points, with its corners cut."""
    points = np.array(points, float)
    cuts = [a + (b - a) * t for a, b in zip(points, points[1:]) for t in (.25, .75)]
    points = [points[0], *cuts, points[-1]]

    def distance(x, y):
        nearest = 1e9
        for (ax, ay), (bx, by) in zip(np.float32(points), np.float32(points[1:])):
            t = np.clip(((x - ax) * (bx - ax) + (y - ay) * (by - ay)) / ((bx - ax) ** 2 + (by - ay) ** 2), 0, 1)
            nearest = np.minimum(nearest, (x - ax - t * (bx - ax)) ** 2 + (y - ay - t * (by - ay)) ** 2)
        return np.sqrt(nearest) - width / 2
    return Shape(distance)
