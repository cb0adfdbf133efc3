/*
 * Keeps the one set of settings that scenes are drawn with and fades its light, fog colour and
 * water from one sky to the next. Enabling a SceneLook resets the settings and drops a running
 * fade. Once in each Sky phase followSky compares the sky in the settings with the one it saw
 * last, so assigning another sky is enough to start a change. Quality level and shader detail are
 * plain values kept beside it.
 */
#include "engine/render/scene_settings.h"

#include "engine/scene/frame.h"

#include <array>
#include <utility>

namespace engine {
namespace {

int level = 5, shaderLimit = 600;

}

SceneSettings& sceneSettings() {
    // Never deleted, so it can still be used while other statics are destroyed at exit.
    static auto* settings = new SceneSettings;
    return *settings;
}

Vector3 SceneSettings::towardsSun() const {
    return Quaternion::euler(0, sunTurn, 0) * sunDirection.normalized();
}

DESCRIBE(SceneLook, Component, FIELDS(sky, hasFog, fogStart, fogEnd))

namespace {

// No fade is running while `time` is at skyChangeLength. `shown` is the sky that followSky saw
// last, and `from` holds the settings as they were when the fade began.
struct {
    SkyChange sky;
    std::shared_ptr<Material> shown;
    SceneSettings from;
    float time = skyChangeLength;
} change;

}

void takeHour(const Material& sky, SceneSettings& into) {
    if (sky.has("_HorizonColor")) into.fogColor = sky.color("_HorizonColor");
    if (!sky.has("_SunLight")) return;
    const Vector4 sun = sky.vector("_SunDirection");
    into.sunDirection = {sun.x, sun.y, sun.z};
    into.sunLight = sky.color("_SunLight");
    into.skyLight = sky.color("_SkyLight");
    into.groundLight = sky.color("_GroundLight");
    into.shade = sky.color("_ShadeColor");
    into.water = sky.color("_WaterColor");
    into.lamps = sky.color("_LampColor");
}

void SceneLook::onEnabled() {
    SceneSettings& scene = sceneSettings();
    scene = {};
    scene.sky = sky;
    scene.hasFog = hasFog, scene.fogStart = fogStart, scene.fogEnd = fogEnd;
    change = {}; // a new scene begins in its own light
}

const SkyChange& followSky(float seconds) {
    SceneSettings& scene = sceneSettings();
    if (scene.sky != change.shown) {
        change.sky.before = std::exchange(change.shown, scene.sky);
        // Taken from the values in force, so a sky that changes in mid-fade goes on from the
        // mixture without a jump.
        change.from = scene;
        // Only a change between two skies fades. The first sky of a scene has none before it, so
        // its values are taken at once.
        change.time = change.sky.before && scene.sky ? 0 : skyChangeLength;
        if (change.time > 0 && scene.sky) takeHour(*scene.sky, scene);
        change.sky.share = 1;
    }
    // Outside a fade the settings aren't touched, so values set by hand stay.
    if (change.time >= skyChangeLength) return change.sky;
    change.time += seconds;
    // Slow at both ends: after 0.5 of 2 seconds the part is 0.25 and the share 0.0625 * 2.5, about
    // 0.16.
    const float part = clamp01(change.time / skyChangeLength), share = part * part * (3 - 2 * part);
    change.sky.share = share;
    if (part >= 1) change.sky.before = nullptr;
    SceneSettings wanted = scene;
    // The sky can't be null here, since losing it counts as a change above and ends the fade.
    takeHour(*scene.sky, wanted);
    const SceneSettings& from = change.from;
    scene.fogColor = lerp(from.fogColor, wanted.fogColor, share);
    scene.sunDirection = lerp(from.sunDirection.normalized(), wanted.sunDirection.normalized(), share);
    scene.sunLight = lerp(from.sunLight, wanted.sunLight, share);
    scene.skyLight = lerp(from.skyLight, wanted.skyLight, share);
    scene.groundLight = lerp(from.groundLight, wanted.groundLight, share);
    scene.shade = lerp(from.shade, wanted.shade, share);
    scene.water = lerp(from.water, wanted.water, share);
    scene.lamps = lerp(from.lamps, wanted.lamps, share);
    return change.sky;
}

namespace {

const frame::Hook hook{frame::Phase::Sky, [] { followSky(frame::delta()); }};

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
