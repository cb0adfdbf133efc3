#pragma once

#include <string>

namespace engine {

struct Class;

// A first template for a screen, made from the description of its component: the common theme, an element for
// every field that wants one, a button for every operation without parameter, all of it bound. What found no
// element stands in a comment at the top. People go on from there.
std::string layOutPanel(const Class& panel);

}
