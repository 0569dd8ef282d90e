# Sourced by ./play, ./test and tools/publish.sh, in the repository's folder.

window="libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2"
sound="libpulse0"
text="libfontconfig1 fonts-dotgothic16"

# The SDK would greet whoever starts it for the first time.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_GENERATE_ASPNET_CERTIFICATE=false

missing=""    # packages that couldn't be had
cause=""      # why not, in apt's words

# need PACKAGE...: installs what is missing on Debian and Ubuntu where that is allowed. hint tells what is left.
need() {
    command -v dotnet >/dev/null || { echo "The .NET SDK 10 is missing: please install it." >&2; exit 1; }
    command -v apt-get >/dev/null || return 0    # other systems, even those that know dpkg: the program itself says what it lacks
    absent "$@"
    [ -n "$missing" ] || return 0
    local admin=()
    if [ "$(id -u)" != 0 ]; then
        admin=(sudo -n)
        sudo -n true 2>/dev/null || return 0
    fi
    echo "Installing$missing" >&2
    # Nothing of the user's is removed for it. A server that doesn't answer is given up after seconds.
    local apt=("${admin[@]}" env LC_ALL=C DEBIAN_FRONTEND=noninteractive apt-get -qq -y -o APT::Get::Remove=false -o Acquire::Retries=0 -o Acquire::http::Timeout=5 -o Acquire::https::Timeout=5)
    cause=$(complaint "${apt[@]}" update)
    # One package that this release doesn't know must not keep the others away.
    local package known="" unknown="" refusal
    for package in $missing; do
        if apt-cache show "$package" >/dev/null 2>&1; then known+=" $package"; else unknown+=" $package"; fi
    done
    [ -z "$known" ] || refusal=$(complaint "${apt[@]}" install --no-install-recommends $known)
    cause=${cause:-${refusal:-}}
    absent $known
    [ -z "$cause" ] || missing+=$unknown    # else there is none, and the program does without it
}

# absent PACKAGE...: sets $missing to those that aren't installed.
absent() {
    local package
    missing=""
    for package; do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q ' installed$' || missing+=" $package"
    done
}

# complaint COMMAND...: what apt has against it. Another installation, as that of the day's updates, has two minutes to end;
# apt itself would wait for one of its three locks only.
complaint() {
    local answer end=$((SECONDS + 120))
    while answer=$("$@" </dev/null 2>&1); [[ $answer == *"Could not get lock"* && $SECONDS -lt $end ]]; do sleep 1; done
    echo "$answer" | sed -nE 's/^[EW]: *//p' | head -1
}

hint() {
    [ -z "$missing" ] || echo "Missing packages${cause:+ ($cause)}, please install them: sudo apt-get install$missing" >&2
}

# build PROJECT: silent, unless it fails.
build() {
    local log
    log=$(dotnet build "$1" -c Release -v q -nologo -clp:NoSummary </dev/null 2>&1) && return 0
    { echo "$log" | grep 'error' | sort -u || echo "$log" | head -5; } >&2    # the SDK itself may fail, without that word
    return 1
}
