/*
 * Opens packs, which are many files joined into one, by unpacking them into a temporary folder
 * that the resource functions then search first. Opening reads and checks the index at once; the
 * files follow, all together in Pack::open or some each frame through the queue that step works
 * off. Both ways share one Content for each file and offset, so work done by one isn't repeated by
 * the other. Damage is thrown as an exception inside, logged, and seen by callers as a missing
 * pack. writePack makes the same layout.
 */
#include "engine/resources/pack.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/source.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <filesystem>
#include <limits>
#include <map>
#include <set>
#include <stdexcept>

// A pack begins with "PACK" and the length of its index. The index has, for each file, the length of its
// path, the path and the file's size. The files follow in the same order. All numbers are little-endian.
namespace engine {
namespace {

constexpr std::string_view magic = "PACK";
// The head is 4 bytes of magic and 4 of index length. The limits are 16 MiB for the index and 1
// GiB for a file, checked before anything that long is read.
constexpr int64_t headSize = 8, largestIndex = 16 << 20, largestFile = int64_t{1} << 30;
constexpr int64_t bytesAFrame = 512 << 10;

template <class T> void append(std::string& out, T number) {
    for (size_t i = 0; i < sizeof number; ++i) out += static_cast<char>(number >> (8 * i) & 0xff);
}

template <class T> T take(std::string_view& bytes) {
    if (bytes.size() < sizeof(T)) throw std::runtime_error("its index is cut off");
    T number = 0;
    // The lowest byte comes first, whatever the machine's own order. Without the cast to uint8_t,
    // a byte from 128 up could be negative and spill ones into the higher bits.
    for (size_t i = 0; i < sizeof number; ++i)
        number |= static_cast<T>(static_cast<uint8_t>(bytes[i])) << (8 * i);
    bytes.remove_prefix(sizeof number);
    return number;
}

}

// Unpacked once a program run: who opens the same pack again gets the same resources.
struct Pack::Content {
    struct Entry {
        std::string path;
        int64_t offset = 0, size = 0;
    };
    std::string file;
    resources::Source source;
    std::vector<Entry> entries;
    // How many entries are done, and so also the index of the next one.
    size_t unpacked = 0;

    Content(const std::string& path, int64_t offset) : file(path) {
        const int64_t end = files::size(file).value_or(0);
        const std::string head = files::readPart(file, offset, headSize).value_or("");
        if (offset < 0 || !head.starts_with(magic)) throw std::runtime_error("there is no pack");
        std::string_view rest = std::string_view(head).substr(magic.size());
        const int64_t length = take<uint32_t>(rest);
        if (length > std::min(largestIndex, end - offset - headSize))
            throw std::runtime_error("its index is cut off");
        const std::string index = files::readPart(file, offset + headSize, length).value_or("");
        int64_t at = offset + headSize + length;
        // These views, like `rest`, point into `index`, which must outlive them and stay
        // unchanged.
        std::set<std::string_view> paths;
        for (rest = index; !rest.empty();) {
            Entry entry;
            const uint32_t pathLength = take<uint32_t>(rest);
            if (pathLength > rest.size()) throw std::runtime_error("its index is cut off");
            const std::string_view name = rest.substr(0, pathLength);
            rest.remove_prefix(pathLength);
            entry.path = name;
            entry.offset = at;
            const uint64_t size = take<uint64_t>(rest);
            // `at` never passes `end`, because the index and each file were checked against what
            // was left; the difference can't be negative when cast. With an index of 50 bytes at
            // offset 0 and files of 10 and 20 bytes, they start at 58 and 68 and end at 88.
            if (size > static_cast<uint64_t>(std::min(largestFile, end - at)))
                throw std::runtime_error(str(entry.path, " is cut off"));
            // The path is joined to the temporary folder in unpack, so it has to pass isInside. A
            // path that came twice would have two files written to one place.
            if (!resources::isInside(name) || name.find('\0') != name.npos || !paths.insert(name).second)
                throw std::runtime_error(str("\"", name, "\" is no path for a file"));
            entry.size = static_cast<int64_t>(size);
            at += entry.size;
            entries.push_back(std::move(entry));
        }
        // Made last, so a damaged index leaves no folder behind.
        source.folder = files::makeTemporaryFolder();
        if (source.folder.empty()) throw std::runtime_error("there is no place to unpack it");
    }

    bool isReady() const { return unpacked == entries.size(); }
    // Goes on where the last call stopped. Files are never split, so one larger than `most` is
    // still written whole. Each also costs 4096, which bounds the number of tiny ones: 512 KiB
    // allow 128 empty files.
    void unpack(int64_t most) {
        for (; !isReady() && most > 0; ++unpacked) {
            const Entry& entry = entries[unpacked];
            const auto bytes = files::readPart(file, entry.offset, entry.size);
            if (!bytes || static_cast<int64_t>(bytes->size()) != entry.size)
                throw std::runtime_error(str(entry.path, " can't be read"));
            if (!files::append(str(source.folder, "/", entry.path), *bytes))
                throw std::runtime_error(str(entry.path, " can't be unpacked"));
            most -= entry.size + 4096;
        }
    }
};

namespace {

using Content = Pack::Content;

struct Known {
    int64_t size = 0;
    std::filesystem::file_time_type time;
    std::shared_ptr<Content> content;
};
// Never destroyed: the models in it would ask a scene that has ended before.
auto& known = *new std::map<std::pair<std::string, int64_t>, Known>;

void fail(const std::string& file, int64_t offset, const std::exception& error) {
    logError(str(file, " at ", offset, ": ", error.what()));
}

// None for a missing or damaged one.
std::shared_ptr<Content> find(const std::string& file, int64_t offset) {
    const std::optional<int64_t> size = files::size(file);
    if (!size) return nullptr;
    std::error_code error;
    const auto time = std::filesystem::last_write_time(file, error);
    Known& entry = known[{file, offset}];
    // A changed size or time means another pack at the same path, which is read anew. A failed one
    // leaves no content, so the next call tries again.
    if (!entry.content || entry.size != *size || entry.time != time) {
        entry = {*size, time, nullptr};
        try {
            entry.content = std::make_shared<Content>(file, offset);
        } catch (const std::exception& damage) {
            fail(file, offset, damage);
        }
    }
    return entry.content;
}

// All of it, or `most` bytes. False when it turns out to be damaged.
bool unpack(const std::shared_ptr<Content>& content, int64_t offset, int64_t most) {
    try {
        content->unpack(most);
        return true;
    } catch (const std::exception& error) {
        fail(content->file, offset, error);
        // Forgotten, so that the next opening starts afresh instead of going on with a half
        // unpacked folder.
        known.erase({content->file, offset});
        return false;
    }
}

struct Job {
    std::shared_ptr<Pack::Opening> opening;
    std::shared_ptr<Content> content;
    int64_t offset = 0;
};
std::vector<Job> jobs;

// Works on the first job only, and takes it off when it is ready or has failed. Progress counts
// files, not bytes: 3 of 12 is 0.25. A job without a pack at the end is done all the same, so
// whoever waits must look at `pack` as well as `isDone`.
void step() {
    if (jobs.empty()) return;
    const Job job = jobs.front();
    const bool isFine = job.content && unpack(job.content, job.offset, bytesAFrame);
    if (isFine && !job.content->isReady()) {
        job.opening->progress =
            static_cast<float>(job.content->unpacked) / static_cast<float>(job.content->entries.size());
        return;
    }
    if (isFine) job.opening->pack = std::make_shared<Pack>(job.content);
    job.opening->progress = 1;
    job.opening->isDone = true;
    jobs.erase(jobs.begin());
}
const frame::Hook hook{frame::Phase::Packs, step};

std::string_view lastPart(std::string_view path) {
    // Without a slash rfind gives npos, and adding 1 wraps it to 0: the whole path.
    return path.substr(path.rfind('/') + 1);
}

// What stands in the list under this path, or else under this last part.
std::string findPath(const std::vector<std::string>& paths, std::string_view wanted) {
    // Two rounds, so that an exact path wins even over an earlier one with the same last part.
    for (const std::string& path : paths)
        if (path == wanted) return path;
    for (const std::string& path : paths)
        if (lastPart(path) == wanted) return path;
    return {};
}

}

std::shared_ptr<Pack> Pack::open(const std::string& file, int64_t offset) {
    const std::shared_ptr<Content> content = find(file, offset);
    // Finishes in this call, also when a background job has already unpacked some of it; that job
    // then finds the content ready.
    if (!content || !unpack(content, offset, std::numeric_limits<int64_t>::max())) return nullptr;
    return std::make_shared<Pack>(content);
}

std::shared_ptr<Pack::Opening> Pack::openInBackground(const std::string& file, int64_t offset) {
    auto opening = std::make_shared<Opening>();
    // The index is read right here and only the unpacking is spread over frames. A pack that can't
    // be found is queued too, and step marks it done.
    jobs.push_back({opening, find(file, offset), offset});
    return opening;
}

std::vector<std::string> Pack::list(const std::type_info& type) const {
    const resources::LookFirst look(&content_->source);
    return resources::list("", type);
}

std::shared_ptr<Resource> Pack::load(const std::type_info& type, std::string_view path) const {
    // What follows the colon is no part of the file's path: it is left out of the search and put
    // back for loading.
    const size_t colon = std::min(path.find(':'), path.size());
    const std::string found = findPath(list(type), path.substr(0, colon));
    if (found.empty()) return nullptr;
    const resources::LookFirst look(&content_->source);
    return resources::load(type, str(found, path.substr(colon)));
}

Found<SceneObject> Pack::loadTemplate(std::string_view path) const {
    const resources::LookFirst look(&content_->source);
    const std::string found = findPath(resources::list("", ".xml"), path);
    return found.empty() ? nullptr : resources::loadTemplate(found);
}

std::vector<SceneObject*> Pack::loadTemplates() const {
    const resources::LookFirst look(&content_->source);
    return resources::loadTemplates("");
}

// One file `a.txt` of 3 bytes has an index of 4 + 5 + 8 = 17 bytes and makes a pack of 8 + 17 + 3
// = 28. Paths and sizes aren't checked here, so the caller must keep to what Content accepts.
std::string writePack(const std::vector<PackedFile>& files) {
    std::string index, contents;
    for (const PackedFile& file : files) {
        append(index, static_cast<uint32_t>(file.path.size()));
        index += file.path;
        append(index, static_cast<uint64_t>(file.bytes.size()));
        contents += file.bytes;
    }
    std::string pack(magic);
    append(pack, static_cast<uint32_t>(index.size()));
    return pack + index + contents;
}

}
