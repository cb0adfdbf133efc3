#pragma once

#include "game/engine.h"
#include "game/modes/fishing/fish_manager.h"

#include "engine/ui/pointer.h"

#include <vector>

namespace engine {
class TweenAnimation;
class Value;
}

namespace game {

class GameRunFishUI;
class PoolFish;
struct GameEvent;

// Fishing: fish cross the pool, a tap shoots a net at them, and what it catches pays. A level ends when its
// last fish has passed, a run from the activities when its time is up, and both when no coins are left.
class FishPool : public Component, public engine::PointerListener {
    DESCRIBED(FishPool)
public:
    Ref<GameRunFishUI> display;
    Ref<SceneObject> view;                // all that is seen
    Ref<SceneObject> fishes, shots;       // parents of what swims and flies
    Ref<SceneObject> gun, bullet, missed; // the last two are copied
    int32_t purse = 104;                  // coins to begin with
    int32_t fishCount = 75;               // in a level
    float seconds = 60;                   // of a timed run
    float gap = 0.9f;                     // seconds from fish to fish
    float shoalTime = 12, goldTime = 8;
    int32_t streakForFrenzy = 5;
    float shotGap = 0.22f, netRadius = 62;

    int32_t streak = 0; // catches without a miss
    int32_t fishLeft = 0;
    float timeLeft = 0;

    // At a place in the pool, from its middle.
    void Shoot(Vector2 at);
    void Begin();
    void Finish();
    bool isOn() const;
    static bool isTimed(); // a run from the activities
    // For who plays by itself: somewhere worth a shot.
    Vector2 Target() const;

    bool takes(Notice notice, const engine::Pointer&) const override { return notice == Notice::Press; }
    void pointerDown(const engine::Pointer& pointer) override;
    void pointerUp(const engine::Pointer&) override { finger_ = -1; }

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    enum class Stage { Waits, Fishes, Asks, Over };
    struct Net {
        Ref<SceneObject> object;
        Vector2 place, way;
        float left = 0;
    };

    bool isRunOn() const;
    void PassTime(float dt);
    void SendFish(float dt);
    void SendShoal();
    PoolFish* AddFish(int32_t fishID, float height, bool toRight, float start);
    int32_t DrawKind() const;
    void MoveNets(float dt);
    void Open(Vector2 place);
    void Take(PoolFish& fish, const FishConfig& kind);
    void Remove(PoolFish& fish);
    void Clear();
    void RunOut();
    Routine AskToContinue();
    void OnContinue(const engine::Value&, const GameEvent& event);
    void GoOn();
    void ShootAtFinger();

    Stage stage_ = Stage::Waits;
    FishManager::Models models_;
    std::vector<Ref<PoolFish>> fish_;
    std::vector<Net> nets_;
    int finger_ = -1;
    float nextFish_ = 0, nextShot_ = 0, untilShoal_ = 0, frenzy_ = 0, gold_ = 0;
};

}
