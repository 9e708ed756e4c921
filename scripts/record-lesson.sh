#!/usr/bin/env bash
# record-lesson.sh NAME SECONDS records content/hosted/NAME-lesson.LANGUAGE.webp from the gallery, when that screen has changed its look:
# "album 16", "lottery 16", "weekly 13". Needs a release build and img2webp.
set -euo pipefail
cd "$(dirname "$0")/.."
frames=$(mktemp -d)
trap 'rm -r "$frames"' EXIT

for language in en-US tr-TR ar-SA; do
  dotnet artifacts/bin/Play/release/Vell.Play.dll --gallery "$1-lesson" --language $language --picture "$frames" --size 1280x720 --at "$2" --film 12
  img2webp -lossy -q 50 -d 83 "$frames"/*.png -o "content/hosted/$1-lesson.$language.webp"
done
