/*
 * Runs the button of a reward that comes back: it shows the wait, lights up when the moment has
 * come, and gives the items. The manager holds the stage and the moment; init fetches them by
 * version, and Refresh passes them to the timer, the button's colour and the cells. The timer then
 * drives Tick and Finish. Collecting makes the manager move to the next stage and call its
 * listeners, which brings an enabled button back to init. The remaining click handlers open packs.
 */
#include "game/tasks/timed/reward_time_item_button.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/packs/ui_package_companion.h"
#include "game/economy/packs/ui_package_pet.h"
#include "game/levels/rewards/model_level_reward.h"
#include "game/levels/rewards/reward_cells.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/timed/reward_time_item.h"
#include "game/tasks/timed/reward_time_manager.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_feast.h"
#include "game/ui/widgets/reward_item_ui.h"
#include "game/ui/widgets/ui_timer.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"
#include "engine/ui/graphic.h"

namespace game {

DESCRIBE(RewardTimeItemButton, Component,
         FIELDS(m_timer, m_slider, m_version, m_listReward, m_vec3Start, m_FoffsetX, m_rewardButton,
                m_objectAnimation, m_animation, m_listNotShow, m_tweenAnimation, m_isNotShow, m_payPos)
             METHODS(calback_init, Refresh, RefreshTime, RefreshNotShow, RefreshRewardButton, RefreshReward,
                     m_isGet, OnClickGetReward, OnClickPackageCompanion, OnClickPackageRole,
                     OnClickPackagePet, OnClickActivity)
                 FIELD_AS("m_rewardTimeItem", m_rewardTimeItem, engine::NotStored) RECORDS(init))

static constexpr int32_t petPack = 122;

void RewardTimeItemButton::onWake() {
    if (!m_listReward.empty()) m_vec3Start = m_listReward[0]->object().localPosition();
    if (m_objectAnimation)
        for (const auto& animation : m_objectAnimation->getAllBelow<engine::TweenAnimation>(true))
            m_animation.emplace_back(animation);
}

void RewardTimeItemButton::onEnabled() {
    // Listens only while enabled; onDisabled removes an equal callback, so the two must name the
    // same method.
    RewardTimeManager::instance().addListener({this, &RewardTimeItemButton::calback_init});
    init({});
}

void RewardTimeItemButton::onDisabled() {
    RewardTimeManager::instance().removeListener({this, &RewardTimeItemButton::calback_init});
}

void RewardTimeItemButton::init(const std::shared_ptr<RewardTimeItem>& stage) {
    // A given stage also changes the version, so later calls without one stay with that reward.
    if (stage) m_version = stage->version;
    m_rewardTimeItem = stage ? stage : RewardTimeManager::instance().getRewardTimeItemByVersion(m_version);
    // Hidden directly, not through RefreshNotShow, which would return at once if the flag were
    // already false while the objects were still visible. The flag is then set to match.
    for (const Ref<SceneObject>& object : m_listNotShow) show(object, false);
    m_isNotShow = false;
    if (m_tweenAnimation) m_tweenAnimation->restart();
    // A version without stages in the table leaves nothing to show, and Refresh would read the
    // missing stage.
    if (m_rewardTimeItem) Refresh();
}

void RewardTimeItemButton::Refresh() {
    RefreshTime();
    RefreshRewardButton();
    RefreshReward();
}

// ---------------------------------------------------------------- the wait

void RewardTimeItemButton::RefreshTime() {
    m_timer->object().setActive(true);
    // Puts back what Finish set in motion, so that a new wait doesn't look ready.
    for (const auto& animation : m_animation) animation->rewind();
    RefreshNotShow(false);
    m_timer->init({this, &RewardTimeItemButton::Finish}, {this, &RewardTimeItemButton::Tick},
                  RewardTimeManager::instance().getDateTimeByVersion(m_version), TypeTimer::Minuts_Seconds,
                  true);
}

void RewardTimeItemButton::Tick(int32_t left) {
    if (m_slider) {
        // The slider fills as time passes: a stage of 60 seconds with 45 left stands at 15 of 60.
        // The maximum is set on each tick because stages may differ in length.
        m_slider->max = static_cast<float>(m_rewardTimeItem->time);
        m_slider->setValue(static_cast<float>(m_rewardTimeItem->time - left));
    }
    if (left <= 0) m_timer->RefreshTime("");
    RefreshNotShow(left <= 0);
}

void RewardTimeItemButton::Finish() {
    Tick(0); // it may have come while nobody looked
    RefreshRewardButton();
    // The first animation speaks for all: if it is playing, none is started over.
    if (m_animation.empty() || m_animation[0]->onPlay) return;
    for (const auto& animation : m_animation) animation->restart();
}

void RewardTimeItemButton::RefreshNotShow(bool isShown) {
    // Tick calls this each time, so the objects are touched only when the state changes.
    if (isShown == m_isNotShow) return;
    m_isNotShow = isShown;
    for (const Ref<SceneObject>& object : m_listNotShow) show(object, isShown);
}

// ---------------------------------------------------------------- the reward

bool RewardTimeItemButton::m_isGet() const {
    // Asks the clock and not the timer's display, so a click is judged by the moment itself. At
    // exactly that moment the answer is already yes.
    return m_rewardTimeItem &&
           engine::DateTime::now() >= RewardTimeManager::instance().getDateTimeByVersion(m_version);
}

void RewardTimeItemButton::RefreshRewardButton() {
    if (!m_rewardButton) return;
    const Color color = m_isGet() ? Color::white() : Color(0.5f, 0.5f, 0.5f, 1);
    for (const auto& graphic : m_rewardButton->getAllBelow<engine::Graphic>(true)) graphic->color = color;
}

void RewardTimeItemButton::RefreshReward() {
    showRewards(m_listReward, m_rewardTimeItem->rewardItems(), m_FoffsetX);
}

void RewardTimeItemButton::OnClickGetReward() {
    if (!m_isGet()) return GameHelper::ShowAlertTip("时间未到,暂时无法领取!");
    // Held to the end, so that adding the items and moving to the next stage fall into one group
    // of saved values.
    const auto saved = engine::preferences().group();
    // A copy, which stays whole although the last call here leads back to init and replaces
    // m_rewardTimeItem.
    const auto items = m_rewardTimeItem->rewardItems();
    std::string tip = GameHelper::GetStrByCHS("恭喜您获得:");
    for (const auto& item : items) {
        ItemManager::instance->AddItem(item->itemId, item->Count());
        tip += engine::str(GameHelper::GetStrByCHS(stageName(*item)), "X", item->Count(), "\n");
    }
    GameHelper::ShowAlertTipStright(tip);
    MusicManager::PlayGetReward();
    RewardFeast::Show(items);
    // Comes last because it changes the present stage. It also sets the next moment, so another
    // click has to wait again if the new stage takes any time.
    RewardTimeManager::instance().AddRewardTimeItemByVersion(m_version);
}

// ---------------------------------------------------------------- packs beside it

void RewardTimeItemButton::OnClickPackageCompanion() {
    // With a count of 12 the pack is opened for level 13 and that level's reward.
    const int32_t level = ItemManager::instance->GetItem(ItemID::GameLevel)->Count() + 1; // the next to play
    UIPackageCompanion::Show(m_payPos, m_rewardTimeItem,
                             ModelLevelRewardManage::instance().getRewardByLevel(level), level);
}

void RewardTimeItemButton::OnClickPackageRole() {
    UIPackageRole::Show();
}

void RewardTimeItemButton::OnClickPackagePet() {
    UIPackagePet::Show();
}

void RewardTimeItemButton::OnClickActivity() {
    const auto isOpen = [](int32_t itemID) {
        // A pack is open if it is found and not yet bought or otherwise had.
        const auto pack = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), itemID);
        return pack && !pack->isGet();
    };
    bool companions = isOpen(UIPackageCompanion::c_pack), pets = isOpen(petPack);
    // With neither open both are let in again, so that the click still leads to a panel.
    if (!companions && !pets) companions = pets = true;
    const int32_t choice = engine::random::range(0, companions && pets ? 2 : 1);
    // Companions need both an open pack and a choice of 0. If theirs is shut, every choice leads
    // to the pet.
    companions&& choice == 0 ? OnClickPackageCompanion() : OnClickPackagePet();
}

}
