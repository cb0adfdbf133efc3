#pragma once

#include "game/bosses/running/throw_records.h"
#include "game/engine.h"

namespace game {

class PlebControl;
class PlebTutorial;
struct PickupData;

// Makes running bosses from their template when the road first asks for them, then shows and hides them.
class PlebManager : public Component {
    DESCRIBED(PlebManager)
public:
    static inline Ref<PlebManager> instance;

    std::vector<Ref<PlebControl>> plebList; // by id; empty until first shown
    Ref<SceneObject> prefab;
    Ref<PlebTutorial> tutorial;
    std::vector<CommonBossThrowList> commonAttackList; // by level of the boss
    bool isShowLog = false;

    // Looks for it in the scene if need be.
    static Ref<PlebManager> Instance();
    Ref<PlebControl> ShowPleb(int32_t plebId);
    // None, and a line in the log, for an unknown one.
    Ref<PlebControl> GetPleb(int32_t plebId);
    bool HasPleb(int32_t plebId) const;
    bool CheckPleb(int32_t plebId) const;
    void HidePleb(int32_t plebId);
    void HideAllPleb();
    // Does a boss take that pickup?
    bool HitItem(Vector3 itemPosition, int32_t spawnID, const std::vector<PickupData>& pickupDataList);

    // What both have is taken from the source.
    template <class Map> static void DictionaryCopy(Map& target, const Map& source) {
        for (const auto& [key, value] : source) target.insert_or_assign(key, value);
    }

protected:
    void onWake() override;

private:
    void Forget();
};

}
