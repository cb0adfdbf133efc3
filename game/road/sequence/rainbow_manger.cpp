/*
 * Takes the run onto the gold stretch and back. EnterRainbowRoad and ExitRainbowRoad set the flags
 * at once and start ShowWhiteFlash, which waits for a fitting moment before it changes music and
 * road. openSpc tells that routine the direction, so it must be set before the start.
 */
#include "game/road/sequence/rainbow_manger.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/widgets/tobrin_camera_fade.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_config.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/tutorial_manager.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(RainbowManger, Component,
         FIELDS(RainbowRoadID, GoldLevels, isInRainbow, openSpc)
             METHODS(EnterRainbowRoad, ExitRainbowRoad, ShowWhiteFlash, GetGoldLevelMapConfig))

void RainbowManger::onWake() {
    instance = this;
    isInRainbow = false;
    RunScope::watch(*this);
}

void RainbowManger::EnterRainbowRoad(int32_t rainbowId) {
    openSpc = isInRainbow = true;
    RainbowRoadID = rainbowId;
    startRoutine("ShowWhiteFlash");
}

void RainbowManger::ExitRainbowRoad() {
    // Without this a second call would grant invincibility and start the flash again.
    if (!isInRainbow) return;
    openSpc = isInRainbow = false;
    if (const Ref<Healthy> health = Healthy::instance) health->SetInvincible(5, true);
    GroundManager::instance->groundType = GroundType::Normal;
    startRoutine("ShowWhiteFlash");
}

Routine RainbowManger::ShowWhiteFlash() {
    if (const Ref<KVUIInterface> screens = KVUIInterface::instance) screens->ShowBlankView(3);
    // Neither a pause nor a death moves the runner, a flight brings him back to the road it left first, and
    // fruit is cut and a slingshot fired before.
    const auto isHeld = [] {
        const PlayerControl& runner = *PlayerControl::Instance();
        const bool isAsked = runner.tutorialManager && runner.tutorialManager->isShowUI;
        return runner.curFlyingObject || isAsked || !runner.isEnabled();
    };
    // At least one second of running game has to pass. Time held by a flight or a tutorial counts
    // towards it, a pause does not, and the loop ends only once the game runs and nothing holds
    // the runner.
    for (float left = 1; left > 0 || !Master::IsGameRun() || isHeld();) {
        co_await engine::nextFrame();
        if (Master::IsGameRun()) left -= engine::frame::delta();
    }
    TobrinCameraFade::Instance().FadeOut(0.7f);
    // The direction is read only after the wait, so the latest call to enter or exit decides.
    openSpc ? MusicManager::DoFadeToRainbowBGM() : MusicManager::DoFadeToGameBGM();
    GroundManager::instance->EnterRainbowRoad(openSpc);
}

std::shared_ptr<MapConfig> RainbowManger::GetGoldLevelMapConfig(int32_t sceneID) const {
    // With "31_4,32_5" for a theme, one of the two is drawn, and "32_5" gives map 32 with
    // obstacles 5. A theme without an entry or a piece without its second number makes at() throw.
    const auto pieces = engine::split(GoldLevels.at(static_cast<size_t>(sceneID - 1)), ",");
    const auto ids = engine::split(engine::random::pick(pieces), "_");
    return std::make_shared<MapConfig>(MapType::指定, sceneID, engine::parseInt(ids.at(0), 0),
                                       engine::parseInt(ids.at(1), 0), 0.0f, 0.0f, 0, 0, 1, "", false);
}

}
