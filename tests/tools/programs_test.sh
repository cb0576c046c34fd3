#!/bin/sh
# Runs the asset tools in a copy of their sample tree. $1 is the folder with the programs.
set -eu
tree=$(mktemp -d)
trap 'rm -r "$tree"' EXIT
cp -r "$(dirname "$0")/../../tools/sample/." "$tree"
cd "$tree/data-a/animation"

counted='animframes = {["a-b"]=2,empty=0,g_001_0=3,}'
"$1/checkanimframe"
echo "$counted" | diff - ../animframes_data.lua

head -n 7 cloth/g_001_0.plist > cloth/cut.plist
if "$1/checkanimframe"; then echo "a sheet that is cut off passed"; exit 1; fi
echo "$counted" | diff - ../animframes_data.lua

"$1/checkmonster" > report
tr '|' '\t' <<END | diff - report
file not used in monster: |g_009_0.png|g_009
##########################################
g_001|2|134
g_002|1|0
END
