#pragma once

#include "engine/render/material.h"
#include "engine/scene/component.h"

namespace engine {

// What all cameras draw the scene with. Light is a factor on display colours. A sky brings the hour of its
// day along: sun, light, haze, water and lamps as its material says, taken up within two seconds.
struct SceneSettings {
    std::shared_ptr<Material> sky; // none: the camera's background colour

    bool hasFog = false;
    Color fogColor{0.75f, 0.9f, 1, 1};
    float fogStart = 55, fogEnd = 190;

    Vector3 sunDirection{0.55f, 0.70f, -0.35f}; // towards the sun
    Color sunLight{0.66f, 0.54f, 0.34f};
    Color skyLight{0.72f, 0.78f, 0.90f}; // on what faces up
    Color groundLight{0.50f, 0.46f, 0.52f};
    Color shade{0.66f, 0.70f, 0.86f}; // what the sun's shadow leaves of a colour
    Color water = Color::white();
    Color lamps{1, 0.85f, 0.5f, 0}; // light in windows and lanterns; its last value is how much they shine
    float sunTurn = 0;              // degrees that the sun goes along with, about the vertical

    Vector3 towardsSun() const;
};

SceneSettings& sceneSettings();
// Light, haze and water as a sky's material has them.
void takeHour(const Material& sky, SceneSettings& into);

// Puts a scene's own settings in force when it comes up.
class SceneLook : public Component {
    DESCRIBED(SceneLook)
public:
    std::shared_ptr<Material> sky;
    bool hasFog = false;
    float fogStart = SceneSettings().fogStart, fogEnd = SceneSettings().fogEnd;

protected:
    void onEnabled() override;
};

constexpr float skyChangeLength = 2; // seconds

// While one sky follows another: the one before, and how much of the new one is seen.
struct SkyChange {
    std::shared_ptr<Material> before;
    float share = 1;
};
// Lets the settings follow their sky for so many seconds.
const SkyChange& followSky(float seconds);

// 0 to 5, "Lowest" to "Best".
int qualityLevel();
void setQualityLevel(int level);
const std::string& qualityName(int level);
// Shaders above this level of detail are left out by whoever asks; 600 by default.
int shaderDetail();
void setShaderDetail(int level);

}
