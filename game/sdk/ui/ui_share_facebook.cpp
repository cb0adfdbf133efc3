/*
 * Opens a panel that offers to share a text on Facebook, on GP builds only. Show stores the text,
 * opens the panel and then fills the label, while the buttons either start the share or close the
 * panel after logging the refusal.
 */
#include "game/sdk/ui/ui_share_facebook.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/log.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIShareFaceBook, AutoFitLanguage,
         FIELDS(Sharecontent) METHODS(Show, OnclickShare, OnClickClose, OnClose))

void UIShareFaceBook::Show(const std::string& shareCont) {
    if (!GameHelper::IsGP()) return;
    StrShareCont = shareCont;
    openOnTop(200);
    engine::logInfo("SetCameraH11");
    // The label can be filled only once the panel exists, so this follows openOnTop.
    if (instance && instance->Sharecontent) instance->Sharecontent->text = StrShareCont;
    MusicManager::PlayAudioNew("ShareUI", true, 0, true);
}

void UIShareFaceBook::OnclickShare() {
    // The outcome of the share is only logged, and the click is reported below even when Facebook
    // is not installed.
    if (WQZSDK::isInstallFB())
        WQZSDK::ShareFacebook([](bool isShared) { engine::logInfo(isShared ? "分享成功！" : "分享失败"); },
                              "");
    else
        GameHelper::ShowAlertTipWithKey("UnInstallFBTip");
    GameHelper::SendGPFirebaseLog("Entergamelog", "Facebook分享按钮", false);
}

void UIShareFaceBook::OnClickClose() {
    GameHelper::SendGPFirebaseLog("Entergamelog", "Facebook拒绝分享按钮", false);
    OnClose();
}

void UIShareFaceBook::OnClose() {
    MusicManager::PlayOneShotUI("buttonClick");
    engine::logInfo("SetCameraH12");
    close();
}

}
