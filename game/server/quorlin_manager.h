#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"
#include "game/server/ui_inf.h"

namespace game {

class LanguageInf;
class LogSender;
class QuorlinSDK;

// Hears what the server gave.
class SDKEvents {
public:
    virtual ~SDKEvents() = default;
    virtual void OnItemCountChanged(int32_t itemId, int32_t nums) = 0;
    virtual void OnItemLevelChanged(int32_t itemId, int32_t lv) = 0;
    virtual void OnLevelOpend(int32_t lv) = 0;
};

// Starts the server client when it comes up, and holds what the game registers with it.
class QuorlinManager : public Component {
    DESCRIBED(QuorlinManager)
public:
    static inline Ref<QuorlinManager> instance;
    static inline std::shared_ptr<SDKEvents> mEvents;
    static std::shared_ptr<LanguageInf> mLanguageInf; // never none
    static inline CallBack_Void_B OnSDKDialogShowEvent;
    static inline engine::Delegate<void(bool isShown, int32_t count)> OnSDKDialogShowEvent2;
    static inline int32_t _dialogCount = 0;

    Ref<QuorlinSDK> quorlinSDK;
    Ref<LogSender> logSender;

    // Found in the scene when it isn't known yet.
    static Ref<QuorlinManager> Instance();
    // The game's screens; until they register, nothing is shown.
    UIInf& mUIInf();
    void InitQuorlinManager(UIInf& inf);
    // What is a component is let go when it ends.
    void RegisterUIInf(UIInf& inf);
    static void RegisterLanguageInf(std::shared_ptr<LanguageInf> inf);
    static void RegisterSDKEvents(std::shared_ptr<SDKEvents> evt);
    // "1" for a dialog of the platform that opened, anything else for one that closed.
    void SDKDialogShow(const std::string& s);
    bool isLandscape() const;

protected:
    void onWake() override;

private:
    UIInf* uiInf_ = nullptr;
    Ref<Object> uiInfOwner_; // when it is one
    bool isOwned_ = false;
};

}
