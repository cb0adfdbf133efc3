/*
 * Breaks off the run for a special scene and resumes it afterwards. Touching the trigger shows the
 * first dialogue, whose callback starts ShowScene. That routine hides the run's interface and
 * camera, pauses the game and gives GroundManager the scene to show. GoOn is its callback: it
 * reverses those steps and shows the second dialogue.
 */
#include "game/road/triggers/building_road_scene.h"

#include "game/hud/run/game_run_target_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/rules/master.h"
#include "game/scenes/stories/ui_speak.h"

#include "engine/render/camera.h"

namespace game {

DESCRIBE(BuildingRoadScene, Component, FIELDS(m_speakIDBefore, m_speakIDAfter, UICamera))

void BuildingRoadScene::onWake() {
    if (const SceneObject* camera = SceneObject::find("UICamera")) UICamera = camera->get<engine::Camera>();
}

void BuildingRoadScene::onTriggerEnter(engine::Collider& other) {
    if (!isPlayerHimself(other) || !GroundManager::Instance()->isSpeicalScene()) return;
    UISpeak::Show(m_speakIDBefore, {this, [this](bool) { startRoutine(ShowScene()); }});
}

Routine BuildingRoadScene::ShowScene() {
    while (!Master::IsGameRun()) co_await engine::nextFrame(); // paused while they talked
    GameRunUI::Hide();
    CameraFollow::Instance->cam->setEnabled(false);
    Master::setGameState(GameState::Pause);
    GroundManager::Instance()->ShowSpeicalScene({this, &BuildingRoadScene::GoOn});
}

// Whatever ShowScene switches off has to be switched on again here, or the run would go on without
// its camera or interface.
void BuildingRoadScene::GoOn() {
    GameRunUI::Show();
    if (const Ref<GameRunTargetUI> goal = GameRunTargetUI::instance; goal && goal->object().isActive())
        goal->callback_showTops(); // he knows it by now
    CameraFollow::Instance->cam->setEnabled(true);
    Master::setGameState(GameState::Running);
    UISpeak::Show(m_speakIDAfter);
}

}
