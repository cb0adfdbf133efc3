/*
 * Defines the messages that carry news about runners from a sender to its listeners. Each struct
 * gives its own Name to the GameEvent base and keeps the details in public fields, which the
 * constructor fills. A receiver goes by the tag to know which struct it was handed, so tag and
 * type must stay paired. Some constructors leave fields at their defaults, so a Ref may be empty
 * on arrival.
 */
#pragma once

#include "game/core/values/game_event.h"
#include "game/engine.h"
#include "game/run/types.h"

namespace game {

// Forward declarations are enough for these classes, which appear below only as arguments of Ref.
// Code that follows such a Ref needs the full header.
class CameraParameterRecorder;
class CharacterControl;
class Ground;
// The stated underlying type makes the enum complete, so an event can hold it by value without its
// enumerators. It must match the type in the full definition.
enum class PropSpawnType : int32_t;
enum class SkillType : int32_t;

// What happens to runners, told over the event bus. `Name` is the tag, spelled as it has always been.

struct ChangeCameraAttriEvent : GameEvent {
    static constexpr char Name[] = "CHANGE_CAMERA_ATTRI_EVT";
    float shiftAngle = 0;
    Vector3 delta;
    float heightMulti = 0, distanceMulti = 0, lookHeight = 0;

    // Leaves heightMulti, distanceMulti and lookHeight at 0, while the four-argument form leaves
    // delta unset instead. Nothing in the event marks which form was used.
    ChangeCameraAttriEvent(float shiftAngle, Vector3 delta)
        : GameEvent(Name), shiftAngle(shiftAngle), delta(delta) {}
    ChangeCameraAttriEvent(float shiftAngle, float heightMulti, float distanceMulti, float lookHeight)
        : GameEvent(Name), shiftAngle(shiftAngle), heightMulti(heightMulti), distanceMulti(distanceMulti),
          lookHeight(lookHeight) {}
};

struct CharacterAccEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_ACC_EVT";
    bool isAcc = false;
    Ref<CharacterControl> characterCtrl;
    float accTime = 0;
    Ref<CameraParameterRecorder> recorder;
    bool speedUp = false;

    // The short form names no runner: characterCtrl and recorder stay empty and accTime stays 0,
    // so a receiver must check before it follows either Ref.
    explicit CharacterAccEvent(bool isAcc) : GameEvent(Name), isAcc(isAcc) {}
    CharacterAccEvent(bool isAcc, Ref<CharacterControl> characterCtrl, float accTime,
                      Ref<CameraParameterRecorder> recorder, bool speedUp)
        : GameEvent(Name), isAcc(isAcc), characterCtrl(characterCtrl), accTime(accTime), recorder(recorder),
          speedUp(speedUp) {}
};

struct CharacterBounceEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_BOUNCE_EVT";
    Vector3 target, startPos;
    float gravity = 0, speedX = 0;
    Ref<CharacterControl> playerControl;
    Ref<CameraParameterRecorder> recorder;

    // Speed comes before gravity here, though the fields stand the other way round. Both are
    // floats, so a swap compiles: 5 then 20 means speedX 5 and gravity 20.
    CharacterBounceEvent(Vector3 target, Vector3 startPos, float speedX, float gravity,
                         Ref<CharacterControl> playerControl, Ref<CameraParameterRecorder> recorder)
        : GameEvent(Name), target(target), startPos(startPos), gravity(gravity), speedX(speedX),
          playerControl(playerControl), recorder(recorder) {}
};

struct CharacterChangeTrackEvent : GameEvent {
    // Listeners should use this constant rather than retype the text, since a spelling that
    // differs by one letter is another tag.
    static constexpr char Name[] = "CHARACTER_CHNAGE_TRACK_EVT";
    int32_t targetTrackId = 0;
    Ref<CharacterControl> characterCtrl;

    CharacterChangeTrackEvent(int32_t targetTrackId, Ref<CharacterControl> characterCtrl)
        : GameEvent(Name), targetTrackId(targetTrackId), characterCtrl(characterCtrl) {}
};

struct CharacterCleanObstacleEvent : GameEvent {
    // The tag speaks of invincibility and the type of obstacles, so a search for uses has to try
    // both names.
    static constexpr char Name[] = "CHARACTER_INVINCIBLE_EVT";

    CharacterCleanObstacleEvent() : GameEvent(Name) {}
};

// Raised by the player's health, once a death.
struct CharacterDieEvent : GameEvent {
    // Healthy::onFrame builds this event on its stack and passes its address, so a receiver must
    // not keep the pointer after the dispatch.
    static constexpr char Name[] = "CHARACTER_DIE_EVT";

    CharacterDieEvent() : GameEvent(Name) {}
};

struct CharacterEnterGroundEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_ENTER_GROUND_EVT";
    Ref<Ground> ground;
    // The constructor doesn't fill this. It is empty unless the sender assigns it after
    // construction.
    Ref<CharacterControl> playerControl;

    explicit CharacterEnterGroundEvent(Ref<Ground> ground) : GameEvent(Name), ground(ground) {}
};

struct CharacterFlyByItemEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_USE_FLY_EVT";

    CharacterFlyByItemEvent() : GameEvent(Name) {}
};

struct CharacterFlyByPetEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_FLY_BY_PET_EVT";
    float duration = 0;

    explicit CharacterFlyByPetEvent(float duration) : GameEvent(Name), duration(duration) {}
};

struct CharacterGetDeathEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_GET_DEATH_EVT";
    // The only constructor replaces this default, so a receiver sees the type the sender chose.
    DeathType deathType = DeathType::普通陆地死亡;

    explicit CharacterGetDeathEvent(DeathType deathType) : GameEvent(Name), deathType(deathType) {}
};

// Direct damage to the player.
struct CharacterGetHurtEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_GET_HURT_EVT";
    // The amount isn't checked or clamped here; zero and negative numbers travel on as given.
    int32_t damage = 0;

    explicit CharacterGetHurtEvent(int32_t damage) : GameEvent(Name), damage(damage) {}
};

struct CharacterGetObstacleEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_GET_OBSTACLE_EVT";
    // Held as the general Object, so a receiver must find out the actual kind before it uses
    // anything more specific.
    Ref<Object> obstacleComp;
    Ref<CharacterControl> playerControl;
    int32_t type = 0; // 0 hurts and goes when the runner survives, 1 hurts and stays, 2 kills
    int32_t trackId = 0;

    CharacterGetObstacleEvent(Ref<Object> obstacleComp, Ref<CharacterControl> playerControl, int32_t type,
                              int32_t trackId)
        : GameEvent(Name), obstacleComp(obstacleComp), playerControl(playerControl), type(type),
          trackId(trackId) {}
};

struct CharacterGetPropEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_GET_PROP_EVT";
    Ref<CharacterControl> characterCtrl;
    PropSpawnType propType{};
    float duration = 0;
    int32_t itemID = 0;

    // Takes itemID before duration, the reverse of the fields. The numbers convert silently:
    // passing 2.5f and then 5 gives itemID 2 and duration 5.
    CharacterGetPropEvent(Ref<CharacterControl> characterCtrl, PropSpawnType propType, int32_t itemID,
                          float duration)
        : GameEvent(Name), characterCtrl(characterCtrl), propType(propType), duration(duration),
          itemID(itemID) {}
};

struct CharacterGrowUpEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_GROW_UP_EVT";
    float duration = 0;

    explicit CharacterGrowUpEvent(float duration) : GameEvent(Name), duration(duration) {}
};

struct CharacterResurrectionEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_RESURRECTION_EVT";

    // Carries no runner, so a listener has to know by itself whom the event concerns.
    CharacterResurrectionEvent() : GameEvent(Name) {}
};

struct CharacterScoffEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_SCOFF_EVT";
    Ref<CharacterControl> characterCtrl;

    explicit CharacterScoffEvent(Ref<CharacterControl> characterCtrl)
        : GameEvent(Name), characterCtrl(characterCtrl) {}
};

// The sender matters: the road builder brings the spline of a SplineRun, a boss's path mark that of a
// PathRun.
struct CharacterStateChangeEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_STATE_CHANGE_EVT";
    CharacterStateType characterStateType = CharacterStateType::Running;
    Ref<CharacterControl> playerControl;

    CharacterStateChangeEvent(CharacterStateType type, Ref<CharacterControl> playerControl)
        : GameEvent(Name), characterStateType(type), playerControl(playerControl) {}
};

struct CharacterUseMagnetEvent : GameEvent {
    static constexpr char Name[] = "CHARACTER_US_MANET_EVT";
    float duration = 0;

    explicit CharacterUseMagnetEvent(float duration) : GameEvent(Name), duration(duration) {}
};

struct ClimbChangeEvent : GameEvent {
    static constexpr char Name[] = "CLIMB_CHANGE_EVT";
    // Both values travel under one tag, so a receiver must read the flag before acting. The
    // balance, drevan, snowball and swimming events work the same way.
    bool isClimb = false;
    Ref<CharacterControl> characterCtrl;

    ClimbChangeEvent(bool isClimb, Ref<CharacterControl> characterCtrl)
        : GameEvent(Name), isClimb(isClimb), characterCtrl(characterCtrl) {}
};

struct GroundDriverEvent : GameEvent {
    static constexpr char Name[] = "GROUND_DRIVER_EVNET";
    bool isCanUseDriver = false;
    // Set apart from the constructor, which takes only the flag; a sender that wants to name the
    // runner assigns it afterwards.
    Ref<CharacterControl> playerControl;

    explicit GroundDriverEvent(bool isCanUseDriver) : GameEvent(Name), isCanUseDriver(isCanUseDriver) {}
};

struct ModelLevelCompleteEvent : GameEvent {
    static constexpr char Name[] = "MODEL_LEVEL_COMPLETE_EVT";

    ModelLevelCompleteEvent() : GameEvent(Name) {}
};

struct SpecialGameEvent : GameEvent {
    static constexpr char Name[] = "SPECIAL_GAME_EVT";
    SpecialGameType eventType = SpecialGameType::CUT_MELON;
    // A bare number that the event passes on without checking it against eventType.
    int32_t param = 0;

    SpecialGameEvent(SpecialGameType type, int32_t param) : GameEvent(Name), eventType(type), param(param) {}
};

struct BalanceChangeEvent : GameEvent {
    static constexpr char Name[] = "BALANCE_CHANGE_EVT";
    bool isBalance = false;
    Ref<CharacterControl> characterCtrl;

    BalanceChangeEvent(bool isBalance, Ref<CharacterControl> characterCtrl)
        : GameEvent(Name), isBalance(isBalance), characterCtrl(characterCtrl) {}
};

struct DrevanChangeEvent : GameEvent {
    static constexpr char Name[] = "DREVAN_CHANGE_EVT";
    bool isDrevan = false;
    Ref<CharacterControl> characterCtrl;

    DrevanChangeEvent(bool isDrevan, Ref<CharacterControl> characterCtrl)
        : GameEvent(Name), isDrevan(isDrevan), characterCtrl(characterCtrl) {}
};

struct SnowBallChangeEvent : GameEvent {
    static constexpr char Name[] = "SNOW_CHANGE_EVT";
    bool isSnowBall = false;
    // The constructor asks for both numbers even when isSnowBall is false, so a receiver should
    // look at the flag before using them.
    float scaleSize = 0, rollSpeed = 0;
    Ref<CharacterControl> characterCtrl;

    SnowBallChangeEvent(bool isSnowBall, float scaleSize, float rollSpeed,
                        Ref<CharacterControl> characterCtrl)
        : GameEvent(Name), isSnowBall(isSnowBall), scaleSize(scaleSize), rollSpeed(rollSpeed),
          characterCtrl(characterCtrl) {}
};

struct SwimingChangeEvent : GameEvent {
    static constexpr char Name[] = "SWIM_CHANGE_EVT";
    bool isSwiming = false;
    Ref<CharacterControl> characterCtrl;

    SwimingChangeEvent(bool isSwiming, Ref<CharacterControl> characterCtrl)
        : GameEvent(Name), isSwiming(isSwiming), characterCtrl(characterCtrl) {}
};

struct UsePetSkillEvent : GameEvent {
    static constexpr char Name[] = "USE_PET_SKILL_EVT";
    // The braces give the value 0, which need not be a named skill, but the constructor overwrites
    // it.
    SkillType skillType{};
    float duration = 0;

    UsePetSkillEvent(SkillType skillType, float duration)
        : GameEvent(Name), skillType(skillType), duration(duration) {}
};

}
