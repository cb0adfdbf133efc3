#pragma once

#include "game/engine.h"

namespace game {

class CharacterControl;

// Money knocked off a racer, on its way to whoever did it.
class KnockItem : public Component {
    DESCRIBED(KnockItem)
public:
    float curTime = 0;
    int32_t recieveID = 0; // as RewardItem numbers racers
    Ref<CharacterControl> reciever;
    std::string money; // scrambled

    void Init(Ref<CharacterControl> receiver, int32_t index, int32_t amount);
    bool IsBehindPlayer() const;

protected:
    void onFrame() override;
};

}
