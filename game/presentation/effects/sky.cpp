/*
 * Moves a sky object along with the player and sets the current theme's texture on a material.
 */
#include "game/presentation/effects/sky.h"

#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"

#include "engine/render/material.h"
#include "engine/render/texture.h"

namespace game {

DESCRIBE(SkyboxCtrl, Component, FIELDS(tr))
DESCRIBE(SkyBoxSet, Component, FIELDS(mat, skyBoxs, groundsManager))

void SkyboxCtrl::onLateFrame() {
    if (const Ref<PlayerControl> player = PlayerControl::Instance())
        tr->setPosition(player->trans->position());
}

void SkyBoxSet::onGui() {
    // A SceneID of 0 wraps round to a huge place and, like a missing manager, leaves the material
    // alone.
    const size_t place = groundsManager ? static_cast<size_t>(groundsManager->SceneID - 1) : skyBoxs.size();
    if (mat && place < skyBoxs.size()) mat->setTexture(skyBoxs[place]);
}

}
