/*
 * Finds resources by type and path, reads them with the loader registered for the type, and keeps
 * them in a map per folder. A load asks the pack in `first`, when one is set, and then the content
 * folder; each has its own map, so one path may stand for different objects in the two. Misses are
 * stored as null, so a type has to be registered, as `textKind` does, before it is first loaded.
 * The maps, the table of kinds and `first` are shared by all callers without a lock, so calls must
 * not overlap between threads.
 */
#include "engine/resources/resources.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/source.h"
#include "engine/resources/tree_reader.h"

#include <algorithm>
#include <filesystem>

namespace engine {

// "Models/Hero1:Run" gets the name "Run", "Models/Hero1" gets "Hero1". Without a separator
// find_last_of gives npos, npos + 1 is 0, and the whole path is the name.
void Resource::setPath(std::string path) {
    path_ = std::move(path);
    name_ = path_.substr(path_.find_last_of("/:") + 1);
}

std::string TextFile::text() const {
    std::string_view content = bytes;
    if (content.starts_with("\xEF\xBB\xBF")) content.remove_prefix(3);
    return cleanUtf8(content);
}

namespace resources {
namespace {

struct KindEntry {
    // Kept as a pointer, so the string has to outlive the table, as a literal does.
    const char* extensions;
    Loader loader;
};

// Made on first use, because Kind objects in other source files may register before the statics of
// this one are set up.
std::map<std::type_index, KindEntry>& kinds() {
    static auto* all = new std::map<std::type_index, KindEntry>;
    return *all;
}

Source& content() {
    static auto* source = new Source{files::contentFolder(), {}};
    return *source;
}

// Set through LookFirst alone. Null means that there is no pack to ask.
Source* first = nullptr;
int readCount = 0;

std::string findIn(const Source& source, std::string_view path, std::string_view extensions) {
    while (!extensions.empty()) {
        const std::string_view extension = extensions.substr(0, extensions.find(' '));
        // The last extension has no space behind it. In ".txt .xml" the first round removes 5
        // characters, the second min(5, 4) = 4.
        extensions.remove_prefix(std::min(extension.size() + 1, extensions.size()));
        std::string file = str(source.folder, "/", path, extension);
        std::error_code error;
        if (std::filesystem::is_regular_file(file, error)) return file;
    }
    return {};
}

// The key holds the whole path with its part, so "Models/Hero1:Run" and "Models/Hero1:Walk" are
// two entries and the loader runs once for each.
std::shared_ptr<Resource> loadFrom(Source& source, std::type_index type, std::string_view path) {
    const std::pair<std::type_index, std::string> key{type, path};
    if (const auto known = source.loaded.find(key); known != source.loaded.end()) return known->second;
    std::shared_ptr<Resource> resource;
    const auto kind = kinds().find(type);
    const size_t colon = path.find(':');
    if (kind != kinds().end()) {
        const char* extensions = kind->second.extensions;
        std::string file;
        // A kind without extensions names no file to search for: its loader gets the path whole,
        // with the colon if there is one.
        if (!*extensions)
            file = path;
        else if (isInside(path))
            file = findIn(source, path.substr(0, colon), extensions);
        if (!file.empty()) {
            countFile();
            guarded("Reading " + file, [&] {
                resource =
                    kind->second.loader(file, colon == path.npos ? "" : std::string(path.substr(colon + 1)));
            });
        }
        if (resource) resource->setPath(std::string(path));
    }
    // A null is stored as well, so a missing or broken file is tried once per source and type.
    source.loaded[key] = resource;
    return resource;
}

std::shared_ptr<Resource> readTextFile(const std::string& file, const std::string&) {
    std::optional<std::string> bytes = files::read(file);
    if (!bytes) return nullptr;
    auto result = std::make_shared<TextFile>();
    result->bytes = std::move(*bytes);
    return result;
}
const Kind textKind{typeid(TextFile), ".txt .xml .json .csv .bytes", readTextFile};

}

bool isInside(std::string_view path) {
    // The added slashes let one search find ".." at either end too: "a/.." becomes "/a/../". A
    // name such as "a..b" passes.
    return !path.empty() && path.front() != '/' && !contains(str("/", path, "/"), "/../");
}

int filesRead() {
    return readCount;
}
void countFile() {
    ++readCount;
}

std::vector<std::string> loadedNames() {
    std::vector<std::string> result;
    // The type is left empty for templates, so their names begin with the space that `loadNamed`
    // tests for.
    for (const std::string& path : templatesRead()) result.push_back(" " + path);
    for (const auto& [key, resource] : content().loaded)
        if (resource) result.push_back(str(key.first.name(), " ", key.second));
    return result;
}

// Goes straight to the content folder, whatever pack is looked through first. The type names come
// from the compiler, so such names are good only for the build that wrote them.
void loadNamed(const std::string& name) {
    const size_t space = name.find(' ');
    const std::string path = name.substr(space + 1);
    if (space == 0) loadTemplate(path);
    for (const auto& [type, kind] : kinds())
        if (name.substr(0, space) == type.name()) loadFrom(content(), type, path);
}

Source* packOf(std::string_view file) {
    // The slash keeps a pack "Packs/A" from claiming the files of "Packs/AB".
    return first && file.starts_with(first->folder + "/") ? first : nullptr;
}

// These nest: each puts back what it found, so they have to end in the reverse order of their
// beginning, as local variables do.
LookFirst::LookFirst(Source* pack) : before_(first) {
    first = pack;
}
LookFirst::~LookFirst() {
    first = before_;
}

Kind::Kind(const std::type_info& type, const char* extensions, Loader loader) {
    kinds()[type] = {extensions, loader};
}

std::shared_ptr<Resource> load(const std::type_info& type, std::string_view path) {
    if (first)
        if (std::shared_ptr<Resource> found = loadFrom(*first, type, path)) return found;
    // What a content resource loads in turn must come from the content folder too, because the
    // result is kept there for users outside the pack.
    const LookFirst contentOnly(nullptr);
    return loadFrom(content(), type, path);
}

void add(std::string path, std::shared_ptr<Resource> resource) {
    resource->setPath(path);
    const Resource& target = *resource;
    // Filed under its real class, so a load by a base class doesn't find it. It replaces an
    // earlier entry, a remembered miss included.
    content().loaded[{typeid(target), std::move(path)}] = std::move(resource);
}

std::string findFile(std::string_view path, std::string_view extensions) {
    if (!isInside(path)) return {};
    if (first)
        if (std::string file = findIn(*first, path, extensions); !file.empty()) return file;
    return findIn(content(), path, extensions);
}

std::string pathOf(std::string_view file) {
    for (const Source* source : {first, &content()}) {
        if (!source || !file.starts_with(source->folder + "/")) continue;
        file.remove_prefix(source->folder.size() + 1);
        const size_t dot = file.rfind('.');
        const size_t slash = file.rfind('/');
        // A dot before the last slash belongs to a folder: "Levels.v2/Start" stays whole, while
        // "Models/Hero1.png" loses its ending.
        return std::string(dot == file.npos || (slash != file.npos && dot < slash) ? file
                                                                                   : file.substr(0, dot));
    }
    return {};
}

std::vector<std::string> list(std::string_view folder, std::string_view extensions) {
    std::vector<std::string> result;
    if (!folder.empty() && !isInside(folder)) return result;
    std::error_code error;
    // With a pack set, its files alone are listed; the content folder's aren't added.
    const std::filesystem::path top = (first ? *first : content()).folder;
    const std::vector<std::string> endings = split(extensions, " ");
    for (const auto& entry : std::filesystem::recursive_directory_iterator(top / folder, error)) {
        if (!entry.is_regular_file(error)) continue;
        std::string path = entry.path().lexically_relative(top).generic_string();
        const auto ending = std::find_if(endings.begin(), endings.end(),
                                         [&](const std::string& e) { return path.ends_with(e); });
        if (ending == endings.end()) continue;
        path.resize(path.size() - ending->size());
        result.push_back(std::move(path));
    }
    std::sort(result.begin(), result.end());
    return result;
}

std::vector<std::string> list(std::string_view folder, const std::type_info& type) {
    const auto kind = kinds().find(type);
    return kind == kinds().end() ? std::vector<std::string>() : list(folder, kind->second.extensions);
}

void setContentFolder(std::string folder) {
    // Templates are kept apart from `loaded`, by full file path, so replacing the source doesn't
    // drop them.
    forgetTemplates();
    content() = {std::move(folder), {}};
}

const std::string& contentFolder() {
    return content().folder;
}

}

}
