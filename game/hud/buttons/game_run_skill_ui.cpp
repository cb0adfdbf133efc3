/*
 * Sets up the hero, mech and pet skill buttons of a run and moves the first two in and out of
 * sight. RefreshButton finds each owner and hands it to its button. ShowGamePush lends a skill and
 * keeps its id in m_skillID, which ShowPushFlyIcon reads for the icon that flies to the button, so
 * the push has to come first. When the icon arrives, the button takes its place. Skills that are
 * fired can be introduced by an animation, and setBackSibling ends the guide.
 */
#include "game/hud/buttons/game_run_skill_ui.h"

#include "game/app/data_controller.h"
#include "game/app/events.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/buttons/game_run_equipment_ui.h"
#include "game/hud/buttons/game_run_skill_button.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/pets/records/pet_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/animation/animator.h"
#include "engine/tween/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunSkillUI, Component,
         FIELDS(m_buttonSkill, m_buttonSkillMech, m_buttonSkkillPet, m_flyBtn, m_mechBtn, m_skillFlyPos,
                m_skillMechPos, m_flyIcon, m_flyTime, m_ScaleTime, m_skillID, m_guid, m_sibingIndex,
                m_animatorSkill, m_imageSkill, m_model)
             METHODS(Show, init, Refresh, Hide, RefreshButton, getPetID, getPetSkinID, getSkillIDPush,
                     setBackSibling, initGuid, ShowGamePushGuid, ShowGamePush, ShowPushFlyIcon,
                     ShowSkillButtonFly, ShowSkillButtonMech, hideSkill))

namespace {

// What the road lends.
enum Push : int32_t { Flight = 1, Mech, Pet };

// Buttons are moved away, not deactivated, so their objects stay active.
const Vector3 outOfSight{1000, 0, 0};

std::shared_ptr<RoleAttr> currentHero() {
    // The lookup takes the current index plus one: index 0 asks for 1.
    return RoleManager::instance().getRoleAttrsByIndex(GameDataManager::getCurrentRoleIndex() + 1);
}

std::shared_ptr<MechConfig> mechOf(const std::shared_ptr<RoleAttr>& hero) {
    return hero ? MechManage::instance().getMechByIndex(hero->showIndex) : nullptr;
}

Vector3 placeOf(const SceneObject& object) {
    const Vector2 place = object.anchoredPosition();
    return {place.x, place.y, object.localPosition().z};
}

void put(SceneObject& object, Vector3 place) {
    // Only x and y are set; the z that placeOf delivers is dropped.
    object.setAnchoredPosition({place.x, place.y});
}

}

void GameRunSkillUI::onWake() {
    m_sibingIndex = object().siblingIndex();
    m_flyBtn = &m_buttonSkill->object();
    m_mechBtn = &m_buttonSkillMech->object();
    // The home places are read here, before ShowSkillButtonFly and ShowSkillButtonMech can move
    // the buttons away, since both return them to these.
    m_skillFlyPos = placeOf(*m_flyBtn);
    m_skillMechPos = placeOf(*m_mechBtn);
}

void GameRunSkillUI::Show() {
    object().setActive(true);
    if (m_animatorSkill) m_animatorSkill->object().setActive(false);
    RefreshButton(true);
}

void GameRunSkillUI::Hide() {
    object().setActive(false);
}

void GameRunSkillUI::RefreshButton(bool isRefreshTime) {
    // An owner that isn't found leaves its button as it was. Without a hero there is no mech
    // either, as mechOf goes through the hero.
    if (const auto pet = PetManager::instance().GetPetAttribute(getPetID()))
        m_buttonSkkillPet->init(pet, pet->m_Config->m_SkillId, isRefreshTime);
    const auto hero = currentHero();
    if (hero) m_buttonSkill->init(hero, hero->skillID, isRefreshTime);
    if (const auto mech = mechOf(hero)) m_buttonSkillMech->init(mech, mech->skillID, isRefreshTime);
}

int32_t GameRunSkillUI::getPetID() {
    const int32_t pet = GameDataManager::getVali(G_DataType::Pet_ID);
    // A stored value below 0 counts as 0 and gives firstPet; 2 gives firstPet + 2.
    return PetManager::firstPet + std::max(pet, 0);
}

int32_t GameRunSkillUI::getPetSkinID() {
    const auto pet = PetManager::instance().GetPetAttribute(getPetID());
    if (!pet || !pet->isGet()) return 0;
    // One more than the rebirths, up to the maximum: with a maximum of 3, no rebirth gives 1 and
    // five give 3. A pet that isn't owned has returned 0 above.
    return std::min(GameHelper::getRebornCount(*pet) + 1, pet->getRebornMaxCount());
}

// ---------------------------------------------------------------- where the buttons are

void GameRunSkillUI::ShowSkillButtonFly(bool isVisable) {
    // Once the skill is owned, its button stays in place even when false is passed.
    put(*m_flyBtn, isVisable || RoleManager::instance().isGetSkill() ? m_skillFlyPos : outOfSight);
}
void GameRunSkillUI::ShowSkillButtonMech(bool isVisable) {
    put(*m_mechBtn, isVisable || MechManage::instance().isSkillGet() ? m_skillMechPos : outOfSight);
}

// ---------------------------------------------------------------- lent by the road

void GameRunSkillUI::ShowGamePush(int32_t id) {
    // Kept for ShowGamePushGuid, which picks its step from it.
    GameRunEquipmentUI::s_isShowStrenthID = id;
    if (id == Pet) {
        if (const auto pet = PetManager::instance().GetPetAttribute(getPetID()))
            m_skillID = pet->m_Config->m_SkillId;
        // The pet's skill is only made ready; unlike the other two it isn't fired here.
        m_buttonSkkillPet->setTimeCD(0);
        m_buttonSkkillPet->Refresh();
        DataController::instance->SaveGameData(false, true, false);
        const PetLevelUpEvent event;
        // The event lives on the stack, so a listener must not keep its address.
        GameEventDispatcher::dispatcherEvent(this, &event);
        return;
    }
    if (id != Flight && id != Mech) return;
    const auto hero = RoleManager::instance().getRoleAttrsByItemID(GameDataManager::getCurrentRoleId());
    const auto mech = mechOf(hero);
    // Leaves before m_skillID changes, so a failed push keeps the former skill.
    if (!hero || (id == Mech && !mech)) return;
    m_skillID = id == Mech ? mech->skillID : hero->skillID;
    // While its time is above 0 the mech's button refuses a tap; iconArrived clears it.
    if (id == Mech)
        m_buttonSkillMech->setTimeCD(1);
    else
        m_buttonSkill->setTimeCD(0);
    if (const auto skill = SkillConfigManager::getSkill(m_skillID)) {
        // A lent skill works at level 1, whatever level the owner has.
        skill->initByLevel(1);
        KVUIInterface::instance->mInf->UseSkill(skill);
        introduce(*skill);
    }
}

void GameRunSkillUI::ShowPushFlyIcon(int32_t id) {
    m_flyIcon->setActive(true);
    m_flyIcon->setLocalScale(Vector3::zero());
    const auto skill = SkillConfigManager::getSkill(m_skillID);
    if (!skill) return;
    if (const auto image = m_flyIcon->child("Image"))
        GameHelper::SetSpriteCustom(image->get<engine::Image>(), skill->Iitem()->spriteName);

    Vector3 target;
    const auto start = [&](const SceneObject& button, Vector3 from, Vector3 to) {
        // The icon takes over the button's anchors first, because an anchored position means the
        // same place only under the same anchors.
        engine::RectLayout layout = m_flyIcon->layout();
        layout.anchorMin = button.layout().anchorMin;
        layout.anchorMax = button.layout().anchorMax;
        m_flyIcon->setLayout(layout);
        put(*m_flyIcon, from);
        target = to;
    };
    if (id == Mech) start(*m_mechBtn, {-360, 0, 0}, m_skillMechPos);
    if (id == Flight) start(*m_flyBtn, {-360, 640, 0}, m_skillFlyPos);

    // Halts a flight begun earlier under this id, so that two don't move the icon at once.
    engine::tween::pause(this);
    // The icon grows first and flies afterwards: 0.5 and 1 second make it arrive after 1.5.
    engine::tween::sequence()
        .then(engine::tween::scale(*m_flyIcon, 1, m_ScaleTime))
        .then(engine::tween::anchoredPosition3D(*m_flyIcon, target, m_flyTime))
        .id(this)
        .onComplete({this, [this, id] { iconArrived(id); }});
}

void GameRunSkillUI::iconArrived(int32_t id) {
    if (id == Mech) {
        ShowSkillButtonMech(true);
        m_buttonSkillMech->setTimeCD(0);
    }
    if (id == Flight) ShowSkillButtonFly(true);
    m_flyIcon->setActive(false);
}

// ---------------------------------------------------------------- shown to the player

void GameRunSkillUI::setBackSibling() {
    // Asked before SetEnd, because afterwards the guide no longer tells whether it was running.
    // Without a running guide the game isn't resumed here.
    const bool hasPaused = m_guid && m_guid->isGuiding();
    if (m_guid) m_guid->SetEnd();
    object().setSiblingIndex(m_sibingIndex);
    if (hasPaused) KVUIInterface::instance->ResumeGame(false); // a robot may end with the whole run
}

void GameRunSkillUI::initGuid(int32_t step) {
    m_guid->ShowStep(step);
}
void GameRunSkillUI::ShowGamePushGuid() {
    // The ids begin at 1 and the steps at 0: Flight shows step 0, Mech step 1 and Pet step 2.
    m_guid->ShowStep(GameRunEquipmentUI::s_isShowStrenthID - 1);
}

void GameRunSkillUI::introduce(const SkillV2& skill) {
    const auto item = skill.Iitem();
    // showSkill uses the animator without a test, so it is tested here.
    if (m_animatorSkill) showSkill({item->spriteName, GameHelper::GetStrByCHS(item->name)}, item, 0);
}

void GameRunSkillUI::showSkill(std::vector<std::string> spriteName, std::shared_ptr<Item>, int32_t) {
    if (m_model) m_model->init(nullptr, false, 0, false);
    // Strings and slots are paired by position, and the shorter list ends the loop. From
    // introduce, slot 0 gets the sprite's name and slot 1 the item's translated name.
    for (size_t i = 0; i < m_imageSkill.size() && i < spriteName.size(); ++i) {
        engine::Graphic* shown = m_imageSkill[i];
        // The type of the slot decides whether its string names a sprite or is shown as text.
        if (auto* image = dynamic_cast<engine::Image*>(shown))
            GameHelper::SetSpriteCustom(image, spriteName[i]);
        if (auto* text = dynamic_cast<engine::Text*>(shown)) text->text = spriteName[i];
    }
    // Show leaves the animation's object inactive, so it is activated before it plays.
    m_animatorSkill->object().setActive(true);
    m_animatorSkill->playAgain();
}

void GameRunSkillUI::hideSkill(Ref<SceneObject> obj) {
    obj->setActive(false);
}

}
