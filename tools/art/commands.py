#!/usr/bin/python3
"""Draws the buttons of a battle: the command plates with their signs, and the option bar."""
import os
from PIL import Image
import icons
from clay import Model, render
from models import RAMPS
from pal import rgba
from ui import U, new, put

OUT = os.path.join(U, "commands")


def cannon(a, b):
    m = Model().cap((-4.5, 0, -1), (4, 0, 3), 3.2, 2.3, a).cyl((5.4, 0, 3.7), 2.9, 1.1, "brass", rot_=(0, 65, 0))
    return m.tor((-1.6, -3.4, -3.2), 3, 1, b, rot_=(90, 0, 0)).ell((-1.6, -3.6, -3.2), 1.3, "brass")


SIGNS = {
    "attack": (icons.cutlass, "sky", "brass"), "guard": (icons.shield, "blue", "cream"),
    "item": (icons.bottle, "moss", "cream"), "ride": (icons.machine, "teal", "copper"),
    "main": (cannon, "slate", "copper"), "sub": (icons.gatling, "sky", "brass"),
    "skill": (icons.star, "amber", "red"), "special": (icons.rocket, "cream", "red"),
}


def porthole(size, rim, light, shade, glass, gleam, rivet=None):
    """A round window of a ship, lit from the upper left."""
    im, d = new(size, size)
    e, w = size - 1, 4 if rivet else 3
    d.ellipse([0, 0, e, e], fill=rgba("ink"))
    d.ellipse([1, 1, e - 1, e - 1], fill=rgba(rim))
    d.arc([1, 1, e - 1, e - 1], 170, 290, fill=rgba(light))
    d.arc([1, 1, e - 1, e - 1], 0, 120, fill=rgba(shade), width=2)
    d.ellipse([w, w, e - w, e - w], fill=rgba("ink"))
    d.ellipse([w + 1, w + 1, e - w - 1, e - w - 1], fill=rgba(glass))
    d.arc([w + 2, w + 2, e - w - 2, e - w - 2], 190, 260, fill=rgba(gleam))
    if rivet:
        m = size // 2 - 1
        for x, y in ((m, 2), (2, m), (e - 3, m), (m, e - 3)):
            d.rectangle([x, y, x + 1, y + 1], fill=rgba(rivet))
    return im


def commands():
    put(porthole(40, "c8693f", "amber", "brick", "night", "dusk", "amber"), "plate", OUT)
    put(porthole(40, "amber", "cream", "clay", "plum", "rose", "cream"), "plate_lit_0", OUT)
    put(porthole(40, "straw", "cream", "apricot", "plum", "coral", "cream"), "plate_lit_1", OUT)
    for name, (shape, a, b) in SIGNS.items():
        put(render(shape(a, b), 28, 28, RAMPS, yaw=0, pitch=14, scale=1.4, ss=4, shadow=False, inner=1.0, light=(-.6, -.6, .7)), name, OUT)
    im, d = new(28, 28)
    for colour, width in (("ink", 7), ("coral", 3)):
        d.line([(4, 4), (23, 23)], fill=rgba(colour), width=width)
        d.line([(23, 4), (4, 23)], fill=rgba(colour), width=width)
    put(im, "cross", OUT)


def option(name, draw, on=False):
    im = porthole(32, *(("amber", "cream", "clay", "terracotta", "apricot") if on else ("patina", "foam", "deep", "night", "dusk")))
    sign, d = new(32, 32)
    draw(d)
    shadow = Image.new("RGBA", sign.size)
    shadow.paste(rgba("ink"), (0, 1), sign)
    im.alpha_composite(shadow)
    im.alpha_composite(sign)
    put(im, name, OUT)


def options():
    def arrows(count):
        def draw(d):
            w = (10, 8, 6)[count - 1]
            for i in range(count):
                x = 17 - w * count // 2 + i * w
                d.polygon([(x, 10), (x + w - 1, 15), (x, 20)], fill=rgba("cream"))
        return draw

    def turning(d):
        d.arc([9, 9, 22, 22], 200, 330, fill=rgba("cream"), width=2)
        d.arc([9, 9, 22, 22], 20, 150, fill=rgba("cream"), width=2)
        d.polygon([(18, 14), (24, 14), (24, 8)], fill=rgba("cream"))
        d.polygon([(13, 17), (7, 17), (7, 23)], fill=rgba("cream"))

    def runner(d):
        d.ellipse([17, 7, 20, 10], fill=rgba("cream"))
        for limb in ([(17, 12), (15, 17)], [(15, 17), (19, 19), (18, 23)], [(15, 17), (13, 21), (9, 21)],
                     [(17, 12), (19, 15), (23, 15)], [(17, 12), (13, 11), (10, 14)]):
            d.line(limb, fill=rgba("cream"), width=2)

    for step in range(3):
        option("speed_%d" % step, arrows(step + 1), step > 0)
    option("auto_off", turning)
    option("auto_on", turning, True)
    option("escape", runner)


if __name__ == "__main__":
    commands(), options()
