#pragma once

#include "game/engine.h"
#include "game/road/triggers/game_push_item.h"

namespace engine {
class Camera;
class Clip;
class ClipPlayer;
}

namespace game {

class EnemyControl;

// The run holds and a camera of its own shows what is offered: a mech or a flight.
class PushItemCamera : public Component {
    DESCRIBED(PushItemCamera)
public:
    Ref<engine::ClipPlayer> ani;
    std::vector<std::shared_ptr<engine::Clip>> clips; // one an offer
    Ref<engine::Camera> pushCamera;
    GamePushItem::PushType pushType = GamePushItem::PushType::机甲;
    int32_t id = 0; // of the clip
    int32_t storyId = 0;
    std::vector<Ref<EnemyControl>> pushEnemyList;

    void OnStart(Ref<SceneObject> target, GamePushItem::PushType pushType, int32_t id, int32_t storyId,
                 std::vector<Ref<EnemyControl>> pushEnemyList);
    void ShowWhiteScreen();
    void ChangeWeapon();
    void ShowPushCamera();
    Routine PlaySelectAni();
    // Events of the clips.
    void ShowPushEnemy();
    void ShowStory();
    void ReleaseSkill();

protected:
    void onLateFrame() override;

private:
    void Stand(bool isStanding);

    Ref<SceneObject> target_;
};

}
