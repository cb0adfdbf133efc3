#pragma once

#include "game/core/values/callbacks.h"
#include "game/hud/types.h"
#include "game/ui/panels/panel.h"

namespace game {

class GameOverRunUI;
class ModelLevelMessage;

// A small result that leads to the title, or back into a paused run. Only the developers' list opens it.
class GameOverUI : public Panel<GameOverUI> {
    DESCRIBED(GameOverUI)
public:
    static constexpr char c_name[] = "GameOverPanel";

    GameModel m_endlessType = GameModel::None;
    bool m_isPause = false; // the run can go on
    Ref<GameOverRunUI> m_runUI;

    static void Show(bool isPause);
    static void Hide();
    void init(bool isPause);
    void SendPlayLog();
    void Refresh();
    void OnClose();
    void OnClickMenu();
    void OnClickLog() {}
    void close(const CallBack_Void& callback);
    void goto_menu();
    static std::shared_ptr<ModelLevelMessage> m_message(); // none outside of levels
};

}
