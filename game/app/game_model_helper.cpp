/*
 * Keeps the model templates of item families and builds ready objects from them. Each helper
 * registers itself under its first item id in onWake, and Init later counts the family and starts
 * either LoadModels or, for Manually, the downloads. LoadModels fills m_dicModel one frame at a
 * time and then adds packs kept from earlier downloads. From then on loadModle clones a template
 * and fits it to the carrier or the wearer. The name table is shared by all families, and so is
 * the registry of helpers.
 */
#include "game/app/game_model_helper.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(ModelConfig, void, FIELDS(ItemID, modelName, cachePoorNumber, decription))
DESCRIBE_ENUM(GameModelHelper::TypeLoad, Intelligent, Manually)
DESCRIBE(GameModelHelper, Component,
         FIELDS(m_itemIDStart, m_loadType, carrierPathName, modelPath, defaultModelPath, assetBundleFileName,
                m_giftFileName)
             METHODS(HasModel, isAllLoaded, getCount, getModelPath, getModelFrontName, DownloadAsset, Init))

namespace {

engine::OrderedMap<ItemIDCustom, Ref<GameModelHelper>> m_dicHelper;
// Rows of "ModelAttr" by item id. Items without a row get their path from their place in the
// family.
engine::OrderedMap<int32_t, ModelConfig> m_dictModelName;

// An empty path means that the family has no such template, which is allowed, so nothing is loaded
// and no error arises.
Ref<SceneObject> templateAt(const std::string& path) {
    return path.empty() ? nullptr : engine::resources::loadTemplate(path);
}

// Null both for an id that was never entered and for one whose loading gave nothing, since
// LoadModels stores an entry in either case.
SceneObject* templateOf(const GameModelHelper::Templates& models, int32_t itemID) {
    const Ref<SceneObject>* model = models.find(itemID);
    return model ? model->get() : nullptr;
}

// At the parent's place and of its size.
void put(SceneObject& object, SceneObject& parent) {
    object.setParent(&parent, false);
    object.setLocalPosition({});
    object.setLocalRotation({});
    object.setLocalScale(Vector3::one());
}

}

// ---------------------------------------------------------------- all families

GameModelHelper* GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom id) {
    const Ref<GameModelHelper>* helper = m_dicHelper.find(id);
    if (helper && *helper) return *helper;
    engine::logError(engine::str(id));
    return nullptr;
}

const engine::OrderedMap<ItemIDCustom, Ref<GameModelHelper>>& GameModelHelper::getDictionary() {
    return m_dicHelper;
}

// Any helper may hold the gift, so the first one in the registry that has it supplies a fresh
// clone. Gift templates arrive with LoadModels; before that, and for Manually families, there is
// none.
SceneObject* GameModelHelper::loadModelGift() {
    for (const auto& [family, helper] : m_dicHelper)
        if (helper && helper->m_giftTemplate) return &engine::clone(*helper->m_giftTemplate);
    return nullptr;
}

void GameModelHelper::LoadConfig() {
    // Each family calls this from Init, but only the first call that finds the table empty reads
    // it. If two rows share an ItemID, the later one wins.
    if (!m_dictModelName.empty()) return;
    std::vector<ModelConfig> rows;
    FileUtil::loadConfig(c_pathName, rows, &GameModelHelper::OnCfg);
    for (const ModelConfig& row : rows) m_dictModelName[row.ItemID] = row;
}

void GameModelHelper::OnCfg(const std::string& cf) {
    if (cf != c_pathName) return;
    // The rows must go first, because LoadConfig returns at once while any are left.
    m_dictModelName.clear();
    LoadConfig();
}

const engine::OrderedMap<int32_t, ModelConfig>& GameModelHelper::getAllModelConfig() {
    return m_dictModelName;
}

// ---------------------------------------------------------------- one family

// The first of a family stays.
void GameModelHelper::onWake() {
    // The lookup creates an empty entry for a new family, and the reference lets the assignment
    // below fill it.
    Ref<GameModelHelper>& known = m_dicHelper[m_itemIDStart];
    if (known && known != this) return engine::destroy(&object());
    known = this;
    object().surviveSceneChange();
}

void GameModelHelper::onFirstFrame() {
    callLater("Init", 0.05f);
}

void GameModelHelper::onRemoved() {
    // A duplicate destroyed in onWake also ends up here. Comparing with this keeps it from erasing
    // the entry of the helper that stayed.
    if (const Ref<GameModelHelper>* known = m_dicHelper.find(m_itemIDStart); known && known->get() == this)
        m_dicHelper.erase(m_itemIDStart);
}

void GameModelHelper::Init() {
    LoadConfig();
    const int32_t first = static_cast<int32_t>(m_itemIDStart);
    const std::string& family = ItemManager::instance->GetItem(first)->tag;
    // The count comes from the tag, but ids are later formed as start plus 0 to m_count - 1. With
    // 3 items, start, start + 1 and start + 2 are visited, so a family's ids must follow one
    // another without gaps.
    m_count = static_cast<int32_t>(ItemManager::instance->getItemsByTag(family).size());
    TobrinLog::Log(engine::str("GameModelHelper------- ", m_itemIDStart, "------", m_count));
    if (m_loadType == TypeLoad::Manually) return DownloadAllAssetWithClear(true);
    // Should Init run again, the earlier loading stops first, so that two routines do not fill the
    // same dictionary.
    stopRoutines("LoadModels");
    startRoutine(LoadModels(), "LoadModels");
}

Routine GameModelHelper::LoadModels() {
    m_dicModel.clear();
    m_carrier = templateAt(carrierPathName);
    if (!m_giftTemplate) m_giftTemplate = templateAt(m_giftFileName);
    for (int32_t i = 0; i < m_count; ++i) {
        const int32_t itemID = static_cast<int32_t>(m_itemIDStart) + i;
        co_await engine::nextFrame(); // a model may be large
        m_dicModel[itemID] = templateAt(getModelPath(itemID));
        TobrinLog::Log(getModelPath(itemID));
        if (defaultModelPath.empty()) continue;
        m_dicModelDefault[itemID] = templateAt(getDefaultModelPath(itemID));
        TobrinLog::Log(getDefaultModelPath(itemID));
    }
    // Kept packs come last, because LoadKept skips items that already have a model and so only
    // fills the gaps.
    if (assetBundleFileName.empty()) co_return;
    Routine kept = LoadKept();
    co_await std::move(kept);
}

bool GameModelHelper::HasModel(int32_t itemID) const {
    return templateOf(m_dicModel, itemID);
}

// True for a count of 0, which is also the state before Init has run.
bool GameModelHelper::isAllLoaded() const {
    for (int32_t i = 0; i < m_count; ++i)
        if (!HasModel(static_cast<int32_t>(m_itemIDStart) + i)) return false;
    return true;
}

// Needs m_carrier to be loaded. The model is placed inside before the message goes out, so the
// receiver already finds it there. The carrier is returned, with the model as its child.
SceneObject& GameModelHelper::dress(SceneObject& model, const char* name, const char* message,
                                    int32_t index) {
    SceneObject& carrier = engine::clone(*m_carrier);
    model.setName(name);
    put(model, carrier);
    carrier.send(message, index);
    return carrier;
}

ModelInfoItem GameModelHelper::loadModle(int32_t itemID, bool isDefault) {
    const int32_t first = static_cast<int32_t>(m_itemIDStart);
    // Ids below the family's start are taken as places. If the family began at 1200, 3 would
    // become 1203, while 1203 would stay as it is.
    if (itemID < first) itemID += first;
    ModelInfoItem result;
    SceneObject* model = templateOf(m_dicModel, itemID);
    if (!model) return result;
    const std::string& tag = ItemManager::instance->GetItem(itemID)->tag;
    if (tag == "role") {
        result.modelObj = &dress(engine::clone(*model), "PlayerModel", "Init", itemID - first);
    } else if (tag == "pet") {
        // The index counts from the fixed Pet id, not from this helper's own start; mechs do the
        // same with theirs.
        result.modelObj =
            &dress(engine::clone(*model), "Pet", "Init", itemID - static_cast<int32_t>(ItemIDCustom::Pet));
    } else if (tag == "Mech") {
        result.modelObj =
            &dress(engine::clone(*model), "Mech", "init", itemID - static_cast<int32_t>(ItemIDCustom::Mech));
    } else if (tag == "equipment") {
        // Equipment comes back in defaultObj, as a wearer with the item on it, and modelObj stays
        // empty. Without isDefault, or without a wearer's template, the result is empty.
        SceneObject* body = isDefault ? templateOf(m_dicModelDefault, itemID) : nullptr;
        if (!body) return result;
        result.defaultObj = &engine::clone(*body);
        SceneObject& worn = engine::clone(*model);
        worn.setName("equipment");
        // The first child of the wearer that has a "root" carries the item; if none has, the item
        // hangs on the wearer itself.
        for (SceneObject* part : result.defaultObj->children())
            if (SceneObject* mount = part->child("root")) {
                put(worn, *mount);
                return result;
            }
        put(worn, *result.defaultObj);
    } else {
        SceneObject* plain = GameHelper::InstantiateObject(model);
        plain->setName("Model");
        result.modelObj = plain;
        // Here the carrier is optional: without one the bare model is the result.
        if (!m_carrier) return result;
        result.modelObj = GameHelper::InstantiateObject(m_carrier);
        plain->setParent(result.modelObj, false);
        plain->setLocalPosition({});
    }
    return result;
}

// Unlike loadModle, this takes only full item ids; a place in the family would find no template.
void GameModelHelper::DestroyObject(SceneObject* obj, int32_t itemID, bool isUse) {
    if (isUse)
        GameHelper::DestroyObject(obj, templateOf(m_dicModel, itemID));
    else
        engine::destroy(obj);
}

void GameModelHelper::initPoor(int32_t, bool isDefault, bool isUse) {
    const Templates models = m_dicModel;
    for (const auto& [itemID, model] : models) {
        if (!model) return;
        const ModelInfoItem made = loadModle(itemID, isDefault);
        const bool isWorn = isDefault || m_itemIDStart == ItemIDCustom::Equip_Start;
        const Ref<SceneObject> one = isWorn ? made.defaultObj : made.modelObj;
        if (!one) continue;
        one->setParent(GameHelper::getBufferTransform());
        DestroyObject(one, itemID, isUse);
    }
}

// ---------------------------------------------------------------- paths

std::string GameModelHelper::getModelPath(int32_t itemID) const {
    // Places count from 1, so the item at start + 2 has place 3. A table row overrides this: its
    // modelName fills {0} instead of the number.
    const int32_t place = itemID - static_cast<int32_t>(m_itemIDStart) + 1;
    const ModelConfig* row = m_dictModelName.find(itemID);
    return row ? engine::format(modelPath, row->modelName) : engine::format(modelPath, place);
}

std::string GameModelHelper::getDefaultModelPath(int32_t itemID) const {
    return engine::format(defaultModelPath, itemID - static_cast<int32_t>(m_itemIDStart) + 1);
}

std::string GameModelHelper::getAssetBundleFileName(int32_t itemID) const {
    const std::string address =
        engine::format(assetBundleFileName, itemID - static_cast<int32_t>(m_itemIDStart) + 1);
    const bool isOnTheWeb = address.empty() || engine::contains(address, "://");
    return isOnTheWeb ? address : "file://" + engine::files::contentFolder() + "/" + address;
}

std::string GameModelHelper::getModelFrontName(int32_t itemID) const {
    // "Drivers/Model/Driver_1" gives "Driver_1". TakeModel looks for this name inside a pack, so a
    // new modelName in the table must match the pack's content too.
    return engine::split(getModelPath(itemID), "/").back();
}

}
