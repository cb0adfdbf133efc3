#pragma once

#include "game/hud/types.h"
#include "game/ui/panels/panel.h"

namespace game {

// Where a paused run stands, and the ways back and out. Who opens it has paused the run.
class PauseUI : public Panel<PauseUI> {
    DESCRIBED(PauseUI)
public:
    static constexpr char c_name[] = "GamePausePanel";

    Ref<engine::Text> currentCoin, currentDebris, currentTimes; // coins, score, time
    GameModel m_endlessType = GameModel::None;
    int32_t i = 0; // 1: the player was asked whether to leave

    static void Show();
    void OnClose();
    void OnHide() { close(); }
    void OnClickMenu();
    void callback_menu(bool isOK);
    void OnMenuLoaded();
};

}
