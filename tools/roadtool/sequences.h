#pragma once

#include <string>
#include <vector>

namespace game {
class MapRandom;
}

namespace roadtool {

// Writes a file for each run that the road builder's template knows: what is to be made before it.
void writePreloadFiles();
// As an element of a template.
std::string writeSequence(game::MapRandom& sequence, const std::string& indent);
// Lists the enemies of each sequence.
void countEnemies();
// Sequences "Template" or "Template:Child" as one, as text for a template.
std::string combine(const std::vector<std::string>& places);

}
