#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Image;
class Text;
}

namespace game {

class Item;
class UIModelHelper;

// The result of a race: who came when, the player's cups and his reward.
class PKGameOver : public Panel<PKGameOver> {
    DESCRIBED(PKGameOver)
public:
    static constexpr char c_name[] = "PKRunGameOver";

    // In the order of finishing: heroes by index, and names.
    static inline std::vector<int32_t> PKRunRankItem;
    static inline std::vector<std::string> PKRunNameStr;

    std::string Rank1Reward, Rank2Reward, Rank3Reward; // "item_count"
    Ref<engine::Image> rewatdItem;
    Ref<engine::Text> rewardCount;
    int32_t CurPlayerRank = 0;
    Ref<SceneObject> Succeed, Failed;
    Ref<UIModelHelper> m_modelRole;
    std::vector<Ref<UIModelHelper>> m_modelRoleAll;
    std::vector<Ref<engine::Text>> RoleName_All, RoleTime_All;
    Ref<engine::Text> PrizeCupLable;

    // The cups of all races.
    static int32_t PKTotalScore();
    static void setPKTotalScore(int32_t value);

    // Without an order the race was given up: back to the menus at once.
    static void Show(const std::vector<int32_t>& order, int32_t place, const std::vector<std::string>& names);
    void SucRefresh(int32_t place);
    // Once a race.
    void OnGetReward(int32_t multiplier);
    void OnClickContinue();
    void OnClose();
    void OnClickVideoBtn();
    void close();
    // "01:05:250"
    static std::string sec_to_hms(float seconds);
    void UpdateScoreCompelete(float score, float scoreExt, const std::string& reply);

    void FailedRefresh();
    void FailedCLose() { close(); }
    Routine waitshoeAni();

private:
    struct Reward {
        std::shared_ptr<Item> item;
        int32_t count = 0;
    };
    Reward RewardOf(int32_t place) const;
    void ShowRunner(size_t row, const std::string& name, bool isPlayer, float time);

    bool isPaid_ = false;
};

}
