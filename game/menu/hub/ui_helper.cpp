/*
 * Handles menu buttons that open screens, the operator's pages or packs. Random offers use a small
 * table of packs: possible filters it by ownership and menu state, and openOne picks from what is
 * left. pressOne chooses among this class's own handlers instead, so each pack opens just as if
 * its button had been clicked. Ownership is looked up at the click, so no result is kept between
 * calls.
 */
#include "game/menu/hub/ui_helper.h"

#include "game/arena/screens/ui_turn_based_registered.h"
#include "game/core/helper/game_helper.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/packs/ui_package_companion.h"
#include "game/economy/packs/ui_package_equipment.h"
#include "game/economy/packs/ui_package_mech.h"
#include "game/economy/packs/ui_package_pet.h"
#include "game/economy/packs/ui_package_team.h"
#include "game/economy/packs/ui_package_waist_band.h"
#include "game/economy/packs/ui_vip.h"
#include "game/economy/store/store_ui.h"
#include "game/heroes/mechs/ui_mech_skill_push.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/upgrades/ui_strenthen.h"
#include "game/heroes/upgrades/upgrade_in_game.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_config.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/ui_pet_skill.h"
#include "game/server/payment_sdk.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/tasks/chains/ui_task.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"

#include <vector>

namespace game {

// clang-format off
DESCRIBE(UIHelper, Component, FIELDS(onEvent, onEvent1, onEvent2, m_payPos)
    METHODS(ShowRandomPackage, OnClickRandomPackageOnline, ExecuteEvent, ExecuteEvent1, ExecuteEvent2)
    METHODS(OnClickStore, OnClickVIP, OnClickUpgrade, OnClickUpgradeInGame, OnClickStrenth, OnClickPetSkill,
            OnClickMapRegistered, OnClickTask, onClickNothing)
    METHODS(OnClickWeb, OnClickActivity, OnClickActivityInter)
    METHODS(OnClickPageagePos, OnClickMapWing, OnClickMapWingFloat, OnClickStrenthBottom, OnClickPackageRole,
            OnClickPackageCompanion, OnClickPackagePet, OnClickPackageMech, OnClickPackageWaistBand,
            OnClickpackagePembaPack, OnClickPackageIronvale, OnClickPackageLucky, OnClickRandomPackage,
            OnClickRandomRoleCompaionPackage, OnClickAcitivityDiamond)
    METHODS(onClickExitingEvents, onClickGift, OnClickRank, OnClickUpgradeShip))
// clang-format on

namespace {

constexpr char mapPage[] = "大地图界面"; // of the button logs
// Has no entry in the table below, because its panel needs m_payPos from the component. It is
// offered through pressOne.
constexpr int32_t companions = 121;

// A pack, and how it is offered.
struct Way {
    int32_t itemID;
    // A plain function pointer keeps the entries constexpr, so the lambdas below can't capture
    // anything.
    void (*open)();
    // Such a pack is left out unless the UI manager's state is "UI".
    bool isInMenuOnly = false;
};

constexpr Way heroes{120, [] { UIPackageRole::Show(); }};
constexpr Way pets{122, [] { UIPackagePet::Show(); }};
constexpr Way wings{124, [] { UIPackageWing::Show(); }};
constexpr Way guest{125, [] { UIPackageIronvale::Show(); }};
// The random offer opens the skill push, whereas OnClickPackageMech opens the pack's own panel.
constexpr Way mechs{126, [] { UIMechSkillPush::Show(1, {}); }, true};
constexpr Way belt{128, [] { UIPackageWaistBand::Show(); }};
constexpr Way star{135, [] { UIPackagePemba::Show(); }};

// A pack the manager doesn't know counts as not owned, and so remains on offer.
bool isOwned(int32_t itemID) {
    const auto pack = GameHelper::getDataByItemID(PackageManager::instance(), itemID);
    return pack && pack->isGet();
}

// isOwnedToo lifts the ownership test alone; the menu condition still holds. With wings owned and
// the menu not showing, the seven packs of ShowRandomPackage shrink to five.
std::vector<Way> possible(const std::vector<Way>& ways, bool isOwnedToo) {
    std::vector<Way> result;
    for (const Way& way : ways)
        if ((isOwnedToo || !isOwned(way.itemID)) &&
            (!way.isInMenuOnly || GameHelper::isPoorState(UIManager::instance, "UI")))
            result.push_back(way);
    return result;
}

void openOne(const std::vector<Way>& ways) {
    // An empty list opens nothing, as there is no element to pick.
    if (!ways.empty()) engine::random::pick(ways).open();
}

QuorlinSDK& server() {
    return *QuorlinManager::Instance()->quorlinSDK;
}

}

void UIHelper::ShowRandomPackage(bool isForse) {
    std::vector<Way> ways = possible({heroes, pets, wings, guest, mechs, belt, star}, false);
    // Reached when the first pass left nothing and an offer is wanted regardless. Owned packs are
    // let in, but star isn't in this list, so it isn't offered once owned.
    if (ways.empty() && isForse) ways = possible({heroes, pets, guest, wings, mechs, belt}, true);
    openOne(ways);
}

void UIHelper::OnClickRandomPackageOnline() {
    // Leaves out mechs and star and has no second pass: a player who owns these five sees nothing.
    openOne(possible({heroes, pets, wings, guest, belt}, false));
}

// ---------------------------------------------------------------- screens

void UIHelper::OnClickStore() {
    StoreUI::Show();
}

void UIHelper::OnClickVIP() {
    UIVIP::Show(-1, -1, {});
}

void UIHelper::OnClickUpgrade() {
    UpgradeInGame::Show(GameHelper::getDataCurrent(RoleManager::instance()), false);
}

void UIHelper::OnClickStrenth() {
    UIStrenthen::Show({}, -1, {}, false);
}

void UIHelper::OnClickPetSkill() {
    PetManager& family = PetManager::instance();
    // Pets that can be unlocked come first, then those that can be upgraded, and one is drawn at
    // random. If neither list has any, the current pet is used.
    IManager::Records wanted = GameHelper::getListAvailableUnlock(family);
    if (wanted.empty()) wanted = GameHelper::getListAvailableUpgrade(family);
    const auto chosen = wanted.empty() ? GameHelper::getDataCurrent(family) : engine::random::pick(wanted);
    // The records come as a base type. If the cast yields null, no screen opens.
    if (const auto pet = std::dynamic_pointer_cast<PetAttribute>(chosen))
        UIPetSkill::Show(pet, pet->m_Config->m_SkillId);
}

void UIHelper::OnClickMapRegistered() {
    UITurnBasedRegistered::Show();
}

void UIHelper::OnClickTask() {
    UITask::Show();
}

void UIHelper::onClickNothing() {
    GameHelper::ShowAlertTip("该功能尚未开启，敬请期待！");
}

// ---------------------------------------------------------------- the operator's pages

void UIHelper::OnClickWeb() {
    server().openOldRank("", "reward");
}

void UIHelper::OnClickActivity() {
    // Checked first, so a player without a connection reads about the network and not that the
    // activity is closed.
    if (!PaymentSDK::isHaveInternet())
        return UIUniversalView::Show("提 示", "当前无网络!", "", "确定", "",
                                     [](bool) { UIUniversalView::Hide(); });
    if (!server().showActivityPage(false)) GameHelper::ShowAlertTip("活动暂未开启，敬请期待！");
}

void UIHelper::OnClickActivityInter() {
    QuorlinSDK::IsHaveInternet();
}

// ---------------------------------------------------------------- packs

void UIHelper::OnClickPageagePos(int32_t pos) {
    // pos has to be a valid TypePos number, since the cast checks nothing.
    PackagePushManage::Show(static_cast<TypePos>(pos));
}

void UIHelper::OnClickMapWing() {
    GameHelper::sendLogButton(mapPage, "翅膀按钮", "");
    wings.open();
}

void UIHelper::OnClickMapWingFloat() {
    // Logged before the draw, so the clicks that open nothing are counted too.
    GameHelper::sendLogButton(mapPage, "翅膀按钮", "");
    // A draw of 0.3 opens the pack and 0.7 doesn't, so about every second click shows it.
    if (engine::random::value() < 0.5f) wings.open();
}

void UIHelper::OnClickStrenthBottom() {
    // The ownership test comes first; for a player without the pack, about half the clicks open
    // it.
    if (!isOwned(pets.itemID) && engine::random::value() > 0.5f) pets.open();
}

void UIHelper::OnClickPackageRole() {
    heroes.open();
}

void UIHelper::OnClickPackageCompanion() {
    UIPackageCompanion::Show(m_payPos, {}, {}, 0);
}

void UIHelper::OnClickPackagePet() {
    pets.open();
}

void UIHelper::OnClickPackageMech() {
    UIPackageMech::Show();
}

void UIHelper::OnClickPackageWaistBand() {
    belt.open();
}

void UIHelper::OnClickpackagePembaPack() {
    star.open();
}

void UIHelper::OnClickPackageIronvale() {
    guest.open();
}

void UIHelper::OnClickPackageLucky() {
    UIPackageLucky::Show();
}

// One of those whose pack isn't owned, else any.
void UIHelper::pressOne(const std::vector<std::pair<int32_t, Button>>& buttons) {
    // buttons must hold at least one entry, as pick needs something to choose from. If heroes are
    // owned and the other two packs aren't, ways holds those two; if all three are owned, ways is
    // empty and the choice falls on all.
    std::vector<Button> ways, all;
    for (const auto& [pack, button] : buttons) {
        all.push_back(button);
        if (!isOwned(pack)) ways.push_back(button);
    }
    (this->*engine::random::pick(ways.empty() ? all : ways))();
}

void UIHelper::OnClickRandomRoleCompaionPackage() {
    // Each pack number must stand beside the handler that opens that pack, because pressOne tests
    // the one and calls the other.
    pressOne({{heroes.itemID, &UIHelper::OnClickPackageRole},
              {companions, &UIHelper::OnClickPackageCompanion},
              {pets.itemID, &UIHelper::OnClickPackagePet}});
}

void UIHelper::OnClickAcitivityDiamond() {
    // The same choice without heroes: if just one of the two is owned, the other opens for
    // certain.
    pressOne({{companions, &UIHelper::OnClickPackageCompanion}, {pets.itemID, &UIHelper::OnClickPackagePet}});
}

}
