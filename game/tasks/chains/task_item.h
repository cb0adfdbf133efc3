#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// A task of a chain: a row of "taskAttr". It counts once the player has accepted it, and is done when all of
// its targets are met.
class TaskItem {
    DESCRIBED(TaskItem)
public:
    // To own so many, at a level.
    struct ItemGet {
        int32_t id = 0, level = 0, count = 0;
        std::string key;

        int32_t current() const;
        bool isMet() const;
    };
    // To end a level so often with so many stars.
    struct ItemLevel {
        int32_t id = 0, star = 0, count = 0;
        std::string key;

        int32_t current() const;
        void add() const;
        bool isMet() const { return current() >= count; }
    };
    // To defeat so many of an enemy.
    struct ItemEnemy {
        int32_t id = 0, count = 0;
        std::string key;

        int32_t current() const;
        void add() const;
        bool isMet() const { return current() >= count; }
    };
    struct Progress {
        int32_t current = 0, count = 0;
    };

    int32_t type = 0;                                                                 // its chain
    std::string getID_level_count, levelID_star_count, enemyID_count, rewardID_count; // with commas between
    std::string spriteNameLeft, spriteNameRight, description;

    std::string key;
    std::vector<ItemGet> listGet;
    std::vector<ItemLevel> listLevel;
    std::vector<ItemEnemy> listEnemy;
    std::vector<std::shared_ptr<Item>> listReward;

    void init(int32_t position); // in the table
    void setID(int32_t position);
    bool isStart() const; // accepted
    void setIsStart(bool isStarted);
    bool isFinish() const;
    std::vector<Progress> progress() const; // of each target
    void SetTargetLevel(int32_t levelID, int32_t stars) const;
    void SetTargetEnemy(int32_t enemyID) const;
    void SetTargetItem(int32_t) const {} // what is owned is looked up
    void getReward();
};

}
