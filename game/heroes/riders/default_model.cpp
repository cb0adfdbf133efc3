/*
 * Puts a picture on a logo sprite for a rider or a hero, chosen by id. Each onWake takes rlLogo
 * from spLogo, so spLogo must be set by then; the Bind methods need only spLogo and both end in
 * show.
 */
#include "game/heroes/riders/default_model.h"

#include "engine/base/text.h"
#include "engine/render/renderer.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(DefaultRiderModel, Component,
         FIELDS(spLogo) METHODS(BindPet) FIELD_AS("rlLogo", rlLogo, engine::NotStored)
             FIELD_AS("riderId", riderId, engine::NotStored))
DESCRIBE(DefaultRoleModel, Component,
         FIELDS(spLogo) METHODS(BindRole) FIELD_AS("rlLogo", rlLogo, engine::NotStored)
             FIELD_AS("roleId", roleId, engine::NotStored))

namespace {

// A path without a texture clears the sprite, so the logo doesn't keep the picture of the id
// before.
void show(const Ref<engine::SpriteRenderer>& logo, const std::string& path) {
    const auto texture = engine::resources::load<engine::Texture>(path);
    logo->sprite = texture ? std::make_shared<engine::Sprite>(texture) : nullptr;
}

}

void DefaultRiderModel::onWake() {
    rlLogo = &spLogo->object();
}

void DefaultRiderModel::BindPet(int32_t id) {
    riderId = id;
    // 930 becomes number 1, 931 number 2; 929 and below get the gift.
    show(spLogo, id < 930 ? "petegg/riderGift" : engine::str("petegg/rider_", id - 929));
}

void DefaultRoleModel::onWake() {
    rlLogo = &spLogo->object();
}

void DefaultRoleModel::BindRole(int32_t id, int32_t skinIndex) {
    roleId = id;
    // 100 becomes number 1, and the skin index follows it in the path.
    show(spLogo, id < 100 ? "petegg/roleGift" : engine::str("petegg/role_", id - 99, skinIndex));
}

}
