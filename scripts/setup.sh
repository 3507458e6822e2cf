# Shared by the scripts in the folder above: installs what is missing, builds, and provides a display.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# Debian package names. Where releases name one differently, the names are joined by |.
game_packages=(
  libgl1 libgl1-mesa-dri libglx-mesa0
  libx11-6 libxcursor1 libxext6 libxfixes3 libxi6 libxrandr2 libxss1
  libdecor-0-0 libdecor-0-plugin-1-cairo libegl1 libwayland-client0 libwayland-cursor0 libwayland-egl1 libxkbcommon0
  libpulse0 'libasound2t64|libasound2'
  'libavif16|libavif15|libavif13'
  libfontconfig1 fonts-quicksand fonts-droid-fallback
)
display_packages=(xvfb)
clip_packages=(libavif-bin)
film_packages=(webp)
archive_packages=(fonts-quicksand xz-utils zip)
test_packages=(xdotool x11-apps "${clip_packages[@]}")

say() { echo "housecat: $*" >&2; }

fail() {
  say "$*"
  exit 1
}

is_installed() {
  local name
  for name in ${1//|/ }; do
    [[ $(dpkg-query -W -f='${db:Status-Status}' "$name" 2>/dev/null) == installed* ]] && return
  done
  return 1
}

available_name() {
  local name
  for name in ${1//|/ }; do
    [[ $(LC_ALL=C apt-cache policy "$name") == *'Candidate: '[0-9]* ]] && break
  done
  echo "$name"
}

install_packages() {
  if ! command -v apt-get >/dev/null; then
    say "this needs your system's equivalent of these Debian packages: $*"
    return
  fi

  local package missing=() names=() as_root=()
  for package in "$@"; do
    is_installed "$package" || missing+=("$package")
  done
  ((${#missing[@]})) || return 0

  if ((EUID == 0)); then
    say "installing ${missing[*]}"
  else
    command -v sudo >/dev/null || fail "please install these packages as root: ${missing[*]}"
    say "installing ${missing[*]} through sudo, which may ask for your password"
    as_root=(sudo)
  fi

  "${as_root[@]}" apt-get update -qq >&2 || say "the package lists could not be updated; trying the old ones"
  for package in "${missing[@]}"; do
    names+=("$(available_name "$package")")
  done
  "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive \
    apt-get install -qq -y --no-install-recommends "${names[@]}" >&2 ||
    fail "could not install ${names[*]}"
}

# Whether nothing that a build is made of has changed since the one that left this stamp. Asks for the time of the change
# itself (ctime), because unpacking or copying a newer version can bring old modification times.
is_fresh() {
  [[ -f $1 && -z $(find "$root"/{src,tests,tools,scripts} "$root"/Directory.* "$root"/*.slnx -cnewer "$1" -print -quit) ]]
}

# Builds a project or the solution, with a line to say so, and not at all if the last build still holds.
# The stamp lies with the output, and so is deleted with it.
# compile STAMP VERB PROJECT [dotnet arguments]
compile() {
  local stamp=$root/artifacts/$1 output
  shift
  command -v dotnet >/dev/null || fail "please install the .NET 10 SDK: dotnet is not on the PATH"
  is_fresh "$stamp" && return

  say "building"
  # What changes during the build is not in it.
  mkdir -p "${stamp%/*}"
  touch "$stamp.new"
  if ! output=$(dotnet "$@" --configuration Release --verbosity quiet 2>&1); then
    echo "$output" >&2
    fail "the build failed"
  fi
  mv "$stamp.new" "$stamp"
}

build() {
  compile "bin/.${1##*/}.built" build "$root/$1"
}

# Builds to machine code, in artifacts/native/NAME. A scene's code runs once, so compiling it then is a third of a load.
build_native() {
  compile "native/${1##*/}/.built" publish "$root/$1" --use-current-runtime --self-contained false \
    -p:PublishReadyToRun=true --output "$root/artifacts/native/${1##*/}"
}

# Starts an X server without a screen, which lasts until the script ends.
start_virtual_display() {
  command -v Xvfb >/dev/null || fail "please install Xvfb"
  local announcement number
  announcement=$(mktemp -d)/display
  mkfifo "$announcement"
  # Without -noreset the server turns clients away for a moment whenever its last window closes.
  Xvfb -displayfd 3 -screen 0 1920x1080x24 -nolisten tcp -noreset 3>"$announcement" >/dev/null 2>&1 &
  trap "kill $! 2>/dev/null || true" EXIT
  read -r number <"$announcement" || true
  rm -r "$(dirname "$announcement")"
  [[ -n $number ]] || fail "Xvfb did not start"
  # On a Wayland desktop the window would open there instead.
  export DISPLAY=:$number SDL_VIDEO_DRIVER=x11
}
