/*
 * Holds what the star games share: building and lighting the row of stars, fading out a prize
 * before the next one, and telling of made-up winners. Derived classes supply the prize, its
 * picture and the winner tables through virtual methods. The stars are found by the names that
 * buildStars gives them, so building comes before lighting. Lines about winners wait in a queue
 * until the strip that shows them is free.
 */
#include "game/minigames/ladder/star_ladder.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/tween/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE_ENUM(FivestarsDir, Horizontally, Vertically)
DESCRIBE(WinnerRow, void, FIELDS(id, desc, itemname, itemnum, chance))
DESCRIBE(StarLadder, AutoFitLanguage,
         FIELDS(fivestarObj, fivestarsDir, rewarditemshowimgsize, RefreshCostNum)
             FIELDS(useShakeScreen, ShakeScreenConfig_x, ShakeScreenConfig_y, ShakeScreenConfig_time)
                 FIELDS(BroadCastDaoJiShi) METHODS(ShakeScreen))
DESCRIBE(UIBroadCastPanel, Component, METHODS(OnPlayEnd))

void StarLadder::ShakeScreen() {
    if (useShakeScreen)
        engine::tween::shakePosition(object(), ShakeScreenConfig_time,
                                     {ShakeScreenConfig_x, ShakeScreenConfig_y, 0});
}

// ---------------------------------------------------------------- stars

void StarLadder::buildStars(const std::string& path, float distance, size_t count) {
    for (SceneObject* old : fivestarObj->children()) {
        old->setParent(nullptr); // its name is free at once
        old->setActive(false);
        engine::destroy(old);
    }
    const auto star = engine::resources::loadTemplate(path);
    for (size_t i = 0; i < count; ++i) {
        SceneObject& copy = clone(*star, fivestarObj.get());
        // lightOf looks the star up by this name, so the numbers must start at 0 and have no gaps.
        copy.setName(engine::str("FiveStar_", i));
        copy.setLocalScale(Vector3::one());
        // Centres the row on its holder: 5 stars at distance 40 stand at -80, -40, 0, 40 and 80.
        const float at = distance * (static_cast<float>(i) - (static_cast<float>(count) - 1) / 2);
        copy.setLocalPosition(fivestarsDir == FivestarsDir::Horizontally ? Vector3{at, 0, 0}
                                                                         : Vector3{0, at, 0});
    }
}

Ref<SceneObject> StarLadder::lightOf(size_t star) const {
    return fivestarObj->child(engine::str("FiveStar_", star, "/YellowFiveStar"));
}

void StarLadder::lightStars(int32_t level) {
    // Level 3 lights stars 0, 1 and 2, and level 0 darkens the whole row.
    for (int32_t i = 0; i < fivestarObj->childCount(); ++i)
        lightOf(static_cast<size_t>(i))->setActive(i < level);
}

// ---------------------------------------------------------------- the prize

// Items with several stages have a name and a picture for each.
std::string StarLadder::nameOf(const Item& item) {
    return GameHelper::GetStrByCHS(GameHelper::splitByIndex(item.name, 0, '|'));
}

void StarLadder::showPicture(const Ref<engine::Image>& picture, const std::string& sprite) {
    ImageUtil::SetSprite(picture, GameHelper::splitByIndex(sprite, 0, '|'));
    picture->useNativeSize();
    picture->object().setLocalScale(Vector3::one());
    // Also undoes the fade of refreshPrize, which leaves the picture almost transparent.
    picture->color = Color::white();
}

Routine StarLadder::refreshPrize() {
    beginRefreshing();
    co_await engine::nextFrame();
    constexpr float step = 0.03f;
    // Stops while a step would still leave something, so the alpha can't fall below zero. From 1
    // it takes 33 frames and ends near 0.01, so the time depends on the frame rate.
    for (const Ref<engine::Image> picture = prizePicture(); picture->color.a > step;) {
        picture->color = {1, 1, 1, picture->color.a - step};
        co_await engine::nextFrame();
    }
    // The exchange waits until the old picture has faded.
    takeOtherPrize();
    co_await engine::nextFrame();
}

// ---------------------------------------------------------------- made-up winners

void StarLadder::waitForWinner(int32_t longestWait) {
    BroadCastDaoJiShi = static_cast<float>(engine::random::range(0, longestWait));
}

void StarLadder::tellOfWinners(int32_t longestWait, const Ref<SceneObject>& strip,
                               const Ref<engine::Text>& text) {
    // The wait is counted down by the time of a frame, so this has to be called once per frame.
    if (BroadCastDaoJiShi <= 0) {
        // Without rows no line is queued, but a new wait begins all the same.
        if (const WinnerLine line = winnerLine(); !line.all.empty()) broadcastInfos.push(write(line));
        waitForWinner(longestWait);
    } else {
        BroadCastDaoJiShi -= engine::frame::delta();
    }
    // A line stays queued while the strip is active; OnPlayEnd switches the strip off and so lets
    // the next one in.
    if (broadcastInfos.empty() || strip->activeSelf()) return;
    text->text = broadcastInfos.front();
    broadcastInfos.pop();
    strip->setActive(true);
}

std::string StarLadder::write(const WinnerLine& line) {
    // Stands if no sum exceeds the draw, as when there are no prizes. The caller has made sure
    // that the list isn't empty.
    const WinnerRow* prize = line.all.front();
    const float drawn = engine::random::range(0.0f, line.chances);
    float sum = 0;
    // Chances of 10, 30 and 60 with a draw of 25 give the sums 10 and 40, so the second prize is
    // taken. This needs line.chances to be the total of these rows.
    for (const WinnerRow* row : line.prizes)
        if ((sum += static_cast<float>(row->chance)) > drawn) {
            prize = row;
            break;
        }
    const int32_t player = engine::random::range(1001, 9999);
    // Drawn apart from the prize, so the words may come from another row than the item.
    const auto& words = engine::random::pick(line.all);
    const auto tr = GameHelper::GetStrByCHS;
    // Tests the first character, so "after" may be empty but not null.
    return engine::str(tr(line.before), player, *line.after ? tr(line.after) : "", tr(words->desc),
                       tr(prize->itemname), "x", prize->itemnum, "!");
}

}
