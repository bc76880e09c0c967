"""Paints a plan: its ground with faces and shadows, the things on it, the light, and what moves."""
from dataclasses import dataclass

import numpy as np
from scipy import ndimage

import scenery
from diorama.grounds import grain, stones
from diorama.plan import noise
from diorama.shapes import CELL
from diorama.solid import SHADOW, bayer
from pal import rgb

FRAMES = 4
KNEE = 15     # what is lower than this hides nobody
FIGURE = 52   # the height of a rider


@dataclass
class Light:
    """Shares of red, green and blue."""
    shade: tuple = (.54, .48, .68)
    sun: tuple = (.58, .46, .10)
    clouds: float = .3   # how much of the sun is taken away in patches
    patch: int = 150     # their size
    lamps: float = .55
    ragged: int = 0      # by how many pixels of height the land's shadow falls short in places


@dataclass
class Sky:
    """What is seen in the ground called "far". Places are pixels."""
    horizon: int
    sun: tuple = None
    colours: str = "dusk 6b3f6b a84f68 coral apricot amber straw"
    clouds: str = "4b3260 6b3f6b 94506e c9655f f09a6e fbc884 ffe6ae"
    bed: str = "f0b070 dc9560 b8735a 8a5258"
    stars: int = 0


def shades(tone, colours, dither=.3):
    """Tones from 0 to 1 as colours."""
    table = np.float32(scenery.fine(colours.split()))
    return table[np.clip(tone * len(table) + bayer(tone.shape) * dither, 0, len(table) - 1).astype(np.int8)]


def banded(values, bands):
    return np.floor(values * bands + .5 + bayer(values.shape) * .45) / bands


def window(size, left, top, shape):
    """The slices of a picture and of a smaller one on it that overlap."""
    x0, y0 = min(max(left, 0), size[1]), min(max(top, 0), size[0])
    x1, y1 = max(min(left + shape[1], size[1]), x0), max(min(top + shape[0], size[0]), y0)
    return np.s_[y0:y1, x0:x1], np.s_[y0 - top:y1 - top, x0 - left:x1 - left] if x1 > x0 and y1 > y0 else np.s_[:y1 - y0, :x1 - x0]


class Land:
    """The bare ground: its colour and height at each pixel."""

    def __init__(self, plan, grounds, sky):
        self.plan, self.size = plan, plan.size
        self.grounds = [grounds.get(patch.ground) for patch in plan.patches]
        self.far = plan.of_patches(lambda patch: patch.ground == "far")
        self.water = self._where("mirror") > 0
        self._raise()
        self.water &= ~self.face
        self.colour = np.zeros((*self.size, 3), np.float32)
        self._drift = noise(self.size, 170, 90, plan.seed + 2)
        self._cover(grounds)
        self._faces()
        self._drifts()
        self._shores()
        if sky:
            self._vista(sky)

    def _where(self, quality):
        return np.array([getattr(ground, quality, 0) for ground in self.grounds])[self.plan.patch]

    def _raise(self):
        _, _, _, lot = stones(self.size, 48, 32)
        wanted = self.plan.of_patches(lambda patch: np.float32(patch.height)) + np.round((lot - .5) * 3) / 2 * self._where("crags")
        sunk, slope = self._where("sunk") > 0, self._where("slope") > 0
        steep = ~self.plan.of_patches(lambda patch: patch.walk) & ~sunk & ~self.far | slope
        height, self.owner = wanted.astype(np.float32), self.plan.patch.copy()
        for y in range(self.size[0] - 2, -1, -1):
            height[y] = np.where(steep[y], np.minimum(height[y], height[y + 1] + 1), height[y])
        for y in range(1, self.size[0]):
            bank = sunk[y] & (height[y - 1] - 1 > height[y])
            height[y, bank], self.owner[y, bank] = height[y - 1, bank] - 1, self.owner[y - 1, bank]
        self.height, self.face = height, (height != wanted) & ~slope

    def _tone(self, ground):
        return ground.pattern(self.size) + self._drift * (.2 if ground.mirror else .06)

    def _cover(self, grounds):
        for ground in {id(g): g for g in self.grounds if g}.values():
            here = np.array([g is ground for g in self.grounds])[self.plan.patch]
            self.colour[here] = shades(self._tone(ground), ground.colours)[here]
        y, x = np.indices(self.size)
        for name, on, distance, fray in self.plan.coats:
            ground = grounds[name]
            if hasattr(ground.pattern, "stone"):  # stones are there whole or not at all
                _, dx, dy, lot = stones(self.size, *ground.pattern.stone)
                middles = np.clip(np.round(y + dy), 0, self.size[0] - 1), np.clip(np.round(x + dx), 0, self.size[1] - 1)
                here = distance[middles[0].astype(int), middles[1].astype(int)] + (lot * 7 % 1 - .5) * fray * 2 < 0
            else:
                here = distance + (grain(self.size, 3, 2, 20) + grain(self.size, .7, .9, 21) * .5) * fray * .5 < 0
            here &= self.plan.of_patches(lambda patch: patch.ground in on)
            self.colour[here] = shades(self._tone(ground), ground.colours)[here]
            self.colour[np.roll(here, 1, 0) & ~here] *= .88

    def _faces(self):
        for number in np.unique(self.owner[self.face]):
            ground, here = self.grounds[number], self.face & (self.owner == number)
            if ground:
                foot = ndimage.uniform_filter1d(np.roll(self.face, -7, 0).astype(np.float32), 15, 0)
                self.colour[here] = shades(ground.face_pattern(self.size) + (foot - .8) * .25, ground.face)[here]
        drops = [self.height - np.roll(self.height, step, axis) > 3 for axis, step in ((0, 1), (1, 1), (1, -1))]
        lip = ~self.face & ~self.water & (np.roll(self.face, -1, 0) | np.roll(drops[0], 1, 0) | np.roll(drops[1], 1, 1))
        self.colour[lip] = self.colour[lip] * 1.12 + 14
        self.colour[np.any(drops, 0)] *= (.62, .58, .68)

    def _drifts(self):
        for number, ground in enumerate(self.grounds):
            if getattr(ground, "drift", 0):
                loose = (self.plan.patch == number) & ~self.face
                high = (grain(self.size, 14, 40, 27) * .5 + grain(self.size, 2, 40, 28) * .12 + .45) * ground.drift
                here = self.face & np.any([np.roll(loose, -up, 0) & (up <= high) for up in range(1, ground.drift + 1)], 0)
                self.colour[here] = shades(self._tone(ground), ground.colours)[here]
                self.face &= ~here

    def _shores(self):
        near = ndimage.uniform_filter(self.water.astype(np.float32), (9, 15))
        self.colour[~self.water & ~self.face & (near + grain(self.size, 3, 1, 22) * .1 > .14)] *= (.84, .8, .85)
        edge = self.water & ~ndimage.binary_erosion(self.water | self.far, border_value=1) & (grain(self.size, 4, 2, 23) > -.4)
        below_bank = self.water & ~np.roll(self.water | self.far, 6, 0)
        self.colour[below_bank] *= (.72, .7, .8)
        self.colour[edge] = self.colour[edge] * .6 + self.colour[self.water].max(0, initial=0) * .5

    def _vista(self, sky):
        rows = min(np.nonzero(self.far.any(1))[0].max() + 30, self.size[0])
        view = scenery.sky(self.size[1], rows, sky.horizon, sky.colours.split(), sky.clouds.split(), sky.sun,
                           self.plan.seed, .34, sky.stars)
        scenery.bed(view, sky.horizon, sky.bed.split(), self.plan.seed, .5, sky.sun)
        streaks = ndimage.uniform_filter1d(np.roll(self.far, 14, 0) | self.far, 29, 0, np.float32) + grain(self.size, 16, .8, 24) * .35
        self.far |= self.water & (streaks > .5)
        self.far[rows:] = False
        self.water &= ~self.far
        self.colour[:rows][self.far[:rows]] = view[self.far[:rows]]

    def shadow(self):
        """Below which height each place lies in the shade of the land."""
        top = np.where(self.far, -999, self.height)
        for x in range(1, self.size[1]):
            before = np.roll(top[:, x - 1], int(x * SHADOW[1]) - int((x - 1) * SHADOW[1]))
            before[0] = top[0, x - 1]
            top[:, x] = np.maximum(top[:, x], before - 1 / SHADOW[0])
        return top


class Canvas:
    """Colours with the height of what is seen, and whether it would hide somebody."""

    def __init__(self, colour, height, hides):
        self.colour, self.height, self.hides = colour, height, hides

    def copy(self):
        return Canvas(self.colour.copy(), self.height.copy(), self.hides.copy())


class Painter:
    def __init__(self, plan, grounds, light, sky=None):
        self.plan, self.light, self.size = plan, light, plan.size
        self.land = Land(plan, grounds, sky)
        self.land_shadow = self.land.shadow()
        self.sunshine = 1 - light.clouds * banded(np.clip(noise(self.size, light.patch, light.patch * .5, plan.seed + 3) * 1.6 + .35, 0, 1), 3)
        self.lamplight = self._lamps()
        walk = ndimage.maximum_filter1d((~plan.blocked()).repeat(CELL, 0).repeat(CELL, 1), 25, 1)
        self.ways_above = np.cumsum(walk, 0, np.int16)

    def _level(self, thing):
        y, x = np.clip(thing.y, 0, self.size[0] - 1), np.clip(thing.x, 0, self.size[1] - 1)
        return self.land.height[y, x], (y, x)

    def _lamps(self):
        total = np.zeros((*self.size, 3), np.float32)
        lamps = [(t.x + x, t.y + y - z * .3, reach, tint) for t in self.plan.things for x, y, z, reach, tint in t.frames[0].lamps]
        for x, y, reach, tint in lamps + self.plan.lamps:
            dy, dx = np.ogrid[-reach:reach, -reach:reach]
            glow = banded(np.clip(1 - np.hypot(dx, dy / .72) / reach, 0, 1) ** 1.4, 7)
            there, part = window(self.size, int(x) - reach, int(y) - reach, glow.shape)
            total[there] += glow[part][..., None] * np.float32(rgb(tint)) / 255
        return np.minimum(total, 1.25) * self.light.lamps

    def _lit_ground(self):
        land, shaded = self.land, self.land_shadow - self._gaps() > self.land.height + 2.5
        contact = np.zeros(self.size, np.float32)
        for thing in self.plan.things:
            if thing.casts:
                picture = thing.frames[0]
                there, part = window(self.size, thing.x - picture.shadow_origin[0], thing.y - picture.shadow_origin[1], picture.shadow.shape)
                shaded[there] |= picture.shadow[part] > np.maximum(land.height[there] - self._level(thing)[0], 0)
                there, part = window(self.size, thing.x - picture.origin[0], thing.y + 2 - picture.origin[1], picture.height.shape)
                contact[there] += (picture.height[part] >= 0) & (picture.height[part] < 9)
                self._mirror(thing)
        contact = np.clip(ndimage.uniform_filter(np.minimum(contact, 1) + land.face * .8, 9) * ~land.face, 0, .6)
        sun = (~shaded * self.sunshine)[..., None]
        light = np.float32(self.light.shade) + np.float32(self.light.sun) * sun + self.lamplight
        light *= 1 - banded(contact, 5)[..., None] * np.float32((.5, .5, .36))
        light[land.water] = (1 - shaded[..., None] * np.float32((.2, .2, .1)) + self.lamplight * .7)[land.water]
        light[land.far] = 1
        colour = land.colour * light
        if self.plan.depths:
            top, bottom, tint = self.plan.depths
            share = banded(np.clip((top - land.height) / (top - bottom), 0, 1), 8)[..., None] * land.face[..., None]
            colour += (np.float32(rgb(tint)) - colour) * share
        return Canvas(colour, land.height.copy(), np.zeros(self.size, bool))

    def _gaps(self):
        """What a straight wall's shadow lacks, so that it doesn't end in a line."""
        if not self.light.ragged:
            return 0
        uneven = noise(self.size, 46, 30, self.plan.seed + 4) * .5 + grain(self.size, 3, 3, 25) * .14 + grain(self.size, 1, 1, 26) * .05
        return np.clip(uneven + .5, 0, 1) * self.light.ragged

    def _mirror(self, thing):
        picture = thing.frames[0]
        y, x = np.nonzero(picture.height >= 0)
        down = thing.y - picture.origin[1] + y + (picture.height[y, x] * 2).astype(int) + 2
        across = thing.x - picture.origin[0] + x + np.round(np.sin(down * 1.1) * 1.2).astype(int)
        ok = (down >= 0) & (down < self.size[0]) & (across >= 0) & (across < self.size[1]) & (down % 5 > 0)
        ok[ok] = self.land.water[down[ok], across[ok]]
        at = down[ok], across[ok]
        self.land.colour[at] = self.land.colour[at] * .55 + picture.colour[y[ok], x[ok]] * (.22, .2, .26)

    def _stand(self, canvas, thing, frame):
        picture = thing.frames[frame % len(thing.frames)]
        there, part = window(self.size, thing.x - picture.origin[0], thing.y - picture.origin[1], picture.height.shape)
        level, foot = self._level(thing)
        tall = picture.height[part]
        seen = (tall >= 0) & ((level + tall + 3 >= canvas.height[there]) | (canvas.height[there] == self.land.height[there]))
        y, x = np.nonzero(seen)
        tall, colour, at = tall[seen], picture.colour[part][seen], (y + there[0].start, x + there[1].start)
        if thing.haze:
            colour = colour + (np.float32(rgb(thing.haze[0])) - colour) * thing.haze[1]
        else:
            sun = np.where(level + tall > self.land_shadow[foot] - 3, self.sunshine[foot] * .6 + .4, .2)[:, None] * thing.light ** 2
            light = np.float32(self.light.shade) * (.6 + thing.light * .5) + np.float32(self.light.sun) * sun * .82 + self.lamplight[at] * .7
            colour = np.where(picture.glows[part][seen][:, None], colour, colour * light)
        behind = np.clip(at[0] + np.minimum(tall - 4, FIGURE).astype(int), 0, self.size[0] - 1)
        canvas.colour[at], canvas.height[at] = colour, level + tall + .01
        canvas.hides[at] = (tall > KNEE) & (self.ways_above[behind, at[1]] > self.ways_above[at])

    def _glints(self, canvas, frame):
        random = np.random.default_rng(self.plan.seed)
        open_water = self.land.water & (canvas.height == self.land.height)
        for row, column in np.argwhere(self.plan.cells(open_water, .8)):
            if random.random() < .4:
                for x, y, phase in random.integers((5, 2, 0), (19, 22, FRAMES), (2, 3)):
                    half = (0, 2, 4, 1)[(frame + phase) % FRAMES]
                    dash = np.s_[row * CELL + y, column * CELL + x - half:column * CELL + x + half]
                    canvas.colour[dash] += open_water[dash][:, None] * np.float32((58, 58, 46))

    def _beams(self, canvas):
        down, across = np.indices(self.size)
        for x, y, lean in self.plan.beams:
            far, aside = abs(across - x), abs(down - y - (across - x) * lean)
            light = np.clip(1.3 - aside / (5 + far * .13), 0, 1) * np.clip(1 - far / 330, 0, 1) + np.exp(-np.hypot(far, aside) / 22)
            canvas.colour += (np.float32(rgb("straw")) - canvas.colour) * banded(np.minimum(light, 1), 7)[..., None] * .6

    def paint(self):
        """The frames of what lies below the figures, and of what hides them."""
        still = self._lit_ground()
        for thing in self.plan.things:
            if len(thing.frames) == 1:
                self._stand(still, thing, 0)
        self._beams(still)
        ground, above = [], []
        for frame in range(FRAMES):
            canvas = still.copy()
            self._glints(canvas, frame)
            for thing in self.plan.things:
                if len(thing.frames) > 1:
                    self._stand(canvas, thing, frame + thing.x)
            ground.append(opaque(np.where(canvas.hides[..., None], still.colour, canvas.colour)))
            above.append(opaque(canvas.colour) * canvas.hides[..., None])
        return ground, above


def opaque(colour):
    pixels = np.full((*colour.shape[:2], 4), 255, np.uint8)
    pixels[..., :3] = np.clip(colour, 0, 255)
    return pixels
