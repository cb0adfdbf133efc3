/*
 * Reports milestones of play: pages reached, the tutorial, levels and virtual currency. The
 * methods are static and can be called from anywhere; the three page events are sent once per
 * stored flag, the others with each call.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <string>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// Steps of a new player's way through the game.
struct GameEvents {
    DESCRIBED(GameEvents)

    // Once for each installation.
    static void sendEnterMainPage();
    static void sendEnterLevelPage();
    // Held back by its own flag, independent of the other two pages.
    static void sendEnterRolePage();
    static void sendStartTutorial();
    static void sendEndTutorial();
    static void sendGameStart(int32_t level);
    static void sendGameResult(int32_t level, bool result);
    static void sendLevelUp(const std::string& character, int64_t level);
    static void sendSpendVirtualCurrency(const std::string& itemName, const std::string& currencyName,
                                         double value);
    static void sendEarnVirtualCurrency(const std::string& currencyName, double value);
};

}
