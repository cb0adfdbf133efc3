#pragma once

#include "platform/services.h"

#include <string>
#include <vector>

namespace platform {

struct Row {
    std::string uid, nickname;
    int32_t rank = 0;
    double score = 0, ext = -1;
    std::string info;
    bool isPlayer = false;
};

// A ranking with made-up rivals, the best first. Their scores rise by equal factors, so that some are always
// near the player's own.
std::vector<Row> board(const std::string& name);
bool hasBoard(const std::string& name);
// The player's row; rank 0 before the first score.
Row playerOn(const std::string& name);
// Keeps the best.
void submitScore(const std::string& name, double score, double ext, const std::string& info);
// When the week ends, in seconds since 1970, and its number.
int64_t endOfWeek();
int32_t week();

// The account's own board answers to the account's class.
Value uploadAccountScore(const Arguments& arguments);
Value getAccountRanks(const Arguments& arguments);

}
