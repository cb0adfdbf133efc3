#include "game/sdk/ui/universal_video_manager.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UniversalVideoManager, void,
         STATICS(cameraHeight, bannerHeight, isHidebanner)
             METHODS(isAdsOpen, HideBanner, SetBannerHeight, SetCameraH, PlayVideoByOpenViewTimes,
                     DeleteVideoKey))

}
