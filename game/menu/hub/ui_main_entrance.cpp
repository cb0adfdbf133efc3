/*
 * Follows a hero's entrance frame by frame. onFrame adds to m_time while the entrance runs and,
 * through ShowControls, swaps the skip button for the hub's controls once the hero's time is up.
 * onLateFrame then carries out requested skips and lets Speak play the sounds. Pages count from 1,
 * and page 0 has no hero, so both frame handlers leave early there. Speak holds back its idle
 * lines until m_musicLock is opened.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/menu/hub/ui_main.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/input/input.h"
#include "engine/scene/frame.h"

#include <algorithm>

// While a hero enters, the hub steps back; then the hero speaks.
namespace game {

namespace {

UIInterface& stage() {
    return *KVUIInterface::instance->mInf;
}

// A hero without an entry is never reached.
float ofHero(const std::vector<float>& values, int32_t page, float otherwise) {
    // Page 1 reads entry 0. Page 0 gives -1, which becomes a huge size_t, so it fails the range
    // test and yields the fallback.
    const auto i = static_cast<size_t>(page - 1);
    return i < values.size() ? values[i] : otherwise;
}

}

void UIMain::SetTime(float time) {
    m_time = time;
    show(m_buttonSkipAni, time < ofHero(m_selectRoleTimes, m_roleIndex, 0));
}

void UIMain::onFrame() {
    UIChangeTimer += engine::frame::delta();
    ShowNextOffers();
    if (m_roleIndex == 0) {
        ShowObject();
        stage().SetSelectBGScene(true);
        return;
    }
    isJustShow = false;
    if (stage().isUISelect()) {
        if (static_cast<size_t>(m_roleIndex) > m_selectRoleTimes.size()) return;
        FollowEntrance();
    } else {
        // Reset here so that the next entrance counts from zero.
        m_time = 0;
        ShowObject();
        stage().SetSelectBGScene(true);
    }
    if (stage().isInTurial()) show(firstObjectPackageHide, false);
    RefreshActivity();
}

void UIMain::FollowEntrance() {
    m_time += engine::frame::delta();
    const bool isOver = m_time >= ofHero(m_selectRoleTimes, m_roleIndex, 0);
    ShowControls(isOver);
    stage().SetSelectBGScene(isOver);
    DoubleClick();
}

void UIMain::ShowControls(bool isShown) {
    show(m_buttonSkipAni, !isShown);
    // The first object stands for the whole list: if it is already in the wanted state, nothing is
    // switched this frame.
    if (m_ShowlistObj.empty() || m_ShowlistObj.front()->activeSelf() == isShown) return;
    show(m_ShowlistObj, isShown);
    if (DataController::isForceTutorialEnd()) show(m_ShowlistObjTutEnd, isShown);
}

void UIMain::DoubleClick() {
    if (!m_buttonSkipAni->activeSelf() || !engine::input::isPointerDown()) return;
    const double now = engine::frame::realtime();
    // Two presses less than 0.2 seconds apart skip the entrance: 5.00 and 5.15 do, 5.00 and 5.30
    // do not.
    if (now - t1 < 0.2) OnClickSkipSelectAni();
    t1 = now;
}

void UIMain::OnClickSkipSelectAni() {
    m_roleAni = RoleAni::None;
    if (stage().isUISelect()) stage().SkipDoCameraEffect();
}

void UIMain::onLateFrame() {
    ShowGifts();
    if (m_roleIndex == 0) {
        isSkipAnim = false;
        return;
    }
    const SceneObject* dialog = isSkipAnim ? UIManager::instance->GetPanel("UIUniversalView") : nullptr;
    if (isSkipAnim && stage().isUISelect() && !(dialog && dialog->isActive())) {
        // onFrame clears isJustShow, so a skip asked for while it is still set is repeated on the
        // next late frame.
        isSkipAnim = isJustShow;
        OnClickSkipSelectAni();
        HideObject();
        show(m_buttonSkipAni, false);
    }
    if (m_isCancel) {
        m_isCancel = false;
        stage().SkipDoCameraEffect();
    }
    Speak(stage().isUISelect());
}

void UIMain::Speak(bool isEntering) {
    const auto isReached = [this](const std::vector<float>& moments) {
        return stage().normalizedTime() > std::clamp(ofHero(moments, m_roleIndex, 1), 0.f, 1.f);
    };
    if (isEntering && m_musicLock && isReached(m_selectRoleMusicRatio)) {
        // Opened even if another panel is on top, so the greeting is then dropped, not played
        // late.
        m_musicLock = false;
        const SceneObject* top = UIManager::instance->GetTopPanel();
        if (top && top->name() == object().name()) MusicManager::PlayerRoleSound(m_roleIndex - 1, 0);
    }
    if (isEntering && m_musicJump && m_roleAni == RoleAni::Select && isReached(m_jumpMusicRatio)) {
        m_musicJump = false;
        MusicManager::PlayLaught();
    }
    if (m_musicLock) return;
    // Another open panel restarts the wait, so the idle line needs 15 seconds with the hub alone.
    if (!GameHelper::IsOnlyPanel()) m_waitTime = 0;
    m_waitTime += engine::frame::delta();
    constexpr float idleTime = 15;
    if (m_waitTime < idleTime) return;
    m_waitTime = 0;
    MusicManager::PlayerBaseTimeSound(m_roleIndex - 1);
}
}
