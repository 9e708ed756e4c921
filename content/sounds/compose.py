#!/usr/bin/env python3
"""Plays the music of the album, the events, the offers and the loader. Needs fluidsynth, fluid-soundfont-gm and sox; the results are checked in.

A line of music is a list of notes like "e5 g5*2 - c4+e4": its unit is told with the line, * lengthens a note, - is a rest, + makes a chord.
Each tune is played through twice, the second time with another voice for its melody. It joins its own beginning: all of that is played
twice, the second pass is kept, and its last moment glides into the one that came before it began. Afterwards run measure.py."""

import array
import os
import subprocess
import sys
import tempfile
import wave

BANK = "/usr/share/sounds/sf2/FluidR3_GM.sf2"
TICKS = 480
RATE = 44100
SEAM = RATE * 40 // 1000
SCALE = {"c": 0, "d": 2, "e": 4, "f": 5, "g": 7, "a": 9, "b": 11}
DRUMS = 9


def key(name):
    return 12 * (int(name[-1]) + 1) + SCALE[name[0]] + name.count("#") - name[1:].count("b")


class Tune:
    def __init__(self, bpm, beats, shift=0):
        self.bpm, self.beats, self.shift = bpm, beats, shift
        self.notes, self.setup, self.voices = [], [], []

    def voice(self, channel, program, volume, pan=64, reverb=60, again=None):
        """The instrument of a channel, and the one that takes its place the second time, with its volume."""
        self.voices.append((channel, (program, volume), again or (program, volume)))
        self.setup += [(0xB0 | channel, 10, pan), (0xB0 | channel, 91, reverb)]

    def play(self, channel, unit, line, loud=84, hold=0.92, at=0.0):
        for token in line.replace("|", " ").split():
            name, _, times = token.partition("*")
            length = unit * float(times or 1)
            if name != "-":
                # The first beat of a bar carries a little more.
                accent = 8 if at % 4 < 0.01 else 0
                self.notes += [(at, length * hold, channel, key(note) + self.shift, loud + accent) for note in name.split("+")]
            at += length

    def beat(self, drum, places, loud, bar=4):
        for start in range(0, self.beats, bar):
            self.notes += [(start + place, 0.2, DRUMS, drum, loud) for place in places]

    def save(self, path):
        events = [(0, 0, data) for data in self.setup]
        for time in range(4):
            begin = time * self.beats
            for channel, *turns in self.voices:
                program, volume = turns[time % 2]
                events += [(begin * TICKS, 0, (0xC0 | channel, program)), (begin * TICKS, 0, (0xB0 | channel, 7, volume))]
            for start, length, channel, pitch, loud in self.notes:
                events.append((round((begin + start) * TICKS), 2, (0x90 | channel, pitch, loud)))
                events.append((round((begin + start + length) * TICKS), 1, (0x80 | channel, pitch, 0)))
        track, now = bytearray(b"\0\xff\x51\x03" + (60_000_000 // self.bpm).to_bytes(3, "big")), 0
        for tick, _, data in sorted(events, key=lambda event: event[:2]):
            track += distance(tick - now) + bytes(data)
            now = tick
        track += distance(TICKS * 6) + b"\xb0\x0f\0\0\xff\x2f\0"
        with open(path, "wb") as file:
            file.write(b"MThd\0\0\0\x06\0\0\0\x01" + TICKS.to_bytes(2, "big") + b"MTrk" + len(track).to_bytes(4, "big") + track)


def distance(ticks):
    parts = [ticks & 127]
    while ticks := ticks >> 7:
        parts.insert(0, ticks & 127 | 128)
    return bytes(parts)


def witch():
    """Sneaks through the kitchen: plucked strings, a bassoon, and a celesta over the cauldron."""
    tune = Tune(112, 64)
    tune.voice(0, 45, 105, 50)
    tune.voice(1, 70, 96, 74, again=(71, 96))
    tune.voice(2, 8, 92, 40, 90, again=(11, 127))
    tune.voice(3, 48, 46, 64, 90)
    tune.voice(DRUMS, 0, 70)
    chords = "d2 a4+d5+f5 a2 a4+d5+f5 | d2 a4+d5+f5 a2 a4+d5+f5 | a2 a4+c#5+g5 e2 a4+c#5+g5 | a2 a4+c#5+g5 e2 a4+c#5+g5 |" \
        "g2 bb4+d5 d2 bb4+d5 | d2 a4+f5 a2 a4+f5 | a2 c#5+g5 e2 c#5+g5 | d2 a4+f5 a2 -"
    tune.play(0, 1, chords, 88, 0.4)
    tune.play(0, 1, "bb2 d5+f5 f2 d5+f5 | f2 c5+f5 c3 c5+f5 | g2 bb4+d5 d3 bb4+d5 | a2 c#5+e5 e3 c#5+e5 |"
              "d2 a4+f5 a2 a4+f5 | g2 bb4+d5 a2 c#5+g5 | d2 a4+f5 a2 a4+f5 | a2 c#5+g5 a2 -", 88, 0.4, 32)
    tune.play(1, 0.5, "d3 - f3 - a3 - f3 - | d3 - f3 - a3*3 - | c#3 - e3 - g3 - e3 - | c#3 - e3 - g3*3 - |"
              "bb3 - a3 - g3 - f3 - | a3 - g3 - f3 - e3 - | c#3 - e3 - a3 - g3 - | f3 - d3 - d3*2 - -", 96, 0.7)
    tune.play(2, 0.5, "d6 bb5 f5 bb5 d6*2 - - | c6 a5 f5 a5 c6*2 - - | d6 c6 bb5 g5 bb5*2 - - | a5 c#6 e6 g6 a6*3 - |"
              "f6 e6 d6 a5 f5*2 a5*2 | g5 bb5 d6 g6 c#6*2 e6*2 | d6*4 a5*2 f5*2 | e5 g5 a5 c#6 e6*2 - -", 84, 1.1, 32)
    tune.play(3, 4, "a3+d4+f4*2 a3+c#4+g4*2 bb3+d4+g4 a3+d4+f4 a3+c#4+g4 a3+d4+f4", 60)
    tune.play(3, 4, "bb3+d4+f4 a3+c4+f4 bb3+d4+g4 a3+c#4+e4 a3+d4+f4 bb3+d4+g4 a3+d4+f4 a3+c#4+g4", 60, at=32)
    tune.beat(76, (1, 3), 50)
    tune.beat(77, (1.5,), 44)
    return tune


def roses():
    """A waltz in the garden: harp, flute and strings."""
    tune = Tune(138, 96)
    tune.voice(0, 46, 96, 46, 80)
    tune.voice(1, 73, 88, 78, 80, again=(68, 88))
    tune.voice(2, 48, 58, 64, 90)
    tune.voice(3, 32, 84)
    harmony = {"G": "g4 b4 d5", "E": "g4 b4 e5", "C": "g4 c5 e5", "D": "f#4 c5 d5", "B": "f#4 b4 d5", "A": "a4 c5 e5"}
    roots = {"G": "g2", "E": "e2", "C": "c3", "D": "d3", "B": "b2", "A": "a2"}
    for bar, name in enumerate("GGEECDGDEBCGADGDGGEECDBECDBEADGG"):
        low, middle, high = harmony[name].split()
        tune.play(0, 0.5, f"{low} {middle} {high} {middle} {high} {middle}", 66, 2, bar * 3)
        tune.play(2, 3, f"{low}+{middle}+{high}", 52, 1, bar * 3)
        tune.play(3, 1, f"{roots[name]}*2 -", 84, 0.9, bar * 3)
    tune.play(1, 1, "b5*2 d6 | g5*3 | e5*2 g5 | b5*3 | c6*2 b5 | a5*2 f#5 | g5*3 | a5*2 - | b5*2 g5 | f#5*2 d5 | e5*2 c6 | b5*3 |"
              "a5 b5 c6 | d6*2 f#5 | g5*3 | - - a5", 84)
    tune.play(1, 1, "b5 c6 d6 | g6*3 | e6*2 d6 | b5*3 | c6 d6 e6 | d6*2 a5 | b5*2 a5 | g5*3 | e6*2 c6 | a5*2 d6 | b5*2 f#5 | g5*3 |"
              "a5 c6 e6 | d6*2 f#5 | g5*3 | g5*2 -", 88, at=48)
    return tune


def snow():
    """Sleigh bells, a glockenspiel and a music box."""
    tune = Tune(126, 64)
    tune.voice(0, 9, 84, 76, 80, again=(8, 110))
    tune.voice(1, 10, 92, 48, 80, again=(73, 75))
    tune.voice(2, 45, 92)
    tune.voice(3, 49, 48, 64, 90)
    tune.voice(DRUMS, 0, 76, 64, 60)
    names = {"C": ("c3 g2", "e4+g4+c5"), "F": ("f2 c3", "f4+a4+c5"), "G": ("g2 d3", "d4+g4+b4"), "A": ("a2 e3", "e4+a4+c5"), "D": ("d3 a2", "d4+f4+a4")}
    for bar, name in enumerate("CAFGCADGFGCADGCG"):
        (low, fifth), chord = names[name][0].split(), names[name][1]
        tune.play(2, 1, f"{low} {chord} {fifth} {chord}", 78, 0.4, bar * 4)
        tune.play(3, 4, chord, 56, 1, bar * 4)
    tune.play(1, 0.5, "g5 e5 g5 c6 b5*2 g5*2 | a5 e5 a5 c6 b5*2 a5*2 | a5 f5 a5 c6 e6*2 d6*2 | d6 b5 g5 b5 d6*4 |"
              "e6 c6 g5 c6 e6*2 d6*2 | c6 a5 e5 a5 c6*2 b5*2 | a5 d6 c6 a5 f5*2 a5*2 | g5 a5 b5 c6 d6*4", 88, 1.2)
    tune.play(0, 0.5, "c6*2 f6 e6 c6*2 a5*2 | b5*2 g6 f6 d6*2 b5*2 | e6 g6 c7 g6 e6*4 | e6 a6 c7 a6 e6*4 |"
              "f6 d6 a5 d6 f6*2 e6 d6 | d6 b5 g5 b5 d6*2 f6*2 | e6*2 g6*2 c7*4 | b6 g6 d6 b5 g5*4", 74, 1.5, 32)
    tune.play(1, 1, "f5+a5*2 c6*2 | g5+b5*2 d6*2 | e5+g5*4 | e5+a5*4 | d5+f5*2 a5*2 | d5+g5*2 b5*2 | e5+g5*4 | d5+g5*4", 74, 1.2, 32)
    tune.beat(83, (0, 1, 2, 3), 74)
    tune.beat(83, (0.5, 1.5, 2.5, 3.5), 44)
    return tune


def summer():
    """Steel drums on the beach."""
    tune = Tune(112, 64)
    tune.voice(0, 114, 102, 70, again=(11, 127))
    tune.voice(1, 12, 78, 44)
    tune.voice(2, 33, 104)
    tune.voice(3, 24, 70, 84)
    tune.voice(DRUMS, 0, 88)
    names = {"F": ("f2 c3 a2", "a4+c5+f5"), "B": ("bb2 f2 d3", "bb4+d5+f5"), "C": ("c3 g2 e3", "g4+c5+e5"), "D": ("d3 a2 f2", "a4+d5+f5"), "G": ("g2 d3 bb2", "bb4+d5+g5")}
    for bar, name in enumerate("FBCFFBCFDGCFBCFC"):
        (root, fifth, third), chord = names[name][0].split(), names[name][1]
        tune.play(2, 0.5, f"{root}*3 {third} - {fifth} {fifth}*2", 92, 0.8, bar * 4)
        tune.play(1, 0.5, f"- {chord} - {chord} {chord} - {chord} -", 70, 0.6, bar * 4)
        tune.play(3, 0.5, f"- - {chord} - - {chord} {chord} -", 58, 0.5, bar * 4)
    tune.play(0, 0.5, "c5 f5 a5 c6*2 a5 f5*2 | bb5*2 a5 g5*2 f5 d5*2 | e5 g5 bb5 c6*2 bb5 g5*2 | a5*3 f5*3 - - |"
              "c5 f5 a5 c6*2 d6 c6*2 | d6*2 c6 bb5*2 a5 g5*2 | c6*2 bb5 g5*2 e5 g5*2 | f5*6 - -", 94, 1)
    tune.play(0, 0.5, "f6*2 e6 d6*2 a5 f5*2 | g5 bb5 d6 f6*2 d6 bb5*2 | e6*2 d6 c6*2 bb5 g5*2 | a5*2 c6 f6*3 - - |"
              "d6 d6 - c6 bb5*2 d6*2 | c6 c6 - bb5 g5*2 e5*2 | f5*2 a5 c6*3 a5*2 | g5 g5 - c6*3 - -", 94, 1, 32)
    tune.beat(70, [step / 2 for step in range(8)], 58)
    tune.beat(63, (1, 2.5), 74)
    tune.beat(64, (0, 1.5, 3, 3.5), 70)
    tune.beat(75, (0, 1.5, 3), 46)
    tune.beat(36, (0, 2), 70)
    return tune


def pages(bpm, lead, again, comp):
    """For leafing in the album; faster and on other instruments it is the market of its duplicates."""
    tune = Tune(bpm, 64, shift=-3)
    tune.voice(0, lead, 92, 74, 80, again)
    tune.voice(1, comp, 84, 48, 70)
    tune.voice(2, 32, 92)
    tune.voice(3, 89, 42, 64, 90)
    names = {"E": ("eb2", "g3 bb3 d4 f4"), "C": ("c3", "g3 bb3 eb4 g4"), "A": ("ab2", "g3 c4 eb4 g4"), "B": ("bb2", "ab3 c4 d4 f4"), "F": ("f2", "ab3 c4 eb4 g4"), "G": ("g2", "bb3 d4 f4 bb4")}
    for bar, name in enumerate("ECABGCFBAGFEABEB"):
        root, notes = names[name][0], names[name][1].split()
        first, second, third, fourth = notes
        tune.play(1, 0.5, f"{first} {second} {third} {fourth} {third} {second} {third} {fourth}", 62, 1.8, bar * 4)
        tune.play(2, 1, f"{root}*3 {root}", 78, 0.9, bar * 4)
        tune.play(3, 4, "+".join(notes), 50, 1, bar * 4)
    tune.play(0, 0.5, "g5*3 f5 d5*2 bb4*2 | eb5*3 g5 bb5*4 | c6*3 bb5 g5*2 eb5*2 | f5*6 - - | d5*3 f5 bb5*2 a5*2 | g5*3 eb5 c5*4 |"
              "ab5*3 g5 eb5*2 c5*2 | d5*6 - -", 76, 1.2)
    tune.play(0, 0.5, "c6*2 eb6 c6 g5*4 | bb5*2 d6 bb5 f5*4 | ab5*2 c6 ab5 eb5*4 | g5*6 bb5*2 | c6*3 bb5 ab5*2 g5*2 | f5*3 g5 ab5*2 d5*2 |"
              "eb5*6 g5*2 | f5*4 - - bb4*2", 78, 1.2, 32)
    return tune


def patience():
    """For those who wait: a guitar, and a vibraphone that hums to itself."""
    tune = Tune(104, 64)
    tune.voice(0, 11, 127, 74, 80, again=(73, 72))
    tune.voice(1, 24, 80, 48, 60)
    tune.voice(2, 32, 92)
    tune.voice(DRUMS, 0, 96)
    names = {"C": ("c3 g2", "e4+g4+b4"), "A": ("a2 e2", "g4+c5+e5"), "D": ("d3 a2", "f4+a4+c5"), "G": ("g2 d3", "f4+b4+d5"), "E": ("e2 b2", "g4+b4+d5"),
             "X": ("a2 e2", "g4+c#5+e5"), "F": ("f2 c3", "e4+a4+c5"), "M": ("f2 c3", "d4+ab4+c5")}
    for bar, name in enumerate("CADGEXDGFMEADGCG"):
        (root, fifth), chord = names[name][0].split(), names[name][1]
        tune.play(1, 0.5, f"{chord} - - {chord} - {chord}*2 -", 62, 0.7, bar * 4)
        tune.play(2, 0.5, f"{root}*3 {fifth} {fifth}*3 {root}", 80, 0.9, bar * 4)
    tune.play(0, 0.5, "e5*2 g5 - b5*3 - | a5*2 g5 e5 - c5*2 - | d5 f5 a5 - c6*3 - | b5*2 a5 g5 - d5*2 - |"
              "b5*3 g5 - e5*2 - | c#6*2 b5 a5 - e5*2 - | f5 a5 c6 - a5*3 - | g5*2 f5 d5 b4*2 - -", 76, 1.1)
    tune.play(0, 0.5, "a5*3 c6 - e6*2 - | d6*2 c6 ab5 - f5*2 - | g5*3 b5 - d6*2 - | c6*2 b5 a5 - e5*2 - |"
              "f5 e5 d5 f5 a5*3 - | g5 f5 d5 f5 b5*3 - | c6*2 b5 g5 e5*3 - | d5*2 - g5 - - - -", 78, 1.1, 32)
    tune.beat(70, [step / 2 for step in range(8)], 54)
    tune.beat(37, (1, 2.5), 52)
    return tune


def fair():
    """Boxes and cups under the tent: an accordion, a tuba and a clarinet."""
    tune = Tune(126, 64)
    tune.voice(0, 71, 72, 74, 70, again=(72, 88))
    tune.voice(1, 21, 112, 48, 60)
    tune.voice(2, 58, 96)
    tune.voice(DRUMS, 0, 96)
    names = {"C": ("c3 g2", "e4+g4+c5"), "G": ("g2 d3", "f4+g4+b4"), "S": ("c3 g2", "e4+bb4+c5"), "F": ("f2 c3", "f4+a4+c5"), "X": ("a2 e2", "g4+a4+c#5"),
             "D": ("d3 a2", "f#4+a4+c5")}
    for bar, name in enumerate("CCCGGGGCCSFFCXDG"):
        (root, fifth), chord = names[name][0].split(), names[name][1]
        tune.play(2, 1, f"{root} - {fifth} -", 78, 0.6, bar * 4)
        tune.play(1, 1, f"- {chord} - {chord}", 78, 0.4, bar * 4)
    tune.play(0, 0.5, "e5 g5 c6 g5 e6*2 c6*2 | e6 d6 c6 g5 a5*2 g5*2 | e5 g5 c6 g5 e6*2 c6*2 | d6*2 b5*2 g5*4 |"
              "d5 g5 b5 g5 d6*2 b5*2 | f6 e6 d6 b5 c6*2 b5*2 | d6 c6 b5 a5 g5*2 f5*2 | e5*2 g5*2 c6*4", 76, 0.85)
    tune.play(0, 0.5, "g5 c6 e6 c6 g6*2 e6*2 | e6 d6 c6 bb5 c6*2 g5*2 | a5 c6 f6 c6 a6*2 f6*2 | f6 e6 d6 c6 a5*4 |"
              "g5 c6 e6 c6 g6*2 e6*2 | e6 c#6 a5 c#6 e6*4 | d6 f#6 a6 f#6 d6*2 c6*2 | b5 d6 g5 a5 b5*2 d6*2", 78, 0.85, 32)
    tune.beat(36, (0, 2), 56)
    tune.beat(38, (1, 3), 34)
    tune.beat(81, (3.5,), 36)
    return tune


def show():
    """The trio wheel turns to a band. Its two layers below keep the same time."""
    tune = Tune(120, 64)
    tune.voice(0, 61, 112, 74, 70, again=(65, 108))
    tune.voice(1, 4, 64, 48, 60)
    tune.voice(2, 36, 84)
    tune.voice(DRUMS, 0, 74)
    names = {"C": ("c3 g2 c2", "e4+g4+b4+d5"), "A": ("a2 e3 a1", "g4+c5+e5"), "F": ("f2 c3 f1", "e4+a4+c5"), "G": ("g2 d3 g1", "f4+a4+b4+d5"),
             "E": ("e2 b2 e1", "d4+g4+b4"), "D": ("d3 a2 d2", "f4+a4+c5")}
    for bar, name in enumerate("CAFGCEFGAFCGADFG"):
        (root, fifth, low), chord = names[name][0].split(), names[name][1]
        tune.play(2, 0.5, f"{low}*2 - {low} {root} - {fifth} -", 82, 0.7, bar * 4)
        tune.play(1, 0.5, f"- - {chord} - - {chord} - -", 70, 0.5, bar * 4)
    tune.play(0, 0.5, "- - g5 c6 e6*2 d6 c6 | a5*3 - - - - - | - - a5 c6 f6*2 e6 c6 | d6*3 - - b5 g5 - |"
              "- - g5 c6 e6*2 g6 e6 | b5*2 e6 d6 b5*4 | a5 c6 a5 f5 a5*2 c6*2 | b5*2 d6*2 g5*3 -", 74, 0.8)
    tune.play(0, 0.5, "- a5 c6 e6 a6*2 g6 e6 | f6*2 e6 c6 a5*4 | - g5 c6 e6 g6*2 e6 c6 | d6*2 b5*2 g5*4 |"
              "e6*2 c6 a5 c6*2 e6*2 | f6*2 d6 a5 d6*2 f6*2 | a6*2 f6 c6 a5*2 c6*2 | b5 c6 d6 f6 g6*3 -", 76, 0.8, 32)
    tune.beat(36, (0, 1.5, 2), 70)
    tune.beat(39, (1, 3), 52)
    tune.beat(42, [step / 2 for step in range(8)], 40)
    return tune


def ticking():
    tune = Tune(120, 8)
    tune.voice(DRUMS, 0, 100, 64, 40)
    tune.beat(76, (0, 2), 92)
    tune.beat(77, (1, 3), 84)
    tune.beat(42, (0.5, 1.5, 2.5, 3.5), 56)
    return tune


def heart():
    tune = Tune(120, 8)
    tune.voice(0, 47, 110, 64, 40)
    tune.voice(DRUMS, 0, 100, 64, 40)
    tune.play(0, 0.5, "c3 c3 - - c3 c3 - - | c3 c3 - - c3 c3 - -", 104, 0.9)
    tune.beat(43, (0, 2), 96)
    tune.beat(45, (0.5, 2.5), 74)
    return tune


TUNES = {
    "spin": witch,
    "step": roses,
    "pop": snow,
    "heat": summer,
    "loader": patience,
    "pick": fair,
    "trio": show,
    "trio_ticking": ticking,
    "trio_heart": heart,
    "album": lambda: pages(92, 11, (73, 63), 4),
    "swap": lambda: pages(132, 12, (68, 76), 24),
}

def joined(file, frames):
    """The second half of a stereo recording, whose end glides into its beginning."""
    with wave.open(file) as sound:
        samples = array.array("h", sound.readframes(2 * frames))
    loop, before = samples[2 * frames:], samples[2 * (frames - SEAM):2 * frames]
    for place, sample in enumerate(before):
        share = place / len(before)
        loop[place - len(before)] = round(loop[place - len(before)] * (1 - share) + sample * share)
    with wave.open(file, "wb") as sound:
        sound.setparams((2, 2, RATE, 0, "NONE", None))
        sound.writeframes(loop.tobytes())


os.chdir(os.path.dirname(os.path.abspath(__file__)))
for name in sys.argv[1:] or TUNES:
    tune = TUNES[name]()
    with tempfile.TemporaryDirectory() as work:
        tune.save(f"{work}/tune.mid")
        subprocess.run(["fluidsynth", "-qni", "-g", "0.6", "-r", str(RATE), "-F", f"{work}/tune.wav", BANK, f"{work}/tune.mid"],
                       check=True, stdout=subprocess.DEVNULL, stderr=subprocess.DEVNULL)
        joined(f"{work}/tune.wav", round(2 * tune.beats * 60 / tune.bpm * RATE))
        subprocess.run(["sox", f"{work}/tune.wav", "-C", "2", f"music_{name}.ogg", "norm", "-3"], check=True)
