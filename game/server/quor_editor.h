#pragma once

#include "game/engine.h"
#include "game/server/quor.h"

namespace game {

// Fixed answers, or those of the servers themselves. Their addresses are the options "user-server" and
// "resource-server"; without one a request fails.
class Quor_Editor : public IQuor {
public:
    void doInitQuor(int32_t appId) override;
    void getPackageListData() override;
    std::string getUid() override;
    void getGameRank(const CallBack_Void_S& callBack) override;
    void getBeatRat(int32_t score, const CallBack_Void_S& callBack) override;
    std::string getChannelID() override;
    std::string getNickName() override;
    bool UpdateNickName(const std::string& nickName, const std::string& phoneNum,
                        const CallBack_Void_S& callback) override;
    int32_t getUnReadMailNum() override;
    void showMailDialogT() override;

    // Puts the activity's picture where the platform would, and tells its path.
    static Routine LoadActivityIcon(CallBack_Void_S callback);
};

}
