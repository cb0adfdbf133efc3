/*
 * Shows the player's chests from runs and those in the shop, and hides the shop until the lesson
 * about opening a chest is done. Waking builds the shop's boxes from the table; Refresh brings the
 * rest up to date, on each Show and again when ShowOpenBoxPanel leaves. Closing lets the main menu
 * refresh its own lesson and sends a log the first time.
 */
#include "game/tasks/chests/chest_box_panel.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/values/player_utils.h"
#include "game/menu/hub/ui_main.h"
#include "game/tasks/chests/box_reward_instruction.h"
#include "game/tasks/chests/chest_box_item.h"
#include "game/tasks/chests/chest_box_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"

namespace game {

DESCRIBE(ChestBoxPanel, AutoFitLanguage,
         FIELDS(BoxInCharge, openboxFinger, finger, boxInGame, chargeBox, m_boxInPriceParent)
             STATICS(IsPlayCardAni) METHODS(Show, isFirstTutorialOpenBoxEnd, setIsFirstTutorialOpenBoxEnd,
                                            Refresh, OnclickInstruction, OnClose))

static const DeveloperScreens::Entry chestBoxScreen(ChestBoxPanel::c_name, ChestBoxPanel::Show);

static constexpr char lessonKey[] = "isFirstTutorialOpenBox", logKey[] = "LogTutorialId2";

bool ChestBoxPanel::isFirstTutorialOpenBoxEnd() {
    return PlayerUtils::GetInt(lessonKey, 0) == 1;
}
void ChestBoxPanel::setIsFirstTutorialOpenBoxEnd(bool value) {
    PlayerUtils::Save(lessonKey, value ? 1 : 0);
}

void ChestBoxPanel::Show() {
    openOnTop(200);
    instance->Refresh();
}

void ChestBoxPanel::onWake() {
    Panel::onWake();
    CreatBoxInCharge();
}

void ChestBoxPanel::CreatBoxInCharge() {
    // Counts the boxes made, not the rows: if the first row is skipped, the second still gets
    // position 0.
    int32_t position = 0;
    for (const auto& row : ChestBoxManager::instance().ChestBoxShowList) {
        const auto type = static_cast<BoxType>(row->boxType);
        if (type == BoxType::游戏获得 || type == BoxType::视频获得) continue;
        SceneObject& box = clone(*chargeBox, m_boxInPriceParent.get());
        box.setLocalScale(Vector3::one());
        box.setActive(true);
        box.get<ChestBoxItem>()->InitChargeBoxItem(row, position++);
    }
}

void ChestBoxPanel::Refresh() {
    const bool isTaught = isFirstTutorialOpenBoxEnd();
    show(openboxFinger, !isTaught);
    show(finger, GameHelper::chestboxInGameCount() > 0);
    show(BoxInCharge, isTaught);
    // Has to come before InitGameBox, so that the slots are handed over with the status that fits
    // the number of chests.
    ChestBoxManager::instance().refreshBoxinGame();
    const auto& slots = ChestBoxManager::BoxInGameList;
    // Stops at the shorter list, so without any places no box is set up.
    for (size_t i = 0; i < boxInGame.size() && i < slots.size(); ++i) boxInGame[i]->InitGameBox(slots[i]);
}

void ChestBoxPanel::OnclickInstruction() {
    BoxRewardInstruction::Show();
}

void ChestBoxPanel::OnClose() {
    if (UIMain::instance) UIMain::instance->refreshBoxTutorial();
    close();
    if (PlayerUtils::GetInt(logKey, 0) != 0) return;
    // Saved before sending, so each later close returns above and the log goes out once.
    PlayerUtils::Save(logKey, 1);
    DataController::instance->SendTutorialLog(12002, 1);
}

}
