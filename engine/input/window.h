#pragma once

#include <string>

// The desktop window with its OpenGL ES 3 context. It feeds keys, mouse and touches to the input.
namespace engine::window {

enum class Kind { Desktop, Offscreen };

// False, with one line of log, when there is no display or no graphics.
bool open(const std::string& title, Kind kind);
bool isOpen();
// False while it is minimised: then nothing needs to be drawn.
bool isSeen();
// True once it has had the keyboard and lost it: the player is elsewhere.
bool isLeft();
void close();
// Reads what the player did. False when the window was closed.
bool pump();
void swap();

}
