#pragma once

#include "engine/resources/resources.h"

#include <map>
#include <string>
#include <typeindex>
#include <utility>

namespace engine::resources {

// A folder that resources are read from, and what was loaded from it: the content folder, or an open pack.
struct Source {
    std::string folder;
    // Misses are remembered too.
    std::map<std::pair<std::type_index, std::string>, std::shared_ptr<Resource>, std::less<>> loaded;
};

// How many resources and XML files were read so far.
int filesRead();
void countFile();

// What was loaded from the content folder so far, by names that `loadNamed` knows: whoever runs something
// like it next can have it ready.
std::vector<std::string> loadedNames();
void loadNamed(const std::string& name);

// False for paths that lead out of the folder.
bool isInside(std::string_view path);

// The open pack that a file lies in; none for content files.
Source* packOf(std::string_view file);

// While it lives, this pack is looked through before the content folder. None: the content folder alone.
class LookFirst {
public:
    explicit LookFirst(Source* pack);
    ~LookFirst();
    LookFirst(const LookFirst&) = delete;
    LookFirst& operator=(const LookFirst&) = delete;

private:
    Source* before_;
};

}
