#!/usr/bin/python3
"""Draws the bounties and bosses as they wait on a map, an action for each, and the First Whale's open eyes."""
from clay import Model, render
from enemies import KINDS
from figures import write
from models import RAMPS

# Kind, which of its glazes, and its size beside that in a battle.
BEASTS = [("snails", 3, .85), ("wolf", 3, .8), ("worm", 3, .8), ("boar", 2, .85), ("hunakui", 1, .62),
          ("bug", 0, .42), ("mechA", 1, .8), ("hunakui", 0, .62), ("ghost", 1, .8)]
W, H, FOOT, BREATHS = 104, 88, 78, 4


def breaths(stem, glaze, size):
    model, _, glazes = KINDS[stem]
    ramps = {**RAMPS, **{k: RAMPS[c] for k, c in zip("ABC", glazes[glaze])}}
    for i in range(BREATHS):
        m, scale = model(i / BREATHS, 0)
        scale *= size
        yield render(m, W, H, ramps, yaw=-25, pitch=22, scale=scale, cy=(FOOT - H / 2) / scale, ss=3)


def whale_eyes(gap):
    """They lie over the shut ones of the Last Shore's picture."""
    m = Model()
    for x in (-61.5, 61.5):
        m.ell((x, 0, 0), (14, 10, 13), "whale", lid=("lid", x))
        m.ell((x, -4, -1), (11.4, 9, 10.6 * gap), "glow", gloss=1)
        m.ell((x + 1, -12.6, -1), (4.4, 2, 6.6 * gap), "ink")
    return render(m, 160, 40, {**RAMPS, "whale": ["4c4c74", "6a6c98", "8286ac", "9a9ec2"]}, pitch=8, ss=3, dither=.1)


if __name__ == "__main__":
    cells = [cell for beast in BEASTS for cell in breaths(*beast)]
    actions = [[(n * BREATHS + i, 5) for i in range(BREATHS)] for n in range(len(BEASTS))]
    write("XmlAnim_Other", "beasts", cells, W, H, FOOT, actions, -1)
    write("XmlAnim_Other", "whale_eyes", [whale_eyes(1), whale_eyes(.45)], 160, 40, 28, [[(0, 90), (1, 3)]], -1, shadow=False, cols=1)
