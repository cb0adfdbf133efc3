#include "game/server/quorlin_sdk.h"

namespace game {

DESCRIBE(QuorlinSDK, Component,
         FIELDS(appId, chanelId, testParamKey, testParamValue, isSDKInitialized)
             METHODS(onGotPackageListData, onGotRankInfo, onGotBeatRat, giveUserReward, addUserItem, AddItem,
                     reduceUserItems, GetNeverReadMailNum, getUnReadMailNum, IsNameOK, showActivityPage,
                     JumpIntoGameType, activityIconPath, ShareoWXCallback, LeShiLoginStatus, LoginQHSuccess,
                     LoginAZSuccess))

}
