/*
 * Covers a run that was started without the menus with a curtain until its opening begins, and
 * shows how to steer it. If the game came through the menus, onWake drops the curtain and hides
 * the controls for good. Otherwise onFrame decides anew each frame from the game state, the top
 * panel and the opening, so nothing has to tell it about changes. Its canvas gives way to menu
 * screens while the run hasn't begun.
 */
#include "game/run/rules/plain_run_display.h"

#include "game/app/data_controller.h"
#include "game/core/helper/panel_names.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/scenes/game_openning.h"
#include "game/scenes/openning_base.h"
#include "game/ui/panels/show.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/render/camera.h"
#include "engine/scene/scene.h"
#include "engine/ui/canvas.h"

namespace game {

DESCRIBE(PlainRunDisplay, Component, FIELDS(curtain, controls))

namespace {

// The opening counts as on when its object is active and the follow camera is switched off. If one
// of the parts doesn't exist, the answer is no and the curtain stays closed.
bool isOpeningOn() {
    const Ref<GameOpenning> host = GameOpenning::instance;
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    return host && host->openning && host->openning->object().isActive() && camera && !camera->cam->isOn();
}

}

// Who comes from the menus waits behind their own screens, and has had lessons.
void PlainRunDisplay::onWake() {
    const Ref<DataController> data = DataController::instance;
    if (!data || !data->hasStarted) return;
    show(controls, false);
    if (curtain) curtain->object().setActive(false);
    // An empty reference is what tells onFrame and MoveCurtain to leave the curtain alone;
    // otherwise they would bring it back.
    curtain = nullptr;
}

void PlainRunDisplay::onFirstFrame() {
    if (engine::scene::name() != "Menu") MusicManager::PlayBGM();
}

void PlainRunDisplay::onFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player) {
        // Nothing in this class switches the object on again.
        object().setActive(false);
        return;
    }
    const Ref<UIManager> panels = UIManager::instance;
    const GameState state = Master::GameState();
    const SceneObject* top = panels ? panels->GetTopPanel() : nullptr;
    const bool isWaiting = state == GameState::None || state == GameState::Start;
    // The lesson's panel doesn't count as a screen in front, so this display stays visible
    // together with it. Once the run is going, other panels don't hide it either.
    const bool isBehindScreens = isWaiting && top && top->isActive() &&
                                 UIManager::GetPanelPrefabName(top) != PanelNames::TutorialPanel;
    object().get<engine::Canvas>()->setEnabled(!isBehindScreens);
    if (isBehindScreens) {
        // The curtain's active flag is left as it was; MoveCurtain sets both flag and alpha once
        // the screens are gone.
        if (curtain) curtain->alpha = 0;
        return;
    }
    MoveCurtain();
}

void PlainRunDisplay::MoveCurtain() const {
    if (!curtain) return;
    const GameState state = Master::GameState();
    // Closed in None and Start until the opening is on; any other state opens it, even if no
    // opening was played.
    const bool isClosed = (state == GameState::None || state == GameState::Start) && !isOpeningOn();
    curtain->alpha = isClosed ? 1 : 0;
    curtain->object().setActive(isClosed);
}

}
