#pragma once

#include "game/engine.h"
#include "game/presentation/types.h"

#include "engine/animation/clip.h"

#include <string>

namespace engine {
class ClipPlayer;
}

namespace game {

class Healthy;

// One clip of a group.
struct AnimClip {
    DESCRIBED(AnimClip)
    std::string Name; // a label
    std::shared_ptr<engine::Clip> clip;
    float speed = 1;
    engine::WrapMode wrapMode = engine::WrapMode::ClampForever;
    bool ifNor = false;     // the first idle follows it
    float norTime = 0;      // how far it is; grows past 1
    bool ifDestroy = false; // its end is the object's end
};

// Plays the clips of a figure by number. Clip i of a group has the number of the group's first plus i.
class Animations : public Component {
    DESCRIBED(Animations)
public:
    Ref<engine::ClipPlayer> Self;
    int32_t PlayAnimID = 0;
    std::vector<AnimClip> CG;                  // from -10; -11 stops all
    std::vector<AnimClip> Idles;               // from 1; 0 stops all, and so on
    std::vector<AnimClip> Other;               // from 11: jump, down, gold
    std::vector<AnimClip> Down;                // not played
    std::vector<AnimClip> Beaten;              // from 21
    std::vector<AnimClip> Die;                 // from 31
    int32_t AnimID = 0;                        // the last one in motion
    float IdleTime = 1;                        // how much of the first idle passes before the second
    float HealthyValue = 3, HealthyValueT = 0; // now, and at the start
    playerStates PlayerState = playerStates::Player_01;
    Ref<Healthy> healthy; // goes down with it
    bool hasDistroy = false;

    void Jump_Anim(const std::string& nameTag);
    void Down_Anim(const std::string& nameTag);
    void GetGlod_Anim(const std::string& nameTag);
    void HasHit_Anim(const std::string& nameTag, float healthyValue);
    void Die_Anim(const std::string& nameTag);
    void Resurrection_Anim(const std::string& nameTag);

    // --- steps of its start and of each frame
    void wrapModeSet(const std::vector<AnimClip>& group) const;
    void AnimIDSet(std::vector<AnimClip>& group, int32_t first);
    void PlayAnimSet(const std::vector<AnimClip>& group, int32_t first, float blend) const;
    void EnemyAnim();

protected:
    void onFirstFrame() override;
    void onFrame() override;
};

}
