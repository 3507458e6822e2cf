#!/usr/bin/env bash
# Runs the developer's tool: ./dev.sh VERB. Try ./dev.sh --help.
set -euo pipefail
source "$(dirname "${BASH_SOURCE[0]}")/scripts/setup.sh"

# Plays a scene that changes as its code is saved, until the player leaves. dotnet watch changes the running game if it can,
# and else builds and starts it again. That one goes on from the folder that both are given.
play_live() (
  HOUSECAT_LIVE=$(mktemp -d)
  export HOUSECAT_LIVE IsLive=true DOTNET_WATCH_SUPPRESS_EMOJIS=1
  # A group of its own, so that all of it can be ended.
  set -m
  dotnet watch --project "$root/tools/Housecat.Dev" --non-interactive run -- "$@" </dev/null &
  watch=$!
  trap end_watch EXIT
  while kill -0 $$ && kill -0 $watch 2>/dev/null && [[ ! -e $HOUSECAT_LIVE/left ]]; do
    sleep 0.5
  done
)

end_watch() {
  kill -- -$watch || true
  while kill -0 -- -$watch; do
    sleep 0.1
  done
  rm -r "$HOUSECAT_LIVE"
} 2>/dev/null

install_packages "${game_packages[@]}"
case ${1:-} in
  clips) install_packages "${clip_packages[@]}" ;;
  film) install_packages "${film_packages[@]}" ;;
esac
if [[ ${1:-} == play && " $* " == *' --live '* ]]; then
  folder=
elif [[ ${1:-} == bench ]]; then
  build_native tools/Housecat.Dev
  folder=native/Housecat.Dev
else
  build tools/Housecat.Dev
  folder=bin/Housecat.Dev/release
fi
if [[ -z ${DISPLAY:-}${WAYLAND_DISPLAY:-} && $OSTYPE == linux* ]]; then
  install_packages "${display_packages[@]}"
  start_virtual_display
fi
if [[ -z $folder ]]; then
  play_live "$@"
  exit
fi
dotnet "$root/artifacts/$folder/Housecat.Dev.dll" "$@"
