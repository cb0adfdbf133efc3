#pragma once

#include "game/engine.h"

namespace game {

class SDKCallback;

// Given to the platform, which calls it back.
class SDKAction : public Component {
    DESCRIBED(SDKAction)
public:
    void onResult(const std::string& value);

protected:
    void onWake() override;
};

// Given to the platform, which asks it about the player.
class SDKGetterInf : public Component {
    DESCRIBED(SDKGetterInf)
public:
    std::shared_ptr<SDKCallback> callback;

    std::string getUserData();
    // {"score":…,"dropCount":…,"level":…}
    std::string GetActivityNeedDataJson();

protected:
    void onWake() override;
};

}
