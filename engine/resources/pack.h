#pragma once

#include "engine/resources/resources.h"
#include "engine/scene/routine.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// An archive of content files that lies in a file of its own, or somewhere inside a larger one. Its resources
// are found through the pack only, and find each other before those of the content folder. Drop the pointer
// to close it: what was loaded stays.
class Pack {
public:
    struct Opening : Pending {
        float progress = 0;
        std::shared_ptr<Pack> pack; // none when it can't be opened
    };

    // None when the file is missing; a damaged one is an error line too.
    static std::shared_ptr<Pack> open(const std::string& file, int64_t offset = 0);
    // Unpacks a part each frame.
    static std::shared_ptr<Opening> openInBackground(const std::string& file, int64_t offset = 0);

    // By the whole path, or by its last part alone.
    template <class T> std::shared_ptr<T> load(std::string_view path) const {
        return std::dynamic_pointer_cast<T>(load(typeid(T), path));
    }
    template <class T> std::vector<std::shared_ptr<T>> loadAll() const {
        std::vector<std::shared_ptr<T>> result;
        for (const std::string& path : list(typeid(T)))
            if (auto resource = load<T>(path)) result.push_back(std::move(resource));
        return result;
    }
    Found<SceneObject> loadTemplate(std::string_view path) const;
    std::vector<SceneObject*> loadTemplates() const;

    struct Content;
    explicit Pack(std::shared_ptr<Content> content) : content_(std::move(content)) {}

private:
    std::shared_ptr<Resource> load(const std::type_info& type, std::string_view path) const;
    std::vector<std::string> list(const std::type_info& type) const;

    std::shared_ptr<Content> content_;
};

// What a pack is made of: paths below the content folder, with extension.
struct PackedFile {
    std::string path, bytes;
};
std::string writePack(const std::vector<PackedFile>& files);

}
