/*
 * Declares a panel that the static Show opens and Hide closes, and that carries one payable offer
 * in m_payData. It owns two model holders and two guid managers, and m_isRole decides which of
 * each pair is in use. Payments, videos and the VIP purchase report back through private members
 * that take a bool, the form that Ask and Pay accept as a pointer to member.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/hud/types.h"
#include "game/ui/panels/panel.h"

#include <memory>

namespace game {

// Here these types appear only inside Ref, shared_ptr or a vector of Ref, so a declaration is
// enough. A source file that looks inside one of them has to include its header itself.
class ButtonPayConfig;
class GuidManager;
class IPayData;
class ModelLevelMessage;
class PackageConfigUI;
class UIModelHelper;

// Where a death leads: to the offer of a revival, here or in UIResurrection. This panel also offers to
// improve the hero, his mech or a pet.
class PushUI : public Panel<PushUI> {
    DESCRIBED(PushUI)
public:
    // The string differs from the class name, so whatever is keyed by it has to say PushPanel, not
    // PushUI.
    static constexpr char c_name[] = "PushPanel";
    using Objects = std::vector<Ref<SceneObject>>;
    using Buttons = std::vector<Ref<ButtonPayConfig>>;

    PushPageType m_pageType = PushPageType::Normal;
    PushTypes m_type = PushTypes::Random;
    bool m_isWin = false;
    Ref<UIModelHelper> m_model, m_modelRole;
    Ref<engine::Text> m_labelMessage;
    Buttons m_buttonContinue;
    std::vector<Vector3> m_listVec3One; // their places when there is nothing to buy
    std::vector<Vector3> m_listVec3Two; // their own places
    std::string m_stringContinueFree, m_stringContinueVIP, m_stringContinue;
    Buttons m_buttonBuy;
    std::string m_stringBuy, m_stringUpgradeMax, m_stringUpgrade;
    // Shared ownership: the data on offer stays alive at least as long as the panel points to it.
    std::shared_ptr<IPayData> m_payData; // on offer
    Ref<GuidManager> m_GuidManager, m_GuidManagerRole;
    bool m_isPayDialog = false;
    int32_t m_endlessType = 0; // a GameModel
    Objects m_listRoleHide, m_listRoleShow;
    Objects m_objectVIP, m_objectCommonVideo, m_objectCommonVideoCorner, m_objectVideoCornerFlag,
        m_objectBoss;
    Buttons m_buttonVIP;
    Objects m_buttonVIPNormal;
    std::string m_stringVIP;
    Ref<SceneObject> m_objectBackgroundRole;
    Ref<SceneObject> m_objDistance; // to the delivery
    Ref<engine::Text> m_txtDistance, m_TextDistanceDesc, m_TextCompleteDistance;
    int32_t configId = 0; // price of the revival, 0 for none
    std::shared_ptr<PackageConfigUI> m_config;
    // Belongs to this one panel, unlike isHasVideoResurrct and its setter, which are static and
    // can be called with no panel open.
    bool isVideoResurrct = false; // the revival costs a video

    static void Show(PushPageType pageType, PushTypes type, int32_t itemID, bool isWin, int32_t depth);
    static void Hide(bool destroy);
    static std::shared_ptr<ModelLevelMessage> s_levelMessage();
    static bool isFreeResurrect();
    static bool isFirstResurrect();
    static bool isHasVideoResurrct();
    static void setIsHasVideoResurrct(bool value);
    static bool isGuid();

    std::shared_ptr<PackageConfigUI> config();
    bool m_isRole() const;
    // Asks m_isRole at each call, as mGuid does, so model and guide switch together. A Ref kept
    // from an earlier call may belong to the other pair once that answer changes.
    Ref<UIModelHelper> model() const { return m_isRole() ? m_modelRole : m_model; }
    Ref<GuidManager> mGuid() const { return m_isRole() ? m_GuidManagerRole : m_GuidManager; }

    void init(PushPageType pageType, PushTypes type, int32_t itemID, bool isWin, bool isPayDialog);
    void Refresh();
    void OnClickContinue();
    void OnClickBuy();
    void OnClickVIP();
    void OnClickVIPShow();
    void OnclickIosFreeVideobtn();
    void OnclickGpFreeVideoBtn();
    void FreeResurrection(bool isSuc);
    void OnResurrection();
    void OnClose();
    void BackFromResurrect();
    void initTypeItemID();
    void initTypeItemIDEnemy();
    void initTypeItemIDNormal();
    void OnItemUpgradeEvent(int32_t itemID);
    void OnItemCountChangeEvent(int32_t itemID);

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    bool isGuiding() const;
    void initPayData(const std::shared_ptr<IPayData>& data);
    void initGuidManager();
    void RefreshModel();
    void RefreshBackground();
    void RefreshButton();
    void RefreshVIPButton();
    void RefreshContinue();
    void RefreshVIP();
    void RefreshControl();
    Routine PlayModelAni();
    // The argument has to be a member that returns nothing and takes one bool, such as OnPaid,
    // OnVideo, OnVIPPaid or FreeResurrection.
    CallBack_Void_B Ask(void (PushUI::*answer)(bool));
    void Pay(const std::shared_ptr<IPayData>& data, void (PushUI::*answer)(bool));
    void OnPaid(bool isSuc);
    void OnVideo(bool isSuc);
    void OnVIPPaid(bool isSuc);

    // One counter for all instances of the panel, while offer and isAsking belong to a single one.
    // Being inline, it is defined here and needs no definition in a source file.
    static inline int32_t offers = 0;
    int32_t offer = 0; // the open one
    bool isAsking = false;
};

}
