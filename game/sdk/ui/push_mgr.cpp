#include "game/sdk/ui/push_mgr.h"

#include "engine/render/texture.h"

namespace game {

DESCRIBE(PushMgr, Component, METHODS(ResetBannerPustNum))

}
