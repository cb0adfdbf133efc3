/*
 * Declares the component that listens to the event bus on behalf of the runners. ForEachEvent ties
 * each event name to its private handler; the handlers share Shake, Break and TakeHit for the
 * results of a hit.
 */
#pragma once

#include "game/core/values/game_event_dispatcher.h"
#include "game/engine.h"

namespace game {

class CharacterControl;
class ObstacleComponent;
class PlebObstacle;

// Does to runners what the event bus tells. Each receiver handles every event, whichever runner it names: a
// scene needs exactly one.
class CharacterEventReceiver : public Component {
    DESCRIBED(CharacterEventReceiver)
public:
    // Read on waking and again on removal, so set it before waking and leave it alone.
    bool isNPC = false; // doesn't listen to the player's death
    // Used only when the player is hit.
    float shakeIntensity = 0.2f, shakeTime = 0.5f;

protected:
    void onWake() override;
    void onRemoved() override;

private:
    // Calls what once for each event handled, with its name and listener.
    void ForEachEvent(void (*what)(std::string_view, const OnGameEvent&));
    void OnStateChange(const engine::Value& sender, const GameEvent& evt);
    void OnAcc(const engine::Value& sender, const GameEvent& evt);
    void OnBounce(const engine::Value& sender, const GameEvent& evt);
    void OnGetObstacle(const engine::Value& sender, const GameEvent& evt);
    void OnDie(const engine::Value& sender, const GameEvent& evt);
    void OnResurrection(const engine::Value& sender, const GameEvent& evt);
    void OnGetHurt(const engine::Value& sender, const GameEvent& evt);
    void OnGetDeath(const engine::Value& sender, const GameEvent& evt);
    void OnChangeTrack(const engine::Value& sender, const GameEvent& evt);
    void OnGroundDriver(const engine::Value& sender, const GameEvent& evt);
    void Shake(const CharacterControl& runner) const;
    // Static because it needs nothing from the receiver.
    static void Break(const CharacterControl& runner, ObstacleComponent& obstacle);
    // The obstacle may be null; the hit still counts.
    void TakeHit(CharacterControl& runner, Ref<ObstacleComponent> obstacle, int32_t type);
};

}
