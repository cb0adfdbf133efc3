#pragma once

#include "game/engine.h"

namespace game {

// Phone credit that lies in a row of pickups every so many road pieces.
class TelephoneFare : public Component {
    DESCRIBED(TelephoneFare)
public:
    int32_t nextRoadCount = 0, curRoadCount = 0; // pieces to wait, below 0 none comes; and waited
    std::string money;                           // scrambled

    void Init();
    void Reset(bool restart);
    // Once for each piece with pickups: is it due?
    bool OnCreated();
    std::string GetMoney() const { return money; }
    // Was given out.
    void AddTelephoneFare(int32_t amount);
    // Was collected.
    void AddTelephoneFare(const std::string& encoded);
    void SetDistance(int32_t metres, int32_t amount);
    int32_t GetDistance() const; // -1: none comes
};

}
