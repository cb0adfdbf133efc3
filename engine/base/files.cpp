#include "engine/base/files.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <system_error>
#include <utility>

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

namespace engine::files {
namespace {

namespace fs = std::filesystem;

constexpr int64_t largestWhole = int64_t{1} << 30;

// An open file. Closes itself.
class Descriptor {
public:
    Descriptor(const std::string& path, int flags) {
        do fd = ::open(path.c_str(), flags | O_CLOEXEC, 0644);
        while (fd < 0 && errno == EINTR);
    }
    ~Descriptor() { close(); }
    Descriptor(const Descriptor&) = delete;
    Descriptor& operator=(const Descriptor&) = delete;

    bool close() {
        const int old = std::exchange(fd, -1);
        return old < 0 || ::close(old) == 0;
    }
    int64_t size() const {
        struct stat info {};
        return ::fstat(fd, &info) == 0 ? info.st_size : 0;
    }
    bool write(std::string_view bytes) const {
        while (!bytes.empty()) {
            const ssize_t count = ::write(fd, bytes.data(), bytes.size());
            if (count < 0 && errno == EINTR) continue;
            if (count <= 0) return false;
            bytes.remove_prefix(static_cast<size_t>(count));
        }
        return true;
    }

    int fd = -1;
};

bool fail(std::string_view what, const std::string& path, int error = errno) {
    logError(str("cannot ", what, " ", path, ": ", std::strerror(error)));
    return false;
}

fs::path program() {
    std::error_code error;
    return fs::read_symlink("/proc/self/exe", error);
}

std::string defaultPersistentFolder() {
    const std::string name = program().stem().string();
    const char* data = std::getenv("XDG_DATA_HOME");
    if (data && *data == '/') return str(data, "/", name);
    const char* home = std::getenv("HOME");
    return home && *home == '/' ? str(home, "/.local/share/", name) : str(temporaryFolder(), "/", name);
}

std::string defaultContentFolder() {
    std::error_code error;
    for (fs::path folder = program().parent_path(); folder.has_relative_path(); folder = folder.parent_path())
        if (fs::is_directory(folder / "content", error)) return (folder / "content").string();
    return "content";
}

std::string& persistent() {
    static std::string path = defaultPersistentFolder();
    return path;
}

std::string& content() {
    static std::string path = defaultContentFolder();
    return path;
}

// Removed when the process that made them ends, not by its forks.
struct FreshFolders {
    std::vector<std::string> paths;
    pid_t owner = ::getpid();
    ~FreshFolders() {
        std::error_code error;
        for (const std::string& path : paths)
            if (owner == ::getpid()) fs::remove_all(path, error);
    }
};

}

const std::string& persistentFolder() {
    return persistent();
}
void setPersistentFolder(std::string path) {
    persistent() = std::move(path);
}
bool lockPersistentFolder() {
    std::error_code error;
    fs::create_directories(persistentFolder(), error);
    if (::access(persistentFolder().c_str(), W_OK) != 0) return true;
    static const Descriptor folder(persistentFolder(), O_RDONLY | O_DIRECTORY);
    return folder.fd < 0 || ::flock(folder.fd, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}
const std::string& contentFolder() {
    return content();
}
void setContentFolder(std::string path) {
    content() = std::move(path);
}

const std::string& temporaryFolder() {
    static const std::string path = [] {
        std::error_code error;
        const fs::path found = fs::temp_directory_path(error);
        return error ? std::string("/tmp") : found.string();
    }();
    return path;
}

std::string makeTemporaryFolder() {
    static FreshFolders fresh;
    std::string path = temporaryFolder() + "/run-XXXXXX";
    if (!::mkdtemp(path.data())) {
        fail("make the folder", path);
        return {};
    }
    fresh.paths.push_back(path);
    return path;
}

void useFreshPersistentFolder() {
    if (std::string path = makeTemporaryFolder(); !path.empty()) setPersistentFolder(std::move(path));
}

bool exists(const std::string& path) {
    std::error_code error;
    return fs::exists(path, error);
}

bool isFolder(const std::string& path) {
    std::error_code error;
    return fs::is_directory(path, error);
}

std::optional<int64_t> size(const std::string& path) {
    std::error_code error;
    const auto bytes = fs::file_size(path, error);
    if (error) return {};
    return static_cast<int64_t>(bytes);
}

bool makeFolder(const std::string& path) {
    std::error_code error;
    fs::create_directories(path, error);
    return !error || fail("make the folder", path, error.value());
}

std::vector<std::string> list(const std::string& folder) {
    std::vector<std::string> names;
    std::error_code error;
    for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error))
        names.push_back(entry->path().filename().string());
    if (error && error != std::errc::no_such_file_or_directory) fail("list", folder, error.value());
    std::sort(names.begin(), names.end());
    return names;
}

std::optional<std::string> read(const std::string& path) {
    if (size(path).value_or(0) <= largestWhole) return readPart(path, 0, largestWhole);
    fail("read whole", path, EFBIG);
    return {};
}

std::optional<std::string> readPart(const std::string& path, int64_t offset, int64_t count) {
    const Descriptor file(path, O_RDONLY);
    if (file.fd < 0) {
        if (errno != ENOENT) fail("open", path);
        return {};
    }
    offset = std::max<int64_t>(offset, 0);
    std::string bytes(
        static_cast<size_t>(std::clamp<int64_t>(file.size() - offset, 0, std::max<int64_t>(count, 0))), '\0');
    size_t done = 0;
    while (done < bytes.size()) {
        const ssize_t got =
            ::pread(file.fd, bytes.data() + done, bytes.size() - done, offset + static_cast<int64_t>(done));
        if (got < 0 && errno == EINTR) continue;
        if (got < 0) {
            fail("read", path);
            return {};
        }
        if (got == 0) break;
        done += static_cast<size_t>(got);
    }
    bytes.resize(done);
    return bytes;
}

bool write(const std::string& path, std::string_view bytes) {
    static std::atomic<uint32_t> counter = 0;
    const std::string folder = folderOf(path);
    if (!folder.empty() && !makeFolder(folder)) return false;
    const std::string fresh = str(path, ".", ::getpid(), "-", ++counter, ".new");
    Descriptor file(fresh, O_WRONLY | O_CREAT | O_TRUNC);
    if (file.fd < 0) return fail("write", path);
    const bool isWritten = file.write(bytes) && ::fsync(file.fd) == 0 && file.close();
    if (isWritten && ::rename(fresh.c_str(), path.c_str()) == 0) return true;
    const int error = errno;
    ::unlink(fresh.c_str());
    return fail("write", path, error);
}

bool append(const std::string& path, std::string_view bytes) {
    const std::string folder = folderOf(path);
    if (!folder.empty() && !makeFolder(folder)) return false;
    Descriptor file(path, O_WRONLY | O_CREAT | O_APPEND);
    if (file.fd < 0) return fail("write", path);
    return (file.write(bytes) && file.close()) || fail("write", path);
}

bool move(const std::string& from, const std::string& to) {
    const std::string folder = folderOf(to);
    if (!folder.empty() && !makeFolder(folder)) return false;
    if (::rename(from.c_str(), to.c_str()) == 0) return true;
    if (errno != EXDEV || isFolder(from)) return fail("move", from);
    // Onto another disk: copy, then remove.
    const auto bytes = read(from);
    return bytes && write(to, *bytes) && remove(from);
}

bool remove(const std::string& path) {
    std::error_code error;
    fs::remove_all(path, error);
    return !error || fail("delete", path, error.value());
}

std::string folderOf(const std::string& path) {
    const size_t slash = path.rfind('/');
    return slash == std::string::npos ? std::string() : slash == 0 ? "/" : path.substr(0, slash);
}

std::string nameOf(const std::string& path) {
    return path.substr(path.rfind('/') + 1);
}

}
