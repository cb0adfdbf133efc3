#pragma once

#include "engine/base/delegate.h"
#include "platform/page.h"

#include <string>

namespace engine {
class Text;
}

namespace platform {

// A letter to the player, and what lies in it.
class Letter : public Page {
    DESCRIBED(Letter)
public:
    engine::Ref<engine::Text> title, text;
    engine::Ref<engine::SceneObject> gift; // seen when there is one to take
    engine::Delegate<void()> onClosed;

    void Write(const std::string& heading, const std::string& words, bool hasGift);
    void Close();

protected:
    void onFrame() override;

private:
    bool isClosed_ = false, isLeft_ = false;
};

}
