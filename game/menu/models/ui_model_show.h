#pragma once

#include "game/ui/panels/panel.h"

#include "engine/tween/tween.h"

#include <memory>
#include <string>

namespace engine {
class Image;
class Sprite;
class TweenAnimation;
}

namespace game {

class Item;
class ItemFigure;
class UIModelHelper;

// Stands behind the screens of heroes, pets, wings and gear, and shows their item as a model:
//     UIModelShow::Show();
//     UIModelShow::ShowBackground("pet");
//     UIModelShow::instance->init(item);
class UIModelShow : public Panel<UIModelShow> {
    DESCRIBED(UIModelShow)
public:
    static constexpr char c_name[] = "UIModelShow";

    Ref<UIModelHelper> m_model0, m_model1; // the item, and the pet beside a hero
    Ref<ItemFigure> m_figure;              // of what has no library of models
    Vector3 m_offset0, m_offset1;          // the places of a hero with a pet
    Vector3 m_offsetTouch0, m_offsetTouch1;
    Vector3 m_offsetEquipment, m_offsetBackpack;
    Ref<engine::Image> m_imageBackground;
    std::shared_ptr<engine::Sprite> m_backgroundRole, m_backgroundEquipment, m_backgroundPet;
    Ref<engine::TweenAnimation> m_roleAnimation; // as long as a change of the background takes
    CallBack_Void m_callback;
    Ref<SceneObject> m_objectOther; // decoration
    Vector3 m_vec3OtherRole, m_vec3OtherEquipment, m_vec3OtherPet;
    Ref<SceneObject> m_transformStand; // carries the models
    float m_Fduration = 0.3f;          // of its way
    Vector3 m_vec3ToEquipment, m_vec3ToWing, m_vec3ToPet;
    Vector3 m_vec3Role; // where it rests

    static void Show(); // without any item
    static void Hide() { close(); }
    // For "role", "Wing", "equipment", "pet"; "notMove" and none are the hero's without its motion. The
    // callback is called when the change is over.
    static void ShowBackground(const std::string& type, const CallBack_Void& callback = {});

    // No item clears it. The stage counts from 0, -1 is the first one too.
    void init(const std::shared_ptr<Item>& roleItem, const std::shared_ptr<Item>& petItem = {},
              bool isUpgrade = false, bool isRefreshAnimation = true, int32_t rebornLevelEquipment = -1);
    void newPetModelInit(const std::shared_ptr<Item>& roleItem, const std::shared_ptr<Item>& petItem, float x,
                         float y, float z, bool isUpgrade, bool isRefreshAnimation,
                         int32_t rebornLevelEquipment);
    void ShowModel();
    void HideModel(); // it stays built

    void PlayRoleUpgradeEffect();
    void ShowWing(bool isShown);
    void PlayWingUpgrade();
    void playUpgradeAnimation();
    void PlayRoleStandBy();
    void PlayTreasureAnimation(const CallBack_Void& callback);
    void PlayEquipmentComplete();

protected:
    void onWake() override;
    void onDisabled() override;

private:
    void changeBackground(const std::string& type, const CallBack_Void& callback);
    void glide(Vector3 to);
    void place(const Item& item, bool hasPet);
    void invoke_callback();

    engine::TweenHandle gliding;
};

}
