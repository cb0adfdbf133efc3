/*
 * Keeps the on-screen side of turn-based fights. Show resets everything for a run, ShowStart opens
 * a fight with its time limit, enemy health and wave, and the ShowInfo methods then take new
 * values as blows fall. The sliders themselves hold both healths, and the texts and skill effects
 * are derived from them, so a slider has to be set before its refresh. Energy is stored as
 * progress, ten to a point, and changes through SetSlider. OnClickSkill spends it, and
 * addEnemyDieDrop turns what enemies leave into energy, diamonds or coins.
 */
#include "game/arena/battle/game_run_turn_based.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/arena/battle/turn_based_stop.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/run/player/player_control.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/ui_progress_color.h"
#include "game/ui/widgets/ui_text_add.h"

#include "engine/animation/animator.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE_ENUM(GameRunTurnBased::TypeEnemyOneKey, None, 宝箱, 人物, 宠物, 翅膀, 武器, 腰带)
DESCRIBE(GameRunTurnBased, Component,
         FIELDS(m_energyMax, m_sliderProgress, m_progressEnegey, m_textEnergy, m_progressCost, m_lockTime,
                m_flockTime, m_listObjectSkillEffect, m_sliderPlayer, m_sliderEnemy, m_textPlayerBlood,
                m_textFightingPlayer, m_textEnemyBlood, m_textFightingEnemy, m_blood, m_objectHurtEffect,
                m_listObjectShow, m_textTimeStart, m_timeFinal, m_isAnimationTime, m_wave, m_waveMax,
                m_textWave, m_animatorTipsTurnBased, m_animatorSuccess, m_textAdd, m_FcoinAddShowDelay,
                m_FcoinAddShowTime) FIELDS(m_typeBox, m_isLock, m_buttonRessrution, m_listBox, m_listBoxNot,
                                           m_objectResurrection, m_modelResurrection, m_textResurrectionTime,
                                           m_Itime, m_isLockResurrection, m_stringContinueFree,
                                           m_stringContinueVIP, m_stringContinue)
             METHODS(c_blood, Show, Hide, ShowStart, HideStart, ShowInfoPlayer, ShowInfoEnemy,
                     ShowInfoPlayerFighting, RefreshBloodPlayerNumber, RefreshEnemyBlood, SetWave, getWave,
                     m_energy, SetSlider, AddEnergyProgress, RefreshEffect, OnClickSkill, addEnemyDieDrop,
                     ShowCoinAdd, ShowTipsCustom, game_showTips, game_showSuccess, callback_hideTips,
                     callback_hideSuccess, PlayHurtEffect, SetBoxType, RefreshButtonSkill, OnClickOpenBox,
                     ShowRandomPackage, RefreshResurrectionButton, SetUnlockResurrection, OnResurrection,
                     isResurrection, m_isNextWave, m_isPackageRandom, m_probabilityShowRandomPackage,
                     ShowResurrection) FIELD_AS("m_levelMessage", m_levelMessage, engine::NotStored)
                 RECORDS(m_equipmentConfig, m_packageWaistBand))

namespace {

void write(const Ref<engine::Text>& label, const std::string& text) {
    if (label) label->text = text;
}
void play(const Ref<engine::Animator>& banner) {
    if (!banner) return;
    banner->object().setActive(true);
    banner->playAgain();
}
void hide(const Ref<engine::Animator>& banner) {
    if (banner) banner->object().setActive(false);
}
std::string ofMaximum(const engine::Slider& bar) {
    return engine::str(bar.value(), "/", bar.max);
}
// Sets a bar to its top, as for a fighter who has lost nothing yet. The maximum goes first, so the
// value is set against the new range.
void fill(engine::Slider& bar, float value) {
    bar.max = value;
    bar.setValue(value);
}

}

Ref<GameRunTurnBased> GameRunTurnBased::Find() {
    const Ref<GameRunUI> run = GameRunUI::instance;
    return run ? run->object().getBelow<GameRunTurnBased>(true) : nullptr;
}

void GameRunTurnBased::Show() {
    m_levelMessage = ModelLevelManager::instance().getModelLevelMessage();
    object().setActive(true);
    m_objectHurtEffect->setActive(false);
    m_objectResurrection->setActive(false);
    m_textAdd->object().setActive(false);
    m_progressEnegey->SetMaxValue(c_maxProgress);
    m_dictDrop.clear();
    m_flockTime = 0; // the last run's clock
    // A deadline in the past: onFrame then writes 0 and starts no hurry animation until ShowStart
    // sets a real one.
    m_timeFinal = -1;
    SetBoxType(TypeEnemyOneKey::None);
    SetWave(0);
    // The player's bar isn't filled yet. With no energy RefreshEffect settles on the first effect
    // without dividing by the bar's maximum; it runs again at the end, once the health is known.
    SetSlider(0);
    callback_hideTips();
    callback_hideSuccess();
    // The cards of won matches count in the arena.
    const bool isArena = GameHelper::isTurnBasedVS(ModelLevelManager::instance().CurLevelID());
    // A hero's 30 points make 300 health here, and in the arena s_addHP comes on top unscaled.
    m_blood = GameRunUI::instance->GetRoleAttrBlood() * static_cast<float>(c_blood()) +
              static_cast<float>(isArena ? TurnBasedData::s_addHP() : 0);
    fill(*m_sliderPlayer, m_blood);
    RefreshBloodPlayerNumber();
    HideStart();
    constexpr int32_t bareHands = 100;
    ShowInfoPlayerFighting(AdditionManager::instance().CalcAttack() + bareHands +
                           (isArena ? TurnBasedData::s_addAttack() : 0));
    RefreshEffect();
}

void GameRunTurnBased::Hide() {
    // Nothing is reset here; the next Show does that.
    object().setActive(false);
}

// ---------------------------------------------------------------- the fight

void GameRunTurnBased::ShowStart(float f, float blood, int32_t waveMax, TypeEnemyOneKey type, int32_t wave) {
    // SetWave reads this for its text, so it must be set before the call below.
    m_waveMax = waveMax;
    show(m_listObjectShow, true);
    m_timeFinal = DynamicData::RunTime() + f;
    // Puts the clock's text back as it was before the last fight's hurry animation.
    for (engine::TweenAnimation* tween : m_textTimeStart->object().getAll<engine::TweenAnimation>())
        tween->rewind();
    m_isLock = m_isAnimationTime = false;
    SetBoxType(type);
    fill(*m_sliderEnemy, blood);
    RefreshEnemyBlood();
    SetWave(wave);
}

void GameRunTurnBased::HideStart() {
    show(m_listObjectShow, false);
}

void GameRunTurnBased::onFrame() {
    const float left = m_timeFinal - DynamicData::RunTime();
    // Rounded down, so 9.7 seconds show as 9, and a passed deadline shows 0. Nothing else happens
    // at zero; ending the fight isn't done here.
    write(m_textTimeStart, engine::str(left >= 0 ? engine::floorToInt(left) : 0));
    constexpr float hurry = 10;
    // The flag lets the tweens start once, in the first frame with ten seconds or less to go.
    // Without it they would restart every frame and stay at their beginning. ShowStart clears it.
    if (m_isAnimationTime || left < 0 || left > hurry) return;
    m_isAnimationTime = true;
    for (engine::TweenAnimation* tween : m_textTimeStart->object().getAll<engine::TweenAnimation>())
        tween->restart();
}

void GameRunTurnBased::ShowInfoPlayer(float blood) {
    // Both refreshes read the slider, so the new health goes in first.
    m_sliderPlayer->setValue(blood);
    RefreshEffect();
    RefreshBloodPlayerNumber();
}

void GameRunTurnBased::ShowInfoEnemy(float blood, float attack) {
    m_sliderEnemy->setValue(blood);
    write(m_textFightingEnemy, engine::str(attack));
    RefreshEnemyBlood();
}

void GameRunTurnBased::ShowInfoPlayerFighting(int32_t attack) {
    write(m_textFightingPlayer, engine::str(attack));
}

void GameRunTurnBased::RefreshBloodPlayerNumber() {
    write(m_textPlayerBlood, ofMaximum(*m_sliderPlayer));
}

void GameRunTurnBased::RefreshEnemyBlood() {
    write(m_textEnemyBlood, ofMaximum(*m_sliderEnemy));
}

void GameRunTurnBased::SetWave(int32_t wave) {
    m_wave = wave;
    // Wave 0 means no fight yet and leaves the text empty, as does a level without a message.
    // Otherwise the level's own format gets the wave and the number of waves.
    write(m_textWave, wave == 0 || !m_levelMessage
                          ? std::string()
                          : engine::format(GameHelper::GetStrByCHS(m_levelMessage->Unit), wave, m_waveMax));
}

// ---------------------------------------------------------------- energy and skills

void GameRunTurnBased::SetSlider(int32_t num) {
    // Progress 37 is 3 whole points, since m_energy() drops the rest. No limits are applied here:
    // AddEnergyProgress caps the top, and OnClickSkill refuses what would fall below 0.
    m_sliderProgress = num;
    m_progressEnegey->init(static_cast<float>(num));
    write(m_textEnergy, engine::str(m_energy()));
    RefreshEffect();
}

void GameRunTurnBased::AddEnergyProgress(int32_t addNum) {
    // With m_energyMax 10 and a bar of 10 to the point, the ceiling is 100, so 95 and 8 more stop
    // there. The bar's maximum comes from Show, which must have run before. A negative addNum
    // spends.
    SetSlider(std::min(m_sliderProgress + addNum, m_energyMax * m_progressEnegey->GetMaxValue()));
}

void GameRunTurnBased::RefreshEffect() {
    constexpr float danger = 0.4f;
    // Picks one entry of the list: 0 below a whole point of energy, otherwise 2 at 40% health or
    // less, else 1. With progress 12, 90 of 300 health gives 2 and 200 of 300 gives 1.
    const size_t shown = m_energy() < 1 ? 0 : m_sliderPlayer->value() / m_sliderPlayer->max <= danger ? 2 : 1;
    for (size_t i = 0; i < m_listObjectSkillEffect.size(); ++i)
        m_listObjectSkillEffect[i]->setActive(i == shown);
}

void GameRunTurnBased::OnClickSkill(int32_t id) {
    RefreshEffect();
    UIInterface& run = *KVUIInterface::instance->mInf;
    // A skill the run doesn't allow now, or a tap before the last skill's rest is over, is dropped
    // without a word. There is one m_flockTime, so the rest after one skill holds back the others
    // too.
    if (!run.isCouldPlayerTurnBasedSkill(id) || m_flockTime > DynamicData::RunTime()) return;
    const auto skill = static_cast<size_t>(id);
    // at() throws for an id outside the lists, so m_progressCost and m_lockTime both need an entry
    // for each skill.
    const int32_t cost = m_progressCost.at(skill);
    const float rest = m_lockTime.at(skill);
    // Costs are negative: progress 25 with a cost of -30 would end at -5, so the tip appears and
    // nothing is spent.
    if (m_sliderProgress + cost < 0) return GameHelper::ShowAlertTip("能量不足");
    // Energy and rest are charged after the run has accepted the skill, so a refusal costs the
    // player nothing.
    if (!run.UsePlayerTurnBasedSkill(id)) return;
    m_flockTime = DynamicData::RunTime() + rest;
    AddEnergyProgress(cost);
    ShowRandomPackage();
}

// ---------------------------------------------------------------- what enemies leave

void GameRunTurnBased::addEnemyDieDrop(TypeEnemyTurnBasedDrop type, int32_t count) {
    if (type == TypeEnemyTurnBasedDrop::None || count <= 0) return;
    // The tally goes on from fight to fight and is cleared by Show.
    m_dictDrop[type] += count;
    const auto tell = [count](const char* text) {
        if (TurnBasedStop::instance && TurnBasedStop::instance->isOver) return; // the result says it
        GameHelper::ShowAlertTipStright(engine::format(GameHelper::GetStrByCHS(text), count));
    };
    switch (type) {
    case TypeEnemyTurnBasedDrop::怒气:
        // The count is progress, so 10 of it make one point, and whatever exceeds the ceiling is
        // lost.
        AddEnergyProgress(count);
        return tell("获得{0}能量");
    case TypeEnemyTurnBasedDrop::钻石:
        ItemManager::instance->AddItem(ItemID::Diamond, count);
        return tell("获得{0}钻石");
    // Drops other than energy and diamonds count as coins and get the counting label instead of a
    // tip.
    default:
        GameDataManager::addVal(G_DataType::Coin_Collection, count);
        ShowCoinAdd(count);
    }
}

void GameRunTurnBased::ShowCoinAdd(int32_t number) {
    // A count still running would hide the label in the middle of the new one, so it is stopped
    // first. Start and stop find the routine by the same name.
    stopRoutines("CountCoins");
    m_textAdd->object().setActive(false);
    startRoutine(CountCoins(number), "CountCoins");
}

Routine GameRunTurnBased::CountCoins(int32_t number) {
    co_await engine::seconds(m_FcoinAddShowDelay);
    m_textAdd->object().setActive(true);
    m_textAdd->init(number, ResultType::None, 0);
    co_await engine::seconds(m_FcoinAddShowTime);
    m_textAdd->object().setActive(false);
}

// ---------------------------------------------------------------- short notices

void GameRunTurnBased::ShowTipsCustom(const std::string& text) {
    GameHelper::ShowAlertTip(text);
}
void GameRunTurnBased::game_showTips() {
    play(m_animatorTipsTurnBased);
}
void GameRunTurnBased::game_showSuccess() {
    play(m_animatorSuccess);
}
void GameRunTurnBased::callback_hideTips() {
    hide(m_animatorTipsTurnBased);
}
void GameRunTurnBased::callback_hideSuccess() {
    hide(m_animatorSuccess);
}

void GameRunTurnBased::PlayHurtEffect() {
    // The object has to be active before its effect is played; it isn't switched off here, but by
    // the next Show.
    m_objectHurtEffect->setActive(true);
    CharacterControl::PlayEffect(m_objectHurtEffect);
}

}
