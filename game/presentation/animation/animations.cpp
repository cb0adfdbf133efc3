/*
 * Plays a figure's clips from one number, PlayAnimID, which the request methods set and the frame
 * step turns into a cross-fade. Each frame first reads how far the clips have come, which may send
 * PlayAnimID back to the first idle, then plays the chosen clip, and last looks at the second idle
 * and at zero health. What those last two steps choose is therefore played a frame later. One
 * table ties each played list to its first number and its blend time.
 */
#include "game/presentation/animation/animations.h"

#include "game/core/log/tobrin_log.h"
#include "game/enemies/enemy_clips.h"
#include "game/run/player/healthy.h"

namespace game {

DESCRIBE(AnimClip, void, FIELDS(Name, clip, speed, wrapMode, ifNor, norTime, ifDestroy))
DESCRIBE(Animations, Component,
         FIELDS(Self, PlayAnimID, CG, Idles, Other, Down, Beaten, Die, AnimID, IdleTime, HealthyValue,
                HealthyValueT, PlayerState, healthy, hasDistroy)
             METHODS(Jump_Anim, Down_Anim, GetGlod_Anim, HasHit_Anim, Die_Anim, Resurrection_Anim))

namespace {

struct Group {
    std::vector<AnimClip> Animations::*clips;
    int32_t first;
    float blend; // seconds
};
// Numbers of two groups must not meet, and the number just before a group's first stops the
// player. Idles can thus hold nine clips, 1 to 9, since 10 is the stop number of Other.
constexpr Group groups[] = {{&Animations::CG, -10, 0.4f},
                            {&Animations::Idles, 1, 0.4f},
                            {&Animations::Other, 11, 0.2f},
                            {&Animations::Beaten, 21, 0.1f},
                            {&Animations::Die, 31, 0.1f}};

constexpr int32_t idle = 1, secondIdle = 2, jump = 11, down = 12, gold = 13, beaten = 21, dying = 31;
constexpr float fallen = 0.2f; // of the way down

}

void Animations::onFirstFrame() {
    Self = object().get<engine::ClipPlayer>();
    for (const Group& group : groups) wrapModeSet(this->*group.clips);
    HealthyValueT = HealthyValue;
}

void Animations::wrapModeSet(const std::vector<AnimClip>& group) const {
    for (const AnimClip& entry : group)
        if (engine::ClipPlayer::State* state = enemyClips::find(Self, entry.clip))
            state->wrap = entry.wrapMode;
}

void Animations::onFrame() {
    AnimID = 0;
    for (const Group& group : groups) AnimIDSet(this->*group.clips, group.first);
    for (const Group& group : groups) PlayAnimSet(this->*group.clips, group.first, group.blend);
    if (Idles.size() > 1 && Idles[0].norTime > IdleTime && PlayAnimID == idle) PlayAnimID = secondIdle;
    EnemyAnim();
}

void Animations::AnimIDSet(std::vector<AnimClip>& group, int32_t first) {
    int32_t id = first;
    for (AnimClip& entry : group) {
        if (engine::ClipPlayer::State* state = enemyClips::find(Self, entry.clip)) {
            entry.norTime = state->normalizedTime();
            state->speed = entry.speed;
        }
        // Groups come in table order, so the last clip with time on it wins: with clips 1 and 11
        // both under way, AnimID ends as 11.
        if (entry.norTime > 0) AnimID = id;
        if (entry.norTime > 1 && entry.ifNor) PlayAnimID = idle;
        if (entry.norTime > 1 && entry.ifDestroy) engine::destroy(&object());
        ++id;
    }
}

void Animations::PlayAnimSet(const std::vector<AnimClip>& group, int32_t first, float blend) const {
    if (!Self) return;
    // 13 in the group from 11 gives place 2, its third clip; 10 gives -1 and stops the player.
    const int32_t place = PlayAnimID - first;
    if (place == -1) Self->stop();
    if (place < 0 || place >= static_cast<int32_t>(group.size())) return;
    const auto& clip = group[static_cast<size_t>(place)].clip;
    if (clip) Self->crossFade(clip->name(), blend);
}

void Animations::EnemyAnim() {
    // The health asked here is that of the linked Healthy, not the HealthyValue field of this
    // class.
    if (!healthy || healthy->HealthyValue() != 0) return;
    PlayAnimID = down;
    // The flag lets the switch-off happen once, and only after the down clip has passed a fifth of
    // its length, so the start of the fall is still seen.
    if (hasDistroy || Other.size() < 2 || Other[1].norTime <= fallen) return;
    for (SceneObject* child : healthy->object().children()) child->setActive(false);
    healthy->object().setActive(false);
    hasDistroy = true;
}

void Animations::Jump_Anim(const std::string& nameTag) {
    TobrinLog::Log(nameTag);
    PlayAnimID = jump;
}

void Animations::Down_Anim(const std::string& nameTag) {
    TobrinLog::Log(nameTag);
    PlayAnimID = down;
}

void Animations::GetGlod_Anim(const std::string& nameTag) {
    TobrinLog::Log(nameTag);
    PlayAnimID = gold;
}

void Animations::HasHit_Anim(const std::string& nameTag, float healthyValue) {
    TobrinLog::Log(nameTag);
    // The numeric value of PlayerState is taken off the health passed in. With 3 and a state worth
    // 1, 2 is left and clip 21 follows; at 0 or less it is 31.
    HealthyValue = healthyValue - static_cast<float>(PlayerState);
    PlayAnimID = HealthyValue > 0 ? beaten : dying;
}

void Animations::Die_Anim(const std::string& nameTag) {
    TobrinLog::Log(nameTag);
    PlayAnimID = dying;
}

void Animations::Resurrection_Anim(const std::string&) {
    PlayAnimID = idle;
    HealthyValue = HealthyValueT;
}

}
