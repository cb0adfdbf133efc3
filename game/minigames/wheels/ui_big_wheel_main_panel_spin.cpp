/*
 * Plays one spin, from the tap to the stars on the row. The segment is drawn and the outcome saved
 * before the wheel moves, so the animation only plays out what is already settled. The exception
 * is a server prize about to be won: it is saved as a near miss first and upgraded if the server's
 * word arrives during the first three turns. The stars on show change only on landing, which lets
 * both steps count from the same level.
 */
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/cost.h"
#include "game/minigames/wheels/fly_dai_bi.h"
#include "game/minigames/wheels/ui_big_wheel_main_panel.h"
#include "game/minigames/wheels/ui_big_wheel_manager.h"
#include "game/minigames/wheels/ui_fly_star.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/widgets/item_listener.h"

#include "engine/animation/clip_player.h"
#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/resources/resources.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>
#include <cmath>

namespace game {

namespace {

constexpr float segment = 45;
// The wheel rests on the middle of a segment: 337.5 for the first, 247.5 for index 2 and 22.5 for
// index 7.
constexpr float restOf(int32_t index) { // the pointer is between the last segment and the first at 0
    return 337.5f - segment * static_cast<float>(index);
}

void play(const std::shared_ptr<engine::AudioClip>& clip) {
    if (UIBigWheelManager::instance->isMusicOn) MusicManager::PlayBigWheelAudio(clip);
}

}

std::string UIBigWheelMainPanel::verdictKey() const {
    return engine::str("BigWheelReward.", config().rewarditem_id());
}

// ---------------------------------------------------------------- the start

void UIBigWheelMainPanel::OnBigWheelStartClick() {
    if (tweenFinished) DoBigWheelStartClick(-100, true);
}

void UIBigWheelMainPanel::DoBigWheelStartClick(int32_t setResult, bool CostItem) {
    if (bigWheelState != BigWheelState::Wheelstart || hadThisSingleItem) return;
    if (m_BigWinPanel.BigWinPanelObj->activeSelf()) return;
    // Held until the method returns, so the used free spin, the outcome and the price are written
    // as one group.
    const auto saved = engine::preferences().group();
    if (thisTimeNeedFree) {
        thisTimeNeedFree = false;
        PlayerUtils::Save(UIBigWheelManager::freeKey(m_UIBigWheelMgr->curCompetition_version), "1");
    }
    ItemManager& items = *ItemManager::instance;
    const Cost cost{curCostItemId, curCostItemNum};
    if (CostItem && !cost.canPay()) return cost.offerMore();
    StartButtonObj->setActive(false);
    if (const auto motion = BigWheelObj->get<engine::ClipPlayer>()) motion->play("bigWheelClick");

    const int32_t index = GetWheelResultIndex(setResult);
    setcurIndex(index);
    const int32_t stars = bigWheelResultList.at(static_cast<size_t>(index));
    // True when this spin would fill the row with a server prize: with 4 of 5 stars, a +2 gives 6
    // and qualifies.
    const bool needLinkServer = stars >= 1 && curlevel() + stars >= starCount() && config().isFromServer();
    // Clears the word from an earlier spin, which would otherwise count for this one.
    if (needLinkServer) PlayerUtils::Save(verdictKey(), "false");
    needLinkServer ? settle(steer(index), starCount() - 1) : settle(index, starCount());
    startRoutine(DoBigWheel(index, needLinkServer));

    if (CostItem && curCostItemNum != 0) {
        cost.take();
        FlyDaiBi::Fly(starpath + "FlyDaiBi", *FlyStarEffectPanel, m_CostInfo.daibi_sprite);
        if (AlertTipLabel) {
            AlertTipLabel->text = engine::str(GameHelper::GetStrByCHS("消耗"),
                                              nameOf(*items.GetItem(curCostItemId)), "x", curCostItemNum);
            AlertTipLabel->object().setActive(true);
            callLater("HideAlertTip", 1);
        }
    }
    ChangeBigWheelState(BigWheelState::Wheeling);
}

void UIBigWheelMainPanel::HideAlertTip() {
    if (AlertTipLabel) AlertTipLabel->object().setActive(false);
}

// The chances are added up until the sum passes the drawn number: with 10, 20 and 70, a 25 is
// passed at 30 and gives index 1. Chances that add up to too little, an empty list and an unknown
// setResult all end at index 0.
int32_t UIBigWheelMainPanel::GetWheelResultIndex(int32_t setResult) const {
    if (setResult != -100) {
        const auto found = std::ranges::find(bigWheelResultList, setResult);
        return found == bigWheelResultList.end() ? 0
                                                 : static_cast<int32_t>(found - bigWheelResultList.begin());
    }
    const int32_t drawn = engine::random::range(0, 100);
    int32_t sum = 0;
    for (size_t i = 0; i < bigWheelchanceList.size(); ++i)
        if ((sum += bigWheelchanceList[i]) > drawn) return static_cast<int32_t>(i);
    return 0;
}

// ---------------------------------------------------------------- the wheel turns

void UIBigWheelMainPanel::drawWheel() {
    WheelsObj->setLocalEulerAngles({0, 0, -rotAngle});
}

// Ticks when the angle enters another segment, as from 44 to 47 degrees. A step across several
// borders still ticks once.
void UIBigWheelMainPanel::turnBy(float degrees) {
    const float before = std::floor(rotAngle / segment);
    rotAngle += degrees;
    drawWheel();
    if (std::floor(rotAngle / segment) != before) play(tick);
}

// A prize of the server's is won with its word only: the next segment that keeps the row short.
int32_t UIBigWheelMainPanel::steer(int32_t index) const {
    // The search begins behind the index and wraps round, reaching the index itself last. With 4
    // of 5 stars, a +1 is passed over and a -1 is taken. As curlevel does not change before land,
    // the calls before and after the turning find the same segment.
    const auto count = static_cast<int32_t>(bigWheelResultList.size());
    for (int32_t i = 1; i <= count; ++i) {
        const int32_t other = (index + i) % count;
        if (curlevel() + bigWheelResultList[static_cast<size_t>(other)] < starCount()) return other;
    }
    return index;
}

Routine UIBigWheelMainPanel::DoBigWheel(int32_t index, bool needLinkServer) {
    curBigWheelDengSpeed = BigWheelDengSpeed;
    const float first = rotAngle + 720, second = rotAngle + 1080;
    // Two turns to gain speed. With the default values this takes about 155 frames from rest and
    // reaches a speed of about 93, short of RotMaxSpeed.
    while (rotAngle < first) {
        if (rotSpeed < RotMaxSpeed) rotSpeed += rotAccSpeed;
        turnBy(rotSpeed * deltaTime);
        co_await engine::nextFrame();
    }
    // The brake weakens by a hundredth each frame, so from 0.6 it takes away less than 60 in all.
    // The speed therefore stays above 0 and the third turn is completed.
    while (rotAngle < second) {
        rotAccSpeed *= 0.99f;
        rotSpeed -= rotAccSpeed;
        turnBy(rotSpeed * deltaTime);
        co_await engine::nextFrame();
    }
    // The server's word is read once, here; one that comes later does not change this spin.
    const bool mayWin = !needLinkServer || PlayerUtils::GetString(verdictKey(), "false") != "false";
    if (!mayWin) {
        index = steer(index);
        setcurIndex(index);
    } else if (needLinkServer) {
        // Replaces the near miss saved at the start, this time with the full row and its prize.
        settle(index, starCount());
    }
    // Lies ahead of the wheel for every segment: a spin starts at 337.5 at most, so three turns
    // end a little above 1417.5, and the nearest target is 1462.5.
    const float target = 1440 + restOf(index);
    // Braking evenly to 0 covers half of what full speed would. With 90 degrees left and 5 a
    // frame, that takes 36 steps, and the speed drops by a 35th of itself in each.
    const float steps = 2 * (target - rotAngle) / (rotSpeed * deltaTime);
    rotAccSpeed = rotSpeed / (steps - 1);
    co_await engine::nextFrame();
    while (rotAngle < target && rotSpeed > 0) {
        turnBy(rotSpeed * deltaTime);
        rotSpeed = std::max(0.0f, rotSpeed - rotAccSpeed);
        co_await engine::nextFrame();
    }
    rotSpeed = 0;
    rotAccSpeed = 0.6f;
    // Removes rounding errors and the full turns, so the next spin starts below 360 again.
    rotAngle = restOf(index);
    drawWheel();
    co_await engine::nextFrame();

    land(index, mayWin ? starCount() : starCount() - 1);
    const bool isFull = curlevel() == starCount();
    co_await engine::seconds(2);
    if (isFull) {
        ShowBigWinPanelObj();
        // The saved count was set to 0 by settle already; now the shown one follows, before
        // chances and price are read from it.
        setcurlevel(0);
    }
    StartButtonObj->setActive(true);
    ResetChances(curlevel());
    RefreshCostInfo();
    ChangeBigWheelState(BigWheelState::Wheelstart);
    co_await engine::nextFrame();
}

// ---------------------------------------------------------------- the result

int32_t UIBigWheelMainPanel::levelAfter(int32_t index, int32_t most) const {
    // Stars stay within the row: 1 with a -3 gives 0, and 4 with a +3 in a row of five gives 5. A
    // most of one less keeps the row from filling.
    return std::clamp(curlevel() + bigWheelResultList.at(static_cast<size_t>(index)), 0, most);
}

// Saved with the price: the game may be closed while the wheel turns.
void UIBigWheelMainPanel::settle(int32_t index, int32_t most) {
    const auto saved = engine::preferences().group();
    const int32_t level = levelAfter(index, most);
    const bool isFull = level == starCount();
    // A full row is saved as 0 together with its prize, so opening the screen again cannot win it
    // twice.
    PlayerUtils::Save(UIBigWheelManager::starKey(bigWheelConfigId), isFull ? 0 : level);
    if (isFull) ItemListener::addUnseen(config().rewarditem_id(), m_UIBigWheelMgr->RewardNums);
}

void UIBigWheelMainPanel::land(int32_t index, int32_t most) {
    curResult = bigWheelResultList.at(static_cast<size_t>(index));
    if (curResult >= 0) curBigWheelDengSpeed = 2;
    // The level has to be stored before the stars are redrawn, and curIndex must already name the
    // final segment, because the flying stars start there.
    setcurlevel(levelAfter(index, most));
    RefreshFiveStars(curlevel(), true);
    ItemListener::showAll();
    ChangeBigWheelState(BigWheelState::Wheelend);
    play(curResult < 0 ? lost : won);
    if (curlevel() == starCount()) m_BigWinPanel.HintLabel->object().setActive(config().isFromServer());
}

// Only stars that differ from the new level move, 0.2 seconds apart: from 1 to 3, the second
// starts at 0 and the third at 0.2. A won star lights up after its flight, while a lost one goes
// dark at once and flies back to the segment.
void UIBigWheelMainPanel::RefreshFiveStars(int32_t level, bool isFlying) {
    if (!isFlying) return lightStars(level);
    const Ref<SceneObject> source = &WheelList.at(static_cast<size_t>(curIndex())).starsprite->object();
    float delay = 0;
    for (int32_t i = 0; i < starCount(); ++i) {
        const Ref<SceneObject> light = lightOf(static_cast<size_t>(i));
        if (light->activeSelf() == (i < level)) continue;
        if (i < level) {
            startRoutine(DoFlyStarAnim(source, light, delay));
        } else {
            light->setActive(false);
            flyStar(*light, source->position(), delay, Vector3::one());
        }
        delay += 0.2f;
    }
}

void UIBigWheelMainPanel::flyStar(SceneObject& from, Vector3 to, float delay, Vector3 scale) {
    const auto star = engine::resources::loadTemplate(starpath + "FlyStar");
    if (!star || !FlyStarEffectPanel) return;
    SceneObject& copy = clone(*star, FlyStarEffectPanel.get());
    copy.setPosition(from.position());
    copy.setLocalScale(Vector3::one());
    copy.get<UIFlyStar>()->SetParams(to.x, to.y, to.z, engine::Ease::InCubic, 1, delay, scale.x, scale.y,
                                     scale.z);
    copy.setActive(true);
}

Routine UIBigWheelMainPanel::DoFlyStarAnim(Ref<SceneObject> start, Ref<SceneObject> end, float delay) {
    flyStar(*start, end->position(), delay, {1.2f, 1.2f, 1});
    // The wait covers the star's own delay too. The light comes on even if flyStar found no
    // template and nothing flew.
    co_await engine::seconds(delay + 1.1f);
    if (!end) co_return; // another row of stars is there
    end->setActive(true);
    if (const auto motion = end->get<engine::ClipPlayer>()) motion->play();
    co_await engine::nextFrame();
}

// The key comes from the wheel loaded now, so the answer has to arrive while the same prize is
// still on offer.
void UIBigWheelMainPanel::OnGotResult(bool give) {
    PlayerUtils::Save(verdictKey(), give ? "true" : "false");
}

void UIBigWheelMainPanel::OnGetEmail() {
    engine::logInfo("getEmail");
}

}
