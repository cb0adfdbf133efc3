/*
 * Bends the world by writing an offset and a distance to every material in materialList. SetCurved
 * starts a blend from the last target to a new one, and UpdateCurved moves it on each frame while
 * isCurved is set. InitCurved puts the flat values in at once, and also into the target, so that
 * the next blend starts from flat. The editor handlers fill materialList from scene objects,
 * change shaders and check them.
 */
#include "game/road/builder/curved_shader_manager.h"

#include "game/track/data/obstacle_records.h"

#include "game/core/log/tobrin_log.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(CurvedShaderManager, Component,
         FIELDS(isCurved, animCurve, materialList, startBend, curvedOld, curvedTarget, curvedCurrTime,
                curvedCurrValue, distanceCurrValue, curvedOffset, curvedTargetTest, shaderTransformList)
             METHODS(Instance, InitCurved, UpdateCurved, EditorObjHandler0, EditorObjHandler1,
                     EditorObjHandler2, EditorObjHandler8, EditorObjHandler9, curvedTargetTestHandler))

CurvedShaderManager::CurvedShaderManager()
    : curvedOld(std::make_shared<ObstacleComponentCurvedVO>()),
      curvedTarget(std::make_shared<ObstacleComponentCurvedVO>()),
      curvedTargetTest(std::make_shared<ObstacleComponentCurvedVO>()) {}

Ref<CurvedShaderManager> CurvedShaderManager::Instance() {
    // The lookup by path runs again on each call until it has found a manager; after that the
    // cached one is used.
    if (!instance)
        if (const SceneObject* manager = SceneObject::find("Managers/CurvedShaderManager"))
            instance = manager->get<CurvedShaderManager>();
    return instance;
}

void CurvedShaderManager::onWake() {
    InitCurved();
}

void CurvedShaderManager::onFirstFrame() {
    BendAsAtFirst();
}

void CurvedShaderManager::BendAsAtFirst() {
    startBend ? SetCurved(*startBend) : InitCurved();
}

void CurvedShaderManager::onFrame() {
    UpdateCurved(engine::frame::delta());
}

void CurvedShaderManager::InitCurved() {
    // 100 with a zero offset is the flat state. It goes into curvedTarget too because SetCurved
    // copies that record into curvedOld as the start of its blend.
    distanceCurrValue = curvedTarget->distance = 100;
    curvedCurrValue = curvedTarget->target = {};
    curvedOffset = {};
    SetMaterialShader(distanceCurrValue, curvedOffset);
}

void CurvedShaderManager::SetCurved(const ObstacleComponentCurvedVO& curvedTargetVal) {
    TobrinLog::Log("道路开始弯曲", curvedTargetVal.isOpen);
    isCurved = curvedTargetVal.isOpen;
    if (!isCurved) return InitCurved();
    *curvedOld = *curvedTarget;
    *curvedTarget = curvedTargetVal;
    // The records above are copied by value, so InitCurved can overwrite curvedTarget later
    // without touching an authored record such as startBend.
    curvedCurrTime = 0;
}

void CurvedShaderManager::UpdateCurved(float dt) {
    if (!isCurved) return;
    const float duration = curvedTarget->duration;
    curvedCurrTime = std::min(curvedCurrTime + dt, duration);
    // At the end, and for a duration of 0, the curve is read at 1, which also avoids dividing by
    // zero. The clamp keeps a curve that overshoots from going past the target. With distance 100
    // before, 60 as target and a weight of 0.25, the next line gives 90.
    const float weight =
        engine::clamp01(animCurve.evaluate(curvedCurrTime < duration ? curvedCurrTime / duration : 1));
    distanceCurrValue = engine::lerp(curvedOld->distance, curvedTarget->distance, weight);
    curvedCurrValue = lerp(curvedOld->target, curvedTarget->target, weight);
    curvedOffset.x = curvedCurrValue.x;
    curvedOffset.y = curvedCurrValue.y;
    // This goes on after the blend has ended, so a material that joins the list later gets the
    // current bend too.
    SetMaterialShader(distanceCurrValue, curvedOffset);
}

void CurvedShaderManager::SetMaterialShader(float dis, Vector4 vec4) {
    for (const auto& material : materialList) {
        if (!material) continue;
        material->setVector("_Offset", vec4);
        material->setNumber("_Distance", dis);
    }
}

void CurvedShaderManager::curvedTargetTestHandler() {
    SetCurved(*curvedTargetTest);
}

void CurvedShaderManager::EditorLoop(int32_t editorTypeInd) {
    if (shaderTransformList.empty()) return engine::logError("对象不能为空");
    for (const Ref<SceneObject>& root : shaderTransformList)
        if (root) EditorLoop(root, editorTypeInd);
}

void CurvedShaderManager::EditorLoop(Ref<SceneObject> tr, int32_t editorTypeInd) {
    // Only what lies below tr is visited: a renderer on a root in shaderTransformList itself is
    // passed over.
    for (SceneObject* child : tr->children()) {
        if (const auto renderer = child->get<engine::Renderer>())
            for (const auto& material : renderer->sharedMaterials()) {
                if (!material) continue;
                // These are shared materials, so a new shader shows on everything that uses them,
                // also outside these roots.
                if (editorTypeInd == 0)
                    EditorAddMaterialList(material);
                else
                    material->setShader(engine::Shader::find(editorTypeInd == 1 ? SHADER1 : SHADER2));
            }
        EditorLoop(child, editorTypeInd);
    }
}

void CurvedShaderManager::EditorAddMaterialList(std::shared_ptr<engine::Material> material) {
    if (std::ranges::find(materialList, material) != materialList.end()) return;
    // Each material is kept once, and an empty slot is filled before the list grows, so the other
    // entries keep their index.
    const auto gap = std::ranges::find(materialList, nullptr);
    if (gap != materialList.end())
        *gap = material;
    else
        materialList.push_back(material);
}

void CurvedShaderManager::EditorObjHandler8() {
    for (size_t i = 0; i < materialList.size(); ++i) {
        const auto& material = materialList[i];
        if (!material) continue;
        const std::string& shader = material->shader()->name();
        if (shader != SHADER1 && shader != SHADER2)
            engine::logError(engine::str("材质错误", i, material->name()));
    }
    // Logged after each check, whether or not errors came before it.
    engine::logInfo("检测完成");
}

}
