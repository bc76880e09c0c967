"""Writes effect timelines: parts, numbered actions, keys and events."""
import os

C = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content")
DMG, SE, SHAKE, ZOOM, ZOOM_OFF, LINKED, STACK = range(7)   # numbers of events that the game knows


def num(v):
    if isinstance(v, (tuple, list)):
        return " ".join(num(x) for x in v)
    return ("%.2f" % v).rstrip("0").rstrip(".") if isinstance(v, float) else str(v)


def attrs(d):
    return "".join(' %s="%s"' % (k, num(v)) for k, v in d.items())


class Effect:
    def __init__(self):
        self.parts, self.actions = [], []

    def part(self, name, sprite, order=0, blend=None, **particles):
        """A part of the effect; further values make it a fountain of particles."""
        d = dict(name=name, sprite=sprite)
        if order:
            d["order"] = order
        if blend:
            d["blend"] = blend
        p = "><particles%s/></part>" % attrs(particles) if particles else "/>"
        self.parts.append("  <part%s%s" % (attrs(d), p))
        return self

    def action(self, length, tracks, events=()):
        """Tracks as (part, [(time, values)]), events as (time, number, text)."""
        o = ['  <action length="%s">' % num(length)]
        for p, keys in tracks:
            o.append('    <track part="%s">%s</track>' % (p, "".join("<key%s/>" % attrs({"time": t, **v}) for t, v in keys)))
        for e in events:
            o.append("    <event%s/>" % attrs(dict(zip(("time", "number", "text", "point"), e))))
        self.actions.append("\n".join(o + ["  </action>"]))
        return self

    def save(self, group, key):
        d = os.path.join(C, "groups", group)
        os.makedirs(d, exist_ok=True)
        with open(os.path.join(d, "%s_%s.xml" % (group, key)), "w") as f:
            f.write("<effect>\n" + "\n".join(self.parts + self.actions) + "\n</effect>\n")


def creature(stem, n):
    """Timeline of a fighting creature whose pictures are 0 to 3 breathing, 4 hurt, 5 attacking."""
    p = "Effects_Enemy/%s/" % stem
    e = Effect().part("body", p + "0")
    e.action(56, [("body", [(i * 14, dict(sprite=p + str(i))) for i in range(4)])])
    e.action(26, [("body", [(0, dict(sprite=p + "4", pos=(0, 0))), (3, dict(pos=(15, 3))), (6, dict(pos=(-12, 0))), (10, dict(pos=(9, 0))), (14, dict(pos=(-6, 0))), (20, dict(pos=(0, 0)))])])
    e.action(36, [("body", [(0, dict(sprite=p + "0", pos=(0, 0))), (7, dict(sprite=p + "4", pos=(9, 9), scale=(.97, .97))), (12, dict(sprite=p + "5", pos=(-15, -33), scale=(1.16, 1.16))),
                            (20, dict(pos=(-15, -30), scale=(1.14, 1.14))), (32, dict(sprite=p + "0", pos=(0, 0)))])])
    e.action(30, [("body", [(0, dict(sprite=p + "5", scale=(1, 1))), (6, dict(scale=(1.08, .94))), (12, dict(scale=(.95, 1.08))), (20, dict(sprite=p + "0", scale=(1, 1)))])])
    e.action(34, [("body", [(0, dict(sprite=p + "5", pos=(0, 0))), (8, dict(pos=(0, -6))), (10, dict(pos=(6, 21))), (26, dict(sprite=p + "0", pos=(0, 0)))])])
    e.save("Effects_Enemy", n + "_Control")


def fighter(stem, n):
    """Timeline of an ally; picture k belongs to motion k: ready, hurt, down, item, strike, shot, volley, special."""
    p = "Effects_Enemy/%s/" % stem
    e = Effect().part("body", p + "0")
    K = [[(0, dict(scale=(1, 1))), (30, dict(scale=(1.008, .99))), (60, dict(scale=(1, 1)))],
         [(0, dict(pos=(0, 0))), (3, dict(pos=(12, 0))), (7, dict(pos=(-9, 0))), (11, dict(pos=(6, 0))), (22, dict(pos=(0, 0)))],
         [(0, dict(pos=(0, 0))), (6, dict(pos=(0, -9))), (30, dict(pos=(0, -9)))],
         [(0, dict(pos=(0, 0))), (10, dict(pos=(0, 12))), (30, dict(pos=(0, 0)))],
         [(0, dict(pos=(9, 0))), (6, dict(pos=(-24, 12))), (16, dict(pos=(-18, 9))), (30, dict(pos=(0, 0)))],
         [(0, dict(pos=(0, 0))), (6, dict(pos=(0, 0))), (8, dict(pos=(12, -3))), (26, dict(pos=(0, 0)))],
         [(i * 5, dict(pos=(9 if i % 2 else 0, 0))) for i in range(8)],
         [(0, dict(pos=(0, 0), scale=(1, 1))), (14, dict(pos=(0, 18), scale=(1.06, 1.06))), (34, dict(pos=(0, 0), scale=(1, 1)))]]
    for i, k in enumerate(K):
        k[0][1]["sprite"] = p + str(i)
        e.action((60, 26, 30, 34, 34, 30, 42, 40)[i], [("body", k)])
    e.save("Effects_Enemy", n + "_Control")
