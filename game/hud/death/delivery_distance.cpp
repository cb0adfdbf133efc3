/*
 * Fills in the delivery lines from the task manager's next and current missions. State 0 of the
 * current one means it is still under way, which decides between the distance with its description
 * and the text for a finished trip.
 */
#include "game/hud/death/delivery_distance.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/tasks/deliveries/task_config.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/ui/localisation/language_manager.h"

#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/ui/text.h"

namespace game {

void DeliveryDistance::Show() const {
    const TaskManger& tasks = TaskManger::instance();
    const auto next = tasks.GetMission(), chosen = tasks.GetCurMission();
    const bool isInLevel = GameDataManager::getVali(G_DataType::Game_Level) > 0; // which leads to no city
    // The group is switched before the early return, so it is also hidden when either mission is
    // missing; the lines below may then use chosen freely.
    group->setActive(!isInLevel && next && chosen && next->state == 0);
    if (!next || !chosen) return;

    const bool isUnderWay = chosen->state == 0;
    const languageManager& language = *languageManager::instance;
    // The description is left out in English and traditional Chinese, where only the distance is
    // shown.
    const bool isDescribed = !language.isLanType(engine::Language::English) &&
                             !language.isLanType(engine::Language::ChineseTraditional);
    distance->object().setActive(isUnderWay);
    description->object().setActive(isUnderWay && isDescribed);
    complete->object().setActive(!isUnderWay);
    // Only the text in view is written: the remaining distance, or one of two messages, the second
    // of which names the city.
    if (isUnderWay)
        distance->text = engine::format(GameHelper::GetStrByKey("KeyLMArr"), GameRunUI::SurplusDistance());
    else if (tasks.IsTaskComplete())
        complete->text = GameHelper::GetStrByKey("KeyPacHasDeli");
    else
        complete->text = engine::str(GameHelper::GetStrByKey("KeyPacArrived"), "【",
                                     GameHelper::GetStrByCHS(chosen->city), "】");
}

}
