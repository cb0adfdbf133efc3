#include "game/menu/stage/select_scene_control.h"

#include "game/presentation/camera/smooth_shake_effect.h"

#include "engine/animation/animator.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(SelectSceneControl, Component,
         FIELDS(selectScene, selectCenter, camera, rt, smoothShake, levelUpEffect, levelUpEffectDelay,
                TavikAnim, CityInfoListOBJ)
             FIELDS(backToCoverCameraPoint, enterGameCameraPoint, enterTaskCameraPoint, mechaCameraPoint,
                    carCameraPoint, prepareMechaCameraPoint, prepareCarCameraPoint, backToCoverCameraMoveTime,
                    whitScreenBackToCoverTime, enterGameCameraMoveTime, whiteScreenStartTime,
                    enterTaskCameraMoveTime) FIELDS(m_shakeTs, selectAnimKeyTime, animatorTagStand)
                 FIELDS(startPlayerPoint, endPlayerPoint, startPlayerAnimKeyframes, maxPlayerJumpHeight,
                        startCameraMoveTime, carToMechaCameraMoveTime, endCameraMoveTime, mechaRecycleTime)
                     FIELDS(VideoBoxAnim, videoBoxShadow, Corner, ShowBoxProbility)
                         FIELDS(type, curState, preState, isSceneActive, isJustShow, backToRoleUI, m_isShow,
                                m_ts, curShakeTs, curCameraMoveTime, startCameraPos, startCameraRot,
                                isWhiteScreen, firstPosition, firstRoate, curTime, totalTime, gravity,
                                startSpeed, targetPlayerPos, targetPlayerRot, isshow)
                             METHODS(ShowSelectScene, SetBGSceneVisiable, CameraTransition, ShowLevelUpEffect,
                                     PlayTavikRandomAni, DoCameraEffect, ResetShakeCamera, OnRolePressed)
                                 METHODS(OnEnterTask, OnExitTask, OnEnterGame, OnExitGame, EnterCoverScene,
                                         EnterCutScene, BackToCoverUI, BackCoverScene, GetCityInfoUIPos)
                                     METHODS(OnPressed, OnBack, PlayAnim, ShowVideoBox, timeShowVideoBox,
                                             OnPointDownVideoBox, OnclickVideoBox, SetvideoBoxShadow))

Ref<SelectSceneControl> SelectSceneControl::Insatance() {
    if (!instance)
        if (const auto stage = SceneObject::find("SelectScene")) instance = stage->get<SelectSceneControl>();
    return instance;
}

}
