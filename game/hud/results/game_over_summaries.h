#pragma once

#include "game/engine.h"

#include "engine/base/ordered_map.h"

#include <array>

namespace engine {
class Image;
class Sprite;
class Text;
}

namespace game {

class RewardItemUI;
class TweenPop;

// What a run was like.
class GameOverRunUI : public Component {
    DESCRIBED(GameOverRunUI)
public:
    Ref<engine::Text> m_textCoin, m_textScore, m_textDistance, m_textTime;

    void Show();
    void init() { Refresh(); }
    void Hide() { object().setActive(false); }
    void Refresh();
};

// What was caught.
class GameOverFishUI : public Component {
    DESCRIBED(GameOverFishUI)
public:
    int32_t m_IFishCount = 0;
    Ref<engine::Text> m_textCoin, m_textFish, m_textTime;
    Ref<TweenPop> m_tweenPop;

    void Show();
    void init();
    void Hide() { object().setActive(false); }
    void Refresh();
};

// Four bosses: what each one gave, or would have given.
class GameOverShootUI : public Component {
    DESCRIBED(GameOverShootUI)
public:
    using Cells = std::vector<Ref<RewardItemUI>>;

    Ref<TweenPop> m_tweenPop;
    Cells m_RewardItem0, m_RewardItem1, m_RewardItem2, m_RewardItem3; // the first is given
    float m_FOffsetX = 0;                                             // from cell to cell
    std::vector<Vector3> m_listVec3;                                  // where each row begins
    std::vector<Ref<engine::Image>> m_listObjectGet;                  // was it beaten?
    std::shared_ptr<engine::Sprite> m_spriteNotGet, m_spriteGet;

    // What each beaten boss gave.
    static const std::vector<engine::OrderedMap<int32_t, int32_t>>& m_bossCount();

    void Show() { init(); }
    void init();
    void Refresh() { RefreshReward(); }
    void RefreshReward();
    void Hide() { object().setActive(false); }
    // For developers: four beaten bosses.
    void test();
    void test1();

protected:
    void onWake() override;

private:
    std::array<Cells*, 4> Rows() { return {&m_RewardItem0, &m_RewardItem1, &m_RewardItem2, &m_RewardItem3}; }
};

}
