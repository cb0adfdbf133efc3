/*
 * Damages stored roads at random and reads them as the game does, to find input that crashes the
 * reader or the road's look-ups. Even rounds change raw bytes with damage(), which mostly tries
 * the parser; odd rounds change the parsed tree with confuse() and write it again, so that wrong
 * values get past the parser to the fields. Either way use() does the reading and checking. All
 * choices come from one random source.
 */
#include "tests/game/track/data/fill.h"

#include "game/track/data/data_object.h"
#include "game/track/data/segment.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/random.h"

#include <gtest/gtest.h>

#include <chrono>
#include <cmath>
#include <cstdlib>
#include <cstring>
#include <random>

using namespace game;

namespace {

engine::RandomSource chance;

// Picks an index from 0 to size − 1, as the upper bound is left out; there has to be at least one
// byte.
size_t place(const std::string& bytes) {
    return static_cast<size_t>(chance.range(0, static_cast<int32_t>(bytes.size())));
}

// Numbers that break counts, indexes, tags and places.
void damage(std::string& bytes) {
    static constexpr int32_t numbers[] = {
        0,    1,    -1,     2,      3,      7,      8,          100,        999,        4096,
        0x7f, 0xff, 0x7fff, 0x8000, 0xffff, 100000, 0x7fffffff, 0x7f800000, 0x7fc00000, -0x7fffffff};
    // The piece has at most 63 bytes and ends within the stream: from place 90 of 100 it is 10 at
    // most. It may also be empty.
    const size_t at = place(bytes), size = std::min(place(bytes) % 64, bytes.size() - at);
    const int32_t number = numbers[chance.range(0, std::size(numbers))];
    switch (chance.range(0, 7)) {
    case 0:
        // The shift binds tighter than ^, so this flips a single bit.
        bytes[at] = static_cast<char>(bytes[at] ^ 1 << chance.range(0, 8));
        break;
    case 1:
        bytes[at] = static_cast<char>(chance.next());
        break;
    case 2:
        // The min keeps the write within the string when the place is at its very end.
        std::memcpy(bytes.data() + at, &number, std::min<size_t>(2, bytes.size() - at));
        break;
    case 3:
        std::memcpy(bytes.data() + at, &number, std::min<size_t>(4, bytes.size() - at));
        break;
    case 4:
        bytes.erase(at, size);
        break;
    case 5:
        // substr makes a copy first, so inserting into the same string doesn't disturb the piece.
        bytes.insert(place(bytes), bytes.substr(at, size));
        break;
    case 6:
        // Keeps one byte at least, since another round of damage may follow and place() needs
        // something to choose from.
        bytes.resize(std::max<size_t>(at, 1));
        break;
    }
}

// A sound stream of wrong values: numbers, kinds, type ids, lists of other lengths.
void confuse(DataObject& node) {
    static constexpr float floats[] = {0, -1, 1e-30f, 1e9f, 3e38f, INFINITY, NAN};
    if (chance.range(0, 8) == 0) node.type = chance.range(-1, 6);
    for (auto& value : node.data) {
        // Nested nodes come before the draw below, so a value that is left alone still has its
        // contents changed.
        if (auto* nodes = std::get_if<DataObject::Objects>(&value.oValue))
            for (DataObject& nested : *nodes) confuse(nested);
        if (auto* rows = std::get_if<DataObject::Rows>(&value.oValue))
            for (auto& row : *rows)
                for (DataObject& nested : row) confuse(nested);
        if (chance.range(0, 20) != 0) continue;
        const auto size = static_cast<size_t>(chance.range(0, 9));
        const float wrong = floats[chance.range(0, std::size(floats))];
        // Both numbers are set whatever the value holds, so some of it lands in values of another
        // kind.
        value.iValue = chance.range(-3, 3);
        value.fValue = wrong;
        if (auto* held = std::get_if<DataObject::Floats>(&value.oValue)) {
            // Half of the chosen arrays get 0 to 8 floats, which rarely fits the field they are
            // read into.
            if (chance.range(0, 2) == 0) held->resize(size);
            for (float& number : *held)
                if (chance.range(0, 3) == 0) number = wrong;
        } else if (auto* nodes = std::get_if<DataObject::Objects>(&value.oValue); nodes && size != 1)
            nodes->clear();
        else if (auto* text = std::get_if<std::string>(&value.oValue))
            *text = "?";
        // Gives the value the first one's key, so that a node can hold the same key twice.
        if (chance.range(0, 4) == 0) value.key = node.data.front().key;
    }
}

// Reads it like the game does, and asks the road for places.
void use(const std::string& bytes) {
    const auto segment = std::dynamic_pointer_cast<SegmentSequence>(
        DataSerializer::Deserialize(bytes, SegmentFactory::Instance()));
    // Refusing the stream is a fine result; the checks below are for what was accepted.
    if (!segment) return;
    const std::string once = DataSerializer::Serialize(*segment, SegmentFactory::Instance());
    const auto again = DataSerializer::Deserialize(once, SegmentFactory::Instance());
    ASSERT_TRUE(again);
    // The first writing may differ from the damaged bytes, but from then on reading and writing
    // must give the same bytes, even with odd values inside.
    ASSERT_EQ(DataSerializer::Serialize(*again, SegmentFactory::Instance()), once);
    // Three tracks at most, so a road that claims many doesn't hold up the run. The results don't
    // matter, just that the calls return.
    for (int32_t track = 0; track < std::min(segment->GetTrackCount(), 3); ++track) {
        int32_t number;
        segment->FindClosestTrackChunk({1, 2, 3}, number, track);
        segment->GetTrackChunkByNumber(1, false, track);
    }
}

}

// For a long run: FUZZ_SECONDS=300 build/test_track_data --gtest_filter=DamagedRoad.*
// With the sanitizers, put the variables of "sanitized" in .ci/run before it.
TEST(DamagedRoad, RandomDamageIsHarmless) {
    const char* seconds = std::getenv("FUZZ_SECONDS");
    // Fresh numbers for a long run alone; the short one isn't seeded here.
    if (seconds) chance.seed(std::random_device()());
    const auto start = std::chrono::steady_clock::now();
    // Without the variable the end is the start, so the loop stops after its 300 rounds.
    const auto end = start + std::chrono::duration<double>(seconds ? std::atof(seconds) : 0);
    // Refused streams are expected by the hundred and would flood the log.
    engine::setLogOn(false);
    std::vector<std::string> whole;
    for (int size = 1; size <= 2; ++size)
        whole.push_back(DataSerializer::Serialize(*Filler(size).make(engine::Describe::of<SegmentSequence>()),
                                                  SegmentFactory::Instance()));
    whole.push_back(DataSerializer::Serialize(*SegmentSequence::GenerateStraightSegment(40, nullptr),
                                              SegmentFactory::Instance()));
    const std::string last = engine::files::temporaryFolder() + "/damaged-road";
    size_t count = 0;
    // A failed ASSERT leaves use() but not this loop, hence the question for a fatal failure.
    for (; (count < 300 || std::chrono::steady_clock::now() < end) && !HasFatalFailure(); ++count) {
        std::string bytes = whole[static_cast<size_t>(chance.range(0, static_cast<int32_t>(whole.size())))];
        if (count % 2) {
            DataObject root;
            DataObject::FromBytes(bytes, root);
            confuse(root);
            bytes = DataObject::ToBytes(root);
        } else
            for (int i = chance.range(1, 6); i > 0; --i) damage(bytes);
        if (seconds) engine::files::write(last, bytes); // what a crash leaves
        use(bytes);
    }
    engine::setLogOn(true);
    if (seconds) std::printf("%zu damaged roads; the last one is %s\n", count, last.c_str());
}
