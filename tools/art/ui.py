#!/usr/bin/python3
"""Draws the interface skin: panels, buttons, gauges and marks, three screen pixels to the art pixel."""
import math
import os
import numpy as np
from PIL import Image, ImageDraw
from clay import Model, render
from models import RAMPS, bolla
from pal import rgb, rgba, mix, up, save
from logo import caption, rim

ROOT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "resources")
U = os.path.join(ROOT, "ui")


def new(w, h):
    im = Image.new("RGBA", (w, h))
    return im, ImageDraw.Draw(im)


def put(im, name, folder=U):
    save(up(im), os.path.join(folder, name + ".png"))


def plate(w, h, fill, edge, light, dark, cut=3, inner=None, alpha=255, rivet=None, grain=0):
    """A plate with clipped corners, a lit upper and a shaded lower rim."""
    im, d = new(w, h)

    def shape(i, col):
        c = max(cut - i, 0)
        x0, y0, x1, y1 = i, i, w - 1 - i, h - 1 - i
        d.polygon([(x0 + c, y0), (x1 - c, y0), (x1, y0 + c), (x1, y1 - c), (x1 - c, y1), (x0 + c, y1), (x0, y1 - c), (x0, y0 + c)], fill=col)
    shape(0, rgba("ink"))
    shape(1, rgba(edge))
    c = max(cut - 1, 0)
    d.line([(1 + c, 1), (w - 2 - c, 1)], fill=rgba(light))
    d.line([(1, 1 + c), (1, h - 2 - c)], fill=rgba(light))
    d.line([(1 + c, h - 2), (w - 2 - c, h - 2)], fill=rgba(dark))
    d.line([(w - 2, 1 + c), (w - 2, h - 2 - c)], fill=rgba(dark))
    shape(3, rgba("ink"))
    shape(4, rgba(fill, alpha))
    if inner:
        c = max(cut - 4, 0)
        d.line([(4 + c, 4), (w - 5 - c, 4)], fill=rgba(inner, alpha))
    if rivet:
        for x in (4, w - 6):
            for y in (4, h - 6):
                d.rectangle([x, y, x + 1, y + 1], fill=rgba(rivet))
                d.point((x, y), fill=rgba("cream"))
    return im


def panels():
    put(plate(32, 32, "2b2140", "c8693f", "f7bf5e", "7d2f35", 4, "3d2f5a", 242, "amber"), "window")
    put(plate(32, 32, "1b1426", "45315c", "6b3f6b", "2b2140", 4, "2b2140", 232), "window_dark")
    put(plate(32, 32, "2b2140", "3a8c82", "b9e6c4", "14343f", 4, "3d2f5a", 250, "verdigris"), "dialog")
    im, d = new(24, 16)          # list rows: a groove of clay, lit when chosen
    d.rectangle([1, 0, 22, 15], fill=rgba("45315c", 150))
    d.rectangle([0, 1, 23, 14], fill=rgba("45315c", 150))
    d.line([(1, 15), (22, 15)], fill=rgba("1b1426", 200))
    d.line([(1, 0), (22, 0)], fill=rgba("6b3f6b", 200))
    put(im, "row")
    im, d = new(24, 16)
    for y in range(16):
        d.line([(1 if y in (0, 15) else 0, y), (22 if y in (0, 15) else 23, y)], fill=(*mix("b34a3a", "7d2f35", y / 15), 255))
    d.line([(1, 0), (22, 0)], fill=rgba("f09a4e"))
    d.line([(1, 15), (22, 15)], fill=rgba("38262b"))
    d.rectangle([0, 1, 1, 14], fill=rgba("amber"))
    put(im, "row_selected")
    for n, f, l, e in (("tab", "45315c", "6b3f6b", "2b2140"), ("tab_selected", "a8432f", "f7bf5e", "5e2128")):
        im, d = new(28, 18)
        d.polygon([(4, 0), (23, 0), (27, 4), (27, 17), (0, 17), (0, 4)], fill=rgba("ink"))
        d.polygon([(4, 1), (23, 1), (26, 4), (26, 17), (1, 17), (1, 4)], fill=rgba(f))
        d.line([(4, 1), (23, 1)], fill=rgba(l))
        d.line([(1, 4), (1, 17)], fill=rgba(l))
        d.line([(26, 5), (26, 17)], fill=rgba(e))
        put(im, n)
    im, d = new(48, 30)          # header bar: planks with a brass foot
    for y in range(27):
        d.line([(0, y), (47, y)], fill=(*mix("3a2b4e", "2b2140", y / 26), 250))
    d.line([(0, 0), (47, 0)], fill=rgba("6b3f6b"))
    for y, c in ((25, "ink"), (26, "f7bf5e"), (27, "c8693f"), (28, "7d2f35"), (29, "ink")):
        d.line([(0, y), (47, y)], fill=rgba(c))
    put(im, "header")
    im, d = new(48, 20)          # footer for key hints
    d.rectangle([0, 0, 47, 19], fill=rgba("ink", 215))
    d.line([(0, 0), (47, 0)], fill=rgba("c8693f"))
    put(im, "footer")
    im, d = new(64, 30)          # name banner of a map, soft at both ends
    for x in range(64):
        a = min(1, min(x, 63 - x) / 18)
        a = round(a * 6) / 6
        d.line([(x, 2), (x, 27)], fill=rgba("ink", 205 * a))
        d.point((x, 2), fill=rgba("amber", 255 * a))
        d.point((x, 27), fill=rgba("amber", 255 * a))
    put(im, "banner")
    im, d = new(16, 16)
    d.rectangle([0, 0, 15, 15], fill=rgba("ink", 150))
    put(im, "filter")


def buttons():
    for n, f, l, e, fl in (("button", "a8432f", "f7bf5e", "5e2128", "b9553a"), ("button_blue", "3a8c82", "b9e6c4", "14343f", "4fa394"),
                           ("button_dark", "45315c", "94608a", "1b1426", "563d70")):
        im, d = new(32, 22)
        d.rounded_rectangle([0, 1, 31, 21], 5, fill=rgba("ink"))
        d.rounded_rectangle([1, 2, 30, 20], 4, fill=rgba(e))
        d.rounded_rectangle([1, 1, 30, 17], 4, fill=rgba(f))
        d.rounded_rectangle([2, 2, 29, 9], 3, fill=rgba(fl))
        d.line([(5, 1), (26, 1)], fill=rgba(l))
        d.line([(1, 5), (1, 12)], fill=rgba(l))
        d.rounded_rectangle([0, 0, 31, 21], 5, outline=rgba("ink"))
        put(im, n)
    im, d = new(30, 30)
    d.ellipse([0, 0, 29, 29], fill=rgba("ink"))
    d.ellipse([1, 1, 28, 28], fill=rgba("7d2f35"))
    d.ellipse([1, 1, 28, 26], fill=rgba("c8693f"))
    d.arc([1, 1, 28, 26], 180, 300, fill=rgba("f7bf5e"))
    bare = im.copy()
    for o, c in ((1, "7d2f35"), (0, "cream")):
        d.polygon([(7, 14 + o), (14, 7 + o), (14, 11 + o), (22, 11 + o), (22, 17 + o), (14, 17 + o), (14, 21 + o)], fill=rgba(c))
    put(im, "button_back")
    b = bare.copy()
    d = ImageDraw.Draw(b)
    for i in range(3):
        d.rectangle([8, 8 + i * 5, 21, 10 + i * 5], fill=rgba("cream"))
    put(b, "button_menu")
    b = bare
    d = ImageDraw.Draw(b)
    d.ellipse([8, 6, 18, 16], outline=rgba("cream"), width=2)
    d.line([(17, 16), (22, 21)], fill=rgba("cream"), width=3)
    put(b, "button_check")
    # frame that glows round the focused element
    im, d = new(24, 24)
    for i, c in enumerate(("e5873f", "fbe08a", "e5873f")):
        for k in range(4):
            q = Image.new("RGBA", (24, 24))
            ImageDraw.Draw(q).line([(i, 8), (i, 2 + (i == 0)), (2 + (i == 0), i), (8, i)] if i else [(0, 8), (0, 3), (3, 0), (8, 0)], fill=rgba(c))
            im.alpha_composite(q.rotate(90 * k))
    put(im, "focus")


def hand_cursor():
    """A lantern on a hook points at the chosen row."""
    m = Model()
    m.chain([(-9, 0, 6), (-3, 0, 8), (4, 0, 6), (6, 0, 2)], 1.3, .9, "brass", gloss=1)
    m.cyl((6, 0, -3), 3.1, 2.6, "glow", rnd=.5)
    m.cyl((6, 0, .4), 3.7, .5, "copper", rnd=.5)
    m.cyl((6, 0, -6.3), 3.7, .4, "copper", rnd=.5)
    put(render(m, 30, 26, RAMPS, pitch=10, scale=1.05, ss=3), "cursor")
    sheet = Image.new("RGBA", (4 * 18, 18))   # arrow that nods over a target
    for i in range(4):
        d = ImageDraw.Draw(sheet)
        o = (0, 1, 2, 1)[i]
        x = i * 18
        d.polygon([(x + 2, 2 + o), (x + 15, 2 + o), (x + 15, 6 + o), (x + 9, 14 + o), (x + 8, 14 + o), (x + 2, 6 + o)], fill=rgba("ink"))
        d.polygon([(x + 3, 3 + o), (x + 14, 3 + o), (x + 14, 5 + o), (x + 8, 12 + o), (x + 3, 5 + o)], fill=rgba("amber"))
        d.line([(x + 3, 3 + o), (x + 14, 3 + o)], fill=rgba("cream"))
    put(sheet, "cursor_target")


def bars():
    im, d = new(10, 24)
    d.rounded_rectangle([2, 0, 7, 23], 2, fill=rgba("ink", 220))
    d.line([(3, 3), (3, 20)], fill=rgba("45315c"))
    put(im, "scroll_track")
    im, d = new(10, 24)
    d.rounded_rectangle([0, 0, 9, 23], 3, fill=rgba("ink"))
    d.rounded_rectangle([1, 1, 8, 22], 2, fill=rgba("c8693f"))
    d.line([(2, 2), (2, 21)], fill=rgba("f7bf5e"))
    put(im, "scroll_handle")
    im, d = new(24, 12)
    d.rounded_rectangle([0, 2, 23, 9], 3, fill=rgba("ink"))
    d.rounded_rectangle([1, 3, 22, 8], 2, fill=rgba("2b2140"))
    put(im, "slider_track")
    im, d = new(24, 12)
    d.rounded_rectangle([1, 3, 22, 8], 2, fill=rgba("3a8c82"))
    d.line([(3, 4), (20, 4)], fill=rgba("b9e6c4"))
    put(im, "slider_fill")
    m = Model().ell((0, 0, 0), (6, 4, 6), "amber", gloss=2)
    m.tor((0, -1, 0), 5.2, 1.2, "copper", rot_=(90, 0, 0))
    put(render(m, 18, 18, RAMPS, pitch=0, ss=3), "slider_knob")
    G = dict(hp=("moss", "a9b84f", "dcdc7c", "3f5a34"), hp_low=("coral", "e8776b", "f7a78a", "7d2f35"), bp=("x", "4a7db5", "86b8d8", "2d4a7c"),
             sp=("x", "f0a848", "fbe08a", "a5632c"), exp=("x", "94608a", "d3c3dc", "45315c"), loading=("x", "e5873f", "fbe08a", "7d2f35"),
             broken=("x", "6a6c82", "9a97a0", "45475c"))
    for k, (_, a, b, c) in G.items():
        im, d = new(12, 6 if k != "loading" else 8)
        h = im.height
        d.rectangle([0, 0, 11, h - 1], fill=rgba(a))
        d.line([(0, 0), (11, 0)], fill=rgba(b))
        d.line([(0, h - 1), (11, h - 1)], fill=rgba(c))
        for x in range(0, 12, 4):
            d.point((x + 1, 2), fill=rgba(b))
        put(im, "gauge_" + k)
    im, d = new(30, 12)
    d.rounded_rectangle([0, 0, 29, 11], 3, fill=rgba("ink"))
    d.rounded_rectangle([1, 1, 28, 10], 2, fill=rgba("cf9d42"))
    d.line([(3, 1), (26, 1)], fill=rgba("fbe08a"))
    d.line([(3, 10), (26, 10)], fill=rgba("5a3d2a"))
    d.rectangle([3, 3, 26, 8], fill=rgba("1b1426"))
    put(im, "gauge_frame")
    im, d = new(40, 16)
    d.rounded_rectangle([0, 0, 39, 15], 5, fill=rgba("ink"))
    d.rounded_rectangle([1, 1, 38, 14], 4, fill=rgba("c8693f"))
    d.line([(5, 1), (34, 1)], fill=rgba("f7bf5e"))
    d.rectangle([4, 4, 35, 11], fill=rgba("1b1426"))
    put(im, "gauge_loading_frame")


def marks():
    for n, c, col in (("check_empty", None, None), ("check_red", "e8776b", "7d2f35"), ("check_yellow", "fbe08a", "a5632c")):
        im, d = new(16, 16)
        d.rounded_rectangle([0, 0, 15, 15], 3, fill=rgba("ink"))
        d.rounded_rectangle([1, 1, 14, 14], 2, fill=rgba("94608a"))
        d.rectangle([3, 3, 12, 12], fill=rgba("2b2140"))
        if c:
            d.line([(4, 8), (6, 11), (12, 3)], fill=rgba(col), width=3)
            d.line([(4, 7), (6, 10), (12, 2)], fill=rgba(c), width=2)
        put(im, n)
    for n, r in (("arrow_right", 0), ("arrow_up", 90), ("arrow_left", 180), ("arrow_down", 270)):
        im, d = new(14, 14)
        d.polygon([(3, 0), (11, 6), (11, 7), (3, 13)], fill=rgba("ink"))
        d.polygon([(4, 2), (9, 6), (9, 7), (4, 11)], fill=rgba("amber"))
        put(im.rotate(r), n)
    pair, _ = new(28, 14)   # a number rises, a number falls
    for x, r, c in ((0, 90, "verdigris"), (14, 270, "sky")):
        im, d = new(14, 14)
        d.polygon([(3, 0), (11, 6), (11, 7), (3, 13)], fill=rgba("ink"))
        d.polygon([(4, 2), (9, 6), (9, 7), (4, 11)], fill=rgba(c))
        pair.paste(im.rotate(r), (x, 0))
    put(pair, "arrow_pair")
    im, d = new(20, 9)
    d.rounded_rectangle([0, 0, 19, 8], 3, fill=rgba("ink"))
    d.rounded_rectangle([1, 1, 18, 7], 2, fill=rgba("e8776b"))
    for x, s in ((3, "N"), (8, "E"), (12, "W")):
        G = {"N": ["101", "111", "111", "101", "101"], "E": ["111", "100", "110", "100", "111"], "W": ["10001", "10101", "10101", "01010", "01010"]}[s]
        for yy, r in enumerate(G):
            for xx, v in enumerate(r):
                if v == "1":
                    d.point((x + xx, 2 + yy), fill=rgba("cream"))
    put(im, "new")
    # cleared and autosave badges for the save rows
    im, d = new(20, 20)
    pts = []
    for i in range(10):
        a, r = i * math.pi / 5 - math.pi / 2, 9 if i % 2 == 0 else 4.5
        pts.append((10 + math.cos(a) * r, 10 + math.sin(a) * r))
    d.polygon(pts, fill=rgba("amber"), outline=rgba("ink"))
    d.line([(10, 3), (8, 8)], fill=rgba("cream"))
    put(im, "badge_clear")
    im, d = new(20, 20)
    d.arc([3, 3, 16, 16], 300, 210, fill=rgba("ink"), width=5)
    d.arc([4, 4, 15, 15], 300, 210, fill=rgba("verdigris"), width=3)
    d.polygon([(12, 0), (19, 5), (12, 9)], fill=rgba("verdigris"), outline=rgba("ink"))
    put(im, "badge_auto")
    im, d = new(12, 12)
    d.ellipse([0, 0, 11, 11], fill=rgba("ink"))
    d.ellipse([1, 1, 10, 10], fill=rgba("sand"))
    d.line([(5, 3), (5, 6), (8, 6)], fill=rgba("dusk"))
    put(im, "clock")


def balloons():
    """Speech balloons. They hang in the world: one pixel each, like map art."""
    def put_small(im, name):
        save(im, os.path.join(U, name + ".png"))

    def tail(im, d, edge, tip, fill="cream", lip="efe6c4"):
        # Its first rows lie over the window and open its lower edge.
        (x0, x1), (tx, ty) = edge, tip
        for y in range(ty + 1):
            t = max(0.0, (y - 2) / (ty - 2))
            a, b = round(x0 + (tx - x0) * t), round(x1 + (tx - x1) * t)
            d.line([(a, y), (b, y)], fill=rgba("ink"))
            if b - a > 1:
                d.line([(a + 1, y), (b - 1, y)], fill=rgba(fill if y < 4 else lip))

    im, d = new(22, 20)
    d.rounded_rectangle([0, 0, 21, 19], 6, fill=rgba("ink"))
    d.rounded_rectangle([1, 1, 20, 18], 5, fill=rgba("e5d9b4"))
    d.rounded_rectangle([1, 1, 20, 16], 5, fill=rgba("cream"))
    put_small(im, "balloon")

    # A shout: five pixels of spikes around the words, whose middle pieces repeat.
    c, m = 12, 10
    w = 2 * c + m
    im, d = new(w, w)
    half = [(8, 5), (c, 5), (c + 4, 0), (c + 6, 4), (c + 8, 2), (c + m, 5), (w - 9, 5)]
    top = [(2, 2)] + half
    d.polygon([q for k in range(4) for q in ((x, y) if k == 0 else (w - 1 - y, x) if k == 1 else (w - 1 - x, w - 1 - y) if k == 2 else (y, w - 1 - x) for x, y in top)],
              fill=rgba("cream"))
    for colour in ("ink", "terracotta"):
        p = np.pad(np.asarray(im), ((1, 1), (1, 1), (0, 0)))
        a = (p[..., 3] > 0) & (p[..., 2] > 200)          # what is still cream
        inner = a[:-2, 1:-1] & a[2:, 1:-1] & a[1:-1, :-2] & a[1:-1, 2:]
        px = im.load()
        for y in range(w):
            for x in range(w):
                if a[y + 1, x + 1] and not inner[y, x]:
                    px[x, y] = rgba(colour)
    put_small(im, "balloon_shout")

    im, d = new(12, 14)
    tail(im, d, (2, 10), (0, 13))
    put_small(im, "balloon_tail")
    im, d = new(11, 14)
    tail(im, d, (1, 9), (5, 13))
    put_small(im, "balloon_tail_center")
    for name, xs in (("balloon_thought", (3, 1, 0)), ("balloon_thought_center", (2, 4, 4))):
        im, d = new(11, 16)
        for x, (y, w, h) in zip(xs, ((3, 8, 6), (9, 5, 4), (13, 3, 3))):
            d.rounded_rectangle([x, y, x + w - 1, y + h - 1], 2 if w > 4 else 1, fill=rgba("cream"), outline=rgba("ink"))
        put_small(im, name)
    im, d = new(9, 6)
    d.polygon([(0, 0), (8, 0), (4, 5)], fill=rgba("terracotta"), outline=rgba("ink"))
    d.line([(2, 1), (6, 1)], fill=rgba("apricot"))
    put_small(im, "balloon_wait")


def taps():
    """What a finger leaves on the screen: a ring, and the trail of a movement."""
    im, d = new(24, 24)
    d.ellipse([1, 1, 22, 22], outline=rgba("f7bf5e", 120), width=3)
    d.ellipse([2, 2, 21, 21], outline=rgba("amber"), width=1)
    put(im, "tap_ring")
    im, d = new(14, 14)
    d.ellipse([0, 0, 13, 13], fill=rgba("f7bf5e", 70))
    d.ellipse([3, 3, 10, 10], fill=rgba("straw", 190))
    put(im, "tap_trail")


def talk():
    G = {"talk": ["..........", ".11.11.11.", ".11.11.11.", ".........."],
         "question": [".1111.", "11..11", "....11", "...11.", "..11..", "......", "..11.."], "exclamation": ["11", "11", "11", "11", "11", "..", "11"],
         "hand": ["..11....", "..11....", "..1111..", "1.111111", "11111111", ".1111111", "..11111."], "heart": [".11.11.", "1111111", "1111111", ".11111.", "..111..", "...1..."],
         "sweat": ["...1...", "..11...", "..111..", ".1111..", ".11111.", "..111.."], "note": ["..1111", "..1..1", "..1..1", "..1..1", "111111", "1111.1", ".....1"][:6],
         "sleep": ["11111", "...1.", "..1..", ".1...", "11111"]}
    C = {"talk": "45315c", "question": "3a8c82", "exclamation": "b34a3a", "hand": "c8693f", "heart": "b8507a", "sweat": "4a7db5", "note": "6f8a3c", "sleep": "5d5f74"}
    for n, g in G.items():
        im, d = new(22, 24)
        d.rounded_rectangle([0, 0, 21, 18], 6, fill=rgba("ink"))
        d.polygon([(7, 18), (14, 18), (10, 23)], fill=rgba("ink"))
        d.rounded_rectangle([1, 1, 20, 17], 5, fill=rgba("cream"))
        d.polygon([(9, 17), (12, 17), (10, 21)], fill=rgba("cream"))
        ox, oy = 11 - (len(g[0]) + 1) // 2, 9 - len(g) // 2
        for y, r in enumerate(g):
            for x, v in enumerate(r):
                if v == "1":
                    d.point((ox + x, oy + y), fill=rgba(C[n]))
        put(im, "touch_" + n)
    sh = Image.new("RGBA", (8 * 24, 24))         # ring where a finger lands
    d = ImageDraw.Draw(sh)
    for i in range(8):
        r, a = 2 + i * 1.35, 255 - i * 30
        d.ellipse([i * 24 + 12 - r, 12 - r, i * 24 + 11 + r, 11 + r], outline=rgba("amber" if i < 5 else "apricot", a), width=2 if i < 4 else 1)
    put(sh, "tap")


def pad():
    im, d = new(90, 90)
    d.ellipse([0, 0, 89, 89], fill=rgba("ink", 110), outline=rgba("amber", 190), width=2)
    for k in range(4):
        q, e = new(90, 90)
        e.polygon([(45, 7), (52, 15), (38, 15)], fill=rgba("cream", 210))
        im.alpha_composite(q.rotate(90 * k))
    put(im, "pad_base")
    im, d = new(40, 40)
    d.ellipse([0, 0, 39, 39], fill=rgba("ink", 220))
    d.ellipse([2, 2, 37, 37], fill=rgba("c8693f", 230))
    d.ellipse([5, 4, 34, 30], fill=rgba("e5873f", 235))
    d.arc([4, 3, 35, 34], 190, 300, fill=rgba("straw"))
    put(im, "pad_lever")


def chips():
    """Fourteen steps of Bolla walking for the loading screen, and the saving snail."""
    art = Image.new("RGBA", (128 * 3, 12 * 3))
    for i in range(14):
        p = render(bolla(ph=i / 14), 27, 36, RAMPS, yaw=90, pitch=8, scale=.98, cy=17, ss=3)
        art.paste(p, (i * 27, 0))
    save(up(art, 4), os.path.join(U, "loading_chip.png"))      # 9/128 of the width to a cell
    art = Image.new("RGBA", (1024, 112))
    for i in range(9):
        m = Model()
        s = math.sin(i / 8 * math.pi)
        for k in range(20):
            a, r = k * .42 + i * .2, 9 - k * .4
            m.ell((math.cos(a) * r * .7 + 1, 1 - k * .25, 11 + math.sin(a) * r * .7), 1.5 + (20 - k) * .13, "amber" if k % 3 else "copper", lid=("s", k // 3))
        m.ell((1, -5, 11), 2.3, "glow")
        m.chain([(9 + s * 2, 0, 2), (0, 0, 1.8), (-8 - s * 3, 0, 2.2), (-11 - s * 3, 0, 6)], 2.2, 1.7, "patina", lid="b")
        for k in (0, 1):
            m.cap((-11 - s * 3, 0, 7), (-13 - s * 3 + k * 3, 0, 11), .6, .6, "patina", lid=("h", k))
            m.ell((-13 - s * 3 + k * 3, -.5, 11.4), 1.1, "glowt")
        p = render(m, 37, 37, RAMPS, pitch=6, scale=1.12, cx=-1, cy=9, ss=3)
        art.paste(up(p), (i * 112, 0))
    save(art, os.path.join(U, "saving.png"))


def minimap():
    """Marks on maps: cells of 32 in rows of eight."""
    names = ["player", "town", "cave", "ruin", "harbour", "ship", "tower", "kiln", "chest", "chest_rare", "shop_armour", "boss", "shop_weapon", "warp", "exit", "boat",
             "balloon", "varnek", "shop_item", "inn", "terminal", "workshop", "bounty", "quest", "person", "star", "question", "flag", "bridge", "stairs_up", "stairs_down", "fire"]
    im = Image.new("RGBA", (256, 128))
    A = {
        "player": "...2....|..222...|.22222..|2221222.|22.1.22.|2.....2.", "town": "...3....|..333...|.33333..|3333333.|.11111..|.11411..",
        "cave": "..111...|.11111..|1144411.|1444441.|1444441.|1444441.", "ruin": "1.1.1.1.|1111111.|.1.1.1..|.1.1.1..|.1.1.1..|1111111.",
        "harbour": "...1....|..1.1...|...1....|.11111..|1..1..1.|.11111..", "ship": "...1....|...11...|...111..|3333333.|.33333..|..333...",
        "tower": "..222...|..111...|..333...|..111...|..333...|.11111..", "kiln": "..1.....|..111...|.33333..|3322233.|3322233.|3333333.",
        "chest": "........|.55555..|5555555.|1112111.|5555555.|5555555.", "chest_rare": "........|.33333..|3333333.|2221222.|3333333.|3333333.",
        "varnek": "..666...|.66666..|6662666.|6.666.6.|..6.6...|.66.66..", "boat": "...1....|...11...|.6.1..6.|6666666.|.66666..|........",
        "balloon": ".3333...|333333..|333333..|.3333...|..11....|..55....", "warp": "..666...|.6...6..|6..1..6.|6.111.6.|.6...6..|..666...",
        "exit": "...1....|..11....|.111111.|.111111.|..11....|...1....", "boss": ".11111..|1311131.|1111111.|.11111..|.1.1.1..|........",
        "shop_weapon": "......1.|.....11.|....11..|5..11...|.511....|5.5.....", "shop_armour": "1.111.1.|1111111.|.11111..|.11111..|.11111..|.11111..",
        "shop_item": "..11....|..11....|.6666...|666666..|666666..|.6666...", "inn": "1.......|1.11111.|1333333.|1111111.|1.....1.|........",
        "terminal": "..666...|.62226..|.62226..|.62226..|.66666..|6666666.", "workshop": "1.1.....|111.....|.111....|...11...|....11..|.....1..",
        "bounty": "5555555.|5111115.|5131115.|5111115.|5555555.|..5.5...", "quest": "..22....|..22....|..22....|..22....|........|..22....",
        "person": "..444...|..444...|.66666..|.66666..|..666...|..6.6...", "star": "...2....|..222...|2222222.|.22222..|.22.22..|2.....2.",
        "question": ".1111...|11..11..|....11..|...11...|........|...11...", "flag": ".1333...|.13333..|.1333...|.1......|.1......|111.....",
        "bridge": "5.5.5.5.|5555555.|1111111.|.1...1..|........|........", "stairs_up": ".....11.|....111.|...1111.|..11111.|.111111.|1111111.",
        "stairs_down": "1.......|11......|111.....|1111....|11111...|111111..", "fire": "...3....|..33....|..323...|.32223..|.32223..|5.555.5."}
    C = {"1": "cream", "2": "amber", "3": "e5603f", "4": "shell", "5": "b98f62", "6": "6fbf9f"}
    for i, n in enumerate(names):
        c, d = new(10, 10)
        for y, r in enumerate(A[n].split("|")):
            for x, v in enumerate(r):
                if v in C:
                    d.point((x + 1, y + 2), fill=rgba(C[v]))
        c = rim(c, [("ink", 1)])
        im.paste(up(c), (i % 8 * 32 + 1, i // 8 * 32 + 1))
    save(im, os.path.join(U, "minimap_icons.png"))
    with open(os.path.join(U, "minimap_icons.tsv"), "w") as f:
        f.write("".join("%d\t%s\n" % v for v in enumerate(names)))
    im, d = new(24, 24)
    d.rounded_rectangle([0, 0, 23, 23], 4, outline=rgba("ink"))
    d.rounded_rectangle([1, 1, 22, 22], 3, outline=rgba("c8693f"))
    d.rounded_rectangle([2, 2, 21, 21], 2, outline=rgba("ink"))
    d.line([(4, 1), (19, 1)], fill=rgba("f7bf5e"))
    put(im, "minimap_frame")


def elements():
    """Normal, fever, water, iron, magnetic."""
    A = ["..1111..|.111111.|11122111|11222211|11222211|11122111|.111111.|..1111..", "...1....|..11....|..111.1.|.1121111|.1122211|11222211|11222211|.112211.",
         "...11...|...11...|..1121..|.112211.|.122221.|11222211|11222211|.111111.", "1111111.|12222211|.1222111|..12221.|..1221..|.122221.|12222221|11111111",
         "222..222|222..222|111..111|111..111|111..111|11111111|.111111.|..1111.."]
    C = [("9a97a0", "f6f6df"), ("d9703f", "fbe08a"), ("4a7db5", "b9e6c4"), ("5d5f74", "c4c3cc"), ("b34a3a", "f6f6df")]
    for i, (a, (c1, c2)) in enumerate(zip(A, C)):
        im, d = new(16, 16)
        d.ellipse([0, 0, 15, 15], fill=rgba("ink"))
        d.ellipse([1, 1, 14, 14], fill=(*mix(c1, "ink", .62), 255))
        for y, r in enumerate(a.split("|")):
            for x, v in enumerate(r):
                if v != ".":
                    d.point((x + 4, y + 4), fill=rgba(c1 if v == "1" else c2))
        put(im, "elem_%d_%s" % (i, ("normal", "fever", "water", "iron", "magnetic")[i]))


def labels():
    """The words that a battle shows in place of a number, or beside it."""
    put(caption("MISS", 16, "c4e2ea", "222a55"), "label_miss")
    put(caption("CRITICAL!", 16, "fbe08a", "7d2f35"), "label_critical")


def shadow():
    """Soft round shadows in three sizes."""
    for n, w, h in (("shadow_blob", 28, 13), ("shadow_wide", 48, 19), ("shadow_small", 16, 8)):
        yy, xx = np.mgrid[0:h, 0:w].astype(float)
        t = np.clip(1 - np.hypot((xx - w / 2 + .5) / (w / 2), (yy - h / 2 + .5) / (h / 2)), 0, 1) * 2.4
        a = np.zeros((h, w, 4), np.uint8)
        a[..., :3] = rgb("ink")
        a[..., 3] = (np.clip(np.round(np.clip(t, 0, 1) * 4) / 4, 0, 1) * 150).astype(np.uint8)
        save(Image.fromarray(a, "RGBA"), os.path.join(U, n + ".png"))


def fade():
    """Fades go pixel by pixel, in the order of a dither; bright ones are covered first."""
    n = np.array([[0]])
    for _ in range(3):
        n = np.block([[4 * n, 4 * n + 2], [4 * n + 3, 4 * n + 1]])
    save(Image.fromarray((n * 4).astype(np.uint8)), os.path.join(U, "fade_mask.png"))


if __name__ == "__main__":
    panels(), buttons(), hand_cursor(), bars(), marks(), talk(), balloons(), taps(), pad(), chips(), minimap(), elements(), labels(), shadow(), fade()
