#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Button;
class Text;
}

namespace game {

// Before a race against two rivals: the player's cups, the way to the start, and back.
// Rivals are heroes, numbered from 1.
class PKRunStartPanel : public Panel<PKRunStartPanel> {
    DESCRIBED(PKRunStartPanel)
public:
    static constexpr char c_name[] = "PKRunStartPanel";

    CallBack_Void m_callback; // lets the race begin
    Ref<engine::Text> TotalPrizeCup;
    Ref<engine::Button> cupButton;
    std::vector<Ref<SceneObject>> HideObjList;
    std::vector<Ref<SceneObject>> npcList;
    std::vector<int32_t> npcIdList;
    std::vector<std::string> npcAllIdStr; // packs that are missing
    std::vector<int32_t> tempNPCId, tempAllNPCId;
    int32_t preid = -1;

    static void Show(const CallBack_Void& callback);
    void Init();
    void OnClickStartGame();
    void StartGame(const std::vector<std::string>& names);
    // Two different ones, neither of them the player's hero.
    std::vector<int32_t> getRandomNPCId();
    void OnclickPkRank();
    // Back to the menus.
    void OnClose();
    void callback_menu();
    void SetObjListActve(bool isActive);

private:
    static bool HasPack(int32_t id);
    void OfferDownload();
    void OnPack(const std::string& packName);
    void UseStandIns();
    void CreateRivals();
    Routine Leave();

    bool isLeaving_ = false;
};

}
