#pragma once

#include <cstdint>

namespace game {

class IPayData;
class Item;

// How far a record is: some levels make a stage, and an evolution begins the next one.
namespace GameHelper {

int32_t getLevel(const IPayData& d);
int32_t getRebornCount(const IPayData& d); // the stage, from 0
int32_t getRebornCount(const IPayData& d, int32_t level);
int32_t getRebornCountByItem(const IPayData& d, const Item& item); // may be beyond the last stage
bool isRebornMax(const IPayData& d);
int32_t getRebornLevel(const IPayData& d); // the last level of this stage
bool isReborn(const IPayData& d);
bool isRebornLevel(const IPayData& d); // an evolution is due
bool isMaxLevel(const IPayData& d);
int32_t getMaxLevelLogic(const IPayData& d);
int32_t getButtonSubscript(const IPayData& d); // levels left in this stage

}

}
