#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Atlas;
class Sprite;
}

namespace game {

struct AtlasItem {
    DESCRIBED(AtlasItem)
    std::string name, path;
};

// A set of sprites that screens find by name. Its template lies in "UI/Atals".
class AtlasMap : public Component {
    DESCRIBED(AtlasMap)
public:
    using SpriteList = std::vector<std::shared_ptr<engine::Sprite>>;

    static inline bool dontSerialized = false; // takes sprites from `paths`

    std::string mAtalsName;
    SpriteList spriteList;
    std::vector<AtlasItem> paths;
    std::shared_ptr<engine::Atlas> folder; // all of its sprites belong to the list as well

    void SetName(const std::string& atlasName) { mAtalsName = atlasName; }
    std::shared_ptr<engine::Sprite> GetSpriteByName(std::string_view name);
    void AddSprite(std::shared_ptr<engine::Sprite> sp) { spriteList.push_back(std::move(sp)); }
    void AddSprite(const std::string& name, const std::string& spPath) { paths.push_back({name, spPath}); }
    const SpriteList& Sprites();
    const std::vector<AtlasItem>& SpriteItems() const { return paths; }
};

}
