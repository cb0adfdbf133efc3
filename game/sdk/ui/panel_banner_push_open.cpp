/*
 * Gives the methods of the poster row bodies that only pass their own name to engine::notBuilt.
 * The arguments are left unnamed and no field is touched, so neither the list nor the close
 * callback given to Init is kept. A program can link only one definition of each method, so these
 * bodies cannot stand beside others for the same class.
 */
#include "game/sdk/ui/panel_banner_push.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GamePushItem::SetData(const std::shared_ptr<InnerPushCombine>&) { engine::notBuilt("GamePushItem::SetData"); }
void GamePushItem::OnDownload() { engine::notBuilt("GamePushItem::OnDownload"); }
void PanelBannerPush::Init(const Posters&, const CallBack_Void&) { engine::notBuilt("PanelBannerPush::Init"); }
void PanelBannerPush::OnClose() { engine::notBuilt("PanelBannerPush::OnClose"); }
void PanelBannerPush::SetScroller() { engine::notBuilt("PanelBannerPush::SetScroller"); }
void PanelBannerPush::SetContentHeight() { engine::notBuilt("PanelBannerPush::SetContentHeight"); }
void PanelBannerPush::InitCountent() { engine::notBuilt("PanelBannerPush::InitCountent"); }
void PanelBannerPush::Move(bool) { engine::notBuilt("PanelBannerPush::Move"); }
void PanelBannerPush::onWake() { engine::notBuilt("PanelBannerPush::onWake"); }
void PanelBannerPush::onFirstFrame() { engine::notBuilt("PanelBannerPush::onFirstFrame"); }
void PanelBannerPush::onFrame() { engine::notBuilt("PanelBannerPush::onFrame"); }
void PanelBannerPush::onLateFrame() { engine::notBuilt("PanelBannerPush::onLateFrame"); }

}
