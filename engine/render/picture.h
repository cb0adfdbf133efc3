#pragma once

#include <memory>

namespace engine {

class Material;
class RenderTexture;

// What all cameras without a target draw into, as large as the screen.
const RenderTexture& picture();

// Makes the picture anew if it has another size.
const RenderTexture& sized(std::unique_ptr<RenderTexture>& picture, int width, int height);

// What was drawn into the one shows in the texture of the other, which is as large.
void copyPicture(const RenderTexture& from, const RenderTexture& into);

// Draws `source` over the current viewport through the material.
void drawThrough(const Material& material, const RenderTexture& source);

// Calls the overlay painters.
void drawOverlays();

// Draws each look in the scene once, those of hidden things too, into a single pixel.
void drawEachLookOnce();

void countDraw(int triangles);
void countVisible(int renderers);

}
