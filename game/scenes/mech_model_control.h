#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
class Collider;
}

namespace game {

class ObstacleComponent;
class PlayerModelController;

// On the root of a mech: a car that stands up as a robot, with a seat for the hero. In the menu it shows by
// itself what it can do.
class MechModelControl : public Component {
    DESCRIBED(MechModelControl)
public:
    Ref<engine::Animator> m_animator;
    float attackKeyframeTime = 0;       // from an attack's start to its hit
    Ref<SceneObject> m_transformParent; // the seat
    Ref<PlayerModelController> m_player;
    int32_t m_id = 0; // hero index
    bool isPlayCarToMecha = false;
    std::string carToMechaAnimName = "CarToMecha";

    // The preview.
    bool isPreviewMecha = false, isMechaStart = false, isMechaAttack = false, isMechaCar = false;
    float curMechaMoveTime = 0, mechaAttackTime = 0;
    std::vector<Ref<ObstacleComponent>> obstacleComps;
    std::vector<Ref<engine::Collider>> targetColliders;

    void init(int32_t heroIndex);
    void initModel(int32_t heroIndex);
    // Seat the hero of the run.
    void InitGameModel();
    void initModelForGame(Ref<SceneObject> hero);
    void resetEquipment() {}

    void PlayMechaCarOpen(Ref<PlayerModelController> hero);
    void PlayCarToMecha();
    void UpdatePlayCarToMechar(); // each frame of the mech form
    void PlayMechaToCar();
    void PlayMechaAttack();
    bool IsAttackAnimPlaying() const;
    void PlayMechaJump();
    void PlayTurnLeft();
    void PlayTurnRight();
    Routine doTurnLeftAni();
    Routine doTurnRightAni();
    void PlaySkill();
    void PlayNormal();
    void PlayOut();
    void PlayButton();

    void PreviewMechaInit(int32_t heroIndex);
    void PreviewMechaClose();
    void CheckMechaAttack();
    std::vector<Ref<engine::Collider>> GetNearestColliders(float attackTime);
    float GetMechaAttackOffset() const;

protected:
    void onFrame() override;

private:
    static Ref<SceneObject> BuildHero(int32_t heroIndex);
    void Seat(SceneObject& hero);
    void StandBeside(SceneObject& hero);
    void ArmObstacles();
    void StartPreviewAgain();
    void DrivePreview();
    void SmashInPreview();
    void KnockAway();
    Routine Lean(int32_t side);
};

}
