/*
 * Loads pictures by address, from the cache folder or else from the web, and hands them to whoever
 * waits. loadAsyncImage queues the asker and loadImg starts a routine, which ends in
 * onImgLoadComplete or in fail. Both empty the queues of that address, so the first routine to
 * finish serves all who wait.
 */
#include "game/core/helper/file_loader.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/texture.h"
#include "engine/ui/image.h"
#include "engine/web/web.h"

namespace game {

DESCRIBE(FileLoader, Component, FIELDS(path) METHODS(loadImg))

namespace {

// Names files that earlier versions left behind, so it stays as it is.
int32_t hashOf(const std::string& url) {
    // The units go to the two sums in turn, and each step is the sum times 33, xor the unit. For
    // "a" the first becomes 5381 * 33 ^ 97 = 177604 and the second stays 5381. The sums wrap
    // round, and the result can be negative.
    uint32_t sums[] = {5381, 5381};
    size_t i = 0;
    for (const char16_t unit : engine::toUtf16(url)) {
        if (unit == 0) break;
        uint32_t& sum = sums[i++ % 2];
        sum = ((sum << 5) + sum) ^ unit;
    }
    return static_cast<int32_t>(sums[0] + sums[1] * 1566083941u);
}

}

FileLoader& FileLoader::instance() {
    static Ref<FileLoader> loader;
    if (!loader) loader = &SceneObject::create("FileLoader").add<FileLoader>();
    return *loader;
}

void FileLoader::onWake() {
    object().surviveSceneChange();
    path = engine::files::persistentFolder() + "/ImageCache/";
    engine::files::makeFolder(path);
}

std::string FileLoader::fileOf(const std::string& url) const {
    return path + std::to_string(hashOf(url));
}

void FileLoader::loadAsyncImage(const std::string& url, Ref<engine::Image> image) {
    textureList[url].push_back(image);
    loadImg(url);
}
void FileLoader::loadAsyncImage(const std::string& url, const LoadImgCallback& callback) {
    methodList[url].push_back(callback);
    loadImg(url);
}

void FileLoader::loadImg(const std::string& url) {
    startRoutine(engine::files::exists(fileOf(url)) ? loadLocalImg(url) : downloadImg(url));
}

// The address is taken by value because the routine outlives the call that started it.
Routine FileLoader::downloadImg(std::string url) {
    const auto answer = engine::web::get(url);
    co_await engine::endOf(answer);
    const auto texture = answer->error.empty() ? engine::Texture::decode(answer->bytes) : nullptr;
    if (!texture) {
        fail(url, answer->error.empty() ? "it is no picture" : answer->error);
        co_return;
    }
    engine::files::write(fileOf(url), texture->toPng());
    onImgLoadComplete(texture, url);
}

Routine FileLoader::loadLocalImg(std::string url) {
    // Makes sure that nobody is answered before their own request has returned.
    co_await engine::nextFrame();
    const auto texture = engine::Texture::decode(engine::files::read(fileOf(url)).value_or(""));
    if (texture) {
        onImgLoadComplete(texture, url);
    } else {
        // With the file gone, the next request downloads the picture again.
        engine::files::remove(fileOf(url));
        fail(url, "its file is damaged");
    }
}

void FileLoader::onImgLoadComplete(const std::shared_ptr<engine::Texture>& texture, const std::string& url) {
    // The queues are taken out first, so a callback may ask for the same address again without
    // changing the list being walked.
    const auto images = textureList.extract(url);
    const auto callbacks = methodList.extract(url);
    if (images) {
        const auto sprite = std::make_shared<engine::Sprite>(texture, Vector2(0, 0));
        for (const Ref<engine::Image>& image : images.mapped())
            if (image) image->sprite = sprite;
    }
    if (callbacks)
        for (const LoadImgCallback& callback : callbacks.mapped()) callback(texture);
}

void FileLoader::fail(const std::string& url, const std::string& reason) {
    engine::logError("The picture " + url + " can't be loaded: " + reason);
    textureList.erase(url);
    methodList.erase(url);
}

}
