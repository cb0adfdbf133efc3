/*
 * Keeps the one SDKManager and makes its channel symbol known to GameDataManager. The manager
 * registers itself on waking, or earlier when Instance() finds it in the scene; both ways run
 * setUp. Initialize is a separate step that sets the current channel to NORMAL.
 */
#include "game/server/sdk_manager.h"

#include "game/core/tables/game_data_manager.h"
#include "game/server/sdk_instance.h"

#include "engine/base/log.h"
#include "engine/device/device.h"

namespace game {

DESCRIBE(SDKManager, Component,
         FIELDS(sdkInstance, type, scriptDefineSymbol, lowDevice) METHODS(Instance, Initialize, Empty))

static void setUp(SDKManager& manager) {
    // A symbol already set wins over the device's channel, so a second setUp keeps the first
    // choice.
    if (manager.scriptDefineSymbol.empty()) manager.scriptDefineSymbol = engine::device().channel;
    GameDataManager::Initialize();
    GameDataManager::setVal(G_DataType::Channel_ScriptDefineSymbol, manager.scriptDefineSymbol);
}

SDKManager::SDKManager() : sdkInstance(std::make_shared<SDKInstance>()) {}

Ref<SDKManager> SDKManager::Instance() {
    if (instance) return instance;
    if (SceneObject* object = SceneObject::find("SDKManager")) instance = object->get<SDKManager>();
    // Runs just when the search found the component; with none in the scene the caller gets an
    // empty reference.
    if (instance) setUp(*instance);
    return instance;
}

void SDKManager::Initialize() {
    if (!sdkInstance) sdkInstance = std::make_shared<SDKInstance>();
    engine::logGame("scriptDefineSymbol===" + scriptDefineSymbol);
    GameDataManager::setCurrentChannel(GameChannel::NORMAL);
}

void SDKManager::onWake() {
    // The static instance outlives a scene, so its object has to as well.
    object().surviveSceneChange();
    instance = this;
    setUp(*this);
}

}
