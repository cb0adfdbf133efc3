#pragma once

#include "game/engine.h"
#include "game/presentation/types.h"

namespace game {

class AnimatorControl;
class CharacterControl;
struct GameEvent;

// What pets and rides share: on the root of the template, whose first child is the model proper. They follow
// the runner's speed and echo how he moves.
class CompanionModelController : public Component {
    DESCRIBED(CompanionModelController)
public:
    Ref<CharacterControl> charactorCtrl;
    Ref<AnimatorControl> aniControl;
    Ref<SceneObject> modelObject;
    float changeRunAniTime = 8;     // between two chances of another way to run
    int32_t changeRunAniProb = 100; // percent
    Vector3 originalPos;            // where it comes back to when it lands
    bool isSkilling = false;        // deaf to the runner meanwhile
    float tempT = 0;

    void onAccEvent(const engine::Value& sender, const GameEvent& evt);
    void onSkillEnd();
    void playPetRollAroundPlayer();
    Routine doPlayPetAroundPlayerAni();
    static Ref<SceneObject> FindChildByName(Ref<SceneObject> trans, const std::string& name);

protected:
    // Made when first asked for.
    bool MakeAnimatorControl();
    void EchoMovement(AnimatorEventType event, int32_t param);
    void onWake() override;
    void onFrame() override;
};

}
