/*
 * Passes starts, stops and resets on to a list of member animations and derives its own status
 * from theirs. onWake subscribes onAnima to the members' callbacks, and each such call recounts
 * the members for onGroupEvent. With a listener there, the status becomes SHOW or HIDE once no
 * member moves, so the inherited onFixedStep can announce the group itself as finished.
 */
#include "game/ui/animation/kv_anima_group.h"

namespace game {

DESCRIBE(KVAnimaGroup, KVAnimation,
         FIELDS(animations, startBaseOnGroup, intentToShow, onGroupEvent) METHODS(Destroy))

template <class Call> void KVAnimaGroup::each(Call&& call) const {
    const auto members = animations; // listeners may change the list
    for (const Ref<KVAnimation>& member : members)
        if (member) call(*member.get());
}

void KVAnimaGroup::onWake() {
    each([this](KVAnimation& member) {
        member.callback += {this, &KVAnimaGroup::onAnima};
        if (!startBaseOnGroup) return;
        member.startOnEnable = member.startOnDisable = false;
        member.disableAfterOutro = true;
    });
}

void KVAnimaGroup::Destroy() {
    each([this](KVAnimation& member) { member.callback -= {this, &KVAnimaGroup::onAnima}; });
}

void KVAnimaGroup::startIntro(bool force) {
    KVAnimation::startIntro(false);
    // Set before the members start, because their callbacks run onAnima at once and it passes this
    // value on.
    intentToShow = true;
    each([&](KVAnimation& member) { member.startIntro(force); });
}

void KVAnimaGroup::startOutro() {
    KVAnimation::startOutro();
    intentToShow = false;
    each([](KVAnimation& member) { member.startOutro(); });
}

void KVAnimaGroup::stop() {
    KVAnimation::stop();
    each([](KVAnimation& member) { member.stop(); });
}

void KVAnimaGroup::reset() {
    KVAnimation::reset();
    each([](KVAnimation& member) { member.reset(); });
}

void KVAnimaGroup::onAnima(KVAnimation*, bool, bool) {
    if (!onGroupEvent) return;
    int32_t counts[4] = {};
    each([&](KVAnimation& member) { ++counts[static_cast<int32_t>(member.mStatus)]; });
    const auto count = [&](AnimaStatus status) { return counts[static_cast<int32_t>(status)]; };
    // A moving member outweighs resting ones: one INTRO and two SHOW give INTRO, and HIDE remains
    // only when no other status was counted.
    mStatus = AnimaStatus::HIDE;
    for (const AnimaStatus status : {AnimaStatus::INTRO, AnimaStatus::OUTRO, AnimaStatus::SHOW})
        if (count(status) > 0) {
            mStatus = status;
            break;
        }
    onGroupEvent(this, intentToShow, count(AnimaStatus::INTRO), count(AnimaStatus::OUTRO),
                 count(AnimaStatus::SHOW), count(AnimaStatus::HIDE));
}

}
