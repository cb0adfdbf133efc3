/*
 * Declares the IQuor that goes through WQZSDK. It overrides the interface's pure methods and two
 * more; the rest fall to IQuor's defaults, so a ranking request, for one, never calls its
 * callback.
 */
#pragma once

#include "game/server/quor.h"

namespace game {

// Through the platform. What isn't here, it doesn't have.
class Quor_GP : public IQuor {
public:
    void doInitQuor(int32_t appId) override;
    std::string getUid() override;
    std::string getChannelID() override;
    std::string getNickName() override;
    bool UpdateNickName(const std::string& nickName, const std::string& phoneNum,
                        const CallBack_Void_S& callback) override;
    int32_t getUnReadMailNum() override;
    void showMailDialogT() override;
    void SetParamJson(int32_t score, int32_t maxLv, const std::string& items) override;
    bool showActivityPage() override;
};

}
