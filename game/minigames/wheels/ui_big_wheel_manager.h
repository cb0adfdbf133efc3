#pragma once

#include "game/minigames/wheels/big_wheel_broad_cast_config.h"
#include "game/minigames/wheels/big_wheel_config.h"

#include <map>
#include <memory>
#include <vector>

namespace game {

struct UIBigWheelInf {
    virtual ~UIBigWheelInf() = default;
    virtual void OpenShop() {}
};

// All big wheels, and which one is to be shown:
//     if (UIBigWheelManager::instance->init(2, 1, false)) UIBigWheelMainPanel::Show();
class UIBigWheelManager : public Component {
    DESCRIBED(UIBigWheelManager)
public:
    static inline Ref<UIBigWheelManager> instance;

    std::vector<BigWheelConfig> bigWheelConfigList;
    std::map<int32_t, BigWheelConfig> bigWheelConfigDict; // by id
    std::vector<BigWheelChanceConfig> bigWheelChanceConfigList;
    std::vector<BigWheelDengColorsConfig> bwdColorsConfigList;
    std::vector<BigWheelBroadCastConfig> bwBroadCastConfigList;
    std::vector<CompetitionConfig> competitionConfigList;

    int32_t curCompetition_version = 0;
    std::vector<BigWheelConfig> curcompetition_version_bigwheelconfigList;
    int32_t bigWheelCfgId = 0;
    int32_t RewardNums = 1; // how many of its prize
    std::vector<int32_t> freeitemidList, freeitemuseNumList;

    bool isUseBroadCast = false;
    int32_t BroadCast_MaxTime = 0;
    float allBroadCastchance = 0;
    bool isClearAllStars = true; // at the start
    bool isMusicOn = false;
    std::shared_ptr<UIBigWheelInf> mInf;

    static Ref<UIBigWheelManager> SharedUIBigWheelManager() { return instance; }

    // Any wheel of that version. False when all their prizes are owned; then it stays as it was.
    bool init(int32_t cv, int32_t rewardNums, bool clearStar);
    // The wheel with that prize. False when there is none.
    bool init(int32_t cv, int32_t rewarditemid, int32_t rewardNums);
    bool canDraw(int32_t cv) const;
    int32_t GetBigWheelCfgId(int32_t cv, int32_t rewarditemid) const; // 0: none
    void clearAllStars();
    void clearStars(int32_t cv, int32_t rewarditemid);

    void LoadConfigXml();
    void OnCfgUpdateResult(const std::string& name);
    void RegisterInf(std::shared_ptr<UIBigWheelInf> inf) { mInf = std::move(inf); }
    // For developers: tables with one row.
    static void CreateXml();
    static void CreateCompetitionXml();

    static std::string starKey(int32_t id);
    static std::string freeKey(int32_t version);
    static std::string hintKey(int32_t version);

protected:
    void onWake() override;

private:
    template <class T> void load(const char* name, std::vector<T>& list);
    void indexConfigs();
    void sumWinners();
    void useVersion(int32_t cv);
    void useFreeItems();
    void choose(int32_t id);
    std::vector<int32_t> candidates(int32_t cv) const;
};

}
