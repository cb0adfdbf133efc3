/*
 * Keeps one shape of a weapon's model visible, the one for its stage, and plays that shape's
 * evolution. init picks the shape and its animator, so it has to run before the play methods have
 * an animator to work with. The shapes are gathered on the first init and kept by name.
 */
#include "game/heroes/weapons/model_conrol_equipment.h"

#include "engine/animation/animator.h"
#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"

namespace game {

DESCRIBE(ModelConrolEquipment, Component,
         FIELDS(m_animator, m_shape, m_level, m_animation)
             METHODS(init, PlayAnimation, getAnimationRebornTime, PlayAniamtionComplete, restart))

void ModelConrolEquipment::collect() {
    for (SceneObject* top : object().children())
        if (SceneObject* node = top->child("root/equipment"))
            for (SceneObject* shape : node->children())
                if (engine::contains(shape->name(), "level_")) shapes[shape->name()] = shape;
}

// Stages count from 0 and the nodes from 1, so stage 0 shows "level_1". A stage without a node
// hides all shapes and leaves m_animator null, which makes PlayAnimation return false.
void ModelConrolEquipment::init(int32_t level) {
    if (shapes.empty()) collect();
    const int32_t number = level + 1;
    if (number != m_level) {
        const std::string wanted = engine::str("level_", number);
        m_shape = nullptr;
        for (const auto& [name, shape] : shapes) {
            if (name == wanted) m_shape = shape;
            shape->setActive(name == wanted);
        }
        m_animator = m_shape ? m_shape->getBelow<engine::Animator>() : nullptr;
    }
    m_level = number;
}

bool ModelConrolEquipment::PlayAnimation() {
    cancelCalls("restart");
    if (m_animation) m_animation->rewind();
    if (!m_animator) return false;
    m_animator->setTrigger("TReborn");
    // Advancing by zero lets the trigger take effect before the state's length is read.
    m_animator->advance(0);
    callLater("restart", m_animator->stateLength() * m_animator->normalizedTime());
    return true;
}

float ModelConrolEquipment::getAnimationRebornTime() const {
    return m_animator ? m_animator->stateLength() * (1 - m_animator->normalizedTime()) : 0;
}

void ModelConrolEquipment::PlayAniamtionComplete() {
    if (m_animator) {
        m_animator->setTrigger("TFinal");
        m_animator->advance(0);
    }
    restart();
}

void ModelConrolEquipment::restart() {
    if (m_animation) m_animation->restart();
}

}
