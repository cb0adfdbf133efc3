#pragma once

#include "game/engine.h"

#include "engine/scene/event.h"

namespace game {

// Brings its target from a hidden pose to a shown one (the intro) and back (the outro), a fixed step at a
// time. What moves, and how, is up to the derived classes.
class KVAnimation : public Component {
    DESCRIBED(KVAnimation)
public:
    enum class AnimaType : int32_t { ALPHA, SCALE, POSITION, SLIDEBOUNCE, SCALEBOUND };
    enum class CURVE : int32_t { LINE, LN, CONIC, COS };
    enum class AnimaStatus : int32_t { SHOW, INTRO, HIDE, OUTRO };
    using onAnimaEvent = engine::Event<KVAnimation*, bool, bool>; // intro, finish
    using onTimeReachEvent = engine::Event<KVAnimation*, bool>;   // show

    Ref<SceneObject> target; // its own object, unless bindTarget says otherwise
    AnimaType mType = AnimaType::ALPHA;
    AnimaStatus mStatus = AnimaStatus::HIDE;
    CURVE mCurve = CURVE::LINE;

    float timeToShow = 0;               // before the first motion
    float timerToEnd = 0;               // shown this long, it leaves by itself; 0: it stays
    float mStartTime = 0, mEndTime = 0; // left of these; -1: over
    bool stopAtEnd = false;

    bool startOnEnable = false, startOnDisable = false;
    bool hideAfterIntro = false, hideAfterFinish = false;     // the object, at rest
    bool disableAfterIntro = false, disableAfterOutro = true; // the component; the second one after both
    bool removeAnimaAfterFinished = false;
    bool autoEnabled = true; // false while it moves, so that its own switching on and off starts nothing

    onAnimaEvent callback;
    onTimeReachEvent onTimeReach;

    virtual AnimaType getAnimaType() const = 0;
    virtual void startIntro(bool force);
    virtual void startOutro();
    virtual void stop();
    virtual void reset();
    void bindTarget(const Ref<SceneObject>& object) { target = object; }

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFixedStep() override;

    virtual void onAwake() {}
    virtual void onUpdate(float deltaTime) = 0; // calls stop() when the direction is complete
    virtual void onAnimaStart() { autoEnabled = false; }
    virtual void onAnimationEnd() {}

    SceneObject& mTrans() const { return *target.operator->(); }
    bool isIntro() const { return mStatus == AnimaStatus::INTRO; }
    bool isOutro() const { return mStatus == AnimaStatus::OUTRO; }

private:
    void rest();
};

ENUM_NAMES(KVAnimation::AnimaType)
ENUM_NAMES(KVAnimation::CURVE)
ENUM_NAMES(KVAnimation::AnimaStatus)

}
