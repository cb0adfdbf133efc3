/*
 * Loads the wings' table into a map by id, hands it out as records and hangs wings on heroes. The
 * single manager loads the table when it is first asked for, and OnCfgUpdateResult loads it again.
 * PutOnOwn finds a hero's pair through his record and leaves the hanging to PutOn.
 */
#include "game/heroes/wings/wing_manager.h"

#include "game/core/helper/game_helper_files.h"
#include "game/core/values/player_utils.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/wings/wing_config.h"
#include "game/scenes/player_model_controller.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(WingManager, IManager, METHODS(initData, OnCfgUpdateResult, test_wingConfig))

namespace {

constexpr char currentKey[] = "wingManager_current", wornName[] = "Wings";
// The id that counts as number one among the templates, and the current one until another is
// saved.
constexpr int32_t first = 1500;

}

WingManager& WingManager::instance() {
    static WingManager manager;
    return manager;
}

void WingManager::initData() {
    wings.clear();
    std::vector<std::shared_ptr<WingConfig>> table;
    FileUtil::loadConfig(c_name, table, {this, &WingManager::OnCfgUpdateResult});
    // The first row of an id stays; a later one with the same id is logged and dropped.
    for (const auto& wing : table)
        if (wings.contains(wing->itemID))
            engine::logError(engine::str("The table wingAttr has two rows for ", wing->itemID));
        else
            wings[wing->itemID] = wing;
}

void WingManager::OnCfgUpdateResult(const std::string&) {
    initData();
}

void WingManager::test_wingConfig() {
    GameHelper::writeFile(WingConfig(), c_name, 3);
}

// Template numbers start at 1: wing 1500 is Weapon/Wing_1 and wing 1503 is Weapon/Wing_4. Without
// the template or the bone it returns early, and what the hero wore stays on.
void WingManager::PutOn(SceneObject& hero, const WingConfig& wing, float size) {
    const SceneObject* shape =
        engine::resources::loadTemplate(engine::str("Weapon/Wing_", wing.itemID - first + 1));
    const Ref<SceneObject> back = PlayerModelController::FindChildByName(&hero, "back");
    if (!shape || !back) return;
    if (SceneObject* worn = back->child(wornName)) engine::destroyNow(worn);
    SceneObject& wings = engine::clone(*shape, back.get());
    // The next PutOn finds the pair to take off by this name.
    wings.setName(wornName);
    // Multiplies the template's own scale, so size 1 leaves it as it was made.
    wings.setLocalScale(wings.localScale() * size);
    TobrinMonoUtil::SetLayer(&wings, back->layer());
}

void WingManager::PutOnOwn(SceneObject& hero, int32_t heroIndex) {
    const auto record = RoleManager::instance().getRoleAttr(heroIndex);
    const auto wing = record ? record->wingConfig() : nullptr;
    constexpr float size = 0.6f; // the road is seen past them
    // A hero without a record, without wings or with wings not yet owned is left as he is.
    if (wing && wing->isGet()) PutOn(hero, *wing, size);
}

const IManager::Records& WingManager::IData() {
    if (records.size() != wings.size()) {
        records.clear();
        for (const auto& [id, wing] : wings) records.push_back(wing);
    }
    return records;
}

int32_t WingManager::ICurrentID() {
    return PlayerUtils::GetInt(currentKey, first);
}
void WingManager::setICurrentID(int32_t id) {
    PlayerUtils::Save(currentKey, id);
}

}
