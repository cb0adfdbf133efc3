/*
 * Describes the manager that bends the world, gives it its three curve records and finds it in the
 * scene. The records are made in the constructor, each on its own, so they can be read before any
 * curve is set and a change to one leaves the others alone.
 */
#include "game/road/curved_shader_manager.h"

#include "game/track/data/obstacle_records.h"

#include "engine/render/material.h"

namespace game {

DESCRIBE(CurvedShaderManager, Component,
         FIELDS(isCurved, animCurve, materialList, curvedOld, curvedTarget, curvedCurrTime, curvedCurrValue,
                distanceCurrValue, curvedOffset, curvedTargetTest, shaderTransformList)
             METHODS(Instance, InitCurved, UpdateCurved))

CurvedShaderManager::CurvedShaderManager()
    : curvedOld(std::make_shared<ObstacleComponentCurvedVO>()),
      curvedTarget(std::make_shared<ObstacleComponentCurvedVO>()),
      curvedTargetTest(std::make_shared<ObstacleComponentCurvedVO>()) {}

// The path is searched only while instance is empty. If no such object exists the result is empty
// and the next call searches again, so callers must test it.
Ref<CurvedShaderManager> CurvedShaderManager::Instance() {
    if (!instance)
        if (const SceneObject* manager = SceneObject::find("Managers/CurvedShaderManager"))
            instance = manager->get<CurvedShaderManager>();
    return instance;
}

}
