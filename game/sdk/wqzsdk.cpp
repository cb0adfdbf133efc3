#include "game/sdk/wqzsdk.h"

#include "game/sdk/ads/push.h"
#include "game/sdk/analystics.h"
#include "game/sdk/sdk_log.h"
#include "game/sdk/user.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(WQZSDK, void,
         STATICS(serverControlData, isAlreadyRefuseStoragePermission)
             METHODS(GetServerParamB, GetServerParamI, GetServerParamF, GetServerParamS, isFirstOpenDay,
                     HasBannerShow, GetBannerHeight, checkCanDisplayVideoEnter, canPlayToday, getCountryCode,
                     getLanguage, isInstallFB))

std::shared_ptr<SDKCallback> WQZSDK::mInf;
std::shared_ptr<Push> WQZSDK::push = std::make_shared<Push>();
std::shared_ptr<Analystics> WQZSDK::analys = std::make_shared<Analystics>();
std::shared_ptr<User> WQZSDK::user = std::make_shared<User>();
std::shared_ptr<__LogSender> WQZSDK::log = std::make_shared<__LogSender>();

}
