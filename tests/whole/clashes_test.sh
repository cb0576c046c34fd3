#!/bin/sh
# If two classes or inline functions have the same name, the linker silently keeps one of them. Two headers that
# clash already fail to compile in all_headers.cpp. This test finds the other clashes.
# clashes_test.sh PROJECT BUILD
set -eu
sources() { find "$1/src" "$1/tests" \( -name '*.h' -o -name '*.cpp' \) -print0; }

# Lists what source files define outside an unnamed namespace.
sources "$1" | xargs -0 awk '
    FNR == 1 { depth = 0; space[0] = "" }
    /^namespace [A-Za-z_:]* ?\{[^}]*$/ { space[depth + 1] = space[depth] $2 "::"; ++depth }
    /^\} \/\/ namespace/ { --depth }
    space[depth] ~ /\{/ { next }
    FILENAME ~ /\.cpp$/ && /^(inline|constexpr) [^=]*\(/ { print FILENAME ": not private: " $0; clash = 1 }
    match($0, /^(template <.*> )?(class|struct) [A-Za-z0-9_:]+( [^;]*)? \{/) {
        sub(/^(template <.*> )?(class|struct) /, "")
        name = space[depth] $1
        if (name in home) { print name " is defined in " home[name] " and in " FILENAME; clash = 1 }
        home[name] = FILENAME
    }
    END { exit clash }'

# An ordinary function silently replaces an inline one with the same name.
ninja -C "$2" -t inputs vorlen_tests | grep '\.o$' | (cd "$2" && xargs nm -PAg --defined-only --no-sort) | awk '
    $3 == "T" { ordinary[$2] = $1 }
    $3 == "W" { inline[$2] = $1 }
    END {
        for (name in ordinary)
            if (name in inline) { print name " is defined in " ordinary[name] " and inline in " inline[name]; clash = 1 }
        if (!NR) { print "no objects were read"; clash = 1 }
        exit clash
    }'
