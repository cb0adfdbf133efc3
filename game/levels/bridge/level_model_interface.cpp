/*
 * Implements ModelLevelInterface by handing requests on to the screens, managers and run that can
 * answer them. Many calls are a single step to a singleton or a static Show; what is decided here
 * is how a run is closed, which offer comes up and how the result buttons stand. State lives
 * elsewhere: the run in KVUIInterface, numbers such as the score and the hero of the run in
 * GameDataManager, the last offer under two keys of PlayerUtils. The singletons are used without a
 * null check, so they have to exist before a level asks.
 */
#include "game/levels/bridge/level_model_interface.h"
#include "game/economy/packs/ui_vip.h"
#include "game/heroes/upgrades/ui_game_end_buy.h"
#include "game/heroes/upgrades/upgrade_in_game.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/death/pause_ui.h"
#include "game/hud/death/push_ui.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/arena/screens/ui_turn_based.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/packs/package_manager.h"
#include "game/heroes/backpacks/backpack_manager.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/companions/ui_companion.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/hud/buttons/game_run_equipment_ui.h"
#include "game/hud/results/game_over_ui.h"
#include "game/hud/results/run_coins.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/types.h"
#include "game/levels/page/model_level_push_helper.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/hub/ui_helper.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/model_button.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/minigames/wheels/ui_big_wheel_manager.h"
#include "game/modes/fishing/fish_manager.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/scenes/stories/ui_speak.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/base/random.h"
#include "engine/device/preferences.h"
#include "engine/tween/tween_animation.h"

#include <algorithm>
#include <array>

namespace game {

// ModelLevelInterface has a list of its own. OnMenuLoaded isn't declared there, so it is named
// here.
DESCRIBE(LevelModelInterface, ModelLevelInterface, METHODS(OnMenuLoaded))

namespace {

// Renaming a key loses what was saved under it: isGameBuyShow would then answer false and
// getGameBuyID 0.
constexpr char buyShownKey[] = "game_buy_show", buyKey[] = "game_buy_id";

AdditionManager& bonuses() {
    return AdditionManager::instance();
}

// Goes by Role_Id in GameDataManager, not by the current hero of RoleManager that getCurRoleID
// returns. Both callers cope with null.
std::shared_ptr<RoleAttr> heroOfRun() {
    return RoleManager::instance().getRoleAttr(GameDataManager::getVali(G_DataType::Role_Id));
}

// GetItem has to return an item for the id, even for one with a count of 0, as the result is used
// at once.
bool isOwned(int32_t item) {
    return ItemManager::instance->GetItem(item)->Count() > 0;
}

}

// ModelLevelUIController::Enter calls this last, so the level and the mode are stored by the time
// the scene is asked for.
void LevelModelInterface::EnterModelLevel() {
    KVUIInterface::instance->GoToLevelModelScene();
}

void LevelModelInterface::EndEndless() {
    KVUIInterface::instance->GotoGameScene();
}

// Settles a run, then leaves it. The score and the coins are read from the run first, the displays
// are hidden next, and EndGame and the change of scene come last; keep new readings of the run
// above EndGame.
void LevelModelInterface::OnGameOver(int32_t menu_map_activity) {
    KVUIInterface& run = *KVUIInterface::instance;
    GameDataManager::setVal(G_DataType::Score_Game, run.GetPlayerRunScoreWithAdd());
    {
        // Lives until the closing brace, so coins and diamonds are both added while the group is
        // open.
        const auto saved = engine::preferences().group();
        creditRunCoins(run.GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin));
        // Diamonds go in just as GameDataManager counted them, while the coins above already
        // include the bonus.
        ItemManager::instance->AddItem(ItemID::Diamond,
                                       GameDataManager::getVali(G_DataType::Diamond_Collectdion));
    }
    PushUI::Hide(false);
    GameRunUI::Hide();
    run.mInf->EndGame();
    run.GotoMenuScene(menu_map_activity, true);
}

// When PauseGame returns false the pause screen stays away.
void LevelModelInterface::GamePanelOnClose() {
    if (KVUIInterface::instance->PauseGame()) PauseUI::Show();
}

void LevelModelInterface::ContinueGame() {
    KVUIInterface::instance->PayPlayerResurrection(false);
}

// Pays the sum with the bonus straight into ItemManager, without creditRunCoins, which OnGameOver
// uses.
void LevelModelInterface::ChallengeZeroStar() {
    ItemManager::instance->AddItem(ItemID::Coin, GetCoinAdd(true));
    KVUIInterface::instance->ShowTipUI(false);
}

// Sends nothing itself: it saves and pauses the run and stores the score with the bonus. The
// result passed in plays no part.
void LevelModelInterface::SendGameOverLog(bool) {
    KVUIInterface::instance->SaveGameStateAndPause();
    GameDataManager::setVal(G_DataType::Score_Game, KVUIInterface::instance->GetPlayerRunScoreWithAdd());
}

// BackToMenu, BackModelLevelListAndShow and OnMenuLoaded all end here, so changed arguments reach
// all three.
void LevelModelInterface::ShowUIMain() {
    UIMain::Show(true, -1, RoleAni::Select, false, false);
}

// The result screen is taken down first, so that it doesn't stay up together with the main screen.
void LevelModelInterface::OnMenuLoaded() {
    engine::logInfo("GameOverUI : OnMenuLoaded");
    GameOverUI::Hide();
    ShowUIMain();
}

void LevelModelInterface::HideMain() {
    UIMain::Hide();
}

// The main screen can have a hero selected that the player doesn't own. Only an owned one becomes
// current; the game is saved either way, and after the choice, so that the choice is already made.
void LevelModelInterface::SaveDataMain() {
    const int32_t hero = UIMain::s_roleItemID();
    if (isOwned(hero)) RoleManager::instance().setCurRoleID(hero);
    DataController::instance->SaveGameData(false, false, false);
}

void LevelModelInterface::HideGameRun() {
    GameRunUI::Hide();
}

// Stars up to 2 are announced, so a third passes without a combo. The same goes for any star while
// there is no run display.
void LevelModelInterface::OnReachStar(int32_t star) {
    if (star <= 2 && GameRunUI::instance)
        GameRunUI::instance->ShowCombo(ComboType::Star, static_cast<int32_t>(ItemID::Coin), star, 100);
}

// --- bonuses

int32_t LevelModelInterface::GetCoinAdd(bool withAdd) {
    KVUIInterface& run = *KVUIInterface::instance;
    return withAdd ? run.GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin)
                   : run.GetPlayerSingleRoundCurrencyAdd(ItemID::Coin);
}

float LevelModelInterface::CalcRewardResult(float rewardNum) {
    return bonuses().CalcRewardResult(rewardNum);
}
float LevelModelInterface::CalcDropPrababityResult(float v) {
    return bonuses().CalcDropPrababityResult(v);
}
// Names differ across the bridge: this one asks for CalcDropResult, and getLettryFreeNumic below
// for CalcLettryFreeResult. Search for both names when a bonus changes.
int32_t LevelModelInterface::CalcDropAddResult(int32_t v) {
    return bonuses().CalcDropResult(v);
}
// Asks the run, not the bonuses as its neighbours do. A float holds each whole number only up to
// 16,777,216; larger scores may be rounded.
float LevelModelInterface::CalcScoreResult() {
    return static_cast<float>(KVUIInterface::instance->GetPlayerRunScoreWithAdd());
}
int32_t LevelModelInterface::CalcLuckyResult() {
    return bonuses().CalcLuckyResult();
}
float LevelModelInterface::getRewardNumic() {
    return bonuses().CalcRewardNumicResult();
}
float LevelModelInterface::getRewardRate() {
    return bonuses().CalcRewardRateResulet();
}
float LevelModelInterface::getLettryFreeNumic() {
    return bonuses().CalcLettryFreeResult();
}

// --- switches of the server

bool LevelModelInterface::DropBox() {
    return DataController::instance->ShowDropBox(false);
}
std::string LevelModelInterface::GetDropBoxRate() {
    return DataController::instance->GetDropBoxRate();
}
bool LevelModelInterface::ShowFingerInButton() {
    return DataController::instance->GetShowFingerInButton(false);
}
bool LevelModelInterface::ShowUpgradeBtnInLevelDesc(int32_t level) {
    return DataController::instance->GetIsTryShowButtonInLevelDescPanel(level);
}
std::shared_ptr<Item> LevelModelInterface::GetCardVipReward() {
    return DataController::instance->GetCardVipReward();
}
std::string LevelModelInterface::GetPayItemAnnotate(std::shared_ptr<PayConfigItem> payItem) {
    return DataController::instance->GetAnnotateText(std::move(payItem), false);
}

// --- the hero

int32_t LevelModelInterface::getCurRoleID() {
    return RoleManager::instance().curRoleID();
}
// The id of a hero serves as his item id too, so a plain cast is enough. SaveDataMain relies on
// the same when it looks up the hero as an item.
ItemID LevelModelInterface::getRoleItemID() {
    return static_cast<ItemID>(getCurRoleID());
}
// Makes the hero current without asking whether he is owned; SaveDataMain checks that before its
// own call.
void LevelModelInterface::setRoleItemID(ItemID v) {
    RoleManager::instance().setCurRoleID(static_cast<int32_t>(v));
}

// --- offers

void LevelModelInterface::setGameBuyShow(bool bl) {
    PlayerUtils::Save(buyShownKey, bl ? 1 : 0);
}
bool LevelModelInterface::isGameBuyShow() {
    // A key that was never saved reads as 0 and so counts as not shown.
    return PlayerUtils::GetInt(buyShownKey, 0) == 1;
}
void LevelModelInterface::setGameBuyID(int32_t id) {
    PlayerUtils::Save(buyKey, id);
}
int32_t LevelModelInterface::getGameBuyID() {
    return PlayerUtils::GetInt(buyKey, 0);
}

// The object has to carry a ModelButton, as the result of get is used at once. The same rule holds
// for the helpers that other methods here fetch from an object, except in isGuiding.
void LevelModelInterface::RefreshModelButton(SceneObject* obj) {
    obj->get<ModelButton>()->init();
}

// Places b1 and sets b2 up as the upgrade button for the hero of the run. A missing hero is
// treated like one at his highest level.
void LevelModelInterface::RefreshResultButton(ButtonPayConfig& b1, ButtonPayConfig& b2, Vector3 b1Start,
                                              Vector3 b1One, const std::string& b2S) {
    const auto hero = heroOfRun();
    // Holds the hero by value, so a copy kept by b2 stays valid after this method has returned. b2
    // gets the check itself rather than its answer and can ask again once the level has changed.
    const auto canRise = [hero] { return hero && !GameHelper::isMaxLevel(*hero); };
    b1.object().setLocalPosition(canRise() ? b1Start : b1One);
    // With a limit of 10 and a hero at level 7 this is 3; without a hero it is 0.
    const int32_t levels = hero ? GameHelper::getMaxLevelLogic(*hero) - GameHelper::getLevel(*hero) : 0;
    b2.init(nullptr, canRise, b2S, "", TypeButtonPay::Upgrade, levels);
}

// f works as a chance: with random values spread evenly from 0 to 1, an f of 0.3 shows the object
// in about three calls of ten. If nothing can be unlocked it is hidden whatever f is, and no
// random number is drawn.
void LevelModelInterface::showPackage(SceneObject* obj, float f) {
    const bool isShown = !GameHelper::getListAvailableUnlock(PackageManager::instance()).empty() &&
                         f >= engine::random::value();
    // Comes before the restart below, so the tweens start on an object that is already switched
    // on.
    obj->setActive(isShown);
    if (isShown)
        for (const auto& tween : obj->getAllBelow<engine::TweenAnimation>(true)) tween->restart();
}

// The place of payment ends here; UIVIP gets only l and d.
void LevelModelInterface::ShowVIP(PayPosCustom, int32_t l, int32_t d) {
    UIVIP::Show(l, d, {});
}

// The same id that tresureInit calls heroPack.
void LevelModelInterface::ShowPackageRole() {
    PackPanels::open(120);
}

void LevelModelInterface::ShowRandomPackage() {
    UIHelper::OnClickRandomPackageOnline();
}

void LevelModelInterface::ShowTurnBased(CallBack_Void callback) {
    UITurnBased::Show(callback);
}

void LevelModelInterface::ShowCompanion(bool, CallBack_Void callback) {
    UICompanion::Show(callback);
}

// Prefers packs the player doesn't own: with 120 owned, the choice is between 121 and 122. Neither
// the reward nor the level passed in has a say.
void LevelModelInterface::ShowRoleCompaionPet(std::shared_ptr<ModelLevelReward>, int32_t) {
    constexpr std::array packs{120, 121, 122};
    std::vector<int32_t> offers;
    for (const int32_t pack : packs)
        if (!isOwned(pack)) offers.push_back(pack);
    // With all three owned they all come back into the choice, since pick needs at least one
    // entry.
    if (offers.empty()) offers.assign(packs.begin(), packs.end());
    const int32_t pack = engine::random::pick(offers);
    if (pack != 121) PackPanels::open(pack);
}

// Tells whether the end of a run should offer something to strengthen. s_isShowStrenthID chooses
// the subject: -1 none, 3 the pet, other values the weapon of the hero. Nothing is opened here;
// that is left to ShowStrenth.
bool LevelModelInterface::isShowStrenth() {
    // Either switch is enough. The parameter counts as off when the server doesn't give it,
    // because 0 is the default.
    const bool isAllowed =
        ButtonPayConfig::s_isGlobalOpen() || DataController::instance->GetIntParam("isShowEndBuy", 0) == 1;
    if (!isAllowed || GameRunEquipmentUI::s_isShowStrenthID == -1) return false;
    std::shared_ptr<IPayData> subject;
    // A negative Pet_ID is raised to 0, so the lookup is made for pet 0.
    if (GameRunEquipmentUI::s_isShowStrenthID == 3)
        subject =
            PetManager::instance().GetPetAttribute(std::max(GameDataManager::getVali(G_DataType::Pet_ID), 0));
    else if (const auto hero = heroOfRun())
        subject = EquipmentManage::instance().getEquipmentByItemID(hero->equpmentID);
    // A subject not yet owned is worth offering at whatever level, an owned one only below its
    // highest. Without a hero the subject stays null and the answer is false.
    return subject && (!subject->isGet() || !GameHelper::isMaxLevel(*subject));
}

// Checks neither the switches nor the -1 that isShowStrenth refuses, so ask that one first; here
// -1 would lead to the weapon. The sources differ as well: the pet comes from the skill display
// and the hero from the current record of RoleManager, not from Pet_ID and Role_Id.
void LevelModelInterface::ShowStrenth(CallBack_Void first, CallBack_Void second) {
    std::shared_ptr<IPayData> subject;
    if (GameRunEquipmentUI::s_isShowStrenthID == 3) {
        const Ref<GameRunUI> display = GameRunUI::instance;
        // The display or its skill part may be missing. The -1 is then raised to 0 below, and pet
        // 0 is offered.
        const int32_t pet = display && display->m_skillUI ? display->m_skillUI->getPetID() : -1;
        subject = PetManager::instance().GetPetAttribute(std::max(pet, 0));
    } else if (const auto hero =
                   std::dynamic_pointer_cast<RoleAttr>(GameHelper::getDataCurrent(RoleManager::instance()))) {
        subject = hero->equipmentConfig();
    }
    // The subject is null if the current record is no RoleAttr, and Show is called all the same.
    // Both callbacks are copied into the lambda, since the answer may come after this method has
    // returned.
    UIGameEndBuy::Show(
        subject, [first, second](bool isBought) { isBought ? first() : second(); }, true);
}

// Offers the current record of RoleManager, whereas RefreshResultButton goes by the hero of the
// run.
void LevelModelInterface::UpdatePlayer(bool isFirstTime) {
    UpgradeInGame::Show(GameHelper::getDataCurrent(RoleManager::instance()), isFirstTime);
}

// Collects offers in stages and shows one at random. Things to unlock come first, things to
// upgrade only if there are none, and a fixed record if there is nothing of either kind. Index 0
// keeps to backpacks, with equipment as the last resort; other values bring in the pets and hero
// 101.
void LevelModelInterface::ShowResultUnlockUpgrade(int32_t index) {
    PetManager& pets = PetManager::instance();
    BackpackManager& backpacks = BackpackManager::instance();
    // Hero 101 has to exist: for an index other than 0 he is asked about without a null check.
    const auto hero = RoleManager::instance().getRoleAttr(101);
    const bool isAnything = index != 0; // else backpacks only
    // Two backpacks and one pet to unlock, with hero 101 already owned, make three offers for the
    // choice at the end.
    IManager::Records offers = GameHelper::getListAvailableUnlock(backpacks);
    // Appends to offers in place, so it can be called again for the next group; the hero goes in
    // behind the records.
    const auto add = [&](const IManager::Records& more, bool isHero) {
        offers.insert(offers.end(), more.begin(), more.end());
        if (isHero) offers.push_back(hero);
    };
    if (isAnything) add(GameHelper::getListAvailableUnlock(pets), !hero->isGet());
    // One thing left to unlock is enough to skip the upgrades altogether.
    if (offers.empty()) {
        add(GameHelper::getListAvailableUpgrade(backpacks), false);
        if (isAnything) add(GameHelper::getListAvailableUpgrade(pets), !GameHelper::isMaxLevel(*hero));
    }
    // Keeps pick from getting an empty list once all is unlocked and at its highest level.
    if (offers.empty())
        offers = {isAnything ? GameHelper::getDataByItemID(pets, PetManager::firstPet)
                             : EquipmentManage::instance().getEquipmentByItemID(850)};
    UIStrenthen::Show(engine::random::pick(offers), -1, {}, false);
}

void LevelModelInterface::modelLevelPushHlper(SceneObject* obj, bool isRole, const std::string& start,
                                              CallBack_Void callback) {
    obj->get<ModelLevelPushHelper>()->init(isRole, start, callback);
}

// --- guide and sound

bool LevelModelInterface::isGuiding(SceneObject* obj) {
    // An object without a GuidManager counts as not guiding. ShowGuidNextStep has no such check,
    // so ask here first when in doubt.
    const auto guide = obj->get<GuidManager>();
    return guide && guide->isGuiding();
}
void LevelModelInterface::ShowGuidNextStep(SceneObject* obj) {
    obj->get<GuidManager>()->ShowNextStep();
}

// A value without a case plays nothing. Leaving out a default lets a compiler point to a new
// PlayMusicID that has no case yet.
void LevelModelInterface::PlayMusic(PlayMusicID type) {
    switch (type) {
    case PlayMusicID::获得奖励:
        return MusicManager::PlayGetReward();
    case PlayMusicID::切换界面:
        return MusicManager::PlayChangePage();
    case PlayMusicID::按钮点击:
        return MusicManager::PlayButtonClick();
    case PlayMusicID::返回按钮:
        return MusicManager::PlayBackButtonClick();
    }
}
void LevelModelInterface::PlayGameResultVoice() {
    MusicManager::PlayGameOver();
}
void LevelModelInterface::clearFishData() {
    FishManager::instance().clearFishData();
}

// Success takes the way through the installed interface, so another implementation would answer
// with its own sound, and with none installed the call throws. Failure goes straight to
// MusicManager.
void LevelModelInterface::PlayGameFishAudio(bool isSuccess) {
    if (isSuccess)
        ModelLevelUIController::ModelLevelImpl().PlayMusic(PlayMusicID::获得奖励);
    else
        MusicManager::PlayFail();
}
// Does more than silence the music: the run is saved and paused first, as in SendGameOverLog.
void LevelModelInterface::StopBGMWhenModelLevelGameOver() {
    KVUIInterface::instance->SaveGameStateAndPause();
    MusicManager::StopGame();
}
void LevelModelInterface::StopUIAudio() {
    MusicManager::StopUI();
}

// --- models on the screens of levels

void LevelModelInterface::initModel(SceneObject* obj, std::shared_ptr<Item> itemID) {
    obj->get<UIModelHelper>()->init(std::move(itemID), false, 0, true);
}

void LevelModelInterface::setParticle(SceneObject* obj, int32_t layer) {
    obj->get<UIModelHelper>()->SetParticalSystem(layer);
}

void LevelModelInterface::tresureInit(SceneObject* obj) {
    constexpr int32_t heroPack = 120;
    obj->get<UIModelHelper>()->init(heroPack, false, false, -1);
}

// Sets the model up anew on each call, so no tresureInit is needed beforehand. The callback is
// handed to the animation and not called here.
void LevelModelInterface::treasureOpen(SceneObject* obj, CallBack_Void callback, bool isStop,
                                       bool isParticle) {
    tresureInit(obj);
    obj->get<UIModelHelper>()->PlayTreasureAnimation(std::move(callback), isStop, isParticle);
}

// --- the run

bool LevelModelInterface::isShoot(int32_t level) {
    // This and the next two questions go to mInf without a null check, so they may be asked only
    // while the run has it set.
    return KVUIInterface::instance->mInf->isShoot(level);
}
bool LevelModelInterface::isTouchEnmey() {
    return KVUIInterface::instance->mInf->isTouchEnemyUI();
}
bool LevelModelInterface::isRun() {
    return KVUIInterface::instance->mInf->isRun();
}

// The stars meant here are those UIBigWheelManager keeps.
void LevelModelInterface::clearAllStar() {
    UIBigWheelManager::instance->clearAllStars();
}

void LevelModelInterface::startSpeak(int32_t speakId, CallBack_Void_B c) {
    UISpeak::Show(speakId, std::move(c));
}

// Answers from the record of visited dialogues, so it doesn't tell whether one is on the screen
// now.
bool LevelModelInterface::isSpeak(int32_t speakId) {
    return SpeakSystem::instance().isVisit(speakId);
}

void LevelModelInterface::HideSpeak() {
    UISpeak::Hide();
}

}
