#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <memory>

namespace game {

class ModelLevelMessage;
class RewardItemUI;

// What who reaches a level gets: as a look ahead, or to be taken.
class UIMapExtraInfo : public Panel<UIMapExtraInfo> {
    DESCRIBED(UIMapExtraInfo)
public:
    static constexpr char c_name[] = "UIMapExtraInfo";

    std::shared_ptr<ModelLevelMessage> m_message;
    bool m_isGet = false;
    CallBack_Void m_callback; // at the end
    Ref<SceneObject> m_objectRewards;
    std::vector<Ref<RewardItemUI>> m_listRewards;
    // With a pet or weapon in front the first one is shown as a model.
    Ref<SceneObject> m_objectRewardsModel, m_model;
    std::vector<Ref<RewardItemUI>> m_listRewardsModel;
    std::vector<Ref<SceneObject>> m_objectGet, m_objectGetNot;

    static void Show(const std::shared_ptr<ModelLevelMessage>& message, bool isGet,
                     const CallBack_Void& callback);
    void init(const std::shared_ptr<ModelLevelMessage>& message, bool isGet, const CallBack_Void& callback);
    void OnClose();
    void OnClickGet();

private:
    void Refresh();
    void Leave();

    bool isOpen = false;
};

}
