#pragma once

#include "game/core/types.h"
#include "game/engine.h"
#include "game/tasks/offers/types.h"

#include "engine/scene/event.h"

#include <string>

namespace game {

// A button that plays a video and pays coins or diamonds for it.
class PlayFreeVideoButton : public Component {
    DESCRIBED(PlayFreeVideoButton)
public:
    bool isAuto = true; // there in one store only
    int32_t m_GetCoin = 2000, m_GetDiamond = 10;
    IosVideoType videoType = IosVideoType::none;
    ItemIDCustom idCustom = ItemIDCustom::Diamond;
    engine::Event<> onEvent; // it was watched

    void OnClickPlayVideo();
    void SetMessage(const std::string& name); // "金币" or "钻石"

protected:
    void onWake() override;
    void onEnabled() override { isWatching = false; }

private:
    bool isWatching = false;
};

}
