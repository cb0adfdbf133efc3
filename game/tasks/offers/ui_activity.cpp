/*
 * Shows a menu of activities and leads from it into a game, another panel or the hub. Show opens
 * the panel and starts a routine that keeps choosing an entry at random, and highlight plays the
 * tweens of that entry and stills the others. Run, Shoot and Fish pass through
 * UIActivityIntroduction first, which closes itself and then calls callback_startGame or
 * callback_startNormal. Those two and OnClose leave through close, which works once for each Show
 * and runs the follow-up action after the panel has closed.
 */
#include "game/tasks/offers/ui_activity.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/packs/package_panels.h"
#include "game/hud/types.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/types.h"
#include "game/menu/hub/ui_main.h"
#include "game/minigames/guess/guess_begin_panel.h"
#include "game/modes/fishing/ui_fish.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/tasks/offers/christmas_bonus_panel.h"
#include "game/tasks/offers/ui_activity_introduction.h"
#include "game/ui/widgets/ui_broad_cast.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"
#include "engine/tween/tween_animation.h"

namespace game {

DESCRIBE(UIActivity, AutoFitLanguage,
         FIELDS(m_listObjectAniamtionHide, m_listObjectAnimationNotHide, m_FDuration)
             METHODS(Show, init, Refresh, RefreshAnimation, OnClose, callback_startGame, callback_startNormal,
                     OnClickRun, OnClickShoot, OnClickCards, OnClickBonus, OnClickRolePackage, OnClickFish,
                     StartFishing, OpenFishMarket, setFishVal, OnClickStrenthen, OnClickCompanionPackage,
                     OnClickRolePackageLog))

void UIActivity::Show() {
    UIBroadCast::Show(-1);
    open();
    // close does nothing while this is false, so it has to be set anew at each Show.
    instance->isOpen = true;
    // Raised after open, since the strip was shown before the panel was.
    if (const Ref<UIBroadCast> strip = UIBroadCast::instance) strip->setToTop();
    instance->RefreshAnimation();
}

void UIActivity::onEnabled() {
    GameHelper::addListenerLevel({this, &UIActivity::OnLevel});
}
// Takes away the same object and method pair that onEnabled added, so the two must stay alike.
void UIActivity::onDisabled() {
    GameHelper::removeListenerLevel({this, &UIActivity::OnLevel});
}

// ---------------------------------------------------------------- one entry after the other

void UIActivity::RefreshAnimation() {
    // The old routine goes first; otherwise a level change or another Refresh would leave two of
    // them choosing entries at once.
    stopRoutines("RefreshAnimation1");
    startRoutine(RefreshAnimation1(), "RefreshAnimation1");
}

Routine UIActivity::RefreshAnimation1() {
    // Counted once at the start, so a change to either list needs a new RefreshAnimation. With
    // both lists empty the routine ends at once and no random place is asked for.
    const size_t count = m_listObjectAnimationNotHide.size() + m_listObjectAniamtionHide.size();
    while (count > 0) {
        highlight(static_cast<size_t>(engine::random::range(0, static_cast<int32_t>(count))));
        co_await engine::seconds(m_FDuration);
    }
}

// Numbers both lists as one row, the entries that stay first. With two that stay and three that
// hide, chosen 3 passes over places 0 and 1, then place 2, and picks the second of those that
// hide.
void UIActivity::highlight(size_t chosen) {
    size_t place = 0;
    const auto move = [](SceneObject& entry, bool isChosen) {
        for (engine::TweenAnimation* tween : entry.getAllBelow<engine::TweenAnimation>(true)) {
            if (isChosen) {
                tween->restart();
            } else {
                // Rewound as well as paused, so that an entry whose turn is over doesn't stay
                // halfway through its movement.
                tween->pause();
                tween->rewind();
            }
        }
    };
    for (const Ref<SceneObject>& entry : m_listObjectAnimationNotHide) move(*entry, place++ == chosen);
    for (const Ref<SceneObject>& entry : m_listObjectAniamtionHide) {
        const bool isChosen = place++ == chosen;
        // Made active before its tweens restart, so that they start on an object that is there.
        entry->setActive(isChosen);
        move(*entry, isChosen);
    }
}

// ---------------------------------------------------------------- away from here

void UIActivity::close(const CallBack_Void& action, bool hidesStrip) {
    if (!std::exchange(isOpen, false)) return; // a second tap while it goes
    if (hidesStrip) UIBroadCast::Hide();
    stopRoutines("RefreshAnimation1");
    Panel::close();
    // Runs last, when the routine is stopped and the panel closed; nothing after it touches this
    // object, so the action may open other panels or start a level.
    action();
}

void UIActivity::OnClose() {
    close([] { UIMain::Show(true, -1, RoleAni::Select, false, false); }, true);
}

// Level and mode are both set before SaveGameData and EndEndless are called, so neither of them
// runs with the old choice.
void UIActivity::callback_startGame() {
    close(
        [] {
            GameDataManager::setVal(G_DataType::Game_Level, -1);
            ModelLevelManager::instance().setCurLevelID(-1);
            GameDataManager::setVal(G_DataType::Game_Mode, static_cast<int32_t>(GameModel::经典模式));
            UniversalVideoManager::HideBanner();
            DataController::instance->SaveGameData(false, false, false);
            ModelLevelUIController::ModelLevelImpl().EndEndless();
        },
        true);
}

void UIActivity::callback_startNormal(int32_t level, int32_t gameMode) {
    close(
        [level, gameMode] {
            ModelLevelInterface& game = ModelLevelUIController::ModelLevelImpl();
            game.clearFishData();
            // The stored Game_Level becomes -1 while the level to play goes to ModelLevelManager;
            // both are in place, with the mode, before EnterModelLevel.
            GameDataManager::setVal(G_DataType::Game_Level, -1);
            ModelLevelManager::instance().setCurLevelID(level);
            GameDataManager::setVal(G_DataType::Game_Mode, gameMode);
            game.EnterModelLevel();
        },
        true);
}

// ---------------------------------------------------------------- its entries

void UIActivity::OnClickRun() {
    UIActivityIntroduction::Show(TypeActivity::Run, {this, &UIActivity::callback_startGame});
}

void UIActivity::OnClickShoot() {
    UIActivityIntroduction::Show(TypeActivity::Shoot,
                                 {this, [this] {
                                      callback_startNormal(static_cast<int32_t>(TypeLevelSpecial::Boss争霸),
                                                           static_cast<int32_t>(GameModel::Boss模式));
                                  }});
}

void UIActivity::StartFishing() {
    constexpr int32_t level = 13; // whose pool it is
    UIActivityIntroduction::Show(
        TypeActivity::Fish,
        {this, [this] { callback_startNormal(level, static_cast<int32_t>(GameModel::冒险模式)); }});
}

void UIActivity::OpenFishMarket() {
    UIFish::Show();
}

void UIActivity::OnClickCards() {
    GuessBeginPanel::Show();
}

void UIActivity::OnClickBonus() {
    if (ChristmasBonusPanel::isGetBonus()) return GameHelper::ShowAlertTipWithKey("KeyYLQ");
    ChristmasBonusPanel::Show();
}

void UIActivity::OnClickRolePackage() {
    UIPackageRole::Show();
}

}
