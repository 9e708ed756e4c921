# Shared by ./play, ./test, bench/run and .ci/run, each of which has changed to the top of the repository.
# Bitmaps as large as the window come in large pages: taking them four kilobytes at a time costs more than to draw them.
export GLIBC_TUNABLES=glibc.malloc.hugetlb=1
export DOTNET_CLI_UI_LANGUAGE=en DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 AVALONIA_TELEMETRY_OPTOUT=1 TESTINGPLATFORM_TELEMETRY_OPTOUT=1
# Set for other work, these would break the build, or take the languages away from a computer that has them.
unset Platform PLATFORM Version VERSION
compgen -G "/usr/lib/*/libicuuc.so.*" >/dev/null && unset DOTNET_SYSTEM_GLOBALIZATION_INVARIANT

command -v dotnet >/dev/null || { echo "The .NET 10 SDK is missing: https://learn.microsoft.com/dotnet/core/install/linux" >&2; exit 1; }

TEXT_LIBRARIES="libfontconfig.so.1=libfontconfig1"
WINDOW_LIBRARIES="$TEXT_LIBRARIES libX11.so.6=libx11-6 libICE.so.6=libice6 libSM.so.6=libsm6
  libXi.so.6=libxi6 libXrandr.so.2=libxrandr2 libXcursor.so.1=libxcursor1 libXext.so.6=libxext6"
VIRTUAL_SCREEN="xvfb-run=xvfb xauth=xauth"

# need WHAT=PACKAGE...: installs the packages of missing libraries and commands, or says how to.
need() {
  [ "$(uname)" = Linux ] || return 0
  local libraries pair missing=()
  libraries=$(PATH="$PATH:/sbin:/usr/sbin" ldconfig -p)
  for pair in "$@"; do
    [[ $libraries == *"${pair%=*} "* ]] || command -v "${pair%=*}" >/dev/null || missing+=("${pair#*=}")
  done
  [ ${#missing[@]} -gt 0 ] || return 0
  if [ "$(id -u)" != 0 ] || ! command -v apt-get >/dev/null; then
    echo "Some system packages are missing. Install them with: sudo apt-get install ${missing[*]}" >&2
    exit 1
  fi
  echo "Installing ${missing[*]}"
  apt-get update -qq
  DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}

# compile_ahead PROJECT FOLDER: native code for a quick start, made again only when a source is newer.
compile_ahead() {
  local stamp="$2/.built"
  [ -f "$stamp" ] && [ -z "$(find "$1" src content Directory.* -newer "$stamp" -print -quit)" ] && return 0
  echo "Building $1"
  mkdir -p "$2" && touch "$stamp.new"
  dotnet publish "$1" -c Release -o "$2" -v quiet --use-current-runtime --self-contained false -p:PublishReadyToRun=true &&
    mv "$stamp.new" "$stamp"
}

on_virtual_screen() { xvfb-run -a -s "-screen 0 1920x1080x24" "$@"; }

# test_result LOG...: what failed, and the sums that the test runners reported.
test_result() {
  awk '/^(failed|skipped|Running) |^\// { failed = /^failed / } failed
    NF == 2 { sum[$1] += $2 }
    END { print sum["succeeded:"] + 0 " passed, " sum["failed:"] + 0 " failed" }' "$@"
}
