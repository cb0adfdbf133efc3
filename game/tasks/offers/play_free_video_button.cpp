/*
 * Plays a video for coins or diamonds when its button is tapped. The item and its count go to
 * UniversalVideoManager with the request; here only onEvent is raised once the video was watched.
 * isWatching blocks further taps until the result arrives or the button is enabled again.
 */
#include "game/tasks/offers/play_free_video_button.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/sdk/ui/universal_video_manager.h"

#include "engine/base/describe.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(PlayFreeVideoButton, Component,
         FIELDS(isAuto, m_GetCoin, m_GetDiamond, videoType, idCustom, onEvent)
             METHODS(OnClickPlayVideo, SetMessage))

void PlayFreeVideoButton::onWake() {
    if (isAuto) object().setActive(GameHelper::IsIos());
    if (const auto button = object().get<engine::Button>())
        button->onClick += {this, &PlayFreeVideoButton::OnClickPlayVideo};
}

void PlayFreeVideoButton::OnClickPlayVideo() {
    const bool isCoin = idCustom == ItemIDCustom::Coin;
    // Any other item asks for a count of 0.
    const int32_t count = isCoin ? m_GetCoin : idCustom == ItemIDCustom::Diamond ? m_GetDiamond : 0;
    const bool isBeforeRun = videoType == IosVideoType::机甲技能界面 || videoType == IosVideoType::备战界面;
    if (isBeforeRun && !KVUIInterface::instance->mInf->GetIsAllToturialFinish())
        return GameHelper::ShowAlertTip("先完成游戏内的引导吧！");
    if (std::exchange(isWatching, true)) return;
    // The button may be destroyed while the video runs; the reference is then null and the event
    // is not raised.
    const Ref<PlayFreeVideoButton> self = this;
    UniversalVideoManager::PlayVideo(static_cast<int32_t>(videoType), static_cast<int32_t>(idCustom), count,
                                     [self](bool isWatched) {
                                         if (!self) return;
                                         self->isWatching = false;
                                         if (isWatched) self->onEvent();
                                     });
}

void PlayFreeVideoButton::SetMessage(const std::string& name) {
    if (const auto label = object().child("Text"))
        label->get<engine::Text>()->text = GameHelper::GetStrByCHS("免费" + name);
    // Other names change only the label and keep the item as it was.
    if (name == "金币") idCustom = ItemIDCustom::Coin;
    if (name == "钻石") idCustom = ItemIDCustom::Diamond;
}

}
