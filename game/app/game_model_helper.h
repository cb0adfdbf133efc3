#pragma once

#include "game/core/types.h"
#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include "engine/base/ordered_map.h"

namespace engine::web {
struct PackRequest;
}

namespace game {

// Another name for an item's model: a row of the table "ModelAttr".
struct ModelConfig {
    DESCRIBED(ModelConfig)
    int32_t ItemID = 1200;
    std::string modelName = "Drivers/Model/Driver_1";
    int32_t cachePoorNumber = 1;
    std::string decription;
};

struct ModelInfoItem {
    Ref<SceneObject> modelObj, defaultObj; // the second is a weapon's or backpack's usual wearer
};

// Models of one family of items: heroes, pets, mechs … Gives them out dressed in the family's carrier, which
// is told what it carries.
class GameModelHelper : public Component {
    DESCRIBED(GameModelHelper)
public:
    enum class TypeLoad : int32_t { Intelligent, Manually }; // keeps all, or only makes sure they are there
    using Templates = engine::OrderedMap<int32_t, Ref<SceneObject>>;
    static constexpr char c_pathName[] = "ModelAttr";

    // First item of the family. Paths hold {0} for the place in it, from 1.
    ItemIDCustom m_itemIDStart = ItemIDCustom::None;
    TypeLoad m_loadType = TypeLoad::Intelligent;
    std::string carrierPathName, modelPath, defaultModelPath, m_giftFileName;
    std::string assetBundleFileName; // an address on the web, or a file of the content folder

    static GameModelHelper* getGameModelHelperByItemIDStart(ItemIDCustom id);
    static const engine::OrderedMap<ItemIDCustom, Ref<GameModelHelper>>& getDictionary();
    static SceneObject* loadModelGift();
    // Who hears of each downloaded model.
    static void addListener(const CallBack_Void_I& callback);
    static void removeListener(const CallBack_Void_I& callback);
    static void LoadConfig();
    static void OnCfg(const std::string& cf);
    static const engine::OrderedMap<int32_t, ModelConfig>& getAllModelConfig();

    // By item or by place in the family, from 0. Empty when there is no such model.
    ModelInfoItem loadModle(int32_t itemID, bool isDefault = false);
    void DestroyObject(SceneObject* obj, int32_t itemID, bool isUse);
    bool HasModel(int32_t itemID) const;
    bool isAllLoaded() const;
    void initPoor(int32_t numberPush, bool isDefault, bool isUse);

    void DownloadAsset(int32_t itemID);
    void DownloadAllAssetWithClear(bool isClear);
    void CancelDownLoadAsset();
    float ProgressWWW() const;
    int32_t getVersionByItemID(int32_t itemID) const;
    void addVersionByItemID(int32_t itemID);

    std::string getModelPath(int32_t itemID) const;
    std::string getDefaultModelPath(int32_t itemID) const;
    std::string getAssetBundleFileName(int32_t itemID) const;
    std::string getModelFrontName(int32_t itemID) const; // the last part of its path
    int32_t getCount() const { return m_count; }
    ItemIDCustom getItemIDStart() const { return m_itemIDStart; }
    int32_t getLoadCount() const { return m_loadCount; }
    const std::string& getCarrierPath() const { return carrierPathName; }
    const std::string& getGiftFileName() const { return m_giftFileName; }
    const Templates& getAllModel() const { return m_dicModel; }

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onRemoved() override;

private:
    void Init();
    Routine LoadModels();
    Routine LoadKept(); // what was downloaded before
    Routine Download(int32_t itemID);
    Routine DownloadAll(bool isClear);
    bool TakeModel(int32_t itemID, std::string& error);
    SceneObject& dress(SceneObject& model, const char* name, const char* message, int32_t index);

    int32_t m_count = 0, m_loadCount = 0;
    Templates m_dicModel, m_dicModelDefault;
    Ref<SceneObject> m_carrier, m_giftTemplate;
    std::shared_ptr<engine::web::PackRequest> m_assetFromWWW; // the latest
};
ENUM_NAMES(GameModelHelper::TypeLoad)

}
