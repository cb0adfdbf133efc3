// What a shot catches, and how it shows.
#include "game/core/helper/game_helper_objects.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/fishing/fish_manager.h"
#include "game/modes/fishing/game_run_fish_ui.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/base/random.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/scene/scene_object.h"
#include "engine/tween/tween.h"

namespace game {

using engine::random::range;

// The UI camera turns the screen point into world space, and z is flattened to 0 so that net and
// coins share one plane. An id below 1 means no fish: coins fly, no chance is rolled, no net
// shows, and the answer is true.
bool GameRunFishUI::game_catchFish(int32_t fishID, float x, float y, float z, int32_t coins,
                                   bool isRecorded) {
    Vector3 place = GameRunUI::UICamera()->screenToWorld({x, y, z});
    place.z = 0;
    if (fishID < 1) {
        catchFish_coins(place, coins);
        return true;
    }
    if (!catchFish(fishID, place, coins, isRecorded)) return false;
    showNet(place);
    return true;
}

// With no point given, the coins start around the counter itself, and no net shows even on a
// catch.
bool GameRunFishUI::game_catchFish(int32_t fishID, int32_t coins, bool isRecorded) {
    return catchFish(fishID, m_objectCoins->position(), coins, isRecorded);
}

// An unknown id or a missed roll returns false before any sound, record or coin, so a miss leaves
// no trace.
bool GameRunFishUI::catchFish(int32_t fishID, Vector3 place, int32_t coins, bool isRecorded) {
    const auto fish = FishManager::instance().getFishConfigByFishID(fishID);
    if (!fish) return false;
    const float chance = fish->getProbalityByShipLevel(m_currentLevel) + m_additionCount().hitAddRateValue;
    // With 0.3 from the ship's level and 0.1 from the bonus the chance is 0.4: a roll of 0.35
    // catches, one of 0.45 misses.
    if (engine::random::value() > chance) return false;
    MusicManager::PlayFishSuccess();
    if (isRecorded) FishManager::instance().addFishData(fishID);
    catchFish_coins(place, coins);
    return true;
}

// These coins are for show and are not credited here; a count of 0 or less makes none.
void GameRunFishUI::catchFish_coins(Vector3 place, int32_t coins) {
    for (int32_t i = 0; i < coins; ++i) {
        SceneObject& coin = *GameHelper::InstantiateObject(m_objectCoins.get());
        coin.setParent(m_transformParent.get(), false);
        const float size = range(m_coinSizeMin, m_coinSizeMax);
        coin.setLocalScale({size, size, size});
        coin.setPosition(place);
        const Vector3 scatter{range(-0.5f, 0.5f), range(-0.5f, 0.5f), range(-0.5f, 0.5f)};
        // Half the box lies on each side: a range of 100 in x moves a coin by at most 50 either
        // way.
        coin.setLocalPosition(coin.localPosition() + Vector3(m_vec3RangeCoins.x * scatter.x,
                                                             m_vec3RangeCoins.y * scatter.y,
                                                             m_vec3RangeCoins.z * scatter.z));
        const int32_t jumps = range(m_coinsJumpNumJumpsMin, m_coinsJumpNumjumpsMax + 1);
        const float pause = m_coinMoveDelay * engine::random::value();
        const float flight = range(m_coinMoveDurationMin, m_coinMoveDurationMax);
        // The jump starts and ends at the scattered spot, so the scattering has to come first. The
        // random pause and flight time keep the coins from reaching the counter in one clump.
        engine::tween::sequence()
            .then(engine::tween::jump(coin, coin.position(), m_coinsJumpPower, jumps, m_coinsJumpDuration))
            .wait(pause)
            .then(engine::tween::position(coin, m_objectCoins->position(), flight))
            .id(&coin)
            .onComplete({this, [this, isFirst = i == 0, flying = Ref<SceneObject>(&coin)] {
                             // Tied to the coin made first, so a catch of many coins sounds once.
                             if (isFirst) MusicManager::PlayFishCoin();
                             GameHelper::DestroyObject(flying.get(), m_objectCoins.get());
                         }});
    }
}

void GameRunFishUI::showNet(Vector3 place) {
    SceneObject& net = *GameHelper::InstantiateObject(m_objectNet.get());
    net.setParent(m_transformParent.get(), false);
    TobrinMonoUtil::SetLayer(&net, engine::layers::find("UI"));
    net.setPosition(place);
    const auto effect = net.getBelow<engine::ParticleSystem>(true);
    effect->Clear();
    effect->Play();
    // The net stays as long as its particle effect lasts.
    GameHelper::DestroyObject(&net, m_objectNet.get(), effect->duration);
}

}
