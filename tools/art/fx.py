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

    def part(self, name, sprite=None, order=0, blend=None, **particles):
        """A part of the effect; further values make it a fountain of particles. The game gives a picture to one without."""
        d = dict(name=name)
        if sprite:
            d["sprite"] = sprite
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


FEET = -141     # below a fighter's place, however large he is


def held(keys, feet, mounts):
    """Keys of what is fixed to the body. It leaps with each new picture, while the body glides."""
    def place(t, k, x, y, q):
        right, up, turn = mounts[k]
        return t, dict(pos=(round(x + right * (1 + q)), round(FEET + (feet + up) * (1 - q) + y)), scale=(1. + q, 1. - q), rotation=turn)
    track = []
    for before, key in zip([None, *keys], keys):
        if before and before[1] != key[1]:
            track.append(place(key[0] - .01, before[1], *key[2:]))
        track.append(place(*key))
    return track


def figure(stem, feet, width, actions, n, mounts=None, grain=1):
    """Timeline of a fighter whose soles lie `feet` pixels below the middle of his pictures.

    mounts: for each picture where a weapon is fixed, right of the middle and above it, and how it is turned; or None.
    The main gun works in motion 4, the side gun in those behind it.
    grain: how much larger than they show here the pictures are painted.

    An action is (length, keys, events) and a key (time, picture, x, y, squash). Squashing keeps the soles on the ground.
    Action 1 is the hurt one: it begins with a flash."""
    def squashed(q):
        return tuple(v if grain == 1 else "%.4f" % (v / grain) for v in (1. + q, 1. - q))

    p = "Effects_Enemy/%s/" % stem
    e = Effect().part("shadow", "ui/shadow_fighter", -1).part("body", p + "0").part("flash", p + "0", 1, "add")
    if mounts:
        e.part("weapon", order=2).part("weapon_side", order=2)
    for number, (length, keys, events) in enumerate(actions):
        body = [(t, dict(sprite=p + str(k), pos=(x, round(FEET + feet * (1 - q) + y)), scale=squashed(q))) for t, k, x, y, q in keys]
        ground = [(t, dict(pos=(x, FEET + 6), scale=(width / 216 * (1 - y / 300), width / 216))) for t, k, x, y, q in keys]
        tracks = [("shadow", ground), ("body", body)]
        if mounts and all(mounts[key[1]] for key in keys):
            tracks.append(("weapon_side" if number > 4 else "weapon", held(keys, feet, mounts)))
        if number == 1:
            tracks.append(("flash", [(t, dict(v, opacity=o)) for (t, v), o in zip(body, (1, .9, .3, 0))]))
        e.action(length, tracks, events)
    e.save("Effects_Enemy", n + "_Control")


def recoil(k, way):
    return 28, [(0, k, 0, 0, 0), (3, k, way * 42, 6, -.06), (8, k, way * 30, 0, .06), (13, k, way * 39, 0, 0), (20, k, way * 30, 0, 0), (28, k, 0, 0, 0)], []


def creature(stem, n, w, h, grain=1):
    """A creature that faces right, in cells of w by h art pixels. Its pictures are 0 to 3 breathing, 4 hurt, 5 attacking.

    Its blows land on the other half of the screen, so their effects wait for the camera and are not tied to the motion."""
    figure(stem, (h // 2 - 11) * 3, w * 2.1, [
        (84, [(i * 21, i, 0, 0, 0) for i in range(4)], []),
        recoil(4, -1),
        (40, [(0, 0, 0, 0, 0), (11, 4, -45, 0, .1), (16, 5, 75, 39, -.08), (20, 5, 150, 0, .08), (28, 5, 141, 0, 0), (34, 0, 45, 18, 0), (40, 0, 0, 0, 0)], []),
        (40, [(0, 0, 0, 0, 0), (9, 5, 0, 0, .14), (17, 5, 0, 90, -.12), (22, 5, 0, 96, 0), (27, 5, 0, 0, .16), (34, 0, 0, 0, -.03), (40, 0, 0, 0, 0)], []),
        (36, [(0, 0, 0, 0, 0), (10, 5, 24, 0, .1), (14, 5, 24, 0, .12), (17, 5, -48, 9, -.08), (26, 0, -30, 0, 0), (36, 0, 0, 0, 0)], [])], n, grain=grain)


def machine():
    """The attacks of a machine. The other half of the screen waits for their end, so they shoot late."""
    return [
        (24, [(0, 4, 0, 0, 0), (8, 4, 24, 0, .07), (13, 4, -42, 9, -.05), (15, 4, -42, 0, 0), (17, 4, 12, 0, .05), (24, 4, 0, 0, 0)], [(15, LINKED)]),
        (23, [(0, 5, 0, 0, 0), (6, 5, -24, 0, .04), (9, 5, -24, 0, .04), (11, 5, 30, 6, -.05), (16, 5, 24, 0, .02), (23, 5, 0, 0, 0)], [(9, LINKED)]),
        (30, [(0, 6, 0, 0, 0)] + [(6 + i * 3, 6, i * 2 + (18 if i % 2 else -6), 0, .02 * (i % 2)) for i in range(7)] + [(30, 6, 0, 0, 0)], [(6, LINKED)]),
        (26, [(0, 7, 0, 0, 0), (7, 7, 0, 0, .12), (14, 7, 0, 42, -.08), (17, 7, 30, 36, -.04), (21, 7, 18, 0, .08), (26, 7, 0, 0, 0)], [(14, LINKED)])]


def fighter(stem, n, feet, width, mounts=None):
    """An ally who faces left. Picture k belongs to motion k: ready, hurt, down, item, strike, shot, volley, special."""
    attacks = machine() if mounts else [
        (38, [(0, 0, 0, 0, 0), (10, 0, 42, 0, .08), (14, 4, -66, 30, -.06), (18, 4, -144, 0, .06), (27, 4, -135, 0, 0), (33, 0, -42, 15, 0), (38, 0, 0, 0, 0)], [(18, LINKED)]),
        (34, [(0, 5, 0, 0, 0), (9, 5, -24, 0, .04), (13, 5, -24, 0, .04), (15, 5, 39, 9, -.05), (22, 5, 30, 0, .02), (34, 5, 0, 0, 0)], [(14, LINKED)]),
        (42, [(0, 6, 0, 0, 0)] + [(8 + i * 3, 6, i * 3 + (18 if i % 2 else -6), 0, .02 * (i % 2)) for i in range(9)] + [(42, 6, 0, 0, 0)], [(11, LINKED)]),
        (42, [(0, 7, 0, 0, 0), (11, 7, 0, 0, .12), (18, 7, 18, 60, -.1), (24, 7, 27, 63, 0), (31, 7, 21, 0, .08), (42, 7, 0, 0, 0)], [(18, LINKED)])]
    figure(stem, feet, width, [
        (84, [(0, 0, 0, 0, 0), (42, 0, 0, 0, .018), (84, 0, 0, 0, 0)], []),
        recoil(1, 1),
        (30, [(0, 2, 0, 18, -.04), (7, 2, 24, 0, .1), (14, 2, 27, 0, .03), (30, 2, 27, 0, .03)], []),
        (36, [(0, 3, 0, 0, 0), (7, 3, 0, 0, .07), (15, 3, 0, 42, -.05), (23, 3, 0, 0, .05), (36, 3, 0, 0, 0)], [(15, LINKED)])] + attacks, n, mounts)
