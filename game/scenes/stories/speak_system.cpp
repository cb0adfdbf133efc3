/*
 * Keeps dialogues and their lines by ID and answers which dialogues count as seen. Initialize
 * loads both tables, and OnCfgUpdateResult loads one again when its name is reported. The seen
 * marks live apart from the tables, in PlayerUtils, so a reload doesn't touch them.
 */
#include "game/scenes/stories/speak_system.h"

#include "game/core/tables/file_util.h"
#include "game/core/values/player_utils.h"

#include "engine/base/describe.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(SpeakItem, void, FIELDS(ID, headIcon, headItemID, messeage, appearWay, time, name, soundID))
DESCRIBE(SpeakModelLevel, void,
         FIELDS(ID, speaks, onlyOne, Background, Break) FIELD_AS("speaksList", speaksList, engine::NotStored))
DESCRIBE(SpeakSystem, void, METHODS(isVisit, visit) RECORDS(getSpeakModelLevel, getSpeakItem))

void SpeakModelLevel::init() {
    // Cleared first, so a second init doesn't double the lines. Parts that aren't numbers are
    // dropped: "1,x,3" gives 1 and 3.
    speaksList.clear();
    for (const std::string& part : engine::split(speaks, ","))
        if (const auto id = engine::parseInt(part)) speaksList.push_back(*id);
}

SpeakSystem& SpeakSystem::instance() {
    static SpeakSystem system;
    return system;
}

void SpeakSystem::Initialize() {
    LoadLines();
    LoadDialogues();
}

void SpeakSystem::LoadLines() {
    std::vector<SpeakItem> rows;
    FileUtil::loadConfig(c_speak_attrs_name, rows, {this, &SpeakSystem::OnCfgUpdateResult});
    // Rows replace those with the same ID. A row that a newer table no longer has stays in the
    // map.
    for (const SpeakItem& row : rows) m_dicSpeakItems[row.ID] = std::make_shared<SpeakItem>(row);
}

void SpeakSystem::LoadDialogues() {
    std::vector<SpeakModelLevel> rows;
    FileUtil::loadConfig(c_speak_model_level_name, rows, {this, &SpeakSystem::OnCfgUpdateResult});
    for (SpeakModelLevel& row : rows) {
        row.init();
        m_dicSpeakModel[row.ID] = std::make_shared<SpeakModelLevel>(row);
    }
}

void SpeakSystem::OnCfgUpdateResult(const std::string& name) {
    if (name == c_speak_attrs_name) LoadLines();
    if (name == c_speak_model_level_name) LoadDialogues();
}

std::shared_ptr<const SpeakModelLevel> SpeakSystem::getSpeakModelLevel(int32_t id) const {
    const auto* row = m_dicSpeakModel.find(id);
    return row ? *row : nullptr;
}

std::shared_ptr<const SpeakItem> SpeakSystem::getSpeakItem(int32_t id) const {
    const auto* row = m_dicSpeakItems.find(id);
    return row ? *row : nullptr;
}

std::string SpeakSystem::keyOf(int32_t id) {
    return engine::str("speak_system_level", id);
}

bool SpeakSystem::isVisit(int32_t id, const std::string& key) const {
    const auto dialogue = getSpeakModelLevel(id);
    // An unknown ID counts as seen, which keeps callers from opening it. With onlyOne false the
    // saved mark is ignored and the dialogue can be shown again.
    return !dialogue || (dialogue->onlyOne && PlayerUtils::GetInt(key.empty() ? keyOf(id) : key, 0) == 1);
}

void SpeakSystem::visit(int32_t, const std::string& key) {
    // Unlike isVisit, this makes no key of its own, so the caller passes a finished one.
    PlayerUtils::Save(key, 1);
}

}
