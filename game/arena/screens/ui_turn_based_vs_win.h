#pragma once

#include "game/arena/screens/eraser_reveal.h"
#include "game/ui/panels/panel.h"

#include <string>
#include <utility>

namespace engine {
class Slider;
class Text;
}

namespace game {

// A won match of the arena, and where it leads in the league.
class UITurnBasedVSWin : public Panel<UITurnBasedVSWin> {
    DESCRIBED(UITurnBasedVSWin)
public:
    static constexpr char c_name[] = "UITurnBasedVSWin";

    std::pair<std::string, std::string> m_stringInfo; // badge and name of the league
    Ref<engine::Image> m_imageLevel;
    Ref<engine::Text> m_textLevel;
    Ref<engine::Slider> m_sliderLevel;

    static void Show();
    void init();
    void Refresh();
    void OnClickGetReward();
    void OnClose() { OnClickGetReward(); } // there is no way round the card

private:
    bool hasLeft = false;
};

// The card that every won match gives: more health or more attack, for all matches to come.
class UITurnBasedVSWinGetReward : public Panel<UITurnBasedVSWinGetReward, EraserReveal> {
    DESCRIBED(UITurnBasedVSWinGetReward)
public:
    static constexpr char c_name[] = "UITurnBasedVSWinGetReward";

    Ref<SceneObject> m_objectHP, m_objectAttack; // the card's faces
    bool m_isAddHP = false;

    static void Show();
    void init();
    void Refresh();
    void OnClose();

private:
    Routine RefreshEraser1();

    bool hasLeft = false;
};

}
