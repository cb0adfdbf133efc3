# sizes.cmake OUT PACK…: a line "name:bytes" for each pack.
math(EXPR last "${CMAKE_ARGC} - 1")
set(lines)
foreach(i RANGE 4 ${last})
    cmake_path(GET CMAKE_ARGV${i} STEM name)
    file(SIZE ${CMAKE_ARGV${i}} size)
    string(APPEND lines "${name}:${size}\n")
endforeach()
file(WRITE ${CMAKE_ARGV3} "${lines}")
