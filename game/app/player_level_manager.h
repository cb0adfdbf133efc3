#pragma once

#include "game/app/events.h"
#include "game/core/values/callbacks.h"

#include "engine/base/describe_macros.h"

#include <string>
#include <vector>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

struct PlayerAttribute {
    int32_t experience = 0; // since the last level
    int32_t level = 0;
    int32_t maxLevel = 0;
    std::vector<int32_t> levelExps; // what leads out of each level
};

struct PlayerLevelExpsCfg {
    DESCRIBED(PlayerLevelExpsCfg)
    int32_t maxLevel = 100;
    std::string exps = "60_100_200";
};

// The player's own level, raised by experience.
class PlayerLevelManager {
public:
    static constexpr char PlayerLevelExperience[] = "playerLevelExperienceCfg";

    static PlayerLevelManager& Instance();

    int32_t Level() const { return mAttribute.level; }
    void setLevel(int32_t level);
    int32_t Exp() const { return mAttribute.experience; }
    void setExp(int32_t experience);
    bool isMaxLevel() const { return mAttribute.level >= mAttribute.maxLevel; }
    float ExpProgress() const;
    int32_t getLevelExp(int32_t level) const;
    // Rises by one level at most.
    void ExpUp(int32_t value, const CallBack_Void_B& onLevelUp);
    void Save() const;
    void LoadCfg();
    void OnCfgUpgradeResult(const std::string& cfgName);

private:
    PlayerLevelManager();
    void setCurve(const PlayerLevelExpsCfg& table); // what holds no number changes nothing

    PlayerAttribute mAttribute;
    PlayerLevelUpEvent mEvent{-1};
};

}
