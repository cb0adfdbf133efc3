/*
 * Gives the engine's description macros the names of the enums in types.h, one list for each enum
 * that has an ENUM_NAMES line there. Only names stand here; the numbers come from the header, so
 * an enumerator added or renamed there needs the same change here. G_ValueType has no ENUM_NAMES
 * line and so no list.
 */
#include "game/core/types.h"

#include "engine/base/describe.h"

namespace game {

// The order isn't that of the numbers. Range marks such as Start, Var_Start and
// D_Reset_At_Game_Start_Begine stand after the data names that share their number: 0 appears first
// as Distance_Highest and only then as Start, 35 first as Distance_Game and then as Var_Start.
// Where a search by number takes the first match, it gets the name of the data and not of a mark.
// Keep new data names ahead of the marks for the same reason.
DESCRIBE_ENUM(G_DataType, Distance_Highest, Score_Highest, Game_Status, Get_Pet_Distance, Card_Min_Distance,
              Card_Max_Distance, Server_CallBack, Random_Card_Num, PackageList_Data, Coin_Add_Rate,
              Score_Add_Rate, Prop_Add_Time, Prop_Add_Rate, Activity_ID, Game_Mode, GAME_CHANNEL, GAME_APP_ID,
              Open_Activity, Channel_Icon, CONFIG_VERSION, SKIP_PROP_PAGE, CLOSE_GIFT_CONFIRM, PUSH_TYPE,
              PROP_PUSH_TIME, AdvanceButtonPosition, Open_Gift_Reward, VIP_Button_Collection, Channel_ID,
              Channel_ScriptDefineSymbol, Distance_Game, Score_Game, Game_Star, Game_Result, Coin_Collection,
              Diamond_Collectdion, Kill_NPC_Batter, Kill_NPC, Collect_Reel, Collect_Fragment, Collect_Item,
              Miss_NPC, Game_Time_Total, Game_Time_Remain, Game_Time_Start, Resurrect_Count, Dead_RoadName,
              Card, Box, Tutorial, 红包, 话费, 抽奖券, Tmp_Data1, Tmp_Data2, Tmp_Data3, Role_Id, Weapon_Id,
              Health_Max, Health, Game_Level, Pet_ID, Rider_ID, ItemDropAdd, Role_Attack, Role_Defense,
              Weapon_Attack, Weapon_Attack_Range, Last_Consume_Prop, Task_Progress, Task_Total, Weapon_Index,
              Game_Level_Type, Game_Level_Times, Car_Blood, Skin_Index, Snow_Board_Index, Status_Code,
              Tmp_Data4, 活动类型, 挑战选手_ID, 参赛NPC, 挑战分数, 游戏难度, 帽子, Ship_ID, 背包, Count,
              Start, Constant_Start, Constant_End, D, Var_Start, D_Reset_At_Game_Start_Begine,
              D_Reset_At_Game_Start_End, Var_End)
DESCRIBE_ENUM(PickUpType, 金币, 钻石, 积分, 碎片, 卡片, 宝箱, 抽奖券)
DESCRIBE_ENUM(G_GameStatus, Menu, Running, Pause, Die)
DESCRIBE_ENUM(GameChannel, NORMAL, 默认, QIHOO, 奇虎360, TENCENT, 腾讯, TENCENT_SPECIAL, 腾讯专版, BAIDU,
              百度, CM, 移动, CT, CMMM, 移动MM, CU, 联通, CX, 电信, BaiDu_Special, 悠悠村, PPS, 纯净包,
              安智包, 陌陌包, 乐视, 联想, MI)
DESCRIBE_ENUM(PrintLogLevel, NONE, Debug, Warining, Error, ALL)
DESCRIBE_ENUM(Space, World, Self)
DESCRIBE_ENUM(ConfigType, NONE, XML, PREFAB, TEXT, IMAGE)
DESCRIBE_ENUM(ItemID, None, Diamond, Coin, Shield, DoubleCoin, Pet_Skill, Magnet, RideShard, PetMibo, Pet1,
              Pet2, Pet3, PetMax, Suipian1, Suipian2, Suipian3, Suipian4, Suipian5, Suipian6, Suipian7,
              Suipian8, Suipian9, Suipian10, PetNet, Fish1, Fish2, Fish3, Fish4, Fish5, Fish6, Role1, Role2,
              Role3, Role4, Role5, Skill, ToyCard1, ToyCard2, ToyCard3, ToyCard4, Physical, Resurrect,
              Lottery, Free_Game, VIP, Level_Star, Car, Boomb, Grass, Skin_Start, Rider_Start, Snow_Board,
              DoubleAttack, HpRecover, YiJiBiSha, PAOZHU, ReelStart, FragmentStart, WeaponStart, GameLevel,
              Egg)
DESCRIBE_ENUM(ItemIDCustom, None, Diamond, Coin, Pet, Role1, Equip_Start, Rider_Start, WeaponStart, Mech)

}
