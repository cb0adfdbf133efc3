/*
 * Walks a randomly chosen hero from one point to the other, then swaps the points and sends a
 * newly loaded one back. onFrame drives the walk, and enabling and disabling start and stop it.
 */
#include "game/menu/models/morv_show_control.h"

#include "game/app/game_model_helper.h"

#include "engine/base/random.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(MorvShowControl, Component,
         FIELDS(startPoint, endPoint, curMorv, isStartMove, curTime, totalTime)
             METHODS(resetMorv, stopMorvShow, startMorvShow))

void MorvShowControl::resetMorv() {
    isStartMove = false;
    startMorvShow();
}

void MorvShowControl::startMorvShow() {
    // The old model goes first, as each walk loads its own.
    if (curMorv) engine::destroy(curMorv);
    curMorv = nullptr;
    const int32_t hero = engine::random::range(0, 2);
    if (GameModelHelper* heroes = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Role1))
        curMorv = heroes->loadModle(hero).modelObj;
    if (curMorv) {
        curMorv->setParent(&object(), false);
        curMorv->setLocalEulerAngles({0, 180, 0});
        curMorv->setLocalPosition(startPoint->localPosition());
        curMorv->setLocalScale(Vector3::one());
        curMorv->setLayer(object().layer(), true);
    }
    curTime = 0;
    isStartMove = true;
}

void MorvShowControl::onFrame() {
    if (!isStartMove) return;
    // The clock speeds up with its own progress: with totalTime 10 it runs at 1 time the normal
    // rate at 0, 1.5 times at 5 and nearly twice at the end. A walk thus takes about 6.9 seconds,
    // not 10.
    curTime += engine::frame::delta() * (curTime / totalTime + 1);
    if (curMorv) {
        curMorv->lookAt(endPoint->position());
        const Vector3 start = startPoint->localPosition();
        curMorv->setLocalPosition(start + (endPoint->localPosition() - start) * (curTime / totalTime));
    }
    // The clock also runs without a model, so a failed load is followed by another try.
    if (curTime < totalTime) return;
    std::swap(startPoint, endPoint);
    isStartMove = false;
    startMorvShow();
}

}
