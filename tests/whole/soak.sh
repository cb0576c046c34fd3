#!/bin/sh
# soak.sh BUILD_FOLDER JOBS MINUTES: runs the random play with one seed after another, from $SEED or the
# current time on.
set -u
logs=$1/soak
rm -rf "$logs" && mkdir -p "$logs"
export SEED="${SEED:-$(date +%s)}" SOAK_MINUTES="$3"
echo "Playing for $3 minutes from seed $SEED on; the reports go to $logs/"
players=
for share in $(seq "$2"); do
    SCREENS_SHARE=$share/$2 "$1/vorlen_tests" --source-file='*/whole/random_play_test.cpp' >"$logs/$share.log" 2>&1 &
    players="$players $!"
done
trap 'kill $players' INT TERM
result=0
for player in $players; do wait "$player" || result=1; done
grep -h '^Played' "$logs"/*.log
grep -h '^FAILED' "$logs"/*.log | sort
[ $result = 0 ] && echo "Nothing failed." || echo "Something failed: see $logs/"
exit $result
