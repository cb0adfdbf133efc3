#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

#include <memory>
#include <optional>
#include <string>

namespace engine {
class Pack;
}

namespace game {

// Numbered as the store does.
enum class AppBundleDownloadStatus : int32_t {
    UNKNOWN,
    PENDING,
    DOWNLOADING, // with the percentage
    TRANSFERRING,
    COMPLETED,
    FAILED,
    CANCELED,
    WAITING_FOR_WIFI,
    NOT_INSTALLED,
};
ENUM_NAMES(AppBundleDownloadStatus)

// Where a pack lies: in a file, from an offset on.
struct AssetLocation {
    std::string path;
    int32_t crc = 0; // none
    int64_t offset = 0, size = 0;
};

// The store's packs, as the phone knows them. AppBundleAgent is for everybody else.
class AppBundleUtils {
public:
    using Listener = engine::Delegate<void(AppBundleDownloadStatus status, int32_t value)>;
    using OnOpened = engine::Delegate<void(std::shared_ptr<engine::Pack> bundle, const std::string& message)>;
    static constexpr char JAVA[] = "com.vodur.id.sdks.aab.AabResControler";

    static void initEngine();
    // Hears of all packs, after the pack's own listener. There is one of each.
    static void addGlobalListener(const Listener& listener);
    static void rmGlobalListener();
    static void rmListener(const std::string& packName);

    static void downloadAssets(const std::string& packName, const Listener& listener);
    static void cancelDownload(const std::string& packName);
    static void removeInstalledAssets(const std::string& packName);
    // None unless the pack is on the device, whole.
    static std::optional<AssetLocation> getAssetsPath(const std::string& packName,
                                                      const std::string& assetPath);
    static std::shared_ptr<engine::Pack> LoadAssetBundle(const std::string& packName,
                                                         const std::string& assetPath);
    // Without a pack on the device nobody is called.
    static void LoadAssetBundleAsyn(const std::string& packName, const std::string& assetPath,
                                    const OnOpened& callback);
    static Routine LoadAssetBundle(std::string packName, std::string assetPath, OnOpened callback);
};

}
