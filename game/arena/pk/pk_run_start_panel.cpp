#include "game/arena/pk/pk_run_start_panel.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/app/packs/ui_universal_view_download.h"
#include "game/app/ui_interface.h"
#include "game/arena/pk/pk_game_over.h"
#include "game/arena/pk/pk_run_ready.h"
#include "game/arena/rank/ui_rank.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/tables/game_data_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/white_screen_ui.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(PKRunStartPanel, AutoFitLanguage,
         FIELDS(TotalPrizeCup, cupButton, HideObjList, npcList, npcIdList, npcAllIdStr, tempNPCId,
                tempAllNPCId, preid) METHODS(Init, OnClickStartGame, StartGame, getRandomNPCId, OnclickPkRank,
                                             OnClose, callback_menu, SetObjListActve, Show))

namespace {

UIInterface& race() {
    return *KVUIInterface::instance->mInf;
}

}

void PKRunStartPanel::Show(const CallBack_Void& callback) {
    openOnTop();
    instance->m_callback = callback;
    instance->Init();
    MusicManager::PlayAudioNew("RaceStartUI", true);
}

void PKRunStartPanel::Init() {
    // The flag is still set from the last time the panel was left, and would block both the start
    // and the way back.
    isLeaving_ = false;
    SetObjListActve(true);
    TotalPrizeCup->text = engine::str(PKGameOver::PKTotalScore());
    // The cup button can be pressed neither on iOS nor in the editor.
    cupButton->isInteractable = !GameHelper::IsIos() && !engine::device().editor;
}

void PKRunStartPanel::OnclickPkRank() {
    PKUIRank::Show(false, true);
}

void PKRunStartPanel::SetObjListActve(bool isActive) {
    for (const Ref<SceneObject>& part : HideObjList) part->setActive(isActive);
}

// ---------------------------------------------------------------- to the start

std::vector<int32_t> PKRunStartPanel::getRandomNPCId() {
    preid = -1;
    tempNPCId.clear();
    tempAllNPCId = {1, 2, 3, 4, 5, 6};
    // The saved role counts from 0 and rivals from 1: role 2 is hero 3, which leaves 1, 2, 4, 5
    // and 6 to draw from.
    std::erase(tempAllNPCId, GameDataManager::getVali(G_DataType::Role_Id) + 1);
    while (tempNPCId.size() < 2) {
        preid = engine::random::pick(tempAllNPCId);
        // A drawn hero leaves the pool, so the second draw can't repeat the first.
        std::erase(tempAllNPCId, preid);
        tempNPCId.push_back(preid);
    }
    return tempNPCId;
}

void PKRunStartPanel::OnClickStartGame() {
    if (isLeaving_) return;
    // Rivals of an earlier try, such as one given up on the ready screen, go before new ones are
    // made.
    race().DestroyAllNpc();
    npcIdList = getRandomNPCId();
    npcAllIdStr.clear();
    // Each missing pack is listed, not just those of the two rivals, but only the rivals' packs
    // decide whether to ask. With heroes 3 and 5 drawn and only 6 missing, the race starts at
    // once.
    for (int32_t id = 2; id <= 6; ++id)
        if (!HasPack(id)) npcAllIdStr.push_back(engine::str("player", id));
    if (std::ranges::all_of(npcIdList, HasPack))
        CreateRivals();
    else
        OfferDownload();
}

// The first hero is always there.
bool PKRunStartPanel::HasPack(int32_t id) {
    // The pack and the asset inside it go by the same name, such as "player3".
    const std::string pack = engine::str("player", id);
    return id == 1 || AppBundleAgent::HasAssetInLocal(pack, pack);
}

void PKRunStartPanel::OfferDownload() {
    const CallBack_Void load{this, [this] {
                                 AppBundleAgent::LoadAssetBundles<SceneObject>(
                                     this, npcAllIdStr, npcAllIdStr, true, false,
                                     [this](const std::string& packName, const auto&) { OnPack(packName); },
                                     {this, &PKRunStartPanel::UseStandIns});
                             }};
    UIUniversalViewDownload::Show("DownloadInfo5", AppBundleAgent::GetAssetSize(false, npcAllIdStr), load,
                                  {this, &PKRunStartPanel::UseStandIns});
}

void PKRunStartPanel::OnPack(const std::string& packName) {
    // The list can't be empty here, since a download is offered only when a rival's pack is
    // missing. The rivals are made when the last name on the list is reported, so this counts on
    // packs arriving in list order.
    if (packName == npcAllIdStr.back()) CreateRivals();
}

void PKRunStartPanel::UseStandIns() {
    // Rivals {3, 5} without pack 5 become {3, 1}, and without both packs {1, 1}; here two rivals
    // may be alike.
    std::ranges::replace_if(
        npcIdList, [](int32_t id) { return !HasPack(id); }, 1);
    CreateRivals();
}

void PKRunStartPanel::CreateRivals() {
    npcList.clear();
    std::vector<std::string> names(npcIdList.size());
    // Models, names and ids share one index, which the ready screen relies on when it puts a name
    // to a rival.
    for (size_t i = 0; i < names.size(); ++i) npcList.push_back(race().OnGetNpc(npcIdList[i], names[i]));
    StartGame(names);
}

void PKRunStartPanel::StartGame(const std::vector<std::string>& names) {
    race().OnStartPKRunCamera_1(false);
    race().SetPlayerPKReadyAni();
    PKRunReady::Show(m_callback, npcList, npcIdList, names);
    DataController::instance->SendBtnClickLog(10016, 11018);
    close();
}

// ---------------------------------------------------------------- back

void PKRunStartPanel::OnClose() {
    // A second press does nothing, and OnClickStartGame refuses too while the panel is being left.
    if (std::exchange(isLeaving_, true)) return;
    SetObjListActve(false);
    race().OnCameraBackToControl();
    startRoutine(Leave());
}

Routine PKRunStartPanel::Leave() {
    co_await engine::seconds(0.8);
    WhiteScreenUI::Show({this,
                         [this] {
                             // The run is ended from the white screen's callback, and only then
                             // does this panel close.
                             callback_menu();
                             close();
                         }},
                        0.5f);
}

void PKRunStartPanel::callback_menu() {
    race().EndGame();
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->ShowTargetPanel(false);
    if (race().isTutorial(-1)) GameHelper::HidePanelPoor(UIManager::instance, "TutorialPanel", false);
    const int32_t mode = GameDataManager::getVali(G_DataType::Game_Mode);
    ModelLevelUIController::ModelLevelImpl().OnGameOver(mode == 1 || mode == 5 ? 1 : 3);
}

}
