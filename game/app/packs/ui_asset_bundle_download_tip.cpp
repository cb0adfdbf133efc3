/*
 * Shows a download's progress as a bar and as a text of done and total size. Show opens the panel
 * and resets it through Init; the downloading code then names the pack with StartDownloadPack and
 * feeds UpdateProgress. Closing cancels through AppBundleAgent if a pack has been named, then
 * hides the panel.
 */
#include "game/app/packs/ui_asset_bundle_download_tip.h"

#include "game/app/packs/app_bundle_agent.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIAssetBundleDownloadTip, AutoFitLanguage,
         FIELDS(progress, imgProgerss, packSizeText, curBehaviour, packName, packTotalSize, startPackSizeText)
             METHODS(StartDownloadPack, UpdateProgress, UpdatePackSizeText, OnClickClose, OnClose))

static const DeveloperScreens::Entry assetBundleDownloadTipScreen(UIAssetBundleDownloadTip::c_name, [] {
    UIAssetBundleDownloadTip::Show(nullptr, 10 << 20);
    UIAssetBundleDownloadTip::instance->UpdateProgress(0.5f);
});

void UIAssetBundleDownloadTip::Show(Component* behaviour, int32_t totalSize) {
    UIManager::instance->ShowPanel(c_name, UIManager::instance->GetTopPanelZ() + 1000);
    instance->Init(behaviour, totalSize);
}

void UIAssetBundleDownloadTip::Hide() {
    UIManager::instance->HidePanel(c_name, false);
}

void UIAssetBundleDownloadTip::Init(Component* behaviour, int32_t totalSize) {
    curBehaviour = behaviour;
    // Cleared so that closing before the next StartDownloadPack cannot cancel a pack named
    // earlier.
    packName.clear();
    // Has to be set before UpdateProgress, whose text is computed from it.
    packTotalSize = totalSize;
    UpdateProgress(0);
}

void UIAssetBundleDownloadTip::UpdateProgress(float value) {
    progress->setValue(value);
    UpdatePackSizeText(value);
}

void UIAssetBundleDownloadTip::UpdatePackSizeText(float percent) {
    engine::logGame(engine::str("UpdatePackSizeText.percent =", percent));
    // The share becomes a size: 0.5 of 10485760 gives 5242880, with fractions cut off.
    const auto done = static_cast<int32_t>(percent * static_cast<float>(packTotalSize));
    packSizeText->text = engine::format(startPackSizeText, GetSizeFormat(done), GetSizeFormat(packTotalSize));
}

std::string UIAssetBundleDownloadTip::GetSizeFormat(int32_t size) {
    return AppBundleAgent::GetSizeFormat(size);
}

void UIAssetBundleDownloadTip::OnClickClose() {
    if (!packName.empty()) AppBundleAgent::CancelDownload(curBehaviour, packName);
    Hide();
}

}
