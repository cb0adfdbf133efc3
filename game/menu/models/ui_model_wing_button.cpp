/*
 * Shows owned wings as a motionless model and switches m_obejctShow with the ownership. It
 * replaces the inherited enabling step but keeps the inherited removal on disabling.
 */
#include "game/menu/models/ui_model_wing_button.h"

#include "game/heroes/wings/wing_config.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIModelWingButton, UIModelWing, FIELDS(m_obejctShow))

void UIModelWingButton::onEnabled() {
    destroy_model();
    const std::shared_ptr<WingConfig> own = wing();
    const bool isOwned = own && own->isGet();
    m_obejctShow->setActive(isOwned);
    if (!isOwned) return;
    createModel();
    // Owned wings can still lack a template, and then there is nothing to freeze.
    if (!m_model) return;
    for (engine::Animator* animator : m_model->getAllBelow<engine::Animator>()) animator->speed = 0;
    for (engine::ClipPlayer* player : m_model->getAllBelow<engine::ClipPlayer>()) player->stop();
}

}
