#!/usr/bin/env bash
# Runs the tests: ./test.sh [dotnet test arguments].
set -euo pipefail
source "$(dirname "${BASH_SOURCE[0]}")/scripts/setup.sh"

install_packages "${game_packages[@]}" "${display_packages[@]}" "${test_packages[@]}"
build Housecat.slnx
# Always a display of their own: some tests press keys and capture the pointer.
start_virtual_display
cd "$root"
dotnet test --configuration Release --no-build "$@"
