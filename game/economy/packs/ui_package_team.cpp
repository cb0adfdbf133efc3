/*
 * Sets up a hero and a pet from a pack's rewards, beside a mech named by the derived class, and
 * starts their animations. RefreshModel() walks the rewards once to find who is in the pack and at
 * which stage, then hands over to showTeam(), which waits two frames before it plays.
 */
#include "game/economy/packs/ui_package_team.h"

#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/menu/models/ui_model_helper.h"

#include "engine/animation/animator.h"
#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIPackageTeam, UIPackageBasic, FIELDS(m_modelRole, m_modelPet, m_modelMech) METHODS(RefreshModel))
DESCRIBE(UIPackageIronvale, UIPackageTeam, METHODS(Show))
DESCRIBE(UIPackagePemba, UIPackageTeam, METHODS(Show))

static const UIPackageIronvale::Entry ironvale;
static const UIPackagePemba::Entry pemba;
// Pack 125 opens the same panel as pack 133.
static const PackPanels::Entry twin(125, [] { UIPackageIronvale::Show(); });

namespace {

constexpr int32_t petStage = 6, weaponStage = 5; // levels of each

Ref<engine::Animator> animatorOf(const UIModelHelper& shown) {
    const Ref<SceneObject> model = shown.getModel();
    return model ? model->getBelow<engine::Animator>(true) : nullptr;
}

}

void UIPackageTeam::Refresh() {
    RefreshButton();
    RefreshModel();
}

void UIPackageTeam::RefreshModel() {
    std::shared_ptr<Item> hero;
    int32_t heroStage = 0;
    for (const std::shared_ptr<Item>& reward : m_config->listItemReward()) {
        const std::shared_ptr<Item> item = ItemManager::instance->GetItem(reward->itemId);
        if (item->tag == "role") hero = item;
        // Whole division: a reward of level 13 gives the pet stage 13 / 6 = 2.
        if (item->tag == "pet") m_modelPet->init(item, false, reward->Level() / petStage, true);
        // The weapon's level decides the hero's stage, and it may come before or after him in the
        // list, so he is set up after the loop.
        if (item->tag == "equipment") heroStage = reward->Level() / weaponStage;
    }
    m_modelRole->init(hero, false, heroStage, true);
    m_modelRole->SetParticalSystem(2);
    m_modelPet->SetParticalSystem(2);
    m_modelMech->init(mech(), false, true, -1);
    m_modelMech->SetParticalSystem(2);
    stopRoutines("showTeam");
    startRoutine(showTeam(), "showTeam");
}

Routine UIPackageTeam::showTeam() {
    co_await engine::endOfFrame();
    co_await engine::endOfFrame();
    // Whoever has no model yet is skipped and does not hold up the others.
    if (const auto robot = animatorOf(*m_modelMech)) robot->play("PersonStand");
    if (const auto hero = animatorOf(*m_modelRole)) hero->play("ironvaleShow");
    if (const auto pet = animatorOf(*m_modelPet)) {
        pet->setBool("IsPlayFlY", true);
        pet->play("FlyShow");
    }
}

}
