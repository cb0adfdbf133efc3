/*
 * Turns a pet's skill into short texts for its two upgrades, now and one level on. The rest time
 * follows the pet's level, while the duration or distance follows the level of a separate item
 * derived from the pet's id.
 */
#include "game/pets/screens/pet_skill_values.h"

#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/pets/records/pet_attribute.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"

#include "engine/base/text.h"

namespace game {

namespace {

constexpr int32_t skillItems = 1000; // above the pets' own

std::string change(float now, float next, bool isAtTop, const char* unit) {
    return isAtTop ? engine::str(now, unit) : engine::str(now, unit, "——>", next, unit);
}

}

// Keeps only a reference, so the pet must outlive this object.
PetSkillValues::PetSkillValues(const PetAttribute& pet)
    : pet(pet), skill(SkillConfigManager::getSkill(pet.m_Config->m_SkillId)) {}

int32_t PetSkillValues::itemOf(const PetAttribute& pet) {
    // Pet 36 keeps this level in item 1036.
    return pet.m_Config->m_PetId + skillItems;
}

int32_t PetSkillValues::duraLevel() const {
    return ItemManager::instance->GetItem(itemOf(pet))->Level();
}

bool PetSkillValues::isRestAtTop() const {
    return pet.Iitem()->Level() >= pet.GetAllLevelCount();
}

bool PetSkillValues::isReachAtTop() const {
    return duraLevel() >= pet.GetAllLevelCount();
}

bool PetSkillValues::isDuration() const {
    return pet.m_Config->m_PetId == 36 || pet.m_Config->m_PetId == 37;
}

std::string PetSkillValues::rest() const {
    if (!skill) return "";
    const int32_t level = GameHelper::getLevel(pet);
    // The value for level + 1 is fetched even at the top, where change leaves it out.
    return change(skill->getCDTimeByLevel(level), skill->getCDTimeByLevel(level + 1), isRestAtTop(), "s");
}

std::string PetSkillValues::reach() const {
    if (!skill) return "";
    const int32_t level = duraLevel();
    const auto at = [this](int32_t of) {
        // Pets 36 and 37 are measured in seconds, the others in metres.
        return isDuration() ? skill->getDurationByLevel(of) : skill->getDistanceByLevel(of);
    };
    return change(at(level), at(level + 1), isReachAtTop(), isDuration() ? "s" : "m");
}

}
