# A floor of the house: the folder src/<name> as a target. It finds its own headers and those of the floors
# that it stands on, through a link to each, and so cannot include what lies above it.
function(add_floor name)
  set(links ${CMAKE_BINARY_DIR}/floors/${name})
  file(MAKE_DIRECTORY ${links})
  file(CREATE_LINK ${CMAKE_SOURCE_DIR}/src/${name} ${links}/${name} SYMBOLIC)

  # All headers in one file: each is compiled, included or not, and a name that is taken twice shows.
  file(GLOB_RECURSE headers RELATIVE ${CMAKE_SOURCE_DIR}/src CONFIGURE_DEPENDS src/${name}/*.h)
  set(includes "")
  foreach(header IN LISTS headers)
    string(APPEND includes "#include \"${header}\"\n")
  endforeach()
  file(CONFIGURE OUTPUT generated/${name}_headers.cpp CONTENT "${includes}")

  # Objects, not an archive: screens and sample rules register themselves, and an archive would drop them.
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS src/${name}/*.cpp)
  add_library(${name} OBJECT ${sources} ${CMAKE_BINARY_DIR}/generated/${name}_headers.cpp)
  target_include_directories(${name} PUBLIC ${links})
  target_link_libraries(${name} PUBLIC ${ARGN})
  precompile(${name})
endfunction()
