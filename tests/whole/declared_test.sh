#!/bin/sh
# Everything that src/logic declares must be used in the layer, or be meant for the core: then
# core_calls_test.cpp calls it, or docs/core.md says when the core does. Anything else is dead code.
# declared_test.sh PROJECT
set -eu
export LC_ALL=C
cd "$1"
code() { find "$@" -exec sed -E 's,//.*,,; s/"[^"]*"//g' {} +; }
words() { grep -oE '[A-Za-z_][A-Za-z0-9_]*' | sort -u; }

# A declaration starts at the left margin, with its name before the first bracket. Code that uses a name is
# indented, or follows "{" or "=".
declared=$(code src/logic -name '*.h' | grep -vE '^(using|struct|class|namespace|template|enum)' |
    sed -nE 's/^[a-zA-Z][^({=]*[ *&]([A-Za-z0-9_]+)(\(|\{| = ).*/\1/p' | sort -u)
used=$({
    code src/logic src/screens -name '*.[hc]*' | sed -E 's/^[a-zA-Z][^{=]*[{=]//; t; /^ /!d'
    cat tests/whole/core_calls_test.cpp docs/core.md
} | words)

[ "$(echo "$declared" | wc -l)" -gt 1000 ] || { echo "no declarations were read"; exit 1; }
unused=$(printf '%s\n' "$declared" "$used" "$used" | sort | uniq -u)
[ -z "$unused" ] || { echo "neither called nor listed for the core:"; echo "$unused"; exit 1; }
