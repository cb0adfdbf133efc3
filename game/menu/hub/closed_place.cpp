/*
 * Logs the wanted screen and answers its caller a frame later; Visit shows the player a notice
 * first.
 */
#include "game/menu/hub/closed_place.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"

namespace game {

namespace {

// Takes a copy, because the caller's reference may be gone when the routine resumes.
Routine close(CallBack_Void closed) {
    co_await engine::nextFrame();
    closed();
}

}

void ClosedPlace::Visit(const std::string& screen, const CallBack_Void& closed) {
    GameHelper::ShowAlertTip("这里还在装修，过几天再来看看吧！");
    Skip(screen, closed);
}

void ClosedPlace::Skip(const std::string& screen, const CallBack_Void& closed) {
    engine::notBuilt(screen);
    UIManager::instance->startRoutine(close(closed));
}

}
