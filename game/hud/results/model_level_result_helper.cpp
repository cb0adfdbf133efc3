#include "game/hud/results/model_level_result_helper.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/results/ui_game_result.h"
#include "game/menu/hub/closed_place.h"
#include "game/pickups/cash/calls_manager.h"

#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(RedPaperItemData, void, FIELDS(m_labelDescription, m_spriteIcon, m_objectItem, m_labelName))
DESCRIBE(ModelLevelResultHelper, Component,
         FIELDS(m_listItem, m_listRedPer, btnRefresh)
             METHODS(refresh, onClickRefresh, onClickWheels0, onClickWheels1, onClickWheels2))

void ModelLevelResultHelper::refresh() {
    int32_t count = 0;
    m_listRedPer =
        CallsManager::instance().getRandomRedPaperReward(GameDataManager::getVali(G_DataType::红包), count);
    for (size_t i = 0; i < m_listItem.size(); ++i) {
        const RedPaperItemData& cell = m_listItem[i];
        cell.m_objectItem->setActive(i < m_listRedPer.size());
        if (i >= m_listRedPer.size()) continue;
        const auto item = ItemManager::instance->GetItem(m_listRedPer[i]->rewardID);
        GameHelper::SetSpriteCustom(cell.m_spriteIcon, item->spriteName);
        if (cell.m_labelDescription)
            cell.m_labelDescription->text = GameHelper::GetStrByCHS(item->description);
        if (cell.m_labelName) cell.m_labelName->text = GameHelper::GetStrByCHS(item->name);
    }
    if (btnRefresh) btnRefresh->object().setActive(count > 3);
}

// It buys a turn of the wheel, which takes the price once it is there.
void ModelLevelResultHelper::Choose(size_t offer) {
    if (GameDataManager::getVali(G_DataType::红包) >= m_listRedPer.at(offer)->goal)
        ClosedPlace::Visit("UIBigWheelMainPanel");
}

int32_t ModelLevelResultHelper::getEndlessType() {
    const auto type = static_cast<int32_t>(UIGameResult::instance->getType());
    return type == -1 ? 0 : type;
}

}
