# Sourced by ./play and ./test, in the repository's folder.

window="libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2"
sound="libpulse0"
text="libfontconfig1 fonts-dotgothic16"

# need PACKAGE...: installs what is missing on Debian and Ubuntu where that is allowed; else says in one line what is missing.
need() {
    command -v dotnet >/dev/null || { echo "The .NET SDK 10 is missing: please install it." >&2; exit 1; }
    command -v dpkg-query >/dev/null || return 0    # other systems: the program itself says what it lacks
    local package missing=() admin=()
    for package; do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q ' installed$' || missing+=("$package")
    done
    [ ${#missing[@]} = 0 ] && return 0
    if [ "$(id -u)" != 0 ]; then
        admin=(sudo -n)
        if ! sudo -n true 2>/dev/null; then
            echo "Missing packages, please install them: sudo apt-get install ${missing[*]}" >&2
            return 0
        fi
    fi
    echo "Installing ${missing[*]}" >&2
    "${admin[@]}" apt-get update -qq </dev/null >/dev/null 2>&1
    local install=("${admin[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends)
    "${install[@]}" "${missing[@]}" </dev/null >/dev/null 2>&1 && return 0
    # One package that this release doesn't know must not keep the others away.
    for package in "${missing[@]}"; do
        "${install[@]}" "$package" </dev/null >/dev/null 2>&1 || echo "The package $package could not be installed." >&2
    done
}
