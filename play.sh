#!/usr/bin/env bash
# Installs what is missing, builds the game and starts it. Try ./play.sh --help.
set -euo pipefail
source "$(dirname "${BASH_SOURCE[0]}")/scripts/setup.sh"

install_packages "${game_packages[@]}"
build_native src/Housecat.Desktop
exec dotnet "$root/artifacts/native/Housecat.Desktop/Housecat.Desktop.dll" "$@"
