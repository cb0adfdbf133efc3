/*
 * Gives out an atlas's sprites and finds one by name, searching the list from the front.
 */
#include "game/ui/panels/atlas_map.h"

#include "engine/base/describe.h"
#include "engine/render/texture.h"

namespace game {

DESCRIBE(AtlasItem, void, FIELDS(name, path))
DESCRIBE(AtlasMap, Component, FIELDS(mAtalsName, spriteList, paths, folder))

const AtlasMap::SpriteList& AtlasMap::Sprites() {
    // The folder's sprites join the list at the first call; dropping the folder afterwards keeps
    // later calls from adding them again.
    if (folder)
        for (const auto& [name, sprite] : folder->sprites) spriteList.push_back(sprite);
    folder = nullptr;
    return spriteList;
}

std::shared_ptr<engine::Sprite> AtlasMap::GetSpriteByName(std::string_view name) {
    for (const auto& sprite : Sprites())
        if (sprite && sprite->name() == name) return sprite;
    return nullptr;
}

}
