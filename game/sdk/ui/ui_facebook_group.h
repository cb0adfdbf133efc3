#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

// Invites to the game's group or page, with a reward for the first visit.
class UIFacebookGroup : public Panel<UIFacebookGroup> {
    DESCRIBED(UIFacebookGroup)
public:
    static constexpr char c_name[] = "UIFaceBookgroup", GroupDisplayTiems[] = "GroupDisplayTimes";

    Ref<SceneObject> GroupInfoText, PageInfoText, ENGGroupInfoText, ENGPageInfoText;
    std::vector<Ref<SceneObject>> FacebookPage, FacebookGroup, ENGObj, CHObj;
    std::vector<Ref<engine::Text>> AutoFitT;

    static void Show();
    void onclickToFBGroup();

    // The player left for the group; the reward waits for the return.
    static bool isclickJoin();
    static void setIsclickJoin(bool value);

protected:
    void onEnabled() override;
    void onPaused(bool isPaused) override;
};

}
