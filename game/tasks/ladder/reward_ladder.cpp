/*
 * Holds what the ladder screens share: making items for rewards, paying a step and showing either
 * the robot or the treasure in his place. A screen passes the index of a step to Pay, which gives
 * the rewards and returns the text for the player; counting steps is left to the screen. ShowMech
 * also starts PlayShapsAni, which waits for the model before it animates it.
 */
#include "game/tasks/ladder/reward_ladder.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/animation/animator.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(SevenDayItem, void, FIELDS(itemID, Count) RECORDS(Iitem))
DESCRIBE(RewardLadder, AutoFitLanguage,
         FIELDS(m_listRewards, m_listRewards1, m_listSevenItemData, m_listSevenItemData1, LabelCollect,
                m_modelMech, treasure) METHODS(PlayShapsAni, onGotNextModel))

const std::shared_ptr<Item>& SevenDayItem::Iitem() const {
    // Made at the first call and kept, so itemID and Count must be set before; later changes don't
    // reach it.
    if (!item) item = ItemManager::instance->CloneItem(itemID, Count);
    return item;
}

bool RewardLadder::isMechOwned() {
    return ItemManager::instance->GetItem(c_mech)->Count() > 0;
}

void RewardLadder::ShowMech() {
    show(treasure, false);
    if (!m_modelMech) return;
    m_modelMech->object().parent()->setActive(true);
    m_modelMech->init(c_mech, false, false, c_pilot);
    m_modelMech->SetParticalSystem(2);
    startRoutine(PlayShapsAni(), "PlayShapsAni");
}

void RewardLadder::HideMech() {
    // The parent is switched, so ShowMech has to switch it on again before the model can be seen.
    if (m_modelMech) m_modelMech->object().parent()->setActive(false); // his shadow too
    show(treasure, true);
}

void RewardLadder::onGotNextModel(int32_t, const Ref<SceneObject>& model) {
    if (model) engine::destroy(model.get());
}

Routine RewardLadder::PlayShapsAni() {
    co_await engine::endOfFrame();
    co_await engine::endOfFrame();
    // Asked for two frame ends after the start, and its animator one frame later. If either is
    // missing, no animation is played.
    const Ref<SceneObject> model = m_modelMech->getModel();
    co_await engine::nextFrame();
    const Ref<engine::Animator> animator = model ? model->getBelow<engine::Animator>() : nullptr;
    if (animator) animator->play("CarStand");
}

void RewardLadder::ShowButton(bool isAllTaken) const {
    LabelCollect->text = GameHelper::GetStrByKey(isAllTaken ? "KeyYLQ" : "KeyCollect2");
}

std::string RewardLadder::nameOf(const Item& item) {
    // The part before the first '|' is the name to translate: "a|b" gives "a".
    return GameHelper::GetStrByCHS(GameHelper::splitByIndex(item.name, 0, '|'));
}

std::string RewardLadder::line(const SevenDayItem& reward) {
    // The line break comes first, so it can be appended: the name "Coin" with 50 gives a new line
    // "CoinX50".
    return engine::str("\n", nameOf(*reward.Iitem()), "X", reward.Count);
}

std::string RewardLadder::Pay(size_t step, int32_t logPage) const {
    // Both lists are checked by at() before anything is given, so a step out of range throws
    // without a half payment.
    const SevenDayItem &main = m_listRewards.at(step), &extra = m_listRewards1.at(step);
    ItemManager::instance->AddItem(main.itemID, main.Count);
    // A count of 0 means that the step has no second reward; it then stays out of the text too.
    if (extra.Count > 0) ItemManager::instance->AddItem(extra.itemID, extra.Count);
    // The main reward alone is logged.
    DataController::instance->SendGainLog(main.itemID, main.Count, logPage, DataController::LevelId());
    std::string tip =
        engine::format(GameHelper::GetStrByKey("KeyGetItem1"), nameOf(*main.Iitem()), main.Count);
    if (extra.Count > 0) tip += line(extra);
    return tip;
}

}
