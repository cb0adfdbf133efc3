/*
 * Shows the fishing display and settles what a shot costs and does. FishPool asks it for the
 * price, number, spread and speed of nets, and tells it when gold or a frenzy starts and stops.
 * Whether shots are free is read from which objects are active, so the look and the rule can't be
 * changed apart. Show sets everything back through init before it refreshes the texts, so anything
 * still going on has to be switched on again afterwards.
 */
#include "game/modes/fishing/game_run_fish_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/core_events.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/fishing/fish_manager.h"
#include "game/modes/fishing/fish_pool.h"
#include "game/modes/fishing/ui_fish_game_introdution.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/show.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(GameRunFishUI, Component,
         FIELDS(m_animatorFishFinish, m_objectNet, m_transformParent, m_objectCoins, m_vec3RangeCoins,
                m_coinsJumpPower, m_coinsJumpNumJumpsMin, m_coinsJumpNumjumpsMax, m_coinsJumpDuration,
                m_coinMoveDurationMin, m_coinMoveDurationMax, m_coinMoveDelay, m_coinSizeMin, m_coinSizeMax,
                m_textCoins, m_textLevel, m_animatorCrazy, m_FFirstTime, m_animatorShip, m_FDurationUpgrade,
                m_FLoopUpgrade, m_objectEndless, m_textEndless, m_objectDrop, m_textDrop,
                m_objectGoldFish) FIELDS(m_currentLevel, m_isShowEnough, m_isShowUpgrade, m_isDrop)
             METHODS(Show, Hide, init, Refresh, RefreshCoins, RefreshLevel, m_isFirstTime, setM_isFirstTime,
                     game_isEnableShoot, showCoinNotEnough, game_fishCrazyStart, game_fishCrazyStop,
                     game_showUpgradeTips, ShowNumberFlying, ShowTime, isFree, game_getShipLevel,
                     game_getShipID, game_getBullectCrazyTime, game_getBulletSpeed, game_getBulletNumber,
                     game_getBulletAngles, game_getBulletCoins, game_getBulletType, game_getBulletEffect,
                     game_getBulletInterval, OnClickShip, OnClickNext, OnClickPrevious, PlayShipUpgradeButton,
                     HideObject, setUpgradeShow, hideUpgrade, callback_firstTime)
                 OVERLOAD(game_catchFish, bool(int32_t, float, float, float, int32_t, bool))
                     OVERLOAD(game_catchFish, bool(int32_t, int32_t, bool)))

namespace {

constexpr char firstKey[] = "game_run_fish_ui_first_time";

// Parts may be unset; here, in play and at the texts that simply shows nothing.
void hide(const Ref<engine::TweenAnimation>& part) {
    if (part) part->object().setActive(false);
}
void play(const Ref<engine::TweenAnimation>& part) {
    if (!part) return;
    // Active first, as hide may have switched the object off.
    part->object().setActive(true);
    part->restart();
}

}

// ---------------------------------------------------------------- up and away

void GameRunFishUI::Show() {
    init();
    Refresh();
}

void GameRunFishUI::Hide() {
    object().setActive(false);
    if (GameRunUI::instance && GameRunUI::instance->m_propUI) GameRunUI::instance->m_propUI->Hide();
}

// Runs for a new round and also when a round goes on after the question, so it must leave the
// coins alone.
void GameRunFishUI::init() {
    show(m_objectGoldFish, false);
    if (GameRunUI::instance && GameRunUI::instance->m_propUI) GameRunUI::instance->m_propUI->ShowFolded();
    m_isShowUpgrade = true;
    hide(m_animatorShip);
    hide(m_animatorFishFinish);
    // The clock is only for timed runs; its text is emptied so no old time shows before the first
    // ShowTime.
    show(m_objectEndless, FishPool::isTimed());
    if (m_textEndless) m_textEndless->text.clear();
    show(m_objectDrop, false);
    // Armed again for the last ten seconds, see ShowTime.
    m_isDrop = true;
    object().setActive(true);
    // Lets showCoinNotEnough play its animation once more.
    m_isShowEnough = true;
    hide(m_animatorCrazy);
    initAdditionCount();
    // Show may come again before the delay is over; without this the introduction would be queued
    // twice.
    cancelCalls("callback_firstTime");
    if (FishPool::isTimed() && m_isFirstTime()) callLater("callback_firstTime", m_FFirstTime);
}

void GameRunFishUI::onEnabled() {
    GameEventDispatcher::addListener(G_CollectionCoinEvent::Tag,
                                     {this, &GameRunFishUI::OnCollectionCoinEvent});
    GameEventDispatcher::addListener(ItemUpgradeEvent::ITEM_UPGRADE_EVENT_TAG,
                                     {this, &GameRunFishUI::OnItemUpgradeEvent});
}

void GameRunFishUI::onDisabled() {
    GameEventDispatcher::removeListener(G_CollectionCoinEvent::Tag,
                                        {this, &GameRunFishUI::OnCollectionCoinEvent});
    GameEventDispatcher::removeListener(ItemUpgradeEvent::ITEM_UPGRADE_EVENT_TAG,
                                        {this, &GameRunFishUI::OnItemUpgradeEvent});
    // Keeps the introduction from opening after the display has gone.
    cancelCalls("callback_firstTime");
}

void GameRunFishUI::OnCollectionCoinEvent(const engine::Value&, const GameEvent&) {
    // Each change of coins that sends this event lands here, so shots and catches needn't refresh
    // the text themselves.
    RefreshCoins();
}

void GameRunFishUI::Refresh() {
    RefreshCoins();
    RefreshLevel();
}
void GameRunFishUI::RefreshCoins() {
    if (m_textCoins) m_textCoins->text = engine::str(GameDataManager::getVali(G_DataType::Coin_Collection));
}
void GameRunFishUI::RefreshLevel() {
    // Shows at least 1, even if the price is 0.
    if (m_textLevel) m_textLevel->text = engine::str(std::max(1, game_getBulletCoins()));
}

// ---------------------------------------------------------------- its introduction

bool GameRunFishUI::m_isFirstTime() {
    // A missing entry reads as 0 and so as the first time; 1 is stored once the introduction is
    // done.
    return PlayerUtils::GetInt(firstKey, 0) == 0;
}
void GameRunFishUI::setM_isFirstTime(bool isFirst) {
    PlayerUtils::Save(firstKey, isFirst ? 0 : 1);
}

void GameRunFishUI::callback_firstTime() {
    // Shown only if the game could be paused, because callback_introduced resumes it.
    if (KVUIInterface::instance->PauseGame())
        UIFishGameIntrodution::Show({this, &GameRunFishUI::callback_introduced});
}

void GameRunFishUI::callback_introduced() {
    KVUIInterface::instance->ResumeGame(false);
    // Saved only here, so an introduction that was never finished comes again next time.
    setM_isFirstTime(false);
}

// ---------------------------------------------------------------- the ship

void GameRunFishUI::initAdditionCount() {
    // Only level 1 gets an entry, worked out afresh at each Show, so bonuses gained in between
    // count from then on.
    _additionCount[1] = AdditionManager::instance().CalcAdditionCount();
}

const AdditionCount& GameRunFishUI::m_additionCount() const {
    // Stands in for a level without an entry, so the getters needn't check. Static, because a
    // reference to it is returned.
    static const AdditionCount none;
    const auto found = _additionCount.find(m_currentLevel);
    return found == _additionCount.end() ? none : found->second;
}

int32_t GameRunFishUI::game_getBulletSpeed() const {
    return engine::toInt(m_additionCount().bulletSpeeds);
}
int32_t GameRunFishUI::game_getBulletNumber() const {
    return engine::toInt(m_additionCount().bulletNumbers);
}
int32_t GameRunFishUI::game_getBulletAngles() const {
    return engine::toInt(m_additionCount().bulletAngles);
}
int32_t GameRunFishUI::game_getCoinNumberShow(const FishConfig& fish) const {
    return fish.getCoinNumberShowByLevel(m_currentLevel);
}
int32_t GameRunFishUI::game_getcoinNumber(const FishConfig& fish) const {
    return fish.getCoinNumberByLevel(m_currentLevel);
}

void GameRunFishUI::OnClickShip() {
    TobrinLog::Log("OnClickShip");
}

void GameRunFishUI::PlayShipUpgradeButton() {
    MusicManager::PlayShipUpgrade();
}

void GameRunFishUI::HideObject(Ref<SceneObject> shown) {
    show(shown, false);
}

void GameRunFishUI::hideUpgrade() {
    hide(m_animatorShip);
}

// ---------------------------------------------------------------- shots

bool GameRunFishUI::isFree() const {
    // Either look is enough. Hiding both makes shots cost coins again at once, whatever FishPool's
    // clocks say.
    return (m_animatorCrazy && m_animatorCrazy->object().activeSelf()) ||
           (m_objectGoldFish && m_objectGoldFish->activeSelf());
}

// Asks and pays in one step: true means the price is already gone, unless shots are free. With a
// price of 10, 10 coins pass and leave 0, while 7 are refused and stay 7.
bool GameRunFishUI::game_isEnableShoot() {
    if (isFree()) return true;
    const int32_t price = game_getBulletCoins();
    if (GameDataManager::getVali(G_DataType::Coin_Collection) < price) {
        showCoinNotEnough();
        return false;
    }
    GameDataManager::addVal(G_DataType::Coin_Collection, -price);
    return true;
}

void GameRunFishUI::showCoinNotEnough() {
    // Plays once until the next init, however often a shot is refused.
    if (!m_isShowEnough) return;
    m_isShowEnough = false;
    callback_gameOver();
}

void GameRunFishUI::callback_gameOver() {
    play(m_animatorFishFinish);
}

void GameRunFishUI::game_fishCrazyStart() {
    play(m_animatorCrazy);
}
void GameRunFishUI::game_fishCrazyStop() {
    hide(m_animatorCrazy);
}

void GameRunFishUI::game_showUpgradeTips(bool isShow) {
    show(m_objectGoldFish, isShow);
    // Keeps RefreshUpgrade from using the ship while gold has it.
    m_isShowUpgrade = !isShow;
    if (!isShow) {
        // Takes the frenzy look away too, so a frenzy can't outlast gold; FishPool sets its own
        // clock to 0 at the same moment.
        hide(m_animatorCrazy);
        hide(m_animatorShip);
        return;
    }
    // Gold shows the frenzy as well, so one call is enough for both looks.
    play(m_animatorCrazy);
    play(m_animatorShip);
    MusicManager::PlayShipUpgrade();
}

// Only the amount is used, to decide on the ship's hint; the place of the fish has no effect here.
void GameRunFishUI::ShowNumberFlying(int32_t amount, Vector3) {
    RefreshUpgrade(amount);
}

// The more a fish was worth, the likelier the ship says what a better one would bring.
void GameRunFishUI::RefreshUpgrade(int32_t amount) {
    // Less than 5 never brings the hint, nor does anything while an earlier hint or gold holds the
    // flag down.
    if (!m_isShowUpgrade || amount < 5) return;
    const float chance = amount >= 200   ? 0.8f
                         : amount >= 100 ? 0.75f
                         : amount >= 50  ? 0.6f
                         : amount >= 20  ? 0.5f
                                         : 0.3f;
    // 60 coins have a chance of 0.6, so a draw of 0.59 goes on and 0.6 stops here.
    if (engine::random::value() >= chance) return;
    // Taken down before the calls are queued, so the next catch can't queue a second pair.
    m_isShowUpgrade = false;
    callLater("setUpgradeShow", m_FLoopUpgrade);
    // Two separate delays: one for the next hint to be allowed, the other for this one to
    // disappear.
    callLater("hideUpgrade", m_FDurationUpgrade);
    play(m_animatorShip);
    MusicManager::PlayShipUpgrade();
}

void GameRunFishUI::ShowTime(float seconds) {
    const std::string left = engine::str(engine::toInt(seconds), GameHelper::GetStrByCHS("秒"));
    if (m_textEndless) m_textEndless->text = left;
    if (m_textDrop) m_textDrop->text = left;
    // Switches the drop on once, at the first call with 10 seconds or less; the flag stays down
    // until init, so later calls only change its text.
    if (seconds <= 10 && m_isDrop) {
        m_isDrop = false;
        show(m_objectDrop, true);
    }
    // Also ends the drop when time is up, as FishPool passes a time that stops at exactly 0.
    if (seconds <= 0) show(m_objectDrop, false);
}

}
