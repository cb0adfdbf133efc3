#include "game/sdk/bridge/sdk_link_ui.h"

namespace game {

DESCRIBE(SDKLinkUI, Component,
         METHODS(giveUserReward, reduceUserItems, AddItem, getNeverReadMailNum,
                 OnUploadRankScoreResultReceiver, OnGetRankDataResultReceiver, RefuseStoragePermission))

}
