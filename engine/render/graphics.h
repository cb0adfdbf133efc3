#pragma once

#include <cstdint>
#include <memory>
#include <string>

struct SDL_Window;

// Where pictures go. Without graphics everything still works as data: nothing is drawn, but cameras see and
// objects hear of it.
namespace engine {

class Texture;

namespace graphics {

// With a window: prepareWindow, then SDL_CreateWindow with SDL_WINDOW_OPENGL, then open. False without a usable
// driver.
void prepareWindow();
bool open(SDL_Window* window);
// Without a window, by software: pictures only when asked for.
bool openOffscreen(int width = 720, int height = 1280);
bool isOpen();
void close();

// The window's drawable size in pixels, or that of the offscreen picture.
void resize(int width, int height);
// Shows the frame's picture in the window, letterboxed. Called once a frame, after frame::advance.
void present();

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
