/*
 * Builds test records by walking the fields that reflection lists and writing a value into each by
 * its kind. Lists, nested records and pointers lead back into fillField or fillRecord, and one
 * counter runs through them all, so numbers and texts differ from field to field. The counter
 * lives on between calls: a second record from the same Filler gets other values.
 */
#pragma once

#include "game/track/data/data_serializer.h"

#include "engine/base/math.h"
#include "engine/base/text.h"

// Gives every stored field a value of its own, nested records and lists included.
class Filler {
public:
    explicit Filler(int listSize = 2) : listSize_(listSize) {}

    void fill(game::IDataSerializable& record) { fillRecord(&record, engine::classOf(record)); }
    std::shared_ptr<game::IDataSerializable> make(const engine::Class& c) {
        // The cast isn't checked, so c has to be a class derived from IDataSerializable.
        std::shared_ptr<game::IDataSerializable> record(static_cast<game::IDataSerializable*>(c.create()));
        fill(*record);
        return record;
    }

private:
    void fillRecord(void* record, const engine::Class& c) {
        c.eachField(record, [&](const engine::Member& member, void* owner) {
            fillField(member.type(), static_cast<char*>(owner) + member.offset);
        });
    }

    void fillField(const engine::Type& type, void* place) {
        // Counts lists and records as well as their contents: a list that is number 4 has items 5
        // and 6, and an int item 5 holds 105.
        ++count_;
        switch (type.kind) {
        case engine::Kind::Bool:
            *static_cast<bool*>(place) = true;
            break;
        case engine::Kind::Int:
            *static_cast<int32_t*>(place) = 100 + count_;
            break;
        case engine::Kind::Float:
            *static_cast<float*>(place) = 0.5f + static_cast<float>(count_);
            break;
        case engine::Kind::Text:
            *static_cast<std::string*>(place) = engine::str("text ", count_);
            break;
        case engine::Kind::Enum:
            *static_cast<int32_t*>(place) = static_cast<int32_t>(type.names().entries.back().value);
            break;
        case engine::Kind::Floats:
            // Steps of an eighth are exact in binary, so they compare equal after a round trip;
            // three floats at count 3 are 3, 3.125 and 3.25.
            for (size_t i = 0; i < type.size / sizeof(float); ++i)
                static_cast<float*>(place)[i] = static_cast<float>(count_) + 0.125f * static_cast<float>(i);
            break;
        case engine::Kind::Color32:
            *static_cast<engine::Color32*>(place) = {200, 100, 50, 25};
            break;
        case engine::Kind::List:
            // Sized first, since at() needs the items to exist.
            type.list->resize(place, static_cast<size_t>(listSize_));
            for (int i = 0; i < listSize_; ++i)
                fillField(type.item(), type.list->at(place, static_cast<size_t>(i)));
            break;
        case engine::Kind::Record:
            fillRecord(place, type.record());
            break;
        case engine::Kind::Pointer: {
            // Each class of a family in its turn.
            const auto& kinds = game::IDataSerializableFactory::of(type.record()).GetTypes();
            // Goes by the counter: at count 5 with three classes it takes index 2.
            const engine::Class& c = kinds[static_cast<size_t>(count_) % kinds.size()].record();
            void* record = c.create();
            fillRecord(record, c);
            type.pointer->set(place, record, c);
            break;
        }
        case engine::Kind::Reference: // stays behind
            break;
        default:
            // Makes a new kind of field fail loudly instead of being left out of the tests
            // unnoticed.
            throw std::logic_error("a field that can't be stored");
        }
    }

    int listSize_;
    int count_ = 0;
};
