#pragma once

#include "game/engine.h"
#include "game/scenes/ships_player_site_vo.h"

#include "engine/base/delegate.h"

#include <map>

namespace engine {
class Camera;
class Material;
class Renderer;
}

namespace game {

class CharacterControl;
class DriverModelController;
class Healthy;
class MechModelControl;
class PetModelController;

// Builds and swaps the models that travel with a runner: the hero (Boat), its pet, its mech and what it rides
// (Driver). Models made for the menus stay when a run starts.
class ShipsControl : public Component {
    DESCRIBED(ShipsControl)
public:
    using OnPlayerInitCallback = engine::Delegate<void()>;

    static inline Ref<ShipsControl> instance; // the player's

    Ref<Healthy> healthy;
    Ref<engine::Camera> m_cameraBossSpecial;
    Ref<SceneObject> Boat, PlayerContainer;
    Ref<MechModelControl> m_mechControl;
    Ref<SceneObject> m_transformMechContainer;
    Ref<SceneObject> Pet;
    Ref<PetModelController> petModelCtrl;
    Ref<SceneObject> PetContainer;          // in runs
    Ref<SceneObject> PetContainerTurnBased; // in menus and turn-based fights
    Ref<SceneObject> Driver;
    Ref<DriverModelController> driverModelCtrl;
    Ref<SceneObject> DriverContainer;
    bool isHavePet = false, isHaveDriver = false;
    Ref<SceneObject> shadowObj;
    std::vector<Vector3> mechaUIShadowPos, mechaUIShadowRot; // by hero
    std::shared_ptr<engine::Material> shadowMaterial;
    OnPlayerInitCallback onPlayerInitCallback; // once the hero's animator is ready
    Ref<CharacterControl> characterContrl;
    std::map<int32_t, int32_t> playerHealty; // by hero, for a relay
    Ref<SceneObject> cutscenes;
    float mechaContainerUpOffset = 0.11f; // in a run
    Vector3 startMechaContainerPos;
    std::string shadowRightDirName = "_ShadowRightDir";
    Vector3 newPetScale;
    bool isDoubleCritDamage = false;
    int32_t m_runTypeID = 0;
    int32_t playerId = -1, petId = -1, driverId = -1, skinId = -1;
    float petIdleTime = 5;
    Ref<SceneObject> tempPlayerParent;
    std::shared_ptr<ShipsPlayerSiteVO> defSite;
    std::vector<ShipsPlayerSiteVO> shipsSite; // by ride
    std::vector<Ref<engine::Renderer>> shipRenderList;
    int32_t editorShipId = 0;

    // Once a run. A health of 0 or less: the hero's full one.
    void Init(OnPlayerInitCallback callback, int32_t health);
    void initShips();
    void UpgradeRoleInGame() { initShips(); }
    void createPlayer();
    void ChangePlayerAnimatorControl();
    void RestChangePlayerAnimatorControl();
    void createPet(bool fromUI, Vector3 scale);
    // One that isn't the player's, for this run.
    void LendPet(int32_t index);
    void DestoryPet();
    // Its idles in the menus.
    Routine UpdateAnimation();
    void createMech(bool force);
    void EndMecha();
    void DestoryMech();
    void PlayMechSkill();
    void RotationModel(float duration);
    void ResetRoleMechModel();
    void resetMechEquipmentSkill();
    void ShowShip();
    void startRide();
    void endRide();
    void HideShip();
    // -1: the default.
    void SetShipSite(int32_t index);
    void CheckShipRender();
    void UpdateRenders(bool show);
    void CheckHitObs();
    // Brings another hero, with the health it left with.
    void Relay(int32_t id);
    void DestoryPlayer();
    void DestroyCutscenes();
    void Reset();
    void setCharacterContrl(Ref<CharacterControl> runner) { characterContrl = runner; }
    void SetBossSpecail(bool show);
    void hideShadow();
    void showShadow();
    std::shared_ptr<engine::Material> GetshadowMaterial() { return shadowMaterial; }
    void SetshadowMaterial(float strength);
    void UpdateShadowMaterial(Vector3 right);
    void UpdateShadowFade(float) {}
    void SetMechaUIShadowPos(int32_t heroIndex);
    void ResetMechaUIShadowPos();
    void UpdateRunAfterTransform();
    int32_t GetWeaponId() const { return 0; }
    void PlayPetSkillAni();
    void npcInitShips();
    void EditorSetShip() { driverId = editorShipId; }
    void EditorUseShip();
    void EditorRemoveShip();
    void TryNextPet();
    void TryNextRide(); // and after the last one none

protected:
    void onWake() override;

private:
    bool BuildHero(int32_t index);
    void BuildPet(bool fromUI, Vector3 scale);
    Ref<MechModelControl> BuildMech(int32_t hero);
};

}
