#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include "engine/base/ordered_map.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace game {

class Item;

// A kind of fish: a row of the table "FishAttr", with its price at the market and what the player has of it.
class FishConfig {
    DESCRIBED(FishConfig)
public:
    int32_t itemID = 1200, fishID = 0;
    float lengthMin = 40, lengthMax = 50, weightMin = 40, weightMax = 50;
    std::string coinNumberShow, coinNumber; // one for each level of the ship
    int32_t priceMin = 0, priceMax = 0;     // below priceMax
    int32_t Quality = 0;                    // stars
    std::string probabilityWithShipLevel;   // of a catch; 1 is always

    std::shared_ptr<Item> Iitem() const;
    void init() {}

    // --- saved
    int32_t getCurrentPrice() const;
    void setCurrentPrice(int32_t price);
    int32_t getPreviousPrice() const;
    void setPreviousPrice(int32_t price);
    float weight() const;
    void setWeight(float value);

    // Levels begin at 1; beyond the list its last entry counts.
    int32_t getCoinNumberShowByLevel(int32_t level) const;
    int32_t getCoinNumberByLevel(int32_t level) const;
    float getProbalityByShipLevel(int32_t level) const;

private:
    mutable std::shared_ptr<Item> item_;
};

// One that was caught.
class FishData {
    DESCRIBED(FishData)
public:
    int32_t itemID = 0;
    float weight = 0, length = 0;

    void init(int32_t id);
    std::shared_ptr<FishConfig> FfishConfig() const;

private:
    mutable std::shared_ptr<FishConfig> config_;
};

// What a pool of models begins with.
struct ModelGamePoor {
    Ref<SceneObject> obj;
    int32_t cachePoorNumber = 1;
};

// All kinds of fish, their market, and what this run caught.
class FishManager {
    DESCRIBED(FishManager)
public:
    using Fish = std::shared_ptr<FishConfig>;
    using FishList = std::vector<std::shared_ptr<FishData>>;
    using Models = engine::OrderedMap<int32_t, ModelGamePoor>; // by fish id

    static constexpr char c_name[] = "FishAttr";

    static FishManager& instance();
    void init() { LoadConfig(); }
    void LoadConfig();
    void OnCfgUpdateResult(const std::string& name);

    Fish getFishConfigByItemID(int32_t itemID) const;
    Fish getFishConfigByFishID(int32_t fishID) const;
    int32_t getItemIDByFishID(int32_t fishID) const; // -1: none
    std::vector<Fish> getFishConfigList() const;

    // New prices for all.
    void randomFishPrice();
    // Who hears of changed stocks.
    void addListener(const CallBack_Void& callback);
    void removeListener(const CallBack_Void& callback);
    void upgradeWeight();

    // --- the run's catch, by item; kinds in the order in which they first came
    engine::OrderedMap<int32_t, FishList>& getFishDataData() { return m_dictFishData; }
    const FishList* getFishDataListByItemID(int32_t itemID) const { return m_dictFishData.find(itemID); }
    void clearFishData() { m_dictFishData.clear(); }
    void addFishData(int32_t fishID);
    int32_t countCatch() const;

    // Does a shoal come, this time?
    static bool game_isShoalOfFish();
    static int32_t s_fishCount();
    static void setS_fishCount(int32_t count);

    Models getAllModelForGame() const { return {}; }
    std::optional<Models> getAllModelForGameNotRun() const; // none when the game came through its first scene
    // The fish of the table "ModelAttr".
    Models loadModels() const;

private:
    FishManager() { LoadConfig(); }

    engine::OrderedMap<int32_t, Fish> m_dictFish;
    engine::OrderedMap<int32_t, FishList> m_dictFishData;
    std::vector<CallBack_Void> m_callback;
};

// Says in a scene at which counts a shoal comes.
class FishCountManager : public Component {
    DESCRIBED(FishCountManager)
public:
    static inline Ref<FishCountManager> instance;
    std::vector<int32_t> m_fishCount;

    static int32_t s_fishCount() { return FishManager::s_fishCount(); }
    static void setS_fishCount(int32_t count) { FishManager::setS_fishCount(count); }
    bool game_isShoalOfFish();

protected:
    void onWake() override { instance = this; }
};

}
