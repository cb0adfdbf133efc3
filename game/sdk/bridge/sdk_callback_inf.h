#pragma once

#include "game/engine.h"

namespace game {

class SDKCallback;

// Receives what the platform's account part sends on its own, on the object "JavaCallback11".
class SDKCallbackInf : public Component {
    DESCRIBED(SDKCallbackInf)
public:
    std::shared_ptr<SDKCallback> callback; // none in the editor

    void onMailCountChanged(const std::string& data);
    // {"status":1,"data":["1_2_100"]}: type, item and count
    void giveUserReward(const std::string& data);
    void reduceUserItems(const std::string& data);
    void commonMethod(const std::string& data);
    void onGotPackListData(const std::string& data);
    void jumpPage(const std::string& data);
    void UseUIMode(const std::string& data);

protected:
    void onWake() override;
};

}
