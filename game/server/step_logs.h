/*
 * Declares the loggers for start steps and the component that holds the top page.
 * DevieceLogManager is a plain object whose step methods do nothing, so callers can keep their
 * calls. The other managers are scene components, reached through Instance() and registered in
 * onWake().
 */
#pragma once

#include "game/engine.h"

namespace game {

// Steps of the start. Nobody wants them any more.
class DevieceLogManager {
public:
    int32_t curFlag = -1;

    static DevieceLogManager& instance();
    void sendStepLog(int32_t) {}
    // With false here, a caller that asks first skips the sending altogether.
    bool NeedSendStep() { return false; }
    void SendEnterGameStep() {}
    void SendLoadingStart() {}
    void SendLoadingFinish() {}
    void SendFinish() {}
    void SendLoadingGameStep() {}
    void SendStartGameStep() {}
};

class StepLoggerManager : public Component {
    DESCRIBED(StepLoggerManager)
public:
    int32_t version = 0;
    std::string appId = "-1";
    bool printSendData = false;
    std::string channelId = "0", imei;

    static Ref<StepLoggerManager> Instance();
    void SendStep(int32_t step);
    void SaveStepSaved(int32_t step);
    // True only after SaveStepSaved() for the same step and version; SendStep() does not set the
    // mark.
    bool IsStepSend(int32_t step);

protected:
    void onWake() override;
};

class LogPage : public Component {
    DESCRIBED(LogPage)
public:
    int32_t pageId = 0;
    std::string CN_Name;
};

class LogPageManager : public Component {
    DESCRIBED(LogPageManager)
public:
    int32_t curTopPage = -1;

    static Ref<LogPageManager> Instance();
    int32_t TopPageId() const { return curTopPage; }

protected:
    void onWake() override;
};

}
