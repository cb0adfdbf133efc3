/*
 * Runs the scene behind the result: the hero's model, a helper's model and a box that plays a
 * video when clicked. Enabling it decides which parts are visible and tells an active result
 * screen to await the box. From then on onFrame makes the box move and rest in turn, with playtime
 * counting the moves.
 */
#include "game/hud/results/game_over_result.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/show.h"

#include "engine/animation/animator.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(GameOverResult, Component,
         FIELDS(m_roleModel, isSingleOver, m_helpRoleModel, m_Box, BoxParent, aniBox, SingleOverBox, conner,
                BoxIntervalTime, _interltime, boxAnimatorOver, a, playtime)
             METHODS(ShowRoleModel, ShowHelpRoleModel, OnPointDownVideoBox, OnclickVideoBox))

void GameOverResult::onWake() {
    instance = this;
}

void GameOverResult::onEnabled() {
    show(BoxParent, UniversalVideoManager::isAdsOpen(-19));
    const Ref<GameRunUI> display = GameRunUI::instance;
    // The helper's place is hidden when there is no run display or its first helper index is -1,
    // the mark for none.
    if (m_helpRoleModel)
        m_helpRoleModel->object().setActive(display && display->curGameFirstHelpRoleIndex() != -1);
    show(conner, true);
    if (const Ref<UIGameOver> screen = UIGameOver::instance; screen && screen->object().isActive())
        screen->AwaitBox();
}

void GameOverResult::onDisabled() {
    show(m_Box, false);
}

void GameOverResult::ShowRoleModel(bool isShow, bool isDestroy) {
    // Zero makes the box begin with a rest, as the animation has already reached move 0.
    playtime = 0;
    object().setActive(isShow);
    if (isShow) {
        m_roleModel->init(ItemManager::instance->GetItem(GameDataManager::getCurrentRoleId()), false, 0,
                          false);
    } else if (isDestroy) {
        // Models are destroyed only when hiding with isDestroy; plain hiding keeps them. A missing
        // holder or an empty one is passed over.
        for (const Ref<UIModelHelper>& holder : {m_roleModel, m_helpRoleModel})
            if (holder)
                if (SceneObject* model = holder->object().child(0)) engine::destroy(model);
    }
}

void GameOverResult::ShowHelpRoleModel(int32_t index) {
    // Helpers are items counted from 100, so index 2 loads item 102.
    if (m_helpRoleModel) m_helpRoleModel->init(ItemManager::instance->GetItem(index + 100), false, 0, false);
}

void GameOverResult::OnPointDownVideoBox() {
    // A click restarts the animation only once the current one is at least 95 percent through, so
    // fast clicks don't cut it short.
    if (boxAnimatorOver && boxAnimatorOver->normalizedTime() >= 0.95f)
        boxAnimatorOver->play("GameOverBoxClick", 0);
}

void GameOverResult::OnclickVideoBox() {
    UniversalVideoManager::PlayVideo(GameHelper::IsGP() ? -18 : -19, static_cast<int32_t>(ItemID::Diamond),
                                     10);
}

// The box rests between its moves.
void GameOverResult::onFrame() {
    // The whole part of the normalised time counts finished loops. With playtime 1 the box freezes
    // at 1.0, waits BoxIntervalTime, then moves on until 2.0. The wait is refilled before the move
    // starts, ready for the next rest.
    if (!aniBox || aniBox->normalizedTime() < static_cast<float>(playtime)) return;
    aniBox->speed = 0;
    _interltime -= engine::frame::delta();
    if (_interltime > 0) return;
    _interltime = BoxIntervalTime;
    aniBox->speed = 1;
    ++playtime;
}

}
