#pragma once

#include "game/engine.h"

#include "engine/scene/event.h"
#include "engine/ui/image.h"

#include <string>

namespace game {

// Fills and empties an image of the kind Filled, in a time or by so much a frame.
class KVPbBarSprite : public Component {
    DESCRIBED(KVPbBarSprite)
public:
    enum class TYPE : int32_t { Time, Delta };
    using OnShowEvent = engine::Event<bool>; // fills?
    using OnEndEvent = engine::Event<bool>;

    Ref<engine::Image> progress;
    std::string _tag; // for whoever wants to tell bars apart
    float time = 1;
    float delta = 0.02f; // a frame
    TYPE mShowType = TYPE::Time;
    float curAmount = 0, fromAmount = 0, targetAmount = 0;
    bool isIntentToShow = false;
    float mCurTime = 0;
    OnShowEvent onStart;
    OnEndEvent onEnd;

    // Below 0 they start from where the bar is.
    void showByTime(float time, float fromAmount, float targetAmount);
    void showByDelta(float delta, float fromAmount, float targetAmount);
    // A time or step of 0 keeps the last one.
    void hideByTime(float time, float fromAmount, float targetAmount);
    void hideByDelta(float delta, float fromAmount, float targetAmount);
    void setSprite(const Ref<engine::Image>& sprite) { progress = sprite; }
    const std::string& TAG() const { return _tag; }
    void setTAG(const std::string& tag) { _tag = tag; }

protected:
    void onWake() override;
    void onFrame() override;

private:
    void begin(TYPE type, bool isShowing);
    void setWay(float from, float to);
    void setFill(float amount);
};

ENUM_NAMES(KVPbBarSprite::TYPE)

}
