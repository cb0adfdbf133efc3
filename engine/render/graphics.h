#pragma once

#include <cstdint>
#include <memory>
#include <string>

// Where pictures go. Without graphics everything still works as data: nothing is drawn, but cameras see and
// objects hear of it.
namespace engine {

class Texture;

namespace graphics {

// Draws into the window from now on, in every frame. False when none is open.
bool open();
// Pictures only when asked for, by software.
bool openOffscreen(int width = 720, int height = 1280);
bool isOpen();
// Before the window closes.
void close();

// The size of the window or of the offscreen picture, in pixels.
void resize(int width, int height);
// Puts the frame's picture into the window, letterboxed, for window::swap to show.
void present();

// Parts of the full look that the option "look" names: "full", "plain", "shadows" or "finish". Without it a
// graphics card draws the full look and a processor the plain one.
bool hasShadows();
bool hasFinish();

// Gets the looks of all things in the scene ready, of hidden ones too: else the frame that first shows one
// waits for it. Belongs behind a loading picture.
void prepare();
// Draws all cameras as they stand now. With a window each frame does so by itself.
void draw();
// The picture last drawn.
std::shared_ptr<Texture> readPixels();
// What a player would see now, as PNG; opens offscreen graphics if need be.
bool savePicture(const std::string& file);

// Of the last frame.
struct Counts {
    int drawCalls = 0, triangles = 0, visible = 0;
};
const Counts& counts();

}

}
