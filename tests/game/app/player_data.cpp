#include "game/app/data_controller.h"
#include "game/core/values/player_utils.h"

#include "engine/base/files.h"

#include <gtest/gtest.h>

using namespace game;

TEST(PlayerData, KeepsItsKeysAndDefaults) {
    engine::files::useFreshPersistentFolder();
    EXPECT_EQ(DataController::HighBestScore(), 0);
    DataController::setHighBestScore(1234);
    EXPECT_EQ(PlayerUtils::GetInt("record_HighBestScore", 0), 1234);
    DataController::setLoginGameTimes(7);
    EXPECT_EQ(PlayerUtils::GetInt("", 0), 7);

    // Flags: only a 1 is true.
    EXPECT_TRUE(DataController::isGetPetADBox());
    DataController::setIsGetPetADBox(false);
    EXPECT_FALSE(DataController::isGetPetADBox());
    EXPECT_FALSE(DataController::FirstPackageisDeliverd());
    PlayerUtils::Save("FirstPackageisDeliverd", 2);
    EXPECT_FALSE(DataController::FirstPackageisDeliverd());
}
