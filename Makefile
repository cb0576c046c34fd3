# make run: the client in a window. make bench: the benchmark.
# make test: the tests, without the long ones of make play.
# make test AREA=items: only the tests below tests/items; AREA=items/bag: only that file's.
# make play: plays all screens at random, taps everything that costs something a second time before the first answer
# arrives, and checks that open screens show what has changed since.
# make soak MINUTES=30: plays all screens at random with new seeds, and lists what failed.
# make library: builds the smallest client with the C++ library of phones, starts it, and checks the layer for iOS.
COMPILER ?= clang++-19
CMAKE = cmake -G Ninja -DCMAKE_CXX_COMPILER=$(COMPILER)
JOBS ?= $(shell nproc)
# The standard library of both phones. Its packages replace Debian's older libc++, so only `library` gets them.
PHONE_FLAGS = -stdlib=libc++

run: build/release/build.ninja
	cmake --build build/release -j$(JOBS) --target vorlen
	./build/release/vorlen

LONG_TESTS = ^whole/(random_play|slow_line|up_to_date)
CTEST = ctest --test-dir build/test -j$(JOBS) --output-on-failure --no-tests=error

test: programs
	$(CTEST) $(if $(AREA),-R '^($(AREA))(/|$$)',-E '$(LONG_TESTS)')

play: programs
	$(CTEST) -R '$(LONG_TESTS)'

soak: programs
	sh tests/whole/soak.sh build/test $(JOBS) $(or $(MINUTES),30)

programs: build/test/build.ninja
	cmake --build build/test -j$(JOBS)

bench: build/release/build.ninja
	cmake --build build/release -j$(JOBS) --target vorlen_bench
	./build/release/vorlen_bench

# The library is built as a part of a client, as real clients build it. Linking that client shows that the library
# needs nothing but src/core/ and SDL. It is configured each time, so that a tree that had other flags gets these.
library:
	./install-tools libc++-19-dev libc++abi-19-dev libc6-dev-arm64-cross
	$(CMAKE) -S example -B build/example -DCMAKE_BUILD_TYPE=Release -DCMAKE_CXX_FLAGS="$(PHONE_FLAGS)" \
		-DCMAKE_PROJECT_vorlen_INCLUDE=$(CURDIR)/cmake/development.cmake
	cmake --build build/example -j$(JOBS)
	SDL_VIDEODRIVER=dummy timeout --preserve-status 5 build/example/client
	cmake/compiles_for_ios build/example/vorlen $(JOBS) $(COMPILER)

asset-tools: build/release/build.ninja
	cmake --build build/release -j$(JOBS) --target checkanimframe checkmonster

format:
	git ls-files -co --exclude-standard '*.h' '*.cpp' | xargs -P$(JOBS) -n40 clang-format -i

build/release/build.ninja: | tools
	$(CMAKE) -B build/release -DCMAKE_BUILD_TYPE=Release

build/test/build.ninja: | tools
	$(CMAKE) -B build/test -DCMAKE_BUILD_TYPE= -DCMAKE_CXX_FLAGS=-g1 -DVORLEN_SANITIZERS=address,undefined

tools:
	./install-tools

.PHONY: run test play soak programs library bench asset-tools format tools
