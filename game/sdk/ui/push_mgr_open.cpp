/*
 * Gives the public methods and the component hooks of PushMgr bodies that only report their name
 * to engine::notBuilt, so none of them sets instance or fills pushList.
 */
#include "game/sdk/ui/push_mgr.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PushMgr::ActionListLInnerPushModel(const std::optional<LInnerPushAPI::Models>&, const std::optional<LInnerPushAPI::Models>&) { engine::notBuilt("PushMgr::ActionListLInnerPushModel"); }
void PushMgr::ResetBannerPustNum() { engine::notBuilt("PushMgr::ResetBannerPustNum"); }
void PushMgr::onWake() { engine::notBuilt("PushMgr::onWake"); }
void PushMgr::onFirstFrame() { engine::notBuilt("PushMgr::onFirstFrame"); }
void PushMgr::onRemoved() { engine::notBuilt("PushMgr::onRemoved"); }

}
