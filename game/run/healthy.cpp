/*
 * Describes Healthy and sets up its links on waking: the static instance and the runner's control.
 */
#include "game/run/healthy.h"

#include "game/run/character_control.h"
#include "game/run/player_control.h"
#include "game/run/types.h"

#include "engine/render/material.h"

namespace game {

DESCRIBE(Healthy, Component,
         FIELDS(time, totalTime, renderMaterials, characterCtrl, ifDie, _HealthyValue, materialPropertyName,
                maxMaterialAlpha, materialAlphaLoopTime, isFlash)
             METHODS(HealthyValue, setHealthyValue, Init, initHealthy, Resurrection, PetResurrection,
                     addHealthyTurnBased, HasHit, LostBlood, IsGod, isInvincible, SetInvincible, SetDead,
                     ResetFlash, RefreshRenderers, SetRenderMaterialAlpha))

void Healthy::onWake() {
    // Every Healthy that wakes takes over instance, so the last one to wake is the one found
    // there.
    instance = this;
    // A control that is already assigned is kept; the search through the parents only fills a gap.
    if (!characterCtrl) characterCtrl = object().getInParents<PlayerControl>();
}

}
