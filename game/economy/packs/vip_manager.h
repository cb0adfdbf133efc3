#pragma once

#include "game/economy/deals/i_manager.h"
#include "game/engine.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <memory>
#include <string>

namespace game {

class Item;
class VipMessage;

// What the VIP levels ask of the screens.
class VIPInf {
public:
    virtual ~VIPInf() = default;
    virtual std::string GetAdditionDesc(int32_t additionId) = 0;
    virtual bool GetCloseAllColliderInVIPUI() = 0;
    virtual bool GetShowFingerInButton() = 0;
    virtual Ref<SceneObject> RefreshModel(int32_t itemId, int32_t level, bool isNew,
                                          const std::string& levelFlag, bool isDefault) = 0;
    virtual int32_t getAdditionresurrection() = 0; // free revivals of all owned levels
};

class VIPInfImp : public VIPInf {
public:
    std::string GetAdditionDesc(int32_t additionId) override;
    bool GetCloseAllColliderInVIPUI() override;
    bool GetShowFingerInButton() override;
    Ref<SceneObject> RefreshModel(int32_t itemId, int32_t level, bool isNew, const std::string& levelFlag,
                                  bool isDefault) override; // throws: cards have no model
    int32_t getAdditionresurrection() override;
};

// The VIP levels, by the item ids of their cards.
class VIPManager : public IManager {
    DESCRIBED(VIPManager)
public:
    static constexpr char c_name[] = "VipCfg";

    static inline std::shared_ptr<VIPInf> mInf;

    static VIPManager& instance();
    static void Init(const std::shared_ptr<VIPInf>& inf);
    static void LoadCfg();
    static void OnCfgUpdateResult(const std::string& cfgName);

    // By its card; a negative one stands for the best level that the player has. None if there is none.
    static std::shared_ptr<VipMessage> getMessage(int32_t level);
    static int32_t getVipLevel(); // how many of the first card
    static bool isVip();
    static bool hasNextLevel(int32_t level);
    static std::shared_ptr<VipMessage> getBuyMessage(); // any that is not owned
    static bool isTodayHasCollected(int32_t itemId);
    static void setTodayHasCollected(int32_t itemId, bool isCollection);
    static void AddResurrectd(); // one more free revival today
    static std::shared_ptr<Item> m_itemVIP();

    const Records& IData() override;
    // Levels are not chosen: these throw.
    int32_t ICurrentID() override;
    void setICurrentID(int32_t id) override;
    std::vector<int32_t> ICurrentIDs() override;
    void setICurrentIDs(std::vector<int32_t> ids) override;

private:
    VIPManager() { load(); }
    void load();

    engine::OrderedMap<int32_t, std::shared_ptr<VipMessage>> levels;
    Records records;
};

}
