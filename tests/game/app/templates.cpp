#include "tests/game/track/data/errors.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

#include <gtest/gtest.h>

// A button bound to a method that doesn't exist, a missing picture, a misspelt field: each is a line.
TEST(Templates, AllAreReadWithoutAnError) {
    Errors errors;
    EXPECT_FALSE(engine::resources::loadTemplates("").empty());
    std::erase_if(errors.lines, [](const std::string& line) {
        // Parts of others name what stands around them there, the base of the map's pages what each adds.
        return engine::contains(line, "there is no object \"..") ||
               engine::contains(line, "there is no object \"/..") ||
               engine::contains(line, "UI/Map/Page.xml");
    });
    EXPECT_TRUE(errors.lines.empty()) << engine::join(errors.lines, "\n");
}
