/*
 * Runs the panel of the VIP levels: it picks one level, offers it for sale or hands out its daily
 * gift, and moves on when that is done. init() chooses the level and stores it in m_message, which
 * the refresh methods, the clicks and the daily mark read. A purchase comes back through onCount()
 * and a gift is handed out by getDailyRewards(); both call init() again, so the choice is made in
 * one place.
 */
#include "game/economy/packs/ui_vip.h"

#include "game/app/data_controller.h"
#include "game/app/types.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/levels/rewards/reward_cells.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/when_closed.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/animation/animator.h"
#include "engine/base/describe.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/pointer.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIVIP, AutoFitLanguage,
         FIELDS(m_stringUnlock, m_stringUnlocked, m_stringGet, m_model, m_modelMech, m_buttonUnlock,
                m_listReward, m_listTextDescription, m_listAnimation, conner, VideoGetRewardBtn,
                collectedLabel, company, title, gifts) FIELD_AS("m_message", m_message, engine::NotStored)
             METHODS(Show, init, Refresh, RefreshModel, RefreshReward, RefreshButton, RefreshAimation,
                     onCount, OnClickButtonUnlock, OnClickUnlockCheck, OnclickVideoGetReward, OnClickVIP,
                     OnClose, OpenedByName, getDailyRewards, DailyCollectTime, setDailyCollectTime, m_isGet))

static void next() {
    UIVIP::Show(-1, -1, {});
}
static const PackPanels::Entry panel(static_cast<int32_t>(ItemID::VIP), next);
static const DeveloperScreens::Entry vipScreen(UIVIP::c_name, next);

namespace {

constexpr int32_t mech = 1603, pilot = 103;
constexpr int32_t dailyVideos = 3, diamonds = 1, diamondsOfVideo = 20;
constexpr int32_t placeOfDailyVideo = -23, placeOfClosing = 12;
constexpr auto page = static_cast<int32_t>(LogPageId::VIP特权界面);

// Finds the player's record by the item's tag. Other tags give null, and RefreshModel() then shows
// the item by its number alone.
std::shared_ptr<IPayData> recordOf(const Item& item) {
    if (item.tag == "role") return RoleManager::instance().getRoleAttr(item.itemId);
    if (item.tag == "equipment") return EquipmentManage::instance().getEquipmentByItemID(item.itemId);
    if (item.tag == "pet") return PetManager::instance().getPetAttributeByItemID(item.itemId);
    return nullptr;
}

}

void UIVIP::Show(int32_t level, int32_t, const CallBack_Void& callback) {
    const CallBack_Void closed = whenClosed<UIVIP>(&UIVIP::m_callback, callback);
    openOnTop(500);
    instance->init(level, closed);
    MusicManager::PlayAudioNew("UIVIP", true);
}

void UIVIP::onEnabled() {
    GameHelper::addListenerCount({this, &UIVIP::onCount});
}
void UIVIP::onDisabled() {
    GameHelper::removeListenerCount({this, &UIVIP::onCount});
}

// ---------------------------------------------------------------- what is shown

// The first level with something to do, else the last.
void UIVIP::init(int32_t, const CallBack_Void& callback) {
    m_callback = callback;
    // Cleared first, so that an empty list of levels can be told below and no old level lingers.
    m_message = nullptr;
    for (const auto& record : VIPManager::instance().IData()) {
        // Set before the test, because m_isGet() asks about m_message. With the first level owned
        // and collected, the second owned but not collected and the third not bought, the loop
        // stops at the second; if all are done, it ends on the last.
        m_message = std::static_pointer_cast<VipMessage>(record);
        if (!m_message->isGet() || !m_isGet()) break;
    }
    if (!m_message) return VideoGetRewardBtn->setActive(false); // there are no levels
    engine::pointers::forgetClick();
    Refresh(true);
    MusicManager::PlaySpecialRight();
}

void UIVIP::Refresh(bool isAnimation) {
    if (title) title->text = GameHelper::GetStrByCHS(m_message->Iitem()->name);
    RefreshModel();
    RefreshReward();
    // RefreshCollected() reads whether the video button is on, so this must come before it.
    RefreshButton();
    RefreshAimation(isAnimation);
    RefreshCollected();
}

void UIVIP::RefreshModel() {
    const std::shared_ptr<Item> bound = ItemManager::instance->GetItem(m_message->bindItemId);
    if (const auto record = recordOf(*bound)) {
        // Shows the higher of the player's level and the bound one: own 3 and bound 10 give 10,
        // own 15 gives 15.
        const int32_t level = std::max(GameHelper::getLevel(*record), m_message->bindItemLevel);
        m_model->init(record->Iitem(), false, GameHelper::getRebornCount(*record, level), true);
    } else {
        m_model->init(m_message->bindItemId, false, false, -1);
    }
    m_model->SetParticalSystem(2);
    m_modelMech->init(mech, false, false, pilot);
    stopRoutines("PlayShapsAni");
    startRoutine(PlayShapsAni(), "PlayShapsAni");
}

Routine UIVIP::PlayShapsAni() {
    // The robot's model is looked up after two frames, and without one nothing plays.
    co_await engine::endOfFrame();
    co_await engine::endOfFrame();
    const Ref<SceneObject> robot = m_modelMech->getModel();
    if (const auto animator = robot ? robot->getBelow<engine::Animator>(true) : nullptr)
        animator->play("VipShowAni");
}

void UIVIP::RefreshReward() {
    const auto bonus = AdditionManager::instance().GetAddition(m_message->additionId);
    // Privileges are parted by |, and the texts within one by a semicolon. So "a;b|c" fills two
    // cells, the first with a and b, the second with c and an empty text. Privileges beyond the
    // cells are dropped, and the description keys count from 1.
    const std::vector<std::string> privileges = engine::split(bonus->desc, "|");
    for (size_t i = 0; i < privileges.size() && i < m_listReward.size(); ++i) {
        const std::vector<std::string> parts = engine::split(privileges[i], ";");
        m_listReward[i]->init(parts.at(0), parts.size() > 1 ? parts[1] : "", false, "");
        if (i < m_listTextDescription.size())
            m_listTextDescription[i]->text = GameHelper::GetStrByKey(engine::str("KeyVipDesc", i + 1));
    }
    showRewards(gifts, m_message->getRewards(), 0);
}

void UIVIP::RefreshButton() {
    // Not owned: the button sells the level, and the videos stay away. Owned: the same button
    // serves the daily gift, without a pay number.
    if (!m_message->isGet()) {
        VideoGetRewardBtn->setActive(false);
        return m_buttonUnlock->init(
            m_message->getPayConfigIDUnlock(), [] { return true; }, m_stringUnlock, "", TypeButtonPay::Unlock,
            0);
    }
    // Extra videos come after today's gift and up to three: with 2 watched the button is on, with
    // 3 it is off.
    VideoGetRewardBtn->setActive(m_isGet() && DailyCollectTime() < dailyVideos);
    m_buttonUnlock->init(-1, {this, &UIVIP::m_isGet}, m_stringUnlocked, m_stringGet, TypeButtonPay::None, 0);
    if (conner) conner->setActive(true);
}

void UIVIP::RefreshCollected() {
    if (collectedLabel) collectedLabel->setActive(m_message->isGet() && !VideoGetRewardBtn->activeSelf());
    if (!company) return;
    company->object().setActive(!m_message->isGet());
    const Item& bound = *ItemManager::instance->GetItem(m_message->bindItemId);
    company->text = engine::format(GameHelper::GetStrByKey("KeyVIPCompany"),
                                   GameHelper::GetStrByCHS(GameHelper::splitByIndex(bound.name, 0, '|')));
}

void UIVIP::RefreshAimation(bool isAnimation) {
    if (isAnimation)
        for (const Ref<engine::TweenAnimation>& tween : m_listAnimation) tween->restart();
}

// ---------------------------------------------------------------- what the player does

void UIVIP::OnClickUnlockCheck() {
    if (PackageConfigUI::s_isBigButton()) OnClickButtonUnlock();
}

void UIVIP::OnClickButtonUnlock() {
    if (!m_message) return;
    // An owned level leads to a tip or to its gift; the purchase below is for a level not yet
    // owned.
    if (m_message->isGet())
        return m_isGet() ? UIManager::instance->showAlertTip(GameHelper::GetStrByKey("KeyVIPTips"))
                         : getDailyRewards(0);
    const int32_t card = m_message->itemID;
    // The name goes to the log alone: 803 and 805 are told apart, any other card counts as VIP3.
    GameHelper::sendLogButton("VIP界面", "购买", card == 803 ? "VIP1" : card == 805 ? "VIP2" : "VIP3");
    GameHelper::dealPay(m_message, DealReason::Unlock, {}, static_cast<int32_t>(PayPosCustom::AUTO),
                        static_cast<int32_t>(LogPageId::None));
}

void UIVIP::getDailyRewards(float f) {
    const auto saved = engine::preferences().group();
    std::string message = engine::format(GameHelper::GetStrByKey("KeyDailyLogin1"), "");
    for (const std::shared_ptr<Item>& gift : m_message->getRewards()) {
        // Without a DataController the log is skipped, but the gift is added all the same.
        if (const Ref<DataController> data = DataController::instance)
            data->SendGainLog(gift->itemId, gift->Count(), page, DataController::LevelId());
        ItemManager::instance->AddItem(gift->itemId, gift->Count());
        message += engine::str(GameHelper::GetStrByCHS(gift->name), "X", gift->Count(), "\n");
    }
    // The mark must be set before init(), which reads it to find the next level and also replaces
    // m_message. The other way round, the level just collected would be chosen again.
    setm_isGet(true);
    init(-1, m_callback);
    startRoutine(tell(message, f));
}

// The text is taken by value, as the routine can outlive the caller's local string.
Routine UIVIP::tell(std::string message, float seconds) {
    if (seconds > 0) co_await engine::seconds(seconds);
    GameHelper::ShowAlertTip(message);
}

void UIVIP::OnclickVideoGetReward() {
    const auto watched = [this](bool isWatched) {
        // A video not watched to the end of its conditions adds nothing, but the buttons are
        // redrawn either way.
        if (isWatched) setDailyCollectTime(DailyCollectTime() + 1);
        RefreshButton();
        RefreshCollected();
    };
    UniversalVideoManager::PlayVideo(placeOfDailyVideo, diamonds, diamondsOfVideo, {this, watched});
    if (const Ref<DataController> data = DataController::instance)
        data->SendBtnClickLog(page, static_cast<int32_t>(LogBtnID::特权额外领取按钮));
}

// The card has come: on to the next level.
void UIVIP::onCount(int32_t itemId) {
    // Other items are ignored; a change in the count of this level's own card is what sets off the
    // new choice.
    if (m_message && itemId == m_message->itemID) init(-1, m_callback);
}

void UIVIP::OnClose() {
    // Half of the time: 50 of the 100 values from 0 to 99 are at most 49.
    if (engine::random::range(0, 100) <= 49) UniversalVideoManager::PlayVideo(placeOfClosing, 0, 20);
    close();
    m_model->init(nullptr, false, 0, true);
    PackagePushManage::resetPayPos();
    // Taken out of the field before it is called, so that a callback which opens the panel again
    // can store a new one.
    const CallBack_Void closed = std::exchange(m_callback, {});
    closed();
}

// ---------------------------------------------------------------- what is saved

int32_t UIVIP::DailyCollectTime() {
    return PlayerUtils::GetInt("VIPDailyCollectTime", 0);
}
void UIVIP::setDailyCollectTime(int32_t count) {
    PlayerUtils::Save("VIPDailyCollectTime", count);
}

bool UIVIP::m_isGet() const {
    // Needs a chosen level, since the day's mark is kept by the card's number.
    return VIPManager::isTodayHasCollected(m_message->itemID);
}
void UIVIP::setm_isGet(bool) {
    VIPManager::setTodayHasCollected(m_message->itemID, true);
}

}
