#pragma once

#include <cstdio>

namespace engine {

// From now on the whole log goes to this file, and the terminal shows errors alone.
void keepLog(std::FILE* file);

}
