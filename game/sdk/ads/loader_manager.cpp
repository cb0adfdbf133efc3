#include "game/sdk/ads/loader_manager.h"

#include "game/sdk/ads/loader.h"

namespace game {

ILoader& LoaderManager::mLoader() {
    static Loader_ECPM loader;
    return loader;
}

}
