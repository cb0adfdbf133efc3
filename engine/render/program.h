#pragma once

#include "engine/render/gl.h"

#include <vector>

namespace engine {

class Material;
class Shader;
class Texture;

// A compiled variant of a shader.
struct Program {
    enum Variant : uint32_t { Skinned = 1, Textured = 2, Foggy = 4, Shaded = 8 };
    uint32_t variant = 0;
    GLuint name = 0; // 0: it doesn't compile
    std::vector<GLint> values, textureScales;
    uint64_t applied = 0; // version of the material whose values it has
};

inline constexpr GLuint frameBlock = 0; // binding of the values of a camera pass
// Texture units: the bones' matrices, and what the sun sees.
inline constexpr GLint bonesUnit = 7, shadeUnit = 6;

Program& programOf(const Shader& shader, uint32_t variant);
// Makes shader and values current, maybe with another main texture. False when it can't be drawn.
bool useMaterial(const Material& material, const Shader& shader, uint32_t variant,
                 const Texture* mainTexture = nullptr);

}
