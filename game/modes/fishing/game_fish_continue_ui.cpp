/*
 * Asks whether to pay for going on, and sends the answer as a GameContinueFish event. Show opens
 * the panel and init starts a countdown; a paid tap, OnClose or the end of the countdown all meet
 * in answer, which lets only the first through. The price depends on s_time, which grows with each
 * payment and is shared by all openings.
 */
#include "game/modes/fishing/game_fish_continue_ui.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/hud/buttons/game_run_prop_tips_ui.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/run/game_run_ui.h"

#include "engine/base/text.h"
#include "engine/base/value.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(GameFishContinueUI, AutoFitLanguage,
         FIELDS(m_textShow, m_time, m_list0, m_list1, m_list2, m_type, m_payCoins, m_textCoins)
             STATICS(s_time) METHODS(Show, init, Refresh, costNumber, OnClickContinue, OnClose, OpenedByName))

namespace {

void setPause(bool isVisible) {
    if (GameRunUI::instance) GameRunUI::instance->SetPauseVisible(isVisible);
}

}

void GameFishContinueUI::Show(int32_t type) {
    open();
    instance->init(type);
}

void GameFishContinueUI::init(int32_t type) {
    m_type = type;
    m_time = 10;
    isAnswered_ = false;
    // A countdown from an earlier opening would otherwise run beside the new one and take seconds
    // off the same m_time.
    stopRoutines("countDown");
    startRoutine(countDown(), "countDown");
    setPause(false);
    Refresh();
}

void GameFishContinueUI::Refresh() {
    int32_t look = 0;
    for (const auto* list : {&m_list0, &m_list1, &m_list2}) {
        // Shows the parts of the chosen look and hides those of the other two.
        for (const Ref<SceneObject>& part : *list) part->setActive(look == m_type);
        ++look;
    }
    m_textShow->text = engine::str(m_time);
    m_textCoins->text = engine::str("X", costNumber());
}

int32_t GameFishContinueUI::costNumber() const {
    if (m_payCoins.empty()) return 0;
    // Each payment moves one price on, and the last one stays: with prices 10, 20 and 40, an
    // s_time of 5 still costs 40.
    return m_payCoins[static_cast<size_t>(
        std::clamp(s_time, 0, static_cast<int32_t>(m_payCoins.size()) - 1))];
}

Routine GameFishContinueUI::countDown() {
    while (m_time >= 1) {
        co_await engine::seconds(1);
        --m_time;
        m_textShow->text = engine::str(m_time);
    }
    // Time that runs out counts as a no.
    OnClose();
}

void GameFishContinueUI::OnClickContinue() {
    const int32_t price = costNumber();
    if (isAnswered_ || GameDataManager::getVali(G_DataType::Coin_Collection) < price) return;
    // What is owned stays as it is; the books know of a gain and a spend.
    ItemManager::instance->AddItem(ItemID::Coin, price);
    ItemManager::instance->UseItem(ItemID::Coin, price);
    GameDataManager::addVal(G_DataType::Coin_Collection, -price);
    ++s_time;
    answer(true);
    const Ref<GameRunPropUI> props = GameRunUI::instance ? GameRunUI::instance->m_propUI : nullptr;
    if (props && props->m_propTips) props->m_propTips->Show({});
}

void GameFishContinueUI::OnClose() {
    answer(false);
}

// Once: the panel still fades out when the next tap comes.
void GameFishContinueUI::answer(bool isContinue) {
    if (isAnswered_) return;
    isAnswered_ = true;
    stopRoutines("countDown");
    setPause(true);
    close();
    // Sent last, when the pause button is back and the panel is closing. The event lives only for
    // this call, so listeners mustn't keep its address.
    const GameContinueFish event(isContinue);
    GameEventDispatcher::dispatcherEvent({}, &event);
}

}
