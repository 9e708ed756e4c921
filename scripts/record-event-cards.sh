#!/usr/bin/env bash
# Records the pictures of the events' cards in the lobby, content/hosted/events, from the gallery, when an event has changed its look.
# Needs a release build and cwebp.
set -euo pipefail
cd "$(dirname "$0")/.."
picture=$(mktemp --suffix .png)
trap 'rm "$picture"' EXIT

mkdir -p content/hosted/events
for event in spin step pop; do
  dotnet artifacts/bin/Play/release/Vell.Play.dll --gallery "event-card-$event" --picture "$picture" --size 1920x1080
  cwebp -quiet -q 84 -crop 615 69 690 942 "$picture" -o "content/hosted/events/card-$event.webp"
done
