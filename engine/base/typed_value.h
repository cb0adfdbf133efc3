#pragma once

#include "engine/base/describe.h"

namespace engine {

// A value whose type is known at run time only.
class TypedValue {
public:
    explicit TypedValue(const Type& type);
    ~TypedValue();
    TypedValue(const TypedValue&) = delete;
    TypedValue& operator=(const TypedValue&) = delete;
    void* get() const { return place_; }

private:
    const Type& type_;
    void* place_;
    alignas(std::max_align_t) char room_[64]; // enough for most
};

// A whole number or an enum, whatever its size.
int64_t wholeNumber(const Type& type, const void* value);
void setWholeNumber(const Type& type, void* value, int64_t number);

// What a std::shared_ptr to a described record leads to, as the class that it really is; none when it's
// empty.
struct RecordPlace {
    const Class* type = nullptr;
    char* data = nullptr;
};
RecordPlace recordOf(const Type& type, const void* pointer);

// `owner` is the field's declaring object, as findField and eachField give it.

// Takes the field's present value, from wherever it is kept.
void copyField(const Member& field, const void* owner, void* value);

// Runs `bool change(void* value)` on a field. One with a setter is set when the result is true.
template <class Change> void changeField(const Member& field, void* owner, Change&& change) {
    if (!field.set) {
        change(field.placeIn(owner));
        return;
    }
    TypedValue value(field.type());
    copyField(field, owner, value.get());
    if (change(value.get())) field.set(owner, value.get());
}
// The same for reading.
template <class Visit> void readField(const Member& field, const void* owner, Visit&& visit) {
    if (!field.get) {
        visit(static_cast<const void*>(field.placeIn(const_cast<void*>(owner))));
        return;
    }
    TypedValue value(field.type());
    field.get(owner, value.get());
    visit(static_cast<const void*>(value.get()));
}

}
