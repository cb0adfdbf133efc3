/*
 * Splits small platform services into IPay, whose defaults do nothing or give a plain answer, and
 * the PaymentSDK component, which the game calls through static methods. PAY_GP and PAY_Editor
 * override just what differs from those defaults.
 */
#pragma once

#include "game/engine.h"

namespace game {

// The platform's small services.
class IPay {
public:
    virtual ~IPay() = default;
    virtual void InitOperator() {}
    virtual void SetMobileNet(bool) {}
    virtual void exitGame() {}
    virtual bool haveMoreGame() { return false; }
    virtual void startMoreGame() {}
    virtual bool isMusic() { return true; }
    virtual std::string getAbout() { return {}; }
    virtual std::string getHelp() { return {}; }
};

class PAY_GP : public IPay {
public:
    void exitGame() override;
    std::string getAbout() override;
    std::string getHelp() override;
};

class PAY_Editor : public IPay {
public:
    std::string getAbout() override { return "关于文本--PC"; }
    std::string getHelp() override { return "帮助文本--PC"; }
};

class PaymentSDK : public Component {
    DESCRIBED(PaymentSDK)
public:
    // Set in onWake, so it is empty until a component has woken. The static methods below work
    // without it.
    static inline Ref<PaymentSDK> instance;

    static bool isHaveInternet();
    static void InitOperator();
    static void SetMobileNet(bool isOpen);
    static void exitGame();
    static bool haveMoreGame();
    static void startMoreGame();
    static bool isMusic();
    static std::string getAbout();
    static std::string getHelp();

protected:
    void onWake() override;
    void onPaused(bool isPaused) override;
};

}
