#pragma once

#include "game/engine.h"

#include <string>
#include <vector>

namespace engine {
class ParticleSystem;
}

namespace game {

class UITimer;

// A box full of coins: some with each tap, until it is empty and fills again.
class MapCollection : public Component {
    DESCRIBED(MapCollection)
public:
    int32_t m_minCoin = 1, m_maxCoin = 1;
    float m_probablity = 0; // of a pack's offer, with each tap
    int32_t c_energyMax = 30;
    float c_minuteMax = 1;
    int32_t m_version = 1; // a new one begins with a full box
    Ref<UITimer> m_timer;
    std::string m_stringGet = "{0}"; // taps left
    Ref<SceneObject> m_objectGet;    // while there are any
    std::vector<Ref<engine::ParticleSystem>> m_listParticle;
    int32_t m_particleIndex = 0;

    void OnClickCollection();
    void ShowRandomPackage();
    static bool m_isShowPackage();

protected:
    void onEnabled() override;

private:
    void init();
    void Fill();
    void ShowLeft(int32_t seconds);
    void Sparkle();
    void Offer();
    Routine OfferToRestingFinger();
    int32_t m_energy() const;
    void setEnergy(int32_t taps) const;
    std::string energyKey() const;
    std::string timeKey() const;

    engine::RoutineHandle offer_;
};

}
