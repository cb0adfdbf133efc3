#pragma once

#include "game/ui/panels/panel.h"

namespace game {

struct Mission;

// One delivery of the past: where to, and how long ago. English says both in one text.
class MissionItem : public Component {
    DESCRIBED(MissionItem)
public:
    Ref<engine::Text> textCity, textTime;

    void Refresh(const Mission& mission);
};

// The latest deliveries, the oldest on top.
class UIHistoryMission : public Panel<UIHistoryMission> {
    DESCRIBED(UIHistoryMission)
public:
    static constexpr char c_name[] = "UIHistoryMission";

    std::vector<Ref<MissionItem>>
        m_listMissionItem;         // the first stands in the layout, the others are its copies
    Ref<SceneObject> m_scrollRect; // what is scrolled
    Ref<SceneObject> NocityObj;    // nothing is delivered yet

    static void Show();
    static void Hide() { close(); }
    void RefreshRank();
};

}
