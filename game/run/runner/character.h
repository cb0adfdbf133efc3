#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace engine {
class CharacterController;
}

namespace game {

class CharacterControl;
class Ground;
class Healthy;
class PlebControl;
class SkillControl;
struct TrackInfo;

// The lane and the condition of a runner, written and read by everything that acts on it.
class Character : public Component {
    DESCRIBED(Character)
public:
    enum class Character_Position : int32_t { Middle, Left, Right };

    Ref<CharacterControl> playerCtrl;
    Ref<engine::CharacterController> characterController;
    Ref<SkillControl> skillCtrl;
    Character_Position positionStand = Character_Position::Middle;
    SwipeDir directInput = SwipeDir::Up;
    TurnDir turnInput = TurnDir::None; // the last sideways swipe
    float y = 0;
    Ref<Healthy> healthy;
    int32_t trackId = 0; // lane: -1 left, 0 middle, 1 right
    bool isInvicinble = false, isFlyInvicible = false, isGrowUp = false, isRideShark = false;
    bool isShield = false; // the next hit only breaks it
    bool isMagnet = false, isMusic = false;
    bool isSkillEquip = false; // the show of an equipment skill plays
    bool isRide = false;
    bool isRideStop = false; // no ride skill here
    bool isClimp = false, isSpeedUp = false;
    bool isJump = false;       // written by setIsJump
    bool isJumpDouble = false; // jumps again on landing
    bool isRoll = false, isFly = false, isRainbowFly = false;
    bool canPlayAni = false; // of the rainbow flight
    bool isFall = false;     // without having jumped
    bool isJustEndFly = false;
    bool isBounce = false;
    bool isShiftMove = false;    // between lanes
    bool isAutoMove = false;     // an obstacle carries the runner
    bool isCanShiftMove = false; // the last sideways swipe had room
    bool isTransform = false;    // into the flight form
    bool isShipEat = false, isShipFire = false;
    bool isAcc = false, isEnergyAcc = false;
    bool isAccUp = false; // the acceleration speeds up
    bool isCanShift = true, isCanControl = true;
    bool isShot = false;
    bool isSnowing = false; // as a snowball
    bool isDriverTiger = false, isCutscenes = false, isChangeToMecha = false;
    float rollTime = 0; // left
    float MaxRollTime = 1;
    float acceleratorTime = 0; // so far
    float MaxAccTime = 0.6f;
    float EnergySpeed = 10; // added by an energy acceleration
    float warpTime = 0;
    bool isPlayFlyAni = false, isTimeTravel = false;
    bool isHaidi = false; // under water
    bool canCreateRainbow = false;
    float flyHeight = 0; // above the road
    float flySpeedMultiplier = 0, flySpeed = 0;
    float MaxSpeed = 70, MinSpeed = 20;       // added by a speed-up, taken by a slow-down
    float AccSpeedDamp = 5, DecSpeedDamp = 5; // a second
    float magnetDis = 25;
    float jumpTime = 0; // in the air
    float changeTrackTime = 0.5f;
    Vector3 shiftDistance, targetPosition, moveDir;

    bool IsJump() const { return isJump; }
    // Tells the animator too.
    void setIsJump(bool value);
    void Reset();
    // By -1 or 1, within the three lanes.
    void ChangeTrack(int32_t delta);
    void SetTurnInput(TurnDir dir) { turnInput = dir; }
    std::shared_ptr<TrackInfo> GetMoveDirection(Vector3 position);
    std::shared_ptr<TrackInfo> GetMoveDirectionNPC(Ref<PlebControl> pleb, Ref<Ground> ground,
                                                   Vector3 position);
    int32_t GetCurrrentTrackIdByPos() const { return 0; }
    void CheckTrack();
    void JumpSeccond();

protected:
    void onFirstFrame() override;
};
ENUM_NAMES(Character::Character_Position)

}
