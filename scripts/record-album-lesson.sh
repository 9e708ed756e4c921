#!/usr/bin/env bash
# Records content/hosted/album-lesson.webp from the gallery. Needs a release build and img2webp; run it when the album has changed its look.
set -euo pipefail
cd "$(dirname "$0")/.."
frames=$(mktemp -d)
trap 'rm -r "$frames"' EXIT

dotnet artifacts/bin/Play/release/Vell.Play.dll --gallery album-lesson --picture "$frames" --size 1280x720 --at 16 --film 12
img2webp -lossy -q 50 -d 83 "$frames"/*.png -o content/hosted/album-lesson.webp
