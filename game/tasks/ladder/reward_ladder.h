#pragma once

#include "game/core/values/callbacks.h"
#include "game/tasks/ladder/seven_day_item.h"
#include "game/ui/localisation/auto_fit_language.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}

namespace game {

class RewardItemUI;
class UIModelHelper;

// Base of the screens with five steps, each with a reward and maybe a second one, and a robot that waits on
// one of them. Layouts begin with `UI/Tasks/Ladder`.
class RewardLadder : public AutoFitLanguage {
    DESCRIBED(RewardLadder)
public:
    static constexpr int32_t c_mech = 1604, c_pilot = 104;
    static constexpr size_t c_steps = 5;

    std::vector<SevenDayItem> m_listRewards, m_listRewards1;
    std::vector<Ref<RewardItemUI>> m_listSevenItemData, m_listSevenItemData1; // the second may lack some
    Ref<engine::Text> LabelCollect;
    Ref<UIModelHelper> m_modelMech;
    Ref<SceneObject> treasure; // in the robot's place once he is gone
    CallBack_Void _callback;   // when it closes, once

    static void onGotNextModel(int32_t id, const Ref<SceneObject>& model); // it comes too late
    Routine PlayShapsAni(); // the robot stands as its pilot left it

    static bool isMechOwned();

protected:
    void ShowMech();
    void HideMech();
    void ShowButton(bool isAllTaken) const;
    // Gives the step's rewards; what the player reads of it comes back.
    std::string Pay(size_t step, int32_t logPage) const;
    static std::string nameOf(const Item& item);
    static std::string line(const SevenDayItem& reward); // of a further reward in that text
};

}
