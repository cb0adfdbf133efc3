#include "game/sdk/ui/panel_banner_push.h"

#include "engine/ui/image.h"
#include "engine/ui/scroll_view.h"

namespace game {

DESCRIBE(GamePushItem, Component, FIELDS(pushBg, pushIcon) METHODS(OnDownload))
DESCRIBE(PanelBannerPush, Component,
         FIELDS(mScrollRect, mContentRect, pushItemTemplate, timeInterval, moveSpeed)
             METHODS(OnClose, SetScroller))

}
