/*
 * Names the three fields of PrefabLightData for the DESCRIBE macro.
 */
#include "game/scenes/prefab_light_data.h"

namespace game {

DESCRIBE(PrefabLightData, void, FIELDS(prefabName, lightmapIndex, lightmapScaleOffset))

}
