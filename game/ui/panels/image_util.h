#pragma once

#include "game/engine.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Image;
class Sprite;
}

namespace game {

class AtlasMap;

// All sprites of the screens by name. They are read at the first look-up, or before, an atlas a frame. Of two
// with one name the later one counts.
class ImageUtil {
public:
    using Sprites = std::vector<std::shared_ptr<engine::Sprite>>;

    static inline bool HasLoaded = false;

    static void LoadAll();
    static Routine LoadAllAync();

    // None, with a warning, when there is no such sprite.
    static std::shared_ptr<engine::Sprite> GetSprite(const std::string& imageName);
    static void SetSprite(const Ref<engine::Image>& image, const std::string& spriteName);
    static bool HasImage(const std::string& imageName) { return GetSprite(imageName) != nullptr; }
    static Sprites GetSpritesAt(std::string_view folderName);    // of one atlas
    static Sprites GetSpriteWithPrefix(std::string_view prefix); // in order of their names
    static void AddSprite(const std::string& spriteName, std::shared_ptr<engine::Sprite> sprite);

private:
    static std::vector<AtlasMap*> findAtlases();
    static void index(AtlasMap& atlas);
    static void finish(double since);

    static inline std::vector<Ref<AtlasMap>> atlasMapCache;
    static inline std::map<std::string, std::shared_ptr<engine::Sprite>, std::less<>> imageCache;
};

}
