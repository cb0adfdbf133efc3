/*
 * Collects fixed player texts, sprite names and beginnings of resource paths. Since they're
 * inline, the program has one array of each however many files include the header.
 */
#pragma once

// Names and texts that never change.
namespace game::WordConfig {

inline constexpr char RESURRECTUI_UPGRADE_TIP[] = "人家需要更厉害的船啦！";
inline constexpr char RESURRECTUI_RESURRECT_TIP[] = "队长，快来救救我！";
inline constexpr char GAMERUNUI_BINGGANHE_SPRITENAME[] = "binggan";
inline constexpr char GAMERUNUI_HANBAO_SPRITENAME[] = "hanbao";
inline constexpr char GAMERUNUI_XUEGAO_SPRITENAME[] = "xuegao";
// A number follows.
inline constexpr char PLAYER_MODEL_RESOURCE_PATH[] = "Players/Model/Player_";
// Pet 3, for example, gives Players/Pets/Pet_3.
inline constexpr char PET_MODEL_RESOURCE_PATH[] = "Players/Pets/Pet_";
inline constexpr char SKAKEBOARD_MODEL_RESOURCE_PATH[] = "Players/Skateboard/Skateboard_";
inline constexpr char DRIVER_MODEL_RESOURCE_PATH[] = "Players/Driver/Driver_";
inline constexpr char NPC_MODEL_RESOURCE_PATH[] = "Npc/Npc_";
inline constexpr char MODEL_LOAD_FAIL[] = "当前选择角色发生错误，使用默认角色进行游戏！";

}
