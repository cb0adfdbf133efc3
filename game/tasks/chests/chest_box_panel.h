#pragma once

#include "game/ui/panels/panel.h"

#include <vector>

namespace game {

class ChestBoxItem;

// The chests found in runs, and those that can be bought. The first one that a player opens teaches it.
class ChestBoxPanel : public Panel<ChestBoxPanel> {
    DESCRIBED(ChestBoxPanel)
public:
    static constexpr char c_name[] = "ChestBoxPanel";

    static inline bool IsPlayCardAni = false; // a reward's card is coming up

    Ref<SceneObject> BoxInCharge, openboxFinger;
    Ref<SceneObject> finger;                  // at the first chest, once there is one
    std::vector<Ref<ChestBoxItem>> boxInGame; // in the order in which they open
    Ref<SceneObject> chargeBox;               // template
    Ref<SceneObject> m_boxInPriceParent;

    static void Show();
    static bool isFirstTutorialOpenBoxEnd();
    static void setIsFirstTutorialOpenBoxEnd(bool value);
    void Refresh();
    void CreatBoxInCharge();
    void OnclickInstruction();
    void OnClose();

protected:
    void onWake() override;
};

}
