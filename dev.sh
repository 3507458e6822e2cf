#!/usr/bin/env bash
# Runs the developer's tool: ./dev.sh VERB. Try ./dev.sh --help.
set -euo pipefail
source "$(dirname "${BASH_SOURCE[0]}")/scripts/setup.sh"

install_packages "${game_packages[@]}"
if [[ ${1:-} == clips ]]; then
  install_packages "${clip_packages[@]}"
fi
if [[ ${1:-} == bench ]]; then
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
dotnet "$root/artifacts/$folder/Housecat.Dev.dll" "$@"
