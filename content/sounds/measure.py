#!/usr/bin/env python3
"""Measures how loud the sounds are, and writes it into levels.txt: measure.py [NAME...], or all of them. Needs ffmpeg.

Loudness is that of BS.1770, in LUFS: of a tune as a whole, of an effect in its loudest tenth of a second."""

import array
import glob
import math
import os
import re
import subprocess
import sys

RATE = 48000
WINDOW, STEP = RATE // 10, RATE // 100

# The two filters by which that standard weighs what an ear hears.
WEIGHED = "biquad=b0=1.53512485958697:b1=-2.69169618940638:b2=1.19839281085285:a0=1:a1=-1.69065929318241:a2=0.73248077421585," \
    "biquad=b0=1:b1=-2:b2=1:a0=1:a1=-1.99004745483398:a2=0.99007225036621"


def ffmpeg(*arguments):
    return subprocess.run(["ffmpeg", "-nostdin", "-hide_banner", *arguments], check=True, capture_output=True)


def whole(file):
    return float(re.findall(r"I: +(-?[\d.]+) LUFS", ffmpeg("-i", file, "-af", "ebur128", "-f", "null", "-").stderr.decode())[-1])


def loudest(file):
    wav = ffmpeg("-i", file, "-af", f"aresample={RATE},apad=pad_len={WINDOW},{WEIGHED}", "-c:a", "pcm_f32le", "-f", "wav", "-").stdout
    channels, start = wav[22], wav.index(b"data") + 8
    samples = array.array("f", wav[start:start + (len(wav) - start) // 4 * 4])
    size = STEP * channels
    steps = [sum(sample * sample for sample in samples[at:at + size]) for at in range(0, len(samples), size)]
    power = max(sum(steps[at:at + WINDOW // STEP]) for at in range(len(steps))) / WINDOW
    return -0.691 + 10 * math.log10(power * 2 / channels)  # one channel is heard from both sides


os.chdir(os.path.dirname(os.path.abspath(__file__)))
with open("levels.txt") as table:
    lines = table.read().splitlines()
levels = {name: (loud, wanted) for name, loud, wanted in (line.split() for line in lines if line[:1] not in ("", "#"))}
for name in sys.argv[1:] or sorted(file[:-4] for file in glob.glob("*.ogg")):
    loud = whole(name + ".ogg") if name.startswith("music_") else loudest(name + ".ogg")
    levels[name] = f"{loud:.1f}", levels[name][1] if name in levels else "-24" if name.startswith("music_") else "-19"
with open("levels.txt", "w") as table:
    table.writelines(line + "\n" for line in lines if line.startswith("#"))
    table.writelines(f"{name} {loud} {wanted}\n" for name, (loud, wanted) in sorted(levels.items()) if os.path.exists(name + ".ogg"))
