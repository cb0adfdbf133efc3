#pragma once

#include "engine/base/delegate.h"
#include "platform/page.h"

namespace engine {
class Image;
class Text;
}

namespace platform {

// A clip over the whole picture, with a countdown and a button that closes it.
class TestAd : public Page {
    DESCRIBED(TestAd)
public:
    float length = 5;                         // seconds until it counts as watched
    float patience = 4;                       // then it closes by itself
    engine::Ref<engine::Text> countdown;      // the seconds left
    engine::Ref<engine::Image> ring;          // runs out meanwhile
    engine::Ref<engine::SceneObject> watched; // shown at the end
    engine::Delegate<void(bool isWatched)> onClosed;

    void Close();

protected:
    void onWake() override;
    void onFrame() override;

private:
    double left() const;
    double end_ = 0;
    bool isClosed_ = false;
};

}
