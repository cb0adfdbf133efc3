#include "engine/base/typed_value.h"

#include <cstring>

namespace engine {

TypedValue::TypedValue(const Type& type)
    : type_(type), place_(type.size <= sizeof room_ ? room_ : ::operator new(type.size)) {
    type.create(place_);
}
TypedValue::~TypedValue() {
    type_.destroy(place_);
    if (place_ != room_) ::operator delete(place_);
}

int64_t wholeNumber(const Type& type, const void* value) {
    int64_t number = 0;
    std::memcpy(&number, value, type.size);
    if (!type.isSigned || type.size == 8) return number;
    const unsigned unused = 64 - type.size * 8;
    return number << unused >> unused;
}

void setWholeNumber(const Type& type, void* value, int64_t number) {
    std::memcpy(value, &number, type.size);
}

RecordPlace recordOf(const Type& type, const void* pointer) {
    const std::type_info* real = type.pointer->type(pointer);
    const Class* c = real ? Class::find(*real) : nullptr;
    if (!c) return {};
    auto* record = static_cast<char*>(type.pointer->get(pointer));
    for (const Class* up = c; up != &type.record(); up = up->base) record -= up->baseOffset;
    return {c, record};
}

void copyField(const Member& field, const void* owner, void* value) {
    if (field.get)
        field.get(owner, value);
    else
        field.type().copy(value, field.placeIn(const_cast<void*>(owner)));
}

}
