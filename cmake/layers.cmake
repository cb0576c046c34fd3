# Precompiles system headers only. Their names are then enough to identify the precompiled header in the compiler
# cache.
function(precompile target)
  set(headers <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <optional> <set> <span> <string>
    <string_view> <unordered_map> <utility> <variant> <vector> ${ARGN})
  target_precompile_headers(${target} PRIVATE ${headers})
  file(CONFIGURE OUTPUT CMakeFiles/${target}.dir/cmake_pch.hxx.pch.sum CONTENT "${headers}")
endfunction()

set(layers "") # the libraries that add_layer has added

# Adds the folder src/<name> as the library vorlen_<name>, with "_" instead of "/". The library can include its own
# headers and those of the libraries that it links, because only these folders are linked into its include path. It
# can't include anything above it. A folder inside it can be a library of its own, if that is added first.
function(add_layer name)
  string(REPLACE "/" "_" layer ${name})
  set(target vorlen_${layer})
  set(links ${PROJECT_BINARY_DIR}/layers/${layer})
  cmake_path(GET name PARENT_PATH parent)
  file(MAKE_DIRECTORY ${links}/${parent})
  file(CREATE_LINK ${PROJECT_SOURCE_DIR}/src/${name} ${links}/${name} SYMBOLIC)

  # Includes all headers in one file. This compiles even unused headers, and fails if a name is defined twice.
  file(GLOB_RECURSE headers RELATIVE ${PROJECT_SOURCE_DIR}/src CONFIGURE_DEPENDS src/${name}/*.h)
  set(includes "")
  foreach(header IN LISTS headers)
    string(APPEND includes "#include \"${header}\"\n")
  endforeach()
  file(CONFIGURE OUTPUT generated/${target}_headers.cpp CONTENT "${includes}")

  # Uses object libraries. Screens and sample rules register themselves, and an archive would drop them as unused.
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS src/${name}/*.cpp)
  foreach(lower IN LISTS layers)
    get_target_property(taken ${lower} SOURCES)
    list(REMOVE_ITEM sources ${taken})
  endforeach()
  add_library(${target} OBJECT ${sources} ${PROJECT_BINARY_DIR}/generated/${target}_headers.cpp)
  target_compile_features(${target} PUBLIC cxx_std_20)
  target_include_directories(${target} PUBLIC ${links})
  target_link_libraries(${target} PUBLIC ${ARGN})
  precompile(${target})
  set(layers ${layers} ${target} PARENT_SCOPE)
endfunction()
