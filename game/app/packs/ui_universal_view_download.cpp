/*
 * Asks the player to confirm a download of a given size and runs one of two callbacks. Show opens
 * the panel and init stores the callbacks and fills in the question. OnClickOK and OnClose then
 * each close the panel and call theirs.
 */
#include "game/app/packs/ui_universal_view_download.h"

#include "game/app/data_controller.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIUniversalViewDownload, AutoFitLanguage, FIELDS(m_text, Confirmtext) METHODS(OnClickOK, OnClose))

// Downloads all that is missing, again and again if need be.
static const DeveloperScreens::Entry universalViewDownloadScreen(UIUniversalViewDownload::c_name, [] {
    UIUniversalViewDownload::Show("DownloadInfo2", AppBundleAgent::GetAssetSize(true),
                                  [] {
                                      const auto& packs = AppBundleAgent::packageName;
                                      AppBundleAgent::LoadAssetBundles<SceneObject>(
                                          DataController::instance, packs, packs, true, false, {}, {});
                                  },
                                  {});
});

void UIUniversalViewDownload::Show(const std::string& infoKey, const std::string& totalSize,
                                   const CallBack_Void& OkCallback, const CallBack_Void& Cancel,
                                   int32_t depth) {
    // Opened before init, which works on the instance.
    openOnTop(depth + 200);
    instance->init(infoKey, totalSize, OkCallback, Cancel);
}

void UIUniversalViewDownload::init(const std::string& infoKey, const std::string& totalSize,
                                   const CallBack_Void& OkCallback, const CallBack_Void& Cancel) {
    _OkCallback = OkCallback;
    _Cancel = Cancel;
    // A text of "Load {0}?" with the size "12MB" becomes "Load 12MB?".
    Confirmtext->text = engine::format(GameHelper::GetStrByKey(infoKey), totalSize);
}

void UIUniversalViewDownload::OnClickOK() {
    // Without a network the panel stays open and the callback is kept, so the player can press OK
    // again later.
    if (!GameHelper::isInternet())
        return UIManager::instance->showAlertTip(GameHelper::GetStrByKey("KeyNetError"));
    // Closed before the callback runs; otherwise a callback that shows this panel again would have
    // its new question closed at once.
    close();
    _OkCallback();
}

void UIUniversalViewDownload::OnClose() {
    close();
    _Cancel();
}

}
