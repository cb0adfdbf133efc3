/*
 * Gives callers typed assets out of packs, fetching a pack first when it is missing. The templates
 * are a thin layer: WithAssets wraps the caller's callback into one that takes a bare pack, so
 * that opening, downloading and waiting need no type and stay out of the header. On the way back
 * AllOf turns the pack into a list of the wanted kind. The loadings that may download run as
 * routines on the caller's behaviour and stop with its routines; the local ones never start a
 * download.
 */
#pragma once

#include "game/app/packs/app_bundle_utils.h"
#include "game/core/values/callbacks.h"

#include "engine/resources/pack.h"

#include <type_traits>
#include <utility>
#include <vector>

namespace game {

// Content that a world build gets from its store when it's needed: "build" holds what stands beside the road,
// "player2" to "player6" the heroes after the first. Everywhere else all of it is there.
//     AppBundleAgent::LoadAssetBundle<SceneObject>(this, "build", "build", true, true, {this, &X::Use}, {});
class AppBundleAgent {
public:
    // Templates, or resources of any kind.
    template <class T>
    using Assets = std::conditional_t<std::is_same_v<T, SceneObject>, std::vector<Ref<SceneObject>>,
                                      std::vector<std::shared_ptr<T>>>;
    // Receives the whole content of one pack, or an empty list when the pack was only made sure
    // of.
    template <class T> using OnAssets = engine::Delegate<void(const Assets<T>& assets)>;
    template <class T>
    using OnPackAssets = engine::Delegate<void(const std::string& packName, const Assets<T>& assets)>;

    // The packs that the store may have to deliver, by the names used in the size table.
    static const std::vector<std::string> packageName;

    // The listener is only registered in a world build; elsewhere this just reads the sizes.
    static void InitAppBundle(const AppBundleUtils::Listener& listener = {});
    static void InitAssetBundleSize();

    // --- what is there. Callers name the pack as asset path too.
    static bool HasAssetInLocal(const std::string& packName, const std::string& assetPath);
    // Empty outside a world build as well as when the store knows no place for the asset, so an
    // empty path alone doesn't mean that the content is missing.
    static std::string GetAssetPath(const std::string& packName, const std::string& assetPath);
    // What is still to be downloaded, of all packs or of these: "12.30MB".
    static std::string GetAssetSize(bool isAll, const std::vector<std::string>& nameList = {});
    static std::string GetSizeFormat(int32_t size);

    // --- loads packs, and downloads those that are missing. Without autoLoad they are only made sure of, and
    // come without assets. Where all content is built in nothing happens.
    template <class T>
    static engine::RoutineHandle LoadAssetBundle(Component* behaviour, const std::string& packName,
                                                 const std::string& assetPath, bool showUITip, bool autoLoad,
                                                 const OnAssets<T>& successCallback,
                                                 const CallBack_Void& failCallback);
    // Takes the packs in order and needs a path for each name. Each pack is handed over on its
    // own, so those before a failed download have already arrived when failCallback is called.
    template <class T>
    static engine::RoutineHandle
    LoadAssetBundles(Component* behaviour, const std::vector<std::string>& packNames,
                     const std::vector<std::string>& assetPaths, bool showUITip, bool autoLoad,
                     const OnPackAssets<T>& successCallback, const CallBack_Void& failCallback);
    // False when the pack isn't there.
    template <class T>
    static bool LoadAssetBundleLocal(const std::string& packName, const std::string& assetPath, bool autoLoad,
                                     const OnPackAssets<T>& successCallback, const CallBack_Void& callback);
    // Gives the pack at once, or null when it isn't on the device or this isn't a world build.
    // Starts no download.
    static std::shared_ptr<engine::Pack> LoadAssetBundle(const std::string& packName,
                                                         const std::string& assetPath);
    // Outside a world build the callback isn't called at all, so nobody should wait for it there.
    static void LoadAssetBundleAsyn(const std::string& packName, const std::string& assetPath,
                                    const AppBundleUtils::OnOpened& callback);
    template <class T>
    static std::shared_ptr<T> GetLocalResource(const std::string& packName, const std::string& assetPath,
                                               const std::string& resourceName);
    // By its path in the game's own content, or else from the pack that may hold it.
    template <class T>
    static std::shared_ptr<T> GetResource(const std::string& packName, const std::string& path);

    // --- downloads
    static void DownloadAssets(const std::string& packName, bool showUITip, float startProgress,
                               float endProgress, const CallBack_Void& callback);
    // Stops all routines of the behaviour, not just the loading; with null they go on running.
    static void CancelDownload(Component* behaviour, const std::string& packName);
    static void RemoveUnusedAsset(const std::string& packName);
    static void RemoveDownloadListener(const std::string& packName);
    static void RemoveAllDownloadListeners();

    // --- what the player sees of them
    static void ShowDownloadTip(Component* behaviour, int32_t totalSize);
    static void StartDownloadPack(const std::string& packName);
    static void HideDownloadTip();
    static void UpdateDownloadProgress(float value);
    static void ShowDownloadErrorTip(const std::string& message);
    static void LogError(const std::string& message);

private:
    // The pack, or none when nothing was to be loaded from it.
    using OnPack = engine::Delegate<void(const std::string& packName, std::shared_ptr<engine::Pack> pack)>;

    static int32_t SizeOf(const std::string& packName);
    static bool IsBuiltIn(const std::string& packName);
    // False means that the pack isn't there and that no callback was called. After true, either
    // successCallback and then callback are called, or failCallback alone, possibly before Open
    // returns.
    static bool Open(const std::string& packName, const std::string& assetPath, bool autoLoad,
                     const OnPack& successCallback, const CallBack_Void& callback,
                     const CallBack_Void& failCallback);
    // Takes its arguments by value, because the routine lives on over many frames, when references
    // to the caller's arguments would have ended.
    static Routine WaitLoadAssetBundle(Ref<Component> behaviour, std::string packName, std::string assetPath,
                                       bool showUITip, bool autoLoad, OnPack successCallback,
                                       CallBack_Void failCallback);
    static Routine WaitLoadassetBundles(Ref<Component> behaviour, std::vector<std::string> packNames,
                                        std::vector<std::string> assetPaths, bool showUITip, bool autoLoad,
                                        OnPack successCallback, CallBack_Void failCallback);
    template <class T> static Assets<T> AllOf(const std::shared_ptr<engine::Pack>& pack);
    // The returned callback holds its own copy of the caller's, as a pack may open long after the
    // request.
    template <class T> static OnPack WithAssets(const OnPackAssets<T>& callback);
};

// ---------------------------------------------------------------- for any kind of asset

template <class T>
AppBundleAgent::Assets<T> AppBundleAgent::AllOf(const std::shared_ptr<engine::Pack>& pack) {
    // No pack is a normal case: Open passes null when autoLoad is off or the content has no file
    // of its own.
    if (!pack) return {};
    // Decided at compile time: templates come as plain pointers and are put into Refs one by one,
    // other kinds already come as shared pointers.
    if constexpr (std::is_same_v<T, SceneObject>) {
        const std::vector<SceneObject*> templates = pack->loadTemplates();
        return {templates.begin(), templates.end()};
    } else {
        return pack->loadAll<T>();
    }
}

template <class T> AppBundleAgent::OnPack AppBundleAgent::WithAssets(const OnPackAssets<T>& callback) {
    return [callback](const std::string& packName, const std::shared_ptr<engine::Pack>& pack) {
        // With an empty callback the assets aren't even read from the pack.
        if (callback) callback(packName, AllOf<T>(pack));
    };
}

template <class T>
engine::RoutineHandle AppBundleAgent::LoadAssetBundle(Component* behaviour, const std::string& packName,
                                                      const std::string& assetPath, bool showUITip,
                                                      bool autoLoad, const OnAssets<T>& successCallback,
                                                      const CallBack_Void& failCallback) {
    // Drops the pack name, which a caller asking for a single pack already knows, so both ways of
    // loading share WithAssets.
    const OnPackAssets<T> success = [successCallback](const std::string&, const Assets<T>& assets) {
        successCallback(assets);
    };
    // The behaviour must not be null, as the routine is started on it. Stopping its routines ends
    // the waiting, yet a request already made can still call back.
    return behaviour->startRoutine(WaitLoadAssetBundle(behaviour, packName, assetPath, showUITip, autoLoad,
                                                       WithAssets<T>(success), failCallback));
}

template <class T>
engine::RoutineHandle
AppBundleAgent::LoadAssetBundles(Component* behaviour, const std::vector<std::string>& packNames,
                                 const std::vector<std::string>& assetPaths, bool showUITip, bool autoLoad,
                                 const OnPackAssets<T>& successCallback, const CallBack_Void& failCallback) {
    return behaviour->startRoutine(WaitLoadassetBundles(behaviour, packNames, assetPaths, showUITip, autoLoad,
                                                        WithAssets<T>(successCallback), failCallback));
}

template <class T>
bool AppBundleAgent::LoadAssetBundleLocal(const std::string& packName, const std::string& assetPath,
                                          bool autoLoad, const OnPackAssets<T>& successCallback,
                                          const CallBack_Void& callback) {
    // The same callback serves success and failure, so it only tells that opening is over;
    // successCallback comes before it only when that went well. When false is returned neither is
    // called.
    return Open(packName, assetPath, autoLoad, WithAssets<T>(successCallback), callback, callback);
}

template <class T>
std::shared_ptr<T> AppBundleAgent::GetLocalResource(const std::string& packName, const std::string& assetPath,
                                                    const std::string& resourceName) {
    // Opens the pack by itself, without asking for a download, so a missing pack gives null just
    // like a missing resource.
    const std::shared_ptr<engine::Pack> pack = LoadAssetBundle(packName, assetPath);
    return pack ? pack->load<T>(resourceName) : nullptr;
}

template <class T>
std::shared_ptr<T> AppBundleAgent::GetResource(const std::string& packName, const std::string& path) {
    // A built-in resource that isn't found under its path doesn't end the search; the pack is
    // asked next.
    if (IsBuiltIn(packName))
        if (const auto resource = engine::resources::load<T>(path)) return resource;
    // Packs know resources by bare name: "a/b/hero" is looked up as "hero". Without a slash rfind
    // gives npos, and adding 1 wraps it to 0, so the whole path is used.
    return GetLocalResource<T>(packName, packName, path.substr(path.rfind('/') + 1));
}

}
