#pragma once

namespace engine {

class Material;
class RenderTexture;

// What all cameras without a target draw into, as large as the screen.
const RenderTexture& picture();

// Draws `source` over the current viewport through the material.
void drawThrough(const Material& material, const RenderTexture& source);

// Calls the overlay painters.
void drawOverlays();

void countDraw(int triangles);
void countVisible(int renderers);

}
