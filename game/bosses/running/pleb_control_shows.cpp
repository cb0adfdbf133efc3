// The shows with which each level of the running boss begins.
#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_openning_show.h"
#include "game/bosses/running/pleb_show_openning.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character.h"
#include "game/scenes/player_model_controller.h"

#include "engine/base/log.h"
#include "engine/render/camera.h"

namespace game {

void PlebControl::initOpenning() {
    if (!characterModelCtrl) return;
    // Both throw locks are cleared before the show, so none is carried over from earlier use.
    m_isLockThrow = m_isLockThrow1 = false;
    SetVisible(true);
    showOpenning();
}

// Level 1 goes straight to showOpenning1. The others first run towards a goal: level 2 uses the
// first prefab and preview camera 0, any other level the second prefab and camera 1.
void PlebControl::showOpenning() {
    const int32_t level = m_state();
    if (level == 1) return showOpenning1();
    RemoveAllEnemy();
    const bool isSecond = level == 2;
    const Ref<SceneObject> source = isSecond ? m_objectBossOpenningPrefab : m_objectBossOpenningPrefab2;
    const size_t preview = isSecond ? 0 : 1;
    // Without a goal nothing would ever call showOpenning1, so it is called directly.
    if (!source) {
        engine::logError("The running boss has nothing to run into before its show");
        return showOpenning1();
    }
    if (preview < m_cameraBossOpeingPreview.size() && m_cameraBossOpeingPreview[preview])
        m_cameraBossOpeingPreview[preview]->object().setActive(true);
    OnAnimatorRun();
    // The clone is put among the things of the run, not under the boss, so it stays ahead while
    // the boss moves.
    SceneObject& goal = engine::clone(*source, &RunScope::things());
    goal.setActive(true);
    goal.setPosition(object().position() + m_vec3OffsetPrefab);
    m_objectBossOpenningInstance = &goal;
    m_isBossOpenningShow = true;
    // The prefab must carry PlebShowOpenning; it gets the callback that leads on to showOpenning1.
    goal.get<PlebShowOpenning>()->init(&object(), {this, &PlebControl::showOpenning1});
}

void PlebControl::showOpenning1() {
    // Stored first: the show below is given this level, and OnHurt compares later hits with it.
    m_stateLast = m_state();
    initLevel();
    initThrow1();
    initCameraOpenningShow();
    RemoveAllEnemy();
    m_isBossOpenningShow = false;
    attackData.clear(); // until the dialogue is over
    character->trackId = 0;
    const Ref<PlebTutorial> lesson = PlebManager::Instance()->tutorial;
    if (lesson && lesson->IsFirst) PlayerControl::Instance()->character->trackId = 0; // from where it begins
    m_openningShow->init(this, characterModelCtrl->aniControl, m_stateLast);
    HideHealth(); // until he has spoken: what he says stands there
}

// Turns off every preview camera, whichever level switched one on; empty places are skipped.
void PlebControl::initCameraOpenningShow() {
    for (const Ref<engine::Camera>& camera : m_cameraBossOpeingPreview)
        if (camera) camera->object().setActive(false);
}

void PlebControl::ResetRoad() {
    if (!isStateChangeRoad()) return;
    if (const Ref<GroundManager> roads = GroundManager::Instance())
        roads->SetLoopNextTime(GroundManager::Special_Type_LoopFirstTime);
}

// Level 1 leaves the NPC at 0 degrees, any other level turns it by 180.
void PlebControl::RotationNPC() {
    if (m_transformNPC) m_transformNPC->setLocalRotation(Quaternion::euler(0, m_stateLast == 1 ? 0 : 180, 0));
}

}
