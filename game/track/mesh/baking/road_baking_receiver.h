#pragma once

#include "game/engine.h"
#include "game/track/mesh/baking/road_baking_data.h"

#include <map>

namespace game {

// On the object "Baking": keeps how the road pieces placed under it were lit.
class RoadBakingReceiver : public Component {
    DESCRIBED(RoadBakingReceiver)
public:
    static inline Ref<RoadBakingReceiver> instance;
    std::map<std::string, Records<RoadBakingData>> roadBakingDic; // by road piece

    // Found by its name when it isn't known yet.
    static Ref<RoadBakingReceiver> Instance();
    // Takes the records of all pieces under it, and the pieces away.
    void SaveData();
    void ClearData() { roadBakingDic.clear(); }

    static Records<LightmapBakingData> GetRoadBakingData(SceneObject& road);
    static Records<LightmapBakingArrayData> GetBuildBakingData(SceneObject& build);
    static bool CheckBakingExist(const Records<RoadBakingData>& list, int32_t buildId);
    // Or none.
    std::shared_ptr<RoadBakingData> GetRoadBakingData(const std::string& roadName, int32_t buildId) const;

protected:
    void onWake() override { instance = this; }
};

}
