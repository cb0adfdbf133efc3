#pragma once

#include "game/engine.h"

namespace game {

// The pet on the preview stage, beside what its skill does.
class PreviewPet : public Component {
    DESCRIBED(PreviewPet)
public:
    static inline Ref<PreviewPet> instance;

    Ref<SceneObject> m_model;
    int32_t m_petID = 0;       // its item, -1 for none
    int32_t m_rebornCount = 0; // its dress

    void init(int32_t petID, int32_t rebornCount);
    void createModel();
    void destroyModel();
    void PlayerAnimation();
    void PlaySkill(); // as beside a runner
    void EndSkill();

protected:
    void onWake() override { instance = this; }
    void onDisabled() override { destroyModel(); }
};

}
