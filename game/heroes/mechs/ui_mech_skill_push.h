#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace game {

class ButtonPayConfig;
class MechConfig;
class PreviewHelper;
class SkillV2;

// A robot drives its course, and its skill is offered: the robot itself, its next level or its last one, or a
// trial for a video.
//     UIMechSkillPush::Show(mech->index, {});
class UIMechSkillPush : public Panel<UIMechSkillPush, ItemScreen> {
    DESCRIBED(UIMechSkillPush)
public:
    static constexpr char c_name[] = "UIMechSkillPush";
    static inline int32_t enterTimes = 0; // since the game started

    int32_t mech_index = 1;
    std::shared_ptr<MechConfig> mechConfig;
    std::shared_ptr<SkillV2> mcSkill;
    CallBack_Void m_callBack;
    Ref<PreviewHelper> m_helper;

    // --- a model that comes out of the picture
    Ref<SceneObject> m_transformParentModel, m_objectModel;
    Ref<engine::TweenAnimation> m_animationModel;
    float m_moveTime = 1; // until it stands there

    Ref<ButtonPayConfig> m_buttonPay, m_buttonkUpgrade;
    std::string m_stringUnlock = "解锁", m_stringQuickUpgrade = "一键升级", m_stringUpgrade = "升级";
    Ref<SceneObject> commonVideoBtn, connerAds;
    Ref<engine::Text> m_CDTime, m_DuraTime, m_mechName, m_textDescription;
    Ref<SceneObject> m_objectMax, m_objectMin;                  // for who owns it
    std::vector<Ref<SceneObject>> m_listChinese, m_listEnglish; // one of the lists is shown

    static void Show(int32_t index, const CallBack_Void& callback);
    static std::string GetLanByKey(const std::string& key);
    void GetMechIndex() {}
    void Refresh();
    void OnClickUnlockAndQuickUpgrade();
    void OnClickAddUpGrade();
    void OnclickGpFreeVideoBtn();
    void OnclickIosFreeVideobtn() { OnclickGpFreeVideoBtn(); }
    void OnclickCommFreeVideoBtn() { OnclickGpFreeVideoBtn(); }
    void OnResult(bool success);
    void OnClose();
    static void MoveModel(Ref<SceneObject> model);
    void PlayOut();

protected:
    void onWake() override;
    void onLevel(int32_t itemID) override;

private:
    bool isOnTrial() const;
    bool isVideoOffered() const;
    void RefreshPayButton();
    void RefreshTimes();
    void RefreshMax();
};

}
