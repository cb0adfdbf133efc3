/*
 * Offers prizes for the red envelopes a player holds, and trades a chosen one for a turn at the
 * wheel. Each time the component is enabled, refresh draws offers into m_listRedPer and fills the
 * cells in the same order. The three wheel buttons therefore pass a plain index to Choose, which
 * looks the prize up in that list.
 */
#include "game/hud/results/model_level_result_helper.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/results/ui_game_result.h"
#include "game/minigames/wheels/ui_big_wheel_main_panel.h"
#include "game/minigames/wheels/ui_big_wheel_manager.h"
#include "game/pickups/cash/calls_manager.h"

#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(RedPaperItemData, void, FIELDS(m_labelDescription, m_spriteIcon, m_objectItem, m_labelName))
DESCRIBE(ModelLevelResultHelper, Component,
         FIELDS(m_listItem, m_listRedPer, btnRefresh)
             METHODS(getEndlessType, refresh, onClickRefresh, onClickWheels0, onClickWheels1, onClickWheels2))

void ModelLevelResultHelper::refresh() {
    int32_t count = 0;
    m_listRedPer =
        CallsManager::instance().getRandomRedPaperReward(GameDataManager::getVali(G_DataType::红包), count);
    for (size_t i = 0; i < m_listItem.size(); ++i) {
        const RedPaperItemData& cell = m_listItem[i];
        // Cells without an offer are hidden and skipped, since there is no prize to read. With 4
        // cells and 2 offers, cells 2 and 3 disappear.
        cell.m_objectItem->setActive(i < m_listRedPer.size());
        if (i >= m_listRedPer.size()) continue;
        const auto item = ItemManager::instance->GetItem(m_listRedPer[i]->rewardID);
        GameHelper::SetSpriteCustom(cell.m_spriteIcon, item->spriteName);
        if (cell.m_labelDescription)
            cell.m_labelDescription->text = GameHelper::GetStrByCHS(item->description);
        if (cell.m_labelName) cell.m_labelName->text = GameHelper::GetStrByCHS(item->name);
    }
    // The count comes from the draw above: 3 hides the button and 4 shows it.
    if (btnRefresh) btnRefresh->object().setActive(count > 3);
}

// The envelopes buy the way to a wheel with that prize.
void ModelLevelResultHelper::Choose(size_t offer) {
    const RedPaperItem& prize = *m_listRedPer.at(offer);
    const int32_t envelopes = GameDataManager::getVali(G_DataType::红包);
    if (envelopes < prize.goal) return;
    // Envelopes are taken only after the wheel has accepted the prize, so a refusal costs nothing.
    // With 25 envelopes and a goal of 10, 15 remain.
    if (!UIBigWheelManager::instance->init(getEndlessType(), prize.rewardID, prize.rewardNumber)) return;
    GameDataManager::setVal(G_DataType::红包, envelopes - prize.goal);
    UIBigWheelMainPanel::Show();
}

int32_t ModelLevelResultHelper::getEndlessType() {
    const auto type = static_cast<int32_t>(UIGameResult::instance->getType());
    // A result type of -1 is passed on as 0.
    return type == -1 ? 0 : type;
}

}
