#!/bin/sh
# Tests the client program: it lists its screens, draws them, and fails on a screen that it can't show.
set -eux
program=$1
folder=$(mktemp -d)
trap 'rm -rf "$folder"' EXIT

"$program" --screens > "$folder/names"
grep -qx DeadPanel "$folder/names"
"$program" --pictures "$folder" '^(DeadPanel|RolePanel)$'
test -s "$folder/DeadPanel.png"
test -s "$folder/RolePanel.png"
if cmp -s "$folder/DeadPanel.png" "$folder/RolePanel.png"; then exit 1; fi
if "$program" --picture "$folder/none.png" NoSuchScreen; then exit 1; fi
