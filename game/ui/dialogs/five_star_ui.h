#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

// Asks for a good rating in the store, or for advice.
class FiveStarUI : public Panel<FiveStarUI> {
    DESCRIBED(FiveStarUI)
public:
    static constexpr char c_name[] = "FiveStars";
    static inline Ref<FiveStarUI>& instace = instance;

    Ref<engine::Text> commentTip;

    static void Show();
    void init();
    void OnclickOk();
    void OnclickAdvic();
    void OnClose(); // and asks what was wrong
    void ClosePanel() { close(); }

protected:
    void onPaused(bool isPaused) override;
};

}
