/*
 * Loads the stamina shop's settings at the first request and again when their table changes.
 */
#include "game/levels/table/model_level_config.h"

#include "game/core/tables/file_util.h"

namespace game {

DESCRIBE(ModelLevelConfig, void, METHODS(Init, LoadModelLevelCfg, OnCfgUpgradeResult, CreateDefaultConfig))

void ModelLevelConfig::LoadModelLevelCfg() {
    // Read into a fresh record that replaces the old one at the end, so whoever still holds the
    // earlier pointer keeps a complete record.
    auto record = std::make_shared<ModelLevelConfig>();
    FileUtil::loadConfig(c_name, *record, &ModelLevelConfig::OnCfgUpgradeResult);
    instance = std::move(record);
}

std::shared_ptr<ModelLevelConfig> ModelLevelConfig::getInstance() {
    if (!instance) LoadModelLevelCfg();
    return instance;
}

void ModelLevelConfig::OnCfgUpgradeResult(const std::string& name) {
    if (name == c_name) LoadModelLevelCfg();
}

void ModelLevelConfig::CreateDefaultConfig() {
    FileUtil::writeConfigToFile(c_name, ModelLevelConfig(), false);
}

}
