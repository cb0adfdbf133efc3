/*
 * Lets the game report what a player did without knowing which platform takes it. ILog is the
 * interface a platform implements, one method for each field; __LogSender stands before it and
 * either forwards single fields or fills whole records. InitLog returns no handle and the setters
 * name no record, so one record has to be sent before the next is opened.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <string>

namespace engine {

struct Class;
struct Describe;

}

namespace game {

// Records of what the player did. One is opened by its type, filled field by field, and sent.
namespace WQZSDKLOG {

// The numbers go to the platform as they are, so they can't be renumbered freely. The enum is
// unscoped so that its values convert to the int32_t that InitLog and SendLog take.
enum LogType : int32_t { Play = 1, Consumption = 2, Page = 8 };

// A new field needs a pure method here, an override in both Log_GP and Log_Editor, and a forwarder
// in __LogSender. Without an override, the class turns abstract and its make function no longer
// compiles.
class ILog {
public:
    // Virtual because the make functions hand out implementations as unique_ptr to ILog, which
    // deletes them through this base.
    virtual ~ILog() = default;
    virtual void Init() = 0;
    virtual void InitLog(int32_t logType) = 0;
    virtual void SendLog(int32_t logType) = 0;
    virtual void SetDeathScore(int32_t score) = 0;
    virtual void SetDeathDistance(int32_t distance) = 0;
    // A number in spite of the name; SendPlayLog puts the game level here.
    virtual void SetDeathRoadName(int32_t deadRoadName) = 0;
    virtual void SetDeathRevieveCount(int32_t revieveCount) = 0;
    virtual void SetDeathItemCosts(const std::string& itemCosts) = 0;
    virtual void SetDeathDiamondNum(int32_t diamondNum) = 0;
    virtual void SetDeathResult(int32_t result) = 0;
    virtual void SetDeathItems(const std::string& items) = 0;
    virtual void SetDeathGameStar(int32_t gameStar) = 0;
    virtual void SetDeathCoinCollection(int32_t coinCollection) = 0;
    virtual void SetDeathGameTime(int32_t gameTime) = 0;
    virtual void SetDeathPath(int32_t path) = 0;
    virtual void SetDeathHeroId(const std::string& heroId) = 0;
    virtual void SetConsumeItemId(int32_t itemId) = 0;
    virtual void SetConsumeDistance(int32_t distance) = 0;
    virtual void SetConsumeMaxLevel(int32_t maxLevel) = 0;
    virtual void SetConsumeCardNum(int32_t cardNum) = 0;
    virtual void SetConsumeDiamondNum(int32_t diamondNum) = 0;
    virtual void SetConsumePath(int32_t path) = 0;
    virtual void SetConsumeHeroId(const std::string& heroId) = 0;
    // SendPageLog passes 1 for a page and 2 otherwise.
    virtual void SetPageType(int32_t type) = 0;
    virtual void SetPageFrom(const std::string& from) = 0;
    virtual void SetPageTo(const std::string& To) = 0;
    virtual void SetPageRemark(const std::string& remark) = 0;

    void printNotImpl(const std::string& method);
};

}

// Composes the three records that the game sends.
class __LogSender {
    DESCRIBED(__LogSender)
public:
    // Call this before the first record: Log_GP forwards nothing until its own Init has found the
    // platform class.
    void Init();
    void SendStartGameLog();
    // Distance and score are cut down to whole numbers on the way, and isWin becomes 1 or 0.
    void SendGameOverLog(bool isWin, int32_t revieveCount, float distance, float score,
                         int32_t gameTimeSeconds, int32_t coinCollection);
    // The spending record also takes the player's highest level, which is looked up and not passed
    // in.
    void SendConsumeLog(bool isBuyItem, int32_t costCount, int32_t coinOrDiamondId, int32_t itemIdFor,
                        int32_t consumePath);
    void SendPageLog(bool isPage, const std::string& from, const std::string& to, const std::string& mark);
    // Takes the short form of the call and sends nothing. The number of arguments alone decides
    // between the two, so leaving out the mark silently loses the record.
    void SendPageLog(int32_t, const std::string&, const std::string&) {}
    // Takes the result as a number, so that it can also carry the -100 of a started game.
    void SendPlayLog(int32_t result, int32_t revieveCount, float distance, float score, int32_t gameTime,
                     int32_t coins);

    // Single fields of the record that InitLog opened.
    void InitLog(int32_t logType) { records().InitLog(logType); }
    // Pass the type that InitLog was given; nothing here checks that the two agree.
    void SendLog(int32_t logType) { records().SendLog(logType); }
    void SetDeathScore(int32_t score) { records().SetDeathScore(score); }
    void SetDeathDistance(int32_t distance) { records().SetDeathDistance(distance); }
    void SetDeathRoadName(int32_t deadRoadName) { records().SetDeathRoadName(deadRoadName); }
    void SetDeathRevieveCount(int32_t revieveCount) { records().SetDeathRevieveCount(revieveCount); }
    void SetDeathItemCosts(const std::string& itemCosts) { records().SetDeathItemCosts(itemCosts); }
    void SetDeathDiamondNum(int32_t diamondNum) { records().SetDeathDiamondNum(diamondNum); }
    void SetDeathResult(int32_t result) { records().SetDeathResult(result); }
    void SetDeathItems(const std::string& items) { records().SetDeathItems(items); }
    void SetDeathGameStar(int32_t gameStar) { records().SetDeathGameStar(gameStar); }
    void SetDeathCoinCollection(int32_t coinCollection) { records().SetDeathCoinCollection(coinCollection); }
    void SetDeathGameTime(int32_t gameTime) { records().SetDeathGameTime(gameTime); }
    void SetDeathPath(int32_t path) { records().SetDeathPath(path); }
    void SetDeathHeroId(const std::string& heroId) { records().SetDeathHeroId(heroId); }
    void SetConsumeItemId(int32_t itemId) { records().SetConsumeItemId(itemId); }
    void SetConsumeDistance(int32_t) {} // the platform never gets it
    void SetConsumeMaxLevel(int32_t maxLevel) { records().SetConsumeMaxLevel(maxLevel); }
    void SetConsumeCardNum(int32_t cardNum) { records().SetConsumeCardNum(cardNum); }
    void SetConsumeDiamondNum(int32_t diamondNum) { records().SetConsumeDiamondNum(diamondNum); }
    void SetConsumePath(int32_t path) { records().SetConsumePath(path); }
    void SetConsumeHeroId(const std::string& heroId) { records().SetConsumeHeroId(heroId); }
    void SetPageType(int32_t type) { records().SetPageType(type); }
    void SetPageFrom(const std::string& from) { records().SetPageFrom(from); }
    void SetPageTo(const std::string& To) { records().SetPageTo(To); }
    void SetPageRemark(const std::string& remark) { records().SetPageRemark(remark); }

private:
    // Gives a reference, so the sender neither owns the implementation nor can meet a null one.
    static WQZSDKLOG::ILog& records();
};

}
