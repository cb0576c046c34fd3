# make run: the client in a window. make test: all tests. make bench: the benchmark.
CMAKE = cmake -G Ninja
JOBS ?= $(shell nproc)

run: build/release/build.ninja
	cmake --build build/release -j$(JOBS) --target vorlen
	./build/release/vorlen

test: build/test/build.ninja
	cmake --build build/test -j$(JOBS)
	ctest --test-dir build/test -j$(JOBS) --output-on-failure --no-tests=error

bench: build/release/build.ninja
	cmake --build build/release -j$(JOBS) --target vorlen_bench
	./build/release/vorlen_bench

format:
	git ls-files -co --exclude-standard '*.h' '*.cpp' | xargs clang-format -i

build/release/build.ninja: | tools
	$(CMAKE) -B build/release -DCMAKE_BUILD_TYPE=Release

build/test/build.ninja: | tools
	$(CMAKE) -B build/test -DCMAKE_BUILD_TYPE= -DCMAKE_CXX_FLAGS="-O1 -g1" -DVORLEN_SANITIZERS=address,undefined

tools:
	./install-tools

.PHONY: run test bench format tools
