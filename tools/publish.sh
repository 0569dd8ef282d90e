#!/usr/bin/env bash
# Publishes the game for each system, to out/SYSTEM. Whoever plays it needs the .NET 10 runtime.
set -euo pipefail
cd "$(dirname "$0")/.."
for system in linux-x64 win-x64 osx-arm64; do
    rm -rf "out/$system"
    dotnet publish src/Game -c Release -r "$system" --no-self-contained -o "out/$system" -nologo -v q -clp:NoSummary </dev/null
done
