/*
 * Lists past deliveries in a scrolled column. Show opens the panel and calls RefreshRank, which
 * makes enough copies of the first row, fills one for each mission and stacks them by hand.
 */
#include "game/tasks/board/ui_history_mission.h"

#include "game/core/helper/game_helper.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/ui/panels/card_list.h"

#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(MissionItem, Component, FIELDS(textCity, textTime))
DESCRIBE(UIHistoryMission, AutoFitLanguage,
         FIELDS(m_listMissionItem, m_scrollRect, NocityObj) METHODS(Show, Hide, OnClose, RefreshRank))

void MissionItem::Refresh(const Mission& mission) {
    const auto task = TaskManger::instance().GetTaskConfig(mission.taskID);
    // A mission whose task is no longer in the table still gets its row, with an empty city.
    const std::string city = task ? GameHelper::GetStrByCHS(task->city) : "";
    const bool isEnglish = GameHelper::judgeLanType(engine::Language::English);
    textCity->setEnabled(!isEnglish);
    if (!isEnglish) {
        textCity->text = city;
        textTime->text = mission.timeFormat;
        return;
    }
    textTime->text = engine::format(GameHelper::GetStrByKey("KeyHistoArri"), city, mission.timeDetail);
    // The single English text needs more room, so its line is widened to 400 and moved; the height
    // stays.
    SceneObject& line = textTime->object();
    line.setSize({400, line.rect().height});
    line.setLocalPosition({345, -59, 0});
}

void UIHistoryMission::Show() {
    open();
    if (!instance) return;
    instance->RefreshRank();
    MusicManager::StopUIAudio();
    MusicManager::PlayAudioNew("DeliverHistory", true);
}

void UIHistoryMission::RefreshRank() {
    const std::vector<Mission> missions = TaskManger::instance().HistoryMissions();
    // The first row gives the height for all, so the list must hold at least that one.
    const float height = m_listMissionItem.front()->object().rect().height;
    // The scrolled area must be as tall as its rows: five of 80 make 400.
    m_scrollRect->setSizeDelta({m_scrollRect->sizeDelta().x, height * static_cast<float>(missions.size())});
    copyCards(m_listMissionItem, missions.size(), {});
    for (size_t i = 0; i < m_listMissionItem.size(); ++i) {
        MissionItem& row = *m_listMissionItem[i];
        // Rows left from a longer list are hidden, not removed. With no missions this hides the
        // first row too.
        row.object().setActive(i < missions.size());
        if (i >= missions.size()) continue;
        row.Refresh(missions[i]);
        row.object().setLocalPosition({0, -height * static_cast<float>(i), 0});
    }
    NocityObj->setActive(missions.empty());
}

}
