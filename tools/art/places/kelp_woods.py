"""The Kelp Woods, dried to gold, around their oldest stem."""
from diorama import grounds, nature, ships, town
from diorama.grounds import Ground
from diorama.painter import Light
from diorama.plan import Plan
from diorama.shapes import EVERYWHERE, box, oval, way
from diorama.things import film, kinds, swaying

GROUNDS = {"thicket": Ground("1c2c34 283c38 3a4c38 505c38", grounds.grass, "1b1426 38262b 5a3d33"),
           "moss": Ground("4d543c 6c7040 8c8848 aca054 ccbc6c", grounds.grass), "straw": grounds.STRAW,
           "track": Ground("86603f a88050 c8a068 e0c084"), "mud": grounds.MUD,
           "pool": grounds.water("14343f 1f5a62 2f7470 4a9480 8cb880 e0d888")}
LIGHT = Light(shade=(.5, .5, .68), sun=(.66, .48, .1), clouds=.55, patch=52)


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


def dress(p):
    glade = oval(24, 18, 5.4, 3.6)
    p.coat("straw", glade | oval(34, 25, 3, 1.2) | oval(7, 6, 3, 1.2) | oval(32, 6, 2, 1.4), "moss", 1.2)
    p.coat("track", way(1.5, (50, 27), (40, 27), (33, 27), (26, 25), (24, 21), (19, 19), (21, 10), (16, 8), (8, 8), (-2, 8))
           | oval(42, 13.4, 1.8, 1.2), "moss")
    p.coat("mud", oval(8, 26, 2.8, 1.8), "moss")
    p.put(swaying(nature.giant_kelp(), 1.4), 24, 17.4)
    for x, y in ((46.4, 24.6), (39, 24.9), (13, 5.9), (1.4, 5.7), (21.4, 24), (29.4, 23.4)):
        p.put(town.lamp(1), x, y)
    p.put(ships.boat(54, "coral", turn=(10, 0, 20), lift=-2), 13, 15)
    p.put(ships.ship(120, "blue", "sail", turn=(14, -8, -12), lift=-8), 43, 9.6)
    p.put(nature.conch(26, "cream", turn=(0, 0, 20)), 33, 22.6)
    p.put(nature.ribs(18, 36, True), 6, 22)
    p.put(town.hearth(), 5, 4.9)
    p.put(film(nature.flames, 8, 80), 5, 4.9, casts=False)

    near = [*kinds(nature.kelp, 4, 84, "gold"), *kinds(nature.kelp, 2, 72, "orange"), nature.kelp(7, 92, "straw")]
    deep = [*kinds(nature.kelp, 3, 80, "olive"), *kinds(nature.kelp, 2, 88, "gold"), nature.kelp(5, 70, "copper")]
    clear = oval(43, 10, 3, 2) | oval(33, 23, 2, 1.6) | oval(13, 17.4, 4, 2) | oval(24, 12, 6, 4)
    p.strew(near + [swaying(tree) for tree in near[:2]], "thicket", 2, EVERYWHERE - clear, .85, light=.88, near=(1, 2), hiding=0)
    p.strew(deep, "thicket", 1.7, EVERYWHERE - clear, near=(2.1, 20), light=.55, casts=False, hiding=0)
    shrubs = [*kinds(nature.frond, 3, 28, "olive"), *kinds(nature.frond, 2, 24, "gold"), *kinds(nature.bush, 2, 11, "moss"),
              nature.bush(3, 10, "teal", "coral"), nature.antlers(1, 22, "coral")]
    p.strew(shrubs, "thicket", .95, share=.85, near=(0, 2.3))
    p.strew([swaying(nature.frond(i, 26, "patina")) for i in range(2)], "pool", 2, share=.4)
    p.strew([nature.tuft(i, material, 9, bloom) for i, (material, bloom) in
             enumerate((("moss", None), ("gold", None), ("moss", "coral"), ("sprout", "cream")))], "moss", 1.5, share=.4)
