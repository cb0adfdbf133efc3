#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Animator;
class Graphic;
}

namespace game {

class GameRunSkillButton;
class GuidManager;
class Item;
class SkillV2;
class UIModelHelper;

// The skill buttons of a run: the hero's flight, the mech, the pet. The road may lend a skill for once; its
// button then comes into view.
class GameRunSkillUI : public Component {
    DESCRIBED(GameRunSkillUI)
public:
    Ref<GameRunSkillButton> m_buttonSkill, m_buttonSkillMech, m_buttonSkkillPet;
    Ref<SceneObject> m_flyBtn, m_mechBtn;
    Vector3 m_skillFlyPos, m_skillMechPos; // where these are at home
    Ref<SceneObject> m_flyIcon;            // flies to a button; its child "Image" is the skill
    float m_flyTime = 0.6f, m_ScaleTime = 0.3f;
    int32_t m_skillID = -1; // lent last
    Ref<GuidManager> m_guid;
    int32_t m_sibingIndex = 2;
    Ref<engine::Animator> m_animatorSkill; // a skill shown off
    std::vector<Ref<engine::Graphic>> m_imageSkill;
    Ref<UIModelHelper> m_model;

    void Show();
    void init() { RefreshButton(true); }
    void Refresh() { RefreshButton(true); }
    void Hide();
    void RefreshButton(bool isRefreshTime);
    // The run's pet: its item and its look.
    int32_t getPetID();
    int32_t getPetSkinID();
    int32_t getSkillIDPush() const { return m_skillID; }
    void setBackSibling();
    void initGuid(int32_t step);
    void ShowGamePushGuid();
    // The road lends 1 flight, 2 the mech, 3 the pet.
    void ShowGamePush(int32_t id);
    void ShowPushFlyIcon(int32_t id);
    // In view for who owns the skill, or when told.
    void ShowSkillButtonFly(bool isVisable);
    void ShowSkillButtonMech(bool isVisable);
    // Its picture and name, for a moment.
    void introduce(const SkillV2& skill);
    void showSkill(std::vector<std::string> spriteName, std::shared_ptr<Item> item, int32_t rebornLevel);
    void hideSkill(Ref<SceneObject> obj);

protected:
    void onWake() override;

private:
    void iconArrived(int32_t id);
};

}
