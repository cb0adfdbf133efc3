#include "game/hud/run/game_run_endless_introdution.h"

namespace game {

DESCRIBE(GameRunEndlessIntrodution, AutoFitLanguage, METHODS(OnClose))

void GameRunEndlessIntrodution::Show(CallBack_Void callback) {
    open();
    instance->init(std::move(callback));
}

void GameRunEndlessIntrodution::OnClose() {
    close();
    std::exchange(m_callback, {})();
}

}
