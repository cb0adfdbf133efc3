/*
 * Moves a runner along a curve in a fixed time. Reset loads a mark's curve and sets the clock to
 * 0, and each Move then advances the clock and the place. At the end control goes back to the lane
 * run, or the boss with plebId is hidden.
 */
#include "game/run/runner/path_run.h"

#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_obstacle.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_control.h"
#include "game/run/runner/spline_interpolator.h"

#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(PathRun, CharacterState,
         FIELDS(playerCtrl, playerTransform, spline, isOut, plebId, timeCurr, timeTotal, pathInit)
             METHODS(OnPathComplete, Reset, InitTween))

void PathRun::Init() {
    if (pathInit) return;
    CharacterState::Init();
    playerCtrl = object().get<CharacterControl>();
    character = playerCtrl->character;
    playerTransform = playerCtrl->trans;
}

void PathRun::Reset(Ref<PlebObstacle> plebObs) {
    Init();
    timeCurr = 0;
    InitTween(plebObs);
    if (character->isFall) {
        // Cleared before OnFall, so that it finds the runner no longer falling.
        character->isFall = character->isJustEndFly = false;
        playerCtrl->OnFall();
    }
    if (character->isJump) character->jumpTime = std::max(0.0f, character->jumpTime - engine::frame::delta());
}

void PathRun::Move() {
    timeCurr += engine::frame::delta();
    // Capped at the end, so a long last frame stops on the curve's final point.
    Self->setPosition(spline->GetHermiteAtTime(std::min(timeCurr, timeTotal)));
    // Until then he faces the point 0.02 s ahead of him.
    if (timeCurr < timeTotal)
        Self->lookAt(spline->GetHermiteAtTime(timeCurr + 0.02f));
    else
        OnPathComplete();
}

void PathRun::InitTween(Ref<PlebObstacle> plebObs) {
    const PlebData& path = plebObs->plebData;
    isOut = path.isOut;
    plebId = path.plebId;
    timeTotal = path.splineTime;
    if (path.isIn)
        plebObs->InitSpline(*spline);
    else
        plebObs->InitSplineSelf(*spline);
}

void PathRun::OnPathComplete() {
    if (!isOut)
        playerCtrl->ResetRunning();
    else if (const Ref<PlebManager> bosses = PlebManager::Instance())
        bosses->HidePleb(plebId);
}

}
