/*
 * Shows invented winner messages at random intervals while the panel is open. Show opens the panel
 * and calls init, which loads the rows for one id, hides the message and starts the BroadCast
 * loop. Each round waits, picks a row and lets say build the text and replay the animation.
 */
#include "game/ui/widgets/ui_broad_cast.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/file_util.h"
#include "game/server/quorlin_sdk.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIBroadCast, Component,
         FIELDS(m_listBroadConfig, typeID, m_FMinTime, m_FMaxTime, m_textTips, m_animatorTips)
             METHODS(Show, Hide, init, HideBradCast, RefreshBroadCast, Refresh, setToTop, BroadCast, OnClose))

namespace {

// From the developer screens it opens with the rows whose competition_version is -1.
const DeveloperScreens::Entry broadCastScreen(UIBroadCast::c_name, [] { UIBroadCast::Show(-1); });

}

void UIBroadCast::Show(int32_t id) {
    open();
    instance->init(id);
}

void UIBroadCast::init(int32_t id) {
    typeID = id;
    m_listBroadConfig.clear();
    FileUtil::loadConfig("BigWheelBroadCastConfigList", m_listBroadConfig);
    std::erase_if(m_listBroadConfig, [id](const auto& row) { return row.competition_version != id; });
    HideBradCast();
    RefreshBroadCast();
}

void UIBroadCast::HideBradCast() {
    m_animatorTips->object().setActive(false);
}

void UIBroadCast::RefreshBroadCast() {
    // Ends a loop that is already running; otherwise a second init would leave two of them
    // announcing side by side.
    stopRoutines("BroadCast");
    startRoutine("BroadCast");
}

Routine UIBroadCast::BroadCast() {
    for (;;) {
        co_await engine::seconds(engine::random::range(m_FMinTime, m_FMaxTime));
        // Going on to the next round passes through the wait again, so an empty list or a lost
        // connection does not spin, and messages resume once there is a connection.
        if (m_listBroadConfig.empty() || !QuorlinSDK::IsHaveInternet()) continue;
        say(engine::random::pick(m_listBroadConfig));
    }
}

void UIBroadCast::say(const BigWheelBroadCastConfig& row) {
    m_textTips->text = engine::str(GameHelper::GetStrByCHS("玩家****"), engine::random::range(1000, 9999),
                                   GameHelper::GetStrByCHS(row.desc), GameHelper::GetStrByCHS(row.itemname));
    // HideBradCast switched this object off, so it must be on before its animation plays.
    m_animatorTips->object().setActive(true);
    m_animatorTips->playAgain();
}

}
