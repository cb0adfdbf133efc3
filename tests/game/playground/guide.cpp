#include "engine/base/files.h"

#include <gtest/gtest.h>

#include <regex>

// The code in the guide is the code that is built: each block stands under the name of its file.
TEST(FileGuide, ShowsTheFilesAsTheyAre) {
    const std::string guide = engine::files::read("docs/engine.md").value_or("");
    const std::regex block("`([^`\n]+)`\n```\\w+\n([^`]*)\n```");
    int count = 0;
    for (std::sregex_iterator match(guide.begin(), guide.end(), block), end; match != end; ++match, ++count) {
        const std::string file = (*match)[1];
        EXPECT_NE(engine::files::read(file).value_or("").find((*match)[2]), std::string::npos)
            << file << " has changed";
    }
    EXPECT_EQ(count, 4);
}
