#include "game/run/rules/plain_run_display.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/death/push_ui.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/run/game_run_relay.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/server/rank/rank_manager.h"
#include "game/skills/skill_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/physics/character_controller.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(PlainRunDisplay, Component,
         FIELDS(numbers, distance, coins, health, end, curtain) METHODS(Revive, Again))

namespace {

template <class Screen> bool isShown(const Ref<Screen>& screen) {
    return screen && screen->object().isActive();
}

// The player is asked whether the run goes on, or sees its result.
bool isAsked() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    return isShown(UIResurrection::instance) || isShown(PushUI::instance) || isShown(UIGameOver::instance) ||
           (display && isShown(display->m_gameRunRelay));
}

void write(const Ref<engine::Text>& label, int32_t value, const char* unit = "") {
    if (const std::string text = engine::str(value, unit); label && label->text != text) label->text = text;
}

}

void PlainRunDisplay::onFirstFrame() {
    if (MusicManager::instance) MusicManager::instance->PlayBGM();
}

void PlainRunDisplay::onFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player) {
        object().setActive(false);
        return;
    }
    const Ref<UIManager> panels = UIManager::instance;
    const GameState state = Master::GameState();
    const bool isBehindScreens =
        (state == GameState::None || state == GameState::Start) && panels && panels->GetTopPanel();
    object().get<engine::Canvas>()->setEnabled(!isBehindScreens);
    if (isBehindScreens) {
        if (curtain) curtain->alpha = 0;
        return;
    }
    MoveCurtain();
    if (numbers) numbers->setActive(!GameRunUI::instance);
    write(distance, engine::toInt(DynamicData::RunDistance()), " m");
    write(coins, GameDataManager::getVali(G_DataType::Coin_Collection));
    if (player->character->healthy) write(health, player->character->healthy->HealthyValue());
    // Who has fallen beside the road is lost without having died.
    const bool isLost = player->IfDie || !player->character->characterController->isGrounded();
    // So is one that was paused and left.
    const bool isLeft = GameRunUI::instance && !GameRunUI::instance->object().isActive();
    const bool isCloseUp = SkillManager::isYiJiBiSha || player->character->isSkillEquip;
    const bool isOver =
        Master::GameState() == GameState::Pause && (isLost || isLeft) && !isCloseUp && !isAsked();
    if (!end || end->activeSelf() == isOver) return;
    end->setActive(isOver);
    if (isOver) report();
}

void PlainRunDisplay::MoveCurtain() const {
    if (!curtain) return;
    const GameState state = Master::GameState();
    const bool isClosed = state == GameState::None || state == GameState::Start;
    curtain->alpha = isClosed ? 1 : engine::moveTowards(curtain->alpha, 0, 3 * engine::frame::delta());
    curtain->object().setActive(curtain->alpha > 0);
}

void PlainRunDisplay::report() {
    const int32_t score = engine::toInt(DynamicData::RunScore());
    const int32_t distance = engine::toInt(DynamicData::RunDistance());
    if (const auto bests = RankManager::instance) {
        bests->HandlePlayerScoreOnGameOver(score);
        bests->SaveDistance(distance);
    }
    if (!GameHelper::IsGP() || engine::device().editor) return;
    // Only records go to the rankings.
    if (distance > DataController::HighDistanceWithRank()) {
        DataController::setHighDistanceWithRank(distance);
        GameHelper::BridgeGP_setRanks("BR_RunDistance", distance);
    }
    if (score > DataController::HighScoreWithRank()) {
        DataController::setHighScoreWithRank(score);
        GameHelper::BridgeGP_setRanks("BR_RunScore2019", score);
    }
}

void PlainRunDisplay::Revive() {
    if (isShown(UIResurrection::instance)) UIResurrection::instance->onClosePanel();
    const Ref<PlayerControl> player = PlayerControl::Instance();
    player->Resurrection(true, true);
    // A hero that can't get up just runs on.
    if (!player->Animator()) Master::setGameState(GameState::Running);
    if (MusicManager::instance) MusicManager::instance->ContinueBackMusic();
}

void PlainRunDisplay::Again() {
    GameControl& game = *GameControl::instance;
    game.ExitGame();
    // A level belongs to its scene.
    if (game.isLevelMode) {
        GameDataManager::ResetInGame();
        engine::scene::load(engine::scene::name());
        return;
    }
    game.StartGame();
    if (MusicManager::instance) MusicManager::instance->PlayBGM();
}

}
