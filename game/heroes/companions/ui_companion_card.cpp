/*
 * Fills one companion's card with name, picture, stars, fighting power and a price button, and
 * marks it while a companion is being chosen. init and initByItemID differ only in the lookup;
 * both end in show, which stores the companion and redraws if needed. Refresh reads ownership and
 * level afresh, so the card follows a change in either only once it is refreshed.
 */
#include "game/heroes/companions/ui_companion_card.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/companions/companion_config.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/heroes/companions/ui_companion.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UICompanionCard, Component,
         FIELDS(m_button, m_stringBuy, m_stringUpgrade, m_stringMax, m_level, m_labelName, m_companionConfig,
                m_spriteItem, m_objectCompanion, m_labelFighting, m_objectGet, m_objectGetNot)
             METHODS(init, initByItemID, Refresh, RefreshChoose, OnClickChoose, OnClickUnlockUpgrade))

void UICompanionCard::init(int32_t index, bool force) {
    show(CompanionManager::instance().getCompanionByIndex(index), force);
}

void UICompanionCard::initByItemID(int32_t itemID, bool force) {
    show(CompanionManager::instance().getCompanionByItemID(itemID), force);
}

// Without force the same companion is not redrawn, so a caller that knows its level has changed
// has to pass true. A null companion is stored, but the card keeps its last look.
void UICompanionCard::show(const std::shared_ptr<CompanionConfig>& companion, bool force) {
    const bool isNew = companion != m_companionConfig;
    m_companionConfig = companion;
    if (companion && (isNew || force)) Refresh();
}

// Needs m_companionConfig to be set: show checks that before the call, a direct caller has to do
// it.
void UICompanionCard::Refresh() {
    const std::shared_ptr<CompanionConfig> companion = m_companionConfig;
    const std::shared_ptr<Item> item = companion->Iitem();
    const int32_t level = item->Level();
    if (m_labelName) m_labelName->text = GameHelper::GetStrByCHS(item->name);
    GameHelper::SetSpriteCustom(m_spriteItem, item->spriteName);
    m_level->init(companion->getStarNumberByLevel(level), 0);
    // The condition reads the level again whenever it is asked, while the last argument is fixed
    // now: maxLevel 10 at level 7 passes 3.
    if (m_button && companion->isGet())
        m_button->init(
            companion->getPayConfigIDUpgradeByLevel(GameHelper::getLevel(*companion)),
            [companion] { return companion->Iitem()->Level() < companion->maxLevel; }, m_stringUpgrade,
            m_stringMax, TypeButtonPay::Unlock, companion->maxLevel - level);
    else if (m_button)
        m_button->init(
            companion->unlockPayID, [] { return true; }, m_stringBuy, "", TypeButtonPay::None, 0);
    game::show(m_objectCompanion, CompanionManager::instance().isCurrentItemID(companion->itemID));
    const auto bonus = AdditionManager::instance().GetAddition(companion->getPropertyDataByLevel(level));
    if (m_labelFighting) m_labelFighting->text = engine::str(2 * bonus->fighting);
    // A redraw ends the choosing look, so RefreshChoose(true) has to come after it.
    RefreshChoose(false);
}

void UICompanionCard::RefreshChoose(bool isChoosing) {
    // Those already coming along are not offered: their button stays active and both marks stay
    // hidden.
    const bool isOffered = isChoosing && m_companionConfig &&
                           !CompanionManager::instance().isCurrentItemID(m_companionConfig->itemID);
    const bool isOwned = isOffered && m_companionConfig->isGet();
    if (isOffered) object().setLastSibling();
    if (m_button) m_button->object().setActive(!isOffered);
    game::show(m_objectGet, isOwned);
    game::show(m_objectGetNot, isOffered && !isOwned);
}

void UICompanionCard::OnClickChoose() {
    if (UICompanion::instance) UICompanion::instance->ChooseCompanion(m_companionConfig);
}

}
