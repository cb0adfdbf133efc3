#pragma once

#include "game/engine.h"
#include "game/server/types.h"

namespace game {

class SDKInstance;

// Knows for which channel the game was built, and holds that platform's adapter.
class SDKManager : public Component {
    DESCRIBED(SDKManager)
public:
    static inline Ref<SDKManager> instance;

    std::shared_ptr<SDKInstance> sdkInstance; // never none
    SDKType type = SDKType::None;
    std::string scriptDefineSymbol; // "gp", "ios" …; none given: the profile's
    bool lowDevice = false;

    SDKManager();

    // Found in the scene when it isn't known yet.
    static Ref<SDKManager> Instance();
    void Initialize();
    void Empty() {}

protected:
    void onWake() override;
};

}
