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
    void InitCurved();
    void UpdateCurved(float dt);
    void SetMaterialShader(float dis, Vector4 vec4);

protected:
    void onWake() override;
    void onFrame() override;
};

}
