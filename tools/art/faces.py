#!/usr/bin/python3
"""Draws faces, large portraits, riding faces and the fighters' pictures of the battle windows."""
import math
import os
import sys
from multiprocessing import Pool
import numpy as np
from PIL import Image, ImageDraw
from clay import BAYER, Model, render, seen_at
from models import RAMPS, CAST, person, bolla, varnek
from fx import fighter as timeline
from pal import rgb, mix, up, save

C = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content")
NAMES = ["ebb", "ember", "nacre", "bolla", "marl", "pim", "sedge", "quill", "oda", "fenn", "juno", "nacre2", "tallow", "guard", "diver", "elder"]
MOOD = ["calm", "bold", "calm", "calm", "calm", "smile", "bold", "calm", "smile", "smile", "smile", "sad", "calm", "calm", "calm", "calm"]
BACK = ["lagoon", "brick", "plum", "tide", "tide", "kelp", "deep", "plum", "terracotta", "tide", "rose", "dusk", "umber", "slate", "lagoon", "kelp"]
POSE = {"ember": "hold", "juno": "wave", "pim": "jump"}


def figure(n, **k):
    return bolla(hi=True, arm=k.get("arm", 0), blink=k.get("mood") == "hurt") if n == "bolla" else \
        person(n, hi=True, mood={"hurt": "sad"}.get(k.get("mood"), k.get("mood", "calm")), pose=k.get("pose", "idle"), t=k.get("t", .3), blink=k.get("mood") == "hurt")


def ground(w, h, c):
    """A plain of the person's colour, lit from behind."""
    yy, xx = np.mgrid[0:h, 0:w].astype(float)
    t = np.clip(1.1 - np.hypot((xx - w * .5) / w, (yy - h * .45) / h) * 1.7, 0, 1)
    b = np.tile(BAYER, (h // 4 + 1, w // 4 + 1))[:h, :w]
    cols = np.array([mix(c, "ink", .62), mix(c, "ink", .45), mix(c, "ink", .25), rgb(c), mix(c, "straw", .22)], np.uint8)
    return Image.fromarray(cols[np.clip((t * 4 + .5 + b).astype(int), 0, 4)]).convert("RGBA")


KW = dict(ss=3, dither=.1, light=(-.5, -.65, .7))


def framed(p, back):
    im = ground(48, 48, back)
    im.alpha_composite(p)
    d = ImageDraw.Draw(im)
    for k, c in ((0, "ink"), (1, "copper"), (2, "ink")):
        d.rounded_rectangle([k, k, 47 - k, 47 - k], 4 - k, outline=rgb("c8693f" if c == "copper" else c) + (255,))
    for x, y in ((0, 0), (47, 0), (0, 47), (47, 47), (1, 0), (0, 1), (46, 0), (47, 1), (0, 46), (1, 47), (46, 47), (47, 46)):
        im.putpixel((x, y), (0, 0, 0, 0))
    d.line([(5, 1), (42, 1)], fill=rgb("amber") + (255,))
    return im


def machine_face(i):
    p = render(varnek(i, ph=None), 48, 48, RAMPS, yaw=20, pitch=6, scale=1.15, cy=31, **KW)
    save(up(framed(p, "slate")), os.path.join(C, "resources", "face", "varnek_%02d.png" % i))


def one(i):
    n, mood = NAMES[i], MOOD[i]
    tall = 0 if n == "bolla" else CAST[n].get("tall", 0) * .8
    cy = (17.5 if n == "bolla" else 21.8 + tall)
    # the face, in a square of 48 art pixels
    p = render(figure(n, mood=mood), 48, 48, RAMPS, yaw=16, pitch=4, scale=2.15 if n != "bolla" else 1.75, cx=0, cy=cy + .4, **KW)
    save(up(framed(p, BACK[i])), os.path.join(C, "resources", "face", "face_%02d.png" % i))
    # the whole person, 250 art pixels high
    p = render(figure(n, mood=mood, pose=POSE.get(n, "idle"), arm=.6), 260, 270, RAMPS, yaw=18, pitch=4, scale=6.3 if n != "bolla" else 6.0, cx=0, cy=18.6 + tall * .5, **KW)
    save(up(p.crop(p.getbbox())), os.path.join(C, "resources", "portrait", "portrait_%02d.png" % i))
    # at the porthole: the face inside the ring of a machine
    im = Image.new("RGBA", (48, 48))
    r = Model().cyl((0, 0, 0), 17.4, 1, "ink", rot_=(90, 0, 0))
    im.alpha_composite(render(r, 48, 48, RAMPS, pitch=0, ss=2))
    f = ground(48, 48, "amber" if i % 2 else "patina")
    f.alpha_composite(render(figure(n, mood="bold" if n != "bolla" else "calm"), 48, 48, RAMPS, yaw=12, pitch=4, scale=1.9 if n != "bolla" else 1.5, cy=cy + .6, **KW))
    m = Image.new("L", (48, 48))
    ImageDraw.Draw(m).ellipse([5, 5, 42, 42], fill=255)
    im.paste(f, (0, 0), m)
    ring = Model().tor((0, 0, 0), 20, 2.6, "copper", rot_=(90, 0, 0), gloss=1)
    for k in range(8):
        a = k * math.pi / 4 + .4
        ring.ell((math.cos(a) * 20, -2.6, math.sin(a) * 20), 1.2, "straw", lid=k)
    im.alpha_composite(render(ring, 48, 48, RAMPS, pitch=0, ss=3))
    save(up(im), os.path.join(C, "resources", "face", "ride_%02d.png" % i))


def fighter(j):
    """Pictures of an ally in battle: ready, hurt, down, item, strike, shot, volley, special."""
    kind, i = j
    mounts = []
    for k in range(8):
        if kind == "main":
            n = NAMES[i]
            a = dict(mood=("calm", "hurt", "hurt", "smile", "bold", "bold", "bold", "bold")[k], pose=("idle", "gasp", "kneel", "hold", "strike", "hold", "hold", "wave")[k], t=(.3, 1, 1, 1, .8, 0, .5, .3)[k], arm=(0, 0, 0, .6, 1, .7, .7, 1)[k])
            if n == "bolla":    # she takes out a part of herself to fire it
                mounts.append((None, None, None, None, (-67, -47, 0), (-73, -47, 0), (-66, -47, 0), (-101, -36, -8))[k])
            p = render(figure(n, **a), 96, 112, RAMPS, yaw=-(30, 38, 40, 22, 48, 44, 40, 20)[k], pitch=6 + 10 * (k == 2), scale=3.0 if n != "bolla" else 2.9,
                       cy=16.5 if k != 2 else 15.6, **KW)
        else:
            m = varnek(i, sway=(0, 2, -4, 0, 1, .5, 1, 2)[k], ph=None, arm=(.1, .6, -.6, .2, 1.1, .6, .8, 1.3)[k], armed=False)
            view = dict(yaw=-(34, 46, 36, 30, 50, 44, 40, 34)[k], pitch=8 + 8 * (k == 2), scale=2.1, cy=29)
            p = render(m, 120, 136, RAMPS, **view, **KW)
            mounts.append((*(round(v * 3) for v in seen_at(m.mount, **view)), (0, 10, 28, 4, -8, 0, -4, -14)[k]))
        save(up(p), os.path.join(C, "resources", "Effects_Enemy", "%s_%02d" % (kind, i), "%d.png" % k))
    timeline("%s_%02d" % (kind, i), "chr_%s_%02d" % (kind, i), *((147, 190) if kind == "main" else (180, 270)), mounts)


def run(j):
    if j[0] == "machine_face":
        machine_face(j[1])
    elif j[0] == "face":
        one(j[1])
    else:
        fighter(j)


if __name__ == "__main__":
    jobs = [("varnek", i) for i in range(9)] + [("main", i) for i in range(16)] + [("face", i) for i in range(16)] + [("machine_face", i) for i in range(9)]
    if sys.argv[1:]:
        jobs = [j for j in jobs if j[0] in sys.argv[1:]]
    with Pool() as p:
        p.map(run, jobs, chunksize=1)
