/*
 * Loads the quests of runs and their rewards from two tables on the component's first frame. The
 * instance is set earlier, on waking, so whoever reads the lists in between finds them as they
 * were before loading.
 */
#include "game/tasks/quests/run_quest_controller.h"

#include "game/core/tables/file_util.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(Quest, void, FIELDS(index, type, isStart, hasFinish, targetValue, description))
DESCRIBE(OverReward, void, FIELDS(index, itemId, spriteName, count))
DESCRIBE(RunQuestController, Component,
         METHODS(InitQuestData, InitQuestRewardData) FIELD_AS("questList", questList, engine::NotStored)
             FIELD_AS("questRewardList", questRewardList, engine::NotStored))

void RunQuestController::onFirstFrame() {
    InitQuestData();
    InitQuestRewardData();
}

void RunQuestController::InitQuestData() {
    FileUtil::loadConfig("RunQuestList", questList);
}

void RunQuestController::InitQuestRewardData() {
    FileUtil::loadConfig("RunQuestRewardList", questRewardList);
}

}
