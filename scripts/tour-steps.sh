# The words in which the files of tour/ are written. A PATH names something on the screen, as src/Client/Shell/Console/Sight.cs tells.
# Every step waits until it can be done, and ends the tour with a picture and a word when it cannot.

PATIENCE=60

# tell LINE...: a line of the console; its answer is printed. run is for a command that has to answer "Done."
tell() { curl -s --noproxy '*' --max-time 30 --data-binary "$*" "$console"; echo; }
run() { local answer; answer=$(tell "$@"); [ "$answer" = Done. ] || fail "\"$*\" answered: $answer"; }

# press PATH: clicks it once it has come to rest. try PATH: clicks it if it can be pressed right now.
press() { await "a way to press $1" at_rest "$1"; click; }
try() { at_rest "$1" && click; }

# see PATH, gone PATH: wait. seen PATH: only asks.
seen() { [[ $(tell see "$1") == Seen* ]]; }
see() { await "$1" seen "$1"; }
gone() { await "$1 to go" eval "! seen '$1'"; }

write() { xdotool type --delay 20 "$*"; }
key() { xdotool key "$@"; }

# wheel PATH NOTCHES: turns the mouse wheel downwards over it.
wheel() { await "$1" at_rest "$1"; xdotool mousemove $place click --repeat "$2" --delay 40 5; }

# picture NAME [SECONDS]: keeps a picture after a moment, in which the screen comes to rest.
picture() {
  sleep "${2:-0.8}"
  printf -v file '%s/%02d-%s.png' "$out" $((pictures += 1)) "$1"
  xwd -root -silent | xwdtopnm 2>/dev/null | pnmtopng -compression 2 >"$file" 2>/dev/null
}

# until_seen PATH COMMAND...: repeats the command until the thing is in sight. until_told LINE PATTERN COMMAND...: until the console answers so.
until_seen() { local path=$1; shift; PATIENCE=180 await "$path" or_do "seen '$path'" "$@"; }
until_told() { local line=$1 pattern=$2; shift 2; PATIENCE=180 await "\"$pattern\"" or_do "tell $line | grep -qE '$pattern'" "$@"; }

# lobby: signs in as a guest if need be, leaves the table, closes all that is open, and waits until nothing more comes up.
lobby() {
  PATIENCE=120 await "the lobby" or_do is_clear step_back
}

# choose TITLE: turns the lobby's row of games until the card with these words is in the middle.
choose() {
  key --repeat 40 --delay 30 Left
  await "the card $1" or_do "at_rest 'ModernLobbyGroupsVAV/~$1' && is_in_middle" turn_on
}

# An event opens when its card comes to rest in the middle. On a busy machine the row may turn too far, and then it turns back.
turn_on() {
  ! seen PopupView || key Escape sleep 0.6
  if [[ $place != [0-9]* ]] || ((${place% *} >= 1060)); then key Right; elif ((${place% *} <= 860)); then key Left; fi
  sleep 0.3
}

# sit: from the lobby to a seat at the table that it proposes. A popup that comes in this moment takes the press, so it may need another.
sit() {
  await "the table" or_do "at_rest Room/LobbyButton" press_play
  gone Sit/SitButton
}
press_play() { if seen PopupView; then key Escape; sleep 0.4; else try Lobby/PlayButton; fi; }

# visit_offer ID: starts the offer, and opens it from its tile in the store. pay: says yes on the shop's sheet.
visit_offer() {
  lobby
  tell offer "$1" >/dev/null
  lobby
  run open ChipStore
  press ChipStore/offerButton
  press "ChipStore/$1"
}
pay() { press PurchaseSheet/Pay; gone PurchaseSheet; }

# play_along: makes the move that keeps the player in a hand of poker, when it is the player's turn.
play_along() { try btn_Action_Check || try btn_Action_Call; }

# play_on: the same for many hands; who has lost all buys in again.
play_on() { play_along || try Buyin/BuyinSit || try Sit/SitButton; }

fail() {
  picture failed 0
  echo "Tour $tour, line $(tour_line): $1. The keys were:"
  tell keys
  tail -n 20 "$out/game.log" <(errors)
  exit 1
}

# A tour that provokes an error says so in "provoked".
errors() { grep -vE "${provoked:-^$}" "$out/errors.log"; }

tour_line() { for depth in "${!BASH_SOURCE[@]}"; do [[ ${BASH_SOURCE[depth]} != tour/* ]] || echo -n "${BASH_LINENO[depth - 1]} "; done; }

await() {
  local what=$1 give_up=$((SECONDS + PATIENCE))
  shift
  until "$@"; do
    kill -0 "$game_process" 2>/dev/null && [ $SECONDS -lt $give_up ] || fail "waited in vain for $what"
    sleep 0.15
  done
}

or_do() { eval "$1" || { "${@:2}"; false; }; }

at_rest() {
  place=$(tell where "$1")
  [[ $place == [0-9]* ]] && sleep 0.1 && local again=($(tell where "$1")) was=($place) && [[ ${again[0]} == [0-9]* ]] &&
    (((again[0] - was[0]) ** 2 + (again[1] - was[1]) ** 2 < 36))
}

click() { xdotool mousemove $place sleep 0.05 click 1 sleep 0.15; }

is_in_middle() { ((${place% *} > 860 && ${place% *} < 1060)); }

is_clear() { is_quiet && sleep 0.9 && is_quiet; }

is_quiet() { at_rest Lobby/SettingsButton && [ "$(tell due)" = Nothing. ]; }

step_back() {
  if seen Login; then try continueAsGuesB
  elif seen PopupView; then key Escape; sleep 0.4
  else try Room/LobbyButton
  fi
}

begin() {
  tour=$1 out=artifacts/tour/$1 pictures=0 console=
  rm -rf "$out" && mkdir -p "$out"
  export VELL_DATA=$PWD/$out/data
  sed -n 's/^# Typed at the start: //p' "tour/$1.sh" >"$out/typed.txt"
  dotnet "$VELL_GAME" ${VELL_OPTIONS:-} --size 1920x1080 <"$out/typed.txt" >"$out/game.log" 2>"$out/errors.log" &
  readonly game_process=$!
  trap 'kill $game_process 2>/dev/null' EXIT
  await "the server" grep -qs 'http://[^ ]*/console' "$out/game.log"
  console=$(grep -om1 'http://[^ ]*/console' "$out/game.log")
  await "the game" eval 'grep -q "Login is ready" "$out/game.log" || seen StartupErrorBox'
  xdotool mousemove 4 4
}

# Both sides must agree on the books, the game must end when it is told to, and neither side may have reported a fault.
finish() {
  lobby
  PATIENCE=15 await "the game's balances to be the server's" eval '[ "$(tell balances)" = "$(tell books)" ]'
  key Escape
  see QuitGame/Leave
  tell unseen >"$out/unseen.txt"
  press QuitGame/Leave
  timeout 20 tail --pid="$game_process" -f /dev/null || fail "the game did not end when told to quit"
  wait "$game_process" || fail "the game ended with code $?"
  [ -n "${provoked:-}" ] || [ ! -s "$VELL_DATA/logs/crashes.log" ] || fail "$(cat "$VELL_DATA/logs/crashes.log")"
  ! grep -E "^Fault|^Client report" "$out/game.log" | grep -vqE "${provoked:-^$}" || fail "the server reported a fault"
  [ -z "$(errors)" ] || fail "the game reported an error"
  echo "Tour $tour: $pictures pictures in $out, $SECONDS s"
}
