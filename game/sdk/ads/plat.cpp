#include "game/sdk/ads/plat.h"

#include "engine/device/device.h"

namespace game {

IPlat& PlatManager::CurrentPlat() {
    static const std::unique_ptr<IPlat> plat =
        engine::device().editor ? std::unique_ptr<IPlat>(new PlatEmpty) : std::unique_ptr<IPlat>(new PlatGP);
    return *plat;
}

}
