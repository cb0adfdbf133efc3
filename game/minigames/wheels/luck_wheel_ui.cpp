/*
 * Runs the lucky wheel, where a watched video pays for each turn. OnClickStartBtn starts the
 * video, onVideo leads to begin, and begin counts the turn, draws the prize and books it before
 * the needle moves. The spin is only show: onFrame turns the needle until it is slow, then
 * AdjustNeedle brings it to the prize already drawn. New items stay unseen until the needle stops
 * or the panel is disabled. The flags startRot, isAdjust, _isRotating and isWatching keep turns
 * from overlapping.
 */
#include "game/minigames/wheels/luck_wheel_ui.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/minigames/wheels/luck_wheel_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/server/log_sender.h"
#include "game/ui/widgets/item_listener.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/random.h"
#include "engine/device/preferences.h"
#include "engine/scene/frame.h"
#include "engine/ui/text.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace game {

DESCRIBE(LuckWheelUI, AutoFitLanguage,
         FIELDS(objNeedle, startRot, isAdjust, _isRotating, speed, rotTime, targetAward, luckWheelWeight,
                WeightSum, LuckWheelTitle, TimesDec, TimesLimit, probabilityPanel, niddleButton,
                probabilityButton, prizes, chance)
             METHODS(Show, OnClickStartBtn, OnClose, OnClickShowProbabilityPanel, OnClickHideProbabilityPanel,
                     EndRotate, Rotate, AdjustNeedle))

namespace {

constexpr int32_t turnsADay = 20;

bool isUsedUp() {
    return DataController::TodayLottertTimes() >= turnsADay;
}

int32_t video() {
    return GameHelper::IsIos() ? -20 : GameHelper::IsGP() ? -23 : -31;
}

const std::vector<LuckWheelConfig>& rows() {
    return LuckWheelManager::Instance().luckWheelCfgList;
}

std::string nameOf(int32_t itemID) {
    return GameHelper::GetStrByCHS(
        GameHelper::splitByIndex(ItemManager::instance->GetItem(itemID)->name, 0, '|'));
}

}

void LuckWheelUI::Show() {
    MusicManager::PlayOpenLuckWheel();
    open();
}

void LuckWheelUI::onEnabled() {
    // A panel left in the middle of a turn would otherwise come back with its buttons blocked.
    startRot = isAdjust = _isRotating = isWatching = false;
    refresh();
}

void LuckWheelUI::onDisabled() {
    // AdjustNeedle may not have got as far as showing what GetAward booked.
    ItemListener::showAll();
}

void LuckWheelUI::refresh() {
    luckWheelWeight.clear();
    WeightSum = 0;
    for (const LuckWheelConfig& row : rows()) {
        // Copied in the order of the rows, so an index into the weights is also an index into the
        // prizes.
        luckWheelWeight.push_back(static_cast<float>(row.itemWeight));
        WeightSum += luckWheelWeight.back();
    }
    LuckWheelTitle->text = GameHelper::GetStrByKey("LuckyWheelTitle");
    showTimes();
    showPrizes();
}

void LuckWheelUI::showTimes() {
    TimesDec->text = GameHelper::GetStrByKey(isUsedUp() ? "LuckyWheelTimesLimited" : "LuckyWheelTimes");
    TimesLimit->text = isUsedUp() ? "" : engine::str(DataController::TodayLottertTimes(), '/', turnsADay);
}

void LuckWheelUI::showPrizes() {
    SceneObject& list = *chance->parent();
    for (size_t i = 0; i < rows().size() && i < prizes.size(); ++i) {
        const LuckWheelConfig& row = rows()[i];
        prizes[i]->init(row.itemID, row.itemNum, "x{0}", false);
        while (static_cast<size_t>(list.childCount()) <= i) clone(*chance, &list);
        // Lines are cloned only while there are too few, so opening the panel again reuses them.
        SceneObject& line = *list.child(static_cast<int>(i));
        line.get<RewardItemUI>()->init(row.itemID, row.itemNum, "x{0}", false);
        // Rounded to a tenth of a percent: weight 1 of 8 gives 125 and so 12.5%, 1 of 3 gives
        // 33.3%.
        line.child("Chance")->get<engine::Text>()->text =
            engine::str(std::round(1000 * luckWheelWeight[i] / WeightSum) / 10, "%");
    }
}

// ---------------------------------------------------------------- a turn

void LuckWheelUI::OnClickStartBtn() {
    if (isUsedUp()) return GameHelper::ShowAlertTipWithKey("LuckyWheelTimesLimited1");
    // isWatching covers the time before _isRotating is set, so a second click can't start another
    // video.
    if (_isRotating || isWatching || rows().empty()) return;
    isWatching = true;
    UniversalVideoManager::PlayVideo(video(), 0, 0, onVideo);
}

// Who left meanwhile has watched it all the same.
void LuckWheelUI::onVideo(bool isWatched) {
    if (instance) instance->isWatching = false;
    if (!isWatched) return;
    // Opening comes before begin, because onEnabled resets the flags and refresh fills the weights
    // that draw needs.
    if (!instance || !instance->object().isActive()) open();
    instance->begin();
}

void LuckWheelUI::begin() {
    MusicManager::PlayButtonClick();
    MusicManager::PlayLuckWheelRotate();
    if (startRot || isAdjust) return;
    LogSender::SendPageLog(false, "幸运大转盘界面", "开始按钮", "");
    _isRotating = true;
    {
        const auto saved = engine::preferences().group();
        DataController::setTodayLottertTimes(DataController::TodayLottertTimes() + 1);
        // Sets targetAward, which GetAward and later AdjustNeedle rely on.
        draw();
        GetAward(targetAward);
    }
    showTimes();
    startRoutine("Rotate");
}

void LuckWheelUI::draw() {
    // Picks by running total: with weights 10, 30 and 60, a draw of 35 passes 10 but not 40, so
    // index 1 wins. The comparison is strict, so a weight of 0 is never chosen.
    const float drawn = engine::random::range(0.0f, WeightSum);
    float sum = 0;
    for (size_t i = 0; i < luckWheelWeight.size(); ++i)
        if ((sum += luckWheelWeight[i]) > drawn) {
            targetAward = static_cast<int32_t>(i);
            return;
        }
}

Routine LuckWheelUI::Rotate() {
    rotTime = 0;
    // Only sets onFrame going; the routine itself just waits until AdjustNeedle stops it.
    startRot = true;
    while (startRot || isAdjust) co_await engine::seconds(0.1);
}

void LuckWheelUI::turnNeedle(float degrees) {
    objNeedle->turn({0, 0, -degrees});
}

void LuckWheelUI::onFrame() {
    if (!startRot) return;
    rotTime += engine::frame::delta();
    // Half a second of speeding up, then a cosine that peaks at 25 after one second and drops
    // below 5 after about 3.7, where AdjustNeedle takes over.
    if (rotTime <= 0.5f) {
        speed = 25 * std::sin(rotTime);
    } else {
        // Held at a quarter turn, so that a long frame can't carry the cosine on to where it rises
        // again.
        speed = 25 * std::cos(std::min(rotTime * 0.5f - 0.5f, std::numbers::pi_v<float> / 2));
        if (speed < 5) {
            startRot = false;
            startRoutine("AdjustNeedle");
        }
    }
    turnNeedle(speed);
}

Routine LuckWheelUI::AdjustNeedle() {
    isAdjust = true;
    // Prizes are 36 degrees apart. Prize 2 is centred on 72, and its target starts at 62 plus a
    // random part, so the needle doesn't always stop at the same spot.
    const auto target = static_cast<float>(targetAward * 36 - 10 + engine::random::range(0, 21));
    for (;;) {
        // The remainder lets angles a full circle apart match: a target of -5 and a needle at 355
        // differ by 360, which becomes 0.
        const float away = std::fmod(std::abs(objNeedle->localEulerAngles().z - target), 360.0f);
        if (away <= 1) break;
        // Slows down on the way in: 15 degrees away gives steps of 3, and 3 away still gives 1, so
        // the needle never stalls short of the target.
        turnNeedle(std::clamp(away / 5, 1.0f, 5.0f));
        co_await engine::nextFrame();
    }
    stopRoutines("Rotate");
    ItemListener::showAll();
    GameHelper::ShowAlertTipStright(won);
    isAdjust = _isRotating = false;
    co_await engine::nextFrame();
}

void LuckWheelUI::GetAward(int32_t index) {
    TobrinLog::Log("LuckWheel", index, rows().size());
    const LuckWheelConfig& row = rows().at(static_cast<size_t>(index));
    // These items are given only once; whoever has one already gets 10 diamonds instead, and the
    // tip says so.
    const bool isSingle = row.itemID == 36 || row.itemID == 105 || row.itemID == 1605;
    if (isSingle && ItemManager::instance->GetItem(row.itemID)->Count() > 0) {
        ItemListener::addUnseen(static_cast<int32_t>(ItemID::Diamond), 10);
        // Only kept here: AdjustNeedle shows it once the needle has stopped, so the result isn't
        // given away early.
        won = engine::format(GameHelper::GetStrByKey("KeyUIAlterT32S"), nameOf(row.itemID));
    } else {
        ItemListener::addUnseen(row.itemID, row.itemNum);
        won = engine::format(GameHelper::GetStrByKey("KeyGetItem1"), nameOf(row.itemID), row.itemNum);
    }
}

// ---------------------------------------------------------------- the rest

void LuckWheelUI::OnClose() {
    // No closing while the needle moves.
    if (startRot || isAdjust) return;
    close();
    OnClickHideProbabilityPanel();
}

void LuckWheelUI::OnClickShowProbabilityPanel() {
    probabilityPanel->setActive(true);
}

void LuckWheelUI::OnClickHideProbabilityPanel() {
    probabilityPanel->setActive(false);
}

}
