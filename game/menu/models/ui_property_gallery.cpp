/*
 * Puts a hero, a pet and a mech of the same number side by side, each at a level and compared with
 * the next, together with the hero's skill. Everything goes through Show, which stores number and
 * level, so enabling the panel again returns to the last choice. The panel registers itself with
 * the developer screens.
 */
#include "game/menu/models/ui_property_gallery.h"

#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/menu/models/ui_property_skill.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIPropertyGallery, AutoFitLanguage,
         FIELDS(now, next, skill, number, level) METHODS(Show, LevelUp, Another, OnClose))

static const DeveloperScreens::Entry propertyGalleryScreen(UIPropertyGallery::c_name,
                                                           [] { UIPropertyGallery::openOnTop(); });

void UIPropertyGallery::Show(int32_t ofNumber, int32_t atLevel) {
    number = ofNumber;
    level = atLevel;
    const auto hero = RoleManager::instance().getRoleAttrsByIndex(number);
    // Same order as the views in now and next. Numbers start at 1 while the pets are indexed from
    // 0, hence the subtraction.
    const std::shared_ptr<IPropertyData> records[] = {
        hero, std::dynamic_pointer_cast<IPropertyData>(PetManager::instance().IData().at(number - 1)),
        MechManage::instance().getMechByIndex(number)};
    for (size_t i = 0; i < std::size(records); ++i) {
        now.at(i)->init(records[i], level, -1);
        next.at(i)->init(records[i], level, level + 1);
    }
    skill->init(SkillConfigManager::getSkill(hero->skillID));
}

void UIPropertyGallery::LevelUp() {
    // Goes round from 1 to 10: level 9 leads to 10, and 10 back to 1.
    Show(number, level % 10 + 1);
}

void UIPropertyGallery::Another() {
    // Goes round the heroes: with 3 of them, 2 leads to 3, and 3 back to 1.
    Show(number % RoleManager::instance().getRoleCount() + 1, level);
}

}
