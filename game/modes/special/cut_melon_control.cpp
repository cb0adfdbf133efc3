/*
 * Throws one fruit at the runner when he comes near, and cleans up after it. onEnabled arms the
 * place through IsCanThrow; onFrame waits for the runner and either throws or lets the chance go,
 * which disarms it in both cases. The fruit then flies and is cut on its own as a CuterItem, and
 * reports back by calling destroyObjs. That call resets time scale, task boxes and tutorial and
 * has the fruit clean up itself.
 */
#include "game/modes/special/cut_melon_control.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/hud/run/task_boxes.h"
#include "game/modes/special/cuter_item.h"
#include "game/modes/special/screen_line_render.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"

#include "engine/audio/audio_clip.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CuterProperty, void,
         FIELDS(throwDistance, throwHeight, slowStartDistance, slowEndDistance, cutCount, dropCoinPerCut,
                cutSound))
DESCRIBE(CutMelonControl, Component,
         FIELDS(playerTrans, mTrans, IsCanThrow, CuterPrefab, linerPrefab, cuterProperty, curWeapon, liner)
             METHODS(throwWeapon, destroyObjs, startDrawLine, stopDrawLine, onMelonDied, onHitPlayer))

namespace {

Ref<SceneObject> runner() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    return player ? player->trans : nullptr;
}

}

void CutMelonControl::onWake() {
    playerTrans = runner();
    mTrans = &object();
    SpecialGameEvent event(SpecialGameType::CUT_MELON, 0);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

void CutMelonControl::onFrame() {
    if (!IsCanThrow || !Master::IsGameRun()) return;
    // The player may not have existed yet in onWake, so he is looked up again until he is found.
    if (!playerTrans) playerTrans = runner();
    if (!playerTrans) return;
    // The first frame within throwDistance decides. With the defaults of 70 and 22, a runner on
    // foot who is 60 away gets the fruit, while one first seen at 40 is under 2 * 22 = 44 and gets
    // none.
    const float away = distance(playerTrans->position(), mTrans->position());
    if (away >= cuterProperty.throwDistance) return;
    // Who flies passes above it, and from so near there is no time to slow down.
    const bool isMissed =
        PlayerControl::Instance()->character->isFly || away < 2 * cuterProperty.slowStartDistance;
    isMissed ? void(IsCanThrow = false) : throwWeapon();
}

void CutMelonControl::throwWeapon() {
    IsCanThrow = false;
    SceneObject& fruit = clone(*CuterPrefab, &object());
    fruit.setLocalPosition({});
    fruit.setLocalEulerAngles({});
    curWeapon = fruit.get<CuterItem>();
    curWeapon->init(this, cuterProperty);
    showTaskBoxes(false);
    RunScope::hold({this, &CutMelonControl::destroyObjs});
}

void CutMelonControl::destroyObjs() {
    engine::frame::setTimeScale(1);
    showTaskBoxes(true);
    IsCanThrow = false;
    if (liner) liner->destroyThis();
    // The fruit often makes this call itself, so destroyThis runs while its own code is still on
    // the stack. Clearing both references afterwards leaves a second call nothing to destroy.
    if (curWeapon) curWeapon->destroyThis();
    liner = nullptr;
    curWeapon = nullptr;
    if (const Ref<TutorialManager> lessons = TutorialManager::instance) lessons->Answer(Gesture::Dark);
}

void CutMelonControl::startDrawLine() {
    TobrinLog::Log("startDrawLine");
    // The trail is made at the first stroke and used again for later ones, until destroyObjs drops
    // it.
    if (!liner) liner = clone(*linerPrefab).get<ScreenLineRender>();
    liner->startTrail();
}

void CutMelonControl::stopDrawLine() {
    TobrinLog::Log("stopDrawLine");
    if (liner) liner->stopTrail();
}

}
