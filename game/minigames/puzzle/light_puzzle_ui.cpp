/*
 * Shows one jigsaw at a time with its pieces, progress and prize, and exchanges a full set for
 * that prize. The type and index name the jigsaw; after a change of either, Refresh and
 * RefreshJigsaw redraw the screen from what m_puzzleAttr finds. Refresh does more than draw, since
 * through RfreshModel it can reach OnLoadAward, which uses up the pieces and adds the gift.
 * Another hero may be lent while the screen is open, so the player's own is noted at opening and
 * put back by OnClose.
 */
#include "game/minigames/puzzle/light_puzzle_ui.h"

#include "game/app/data_controller.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/stage_name.h"
#include "game/heroes/records/role_manager.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/minigames/puzzle/box_puzzle_manger.h"
#include "game/minigames/puzzle/puzzle_manger.h"
#include "game/minigames/puzzle/puzzle_msg.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/image_util.h"
#include "game/ui/panels/show.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(TabType, left, right)
DESCRIBE(LightPuzzleUI, AutoFitLanguage,
         FIELDS(m_puzzleType, m_puzzleIndex, tempCurrentRoleID, totalJigsaw, lightEffectTime, m_Tab, testId,
                m_Bg, m_puzzleParent, m_videoBtn, connerADS, AlreadyGetBtn, GetJigsawEffect, previousBtn,
                nextBtn, m_leftHight, m_leftNormal, m_rightHight, m_rightNormal, m_puzzleMsgs, jagsawBg,
                jigsawAni, m_scrollbar, m_progressLab, ProgressLable, m_mode, light, feast, noJigsaw,
                nameText) METHODS(Refresh, RefreshJigsaw, OnClose, ConclickGpFreevideo, OnClickPreviousRole,
                                  OnClickNextRole, OnClickLeftTab, OnClickRightTab, GoToCollect, OnResult,
                                  PlayShapsAni, SetLightEffect, Show, CheckMissionIsComplete)
             RECORDS(m_puzzleAttr))

static const DeveloperScreens::Entry lightPuzzleScreen(LightPuzzleUI::c_name, [] {
    LightPuzzleUI::Show(1, PuzzleType::role, {}, false);
});

namespace {

constexpr int32_t video = -12, firstHero = 100, lastHero = 105;
// The lists of places on the screen are read with at() up to this number, so they need nine
// entries each.
constexpr size_t places = 9;

}

void LightPuzzleUI::onWake() {
    Panel::onWake();
    // showModel moves pets elsewhere and needs this place for the other models.
    modelPlace = m_mode->object().localPosition();
}

// ---------------------------------------------------------------- opening

void LightPuzzleUI::Show(int32_t showindex, PuzzleType puzzleType, const CallBack_Void& callback,
                         bool hideChangeBtn) {
    openOnTop(200);
    // The jigsaw has to be named before init, which already draws it.
    instance->m_puzzleType = puzzleType;
    instance->m_puzzleIndex = showindex;
    instance->init(hideChangeBtn);
    // Kept until OnClose, which calls it once.
    oncloseCallback = callback;
}

void LightPuzzleUI::init(bool hideChangeBtn) {
    endFeast();
    // A video that never answered mustn't block the button after the screen is opened again.
    isWatching = false;
    // An empty index equals no number, so m_puzzleAttr looks the jigsaw up anew.
    shownIndex.reset(); // there may be newer tables
    SetTab(TabType::left);
    show(GetJigsawEffect, false);
    MusicManager::StopdDialogAudio();
    MusicManager::PlayAudioNew("LightPuzzleUI", true);
    // Opened by two taps at once, it must not take its own hero for the player's.
    if (!std::exchange(isOpen, true)) tempCurrentRoleID = RoleManager::instance().ICurrentID();
    Refresh();
    RefreshJigsaw();
    show(AlreadyGetBtn, false);
    show(connerADS, true);
    // Has to come after the player's hero was noted, or OnClose would put the lent one back.
    SetRoleCurrentID();
    show(previousBtn, !hideChangeBtn);
    show(nextBtn, !hideChangeBtn);
}

// Robots stand beside their own hero, whom the player may not own.
void LightPuzzleUI::SetRoleCurrentID() const {
    constexpr int32_t heroes[] = {100, 101, 102, 104, 105};
    // Index 1 lends hero 101; an index outside the list, such as 5, lends nobody.
    if (m_puzzleIndex >= 0 && m_puzzleIndex < static_cast<int32_t>(std::size(heroes)))
        RoleManager::instance().LendRole(heroes[m_puzzleIndex]);
}

std::shared_ptr<PuzzleConfig> LightPuzzleUI::m_puzzleAttr() {
    // Looks up again only when type or index has changed. A jigsaw that wasn't found is remembered
    // too, so callers must expect null.
    if (shownType != m_puzzleType || shownIndex != m_puzzleIndex) {
        shownType = m_puzzleType;
        shownIndex = m_puzzleIndex;
        shown = PuzzleManger::instance().getAttrByIndex(m_puzzleIndex, m_puzzleType);
    }
    return shown;
}

// ---------------------------------------------------------------- how things stand

void LightPuzzleUI::Refresh() {
    const std::shared_ptr<PuzzleConfig> jigsaw = m_puzzleAttr();
    show(noJigsaw, !jigsaw);
    if (nameText) nameText->text = GameHelper::GetStrByCHS(jigsaw ? stageName(*jigsaw->Iitem()) : "拼图");
    show(m_Bg, !jigsaw || !jigsaw->isGet());
    for (size_t i = 0; i < places; ++i) {
        // A place needs both an item and the amount wanted, so the shorter list decides: 9 items
        // with 7 amounts fill 7 places.
        const bool isThere = jigsaw && i < jigsaw->groupItems.size() && i < jigsaw->ItemMaxs.size();
        jagsawBg.at(i)->object().setActive(isThere);
        if (!isThere) {
            m_puzzleMsgs.at(i)->object().setActive(false);
            continue;
        }
        const std::shared_ptr<Item> piece = ItemManager::instance->GetItem(jigsaw->groupItems[i]);
        ImageUtil::SetSprite(jagsawBg[i], piece->spriteName);
        m_puzzleMsgs.at(i)->Init(piece, jigsaw->ItemMaxs[i]);
    }
    RefreshSlide();
    RfreshModel();
    // Asked after RfreshModel, which may just have given the prize; the buttons then go at once.
    showButtons(!jigsaw || jigsaw->isGet());
}

void LightPuzzleUI::showButtons(bool isOwned) {
    show(m_videoBtn, !isOwned);
    ProgressLable->object().setActive(!isOwned);
}

void LightPuzzleUI::RefreshJigsaw() {
    // Counted from nothing on each call, so calling it again does no harm.
    totalJigsaw = 0;
    MusicManager::PlayLaughtPuzzle(m_puzzleIndex);
    const std::shared_ptr<PuzzleConfig> jigsaw = m_puzzleAttr();
    for (size_t i = 0; i < places; ++i) {
        const bool isThere =
            jigsaw && i < jigsaw->groupItems.size() && i < jigsaw->ItemMaxs.size() &&
            ItemManager::instance->GetItem(jigsaw->groupItems[i])->Count() >= jigsaw->ItemMaxs[i];
        // A full place adds 1 and a missing one 0.
        totalJigsaw += isThere;
        // A missing piece is shrunk to nothing rather than switched off; Refresh decides which
        // places are active.
        m_puzzleMsgs.at(i)->object().setLocalScale(isThere ? Vector3::one() : Vector3());
    }
    // Whole numbers, rounded down: 4 full places give 400 / 9 = 44, and nine give 100.
    ProgressLable->text = engine::format(GameHelper::GetStrByKey("KeyJigsawProgress"), totalJigsaw * 100 / 9);
}

void LightPuzzleUI::RefreshSlide() {
    const std::shared_ptr<PuzzleConfig> jigsaw = m_puzzleAttr();
    m_scrollbar->object().setActive(jigsaw != nullptr);
    if (!jigsaw) return m_progressLab->text.clear();
    // The pieces were used up for the prize, so counting them now would show too little.
    if (jigsaw->isGet()) {
        m_scrollbar->size = 1;
        m_progressLab->text = "9/9";
        return;
    }
    const PuzzleManger& jigsaws = PuzzleManger::instance();
    const int32_t owned = jigsaws.AvailablePuzzle(m_puzzleIndex, m_puzzleType),
                  all = jigsaws.AmountPuzzle(m_puzzleIndex, m_puzzleType);
    // Avoids dividing by zero, and the casts keep the fraction: 3 of 9 gives about 0.33, not 0.
    m_scrollbar->size = all == 0 ? 0 : static_cast<float>(owned) / static_cast<float>(all);
    m_progressLab->text = engine::str(owned, "/", all);
}

void LightPuzzleUI::RfreshModel() {
    const std::shared_ptr<PuzzleConfig> jigsaw = m_puzzleAttr();
    const bool isOwned = jigsaw && jigsaw->isGet();
    show(m_puzzleParent, !isOwned);
    m_mode->object().setActive(isOwned);
    show(light, isOwned);
    // A jigsaw that isn't owned yet is tried for completion here, so each Refresh can be the one
    // that gives the prize.
    if (isOwned)
        showModel();
    else if (jigsaw)
        OnLoadAward();
}

void LightPuzzleUI::showModel() {
    // Needs a jigsaw; RfreshModel and OnLoadAward have both checked for one.
    const Item& gift = *m_puzzleAttr()->Iitem();
    m_mode->object().setActive(true);
    m_mode->init(gift.itemId, true, false, RoleManager::instance().ICurrentID());
    // Puts the model back where it was authored, as a pet shown before has moved it.
    m_mode->object().setLocalPosition(modelPlace);
    if (gift.tag == "Mech") {
        m_mode->object().setLocalScale({1.7f, 1.7f, 1});
        // Turning the pages quickly would otherwise leave several of these running for one model.
        stopRoutines("PlayShapsAni");
        startRoutine(PlayShapsAni(), "PlayShapsAni");
    } else if (gift.tag == "pet") {
        m_mode->object().setLocalScale({3, 3, 1});
        m_mode->object().setLocalPosition({0, 300, 0});
    } else {
        m_mode->object().setLocalScale(Vector3::one());
    }
}

Routine LightPuzzleUI::PlayShapsAni() {
    // The model is asked for only after these frames, and it may still be absent then, which is
    // why both it and its animator are tested.
    co_await engine::endOfFrame();
    co_await engine::endOfFrame();
    const Ref<SceneObject> model = m_mode->getModel();
    co_await engine::nextFrame();
    const Ref<engine::Animator> animator = model ? model->getBelow<engine::Animator>() : nullptr;
    if (animator) animator->play("PersonStand");
}

// ---------------------------------------------------------------- the last piece

bool LightPuzzleUI::CheckMissionIsComplete() {
    const std::shared_ptr<PuzzleConfig> jigsaw = m_puzzleAttr();
    return jigsaw && jigsaw->isComplete();
}

void LightPuzzleUI::OnLoadAward() {
    // An unfinished set must leave here before a piece is used.
    if (!CheckMissionIsComplete()) return;
    const std::shared_ptr<PuzzleConfig> jigsaw = m_puzzleAttr();
    ItemManager& items = *ItemManager::instance;
    {
        // The block ends the group before the tip, the model and the sounds begin.
        const auto saved = engine::preferences().group();
        for (size_t i = 0; i < jigsaw->groupItems.size() && i < jigsaw->ItemMaxs.size(); ++i)
            if (!items.UseItem(jigsaw->groupItems[i], jigsaw->ItemMaxs[i])) return;
        // Reached only when each kind of piece could be used, so the gift comes after its price.
        items.AddItem(jigsaw->giftID, 1);
    }
    // Refresh set the background while the jigsaw was still unfinished, so it has to be hidden
    // here.
    show(m_Bg, false);
    UIManager::instance->showAlertTip(engine::format(GameHelper::GetStrByKey("KeyDailyLogin1"),
                                                     GameHelper::GetStrByCHS(stageName(*jigsaw->Iitem()))));
    // Gift 101 loads "player2" and gift 105 "player6"; gift 100 is left out by the >.
    if (jigsaw->giftID > firstHero && jigsaw->giftID <= lastHero) {
        const std::string pack = engine::str("player", jigsaw->giftID - 99);
        AppBundleAgent::LoadAssetBundle<SceneObject>(DataController::instance, pack, pack, true, false, {},
                                                     {});
    }
    showModel();
    show(light, true);
    show(m_puzzleParent, false);
    // The bar was drawn before the prize was given and now has to show 9/9.
    RefreshSlide();
    celebrate();
    MusicManager::PlayerRoleSound(m_puzzleIndex, 0);
    MusicManager::PlayOneShotGame("getRewardClip");
}

void LightPuzzleUI::celebrate() {
    // Leaves at most one celebration on the screen.
    endFeast();
    if (feast) celebration = &clone(*feast, &object());
}

void LightPuzzleUI::endFeast() {
    if (celebration) engine::destroy(celebration.get());
}

// ---------------------------------------------------------------- a video brings a piece

void LightPuzzleUI::ConclickGpFreevideo() {
    const std::shared_ptr<PuzzleConfig> jigsaw = m_puzzleAttr();
    // A second tap during a video would otherwise start another one.
    if (!jigsaw || !isOpen || isWatching) return;
    if (jigsaw->isGet())
        return UIManager::instance->showAlertTip(
            engine::format(GameHelper::GetStrByKey("KeyCollectedJagsaw"),
                           GameHelper::GetStrByCHS(stageName(*jigsaw->Iitem()))));
    size_t target = 0;
    // There is no break, so the last unfinished place wins: with places 2 and 6 missing, 6 is
    // taken. If nothing is missing, it stays at 0.
    for (size_t i = 0; i < jigsaw->groupItems.size() && i < jigsaw->ItemMaxs.size(); ++i)
        if (ItemManager::instance->GetItem(jigsaw->groupItems[i])->Count() < jigsaw->ItemMaxs[i]) target = i;
    const int32_t piece = jigsaw->groupItems.at(target);
    // Set before the call because the answer may come inside it; set afterwards, it would block
    // the button for good.
    isWatching = true;
    // The piece is held by value, since the player may turn to another jigsaw before the answer
    // comes.
    UniversalVideoManager::PlayVideo(video, 0, 0, [piece](bool isWatched) {
        // The piece was earned, also when the screen was closed meanwhile.
        if (isWatched) ItemManager::instance->AddItem(piece, 1);
        // The panel is looked up again through instance instead of being captured, as it may be
        // gone by now.
        if (!instance) return;
        instance->isWatching = false;
        if (isWatched && instance->isOpen) instance->OnVideo(piece);
    });
    if (!isWatching) return; // it has answered at once
    Refresh();
    RefreshJigsaw();
}

void LightPuzzleUI::OnVideo(int32_t pieceID) {
    const std::shared_ptr<PuzzleConfig> jigsaw = m_puzzleAttr();
    if (jigsaw) {
        // If the player has turned to a jigsaw without this piece, the search ends at the list's
        // size and the effect is skipped, but the screen is still redrawn.
        const auto found = std::ranges::find(jigsaw->groupItems, pieceID);
        const auto place = static_cast<size_t>(found - jigsaw->groupItems.begin());
        if (place < std::min(places, jigsaw->groupItems.size())) {
            GetJigsawEffect->setParent(&jagsawBg.at(place)->object(), false);
            GetJigsawEffect->setLocalPosition({0, 0, -300});
            // The place has to be active before its animation is restarted.
            m_puzzleMsgs.at(place)->object().setActive(true);
            jigsawAni.at(place)->restart();
            // The wait of an earlier piece would otherwise switch the new effect off too soon.
            stopRoutines("SetLightEffect");
            startRoutine(SetLightEffect(), "SetLightEffect");
        }
    }
    Refresh();
    RefreshJigsaw();
}

Routine LightPuzzleUI::SetLightEffect() {
    // Off and on again, so an effect still showing from the last piece is enabled afresh.
    GetJigsawEffect->setActive(false);
    GetJigsawEffect->setActive(true);
    co_await engine::seconds(lightEffectTime);
    GetJigsawEffect->setActive(false);
}

// ---------------------------------------------------------------- from one to the next

void LightPuzzleUI::turnTo(int32_t index) {
    m_puzzleIndex = index;
    // The celebration belongs to the jigsaw that is being left.
    endFeast();
    // Comes before Refresh, because showModel passes the current hero on to the model.
    if (m_puzzleType == PuzzleType::mecha) SetRoleCurrentID();
    Refresh();
    RefreshJigsaw();
}

void LightPuzzleUI::OnClickNextRole() {
    if (m_puzzleType != PuzzleType::role) {
        // Indexes run from 0 to 5 and then start over; for mechas 3 is passed over, so 2 leads to
        // 4.
        int32_t next = m_puzzleIndex + 1;
        if (m_puzzleType == PuzzleType::mecha && next == 3) next = 4; // nobody has cut that one
        return turnTo(next > 5 ? 0 : next);
    }
    const int32_t count = PuzzleManger::instance().getPuzzleCount(m_puzzleType);
    // The remainder below can't be taken with a count of zero.
    if (count == 0) return;
    // With 5 jigsaws this goes 2, 3, 4, 5 and back to 2: at 5 the remainder is 0. Index 1 leads to
    // 2 but isn't returned to.
    const int32_t rest = m_puzzleIndex % count;
    turnTo(rest == 0 ? 2 : rest + 1);
}

void LightPuzzleUI::OnClickPreviousRole() {
    if (m_puzzleType != PuzzleType::role) {
        // The same round backwards: a mecha goes from 4 to 2, and 0 leads to 5.
        int32_t next = m_puzzleIndex - 1;
        if (m_puzzleType == PuzzleType::mecha && next == 3) next = 2;
        return turnTo(next < 0 ? 5 : next);
    }
    const int32_t count = PuzzleManger::instance().getPuzzleCount(m_puzzleType);
    if (count == 0) return;
    // With 5 jigsaws, 4 gives (5 + 4 - 2) % 5 = 2 and so 3, while 2 gives 0 and so 5. Adding the
    // count keeps the remainder from being negative at index 1.
    const int32_t rest = (count + m_puzzleIndex - 2) % count;
    turnTo(rest == 0 ? 5 : rest + 1);
}

void LightPuzzleUI::SetTab(TabType tab) {
    m_Tab = tab;
    const bool isLeft = tab == TabType::left;
    // Each tab has a highlighted and a plain picture, and just one of the two is shown.
    show(m_leftHight, isLeft);
    show(m_leftNormal, !isLeft);
    show(m_rightHight, !isLeft);
    show(m_rightNormal, isLeft);
}

void LightPuzzleUI::OnClickLeftTab() {
    if (m_Tab != TabType::left) SetTab(TabType::left);
}
void LightPuzzleUI::OnClickRightTab() {
    if (m_Tab != TabType::right) SetTab(TabType::right);
}

void LightPuzzleUI::GoToCollect() {
    engine::logError("GoToCollect");
}

// For trying it out: what a box would give.
void LightPuzzleUI::OnResult() {
    const std::shared_ptr<PuzzleConfig> jigsaw = m_puzzleAttr();
    const auto box = BoxPuzzleManger::instance().getAttrByIndex(testId);
    // Open really gives the rewards to the player, so the Refresh after it may find the set full
    // and hand over the prize.
    if (box && jigsaw && !jigsaw->isGet()) box->Open();
    Refresh();
}

void LightPuzzleUI::OnClose() {
    // A second call finds the screen closed already, so the hero is put back and the callback
    // called just once per opening.
    if (!std::exchange(isOpen, false)) return;
    endFeast();
    // Taken out before it is called, so a callback that opens this screen again can leave a new
    // one without its being lost.
    const CallBack_Void callback = std::exchange(oncloseCallback, {});
    // The player's own hero is back before the callback runs.
    RoleManager::instance().setICurrentID(tempCurrentRoleID);
    close();
    callback();
}

}
