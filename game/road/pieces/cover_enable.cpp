/*
 * Each frame, turns a cover's collider and renderer on while GameHelper asks for covers or the
 * player is in the mecha state, and off otherwise.
 */
#include "game/road/pieces/cover_enable.h"

#include "game/core/helper/game_helper.h"
#include "game/run/player/player_control.h"

#include "engine/physics/collider.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(CoverEnable, Component, FIELDS(curMeshRender, curClider, isShowCover))

void CoverEnable::onWake() {
    curMeshRender = object().get<engine::MeshRenderer>();
    curClider = object().get<engine::BoxCollider>();
}

void CoverEnable::onFrame() {
    const PlayerControl* player = PlayerControl::Instance();
    isShowCover = GameHelper::isCoverShow() || (player && player->ISMechaState());
    // The collider's state stands for both parts, so nothing is switched while it already agrees.
    if (curClider->isEnabled() == isShowCover) return;
    curClider->setEnabled(isShowCover);
    curMeshRender->setEnabled(isShowCover);
}

}
