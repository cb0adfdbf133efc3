#pragma once

#include "game/hud/results/ui_game_result_button_helper.h"
#include "game/hud/types.h"
#include "game/ui/panels/panel.h"

namespace game {

class IPayData;
class Item;
class RewardReveal;
class UILevelStar;
class UIModelHelper;
class UITextAdd;

// The result of a level, with the word of the day, the level once more and what could make the hero stronger.
class UIGameResult : public Panel<UIGameResult> {
    DESCRIBED(UIGameResult)
public:
    static constexpr char c_name[] = "UIGameResult";

    Ref<engine::Text> highBest;
    float m_nodeInterval = 50; // between the letters of the word
    Color normal, highlight;   // of a letter; of one that was collected
    std::vector<Ref<engine::Text>> m_listNode;
    std::vector<int32_t> m_states; // 1 for a letter that was collected
    Ref<SceneObject> m_musicBtn;   // says the complete word
    Ref<engine::Text> txt_ScoreAdd, txt_CoinAdd;
    Ref<SceneObject> m_upgrade;
    Ref<SceneObject> m_start;     // the main buttons
    Vector3 m_startPos, m_endPos; // beside the rankings' button, and without it
    Ref<SceneObject> btnRank, btnRestart, ImgFinger;
    bool m_isSuccess = false;
    int32_t m_receivedIndex = 0;
    Ref<UITextAdd> m_textCoin, m_textDistance, m_textScore;
    Ref<UIModelHelper> m_model;
    std::shared_ptr<IPayData> m_payData; // what is offered for an upgrade
    GameModel m_type = GameModel::None;
    std::vector<std::shared_ptr<Item>> m_listDropItem;
    Ref<SceneObject> m_objectNormal;
    UIGameResultButtonHelper m_buttonHelper;
    Ref<UILevelStar> m_stars;
    Ref<engine::Text> title;       // names a level that was won
    Ref<RewardReveal> gains;       // what its stars brought
    Ref<SceneObject> m_objectGuid; // leads through the first result ever

    static void Show();
    // The high score was seen. False when no result waits for that.
    static bool comesBack();
    void OnEnablef();
    void InitCloneWord();
    void InitUI();
    void initGuid();
    static void submitScore();
    void Refresh();
    void RefreshButtonChange();
    void RefreshHighScore();
    static void SetRanksCallBack(float a, float b, const std::string& text);
    GameModel getType() const { return m_type; }
    static bool m_isFirst();
    static void setM_isFirst(bool isFirst);
    static const std::shared_ptr<Item>& s_levelItem();
    static int32_t m_ILuckyValue(); // saved
    static void setM_ILuckyValue(int32_t value);

    // --- buttons
    void OnClose() { close(); }
    void close();
    void OnClickMenu();
    void OnClickPackage();
    void OnClickMap();
    void OnClickLevels(); // the same, and on to the map
    void OnClickRestart();
    void OnClickRankUIShow();
    void OnclickRankUI();
    void PlayWordAudio();

    // --- what could be stronger
    void OnClickUpgrade();
    void OnClickUpgradeInPushPlane() { GradePushPlane(); }
    void GradePushPlane();
    void initPayData(const std::shared_ptr<Item>& item);
    bool isCanPush() const;

    // --- for layouts; nothing comes of them
    void receiveVIP() {}
    void receiveDrop() {}
    void RefreshModel() {}
    void OnClickUnlockUpgrade() {}
    void OnClickGiftLog() {}

protected:
    void onEnabled() override;

private:
    void showStars(int32_t count);
    void showGains();
    void OfferPackage();
    void sendLogPackage() const;
};

}
