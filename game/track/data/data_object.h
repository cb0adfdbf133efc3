#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace game {

// Thrown for bytes that can't be a stored tree. Nothing of such a tree is used.
class DamagedData : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// One record of the road's binary format: a type id and keyed values in stored order. A key may occur twice;
// the first entry counts.
class DataObject {
public:
    // The numbers are the tags in the stream.
    enum class DataType : int32_t {
        Int,
        Float,
        String,
        Object,
        IntArray,
        FloatArray,
        StringArray,
        ObjectArray,
        ObjectArray2,
        Int_Zero = 100,
        Int_One,
        Int_MinusOne,
        Null = 998,
        EndOfObject,
    };
    using Ints = std::vector<int32_t>;
    using Floats = std::vector<float>;
    using Texts = std::vector<std::string>;
    using Objects = std::vector<DataObject>;
    using Rows = std::vector<Objects>;
    struct DataValue;

    static constexpr int32_t VERSION = 4097;
    // From this version on type ids and tags are short, and texts stand in one table.
    static constexpr int32_t VERSION_USE_STRING_TABLE = 4097;
    static constexpr size_t mostTexts = 10000;

    int32_t type = 0;
    std::vector<DataValue> data;

    // Getters give the default when the key is missing or holds another kind. What they point to lies in this
    // object and is none for an entry without a value.
    int32_t GetInt(std::string_view key, int32_t otherwise = 0) const;
    float GetFloat(std::string_view key, float otherwise = 0) const;
    const std::string* GetString(std::string_view key, const std::string* otherwise = nullptr) const;
    const DataObject* GetDataObject(std::string_view key, const DataObject* otherwise = nullptr) const;
    const Ints* GetIntArray(std::string_view key, const Ints* otherwise = nullptr) const;
    const Floats* GetFloatArray(std::string_view key, const Floats* otherwise = nullptr) const;
    const Texts* GetStringArray(std::string_view key, const Texts* otherwise = nullptr) const;
    const Objects* GetDataObjectArray(std::string_view key, const Objects* otherwise = nullptr) const;
    const Rows* GetDataObjectArray2(std::string_view key, const Rows* otherwise = nullptr) const;

    // Setters append, also when the key is there already; that is logged. The key's text must outlive the
    // entry.
    void SetInt(std::string_view key, int32_t value);
    void SetFloat(std::string_view key, float value);
    void SetString(std::string_view key, std::string value);
    void SetDataObject(std::string_view key, DataObject value);
    void SetIntArray(std::string_view key, Ints value);
    void SetFloatArray(std::string_view key, Floats value);
    void SetStringArray(std::string_view key, Texts value);
    void SetDataObjectArray(std::string_view key, Objects value);
    void SetDataObjectArray2(std::string_view key, Rows value);

    const DataValue* FindValue(std::string_view key) const;
    void AddValue(DataValue value);
    void Clear();

    // False for a newer version. Throws DamagedData. Keys lie in the bytes read: keep those as long as the
    // tree.
    static bool FromBytes(std::string_view bytes, DataObject& root);
    static bool FromBytes(std::string&& bytes, DataObject& root) = delete;
    // Empty, with an error in the log, for more than `mostTexts` different texts.
    static std::string ToBytes(const DataObject& root);

    bool operator==(const DataObject&) const;
};

struct DataObject::DataValue {
    std::string_view key; // not a copy
    DataType type = DataType::Int;
    float fValue = 0;
    int32_t iValue = 0;
    // Of every other kind; none is left out of the stream. An Object is a list of one.
    std::variant<std::monostate, std::string, Ints, Floats, Texts, Objects, Rows> oValue;

    DataValue(std::string_view key, int32_t value) : key(key), iValue(value) {}
    DataValue(std::string_view key, float value) : key(key), type(DataType::Float), fValue(value) {}
    DataValue(std::string_view key, DataType type, decltype(oValue) value)
        : key(key), type(type), oValue(std::move(value)) {}

    bool operator==(const DataValue&) const = default;
};

}
