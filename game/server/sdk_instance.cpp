/*
 * Default actions of the platform adapter: the rank panel and the score go to the QuorlinManager
 * instance, leaving the game goes to PaymentSDK.
 */
#include "game/server/sdk_instance.h"

#include "game/server/payment_sdk.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(SDKInstance, void,
         METHODS(Login, SwitchAccount, ShowRank, SubmitScore, ExitGame, ShowInitBanner, ShowAD, OnGamePause,
                 ShowBannerAd, ShowInterstitialAd, ShowVideo))

bool SDKInstance::ShowRank(const std::string& defaultPanelName) {
    // Without a manager the request is dropped; the result is false either way, so it doesn't tell
    // whether a panel was asked for.
    if (QuorlinManager::instance) QuorlinManager::instance->mUIInf().ShowPanel(defaultPanelName, 0);
    return false;
}

void SDKInstance::SubmitScore(int32_t score) {
    QuorlinManager::instance->quorlinSDK->addRankData(score);
}

void SDKInstance::ExitGame() {
    PaymentSDK::exitGame();
}

}
