# For building this project by itself. As a part of a client, it is built with the client's own flags.
set(VORLEN_SANITIZERS "" CACHE STRING "Sanitizers to build with, such as address,undefined; the tests need them")

add_compile_options(-Wall -Wextra -Werror -Wno-missing-field-initializers)
if(CMAKE_CXX_COMPILER_ID STREQUAL GNU AND CMAKE_CXX_COMPILER_VERSION VERSION_LESS 13)
  # It takes std::string's own operator+ for faults, in the release build most of all.
  add_compile_options(-Wno-restrict -Wno-stringop-overflow -Wno-array-bounds)
elseif(CMAKE_CXX_COMPILER_ID STREQUAL Clang)
  # Debian's std::stable_sort calls a function that it has deprecated itself.
  add_compile_options(-Wno-deprecated-declarations)
endif()
if(VORLEN_SANITIZERS)
  add_compile_options(-fsanitize=${VORLEN_SANITIZERS} -fno-sanitize-recover=all -fno-omit-frame-pointer)
  add_link_options(-fsanitize=${VORLEN_SANITIZERS})
endif()

# What keeps the build short: a cache that all work trees share, and a fast linker.
find_program(CCACHE ccache)
if(CCACHE)
  set(CMAKE_CXX_COMPILER_LAUNCHER ${PROJECT_SOURCE_DIR}/cmake/cached ${PROJECT_SOURCE_DIR})
endif()
find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()
