#pragma once

#include "game/engine.h"

#include <memory>

namespace game {

class IPayData;
class UIModelHelper;

// A pet that the player doesn't have yet looks on.
class UIModelLevelMapHelper : public Component {
    DESCRIBED(UIModelLevelMapHelper)
public:
    Ref<UIModelHelper> m_model;
    std::shared_ptr<IPayData> m_payData;

    void OnClickUnlock() {}

protected:
    void onEnabled() override;
};

}
