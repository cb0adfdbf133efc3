#pragma once

#include "game/core/values/game_event_dispatcher.h"
#include "game/engine.h"

#include "engine/scene/event.h"

namespace game {

class AnimatorControl;

enum class SpecialPlay : int32_t { Balance, Boat, Swim, SnowBall };
ENUM_NAMES(SpecialPlay)

// How one of the special ways to move looks on the runner: what carries him, his pose, what the player is
// told.
class PlayLook : public Component {
    DESCRIBED(PlayLook)
public:
    SpecialPlay play = SpecialPlay::Balance;
    Ref<SceneObject> look; // there while it lasts
    Ref<SceneObject> end;  // and this once it's over
    Ref<SceneObject> body; // stands so high on it
    float lift = 0;
    std::string words; // at the start
    engine::Event<> onBegin;
    bool isOn = false;

protected:
    void onWake() override;
    void onRemoved() override;
    void onFrame() override;

private:
    void OnChange(const engine::Value& sender, const GameEvent& evt);
    void Begin();
    void End();
    void Leave();
    void Pose() const;
    static AnimatorControl* Animator();
};

}
