#pragma once

#include "engine/base/ref.h"

#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

namespace engine {

class SceneObject;

// Whatever is loaded from content by path: textures, meshes, clips, sounds. Shared, never changed by its
// users unless they copied it.
class Resource {
public:
    Resource() = default;
    virtual ~Resource() = default;

    // The last part of the path.
    const std::string& name() const { return name_; }
    const std::string& path() const { return path_; }
    void setPath(std::string path);

private:
    std::string name_, path_;
};

// Any file as it is: tables, texts, binary records.
class TextFile : public Resource {
public:
    std::string bytes;

    // Without byte-order mark; what is no UTF-8 is replaced.
    std::string text() const;
};

// Found by path below the content folder, without extension, case-sensitive. "Models/Hero1:Run" is the part
// "Run" of a file. A miss gives none, silently; a broken file one error line and none.
namespace resources {

template <class T> std::shared_ptr<T> load(std::string_view path);
// All of a kind below a folder, in order of their paths.
template <class T> std::vector<std::shared_ptr<T>> loadAll(std::string_view folder);

// An object tree to clone; it never comes up itself. None when missing.
Found<SceneObject> loadTemplate(std::string_view path);
// All below a folder; other XML files are passed over.
std::vector<SceneObject*> loadTemplates(std::string_view folder);

// The kinds of resource register how they are read: `file` is the full path, `part` what follows a colon.
using Loader = std::shared_ptr<Resource> (*)(const std::string& file, const std::string& part);
struct Kind {
    // Extensions in the order in which they are tried, as in ".png .jpg". Without any the loader gets the
    // path itself.
    Kind(const std::type_info& type, const char* extensions, Loader loader);
};
std::shared_ptr<Resource> load(const std::type_info& type, std::string_view path);

// Made in code, findable by path from now on.
void add(std::string path, std::shared_ptr<Resource> resource);
// The full path of a content file; empty when there is none.
std::string findFile(std::string_view path, std::string_view extensions);
// The other way round: the path by which others load the file.
std::string pathOf(std::string_view file);
// Paths without extension of all files below a folder, sorted.
std::vector<std::string> list(std::string_view folder, std::string_view extensions);
std::vector<std::string> list(std::string_view folder, const std::type_info& type);

// Forgets what was loaded from the old one.
void setContentFolder(std::string folder);
const std::string& contentFolder();

template <class T> std::shared_ptr<T> load(std::string_view path) {
    return std::dynamic_pointer_cast<T>(load(typeid(T), path));
}

template <class T> std::vector<std::shared_ptr<T>> loadAll(std::string_view folder) {
    std::vector<std::shared_ptr<T>> result;
    for (const std::string& path : list(folder, typeid(T)))
        if (std::shared_ptr<T> resource = load<T>(path)) result.push_back(std::move(resource));
    return result;
}

}

}
