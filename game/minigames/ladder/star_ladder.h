#pragma once

#include "game/minigames/ladder/winner_row.h"
#include "game/ui/localisation/auto_fit_language.h"

#include <memory>
#include <queue>
#include <string>

namespace engine {
class Image;
class Text;
}

namespace game {

class Item;

enum class FivestarsDir : int32_t { Horizontally, Vertically };
ENUM_NAMES(FivestarsDir)

// A game of chance that fills a row of stars; a full one wins the prize. The big wheel and the guess game are
// two. They say how their stars look, when they tell of winners, and what another prize is.
class StarLadder : public AutoFitLanguage {
    DESCRIBED(StarLadder)
public:
    Ref<SceneObject> fivestarObj; // holds the stars
    FivestarsDir fivestarsDir = FivestarsDir::Horizontally;
    int32_t rewarditemshowimgsize = 200; // the largest picture of a prize
    int32_t RefreshCostNum = 0;          // coins for another prize

    bool useShakeScreen = false;
    float ShakeScreenConfig_x = 0, ShakeScreenConfig_y = 0, ShakeScreenConfig_time = 0;

    float BroadCastDaoJiShi = 0; // seconds to the next line about a winner
    std::queue<std::string> broadcastInfos;

    void ShakeScreen();

protected:
    // --- stars
    void buildStars(const std::string& path, float distance, size_t count);
    void lightStars(int32_t level);
    Ref<SceneObject> lightOf(size_t star) const; // shown when the star is won

    // --- the prize
    virtual Ref<engine::Image> prizePicture() const = 0;
    virtual void beginRefreshing() = 0;
    virtual void takeOtherPrize() = 0; // and back to the beginning
    Routine refreshPrize();

    static std::string nameOf(const Item& item);
    static void showPicture(const Ref<engine::Image>& picture, const std::string& sprite);

    // --- made-up winners
    struct WinnerLine {
        WinnerRows prizes, all; // what may be won, and whose words tell of it
        float chances = 0;      // of all prizes
        const char *before, *after;
    };
    virtual WinnerLine winnerLine() const = 0;
    void tellOfWinners(int32_t longestWait, const Ref<SceneObject>& strip, const Ref<engine::Text>& text);
    void waitForWinner(int32_t longestWait);

private:
    static std::string write(const WinnerLine& line);
};

// Shows a line while it passes.
class UIBroadCastPanel : public Component {
    DESCRIBED(UIBroadCastPanel)
public:
    void OnPlayEnd() { object().setActive(false); }
};

}
