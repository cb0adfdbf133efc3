/*
 * Shows one of two objects by whether pack 126 is owned, and looks again on enabling and on count
 * events that concern that pack. What the button opens depends on m_isMech alone, not on the
 * object shown.
 */
#include "game/menu/models/ui_mech_waist.h"

#include "game/core/helper/game_helper_items.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/ui_package_mech.h"
#include "game/economy/packs/ui_package_waist_band.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIMechWaist, Component, FIELDS(m_isMech, m_objectMech, m_objectWaist) METHODS(OnClickBuy))

static constexpr int32_t mechPack = 126;

void UIMechWaist::onEnabled() {
    Refresh();
    GameHelper::addListenerCount({this, &UIMechWaist::OnLevel});
}

void UIMechWaist::onDisabled() {
    GameHelper::removeListenerCount({this, &UIMechWaist::OnLevel});
}

void UIMechWaist::OnLevel(int32_t itemID) {
    if (PackageManager::instance().holdSame(itemID, mechPack)) Refresh();
}

void UIMechWaist::Refresh() {
    const auto pack = PackageManager::instance().getPackConfigByItemID(mechPack);
    // A pack that isn't found counts as not owned, so the mech object is shown.
    const bool isOwned = pack && pack->isGet();
    m_objectMech->setActive(!isOwned);
    m_objectWaist->setActive(isOwned);
}

void UIMechWaist::OnClickBuy() {
    m_isMech ? UIPackageMech::Show() : UIPackageWaistBand::Show();
}

}
