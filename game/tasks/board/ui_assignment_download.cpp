/*
 * Finds which asset packs aren't on the device and downloads them from the task board. There are
 * two ways in: a page offered once for the buildings, and a button for everything missing. Both
 * pass what was loaded to use(), which hands it on to the game interface.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/app/packs/ui_universal_view_download.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/values/player_utils.h"
#include "game/tasks/board/ui_assignment.h"

#include "engine/base/text.h"
#include "engine/tween/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

// The board offers what a world build still has to download.
namespace game {

namespace {

constexpr char buildings[] = "build";
constexpr float foldTime = 0.5f;

void use(const std::string& pack, const std::vector<Ref<SceneObject>>& objects) {
    KVUIInterface::instance->mInf->LoadAssetBundleResources(pack, objects);
}

// At low quality the buildings don't count as missing, so they are neither offered nor loaded.
bool areBuildingsMissing() {
    return !DataController::isQualityLow && !AppBundleAgent::HasAssetInLocal(buildings, buildings);
}

}

std::vector<std::string> UIAssignment::missingPacks() {
    std::vector<std::string> packs;
    if (areBuildingsMissing()) packs.emplace_back(buildings);
    // Checks player2 to player6. The order of the list matters: its last entry marks the end of
    // the download in OnClickDownloadData.
    for (int32_t hero = 2; hero <= 6; ++hero)
        if (const std::string pack = engine::str("player", hero);
            !AppBundleAgent::HasAssetInLocal(pack, pack))
            packs.push_back(pack);
    return packs;
}

void UIAssignment::OfferDownload() {
    constexpr char isOffered[] = "isShowDownLoadAsset";
    const bool isFirst = PlayerUtils::GetInt(isOffered, 0) == 0;
    // Saved on the first call whether or not the page appears, so the offer isn't repeated.
    if (isFirst) PlayerUtils::Save(isOffered, 1);
    downPage->setActive(isFirst && areBuildingsMissing());
    if (downPage->isActive())
        downpageTextTip->text = engine::format(GameHelper::GetStrByKey("DownloadInfo3"),
                                               AppBundleAgent::GetAssetSize(false, {buildings}));
}

void UIAssignment::OnClickDownloadData() {
    // The list is made once and copied into both callbacks, since they run after this method has
    // returned and must agree on which pack is last.
    const std::vector<std::string> packs = missingPacks();
    const auto load = [this, packs] {
        const auto loaded = [this, packs](const std::string& pack,
                                          const std::vector<Ref<SceneObject>>& objects) {
            use(pack, objects);
            // With build, player3 and player5 missing, the arrival of player5 hides the button.
            if (pack == packs.back()) downloadDataButton->setActive(false);
        };
        AppBundleAgent::LoadAssetBundles<SceneObject>(this, packs, packs, true, true, {this, loaded}, {});
    };
    UIUniversalViewDownload::Show(DataController::isQualityLow ? "DownloadInfo4" : "DownloadInfo2",
                                  AppBundleAgent::GetAssetSize(false, packs), {this, load}, {});
}

void UIAssignment::OnclickDownAllData() {
    if (areBuildingsMissing())
        AppBundleAgent::LoadAssetBundle<SceneObject>(
            this, buildings, buildings, true, true, [](const auto& objects) { use(buildings, objects); }, {});
    // The page goes away at once, without waiting for the download.
    HideDownPage();
}

// It folds into the button that offers the same.
void UIAssignment::OnclickCloseDownPage() {
    // The page's own image is switched off first, so it isn't seen shrinking along with the rest.
    if (const Ref<engine::Image> shade = downPage->get<engine::Image>()) shade->setEnabled(false);
    engine::tween::position(*downPage, downloadDataButton->position(), foldTime)
        .ease(engine::Ease::InOutQuad);
    // Move and shrink take the same half second, so the page is hidden as it reaches the button.
    engine::tween::scale(*downPage, 0, foldTime).onComplete({this, &UIAssignment::HideDownPage});
}

}
