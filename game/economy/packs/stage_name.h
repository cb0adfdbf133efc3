#pragma once

#include <string>

namespace game {

class Item;

// Heroes, weapons and pets have a name for each stage; this is the one that the player knows.
bool hasStages(const Item& item);
std::string stageName(const Item& item);

}
