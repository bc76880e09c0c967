"""Tells the map editor, and the game, what the tiles of a sheet are."""
import os
from xml.sax.saxutils import quoteattr
from PIL import Image

N, COLUMNS = 24, 8
KINDS = {"free": "", "step": "", "block": "block", "wall": "wall", "over": "overlay"}


def filled(im, tile):
    """How much of a tile isn't transparent."""
    x, y = tile % COLUMNS * N, tile // COLUMNS * N
    return sum(a > 128 for a in im.crop((x, y, x + N, y + N)).getchannel("A").getdata()) / N / N


def pieces(first):
    """The sixteen pieces of a cover by their corners: 1 upper left, 2 upper right, 4 and 8 below."""
    return [first + i // 4 * COLUMNS + i % 4 for i in range(16)]


def kinds(im, notes):
    out = {0: "block"}  # nothing to see: for places that can't be entered
    for first, wide, high, name, kind in notes:
        for y in range(high):
            for x in range(wide):
                tile = first + y * COLUMNS + x
                if not kind.startswith("solid"):
                    out[tile] = KINDS[kind]
                elif kind == "solid 0":
                    out[tile] = ""
                elif y >= high - int(kind.split()[1]):
                    out[tile] = "block" if filled(im, tile) > .3 else ""
                else:
                    out[tile] = "overlay"
    return out


def write(folder, name, notes):
    """notes: (first tile, wide, high, name, kind)"""
    im = Image.open(os.path.join(folder, name + ".png")).convert("RGBA")
    covers = [n for n in notes if (n[1], n[2]) == (4, 4) and n[4] in ("free", "block", "step")]
    things = {n[0]: n for n in notes if n[4].startswith("solid")}
    moving = [n[0] for n in notes if n[3].startswith("moving")]
    kind = kinds(im, notes)
    out = ['<?xml version="1.0" encoding="UTF-8"?>',
           '<tileset version="1.10" name="%s" tilewidth="%d" tileheight="%d" tilecount="%d" columns="%d">'
           % (name, N, N, im.width * im.height // N // N, COLUMNS),
           ' <image source="%s.png" width="%d" height="%d"/>' % (name, im.width, im.height)]
    for tile in sorted(set(t for t in kind if kind[t]) | set(things) | set(moving)):
        inner = []
        if tile in things:
            _, wide, high, thing, _ = things[tile]
            inner = ["  <properties>"] + ['   <property name="%s" value=%s/>' % (k, quoteattr(str(v))) for k, v in
                                          (("high", high), ("thing", thing), ("wide", wide))] + ["  </properties>"]
        if tile in moving:
            inner += ["  <animation>"] + ['   <frame tileid="%d" duration="400"/>' % t for t in (tile, tile + 1)] + ["  </animation>"]
        head = ' <tile id="%d"%s' % (tile, ' type="%s"' % kind[tile] if kind.get(tile) else "")
        out += [head + ">"] + inner + [" </tile>"] if inner else [head + "/>"]
    out.append(" <wangsets>")
    for first, _, _, cover, _ in covers:
        tiles = pieces(first)
        out += ['  <wangset name=%s type="corner" tile="%d">' % (quoteattr(cover), tiles[15]),
                '   <wangcolor name=%s color="#f7bf5e" tile="%d" probability="1"/>' % (quoteattr(cover), tiles[15])]
        for i in range(1, 16):
            c = [i >> b & 1 for b in range(4)]
            out.append('   <wangtile tileid="%d" wangid="0,%d,0,%d,0,%d,0,%d"/>' % (tiles[i], c[1], c[3], c[2], c[0]))
        out.append("  </wangset>")
    out += [" </wangsets>", "</tileset>", ""]
    with open(os.path.join(folder, name + ".tsx"), "w") as f:
        f.write("\n".join(out))
