#!/bin/sh
# docs/messages.md must list exactly the message events that the layer waits for. The core names nearly all of
# them after its handlers, so any text of that form in the code is an event, except for requests that are sent
# by name.
# messages_test.sh PROJECT
set -eu
export LC_ALL=C
cd "$1"
texts=$(find src/logic src/screens -name '*.[hc]*' -exec sed -E 's,//.*,,; s/g_sendMessage\("[^"]*"//g' {} + |
    grep -oE '"\w+"' | tr -d '"' | sort -u)
events=$(sed -nE 's/^\| (\w+) \| ".*/\1/p' docs/messages.md | sort -u)

only_in_first() { printf '%s\n' "$1" "$2" "$2" | sort | uniq -u; }
unlisted=$(only_in_first "$(echo "$texts" | grep -E '^(Handle|Msg|MSG)')" "$events")
gone=$(only_in_first "$events" "$texts")
[ -n "$events" ] && [ -z "$unlisted$gone" ] || {
    printf 'docs/messages.md lacks: %s\nnothing waits any more for: %s\n' "$(echo $unlisted)" "$(echo $gone)"
    exit 1
}
