/*
 * Follows the cut count of the CuterItem on the same object and shows each new cut as a slice
 * flying off, a splash and a sound. The same frame step passes the pointer on to CutMelonControl
 * as the start and stop of a line. The time since the last cut then decides the end: with no
 * slices left the melon is reported dead, and with too long a wait the fruit flies at the runner.
 */
#include "game/modes/special/sliced_fruit.h"

#include "game/modes/special/cut_melon_control.h"
#include "game/modes/special/cuter_item.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/scripts/turning.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"

#include "engine/audio/audio_source.h"
#include "engine/input/input.h"
#include "engine/physics/body.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(SlicedFruit, Component, FIELDS(slices, juice, patience))

void SlicedFruit::onFrame() {
    const CuterItem& item = *object().get<CuterItem>();
    if (!item.target || !Master::IsGameRun()) return;
    CutMelonControl& play = *item.target;
    if (item.isCanCut) drawLine(play);
    // Real time, so slowed game time doesn't stretch the player's patience. It counts only while
    // isShowToturial is set.
    if (item.isShowToturial) waited += engine::frame::unscaledDelta();
    // Catches up one by one if several cuts came since the last frame; cuts still holds the old
    // number inside the loop, and its parity picks the side.
    for (; cuts < item.curCutCount; ++cuts) {
        waited = 0;
        sendOffSlice();
        splash();
    }
    constexpr float lastLook = 0.5f;
    // Asked before patience, so a fruit with no slices left gets half a second for the last one to
    // be seen and, with the usual patience of 6, doesn't fall on the runner.
    if (slices.empty() && waited > lastLook)
        play.onMelonDied();
    else if (waited > patience)
        fallOnRunner(play);
}

void SlicedFruit::drawLine(CutMelonControl& play) {
    const bool isDown = engine::input::isPointerHeld();
    // Passes on only a change of the pointer, so a held finger starts one line and not one each
    // frame.
    if (std::exchange(isDrawing, isDown) == isDown) return;
    isDown ? play.startDrawLine() : play.stopDrawLine();
}

// The one that is seen best.
void SlicedFruit::sendOffSlice() {
    const engine::Camera* camera = engine::Camera::main();
    if (slices.empty() || !camera) return;
    const Vector3 view = camera->object().forward(),
                  aside = camera->object().right() * (cuts % 2 ? 9.0f : -9.0f);
    // Slices face backwards from the viewer, so the one whose forward lies closest to the view
    // direction turns its outside to the camera.
    const auto nearest = std::ranges::max_element(
        slices, {}, [&](const Ref<SceneObject>& slice) { return dot(slice->forward(), view); });
    SceneObject& slice = **nearest;
    slices.erase(nearest);
    // Away from the fruit, or it would go on moving with it instead of flying by itself.
    slice.setParent(&RunScope::things());
    auto& body = slice.add<engine::Body>();
    body.velocity = aside + view * 7 + Vector3::up() * 6; // out of the runner's way
    body.setGravity(true);
    slice.add<Turn>().angle = {160, cuts % 2 ? 300.0f : -300.0f, 90};
    engine::destroy(&slice, 0.6f);
}

void SlicedFruit::splash() {
    SceneObject& drops = clone(*juice, &RunScope::things());
    drops.setPosition(object().position());
    engine::destroy(&drops, 1);
    const CuterItem& item = *object().get<CuterItem>();
    if (const auto source = MusicManager::UISource()) source->playOneShot(item.cuterProperty->cutSound);
}

void SlicedFruit::fallOnRunner(CutMelonControl& play) {
    constexpr float speed = 28;
    const Vector3 way = play.playerTrans->position() + Vector3::up() * 1.5f - object().position();
    const float step = speed * engine::frame::unscaledDelta();
    // Adding the step keeps it from overshooting: at 0.02 seconds a step is 0.56, so it stops
    // flying and hits once within 3.56 of a point 1.5 above the runner's position.
    if (way.length() > 3 + step) return object().move(way.normalized() * step, false);
    splash();
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->ShowWaterEffect();
    play.onHitPlayer();
}

}
