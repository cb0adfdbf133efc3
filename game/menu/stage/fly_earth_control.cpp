/*
 * Plays the hero's flight over the globe between the menus and a run. CreateCoverPlanes() keeps
 * the callback and wakes the globe; Fly() then seats the hero, waits for the flight clip and hands
 * the callback to the cover scene, while PlaySounds() tells the city. Both routines belong to this
 * component, whose own object ShowScene() switches on and off, so the globe has to be awake before
 * they start.
 */
#include "game/menu/stage/fly_earth_control.h"

#include "game/core/helper/game_helper_hooks.h"
#include "game/hud/run/game_run_send.h"
#include "game/menu/title/cover_scene.h"
#include "game/presentation/sound/music_manager.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/tasks/board/assignment_scene_ui.h"

#include "engine/animation/clip_player.h"
#include "engine/audio/audio_clip.h"
#include "engine/device/device.h"

namespace game {

DESCRIBE(FlyEarthControl, Component, FIELDS(startPlaneAnim, parent, Boat) METHODS(ShowScene))

Ref<FlyEarthControl> FlyEarthControl::Insatance() {
    if (!instance)
        if (const auto earth = SceneObject::find("FlyEarth")) instance = earth->get<FlyEarthControl>();
    return instance;
}

// Has to hold before CreateCoverPlanes(): that method and Fly() use the ships, the clip, the seat
// and the cover without asking again, and without a Boat no routine would pass the callback on.
bool FlyEarthControl::canFly() {
    const Ref<FlyEarthControl> earth = Insatance();
    const Ref<ShipsControl> ships = ShipsControl::instance;
    return earth && earth->startPlaneAnim && earth->parent && CoverScene::instance && ships && ships->Boat;
}

void FlyEarthControl::onWake() {
    instance = this;
    for (SceneObject* child : object().children())
        if (const auto flight = child->getBelow<engine::ClipPlayer>(true)) {
            startPlaneAnim = flight;
            break;
        }
    if (startPlaneAnim) parent = startPlaneAnim->object().findBreadthFirst("Player");
    // Comes last, as it puts this component's own object to sleep.
    ShowScene(false);
}

void FlyEarthControl::ShowScene(bool isVisiable) {
    object().setActive(isVisiable);
    if (!isVisiable) return;
    MusicManager::PlayOneShotUI("erathTakeOff");
    startRoutine(PlaySounds());
}

Routine FlyEarthControl::PlaySounds() {
    const int32_t cityId = AssignmentSceneUI::cityId;
    if (cityId == 6 || cityId == 7) co_return; // nobody has said these names
    MusicManager::PlayOneShotUI("loadingEarth", false, 0, true);
    const auto clip = MusicManager::getAudioClip("loadingEarth", 0, true, true);
    const bool isChinese = GameHelper::judgeLanType(engine::Language::Chinese);
    // In Chinese the city's name waits for the end of the intro; in other languages, or without a
    // clip, the wait is 0 seconds.
    co_await engine::seconds(isChinese && clip ? clip->length : 0);
    MusicManager::PlayOneShotUI("cityName", false, cityId, true);
}

void FlyEarthControl::CreateCoverPlanes(CallBack_Void callback) {
    m_callBack = std::move(callback);
    ShowScene(true);
    if (ShipsControl::instance->Boat) startRoutine(Fly());
    GameRunSend::Show(false);
}

Routine FlyEarthControl::Fly() {
    Boat = ShipsControl::instance->Boat;
    Boat->setParent(parent, false);
    // A zero local pose puts the hero right on the seat, whatever offsets it had under its former
    // parent.
    Boat->setLocalPosition({});
    Boat->setLocalRotation({});
    Boat->setLocalScale(Vector3::one());
    Boat->setLayer("Player", true);
    if (const auto hero = Boat->get<PlayerModelController>()) {
        hero->getAnimatorCtrl();
        hero->Play("飞行");
    }
    const Ref<CoverScene> cover = CoverScene::instance;
    if (startPlaneAnim->isPlaying()) co_await engine::nextFrame(); // the tip opens meanwhile
    while (startPlaneAnim->isPlaying() && !cover->SkipsWay()) co_await engine::nextFrame();
    startPlaneAnim->stop(); // or the next flight would go on from here
    // Its own object goes to sleep: nothing waits after that.
    ShowScene(false);
    cover->StartGame(m_callBack);
    GameRunSend::Hide();
}

}
