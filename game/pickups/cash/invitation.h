#pragma once

#include "game/engine.h"

namespace game {

struct InvitationInfo {
    DESCRIBED(InvitationInfo)
    int32_t id = 0; // of the country
    int32_t minRange = 0, maxRange = 0, maxCount = 0;
};

// Invitations that lie in a row of pickups after a random number of road pieces.
class Invitation : public Component {
    DESCRIBED(Invitation)
public:
    std::vector<std::shared_ptr<InvitationInfo>> config;
    int32_t curRange = 0, targetRange = 0; // pieces waited, and to wait
    int32_t curCount = 0;                  // in this run
    std::shared_ptr<InvitationInfo> curConfig;
    int32_t countryId = 0;

    void Init(int32_t country);
    void Reset();
    std::shared_ptr<InvitationInfo> GetCurrentInfo(int32_t id) const;
    // Once for each piece with pickups: is one due?
    bool CheckInvitationCreated();
    void AddInvitation();
};

}
