#pragma once

#include "game/core/values/callbacks.h"
#include "game/minigames/puzzle/puzzle_config.h"
#include "game/ui/panels/panel.h"

#include <optional>

namespace engine {
class Image;
class ScrollBar;
class TweenAnimation;
}

namespace game {

class PuzzleMsg;
class UIModelHelper;

enum class TabType : int32_t { left, right };
ENUM_NAMES(TabType)

// One jigsaw: nine places, and a video brings the next piece. With the last one, whoever is on it comes to
// the player.
class LightPuzzleUI : public Panel<LightPuzzleUI> {
    DESCRIBED(LightPuzzleUI)
public:
    static constexpr char c_name[] = "LightPuzzlePanel";

    static inline CallBack_Void oncloseCallback;
    PuzzleType m_puzzleType = PuzzleType::role;
    int32_t m_puzzleIndex = 1;     // its showIndex
    int32_t tempCurrentRoleID = 0; // the current hero, who comes back at the end
    int32_t totalJigsaw = 0;       // pieces in their places
    float lightEffectTime = 1;     // seconds
    TabType m_Tab = TabType::left;
    int32_t testId = 1;

    Ref<SceneObject> m_Bg, m_puzzleParent, m_videoBtn, connerADS, AlreadyGetBtn, GetJigsawEffect, previousBtn,
        nextBtn;
    Ref<SceneObject> m_leftHight, m_leftNormal, m_rightHight, m_rightNormal;
    std::vector<Ref<PuzzleMsg>> m_puzzleMsgs;
    std::vector<Ref<engine::Image>> jagsawBg;
    std::vector<Ref<engine::TweenAnimation>> jigsawAni;
    Ref<engine::ScrollBar> m_scrollbar;
    Ref<engine::Text> m_progressLab, ProgressLable;
    Ref<UIModelHelper> m_mode;
    Ref<SceneObject> light;     // behind whoever is complete
    Ref<SceneObject> feast;     // template: he has just come
    Ref<SceneObject> noJigsaw;  // says that there is none of this hero
    Ref<engine::Text> nameText; // whose jigsaw it is

    static void Show(int32_t showindex, PuzzleType puzzleType, const CallBack_Void& callback,
                     bool hideChangeBtn);
    std::shared_ptr<PuzzleConfig> m_puzzleAttr();
    void Refresh();
    void RefreshJigsaw();
    bool CheckMissionIsComplete(); // every piece is there
    void OnClose();
    void ConclickGpFreevideo();
    void OnClickPreviousRole();
    void OnClickNextRole();
    void OnClickLeftTab();
    void OnClickRightTab();
    void GoToCollect();
    void OnResult();
    Routine PlayShapsAni();
    Routine SetLightEffect();

protected:
    void onWake() override;

private:
    void init(bool hideChangeBtn);
    void SetRoleCurrentID() const;
    void SetTab(TabType tab);
    void RefreshSlide();
    void RfreshModel();
    void OnLoadAward();
    void showModel();
    void showButtons(bool isOwned);
    void celebrate();
    void endFeast();
    void turnTo(int32_t index);
    void OnVideo(int32_t pieceID);

    std::shared_ptr<PuzzleConfig> shown; // none where there is no such jigsaw
    std::optional<int32_t> shownIndex;
    PuzzleType shownType = PuzzleType::role;
    Ref<SceneObject> celebration;
    Vector3 modelPlace;
    bool isOpen = false, isWatching = false;
};

}
