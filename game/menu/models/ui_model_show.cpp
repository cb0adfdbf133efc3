/*
 * Runs the stage panel: it swaps the background, slides the stand that carries the models, and
 * hands items to two model helpers and an optional figure. The static calls open the panel if
 * needed and then work on its instance. Opening through Show clears the models, so on a closed
 * panel ShowBackground has to come before the init that brings the item. A background change owns
 * one callback, one glide and one delayed call, and the next change drops or replaces all three.
 */
#include "game/menu/models/ui_model_show.h"

#include "game/core/tables/item.h"
#include "game/menu/models/item_figure.h"
#include "game/menu/models/ui_model_helper.h"

#include "engine/base/describe.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(UIModelShow, AutoFitLanguage,
         FIELDS(m_model0, m_model1, m_figure, m_offset0, m_offset1, m_offsetTouch0, m_offsetTouch1,
                m_offsetEquipment, m_offsetBackpack, m_imageBackground, m_backgroundRole,
                m_backgroundEquipment, m_backgroundPet, m_roleAnimation, m_objectOther, m_vec3OtherRole,
                m_vec3OtherEquipment, m_vec3OtherPet, m_transformStand, m_Fduration, m_vec3ToEquipment,
                m_vec3ToWing, m_vec3ToPet, m_vec3Role)
             METHODS(Show, Hide, ShowBackground, OnClose, ShowModel, HideModel, PlayRoleUpgradeEffect,
                     ShowWing, PlayWingUpgrade, playUpgradeAnimation, PlayRoleStandBy, PlayTreasureAnimation,
                     PlayEquipmentComplete, invoke_callback))

void UIModelShow::onWake() {
    Panel::onWake();
    // The rest position is read here, before a glide can move the stand; the hero's backgrounds
    // put it back there.
    m_vec3Role = m_transformStand->localPosition();
}

void UIModelShow::onDisabled() {
    m_roleAnimation->rewind();
    m_imageBackground->sprite = m_backgroundRole; // wings keep the room that they find
}

void UIModelShow::Show() {
    open();
    if (instance) instance->init({});
}

void UIModelShow::ShowBackground(const std::string& type, const CallBack_Void& callback) {
    if (!instance || !instance->object().isActive()) Show();
    if (instance) instance->changeBackground(type, callback);
}

void UIModelShow::changeBackground(const std::string& type, const CallBack_Void& callback) {
    m_callback = callback;
    // A glide still running would go on moving the stand after the position is set below.
    gliding.cancel();
    if (type == "role" || type == "notMove" || type.empty()) {
        m_imageBackground->sprite = m_backgroundRole;
        m_transformStand->setLocalPosition(m_vec3Role);
        if (type == "role")
            m_roleAnimation->playBackwards();
        else if (type == "notMove")
            m_roleAnimation->complete();
        else
            m_roleAnimation->play();
    } else if (type == "Wing") {
        glide(m_vec3ToWing);
    } else if (type == "equipment") {
        m_imageBackground->sprite = m_backgroundEquipment;
        glide(m_vec3ToEquipment);
    } else if (type == "pet") {
        m_imageBackground->sprite = m_backgroundPet;
        glide(m_vec3ToPet);
    }
    // Without this, a second change within the delay would leave two calls pending and run the
    // newer callback twice, the first time too early. The callback of the replaced change is never
    // called.
    cancelCalls("invoke_callback");
    // The delay is the role animation's length for every type, also for those that glide for
    // m_Fduration.
    callLater("invoke_callback", m_roleAnimation->duration);
}

void UIModelShow::glide(Vector3 to) {
    m_roleAnimation->rewind();
    gliding = engine::tween::localPosition(*m_transformStand, to, m_Fduration);
}

void UIModelShow::invoke_callback() {
    m_callback();
}

void UIModelShow::init(const std::shared_ptr<Item>& roleItem, const std::shared_ptr<Item>& petItem,
                       bool isUpgrade, bool isRefreshAnimation, int32_t rebornLevelEquipment) {
    // Sets the scale back to one, so an item given after HideModel or newPetModelInit has its
    // normal size again.
    ShowModel();
    if (m_figure) m_figure->init(roleItem);
    // Without a role item a given pet is ignored too: both helpers are cleared and nothing is
    // moved.
    if (!roleItem) {
        m_model0->init(nullptr, false, 0, true);
        m_model1->init(nullptr, false, 0, true);
        return;
    }
    m_model1->init(petItem, false, 0, isRefreshAnimation);
    m_model0->init(roleItem, isUpgrade, std::max(rebornLevelEquipment, 0), isRefreshAnimation);
    place(*roleItem, petItem != nullptr);
}

// A pet overrides the tag: the item then takes m_offset0 and the pet m_offset1. Alone, an item
// tagged "equipment" or "backpack" takes its own offset, and one with another tag, "role" and
// "pet" included, stands at zero.
void UIModelShow::place(const Item& item, bool hasPet) {
    Vector3 at = m_offset0;
    if (!hasPet)
        at = item.tag == "equipment"  ? m_offsetEquipment
             : item.tag == "backpack" ? m_offsetBackpack
                                      : Vector3();
    m_model0->object().setLocalPosition(at);
    m_model1->object().setLocalPosition(hasPet ? m_offset1 : Vector3());
    if (!m_objectOther) return;
    // A tag outside these three leaves the decoration where an earlier item put it.
    if (item.tag == "role") m_objectOther->setLocalPosition(m_vec3OtherRole);
    if (item.tag == "equipment") m_objectOther->setLocalPosition(m_vec3OtherEquipment);
    if (item.tag == "pet") m_objectOther->setLocalPosition(m_vec3OtherPet);
}

void UIModelShow::newPetModelInit(const std::shared_ptr<Item>& roleItem, const std::shared_ptr<Item>& petItem,
                                  float x, float y, float z, bool isUpgrade, bool isRefreshAnimation,
                                  int32_t rebornLevelEquipment) {
    init(roleItem, petItem, isUpgrade, isRefreshAnimation, rebornLevelEquipment);
    // Has to follow init, which resets the scale through ShowModel.
    m_model0->object().setLocalScale({x, y, z});
}

void UIModelShow::ShowModel() {
    m_model0->object().setLocalScale(Vector3::one());
}

void UIModelShow::HideModel() {
    // Zero scale hides m_model0 alone; the pet's helper and the figure are not touched.
    m_model0->object().setLocalScale({});
}

void UIModelShow::PlayRoleUpgradeEffect() {
    m_model0->PlayRoleUpgradeEffect();
}

void UIModelShow::ShowWing(bool isShown) {
    m_model0->ShowWing(isShown);
}

void UIModelShow::PlayWingUpgrade() {
    m_model0->PlayWingUpgrade();
}

void UIModelShow::playUpgradeAnimation() {
    m_model0->playUpgradeAnimation();
    if (m_figure) m_figure->celebrate();
}

void UIModelShow::PlayRoleStandBy() {
    m_model0->PlayRoleStandBy();
}

void UIModelShow::PlayTreasureAnimation(const CallBack_Void& callback) {
    m_model0->PlayTreasureAnimation(callback, true, true);
}

void UIModelShow::PlayEquipmentComplete() {
    m_model0->PlayAnimatonCompelet();
}

}
