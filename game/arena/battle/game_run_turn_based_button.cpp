/*
 * Runs a single button through a turn-based run. SetBoxType names what stands before the hero and
 * labels the button, and OnClickOpenBox later reads that same m_typeBox to choose between a plain
 * strike and an offer followed by one. Offers go through pauseFor, which holds the run until the
 * offered screen closes. The offer to go on after a defeat borrows the same button and takes the
 * click first: ShowResurrection opens it, and either a click or the end of CountDown decides it.
 * Two locks, m_isLock and m_isLockResurrection, keep a click from being taken twice.
 */
#include "game/arena/battle/game_run_turn_based.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/arena/screens/game_over_turn_based.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/helper/game_helper_values.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/packs/ui_package_pet.h"
#include "game/economy/packs/ui_package_team.h"
#include "game/economy/packs/ui_package_waist_band.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/ui_equipment_skill.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/models/ui_model_helper.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

#include <array>

// The one button: what it does instead of a fight, what it offers, and the offer to go on.
namespace game {

namespace {

constexpr int32_t heroPack = 120, petPack = 122, wingPack = 124, teamPack = 125, beltPack = 128;

struct Pack {
    int32_t item;
    void (*open)(const CallBack_Void_B&);
};
// Offer looks a pack up here and uses the found entry directly, so each id handed to it must stand
// in this table. ShowRandomPackage draws from the same entries.
constexpr std::array packs{Pack{heroPack, UIPackageRole::Show}, Pack{petPack, UIPackagePet::Show},
                           Pack{wingPack, UIPackageWing::Show}, Pack{teamPack, UIPackageIronvale::Show},
                           Pack{beltPack, UIPackageWaistBand::Show}};

// A pack without a config counts as not owned, so it can still be offered.
bool isOwned(int32_t packItem) {
    const auto pack = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), packItem);
    return pack && pack->isGet();
}

// The run rests until the screen that `open` shows is closed. A beaten hero's doesn't begin again.
void pauseFor(const engine::Delegate<void(const CallBack_Void&)>& open, const CallBack_Void& then) {
    // When the pause is refused, neither the screen nor `then` follows.
    if (!KVUIInterface::instance->PauseGame()) return;
    // `then` is captured by value because the screen calls back long after this function has
    // returned. The run resumes first, so `then` acts on a running game.
    open([then] {
        KVUIInterface::instance->ResumeGame(false);
        then();
    });
}

}

// While this is on, OnClickOpenBox skips its offers and strikes at once.
bool GameRunTurnBased::m_isNextWave() {
    return GameHelper::GetIntParamNet("showRandomPackage_nextWave", 1) == 1;
}
bool GameRunTurnBased::m_isPackageRandom() {
    return GameHelper::GetIntParamNet("ShowRandomPackage_turnbased", 0) == 1;
}
// The parameter is a percentage: 5 becomes 0.05, which ShowRandomPackage compares with a draw from
// 0 to 1.
float GameRunTurnBased::m_probabilityShowRandomPackage() {
    return static_cast<float>(GameHelper::GetIntParamNet("ShowRandomPackage_turnbased_probability", 5)) / 100;
}

std::shared_ptr<EquipmentConfig> GameRunTurnBased::m_equipmentConfig() {
    return GameRunUI::instance->m_roleAttr()->equipmentConfig();
}

std::shared_ptr<PackageConfigUI> GameRunTurnBased::m_packageWaistBand() {
    // Only a found config is kept; after a failed lookup the next call tries again.
    if (!_packageWaistBand)
        _packageWaistBand =
            GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), beltPack);
    return _packageWaistBand;
}

// ---------------------------------------------------------------- instead of a fight

void GameRunTurnBased::SetBoxType(TypeEnemyOneKey type) {
    m_typeBox = type;
    const auto set = [this, type](
                         const char* label, const char* other = "",
                         const CallBack_Bool_V& is = [] { return true; }) {
        // No price goes in here, unlike in RefreshResurrectionButton, which sets up this same
        // button for the offer to go on.
        m_buttonRessrution->init(nullptr, is, label, other, TypeButtonPay::None, 0);
        RefreshButtonSkill(type != TypeEnemyOneKey::None);
    };
    switch (type) {
    case TypeEnemyOneKey::None:
        return set(" ");
    case TypeEnemyOneKey::宝箱:
        return set("开宝箱");
    case TypeEnemyOneKey::人物:
        return set("对话");
    case TypeEnemyOneKey::宠物:
        return set("帮助");
    case TypeEnemyOneKey::翅膀:
        return set("拾取");
    case TypeEnemyOneKey::武器:
        // An owned weapon is offered for evolution, one not yet owned for purchase. OfferWeapon
        // splits on the same isGet, so label and screen agree.
        return set("进化", "购买", [] { return m_equipmentConfig()->isGet(); });
    case TypeEnemyOneKey::腰带:
        return set("穿戴");
    }
}

// The two lists are opposites: one is shown exactly when the other is hidden.
void GameRunTurnBased::RefreshButtonSkill(bool isOneKey) {
    for (const Ref<SceneObject>& object : m_listBox) object->setActive(isOneKey);
    for (const Ref<SceneObject>& object : m_listBoxNot) object->setActive(!isOneKey);
}

void GameRunTurnBased::Strike() {
    // OnClickOpenBox asks about this same -1 before it lets a strike through, so the two values
    // must change together.
    KVUIInterface::instance->mInf->UsePlayerTurnBasedSkill(-1);
}

void GameRunTurnBased::OnClickOpenBox() {
    RefreshEffect();
    if (isResurrection() && !m_isLockResurrection) {
        // Locking before the callback makes this click count once, and it also holds the clock in
        // CountDown while the callback does its work.
        m_isLockResurrection = true;
        m_callbackResurrection();
        return;
    }
    if (!KVUIInterface::instance->mInf->isCouldPlayerTurnBasedSkill(-1) || m_isLock) return;
    // Set before any screen opens, so that another click during an offer can't start a second one.
    m_isLock = true;
    // Three outcomes: with m_isNextWave on he strikes without a tip, since hasAll is then false;
    // with the pack owned he is told so and strikes; otherwise the pack is offered and the strike
    // waits until its screen closes.
    const auto offer = [this](int32_t pack, const char* complete) {
        const bool hasAll = !m_isNextWave() && isOwned(pack);
        if (hasAll && *complete) GameHelper::ShowAlertTip(complete);
        m_isNextWave() || hasAll ? Strike() : Offer(pack, {this, &GameRunTurnBased::Strike});
    };
    switch (m_typeBox) {
    case TypeEnemyOneKey::None:
        return;
    case TypeEnemyOneKey::宝箱:
        return Strike();
    case TypeEnemyOneKey::人物:
        return offer(heroPack, "英雄已集齐");
    case TypeEnemyOneKey::宠物:
        return offer(petPack, "宠物已集齐");
    case TypeEnemyOneKey::翅膀:
        return offer(wingPack, "");
    case TypeEnemyOneKey::武器:
        return m_isNextWave() ? Strike() : OfferWeapon();
    case TypeEnemyOneKey::腰带:
        return offer(beltPack, "腰带已集齐");
    }
}

void GameRunTurnBased::OfferWeapon() {
    const auto weapon = m_equipmentConfig();
    // A weapon at its highest level has nothing left to offer, so the strike follows the tip
    // without a pause.
    if (weapon->isGet() && GameHelper::isMaxLevel(*weapon)) {
        GameHelper::ShowAlertTip("武器已满级");
        return Strike();
    }
    const auto mode = weapon->isGet() ? TypeEquipmentSkill::Evolution_Game : TypeEquipmentSkill::None_Game;
    // `closed` carries no result, so the strike comes whether or not anything was bought or
    // evolved.
    pauseFor([&](const CallBack_Void& closed) { UIEquipmentSkill::Show(weapon, mode, closed); },
             {this, &GameRunTurnBased::Strike});
}

void GameRunTurnBased::Offer(int32_t packItem, const CallBack_Void& then) {
    const auto pack = std::ranges::find(packs, packItem, &Pack::item);
    // Capturing by reference is enough for the outer lambda, which pauseFor calls before it
    // returns. The inner one copies `closed`, as the pack's screen calls it later. Its bool is
    // dropped, so `then` runs whatever the player chose.
    pauseFor([&](const CallBack_Void& closed) { pack->open([closed](bool) { closed(); }); }, then);
}

void GameRunTurnBased::ShowRandomPackage() {
    // With the probability at 0.05, a draw of 0.03 goes on to an offer and a draw of 0.4 ends
    // here.
    if (!m_isPackageRandom() || engine::random::range(0.0f, 1.0f) > m_probabilityShowRandomPackage()) return;
    std::vector<int32_t> missing;
    for (const Pack& pack : packs)
        if (!isOwned(pack.item)) missing.push_back(pack.item);
    if (!missing.empty()) Offer(engine::random::pick(missing), {});
}

// ---------------------------------------------------------------- to go on

bool GameRunTurnBased::isResurrection() const {
    // The object's own active flag is the state of the offer: ShowResurrection sets it,
    // OnResurrection and CountDown clear it.
    return m_objectResurrection && m_objectResurrection->activeSelf();
}

void GameRunTurnBased::ShowResurrection(const CallBack_Void& callback) {
    m_callbackResurrection = callback;
    m_objectResurrection->setActive(true);
    m_isLockResurrection = false;
    RefreshButtonSkill(true);
    m_modelResurrection->init(GameRunUI::instance->m_roleAttr()->Iitem(), false, 0, true);
    // Must be set before the routine starts, since CountDown shows this number at once.
    m_Itime = 10;
    RefreshResurrectionButton();
    // A countdown left from an earlier offer would take seconds from the same m_Itime and make the
    // clock run twice as fast.
    stopRoutines("CountDown");
    startRoutine(CountDown(), "CountDown");
}

// A free return comes before one by VIP, and that before a paid one; the VIP allowance isn't even
// asked about while a free return is left. The price is filled in for all three, and isPaid tells
// the button whether it applies.
void GameRunTurnBased::RefreshResurrectionButton() {
    const bool isFree = KVUIInterface::instance->CanFreeResurrect();
    const bool isOfVip = !isFree && DataController::vipcanTodayResurrec();
    const auto price = std::make_shared<PayConfigItem>();
    price->priceInDiamond = KVUIInterface::instance->getResurrectCost();
    price->buyInFragmentId = -1;
    m_buttonRessrution->m_stringFreeUnlock = m_stringContinueFree;
    m_buttonRessrution->m_stringFreeUpgrade = m_stringContinueVIP;
    const std::string& label = isFree    ? m_stringContinueFree
                               : isOfVip ? m_stringContinueVIP
                                         : m_stringContinue;
    const TypeButtonPay kind = isFree    ? TypeButtonPay::Unlock
                               : isOfVip ? TypeButtonPay::Upgrade
                                         : TypeButtonPay::None;
    const bool isPaid = !isFree && !isOfVip;
    m_buttonRessrution->init(
        price, [isPaid] { return isPaid; }, label, label, kind, 0);
}

void GameRunTurnBased::OnResurrection() {
    m_objectResurrection->setActive(false);
    // ShowResurrection switched the one-key objects on whatever the enemy was, so the choice is
    // made again from m_typeBox.
    RefreshButtonSkill(m_typeBox != TypeEnemyOneKey::None);
    stopRoutines("CountDown");
}

Routine GameRunTurnBased::CountDown() {
    m_textResurrectionTime->text = engine::str(m_Itime);
    while (true) {
        co_await engine::seconds(1);
        // A locked second isn't counted: with 7 on the clock, it still shows 7 until the lock is
        // lifted.
        if (m_isLockResurrection) continue;
        // From 10 the text runs down to 1; the tenth counted second brings 0 and leaves the loop
        // without showing it.
        if (--m_Itime < 1) break;
        m_textResurrectionTime->text = engine::str(m_Itime);
    }
    // Time is up, so the way back is dropped before the lost result is shown.
    m_callbackResurrection = {};
    m_objectResurrection->setActive(false);
    m_modelResurrection->init(nullptr, false, 0, false);
    GameOverTurnBased::Show(false);
}

}
