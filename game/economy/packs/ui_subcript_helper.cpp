/*
 * Keeps a badge up to date with the number of packs the store offers and the player does not have.
 * It recounts on waking and when an item count or a level changes, and hides its own object at
 * zero.
 */
#include "game/economy/packs/ui_subcript_helper.h"

#include "game/core/helper/game_helper_items.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/store/store_manager.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE_ENUM(TypeSubcript, TypePackage)
DESCRIBE(UISubcriptHelper, Component, FIELDS(m_type, m_textSubcript) METHODS(Refresh))

void UISubcriptHelper::onWake() {
    // Bound to waking and removal, not to being enabled: a badge hidden at zero must still hear of
    // changes to come back.
    GameHelper::addListenerCount({this, &UISubcriptHelper::OnCount});
    GameHelper::addListenerLevel({this, &UISubcriptHelper::OnCount});
    Refresh();
}
void UISubcriptHelper::onRemoved() {
    GameHelper::removeListenerCount({this, &UISubcriptHelper::OnCount});
    GameHelper::removeListenerLevel({this, &UISubcriptHelper::OnCount});
}

void UISubcriptHelper::Refresh() {
    if (m_type != TypeSubcript::TypePackage) return;
    const auto isMissing = [](IPayData* record) {
        // The cast is unchecked and needs records that are PackageConfigUI, as a list of packs has
        // them.
        const int32_t pack = static_cast<PackageConfigUI*>(record)->itemID;
        if (!StoreManager::instance().getStoreItemByItemIDCount(pack, 1)) return false;
        // These packs stay out of the number even when the player lacks them.
        switch (pack) {
        case 121:
        case 123:
        case 127:
        case 129:
        case 130:
            return false;
        default:
            return !record->isGet();
        }
    };
    const size_t missing = GameHelper::getListByCondition(PackageManager::instance(), isMissing).size();
    object().setActive(missing > 0);
    m_textSubcript->text = missing ? engine::str(missing) : "";
}

}
