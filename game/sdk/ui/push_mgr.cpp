/*
 * Asks for the invitations on the first frame, then downloads their pictures and collects the
 * usable ones in pushList. The answer arrives in ActionListLInnerPushModel, which starts one Fetch
 * routine per model; each routine passes its downloads to Keep, which decodes them and files them
 * under their model. The routines overlap, so the order of pushList follows the arrival of the
 * pictures and not the order of the models.
 */
#include "game/sdk/ui/push_mgr.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_build.h"
#include "game/sdk/bridge/test_helper.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/render/texture.h"
#include "engine/web/web.h"

namespace game {

DESCRIBE(PushMgr, Component, METHODS(ResetBannerPustNum))

void PushMgr::onWake() {
    instance = this;
}

void PushMgr::onRemoved() {
    pushList.clear();
}

void PushMgr::onFirstFrame() {
    if (engine::device().editor) {
        // The test configuration has to be in place before the request further down goes out.
        UServerTestConfig config;
        config.appId = 100031;
        config.channelId = "8000000";
        TestHelper::setTestConfig(config);
    }
    const auto data = DataController::instance;
    if (!GameHelper::IsIos() || !data || data->curPayType != IOSPayArea::国内版) return;
    engine::logInfo("执行getInnerPushConfig方法！");
    LInnerPushAPI::getInnerPushConfig({this, &PushMgr::ActionListLInnerPushModel});
}

void PushMgr::ActionListLInnerPushModel(const std::optional<LInnerPushAPI::Models>& icons,
                                        const std::optional<LInnerPushAPI::Models>& banners) {
    const auto count = [](const auto& list) { return list ? std::to_string(list->size()) : "null"; };
    engine::logInfo("进入ActionListLInnerPushModel");
    engine::logInfo("LInnerPushModel1: " + count(icons));
    engine::logInfo("LInnerPushModel2: " + count(banners));
    iconPushList = icons.value_or(LInnerPushAPI::Models());
    bannerPushList = banners.value_or(LInnerPushAPI::Models());
    for (const auto& model : iconPushList) startRoutine(Fetch(model));
    for (const auto& model : bannerPushList) startRoutine(Fetch(model));
}

// An invitation is in the list once its main picture has come.
Routine PushMgr::Fetch(std::shared_ptr<LInnerPushModel> model) {
    if (model->imgUrl.empty()) co_return;
    const auto icon = engine::web::get(model->imgUrl);
    co_await endOf(icon);
    if (!Keep(*icon, model->imgUrl, model, &InnerPushCombine::iconTexture)) co_return;
    if (model->mType != LInnerPushType::Banner || model->jumpImgUrl.empty()) co_return;
    const auto front = engine::web::get(model->jumpImgUrl);
    co_await endOf(front);
    Keep(*front, model->jumpImgUrl, model, &InnerPushCombine::jumpIconTexutur);
}

bool PushMgr::Keep(const engine::web::Request& answer, const std::string& address,
                   const std::shared_ptr<LInnerPushModel>& model,
                   std::shared_ptr<engine::Texture> InnerPushCombine::*place) {
    const auto picture = answer.error.empty() ? engine::Texture::decode(answer.bytes) : nullptr;
    if (!picture) {
        engine::logWarning(engine::str("no picture from ", address, ": ", answer.error));
        return false;
    }
    // Entries are matched by the model's pointer, not its content. For a banner the first picture
    // creates the entry and the second finds it again, so two pictures still make one entry.
    for (const auto& entry : pushList)
        if (entry->pushContent == model) {
            (*entry).*place = picture;
            return true;
        }
    auto entry = std::make_shared<InnerPushCombine>();
    entry->pushContent = model;
    (*entry).*place = picture;
    pushList.push_back(entry);
    return true;
}

void PushMgr::ResetBannerPustNum() {
    engine::logInfo("重置今天的内推计数panelBannerPushNum");
    engine::preferences().setInt("PanelBannerPushNum", 1);
}

}
