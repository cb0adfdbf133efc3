#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

namespace engine {
class Material;
}

namespace game {

struct ObstacleComponentCurvedVO;

// Bends the world: it drives two values of all materials that follow.
class CurvedShaderManager : public Component {
    DESCRIBED(CurvedShaderManager)
public:
    static constexpr char SHADER1[] = "Vex/Curved", SHADER2[] = "Vex/Curved Transparent";
    static inline Ref<CurvedShaderManager> instance;

    bool isCurved = false;
    engine::Curve animCurve = engine::Curve::ease();
    std::vector<std::shared_ptr<engine::Material>> materialList;
    std::shared_ptr<ObstacleComponentCurvedVO> startBend; // with which a scene begins, if any
    std::shared_ptr<ObstacleComponentCurvedVO> curvedOld, curvedTarget;
    float curvedCurrTime = 0;
    Vector2 curvedCurrValue;
    float distanceCurrValue = 100;
    Vector4 curvedOffset;
    std::shared_ptr<ObstacleComponentCurvedVO> curvedTargetTest;
    std::vector<Ref<SceneObject>> shaderTransformList;

    CurvedShaderManager();
    // None in a scene without one.
    static Ref<CurvedShaderManager> Instance();

    // A closed record flattens the world at once.
    void SetCurved(const ObstacleComponentCurvedVO& curvedTargetVal);
    void BendAsAtFirst();
    void InitCurved();
    void UpdateCurved(float dt);
    void SetMaterialShader(float dis, Vector4 vec4);

    // Commands for authors: collect the materials below shaderTransformList, or give them one of the shaders.
    void EditorObjHandler0() { EditorLoop(0); }
    void EditorObjHandler1() { EditorLoop(1); }
    void EditorObjHandler2() { EditorLoop(2); }
    // Names the materials that can't bend.
    void EditorObjHandler8();
    void EditorObjHandler9() { shaderTransformList.clear(); }
    void curvedTargetTestHandler();
    void EditorLoop(int32_t editorTypeInd);
    void EditorLoop(Ref<SceneObject> tr, int32_t editorTypeInd);
    void EditorAddMaterialList(std::shared_ptr<engine::Material> material);

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;
};

}
