#pragma once

#include "game/core/values/game_event.h"
#include "game/ui/panels/panel.h"

#include <vector>

namespace engine {
class Text;
}

namespace game {

// Does the player go on fishing?
struct GameContinueFish : GameEvent {
    static constexpr char Tag[] = "GameContinueFish";
    bool isContinue = false;
    explicit GameContinueFish(bool isContinue) : GameEvent(Tag), isContinue(isContinue) {}
};

// Ten seconds to pay for going on.
class GameFishContinueUI : public Panel<GameFishContinueUI> {
    DESCRIBED(GameFishContinueUI)
public:
    static constexpr char c_name[] = "GameFishContinueUI";
    static inline int32_t s_time = 0; // how often this run was paid for

    Ref<engine::Text> m_textShow;
    int32_t m_time = 10;
    std::vector<Ref<SceneObject>> m_list0, m_list1, m_list2; // of each look
    int32_t m_type = 0;
    std::vector<int32_t> m_payCoins;
    Ref<engine::Text> m_textCoins;

    static void Show(int32_t type);
    void init(int32_t type);
    void Refresh();
    int32_t costNumber() const;
    void OnClickContinue();
    void OnClose();
    void OpenedByName() { init(m_type); }

private:
    Routine countDown();
    void answer(bool isContinue);

    bool isAnswered_ = true;
};

}
