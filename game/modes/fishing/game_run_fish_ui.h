#pragma once

#include "game/engine.h"
#include "game/heroes/bonuses/addition_count.h"

#include <map>

namespace engine {
class Text;
class TweenAnimation;
class Value;
}

namespace game {

class FishConfig;
struct GameEvent;

// The display of a fishing run. It says whether a shot may be fired and whether it catches, takes its price
// from the run's coins, and shows nets and flying coins.
class GameRunFishUI : public Component {
    DESCRIBED(GameRunFishUI)
public:
    Ref<engine::TweenAnimation> m_animatorFishFinish; // no coins left
    Ref<SceneObject> m_objectNet;
    Ref<SceneObject> m_transformParent; // of nets and coins
    Ref<SceneObject> m_objectCoins;     // the counter, and what the flying coins look like
    Vector3 m_vec3RangeCoins;           // they are scattered in this box
    float m_coinsJumpPower = 0;
    int32_t m_coinsJumpNumJumpsMin = 1, m_coinsJumpNumjumpsMax = 1;
    float m_coinsJumpDuration = 0.4f;
    float m_coinMoveDurationMin = 0.3f, m_coinMoveDurationMax = 0.6f, m_coinMoveDelay = 0.2f;
    float m_coinSizeMin = 1, m_coinSizeMax = 1;
    Ref<engine::Text> m_textCoins, m_textLevel; // the second shows a shot's price
    Ref<engine::TweenAnimation> m_animatorCrazy;
    float m_FFirstTime = 1; // seconds until the first introduction
    Ref<engine::TweenAnimation> m_animatorShip;
    float m_FDurationUpgrade = 5, m_FLoopUpgrade = 30; // a hint's seconds, and those until the next
    Ref<SceneObject> m_objectEndless;                  // a timed run's clock
    Ref<engine::Text> m_textEndless;
    Ref<SceneObject> m_objectDrop; // its last ten seconds
    Ref<engine::Text> m_textDrop;
    Ref<SceneObject> m_objectGoldFish;

    int32_t m_currentLevel = 1; // of the ship
    bool m_isShowEnough = false, m_isShowUpgrade = false, m_isDrop = true;

    void Show();
    void Hide();
    void init();
    void Refresh();
    void RefreshCoins();
    void RefreshLevel();
    static bool m_isFirstTime();
    static void setM_isFirstTime(bool isFirst);

    // --- shots and catches
    // A point of the screen. Without a fish only coins fly.
    bool game_catchFish(int32_t fishID, float x, float y, float z, int32_t coins, bool isRecorded);
    bool game_catchFish(int32_t fishID, int32_t coins, bool isRecorded);
    bool game_isEnableShoot(); // and pays for it
    void showCoinNotEnough();
    void game_fishCrazyStart();
    void game_fishCrazyStop();
    void game_showUpgradeTips(bool isShow);
    void ShowNumberFlying(int32_t amount, Vector3 position);
    void ShowTime(float seconds);
    bool isFree() const; // shots cost nothing now

    int32_t game_getShipLevel() const { return m_currentLevel; }
    int32_t game_getShipID() const { return -1; }
    float game_getBullectCrazyTime() const { return m_additionCount().bulletCrazy; }
    int32_t game_getBulletSpeed() const;
    int32_t game_getBulletNumber() const;
    int32_t game_getBulletAngles() const;
    int32_t game_getBulletCoins() const { return m_additionCount().fishCostCoinValue; }
    int32_t game_getBulletType() const { return m_additionCount().bulletType; }
    int32_t game_getBulletEffect() const { return m_additionCount().bulletEffect; }
    float game_getBulletInterval() const { return m_additionCount().bulletInterval; }
    int32_t game_getCoinNumberShow(const FishConfig& fish) const;
    int32_t game_getcoinNumber(const FishConfig& fish) const;
    Ref<SceneObject> m_objectCoinPosition() const { return m_objectCoins; }

    // --- buttons and animations
    void OnClickShip();
    void OnClickNext() { RefreshLevel(); }
    void OnClickPrevious() { RefreshLevel(); }
    void PlayShipUpgradeButton();
    void HideObject(Ref<SceneObject> shown);
    void setUpgradeShow() { m_isShowUpgrade = true; }
    void hideUpgrade();

    void initAdditionCount();
    void initBufferPoor() {}
    void RefreshButton() {}
    void callback_firstTime();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    const AdditionCount& m_additionCount() const;
    bool catchFish(int32_t fishID, Vector3 place, int32_t coins, bool isRecorded);
    void catchFish_coins(Vector3 place, int32_t coins);
    void showNet(Vector3 place);
    void callback_gameOver();
    void RefreshUpgrade(int32_t amount);
    void callback_introduced();
    void OnCollectionCoinEvent(const engine::Value& sender, const GameEvent& event);
    void OnItemUpgradeEvent(const engine::Value&, const GameEvent&) {}

    std::map<int32_t, AdditionCount> _additionCount; // by the ship's level
};

}
