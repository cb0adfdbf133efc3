#pragma once

#include "game/arena/rank/rank_board.h"
#include "game/ui/panels/panel.h"

#include <array>

namespace game {

// The board of the best runs, with three figures on a podium above it.
class UIRank : public Panel<UIRank, RankBoard> {
    DESCRIBED(UIRank)
public:
    static constexpr char c_name[] = "UIRank";

    static inline bool m_isClose = false;           // opened over the result of a run
    std::vector<Ref<SceneObject>> NO1Prefab, NO1Fa; // figures and where they stand, the first place first
    Ref<SceneObject> RoleMecha;                     // sits in the first one

    // Who has no nickname yet is asked for one first, if the name is to be checked.
    static void Show(bool isClose, bool isChangeName);
    void Refresh();
    void CreatRewardPrize();
    void OnClose();

protected:
    void onEnabled() override;
    void PlayFigures() override;
};

// The board of the races against others.
class PKUIRank : public Panel<PKUIRank, RankBoard> {
    DESCRIBED(PKUIRank)
public:
    static constexpr char c_name[] = "PKUIRank";

    static inline bool m_isClose = false;

    static void Show(bool isClose, bool isChangeName);
    void Refresh();
    void OnClose();
};

// How the boards work.
class UIRankRegular : public Panel<UIRankRegular> {
    DESCRIBED(UIRankRegular)
public:
    static constexpr char c_name[] = "UIRankRegular";

    Ref<engine::Text> TextInfo;

    static void Show() { openOnTop(500); }

protected:
    void onEnabled() override;
};

// The platform's own help.
class UIRankInstruction : public Panel<UIRankInstruction> {
    DESCRIBED(UIRankInstruction)
public:
    static constexpr char c_name[] = "UIRankInstruction";

    Ref<engine::Text> instruction;

    static void Show() { open(1000); }

protected:
    void onFirstFrame() override;
};

}
