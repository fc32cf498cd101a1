"""The twelve tunes, each under the name of its file. The title's melody comes back, slower, after a match."""
from song import Song, filled
from synth import (bass, brass, electric_piano, flute, glockenspiel, guitar, lead, marimba, organ, staccato, strings,
                   vibraphone)


def title():
    """An anthem to walk onto the pitch with."""
    song = Song(132, "D | A/C# | Bm7 | G | D/F# | G | Em7 | A | G | A | F#m7 | Bm7 | G | A | Bm7 F#m7 | G A", seed=1)
    song.melody(brass, "d5:3 e5:3 f#5:2 a5:6 f#5:2 | e5:3 d5:3 e5:2 a4:8 | d5:3 e5:3 f#5:2 b5:4 a5:4 |"
                "g5:3 f#5:3 d5:2 d5:4 e5:4 | f#5:3 g5:3 a5:2 d6:6 a5:2 | b5:3 a5:3 g5:2 b5:4 d5:4 |"
                "e5:3 f#5:3 g5:2 b5:4 g5:4 | a5:3 g5:3 e5:2 e5:6 -:2", 0, bars=(0, 8))
    song.melody(lead, "b5:6 a5:2 g5:4 a5:4 | c#6:6 b5:2 a5:4 e5:4 | a5:6 f#5:2 c#5:4 e5:4 | d5:3 e5:3 f#5:2 d5:8 |"
                "b5:6 a5:2 g5:4 b5:4 | c#6:3 b5:3 a5:2 e6:8 | d6:6 b5:2 a5:4 c#5:4 | d5:3 g5:3 b5:2 a5:6 -:2", 0,
                bars=(8, 16))
    song.melody(glockenspiel, "b5:6 a5:2 g5:4 a5:4 | c#6:6 b5:2 a5:4 e5:4 | a5:6 f#5:2 c#5:4 e5:4 |"
                "d5:3 e5:3 f#5:2 d5:8", -11, bars=(8, 12), shift=12)
    song.chords(strings, "x---------------", -8, low=59)
    song.chords(guitar, "x-.x--x-..x-x-x-", -8, low=55)
    song.line(bass, "1--1--1-1--1--5-", -3)
    for bars in (0, 8), (12, 16):
        song.drums(-5, kick="X.....x.X..x..x.", snare=filled("....X.......X..o", "....X..o..x.xxXX"),
                   hat="x.o.x.o.x.o.x.ox", bars=bars)
    song.drums(-8, kick="X.......X.......", hat="x.o.x.o.x.o.x.ox", snare=filled("." * 16, "........o.o.xxXX"),
               bars=(8, 12))
    song.drums(-14, crash="X" + "." * 127)
    return song.mix(1.4)


def ground():
    """Home on a sunny morning."""
    verse = "F6 | Em7b5 A7 | Dm7 | Cm7 F7 | Bbmaj7 | Am7 Dm7 | Gm7 | C7sus4 C7"
    song = Song(106, f"{verse} | Bbmaj7 | Am7 D7 | Gm7 C7 | F6 C7 | {verse} | Bbmaj7 | Bbm6 | Am7 D7 | Gm7 C7", seed=2)
    song.melody(vibraphone, "c5:3 a4:3 c5:2 f5:6 e5:2 | d5:3 e5:3 g5:2 e5:4 c#5:4 | d5:3 f5:3 a5:2 a5:6 g5:2 |"
                "g5:3 eb5:3 d5:2 c5:4 eb5:4 | d5:3 f5:3 a5:2 a5:4 f5:4 | g5:3 e5:3 c5:2 f5:4 d5:4 |"
                "bb4:3 d5:3 f5:2 g5:4 f5:4 | f5:3 d5:3 c5:2 e5:8", 0, bars=(0, 8))
    song.melody(flute, "f5:4 d5:2 f5:2 a5:6 g5:2 | g5:3 e5:3 c5:2 f#5:4 a5:4 | bb5:3 a5:3 g5:2 e5:4 g5:4 | f5:8 -:8",
                0, bars=(8, 12))
    song.melody(electric_piano, "a5:6 g5:2 f5:4 c5:4 | d5:4 g5:4 e5:2 g5:2 c#5:4 | d5:6 f5:2 a5:8 |"
                "bb5:4 g5:4 a5:4 f5:4 | f5:6 a5:2 d5:8 | e5:4 g5:4 f5:2 a5:2 d5:4 | g5:3 f5:3 d5:2 bb4:8 |"
                "c5:4 f5:4 e5:4 -:4", 0, bars=(12, 20))
    song.melody(flute, "d5:8 f5:8 | db5:8 f5:4 g5:4 | e5:4 g5:4 f#5:4 a5:4 | bb5:4 a5:2 g5:2 e5:8", 0, bars=(20, 24))
    song.chords(guitar, "x--x--x-..x--x-.", -5, low=55)
    song.chords(electric_piano, "x---------------", -9, low=57, bars=(4, 12))
    song.chords(strings, "x---------------", -10, low=57, bars=(16, 24))
    song.line(bass, "1-----5-5-----1-", -4)
    song.drums(-9, shaker="xoxoxoxoxoxoxoxo", rim=filled("x..x..x...x..x..", "x..x..x...x.xx.x"),
               kick="x......xx......x", bars=(0, 12))
    song.drums(-14, shaker="xoxoxoxoxoxoxoxo", bars=(12, 16))
    song.drums(-9, shaker="xoxoxoxoxoxoxoxo", rim=filled("x..x..x...x..x..", "x..x..x.x.xxx.xx"),
               kick="x......xx......x", bars=(16, 24))
    return song.mix(1.1)


def clubhouse():
    """A lounge with old photographs on the wall."""
    verse = "Bbmaj7 G7 | Cm7 F7 | Dm7 G7 | Cm7 F7 | Bbmaj7 Bb7 | Ebmaj7 Ebm6 | Dm7 G7 | Cm7 F7"
    song = Song(100, f"{verse} | Ebmaj7 | Dm7 | Cm7 F7 | Bb6 F7 | {verse} | Gm7 | C7 | Cm7 | F7sus4 F7", swing=0.62,
                seed=3)
    song.melody(electric_piano, "d5:2 f5:4 d5:2 b4:4 d5:2 f5:2 | eb5:4 g5:2 eb5:2 c5:4 a4:4 |"
                "f5:2 a5:4 f5:2 g5:4 f5:2 d5:2 | eb5:6 d5:2 c5:8 | d5:2 f5:4 a5:2 ab5:4 f5:4 |"
                "g5:4 bb5:4 gb5:4 eb5:4 | f5:2 d5:4 f5:2 b4:4 d5:4 | c5:6 eb5:2 a4:8", 0, bars=(0, 8))
    song.melody(vibraphone, "g5:6 f5:2 g5:4 bb5:4 | a5:6 f5:2 d5:8 | eb5:2 g5:4 bb5:2 a5:4 f5:2 eb5:2 | d5:4 bb4:4 -:8",
                0, bars=(8, 12))
    song.melody(guitar, "d5:4 f5:4 g5:2 f5:2 d5:4 | c5:2 eb5:2 g5:4 a5:2 g5:2 eb5:4 | f5:4 d5:2 c5:2 b4:4 d5:4 |"
                "eb5:2 d5:2 c5:4 a4:8 | f5:4 d5:4 ab5:6 f5:2 | bb5:4 g5:4 gb5:6 eb5:2 | d5:2 f5:2 a5:4 g5:4 b4:4 |"
                "c5:4 eb5:4 f5:4 -:4", 0, bars=(12, 20))
    song.melody(vibraphone, "bb5:6 g5:2 d5:8 | e5:4 g5:2 bb5:2 g5:8 | eb5:2 g5:4 bb5:2 g5:4 c5:4 | f5:4 eb5:4 a4:4 -:4",
                0, bars=(20, 24))
    song.chords(guitar, "x--.x--.x--.x--.", -10, low=53, bars=(0, 12))
    song.chords(electric_piano, "..x--...x-...x--", -8, low=53, bars=(12, 24))
    song.chords(organ, "......x-........|..x-..........x-", -12, low=57, bars=(0, 12))
    song.line(bass, "1---3---1---<---", -3)
    song.drums(-11, brush=filled("x...X.x.x...X.x.", "x...X.x.x.x.X.xx"), kick="o.......o.......",
               hat="....x.......x...")
    return song.mix(1.0)


def practice():
    """Everybody run."""
    song = Song(126, "G | D/F# | Em7 | C D | G | D/F# | C | D | Em7 | C | G/B D | C D", seed=4)
    song.melody(brass, "d5:2 d5:2 g5:4 b5:4 a5:2 g5:2 | a5:4 f#5:4 d5:6 -:2 | e5:2 e5:2 g5:4 b5:4 a5:2 g5:2 |"
                "e5:4 g5:4 f#5:4 a5:4 | d5:2 d5:2 g5:4 b5:4 d6:2 b5:2 | a5:4 b5:2 a5:2 f#5:6 -:2 |"
                "e5:2 g5:2 c6:4 g5:4 e5:4 | a5:8 -:8", 0, bars=(0, 8))
    song.melody(marimba, "b5:3 a5:3 g5:2 e5:4 g5:4 | g5:3 e5:3 c5:2 e5:4 g5:4 | d5:4 g5:4 f#5:4 a5:4 |"
                "g5:4 e5:4 f#5:4 -:4", 0, bars=(8, 12))
    song.chords(guitar, "..x...x...x...x.", -7, low=55)
    song.arpeggio(marimba, "0.1.2.1.0.1.2.3.", -12, low=67, bars=(0, 8))
    song.line(bass, "1--.5--.1--.5-3-", -3)
    song.drums(-6, kick="X.......X.x.....", snare=filled("..o.X..oo.o.X.oo", "..o.X..oo.x.XxXx"),
               hat="x...x...x...x...", bars=(0, 8))
    song.drums(-9, kick="X.......X.......", snare=filled("....x.......x...", "....x...x.x.xxXX"),
               hat="x.o.x.o.x.o.x.o.", bars=(8, 12))
    return song.mix(1.0)


def board():
    """Dice, squares and a wink."""
    verse = "C | C | F | C | Dm7 | G7 | C A7 | D7 G7"
    song = Song(114, f"{verse} | F | C/E | D7 | G7 | {verse} | Am7 | D7 | Dm7 | G7", swing=0.5, seed=5)
    song.melody(marimba, "e5:2 g5:2 c5:2 g5:2 e5:4 -:4 | e5:2 g5:2 c6:2 g5:2 a5:2 g5:2 e5:4 |"
                "f5:2 a5:2 c5:2 a5:2 f5:4 -:4 | e5:2 d5:2 c5:2 d5:2 e5:4 g5:4 | a5:2 f5:2 d5:2 f5:2 a5:4 c6:4 |"
                "b5:2 g5:2 f5:2 d5:2 b4:4 -:4 | c5:2 e5:2 g5:2 e5:2 c#5:2 e5:2 a5:4 |"
                "f#5:2 a5:2 f#5:2 d5:2 g5:4 -:4", 0, bars=(0, 8))
    song.melody(flute, "a5:4 c6:2 a5:2 f5:4 a5:4 | g5:4 c6:2 g5:2 e5:4 g5:4 | f#5:2 f#5:2 a5:2 f#5:2 d5:4 c5:4 |"
                "b4:2 d5:2 f5:2 d5:2 g5:4 -:4", 0, bars=(8, 12))
    song.melody(electric_piano, "c5:4 e5:2 g5:2 e5:4 c5:4 | e5:2 g5:2 a5:2 g5:2 c6:8 | a5:4 f5:2 a5:2 c6:4 a5:4 |"
                "g5:4 e5:4 c5:4 -:4 | d5:2 f5:2 a5:4 f5:2 a5:2 d5:4 | b4:2 d5:2 g5:4 f5:4 d5:4 | e5:4 g5:4 c#5:4 e5:4 |"
                "d5:2 f#5:2 a5:4 b5:4 g5:4", 0, bars=(12, 20))
    song.melody(flute, "c6:4 a5:2 g5:2 e5:8 | f#5:4 a5:4 d5:8 | f5:2 a5:2 c6:4 a5:4 f5:4 | g5:4 b5:4 g5:8", 0,
                bars=(20, 24))
    song.chords(staccato, "....x-......x-..", -7, low=55)
    song.arpeggio(marimba, "0...2...1...2...", -12, low=67, bars=(12, 20))
    song.line(bass, "1-......5-......", -3, low=33)
    song.drums(-10, kick="x.......x.......", rim=filled("....x.o.....x.oo", "....x.o.x.x.xxx."),
               shaker="x.o.x.o.x.o.x.o.")
    return song.mix(0.9)


def duel():
    """Eye to eye."""
    song = Song(142, "Am | Am | F | E7 | Am | Dm | F | E7 | Dm7 | Am | Bm7b5 | E7", seed=6)
    song.melody(brass, "a4:4 c5:4 e5:6 d5:2 | c5:4 a4:4 e5:8 | f5:4 a5:4 c6:6 a5:2 | g#5:4 e5:4 b4:8 |"
                "a4:4 c5:4 e5:6 a5:2 | a5:4 f5:4 d5:8 | c6:4 a5:4 f5:4 a5:4 | g#5:12 -:4", 0, bars=(0, 8))
    song.melody(lead, "f5:6 a5:2 d5:8 | e5:6 a5:2 c5:8 | d5:4 f5:4 a5:4 f5:4 | e5:4 g#5:4 b5:8", 0, bars=(8, 12))
    song.arpeggio(staccato, "0.1.2.1.0.1.2.1.", -4, low=57)
    song.chords(strings, "x---------------", -9, low=57)
    song.line(bass, "1-1-1-1-1-1-1-1-", -3, low=33)
    song.drums(-6, kick="X.....x.X.....x.", tom=filled("......o.......xx", "......o.x.x.xxXX"),
               snare="....x.......x...", hat="x.x.x.x.x.x.x.x.", bars=(0, 8))
    song.drums(-8, kick="X.......X.......", tom=filled("......o.......oo", "x.x.x.x.xxxxXXXX"), hat="x...x...x...x...",
               bars=(8, 12))
    return song.mix(1.2)


def city():
    """Window-shopping at dusk."""
    verse = "Abmaj7 | Bb7 | Gm7 | Cm7 | Abmaj7 | Bb7 | Ebmaj7 | Bbm7 Eb7"
    song = Song(110, f"{verse} | Abmaj7 | Gm7 C7 | Fm7 | Bb7sus4 Bb7 | {verse} | Fm7 | Gm7 | Abmaj7 | Bb7sus4 Bb7",
                seed=7)
    song.melody(lead, "c5:3 eb5:3 g5:4 eb5:6 | d5:3 f5:3 ab5:4 f5:6 | bb5:3 g5:3 f5:2 d5:8 |"
                "eb5:3 g5:3 bb5:4 g5:4 -:2 | c5:3 eb5:3 g5:4 c6:6 | bb5:3 ab5:3 f5:4 d5:6 | g5:3 bb5:3 d6:4 bb5:6 |"
                "ab5:3 f5:3 db5:2 g5:6 -:2", 0, bars=(0, 8))
    song.melody(electric_piano, "eb5:2 g5:2 c6:4 bb5:2 g5:6 | d5:2 f5:2 bb5:4 bb5:2 g5:2 e5:4 |"
                "c5:2 eb5:2 ab5:4 g5:2 eb5:6 | f5:3 eb5:3 bb4:2 d5:6 -:2", 0, bars=(8, 12))
    song.melody(vibraphone, "g5:6 eb5:2 c5:8 | f5:6 d5:2 bb4:8 | d5:3 f5:3 g5:2 bb5:8 | g5:6 eb5:2 c5:8 |"
                "eb5:3 g5:3 c6:4 g5:6 | d5:3 f5:3 bb5:4 ab5:6 | g5:6 f5:2 bb5:8 | db5:4 f5:4 g5:4 -:4", 0,
                bars=(12, 20))
    song.melody(lead, "ab5:6 eb5:2 c5:8 | bb5:6 f5:2 d5:8 | c6:6 g5:2 eb5:8 | f5:3 eb5:3 bb4:2 d5:6 -:2", 0,
                bars=(20, 24))
    song.chords(electric_piano, "x--..x-...x--.x-", -6, low=56)
    song.chords(guitar, "..x.x..x..x.x..x", -11, low=63, bars=(0, 12))
    song.chords(strings, "x---------------", -10, low=56, bars=(16, 24))
    song.line(bass, "1--1..8-..1-5-7-", -2)
    song.drums(-6, kick="X..x....X.x.....", clap=filled("....x.......x...", "....x.......x.xx"), hat="xoxoxoxoxoxoxox.",
               open="..............x.", bars=(0, 12))
    song.drums(-11, kick="X.......X.......", hat="x.o.x.o.x.o.x.o.", bars=(12, 16))
    song.drums(-6, kick="X..x....X.x.....", clap=filled("....x.......x...", "....x.....x.xxxx"), hat="xoxoxoxoxoxoxox.",
               open="..............x.", bars=(16, 24))
    return song.mix(1.1)


def match():
    """Ninety minutes: the drums lead and the melody leaves room."""
    song = Song(136, "Dm | Bb | F | C | Dm | Bb | F | C | Gm7 | Bb | F/A | C | Gm7 | Bb | C | A7 |"
                "Dm | Dm | Bb | Bb | Gm7 | Gm7 | A7sus4 | A7 | Bb | C | Am7 | Dm | Bb | C | Dm | A7", seed=8)
    song.melody(strings, "a5:8 f5:8 | d5:8 f5:8 | c5:8 a5:8 | g5:16 | a5:8 d6:8 | d6:8 bb5:8 | a5:8 c6:8 | g5:16", -1,
                bars=(0, 8))
    song.melody(brass, "d5:3 f5:3 g5:2 bb5:8 | f5:3 g5:3 bb5:2 d6:8 | c6:3 a5:3 f5:2 a5:8 | g5:12 -:4 |"
                "d5:3 f5:3 g5:2 bb5:8 | f5:3 g5:3 bb5:2 d6:8 | c6:3 g5:3 e5:2 g5:8 | a5:12 -:4", 0, bars=(8, 16))
    song.melody(lead, "bb5:6 f5:2 d5:8 | c6:6 g5:2 e5:8 | c5:4 e5:4 a5:8 | f5:6 a5:2 d5:8 | bb5:6 f5:2 d5:8 |"
                "c6:6 g5:2 e5:8 | f5:4 a5:4 d6:8 | c#6:8 a5:4 -:4", 0, bars=(24, 32))
    song.arpeggio(staccato, "0.02.02.0.02.021", -5, low=57)
    song.chords(brass, "x--x--x-........", -9, low=55, bars=(8, 16))
    song.chords(strings, "x---------------", -3, low=57, bars=(16, 24))
    song.chords(strings, "x---------------", -8, low=57, bars=(24, 32))
    song.line(bass, "1-1-1-1-1-1-1-5-", -3, bars=(0, 16))
    song.line(bass, "1---------------", -5, bars=(16, 24))
    song.line(bass, "1-1-1-1-1-1-1-5-", -3, bars=(24, 32))
    for bars in (0, 16), (24, 32):
        song.drums(-4, stomp="X...X.......X...", clap="........X.......", hat="x.o.x.o.x.o.x.o.",
                   tom=filled("............o.xx", "......x.x.x.xxxx"), bars=bars)
    song.drums(-5, stomp="X.......X.......", hat="x.o.x.o.x.o.x.o.", tom=7 * "......o.......oo" + "o.o.x.x.x.x.XXXX",
               bars=(16, 24))
    return song.mix(1.3)


def match_result():
    """The title's melody on the way home."""
    song = Song(88, "D | A/C# | Bm7 | Gmaj7 | D/F# | Gmaj7 | Em7 | A7sus4 A7", seed=9)
    song.melody(electric_piano, "d5:3 e5:3 f#5:2 a5:6 f#5:2 | e5:3 d5:3 e5:2 a4:8 | d5:3 e5:3 f#5:2 b5:4 a5:4 |"
                "g5:3 f#5:3 d5:2 d5:8 | f#5:3 g5:3 a5:2 d6:6 a5:2 | b5:3 a5:3 f#5:2 d5:8 |"
                "e5:3 f#5:3 g5:2 b5:4 g5:4 | e5:6 d5:2 c#5:6 -:2", 0)
    song.chords(strings, "x---------------", -6, low=57)
    song.arpeggio(guitar, "0.1.2.3.2.1.2.1.", -6, low=57)
    song.line(bass, "1-----1-5-------", -4)
    song.drums(-9, kick="X......x..x.....", rim=filled("....x.......x...", "....x.....x.x.ox"),
               shaker="x.o.x.o.x.o.x.o.")
    return song.mix(1.6)


def league():
    """Flags, tables and a long season."""
    verse = "A | B | G#m7 | C#m7 | A | B | E | E/G#"
    song = Song(122, f"{verse} | A | B | C#m7 | B7sus4 B7 | {verse} | F#m7 | G#m7 | A | B7sus4 B7", seed=10)
    song.melody(lead, "c#5:4 e5:2 a5:6 g#5:4 | f#5:4 d#5:2 b5:6 f#5:4 | g#5:4 d#5:2 b5:6 f#5:4 | e5:8 g#5:8 |"
                "c#5:4 e5:2 a5:6 b5:4 | b5:4 f#5:2 d#6:6 b5:4 | g#5:4 b5:4 e6:8 | e6:4 b5:4 g#5:6 -:2", 0, bars=(0, 8))
    song.melody(brass, "e5:3 a5:3 c#6:2 e5:8 | f#5:3 b5:3 d#6:2 f#5:8 | g#5:3 e5:3 c#5:2 g#5:8 |"
                "f#5:3 e5:3 b4:2 d#5:6 -:2", 0, bars=(8, 12))
    song.melody(electric_piano, "e5:6 c#5:2 a5:8 | f#5:6 d#5:2 b5:8 | b5:4 g#5:4 d#5:8 | e5:6 g#5:2 c#5:8 |"
                "a5:6 c#6:2 e5:8 | f#5:4 b5:4 d#6:8 | e6:6 b5:2 g#5:8 | b5:4 g#5:4 e5:4 -:4", 0, bars=(12, 20))
    song.melody(brass, "a5:6 f#5:2 c#5:8 | b5:6 g#5:2 d#5:8 | c#5:3 e5:3 a5:2 c#6:8 | b5:4 e5:4 f#5:4 d#5:4", 0,
                bars=(20, 24))
    song.chords(strings, "x---------------", -8, low=56)
    song.arpeggio(guitar, "0.2.1.2.0.2.1.2.", -7, low=64)
    song.line(bass, "1-1-1-1-1-1-5-5-", -3, low=33)
    song.drums(-5, kick="X...x...X...x...", clap=filled("....x.......x...", "....x.......x.xx"),
               open="..o...o...o...o.", hat="x...x...x...x...", bars=(0, 12))
    song.drums(-10, kick="X.......X.......", hat="x.o.x.o.x.o.x.o.", bars=(12, 16))
    song.drums(-5, kick="X...x...X...x...", clap=filled("....x.......x...", "....x...x.x.xxxx"),
               open="..o...o...o...o.", hat="x...x...x...x...", bars=(16, 24))
    return song.mix(1.3)


def tutorial():
    """Take your time."""
    song = Song(98, "C | G/B | Am7 | F | C/E | F | Dm7 | G7", seed=11)
    song.melody(glockenspiel, "g5:4 e5:4 c5:4 e5:4 | d5:4 g5:4 b4:8 | c5:4 e5:4 g5:4 e5:4 | f5:4 a5:4 c5:8 |"
                "g5:4 c6:4 g5:4 e5:4 | a5:4 f5:4 c5:8 | d5:4 f5:4 a5:4 f5:4 | g5:4 d5:4 b4:4 -:4", 0)
    song.chords(guitar, "x-..x-x-.xx-x-x-", -3, low=60)
    song.line(bass, "1-----..5-----..", -5)
    song.drums(-11, kick="x.......x.......", shaker="x.x.x.x.x.x.x.x.",
               rim=filled("....x.......x...", "....x.....x.x.x."))
    return song.mix(1.0)


def abroad():
    """Carnival, seen from the touchline."""
    song = Song(124, "A6 | A6 | Bm7 | E7 | Bm7 | E7 | A6 | A7 | Dmaj7 | Dm6 | C#m7 F#7 | Bm7 E7", seed=12)
    song.melody(flute, "e5:3 f#5:3 a5:4 c#6:4 a5:2 | f#5:3 e5:3 c#5:4 e5:6 | d5:3 f#5:3 a5:4 b5:4 a5:2 |"
                "g#5:3 e5:3 d5:4 b4:6 | d5:3 f#5:3 a5:4 d6:4 b5:2 | g#5:3 b5:3 e5:4 d5:6 | c#5:3 e5:3 a5:4 e5:6 |"
                "g5:3 e5:3 c#5:4 a5:6", 0, bars=(0, 8))
    song.melody(brass, "f#5:3 a5:3 c#6:4 a5:6 | f5:3 a5:3 b5:4 a5:6 | g#5:4 e5:4 f#5:4 a#5:4 | b5:4 f#5:4 g#5:8", 0,
                bars=(8, 12))
    song.chords(guitar, "x-.x-.x-x-.x.x-.", -5, low=57)
    song.line(bass, "1--.5-5-5--.1-1-", -3, low=33)
    song.drums(-6, kick="x..xX..xx..xX..x", shaker="XoxoXoxoXoxoXoxo",
               conga=filled("..x...x...x..xx.", "..x.x.xx.xx.xxXX"),
               low_conga="X.......X.......", bell="x.x..x.x.x.x..x.", bars=(0, 8))
    song.drums(-8, kick="x...X...x...X...", shaker="XoxoXoxoXoxoXoxo",
               conga=filled("..x...x...x..xx.", "x.xx.xx.x.xxXXXX"), low_conga="X.......X.......", bars=(8, 12))
    return song.mix(1.0)


TUNES = {
    "bgm_ground": ground, "bgm_clubhouse": clubhouse, "bgm_practice": practice, "bgm_sugoroku": board,
    "bgm_pickup": duel, "bgm_city": city, "bgm_movie": match, "bgm_movie_result": match_result, "bgm_game": league,
    "bgm_top": title, "bgm_tutorial": tutorial, "bgm_abroad": abroad,
}
