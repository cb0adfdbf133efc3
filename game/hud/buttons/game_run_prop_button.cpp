/*
 * Runs one button of the prop bar, from the tap to the end of its cooldown. A tap outside the
 * guide passes the refusals and then the count: with none left it opens the sale, otherwise one is
 * used. A use that the run accepts sets m_time to the bar's common s_cdTime, and onFrame counts it
 * down and redraws. A purchase repeats the tap, so its checks run again.
 */
#include "game/hud/buttons/game_run_prop_button.h"

#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/types.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/hud/buttons/button_log.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/buttons/ui_game_prop_buy.h"
#include "game/hud/run/game_run_ui.h"
#include "game/run/rules/running_level.h"
#include "game/run/types.h"
#include "game/skills/types.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunPropButton, Component,
         FIELDS(m_itemID, m_time, m_imageCD, m_textCD) METHODS(init, Refresh, OnClickProp, UseProp))

namespace {

constexpr char refused[] = "道具暂时不可用！", barred[] = "道具暂时不可用", recovering[] = "道具正在恢复中！",
               flying[] = "飞行中，请稍后再试!", transforming[] = "机甲变身中，请稍后再试!";

// Null without the run's display or its bar, so callers test it.
GameRunPropUI* bar() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (!display) return nullptr;
    return display->m_propUI;
}

}

std::shared_ptr<Item> GameRunPropButton::m_item() {
    // The item is kept after the first lookup, so a later change of m_itemID doesn't reach it. An
    // empty result is looked up again.
    if (!_item) _item = ItemManager::instance->GetItem(m_itemID);
    return _item;
}

void GameRunPropButton::init() {
    m_time = 0;
    Refresh();
}

void GameRunPropButton::Refresh() {
    // The fill is the share still to wait: 4 of 10 seconds give 0.4. The test keeps a cooldown of
    // 0 out of the division.
    if (m_imageCD) m_imageCD->fillAmount = GameRunPropUI::s_cdTime > 0 ? m_time / GameRunPropUI::s_cdTime : 0;
    if (m_textCD) m_textCD->text = m_time > 0 ? engine::formatNumber(m_time, "N0") : "";
}

void GameRunPropButton::onFrame() {
    // Outside the running state the cooldown stands still.
    if (m_time <= 0 || !KVUIInterface::instance->IsGameRunState()) return;
    // A frame can be longer than the rest: 0.01 less 0.02 becomes 0, not -0.01.
    m_time = std::max(0.0f, m_time - engine::frame::delta());
    Refresh();
}

void GameRunPropButton::UseProp(int32_t itemID) {
    if (itemID == m_itemID) OnClickProp();
}

void GameRunPropButton::OnClickProp() {
    DebugLog::SendButtonLog(static_cast<int32_t>(PageID::游戏中界面),
                            static_cast<int32_t>(ButtonID::道具按钮), m_item()->name);
    GameRunPropUI* const props = bar();
    // A guided tap skips the run state, the refusals and the count. SetBackSibling ends the guide
    // and resumes the game before the prop is used.
    if (props && props->m_guid && props->m_guid->isGuiding()) {
        props->SetBackSibling();
        return use(true);
    }
    if (!KVUIInterface::instance->IsGameRunState()) return;
    if (const char* reason = refusal()) return GameHelper::ShowAlertTip(reason);
    if (m_item()->Count() < 1)
        sell();
    else
        use(false);
}

// The player reads the first reason that holds, so the order matters: a button still cooling down
// in flight speaks of the cooldown.
const char* GameRunPropButton::refusal() const {
    UIInterface& run = *KVUIInterface::instance->mInf;
    if (GameDataManager::getVali(G_DataType::Tutorial) == 1) return barred;
    if (runningLevel::is(LevelType::Fish)) return refused;
    if (m_time > 0) return recovering;
    if (run.isFly()) return flying;
    return run.isChangeToMecha() ? transforming : nullptr;
}

void GameRunPropButton::sell() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (!display) return;
    display->Pause({this, [this] {
                        UIGamePropBuy::Show(m_item(), {this, [this](bool isOK) {
                                                           // Resuming comes before the repeated tap, because
                                                           // OnClickProp does nothing outside the running
                                                           // state. It also happens when nothing was bought.
                                                           KVUIInterface::instance->ResumeGame(false);
                                                           if (isOK) OnClickProp();
                                                       }});
                    }});
}

void GameRunPropButton::use(bool isLogged) {
    const float duration = AdditionManager::instance().CalcPropTimeResult(propSeconds);
    // The run answers before anything is taken, so a refusal costs neither the item nor a
    // cooldown.
    if (!KVUIInterface::instance->mInf->UseProp(static_cast<TypeProp>(m_itemID), duration))
        return GameHelper::ShowAlertTip(refused);
    // Logged before UseItem, so the count that is sent is the one from before this use.
    if (isLogged) log();
    ItemManager::instance->UseItem(m_itemID, 1);
    GameDataManager::addCostItem(static_cast<ItemID>(m_itemID), 1);
    m_time = GameRunPropUI::s_cdTime;
    Refresh();
    if (GameRunPropUI* const props = bar()) {
        props->CancelMove();
        if (static_cast<TypeProp>(m_itemID) == TypeProp::Double) props->ShowDouble(true);
    }
}

void GameRunPropButton::log() {
    constexpr auto page = static_cast<int32_t>(LogPageId::游戏UI界面);
    DataController& player = *DataController::instance;
    player.SendUseLog(m_itemID, 1, page, GameDataManager::getVali(G_DataType::Role_Id), m_item()->Count(),
                      DataController::LevelId());
    const auto type = static_cast<TypeProp>(m_itemID);
    // A prop that is neither Shield nor Magnet is logged under the last button.
    const LogBtnID button = type == TypeProp::Shield   ? LogBtnID::护盾按钮
                            : type == TypeProp::Magnet ? LogBtnID::吸铁石按钮
                                                       : LogBtnID::双倍金币按钮;
    player.SendBtnClickLog(page, static_cast<int32_t>(button));
}

}
