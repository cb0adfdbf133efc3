/*
 * Describes GameControl with its managers, run settings and callable steps, and makes the waking
 * component reachable through the static instance. Code that goes through instance depends on
 * onWake having run.
 */
#include "game/run/game_control.h"

#include "game/app/types.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/asset_manager.h"
#include "game/road/ground_manager.h"
#include "game/run/player_control.h"
#include "game/run/player_flags.h"
#include "game/run/tutorial_manager.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_manager.h"

#include "engine/render/material.h"
#include "engine/scene/scene_object.h"

namespace game {

// The lists spell the members exactly as the class does, so renaming one means changing it here
// too.
DESCRIBE(GameControl, Component,
         FIELDS(groundManger, playerFlags, assetManager, tutorialManager, spawnManager, skillManager,
                shipsControl, playerControl, fishPrefab, startMultiple, isLevelMode, playerId, levelId,
                countryId, timeTravelId, m_cameraTemp, boxRatio, defaultSkybox, newPetScale)
             METHODS(CountryID, OnSpawnLoaded, StartLoadGame, StartGame, ResetSomeValue, OnPlayerCreated,
                     StartCG, LoadAttackAttributes, StartGameRun, ShowGameUI, ShowStory, StoryCallBack,
                     ResetGame, ExitGame, EndPkRunGame, InitPKRun, InitEndless, PlayRoleAni, CreateRole,
                     ChangeAnimatorControl, CreatePet, CreateMech, CreateMechModelUI, SetPetShow,
                     CreateMainModelUI, SetLoadCameraShow, PassiveSkill, getRuningID, onShipInit,
                     ChangeSelectRole))

void GameControl::onWake() {
    // Set before the report, so the pointer is already in place when notBuilt is called. If a
    // second GameControl wakes, it takes the first one's place.
    instance = this;
    engine::notBuilt("GameControl::onWake");
}

}
