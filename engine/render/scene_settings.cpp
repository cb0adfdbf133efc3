#include "engine/render/scene_settings.h"

#include <array>

namespace engine {
namespace {

int level = 5, shaderLimit = 600;

}

SceneSettings& sceneSettings() {
    static auto* settings = new SceneSettings;
    return *settings;
}

DESCRIBE(SceneLook, Component,
         FIELDS(sky, hasFog, fogColor, fogStart, fogEnd, sunDirection, sunLight, skyLight, groundLight))

void SceneLook::onEnabled() {
    sceneSettings() = {sky,          hasFog,   fogColor, fogStart,   fogEnd,
                       sunDirection, sunLight, skyLight, groundLight};
}

int qualityLevel() {
    return level;
}
void setQualityLevel(int wanted) {
    level = clamp(wanted, 0, 5);
}

const std::string& qualityName(int wanted) {
    static const std::array<std::string, 6> names{"Lowest", "Low", "Medium", "High", "Higher", "Best"};
    return names[static_cast<size_t>(clamp(wanted, 0, 5))];
}

int shaderDetail() {
    return shaderLimit;
}
void setShaderDetail(int wanted) {
    shaderLimit = wanted;
}

}
