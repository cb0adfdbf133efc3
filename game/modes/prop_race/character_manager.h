#pragma once

#include "game/modes/prop_race/buff_prop_config.h"
#include "game/pickups/cash/reward_item.h"
#include "game/run/types.h"

namespace engine {
class Material;
class Texture;
}

namespace game {

class CharacterControl;
class NPCControl;
class NpcLevelInfo;
class PlayerControl;
struct BuffPropInfo;

// The rivals of a level: racers who fight with what they find on the road, for places or, where the road
// pays, for money; or one runner who has to be caught.
class CharacterManager : public Component {
    DESCRIBED(CharacterManager)
public:
    static inline Ref<CharacterManager> instance;

    Ref<SceneObject> NPCPrefab; // who has to be caught
    float NPCshowDistance = 200;
    std::vector<BuffPropConfig> buffPropConfigs;
    Ref<SceneObject> buffPropBombPrefab, buffPropShildPrefab, buffPropBananaPrefab, buffPropBigPopPrefab,
        buffPropUFOPrefab;
    Ref<SceneObject> buffPropSeekHitedBombPrefab, buffPropPophhitedPrefab; // shown at who is hit
    Ref<SceneObject> buffPropHitMarkPrefab;                                // and who will be
    std::vector<Ref<CharacterControl>> characters;                         // by place
    Ref<SceneObject> npcObj;
    Ref<NPCControl> npcControl;
    Ref<NpcLevelInfo> catachNPCLevelInfo;
    bool isNpcScoffed = false, isShow = false;
    std::vector<Ref<NpcLevelInfo>> levelInfos; // of the racers
    Ref<PlayerControl> playerCtl;
    std::vector<std::shared_ptr<engine::Texture>> propTextures;
    engine::LayerMask layerMask;
    bool isUpdate = false;
    // A row for each racer, the player's last: place by money from 0, money, hero.
    std::vector<std::vector<int32_t>> uiRankInfo;
    bool isNpcSeekerBomb = false; // a rival's missile is on its way
    float updateRankStep = 0, curShotTime = 0, maxShotTime = 0;
    RewardShotItemInfo shotInfo;
    float lastChangeTime = -1;

    // May be none.
    static Ref<CharacterManager> Instance();

    void Init(std::vector<Ref<NpcLevelInfo>> levelInfo);
    void Init(Ref<NpcLevelInfo> levelInfo);
    // The race begins: each racer gets his label.
    void characterStartRun();
    void update();
    void endNpcScoff(bool isResetRundis);
    void clearNpc();
    void clearAllNpc();

    // From a box on the road. Its money is scrambled.
    void characterGotBuffProp(Ref<CharacterControl> character, std::shared_ptr<BuffPropInfo> info,
                              bool isReward, const std::string& money);
    const BuffPropConfig* getConfigById(int32_t id) const;
    std::string getPropSpriteName(int32_t id) const;
    void changePropTexture(std::shared_ptr<engine::Material> material);

    // Used by the record's buffCatser …
    void shotSeekerBomb(std::shared_ptr<BuffPropInfo> info);
    void useBuffShild(std::shared_ptr<BuffPropInfo> info);
    void throwBananaBuff(std::shared_ptr<BuffPropInfo> info);
    void useAccBuff(std::shared_ptr<BuffPropInfo> info);
    void throwBigPopBuff(std::shared_ptr<BuffPropInfo> info);
    void throwUFO(std::shared_ptr<BuffPropInfo> info);
    // … and suffered by its buffReciever.
    void seekerBombHitCharacter(const BuffPropInfo& info);
    void bigPopHitCharacter(const BuffPropInfo& info);
    void bananaTriggerCharacter(const BuffPropInfo& info);
    void UFOHitCharacter(const BuffPropInfo& info);

    std::vector<std::vector<int32_t>> getUIRankInfo() const { return uiRankInfo; }
    int32_t PlayersPlace() const; // from 1, also once the rivals have left; 0 before the start
    // By the player so far: who is behind him, or poorer where the road pays.
    int32_t RivalsBeaten() const;
    void OtherShotBombItem();
    // At who runs one place ahead.
    void resetSeekerTarget(BuffPropInfo& info) const;
    int32_t getCharacterRank() const { return 0; }
    void Logic() {}

protected:
    void onWake() override;
    void onFrame() override;

private:
    // A prop that works for a while.
    struct Effect {
        Ref<CharacterControl> runner;
        Ref<SceneObject> look;
        BuffPropType type{};
    };

    void CreateRacers();
    void createCharacterRankLabel();
    void ShowLateRacers();
    void checkCharacterRank();
    void WriteLabel(const CharacterControl& racer) const;

    BuffPropType DrawProp(const CharacterControl& character) const;
    Ref<CharacterControl> FindTarget(const CharacterControl& caster) const;
    void Start(const Effect& effect, float seconds);
    Routine EndLater(std::shared_ptr<Effect> effect, float seconds);
    void End(const Effect& effect);
    bool IsWorking(const Ref<CharacterControl>& runner, BuffPropType type) const;

    void KnockOff(const BuffPropInfo& info);
    void NpcShotLogic();
    void DrawShotTime();
    // One of the rivals after that place; false without any.
    bool ShootFromBehind(size_t place);
    void SortCharactersReward();

    std::vector<std::shared_ptr<Effect>> effects_;
};

}
