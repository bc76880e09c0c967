#!/usr/bin/python3
"""The music of the game. Most pieces grow out of the tune of the title."""
import os
import sys
from multiprocessing import Pool
from synth import Song, write

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "groups", "Audio_BGM")

# the tune of Ebb and Ember, in three parts of eight bars
A1 = "A4/1 D5 F#5 | E5/2 C#5/1 | D5 F#5 B5 | A5/2 F#5/1 | G5 F#5 E5 | F#5/2 D5/1 | E5 G5 F#5/.5 E5 | E5/3"
A2 = "A4/1 D5 F#5 | E5/2 A5/1 | B5/1.5 A5/.5 F#5/1 | A5/2 F#5/1 | B5 A5 G5 | F#5/1.5 E5/.5 D5/1 | E5 F#5/.5 E5 C#5/1 | D5/3"
B1 = "B5/2 A5/1 | A5 G5/.5 F#5 E5/1 | C#5 F#5 A5 | F#5/3 | G5/2 F#5/1 | G5 A#5 D6 | A5/2 F#5/1 | E5/3"
CA1, CA2, CB1 = "D A/C# Bm F#m G D Em7 A", "D A/C# Bm F#m G D/F# A7 D", "G A F#m Bm Em Gm6 D/A A7"
ARP3 = [(0, "b", 3), (.5, 0, 1), (1, 1, 1), (1.5, 2, 1), (2, 3, 1), (2.5, 2, 1)]
WALTZ = [(1, "*", .6), (2, "*", .6)]


def title():
    s = Song(100, 96, .34, 2.2)
    s.comp("harp", CA1 + " " + CA1 + " " + CA2 + " " + CB1, 3, ARP3, vol=.42, pan=-.3, ring=1.6)
    s.comp("pad", CA1 + " " + CA1 + " " + CA2 + " " + CB1, 3, [(0, "*", 3)], vol=.42)
    s.mel("bell", A1, 0, .36, .35, tr=0)
    s.mel("flute", A1, 24, .6, .1)
    s.mel("reed", A2, 48, .55, -.1)
    s.mel("flute", A2, 48, .3, .25, tr=12)
    s.mel("horn", B1, 72, .5, 0, tr=-12)
    s.mel("flute", B1, 72, .45, .15)
    s.comp("bass", CA1 + " " + CA2 + " " + CB1, 3, [(0, "b", 2.6)], 24, .4)
    s.beat("tom", "x.....", .5, 48, 16, .34)
    s.beat("shake", "..x.xo", .5, 48, 16, .3, .4)
    s.beat("cym", "x", 24, 72, 1, .4)
    return s


def town():
    s = Song(126, 96, .2, 1.2)
    c1, c2 = "G D/F# Em C G/B Am D7 G", "C G/B Am G F C D7 D7"
    s.comp("pluck", (c1 + " " + c1 + " " + c2 + " " + c1), 3, [(0, "b", 1), (1, "*", .5), (2, "*", .5)], vol=.5, pan=-.25)
    m1 = "D5/1.5 B4/.5 G4/1 | A4/1.5 B4/.5 A4/1 | G4 B4 E5 | E5/2 D5/1 | D5/1.5 E5/.5 D5/1 | C5 B4 A4 | B4/.5 C5 B4/1 A4 | G4/3"
    m2 = "D5/1.5 B4/.5 G4/1 | A4/1.5 B4/.5 A4/1 | G4 B4 E5 | G5/2 E5/1 | D5/1 G5/.5 F#5 E5 D5 | C5/1 E5 D5/.5 C5 | B4/1 A4/.5 B4 F#4/1 | G4/3"
    m3 = "E5/1 G5 E5 | D5/2 B4/1 | C5 E5 C5 | B4/3 | A4/1 C5 F5 | E5/1.5 D5/.5 C5/1 | D5 F#5 A5 | C6/.5 B5 A5 G5 F#5 E5"
    s.mel("reed", m1, 0, .6, .15)
    s.mel("reed", m2, 24, .6, .15)
    s.mel("mar", m2, 24, .35, -.35, tr=12)
    s.mel("flute", m3, 48, .55, .2)
    s.mel("reed", m2, 72, .55, .15)
    s.mel("flute", m2, 72, .4, -.1, tr=12)
    s.comp("bass", c1 + " " + c2 + " " + c1, 3, [(0, "b", 1.2), (2, "B", .6)], 24, .38)
    s.beat("tom", "x..", 1, 24, 24, .28)
    s.beat("shake", ".xoxxo", .5, 24, 24, .25, .4)
    s.beat("tick", "..x", 1, 48, 16, .3, -.4)
    return s


def field():
    s = Song(116, 96, .22, 1.4)
    c1, c2 = "D C G D D C G A", "Bm G D A Bm G Em A7"
    ch = c1 + " " + c1 + " " + c2
    s.comp("pluck", ch, 4, [(0, "*", .7), (.75, "*", .3), (1.5, "*", .5), (2, "*", .7), (2.75, "*", .3), (3.5, "*", .5)], vol=.42, pan=-.3)
    s.comp("bass", ch, 4, [(0, "b", 1.2), (1.5, "b", .4), (2, "B", .9), (3.5, "b", .4)], vol=.42)
    m1 = "A4/1 D5/1.5 E5/.5 F#5/1 | G5/.75 F#5/.25 E5/1 C5/2 | B4/1 D5 G5/1.5 F#5/.5 | F#5/1 E5/.5 D5 D5/2 | A4/1 D5/1.5 E5/.5 F#5/1 | G5/1 A5/.5 G5 E5/2 | D5/1 G5 B5/1.5 A5/.5 | A5/4"
    m2 = "F#5/1.5 D5/.5 B4/2 | G5/1.5 F#5/.5 D5/2 | F#5/1 A5/1.5 G5/.5 F#5/1 | E5/3 E5/.5 F#5 | D5/1.5 F#5/.5 B5/2 | B5/1 A5/.5 G5 D5/2 | E5/1 G5 B5 D6 | C#6/1.5 B5/.5 A5/2"
    s.mel("horn", m1, 0, .5, .1)
    s.mel("flute", m1, 32, .6, .15)
    s.mel("horn", m1, 32, .36, -.15, tr=-12)
    s.mel("reed", m2, 64, .55, .1)
    s.mel("bell", m2, 64, .2, .4, tr=12)
    s.comp("pad", ch, 4, [(0, "*", 4)], vol=.3)
    s.beat("kick", "X.....x.X.......", .25, 0, 24, .36)
    s.beat("tomh", "....x.......x..o", .25, 0, 24, .35, .2)
    s.beat("shake", "x.o.x.o.x.o.x.oo", .25, 0, 24, .3, .45)
    return s


def fight(bpm, tr, mode):
    """Battles: the kiln's hammer, a running bass and the tune turned to minor."""
    s = Song(bpm, 96, .15, .9)
    c1 = ["Dm Dm Bb C Dm Dm Gm A7", "Dm Eb Dm Eb Gm Dm Eb A7", "Dm F C Gm Bb F Gm A7"][mode]
    c2 = ["Bb C Am Dm Bb C A7 A7", "Bb Gm Eb Dm Bb Gm A7 A7", "Bb C Dm F Gm Bb C A7"][mode]
    ch = c1 + " " + c1 + " " + c2
    s.comp("bass", ch, 4, [(i * .5, "b" if i not in (3, 6) else "B", .42) for i in range(8)], vol=.5, tr=tr)
    s.comp("pluck", ch, 4, [(i * .25, (0, 2, 1, 2, 3, 2, 1, 2)[i % 8], .2) for i in range(16)], vol=.3, pan=.35, tr=tr + 12)
    s.comp("horn", ch, 4, [(0, "*", .5), (1.5, "*", .4), (3, "*", .5)], vol=.32, pan=-.3, tr=tr)
    m1 = ["A4/.5 D5 F5 E5/1 D5/.5 C5 D5 | A4/3 r/.5 A4 | D5 F5 Bb5 A5/1 G5/.5 F5 G5 | E5/1.5 C5/.5 G4/1 C5 | A4/.5 D5 F5 E5/1 D5/.5 E5 F5 | A5/2.5 G5/.5 F5 E5 | D5/1 G5/.5 A5 Bb5/1 A5/.5 G5 | A5/1.5 G5/.5 E5/1 C#5",
          "D5/1.5 Eb5/.5 D5/1 A4 | Bb4/1.5 A4/.5 G4/2 | D5/1 F5/.5 Eb5 D5/2 | G5/1.5 F5/.5 Eb5/1 Bb4 | D5/.5 G5 Bb5 A5 G5/1 D5 | F5/1.5 E5/.5 D5/2 | Eb5/1 G5 Bb5 G5 | A5/1.5 G5/.5 E5/1 C#5",
          "D5/1 F5 A5/1.5 G5/.5 | F5/1 A5 C6/2 | E5/1 G5 C6/1.5 Bb5/.5 | Bb5/1 A5/.5 G5 G5/2 | D5/1 F5 Bb5/1.5 A5/.5 | A5/1 F5 C5/2 | Bb4/.5 D5 G5 A5 Bb5/1 D6 | C#6/2 A5"][mode]
    m2 = ["F5/1.5 D5/.5 Bb4/1 F5 | E5/1.5 G5/.5 C6/2 | C6/1 B5/.5 A5 E5/2 | F5/1 A5/.5 D6/2.5 | D6/1.5 C6/.5 Bb5/1 F5 | G5/1 C6/.5 D6 E6/2 | C#6/1 A5/.5 E5 A5/1 C#6 | E6/.5 D6 C#6 Bb5 A5 G5 F5 E5",
          "F5/2 D5/1 Bb4 | Bb5/2 G5/1 D5 | G5/1 Bb5 Eb6/2 | D6/1.5 A5/.5 F5/2 | F5/.5 D5 F5 Bb5 D6/2 | D6/.5 Bb5 G5 Bb5 G5/2 | A5/1 C#6 E6 C#6 | A5/.5 G5 F5 E5 C#5/1 E5",
          "D6/1.5 C6/.5 Bb5/1 F5 | E5/1 G5 C6 E6 | F6/1.5 E6/.5 D6/1 A5 | C6/2 A5/1 F5 | Bb5/1.5 A5/.5 G5/1 D5 | F5/1 Bb5 D6 F6 | E6/1.5 D6/.5 C6/1 G5 | A5/.5 C#6 E6 C#6 A5/2"][mode]
    s.mel("lead", m1, 0, .5, .05, tr=tr)
    s.mel("lead", m1, 32, .5, .05, tr=tr)
    s.mel("horn", m1, 32, .4, -.2, tr=tr - 12)
    s.mel("lead", m2, 64, .5, .05, tr=tr)
    s.mel("reed", m2, 64, .3, .3, tr=tr - 12)
    s.beat("kick", "X..xX...X..xX..." if mode != 1 else "X..X..X.X..X..X.", .25, 0, 24, .5)
    s.beat("snare", "....X.......X..o", .25, 0, 24, .42, .05)
    s.beat("hammer", "X.......x......." if mode else "........X.....x.", .25, 0, 24, .24, -.35)
    s.beat("shake", "xoxo" * 4, .25, 0, 24, .26, .4)
    s.beat("tom", "........ xxX.xX.X", .25, 28, 1, .5)
    s.beat("tom", "........ xxX.xX.X", .25, 60, 1, .5)
    s.beat("cym", "x", 32, 0, 3, .45, .2)
    return s


def victory(v):
    """Played once: runs into a last chord."""
    s = Song((132, 120, 112)[v], 33, .24, 1.3, ends=2.8)
    tr = (0, 2, -2)[v]
    ch = "G C/G D G Em C D7 G"
    s.comp("pluck", ch, 4, [(0, "*", .4), (1, "*", .4), (1.5, "*", .3), (2, "*", .4), (3, "*", .4), (3.5, "*", .3)], vol=.5, pan=-.3, tr=tr)
    s.comp("bass", ch, 4, [(0, "b", .9), (2, "B", .9), (3, "b", .4)], vol=.42, tr=tr)
    m = ["D5/.5 G5 B5 D6/1.5 B5/1 | C6/1 E6/.5 D6 C6/1 G5 | A5/.5 F#5 A5 D6/1.5 C6/1 | B5/1.5 A5/.5 G5/2 | G5/.5 B5 E6/1 D6/.5 B5 G5/1 | E5/.5 G5 C6/1 B5/.5 A5 G5/1 | F#5/.5 A5 D6 C6 B5 A5 F#5/1 | G5/1 B5/.5 D6 G5/2",
         "G5/1.5 A5/.5 B5/2 | C6/1.5 B5/.5 G5/2 | A5/1 B5/.5 C6 D6/2 | B5/1 G5 D5/2 | E5/.5 G5 B5 E6/1.5 D6/1 | C6/1 G5 E5/2 | F#5/1 A5 C6 A5 | G5/4",
         "D5/1 G5 B5/1.5 A5/.5 | G5/1 E5 C5/2 | D5/1 F#5 A5/1.5 G5/.5 | G5/4 | B5/1.5 A5/.5 G5/2 | E5/1 G5 C6/2 | B5/1 A5/.5 G5 F#5/2 | G5/4"][v]
    s.mel("reed" if v != 2 else "horn", m, 0, .55, .1, tr=tr)
    s.mel("bell", m, 0, .28, .4, tr=tr + 12)
    s.beat("kick", "X...x...X...x...", .25, 0, 8, .32)
    s.beat("clap", "....x.......x...", .25, 0, 8, .3, .1)
    s.beat("shake", "x.oxx.oxx.oxx.ox", .25, 0, 8, .28, .45)
    s.comp("harp", "G", 4, [(0, "*", 4), (.06, 3, 4)], 32, .62, -.2, tr)
    s.comp("bass", "G", 4, [(0, "b", 2.5)], 32, .42, tr=tr)
    s.mel("bell", "G5/4", 32, .36, .4, tr + 12)
    s.beat("kick", "X", 1, 32, 1, .4)
    s.beat("cym", "x", 1, 32, 1, .22, .2)
    return s


def cave(v):
    s = Song((84, 92)[v], 64, .55, 3.4)
    ch = ["Am9 Fa9 Dm E7 Am Fa9 Bdim E7 Am Ca9 Ga9 Dm Fa9 Am Bdim E7", "Em9 Em9 Ca9 Ca9 Am9 Am9 F#dim B7 Em9 Ga9 Ca9 Am9 Em9 Ca9 F#dim B7"][v]
    s.comp("pad", ch, 4, [(0, "*", 4)], vol=.5, tr=-12 if v else 0)
    s.comp("bass", ch, 4, [(0, "b", 3), (3.5, "b", .4)], vol=.34)
    s.comp("harp", ch, 4, [(0, 0, 2), (.75, 2, 2), (1.5, 3, 2), (2.5, 1, 2)], vol=.32, pan=-.4, tr=12, ring=1.5)
    m = ["E5/1 A5/3 | G5/1 F5/.5 E5 C5/2 | D5/1 F5 A5/2 | G#5/4 | E5/1 C6/3 | B5/1 A5/.5 G5 C5/2 | D5/1 F5 B5/2 | G#5/2 E5 | A5/1.5 B5/.5 C6/2 | G5/4 | B5/1.5 A5/.5 G5/2 | F5/4 | A5/1 C6 F6/2 | E6/1 C6 A5/2 | B5/1 D6 F5/2 | E5/4",
         "B4/1 E5 G5/2 | F#5/4 | G5/1 E5 C5/2 | D5/4 | C5/1 E5 A5/2 | B5/2 A5/1 G5 | A5/1 F#5 C5/2 | B4/4 | B5/2 G5 | D6/3 B5/1 | C6/2 G5 | A5/4 | G5/1 F#5 E5/2 | E5/1 G5 C6/2 | A5/1 C6 F#5/2 | D#5/4"][v]
    s.mel("bell", m, 0, .34, .25)
    s.mel("flute", m, .03, .2, -.15, tr=-12)
    s.beat("drop", "..x.....o.......x....o..........", .5, 0, 4, .4, .6)
    s.beat("drop", ".......o.....x.......", .5, 1.25, 6, .3, -.6)
    s.beat("tom", "X.......o.x.....", .25, 0, 16, .3 + .12 * v)
    if v:
        s.beat("hammer", "........x.......", .25, 0, 16, .1, .5)
    return s


def sad():
    s = Song(66, 60, .42, 2.8)
    c = "Bm A/C# D G Em Bm/D G F#7 Bm A/C# D G Em F#7 Bm Bm G A F#m Bm"
    s.comp("harp", c, 3, [(0, "b", 3), (.5, 0, 2), (1, 2, 2), (1.5, 3, 2), (2, 2, 2), (2.5, 1, 1)], vol=.45, pan=-.15, ring=1.5)
    s.comp("pad", c, 3, [(0, "*", 3)], vol=.34)
    m = "F#4/1 B4 D5 | C#5/2 A4/1 | A4 D5 F#5 | E5/1.5 D5/.5 B4/1 | G4 B4 E5 | D5/2 B4/1 | B4 A#4 B4 | C#5/3 | F#4/1 B4 D5 | C#5/2 E5/1 | F#5/1.5 E5/.5 D5/1 | B4/2 D5/1 | E5 G5 F#5/.5 E5 | C#5/2 A#4/1 | B4/3 | r | B5/2 A5/1 | A5 G5/.5 F#5 E5/1 | C#5 F#5 A5 | F#5/3"
    s.mel("flute", m, 0, .55, .1)
    s.mel("bell", m, 0, .14, .4, tr=12)
    return s


def trench():
    """Wind that goes in and out over cold ground, and in it the call of the horn: one long, two short."""
    s = Song(72, 80, .5, 3.2)
    deep, high = "B5 B5 G5 B5 E5/B B5 C5 F#5", "Bm A G Em Bm F#m C Bm Em C F#s4 F#m"
    c = deep + " " + high
    s.comp("pad", deep, 4, [(0, "*", 4)], vol=.44, tr=-12)
    s.comp("pad", high, 4, [(0, "*", 4)], 32, .36)
    s.comp("bass", c, 4, [(0, "b", 3.6)], vol=.3)
    s.comp("harp", c, 4, [(.5, 0, 2), (1.5, 2, 1.5), (2.5, 1, 1)], vol=.26, pan=-.4, tr=12)
    s.mel("horn", "B3/4 | r/1 B3/.75 r/.25 B3/.75 r/1.25 | D4/4 | C#4/2 B3 | B3/4 | r/1 B3/.75 r/.25 B3/.75 r/1.25 | E4/4 | C#4", 0, .46)
    m = "F#4/1 B4 D5/2 | C#5/1.5 A4/.5 E4/2 | B4/1 D5 G5/2 | G5/1 F#5/.5 E5 B4/2 | F#4/1 B4 D5/2 | C#5/3 A4/1 | G4 B4 E5/2 | D5/1 C#5 B4/2 | G4/1 B4 E5/2 | E5/1 D5 G4/2 | F#4/2 B4 | C#5/4"
    s.mel("flute", m, 32, .5, .15)
    s.mel("bell", m, 32, .14, .4, 12)
    for i in range(10):
        s.beat("wind", "x", 1, i * 8, 1, .34 if i % 2 else .5, (-.5, .5, -.2, .3)[i % 4])
    s.beat("drop", "..........o...........x.........", .5, 0, 5, .26, .6)
    s.beat("tom", "X.o.............", .25, 32, 12, .34)
    return s


def levelup():
    s = Song(132, 16, .3, 1.2)
    c = "D G A D"
    s.comp("pluck", c, 4, [(i * .5, i % 4, .5) for i in range(8)], vol=.5, pan=-.2, tr=12)
    s.comp("bass", c, 4, [(0, "b", 1.8), (2, "B", 1.6)], vol=.4)
    s.mel("reed", "A4/.5 D5 F#5 A5/1.5 F#5/1 | B5/.5 A5 G5 B5/1.5 D6/1 | C#6/.5 A5 C#6 E6/1.5 C#6/1 | D6/4", 0, .5)
    s.mel("bell", "A4/.5 D5 F#5 A5/1.5 F#5/1 | B5/.5 A5 G5 B5/1.5 D6/1 | C#6/.5 A5 C#6 E6/1.5 C#6/1 | D6/4", 0, .3, .4, 12)
    s.beat("shake", "xoxo" * 4, .25, 0, 4, .3, .3)
    s.beat("kick", "X...X...", .5, 0, 4, .3)
    return s


def sky():
    s = Song(150, 144, .32, 2.2)
    ch = "D G/D A/D D Bm G Em A " * 2 + "G A F#m Bm G D/F# Em A"
    s.comp("harp", ch, 6, [(i, (0, 1, 2, 3, 2, 1)[i], 1.5) for i in range(6)], vol=.4, pan=-.3, tr=12, ring=1.5)
    s.comp("bass", ch, 6, [(0, "b", 2.6), (3, "B", 2)], vol=.38)
    s.comp("pad", ch, 6, [(0, "*", 6)], vol=.42)
    m1 = "A4/2 D5/1 F#5/3 | E5/2 D5/1 B4/3 | C#5/2 E5/1 A5/2 G5/1 | F#5/6 | B5/2 A5/1 F#5/3 | G5/2 F#5/1 D5/3 | E5/2 G5/1 B5/2 A5/1 | A5/6"
    m2 = "B5/4 A5/2 | C#6/4 A5/2 | A5/2 F#5/1 C#5/2 F#5/1 | D6/6 | D6/2 B5/1 G5/3 | F#5/2 A5/1 D6/3 | B5/2 A5/1 G5/2 E5/1 | A5/6"
    s.mel("horn", m1, 0, .5)
    s.mel("flute", m1, 48, .5, .1, 12)
    s.mel("horn", m1, 48, .42, -.1)
    s.mel("flute", m2, 96, .5, .1)
    s.mel("horn", m2, 96, .42, -.1, -12)
    s.beat("tom", "x..o..", 1, 0, 24, .34)
    s.beat("shake", "x.ox.o", 1, 0, 24, .28, .4)
    s.beat("cym", "x", 48, 0, 3, .4)
    return s


def sea():
    s = Song(168, 144, .24, 1.4)
    ch = "Em D Em D Em G D Em " * 2 + "G D C G Am Em D B7"
    s.comp("pluck", ch, 6, [(0, "b", 1), (2, "*", .8), (3, "B", 1), (5, "*", .8)], vol=.46, pan=-.25)
    s.comp("bass", ch, 6, [(0, "b", 2), (3, "B", 2)], vol=.4)
    m1 = "E5/2 G5/1 B5/2 A5/1 | F#5/2 D5/1 A4/3 | E5/2 F#5/1 G5/2 E5/1 | F#5/3 D5 | E5/2 G5/1 B5/2 E6/1 | D6/2 B5/1 G5/3 | A5/2 G5/1 F#5/2 D5/1 | E5/6"
    m2 = "B5/3 G5 | A5/2 F#5/1 D5/3 | E5/2 G5/1 C6/2 B5/1 | B5/6 | C6/2 B5/1 A5/3 | G5/2 B5/1 E6/3 | D6/2 C6/1 A5/2 F#5/1 | D#5/2 F#5/1 B5/3"
    s.mel("reed", m1, 0, .55, .1)
    s.mel("reed", m1, 48, .5, .1)
    s.mel("flute", m1, 48, .4, -.2, 12)
    s.mel("horn", m2, 96, .45)
    s.mel("reed", m2, 96, .4, .2)
    s.beat("tom", "X..x.o", 1, 0, 24, .42)
    s.beat("clap", "...x..", 1, 48, 16, .3)
    s.beat("shake", "x.ox.o", 1, 0, 24, .28, .4)
    return s


def nostalgia():
    s = Song(76, 48, .4, 2.4)
    c = "GM7 D/F# Em7 Bm7 CM7 G/B Am7 D7 " + "CM7 D Bm7 Em7"
    s.comp("harp", c, 4, [(i * .5, (0, 2, 3, 1, 4, 3, 2, 1)[i], 1.5) for i in range(8)], vol=.4, pan=-.2, ring=1.4)
    s.comp("pad", c, 4, [(0, "*", 4)], vol=.36)
    s.comp("bass", c, 4, [(0, "b", 3.4)], vol=.3)
    s.mel("bell", "B4/1 D5 F#5/2 | A5/1.5 F#5/.5 D5/2 | G5/1 B5 A5/1 G5 | F#5/4 | E5/1 G5 B5/2 | D6/1.5 B5/.5 G5/2 | C5/1 E5 A5 G5 | F#5/4 | G5/2 E5 | A5/2 F#5 | D5/1 F#5 A5/2 | G5/4", 0, .34, .25)
    s.mel("flute", "r/32 | G5/2 E5 | A5/2 F#5 | D5/1 F#5 A5/2 | G5/4", 0, .4, -.1)
    return s


def song(v):
    s = Song((84, 96)[v], 72, .4, 2.4)
    c = CA1 + " " + CA2 + " " + CB1
    s.comp("harp" if not v else "pluck", c, 3, ARP3, vol=.42, pan=-.25, ring=1.5)
    s.comp("pad", c, 3, [(0, "*", 3)], vol=.34)
    s.mel("voice", A1, 0, .55)
    s.mel("voice", A2, 24, .55)
    s.mel("voice", B1, 48, .5)
    s.mel("voice", A2, 24, .3, .4, -12)
    if v:
        s.comp("bass", c, 3, [(0, "b", 2)], vol=.36)
        s.mel("reed", A2, 24, .3, .3)
        s.beat("tom", "x..o..", .5, 0, 24, .32)
        s.beat("shake", "x.xoxo", .5, 0, 24, .25, .4)
    return s


def prologue():
    s = Song(72, 64, .5, 3)
    c = "Dm9 Dm9 Bba9 Bba9 Gm9 Gm9 As4 A Dm9 Fa9 Ca9 Gm9 Bba9 Gm9 As4 A"
    s.comp("pad", c, 4, [(0, "*", 4)], vol=.5)
    s.comp("bass", c, 4, [(0, "b", 3.6)], vol=.34, tr=0)
    s.comp("harp", " ".join(c.split()[4:]), 4, [(0, 0, 2), (1, 2, 2), (2, 3, 2), (3, 2, 2)], 16, .34, -.3, 12, 1.4)
    s.mel("horn", "A3/4 | D4 | F4 | D4/2 C4 | Bb3/4 | D4/2 G4 | E4/4 | C#4", 0, .4, 0)
    s.mel("flute", "A4/1 D5 F5/2 | E5/1 C5 A4/2 | G4/1 C5 E5/2 | D5/4 | D5/1 F5 Bb5/2 | A5/1 G5 D5/2 | E5/2 D5 | C#5/4", 32, .5, .1)
    s.mel("bell", "A4/1 D5 F5/2 | E5/1 C5 A4/2 | G4/1 C5 E5/2 | D5/4 | D5/1 F5 Bb5/2 | A5/1 G5 D5/2 | E5/2 D5 | C#5/4", 32, .2, .4, 12)
    s.beat("cym", "x", 32, 0, 2, .3)
    return s


PIECES = [title, lambda: fight(152, 0, 0), lambda: victory(0), lambda: fight(138, -2, 1), lambda: victory(1), lambda: fight(164, 2, 2), lambda: victory(2),
          lambda: cave(0), lambda: cave(1), lambda: last(), trench, levelup, field, town, sad, sky, sea, nostalgia,
          lambda: song(0), lambda: song(1), prologue]


def last():
    """The last battle: the title's tune in its darkest clothes."""
    s = Song(160, 144, .24, 1.6)
    a1 = "A4/2 D5/1 F5/3 | E5/4 C5/2 | D5/2 F5/1 Bb5/3 | A5/4 F5/2 | G5/2 F5/1 E5/3 | F5/4 D5/2 | E5/2 G5/1 F5/1.5 E5 | E5/6"
    b1 = "Bb5/4 A5/2 | A5/2 G5/1 F5 E5/2 | C5/2 F5/1 A5/3 | F5/6 | G5/4 F5/2 | G5/2 Bb5/1 D6/3 | A5/4 F5/2 | E5/2 C#5/1 A4/3"
    ca, cb = "Dm C/E Bb F Gm Dm Em7 A7", "Gm C F Dm Gm Eb Dm/A A7"
    ch = ca + " " + ca + " " + cb
    s.comp("bass", ch, 6, [(i, "b" if i != 4 else "B", .8) for i in range(6)], vol=.5)
    s.comp("pluck", ch, 6, [(i * .5, (0, 1, 2, 3, 2, 1)[i % 6], .4) for i in range(12)], vol=.3, pan=.35, tr=12)
    s.comp("pad", ch, 6, [(0, "*", 6)], vol=.42)
    s.mel("horn", a1, 0, .55)
    s.mel("lead", a1, 48, .5)
    s.mel("horn", a1, 48, .42, -.2, -12)
    s.mel("voice", b1, 96, .5, .1)
    s.mel("lead", b1, 96, .36, -.1)
    s.beat("kick", "X.xX..", 1, 0, 24, .5)
    s.beat("snare", "...X.o", 1, 0, 24, .4)
    s.beat("hammer", "X.....", 1, 0, 24, .24, -.4)
    s.beat("shake", "xoxoxo", 1, 0, 24, .28, .4)
    s.beat("cym", "x", 24, 0, 6, .45)
    return s


def make(i):
    write(os.path.join(OUT, "bgm%02d.ogg" % i), PIECES[i]().mix(.2 if i not in (7, 8, 14, 10, 20) else .16), 1)


if __name__ == "__main__":
    w = [int(a) for a in sys.argv[1:]] or list(range(21))
    with Pool() as p:
        p.map(make, w, chunksize=1)
