#!/usr/bin/env bash
# Publishes the game for each system, to out/SYSTEM. Whoever plays it needs the .NET 10 runtime.
set -euo pipefail
cd "$(dirname "$(readlink -f "$0")")/.." && . tools/packages.sh

# publish SYSTEM [FOLDER]: the program goes into that folder of out/SYSTEM. That is named from the project's own, for with
# -o the SDK writes it out in full, and trips over an apostrophe there.
publish() {
    echo "Publishing the game for $1, to out/$1"
    rm -rf "out/$1"
    dotnet publish src/Game -c Release -r "$1" --no-self-contained -p:PublishDir="../../out/$1/${2:+$2/}" -nologo -v q -clp:NoSummary </dev/null
}

publish linux-x64
cp tools/systems/Brenquist.desktop out/linux-x64
chmod +x out/linux-x64/Brenquist.desktop
publish win-x64
publish osx-arm64 Brenquist.app/Contents/MacOS
mac=out/osx-arm64/Brenquist.app/Contents
cp tools/systems/Info.plist "$mac"
mkdir "$mac/Resources"
cp "$mac/MacOS/Data/icon/mac.icns" "$mac/Resources"
chmod -R a+rX out    # for everybody, whatever this account keeps from others
