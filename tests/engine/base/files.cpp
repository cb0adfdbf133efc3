/*
 * Checks reading, writing, moving and removing files, with failures told by the result and not by
 * exceptions. The listings matter as much as the contents: they show that neither a finished nor a
 * failed write leaves extra files behind.
 */
#include "engine/base/files.h"

#include <gtest/gtest.h>

#include <sys/stat.h>
#include <unistd.h>

using namespace engine;

struct Files : testing::Test {
    // A new folder for each test, so that listings hold just what the test wrote.
    Files() { files::useFreshPersistentFolder(); }
    std::string path(const std::string& name) { return files::persistentFolder() + "/" + name; }
};

TEST_F(Files, WriteReadMoveRemove) {
    // The length keeps the zero byte inside the string. The two folders do not exist yet; writing
    // makes them.
    const std::string bytes("a\0b\xFF", 4), file = path("new/folder/数据.bin");
    ASSERT_TRUE(files::write(file, bytes));
    EXPECT_EQ(files::read(file), bytes);
    EXPECT_TRUE(files::append(file, "cd"));
    // After the append the bytes are a, 0, b, FF, c, d, so two from offset 3 are FF and c. The
    // literal is split because "\xFFc" would be read as one escape.
    EXPECT_EQ(files::readPart(file, 3, 2), "\xFF"
                                           "c");
    EXPECT_EQ(files::readPart(file, 100, 2), "");
    EXPECT_EQ(files::size(file), 6);
    ASSERT_TRUE(files::write(path("b"), "old"));
    // Moving onto an existing file replaces it.
    ASSERT_TRUE(files::move(file, path("b")));
    EXPECT_EQ(files::read(path("b"))->size(), 6u);
    EXPECT_EQ(files::list(files::persistentFolder()), (std::vector<std::string>{"b", "new"}))
        << "nothing left over";
    EXPECT_TRUE(files::remove(path("new")));
    // Removing what is already gone counts as success.
    EXPECT_TRUE(files::remove(path("new")));
    EXPECT_FALSE(files::exists(path("new")));
}

TEST_F(Files, MissingIsNone) {
    EXPECT_EQ(files::read(path("none")), std::nullopt);
    EXPECT_EQ(files::size(path("none")), std::nullopt);
    EXPECT_TRUE(files::list(path("none")).empty());
    EXPECT_FALSE(files::move(path("none"), path("x")));
    EXPECT_EQ(files::read(files::persistentFolder()), std::nullopt) << "a folder";
}

TEST_F(Files, AFailedWriteKeepsTheOldFile) {
    ASSERT_TRUE(files::write(path("deep/file"), "old"));
    // One path needs a file to be a folder, the other names a folder as the file; both must fail
    // and leave the old text.
    EXPECT_FALSE(files::write(path("deep/file/below"), "new"));
    EXPECT_FALSE(files::write(path("deep"), "new"));
    EXPECT_EQ(files::read(path("deep/file")), "old");
    EXPECT_EQ(files::list(files::persistentFolder()), std::vector<std::string>{"deep"});
}

TEST_F(Files, SplitsPaths) {
    EXPECT_EQ(files::folderOf("a/b/c.txt"), "a/b");
    EXPECT_EQ(files::folderOf("c.txt"), "");
    EXPECT_EQ(files::nameOf("a/b/c.txt"), "c.txt");
    EXPECT_EQ(files::nameOf("c.txt"), "c.txt");
}
