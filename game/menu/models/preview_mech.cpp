/*
 * Shows one mech on the preview stage together with a course of obstacles. init removes the old
 * model, loads the new one, puts camera, model and obstacles at their starting places and then
 * hands the model to the KVUIInterface, which is told again when the preview ends. The obstacles'
 * places are recorded on waking, so each preview can begin from the same course.
 */
#include "game/menu/models/preview_mech.h"

#include "game/app/game_model_helper.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/packs/ui_package_mech.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/base/log.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(PreviewMech, Component,
         FIELDS(moveSpeed, cameraPos, cameraRot, obstacle, carMoveTime, personMoveTime, obstaclesPos,
                obstaclesRot, m_itemID, m_model)
             METHODS(init, CreateModel, DestroyModel, Reset, UpdatCameraPos, PlayMechOut, PlayMusic))

void PreviewMech::onWake() {
    instance = this;
    // Position and rotation go into two lists with the same index as the child, so
    // PutObstaclesBack relies on the children keeping their order.
    for (SceneObject* part : obstacle->children()) {
        obstaclesPos.push_back(part->localPosition());
        obstaclesRot.push_back(part->localRotation());
        part->setActive(false);
    }
}

void PreviewMech::init(int32_t itemID) {
    m_itemID = itemID;
    CreateModel();
}

void PreviewMech::CreateModel() {
    DestroyModel();
    constexpr auto firstMech = static_cast<int32_t>(ItemIDCustom::Mech);
    // Ids below the first mech, such as -1, just clear the stage.
    if (m_itemID < firstMech) return;
    auto* mechs = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Mech);
    m_model = mechs ? mechs->loadModle(m_itemID).modelObj : nullptr;
    if (!m_model) return;
    m_model->setParent(&object(), false);
    // Places everything before the interface gets the model, so that the preview starts from the
    // resting pose.
    Reset();
    KVUIInterface::instance->mInf->PreviewMechaInit(m_model, GameDataManager::getCurrentRoleIndex());
    GameHelper::sSetLayer(m_model, engine::layers::find("UI2"));
    // The sound goes by index, counted from the first mech: that one gives 0.
    MusicManager::PlayerRiderByMecha(m_itemID - firstMech);
    MusicManager::PlayerTransformToMecha(false);
}

void PreviewMech::DestroyModel() {
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    // With the interface gone there is nobody to tell of the end, and model and obstacles are left
    // alone.
    if (!m_model || !screens) return;
    // The interface has to let go of the model before it is destroyed below.
    screens->mInf->PreviewMechaClose(m_model);
    PutObstaclesBack(false);
    engine::destroy(m_model);
    m_model = nullptr;
}

void PreviewMech::Reset() {
    if (const Ref<SceneObject> rig = Rig()) {
        rig->setLocalPosition(cameraPos);
        rig->setLocalEulerAngles(cameraRot);
    }
    // Needs a loaded model; CreateModel gets here only after its own check.
    m_model->setLocalPosition({});
    m_model->setLocalRotation({});
    m_model->setLocalScale(Vector3::one());
    PutObstaclesBack(true);
}

void PreviewMech::PutObstaclesBack(bool isShown) {
    for (size_t i = 0; i < obstaclesPos.size(); ++i) {
        SceneObject* part = obstacle->child(static_cast<int>(i));
        // Fewer children than were recorded end the loop early.
        if (!part) return;
        part->setLocalPosition(obstaclesPos[i]);
        part->setLocalRotation(obstaclesRot[i]);
        part->setActive(isShown);
    }
}

// What carries the stage's camera.
Ref<SceneObject> PreviewMech::Rig() {
    // Searched from the root, since the camera isn't necessarily below this object. Its parent is
    // what gets moved, so the camera's own offset is kept.
    const auto camera = object().root().getBelow<engine::Camera>(true);
    return camera ? camera->object().parent() : nullptr;
}

void PreviewMech::UpdatCameraPos() {
    // Scaled by the frame's time, so the pace doesn't depend on the frame rate: a moveSpeed of 5
    // makes 10 units in 2 seconds.
    if (const Ref<SceneObject> rig = Rig())
        rig->setPosition(rig->position() + Vector3::forward() * (moveSpeed * engine::frame::delta()));
}

// Passes the model on to the open package screen instead of destroying it; m_model still refers to
// it.
void PreviewMech::PlayMechOut() {
    if (!m_model || !UIPackageMech::isOpen()) return;
    KVUIInterface::instance->mInf->PreviewMechaClose(m_model); // its course is over
    PutObstaclesBack(false);
    UIPackageMech::MoveModel(m_model);
}

void PreviewMech::PlayMusic(int32_t index) {
    MusicManager::PlayOneShotUI("PackageMechPreviews", false, index);
}

}
