#pragma once

#include "game/ui/localisation/auto_fit_language.h"

namespace game {

class UIShareFaceBook : public AutoFitLanguage {
    DESCRIBED(UIShareFaceBook)
public:
    static constexpr char c_name[] = "UIShareFB";
    static inline Ref<UIShareFaceBook> instance;
    static inline std::string StrShareCont;

    Ref<engine::Text> Sharecontent;

    static void Show(const std::string& shareCont);
    void OnclickShare();
    void OnClickClose();
    void OnClose();

protected:
    void onWake() override;
};

}
