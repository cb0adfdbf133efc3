/*
 * Shared helpers for the kinds of enemies: showing models, restarting clips, starting effects and
 * playing sounds. A kind's Initialization calls Announce first, and GetReady once its entrance is
 * over, at once if it has none.
 */
#include "game/enemies/kinds/enemy_kind.h"

#include "game/presentation/sound/music_manager.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(EnemyKind, EnemyBase, )

bool EnemyKind::InitGameState(int32_t newState) {
    const bool landsIn = newState == State_Dead || newState == State_Hurt || newState == State_Run;
    // Set for the states in which the enemy may have to come down to the ground. The result stays
    // false, so a kind that handles a state itself must return true on its own.
    if (landsIn && !IsStaticEnemyDontCheckGround()) checkGround = true;
    return false;
}

void EnemyKind::PlayHurtSound(int32_t soundId) {
    MusicManager::PlayTouchEnemy(soundId);
}

void EnemyKind::PlayDeadSound(int32_t soundId) {
    MusicManager::PlayTouchEnemyDie(soundId);
}

void EnemyKind::Announce() {
    // Makes this object the one asked for hurt and dead sounds.
    enemySound = this;
    MusicManager::PlayOneShotUI("enemyEnter", false, hurtSoundId);
}

void EnemyKind::GetReady() {
    EnemyInitEvent(this);
}

void EnemyKind::Show(const Ref<engine::ClipPlayer>& model, bool isShown) {
    if (model) model->object().setActive(isShown);
}

bool EnemyKind::IsShown(const Ref<engine::ClipPlayer>& model) {
    return model && model->object().activeSelf();
}

void EnemyKind::PlayAnew(const Ref<engine::ClipPlayer>& model) {
    if (!model) return;
    // Stopping first rewinds a clip that is still running.
    model->stop();
    model->play();
}

float EnemyKind::ShowEffect(const Ref<SceneObject>& effect) {
    if (!effect) return 0;
    // The object must be active before its particles can play.
    effect->setActive(true);
    return PlayEffect(effect);
}

std::vector<std::string> EnemyKind::NamesOf(const engine::EnumNames& names) {
    std::vector<std::string> result;
    for (const auto& entry : names.entries) result.emplace_back(entry.name);
    return result;
}

}
