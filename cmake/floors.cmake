# Only the system's headers are precompiled, so that their names alone can stand for them in the compiler's cache.
function(precompile target)
  set(headers <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <optional> <set> <span> <string>
    <string_view> <unordered_map> <utility> <variant> <vector> ${ARGN})
  target_precompile_headers(${target} PRIVATE ${headers})
  file(CONFIGURE OUTPUT CMakeFiles/${target}.dir/cmake_pch.hxx.pch.sum CONTENT "${headers}")
endfunction()

# A floor of the house: the folder src/<name> as the target vorlen_<name>. It finds its own headers and those of
# the floors that it stands on, through a link to each, and so cannot include what lies above it.
function(add_floor name)
  set(links ${PROJECT_BINARY_DIR}/floors/${name})
  file(MAKE_DIRECTORY ${links})
  file(CREATE_LINK ${PROJECT_SOURCE_DIR}/src/${name} ${links}/${name} SYMBOLIC)

  # All headers in one file: each is compiled, included or not, and a name that is taken twice shows.
  file(GLOB_RECURSE headers RELATIVE ${PROJECT_SOURCE_DIR}/src CONFIGURE_DEPENDS src/${name}/*.h)
  set(includes "")
  foreach(header IN LISTS headers)
    string(APPEND includes "#include \"${header}\"\n")
  endforeach()
  file(CONFIGURE OUTPUT generated/${name}_headers.cpp CONTENT "${includes}")

  # Objects, not an archive: screens and sample rules register themselves, and an archive would drop them.
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS src/${name}/*.cpp)
  set(target vorlen_${name})
  add_library(${target} OBJECT ${sources} ${PROJECT_BINARY_DIR}/generated/${name}_headers.cpp)
  target_compile_features(${target} PUBLIC cxx_std_20)
  target_include_directories(${target} PUBLIC ${links})
  target_link_libraries(${target} PUBLIC ${ARGN})
  precompile(${target})
endfunction()
