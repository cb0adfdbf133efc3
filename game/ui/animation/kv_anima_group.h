#pragma once

#include "game/ui/animation/kv_animation.h"

#include <vector>

namespace game {

// Starts and stops several animations together, and tells how many of them are where.
class KVAnimaGroup : public KVAnimation {
    DESCRIBED(KVAnimaGroup)
public:
    // intentToShow, then how many come, go, are shown and are hidden
    using OnAnimaGroupEvent = engine::Event<KVAnimaGroup*, bool, int32_t, int32_t, int32_t, int32_t>;

    std::vector<Ref<KVAnimation>> animations;
    bool startBaseOnGroup = false; // none of them starts by itself
    bool intentToShow = false;
    // Without a listener the group doesn't follow its members and stays on its way.
    OnAnimaGroupEvent onGroupEvent;

    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    void startIntro(bool force) override;
    void startOutro() override;
    void stop() override;
    void reset() override;
    void onAnima(KVAnimation* target, bool intro, bool finish);
    void Destroy(); // listens to its members no more

protected:
    void onWake() override;
    void onRemoved() override { Destroy(); }
    void onUpdate(float) override {}

private:
    template <class Call> void each(Call&& call) const;
};

}
