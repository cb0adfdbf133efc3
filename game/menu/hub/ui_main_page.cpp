/*
 * Fills the hub's page from the hero that roleAttr gives for it. Refresh calls the single steps in
 * turn and also resets the sound state that Speak reads. Most steps leave early without a hero,
 * while the name falls back to the package and the package step treats page 0 as its own.
 * RefreshModel is separate: Refresh doesn't call it, so whoever changes the hero must see to the
 * model too.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/ui_package_helper.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/models/ui_model_show.h"
#include "game/menu/models/ui_property.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/widgets/ui_position_point.h"
#include "game/ui/widgets/ui_text_add.h"
#include "game/ui/widgets/ui_timer.h"

#include "engine/base/random.h"
#include "engine/device/device.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

// What the hub's page says of its hero.
namespace game {

namespace {

std::shared_ptr<PetAttribute> currentPet() {
    // Null if there is no current pet or the record is of another type, so callers must test it.
    return std::dynamic_pointer_cast<PetAttribute>(GameHelper::getDataCurrent(PetManager::instance()));
}

}

void UIMain::Refresh(bool, bool isRefreshMusicLock) {
    m_waitTime = 0;
    // Closing the lock makes Speak greet again at the next entrance and stops idle lines until
    // then. Pass false to update the page without a new greeting.
    if (isRefreshMusicLock) m_musicLock = true;
    m_musicJump = true;
    RefreshProperties();
    RefreshRolePayButton();
    // The marker counts from 0, so page 1 is point 0 and the page without a hero passes -1.
    m_postionPoint->init(m_roleIndex - 1, RoleManager::instance().getRoleCount());
    RefreshUpgradeObject();
    refreshBoxTutorial();
    RefreshName();
    RefreshItemMask(m_isUpgrade);
    RefreshPackage();
    RefreshDescription();
    SetUpgrade(m_isUpgrade);
}

void UIMain::RefreshProperties() {
    const auto hero = roleAttr();
    if (!hero) return;
    const int32_t level = GameHelper::getLevel(*hero);
    m_propertyTop->init(hero, level, -1);
    showLevels(m_property, m_propertyNext, m_objectMax, hero, level, GameHelper::isMaxLevel(*hero));
}

void UIMain::RefreshName() {
    const auto hero = roleAttr();
    const int32_t stage = hero ? GameHelper::getRebornCount(*hero) : 0;
    const std::string name = hero ? hero->Iitem()->name : package() ? package()->Iitem()->name : "";
    for (const auto& text : m_textItemName) text->text = ofStage(name, stage);
    for (const auto& image : m_imageItemGrade) showPicture(image, hero ? hero->gradeSpriteName : "", stage);
}

void UIMain::RefreshItemMask(bool isUpgrade) {
    const auto hero = roleAttr();
    if (!hero) return;
    show(m_objectFightingUpgrade, false);
    show(m_objectFightingUnlock, true);
    // The sum is only worked out for the upgrade view, and only while its text is visible.
    if (!isUpgrade || !m_textFighting->object().isActive()) return;
    const auto own = [](const auto& record) { return fighting(record, GameHelper::getLevel(record)); };
    int32_t power = own(*hero);
    // The pet counts only when no owned weapon does. With hero 500, weapon 200 and pet 100 the sum
    // is 700; without the weapon it is 600.
    if (const auto weapon = hero->equipmentConfig(); weapon && weapon->isGet())
        power += own(*weapon);
    else if (const auto pet = currentPet())
        power += own(*pet);
    m_textFighting->init(power, ResultType::None, 0);
}

void UIMain::RefreshDescription() {
    const auto hero = roleAttr();
    if (!hero) return;
    for (const auto& text : m_listAdditionDescritpion) {
        text->text = GameHelper::GetStrByCHS(hero->AdditionalDescription);
        if (GameHelper::judgeLanType(engine::Language::English))
            text->minSize = 14;
        else
            text->maxSize = 19;
    }
}

// ---------------------------------------------------------------- packs

void UIMain::RefreshPackage() {
    show(m_objectPackageHide, m_roleIndex > 0);
    initTime();
    if (m_roleIndex == 0) MusicManager::PlayPackageOpen(0);
    ChoosePackage();
}

void UIMain::ChoosePackage() {
    // ShowOne also reports whether an offer is shown, and without one the countdown text is
    // hidden.
    m_timerPackage->m_textTime->object().setActive(UIPackageHelper::ShowOne(m_packageList));
}

// The offers are never over: the next countdown follows.
void UIMain::initTime() {
    // The draw is in minutes: 20 gives an end 1200 seconds from now. RefreshPackage comes here
    // too, so each refresh starts a new countdown.
    const auto end = engine::DateTime::now().plusSeconds(engine::random::range(18.f, 30.f) * 60);
    m_timerPackage->init({this, &UIMain::initTime}, {}, end, TypeTimer::Minuts_Seconds, false);
}

// ---------------------------------------------------------------- models

void UIMain::RefreshModel() {
    const Ref<UIModelShow> model = UIModelShow::instance;
    const auto hero = roleAttr();
    // The model is still initialised with empty items, so the page without a hero doesn't keep the
    // last one's.
    if (!hero) return model->init({}, {}, false, true);
    // The upgrade view passes no pet, even if one is current; the ordinary view adds it below.
    if (m_isUpgrade) {
        model->init(hero->Iitem(), {}, true, true);
        model->m_model0->SetMaterial(true);
        return;
    }
    const auto pet = currentPet();
    model->init(hero->Iitem(), pet ? pet->Iitem() : nullptr, false, true);
}

}
