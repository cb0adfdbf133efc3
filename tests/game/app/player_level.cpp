/*
 * Checks that PlayerLevelManager climbs at most one level per ExpUp, keeps the surplus experience,
 * saves both numbers and announces the new level through GameEventDispatcher.
 */
#include "game/app/player_level_manager.h"
#include "game/core/tables/file_util.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"

#include "engine/base/files.h"

#include <gtest/gtest.h>

using namespace game;

namespace {
// The listener is a plain function pointer and can capture nothing, so it writes here.
std::string heard;
}

TEST(PlayerLevel, RisesByOneLevelAtATime) {
    engine::files::useFreshPersistentFolder();
    PlayerLevelManager& player = PlayerLevelManager::Instance();
    const int32_t first = player.getLevelExp(0), second = player.getLevelExp(1);
    GameEventDispatcher::addListener(
        PlayerLevelUpEvent::EVT_TAG, +[](const engine::Value&, const GameEvent& event) {
            heard += std::to_string(static_cast<const PlayerLevelUpEvent&>(event).curLevel);
        });
    int calls = 0;
    // A call with true would add 100, so a total of 2 means two calls, both with false.
    const CallBack_Void_B count = [&](bool param) { calls += param ? 100 : 1; };
    player.ExpUp(first + second + 90, count);
    EXPECT_EQ(player.Level(), 1);
    EXPECT_EQ(player.Exp(), second + 90);
    // Adding 0 still uses up the surplus: second + 90 pays for level 2 and leaves 90.
    player.ExpUp(0, count);
    EXPECT_EQ(player.Level(), 2);
    EXPECT_EQ(player.Exp(), 90);
    EXPECT_EQ(heard, "12");
    EXPECT_EQ(calls, 2);
    EXPECT_EQ(PlayerUtils::GetInt("player_level____", 0), 2);
    EXPECT_EQ(PlayerUtils::GetInt("player_experence____", 0), 90);

    // Level 500 counts as the highest, yet its progress is still measured against its own
    // experience, so half of that gives 0.5.
    player.setLevel(500);
    player.setExp(player.getLevelExp(500) / 2);
    EXPECT_TRUE(player.isMaxLevel());
    EXPECT_NEAR(player.ExpProgress(), 0.5f, 0.01f);
}
