#pragma once

#include "game/engine.h"

namespace engine {
class Material;
}

namespace game {

class AssetManager;
class BossManager;
class GroundManager;
class PlayerControl;
class PlayerFlags;
class ShipsControl;
class SkillManager;
class SpawnManager;
class StartCGCtrl;
class TutorialManager;
struct GameEvent;
struct PreloadingData;
enum class RoleAni : int32_t;

// Prepares, starts, restarts and ends runs.
class GameControl : public Component {
    DESCRIBED(GameControl)
public:
    static inline Ref<GameControl> instance;
    static inline float gameTimeScale = 1; // of what moves in a run

    Ref<GroundManager> groundManger;
    Ref<PlayerFlags> playerFlags;
    Ref<BossManager> bossManager;
    static inline int32_t runNumber = 0; // of this start of the game
    Ref<AssetManager> assetManager;
    Ref<TutorialManager> tutorialManager;
    Ref<SpawnManager> spawnManager;
    Ref<SkillManager> skillManager;
    Ref<StartCGCtrl> startCGCtrl;
    Ref<ShipsControl> shipsControl;
    Ref<PlayerControl> playerControl;
    Ref<SceneObject> fishPrefab;
    float startMultiple = 0;  // the runners' shared speed multiplier at the start
    bool isLevelMode = false; // else an endless run or a PK race
    int32_t playerId = 0;     // hero of a scene that was started by itself
    int32_t levelId = 0;      // and its level
    int32_t countryId = 0;    // see CountryID
    int32_t timeTravelId = 0; // 1 and up: all time travels lead to the country before this
    Ref<SceneObject> m_cameraTemp;
    int32_t boxRatio = 0;
    std::shared_ptr<engine::Material> defaultSkybox;
    Vector3 newPetScale;

    // The one to build for: weak devices have a country of their own.
    int32_t CountryID() const;

    void OnRoadLoaded(std::shared_ptr<PreloadingData> data);
    void OnSpawnLoaded();
    void StartLoadGame();
    void StartGame();
    void ResetSomeValue();
    void OnPlayerCreated();
    void StartCG();
    void LoadAttackAttributes();
    void StartGameRun();
    void ShowGameUI();
    void ShowStory();
    void StoryCallBack(bool flag);
    // Goes on from the end of the current road piece.
    void ResetGame();
    void ExitGame();
    void EndPkRunGame();
    void InitPKRun();
    void InitEndless();

    void PlayRoleAni(RoleAni ani);
    void CreateRole();
    void ChangeAnimatorControl();
    void CreatePet();
    void CreateMech();
    void CreateMechModelUI();
    void SetPetShow(bool isShow);
    void CreateMainModelUI(RoleAni ani);
    void SetLoadCameraShow(bool isVisiable);

    void PassiveSkill();
    std::vector<int32_t> getRuningID() const { return {0}; }
    void onShipInit();
    void ChangeSelectRole(int32_t) {}
    void OnModelLevelComplete(const engine::Value&, const GameEvent&) {}

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onRemoved() override;

private:
    void UseStartOptions();
    void ShowPanel(const std::string& name);
    void HidePanel(const std::string& name);
    void UseRoleSkill();
    void ShowSkillButtons();
    void HideWinCamera();
    void SendLevelLog();
    void ForgetPkEnd();
    Routine LoadRoad();
    Routine doEndPkRun();
};

}
