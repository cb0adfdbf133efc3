/*
 * Runs the screen before a race as one routine: rivals step onto their lanes after random waits,
 * then the countdown follows and the callback lets the race begin. Init resets the widgets and
 * starts that routine. Meanwhile the player can get energy or a shield, and isPauseCoroutine holds
 * the next rival back while a video or the diamond dialog is open. The length of npcList tells the
 * offers when it is too late, and isSearching_ tells the back key whether it still leads out.
 */
#include "game/arena/pk/pk_run_ready.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/arena/pk/pk_names.h"
#include "game/arena/pk/pk_run_start_panel.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/localisation/language_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(PKRunReady, AutoFitLanguage,
         FIELDS(diamondNum, PropItemObj, HideObj, ObjAwakeHide, CountDownObj, CountDownImg, StartImage, C3,
                C2, C1, CStartEng, CStartCH, CheckFlagEnergy, VideoBtnEnergy, PriceBtnEnergy, CheckFlagShield,
                VideoBtnShield, PriceBtnShield, playerName, NPCName, npcList, isPauseCoroutine)
             METHODS(OnclickVideoSpeedUp, OnclickPriceEnergu, OnclickVideoShield, OnClickPriceShield,
                     SetVideoSuccess, refreshDiamond, GainFocus, SetObjActive, SetObjAwakeHide, OnClickClose,
                     OnClose))

namespace {

constexpr int32_t price = 5; // diamonds

UIInterface& race() {
    return *KVUIInterface::instance->mInf;
}

void play(const std::string& key, bool isCommon = false) {
    MusicManager::PlayAudioNew(key, true, 0, false, isCommon);
}

// Just one of the three parts stays on; shown has to be one of the offer's own, or the whole offer
// would vanish.
void show(const PKRunReady::Offer& offer, const Ref<SceneObject>& shown) {
    for (const Ref<SceneObject>& part : {offer.taken, offer.video, offer.price})
        part->setActive(part == shown);
}

// At the sprite's own size.
void show(engine::Image& image, std::shared_ptr<engine::Sprite> sprite) {
    // The sprite goes in before the size is asked for, since the size follows from it.
    image.sprite = std::move(sprite);
    image.object().setLocalScale(Vector3::one());
    image.object().setSize(image.preferredSize());
    image.object().setActive(true);
}

}

void PKRunReady::onWake() {
    Panel::onWake();
    // The label's parent is switched rather than the label, so what surrounds the name disappears
    // with it until Init or Place brings it back.
    playerName->object().parent()->setActive(false);
    for (const Ref<engine::Text>& name : NPCName) name->object().parent()->setActive(false);
    CountDownObj->setActive(false);
}

void PKRunReady::Show(const CallBack_Void& callback, const std::vector<Ref<SceneObject>>& npcs,
                      const std::vector<int32_t>& ids, const std::vector<std::string>& names) {
    openOnTop(200);
    instance->Init(callback, npcs, ids, names);
}

void PKRunReady::Init(const CallBack_Void& callback, const std::vector<Ref<SceneObject>>& npcs,
                      const std::vector<int32_t>&, const std::vector<std::string>& names) {
    StartImage->object().setActive(false);
    PropItemObj->object().setActive(true);
    PropItemObj->restart();
    SetObjAwakeHide(false);
    CountDownObj->setActive(false);
    playerName->text = pkNames::own();
    playerName->object().parent()->setActive(true);
    SetObjActive(true);
    m_callback = callback;
    // A pause left from an earlier opening would hold the new search for good.
    isPauseCoroutine = isShort_ = false;
    isSearching_ = true;
    // An earlier search has to end first, or two routines would place rivals and fill npcList at
    // once.
    stopRoutines();
    startRoutine(FindRivals(npcs, names));
    show(Energy(), VideoBtnEnergy);
    show(Shield(), VideoBtnShield);
    refreshDiamond();
    play("SearchingPlayer");
}

void PKRunReady::SetObjActive(bool isActive) {
    for (const Ref<SceneObject>& part : HideObj) part->setActive(isActive);
}

void PKRunReady::SetObjAwakeHide(bool isActive) {
    for (const Ref<SceneObject>& part : ObjAwakeHide) part->setActive(isActive);
}

// ---------------------------------------------------------------- help for the race

void PKRunReady::refreshDiamond() {
    diamondNum->text = engine::str(ItemManager::instance->GetItem(ItemID::Diamond)->Count());
}

void PKRunReady::OnclickVideoSpeedUp() {
    PlayVideo(false);
}

void PKRunReady::OnclickVideoShield() {
    PlayVideo(true);
}

void PKRunReady::PlayVideo(bool isShield) {
    // Once the last rival stands, nothing looks at isPauseCoroutine any more, so a video could not
    // hold back the countdown.
    if (AreRivalsHere()) return;
    isPauseCoroutine = true;
    UniversalVideoManager::PlayVideo(isShield ? -21 : -22, 0, 0, {this, [this, isShield](bool isSeen) {
                                                                      // The search goes on whether or not the video was
                                                                      // seen; only the reward depends on it.
                                                                      isPauseCoroutine = false;
                                                                      if (isSeen) Take(isShield);
                                                                  }});
}

void PKRunReady::OnclickPriceEnergu() {
    Pay(false);
}

void PKRunReady::OnClickPriceShield() {
    Pay(true);
}

void PKRunReady::Pay(bool isShield) {
    if (AreRivalsHere()) return;
    if (ItemManager::instance->UseItem(ItemID::Diamond, price)) return Take(isShield);
    // The payment did not go through: the search waits, and isShort_ lets GainFocus know that it
    // has to resume it.
    isPauseCoroutine = isShort_ = true;
    UIUniversalView::Show("", "钻石不足", "", "", "", [](bool) { UIUniversalView::Hide(); });
}

void PKRunReady::GainFocus() {
    // The exchange clears the flag, so one shortage resumes the search once. Focus gained for
    // another reason leaves a video's pause alone.
    if (!std::exchange(isShort_, false)) return;
    isPauseCoroutine = false;
    refreshDiamond();
}

void PKRunReady::Take(bool isShield) {
    SetVideoSuccess(isShield);
    // The shield is the race's own matter, while energy is set to the run display's maximum and
    // stays as it was if there is no such display.
    if (isShield)
        race().PkRunShield();
    else if (const Ref<GameRunUI> display = GameRunUI::instance)
        DataController::setCurCollectEnergyNum(display->MaxCollectEnergy);
}

void PKRunReady::SetVideoSuccess(bool isShield) {
    refreshDiamond();
    const Offer had = isShield ? Shield() : Energy(), other = isShield ? Energy() : Shield();
    show(had, had.taken);
    // Taking the shield first turns energy from a video into a purchase; if energy was taken
    // already, its check mark stays.
    if (!other.taken->activeSelf()) show(other, other.price);
}

// ---------------------------------------------------------------- the rivals

Routine PKRunReady::FindRivals(std::vector<Ref<SceneObject>> npcs, std::vector<std::string> names) {
    // From here on the list counts who has come, which AreRivalsHere compares with the number of
    // name labels.
    npcList.clear();
    // This is the index of the rival for the left lane. The other goes right, so the two never
    // share a lane.
    const size_t left = engine::random::range(0, 2) == 0 ? 0 : 1;
    for (size_t i = 0; i < npcs.size(); ++i) {
        // The first rival takes 3 to 3.5 seconds, the second 2 to 3.5. The wait itself runs on
        // during a pause, which is looked at only afterwards.
        co_await engine::seconds(engine::random::range(3.0f - static_cast<float>(i), 3.5f));
        while (isPauseCoroutine) co_await engine::nextFrame();
        // There must be a name for each rival, as at() throws when the list is shorter.
        Place(*npcs[i], names.at(i), i == left ? -1 : 1);
        npcList.push_back(npcs[i]);
        const auto animator = npcs[i]->getBelow<engine::Animator>();
        if (animator) animator->play("NPCIdle");
        co_await engine::seconds(0.1);
        if (animator) {
            animator->play("PKReady");
            animator->advance(0);
        }
    }
    // Until CountDown clears isSearching_, so during these 0.3 seconds as well, the back key still
    // leads out.
    PropItemObj->playBackwards();
    co_await engine::seconds(0.3);
    Routine rest = CountDown();
    co_await std::move(rest);
}

void PKRunReady::Place(SceneObject& npc, const std::string& name, int32_t lane) {
    // Lane -1 uses index 0 and lane 1 uses index 1, for the positions as well as for the name
    // labels.
    const size_t side = lane < 0 ? 0 : 1;
    npc.setPosition(race().GetNpcPos(&npc, lane).at(side));
    // The player's own rotation is copied, so that the rivals are turned the way he is.
    npc.setLocalRotation(race().GetPlayerTrans()->localRotation());
    npc.setActive(true);
    NPCName.at(side)->text = pkNames::lines(name);
    NPCName.at(side)->object().parent()->setActive(true);
}

// ---------------------------------------------------------------- 3, 2, 1

void PKRunReady::display321(std::shared_ptr<engine::Sprite> sprite) {
    // The digits and the start sign replace each other, so each of these two methods hides the
    // other's image first.
    StartImage->object().setActive(false);
    show(*CountDownImg, std::move(sprite));
}

void PKRunReady::displayStart(std::shared_ptr<engine::Sprite> sprite) {
    CountDownImg->object().setActive(false);
    show(*StartImage, std::move(sprite));
}

Routine PKRunReady::CountDown() {
    // From now on OnClose passes the back key to the run display instead of leaving.
    isSearching_ = false;
    CountDownObj->setActive(true);
    CountDownImg->object().setActive(false);
    SetObjActive(false);
    MusicManager::PlayBGM1();
    co_await engine::seconds(0.6);
    // The number runs down along with the sprites: C3 goes with "RaceStart3", C2 with "RaceStart2"
    // and C1 with "RaceStart1".
    int32_t count = 3;
    for (const std::shared_ptr<engine::Sprite>& sprite : {C3, C2, C1}) {
        display321(sprite);
        play(engine::str("RaceStart", count--), true);
        co_await engine::seconds(1);
        CountDownImg->object().setActive(false);
    }
    play("RaceGo");
    MusicManager::PlayRaceStart();
    const Ref<languageManager> texts = languageManager::instance;
    displayStart(texts && texts->isLanType(engine::Language::Chinese) ? CStartCH : CStartEng);
    co_await engine::seconds(1);
    SetObjAwakeHide(false);
    CountDownObj->setActive(false);
    race().CameraMoveToBehind();
    // The race begins 0.6 + 3 × 1 + 1 = 4.6 seconds into the countdown. The panel stays for
    // another 2.667 seconds to finish the camera changes, then closes itself.
    m_callback();
    co_await engine::seconds(0.667);
    race().SetMainCameraEnable(true);
    co_await engine::seconds(2);
    race().SetPkopeningActive(false);
    close();
}

// ---------------------------------------------------------------- back

void PKRunReady::OnClose() {
    if (isSearching_) return OnClickClose();
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->OnClose();
}

void PKRunReady::OnClickClose() {
    // A search still waiting could otherwise place a rival or begin the countdown after the player
    // has left.
    stopRoutines();
    for (const Ref<SceneObject>& npc : npcList)
        if (npc) npc->setActive(false);
    close();
    race().OnStartPKRunCamera_1(true);
    // The same callback goes back to the start panel, so the race can be tried again from there.
    PKRunStartPanel::Show(m_callback);
    // A shield already taken is dropped, as the race it was meant for does not begin.
    race().ClearPkShield();
}

}
