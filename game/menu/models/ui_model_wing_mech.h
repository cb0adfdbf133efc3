#pragma once

#include "game/menu/models/ui_model_wing.h"

#include "engine/scene/event.h"

#include <string>

namespace engine {
class Text;
}

namespace game {

class UIModelHelper;

// What the current hero may want next: his wings, and once he has them the first mech.
class UIModelWingMech : public UIModelWing {
    DESCRIBED(UIModelWingMech)
public:
    Ref<UIModelHelper> m_modelMech;
    Ref<engine::Text> m_textName;
    std::string m_stringWing = "翅膀", m_stringMech = "机甲";
    int32_t m_itemID = -1;           // of what is shown
    engine::Event<> onWings, onMech; // a tap on the one or the other

    void createModel() override;
    void destroy_model() override;
    void OnClickMapWingMech();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void onLevel(int32_t itemID);
};

}
