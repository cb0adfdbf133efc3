#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class InputField;
}

namespace game {

// Asks for the nickname that the rank boards show, then opens the rankings. The arena has its own names.
class UIChangeNameP : public Panel<UIChangeNameP> {
    DESCRIBED(UIChangeNameP)
public:
    static constexpr char c_name[] = "UIChangeName";

    Ref<engine::InputField> inputText;
    static inline bool m_isClose = false; // for the rankings

    static void Show(bool isClose);
    void SetUsrName();
    void OnClose() { onclose(); }
    static void onclose();

protected:
    void onEnabled() override;
};

}
