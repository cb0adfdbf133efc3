#pragma once

#include "engine/base/math.h"

#include <memory>
#include <string>

namespace engine {

class Material;

// What all cameras draw the scene with. Light is a factor on display colours.
struct SceneSettings {
    std::shared_ptr<Material> sky; // none: the camera's background colour

    bool hasFog = false;
    Color fogColor{0.75f, 0.9f, 1, 1};
    float fogStart = 60, fogEnd = 200;

    Vector3 sunDirection{0.35f, 0.8f, -0.5f}; // towards the sun
    Color sunLight{0.36f, 0.32f, 0.24f};
    Color skyLight{0.80f, 0.84f, 0.92f}; // on what faces up
    Color groundLight{0.62f, 0.58f, 0.62f};
};

SceneSettings& sceneSettings();

// 0 to 5, "Lowest" to "Best".
int qualityLevel();
void setQualityLevel(int level);
const std::string& qualityName(int level);
// Shaders above this level of detail are left out by whoever asks; 600 by default.
int shaderDetail();
void setShaderDetail(int level);

}
