#pragma once

#include "game/core/tables/l_tool.h"
#include "game/core/tables/path_config.h"
#include "game/core/values/callbacks.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/component.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Texture;
}

namespace game {

// Reads another table wherever the first is asked for.
struct ReplaceCfgItem {
    DESCRIBED(ReplaceCfgItem)
    std::string oriFileName, replacedFileName;
    bool enable = true;
    std::vector<std::string> channels;
};

// Configuration tables by name. Each ships as "data/<name>"; a newer copy may have been downloaded.
class FileUtil : public engine::Component {
    DESCRIBED(FileUtil)
public:
    template <class T> using OnLoadResResult = engine::Delegate<void(const T& ret, bool isNewVerResDirty)>;

    static inline engine::Ref<FileUtil> instance;
    std::vector<ReplaceCfgItem> replaceCfgNames;

    // Fills a record or a list of records, which stays as it was when there is no such table. The callback
    // hears of every update from now on. True when a damaged download had to be deleted.
    template <class T>
    static bool loadConfig(std::string_view fileName, T& result, const CallBack_Void_S& onUpdateCallback = {},
                           bool isDefault = false) {
        return load(engine::typeOf<T>(), &result, fileName, onUpdateCallback, isDefault);
    }
    // Tells the table's owner that there is a newer one.
    static void ReloadConfig(const std::string& fileName);
    static bool HasCfg(std::string_view cfgName);
    static std::string CheckReplaceFile(std::string_view oriFileName);
    static std::string GetRootDir() { return PathConfig::getDirPath(ConfigType::XML); }

    template <class T> static bool parseToConfig(std::string_view content, T& result) {
        return LTool::OpenSerializedInfoByContent(content, result);
    }
    template <class T> static bool writeConfigToFile(std::string_view fileName, const T& info, bool encrypt) {
        return writeConfigToPath(PathConfig::getFilePath(ConfigType::XML, fileName, true), info, encrypt);
    }
    template <class T>
    static bool writeConfigToPath(const std::string& filePath, const T& info, bool encrypt) {
        engine::logInfo("Write config to File : " + filePath);
        return LTool::SerializeInfo(info, filePath, encrypt);
    }
    template <class T>
    static bool writeConfigToTmpFile(std::string_view fileName, const T& info, bool encrypt) {
        const std::string path = PathConfig::getTmpFilePath(ConfigType::XML, fileName);
        engine::logInfo("Write config to temp File : " + path);
        return LTool::SerializeInfo(info, path, encrypt);
    }

    // In the envelope.
    static bool writeToFile(std::string_view data, const std::string& filePath);
    static bool MoveFile(const std::string& scrPath, const std::string& destPath);
    // Makes the folder only: the path itself, or the one that the file lies in.
    static void makesureFileExist(const std::string& path, bool isDir);

    // For developers: tables that lie open beside the built-in ones.
    template <class T> static bool getPackageResource(std::string_view fileName, T& result) {
        return getResourceAtPath(engine::str(PathConfig::PATH_DIR_LOCAL(), "/Resources/", fileName, ".xml"),
                                 result);
    }
    template <class T> static bool getResourceAtPath(const std::string& path, T& result) {
        return LTool::OpenSerializedInfoByContent(readText(path), result);
    }

    static void getImg(const std::string& fileName,
                       const OnLoadResResult<std::shared_ptr<engine::Texture>>& call);
    engine::Routine getAsset(std::string assetName, std::string fileName);

    // DES with the key as start vector, and Base64. Empty when the key hasn't 8 bytes.
    static std::string EncryptStr(std::string_view pToEncrypt, std::string_view sKey);
    static std::string DecryptStr(std::string_view pToDecrypt, std::string_view sKey);

protected:
    void onWake() override;

private:
    static bool load(const engine::Type& type, void* result, std::string_view fileName,
                     const CallBack_Void_S& onUpdateCallback, bool isDefault);
    static std::string readText(const std::string& path);

    std::map<std::string, std::string, std::less<>> replaceCfgMap;
    static inline std::map<std::string, CallBack_Void_S> updateCallbacks;
};

}
