/*
 * Turns the state of the road and the run into what the player sees: the sky material, the camera
 * state, the distance display, the lesson to give and the distortion shaders. The methods work on
 * their own, except that showing the distance also registers its hiding with RunScope. SceneID and
 * showLastDistanceUI remember what was last applied, so repeated calls don't apply it again.
 * Objects of the display are fetched through their instance and tested before use.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_build.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_send.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_config.h"
#include "game/road/sequence/road_below.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/scenes/stories/game_special_scene.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/deliveries/task_config.h"
#include "game/tasks/deliveries/task_manger.h"

#include "engine/base/log.h"
#include "engine/render/renderer.h"
#include "engine/render/scene_settings.h"

// What the road changes around itself: sky, camera, display.
namespace game {

void GroundManager::ChangeSkyBox(int32_t countryID) {
    if (QualityManager::isLow || !startMapRandom) return;
    const auto& countries = startMapRandom->sceneBuildIDsCountryArr;
    // A negative ID becomes a huge number here and fails the range test like one that is too
    // large: with 5 countries, -1 and 5 both get the general sky.
    const auto country = static_cast<size_t>(countryID);
    // A reference to the scene's own entry, so the assignment at the end changes the sky itself.
    std::shared_ptr<engine::Material>& sky = engine::sceneSettings().sky;
    std::shared_ptr<engine::Material> wanted;
    if (country >= countries.size()) {
        wanted = engine::resources::load<engine::Material>("SkyBox/Skybox4");
    } else if (const std::string& name = countries[country].skyboxName; name.empty()) {
        wanted = GameControl::instance->defaultSkybox;
    } else {
        // The sky is compared by name, which saves loading the material again while the country
        // stays the same.
        if (sky && sky->name() == name) return;
        wanted = engine::resources::load<engine::Material>("SkyBox/" + name);
    }
    // If nothing could be loaded, the present sky stays.
    if (!wanted) return;
    sky = wanted;
}

void GroundManager::CheckCameraState() {
    // During a flight SceneID is left alone, so a change of scene is still noticed by the first
    // call after the return.
    if (!mapConfig || mapConfig->sceneID == SceneID || isAboveRoad()) return;
    // Noted even when there is no camera, so the same scene isn't handled again later.
    SceneID = mapConfig->sceneID;
    if (CameraFollow::Instance)
        CameraFollow::Instance->SetCameraState(SceneID, Master::GameState() == GameState::Running ? 0 : 5);
}

void GroundManager::ShowGameRunDistanceUI() {
    GameRunUI* display = GameRunUI::instance;
    // showLastDistanceUI acts as a latch: a second flagged stretch doesn't start the display again
    // until it has been hidden.
    if (!curGround || !curGround->isDistanceFlag || !display || !display->isOn() || showLastDistanceUI)
        return;
    if (GameHelper::isFromLoading() && !DataController::isPkMode() && GameRunSend::instance)
        GameRunSend::instance->SetFirstTip(TaskManger::instance().GetTaskConfig(AssignmentSceneUI::cityId));
    showLastDistanceUI = true;
    display->ShowSurplusDistance(true);
    // The permission goes with the display: HideGameRunDistanceUI takes it back.
    PlayerControl::Instance()->character->canCreateRainbow = true;
    // Ties the hiding to the end of the run, so the latch doesn't stay set for want of another
    // call.
    RunScope::hold({this, &GroundManager::HideGameRunDistanceUI}, Until::End);
}

void GroundManager::HideGameRunDistanceUI() {
    GameRunUI* display = GameRunUI::instance;
    // Without a display that was shown there is nothing to undo, so a further call has no effect.
    if (!display || !showLastDistanceUI) return;
    showLastDistanceUI = false;
    display->ShowSurplusDistance(false);
    // The scene may take him first.
    if (const Ref<PlayerControl> player = PlayerControl::Instance())
        player->character->canCreateRainbow = false;
}

// The counterpart is showDisplay, which brings both parts back after a flight under the same
// condition.
void GroundManager::HideItemPush() {
    if (!GameHelper::isFromLoading()) return;
    GameRunUI* display = GameRunUI::instance;
    if (!display) return;
    if (display->m_skillUI) display->m_skillUI->Hide();
    if (display->missionTips) display->missionTips->setActive(false);
}

// Leaves the lesson to give in pushTutorialState: 1 for flying, 2 for the mech. A lesson whose
// skill is already owned is switched off instead.
void GroundManager::InitPushTutorial() {
    TutorialManager* tutorial = TutorialManager::instance;
    if (!tutorial || !GameHelper::isFromLoading()) return;
    // Who has the skill needs no lesson.
    if (tutorial->IsFlyTutorial()) {
        if (RoleManager::instance().isGetSkill())
            tutorial->setIsFlyTutorial(false);
        else
            pushTutorialState = 1;
    }
    // Flying goes first. If its lesson was chosen above, the state is 1 and the mech's flag isn't
    // even looked at, so that lesson remains due.
    if (tutorial->IsMechaTutorial() && pushTutorialState == 0) {
        if (MechManage::instance().isSkillGet())
            tutorial->setIsMechaTutorial(false);
        else
            pushTutorialState = 2;
    }
}

std::vector<Ref<engine::Renderer>> GroundManager::GetAllDistortRenderers(Ref<SceneObject> object) {
    // Pairs a plain shader with the one that can distort. The names must match in full, and
    // several plain ones may share a twin.
    static constexpr std::pair<std::string_view, std::string_view> twins[] = {
        {"Unlit/Texture", "Custom/Distort/Texture"},
        {"Unlit/Transparent", "Custom/Distort/Transparent"},
        {"Unlit/Transparent Cutout", "Custom/Distort/Transparent Cutout"},
        {"Vex/Unlit - FadeOut", "Custom/Distort/Texture"},
        {"Vex/Unlit Transparent - FadeOut", "Custom/Distort/Transparent"},
        {"Particles/Additive", "Custom/Distort/Particles/Additive"},
        {"Particles/Alpha Blended", "Custom/Distort/Particles/Alpha Blended"},
    };
    std::vector<Ref<engine::Renderer>> result;
    for (engine::Renderer* renderer : object->getAllBelow<engine::Renderer>(true)) {
        bool isDistorting = false;
        // These are shared materials, so the change also shows on other objects that use them. On
        // a second pass the twin's name isn't in the left column, and only the vector is set anew.
        for (const auto& material : renderer->sharedMaterials()) {
            if (!material) continue;
            for (const auto& [plain, twin] : twins)
                if (material->shader()->name() == plain) {
                    material->setShader(engine::Shader::find(twin));
                    break;
                }
            // Asked after the exchange, so materials that had a distorting shader from the start
            // are included.
            if (!material->has("_Distort")) continue;
            material->setVector("_Distort", {distort.x, distort.y, distort.z, 0});
            isDistorting = true;
        }
        // Added after the loop over the materials: a renderer with three distorting ones is listed
        // once.
        if (isDistorting) result.emplace_back(renderer);
    }
    return result;
}

bool GroundManager::isSpeicalScene() const {
    return m_speicalScene;
}

// Needs m_speicalScene to be set, which isSpeicalScene tells beforehand.
void GroundManager::ShowSpeicalScene(CallBack_Void callback) {
    m_speicalScene->Show(std::move(callback));
}

}
