#pragma once

#include "game/engine.h"

namespace game {

// For developers: tells when its object comes up and whenever it is switched on.
class TestOnEnabel : public Component {
    DESCRIBED(TestOnEnabel)
protected:
    void onWake() override;
    void onEnabled() override;
};

// These two only keep a value for whoever looks at the scene.
class DebugLogClose : public Component {
    DESCRIBED(DebugLogClose)
public:
    bool showLog = false;
};

class MyTesting : public Component {
    DESCRIBED(MyTesting)
public:
    int32_t level = 0;
};

}
