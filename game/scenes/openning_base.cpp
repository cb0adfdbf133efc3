#include "game/scenes/openning_base.h"

#include "game/run/player/player_control.h"
#include "game/scenes/game_openning.h"
#include "game/scenes/player_model_controller.h"

#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(OpenningBase, Component, FIELDS(cam, anim) METHODS(_InnerStartCG))

void OpenningBase::StartCG(int32_t type, engine::Delegate<void()> callback) {
    const auto hero = [] { return PlayerControl::Instance()->characterModelCtrl; };
    if (hero()) hero()->SetPlayerModelNormalScale();
    OnOpenningFinished = {Ref<Object>(this), [=, this] {
                              if (hero()) hero()->ResetPlayerModelScale();
                              if (type == 0)
                                  object().getInParents<GameOpenning>()->gameStart();
                              else
                                  callback();
                              if (hero()) hero()->ShowPoliceLightEffect(true);
                          }};
    _InnerStartCG();
}

}
