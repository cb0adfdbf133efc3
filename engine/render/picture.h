#pragma once

#include "engine/render/gl.h"

#include <memory>

namespace engine {

class Camera;
class Material;
class RenderTexture;

// The picture that all cameras without a target draw into. With several samples a pixel it must be copied
// before it can be read.
struct Picture {
    static void prepare(); // as large as the screen
    static void clear();
    static GLuint frameBuffer();
    // A copy of the current frame buffer of this size, as a texture.
    static const RenderTexture& copy(GLuint frameBuffer, int width, int height);
};

// Draws `source` over the current viewport through the material.
void drawThrough(const Material& material, const RenderTexture& source);

// Calls the overlay painters.
void drawOverlays();

void countDraw(int triangles);
void countVisible(int renderers);

}
