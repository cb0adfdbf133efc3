/*
 * Plays out the death of an enemy and keeps falling ones on the ground. EnterDead picks the clip
 * and clears the timers, then UpdateDead, called in each frame of the dead state, waits for the
 * clip, then for the kind, then runs the fade and ends in Recycle. UpdateFallToGround works beside
 * it and reports the landing through hadFallOnGround, which IsDeadClipOver reads. The particle
 * helpers at the end stand apart from this.
 */
#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_clips.h"
#include "game/enemies/enemy_control.h"
#include "game/enemies/logics/enemy_logic_base.h"
#include "game/enemies/logics/static_enemy_logic.h"
#include "game/run/player/player_control.h"
#include "game/track/data/enemy_records.h"

#include "engine/base/random.h"
#include "engine/physics/physics.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"

#include <algorithm>

// Its death: thrown back while the clip plays, on the ground if it must fall, then it fades.
namespace game {

void EnemyBase::EnterDead() {
    IsAfterDeadState = hadFallOnGround = showFallOnGroundClip = false;
    curDeadTime = deadTime = curDeadBackDis = 0;
    // Set against the runner's forward, so that BackStep, which goes along minus its own forward,
    // carries it the way the runner runs.
    trans->setForward(-PlayerControl::Instance()->trans->forward());
    const Clips& clips = needDropToGroundWhenDie ? Fly_deadClip : deadClip;
    if (needDropToGroundWhenDie) checkGround = enemyLogic->needCheckGound = true;
    deadId = engine::random::place(clips);
    // With no clip to play deadTime stays 0, so BackStep does nothing and an enemy that needn't
    // fall is over in the first UpdateDead.
    if (clips.empty() || !enemyClips::play(ani, clips[static_cast<size_t>(deadId)])) return;
    const ClipRef& clip = clips[static_cast<size_t>(deadId)];
    if (needDropToGroundWhenDie) enemyClips::queue(ani, AfterDeadTwitchClip);
    deadTime = enemyClips::length(clip);
    curDeadBackDis = EnemyControl::GetEnemyDeadBackData(enemyDeadBack, clip->name());
}

void EnemyBase::UpdateDead() {
    if (!IsAfterDeadState) {
        if (!IsDeadClipOver()) return;
        IsAfterDeadState = true;
        // Until here deadId was a place among the clips; from here it is a place in deadAttribute.
        // IsAfterDeadState keeps this to one call in each death.
        deadId = InitAfterDead();
    }
    if (!startDeadEffect) {
        if (!UpdateAfterDead()) return;
        if (deadId < 0 || static_cast<size_t>(deadId) >= deadAttribute.size()) return Recycle();
        startDeadEffect = true;
        deadAttribute[static_cast<size_t>(deadId)].ShowDeadEffect();
    }
    if (deadAttribute[static_cast<size_t>(deadId)].UpdateDeadEffect()) Recycle();
}

// An ordinary death is over when its clip stops. One that must fall doesn't ask for that clip: it
// waits for the ground, then plays FallOnGroundClip once and waits for its end.
bool EnemyBase::IsDeadClipOver() {
    if (!needDropToGroundWhenDie) {
        const auto id = static_cast<size_t>(deadId);
        if (id >= deadClip.size() || !enemyClips::isPlaying(ani, deadClip[id])) return true;
        BackStep();
        return false;
    }
    BackStep();
    if (showFallOnGroundClip) return !enemyClips::isPlaying(ani, FallOnGroundClip);
    if (!hadFallOnGround) return false;
    showFallOnGroundClip = true;
    if (ani && FallOnGroundClip) ani->rewind(FallOnGroundClip->name());
    // A missing ground clip can't start, so the death is over at once instead of waiting.
    return !enemyClips::play(ani, FallOnGroundClip);
}

// Fast at first; at rest when the clip ends.
void EnemyBase::BackStep() {
    const float left = deadTime - curDeadTime;
    if (left <= 0) return;
    const float dt = std::min(engine::frame::delta(), left);
    // The share of this step is (left² - (left - dt)²) / deadTime². With 4 to go in 1 second and
    // frames of 0.5 the steps are 3 and 1, together 4. Since dt never exceeds left, the sum ends
    // at curDeadBackDis.
    const float step = curDeadBackDis * (2 * dt * left - dt * dt) / (deadTime * deadTime);
    trans->move(trans->forward() * -step, false);
    curDeadTime += dt;
    UpdateDeadTime(curDeadTime, deadTime);
}

// ---------------------------------------------------------------- ground

bool EnemyBase::FindGround(Vector3& point) const {
    engine::physics::Hit hit;
    // The ray starts 3 above the feet, so ground slightly over its position is found too.
    const engine::Ray down{trans->position() + Vector3::up() * 3, -Vector3::up()};
    if (!engine::physics::raycast(down, 100, hit, {static_cast<uint32_t>(groundLayer)})) return false;
    point = hit.point;
    return true;
}

void EnemyBase::UpdateFallToGround() {
    if (!checkGround || !enemyLogic->needCheckGound) return;
    Vector3 ground;
    // This must count as a landing, or IsDeadClipOver would wait for the flag for good.
    if (!FindGround(ground)) {
        hadFallOnGround = true; // the road below it has gone
        return;
    }
    const float step = fallSpeed * engine::frame::delta();
    // At speed 15 and a frame of 0.02 a step is 0.3. Nearer than that, or already under the
    // ground, it is put on the ground itself.
    if (trans->position().y - ground.y >= step) {
        trans->move(Vector3::up() * -step, false);
        return;
    }
    trans->setPosition(ground);
    hadFallOnGround = true;
}

bool EnemyBase::IsStaticEnemyDontCheckGround() const {
    const auto* standing = dynamic_cast<const StaticEnemyLogic*>(enemyLogic.get());
    return standing && standing->GetMeetSpeed() == 0;
}

// ---------------------------------------------------------------- particles

float EnemyBase::PlayEffect(Ref<SceneObject> effect) {
    float longest = 0;
    // Stopped and cleared first, so that an effect still playing from an earlier hit starts
    // afresh.
    StopEffect(effect);
    if (!effect) return longest;
    for (auto* particles : effect->getAllBelow<engine::ParticleSystem>(true)) {
        particles->Play(false);
        longest = std::max(longest, particles->duration);
    }
    return longest;
}

void EnemyBase::StopEffect(Ref<SceneObject> effect) {
    if (!effect) return;
    for (auto* particles : effect->getAllBelow<engine::ParticleSystem>(true)) {
        particles->Stop(false);
        particles->Clear(false);
    }
}

bool EnemyBase::IsPlayingEffect(const std::vector<Ref<engine::ParticleSystem>>& particles) {
    return std::ranges::any_of(particles, [](const auto& each) { return each && each->isPlaying(); });
}

}
