/*
 * Describes the run panel by name, shows and hides it, and holds its small accessors and button
 * handlers. Show asks the UIManager for the panel and then runs init through instance, which
 * onWake sets, so the panel must have woken by then. While the panel is enabled it listens for
 * coin and upgrade events; onEnabled and onDisabled keep that pair in step. The accessors mostly
 * ask the managers anew, except the hero's attributes, which are cached by item id.
 */
#include "game/hud/run/game_run_ui.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/core_events.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/ui_equipment_to_unlock_role.h"
#include "game/hud/buttons/game_equipment_property.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/buttons/game_run_skill_button.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_relay.h"
#include "game/hud/run/game_run_word_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/tasks/quests/run_quest_controller.h"
#include "game/ui/panels/ui_manager.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/random.h"
#include "engine/render/camera.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/canvas.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

// Members are listed here by name, so one renamed in the header has to be renamed here too.
// ShowTargetEnemy is given with its signatures because the name alone does not choose between its
// two overloads.
DESCRIBE(
    GameRunUI, AutoFitLanguage,
    FIELDS(NormalUI, RaceUI, PlayerIconSlider, NPC1IconSlider, NPC2IconSlider, MaxCollectEnergy, FullEnergy,
           energyBar, iscollectEnergy, isRelay, m_objectUI, m_objectPause, m_textScore, m_textCoins,
           missionViewS, missionCollectViewS, m_type, m_objectBlackBackground, m_listObjectOther,
           m_animatorPet, m_iamgeRole, m_PKiamgeRole, BtnSkillPet, BtnSkillMech, BtnSkillSkill, missionTips,
           RunningDistance, RunningDistanceTitle, isMissionCity, NameKeyDelivered, NameKeyMeter, PauseBtn,
           m_objectParticle, m_isBack, questDesc, questSlider, questShowSlider, startValue, curValue, boxFly,
           boxInitPos, boxTargetTrans, moveDura, DTBoxShow, BoxFlag, BoxNum, BoxEndValue, BoxStartValue,
           FlyBox, flyboxInitPos, fullColor, FullChangeColor1, FullChangeColor2, CollectImg, targetBell,
           curFragmentCount, curFragmentCountText, recordHelpRoleIndex, helpRoleImage, HelpRoleAnimation,
           HelpRoleAnimationList, testanimation, curGameHelpTimes, testcurGameFirstHelpRoleIndex)
        METHODS(Show, Hide, initBufferPool, SurplusDistance, setSurplusDistance, s_equipmentProperty,
                UICamera, s_isRunFirst, setS_isRunFirst, m_roleAttr, m_levelMessage, GetRoleAttrBlood,
                getType, init, initUI, Refresh, RefreshBloods, OnPlayerHurt, RefreshCollectCoin,
                RefreshEnergyBar, OnclickSpeedUp, UseSkill, SetMechaEndCDTime, SetWordMessage,
                ShowSurplusDistance, UpdateDistace, UpdateScore, setObjectUI, SetPauseVisible, HidePauseUI,
                HideAllUI, HideAllUIExcludeTarget, setVisibleForGame, isVisibleForGame, OnClose, objectShow,
                objectHide, OnClickSkillPetLog, OnClickSkillMechLog, OnCickSkillRoleLog, GetTaskCompleteNum,
                getPassiveSkillID, fromUI_getDropCalls, NextQuest, SetMissionGroup, ResetSomeValue, InitVal,
                RefreshCurQuestData, ResetCurQuestStartData, OnBoxStartFly, ShowBoxProgress, RefreshBox,
                SetBoxFlag, ShowBoxFull, ShowBoxProgressOnComplete, ResetFlyBox, OnShowChrisShoesFly,
                GetHelpRoleIndex, curGameFirstHelpRoleIndex, setCurGameFirstHelpRoleIndex, ResetHelpRoleData,
                OnHelpRoleShown, HideHelpRole, callback_petRelay, callback_petRelay1, switchRole,
                ShowWaterAnima, PlayBingGanAni, ShowGold50, ShowRandomMissionAward, ShowBlankView,
                ShowBlackView, SetTrail, PlayBoxAni, HideCombo, SetPropInfo, SetEnemyShow, CreateClick,
                ClickTheItem, showEndlessTargetRed, syncEndlessRed, ShowUsePetSkill, showUIPoint,
                ShowEndlessTarget, ShowBrokenSmoke, SetSkillBtnvisiable, SetBufferBtnVisiable, HideProp,
                showEndlessTargetCalls, ShowTargetPanel, ShowCombo, refreshRedPaper, InitCurGameQuestList)
            OVERLOAD(ShowTargetEnemy, void(int32_t)) OVERLOAD(ShowTargetEnemy, void(Vector3, int32_t))
                FIELDS(m_bloods, m_PKbloods, m_propUI, m_skillUI, m_gameRunWordUI, m_gameRunRelay))

// ---------------------------------------------------------------- the panel

void GameRunUI::Show() {
    // This has to come first: instance is null until onWake has run, and the next line uses it
    // without a test.
    GameHelper::ShowPanelPoor(UIManager::instance, c_name, 0);
    instance->init();
    GameHelper::SendGPFirebaseLog("Entergamelog", "游戏界面", false);
}

void GameRunUI::Hide() {
    GameHelper::HidePanelPoor(UIManager::instance, c_name, false);
}

// Unlike Show, this leaves init out: the mode is not read yet, since the run may not be chosen.
// The panel is made and put out of sight at once, and only when coming from loading.
void GameRunUI::initBufferPool() {
    if (!GameHelper::isFromLoading()) return;
    GameHelper::ShowPanelPoor(UIManager::instance, c_name, 0);
    instance->object().setActive(false);
}

void GameRunUI::onWake() {
    AutoFitLanguage::onWake();
    // Both words are looked up once and kept, because UpdateDistace may need them in every frame.
    NameKeyDelivered = GameHelper::GetStrByKey("KeyDelivered");
    NameKeyMeter = GameHelper::GetStrByKey("KeyMeter");
    instance = this;
    s_equipmentProperty()->init();
    // Read on waking, so it is the box's local position before this panel has moved it.
    if (FlyBox) flyboxInitPos = FlyBox->localPosition();
}

void GameRunUI::onEnabled() {
    // The interface and its mInf must exist before the panel is enabled. While isInTurial holds,
    // both mission views stay hidden, whatever quest or activity there is.
    const bool isGuided = KVUIInterface::instance->mInf->isInTurial();
    if (missionViewS) missionViewS->setActive(!isGuided && curQuest); // a level may have none
    if (missionCollectViewS) missionCollectViewS->setActive(!isGuided && DataController::isActivityShow);
    // Each listener added here needs its removal in onDisabled, with the same tag, object and
    // method.
    GameEventDispatcher::addListener(G_CollectionCoinEvent::Tag, {this, &GameRunUI::OnCollectionCoinEvent});
    GameEventDispatcher::addListener(ItemUpgradeEvent::ITEM_UPGRADE_EVENT_TAG,
                                     {this, &GameRunUI::OnRoleUpgradeEvent});
    // A relay left marked from an earlier showing does not carry over.
    isRelay = false;
    RefreshBox();
    ShowFragments();
    UIEquipmentToUnlockRole::ShowUnlockRole(true); // if there is one
}

// Mirrors the listeners of onEnabled. One that is added there but not removed here would still be
// registered while the panel is disabled.
void GameRunUI::onDisabled() {
    GameEventDispatcher::removeListener(G_CollectionCoinEvent::Tag,
                                        {this, &GameRunUI::OnCollectionCoinEvent});
    GameEventDispatcher::removeListener(ItemUpgradeEvent::ITEM_UPGRADE_EVENT_TAG,
                                        {this, &GameRunUI::OnRoleUpgradeEvent});
}

// The top part and the pause object switch together here. ShowParts sets them apart, since a
// turn-based fight hides the top part but keeps the pause.
void GameRunUI::setObjectUI(bool isActive) {
    if (m_objectUI) m_objectUI->setActive(isActive);
    SetPauseVisible(isActive);
}

void GameRunUI::SetPauseVisible(bool isCouldPause) {
    if (m_objectPause) m_objectPause->setActive(isCouldPause);
}

// PauseBtn is another object than m_objectPause, so SetPauseVisible(true) does not undo this; init
// shows the button again.
void GameRunUI::HidePauseUI() {
    if (PauseBtn) PauseBtn->setActive(false);
}

void GameRunUI::setVisibleForGame(bool isVisible) {
    // Scaling to zero hides the panel while its object stays active, so it is not disabled and its
    // event listeners stay registered. The particles are switched separately.
    object().setLocalScale(isVisible ? Vector3::one() : Vector3::zero());
    if (m_objectParticle) m_objectParticle->setActive(isVisible);
}

bool GameRunUI::isVisibleForGame() {
    // An exact comparison: a panel at scale 0.9 counts as hidden, and a deactivated one still at
    // scale one counts as visible.
    return object().localScale() == Vector3::one();
}

void GameRunUI::objectShow(Ref<SceneObject> obj) {
    obj->setActive(true);
}

void GameRunUI::objectHide(Ref<SceneObject> obj) {
    obj->setActive(false);
}

// ---------------------------------------------------------------- what others read here

std::shared_ptr<Game_EquipmentProperty> GameRunUI::s_equipmentProperty() {
    // Made at the first call and shared from then on. Callers run init on this one object to bring
    // it up to date instead of making another, so a held pointer sees the new values.
    static const auto property = std::make_shared<Game_EquipmentProperty>();
    return property;
}

// Null while there is no canvas, so the caller has to test it.
Ref<engine::Camera> GameRunUI::UICamera() {
    const engine::Canvas* canvas = GameHelper::UICanvas();
    return canvas ? canvas->camera : nullptr;
}

bool GameRunUI::s_isRunFirst() {
    // Kept as 0 or 1. A key never saved reads as 0 and so gives false.
    return PlayerUtils::GetInt("Game_run_ui_first", 0) == 1;
}

void GameRunUI::setS_isRunFirst(bool value) {
    PlayerUtils::Save("Game_run_ui_first", value ? 1 : 0);
}

std::shared_ptr<RoleAttr> GameRunUI::m_roleAttr() {
    const int32_t id = GameDataManager::getCurrentRoleId();
    // Fetched again only when the current role's id differs from the cached one, as after a switch
    // of hero. A null result is not kept as an answer: the next call asks again. Callers have to
    // test for null.
    if (!_roleAttr || _roleAttr->itemID != id) _roleAttr = RoleManager::instance().getRoleAttr(id);
    return _roleAttr;
}

std::shared_ptr<ModelLevelMessage> GameRunUI::m_levelMessage() {
    return ModelLevelManager::instance().getModelLevelMessage();
}

float GameRunUI::GetRoleAttrBlood() {
    const auto hero = m_roleAttr();
    // The health belongs to the hero's present level, not to what is left after hits. Without a
    // hero it is 0.
    return hero ? static_cast<float>(hero->getBlood(GameHelper::getLevel(*hero))) : 0;
}

int32_t GameRunUI::GetTaskCompleteNum() {
    const auto tasks = TaskManger::instance().DayMissions();
    // Only missions whose state is exactly 1 count; an empty list gives 0. ShowSurplusDistance
    // reads the same state as a reason to show no distance.
    return static_cast<int32_t>(std::ranges::count(tasks, 1, &TaskConfig::state));
}

std::vector<int32_t> GameRunUI::fromUI_getDropCalls() {
    // From 70 on the result is empty, so callers must not expect nine values.
    if (GameDataManager::getVali(G_DataType::红包, 2) > 69) return {};
    // Two 3s, two 2s and five 1s. The swaps below change only their order, so these counts hold
    // for every result.
    std::vector<int32_t> values{3, 3, 2, 2, 1, 1, 1, 1, 1};
    for (int i = 0; i < 5; ++i) {
        // The upper bound must be exclusive, as the nine values have indexes 0 to 8. Both draws
        // may hit the same place, which leaves the order as it was.
        const auto one = static_cast<size_t>(engine::random::range(0, 9));
        const auto other = static_cast<size_t>(engine::random::range(0, 9));
        std::swap(values[one], values[other]);
    }
    return values;
}

// ---------------------------------------------------------------- buttons

bool GameRunUI::UseSkill() {
    // m_skillUI and its mech button must be assigned. The result is the button's own answer.
    return m_skillUI->m_buttonSkillMech->SliderUseSkill();
}

void GameRunUI::SetMechaEndCDTime() {
    m_skillUI->m_buttonSkillMech->SetMechaEndCDTime();
}

namespace {

// Every tap is logged under the same page id, so only the button id tells them apart.
void logTap(LogBtnID button) {
    DataController::instance->SendBtnClickLog(static_cast<int32_t>(LogPageId::游戏UI界面),
                                              static_cast<int32_t>(button));
}

}

void GameRunUI::OnClickSkillPetLog() {
    logTap(LogBtnID::宠物技能按钮);
    // The third argument is the current pet's item id less 31: item 33 passes 2.
    MusicManager::PlayAudioNew("GameRunUIPetBtn", true, PetManager::instance().getCurPetItemID() - 31, false,
                               true);
}

// Only records the tap; UseSkill is not called from here.
void GameRunUI::OnClickSkillMechLog() {
    logTap(LogBtnID::机甲技能按钮);
}

void GameRunUI::OnCickSkillRoleLog() {
    logTap(LogBtnID::角色技能按钮);
}

}
