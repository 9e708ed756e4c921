#!/usr/bin/env bash
# Makes the game's further sounds from the recorded ones and from plain synthesis. Needs sox, and flite for the voice; the results are checked in.
set -e
cd "$(dirname "$0")"
work=$(mktemp -d)
trap 'rm -r "$work"' EXIT
export SOX_OPTS="-R -V1"

# finish NAME PEAK_DB INPUT [EFFECT...]
finish() { sox "$3" -C 3 "$1.ogg" "${@:4}" rate 44100 norm "$2"; }
# from NAME PEAK_DB SOUND [EFFECT...]
from() { finish "$1" "$2" "$3.ogg" gain -6 "${@:4}"; }
# synth NAME PEAK_DB SYNTH...
synth() { sox -n -r 44100 -c 1 "$work/s.wav" synth "${@:3}" && finish "$1" "$2" "$work/s.wav"; }
# mix NAME PEAK_DB FILE@SECONDS...
mix() {
    local parts=()
    for part in "${@:3}"; do
        sox "${part%@*}" -c 2 -r 44100 "$work/${#parts[@]}.wav" pad "${part#*@}"
        parts+=("$work/${#parts[@]}.wav")
    done
    sox -m "${parts[@]}" "$work/m.wav"
    finish "$1" "$2" "$work/m.wav" pad 0 0.2 reverb 25
}
# chime NAME PEAK_DB SECONDS_BETWEEN SEMITONES_FROM_A4...
chime() {
    local notes=() at=0
    for note in "${@:4}"; do
        sox -n -r 44100 -c 3 "$work/c.wav" synth 0.9 sine "%$note" sine "%$((note + 12))" sine "%$((note + 24))"
        sox "$work/c.wav" "$work/n$note.wav" remix 1v0.6,2v0.2,3v0.06 fade l 0 0.9 0.9 fade t 0.004
        notes+=("$work/n$note.wav@$at")
        at=$(awk "BEGIN { print $at + $3 }")
    done
    mix "$1" "$2" "${notes[@]}"
}

synth swipe_in -17 0.3 pinknoise bandpass 1100 1.2q fade h 0.16 0.3 0.14 bend 0,900,0.28
synth swipe_out -18 0.3 pinknoise bandpass 1700 1.2q fade h 0.07 0.3 0.23 bend 0,-900,0.28
synth swoosh -11 0.7 pinknoise bandpass 800 1q fade h 0.4 0.7 0.3 bend 0,1500,0.65
synth pop_up -15 0.12 sine 380/920 fade l 0 0.12 0.1 fade t 0.004
synth pop_down -16 0.12 sine 760/320 fade l 0 0.12 0.1 fade t 0.004
mix panel_open -14 swipe_in.ogg@0 pop_up.ogg@0.12
mix panel_close -16 swipe_out.ogg@0.02 pop_down.ogg@0

from toggle_on -12 button_click speed 1.25
from toggle_off -13 button_back speed 0.9
from slider_up -15 wheel_tick speed 1.2
from slider_down -15 wheel_tick speed 0.9
from fold -10 card_deal2 speed 0.72
from fold_other -16 card_deal3 speed 0.78
from fold_other2 -16 card_deal1 speed 0.74
from cards_clear -12 card_shuffle trim 0 0.55 speed 0.85 fade h 0 0.55 0.3
from coins_short -9 coin_shower trim 0 1.3 fade h 0 1.3 0.6
mix bet_call -8 chip_single.ogg@0 chip_single.ogg@0.08
from bet_call2 -8 bet_call speed 0.93
mix bet_raise -6 chip_stack.ogg@0 chip_single.ogg@0.2
mix bet_raise_big -4 chip_stack.ogg@0 chip_stack.ogg@0.17 chip_single.ogg@0.42
from bet_raise_other -12 bet_raise speed 0.95
from bet_raise_other2 -12 bet_raise speed 1.04
from chip_slide2 -8 chip_slide speed 0.93
from bet_raise_big_other -10 bet_raise_big speed 0.95
mix all_in -3 swoosh.ogg@0 chip_slide.ogg@0.1 chip_stack.ogg@0.5 chip_stack.ogg@0.68
mix cards_split -9 card_deal1.ogg@0 card_deal3.ogg@0.14

chime sit_down -13 0.09 3 10
chime stand_up -14 0.09 10 3
chime accept -11 0.07 7 10 15
chime progress -14 0.06 10 15
chime complete -8 0.08 3 7 10 15 19
chime warning -11 0.16 1 -2
chime loss -14 0.13 -2 -6 -9
chime bell -9 0.12 19 19
chime sparkle -13 0.045 22 27 24 31 29 34
chime sparkle_high -13 0.04 27 31 29 34 36 39
chime legendary -5 0.09 -9 -2 3 7 10 15 19 22 27
scale=(3 5 7 8 10 12 14 15)
for step in 0 1 2 3 4 5 6 7; do
    chime "meter_up$step" -17 0.06 $((scale[step] - 5)) $((scale[step]))
    chime "meter_down$step" -18 0.07 $((scale[step] - 7)) $((scale[step] - 12))
done

# thump SECONDS FROM_HZ TO_HZ: a heart in beat.wav, with overtones for speakers that have no bass.
thump() {
    sox -n -r 44100 -c 3 "$work/t.wav" synth "$1" sine "$2/$3" sine "$(($2 * 3))/$(($3 * 3))" sine "$(($2 * 5))/$(($3 * 5))"
    sox "$work/t.wav" "$work/beat.wav" remix 1v0.35,2v0.4,3v0.25 fade l 0.004 "$1" "$1"
}
thump 0.22 95 48
mix heartbeat -3 "$work/beat.wav@0" "$work/beat.wav@0.26"
sox heartbeat.ogg "$work/h.wav" pad 0 1 trim 0 0.86 repeat 13
finish suspense -3 "$work/h.wav"
sox timer_tick.ogg "$work/t.wav" pad 0 1 trim 0 0.5 repeat 19
finish timer_ticking -12 "$work/t.wav"

# Each pair of hands has its own colour, pace and place in the room.
hands=()
for i in $(seq 18); do
    sox -n -r 44100 -c 1 "$work/clap.wav" synth 0.$((190 + i * 37 % 130)) whitenoise gain -6 bandpass $((900 + i * 211 % 1700)) 1.4q fade l 0 0.09 0.09 \
        pad 0 0.$((100 + i * 37 % 130)) repeat 15
    sox "$work/clap.wav" "$work/hands$i.wav" remix 1v0.$((i * 7 % 9 + 1)) 1v0.$((9 - i * 7 % 9)) fade h 0.3 2.8 1.7
    hands+=("$work/hands$i.wav@0.$((100 + i * 53 % 300))")
done
mix applause -10 "${hands[@]}"

# The heat wave's machine, when it has overheated.
thump 0.16 75 42
finish heartbeat -5 "$work/beat.wav" pad 0 0.1 repeat 1 pad 0 0.48
# The mini games
synth reel_spin -24 1 brownnoise tremolo 14 70 lowpass 900 highpass 120
synth reel_tick -22 0.012 square 1500 fade l 0 0.012 0.012 lowpass 3500 pad 0 0.068 repeat 11
synth explosion -4 1.2 brownnoise overdrive 25 lowpass 1400 fade l 0.002 1.2 1.19 reverb 30
synth scratch -16 0.6 pinknoise bandpass 3200 1.2q tremolo 10 90 fade t 0.03 0.6 0.1

# The album
synth page_turn -15 0.42 pinknoise bandpass 2400 1q tremolo 19 45 fade h 0.2 0.42 0.14 bend 0,700,0.4
synth page_back -16 0.42 pinknoise bandpass 2400 1q tremolo 19 45 fade h 0.14 0.42 0.2 bend 0,-700,0.4
synth foil_shake -15 0.8 pinknoise highpass 3200 tremolo 27 95 fade t 0.03 0.8 0.2
synth foil_tear -9 0.45 whitenoise highpass 1600 tremolo 70 80 fade h 0.04 0.45 0.2 bend 0,1100,0.4
mix card_limited -9 swoosh.ogg@0 progress.ogg@0.3 sparkle.ogg@0.42
flutter=()
for i in 0 1 2 3 4 5 6 7 8 9 10 11 12 13; do flutter+=("card_deal$((i % 3 + 1)).ogg@$(awk "BEGIN { print $i * 0.07 }")"); done
mix cards_away -9 "${flutter[@]}"

# bubbles NAME PEAK_DB LOWEST_HZ: a pot that boils.
bubbles() {
    local pot=() i from
    for i in $(seq 16); do
        from=$(($3 + i * 97 % $3))
        sox -n -r 44100 -c 1 "$work/b$i.wav" synth 0.0$((50 + i * 13 % 40)) sine "$from/$((from * 2))" fade l 0.006 0 0.03
        pot+=("$work/b$i.wav@$(awk "BEGIN { print $i * 0.055 + $i % 3 * 0.02 }")")
    done
    mix "$1" "$2" "${pot[@]}"
}
# The spin event: a kettle, wood and bones.
bubbles brew_low -9 190
bubbles brew_medium -9 330
bubbles brew_high -9 560
sox -n -r 44100 -c 1 "$work/ghost.wav" synth 0.8 sine 330/990 sine 333/1010 tremolo 7 60 fade h 0.3 0.8 0.35 gain -9
mix witch_spin -12 swoosh.ogg@0 "$work/ghost.wav@0.05"
for reel in 0 1 2; do mix "reel_stop$reel" -9 check_knock.ogg@0 "meter_up$((2 * reel)).ogg@0.02"; done

# pluck NAME PEAK_DB SECONDS_BETWEEN SEMITONES_FROM_A4...: a harp.
pluck() {
    local strings=() at=0 note
    for note in "${@:4}"; do
        sox -n -r 44100 -c 1 "$work/p$note.wav" synth 1.4 pluck "%$note" fade l 0 1.4 1
        strings+=("$work/p$note.wav@$at")
        at=$(awk "BEGIN { print $at + $3 }")
    done
    mix "$1" "$2" "${strings[@]}"
}
# The step event: a harp for every step, and a die of wood.
garden=(-2 0 2 5 7 10)
for step in 0 1 2 3 4 5; do pluck "hop$step" -12 0.05 "${garden[step]}" "$((garden[step] + 12))"; done
pluck roses -10 0.05 -2 2 5 10 14 17 22 26
pluck petals_back -13 0.08 10 7 5 2 0 -2
mix die_roll -8 wheel_tick.ogg@0 check_knock.ogg@0.06 wheel_tick.ogg@0.2 check_knock.ogg@0.32 wheel_tick.ogg@0.5 wheel_tick.ogg@0.62 \
    check_knock.ogg@0.8 wheel_tick.ogg@1.05 wheel_tick.ogg@1.2 check_knock.ogg@1.45 wheel_tick.ogg@1.75
synth black_hole -8 1.2 sine 700/45 tremolo 9 60 fade h 0.1 1.2 0.4 reverb 40

# The pop event: snow and ice.
synth snow_step -13 0.09 whitenoise lowpass 2600 highpass 500 fade l 0.003 0.09 0.08 pad 0 0.07 repeat 1
sox -n -r 44100 -c 1 "$work/burst.wav" synth 0.35 whitenoise lowpass 3800 fade l 0.002 0.35 0.34 gain -4
mix snow_pop -8 "$work/burst.wav@0" sparkle_high.ogg@0.05
from snow_miss -17 pop_down lowpass 900 speed 0.8
chime ice -12 0.05 36 31 34 39

# The heat wave: compressed air, fire and a voice.
synth tube_rise -12 0.9 pinknoise highpass 700 fade h 0.5 0.9 0.25 bend 0.1,900,0.7
sox -n -r 44100 -c 1 "$work/crackle.wav" synth 1.3 brownnoise tremolo 31 90 highpass 300 fade h 0.3 1.3 0.5
mix fire_rise -10 tube_rise.ogg@0 "$work/crackle.wav@0.2"
from ball_shake -9 chip_stack speed 0.62
from balls_rolling -14 chip_slide speed 0.62 fade h 0.1 0.88 0.1
synth machine_off -6 1.4 sine 320/38 overdrive 20 20 lowpass 1200 highpass 30 fade h 0.01 1.4 0.5 reverb 30
# say NAME WORDS: the announcer.
say() {
    flite -voice slt --setf int_f0_target_mean=210 --setf int_f0_target_stddev=32 -t "$2" -o "$work/say.wav"
    sox "$work/say.wav" -r 44100 -c 2 "$work/voice.wav" highpass 300 equalizer 3000 1q 9 gain -n -3 reverb 28
    sox swoosh.ogg -r 44100 -c 2 "$work/air.wav" gain -12
    mix "$1" -4 "$work/air.wav@0" "$work/voice.wav@0.15"
}
say zone_safe "Safe zone!"
say zone_challenge "Challenge zone!"
say zone_heat "Heat zone!"
