#pragma once

namespace engine {

class RenderTexture;

// Soft glow, a little contrast and darker corners over what was drawn into the picture so far.
void finishPicture(const RenderTexture& picture);

}
