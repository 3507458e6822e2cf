#!/usr/bin/env bash
# Makes the archives for players, in artifacts/packages: ./package.sh [linux|windows|macos]. All three unless one is named.
set -euo pipefail
source "$(dirname "${BASH_SOURCE[0]}")/scripts/setup.sh"

version=$(sed -n 's|.*<Version>\(.*\)</Version>.*|\1|p' "$root/Directory.Build.props")
texts=$root/scripts/package
font=/usr/share/fonts/truetype/quicksand/Quicksand-Bold.ttf
font_licence=/usr/share/doc/fonts-quicksand/copyright

# Fills in a text: fill TEXT NAME=VALUE...
fill() {
  local text pair
  text=$(<"$texts/$1")
  shift
  for pair in "$@"; do
    text=${text//"@${pair%%=*}@"/"${pair#*=}"}
  done
  echo "$text"
}

# The README's table of keys, without its lines.
keys() {
  awk -F ' *[|] *' '/^[|] Input/ { on = 1; getline; next } !/^[|]/ { on = 0 } on { printf "  %-22s%s\n", $2, $3 }' \
    "$root/README.md"
}

# Where NuGet has unpacked the package that the game uses.
package_folder() {
  local cache
  cache=$(dotnet nuget locals global-packages --list)
  find "${cache#*: }$1" -mindepth 1 -maxdepth 1 | sort -V | tail -1
}

# add_licences FOLDER RUNTIME
add_licences() {
  local licences=$1/licences
  mkdir -p "$licences"
  cp "$texts/licences.txt" "$licences/SDL and others.txt"
  cp "$font_licence" "$licences/Quicksand.txt"
  cat "$(package_folder "microsoft.netcore.app.runtime.$2")"/*.TXT >"$licences/NET.txt"
  cat "$(package_folder skiasharp.nativeassets.linux)"/*.txt >"$licences/SkiaSharp.txt"
  cat "$(package_folder jitter2)"/{LICENSE,*.txt} >"$licences/Jitter2.txt"
}

# make SYSTEM RUNTIME PROGRAM SAVE HINT
make() {
  local system=$1 runtime=$2 program=$3 save=$4 hint=$5
  local built=$root/artifacts/package/$system name=housecat-$version-$system
  local folder=$root/artifacts/packages/$name home
  compile "package/$system/.built" publish "$root/src/Housecat.Desktop" --runtime "$runtime" -p:IsPackage=true \
    --output "$built"

  rm -rf "$folder"
  home=$folder
  if [[ $system == macos* ]]; then
    home=$folder/Housecat.app/Contents/MacOS
    mkdir -p "$home" "$home/../Resources"
    fill Info.plist VERSION="$version" >"$home/../Info.plist"
    cp "$root/artifacts/icons/Housecat.icns" "$home/../Resources"
  fi
  mkdir -p "$home"
  cp "$built"/* "$font" "$home"
  chmod 644 "$home"/*
  mv "$home"/Housecat.Desktop* "$home/$program"
  chmod 755 "$home/$program"
  add_licences "$folder" "$runtime"
  fill README.txt VERSION="$version" PROGRAM="$program" SAVE="$save" HINT="$hint" KEYS="$(keys)" >"$folder/README.txt"
  pack "$name"
}

# Each system can unpack its kind without further programs.
pack() (
  cd "$root/artifacts/packages"
  rm -f "$1".*
  if [[ $1 == *linux* ]]; then
    # In small blocks, so that all cores have one.
    tar --create --owner=0 --group=0 --use-compress-program="xz --threads=0 --block-size=8MiB" --file="$1.tar.xz" "$1"
  else
    zip -9 --quiet --recurse-paths "$1.zip" "$1"
  fi
  rm -r "$1"
  du --human-readable "$PWD/$1".*
)

[[ ${1:-linux} =~ ^(linux|windows|macos)$ ]] || fail "there is no package for $1. Try linux, windows or macos"
is_wanted() { [[ $1 == "${wanted:-$1}" ]]; }
wanted=${1:-}

install_packages "${game_packages[@]}" "${archive_packages[@]}"
[[ -f $font && -f $font_licence ]] || fail "the font and its licence come from Debian's fonts-quicksand, which isn't here"
if is_wanted windows || is_wanted macos; then
  build tools/Housecat.Dev
  dotnet "$root/artifacts/bin/Housecat.Dev/release/Housecat.Dev.dll" icons --out "$root/artifacts/icons"
fi

if is_wanted linux; then
  make linux-x64 linux-x64 housecat '~/.local/share/housecat' \
    "It needs a desktop with OpenGL 3.3, and nothing to be installed."
fi
if is_wanted windows; then
  make windows-x64 win-x64 Housecat.exe '%LOCALAPPDATA%\housecat' \
    "Windows may warn of an unknown publisher: choose More info, then Run anyway."
fi
if is_wanted macos; then
  make macos-arm64 osx-arm64 housecat '~/Library/Application Support/housecat' \
    "macOS may refuse what Apple hasn't checked: allow it under Privacy & Security in the System Settings."
fi
