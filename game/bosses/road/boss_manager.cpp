#include "game/bosses/road/boss_manager.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/events.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/run_scope.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(BossManager, Component,
         FIELDS(activeBoss, endBossTime, BossCD) METHODS(Init, CreateBoss, EndBossRoad))

static float now() {
    return static_cast<float>(engine::frame::now());
}

void BossManager::onWake() {
    instance = this;
    RunScope::watch(*this);
}

void BossManager::Init() {
    engine::destroy(activeBoss);
    activeBoss = nullptr;
    endBossTime = now() - BossCD - 1;
}

Ref<SceneObject> BossManager::CreateBoss(int32_t id) {
    if (activeBoss || now() - endBossTime <= BossCD) return {};
    activeBoss = SpawnManager::Instance()->GetBossObject(id);
    if (activeBoss) activeBoss->setActive(true);
    return activeBoss;
}

void BossManager::EndBossRoad() {
    activeBoss = nullptr;
    if (const Ref<GroundManager> road = GroundManager::Instance()) road->groundType = GroundType::Normal;
    endBossTime = now();
    const ChangeCameraAttriEvent camera(0, 1, 1, 0);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &camera);
    if (LevelModelManager::Instance) GameDataManager::addVal(G_DataType::Kill_NPC, 1);
}

}
