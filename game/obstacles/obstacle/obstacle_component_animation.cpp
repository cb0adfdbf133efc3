// Clips, sparks and sounds of an obstacle.
#include "game/obstacles/authoring/obstacle_component_test_tool.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/obstacles/motion/obstacle_more_move_vo.h"
#include "game/obstacles/motion/obstacle_mult_anim_move_vo.h"
#include "game/obstacles/obstacle/obstacle_component.h"

#include "game/core/log/tobrin_log.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"
#include "engine/audio/audio_source.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <array>

namespace game {

using engine::ClipPlayer;
using engine::WrapMode;

namespace {

// None when the player hasn't got the clip.
ClipPlayer::State* stateOf(const Ref<ClipPlayer>& player, const std::string& clip) {
    // Each missing case, whether no player, an empty name or an unknown clip, ends in null here,
    // so callers test one pointer and has() runs before state() is asked for.
    return player && !clip.empty() && player->has(clip) ? &player->state(clip) : nullptr;
}

// Does nothing when the clip is missing, so callers needn't check first. A part below zero, the
// default, leaves the clip where it stands. Any other value is a share of its length: 0 is the
// start, and 0.5 is one second into a clip of two seconds.
void setUp(const Ref<ClipPlayer>& player, const ObstacleAnimClip& clip, WrapMode wrap, float part = -1) {
    ClipPlayer::State* state = stateOf(player, clip.name);
    if (!state) return;
    state->speed = clip.speed;
    state->wrap = wrap;
    if (part >= 0) state->setNormalizedTime(part);
}

// Sampling comes before stopping, so the pose of the current clip is written to the model and
// stays there with nothing playing.
void showPose(const Ref<ClipPlayer>& player) {
    player->sample();
    player->stop();
}

void showFirstPose(const Ref<ClipPlayer>& player, const std::string& clip) {
    player->play(clip);
    showPose(player);
}

// From the list of idle clips; with an empty one the clip stays.
void drawClip(ObstacleAnimClip& clip, const std::vector<std::string>& names) {
    // Only the name changes. The speed in the clip record stays, so whichever idle clip is drawn
    // runs at the same setting.
    if (!names.empty()) clip.name = engine::random::pick(names);
}

}

// A player that is already set is kept, and then animStates isn't touched either. An obstacle of
// type 折线移动 gets its player even with animType 无, though EnableAnim and UpdateAnimation both leave
// that type alone.
void ObstacleComponent::InitAnim() {
    if (anim || (animType == ObstacleAnimType::无 && type != ObstacleType::折线移动)) return;
    anim = object().getBelow<ClipPlayer>(true);
    animStates = anim != nullptr;
}

// ---------------------------------------------------------------- as it is shown

void ObstacleComponent::EnableAnim() {
    // Comes before the test for a player, because the list of steps must be reset even on an
    // obstacle that has no clips.
    if (type == ObstacleType::多功能) ResetMoreData();
    // Block figures share the distance trigger of this animType whatever was set before.
    // UpdateAnimation tells them apart by type and calls PlayBlocks.
    if (type == ObstacleType::积木动画) animType = ObstacleAnimType::播放一次加距离触发;
    isOnTargetPos = false;
    if (!anim || type == ObstacleType::折线移动) return;
    using enum ObstacleAnimType;
    switch (animType) {
    case 待机循环:
        // The clip runs once, not in a loop, because UpdateAnimation puts a pause of standDelay
        // between two runs. The random starting point keeps obstacles with the same clip from
        // moving in step.
        setUp(anim, *animClip, WrapMode::Once, engine::random::value());
        anim->play(animClip->name);
        curStandDelay = 0;
        isCanbeTap = true;
        break;
    case 待机循环加距离触发:
    case 待机循环加碰撞触发:
        // The idle clip is only prepared here. The case then falls through to show the first pose
        // of the active clip, and UpdateAnimation starts the idle one in a later step.
        setUp(anim, *animClip, WrapMode::Loop);
        [[fallthrough]];
    case 播放一次加距离触发:
        // Without the active clip there is no pose to show, and showFirstPose would ask the player
        // for a clip it hasn't got.
        if (!stateOf(anim, activeAnimClip->name)) break;
        setUp(anim, *activeAnimClip, activeAnimClip->wrapMode, 0);
        showFirstPose(anim, activeAnimClip->name);
        break;
    case 距离触发加待机循环:
    case 距离触发加随机动画:
    case 距离触发一个动画:
        EnableWaitingAnim();
        break;
    case 随机动画:
        // The draw must come before setUp, which looks the clip up by its name. Playing it is left
        // to UpdateAnimation.
        drawClip(*animClip, idleAnimNames);
        setUp(anim, *animClip, WrapMode::Loop, engine::random::value());
        break;
    case 距离触发加循环抵达目标点静止:
        if (animClip->name.empty()) break;
        // Stays still until the player comes near; UpdateAnimation then starts the loop and stops
        // it again once isOnTargetPos is set.
        anim->stop();
        setUp(anim, *animClip, WrapMode::Loop);
        break;
    case 时间触发连环动画:
        ResetMultiAnim();
        break;
    case 原点触发一个动画:
        setUp(anim, *activeAnimClip, activeAnimClip->wrapMode, 0);
        // Played and stopped at once, so the obstacle waits in the first pose. CarryPlayer starts
        // the clip properly when the player reaches the origin.
        if (!activeAnimClip->name.empty()) anim->play(activeAnimClip->name);
        showPose(anim);
        break;
    case 无:
    case 循环抵达目标点触发:
        break;
    }
}

// What an obstacle shows before its distance trigger. Without animStop, the player's default clip
// loops from its start. With it, the obstacle holds one still pose: the first of the active clip
// or, failing a name there, for 距离触发加待机循环 the first of the idle clip.
void ObstacleComponent::EnableWaitingAnim() {
    if (!animStop) {
        ClipPlayer::State& state = anim->defaultState();
        state.speed = 1;
        state.time = 0;
        state.wrap = WrapMode::Loop;
        anim->play();
        return;
    }
    if (!activeAnimClip->name.empty()) {
        // This animType comes back to the active clip after each idle one, so the clip must loop
        // whatever wrap mode its record holds.
        const bool isLoop = animType == ObstacleAnimType::距离触发加随机动画;
        setUp(anim, *activeAnimClip, isLoop ? WrapMode::Loop : activeAnimClip->wrapMode, 0);
        return showFirstPose(anim, activeAnimClip->name);
    }
    if (animType != ObstacleAnimType::距离触发加待机循环) return showPose(anim);
    if (ClipPlayer::State* state = stateOf(anim, animClip->name)) {
        state->speed = activeAnimClip->speed;
        state->time = 0;
    }
    showFirstPose(anim, animClip->name);
}

// ---------------------------------------------------------------- each frame

bool ObstacleComponent::IsPlayerNear() {
    // Compares squares and so needs no root: with activeAnimDis at 30, the player is near below
    // 900. Keep in mind that dis2Player holds the squared distance. Height and side count too, as
    // the whole vector is measured.
    dis2Player = (playerTrans->position() - ObstacleTrans()->position()).lengthSquared();
    return dis2Player < activeAnimDis * activeAnimDis;
}

// Measures only the offset along the player's right, so the distance ahead has no effect. With a
// roadWidth of 6, an obstacle 2.9 to either side passes and one at exactly 3 doesn't. Obstacles
// without isSingleTrackTrigger pass from any lane.
bool ObstacleComponent::IsPlayerInLane() const {
    if (!isSingleTrackTrigger) return true;
    const float aside = dot(ObstacleTrans()->position() - playerTrans->position(), playerTrans->right());
    return std::abs(aside) < PlayerControl::Instance()->roadWidth / 2;
}

// The flag makes this a one-time start: callers run it each frame while their condition holds, and
// without the flag the clip would be set back to its start every time.
void ObstacleComponent::PlayActiveFromStart() {
    if (isPlayActiveAnim) return;
    if (ClipPlayer::State* state = stateOf(anim, activeAnimClip->name)) state->time = 0;
    isPlayActiveAnim = true;
    anim->play(activeAnimClip->name);
}

// Runs each frame and decides by animType when to change clips. isPlayActiveAnim works as a latch:
// once it is set, the triggered cases neither start again nor go back to their idle clip here,
// even if the player moves away.
void ObstacleComponent::UpdateAnimation() {
    // Looked up until the player exists, then kept. The distance tests below read playerTrans
    // without checking it.
    if (!playerTrans)
        if (const Ref<PlayerControl> player = PlayerControl::Instance()) playerTrans = player->trans;
    if (!anim || type == ObstacleType::折线移动) return;
    using enum ObstacleAnimType;
    switch (animType) {
    case 待机循环:
        // The pause is counted only while nothing plays, so standDelay runs from the end of one
        // clip to the start of the next. With a standDelay of 2, a clip of one second starts about
        // every three seconds. A triggered obstacle isn't started again.
        if (isTriggered || anim->isPlaying()) break;
        curStandDelay += engine::frame::delta();
        if (curStandDelay < standDelay) break;
        anim->play(animClip->name);
        curStandDelay = 0;
        break;
    case 待机循环加距离触发:
        if (IsPlayerNear())
            PlayActiveFromStart();
        else if (!isPlayActiveAnim)
            anim->play(animClip->name);
        break;
    case 播放一次加距离触发:
        if (isPlayActiveAnim || !IsPlayerNear()) break;
        isPlayActiveAnim = true;
        // The cast gives both branches the type void, which the conditional needs since PlayBlocks
        // returns nothing.
        type == ObstacleType::积木动画 ? PlayBlocks() : void(anim->play(activeAnimClip->name));
        break;
    case 距离触发加待机循环:
        if (isPlayActiveAnim || isTriggered || !IsPlayerNear() || !IsPlayerInLane()) break;
        // Set before the routine starts, so the next frame can't start a second one while the
        // first still waits.
        isPlayActiveAnim = true;
        startRoutine("PlayActive2Idle");
        break;
    case 待机循环加碰撞触发:
        if (isTriggered) {
            isPlayActiveAnim = true;
            anim->play(activeAnimClip->name);
        } else if (!isPlayActiveAnim && !animClip->name.empty()) {
            anim->play(animClip->name);
        }
        break;
    case 随机动画:
        if (!isTriggered && !animClip->name.empty()) anim->play(animClip->name);
        break;
    case 循环抵达目标点触发:
        if (isOnTargetPos)
            PlayActiveFromStart();
        else if (!isPlayActiveAnim)
            anim->play(animClip->name);
        break;
    case 距离触发加循环抵达目标点静止:
        if (isPlayActiveAnim) {
            // Reached only after the distance trigger has fired, so arriving at the target has no
            // effect on an obstacle that was never started.
            if (isOnTargetPos) anim->stop();
        } else if (IsPlayerNear()) {
            isPlayActiveAnim = true;
            anim->play(animClip->name);
        }
        break;
    case 距离触发加随机动画:
    case 距离触发一个动画:
        if (isPlayActiveAnim || !IsPlayerNear() || !IsPlayerInLane()) break;
        // The latch is set even when there is no active clip, so the distance isn't tested again
        // on later frames.
        isPlayActiveAnim = true;
        if (activeAnimClip->name.empty()) break;
        anim->play(activeAnimClip->name);
        if (animType == 距离触发加随机动画)
            curRandomTime = engine::random::range(minRandomTime, maxRandomTime);
        break;
    case 无:
    case 时间触发连环动画:
    case 原点触发一个动画:
        break;
    }
}

// Plays the active clip, waits for the length its state reports, then changes to the looping idle
// clip. Without the active clip it goes to the idle one at once. The obstacle can be tapped only
// from that point on, as far as this routine sets it.
Routine ObstacleComponent::PlayActive2Idle() {
    if (const ClipPlayer::State* state = stateOf(anim, activeAnimClip->name)) {
        const float length = state->length();
        anim->play(activeAnimClip->name);
        co_await engine::seconds(length);
    }
    if (ClipPlayer::State* state = stateOf(anim, animClip->name)) state->wrap = WrapMode::Loop;
    anim->play(animClip->name);
    isCanbeTap = true;
}

// Breaks up the looping active clip with idle clips at random intervals. The frame that uses up
// the wait only returns; the draw happens on the next call. If the active clip isn't playing then,
// nothing is drawn and a new wait begins.
void ObstacleComponent::UpdateRandomIdle(float dt) {
    if (curRandomTime > 0) {
        curRandomTime -= dt;
        return;
    }
    if (anim && anim->isPlaying(activeAnimClip->name)) {
        drawClip(*animClip, idleAnimNames);
        if (ClipPlayer::State* state = stateOf(anim, animClip->name)) {
            // Back to the start and played once, so that the clip comes to an end and the queued
            // active clip can follow. In a loop it would never give way to the queue.
            state->time = 0;
            state->wrap = WrapMode::Once;
            anim->play(animClip->name);
            anim->queue(activeAnimClip->name);
        }
    }
    curRandomTime = engine::random::range(minRandomTime, maxRandomTime);
}

// ---------------------------------------------------------------- block figures

void ObstacleComponent::activeTotemsAniModels(bool isActive) {
    // Both the models and the colliders depend on totemsAniID, which counts from 1.
    if (type != ObstacleType::积木动画 || !anim) return;
    static constexpr std::array names{"jimu1",    "jimu2",    "jimu3-01", "jimu4-02",
                                      "jimu4-01", "jimu4-01", "jimu3-02"};
    // The number is checked before it becomes an index. Number 3 gives names[2], which is
    // "jimu3-01"; 0 or 8 shows no model. Numbers 5 and 6 share the model "jimu4-01" but have
    // colliders of their own.
    const bool isKnown = totemsAniID >= 1 && totemsAniID <= static_cast<int32_t>(names.size());
    for (SceneObject* model : anim->object().children()) {
        // Switching on touches only the matching model and doesn't hide the others, while
        // switching off hides them all.
        if (!isActive)
            model->setActive(false);
        else if (isKnown && model->name() == names[static_cast<size_t>(totemsAniID - 1)])
            model->setActive(true);
    }
    // The colliders follow the number alone, not isActive: the one that matches is on and the
    // others are off, even when the models are being hidden.
    for (int32_t i = 1; i <= static_cast<int32_t>(names.size()); ++i)
        if (SceneObject* box = object().findDepthFirst(engine::str("Collider_", i)))
            box->setActive(i == totemsAniID);
}

void ObstacleComponent::PlayBlocks() {
    activeTotemsAniModels(true);
    // A number of 0 becomes -1 and, cast to size_t, a huge value, so the single size test below
    // rejects it along with numbers that are too large.
    const auto place = static_cast<size_t>(totemsAniID - 1);
    ClipPlayer::State* state = place < totemsAniNames.size() ? stateOf(anim, totemsAniNames[place]) : nullptr;
    if (!state) return;
    // Playing backwards needs both changes: a negative speed from time 0 would have nothing left
    // to run through, so the clip starts from its end.
    state->speed = isFowardPlay ? activeAnimClip->speed : -activeAnimClip->speed;
    state->time = isFowardPlay ? 0 : state->length();
    anim->defaultClip = state->clip;
    anim->play(state->name);
}

// ---------------------------------------------------------------- a chain of clips of several parts

namespace {

Ref<ClipPlayer> playerOf(const ObstacleMultiAnimData& step) {
    // A set step.anim decides alone: if it isn't a ClipPlayer the result is null, and animTarget
    // isn't searched as a second choice.
    if (step.anim) return dynamic_cast<ClipPlayer*>(step.anim.get());
    return step.animTarget ? step.animTarget->getBelow<ClipPlayer>(true) : nullptr;
}

// Whatever is done leaves the list; the one behind it waits until the next frame.
template <class Move> void advance(std::vector<std::shared_ptr<Move>>& moves, float dt) {
    for (size_t i = 0; i < moves.size(); ++i) {
        moves[i]->Update(dt);
        if (moves[i]->IsComplete()) moves.erase(moves.begin() + static_cast<std::ptrdiff_t>(i));
    }
}

}

// Puts the chain back to its waiting look. Wait resets the index and the time when the chain
// starts, so they aren't touched here.
void ObstacleComponent::ResetMultiAnim() {
    Enabled = false;
    multAnimMoveList.clear();
    if (ObstacleComponentTestTool::CheckItem(this)) {
        const ObstacleComponent& model = *ObstacleComponentTestTool::instace->GetTarget();
        multiAnimTriggerData->SetData(*model.multiAnimTriggerData);
        // Copies values into the records that exist and stops at the shorter list, so neither list
        // is overrun or changes its length.
        for (size_t i = 0; i < std::min(multiAnimList.size(), model.multiAnimList.size()); ++i)
            multiAnimList[i]->SetData(*model.multiAnimList[i]);
    }
    for (const auto& step : multiAnimList) {
        if (!step->animTarget) continue;
        // Steps may share a target. They are applied in list order, so the last one decides
        // whether it is shown at the start.
        step->animTarget->setActive(step->defShow);
        const Ref<ClipPlayer> player = playerOf(*step);
        // Checked before defaultState is asked for, which needs at least one clip to make sense.
        if (!player || player->clips.empty()) continue;
        ClipPlayer::State* state =
            step->animName.empty() ? &player->defaultState() : stateOf(player, step->animName);
        if (!state) continue;
        state->time = 0;
        showFirstPose(player, state->name);
    }
}

void ObstacleComponent::UpdateMultiAnim(float dt) {
    // The clock stops once the last step has been taken, but the moves below go on until each is
    // complete. Steps come first, so a move started in this frame also advances in it.
    if (multiAnimInd < static_cast<int32_t>(multiAnimList.size())) {
        multiAnimTimeCurr -= dt;
        PlayMultiAnim();
    }
    advance(multAnimMoveList, dt);
}

// Takes every step that is due, so one slow frame can start several. Only a step with a clip name
// adds its nextTime; hidden targets and pure moves pass without a wait. The time is added to what
// is left: at -0.1 with a nextTime of 0.5, the next step is due in 0.4 seconds, so lateness
// doesn't pile up.
void ObstacleComponent::PlayMultiAnim() {
    while (multiAnimInd < static_cast<int32_t>(multiAnimList.size()) && multiAnimTimeCurr <= 0) {
        // The index moves on before any of the checks. Otherwise a step that is skipped with
        // continue would be met again forever.
        const int32_t place = multiAnimInd++;
        const ObstacleMultiAnimData& step = *multiAnimList[static_cast<size_t>(place)];
        if (!step.animTarget) continue;
        step.animTarget->setActive(step.activeShow);
        if (!step.activeShow) continue;
        if (!step.animName.empty()) {
            const Ref<ClipPlayer> player = playerOf(step);
            if (ClipPlayer::State* state = stateOf(player, step.animName)) {
                state->speed = step.speed;
                state->time = 0;
                player->play(step.animName);
            } else {
                TobrinLog::Log(engine::str("找不到动画", place, step.animTarget->name()));
            }
            // Added even when the clip wasn't found, so a missing clip doesn't shift the steps
            // after it.
            multiAnimTimeCurr += step.nextTime;
        }
        if (!step.isMove && !step.isRot) continue;
        // One move object carries both parts, so shift and turn of the same step run side by side
        // and leave the list together.
        auto& move = *multAnimMoveList.emplace_back(std::make_shared<ObstacleMultAnimMoveVO>());
        move.SetTrans(step.animTarget);
        if (step.isMove) move.SetPosMove(step.moveVec, step.moveTime);
        if (step.isRot) move.SetRotMove(step.rotVec, step.rotTime);
    }
}

// ---------------------------------------------------------------- a timed list of small steps

void ObstacleComponent::ResetMoreData() {
    Enabled = false;
    moreDataMoveList.clear();
    moreDataInd = -1;
    moreDataActiveTime = 0;
    for (size_t i = 0; i < moreDataList.size(); ++i) {
        if (moreDataList[i]->state == ObstacleMoreState::初始化)
            Apply(*moreDataList[i]);
        else if (moreDataInd < 0)
            moreDataInd = static_cast<int32_t>(i);
    }
}

void ObstacleComponent::UpdateMoreData(float dt) {
    // Goes on after the list has ended, since moves may outlast the last step. A move that
    // PlayMoreData adds below gets its first update in the next frame.
    advance(moreDataMoveList, dt);
    if (moreDataInd < 0) return;
    moreGapTime -= dt;
    PlayMoreData();
}

void ObstacleComponent::PlayMoreData() {
    if (moreDataList.empty()) return;
    while (moreDataInd < static_cast<int32_t>(moreDataList.size())) {
        if (moreGapTime > 0) return;
        const ObstacleMoreData& step = *moreDataList[static_cast<size_t>(moreDataInd)];
        if (step.state == ObstacleMoreState::激活) {
            Apply(step);
            moreGapTime = step.gapTime;
        }
        ++moreDataInd;
    }
    // Marks the list as finished, so UpdateMoreData only moves what is still under way.
    moreDataInd = -1;
}

void ObstacleComponent::Apply(const ObstacleMoreData& step) {
    if (!step.target) return;
    // On the obstacle itself, showing and hiding mean something else: showing sets how many
    // seconds ahead Wait starts the list, and hiding clears Enabled, which sends it back to Wait.
    // The scene object stays active in both cases.
    const bool isSelf = step.target.get() == &object();
    switch (step.type) {
    case ObstacleMoreItemType::显示:
        isSelf ? void(moreDataActiveTime = step.time) : step.target->setActive(true);
        break;
    case ObstacleMoreItemType::隐藏:
        isSelf ? void(Enabled = false) : step.target->setActive(false);
        break;
    case ObstacleMoreItemType::移动:
        moreDataMoveList.push_back(std::make_shared<ObstacleMoreMovePosVO>(step.target, step.Vec, step.time));
        break;
    case ObstacleMoreItemType::旋转:
        moreDataMoveList.push_back(std::make_shared<ObstacleMoreMoveRotVO>(step.target, step.Vec, step.time));
        break;
    case ObstacleMoreItemType::动画:
        if (ClipPlayer* player = step.target->get<ClipPlayer>()) player->play(step.str);
        break;
    }
}

// ---------------------------------------------------------------- sparks

void ObstacleComponent::UpdateParticle() {
    // The effect's own active flag serves as the latch: once shown, it isn't started again until
    // something switches it off.
    if (!particle || particleType != ParticleType::距离触发 || particle->activeSelf()) return;
    const float distance = (playerTrans->position() - ObstacleTrans()->position()).lengthSquared();
    if (distance < activeParticleDis * activeParticleDis) PlayEffect(particle);
}

// Systems that are already running are stopped and emptied first, so the effect starts from
// nothing without old particles in it.
void ObstacleComponent::PlayEffect(Ref<SceneObject> effect) {
    effect->setActive(true);
    for (engine::ParticleSystem* system : effect->getAllBelow<engine::ParticleSystem>()) {
        if (system->isPlaying()) {
            system->Stop();
            system->Clear();
        }
        system->Play();
    }
}

// ---------------------------------------------------------------- sounds

void ObstacleComponent::InitAudio() {
    if (audioType == ObstacleAudioType::无 || !obstacleTrans) return;
    audioSource = &object().getOrAdd<engine::AudioSource>();
    // Stopped and without autoplay, so a source that was already on the object makes no sound
    // until EnableAudio, UpdateAudio or PlaySound asks for it.
    audioSource->stop();
    audioSource->autoplay = false;
    audioSource->clip = audioClip;
    if (MusicManager::instance) enableAudio = MusicManager::isMusicOn();
}

void ObstacleComponent::EnableAudio() {
    if (!enableAudio || audioType != ObstacleAudioType::无限循环 || !audioSource) return;
    audioSource->loops = true;
    audioSource->play();
}

// Plays the sound once, when the named clip has passed playAudioTime. That is a share of the clip:
// 0.25 of a two-second clip means just after half a second. A clip the player hasn't got leaves
// the latch open, so the test is repeated next frame.
void ObstacleComponent::UpdateAudio() {
    if (!enableAudio || audioType != ObstacleAudioType::动画触发 || isPlayAudio || !audioAnimClip) return;
    if (audioName.empty()) audioName = audioAnimClip->name();
    const ClipPlayer::State* state = stateOf(anim, audioName);
    if (!state || state->normalizedTime() <= playAudioTime) return;
    isPlayAudio = true;
    if (audioSource) audioSource->play();
}

// Through the game's own source where there is one: an obstacle that has just gone away is silent.
void ObstacleComponent::PlaySound() {
    // The obstacle's own source is needed either way, because it supplies the clip and the volume.
    if (!enableAudio || !audioSource) return;
    if (const auto source = MusicManager::UISource())
        source->playOneShot(audioSource->clip, audioSource->volume);
    else
        audioSource->play();
}

}
