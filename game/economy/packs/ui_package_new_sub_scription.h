#pragma once

#include "game/ui/panels/panel.h"

#include "engine/base/ordered_map.h"

namespace engine {
class Text;
}

namespace game {

// What the holder of the monthly card may take each day.
class UIPackageNewSubScription : public Panel<UIPackageNewSubScription> {
    DESCRIBED(UIPackageNewSubScription)
public:
    static constexpr char c_name[] = "UIPackageNewSubscription";

    engine::OrderedMap<int32_t, int32_t> newDailyreward; // how many, by item
    Ref<SceneObject> CollectBtn;
    Ref<engine::Text> LblCollectButton;
    Ref<SceneObject> descriptionObject1, descriptionObject2;               // for China
    Ref<SceneObject> objCHBtn, objENBtn, objPROBtn, objINDOBtn, objCHTBtn; // one of them, by language

    static void Show(const CallBack_Void& callback = {});
    void NewMonthlyOnclickCollect();
    void onclose();
    void OnClose() { onclose(); }

protected:
    void onWake() override;

private:
    void showButtons();
    void showCollect();
};

}
