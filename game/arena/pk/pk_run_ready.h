#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Image;
class Sprite;
class Text;
class TweenAnimation;
}

namespace game {

// Finds the two rivals one after the other, offers help for the race meanwhile, and counts down to it.
class PKRunReady : public Panel<PKRunReady> {
    DESCRIBED(PKRunReady)
public:
    static constexpr char c_name[] = "PKRunReadyUI";

    // What can be had before a race: the first for a video or diamonds, then the other for diamonds only.
    struct Offer {
        Ref<SceneObject> taken, video, price;
    };

    Ref<engine::Text> diamondNum;
    CallBack_Void m_callback; // lets the race begin
    Ref<engine::TweenAnimation> PropItemObj;
    std::vector<Ref<SceneObject>> HideObj;      // while rivals are searched
    std::vector<Ref<SceneObject>> ObjAwakeHide; // from their being found to the start
    Ref<SceneObject> CountDownObj;
    Ref<engine::Image> CountDownImg, StartImage;
    std::shared_ptr<engine::Sprite> C3, C2, C1, CStartEng, CStartCH;
    Ref<SceneObject> CheckFlagEnergy, VideoBtnEnergy, PriceBtnEnergy;
    Ref<SceneObject> CheckFlagShield, VideoBtnShield, PriceBtnShield;
    Ref<engine::Text> playerName;
    std::vector<Ref<engine::Text>> NPCName; // of the left lane, and of the right one
    std::vector<Ref<SceneObject>> npcList;  // who has come
    bool isPauseCoroutine = false;          // the next one waits until the offer is dealt with

    static void Show(const CallBack_Void& callback, const std::vector<Ref<SceneObject>>& npcs,
                     const std::vector<int32_t>& ids, const std::vector<std::string>& names);
    void Init(const CallBack_Void& callback, const std::vector<Ref<SceneObject>>& npcs,
              const std::vector<int32_t>& ids, const std::vector<std::string>& names);

    void OnclickVideoSpeedUp();
    void OnclickPriceEnergu();
    void OnclickVideoShield();
    void OnClickPriceShield();
    void SetVideoSuccess(bool isShield);
    void refreshDiamond();
    // This is the top screen again.
    void GainFocus();

    void display321(std::shared_ptr<engine::Sprite> sprite);
    void displayStart(std::shared_ptr<engine::Sprite> sprite);
    void SetObjActive(bool isActive);
    void SetObjAwakeHide(bool isActive);
    void OnClickClose();
    // The back key. Once it counts down there is no way back; once they run it pauses.
    void OnClose();

protected:
    void onWake() override;

private:
    Offer Energy() const { return {CheckFlagEnergy, VideoBtnEnergy, PriceBtnEnergy}; }
    Offer Shield() const { return {CheckFlagShield, VideoBtnShield, PriceBtnShield}; }
    // Nothing holds them back any more: the offers are over.
    bool AreRivalsHere() const { return npcList.size() == NPCName.size(); }
    void PlayVideo(bool isShield);
    void Pay(bool isShield);
    void Take(bool isShield);
    Routine FindRivals(std::vector<Ref<SceneObject>> npcs, std::vector<std::string> names);
    void Place(SceneObject& npc, const std::string& name, int32_t lane);
    Routine CountDown();

    bool isShort_ = false;     // of diamonds, as a dialog says
    bool isSearching_ = false; // for rivals
};

}
