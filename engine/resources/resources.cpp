#include "engine/resources/resources.h"

#include "engine/base/log.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <sstream>
#include <typeindex>

namespace engine {

void Resource::setPath(std::string path) {
    path_ = std::move(path);
    name_ = path_.substr(path_.find_last_of("/:") + 1);
}

namespace resources {
namespace {

struct KindEntry {
    const char* extensions;
    Loader loader;
};

std::map<std::type_index, KindEntry>& kinds() {
    static auto* all = new std::map<std::type_index, KindEntry>;
    return *all;
}

// Misses are remembered too.
std::map<std::pair<std::type_index, std::string>, std::shared_ptr<Resource>, std::less<>>& cache() {
    static auto* all = new std::map<std::pair<std::type_index, std::string>, std::shared_ptr<Resource>, std::less<>>;
    return *all;
}

std::string content = "content";

}

Kind::Kind(const std::type_info& type, const char* extensions, Loader loader) {
    kinds()[type] = {extensions, loader};
}

std::shared_ptr<Resource> load(const std::type_info& type, std::string_view path) {
    const std::pair<std::type_index, std::string> key{type, path};
    if (const auto known = cache().find(key); known != cache().end()) return known->second;
    std::shared_ptr<Resource> resource;
    const auto kind = kinds().find(type);
    const size_t colon = path.find(':');
    if (kind != kinds().end()) {
        const std::string file = findFile(path.substr(0, colon), kind->second.extensions);
        if (!file.empty())
            guarded("Reading " + file, [&] {
                resource = kind->second.loader(file, colon == path.npos ? "" : std::string(path.substr(colon + 1)));
            });
        if (resource) resource->setPath(std::string(path));
    }
    cache()[key] = resource;
    return resource;
}

void add(std::string path, std::shared_ptr<Resource> resource) {
    resource->setPath(path);
    const Resource& target = *resource;
    cache()[{typeid(target), std::move(path)}] = std::move(resource);
}

std::string findFile(std::string_view path, std::string_view extensions) {
    if (path.empty() || path.find("..") != path.npos) return {};
    std::istringstream list{std::string(extensions)};
    for (std::string extension; list >> extension;) {
        std::string file = content + "/" + std::string(path) + extension;
        if (std::filesystem::is_regular_file(file)) return file;
    }
    return {};
}

std::vector<std::string> list(std::string_view folder, std::string_view extensions) {
    std::vector<std::string> result;
    std::error_code error;
    const std::filesystem::path top = content;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(top / folder, error)) {
        const std::string extension = entry.path().extension().string();
        if (!entry.is_regular_file() || extension.empty()) continue;
        if ((" " + std::string(extensions) + " ").find(" " + extension + " ") == std::string::npos) continue;
        result.push_back(entry.path().lexically_relative(top).replace_extension().generic_string());
    }
    std::sort(result.begin(), result.end());
    return result;
}

void setContentFolder(std::string folder) {
    content = std::move(folder);
    cache().clear();
}

const std::string& contentFolder() { return content; }

}

}
