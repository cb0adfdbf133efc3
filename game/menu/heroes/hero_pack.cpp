/*
 * Finds, fetches and offers the asset pack that belongs to a hero. The pack's name is worked out
 * from the hero's item id, and Download and Offer end in the same load. Offer only starts it once
 * the player agrees.
 */
#include "game/menu/heroes/hero_pack.h"

#include "game/app/data_controller.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/app/packs/ui_universal_view_download.h"
#include "game/heroes/records/role_attr.h"

#include "engine/base/text.h"

namespace game {

namespace {

constexpr int32_t firstHero = 100;

// Ids start at 100 and packs at 1, so hero 102 has "player3".
std::string packOf(int32_t hero) {
    return engine::str("player", hero - firstHero + 1);
}

// The pack's name serves as both bundle and asset name. The loaded object is dropped here; the
// callback only learns that loading is done.
void load(int32_t hero, Component* host, const CallBack_Void& then) {
    const std::string pack = packOf(hero);
    AppBundleAgent::LoadAssetBundle<SceneObject>(host, pack, pack, true, false,
                                                 [then](const auto&) { then(); }, {});
}

}

bool HeroPack::isMissing(const RoleAttr& hero) {
    const std::string pack = packOf(hero.itemID);
    return hero.itemID != firstHero && !AppBundleAgent::HasAssetInLocal(pack, pack);
}

void HeroPack::Download(const RoleAttr& hero, Component* host, const CallBack_Void& then) {
    load(hero.itemID, host ? host : DataController::instance.get(), then);
}

// The answer comes after this call has returned, so the lambda keeps the id and copies of the
// owner and callback, not the reference to the hero.
void HeroPack::Offer(const RoleAttr& hero, Component* host, const CallBack_Void& then) {
    const Ref<Component> owner = host ? host : DataController::instance.get();
    const CallBack_Void yes{owner, [=, id = hero.itemID] { load(id, owner.get(), then); }};
    UIUniversalViewDownload::Show("DownloadInfo1", AppBundleAgent::GetAssetSize(false, {packOf(hero.itemID)}),
                                  yes, {});
}

}
