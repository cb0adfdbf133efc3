/*
 * Slides the prop bar in and out and lends it to the guide. OnMove is the switch: by m_isPropShow
 * it either sends the bar out or brings it in with a timer to leave again. Delayed calls are made
 * and cancelled by name, and the handles in m_listObjectHide appear once the bar has gone. For the
 * guide the bar is raised above its siblings until SetBackSibling returns it.
 */
#include "game/hud/buttons/game_run_prop_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/buttons/game_run_prop_button.h"
#include "game/hud/buttons/game_run_prop_tips_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/tween/tween_animation.h"

namespace game {

DESCRIBE(GameRunPropUI, Component,
         FIELDS(m_listButton, m_propTips, m_objectDouble, m_aniamtionHide1, m_listObjectHide, m_isPropShow,
                m_isAutoMove, m_waitTs, m_guid, m_siblingIndex)
             METHODS(Show, ShowFolded, init, Hide, RefreshShow, RefreshShowAnimation, OnMove,
                     OnClickMoveNotAuto, HideProp, HidePropIsAuto, ShowProp, HideMove, CancelMove, ShowDouble,
                     SetBackSibling, ShowGuid, initCDTime, invoke_autoHide, invoke_refreshShowf,
                     invoke_refreshShowt, refresh_showGuid) STATICS(s_cdTime))

void GameRunPropUI::onWake() {
    // Kept so that SetBackSibling can undo the setLastSibling of the guide.
    m_siblingIndex = object().siblingIndex();
}
void GameRunPropUI::onEnabled() {
    GameHelper::addListenerLevel({this, &GameRunPropUI::onLevelEvent});
    Show();
}
void GameRunPropUI::onDisabled() {
    GameHelper::removeListenerLevel({this, &GameRunPropUI::onLevelEvent});
}

void GameRunPropUI::Show() {
    if (m_propTips) m_propTips->Hide();
    ShowDouble(false);
    init();
}

void GameRunPropUI::init() {
    initCDTime();
    object().setActive(true);
    for (const Ref<GameRunPropButton>& button : m_listButton) button->init();
    // A new bar counts as moved by itself, so HidePropIsAuto may fold it.
    m_isAutoMove = m_isPropShow = true;
    invoke_refreshShowt();
    leaveLater();
}

// Show leaves the bar in, so OnMove takes the way out. Completing the slide and showing the
// handles here spares the wait that HideMove sets up.
void GameRunPropUI::ShowFolded() {
    Show();
    OnMove();
    m_aniamtionHide1->complete();
    invoke_refreshShowf();
}

void GameRunPropUI::Hide() {
    object().setActive(false);
}

void GameRunPropUI::ShowDouble(bool isShow) {
    if (m_objectDouble) m_objectDouble->setActive(isShow);
}

// ---------------------------------------------------------------- in and out

void GameRunPropUI::RefreshShow(bool isShow) {
    for (const Ref<SceneObject>& handle : m_listObjectHide) handle->setActive(!isShow);
}
void GameRunPropUI::RefreshShowAnimation(bool isShow) {
    // False does nothing, since HideMove plays the slide out itself.
    if (isShow) m_aniamtionHide1->playBackwards();
}

void GameRunPropUI::OnMove() {
    // A timer from an earlier showing would fold the bar too soon. With a wait of 5 seconds, shown
    // at 0, folded at 2 and back at 4, it would leave at 5 instead of 9.
    for (const char* call : {"invoke_autoHide", "invoke_refreshShowf", "invoke_refreshShowt", "HideMove"})
        cancelCalls(call);
    if (m_isPropShow) return HideMove();
    invoke_refreshShowt();
    leaveLater();
    m_isPropShow = true;
}

void GameRunPropUI::HideMove() {
    m_aniamtionHide1->play();
    // The handles wait for the whole slide, its delay included: 0.3 and 0.2 make 0.5 seconds.
    callLater("invoke_refreshShowf", m_aniamtionHide1->duration + m_aniamtionHide1->delay);
    m_isPropShow = false;
}

void GameRunPropUI::leaveLater() {
    // Leaves one timer at a time, so calling this again starts the wait anew.
    cancelCalls("HideMove");
    callLater("HideMove", m_waitTs);
}

void GameRunPropUI::OnClickMoveNotAuto() {
    // HidePropIsAuto now leaves the bar alone until init or invoke_autoHide sets the flag again.
    // The timer of leaveLater still folds it.
    m_isAutoMove = false;
    OnMove();
}
void GameRunPropUI::HideProp() {
    if (m_isPropShow) OnMove();
}
void GameRunPropUI::HidePropIsAuto() {
    if (m_isPropShow && m_isAutoMove) OnMove();
}
void GameRunPropUI::ShowProp() {
    if (!m_isPropShow) OnMove();
}
void GameRunPropUI::CancelMove() {
    cancelCalls("invoke_autoHide");
}

void GameRunPropUI::invoke_autoHide() {
    m_isAutoMove = true;
    OnMove();
}
void GameRunPropUI::invoke_refreshShowf() {
    RefreshShow(false);
}
void GameRunPropUI::invoke_refreshShowt() {
    RefreshShow(true);
    RefreshShowAnimation(true);
}

// ---------------------------------------------------------------- shown to the player

void GameRunPropUI::ShowGuid() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (!display || !m_guid || m_guid->isGuidFinished()) return;
    display->Pause({this, [this] {
                        constexpr int32_t superSkill = 5;
                        refresh_showGuid();
                        // A guided tap takes an item without looking at the count, so one is added
                        // beforehand.
                        ItemManager::instance->AddItem(superSkill, 1);
                        object().setLastSibling(); // its shelter covers all else
                        m_guid->ShowNextStep();
                    }});
}

void GameRunPropUI::refresh_showGuid() {
    // Puts the bar in at once: the slide is rewound, not played backwards.
    m_isPropShow = true;
    RefreshShow(true);
    m_aniamtionHide1->rewind();
}

void GameRunPropUI::SetBackSibling() {
    if (m_guid) m_guid->SetEnd();
    object().setSiblingIndex(m_siblingIndex);
    KVUIInterface::instance->ResumeGame(false);
}

}
