/*
 * Offers the next hero for the run while a countdown goes on. Show picks curRole, and the offer
 * ends either in Relay, which goes on with that hero, or in GotoNoraml, which runs the callback
 * given to Show. m_islock stops the countdown and the taps while something else is being waited
 * for, and isWatching_ tells that this is a video. offer_ numbers the offers, so that a video's
 * late answer can't count for a newer one.
 */
#include "game/hud/run/game_run_relay.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/app/packs/ui_universal_view_download.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/tables/game_data_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/death/push_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/heroes/ui_universal_view_role.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/animation/theme_tween.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <utility>

namespace game {

DESCRIBE(GameRunRelay, AutoFitLanguage,
         FIELDS(m_spriteImage, m_slider, m_text, m_totalTs, m_islock, deltaTime, m_time, m_isFirst,
                m_roleIndex, m_commVideoBtn, connerADS, m_realayBtn, m_modelRole)
             METHODS(OnClickRelay, OnclickGpFreeVideoBtn, OnclickIosFreeVideobtn, OnclickCommFreeVideoBtn,
                     OnResult, OnClickReduice, GotoNoraml, OnClose, ResetVideoBtn))

namespace {

constexpr int32_t relayVideo = -10, logPage = 10013, logButton = 11012;

}

void GameRunRelay::onWake() {
    AutoFitLanguage::onWake();
    ResetVideoBtn();
}

// Handlers are added to the button and replace nothing, so onWake does this a single time.
void GameRunRelay::ResetVideoBtn() {
    auto& onClick = m_commVideoBtn->get<engine::Button>()->onClick;
    using Handler = engine::Event<>::Handler;
    if (GameHelper::IsGP())
        onClick += Handler(this, &GameRunRelay::OnclickGpFreeVideoBtn);
    else if (GameHelper::IsIos())
        onClick += Handler(this, &GameRunRelay::OnclickIosFreeVideobtn);
    else
        onClick += Handler(this, &GameRunRelay::OnclickCommFreeVideoBtn);
}

void GameRunRelay::Show(CallBack_Void callBack) {
    MusicManager::StopdDialogAudio();
    MusicManager::PlayOneShotUI("relayPanel", false, engine::random::range(0, 2));
    m_callBack = std::move(callBack);
    object().setActive(true);
    m_time = m_totalTs;
    ShowTime();
    m_islock = isWatching_ = false;
    ++offer_;
    deltaTime = 0;
    m_slider->size = 1;

    RoleManager& heroes = RoleManager::instance();
    // Only the first Show marks the hero who is running now, so that he isn't offered as his own
    // successor. The index counts from 0 and the records from 1, hence the + 1.
    if (std::exchange(m_isFirst, false)) {
        m_roleIndex = GameDataManager::getCurrentRoleIndex();
        if (const auto first = heroes.getRoleAttrsByIndex(m_roleIndex + 1)) first->isRelay = true;
    }
    curRole = heroes.getNextShowRoleRelay();
    // Nobody is left who hasn't had a turn. The callback then runs before Show returns.
    if (!curRole || curRole->isRelay) {
        heroes.setCurFreeRoleID(0);
        GotoNoraml();
        return;
    }
    if (m_spriteImage) GameHelper::SetSpriteCustom(m_spriteImage, curRole->relayName);
    const bool isStore = GameHelper::IsGP() || GameHelper::IsIos();
    // A hero already owned needs no video. On the two stores the button shows without asking
    // whether the video is open.
    const bool hasVideo = !curRole->isGet() && (isStore || UniversalVideoManager::isAdsOpen(relayVideo));
    m_commVideoBtn->setActive(hasVideo);
    const Vector3 video = m_commVideoBtn->localPosition();
    // Two buttons stand as mirror images: with the video at 200, the other goes to -200. Alone, it
    // takes the middle.
    m_realayBtn->setLocalPosition({hasVideo ? -video.x : 0, video.y, 0});
    if (m_modelRole) m_modelRole->init(curRole->Iitem(), false, 0, false);
    connerADS->setActive(true);
}

void GameRunRelay::ShowTime() {
    m_text->text = engine::str(m_time, "s");
}

void GameRunRelay::onFrame() {
    if (m_islock) return;
    deltaTime += engine::frame::delta();
    // The bar moves smoothly between whole seconds: with 7 of 10 left and half a second gone it is
    // at 0.65.
    m_slider->size = (static_cast<float>(m_time) - deltaTime) / static_cast<float>(m_totalTs);
    if (deltaTime < 1) return;
    --m_time;
    ShowTime();
    deltaTime = 0;
    // The last second ends the offer without a sound.
    if (m_time <= 0) return GotoNoraml();
    MusicManager::PlayOneShotUI("Countdown");
}

// A tap takes a second off the wait. At 0 it takes no more, and the end is left to onFrame.
void GameRunRelay::OnClickReduice() {
    // Who doesn't want to wait for the video has the rest of the time.
    if (std::exchange(isWatching_, false)) {
        m_islock = false;
        return;
    }
    if (m_islock || m_time <= 0) return;
    --m_time;
    ShowTime();
}

// ---------------------------------------------------------------- somebody takes over

void GameRunRelay::OnClickRelay() {
    if (m_islock) return;
    // Stays locked, so that the countdown can't end the offer while the hero is being bought or
    // loaded.
    m_islock = true;
    if (!curRole->isGet())
        OfferHero();
    else if (IsPackOnDevice())
        Relay();
    else
        LoadPack({this, &GameRunRelay::Relay}, {this, &GameRunRelay::GotoNoraml});
}

void GameRunRelay::OfferHero() {
    UIUniversalViewRole::Show(curRole, curRole->itemID, {this, &GameRunRelay::GotoNoraml}, 1000);
}

std::string GameRunRelay::HeroPack() const {
    // Packs count from 1: the hero two after firstHero has "player3".
    return engine::str("player", curRole->itemID - firstHero + 1);
}

bool GameRunRelay::IsPackOnDevice() const {
    // The first hero counts as present without a look at the packs.
    return curRole->itemID == firstHero || AppBundleAgent::HasAssetInLocal(HeroPack(), HeroPack());
}

void GameRunRelay::LoadPack(const CallBack_Void& whenLoaded, const CallBack_Void& otherwise) {
    AppBundleAgent::LoadAssetBundle<SceneObject>(
        DataController::instance, HeroPack(), HeroPack(), true, false,
        [whenLoaded](const auto&) { whenLoaded(); }, otherwise);
}

void GameRunRelay::Relay() {
    // Marked as used, so that Show won't offer this hero again.
    curRole->isRelay = true;
    OnClose();
    // Back from counting from 1 to counting from 0.
    KVUIInterface::instance->StartRelay(curRole->showIndex - 1);
    if (GameRunUI::instance) GameRunUI::instance->game_showPetRelay({});
}

void GameRunRelay::OnclickGpFreeVideoBtn() {
    if (IsPackOnDevice()) return OnclickCommFreeVideoBtn();
    if (m_islock) return;
    m_islock = true;
    const CallBack_Void unlock{this, [this] { m_islock = false; }};
    // The order matters: the lock is released first, because OnclickCommFreeVideoBtn returns at
    // once while it is set.
    CallBack_Void play = unlock;
    play += {this, &GameRunRelay::OnclickCommFreeVideoBtn};
    const CallBack_Void load{this, [this, play] { LoadPack(play, {this, &GameRunRelay::GotoNoraml}); }};
    UIUniversalViewDownload::Show("DownloadInfo1", AppBundleAgent::GetAssetSize(false, {HeroPack()}), load,
                                  unlock, 500);
}
void GameRunRelay::OnclickIosFreeVideobtn() {
    OnclickCommFreeVideoBtn();
}
void GameRunRelay::OnclickCommFreeVideoBtn() {
    if (m_islock) return;
    m_islock = isWatching_ = true;
    const auto answer = [this, asked = offer_](bool isWatched) {
        // An answer that belongs to an earlier offer is dropped.
        if (offer_ == asked) OnResult(isWatched);
    };
    UniversalVideoManager::PlayVideo(relayVideo, 0, 0, {this, answer});
}

void GameRunRelay::OnResult(bool isSuc) {
    // Locked without a video means that a purchase, a download or the close has taken over. An
    // answer after the player stopped waiting finds no lock and still counts.
    const bool isElsewhere = m_islock && !isWatching_;
    if (isElsewhere || !object().isActive()) return; // too late
    m_islock = isWatching_ = false;
    // Without a full view the countdown just goes on from where it stood.
    if (!isSuc) return;
    DataController::instance->SendBtnClickLog(logPage, logButton);
    Relay();
    RoleManager::instance().BeginRelayTrial(curRole->itemID);
    GameRunUI::instance->isRelay = true;
    PushUI::Hide(false);
    GameRunUI::Show();
}

// ---------------------------------------------------------------- nobody does

void GameRunRelay::GotoNoraml() {
    // Closed before the callback runs: it may call Show again, and closing afterwards would hide
    // the new offer. The exchange likewise keeps a callback set by that Show.
    OnClose();
    std::exchange(m_callBack, {})();
    // The next question is there at once: the road between them would flash.
    const SceneObject* next = UIManager::instance ? UIManager::instance->GetTopPanel() : nullptr;
    if (const auto fade = next ? next->get<ThemeTween>() : nullptr) fade->complete();
}

void GameRunRelay::OnClose() {
    // Keeps taps and late answers out until the next Show unlocks it.
    m_islock = true;
    object().setActive(false);
}

}
