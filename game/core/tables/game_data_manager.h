#pragma once

#include "game/core/types.h"

#include "engine/base/describe_macros.h"
#include "engine/base/ordered_map.h"

#include <array>
#include <memory>
#include <string>
#include <vector>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

class Item;

// A slot holds an int, a float and a text side by side, and a list of sub-values.
struct G_Data {
    G_ValueType mType = G_ValueType::Int; // what was written last
    int32_t iVal = 0;
    float fVal = 0;
    std::string sVal;
    std::vector<G_Data> list;

    void Reset();
};

struct G_DataInfo {
    std::array<G_Data, static_cast<size_t>(G_DataType::Count) + 1> data;
};

// The values of the current run, and settings that last while the game runs, by slot. Changes of some slots
// go over the event bus, inside the call that makes them.
class GameDataManager {
    DESCRIBED(GameDataManager)
public:
    static void setVal(G_DataType type, int32_t val);
    static void setVal(G_DataType type, float val);
    static void setVal(G_DataType type, std::string val);
    static void addVal(G_DataType type, int32_t val);
    static void addVal(G_DataType type, float val);
    // With an index the sub-value changes, and the slot with it: after adding, the slot is their sum.
    static void setVal(G_DataType type, int32_t index, int32_t num);
    static void setVal(G_DataType type, int32_t index, float num);
    static void addVal(G_DataType type, int32_t index, int32_t num);
    static void addVal(G_DataType type, int32_t index, float num);

    // tryParse converts what was written last; without it the slot's own value of this kind counts.
    static int32_t getVali(G_DataType type, bool tryParse = false);
    static float getValf(G_DataType type, bool tryParse = false);
    static std::string getValstr(G_DataType type, bool tryParse = false);
    // 0 beyond the sub-values; a negative index reads the slot itself.
    static int32_t getVali(G_DataType type, int32_t index);
    static float getValf(G_DataType type, int32_t index);
    static G_Data& getData(G_DataType type);
    static void resetVal(G_DataType type);

    static void addVal(PickUpType type, int32_t val) { addVal(slot(type), val); }
    static void addVal(PickUpType type, float val) { addVal(slot(type), val); }
    static void addVal(PickUpType type, int32_t index, int32_t num) { addVal(slot(type), index, num); }
    static void addVal(PickUpType type, int32_t index, float num) { addVal(slot(type), index, num); }
    static int32_t getVali(PickUpType type) { return getVali(slot(type)); }
    static float getValf(PickUpType type) { return getValf(slot(type)); }
    static int32_t getVali(PickUpType type, int32_t index) { return getVali(slot(type), index); }
    static float getValf(PickUpType type, int32_t index) { return getValf(slot(type), index); }

    // Once, before any slot is used.
    static void Initialize();
    static void Reset();
    static void StartGame(int32_t roleId, int32_t weaponId, int32_t levelId, int32_t maxHealth);
    // At the start of every run. What the menus chose stays.
    static void ResetInGame();

    static bool CurrentGaming();
    static void setCurrentGaming(bool isGaming);
    // Once set, it stays true for ever.
    static bool HasEnterLevelMode();
    static void setHasEnterLevelMode(bool);

    static int32_t getActivityId();
    static void SetGameMode(int32_t model);
    static int32_t GetCurrentGameMode();
    static void setCurrentChannel(GameChannel channel);
    static GameChannel getCurrentChannel();

    // Slots hold either an item id or an index into its family.
    static int32_t getCurrentRoleIndex();
    static int32_t getCurrentRoleId();
    static int32_t getCurrentPetIndex();
    static int32_t getCurrentPetId();
    static int32_t getCurrentRiderIndex();
    static int32_t getCurrentRiderId();
    static int32_t getCurrentSnowboardIndex();
    static int32_t getCurrentSnowboardId();

    // What this run spent, by item id.
    static void addCostItem(ItemID id, int32_t nums);
    static const engine::OrderedMap<int32_t, std::shared_ptr<Item>>& getCostItems();

private:
    static G_DataType slot(PickUpType type) { return static_cast<G_DataType>(type); }
};

}
