"""A small harbour band: instruments, notation and mixing of loops without a seam."""
import math
import os
import subprocess
import tempfile
import wave
import numpy as np

SR = 32000
RNG = np.random.default_rng(7)
NAMES = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}


def midi(n):
    """A note name as its number; C4 is 60."""
    i = 1
    v = NAMES[n[0]]
    while i < len(n) and n[i] in "#b":
        v += 1 if n[i] == "#" else -1
        i += 1
    return v + 12 * (int(n[i:]) + 1)


CH = {"": (0, 4, 7), "m": (0, 3, 7), "7": (0, 4, 7, 10), "m7": (0, 3, 7, 10), "M7": (0, 4, 7, 11), "s4": (0, 5, 7), "s2": (0, 2, 7),
      "dim": (0, 3, 6), "6": (0, 4, 7, 9), "m6": (0, 3, 7, 9), "5": (0, 7, 12), "a9": (0, 4, 7, 14), "m9": (0, 3, 7, 14)}


def chord(s):
    """Bass note and tones of a chord name such as F#m7/C#."""
    s, _, b = s.partition("/")
    i = 2 if len(s) > 1 and s[1] in "#b" else 1
    r = midi(s[:i] + "3")
    tones = [r + t for t in CH[s[i:]]]
    return (midi(b + "2") if b else r - 12), tones


def env(n, a, d, s, r, hold):
    """Attack, decay to s, release after hold seconds."""
    t = np.arange(n) / SR
    e = np.minimum(t / max(a, 1e-4), 1)
    e *= np.where(t > a, s + (1 - s) * np.exp(-(t - a) / max(d, 1e-4)), 1)
    return e * np.where(t > hold, np.exp(-(t - hold) / max(r, 1e-4)), 1)


def partials(f, n, amps, decs=None, det=0.0, vib=0.0, vr=5.0, vd=.25):
    t = np.arange(n) / SR
    ph = 2 * np.pi * f * t
    if vib:
        ph += vib * np.sin(2 * np.pi * vr * t) * np.minimum(t / vd, 1) * f / vr
    out = np.zeros(n)
    for k, a in enumerate(amps):
        h = k + 1
        if a == 0 or f * h > SR * .45:
            continue
        e = np.exp(-t * decs * (1 + k * .55)) if decs else 1
        out += a * e * np.sin(ph * h * (1 + det * h * h) + k)
    return out


def i_pluck(f, d, v):
    n = int(SR * (1.6 if f < 300 else 1.2))
    o = partials(f, n, [1, .62, .42 * v, .3 * v, .2 * v, .13, .09, .05], 2.6 + f / 400, 2e-5)
    return o * env(n, .003, 9, 1, .12, max(d, .25)) * .42


def i_harp(f, d, v):
    n = int(SR * 2.2)
    return partials(f, n, [1, .35, .16, .07, .04], 1.7 + f / 600) * env(n, .004, 9, 1, .4, max(d, .6)) * .42


def i_reed(f, d, v):
    n = int(SR * (d + .25))
    o = partials(f, n, [1, .5, .55, .22, .26, .1, .1, .04], vib=.006) + partials(f * 1.004, n, [.5, .3, .3, .1, .12])
    return o * env(n, .045, .5, .82, .06, d) * .2


def i_flute(f, d, v):
    n = int(SR * (d + .3))
    o = partials(f, n, [1, .28, .1, .03], vib=.008, vd=.4)
    b = np.convolve(RNG.standard_normal(n), np.ones(5) / 5, "same") * .035
    return (o + b) * env(n, .06, .5, .85, .08, d) * .36


def i_bell(f, d, v):
    n = int(SR * 2.4)
    t = np.arange(n) / SR
    o = sum(a * np.exp(-t * q) * np.sin(2 * np.pi * f * r * t) for r, a, q in ((1, 1, 1.9), (2.76, .4, 3.6), (5.4, .16, 6.5), (.5, .18, 1.6)))
    return o * env(n, .002, 9, 1, 1, 9) * .3


def i_mar(f, d, v):
    n = int(SR * .8)
    t = np.arange(n) / SR
    return (np.sin(2 * np.pi * f * t) * np.exp(-t * 6.5) + .35 * np.sin(2 * np.pi * f * 3.93 * t) * np.exp(-t * 17)) * env(n, .002, 9, 1, 1, 9) * .5


def i_horn(f, d, v):
    n = int(SR * (d + .4))
    t = np.arange(n) / SR
    br = np.minimum(t / .13, 1)
    o = sum((1 / h ** 1.15) * (br ** (h * .45)) * np.sin(2 * np.pi * f * h * t + .004 * f * np.sin(2 * np.pi * 4.6 * t) * np.minimum(t / .5, 1)) for h in range(1, 11) if f * h < SR * .4)
    return o * env(n, .07, .6, .8, .12, d) * .26


def i_pad(f, d, v):
    n = int(SR * (d + 1.0))
    o = sum(partials(f * q, n, [1, .42, .24, .12, .06]) for q in (.997, 1, 1.0035))
    return o * env(n, .35, 2, .8, .4, d) * .085


def i_bass(f, d, v):
    n = int(SR * (d + .2))
    return np.tanh(partials(f, n, [1, .5, .24, .1, .04], 1.5) * 1.3) * env(n, .006, .9, .6, .05, d) * .5


def i_voice(f, d, v):
    """Someone humming, with the colour of an open vowel."""
    n = int(SR * (d + .35))
    am = []
    for h in range(1, 16):
        q = f * h
        am.append((.9 * math.exp(-((q - 620) / 190) ** 2) + .55 * math.exp(-((q - 1080) / 220) ** 2) + .12 * math.exp(-((q - 2600) / 400) ** 2) + .35 / h ** 1.6))
    return partials(f, n, am, vib=.011, vr=5.2, vd=.5) * env(n, .11, .8, .85, .12, d) * .28


def i_lead(f, d, v):
    n = int(SR * (d + .12))
    o = partials(f, n, [1, .55, .5, .3, .3, .18, .16, .1, .08], vib=.007) + .6 * partials(f * .5, n, [1, .3, .2])
    return np.tanh(o * .8) * env(n, .012, .35, .75, .05, d) * .3


def noise(n, lo=0, hi=SR / 2):
    s = np.fft.rfft(RNG.standard_normal(n))
    f = np.fft.rfftfreq(n, 1 / SR)
    s[(f < lo) | (f > hi)] = 0
    o = np.fft.irfft(s, n)
    return o / (np.abs(o).max() + 1e-9)


def drum(kind):
    t = np.arange(int(SR * .7)) / SR
    n = len(t)
    if kind == "kick":
        return np.sin(2 * np.pi * (48 * t + 5.2 * (1 - np.exp(-t * 26)))) * np.exp(-t * 9) * .95
    if kind == "tom":
        return (np.sin(2 * np.pi * (92 * t + 3.2 * (1 - np.exp(-t * 22)))) * np.exp(-t * 9.5) + noise(n, 300, 2500) * np.exp(-t * 60) * .25) * .75
    if kind == "tomh":
        return (np.sin(2 * np.pi * (150 * t + 3.2 * (1 - np.exp(-t * 22)))) * np.exp(-t * 12) + noise(n, 400, 3500) * np.exp(-t * 70) * .25) * .6
    if kind == "snare":
        return (noise(n, 900, 9000) * np.exp(-t * 21) * .5 + np.sin(2 * np.pi * 185 * t) * np.exp(-t * 26) * .5) * .8
    if kind == "shake":
        return noise(n, 5000, 14000) * np.minimum(t / .012, 1) * np.exp(-t * 42) * .3
    if kind == "tick":
        return np.sin(2 * np.pi * 1450 * t) * np.exp(-t * 75) * .35 + noise(n, 2000, 8000) * np.exp(-t * 160) * .2
    if kind == "clap":
        e = np.exp(-t * 24) * (np.sin(t * 2 * np.pi * 90) ** 2 * (t < .025) + (t >= .022))
        return noise(n, 900, 5000) * e * .5
    if kind == "hammer":
        return sum(a * np.sin(2 * np.pi * f * t) * np.exp(-t * q) for f, a, q in ((523, .3, 9), (1247, .3, 11), (2011, .22, 13), (3380, .15, 19))) + noise(n, 800, 6000) * np.exp(-t * 90) * .4
    if kind == "wind":  # a long breath, whose pitch rises and falls with it
        t = np.arange(int(SR * 7.5)) / SR
        x = np.sin(np.linspace(0, np.pi, len(t))).clip(0) ** 1.5
        return sum(noise(len(t), f * .9, f * 1.12) * np.exp(-((x * 4 - k) / 1.1) ** 2) * x * a for k, (f, a) in enumerate(((230, .5), (330, .5), (470, .45), (660, .36), (900, .26)))) * .9
    if kind == "drop":
        return np.sin(2 * np.pi * (900 * t + 900 * t * t * 6)) * np.exp(-t * 26) * .35
    t = np.arange(int(SR * 1.8)) / SR
    return noise(len(t), 3500, 14000) * np.exp(-t * 2.6) * .35


DR = {}


class Song:
    """A loop of some beats; what rings past its end is heard at its start. One that `ends` is played once, and has that many seconds to die away."""

    LEAD = .2  # the game fades music in: a piece that is played once waits for that

    def __init__(self, bpm, beats, wet=.22, size=1.6, ends=0.0):
        self.q = 60 / bpm
        self.ends = ends
        self.n = int(round((beats * self.q + ends) * SR))
        self.l = np.zeros(self.n)
        self.r = np.zeros(self.n)
        self.wet, self.size, self.cache = wet, size, {}

    def put(self, s, beat, vol, pan):
        i = int(beat * self.q * SR) % self.n
        a, b = math.cos((pan + 1) * math.pi / 4) * vol, math.sin((pan + 1) * math.pi / 4) * vol
        while len(s):
            k = min(len(s), self.n - i)
            self.l[i:i + k] += s[:k] * a
            self.r[i:i + k] += s[:k] * b
            s, i = s[k:], 0

    def note(self, ins, m, beat, dur, vol=.7, pan=0.0):
        key = (ins, m, round(dur, 3), round(vol, 1))
        if key not in self.cache:
            self.cache[key] = globals()["i_" + ins](440 * 2 ** ((m - 69) / 12), dur * self.q, vol)
        self.put(self.cache[key], beat, vol, pan)

    def mel(self, ins, text, at=0.0, vol=.7, pan=0.0, tr=0, gate=.94):
        """Notes as name/beats; the length holds until the next one is given; | is only for the eye."""
        d = 1.0
        for w in text.replace("|", " ").split():
            n, _, q = w.partition("/")
            d = float(q) if q else d
            if n != "r":
                self.note(ins, midi(n) + tr, at, d * gate, vol, pan)
            at += d
        return at

    def comp(self, ins, chords, bar, pat, at=0.0, vol=.45, pan=0.0, tr=0, ring=1.0):
        """Each chord for a bar; pat lists (beat, tone, beats): tone b is the bass, a number counts up the chord, * is all."""
        for c in chords.replace("|", " ").split():
            b, tones = chord(c)
            for beat, w, d in pat:
                if beat >= bar:
                    continue
                if w == "*":
                    for k, t in enumerate(tones):
                        self.note(ins, t + tr, at + beat + k * .02, d * ring, vol * .62, pan)
                elif w == "b":
                    self.note(ins, b + tr, at + beat, d * ring, vol, pan)
                elif w == "B":
                    self.note(ins, b + 7 + tr, at + beat, d * ring, vol, pan)
                else:
                    self.note(ins, tones[w % len(tones)] + 12 * (w // len(tones)) + tr, at + beat, d * ring, vol, pan)
            at += bar
        return at

    def beat(self, kind, pat, step=.25, at=0.0, times=1, vol=.5, pan=0.0):
        """x and X strike, every sign lasts a step."""
        if kind not in DR:
            DR[kind] = drum(kind)
        pat = pat.replace(" ", "")
        for k in range(times):
            for i, c in enumerate(pat):
                if c in "xXo":
                    self.put(DR[kind], at + (k * len(pat) + i) * step, vol * {"x": .72, "X": 1, "o": .4}[c], pan)

    def mix(self, gain=.2):
        n = self.n
        k = min(int(SR * self.size * 1.5), n)
        t = np.arange(k) / SR
        out = []
        for ch, seed in ((self.l, 1), (self.r, 2)):
            ir = np.zeros(n)
            g = np.random.default_rng(seed).standard_normal(k) * np.exp(-t * 5.2 / self.size)
            g = np.convolve(g, np.ones(4) / 4, "same")
            g[:int(.012 * SR)] = 0
            ir[:k] = g / np.sqrt((g ** 2).sum())
            X = np.fft.rfft(ch)
            f = np.fft.rfftfreq(n, 1 / SR)
            X *= (1 + 1.8 * f ** 2 / (f ** 2 + 2200.0 ** 2)) * (f > 32)  # a little more air
            out.append(np.fft.irfft(X * (1 + self.wet * np.fft.rfft(ir) * (f > 160)), n))
        o = np.stack(out, 1)
        o = o / (np.sqrt((o ** 2).mean()) + 1e-9) * gain
        o = np.tanh(o * 1.05) * .93
        if self.ends:
            t = np.arange(n, 0, -1)[:, None] / (SR * self.ends)
            return np.pad(o * np.sin(np.minimum(t, 1) * np.pi / 2) ** 2, ((int(self.LEAD * SR), 0), (0, 0)))
        # begin where the wave is calmest, so that the coder leaves no click at the seam
        calm = np.convolve(np.abs(o).sum(1)[:1600], np.ones(24) / 24, "same")[24:-24]
        return np.roll(o, -(int(calm.argmin()) + 24), 0)


def write(path, x, q=1):
    """Encode to OGG; a single column is mono."""
    os.makedirs(os.path.dirname(path), exist_ok=True)
    x = x[:, None] if x.ndim == 1 else x
    with tempfile.NamedTemporaryFile(suffix=".wav") as f:
        w = wave.open(f.name, "wb")
        w.setnchannels(x.shape[1])
        w.setsampwidth(2)
        w.setframerate(SR)
        w.writeframes((np.clip(x, -1, 1) * 32000).astype("<i2").tobytes())
        w.close()
        subprocess.run(["oggenc", "-Q", "-q", str(q), "--serial", "1", "-o", path, f.name], check=True)
