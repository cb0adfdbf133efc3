#pragma once

#include "game/track/data/record.h"
#include "game/track/mesh/track_material.h"

#include <array>

namespace game {

// A part of a material's texture. Shares of it count from its left and its top.
struct TextureWindow {
    float left = 0, right = 1, top = 1, bottom = 0;

    TextureWindow() = default;
    TextureWindow(const engine::Rect& texels, const TrackMaterial& material)
        : left(texels.x / material.TextureWidth),
          right((texels.x + texels.width - 1) / material.TextureWidth),
          top(1 - texels.y / material.TextureHeight),
          bottom(1 - (texels.y + texels.height - 1) / material.TextureHeight) {}
    static TextureWindow Floor(const TrackMaterial& material) {
        return material.isOpenRoadMaterial ? TextureWindow()
                                           : TextureWindow(material.FloorTextureRect, material);
    }

    float U(float share) const { return engine::lerp(left, right, share); }
    float V(float share) const { return engine::lerp(top, bottom, share); }
};

// Where the texture of one kind of surface stands along the road: to and fro through its window, on from
// chunk to chunk.
struct TextureRun {
    float lastUVoffset = 0, lastUVsign = 1, step = 0;

    void Reset() { lastUVoffset = 0, lastUVsign = 1; }
    // One way through the window takes `length`. A row may stand for several track points.
    void Begin(float length, const TrackMaterial& material, int32_t pointsPerRow = 1) {
        const auto spacing = static_cast<float>(pointsPerRow * material.WAYPOINT_INTERPOLATION_RESOLUTION);
        step = lastUVsign / static_cast<float>(engine::ceilToInt(length / spacing));
    }
    // To the next row.
    void Advance() {
        lastUVoffset += step;
        if (lastUVoffset >= 0.99f)
            lastUVoffset = 1, step = -step;
        else if (lastUVoffset <= 0.01f)
            lastUVoffset = 0, step = -step;
        lastUVsign = engine::sign(step);
    }
};

// The share of a chunk's points that are done.
struct ChunkProgress {
    float step, share = 0;

    explicit ChunkProgress(size_t points) : step(1 / (static_cast<float>(points) - 1)) {}
    void Advance() {
        share += step;
        if (share >= 0.99f) share = 1;
    }
};

// A row of texture coordinates at one height.
template <size_t N> std::array<Vector2, N> UvRow(const std::array<float, N>& us, float v) {
    std::array<Vector2, N> row;
    for (size_t i = 0; i < N; ++i) row[i] = {us[i], v};
    return row;
}

}
