#pragma once

#include <string>
#include <vector>

namespace roadtool {

// Writes a file for each run that the road builder's template knows: what is to be made before it.
void writePreloadFiles();
// Lists the enemies of each sequence.
void countEnemies();
// Sequences "Template" or "Template:Child" as one, as text for a template.
std::string combine(const std::vector<std::string>& places);

}
