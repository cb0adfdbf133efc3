#pragma once

#include "game/enemies/enemy_base.h"

namespace game {

// What most kinds do: no entrance, one fade after death, sounds by hurtSoundId.
class EnemyKind : public EnemyBase, public IEnemySound {
    DESCRIBED(EnemyKind)
public:
    void UpdateDeadTime(float, float) override {}
    int32_t InitAfterDead() override { return 0; }
    bool UpdateAfterDead() override { return true; }
    bool InitGameState(int32_t newState) override;
    bool UpdateGameState() override { return false; }
    bool CanLostBlood() override { return true; }
    float GetActionDelay(int32_t) override { return 0; }

    void PlayHurtSound(int32_t soundId) override;
    void PlayDeadSound(int32_t soundId) override;

protected:
    // One hears it coming.
    void Announce();
    // Its entrance is over: the logic takes it from here.
    void GetReady();
    static void Show(const Ref<engine::ClipPlayer>& model, bool isShown);
    static bool IsShown(const Ref<engine::ClipPlayer>& model);
    // From the start, also when it's playing.
    static void PlayAnew(const Ref<engine::ClipPlayer>& model);
    // Shows the object and plays its particles. Returns their longest duration.
    float ShowEffect(const Ref<SceneObject>& effect);
    static std::vector<std::string> NamesOf(const engine::EnumNames& names);
};

}
