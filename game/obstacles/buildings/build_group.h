#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"
#include "game/track/data/record.h"
#include "game/track/data/types.h"

#include <map>

namespace game {

class DataSerializableProxyBehavior;
class DeadTrigger;
class RoadChangeTrigger;
class RoadSplineTrigger;
class TimeTravelEntranceGroup;
struct BuildGroupData;
struct BuildHoleControlData;
struct BuildInfo;
struct BuildPathSelectData;
struct RoadBakingData;

// One plan of the buildings beside a road piece. It shows them all at once, or each as the runner comes near.
class BuildGroup : public Component {
    DESCRIBED(BuildGroup)
public:
    std::vector<std::shared_ptr<BuildInfo>> buildList;
    // What shows: of buildPathSelect, then buildHoleControl, then buildList.
    std::vector<Ref<SceneObject>> builds;
    std::vector<Ref<DeadTrigger>> deadZone;
    std::vector<Ref<SceneObject>> boxCollider;
    std::vector<Ref<RoadChangeTrigger>> roadChange;
    std::vector<Ref<RoadSplineTrigger>> roadSpline;
    std::shared_ptr<RoadBakingData> roadBakingData;
    Records<BuildPathSelectData> buildPathSelect;
    Records<BuildHoleControlData> buildHoleControl;
    BuildStyle curBuildSyle = BuildStyle::普通;
    BuildLoadType buildLoadType = BuildLoadType::允许动态加载;
    Ref<TimeTravelEntranceGroup> timeTravelEntranceGroup; // of the building last shown or hidden
    std::vector<Ref<SceneObject>> combines;
    std::map<std::string, std::vector<bool>> buildStaticList;

    void CreateBuildGroup(std::shared_ptr<const BuildGroupData> data);
    void Init(BuildLoadType buildLoadType);
    bool IsBuildLoadStatic() const;
    void SetRoadBakingData(std::shared_ptr<RoadBakingData> data) { roadBakingData = data; }
    void ShowBuild(); // all
    bool ShowBuildInRunning(Vector3 position) const;
    bool HideBuildInRunning(Vector3 position) const;
    void DestroyBuild();
    void DestroyBuildExcept(Ref<SceneObject> obj);
    void ResetStaticMode(Ref<SceneObject> obj);

    // All below is for authoring. The first three are sent as messages.
    void TransBuildGroup();
    void SerializeBuilds();
    void DeserializeBulids();
    void TransBuildGroupData(Ref<DataSerializableProxyBehavior> target);
    bool CheckBuild(Ref<SceneObject> obj) const;
    bool CheckBuilds() const;
    bool CheckBuildGroup() const;
    void CreateDeadZone();
    void CreateCollision();
    void CreateRoadChangeTrigger();
    void CreateRoadSplineTrigger();
    void CreateFishPushTirgger();

protected:
    void onWake() override;
    void onFrame() override;

private:
    void TakeRecords(const BuildGroupData& data);
    // Each puts a record's building into its slot.
    void Show(BuildPathSelectData& data, Ref<SceneObject>& slot);
    void Show(BuildHoleControlData& data, Ref<SceneObject>& slot);
    void Show(BuildInfo& info, Ref<SceneObject>& slot);
    void PutBack(Ref<SceneObject>& slot);
    template <class Data> Ref<SceneObject> Place(const Data& data);
    template <class Data> void Update(Data& data, Ref<SceneObject>& slot);
    // All records in the order of their slots.
    template <class Visit> void EachSlot(Visit visit);
    bool IsNear(const BuildInfo&, Vector3 position) const;
    bool IsNear(const IDataSerializable&, Vector3 position) const;
    bool IsPassed(const BuildInfo&, Vector3 position) const;
    bool IsPassed(const IDataSerializable&, Vector3 position) const;
    void ApplyRoadLight();
    SceneObject& AddVolume(const char* name, const char* layer, bool isTrigger);

    std::shared_ptr<const BuildGroupData> stored; // until it is first shown: few of a piece's plans ever are
    uint32_t frames = 0;
    Vector3 lastPlace; // of the player when it was looked around last
};

}
