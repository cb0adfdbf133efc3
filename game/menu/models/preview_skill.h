#pragma once

#include "game/engine.h"

#include <string>
#include <vector>

namespace engine {
class ClipPlayer;
}

namespace game {

// What a pet's or weapon's skill does, on the preview stage.
class PreviewSkill : public Component {
    DESCRIBED(PreviewSkill)
public:
    static inline Ref<PreviewSkill> instance;

    Ref<engine::ClipPlayer> m_animation;
    int32_t m_petID = -1, m_equipmentID = -1; // counted from 1, -1 for none
    int32_t m_equipmentReborn = 0;            // its stage, counted from 1
    std::string m_stringPetSkill = "Petskill_";
    std::vector<std::string> m_stringSkill; // two for each weapon, by its stage

    void init(int32_t roleID, int32_t petID, int32_t equipmentID, int32_t rebornCount);
    void initAnimation(); // it waits for PlayAnimation
    void initSkill() {}
    void PlayAnimation();
    void destroySkill();

protected:
    void onWake() override { instance = this; }
    void onDisabled() override { destroySkill(); }

private:
    std::string path() const;
};

}
