/*
 * Fills a cache of sprites by name from the atlas templates in "UI/Atals" and answers look-ups
 * from it. LoadAll does the work at once and LoadAllAync spreads it over frames, both through
 * findAtlases, index and finish. GetSprite loads only when a name is missing, while the look-ups
 * by folder and by prefix call LoadAll first.
 */
#include "game/ui/panels/image_util.h"

#include "game/ui/panels/atlas_map.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"

namespace game {

std::vector<AtlasMap*> ImageUtil::findAtlases() {
    std::vector<AtlasMap*> result;
    for (SceneObject* object : engine::resources::loadTemplates("UI/Atals"))
        if (auto atlas = object->get<AtlasMap>()) result.push_back(atlas);
    if (result.empty()) engine::logWarning("在Images下面没有找到图片资源");
    return result;
}

// Where two atlases have a sprite of the same name, the one indexed later wins.
void ImageUtil::index(AtlasMap& atlas) {
    atlasMapCache.push_back(&atlas);
    if (AtlasMap::dontSerialized) {
        for (const AtlasItem& item : atlas.SpriteItems())
            imageCache[item.name] = engine::resources::load<engine::Sprite>(item.path);
    } else {
        for (const auto& sprite : atlas.Sprites())
            if (sprite) imageCache[sprite->name()] = sprite;
    }
}

void ImageUtil::finish(double since) {
    engine::logWarning(
        engine::str("加载图片资源，使用了 ", static_cast<float>(engine::frame::realtime() - since), "s"));
    HasLoaded = true;
}

void ImageUtil::LoadAll() {
    // AddSprite can fill the cache before a load, so a filled cache alone doesn't prove that the
    // atlases were read.
    if (HasLoaded && !imageCache.empty()) return;
    const double start = engine::frame::realtime();
    const std::vector<AtlasMap*> atlases = findAtlases();
    // Leaves HasLoaded unset, so a later call looks for atlases again.
    if (atlases.empty()) return;
    atlasMapCache.clear();
    for (AtlasMap* atlas : atlases) index(*atlas);
    finish(start);
}

Routine ImageUtil::LoadAllAync() {
    if (HasLoaded && !imageCache.empty()) co_return;
    const double start = engine::frame::realtime();
    const std::vector<AtlasMap*> atlases = findAtlases();
    co_await engine::nextFrame();
    if (atlases.empty()) co_return;
    atlasMapCache.clear();
    // One atlas a frame. HasLoaded is set only after the last, so a GetSprite that misses in
    // between still runs the whole of LoadAll.
    for (AtlasMap* atlas : atlases) {
        index(*atlas);
        co_await engine::nextFrame();
    }
    finish(start);
}

std::shared_ptr<engine::Sprite> ImageUtil::GetSprite(const std::string& imageName) {
    auto found = imageCache.find(imageName);
    if (found == imageCache.end()) {
        // Returns at once after a finished load, so a name that doesn't exist costs only a second
        // search.
        LoadAll();
        found = imageCache.find(imageName);
    }
    if (found != imageCache.end()) return found->second;
    engine::logWarning("在Images文件夹下面没有找到:" + imageName +
                       "的图片资源,尝试更新图片资源或者检查是否资源丢失");
    return nullptr;
}

// The image has to be valid. A name that isn't found leaves it without a sprite.
void ImageUtil::SetSprite(const Ref<engine::Image>& image, const std::string& spriteName) {
    image->sprite = GetSprite(spriteName);
}

ImageUtil::Sprites ImageUtil::GetSpritesAt(std::string_view folderName) {
    LoadAll();
    // The cache of atlases holds Refs, so each is checked before use.
    for (const Ref<AtlasMap>& atlas : atlasMapCache)
        if (atlas && atlas->mAtalsName == folderName) return atlas->Sprites();
    return {};
}

ImageUtil::Sprites ImageUtil::GetSpriteWithPrefix(std::string_view prefix) {
    LoadAll();
    Sprites result;
    // The map is sorted, so names with the same prefix stand together: for "ui_" the loop starts
    // at the first name not below "ui_" and stops at the first that doesn't begin with it.
    for (auto i = imageCache.lower_bound(prefix); i != imageCache.end() && i->first.starts_with(prefix); ++i)
        result.push_back(i->second);
    return result;
}

void ImageUtil::AddSprite(const std::string& spriteName, std::shared_ptr<engine::Sprite> sprite) {
    // Replaces a sprite of the same name; a load that comes later can replace this one in turn.
    imageCache[spriteName] = std::move(sprite);
}

}
