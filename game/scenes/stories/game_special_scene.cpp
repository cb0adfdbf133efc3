/*
 * Puts up a closing stage, moves what is on it and takes it down again. Show builds the road and
 * keeps the callback; the helper's methods then drive figures, boss, music and dialogue, until
 * HideScene reaches back through GameSpecialScene::instance to Hide. The boss is moved in two
 * parts: bossAnim plays the clips and takes the turn, while bossContainer, two parents above it,
 * carries the way covered.
 */
#include "game/scenes/stories/game_special_scene.h"

#include "game/core/widgets/tobrin_mono_util.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/builder/road_model_config.h"
#include "game/run/rules/level_model_manager.h"
#include "game/scenes/stories/ui_speak.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(GameSpecialScene, Component,
         FIELDS(m_animatorGameSpecial, m_segmentRoad, m_animatorShow) METHODS(Hide))
DESCRIBE(GameSpecialSceneHelper, Component,
         FIELDS(m_listAnimatior, playerList, bossAnim, backAniName, roundAniName, escapeAniName, backSpeed,
                escapeSpeed, escapeDistance, backLoopCount, bossContainer)
             METHODS(PlayAnimtion, ShowPlayer, ShowStory, PlayBossAnim, PlayMusic, End, HideScene,
                     BossEscape))

void GameSpecialScene::Show(CallBack_Void callback) {
    instance = this;
    object().setActive(true);
    m_callback = std::move(callback);
    if (m_segmentRoad) {
        SceneObject& place = m_segmentRoad->object();
        // The road is built into a sibling with the same local pose, so it lies where the authored
        // segment lies.
        SceneObject& model = SceneObject::create("model1", place.parent());
        model.setLocalPosition(place.localPosition());
        model.setLocalRotation(place.localRotation());
        model.setLocalScale(place.localScale());
        RoadModelConfig::CreateChunkFromSegmentGenerators(m_segmentRoad->segmentGenerator, place.parent(),
                                                          &model);
        TobrinMonoUtil::SetLayer(&model, engine::layers::find("Openning"));
    }
    if (m_animatorShow) m_animatorShow->rebind();
    MusicManager::PlaySpecialBGM();
}

void GameSpecialScene::Hide() {
    // The callback runs while the stage still exists. After the destroy below, no member of this
    // object is used.
    m_callback();
    engine::destroy(&object());
    MusicManager::PlayBGM1();
    if (const Ref<LevelModelManager> level = LevelModelManager::Instance) level->gameRunFinishForSpecial();
}

// ---------------------------------------------------------------- on the stage

void GameSpecialSceneHelper::onEnabled() {
    if (!bossAnim) return;
    // The boss has to sit two levels below its container. Place and turn are cleared because
    // BossEscape changes both, and a stage enabled again must begin as before.
    bossContainer = bossAnim->object().parent()->parent();
    bossContainer->setLocalPosition({});
    bossAnim->object().setLocalRotation({});
    stopRoutines("BossEscape");
}

void GameSpecialSceneHelper::PlayAnimtion(int32_t i) {
    // at() throws on an index outside the list: with three animators, 0 to 2 are valid.
    m_listAnimatior.at(static_cast<size_t>(i))->play("GameSpecialSceneAnimation");
}

void GameSpecialSceneHelper::ShowPlayer(int32_t id) {
    playerList.at(static_cast<size_t>(id))->setActive(true);
}

void GameSpecialSceneHelper::ShowStory(int32_t storyId) {
    const Ref<engine::Animator> show = object().getInParents<GameSpecialScene>()->m_animatorShow;
    show->speed = 0;
    // The answer is ignored, since the show must go on either way. A dialogue already seen answers
    // at once, and the show hardly stops.
    UISpeak::Show(storyId, {show, [show](bool) { show->speed = 1; }});
}

void GameSpecialSceneHelper::PlayBossAnim(const std::string& animName) {
    bossAnim->stop();
    bool isFirst = true;
    // "a|b|c" plays a right away and queues b and c behind it.
    for (const std::string& clip : engine::split(animName, "|")) {
        if (isFirst)
            bossAnim->play(clip);
        else
            bossAnim->queue(clip);
        isFirst = false;
    }
}

void GameSpecialSceneHelper::PlayMusic(int32_t index) {
    MusicManager::PlayOneShotUI("GameSpecialScene", false, index);
}

void GameSpecialSceneHelper::End() {
    // Started by name, so that onEnabled can stop it by the same name.
    startRoutine("BossEscape");
}

void GameSpecialSceneHelper::HideScene() {
    if (GameSpecialScene::instance) GameSpecialScene::instance->Hide();
}

Routine GameSpecialSceneHelper::BossEscape() {
    // Moves the container along its own forward and returns the step, so the caller can add it up:
    // speed 6 in a frame of 0.02 seconds gives 0.12.
    const auto go = [this](float speed) {
        const float way = speed * engine::frame::delta();
        bossContainer->setPosition(bossContainer->position() + bossContainer->forward() * way);
        return way;
    };
    bossAnim->play(backAniName);
    // A clip of 1.5 seconds with backLoopCount 2 makes 3 seconds of backing.
    const float backing = bossAnim->state(backAniName).length() * static_cast<float>(backLoopCount);
    for (float time = 0; time < backing; time += engine::frame::delta()) {
        go(backSpeed);
        co_await engine::nextFrame();
    }
    bossAnim->play(roundAniName);
    co_await engine::seconds(bossAnim->state(roundAniName).length());
    SceneObject& boss = bossAnim->object();
    // The boss alone is turned; the container keeps its forward, so the flight still follows that
    // line.
    boss.setLocalRotation(boss.localRotation() * Quaternion::euler({0, 180, 0}));
    bossAnim->play(escapeAniName);
    // Ends by distance, not by time, so escapeSpeed must be above 0. Distance 12 at speed 6 takes
    // about 2 seconds, and the last step may go a little beyond.
    for (float gone = 0; gone < escapeDistance;) {
        gone += go(escapeSpeed);
        co_await engine::nextFrame();
    }
}

}
