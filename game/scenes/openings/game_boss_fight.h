#pragma once

#include "game/scenes/openning_base.h"

namespace game {

// A boss comes onto the road while the hero gets ready.
class GameBossFight : public OpenningBase {
    DESCRIBED(GameBossFight)
public:
    Ref<engine::ClipPlayer> bossAnim;
    Ref<SceneObject> bossFightkaichang; // props of the show
    Ref<SceneObject> road;
    std::vector<Ref<SceneObject>> bossEffect; // the clips' events start them

    void _InnerStartCG() override;
    Routine PlayBossFightCG();
    void BossFightEnd() { OnOpenningFinished(); }

protected:
    void onWake() override;
};

}
