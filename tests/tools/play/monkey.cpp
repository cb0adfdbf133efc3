/*
 * Lets the player program press about at random for 300 seconds with seed 1, and expects neither
 * an error nor an exception.
 */
#include "tests/tools/play/program.h"

#include "engine/base/files.h"

#include <gtest/gtest.h>

// tools/monkey lets it play for longer.
TEST(Monkey, FindsNoErrorAndNoDeadEnd) {
    const std::string script = engine::files::makeTemporaryFolder() + "/monkey";
    engine::files::write(script, "monkey 300 1\n");
    const auto [said, status] = run(program, "--headless --script " + script);
    EXPECT_EQ(status, 0);
    // The report starts at the last monkey line before the trouble, to show which action led
    // there.
    for (const char* kind : {"\nerror: ", "\nexception: "}) {
        const size_t at = said.find(kind);
        if (at != said.npos) ADD_FAILURE() << said.substr(said.rfind("\nmonkey: ", at), 600);
    }
}
