#include "game/scenes/ships_control.h"

#include "game/run/character_control.h"
#include "game/run/healthy.h"

#include "engine/render/camera.h"
#include "engine/render/material.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(ShipsControl, Component,
         FIELDS(healthy, m_cameraBossSpecial, Boat, PlayerContainer, m_transformMechContainer, Pet,
                PetContainer, PetContainerTurnBased, Driver, DriverContainer, isHavePet, isHaveDriver,
                shadowObj, mechaUIShadowPos, mechaUIShadowRot, shadowMaterial, characterContrl, cutscenes,
                mechaContainerUpOffset, startMechaContainerPos, shadowRightDirName, newPetScale,
                isDoubleCritDamage, m_runTypeID, playerId, petId, driverId, skinId, petIdleTime,
                tempPlayerParent, defSite, shipsSite, shipRenderList, editorShipId)
             METHODS(initShips, UpgradeRoleInGame, createPlayer, ChangePlayerAnimatorControl,
                     RestChangePlayerAnimatorControl, createPet, DestoryPet, createMech, EndMecha,
                     DestoryMech, PlayMechSkill, RotationModel, ResetRoleMechModel, resetMechEquipmentSkill,
                     ShowShip, startRide, endRide, HideShip, SetShipSite, CheckShipRender, UpdateRenders,
                     CheckHitObs, Relay, DestoryPlayer, DestroyCutscenes, Reset, setCharacterContrl,
                     SetBossSpecail, hideShadow, showShadow, SetshadowMaterial, UpdateShadowMaterial,
                     UpdateShadowFade, SetMechaUIShadowPos, ResetMechaUIShadowPos, UpdateRunAfterTransform,
                     GetWeaponId, PlayPetSkillAni, npcInitShips, EditorSetShip, EditorUseShip,
                     EditorRemoveShip))

}
