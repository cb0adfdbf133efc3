#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

namespace game {

// How strong the opponents of a league are: a row of "turnbaseVSPlayer". Upper bounds are never reached.
struct TurnBasedPlayerVS {
    DESCRIBED(TurnBasedPlayerVS)
    int32_t attackMin = 0, attackMax = 0;
    int32_t HPMin = 0, HPMax = 0;
    int32_t defanseMin = 0, defanseMax = 0;
};

// What the arena knows of the player and of the opponent.
class TurnBasedData {
    DESCRIBED(TurnBasedData)
public:
    static constexpr char c_fileName[] = "turnbaseVSPlayer";

    static std::vector<std::string> s_stringDefaultName, s_stringDefaultIcon, s_stringDefaultrRegion;
    static inline int32_t s_progressMax = 10; // wins that fill the bar
    static inline int32_t s_levelMax = 5;     // wins for each league

    // The opponent's, drawn with its hero; for this start of the game only.
    static inline int32_t s_attack = 10;
    static inline int32_t s_defense = 10;
    static inline int32_t s_enmeyHP = 1000;
    static inline std::vector<TurnBasedPlayerVS> listData; // by league

    static void initFile();

    // --- the player
    static std::string s_name(); // empty until registered
    static void setS_name(const std::string& value);
    static std::string s_stringBigImage(); // the portrait's number, from "1"
    static void setS_stringBigImage(const std::string& value);
    static bool s_isRegistered();
    static int32_t s_addHP(); // both grow with the cards of won matches
    static void setS_addHP(int32_t value);
    static int32_t s_addAttack();
    static void setS_addAttack(int32_t value);

    // --- the league
    static int32_t s_progress(); // wins
    static void setS_progress(int32_t value);
    static int32_t s_level();
    // The badge's sprite and the name; both empty beyond the last league.
    static std::pair<std::string, std::string> s_levelInfo();
    static void addProgress();

    // --- the opponent
    static std::string s_nameVS();
    static void setS_nameVS(const std::string& value);
    static std::string s_regionVS();
    static void setS_regionVS(const std::string& value);
    static std::string s_stringBigImageVS();
    static void setS_stringBigImageVS(const std::string& value);
    static int32_t s_itemIDVS();              // its hero
    static void setS_itemIDVS(int32_t value); // also draws how strong it is

    // --- drawn anew each time
    static std::string s_stringRandomDefaultName();
    static std::string s_stringRandomIcon();
    static std::string s_stringRandomRegion();
};

}
