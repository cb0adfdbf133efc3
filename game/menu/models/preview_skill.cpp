/*
 * Builds the effect of a weapon's or pet's skill and holds it stopped until asked to play. init
 * turns item numbers into counts from 1, path picks a template from them, and initAnimation clones
 * it in place of the last effect. PlayAnimation resets the nested parts, starts the effect and has
 * PreviewPet act along with it.
 */
#include "game/menu/models/preview_skill.h"

#include "game/core/types.h"
#include "game/menu/models/preview_pet.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(PreviewSkill, Component,
         FIELDS(m_animation, m_petID, m_equipmentID, m_equipmentReborn, m_stringPetSkill, m_stringSkill)
             METHODS(init, initAnimation, initSkill, PlayAnimation, destroySkill))

void PreviewSkill::init(int32_t, int32_t petID, int32_t equipmentID, int32_t rebornCount) {
    constexpr auto firstPet = static_cast<int32_t>(ItemIDCustom::Pet),
                   firstWeapon = static_cast<int32_t>(ItemIDCustom::Equip_Start);
    object().setActive(true);
    m_equipmentReborn = rebornCount + 1;
    // The first weapon becomes 1 and the next 2. Anything below the range passes unchanged, which
    // keeps -1 as none.
    m_equipmentID = equipmentID >= firstWeapon ? equipmentID - firstWeapon + 1 : equipmentID;
    m_petID = petID >= firstPet ? petID - firstPet + 1 : petID;
    initAnimation();
}

void PreviewSkill::destroySkill() {
    if (m_animation) engine::destroy(&m_animation->object());
    m_animation = nullptr;
}

std::string PreviewSkill::path() const {
    if (m_equipmentID != -1) {
        // Two entries per weapon: weapon 1 has 0 and 1 for stages 1 and 2, and weapon 2 starts at
        // 1 + 4 - 3 = 2.
        const int32_t entry = m_equipmentReborn + 2 * m_equipmentID - 3;
        if (entry >= 0 && entry < static_cast<int32_t>(m_stringSkill.size()))
            if (const std::string& name = m_stringSkill[static_cast<size_t>(entry)]; !name.empty())
                return "UIScenes/" + name;
    }
    // Reached without a weapon, or when the weapon has no name in the list. Pet 3 gives
    // "UIScenes/Petskill_3" with the default prefix.
    return m_petID == -1 ? "" : engine::str("UIScenes/", m_stringPetSkill, m_petID);
}

void PreviewSkill::initAnimation() {
    destroySkill();
    const std::string file = path();
    const SceneObject* shape = file.empty() ? nullptr : engine::resources::loadTemplate(file);
    if (!shape) return;
    SceneObject& skill = engine::clone(*shape);
    // The effect becomes a sibling of this object, not a child, so destroySkill removes it through
    // m_animation.
    skill.setParent(object().parent(), false);
    skill.setLocalScale(Vector3::one());
    skill.setLocalRotation({});
    skill.setLocalPosition({});
    m_animation = skill.get<engine::ClipPlayer>();
    m_animation->stop();
}

void PreviewSkill::PlayAnimation() {
    if (!m_animation) return;
    if (SceneObject* parts = m_animation->object().child("GameObjectSkill")) {
        // The parts have players of their own, which must go back to their start before the main
        // clip plays again.
        for (engine::ClipPlayer* part : parts->getAllBelow<engine::ClipPlayer>(true)) part->rewind();
        for (engine::Animator* part : parts->getAllBelow<engine::Animator>(true)) part->advance(0);
    }
    m_animation->play();
    if (const Ref<PreviewPet> pet = PreviewPet::instance) pet->PlaySkill();
}

}
