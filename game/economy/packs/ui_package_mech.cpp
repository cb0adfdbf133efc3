/*
 * Plays a scene in two timed steps on top of the common pack screen. init() starts the preview
 * and, after courseTime, CallOut() tells the preview's mech to come out. MoveModel() then takes a
 * model into this screen, and after m_moveTime MoveModel2() lets it play its own exit animation.
 */
#include "game/economy/packs/ui_package_mech.h"

#include "game/core/tables/item.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/menu/models/preview_helper.h"
#include "game/menu/models/preview_mech.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/base/describe.h"
#include "engine/tween/tween_animation.h"

namespace game {

DESCRIBE(UIPackageMech, UIPackageBasic,
         FIELDS(m_transformParentModel, m_animationModel, m_moveTime, m_objectModel, preview, courseTime)
             METHODS(Show, MoveModel2, CallOut))

static const UIPackageMech::Entry pack;
// A second pack number that leads to the same screen, which still shows and sells pack 132.
static const PackPanels::Entry twin(126, [] { UIPackageMech::Show(); });

void UIPackageMech::init(int32_t itemID, const std::string& name, const CallBack_Void_B& callback,
                         bool hasSound, bool isAutoClose) {
    PackagePanel::init(itemID, name, callback, hasSound, isAutoClose);
    // A call left from an earlier opening would otherwise cut the new course short.
    cancelCalls("CallOut");
    if (!preview) return;
    // The first reward has to be the mech. at() throws if the pack has no rewards.
    preview->initMech(m_config->listItemReward().at(0)->itemId);
    callLater("CallOut", courseTime);
}

void UIPackageMech::CallOut() {
    // OnClose() doesn't cancel the timer, so the call can arrive when the screen is already
    // closed.
    if (isOpen() && PreviewMech::instance) PreviewMech::instance->PlayMechOut();
}

// Static, so the caller needs no reference to the screen; without an open screen the model is left
// where it is.
void UIPackageMech::MoveModel(Ref<SceneObject> model) {
    if (!isOpen()) return;
    UIPackageMech& screen = *instance;
    screen.m_objectModel = model;
    screen.m_animationModel->restart();
    // The parent comes first, because scale, position and rotation below are set relative to it.
    model->setParent(screen.m_transformParentModel, false);
    model->setLocalScale(Vector3::one());
    model->setLocalPosition({});
    model->setLocalRotation({});
    TobrinMonoUtil::SetLayer(model, engine::layers::find("UI"));
    // Restarts the wait, so a second model gets the full m_moveTime.
    screen.cancelCalls("MoveModel2");
    screen.callLater("MoveModel2", screen.m_moveTime);
}

void UIPackageMech::MoveModel2() {
    // The model may have been removed during the wait.
    if (m_objectModel) m_objectModel->send("PlayOut");
}

void UIPackageMech::OnClose() {
    PackagePanel::OnClose();
    // The common OnClose() stops no sound, so it is done here.
    MusicManager::StopUI();
}

}
