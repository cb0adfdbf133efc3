/*
 * Declares the share panel; its text is static, so Show can store it before there is an instance.
 */
#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Tells friends what the player has done.
class UIShareFaceBook : public Panel<UIShareFaceBook> {
    DESCRIBED(UIShareFaceBook)
public:
    static constexpr char c_name[] = "UIShareFB";
    static inline std::string StrShareCont;

    Ref<engine::Text> Sharecontent;

    static void Show(const std::string& shareCont);
    void OnclickShare();
    void OnClickClose();
    void OnClose();
};

}
