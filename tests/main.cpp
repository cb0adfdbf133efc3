#include "engine/base/files.h"

#include <gtest/gtest.h>

// Every program has a player's folder of its own, so that tests leave nothing behind.
int main(int count, char** words) {
    testing::InitGoogleTest(&count, words);
    engine::files::useFreshPersistentFolder();
    return RUN_ALL_TESTS();
}
