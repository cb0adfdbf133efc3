#include "game/run/rules/plain_run_display.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/text.h"
#include "engine/physics/character_controller.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(PlainRunDisplay, Component, FIELDS(distance, coins, health, end) METHODS(Revive, Again))

namespace {

void write(const Ref<engine::Text>& label, int32_t value, const char* unit = "") {
    if (const std::string text = engine::str(value, unit); label && label->text != text) label->text = text;
}

}

void PlainRunDisplay::onFirstFrame() {
    if (MusicManager::instance && !UIManager::instance) MusicManager::instance->PlayBGM();
}

void PlainRunDisplay::onFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player || UIManager::instance) {
        object().setActive(false);
        return;
    }
    write(distance, engine::toInt(DynamicData::RunDistance()), " m");
    write(coins, GameDataManager::getVali(G_DataType::Coin_Collection));
    if (player->character->healthy) write(health, player->character->healthy->HealthyValue());
    // Who has fallen beside the road is lost without having died.
    const bool isLost = player->IfDie || !player->character->characterController->isGrounded();
    if (end) end->setActive(Master::GameState() == GameState::Pause && isLost);
}

void PlainRunDisplay::Revive() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    player->Resurrection(true, true);
    // A hero that can't get up just runs on.
    if (!player->Animator()) Master::setGameState(GameState::Running);
}

void PlainRunDisplay::Again() {
    GameControl::instance->ExitGame();
    GameControl::instance->StartGame();
}

}
