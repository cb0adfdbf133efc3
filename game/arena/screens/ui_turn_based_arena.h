#pragma once

#include "game/ui/panels/panel.h"

#include <string>
#include <utility>
#include <vector>

namespace engine {
class Image;
class Slider;
class Text;
class TweenAnimation;
}

namespace game {

// Somebody who waits in the lobby, too.
class UITurnBasedArenaCard : public Component {
    DESCRIBED(UITurnBasedArenaCard)
public:
    Ref<engine::Image> m_imageIcon;
    Ref<engine::Text> m_textName, m_textRegion;

    void init() { Refresh(); }
    void Refresh();
};

// How a match between others ended. A new one each time it is shown.
class UITurnBasedTips : public Component {
    DESCRIBED(UITurnBasedTips)
public:
    Ref<engine::TweenAnimation> m_animation;
    Ref<engine::Text> m_textTips;
    std::string m_stringFormat; // who, against whom, and how it went

    void OnRestart();

protected:
    void onEnabled() override { OnRestart(); }
};

// The arena's lobby: the player's league, and who else is there.
class UITurnBasedArena : public Panel<UITurnBasedArena> {
    DESCRIBED(UITurnBasedArena)
public:
    static constexpr char c_name[] = "UITurnbasedArena";

    std::vector<Ref<UITurnBasedArenaCard>> m_listCard; // the first is copied as often as needed
    float m_FoffsetY = 100;
    Ref<engine::Slider> m_sliderLevel;
    Ref<engine::Text> m_textprogress;
    Ref<engine::Image> m_imageInfo;
    Ref<engine::Text> m_textInfoName;
    std::pair<std::string, std::string> m_stringInfo; // badge and name of the league
    int32_t m_level = 0;
    float m_FrefreshOnline = 5; // seconds
    Ref<engine::Text> m_textNumber;
    int32_t m_numberMin = 1000, m_numberMax = 2000; // players online

    static void Show();
    void init();
    void Refresh();
    void RefreshOnline();
    void OnClickStart();

private:
    Routine RefreshOnline1();
};

}
