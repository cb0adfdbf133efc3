#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

class CharacterControl;
struct BuffPropInfo;
struct DriverConfigInfo;
struct ObstacleDebuffInfo;

// What a runner carries through a run besides its movement: combos, its battle prop, its debuff.
struct PlayerDate {
    DESCRIBED(PlayerDate)
    bool isHavePet = false, isTakePet = false;
    std::shared_ptr<ObstacleDebuffInfo> debuffInfo; // never none
    bool isTakeDriver = false, isDriving = false;
    std::shared_ptr<DriverConfigInfo> driverInfo; // the ride whose skill may revive once
    std::shared_ptr<BuffPropInfo> buffInfo;       // the prop in hand
    bool isBuffProtect = false;
    Ref<CharacterControl> character;
    int32_t comboCount = 0;
    float comboCD = 3; // a chain breaks after so many seconds
    int32_t useShieldCount = 0;
    float lastComboTime = 0;
    int32_t ls1 = 0, ls2 = 0; // the last two scores of the chain

    PlayerDate();
    void init(Ref<CharacterControl> chracter);
    void onStartGame();
    // Each frame.
    void updateInfo();
    void onGotComboObj(ComboType type);
    void onGotBuffProp(std::shared_ptr<BuffPropInfo> prop);
    // By other runners' props and by obstacles.
    bool canHitBuyOtherCharacter() const { return !isBuffProtect; }
    bool canUseBufferItem() const { return buffInfo != nullptr; }
    // True once: asking uses it up.
    bool isCanGoOnWhenDied();
    // Counts a use.
    bool isCanUseShield();
};

// Holds one on an object of its own.
class PlayerDates : public Component {
    DESCRIBED(PlayerDates)
public:
    std::shared_ptr<PlayerDate> playerDate = std::make_shared<PlayerDate>();
};

struct PlayerGameDates {
    DESCRIBED(PlayerGameDates)
    int32_t Integration = 0, Glod = 0, PlayerID = 0;
    std::vector<int32_t> Levels;
};

}
