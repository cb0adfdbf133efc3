#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include <string>

namespace game {

class QuorlinSDK;

// Hears the ranking that older phones send to "SDKLinkUI".
class BrimblesQuorlinCallBack : public Component {
    DESCRIBED(BrimblesQuorlinCallBack)
public:
    static inline Ref<BrimblesQuorlinCallBack> instance;
    static inline CallBack_Void_S OnGameRankCallBack;

    void onGotRankInfoData(const std::string& data);

protected:
    void onWake() override;
};

namespace BrimblesQuorlinExtendsion {

extern const std::string getRankStr_editor; // the editor's answer

// Nothing is asked: the phone sends its ranking by itself.
void ToGetGameRank(QuorlinSDK& sdk, int32_t type, const CallBack_Void_S& callback);
void submitScore(QuorlinSDK& sdk, int32_t score); // only the log hears of it

}

}
