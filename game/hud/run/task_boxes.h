#pragma once

namespace game {

// The quest and the way left, which would hang before what he fights or slashes.
void showTaskBoxes(bool isShown);

}
