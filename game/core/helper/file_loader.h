#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class Texture;
}

namespace game {

// Pictures from the web, each downloaded once:
//     FileLoader::instance().loadAsyncImage(address, avatar);
// Who asks while a picture is on its way gets it together with the others. When it doesn't come nobody is
// called, and the next request tries again.
class FileLoader : public Component {
    DESCRIBED(FileLoader)
public:
    using LoadImgCallback = engine::Delegate<void(std::shared_ptr<engine::Texture> texture)>;

    std::string path;                                                   // the folder of what was downloaded
    std::map<std::string, std::vector<Ref<engine::Image>>> textureList; // who waits, by address
    std::map<std::string, std::vector<LoadImgCallback>> methodList;

    // Made at its first use, for the rest of the game.
    static FileLoader& instance();

    void loadAsyncImage(const std::string& url, Ref<engine::Image> image);
    void loadAsyncImage(const std::string& url, const LoadImgCallback& callback);
    void loadImg(const std::string& url);
    Routine downloadImg(std::string url);
    Routine loadLocalImg(std::string url);
    void onImgLoadComplete(const std::shared_ptr<engine::Texture>& texture, const std::string& url);

protected:
    void onWake() override;

private:
    std::string fileOf(const std::string& url) const;
    void fail(const std::string& url, const std::string& reason);
};

}
