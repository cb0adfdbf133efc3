#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"

namespace engine {
class Collider;
}

namespace game {

class ObstacleComponent;
struct BrokenLineAnimEvent;
struct ObstacleComponentFieldInfo;

// Walks an obstacle from point to point. On the way it throws an item away, or grabs one.
struct BrokenLineAttribute {
    DESCRIBED(BrokenLineAttribute)
    BrokenLineOpenType openType = BrokenLineOpenType::扔物品;
    std::vector<Ref<SceneObject>> brokenLinePoints;
    std::vector<std::shared_ptr<BrokenLineAnimEvent>> brokenLineEvent;
    Ref<SceneObject> catchTrans; // the hand
    float activeDistance = 0;
    bool openDistanceMode = false; // measured straight, not along the player's way
    BrokenLineSpawnType spawnType = BrokenLineSpawnType::收集物;
    int32_t spawnID = 0;               // of the item, from 1
    int32_t catchAnimID = 0;           // number of the event, from 1, that lets it go
    float startSpeed = 0, gravity = 0; // of its fall
    bool isInertia = false;            // it keeps the player's speed
    ActiveType activeType = ActiveType::距离激活;
    Ref<SceneObject> triggerTarget;
    std::vector<Vector3> brokenLinePos; // in the world, with the obstacle's own place first
    Ref<SceneObject> Self;
    Ref<ObstacleComponent> obs;
    int32_t eventIndex = 0, lineIndex = 0; // that come next
    std::shared_ptr<BrokenLineAnimEvent> curAnimEvent;
    Vector3 direction, target; // of the current leg
    bool isMoveEnd = false, isItemFall = false;
    Ref<SceneObject> curItem; // also once thrown
    float curStartSpeed = 0;
    float offset_y = 0; // from the item's bottom to its origin
    Vector3 inertiaDir;

    void Init(Ref<ObstacleComponent> obstacle);
    void Reset(); // and start
    void Logic(); // each frame
    void RecycleItem();
    void OnCatchItemTrigger(engine::Collider& other);
    void Deserialize(const ObstacleComponentFieldInfo& info, Ref<SceneObject> trans, bool isRunning);
    // Turns to the next leg; true when there is none.
    bool CheckDirection();
    bool IsBrokenLinePoint() const;
    void ChangeAnimEvent();
    void CreateItem();
    static bool CheckObjectName(Ref<SceneObject> trans, const std::string& name);

    // For authoring.
    void DrawGizmos(Ref<SceneObject> trans);
    // The list with one more at a place, and without the one there.
    template <class T> static std::vector<T> AddNewObject(std::vector<T> list, T element, int32_t index) {
        list.insert(list.begin() + index, std::move(element));
        return list;
    }
    template <class T> static std::vector<T> ClearObject(std::vector<T> list, int32_t index) {
        list.erase(list.begin() + index);
        return list;
    }

private:
    void LetItemFall(float dt);
    void MeasureItem();
    void Forget(const SceneObject& item);
    Ref<SceneObject> lostItem; // switched off by others, who may have put it into its pool
};

}
