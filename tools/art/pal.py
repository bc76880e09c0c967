"""The game's palette and small colour and picture helpers."""
from PIL import Image

PAL = {
    "ink": "1b1426", "night": "2b2140", "dusk": "45315c", "plum": "6b3f6b",
    "brick": "7d2f35", "terracotta": "b34a3a", "clay": "d9703f", "apricot": "f09a4e",
    "amber": "f7bf5e", "straw": "fbe08a", "cream": "f6f6df", "sand": "e5c690",
    "dun": "b98f62", "umber": "86603f", "bark": "5a3d33", "soot": "38262b",
    "deep": "14343f", "lagoon": "1f5a62", "patina": "3a8c82", "verdigris": "6fbf9f",
    "foam": "b9e6c4", "tide": "2d4a7c", "wave": "4a7db5", "sky": "86b8d8",
    "kelp": "3f5a34", "moss": "6f8a3c", "sprout": "a9b84f", "shell": "f2b8a0",
    "coral": "e8776b", "rose": "b8507a", "slate": "5d5f74", "pebble": "9a97a0",
}


def rgb(c):
    """A palette name, a hex string or a triple as a triple."""
    if isinstance(c, (tuple, list)):
        return tuple(int(v) for v in c[:3])
    h = PAL.get(c, c)
    return tuple(int(h[i:i + 2], 16) for i in (0, 2, 4))


def rgba(c, a=255):
    return rgb(c) + (int(a),)


def mix(a, b, t):
    a, b = rgb(a), rgb(b)
    return tuple(int(round(x + (y - x) * t)) for x, y in zip(a, b))


def up(im, n=3):
    return im.resize((im.width * n, im.height * n), Image.NEAREST)


def save(im, path):
    """Write a PNG, with a colour table when the picture has few colours."""
    import os
    import numpy as np
    os.makedirs(os.path.dirname(path) or ".", exist_ok=True)
    im = im.convert("RGBA")
    cols = im.getcolors(256)
    if cols:
        table = [c for _, c in cols]
        a = np.asarray(im).astype(np.uint32)
        key = (a[..., 0] << 24) | (a[..., 1] << 16) | (a[..., 2] << 8) | a[..., 3]
        keys = np.array([(r << 24) | (g << 16) | (b << 8) | al for r, g, b, al in table], np.uint32)
        order = np.argsort(keys)
        idx = order[np.searchsorted(keys[order], key)].astype(np.uint8)
        p = Image.fromarray(idx, "P")
        p.putpalette([v for c in table for v in c[:3]])
        if any(c[3] < 255 for c in table):
            p.save(path, optimize=True, transparency=bytes(c[3] for c in table))
        else:
            p.save(path, optimize=True)
    else:
        im.save(path, optimize=True)
