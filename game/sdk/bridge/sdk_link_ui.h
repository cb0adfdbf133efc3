#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace game {

class SDKCallbackInf;

// Receives the answers that have no object of their own, on the object "SDKLinkUI".
class SDKLinkUI : public Component {
    DESCRIBED(SDKLinkUI)
public:
    static inline Ref<SDKLinkUI> _instance;

    CallBack_Void_S uploadRankCB, getRanksDataCB; // the latest asker gets every answer

    // Looked for in the scene when none is known.
    static Ref<SDKLinkUI> Instance();
    static void CheckEnv();
    Ref<SDKCallbackInf> inf();

    void giveUserReward(const std::string& data);
    void reduceUserItems(const std::string& data);
    void AddItem(const std::string&) {}
    void getNeverReadMailNum();
    void OnUploadRankScoreResultReceiver(const std::string& data);
    void OnGetRankDataResultReceiver(const std::string& data);
    void RefuseStoragePermission(const std::string& data);

protected:
    void onWake() override;

private:
    Ref<SDKCallbackInf> _inf;
};

}
