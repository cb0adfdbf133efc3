/*
 * Turns byte strings into coded ones and back, eight bytes at a time. Both public functions check
 * the lengths, read key and start vector as 64-bit numbers and derive sixteen round keys once.
 * Then each block goes through the same cipher, which takes the round keys backwards for decoding.
 * A local variable carries the previous coded block from one step to the next, so the blocks must
 * be handled in order. Bits are moved by one routine driven by the tables, so a table and the
 * width passed with it must agree.
 */
#include "engine/base/des.h"

#include <array>
#include <cstdint>

namespace engine {
namespace {

// The tables of the standard: places of the bits taken, 1 being the first of the input.
constexpr uint8_t initialOrder[] = {58, 50, 42, 34, 26, 18, 10, 2, 60, 52, 44, 36, 28, 20, 12, 4,
                                    62, 54, 46, 38, 30, 22, 14, 6, 64, 56, 48, 40, 32, 24, 16, 8,
                                    57, 49, 41, 33, 25, 17, 9,  1, 59, 51, 43, 35, 27, 19, 11, 3,
                                    61, 53, 45, 37, 29, 21, 13, 5, 63, 55, 47, 39, 31, 23, 15, 7};
// The inverse of initialOrder: there bit 58 goes to place 1, here bit 1 goes to place 58.
constexpr uint8_t finalOrder[] = {40, 8, 48, 16, 56, 24, 64, 32, 39, 7, 47, 15, 55, 23, 63, 31,
                                  38, 6, 46, 14, 54, 22, 62, 30, 37, 5, 45, 13, 53, 21, 61, 29,
                                  36, 4, 44, 12, 52, 20, 60, 28, 35, 3, 43, 11, 51, 19, 59, 27,
                                  34, 2, 42, 10, 50, 18, 58, 26, 33, 1, 41, 9,  49, 17, 57, 25};
// Widens 32 bits to 48. Each group of six is four bits and their neighbours on both sides,
// wrapping round at the ends: the first group is 32, 1, 2, 3, 4, 5.
constexpr uint8_t expansion[] = {32, 1,  2,  3,  4,  5,  4,  5,  6,  7,  8,  9,  8,  9,  10, 11,
                                 12, 13, 12, 13, 14, 15, 16, 17, 16, 17, 18, 19, 20, 21, 20, 21,
                                 22, 23, 24, 25, 24, 25, 26, 27, 28, 29, 28, 29, 30, 31, 32, 1};
constexpr uint8_t roundOrder[] = {16, 7, 20, 21, 29, 12, 28, 17, 1,  15, 23, 26, 5,  18, 31, 10,
                                  2,  8, 24, 14, 32, 27, 3,  9,  19, 13, 30, 6,  22, 11, 4,  25};
// Takes 56 of the 64 key bits. The places 8, 16 and so on up to 64 are missing, so the lowest bit
// of each key byte has no effect.
constexpr uint8_t keyOrder[] = {57, 49, 41, 33, 25, 17, 9,  1,  58, 50, 42, 34, 26, 18, 10, 2,  59, 51, 43,
                                35, 27, 19, 11, 3,  60, 52, 44, 36, 63, 55, 47, 39, 31, 23, 15, 7,  62, 54,
                                46, 38, 30, 22, 14, 6,  61, 53, 45, 37, 29, 21, 13, 5,  28, 20, 12, 4};
// Takes 48 of the 56 bits: the first 24 entries from the left half, the others from the right.
constexpr uint8_t roundKeyOrder[] = {14, 17, 11, 24, 1,  5,  3,  28, 15, 6,  21, 10, 23, 19, 12, 4,
                                     26, 8,  16, 7,  27, 20, 13, 2,  41, 52, 31, 37, 47, 55, 30, 40,
                                     51, 45, 33, 48, 44, 49, 39, 56, 34, 53, 46, 42, 50, 36, 29, 32};
// The turns add up to 28, so after the last round both halves are back where they began.
constexpr uint8_t keyTurns[16] = {1, 1, 2, 2, 2, 2, 2, 2, 1, 2, 2, 2, 2, 2, 2, 1};
// Each box is four rows of 16 laid end to end. The line breaks here don't follow the rows.
constexpr uint8_t boxes[8][64] = {
    {14, 4,  13, 1, 2,  15, 11, 8, 3, 10, 6, 12, 5,  9,  0,  7,  0,  15, 7,  4,  14, 2,
     13, 1,  10, 6, 12, 11, 9,  5, 3, 8,  4, 1,  14, 8,  13, 6,  2,  11, 15, 12, 9,  7,
     3,  10, 5,  0, 15, 12, 8,  2, 4, 9,  1, 7,  5,  11, 3,  14, 10, 0,  6,  13},
    {15, 1,  8,  14, 6,  11, 3,  4, 9,  7,  2, 13, 12, 0,  5,  10, 3,  13, 4,  7, 15, 2,
     8,  14, 12, 0,  1,  10, 6,  9, 11, 5,  0, 14, 7,  11, 10, 4,  13, 1,  5,  8, 12, 6,
     9,  3,  2,  15, 13, 8,  10, 1, 3,  15, 4, 2,  11, 6,  7,  12, 0,  5,  14, 9},
    {10, 0,  9,  14, 6, 3,  15, 5,  1,  13, 12, 7, 11, 4,  2,  8,  13, 7, 0,  9, 3, 4,
     6,  10, 2,  8,  5, 14, 12, 11, 15, 1,  13, 6, 4,  9,  8,  15, 3,  0, 11, 1, 2, 12,
     5,  10, 14, 7,  1, 10, 13, 0,  6,  9,  8,  7, 4,  15, 14, 3,  11, 5, 2,  12},
    {7, 13, 14, 3, 0, 6,  9, 10, 1,  2, 8,  5, 11, 12, 4,  15, 13, 8,  11, 5, 6, 15,
     0, 3,  4,  7, 2, 12, 1, 10, 14, 9, 10, 6, 9,  0,  12, 11, 7,  13, 15, 1, 3, 14,
     5, 2,  8,  4, 3, 15, 0, 6,  10, 1, 13, 8, 9,  4,  5,  11, 12, 7,  2,  14},
    {2,  12, 4, 1,  7,  10, 11, 6, 8, 5,  3, 15, 13, 0,  14, 9,  14, 11, 2,  12, 4,  7,
     13, 1,  5, 0,  15, 10, 3,  9, 8, 6,  4, 2,  1,  11, 10, 13, 7,  8,  15, 9,  12, 5,
     6,  3,  0, 14, 11, 8,  12, 7, 1, 14, 2, 13, 6,  15, 0,  9,  10, 4,  5,  3},
    {12, 1,  10, 15, 9,  2,  6, 8,  0, 13, 3,  4,  14, 7,  5, 11, 10, 15, 4, 2, 7, 12,
     9,  5,  6,  1,  13, 14, 0, 11, 3, 8,  9,  14, 15, 5,  2, 8,  12, 3,  7, 0, 4, 10,
     1,  13, 11, 6,  4,  3,  2, 12, 9, 5,  15, 10, 11, 14, 1, 7,  6,  0,  8, 13},
    {4, 11, 2,  14, 15, 0,  8,  13, 3, 12, 9,  7, 5,  10, 6,  1,  13, 0,  11, 7,  4, 9,
     1, 10, 14, 3,  5,  12, 2,  15, 8, 6,  1,  4, 11, 13, 12, 3,  7,  14, 10, 15, 6, 8,
     0, 5,  9,  2,  6,  11, 13, 8,  1, 4,  10, 7, 9,  5,  0,  15, 14, 2,  3,  12},
    {13, 2, 8,  4, 6, 15, 11, 1,  10, 9,  3, 14, 5,  0,  12, 7,  1,  15, 13, 8, 10, 3,
     7,  4, 12, 5, 6, 11, 0,  14, 9,  2,  7, 11, 4,  1,  9,  12, 14, 2,  0,  6, 10, 13,
     15, 3, 5,  8, 2, 1,  14, 7,  4,  10, 8, 13, 15, 12, 9,  0,  3,  5,  6,  11}};

// Appends one bit per table entry, so the result has N bits. Places count from the top of the
// `width` low bits: with width 32, place 1 is shifted down by 31 and place 32 by 0. No entry may
// exceed the width, or the shift would be negative.
template <size_t N> uint64_t reorder(uint64_t bits, int width, const uint8_t (&order)[N]) {
    uint64_t result = 0;
    for (const uint8_t place : order) result = result << 1 | (bits >> (width - place) & 1);
    return result;
}

// Reads the first 8 bytes, the first one into the highest bits, and ignores the rest. The caller
// must provide at least 8.
uint64_t toBlock(std::string_view bytes) {
    uint64_t block = 0;
    // Without the cast a signed char of 0x80 would widen to 0xFFFFFFFFFFFFFF80 and overwrite the
    // bytes already read.
    for (size_t i = 0; i < 8; ++i) block = block << 8 | static_cast<uint8_t>(bytes[i]);
    return block;
}

void appendBlock(std::string& out, uint64_t block) {
    // The highest byte goes first, as toBlock reads it. The shift has to be signed: it ends the
    // loop by falling to -8.
    for (int shift = 56; shift >= 0; shift -= 8) out += static_cast<char>(block >> shift);
}

using RoundKeys = std::array<uint64_t, 16>;

// The turns add up from round to round, so the keys must be made in this order, even for decoding.
RoundKeys roundKeys(uint64_t key) {
    constexpr uint64_t half = (1u << 28) - 1;
    const uint64_t ordered = reorder(key, 64, keyOrder);
    uint64_t left = ordered >> 28, right = ordered & half;
    RoundKeys keys;
    for (size_t i = 0; i < keys.size(); ++i) {
        const int turn = keyTurns[i];
        // Turns within 28 bits; the mask drops what was shifted above them. 0x8000001 turned by 1
        // becomes 0x0000003.
        left = (left << turn | left >> (28 - turn)) & half;
        right = (right << turn | right >> (28 - turn)) & half;
        keys[i] = reorder(left << 28 | right, 56, roundKeyOrder);
    }
    return keys;
}

uint64_t mix(uint64_t half, uint64_t key) {
    const uint64_t wide = reorder(half, 32, expansion) ^ key;
    uint64_t result = 0;
    for (int box = 0; box < 8; ++box) {
        const uint64_t six = wide >> (42 - 6 * box) & 63;
        // The outer two bits choose the row, the inner four the column. 101101 gives row 3 and
        // column 6, which is entry 54 and holds 1 in the first box.
        const uint64_t row = (six >> 4 & 2) | (six & 1), column = six >> 1 & 15;
        result = result << 4 | boxes[box][row * 16 + column];
    }
    return reorder(result, 32, roundOrder);
}

// A round changes one half by XOR with a mix of the other, which stays as it was. The same steps
// with the keys reversed therefore undo it, and mix needs no inverse.
uint64_t cipher(uint64_t block, const RoundKeys& keys, bool isBack) {
    block = reorder(block, 64, initialOrder);
    uint64_t left = block >> 32, right = block & 0xFFFFFFFF;
    for (size_t i = 0; i < 16; ++i) {
        const uint64_t next = left ^ mix(right, keys[isBack ? 15 - i : i]);
        left = right;
        right = next;
    }
    // The halves are joined crosswise, which takes back the swap of the last round. Without this,
    // decoding could not use the same steps.
    return reorder(right << 32 | left, 64, finalOrder);
}

}

std::optional<std::string> encryptDes(std::string_view plain, std::string_view key, std::string_view start) {
    if (key.size() != 8 || start.size() != 8) return {};
    // Between 1 and 8, never 0: 5 bytes get three more of value 3, and 16 bytes get eight of value
    // 8. Even an empty text becomes one block, so decoding can count on padding.
    const size_t fill = 8 - plain.size() % 8;
    const std::string padded = std::string(plain) + std::string(fill, static_cast<char>(fill));
    const RoundKeys keys = roundKeys(toBlock(key));
    uint64_t last = toBlock(start);
    std::string result;
    for (size_t i = 0; i < padded.size(); i += 8) {
        last = cipher(toBlock(std::string_view(padded).substr(i)) ^ last, keys, false);
        appendBlock(result, last);
    }
    return result;
}

std::optional<std::string> decryptDes(std::string_view coded, std::string_view key, std::string_view start) {
    // Whole blocks and at least one of them: toBlock needs 8 bytes each time, and the padding is
    // read from the last byte of the result.
    if (key.size() != 8 || start.size() != 8 || coded.empty() || coded.size() % 8 != 0) return {};
    const RoundKeys keys = roundKeys(toBlock(key));
    uint64_t last = toBlock(start);
    std::string result;
    for (size_t i = 0; i < coded.size(); i += 8) {
        const uint64_t block = toBlock(coded.substr(i));
        appendBlock(result, cipher(block, keys, true) ^ last);
        // The next block needs the coded form of this one, not the decoded.
        last = block;
    }
    const auto fill = static_cast<size_t>(static_cast<uint8_t>(result.back()));
    // The result has at least 8 bytes, so with this limit the subtraction below can't wrap round.
    if (fill < 1 || fill > 8) return {};
    // A last byte of 1 passes by itself, so getting a text doesn't prove that the key was right.
    if (result.substr(result.size() - fill) != std::string(fill, result.back())) return {};
    result.erase(result.size() - fill);
    return result;
}

}
