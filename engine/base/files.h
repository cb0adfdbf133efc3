#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Files by UTF-8 path. What fails gives none or false and one line in the log; a missing file is none without
// a word. All of it may be called from any thread, but the folders are set before others read them.
namespace engine::files {

// Where the player's data lives. Default: a folder named like the program in the user's data folder.
const std::string& persistentFolder();
void setPersistentFolder(std::string path);
// False when another process has it already. It is given back when this one ends, however that happens.
// Where nothing can be written there's nothing to keep, so that is true.
bool lockPersistentFolder();
// What ships with the program and is never written: the nearest folder "content" above the program.
const std::string& contentFolder();
void setContentFolder(std::string path);
const std::string& temporaryFolder();
// A new, empty folder that goes when the process ends; empty text when there can't be one.
std::string makeTemporaryFolder();
// For tests and headless runs: persistent data begins empty, in a folder that goes when the process ends.
void useFreshPersistentFolder();

bool exists(const std::string& path);
bool isFolder(const std::string& path);
std::optional<int64_t> size(const std::string& path);
// With all folders above it. True when it exists already.
bool makeFolder(const std::string& path);
// Names in the folder, sorted; none for a missing one.
std::vector<std::string> list(const std::string& folder);

std::optional<std::string> read(const std::string& path);
// At most `count` bytes from `offset` on; fewer, down to none at all, at the end of the file.
std::optional<std::string> readPart(const std::string& path, int64_t offset, int64_t count);

// Writing makes the folders above the file. `write` replaces the file whole or not at all.
bool write(const std::string& path, std::string_view bytes);
bool append(const std::string& path, std::string_view bytes);
// Replaces the target.
bool move(const std::string& from, const std::string& to);
// A file, or a folder with all it holds. True when nothing is left there.
bool remove(const std::string& path);

// "a/b/name.txt": "a/b" and "name.txt"
std::string folderOf(const std::string& path);
std::string nameOf(const std::string& path);

}
