/*
 * Holds the state of the game in one table of slots, each with room for an int, a float, a string
 * and a list of sub-values. Numeric writes run through writeSlot, which stores the value, sends
 * the slot's event and then raises the matching record. Resets clear the slots directly and send
 * no such events. Initialize gives the starting values once; StartGame clears the table and enters
 * the choices for a run, and ResetInGame clears a smaller range and announces the start.
 */
#include "game/core/tables/game_data_manager.h"

#include "game/core/tables/item_manager.h"
#include "game/core/values/core_events.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"

#include "engine/base/date.h"
#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

// The overloads with a plain slot and value are those that scripts need.
#define SLOT_METHOD(method, ...)                                                                             \
    ::engine::detail::methodMember<Self>(                                                                    \
        #method, &::engine::detail::placeOfMethod<static_cast<__VA_ARGS__>(&Self::method)>),

// The casts pick one overload each, since the bare name of an overloaded method doesn't say which
// is meant.
DESCRIBE(GameDataManager, void,
         SLOT_METHOD(getVali, int32_t (*)(G_DataType, bool)) SLOT_METHOD(getValf, float (*)(G_DataType, bool))
             SLOT_METHOD(getValstr, std::string (*)(G_DataType, bool))
                 SLOT_METHOD(setVal, void (*)(G_DataType, int32_t))
                     SLOT_METHOD(addVal, void (*)(G_DataType, int32_t))
                         METHODS(Initialize, Reset, ResetInGame, CurrentGaming, setCurrentGaming,
                                 getActivityId, GetCurrentGameMode, SetGameMode))

namespace {

// Negative, so ResetInGame doesn't take it for a level that was entered.
constexpr int32_t noLevel = -9999;

G_DataInfo mData;
bool isInitialized = false;
engine::OrderedMap<int32_t, std::shared_ptr<Item>> costItems;
G_StartGameEvent mStartGameEvent;

// The event that tells of a change of this slot, or none.
const GameEvent* eventOf(G_DataType type) {
    // Static, so the pointer returned stays valid. As the same constant object goes out each time,
    // it can't carry the new value: listeners have to read the slot.
    static const G_GameStatusEvent status;
    static const G_CollectionCoinEvent coin;
    static const G_KillNpcEvent kill;
    static const G_TimeRemainChangeEvent time;
    static const G_HealthEvent health;
    static const G_ConsumeEvent consume(0);
    static const G_TaskProgressChangeEvent task;
    switch (type) {
    case G_DataType::Game_Status:
        return &status;
    case G_DataType::Coin_Collection:
        return &coin;
    case G_DataType::Kill_NPC:
        return &kill;
    case G_DataType::Game_Time_Remain:
        return &time;
    case G_DataType::Health:
        return &health;
    case G_DataType::Last_Consume_Prop:
        return &consume;
    case G_DataType::Task_Progress:
        return &task;
    default:
        return nullptr;
    }
}

void tell(G_DataType type) {
    // Slots without an event come through here too, with a null pointer.
    GameEventDispatcher::dispatcherEvent({}, eventOf(type));
}

// The unnamed parameter only selects the overload: templates pass T(), so an int reads iVal and a
// float reads fVal.
int32_t valueOf(const G_Data& data, int32_t) {
    return data.iVal;
}
float valueOf(const G_Data& data, float) {
    return data.fVal;
}

// The longest distance and the highest score follow those of the run.
template <class T> void raiseHighest(G_DataType type) {
    if (type != G_DataType::Distance_Game && type != G_DataType::Score_Game) return;
    const auto highest =
        type == G_DataType::Distance_Game ? G_DataType::Distance_Highest : G_DataType::Score_Highest;
    const T value = valueOf(GameDataManager::getData(type), T());
    // With a record of 100, a run at 120 raises it and one at 80 doesn't. The call to setVal comes
    // back here for the record's slot, which the first test turns away, so it goes no deeper. Ints
    // are compared with ints and floats with floats, so a run has to be counted in the type of its
    // record.
    if (valueOf(GameDataManager::getData(highest), T()) < value) GameDataManager::setVal(highest, value);
}

// Leaves the float and the string of the slot untouched; mType tells which of them was written
// last.
void write(G_Data& data, int32_t value) {
    data.iVal = value, data.mType = G_ValueType::Int;
}
void write(G_Data& data, float value) {
    data.fVal = value, data.mType = G_ValueType::Float;
}

template <class T> void writeSlot(G_DataType type, T value) {
    write(GameDataManager::getData(type), value);
    // Listeners run before the record is raised, so they still see the old one. raiseHighest reads
    // the slot again and thus takes in a change made by a listener.
    tell(type);
    raiseHighest<T>(type);
}

// Makes room on demand: index 3 in an empty list makes it 4 long. The pointer leads into the
// vector, so it must be used before the list can grow again. A negative index gives null.
G_Data* subValue(G_DataType type, int32_t index) {
    if (index < 0) return nullptr;
    std::vector<G_Data>& list = GameDataManager::getData(type).list;
    if (list.size() <= static_cast<size_t>(index)) list.resize(static_cast<size_t>(index) + 1);
    return &list[static_cast<size_t>(index)];
}

template <class T> void setSubValue(G_DataType type, int32_t index, T value) {
    if (G_Data* data = subValue(type, index)) write(*data, value);
    // The slot itself takes the value as well: setting index 2 to 7 leaves 7 in both places. Going
    // through setVal also sends the event.
    GameDataManager::setVal(type, value);
}
template <class T> void addSubValue(G_DataType type, int32_t index, T value) {
    if (G_Data* data = subValue(type, index)) write(*data, valueOf(*data, T()) + value);
    // Here the slot keeps a running sum: from 0, adding 3 at index 0 and 4 at index 1 leaves 7 in
    // it.
    GameDataManager::addVal(type, value);
}
template <class T> T getSubValue(G_DataType type, int32_t index) {
    const G_Data& data = GameDataManager::getData(type);
    // A negative index reads the slot itself, and one past the end gives 0. Reading doesn't
    // lengthen the list.
    if (index < 0) return valueOf(data, T());
    return static_cast<size_t>(index) < data.list.size() ? valueOf(data.list[static_cast<size_t>(index)], T())
                                                         : T();
}

void resetSlots(G_DataType first, G_DataType last) {
    // Both ends are included, so the result depends on the order of the enum: a new slot declared
    // between them is cleared too.
    for (auto i = static_cast<size_t>(first); i <= static_cast<size_t>(last); ++i) mData.data.at(i).Reset();
}

// Slots of a family hold an id or an index; ids begin at `first`.
int32_t toIndex(G_DataType type, int32_t first) {
    const int32_t v = GameDataManager::getVali(type);
    // With first at 100, 103 gives 3 and 3 stays 3; toId turns 3 into 103 and keeps 103. This
    // works only while indices stay below first: in a family that begins at 31, index 31 would
    // pass for an id.
    return v >= first ? v - first : v;
}
int32_t toId(G_DataType type, int32_t first) {
    const int32_t v = GameDataManager::getVali(type);
    return v < first ? v + first : v;
}
int32_t orNone(G_DataType type, int32_t result) {
    // Needed above all for ids: toId would turn an empty slot of -1 into 30 for a family that
    // begins at 31.
    return GameDataManager::getVali(type) < 0 ? -1 : result;
}

}

// mType and the length of the list stay, so a slot that held text still counts as text and reads
// as an empty string.
void G_Data::Reset() {
    iVal = 0;
    fVal = 0;
    sVal.clear();
    for (G_Data& data : list) data.Reset();
}

G_Data& GameDataManager::getData(G_DataType type) {
    return mData.data.at(static_cast<size_t>(type));
}

void GameDataManager::setVal(G_DataType type, int32_t val) {
    writeSlot(type, val);
    // Only this overload saves the level; addVal writes the slot without passing here.
    if (type == G_DataType::Game_Level) PlayerUtils::Save("last_game_level__", val);
}
void GameDataManager::setVal(G_DataType type, float val) {
    writeSlot(type, val);
}
void GameDataManager::setVal(G_DataType type, std::string val) {
    G_Data& data = getData(type);
    data.sVal = std::move(val);
    data.mType = G_ValueType::String;
    tell(type);
}
void GameDataManager::addVal(G_DataType type, int32_t val) {
    // Starts from iVal without parsing, so a slot last written as a float or text is continued
    // from its older int.
    writeSlot(type, getVali(type) + val);
}
void GameDataManager::addVal(G_DataType type, float val) {
    writeSlot(type, getValf(type) + val);
}

void GameDataManager::setVal(G_DataType type, int32_t index, int32_t num) {
    setSubValue(type, index, num);
}
void GameDataManager::setVal(G_DataType type, int32_t index, float num) {
    setSubValue(type, index, num);
}
void GameDataManager::addVal(G_DataType type, int32_t index, int32_t num) {
    addSubValue(type, index, num);
}
void GameDataManager::addVal(G_DataType type, int32_t index, float num) {
    addSubValue(type, index, num);
}
int32_t GameDataManager::getVali(G_DataType type, int32_t index) {
    return getSubValue<int32_t>(type, index);
}
float GameDataManager::getValf(G_DataType type, int32_t index) {
    return getSubValue<float>(type, index);
}

// Without tryParse this gives iVal even if another type was written later: after 12 and then "40"
// it returns 12, and with tryParse 40. Mind the second argument: true selects this overload, while
// 1 selects the one that reads sub-value 1.
int32_t GameDataManager::getVali(G_DataType type, bool tryParse) {
    const G_Data& data = getData(type);
    if (tryParse && data.mType == G_ValueType::Float) return engine::toInt(data.fVal);
    if (tryParse && data.mType == G_ValueType::String) return engine::parseInt(data.sVal, 0);
    return data.iVal;
}

float GameDataManager::getValf(G_DataType type, bool tryParse) {
    const G_Data& data = getData(type);
    if (tryParse && data.mType == G_ValueType::Int) return static_cast<float>(data.iVal);
    if (tryParse && data.mType == G_ValueType::String) return engine::parseFloat(data.sVal, 0);
    return data.fVal;
}

std::string GameDataManager::getValstr(G_DataType type, bool tryParse) {
    const G_Data& data = getData(type);
    if (tryParse && data.mType == G_ValueType::Int) return engine::str(data.iVal);
    if (tryParse && data.mType == G_ValueType::Float) return engine::str(data.fVal);
    return data.sVal;
}

void GameDataManager::resetVal(G_DataType type) {
    getData(type).Reset();
}

void GameDataManager::Initialize() {
    if (isInitialized) return;
    isInitialized = true;
    // The date is looked at once, so a game left running past midnight keeps its activity.
    setVal(G_DataType::Activity_ID, getActivityId());
    for (const G_DataType none :
         {G_DataType::Weapon_Id, G_DataType::Pet_ID, G_DataType::Rider_ID, G_DataType::Snow_Board_Index})
        setVal(none, -1);
    setVal(G_DataType::Game_Level, noLevel);
    setCurrentGaming(false);
}

void GameDataManager::Reset() {
    resetSlots(G_DataType::Var_Start, G_DataType::Var_End);
    costItems.clear();
    DynamicData::Clear();
}

void GameDataManager::StartGame(int32_t roleId, int32_t weaponId, int32_t levelId, int32_t maxHealth) {
    // Comes first, since it would wipe the values set below if they lie in its range.
    Reset();
    setVal(G_DataType::Role_Id, roleId);
    setVal(G_DataType::Weapon_Id, weaponId);
    setVal(G_DataType::Game_Level, levelId);
    // Set before Health, so listeners to the health event already find the new maximum.
    setVal(G_DataType::Health_Max, maxHealth);
    setVal(G_DataType::Health, maxHealth);
}

void GameDataManager::ResetInGame() {
    engine::logInfo("ResetInGame");
    // Ends at Tmp_Data3, unlike Reset. The level is read after this, so its slot has to stay
    // outside the range.
    resetSlots(G_DataType::Var_Start, G_DataType::Tmp_Data3);
    costItems.clear();
    DynamicData::Clear();
    // The event object is reused by all runs, so the level is refreshed before it goes out.
    mStartGameEvent.curLevelId = getVali(G_DataType::Game_Level);
    GameEventDispatcher::dispatcherEvent("G_StartGameEvent", &mStartGameEvent);
    if (mStartGameEvent.curLevelId >= 0) setHasEnterLevelMode(true);
    setCurrentGaming(true);
}

bool GameDataManager::CurrentGaming() {
    // The flag lives in the slot Count, so clearing or writing that slot changes the answer too.
    return getVali(G_DataType::Count) == 1;
}
void GameDataManager::setCurrentGaming(bool isGaming) {
    engine::logInfo(engine::str("CurrentGaming : ", isGaming));
    setVal(G_DataType::Count, isGaming ? 1 : 0);
}

bool GameDataManager::HasEnterLevelMode() {
    return PlayerUtils::GetInt("is_user_has_enter_level_mode", 0) == 1;
}
void GameDataManager::setHasEnterLevelMode(bool) {
    PlayerUtils::Save("is_user_has_enter_level_mode", 1);
}

int32_t GameDataManager::getActivityId() {
    const engine::DateTime today = engine::DateTime::today();
    // Month and day become one number: 31 October is 1031 and 1 November is 1101. The two are
    // tested apart because the numbers jump at the end of a month.
    const int date = today.month() * 100 + today.dayOfMonth();
    if (date == 1031 || (date >= 1101 && date <= 1106)) return ActivityIdD::Activity_Wanshengji;
    return date >= 1219 && date <= 1231 ? ActivityIdD::Activity_Christmas : ActivityIdD::Normal;
}

void GameDataManager::SetGameMode(int32_t model) {
    setVal(G_DataType::Game_Mode, model);
}
int32_t GameDataManager::GetCurrentGameMode() {
    return getVali(G_DataType::Game_Mode);
}
void GameDataManager::setCurrentChannel(GameChannel channel) {
    setVal(G_DataType::GAME_CHANNEL, static_cast<int32_t>(channel));
}
GameChannel GameDataManager::getCurrentChannel() {
    return static_cast<GameChannel>(getVali(G_DataType::GAME_CHANNEL));
}

void GameDataManager::addCostItem(ItemID id, int32_t nums) {
    // The reference leads into the map, so the new item is stored by the assignment below.
    // ItemManager must exist when an id is first used; later costs of 2 and 3 raise the same
    // item's count by 5.
    std::shared_ptr<Item>& item = costItems[static_cast<int32_t>(id)];
    if (!item) item = ItemManager::instance->CloneItem(static_cast<int32_t>(id), 0);
    item->setCount(item->Count() + nums);
}
const engine::OrderedMap<int32_t, std::shared_ptr<Item>>& GameDataManager::getCostItems() {
    return costItems;
}

int32_t GameDataManager::getCurrentRoleIndex() {
    return toIndex(G_DataType::Role_Id, 100);
}
int32_t GameDataManager::getCurrentRoleId() {
    return toId(G_DataType::Role_Id, 100);
}
int32_t GameDataManager::getCurrentPetIndex() {
    // Needs no orNone: toIndex returns a value below 31 unchanged, so -1 stays -1.
    return toIndex(G_DataType::Pet_ID, 31);
}
int32_t GameDataManager::getCurrentPetId() {
    return orNone(G_DataType::Pet_ID, toId(G_DataType::Pet_ID, 31));
}
int32_t GameDataManager::getCurrentRiderIndex() {
    return orNone(G_DataType::Rider_ID, toIndex(G_DataType::Rider_ID, 930));
}
int32_t GameDataManager::getCurrentRiderId() {
    return orNone(G_DataType::Rider_ID, toId(G_DataType::Rider_ID, 930));
}
int32_t GameDataManager::getCurrentSnowboardIndex() {
    return orNone(G_DataType::Snow_Board_Index, toIndex(G_DataType::Snow_Board_Index, 960));
}
int32_t GameDataManager::getCurrentSnowboardId() {
    // Despite its name the slot may hold either form: 3 and 963 both give 963, and -1 stays -1.
    return orNone(G_DataType::Snow_Board_Index, toId(G_DataType::Snow_Board_Index, 960));
}

}
