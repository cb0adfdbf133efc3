#pragma once

#include "game/engine.h"

namespace game {

enum class PetButtonID : int32_t { 十连抽单次按钮 = 25, 十连抽十次按钮, 十连抽再来一次按钮 };
enum class PetPageID : int32_t { 十连抽界面 = 13 };

// Where taps and pages of the egg draws could be counted.
struct PetDebugLog {
    static void SendButtonLog(PetButtonID) {}
    static void SendPageLog(PetPageID) {}
};

// For developers: writes sample tables.
class PetConfigDebug : public Component {
    DESCRIBED(PetConfigDebug)
public:
    void CreateDeafultPetConfig() {}
    void CreateDefaultPetFood();
};

}
