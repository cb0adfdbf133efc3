/*
 * Shows how far a failed level got and lets the player go on from there while free tries for that
 * level remain. Show opens the panel and init settles the failure, works out the progress and
 * decides whether the retreat button is in view. Accepting runs from OnClickRetreat through a
 * delayed DealRetreat2, which counts the try, to Retreat; declining runs through OnClickClose to a
 * result screen. m_objectCenter doubles as the state: once it is inactive, a retreat is under way
 * and both clicks are ignored.
 */
#include "game/hud/death/game_retreat_panel.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/arena/screens/game_over_turn_based.h"
#include "game/bosses/fight/boss_system.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_views.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_random.h"
#include "game/run/types.h"
#include "game/server/rank/rank_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/tween/tween.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(GameRetreatPanel, Component,
         FIELDS(m_imageIcon, m_textInfo, m_objectCenter, m_animatorWihter, m_privilegeFreeCount, m_level,
                m_slider, m_buttonRetreat, m_endlessType, m_title, m_stringClose, m_stringFar)
             METHODS(Show, m_privilegeFreeUseCount, setM_privilegeFreeUseCount, init, OnClickRetreat,
                     OnClickClose, OnClose, Retreat, DealRetreat1, DealRetreat2))

namespace {

// Nothing half done counts: neither a short time where the fastest wins, nor a race or chase that was lost.
bool isWonOrLost(const ModelLevelMessage& level) {
    const auto type = static_cast<LevelType>(level.levelType);
    return level.isLessBetter() || type == LevelType::Run || type == LevelType::RunAfter ||
           type == LevelType::BuffPropMatch;
}

// The finish number of a chase is a time.
int32_t wholeOf(const ModelLevelMessage& level) {
    return level.levelType == static_cast<int32_t>(LevelType::CatchNPC) ? level.completeCircle
                                                                        : level.getFinishGameNumber();
}

// In steps, as the delivery's way is measured.
int32_t lengthOfRoad() {
    const Ref<GroundManager> roads = GroundManager::instance;
    const auto steps = roads && roads->mapRandom ? roads->mapRandom->mapIndexTable.size() : 0;
    // Without a road manager, a map or any steps this is 0, and progress then falls back on the
    // distance run plus one. With 10 steps of 30 each it is 300.
    return steps == 0 ? 0 : engine::toInt(roads->distancePerRoad * static_cast<float>(steps));
}

}

void GameRetreatPanel::Show() {
    open();
    MusicManager::KeepMenuBGM();
    MusicManager::SetMenuBGMVolume(0.4f);
    MusicManager::PlayFail();
    instance->init();
}

void GameRetreatPanel::onEnabled() {
    // init passes this on as m_endlessType == 1 when it settles the level, so it has to be set by
    // then.
    m_endlessType = GameDataManager::getVali(G_DataType::Game_Mode);
}

std::shared_ptr<PayConfigItem> GameRetreatPanel::mPrice() {
    // Looked up on first use and kept for later openings.
    if (!_mPrice) _mPrice = PayConfigManager::getPayConfig(101);
    return _mPrice;
}

int32_t GameRetreatPanel::m_privilegeFreeUseCount() const {
    // The key ends in the level, so level 12 is saved under "game_layer_free_privilege_12".
    // m_level must be set before this or the setter is called, and both must build the same key.
    return PlayerUtils::GetInt(engine::str("game_layer_free_privilege_", m_level), 0);
}
void GameRetreatPanel::setM_privilegeFreeUseCount(int32_t value) {
    PlayerUtils::Save(engine::str("game_layer_free_privilege_", m_level), value);
}

// Picks what the bar counts. Endless shooting counts bosses; otherwise the level's own number is
// used while it is short of its goal, so 30 of 100 gives {30, 100, false}. Levels that are won or
// lost as a whole start at 0, whatever was reached. At 100 of 100, or with a goal of 0, the road
// takes over.
GameRetreatPanel::Progress GameRetreatPanel::progress(const ModelLevelMessage& level) {
    if (level.isShootEndless())
        return {GameRunBossUI::s_bossIndex, BossSystem::instance().getRewardCount(), false};
    const bool isWhole = isWonOrLost(level);
    const int32_t point = isWhole ? 0 : engine::toInt(KVUIInterface::instance->mInf->getCurNum()),
                  goal = isWhole ? wholeOf(level) : level.getStartCondition(1);
    if (point < goal) return {point, goal, false};
    // Who has done enough, or has nothing to count, missed only the end of the road.
    const int32_t way = engine::toInt(DynamicData::RunDistance());
    // The goal stays at least one above the distance, so the bar is never full and the goal is not
    // 0. A run of 250 on a road of 200 gives 250 of 251.
    return {way, std::max(way + 1, lengthOfRoad()), true};
}

void GameRetreatPanel::init() {
    m_animatorWihter->object().setActive(false);
    m_objectCenter->setActive(true);
    m_level = GameDataManager::getVali(G_DataType::Game_Level);
    m_privilegeFreeCount = engine::toInt(AdditionManager::instance().CalcPrivilegeResult());

    ModelLevelManager& levels = ModelLevelManager::instance();
    const LevelRow row = levels.getModelLevelMessage();
    // The same rule as in progress: a level that is won or lost as a whole reports 0 points. If
    // there is no row, the current number is taken.
    const int32_t point =
        row && isWonOrLost(*row) ? 0 : engine::toInt(KVUIInterface::instance->mInf->getCurNum());
    const auto failed = levels.challengeFailed(point);
    m_message = levels.gameOverAndGetReward(failed->targetPoint, m_endlessType == 1, false, true);
    const auto& level = *m_message->Full_Message;
    const Progress way = progress(level);
    m_title->text = GameHelper::GetStrByCHS(way.isClose() ? m_stringClose : m_stringFar);
    // The maximum has to be in place before the count starts, because showProgress writes it as
    // the second number of the text.
    m_slider->max = static_cast<float>(way.goal);
    m_slider->setValue(static_cast<float>(way.done));
    const bool isRace = row && row->levelType == static_cast<int32_t>(LevelType::BuffPropMatch);
    m_slider->object().setActive(!isRace);
    GameHelper::SetSpriteCustom(m_imageIcon, way.isRoad ? "flag" : level.iconSpriteName);
    m_buttonRetreat->init(
        mPrice(), [] { return true; }, "立即补充", "", TypeButtonPay::None, 0);
    // With one try allowed the button shows at 0 used and is gone at 1. m_level was set above, so
    // the count belongs to this level.
    m_buttonRetreat->object().setActive(m_privilegeFreeUseCount() < m_privilegeFreeCount);

    constexpr char id[] = "GameRetreatPanel_slider";
    // A count left from an earlier opening would go on writing to m_textInfo. It is paused before
    // the race returns, so that it can't overwrite the place either.
    engine::tween::pause(id);
    if (isRace) return showPlace();
    // The text and the bar climb together from 0 to the number reached; showProgress cuts the
    // value to a whole number for the text only.
    engine::tween::value(0, static_cast<float>(way.done), 2, {this, &GameRetreatPanel::showProgress}).id(id);
}

void GameRetreatPanel::showPlace() {
    const Ref<CharacterManager> race = CharacterManager::instance;
    const int32_t place = race ? race->PlayersPlace() : 0;
    // Without a race or a valid place the text is emptied, so nothing from the last opening
    // remains.
    m_textInfo->text = place > 0 ? engine::format(GameHelper::GetStrByCHS("第{0}名"), place) : "";
}

void GameRetreatPanel::showProgress(float value) {
    m_textInfo->text = engine::str(engine::toInt(value), "/", m_slider->max);
    m_slider->setValue(value);
}

void GameRetreatPanel::OnClickRetreat() {
    // The second test drops further clicks during the flash, so one try can't start two delayed
    // calls.
    if (m_privilegeFreeUseCount() >= m_privilegeFreeCount || !m_objectCenter->activeSelf()) return;
    m_animatorWihter->object().setActive(true);
    m_animatorWihter->playAgain();
    m_objectCenter->setActive(false);
    // The method is called by name, so renaming DealRetreat2 means changing this string and the
    // list in DESCRIBE too.
    callLater("DealRetreat2", 1);
}

// The count is read again here, as time has passed since the click. The use is saved before
// Retreat, so it is already spent when the level goes on.
void GameRetreatPanel::DealRetreat2() {
    close();
    const int32_t used = m_privilegeFreeUseCount();
    if (used >= m_privilegeFreeCount) return;
    setM_privilegeFreeUseCount(used + 1);
    Retreat();
}

void GameRetreatPanel::Retreat() {
    KVUIInterface::instance->mInf->OnClickRetreat();
}
// Unlike DealRetreat2, this neither counts a try nor closes the panel.
void GameRetreatPanel::DealRetreat1() {
    Retreat();
}

void GameRetreatPanel::OnClickClose() {
    if (!m_objectCenter->activeSelf()) return; // the level goes on
    GameRunUI::Hide();
    close();
    // Turn-based levels have their own end screen and return here, so KeepBestsOfRun is reached
    // only for the others.
    if (GameHelper::isTurnBased(ModelLevelManager::instance().CurLevelID()))
        return GameOverTurnBased::Show(false);
    UIGameOver::Show();
    RankManager::KeepBestsOfRun();
}

}
