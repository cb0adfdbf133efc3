/*
 * Plays a list of text entries one at a time. Each call of StringToID puts the entry at ID into
 * the number fields and then, unless it loops, moves ID on for the next call. The parsing methods
 * share strs and overwrite it.
 */
#include "game/road/tools/grounds_config.h"

#include "game/core/log/tobrin_log.h"
#include "game/road/sequence/ground_manager.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(GroundsConfig, Component,
         FIELDS(SceneID, GroundID, ObstaclesID, ID, isLoop, Config, strs)
             METHODS(StringToID, GetSceneId, CreateConfig))

GroundsConfig::GroundsConfig() {
    Config = {"1_1_0", "1_1_1", "1_0_2", "1_0_3"};
    const auto add = [&](int scene, int ground, int count) {
        for (int i = 0; i < count; ++i) Config.push_back(engine::str(scene, '_', ground, '_', i));
    };
    add(1, 1, 5);
    add(1, 2, 5);
    add(1, 3, 5);
    add(1, 4, 10);
    add(2, 0, 3);
}

void GroundsConfig::StringToID() {
    // Looks ID up at each call, so it gives the present entry first and, once ID has moved, the
    // one behind it.
    const auto entry = [&] { return Config.at(static_cast<size_t>(ID)); };
    strs = engine::split(entry(), "_");
    if (strs.size() == 3) {
        SceneID = engine::parseInt(strs[0], 0);
        GroundID = engine::parseInt(strs[1], 0);
        ObstaclesID = engine::parseInt(strs[2], 0);
        TobrinLog::Log(
            engine::str("ID:", ID, " str:", entry(), " GroundID:", GroundID, " ObstaclesID:", ObstaclesID));
    }
    if (isLoop) return;
    if (++ID >= static_cast<int32_t>(Config.size())) ID = 0;
    strs = engine::split(entry(), "_");
    // A Boss entry isn't a ground of its own: it switches the GroundManager to the boss type and
    // is stepped over.
    if (strs.size() < 2 || strs[1] != "Boss") return;
    GroundManager::Instance()->groundType = GroundType::Boss;
    ++ID;
    TobrinLog::Log(engine::str("ID:", ID, " Enter Boss Scene!!"));
}

int32_t GroundsConfig::GetSceneId(int32_t id) {
    strs = engine::split(Config.at(static_cast<size_t>(id)), "_");
    return engine::parseInt(strs.at(0), 0);
}

void GroundsConfig::CreateConfig() {
    // One row per scene, one column per group: scene 1 gets "1_1_0" to "1_1_12" for its first
    // group. In all that makes 132 entries.
    constexpr int counts[][5] = {{13, 13, 26, 13, 11}, {10, 5, 5, 5, 3}, {10, 5, 5, 5, 3}};
    Config.clear();
    for (int scene = 1; scene <= 3; ++scene)
        for (int group = 1; group <= 5; ++group)
            for (int i = 0; i < counts[scene - 1][group - 1]; ++i)
                Config.push_back(engine::str(scene, '_', group, '_', i));
}

}
