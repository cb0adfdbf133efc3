/*
 * Holds the answers that need more than a constant: some only write a log line, while distance and
 * score are read from DynamicData.
 */
#include "game/app/test_ui_interface.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"

#include "engine/base/log.h"

#include <stdexcept>

namespace game {

DESCRIBE(TestUIInterface, UIInterface, FIELDS(cardDistance))

void TestUIInterface::notImplemented(const char* operation) {
    // Reaches the caller as std::logic_error with the operation's name, so a call that needs a
    // running game fails loudly instead of getting an invented answer.
    throw std::logic_error(std::string("no game runs that could do ") + operation);
}

void TestUIInterface::CreatRole() {
    engine::logGame("Role_Id=" + std::to_string(GameDataManager::getVali(G_DataType::Role_Id)));
}

void TestUIInterface::StartLoadGame() {
    engine::logGame("StartLoadGame");
}

void TestUIInterface::overCg() {
    // Without an object named "Control" in the scene nothing is sent.
    if (SceneObject* control = SceneObject::find("Control")) control->send("OverCG");
}

void TestUIInterface::PlayChoiceAnima(int32_t) {
    engine::logInfo(" call local PlayChoiceAnima");
}

void TestUIInterface::PlayRoleChoiceAnima(int32_t) {
    engine::logInfo(" call local PlayRoleChoiceAnima");
}

void TestUIInterface::UseBufferProp() {
    engine::logGame("Use default bufferprop");
}

int32_t TestUIInterface::getDistance() {
    return engine::toInt(DynamicData::RunDistance());
}

int32_t TestUIInterface::getPlayerScore() {
    return engine::toInt(DynamicData::RunScore());
}

}
