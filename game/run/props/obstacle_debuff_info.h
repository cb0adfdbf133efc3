#pragma once

#include "game/engine.h"

namespace game {

class CharacterControl;
struct ObstacleComponentDebuffVO;

// What a poison obstacle lays on a runner: a value that changes until it leaves its range or its time is up.
struct ObstacleDebuffInfo {
    DESCRIBED(ObstacleDebuffInfo)
    Ref<CharacterControl> characterControl;
    std::shared_ptr<ObstacleComponentDebuffVO> debuffVO; // a copy of its own
    bool isDebuff = false;
    float debuffTimeCurr = 0, debuffValueCurr = 0;

    ObstacleDebuffInfo();
    void SetCharacterControl(Ref<CharacterControl> characterControlVal) {
        characterControl = characterControlVal;
    }
    void Init(bool isDebuffVal);
    // Nothing while one runs already.
    void HitDebuff(const ObstacleComponentDebuffVO& debuffVOVal);
    void Update(float dt);
    void UpdateNPC(float dt);
    void UpdateSelf(float dt);
    void UpdateCheckDebuff();
    // A pickup with this id was collected.
    void HitProp(int32_t ind);
    void RemovePleb();
};

}
