#pragma once

namespace engine {

class RenderTexture;

// Draws what was seen into the picture, with a soft glow, a little contrast and darker corners.
void finishPicture(const RenderTexture& seen, const RenderTexture& picture);

}
