/*
 * Drives a screen that shows one backpack per page, plus a gift page for packs the player can
 * still get. m_index is the state shared by all of it: 1 up to count() picks a backpack, 0 picks
 * the gift, for which backpack() gives nothing. Page turns, clicks and game events change the
 * index or start a deal, and Refresh then redraws the buttons, texts, dots and model from it. The
 * click handlers don't use a result from dealPay; onCount and onLevel redraw the page once an
 * item's count or level has changed.
 */
#include "game/heroes/backpacks/ui_backpack.h"

#include "game/app/types.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/packs/ui_package_equipment.h"
#include "game/economy/packs/ui_package_pet.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/types.h"
#include "game/heroes/backpacks/backpack_config.h"
#include "game/heroes/backpacks/backpack_manager.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/ui_model_show.h"
#include "game/ui/widgets/ui_level_star.h"
#include "game/ui/widgets/ui_position_point.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

// clang-format off
DESCRIBE(UIBackpack, ItemScreen,
    FIELDS(m_index, m_listObjectUnlock, m_listObjectUpgrade, m_labelName, m_labelUnlockInformation,
           m_listLabelUpgradeInformation, m_spriteGrade)
    FIELDS(m_buttonUnlock, m_stringUnlock, m_stringUnlockMax, m_buttonUpgrade, m_stringUpgrade, m_stringUgradeMax,
           m_buttonQuickUpgrade, m_stringQuick, m_stringQuickMax, m_objectCarry)
    FIELDS(m_listLevelStar, m_listPosition, m_positionPoint, m_spriteSkill, m_labelSKill, m_textSkillName, m_objectMax,
           m_objectVIP, m_stringBefore, m_stringAfter, m_tweenVIP, m_objectProperty, m_objectInfo)
    METHODS(OnEnablef, Refresh, RefreshUnlockUpgrade, RefreshItem, OnClickPreviousBackpack, OnClickNextBackpack,
            OnClickUnlockBackpack, OnClickUpgradeBackpack, OnClickQuickUpgrade, OnClickCarry, OnClickVIPLOG, OnClose))
// clang-format on

namespace {

constexpr int32_t gift = 120; // stands for all packs
// Every deal started from this screen passes these two values on.
constexpr int32_t position = static_cast<int32_t>(PayPosCustom::AUTO),
                  logPage = static_cast<int32_t>(LogPageId::None);

int32_t count() {
    return BackpackManager::instance().getBackpackCount();
}

}

// open comes before the calls through instance, which can be unset until then. init comes last, as
// it picks the page and draws it.
void UIBackpack::Show() {
    UIModelShow::ShowBackground("backpack");
    open();
    instance->OnEnablef();
    instance->init();
}

void UIBackpack::Show(int32_t index) {
    // Opening runs init, which picks a page of its own, so the wanted index is set only afterwards
    // and the page is drawn again.
    if (!instance || !instance->isOn()) Show();
    instance->m_index = index;
    instance->Refresh(true, true);
}

void UIBackpack::init() {
    std::vector<int32_t> pages;
    // Collects the pages worth offering: each backpack that can be unlocked now, and the gift if a
    // pack is left.
    for (const auto& record : GameHelper::getListAvailableUnlock(BackpackManager::instance()))
        pages.push_back(std::dynamic_pointer_cast<BackpackConfig>(record)->index);
    if (isGiftLeft()) pages.push_back(0);
    const BackpackManager& backpacks = BackpackManager::instance();
    const auto carried = backpacks.getBackpackConfigByItemID(backpacks.getCurBackpackItemID());
    // A random offer comes first, then the carried backpack, then page 1. With pages 3 and 0
    // collected, the screen opens on either of them, even if backpack 2 is carried.
    m_index = !pages.empty() ? engine::random::pick(pages) : carried ? carried->index : 1;
    Refresh(false, true);
}

void UIBackpack::onWake() {
    Panel::onWake();
    GameHelper::addTouchListener(this, {this, &UIBackpack::OnClickPreviousBackpack},
                                 {this, &UIBackpack::OnClickNextBackpack});
}

void UIBackpack::onEnabled() {
    ItemScreen::onEnabled();
    // onDisabled removes the listener with the same object and method, so the two calls must stay
    // in step.
    GameHelper::addListenerCount({this, &UIBackpack::onCount});
    OnEnablef();
}

void UIBackpack::OnEnablef() {
    m_tweenVIP->restart();
}

void UIBackpack::onDisabled() {
    ItemScreen::onDisabled();
    GameHelper::removeListenerCount({this, &UIBackpack::onCount});
}

std::shared_ptr<BackpackConfig> UIBackpack::backpack() const {
    return BackpackManager::instance().getBackpackConfigByIndex(m_index);
}

std::shared_ptr<Item> UIBackpack::item() const {
    const auto shown = backpack();
    // The gift page has no config of its own, so an item from the table lends it a name, picture
    // and model.
    return shown ? shown->Iitem() : ItemManager::instance->GetItem(gift);
}

bool UIBackpack::isGiftLeft() {
    return !gifts().empty();
}

// ---------------------------------------------------------------- what the page shows

void UIBackpack::Refresh(bool isAnimation, bool isModel) {
    RefreshButtons();
    // With motion, the texts are left to the tweens restarted here; without it, they are written
    // at once. The buttons, carry mark and dots are updated in both cases.
    if (isAnimation) {
        restart(m_listPosition);
    } else {
        RefreshUnlockUpgrade();
        RefreshItem();
    }
    RefreshCarry();
    if (isModel) RefreshModel();
    const bool hasGift = isGiftLeft();
    // The dots count from 0 and the gift's dot comes last, though its page is 0. With 5 backpacks
    // and a gift, page 1 is dot 0, page 5 is dot 4 and the gift is dot 5 of 6.
    m_positionPoint->init(m_index == 0 ? count() : m_index - 1, count() + (hasGift ? 1 : 0));
    for (size_t i = 0; i < m_objectProperty.size(); ++i)
        show(m_objectProperty[i], m_index == static_cast<int32_t>(i) + 1);
    show(m_objectVIP, VIPManager::hasNextLevel(VIPManager::getVipLevel()));
}

void UIBackpack::RefreshButtons() {
    const auto shown = backpack();
    const bool isOwned = shown && shown->isGet();
    m_buttonUpgrade->object().setActive(isOwned);
    m_buttonQuickUpgrade->object().setActive(isOwned);
    // The gift page has no price of its own, hence the -1; the click opens a pack's screen
    // instead.
    if (!shown) return m_buttonUnlock->init(-1, always(), "免费开启", "", TypeButtonPay::None, 0);
    if (!isOwned)
        return m_buttonUnlock->init(shown->unlockPayConfigID, always(), m_stringUnlock, "",
                                    TypeButtonPay::None, 0);
    const int32_t level = shown->Iitem()->Level();
    // Reads the level anew at each call rather than keeping the number above, so the answer stays
    // right after an upgrade. The captured pointer keeps the config alive for as long as a button
    // holds the condition.
    const CallBack_Bool_V isGrowing = [shown] { return shown->Iitem()->Level() < shown->maxLevel; };
    // The price depends on the present level, so it must be looked up again after each upgrade.
    // The last argument is the number of levels left: 3 at level 7 of 10.
    m_buttonUpgrade->init(shown->getUpgradePayConfigIDByLevel(GameHelper::getLevel(*shown)), isGrowing,
                          m_stringUpgrade, m_stringUgradeMax, TypeButtonPay::Upgrade,
                          shown->maxLevel - level);
    m_buttonQuickUpgrade->init(shown->quickUpgradePayConfigId, isGrowing, m_stringQuick, m_stringQuickMax,
                               TypeButtonPay::None, 0);
    // For an owned backpack this button only reports the top level; its condition is the reverse
    // of the one for the upgrade buttons.
    m_buttonUnlock->init(
        -1, [isGrowing] { return !isGrowing(); }, m_stringUnlockMax, "", TypeButtonPay::None, 0);
}

void UIBackpack::RefreshUnlockUpgrade() {
    const auto shown = backpack();
    const bool isOwned = shown && shown->isGet();
    show(m_listObjectUnlock, !isOwned);
    show(m_listObjectUpgrade, isOwned);
    if (!isOwned) return;

    const int32_t level = shown->Iitem()->Level();
    const bool isAtTop = level >= shown->maxLevel;
    // Writes the bonus of one level into two neighbouring labels, both with the same line. A
    // description "Coins|10%" and the pattern "{0}{1}{2}" give "Coins:10%".
    const auto write = [&](size_t first, const std::string& pattern, int32_t of) {
        const auto bonus = AdditionManager::instance().GetAddition(shown->getPropertyDataByLevel(of));
        const auto part = [&](size_t i) {
            // A bonus can have fewer than two parts, as the one for an unknown id may; what is
            // missing becomes empty text.
            return i < bonus->descList.size() ? GameHelper::GetStrByCHS(bonus->descList[i]) : "";
        };
        const std::string line = engine::format(GameHelper::GetStrByCHS(pattern), part(0), ":", part(1));
        for (size_t i = first; i < first + 2 && i < m_listLabelUpgradeInformation.size(); ++i)
            m_listLabelUpgradeInformation[i]->text = line;
    };
    write(0, m_stringBefore, level);
    m_listLevelStar.at(0)->init(level, 0);
    show(m_objectMax, isAtTop);
    // Hides the whole block of the next level through the parent of its first label. The return
    // below then keeps level + 1 from going past maxLevel.
    m_listLabelUpgradeInformation.at(2)->object().parent()->setActive(!isAtTop);
    if (isAtTop) return;
    write(2, m_stringAfter, level + 1);
    m_listLevelStar.at(1)->init(level + 1, 0);
}

void UIBackpack::RefreshItem() {
    const auto shown = backpack();
    const Item& thing = *item();
    const std::string name = ofStage(thing.name, 0), description = ofStage(thing.description, 0);
    showPicture(m_spriteSkill, thing.spriteName, 0);
    m_labelSKill->text = description;
    m_textSkillName->text = name;
    // The gift has no grade, so its own picture fills that place.
    showPicture(m_spriteGrade, shown ? shown->gradeSprite : thing.spriteName, 0);
    m_labelName->text = name;
    m_labelUnlockInformation->text = description;
    show(m_objectInfo, shown != nullptr);
}

void UIBackpack::RefreshCarry() {
    const auto shown = backpack();
    // Offered only for an owned backpack that isn't the carried one, so it vanishes once the
    // player has put it on.
    show(m_objectCarry,
         shown && shown->isGet() && shown->itemID != BackpackManager::instance().getCurBackpackItemID());
}

void UIBackpack::RefreshModel() {
    // Passes on the backpack in view, owned or not, without changing which one is carried. The
    // gift page passes nothing.
    if (const auto shown = backpack()) BackpackManager::syncBackpackByItemID(shown->itemID);
    UIModelShow::instance->init(item());
}

// ---------------------------------------------------------------- what has been paid

void UIBackpack::onLevel(int32_t itemID) {
    if (ItemManager::instance->GetItem(itemID)->tag != BackpackConfig::c_tag) return;
    // The model isn't set up again, since the effect and animation below play on the one already
    // shown.
    Refresh(false, false);
    UIModelShow::instance->PlayRoleUpgradeEffect();
    UIModelShow::instance->playUpgradeAnimation();
}

void UIBackpack::onCount(int32_t itemID) {
    const auto changed = ItemManager::instance->GetItem(itemID);
    if (changed->tag == BackpackConfig::c_tag) {
        // A backpack the player has just received is carried at once. This goes before Refresh,
        // which compares the carried id to decide on the carry button.
        if (changed->Count() > 0) BackpackManager::instance().setCurBackpackItemID(itemID);
        Refresh(false, true);
    } else if (changed->tag == "package") {
        // When the last pack is gone the gift page no longer exists, so the index must leave 0
        // before anything is drawn.
        if (m_index == 0 && !isGiftLeft()) m_index = 1;
        Refresh(false, true);
    }
}

// ---------------------------------------------------------------- what the player can do

void UIBackpack::OnClickPreviousBackpack() {
    const int32_t first = isGiftLeft() ? 0 : 1;
    // Wraps round to the last backpack. With 5 backpacks, going back from page 1 leads to the gift
    // and then to 5, or straight to 5 when no gift is left.
    if (--m_index < first) m_index = count();
    Refresh(true, true);
}

void UIBackpack::OnClickNextBackpack() {
    // The gift follows the last backpack: page 5 of 5 goes to 0, or to 1 without a gift.
    if (++m_index > count()) m_index = isGiftLeft() ? 0 : 1;
    Refresh(true, true);
}

void UIBackpack::OnClickUnlockBackpack() {
    const auto shown = backpack();
    if (!shown) {
        // The animation takes time, in which the player may close the screen or turn the page; the
        // check keeps the pack's screen from opening over something else.
        const CallBack_Void opened{this, [this] {
                                       if (isOn() && m_index == 0) openGift();
                                   }};
        return UIModelShow::instance->PlayTreasureAnimation(opened);
    }
    if (shown->isGet()) return;
    // Keeps its own pointer to the backpack, since this can run after another screen has closed
    // and the page has changed. Ownership is checked again for the same reason.
    const auto buy = [shown] {
        if (!shown->isGet()) GameHelper::dealPay(shown, DealReason::Unlock, {}, position, logPage);
    };
    const auto price = PayConfigManager::getPayConfig(shown->unlockPayConfigID);
    // A backpack without a price entry goes straight to the deal, as does one the player can
    // afford.
    if (!price || GameHelper::isEnoughCoin(*price)) return buy();
    if (GameHelper::IsGP()) // there's no lucky pack
        return GameHelper::ShowAlertTipStright(
            engine::format(GameHelper::GetStrByKey("KeySthNotEnough"),
                           GameHelper::GetStrByCHS(GameHelper::s_itemCoin()->name)));
    // The lucky pack is offered to a player short of coins. Only if it isn't bought does the
    // backpack's own deal go ahead.
    UIPackageLucky::Show([buy](bool isBought) {
        if (!isBought) buy();
    });
}

// One of the packs that have a screen here.
std::vector<void (*)()> UIBackpack::gifts() {
    std::vector<void (*)()> ways;
    // Packs with other ids are left out, so the gift page can disappear while such packs are still
    // available.
    for (const auto& pack : GameHelper::getListAvailableUnlock(PackageManager::instance())) {
        const int32_t itemID = pack->Iitem()->itemId;
        if (itemID == 120) ways.push_back([] { UIPackageRole::Show(); });
        if (itemID == 122) ways.push_back([] { UIPackagePet::Show(); });
        if (itemID == 123 && !GameHelper::IsGP()) ways.push_back([] { UIPackageLucky::Show(); });
    }
    return ways;
}

void UIBackpack::openGift() {
    // The list is built anew here, as a pack may have been bought since the page was drawn.
    if (const auto ways = gifts(); !ways.empty()) engine::random::pick(ways)();
}

void UIBackpack::improve(bool isQuick) {
    const auto shown = backpack();
    // The same limits as for the buttons, checked again at the click: the backpack must be owned
    // and below its top level.
    if (shown && shown->isGet() && shown->Iitem()->Level() < shown->maxLevel)
        GameHelper::dealPay(shown, isQuick ? DealReason::QuickUpgrade : DealReason::Upgrade, {}, position,
                            logPage);
}

void UIBackpack::OnClickUpgradeBackpack() {
    improve(false);
}

void UIBackpack::OnClickQuickUpgrade() {
    improve(true);
}

void UIBackpack::OnClickCarry() {
    const auto shown = backpack();
    if (!shown || !shown->isGet()) return;
    GameHelper::ShowAlertTip("装备成功");
    BackpackManager::instance().setCurBackpackItemID(shown->itemID);
    // Nothing else on the page depends on the carried id, so a full Refresh isn't needed.
    RefreshCarry();
}

void UIBackpack::OnClose() {
    close();
    UIMain::Show(true, -1, RoleAni::Select, false, false);
}

}
