/*
 * Defines the numbers by which game code names data slots, pickups, channels, seasons and items.
 * The values are written out because they cross from one enum to another: a PickUpType is also the
 * number of a G_DataType slot, and ItemIDCustom repeats numbers of ItemID. Whoever moves one has
 * to move its partner too. Names with the same number are one value to the compiler, so a switch
 * can't have a case for each. ENUM_NAMES after an enum goes with a DESCRIBE_ENUM list in
 * types.cpp.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// The slots of GameDataManager. Several names may stand for one slot.
enum class G_DataType : int32_t {
    // kept while the game runs
    Start = 0,
    Constant_Start = 0,
    Distance_Highest = 0,
    Score_Highest = 1,
    Game_Status = 2,
    Get_Pet_Distance = 3,
    Card_Min_Distance = 4,
    Card_Max_Distance = 5,
    Server_CallBack = 6,
    Random_Card_Num = 7,
    PackageList_Data = 8,
    Coin_Add_Rate = 10,
    Score_Add_Rate = 11,
    Prop_Add_Time = 12,
    Prop_Add_Rate = 13,
    Activity_ID = 14,
    Game_Mode = 15,
    GAME_CHANNEL = 16,
    GAME_APP_ID = 17,
    Open_Activity = 18,
    Channel_Icon = 19,
    CONFIG_VERSION = 20,
    SKIP_PROP_PAGE = 21,
    CLOSE_GIFT_CONFIRM = 22,
    PUSH_TYPE = 23,
    PROP_PUSH_TIME = 24,
    AdvanceButtonPosition = 25,
    Open_Gift_Reward = 26,
    VIP_Button_Collection = 27,
    Channel_ID = 28,
    Channel_ScriptDefineSymbol = 29,
    Constant_End = 34,
    D = 34,

    // cleared at the start of every run
    Var_Start = 35,
    // A new value that must outlive a run can take a number from 101 on, as the marks put 35 to 99
    // in the part that is cleared.
    D_Reset_At_Game_Start_Begine = 35,
    Distance_Game = 35,
    Score_Game = 36,
    Game_Star = 37,
    Game_Result = 38,
    Coin_Collection = 39,
    Diamond_Collectdion = 40,
    Kill_NPC_Batter = 41,
    Kill_NPC = 42,
    Collect_Reel = 43,
    Collect_Fragment = 44,
    Collect_Item = 45,
    Miss_NPC = 46,
    Game_Time_Total = 47,
    Game_Time_Remain = 48,
    Game_Time_Start = 49,
    Resurrect_Count = 50,
    Dead_RoadName = 51,
    Card = 52,
    Box = 53,
    Tutorial = 54,
    红包 = 55,
    话费 = 56,
    抽奖券 = 57,
    // Numbers 58 to 96 are free for more values of a single run.
    Tmp_Data1 = 97,
    Tmp_Data2 = 98,
    Tmp_Data3 = 99,

    // kept from run to run
    D_Reset_At_Game_Start_End = 100,
    Role_Id = 101,
    Weapon_Id = 102,
    Health_Max = 103,
    Health = 104,
    Game_Level = 105,
    Pet_ID = 106,
    Rider_ID = 107,
    ItemDropAdd = 108,
    Role_Attack = 109,
    Role_Defense = 110,
    Weapon_Attack = 112,
    Weapon_Attack_Range = 113,
    Last_Consume_Prop = 114,
    Task_Progress = 115,
    Task_Total = 116,
    Weapon_Index = 117,
    Game_Level_Type = 118,
    Game_Level_Times = 119,
    Car_Blood = 120,
    Skin_Index = 121,
    Snow_Board_Index = 122,
    Status_Code = 123,
    Tmp_Data4 = 124,
    活动类型 = 125,
    挑战选手_ID = 126,
    参赛NPC = 127,
    挑战分数 = 128,
    游戏难度 = 129,
    // Shares slot 130 with Ship_ID, so writing one overwrites the other.
    帽子 = 130,
    Ship_ID = 130,
    背包 = 131,
    Var_End = 149,

    Count = 150, // this slot tells whether a run is in progress
};
ENUM_NAMES(G_DataType)

// Pickups by the slot that counts them.
enum class PickUpType : int32_t {
    // Equals Coin_Collection, as 钻石 equals Diamond_Collectdion and 积分 equals Score_Game, so a cast
    // to G_DataType gives the counter.
    金币 = 39,
    钻石 = 40,
    积分 = 36,
    碎片 = 44,
    卡片 = 52,
    宝箱 = 53,
    抽奖券 = 57
};
ENUM_NAMES(PickUpType)

enum class G_ValueType : int32_t { Int, Float, String, UnKnown };

enum class G_GameStatus : int32_t { Menu, Running, Pause, Die };
ENUM_NAMES(G_GameStatus)

enum class GameChannel : int32_t {
    NORMAL = 0,
    默认 = 0,
    QIHOO = 1,
    奇虎360 = 1,
    TENCENT = 2,
    腾讯 = 2,
    TENCENT_SPECIAL = 3,
    腾讯专版 = 3,
    BAIDU = 4,
    百度 = 4,
    CM = 5,
    移动 = 5,
    CT = 6,
    CMMM = 7,
    移动MM = 7,
    // The number 8 belongs to no channel.
    CU = 9,
    联通 = 9,
    CX = 10,
    电信 = 10,
    BaiDu_Special = 11,
    悠悠村 = 12,
    PPS = 13,
    纯净包 = 14,
    安智包 = 15,
    陌陌包 = 16,
    乐视 = 17,
    联想 = 18,
    MI = 19,
};
ENUM_NAMES(GameChannel)

// The season, as in slot Activity_ID.
struct ActivityIdD {
    static constexpr int32_t Normal = 0, Activity_Wanshengji = 1, Activity_Christmas = 2;
};

// One bit for each level, so that they can be combined: Debug with Error is 1 | 4 = 5, and ALL is
// 1 | 2 | 4 = 7.
enum class PrintLogLevel : int32_t { NONE = 0, Debug = 1, Warining = 2, Error = 4, ALL = 7 };
ENUM_NAMES(PrintLogLevel)

// Whose axes a movement follows.
enum class Space : int32_t { World, Self };
ENUM_NAMES(Space)

// Kinds of downloaded files.
enum class ConfigType : int32_t { NONE, XML, PREFAB, TEXT, IMAGE };
ENUM_NAMES(ConfigType)

// Well-known items. Names with Start, and Skin_Start to Snow_Board, begin ranges.
enum class ItemID : int32_t {
    None = 0,
    Diamond = 1,
    Coin = 2,
    Shield = 3, // doubles attacks
    DoubleCoin = 4,
    Pet_Skill = 11,
    Magnet = 20,
    RideShard = 21,
    PetMibo = 30,
    Pet1 = 31,
    Pet2 = 32,
    Pet3 = 33,
    PetMax = 49,
    Suipian1 = 51,
    Suipian2 = 52,
    Suipian3 = 53,
    Suipian4 = 54,
    Suipian5 = 55,
    Suipian6 = 56,
    Suipian7 = 57,
    Suipian8 = 58,
    Suipian9 = 59,
    Suipian10 = 60,
    PetNet = 70,
    Fish1 = 71,
    Fish2 = 72,
    Fish3 = 73,
    Fish4 = 74,
    Fish5 = 75,
    Fish6 = 76,
    Role1 = 100,
    Role2 = 101,
    Role3 = 102,
    Role4 = 103,
    Role5 = 104,
    Skill = 150,
    ToyCard1 = 201,
    ToyCard2 = 202,
    ToyCard3 = 203,
    ToyCard4 = 204,
    Physical = 240,
    Resurrect = 800,
    Lottery = 801,
    Free_Game = 802,
    VIP = 803,
    Level_Star = 804,
    Car = 805,
    Boomb = 806,
    Grass = 807,
    // The next range begins at 930, which leaves 900 to 929 for this one.
    Skin_Start = 900,
    Rider_Start = 930,
    Snow_Board = 960,
    DoubleAttack = 1000,
    HpRecover = 1001,
    YiJiBiSha = 1002,
    PAOZHU = 1003,
    ReelStart = 1020,
    FragmentStart = 1040,
    WeaponStart = 1100,
    GameLevel = 1150,
    Egg = 1160,
};
ENUM_NAMES(ItemID)

// Items as screens and model families name them: currencies, and the first item of each family.
enum class ItemIDCustom : int32_t {
    None = 0,
    Diamond = 1,
    Coin = 2,
    // Same number as Pet1 in ItemID, not PetMibo.
    Pet = 31,
    Role1 = 100,
    // 850 has no name in ItemID, nor has 1600 below.
    Equip_Start = 850,
    Rider_Start = 930,
    WeaponStart = 1100,
    Mech = 1600,
};
ENUM_NAMES(ItemIDCustom)

}
