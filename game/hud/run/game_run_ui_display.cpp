/*
 * Decides which parts of the run panel are visible and fills them with values. init stores the
 * mode, initUI turns mode and level into a set of Parts, and ShowParts applies it. From then on
 * onFrame polls score, distance, energy and either the race or the quest, while hearts, coins and
 * upgrades are refreshed by calls and events. An upgrade first updates the shared equipment
 * property, then is stored, saved and announced according to the item's tag.
 */
#include "game/app/data_controller.h"
#include "game/app/events.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/arena/battle/game_run_turn_based.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/core_events.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/enemies/npc_control.h"
#include "game/enemies/npc_manager.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/wings/wing_config.h"
#include "game/hud/buttons/game_equipment_property.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/buttons/game_run_skill_button.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_relay.h"
#include "game/hud/run/game_run_send.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/run/game_run_word_ui.h"
#include "game/hud/types.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/rules/running_level.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

// What the display shows, and when.
namespace game {

namespace {

// Called every frame for the score, so the text is assigned only when it differs. A missing label
// is skipped.
void write(const Ref<engine::Text>& label, const std::string& text) {
    if (label && label->text != text) label->text = text;
}

// Away, or back into view.
void move(const Ref<engine::TweenAnimation>& tween, bool isAway) {
    if (tween) isAway ? tween->play() : tween->playBackwards();
}

// The face of who runs at that place of the list.
void showRival(const Ref<engine::Slider>& way, int32_t place) {
    const Ref<NPCManager> rivals = NPCManager::instance;
    // Without a manager or a rival at that place, everything below falls through to null and the
    // slider keeps its face.
    const auto rival = rivals ? rivals->GetNpcByID(place) : nullptr;
    constexpr auto heroes = static_cast<int32_t>(ItemIDCustom::Role1);
    // Hero items are numbered on from Role1 in the order of npcModelId: model 0 is Role1 itself,
    // model 2 the item two ids further.
    const auto hero = rival ? ItemManager::instance->GetItem(heroes + rival->npcModelId) : nullptr;
    // The sprite names are separated by '|', and a rival takes the first: "a|b" gives "a". The
    // image is looked for below the slider's handle.
    if (hero && way && way->handle)
        GameHelper::SetSpriteCustom(way->handle->getBelow<engine::Image>(),
                                    GameHelper::splitByIndex(hero->spriteName, 0, '|'));
}

// False for an empty list as well.
bool ownsPet() {
    return std::ranges::any_of(PetManager::instance().GetAllPetAttribute(),
                               [](const auto& pet) { return pet->isGet(); });
}

}

// ---------------------------------------------------------------- for a run

void GameRunUI::init() {
    const int32_t mode = GameDataManager::getVali(G_DataType::Game_Mode);
    const bool isRace = mode == static_cast<int32_t>(GameModel::PK模式);
    show(PauseBtn, true);
    show(NormalUI, !isRace);
    show(RaceUI, isRace);
    s_equipmentProperty()->init();
    // Must precede initUI, which reads m_type to choose the parts.
    m_type = mode;
    initUI();
    // Called in every mode; without rivals it changes nothing.
    showRival(NPC1IconSlider, 1);
    showRival(NPC2IconSlider, 2);
    // Draws the full count first, which the next line replaces with the present health. In the
    // other order a wounded hero would show full hearts.
    RefreshBloods(-1);
    if (Healthy::instance) OnPlayerHurt(Healthy::instance->HealthyValue()); // he may have been hit already
    RefreshCollectCoin();
    if (GameHelper::isFromLoading() && !DataController::isPkMode()) GameRunSend::Show(true);
    // The energy display goes back to its unfilled state before the refresh, because
    // RefreshEnergyBar can switch to the full state but not back from it.
    show(FullEnergy, false);
    if (energyBar) energyBar->object().setActive(true);
    RefreshEnergyBar();
    DataController::setGameOverPanelHasFirstShow(true);
}

void GameRunUI::initUI() {
    if (const auto hero = m_roleAttr()) {
        const auto item = ItemManager::instance->GetItem(hero->itemID);
        // The reborn count picks the portrait: with "a|b|c", a hero reborn once gets "b". Both
        // portraits are set, whichever of them is visible.
        const std::string sprite =
            GameHelper::splitByIndex(item->spriteName, GameHelper::getRebornCount(*hero), '|');
        for (const Ref<engine::Image>& portrait : {m_iamgeRole, m_PKiamgeRole})
            GameHelper::SetSpriteCustom(portrait, sprite);
    }
    // The level alone can make a run turn-based, whatever the mode says, so both are tested below.
    // The fight display is switched before the mode check and is therefore right for unknown modes
    // too.
    const bool isFight = GameHelper::isTurnBased(ModelLevelManager::instance().CurLevelID());
    if (const auto fights = object().getBelow<GameRunTurnBased>(true))
        isFight ? fights->Show() : fights->Hide();
    const auto mode = static_cast<GameModel>(m_type);
    const bool isTurnBased = isFight || mode == GameModel::回合模式;
    // Depends on the order of GameModel: whatever is not between None, exclusive, and PK模式,
    // inclusive, gets an empty display. A mode added after PK模式 would end here.
    if (mode <= GameModel::None || mode > GameModel::PK模式) return HideAllUI();
    const bool isAdventure = !isTurnBased && (mode == GameModel::冒险模式 || mode == GameModel::经典模式);
    const auto level = m_levelMessage();
    // A missing level message counts as no fishing level, so the skills stay.
    const bool hasSkills = isAdventure && !(level && level->isFish());
    // On an ordinary level PK模式 gives props, top and pause but no skills, and 回合模式 gives the pause
    // alone. BuffPropMatch levels take the props away in every mode.
    ShowParts(
        {.skills = hasSkills,
         .props = (isAdventure || mode == GameModel::PK模式) && !runningLevel::is(LevelType::BuffPropMatch),
         .top = !isTurnBased,
         .pause = true});
    for (const Ref<SceneObject>& other : m_listObjectOther) show(other, !isTurnBased);
    if (hasSkills) ShowLearnedSkills();
}

// Skills, props, top and pause are set both ways, so their result does not depend on what was
// visible before.
void GameRunUI::ShowParts(Parts parts) {
    if (m_skillUI) parts.skills ? m_skillUI->Show() : m_skillUI->Hide();
    if (m_propUI) parts.props ? m_propUI->ShowFolded() : m_propUI->Hide();
    // Only switched off here: showing the props does not bring the pet's animator back.
    if (m_animatorPet && !parts.props) m_animatorPet->object().setActive(false);
    show(m_objectUI, parts.top);
    SetPauseVisible(parts.pause);
}

// Every part is off by default, so this hides the pause as well.
void GameRunUI::HideAllUI() {
    ShowParts({});
}

void GameRunUI::HideAllUIExcludeTarget() {
    HideAllUI();
}

// The buttons whose lesson is over.
void GameRunUI::ShowLearnedSkills() {
    UIInterface& run = *KVUIInterface::instance->mInf;
    const bool isAllLearned = run.GetIsAllToturialFinish();
    // The pets are searched only if isAllLearned is false.
    const bool hasPet = isAllLearned || ownsPet();
    if (BtnSkillPet) BtnSkillPet->object().setActive(hasPet);
    move(BtnSkillPet, !hasPet);
    if (isAllLearned) return;
    if (!MechManage::instance().s_FreeMech() && run.isEndmechaToturial()) move(BtnSkillMech, true);
    if (run.isEndFlyTurial()) move(BtnSkillSkill, true);
}

// ---------------------------------------------------------------- every frame

void GameRunUI::onFrame() {
    UpdateScore();
    if (isMissionCity) UpdateDistace();
    if (DataController::isPkMode()) {
        ShowRace();
    } else {
        // curQuest and curValue are read after this call, so a change it makes to them counts in
        // the same frame. Quests are not followed in a PK race.
        RefreshCurQuestData();
        CheckQuestComplete(curQuest, curValue);
    }
    // Ends by itself: the refresh that finds the bar full clears the flag.
    if (iscollectEnergy) RefreshEnergyBar();
}

void GameRunUI::UpdateScore() {
    write(m_textScore, engine::str(KVUIInterface::instance->GetPlayerRunScore()));
}

void GameRunUI::ShowRace() {
    const float length = DataController::instance->CurPKRoadLength;
    // A road length of 0 gives 0 instead of a division by zero. 300 of 1200 gives 0.25; a runner
    // beyond the end gives more than 1, as nothing is clamped here.
    const auto share = [length](float distance) { return length > 0 ? distance / length : 0; };
    UIInterface& run = *KVUIInterface::instance->mInf;
    if (PlayerIconSlider) PlayerIconSlider->setValue(share(DynamicData::RunDistance()));
    if (NPC1IconSlider) NPC1IconSlider->setValue(share(run.GetNPC1RunDis()));
    if (NPC2IconSlider) NPC2IconSlider->setValue(share(run.GetNPC2RunDis()));
}

// ---------------------------------------------------------------- hearts and coins

void GameRunUI::RefreshBloods(int32_t number) {
    // -1 stands for the stored maximum. Any other number is taken as it is, so 0 shows no hearts
    // left.
    const int32_t count = number == -1 ? GameDataManager::getVali(G_DataType::Health_Max) : number;
    for (const Ref<UILevelStar>& hearts : {m_bloods, m_PKbloods})
        if (hearts) hearts->init(count, 0);
}

void GameRunUI::OnPlayerHurt(int32_t tcurLife) {
    // In a turn-based level the hearts keep the count drawn last.
    if (!GameHelper::isTurnBased(ModelLevelManager::instance().CurLevelID())) RefreshBloods(tcurLife);
}

void GameRunUI::RefreshCollectCoin() {
    write(m_textCoins, engine::str(GameDataManager::getVali(G_DataType::Coin_Collection)));
}

// The event serves only as a signal. Because the total is read anew, several events in a row can't
// add up wrongly.
void GameRunUI::OnCollectionCoinEvent(const engine::Value&, const GameEvent&) {
    RefreshCollectCoin();
}

// ---------------------------------------------------------------- energy

void GameRunUI::RefreshEnergyBar() {
    // Converted before dividing, as an integer division would give 0 until the bar is full.
    const auto collected = static_cast<float>(DataController::curCollectEnergyNum());
    // 30 of 120 gives 0.25, and 150 of 120 is held at 1. A maximum of 0 gives 0, so the bar
    // doesn't count as full before a maximum is set.
    const float share =
        MaxCollectEnergy > 0 ? engine::clamp01(collected / static_cast<float>(MaxCollectEnergy)) : 0;
    if (energyBar) energyBar->setValue(share);
    // Set before the early return, so the flag is right on both ways out. Below here the bar is
    // full and gives its place to FullEnergy.
    iscollectEnergy = share < 1;
    if (iscollectEnergy) return;
    show(FullEnergy, true);
    if (energyBar) energyBar->object().setActive(false);
}

void GameRunUI::OnclickSpeedUp() {
    KVUIInterface::instance->mInf->OnPlayerEnergySpeedUp(3);
    show(FullEnergy, false);
    if (energyBar) energyBar->object().setActive(true);
    // The counter must be 0 before the polling resumes, or the next refresh would find the bar
    // full again.
    DataController::setCurCollectEnergyNum(0);
    iscollectEnergy = true;
    MusicManager::PlayAudioNew("Speedup");
}

// ---------------------------------------------------------------- the way to the delivery

void GameRunUI::UpdateDistace() {
    // 0 and negative distances both count as arrived. The title is then hidden and the label shows
    // the delivered word; at 12 it shows 12 with the meter word.
    const bool isThere = m_surplusDistance < 1;
    show(RunningDistanceTitle, !isThere);
    write(RunningDistance, isThere ? NameKeyDelivered : engine::str(m_surplusDistance, NameKeyMeter));
}

void GameRunUI::ShowSurplusDistance(bool isShow) {
    const auto task = TaskManger::instance().GetMission();
    const Ref<GroundManager> road = GroundManager::instance;
    // All of these must hold: the distance is wanted, this is no PK race, there is a task whose
    // state is not 1, and the road is not marked delivered. Without a GroundManager the last test
    // passes.
    isMissionCity =
        isShow && !DataController::isPkMode() && task && task->state != 1 && !(road && road->isDelivered);
    // Written at once, so the line does not slide in with an old distance.
    if (isMissionCity) UpdateDistace();
    if (const auto tween = missionTips ? missionTips->get<engine::TweenAnimation>() : nullptr)
        isMissionCity ? tween->play() : tween->playBackwards();
}

// ---------------------------------------------------------------- parts of the display

void GameRunUI::ShowRelay(CallBack_Void callBack) {
    // callBack is moved on and must not be used here afterwards.
    m_gameRunRelay->Show(std::move(callBack));
}

void GameRunUI::SetWordMessage(const std::string& word) {
    if (m_gameRunWordUI) m_gameRunWordUI->SetWord(word);
}

// ---------------------------------------------------------------- what is improved during the run

void GameRunUI::OnRoleUpgradeEvent(const engine::Value&, const GameEvent& evt) {
    // The cast is unchecked. It holds because onEnabled registers this method only under the
    // upgrade tag, so don't register it for other events.
    const auto itemId = static_cast<int32_t>(static_cast<const ItemUpgradeEvent&>(evt).itemId);
    // Done for every upgrade, even if the item or the hero is not found; the same goes for the
    // button refresh at the end.
    s_equipmentProperty()->init();
    const auto item = ItemManager::instance->GetItem(itemId);
    const auto hero = m_roleAttr();
    if (item && hero) TakeUpgrade(*item, *hero);
    if (m_skillUI) m_skillUI->RefreshButton(false);
}

void GameRunUI::TakeUpgrade(const Item& item, const RoleAttr& hero) {
    const int32_t id = item.itemId;
    if (id == hero.itemID) {
        // The new maximum must be stored first, since RefreshBloods(-1) reads it back.
        GameDataManager::setVal(G_DataType::Health_Max, hero.getBlood(item.Level()));
        RefreshBloods(-1);
    }
    const std::string tag = item.tag;
    DataController& data = *DataController::instance;
    // An improved pet becomes the current one and is announced by its own event. The return keeps
    // GameDataChangeEventUI from being sent as well.
    if (tag == "pet") {
        PetManager::instance().setCurPetItemID(id);
        data.SaveGameData(false, false, true);
        const PetLevelUpEvent event;
        GameEventDispatcher::dispatcherEvent({}, &event);
        return;
    }
    const auto weapon = hero.equipmentConfig();
    const auto wing = hero.wingConfig();
    const bool isHero = tag == "role" && id == hero.itemID,
               isWing = tag == "Wing" && wing && id == wing->itemID;
    // Only the hero, his own wing and his own weapon go on. An upgraded weapon that he doesn't
    // carry is neither saved nor announced here.
    if (!isHero && !isWing && !(tag == "equipment" && weapon && id == weapon->itemID())) return;
    if (isHero || isWing) RoleManager::instance().setCurRoleItemID(hero.itemID);
    // Saved before the event goes out, so listeners run after the save.
    data.SaveGameData(false, false, false);
    const GameDataChangeEventUI event;
    // The event lives on the stack, so a listener must not keep the pointer after it returns.
    GameEventDispatcher::dispatcherEvent({}, &event);
}

}
