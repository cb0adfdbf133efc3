#pragma once

#include <string>
#include <string_view>

// What the program was started with: `--level 3` is option "level" with the value "3", a bare `--mute` has
// the value "1". Parts of the game ask for theirs.
namespace engine::options {

std::string get(std::string_view name, std::string_view otherwise = {});
bool has(std::string_view name);
void set(std::string name, std::string value);

}
