/*
 * Offers draws of an egg and takes them from tap to reward. A tap is refused while EggRewardUI
 * still reveals; after that a free draw moves m_timeFree on and opens the egg directly, while a
 * priced one goes through pay, whose callback opens it. PetRewardManager draws and gives the
 * rewards, then EggRewardUI shows them and calls Refresh when it is disabled. m_eggParam, set by
 * init, selects the egg, the fragments and the wanted item throughout.
 */
#include "game/pets/eggs/open_egg_ui.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/pets/eggs/egg_reward_ui.h"
#include "game/pets/eggs/pet_reward_manager.h"
#include "game/pets/models/pet_model_ctrl.h"
#include "game/pets/models/pet_pictures.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(OpenEggUI, AutoFitLanguage,
         FIELDS(m_buttonOne, m_buttonTen, m_stringOneFree, m_stringOneBuy, m_stringTenFree, m_stringTenBuy,
                m_hours, m_labelTime, m_stringTime, egg, dream, fragments)
             METHODS(Show, init, Refresh, OnClickLotteryOne, OnClickLotteryTen, openOne, openTen,
                     isNormalFree, isSuperFree, OnClose))

namespace {

// One key serves the whole panel, so a free draw from one egg delays the free draw of the others
// too.
constexpr char freeKey[] = "open_egg_ui_time_free";
constexpr int32_t drawItem = 1160, position = 111, firstHero = 100;
constexpr double hour = 3600;

}

void OpenEggUI::onWake() {
    Panel::onWake();
    const engine::DateTime now = engine::DateTime::now();
    // At noon with 4 hours, the two times passed along are 08:00 and 16:00: the first is already
    // past, the second as far ahead as a free draw sets it.
    m_timeFree =
        GameHelper::getTimeByKey(freeKey, now.plusSeconds(-m_hours * hour), now.plusSeconds(m_hours * hour));
}

void OpenEggUI::Show(const OpenEggParam& param, int32_t depth) {
    depth < 0 ? openOnTop(1000) : open(depth);
    instance->init(param);
}

void OpenEggUI::init(const OpenEggParam& param) {
    m_eggParam = param;
    // Item 101 gives 101 - 100 + 1 = 2, which with the trailing 0 makes "role_20".
    if (dream) dream->SetSprite(engine::str("role_", param.requireItemId - firstHero + 1, 0));
    Refresh();
}

const OpenEggInfo& OpenEggUI::info() const {
    return PetRewardManager::instance().egg(m_eggParam.from);
}

// ---------------------------------------------------------------- what it shows

void OpenEggUI::Refresh() {
    // An egg that isn't offered leaves the buttons, the count and the model as they were.
    if (!info().isOffered()) return;
    const CallBack_Bool_V isPriced = [] { return true; };
    if (isNormalFree())
        m_buttonOne->init(-1, isPriced, m_stringOneFree, "", TypeButtonPay::None, 0);
    else
        m_buttonOne->init(info().configNormalId, isPriced, m_stringOneBuy, "", TypeButtonPay::None, 0);
    m_buttonTen->init(info().configSuperId, isPriced, m_stringTenBuy, m_stringTenFree, TypeButtonPay::None,
                      0);
    RefreshEgg();
}

void OpenEggUI::RefreshEgg() {
    // At least 1 is needed, so the division below can't be by zero.
    const int32_t held = ItemManager::instance->GetItem(m_eggParam.fragmentId)->Count(),
                  needed = std::max(m_eggParam.fragmentCout, 1);
    const bool isHere = ItemManager::instance->GetItem(m_eggParam.requireItemId)->Count() > 0;
    if (fragments)
        fragments->text = isHere ? GameHelper::GetStrByCHS("已拥有") : engine::str(held, "/", needed);
    // With 63 of 100, 4 * 63 / 100 is 2 and the egg shows level 3. The clamp keeps a surplus, such
    // as 250 of 100, at level 5.
    if (egg) egg->UpdateToLevel(1 + std::clamp(4 * held / needed, 0, PetModelCtrl::MaxPetLevel - 1), true);
}

void OpenEggUI::onEnabled() {
    startRoutine(UpdateTime(), "UpdateTime");
}

Routine OpenEggUI::UpdateTime() {
    // The wait is the loop's step, so continue waits a second as well.
    for (bool isFree = false;; co_await engine::seconds(1)) {
        if (isNormalFree()) {
            m_labelTime->text = "";
            // Refreshes once when the draw becomes free, not every second. isFree starts false, so
            // a draw that is free from the start gets its refresh too.
            if (!std::exchange(isFree, true)) Refresh();
            continue;
        }
        isFree = false;
        const auto left = static_cast<int32_t>(m_timeFree - engine::DateTime::now());
        // 11109 seconds left become 3, 5 and 9.
        m_labelTime->text = engine::format(GameHelper::GetStrByCHS(m_stringTime), left / 3600 % 24,
                                           left / 60 % 60, left % 60);
    }
}

// ---------------------------------------------------------------- drawing

// While rewards still appear, nothing more is drawn: a second tap was meant for the same draw.
void OpenEggUI::OnClickLotteryOne() {
    if (EggRewardUI::isRevealing()) return;
    if (!isNormalFree()) return pay(EggType::Normal);
    // Asked before m_timeFree moves, so an egg with nothing to draw doesn't use up the free draw.
    if (!PetRewardManager::instance().isDrawPossible(m_eggParam, EggType::Normal)) return;
    const auto saved = engine::preferences().group();
    m_timeFree = engine::DateTime::now().plusSeconds(m_hours * hour);
    GameHelper::setTimeByKey(freeKey, m_timeFree);
    openOne();
    Refresh();
}

void OpenEggUI::OnClickLotteryTen() {
    if (!EggRewardUI::isRevealing()) pay(EggType::Advanced);
}

void OpenEggUI::pay(EggType type) {
    if (!PetRewardManager::instance().isDrawPossible(m_eggParam, type)) return;
    const bool isOne = type == EggType::Normal;
    // The egg is opened only when the payment is reported as made; the panel is refreshed either
    // way. A paid draw leaves m_timeFree alone.
    const CallBack_Void_B paid{this, [this, type](bool isPaid) {
                                   if (isPaid) openEgg(type);
                                   Refresh();
                               }};
    GameHelper::dealPay(drawItem, isOne ? info().configNormalId : info().configSuperId, position, paid,
                        isOne ? 1 : 2, m_eggParam.requireItemId);
}

void OpenEggUI::openEgg(EggType type) {
    const auto rewards = PetRewardManager::instance().openEgg(m_eggParam, type);
    // Refresh is handed on because the exchange after ten can use up fragments later than the
    // refresh in pay.
    if (!rewards.empty()) EggRewardUI::Show(m_eggParam, info(), rewards, type, {this, &OpenEggUI::Refresh});
}

}
