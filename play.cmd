@echo off
rem Builds what is stale and starts the game. It says only what concerns the player, and waits where that would go unseen.
set DOTNET_NOLOGO=1
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_GENERATE_ASPNET_CERTIFICATE=false
set program=src\Game\bin\Release\net10.0\Brenquist.Game.dll
set "log=%TEMP%\brenquist-build.log"
where dotnet >nul 2>nul || (echo The .NET SDK 10 is missing: please install it. & pause & exit /b 1)
rem Other than cd it also enters folders of the network, by a drive letter until popd.
pushd "%~dp0"
rem A game that lies where this player can't write is played as it was built.
if exist "%program%" ((type nul >>"%program%") 2>nul || goto start)
if not exist "%program%" echo Building the game. The first time takes a minute.
dotnet build src\Game -c Release -v q -nologo -clp:NoSummary >"%log%" 2>&1 || (popd & (findstr /c:"error" "%log%" || type "%log%") & pause & exit /b 1)
:start
dotnet "%program%" %*
popd
