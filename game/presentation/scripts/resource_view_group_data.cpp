/*
 * Keeps a list of resource paths and derives names from one of them. AddPath unifies the slashes
 * and filters what comes in; the name methods start from DefaultPath, which falls back on the
 * list, and CompareTo orders groups by the resulting file name.
 */
#include "game/presentation/scripts/resource_view_group_data.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <algorithm>

namespace game {

DESCRIBE(ResourceViewGroupData, void,
         FIELDS(selectIndexInEditor, paths, defaultPath)
             METHODS(AddPath, HasPath, Clear, GetPath, RemoveAt, Count, FileName, FileNameWithoutExtend,
                     PathWithoutExtend, ProjectPath))

void ResourceViewGroupData::AddPath(const std::string& path) {
    const std::string clean = engine::replaceAll(path, "\\", "/");
    if (HasPath(clean)) {
        engine::logError("已存在：" + clean);
        return;
    }
    // The first path added stays the default even after RemoveAt or Clear takes it from the list.
    if (defaultPath.empty()) defaultPath = clean;
    paths.push_back(clean);
}

bool ResourceViewGroupData::HasPath(const std::string& path) const {
    // Matches parts, not whole paths: with "a/fish.png" known, "a/fish" counts as present too.
    return std::any_of(paths.begin(), paths.end(),
                       [&](const std::string& known) { return engine::contains(known, path); });
}

std::string ResourceViewGroupData::GetPath(int32_t index) const {
    // The index must not be negative: it would pass this test and make at() throw.
    return index < Count() ? paths.at(static_cast<size_t>(index)) : std::string();
}

void ResourceViewGroupData::RemoveAt(int32_t index) {
    if (index >= 0 && index < Count()) paths.erase(paths.begin() + index);
}

std::string ResourceViewGroupData::DefaultPath() const {
    if (!defaultPath.empty()) return defaultPath;
    const auto first =
        std::find_if(paths.begin(), paths.end(), [](const std::string& path) { return !path.empty(); });
    return first == paths.end() ? std::string() : *first;
}

std::string ResourceViewGroupData::FileName() const {
    const std::string path = DefaultPath();
    return path.substr(path.rfind('/') + 1); // all of it without a folder
}

std::string ResourceViewGroupData::FileNameWithoutExtend() const {
    const std::string name = FileName();
    // Cuts at the last dot, so "a.b.png" gives "a.b"; without a dot, npos keeps the whole name.
    return name.substr(0, name.rfind('.'));
}

std::string ResourceViewGroupData::PathWithoutExtend() const {
    const std::string path = DefaultPath();
    const size_t slash = path.rfind('/');
    // The slash is added even without a folder, so "fish.png" becomes "/fish".
    return (slash == std::string::npos ? std::string() : path.substr(0, slash)) + "/" +
           FileNameWithoutExtend();
}

std::string ResourceViewGroupData::ProjectPath() const {
    const std::string path = DefaultPath();
    const size_t start = path.find("Assets");
    return start == std::string::npos ? path : path.substr(start);
}

int32_t ResourceViewGroupData::CompareTo(const ResourceViewGroupData& other) const {
    const std::string own = FileNameWithoutExtend(), others = other.FileNameWithoutExtend();
    // Small and capital letters only count between equal words.
    const int order = engine::toLower(own).compare(engine::toLower(others));
    // The operands are swapped to put small letters first: "fish" against "Fish" gives -1.
    const int result = order != 0 ? order : others.compare(own);
    return result < 0 ? -1 : result > 0;
}

}
