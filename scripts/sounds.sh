#!/bin/sh
# Makes the sounds of the app with sox: two soft bells, upwards for success and downwards for failure.
set -e
cd "$(dirname "$0")/../assets/sounds"
work=$(mktemp -d)

bell() { # file, note in hertz, moment in seconds
  sox -n -r 22050 -c 1 "$work/tone.wav" synth 0.7 sine "$2" fade l 0.004 0.7 0.69 vol 0.5
  sox -n -r 22050 -c 1 "$work/ring.wav" synth 0.7 sine "$(echo "$2 * 3" | bc)" fade l 0.002 0.25 0.24 vol 0.08
  sox -m "$work/tone.wav" "$work/ring.wav" "$1" pad "$3"
}
bells() { # file, first note, second note
  bell "$work/1.wav" "$2" 0
  bell "$work/2.wav" "$3" 0.13
  sox -m "$work/1.wav" "$work/2.wav" -C 32 "$1" gain -n -3
}
bells success-sound.mp3 783.99 1174.66
bells failed-sound.mp3 392 311.13
rm -r "$work"
