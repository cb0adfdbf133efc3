/*
 * Takes the player from the hub to the screens for wings, weapons, skills, pets, mechs, backpacks
 * and companions. A door that depends on the page's hero reads it first, then the hub is hidden
 * and the screen shown. The wings and the pets get a callback that reopens the hub, while the two
 * skill screens open without hiding it.
 */
#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/heroes/backpacks/ui_backpack.h"
#include "game/heroes/companions/ui_companion_main.h"
#include "game/heroes/mechs/ui_mech.h"
#include "game/heroes/mechs/ui_mech_skill_push.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/weapons/equipment_ui.h"
#include "game/heroes/wings/ui_wing.h"
#include "game/heroes/wings/wing_config.h"
#include "game/menu/heroes/hero_pack.h"
#include "game/menu/heroes/ui_role_skill.h"
#include "game/menu/hub/ui_main.h"
#include "game/pets/screens/ui_pet.h"
#include "game/ui/widgets/guid_manager.h"

// From the hub to the screens of what a hero has, and back.
namespace game {

namespace {

constexpr int32_t hubPage = 2; // of the button logs

}

void UIMain::OnClickRoleChange() {
    KVUIInterface::instance->mInf->OnClickRoleChange();
}

void UIMain::OnClickWing() {
    const auto hero = roleAttr();
    const auto wing = hero ? hero->wingConfig() : nullptr;
    Hide();
    // On page 0, or for a hero without a wing, item 1500 is shown. The callback asks for the wing
    // on show at the moment of return, so browsing to another hero's wing leads back to that
    // hero's page; without an owner, -1 picks the current hero.
    UIWing::Show(wing ? wing->itemID : 1500, [] {
        const auto shown = UIWing::instance->wingConfig();
        const auto owner = shown ? shown->roleAttr() : nullptr;
        Show(false, owner ? owner->showIndex : -1, RoleAni::Select, false, false);
    });
}

void UIMain::OnClickEquipment() {
    const auto hero = roleAttr();
    const auto weapon = hero ? hero->equipmentConfig() : nullptr;
    Hide();
    // The first weapon stands in when the page has no hero or the hero has no weapon.
    EquipmentUI::Show({}, weapon ? weapon : EquipmentManage::instance().getEquipmentByIndex(1));
}

void UIMain::OnClickSkill() {
    const auto hero = roleAttr();
    if (!hero) return;
    // Holds its own share of the record, so the same hero's skills open even if the page changes
    // before it is called.
    const auto open = [hero] {
        DebugLog::SendButtonLog(hubPage, 9, "");
        UIRoleSkill::Show(hero, hero->skillID, {});
    };
    // Only an owned hero whose pack is missing takes the detour, with open handed on as the
    // continuation.
    if (hero->isGet() && HeroPack::isMissing(*hero))
        HeroPack::Offer(*hero, this, open);
    else
        open();
}

void UIMain::OnClickPet() {
    // Has to be read before the next line, since the state only grows and can't be 0 afterwards.
    // The first visit passes 1, later ones -1.
    const bool isFirst = TutorialState() == 0;
    setTutorialState(1);
    OnRefreshTutorial();
    Hide();
    UIPet::Show([] { Show(true, -1, RoleAni::Idle, true, false); }, isFirst ? 1 : -1);
    DebugLog::SendButtonLog(hubPage, 6, "");
    PackagePushManage::Show(TypePos::选人到宠物);
}

void UIMain::OnClickMechPlane() {
    // Makes the page's hero the current one. The index counts from 0 here, while UIMech::Show
    // takes the page itself: page 3 sets hero 2 and passes 3.
    DataController::SetHeroID(0, m_roleIndex - 1);
    // Reaching the mechs completes a running guide, so it is ended and its flag cleared before the
    // hub goes.
    if (m_guid && m_guid->isGuiding()) {
        m_guid->SetEnd();
        setIsGuid(false);
    }
    Hide();
    UIMech::Show(m_roleIndex);
    DebugLog::SendButtonLog(hubPage, 7, "");
    PackagePushManage::Show(TypePos::选人到机甲);
}

void UIMain::OnClickBackpack() {
    Hide();
    UIBackpack::Show();
}

void UIMain::OnClickCommpanioMain() {
    Hide();
    UICompanionMain::Show();
}

void UIMain::OnClickMech() {
    UIMechSkillPush::Show(1, {});
}

}
