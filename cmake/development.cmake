# Settings for building this project on its own. As part of a client it uses the client's flags instead.
set(VORLEN_SANITIZERS "" CACHE STRING "Sanitizers to build with, such as address,undefined; the tests need them")

add_compile_options(-Wall -Wextra -Werror -Wno-missing-field-initializers)
if(CMAKE_CXX_COMPILER_ID STREQUAL GNU AND CMAKE_CXX_COMPILER_VERSION VERSION_LESS 13)
  # These versions report false positives in the standard library's own code, mostly in release builds.
  add_compile_options(-Wno-restrict -Wno-stringop-overflow -Wno-stringop-overread -Wno-array-bounds
    -Wno-maybe-uninitialized)
elseif(CMAKE_CXX_COMPILER_ID STREQUAL Clang)
  # Debian's std::stable_sort calls a function that the same library marks as deprecated.
  add_compile_options(-Wno-deprecated-declarations)
endif()
if(VORLEN_SANITIZERS)
  add_compile_options(-fsanitize=${VORLEN_SANITIZERS} -fno-sanitize-recover=all -fno-omit-frame-pointer)
  add_link_options(-fsanitize=${VORLEN_SANITIZERS})
endif()

# A cache that all work trees share and a fast linker keep the build short.
find_program(CCACHE ccache)
if(CCACHE)
  set(CMAKE_CXX_COMPILER_LAUNCHER ${PROJECT_SOURCE_DIR}/cmake/cached ${PROJECT_SOURCE_DIR})
endif()
find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()
