#pragma once

#include "engine/render/material.h"
#include "engine/scene/component.h"

namespace engine {

// What all cameras draw the scene with. Light is a factor on display colours.
struct SceneSettings {
    std::shared_ptr<Material> sky; // none: the camera's background colour

    bool hasFog = false;
    Color fogColor{0.75f, 0.9f, 1, 1};
    float fogStart = 60, fogEnd = 200;

    Vector3 sunDirection{0.35f, 0.8f, -0.5f}; // towards the sun
    Color sunLight{0.36f, 0.32f, 0.24f};
    Color skyLight{0.84f, 0.87f, 0.94f}; // on what faces up
    Color groundLight{0.72f, 0.68f, 0.72f};
};

SceneSettings& sceneSettings();

// Puts a scene's own settings in force when it comes up.
class SceneLook : public Component {
    DESCRIBED(SceneLook)
public:
    std::shared_ptr<Material> sky;
    bool hasFog = false;
    Color fogColor = SceneSettings().fogColor;
    float fogStart = SceneSettings().fogStart, fogEnd = SceneSettings().fogEnd;
    Vector3 sunDirection = SceneSettings().sunDirection;
    Color sunLight = SceneSettings().sunLight, skyLight = SceneSettings().skyLight,
          groundLight = SceneSettings().groundLight;

protected:
    void onEnabled() override;
};

// 0 to 5, "Lowest" to "Best".
int qualityLevel();
void setQualityLevel(int level);
const std::string& qualityName(int level);
// Shaders above this level of detail are left out by whoever asks; 600 by default.
int shaderDetail();
void setShaderDetail(int level);

}
