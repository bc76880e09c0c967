#!/usr/bin/python3
"""Draws the pictures at the head of the help pages. They hold no words and serve every language."""
import os
from multiprocessing import Pool
from PIL import Image, ImageDraw
import enemies as en
import icons as ic
from clay import render
from figures import relic
from models import RAMPS, person, varnek
from pal import mix, rgb, save, up
from scenery import noise, ramp
from title import glowing

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "resources", "help")
W, H = 360, 110


def stage(c, floor):
    """A little theatre: a wall of one colour and a sandy floor."""
    t = noise(W, H, 60, 20, 3, 3)
    a = ramp(.45 + (t - .5) * .3, [mix(c, "ink", .55), mix(c, "ink", .42), mix(c, "ink", .3), mix(c, "ink", .16)], .8)
    f = ramp(.5 + (noise(W, H, 30, 3, 5, 3) - .5) * .5, [mix(floor, "ink", .35), mix(floor, "ink", .2), rgb(floor), mix(floor, "cream", .2)], .8)
    a[82:] = f[82:]
    a[82] = mix(floor, "cream", .5)
    return Image.fromarray(a).convert("RGBA")


def put(im, m, x, y=98, s=1.6, yaw=20, cy=18, w=170, h=150):
    p = render(m, w, h, RAMPS, yaw=yaw, pitch=8, scale=s, cy=cy, ss=3, dither=.1)
    d = ImageDraw.Draw(im)
    b = p.getbbox()
    q = (b[2] - b[0]) * .36
    d.ellipse([x - q, y - 3, x + q * 1.1, y + 3], fill=mix("45315c", "ink", .4) + (255,))
    ox, oy = int(x - w / 2), int(y - h / 2 - cy * s)
    im.alpha_composite(p.crop((max(0, -ox), max(0, -oy), w, h)), (max(0, ox), max(0, oy)))


def icon(im, f, c, x, y, k=2, plate=True):
    d = ImageDraw.Draw(im)
    if plate:
        d.rounded_rectangle([x - 19, y - 19, x + 19, y + 19], 6, fill=rgb("ink") + (255,))
        d.rounded_rectangle([x - 18, y - 18, x + 18, y + 18], 5, fill=rgb("c8693f") + (255,))
        d.rounded_rectangle([x - 16, y - 16, x + 16, y + 16], 4, fill=rgb("2b2140") + (255,))
    r = {**RAMPS, "r": RAMPS["red"], "i": RAMPS["ink"]}
    p = render(f(*c), 16 * k, 16 * k, r, pitch=14, scale=.82 * k, ss=3, shadow=False, inner=1.0, light=(-.6, -.6, .7))
    im.alpha_composite(p, (x - 8 * k, y - 8 * k))


def arrow(im, x, y, c="amber"):
    d = ImageDraw.Draw(im)
    for o, q in ((1, "ink"), (0, c)):
        d.polygon([(x - 12, y - 3 + o), (x + 2, y - 3 + o), (x + 2, y - 9 + o), (x + 13, y + o), (x + 2, y + 9 + o), (x + 2, y + 3 + o), (x - 12, y + 3 + o)], fill=rgb(q) + (255,))


def beast(f, t=0.0, a=0.0, cols=("copper", "amber", "patina")):
    m, _ = f(t, a)
    for p in m.parts + m.decals:
        p["mat"] = {"A": cols[0], "B": cols[1], "C": cols[2]}.get(p["mat"], p["mat"])
    return m


def page(i):
    im = stage(("lagoon", "dusk", "plum", "tide", "brick", "lagoon", "dusk", "terracotta", "plum", "umber", "lagoon", "tide")[i], ("dcb07c", "b98a60")[i % 2])
    d = ImageDraw.Draw(im)
    if i == 0:      # walking: touch the ground, and they go there
        put(im, person("ebb", .15, hi=True), 100, yaw=80)
        put(im, person("ember", .6, hi=True), 56, yaw=80)
        for k in range(7):
            d.ellipse([146 + k * 18, 95, 150 + k * 18, 98], fill=rgb("straw") + (255,))
        for r in (6, 12, 19):
            d.ellipse([288 - r, 96 - r * .5, 288 + r, 96 + r * .5], outline=rgb("amber") + (255,), width=2)
    elif i == 1:    # the menu
        for k, (f, c) in enumerate(((ic.bottle, ("moss", "cream")), (ic.coat, ("straw", "bark")), (ic.star, ("amber", "r")), (ic.heart, ("coral", "r")), (ic.machine, ("teal", "copper")), (ic.book, ("red", "brass")), (ic.gear, ("slate", "copper")))):
            icon(im, f, c, 42 + k * 46, 50)
    elif i == 2:    # what a person's figures mean
        put(im, person("ember", hi=True, mood="bold"), 70, s=2.1)
        for k, (c, n) in enumerate((("a9b84f", 150), ("4a7db5", 110), ("f0a848", 84), ("e8776b", 126))):
            d.rounded_rectangle([130, 18 + k * 16, 330, 27 + k * 16], 3, fill=rgb("ink") + (255,))
            d.rectangle([132, 20 + k * 16, 132 + n, 25 + k * 16], fill=rgb(c) + (255,))
            d.line([(132, 20 + k * 16), (132 + n, 20 + k * 16)], fill=mix(c, "cream", .5) + (255,))
    elif i == 3:    # choosing a target
        for k, (f, c) in enumerate(((en.snail, ("copper", "amber", "patina")), (en.crab, ("white", "blue", "coral")), (en.kurage, ("rose", "lilac", "coral")))):
            put(im, beast(f, .2, 0, c), 70 + k * 110, s=.98, yaw=-24, cy=22)
        d.polygon([(170, 4), (190, 4), (180, 17)], fill=rgb("amber") + (255,), outline=rgb("ink") + (255,))
    elif i == 4:    # a blow
        put(im, person("ember", pose="strike", t=.7, hi=True, mood="bold"), 110, s=1.9, yaw=60)
        put(im, beast(en.snail), 250, s=1.1, yaw=-24, cy=22)
        for k in range(3):
            d.arc([150 + k * 6, 26 + k * 5, 212 + k * 6, 92 + k * 4], 280, 60, fill=rgb("cream") + (255,), width=3 - k)
    elif i == 5:    # machines protect their riders
        put(im, varnek(0, sway=0, arm=.9), 104, s=1.42, yaw=50, cy=26)
        put(im, beast(en.crane, 0, .6, ("amber", "red", "iron")), 256, s=1.2, yaw=-34, cy=26)
    elif i == 6:    # states
        for k, (f, c) in enumerate(ic.STATES[:16]):
            icon(im, f, c, 42 + k % 8 * 40, 28 + k // 8 * 42, 1)
    elif i == 7:    # one state and another make a third thing
        icon(im, ic.drop, ("soot", "i"), 70, 52)
        d.rectangle([112, 50, 128, 54], fill=rgb("cream") + (255,))
        d.rectangle([118, 44, 122, 60], fill=rgb("cream") + (255,))
        icon(im, ic.flame, ("orange", "glow"), 170, 52)
        arrow(im, 222, 52)
        icon(im, ic.fist, ("orange", "glow"), 282, 52, 3, False)
    elif i == 8:    # equipment
        put(im, person("ebb", hi=True), 70, s=2.1)
        for k, (f, c) in enumerate(((ic.hook, ("slate", "brass")), (ic.coat, ("straw", "bark")), (ic.ring(0), ("brass", "teal")))):
            icon(im, f, c, 170 + k * 56, 50)
    elif i == 9:    # bounties
        put(im, relic("board"), 70, s=2.3, yaw=10, cy=12)
        arrow(im, 130, 54)
        put(im, beast(en.boar, 0, 0, ("umber", "bone", "rose")), 200, s=1.1, yaw=-24, cy=22)
        arrow(im, 264, 54)
        icon(im, ic.coin, ("amber", "copper"), 312, 52, 2)
    elif i == 10:   # the terminal fills machines up
        put(im, relic("terminal"), 110, s=2.2, yaw=0, cy=16)
        put(im, varnek(2, sway=0), 240, s=1.42, yaw=-20, cy=26)
        im = glowing(im, [(110, 62, 50)])
    else:           # parts for machines
        put(im, varnek(1, sway=0), 74, s=1.42, yaw=25, cy=26)
        for k, (f, c) in enumerate(((ic.cannon, ("iron", "brass")), (ic.core(1), ("copper", "glow")), (ic.cpu(0), ("teal", "glow")), (ic.vuzo(0), ("slate", "glow")))):
            icon(im, f, c, 168 + k * 48, 50)
    m = Image.new("L", (W, H))
    ImageDraw.Draw(m).rounded_rectangle([0, 0, W - 1, H - 1], 7, fill=255)
    out = Image.new("RGBA", (W, H))
    out.paste(im, (0, 0), m)
    d = ImageDraw.Draw(out)
    for k, c in ((0, "ink"), (1, "c8693f"), (2, "ink")):
        d.rounded_rectangle([k, k, W - 1 - k, H - 1 - k], 7 - k, outline=rgb(c) + (255,))
    names = ["01_field", "02_menu", "03_status", "12_btl_3", "04_btl_1", "05_btl_2", "06_buff", "07_combo", "08_equip", "09_bounty", "10_supply", "11_remodel"]
    save(up(out), os.path.join(OUT, "help_%s.png" % names[i]))


if __name__ == "__main__":
    with Pool() as p:
        p.map(page, range(12), chunksize=1)
