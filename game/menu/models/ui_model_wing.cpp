/*
 * Builds the wing model of the current hero from a template and fits its particles to the size on
 * screen. Enabling runs init, which removes the old model before it creates the next, so at most
 * one clone exists; disabling removes it. Without a hero, wings or template, nothing is built and
 * m_model stays null.
 */
#include "game/menu/models/ui_model_wing.h"

#include "game/core/widgets/tobrin_mono_util.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/wings/wing_config.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/render/particles.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(UIModelWing, Component,
         FIELDS(m_modelParent, m_vec3Pos, m_vec3Rotation, m_vec3Scale, m_model, m_isShowTrue)
             METHODS(init, createModel, destroy_model))

void UIModelWing::init() {
    destroy_model();
    createModel();
}

void UIModelWing::destroy_model() {
    engine::destroy(m_model);
    m_model = nullptr;
}

void UIModelWing::createModel() {
    const std::shared_ptr<WingConfig> own = wing();
    // With m_isShowTrue off, wings not yet owned are built as well.
    if (own && (own->isGet() || !m_isShowTrue)) build(*own);
}

std::shared_ptr<WingConfig> UIModelWing::wing() {
    const auto hero =
        std::dynamic_pointer_cast<RoleAttr>(GameHelper::getDataCurrent(RoleManager::instance()));
    return hero ? hero->wingConfig() : nullptr;
}

void UIModelWing::build(const WingConfig& wing) {
    // Item 1500 is the first template: 1502 loads "Weapon/Wing_3".
    const SceneObject* shape =
        engine::resources::loadTemplate(engine::str("Weapon/Wing_", wing.itemID - 1499));
    if (!shape) return;
    m_model = &engine::clone(*shape);
    TobrinMonoUtil::SetLayer(m_model, engine::layers::find("UI"));
    m_model->setParent(m_modelParent, false);
    m_model->setLocalScale(m_vec3Scale);
    m_model->setLocalPosition(m_vec3Pos);
    m_model->setLocalEulerAngles(m_vec3Rotation);
    // Read after parent and scale are set, since both enter it. At 0.5 a start size of 4 becomes
    // 2.
    const float size = m_model->worldScale().x;
    for (engine::ParticleSystem* sparks : m_model->getAllBelow<engine::ParticleSystem>()) {
        sparks->startSize *= size;
        sparks->startSpeed *= size;
        sparks->startRotation *= size;
        // Removes particles already emitted with the unscaled values.
        sparks->Clear();
        sparks->Play();
    }
}

}
