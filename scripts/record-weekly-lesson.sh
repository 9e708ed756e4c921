#!/usr/bin/env bash
# Records content/hosted/weekly-lesson.webp from the gallery. Needs a release build and ImageMagick; run it when the weekly offer has changed its look.
set -euo pipefail
cd "$(dirname "$0")/.."
frames=$(mktemp -d)
trap 'rm -r "$frames"' EXIT

for second in 0 1 2 3 4 5 6 7; do
  dotnet artifacts/bin/Play/release/Vell.Play.dll --gallery offer-weekly-lesson --picture "$frames/$second.png" --at "$second.6"
done
convert -delay 150 "$frames"/*.png -resize 1280x720 -quality 70 content/hosted/weekly-lesson.webp
