#include "game/skills/equip_skill.h"

namespace game {

DESCRIBE(CameraAttribute, void, FIELDS(backgroundColor, cullingMask, fieldOfView))
DESCRIBE(EquipSkill, Component,
         FIELDS(target, particle, bg, lightEffect, height, radius, timeIn, timeOut, curTime, cameraAttribute,
                tmpAttribute, startGame, isRotateIn)
             METHODS(RotateIn, RotateOut, OnClose, ChangeCameraAttribute, ResetCameraAttribute,
                     GetCameraPosition))

void EquipSkill::onWake() {
    instance = this;
}

}
