"""The Last Shore, where the First Whale holds her breath."""
from diorama import grounds, nature, ships, town
from diorama.grounds import Ground
from diorama.painter import Light, Sky
from diorama.plan import Plan
from diorama.shapes import box, oval, way
from diorama.things import film, kinds, swaying, thing
from diorama.solid import mottled

GROUNDS = {"pool": grounds.water("1c2850 24406c 2f6484 4a8c98 88b8a8 f0d0a0"), "rock": grounds.ROCK,
           "sand": Ground("a08078 c4a08c e0c0a0 f0dab8 fbf0d4", grounds.ripples), "wet": Ground("7c6c80 988890 b4a4a0 d0c0b0", grounds.ripples),
           "track": Ground("e0c0a0 f0dab8 fbf0d4"), "weed": Ground("4a7c78 6ca08c 98c4a0", grounds.grass)}
LIGHT = Light(shade=(.5, .52, .74), sun=(.52, .42, .16), clouds=.2)
SKY = Sky(176, (668, 164, 24), "141230 222a55 2d4a7c 6a6494 c8808c f7bf5e fbe08a", "2b2140 45407c 94608a e8906e fbd08a",
          "f0c890 a89098 5c6c90", stars=150)


def plan():
    p = Plan(32, 28, seed=31)
    p.bar("pool", height=-5)
    p.bar("far", box(-2, -2, 34, 8), -5)
    p.bar("rock", oval(6, 27, 8, 5.6) | oval(27, 28, 8.4, 4.6), 40, .5)
    p.lay("sand", way(4, (16, 30), (16, 14)) | oval(16, 13, 9, 3.8) | oval(17, 22, 4.6, 2.6) | way(3.6, (18, 22), (23, 21), (27, 19)))
    p.close(box(0, 0, 31, 10))  # the whale
    return p


def dress(p):
    p.coat("wet", oval(16, 9.6, 12, 2.2), "sand", .8)
    p.coat("track", way(1.5, (16, 30), (16, 12)), "sand")
    p.coat("weed", oval(8.6, 14, 2.4, 1.2) | oval(23.6, 14.4, 2.2, 1.2) | oval(25, 21, 2, .9), "sand", 1)
    p.put(whale(), 15, 8.8)
    p.put(film(nature.smoke, 5, "sky", lift=112), 14.4, 8.2, casts=False)
    for x, y in ((13.6, 26), (18.4, 26), (13.4, 17.6), (18.6, 17.6)):
        p.put(town.lamp(1), x, y)
    p.put(nature.conch(22, "cream", turn=(0, 0, 20)), 8.4, 17.6)
    p.put(ships.boat(56, "teal", turn=(6, 0, -20), lift=-3), 22, 17.6)
    for i, (x, y) in enumerate(((5, 15), (28, 14), (10, 21.6), (29.6, 22))):
        p.put(film(nature.jelly, 6 + i % 2 * 2, "glowt", "38b898"), x, y, casts=False)
    living = [*kinds(nature.coral_tower, 2, 38, "coral"), *kinds(nature.antlers, 2, 30, "rose", "cream"), nature.coral_tower(3, 30, "patina")]
    p.strew(living + kinds(nature.boulder, 3, 12, "stone"), "rock", 1.9, share=.7, inset=7, hiding=0)
    p.strew(living + [swaying(nature.frond(i, 28, "patina")) for i in range(4)], "pool", 2, box(0, 13, 32, 28), .45, 6, hiding=0)
    p.strew([*kinds(nature.shell, 3, 5, "rose"), *kinds(nature.starfish, 2, "coral"), *kinds(nature.pebbles, 2, "ivory")], "sand", 2.2, share=.4)


@thing
def whale(s):
    """Of stone, asleep, with a lighthouse grown into her back. Her face is turned to the shore."""
    def grooves(u, v):
        return (u % 11 < 1.6) * -.22
    s.ball((0, 24, 36), (104, 72, 74), "whale", mottled, gloss=True)
    s.ball((0, 8, 12), (100, 68, 36), "ivory", grooves)
    s.tube([(40, 56, 34), (130, 80, 26), (200, 60, 14), (236, 44, 40), (240, 40, 74)], (62, 50, 30, 15, 8), "whale", mottled)
    s.tube([(x, 8 - 69 * max(1 - (x / 101) ** 2, 0) ** .5 * .86, 31 + (x / 90) ** 2 * 4) for x in range(-96, 97, 16)], 1.6, "ink")
    for side in (-1, 1):
        s.tube([(240, 40, 72), (240 + side * 22, 38, 94), (240 + side * 52, 38, 96)], (6, 16, 12, 1), "whale", mottled, flat=.35)
        s.tube([(side * 88, 0, 22), (side * 132, -22, 14), (side * 172, -30, 2)], (14, 20, 14, 3), "whale", mottled, flat=.4)
        with s.at((side * 60, -33, 54), (-14, side * 16, side * 22)):
            s.ball((0, 2, 0), (13, 6, 11), "whale")
            s.tube([(-12, -3, 2), (-8, -7, -5), (0, -8, -7), (8, -7, -5), (12, -3, 2)], 1.6, "glow")
        s.shine((side * 60, -64, 0), 70)
    for i, (x, y, z, material) in enumerate(((-62, 20, 90, "coral"), (48, 30, 98, "patina"), (70, 10, 84, "coral"), (128, 60, 72, "rose"), (-80, 26, 76, "patina"))):
        with s.at((x, y, z)):
            (nature.antlers if i % 2 else nature.coral_tower).build(s, i, 26, material)
    for i in range(26):
        s.lathe((-86 + i * 37 % 60 + i % 2 * 116, -6 - i * 7 % 12, 62 + i * 11 % 16), [(3.6, 0), (2, 4), (1, 2)], "ivory")
    with s.at((10, 16, 104), (0, 6, 0)):
        town.lighthouse.build(s, .42)
