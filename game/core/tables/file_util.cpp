/*
 * Finds configuration tables, pictures and packs by name, preferring a downloaded copy to the one
 * shipped with the game. For tables, load first swaps the name if a replacement is set, then tries
 * the download, and falls back to the built-in text when that is absent or damaged. Owners may
 * leave a callback while loading, and ReloadConfig runs it once a newer file is in place. Most
 * functions are static and work without the component, which only adds the replacements when it
 * wakes.
 */
#include "game/core/tables/file_util.h"

#include "game/core/log/log.h"

#include "engine/base/des.h"
#include "engine/base/files.h"
#include "engine/base/text.h"
#include "engine/render/texture.h"
#include "engine/resources/pack.h"
#include "engine/resources/resources.h"

#include <cstring>
#include <stdexcept>

namespace game {

namespace files = engine::files;

DESCRIBE(ReplaceCfgItem, void, FIELDS(oriFileName, replacedFileName, enable, channels))
DESCRIBE(FileUtil, engine::Component, FIELDS(replaceCfgNames) METHODS(ReloadConfig, getAsset))

namespace {

// The XML of a table that ships with the game; empty when there is none.
std::string builtInText(const std::string& name) {
    const auto resource = engine::resources::load<engine::TextFile>("data/" + name);
    if (!resource) return {};
    const std::string& bytes = resource->bytes;
    std::string text;
    if (LTool::isWrapped(bytes)) {
        Log::w(name + " 文件启用加密");
        if (const auto unwrapped = LTool::unwrap(bytes))
            text = *unwrapped;
        else
            Log::e(name + " 解析出错 : cut short");
    } else {
        Log::w(name + " 文件没有加密");
    }
    // An open table and one whose envelope can't be opened both leave text empty, so either ends
    // with the resource's own text.
    return text.empty() ? resource->text() : text;
}

// A picture that was stored as bare pixels, 4 by 4 of them.
std::shared_ptr<engine::Texture> readRawTexture(const std::string& path) {
    const std::optional<std::string> bytes = files::readPart(path, 0, 4 * 4 * sizeof(engine::Color32));
    if (!bytes) return nullptr;
    std::vector<engine::Color32> pixels(4 * 4);
    // A file that is too short is deleted, so the next request goes straight to the built-in
    // picture. It also guarantees that the copy below fills all 16 pixels.
    if (bytes->size() < pixels.size() * sizeof(engine::Color32)) {
        files::remove(path);
        return nullptr;
    }
    std::memcpy(pixels.data(), bytes->data(), bytes->size());
    auto texture = std::make_shared<engine::Texture>(4, 4);
    texture->setPixels(std::move(pixels));
    return texture;
}

}

void FileUtil::onWake() {
    object().surviveSceneChange();
    instance = this;
    for (const ReplaceCfgItem& item : replaceCfgNames) {
        if (item.oriFileName.empty() || item.replacedFileName.empty() || !item.enable) continue;
        // The first replacement of a table stays; a second one is logged and ignored.
        if (!replaceCfgMap.emplace(item.oriFileName, item.replacedFileName).second)
            engine::logError(engine::str("The table ", item.oriFileName, " is replaced twice"));
    }
}

std::string FileUtil::CheckReplaceFile(std::string_view oriFileName) {
    if (instance) {
        // Looks up one step only: with A to B and B to C, asking for A gives B.
        const auto found = instance->replaceCfgMap.find(oriFileName);
        if (found != instance->replaceCfgMap.end()) {
            Log::d(engine::str("replaceFile : ", oriFileName, " to ", found->second));
            return found->second;
        }
    }
    return std::string(oriFileName);
}

bool FileUtil::load(const engine::Type& type, void* result, std::string_view fileName,
                    const CallBack_Void_S& onUpdateCallback, bool isDefault) {
    const std::string name = CheckReplaceFile(fileName);
    // Kept under the replaced name: if A is read from B, ReloadConfig("B") reaches this callback
    // and ReloadConfig("A") doesn't. A later callback for the same name takes its place, while an
    // empty one leaves it alone.
    if (onUpdateCallback) updateCallbacks[name] = onUpdateCallback;

    const std::string downloaded = PathConfig::getFilePath(ConfigType::XML, name, true);
    bool wasDamaged = false;
    if (!isDefault && files::exists(downloaded)) {
        // False here means the download was read in full. The same false comes back when there was
        // no download, or no table at all, so it can't serve as a test of success.
        if (LTool::read(type, result, LTool::DecryptFile(downloaded), name)) return false;
        Log::d(name + " 更新配置文件损坏");
        // Deleting it keeps later loads from stumbling over the same file. The built-in table then
        // fills the result, and true tells the caller of the damage.
        files::remove(downloaded);
        wasDamaged = true;
    }
    if (const std::string text = builtInText(name); !text.empty())
        LTool::readGoodRows(type, result, text, name);
    else
        engine::logError(engine::str("There is no table ", name));
    return wasDamaged;
}

void FileUtil::ReloadConfig(const std::string& fileName) {
    if (const auto found = updateCallbacks.find(fileName); found != updateCallbacks.end()) {
        // Copied because the owner may load the table again with a callback, which would overwrite
        // this map entry while it is being run.
        const CallBack_Void_S callback = found->second;
        callback(fileName);
    }
}

bool FileUtil::HasCfg(std::string_view cfgName) {
    return files::exists(PathConfig::getFilePath(ConfigType::XML, cfgName, true)) ||
           engine::resources::load<engine::TextFile>(engine::str("data/", cfgName));
}

bool FileUtil::writeToFile(std::string_view data, const std::string& filePath) {
    return LTool::write(filePath, engine::cleanUtf8(data), true);
}

bool FileUtil::MoveFile(const std::string& scrPath, const std::string& destPath) {
    return files::move(scrPath, destPath);
}

void FileUtil::makesureFileExist(const std::string& path, bool isDir) {
    files::makeFolder(isDir ? path : files::folderOf(path));
}

std::string FileUtil::readText(const std::string& path) {
    const std::optional<std::string> bytes = files::read(path);
    // Throws for a missing file, so the developers' loaders throw as well, where load would log an
    // error.
    if (!bytes) throw std::runtime_error("There is no file " + path);
    return engine::cleanUtf8(*bytes);
}

void FileUtil::getImg(const std::string& fileName,
                      const OnLoadResResult<std::shared_ptr<engine::Texture>>& call) {
    std::shared_ptr<engine::Texture> texture =
        readRawTexture(PathConfig::getFilePath(ConfigType::IMAGE, fileName, true));
    if (!texture) texture = engine::resources::load<engine::Texture>(fileName);
    // Runs before getImg returns. The texture isn't tested first, so the callback must be ready
    // for null when neither source has the picture.
    call(texture, false);
}

// Takes its strings by value because the routine outlives the call that starts it. The first names
// the pack, the second the template inside it.
engine::Routine FileUtil::getAsset(std::string assetName, std::string fileName) {
    const auto opening =
        engine::Pack::openInBackground(PathConfig::getFilePath(ConfigType::PREFAB, assetName, true));
    co_await endOf(opening);
    if (opening->pack) opening->pack->loadTemplate(fileName);
}

std::string FileUtil::EncryptStr(std::string_view pToEncrypt, std::string_view sKey) {
    return engine::toBase64(engine::encryptDes(pToEncrypt, sKey, sKey).value_or(""));
}
std::string FileUtil::DecryptStr(std::string_view pToDecrypt, std::string_view sKey) {
    const auto coded = engine::fromBase64(pToDecrypt);
    // Reverses EncryptStr with the same key. Text that isn't Base64 is decrypted as an empty
    // string, and the result is cleaned as UTF-8, so this suits text rather than arbitrary bytes.
    return engine::cleanUtf8(engine::decryptDes(coded.value_or(""), sKey, sKey).value_or(""));
}

}
