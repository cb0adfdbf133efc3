/*
 * Shows banner posters from the push service's list a limited number of times a day. ShowPush
 * keeps the day and the number of the next showing in the preferences, and drops the posters whose
 * dayPushTimes that number has passed.
 */
#include "game/menu/title/cover_scene.h"

#include "game/sdk/ui/panel_banner_push.h"
#include "game/sdk/ui/push_mgr.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/date.h"
#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

namespace {

// An empty result covers both a missing service and a list without banners, and ShowPush then
// leaves the saved values alone.
PanelBannerPush::Posters knownPosters() {
    engine::logError("进入showPush方法");
    PanelBannerPush::Posters posters;
    const Ref<PushMgr> service = PushMgr::instance;
    if (!service) {
        engine::logError("======>ShowPush: bannerList null");
        return posters;
    }
    engine::logError(engine::str("pushlist长度为：", service->pushList.size()));
    for (size_t i = 0; i < service->pushList.size(); ++i) {
        const LInnerPushType type = service->pushList[i]->pushContent->mType;
        engine::logError(engine::str("pushList里第", i, "个的pushContent：", type));
        if (type == LInnerPushType::Banner) posters.push_back(service->pushList[i]);
    }
    if (posters.empty()) engine::logError("======>ShowPush: bannerList count 0");
    return posters;
}

}

// Posters of other games; each takes part in the first offers of a day.
void CoverScene::ShowPush() {
    PanelBannerPush::Posters posters = knownPosters();
    if (posters.empty()) return;
    engine::Preferences& saved = engine::preferences();
    PanelBannerPushTime = saved.getText("PanelBannerPushTime");
    PanelBannerPushNum = saved.getInt("PanelBannerPushNum", 1);
    const auto day = engine::DateTime::parse(PanelBannerPushTime);
    // Empty text means that nothing was saved yet. Text that doesn't parse starts no new day, so
    // the count goes on.
    if (PanelBannerPushTime.empty() || (day && day->date() != engine::DateTime::today())) {
        PanelBannerPushNum = 1;
        PanelBannerPushTime = engine::DateTime::now().text();
        const auto group = saved.group();
        saved.setInt("PanelBannerPushNum", PanelBannerPushNum);
        saved.setText("PanelBannerPushTime", PanelBannerPushTime);
    }
    // A poster with dayPushTimes of 2 takes part in showings 1 and 2 and is dropped at 3.
    std::erase_if(posters, [this](const auto& poster) {
        return poster->pushContent->dayPushTimes < PanelBannerPushNum;
    });
    if (posters.empty()) return;
    // Raised only when something is shown; the saved number is that of the next showing.
    saved.setInt("PanelBannerPushNum", ++PanelBannerPushNum);
    engine::logInfo("展示banner内推的UI！");
    UIManager::instance->ShowPanel("PanelBannerPushUI", 0);
    PanelBannerPush::instance->Init(posters, {});
}

}
