/*
 * Opens the boards and fills them from the answers that DataController holds. Show first remembers
 * whether a run's result lies beneath, then goes through its checks, and only after them opens the
 * panel and calls Refresh. OnClose reads the same m_isClose to decide whether the hero has to come
 * back. The podium figures are made when the board of runs is first enabled and stay in PlayerObj
 * for later openings.
 */
#include "game/arena/rank/ui_rank.h"

#include "game/app/data_controller.h"
#include "game/app/packs/ui_universa_un_net.h"
#include "game/arena/rank/ui_change_name.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/hud/results/game_over_result.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/server/payment_sdk.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/localisation/unescape.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/animation/animator.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIRank, RankBoard,
         FIELDS(NO1Prefab, NO1Fa, RoleMecha) METHODS(Show, Refresh, CreatRewardPrize, OnClose)
             STATICS(m_isClose))
DESCRIBE(PKUIRank, RankBoard, METHODS(Show, Refresh, OnClose) STATICS(m_isClose))
DESCRIBE(UIRankRegular, AutoFitLanguage, FIELDS(TextInfo) METHODS(Show, OnClose))
DESCRIBE(UIRankInstruction, AutoFitLanguage, FIELDS(instruction) METHODS(Show, OnClose))

static const DeveloperScreens::Entry help(UIRankInstruction::c_name, [] { UIRankInstruction::Show(); });

namespace {

constexpr int32_t depth = 500;

void click() {
    MusicManager::PlayButtonClick();
}

// Only that store has boards.
bool isOpen() {
    if (!GameHelper::IsGP()) GameHelper::ShowAlertTip("排行榜暂未开放");
    return GameHelper::IsGP();
}

void play(const Ref<SceneObject>& figure, const char* state) {
    for (engine::Animator* animator : figure->getAllBelow<engine::Animator>(true)) animator->play(state, 0);
}

}

// ---------------------------------------------------------------- runs

void UIRank::Show(bool isClose, bool isChangeName) {
    m_isClose = isClose;
    if (!isOpen()) {
        // The board does not open on this path, so OnClose will not follow, and the hero has to be
        // brought back here.
        if (isClose) BringBackHero();
        return;
    }
    // The name screen takes isClose along and later calls Show again with isChangeName false, so
    // the internet check below still happens before the board opens.
    if (isChangeName && PlayerUtils::GetInt("isChangeName", 0) == 0) return UIChangeNameP::Show(isClose);
    if (!PaymentSDK::isHaveInternet()) {
        if (isClose) BringBackHero();
        return UIUniversaUnNet::Show();
    }
    open(depth);
    // Has to follow open, since it works on the panel's instance.
    instance->Refresh();
}

void UIRank::Refresh() {
    GetRankDataCallBack(DataController::instance->Cur_rankData);
}

void UIRank::onEnabled() {
    // A board that opens again finds its figures here and does not clone a second set. They are
    // made before the base class starts, so PlayerObj is already filled when its code runs.
    if (PlayerObj.empty()) CreatRewardPrize();
    RankBoard::onEnabled();
    MusicManager::PlayAudioNew("UIRank", true);
}

void UIRank::CreatRewardPrize() {
    // The shorter list sets the count: a figure without a place is not made, and a place without a
    // figure stays empty.
    for (size_t i = 0; i < NO1Prefab.size() && i < NO1Fa.size(); ++i) {
        SceneObject& figure = engine::clone(*NO1Prefab[i], NO1Fa[i].get());
        figure.setLocalPosition({});
        figure.setLocalRotation(Quaternion::euler(0, 180, 0));
        // Each place is a little smaller than the one before: 150 for the first, then 140 and 130.
        figure.setLocalScale(Vector3::one() * (150 - 10 * static_cast<float>(i)));
        // Only the first figure gets a pilot, and only if it has a child called "player" and
        // RoleMecha is set.
        SceneObject* const seat = i == 0 ? GameHelper::FindChildByName(&figure, "player") : nullptr;
        if (seat && RoleMecha) {
            SceneObject& pilot = engine::clone(*RoleMecha, seat);
            pilot.setLocalPosition({});
            pilot.setLocalRotation(Quaternion::euler(0, 180, 0));
            pilot.setLocalScale(Vector3::one());
        }
        figure.setLayer("UI", true);
        PlayerObj.push_back(&figure);
    }
}

void UIRank::PlayFigures() {
    // The index still tells the place, because CreatRewardPrize adds one figure per place in
    // order.
    for (size_t i = 0; i < PlayerObj.size(); ++i) play(PlayerObj[i], i == 0 ? "PersonStand" : "Idle");
}

void UIRank::OnClose() {
    click();
    close();
    if (!m_isClose) return;
    BringBackHero();
    // Either screen may be missing, so both are checked before the helper's model is shown again.
    // An index of -1 or a current role other than 100 leaves it out.
    const Ref<GameRunUI> display = GameRunUI::instance;
    const Ref<GameOverResult> result = GameOverResult::instance;
    if (result && display && display->curGameFirstHelpRoleIndex() != -1 &&
        GameDataManager::getCurrentRoleId() == 100)
        result->ShowHelpRoleModel(display->curGameFirstHelpRoleIndex());
}

// ---------------------------------------------------------------- races

void PKUIRank::Show(bool isClose, bool) {
    // This board does not ask for a nickname, so the second argument is ignored.
    m_isClose = isClose;
    if (!PaymentSDK::isHaveInternet()) return UIUniversaUnNet::Show();
    open(depth);
    instance->Refresh();
}

void PKUIRank::Refresh() {
    // The races have their own answer, PK_rankData; the base class draws it in the same way as
    // that of the runs.
    GetRankDataCallBack(DataController::instance->PK_rankData);
}

void PKUIRank::OnClose() {
    click();
    close();
    if (m_isClose) BringBackHero();
}

// ---------------------------------------------------------------- rules and help

void UIRankRegular::onEnabled() {
    Panel::onEnabled();
    const Ref<languageManager> texts = languageManager::instance;
    // Without a language manager, or if it has no font to offer, the text keeps the font it
    // already has.
    if (const auto font = texts ? texts->font() : nullptr) TextInfo->font = font;
    TextInfo->text = unescape(GameHelper::GetStrByKey("KeyUIRankInstruction"));
}

void UIRankInstruction::onFirstFrame() {
    instruction->text = PaymentSDK::getHelp();
}

}
