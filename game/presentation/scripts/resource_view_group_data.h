#pragma once

#include "engine/base/describe.h"

#include <string>
#include <vector>

namespace game {

// Paths that belong together in a viewer of resources.
class ResourceViewGroupData {
    DESCRIBED(ResourceViewGroupData)
public:
    int32_t selectIndexInEditor = 0;
    std::vector<std::string> paths;
    std::string defaultPath;

    // Refuses what is part of a known path.
    void AddPath(const std::string& path);
    bool HasPath(const std::string& path) const;
    void Clear() { paths.clear(); }
    std::string GetPath(int32_t index) const; // "" behind the end
    void RemoveAt(int32_t index);
    int32_t Count() const { return static_cast<int32_t>(paths.size()); }

    // The first path, unless one was set.
    std::string DefaultPath() const;
    void setDefaultPath(std::string path) { defaultPath = std::move(path); }
    // Of the default path.
    std::string FileName() const;
    std::string FileNameWithoutExtend() const;
    std::string PathWithoutExtend() const;
    std::string ProjectPath() const; // from "Assets" on

    // By file names: below 0, 0 or above.
    int32_t CompareTo(const ResourceViewGroupData& other) const;
};

}
