#pragma once

#include "game/core/values/callbacks.h"
#include "game/levels/table/model_level_views.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Image;
class Text;
}

namespace game {

class RewardItemUI;
class UIRewardModelLevelVIP;

// The page of a level: what it asks for, what it gives, and the way in.
class UI_ModelLevelShowPanel : public Panel<UI_ModelLevelShowPanel> {
    DESCRIBED(UI_ModelLevelShowPanel)
public:
    static constexpr char Name[] = "ModelLevelShowPanel";
    static constexpr const char* c_name = Name;

    static inline bool s_isShowRole = false; // may heroes be offered beside the start?

    int32_t level = 0;
    std::shared_ptr<ModelLevelShowMessage> message;
    LevelRow levelInfo;
    CallBack_Void m_callback; // starts it in place of the entry check
    bool canClickEnterGameButton = false;
    Ref<engine::Text> m_tileLevel, targetLabel;
    Ref<engine::Text> m_textLevel; // the number, on the map's levels
    Ref<engine::Image> m_imageGoal;
    // Of each star; the first cell is copied.
    std::vector<Ref<RewardItemUI>> m_listRewardItem0, m_listRewardItem1, m_listRewardItem2;
    std::vector<Ref<engine::Text>> m_listTextStar;  // what each star asks for
    std::vector<Ref<SceneObject>> m_listObjectStar; // in its place once the player has the star
    std::string m_stringRewardFormat = "X{0}";
    float m_intervalX = 0;
    std::vector<Ref<RewardItemUI>> m_listRewardItemDropProbality;
    Ref<engine::Text> m_textDrop;
    std::string m_stringDropNormal = "可能掉落", m_stringDropSpecial = "必然掉落";
    Ref<UIRewardModelLevelVIP> m_rewardVIP;
    Ref<engine::Text> m_textPhysical;
    Ref<SceneObject> m_objectPhysical; // holds that text, unless the entry is free
    std::string m_stringPhysicalFormat = "{0}";
    std::string m_stringStart1, m_stringStart2, m_stringStart3; // once more, play, locked
    Ref<SceneObject> m_objectPushHelper, m_guid;
    Ref<engine::Image> startLook; // of the button; grey while the level is closed

    // The level is to be ModelLevelManager's current one.
    static void Show(int32_t level, const CallBack_Void& callback);
    static void setShowRole(bool isShowRole) { s_isShowRole = isShowRole; }

    void Refresh();
    void OnClickStartGame();
    void OnClose();
    void ShowUpgrade();
    void ChooseCompanions(); // then the level starts
    void OnClickShowVIPButton();
    void OnClickRondomPackage() {}
    void OnClickModelButtonLog() {}
    void SetUnLockButton(bool bl) { canClickEnterGameButton = bl; }
    int32_t getSpecialLevel() const { return -1; }
    static bool isShowProp();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void init(int32_t level, const CallBack_Void& callback);
    void RefreshRewards();
    void RefreshStart();
    void Enter();
    void Leave(); // for the level
    bool isRoleLevel() const;
    void OnCount(int32_t itemID);
};

}
