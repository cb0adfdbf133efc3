/*
 * Moves the vertices of a river's surface up and down along curves while it is visible. Waking
 * copies the mesh's rest positions and works out how many vertices a row has; each update starts
 * from that copy, lifts the rows within the camera's depth range and writes the result back to the
 * mesh. So the surface and the track points must be there before the component wakes.
 */
#include "game/track/mesh/ground_wave.h"

#include "game/track/mesh/track_chunk_behavior.h"

#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(WaveCurve, Component, FIELDS(speed_H, L, Curve1, Curve2, Curve3, Curve_H, speed_W, W, Height, IfVc))
DESCRIBE(GroundWave, Component, FIELDS(Enabled) METHODS(UpdateCurve))

void GroundWave::onWake() {
    const auto renderer = object().get<engine::MeshRenderer>();
    const auto chunk = object().getInParents<TrackChunkBehavior>();
    waveCurve = SceneObject::findComponent<WaveCurve>();
    if (!renderer || !renderer->mesh() || !chunk || chunk->trackPoints.empty() || !waveCurve) return;
    Enabled = renderer->isVisible();
    mesh = renderer->mesh();
    baseHeight = mesh->positions();
    waypointsLength = chunk->trackPoints.size();
    // Takes rows to be equally long, one per track point: 100 vertices for 50 points give 2. A
    // single quad of 4 vertices gives 0 there, and UpdateCurve then does nothing.
    verticlesCountInRow = baseHeight.size() / waypointsLength;
    callRepeating("UpdateCurve", 0, 0.03f);
}

void GroundWave::SetMainCamera(engine::Camera* camera) {
    mainCamera = camera;
}

bool GroundWave::CheckPointInCamera(Vector3 position) const {
    if (!mainCamera) return false;
    // Only the depth counts, so a row beside the picture still passes.
    const float depth = mainCamera->depthOf(position);
    return depth >= 0 && depth <= mainCamera->far;
}

Vector3 GroundWave::RowStart(size_t row) const {
    return object().pointToWorld(baseHeight[row * verticlesCountInRow]);
}

void GroundWave::UpdateCurve() {
    if (!Enabled || !waveCurve || !mainCamera || !verticlesCountInRow) return;
    const WaveCurve& wave = *waveCurve;
    const auto now = static_cast<float>(engine::frame::now());
    const auto at = [](const engine::Curve& curve, float time) {
        // Later times wrap round: 5.5 on a curve of length 2 is read at 1.5. The check keeps fmod
        // from dividing by zero, which would give NaN heights.
        const float length = curve.lastTime();
        return length > 0 ? curve.evaluate(std::fmod(time, length)) : curve.evaluate(0);
    };
    const auto& uvs = mesh->uvs();
    // Starting from the rest positions keeps the lifts from adding up, and puts rows that are out
    // of range back at rest.
    vertices = baseHeight;
    // The first and the last row stay at rest, so the ends still meet the neighbouring chunks.
    for (size_t row = 1; row + 1 < waypointsLength; ++row) {
        if (!CheckPointInCamera(RowStart(row))) continue;
        for (size_t i = row * verticlesCountInRow; i < (row + 1) * verticlesCountInRow; ++i) {
            const float u = uvs[i].x, v = uvs[i].y;
            vertices[i].y += wave.Height * (at(wave.Curve1, v * wave.L + now * wave.speed_H) +
                                            at(wave.Curve_H, now * wave.speed_W + (u + v) * wave.W));
        }
    }
    mesh->setPositions(vertices);
}

void GroundWave::CalcVerticle(int32_t& start, int32_t& end) const {
    const auto columns = static_cast<int32_t>(verticlesCountInRow);
    start = end = -1;
    for (size_t row = 0; row < waypointsLength; ++row) {
        if (!CheckPointInCamera(RowStart(row))) continue;
        // The first row in view sets the start, while each later one moves the end, so rows out of
        // view between them are included.
        if (start < 0) start = static_cast<int32_t>(row) * columns;
        end = static_cast<int32_t>(row + 1) * columns;
    }
    start = std::max(start, columns);
    end = std::min(end, static_cast<int32_t>(baseHeight.size()) - 2 * columns - 1);
}

}
