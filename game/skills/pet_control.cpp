#include "game/skills/pet_control.h"

namespace game {

DESCRIBE(PetSkillConfig, void, FIELDS(trackType, scale, interval))
DESCRIBE(PetControl, MovementBehaviour,
         FIELDS(petEffect, runOffset, petSkillConfig, curSkillConfig, tr, isSkill, curTime, skillCount,
                skillObjList, count, duration) METHODS(UseSkill, PetSkillLogic, Reset))

void PetControl::onWake() {
    instance = this;
    tr = &object();
}

void PetControl::Reset() {
    isSkill = false;
    skillObjList.clear();
}

}
