@echo off
rem Builds what is stale and starts the game.
cd /d "%~dp0"
where dotnet >nul 2>nul || (echo The .NET SDK 10 is missing: please install it. & exit /b 1)
dotnet build src\Game -c Release -v q -nologo "-clp:ErrorsOnly;NoSummary" || exit /b 1
dotnet src\Game\bin\Release\net10.0\Brenquist.Game.dll %*
