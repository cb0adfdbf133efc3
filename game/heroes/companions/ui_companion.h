#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace game {

class CompanionConfig;
class UICompanionBottomButton;
class UICompanionCard;
class UINumber;
class UIPositionPoint;

// Who comes along into the level? All companions as cards, above the three places.
class UICompanion : public Panel<UICompanion> {
    DESCRIBED(UICompanion)
public:
    static constexpr char c_name[] = "UICompanion";

    std::vector<Ref<UICompanionCard>> m_listCompanionCard; // the first is copied for further ones
    std::vector<Ref<UICompanionBottomButton>> m_listCompanionButton;
    Ref<UIPositionPoint> m_positonPoint;
    int32_t width = 3, height = 2; // cards of a page
    float m_intervalCompanionWidth = 216, m_intervalCompanionHeight = -330;
    int32_t m_index = 0; // the page
    Vector3 m_startVector3;
    Ref<UINumber> m_numberFighting;
    Ref<SceneObject> m_objectChoosing;
    int32_t m_companionIndex = 0; // the place that was tapped
    CallBack_Void m_callback;     // into the level
    std::vector<Ref<SceneObject>> m_listLeftRightButton;

    static void Show(const CallBack_Void& callback);
    void init(const CallBack_Void& callback);
    void Refresh(bool force);
    void RefreshCompanion(bool force);
    void ChooseCompanion(const std::shared_ptr<CompanionConfig>& companion);

    void OnClickCompanion0() { OnClickCompanion(0); }
    void OnClickCompanion1() { OnClickCompanion(1); }
    void OnClickCompanion2() { OnClickCompanion(2); }
    void OnClickPrevious();
    void OnClickNext();
    void OnClickCloseChoosing();
    void OnClickStartGame();
    void OnClose();

protected:
    void onWake() override;

private:
    int32_t pages() const;
    void turnTo(int32_t page);
    void OnClickCompanion(int32_t place);

    std::vector<int32_t> _listConfig; // item ids in the places
};

}
