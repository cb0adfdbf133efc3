/*
 * Reports each call through engine::notBuilt and routes nothing: the rank callbacks are not
 * called, and a refused storage permission sets no flag and raises no event.
 */
#include "game/sdk/bridge/sdk_link_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The empty reference reads as no instance, so callers have to test it before use.
Ref<SDKLinkUI> SDKLinkUI::Instance() { engine::notBuilt("SDKLinkUI::Instance"); return {}; }
void SDKLinkUI::CheckEnv() { engine::notBuilt("SDKLinkUI::CheckEnv"); }
// Also empty, which callers must treat as having no receiver.
Ref<SDKCallbackInf> SDKLinkUI::inf() { engine::notBuilt("SDKLinkUI::inf"); return {}; }
void SDKLinkUI::giveUserReward(const std::string&) { engine::notBuilt("SDKLinkUI::giveUserReward"); }
void SDKLinkUI::reduceUserItems(const std::string&) { engine::notBuilt("SDKLinkUI::reduceUserItems"); }
void SDKLinkUI::getNeverReadMailNum() { engine::notBuilt("SDKLinkUI::getNeverReadMailNum"); }
void SDKLinkUI::OnUploadRankScoreResultReceiver(const std::string&) { engine::notBuilt("SDKLinkUI::OnUploadRankScoreResultReceiver"); }
void SDKLinkUI::OnGetRankDataResultReceiver(const std::string&) { engine::notBuilt("SDKLinkUI::OnGetRankDataResultReceiver"); }
void SDKLinkUI::RefuseStoragePermission(const std::string&) { engine::notBuilt("SDKLinkUI::RefuseStoragePermission"); }
void SDKLinkUI::onWake() { engine::notBuilt("SDKLinkUI::onWake"); }

}
