/*
 * Turns a tree of DataObject nodes into compact bytes and back, and offers lookup by key and type.
 * Reader walks the bytes once, checks sizes against what is left and throws DamagedData when they
 * do not fit. Writer walks the tree first, collecting texts into a table, and then puts version
 * and table in front of the body. The two mirror each other in tags, number widths and order, so a
 * change to one needs the same change in the other.
 */
#include "game/track/data/data_object.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <algorithm>
#include <cstring>
#include <type_traits>
#include <unordered_map>
#include <unordered_set>

namespace game {
namespace {

using DataType = DataObject::DataType;
using DataValue = DataObject::DataValue;
using Objects = DataObject::Objects;
using Rows = DataObject::Rows;

// Records nest five deep at most; a damaged file must not exhaust the stack.
constexpr int deepest = 100;
// A text is stored once and may be used often: what a damaged file can blow up to.
constexpr size_t mostTextBytes = 64 << 20;

// Texts stay views into the given bytes while reading, so the bytes must outlive the reader.
class Reader {
public:
    explicit Reader(std::string_view bytes) : bytes_(bytes) {}

    // A newer version is refused with false, while damage throws and may leave the root partly
    // filled.
    bool read(DataObject& root) {
        const auto version = number<int32_t>();
        if (version > DataObject::VERSION) return false;
        hasTable_ = version >= DataObject::VERSION_USE_STRING_TABLE;
        if (hasTable_) {
            // Even an empty text takes one byte, its length.
            const size_t count = this->count(1);
            texts_.reserve(count);
            for (size_t i = 0; i < count; ++i) texts_.push_back(inlineText());
        }
        object(root);
        return true;
    }

private:
    [[noreturn]] void fail(std::string_view what) const {
        throw DamagedData(engine::str(what, " at byte ", at_, " of ", bytes_.size()));
    }
    size_t left() const { return bytes_.size() - at_; }
    const char* take(size_t size) {
        // Comparing with what is left, not adding to at_, keeps a huge size from wrapping around.
        if (size > left()) fail("the data ends too early");
        at_ += size;
        return bytes_.data() + at_ - size;
    }
    template <class T> T number() {
        T result;
        // Copied because a number may start at an unaligned address. The bytes are taken in the
        // machine's own order.
        std::memcpy(&result, take(sizeof(T)), sizeof(T));
        return result;
    }
    // Types and tags take two bytes in data with a text table and four in older data.
    int32_t shortNumber() { return hasTable_ ? number<int16_t>() : number<int32_t>(); }
    // Of things that take at least `size` bytes each.
    size_t count(size_t size) {
        const auto count = number<int32_t>();
        // Refuses a count before memory is reserved for it. With 10 bytes left and 4 a piece, 2
        // passes and 3 fails. Dividing avoids an overflow that multiplying could bring.
        if (count < 0 || static_cast<size_t>(count) > left() / size) fail(engine::str("a count of ", count));
        return static_cast<size_t>(count);
    }

    // The length comes in groups of seven bits, lowest first, and a set high bit means that more
    // follow. The bytes 0xAC 0x02 give 44 + 2 * 128 = 300. A fifth byte must be the last.
    std::string_view inlineText() {
        size_t size = 0;
        for (int shift = 0;; shift += 7) {
            const auto byte = number<uint8_t>();
            size |= static_cast<size_t>(byte & 0x7f) << shift;
            if (byte < 0x80) break;
            if (shift == 28) fail("a text without end");
        }
        return {take(size), size};
    }
    std::string_view text() {
        if (!hasTable_) return inlineText();
        const auto index = number<int16_t>();
        if (index < 0 || static_cast<size_t>(index) >= texts_.size())
            fail(engine::str("a text number ", index));
        // Counts each use and not each table entry, keys included: a text of 1 MiB passes 64 times
        // and fails at the 65th. Without a table each use takes up its own bytes, so the input
        // itself sets the limit.
        textBytes_ += texts_[index].size();
        if (textBytes_ > mostTextBytes) fail("too much text");
        return texts_[index];
    }

    template <class T> std::vector<T> numbers() {
        std::vector<T> result(count(sizeof(T)));
        // An empty vector may have a null data pointer, which memcpy must not get.
        if (!result.empty())
            std::memcpy(result.data(), take(result.size() * sizeof(T)), result.size() * sizeof(T));
        return result;
    }
    std::vector<std::string> textArray() {
        // The least an item takes: a two-byte index, or the length byte of an empty inline text.
        const size_t count = this->count(hasTable_ ? 2 : 1);
        std::vector<std::string> result;
        for (size_t i = 0; i < count; ++i) result.emplace_back(text());
        return result;
    }
    Objects objects() {
        // The smallest object is its type and the end tag, 2 + 2 bytes with a table and 4 + 4
        // without.
        const size_t count = this->count(hasTable_ ? 4 : 8);
        Objects result;
        for (size_t i = 0; i < count; ++i) object(result.emplace_back());
        return result;
    }
    Rows rows() {
        // Even an empty row stores its own four-byte count.
        const size_t count = this->count(4);
        Rows result;
        for (size_t i = 0; i < count; ++i) result.push_back(objects());
        return result;
    }

    void object(DataObject& node) {
        if (++depth_ > deepest) fail("records nested too deep");
        node.type = shortNumber();
        node.data.reserve(8);
        while (true) {
            // There is no entry count; the end tag closes the object, and data that stops before
            // it throws in take.
            const auto tag = static_cast<DataType>(shortNumber());
            if (tag == DataType::EndOfObject) break;
            entry(node, tag);
        }
        --depth_;
        reportDuplicates(node.data);
    }

    void entry(DataObject& node, DataType tag) {
        auto& data = node.data;
        switch (tag) {
        // The tag itself carries the value, so just the key follows.
        case DataType::Int_Zero:
            data.emplace_back(text(), 0);
            break;
        case DataType::Int_One:
            data.emplace_back(text(), 1);
            break;
        case DataType::Int_MinusOne:
            data.emplace_back(text(), -1);
            break;
        case DataType::Int: {
            // Read in a statement of its own, since C++ does not fix the order in which
            // constructor arguments are evaluated and the key lies before the number.
            const auto key = text();
            data.emplace_back(key, number<int32_t>());
            break;
        }
        case DataType::Float: {
            const auto key = text();
            data.emplace_back(key, number<float>());
            break;
        }
        case DataType::String:
            add(data, tag, [&] { return std::string(text()); });
            break;
        case DataType::Object:
            add(data, tag, [&] {
                // A single object is held as a list of one, the same form as an ObjectArray, so
                // the type is what tells them apart.
                Objects one(1);
                object(one[0]);
                return one;
            });
            break;
        case DataType::IntArray:
            add(data, tag, [&] { return numbers<int32_t>(); });
            break;
        case DataType::FloatArray:
            add(data, tag, [&] { return numbers<float>(); });
            break;
        case DataType::StringArray:
            add(data, tag, [&] { return textArray(); });
            break;
        case DataType::ObjectArray: {
            // Segments of one track once kept their chunks without rows.
            const auto key = text();
            // The flat list becomes a single row: three chunks turn into one row of three, which
            // GetDataObjectArray2 finds like newer data.
            if (key == "chunks")
                data.emplace_back(key, DataType::ObjectArray2, Rows{objects()});
            else
                data.emplace_back(key, tag, objects());
            break;
        }
        case DataType::ObjectArray2:
            add(data, tag, [&] { return rows(); });
            break;
        default:
            break; // an unknown tag stands alone
        }
    }
    // Takes the content as a callable so that it is read after the key, as the bytes lie.
    template <class Read> void add(std::vector<DataValue>& data, DataType type, Read read) {
        const auto key = text();
        data.emplace_back(key, type, read());
    }

    // Duplicates are reported but kept, and FindValue returns the first of them.
    void reportDuplicates(const std::vector<DataValue>& data) {
        const auto report = [this](const DataValue& value) {
            // The counter runs over the whole input, so at most ten lines are logged however many
            // objects repeat keys.
            if (++duplicates_ <= 10) engine::logError(engine::str("Duplicated key: ", value.key));
        };
        // Comparing pairs is cheap for short lists but grows with the square: 100 entries already
        // mean up to 4950 comparisons. Longer lists use a set.
        if (data.size() > 100) {
            std::unordered_set<std::string_view> keys;
            for (const DataValue& value : data)
                if (!keys.insert(value.key).second) report(value);
            return;
        }
        for (size_t i = 1; i < data.size(); ++i)
            for (size_t earlier = 0; earlier < i; ++earlier)
                if (data[earlier].key == data[i].key) {
                    report(data[i]);
                    // One report for each later entry: a key that occurs three times is reported
                    // twice, as with the set.
                    break;
                }
    }

    std::string_view bytes_;
    size_t at_ = 0;
    bool hasTable_ = false;
    std::vector<std::string_view> texts_;
    size_t textBytes_ = 0;
    int depth_ = 0, duplicates_ = 0;
};

// The table lists texts in order of first use, each key before what stands under it.
class Writer {
public:
    // The table is complete only after the whole tree has been visited, so the body is written
    // first and set aside. An empty result means too many texts.
    std::string write(const DataObject& root) {
        object(root);
        if (texts_.size() > DataObject::mostTexts) {
            engine::logError(engine::str("TOO MANY KEYS!!!! ", texts_.size()));
            return {};
        }
        std::string body = std::move(out_);
        // A moved-from string has unspecified content, so it is cleared before the header goes in.
        out_.clear();
        number(DataObject::VERSION);
        number(static_cast<int32_t>(texts_.size()));
        for (std::string_view text : texts_) {
            size_t size = text.size();
            // The counterpart of inlineText: 300 is written as 0xAC and then 300 >> 7 = 2.
            for (; size > 0x7f; size >>= 7) number(static_cast<uint8_t>(size | 0x80));
            number(static_cast<uint8_t>(size));
            out_ += text;
        }
        return out_ + body;
    }

private:
    // The type of the argument decides how many bytes are written, hence the casts at the calls.
    template <class T> void number(T value) {
        char bytes[sizeof(T)];
        std::memcpy(bytes, &value, sizeof(T));
        out_.append(bytes, sizeof(T));
    }
    void tag(DataType type) { number(static_cast<int16_t>(type)); }
    // A repeated text finds its existing index and costs two bytes. The views point into the tree,
    // which must not change during the write.
    void text(std::string_view text) {
        const auto [entry, isNew] = indexes_.emplace(text, texts_.size());
        if (isNew) texts_.push_back(text);
        number(static_cast<int16_t>(entry->second));
    }

    void object(const DataObject& node) {
        number(static_cast<int16_t>(node.type));
        for (const DataValue& value : node.data) entry(value);
        tag(DataType::EndOfObject);
    }
    void entry(const DataValue& value) {
        // Remembered so that an entry without writable content can be cut off again, tag and key
        // index included. Its key may still remain in the table.
        const size_t start = out_.size();
        const bool isInt = value.type == DataType::Int;
        tag(!isInt               ? value.type
            : value.iValue == 0  ? DataType::Int_Zero
            : value.iValue == 1  ? DataType::Int_One
            : value.iValue == -1 ? DataType::Int_MinusOne
                                 : DataType::Int);
        text(value.key);
        if (isInt) {
            // Must agree with the choice of tag above, because the reader expects a number after
            // the plain Int tag alone.
            if (value.iValue < -1 || value.iValue > 1) number(value.iValue);
        } else if (value.type == DataType::Float)
            number(value.fValue);
        else if (value.type > DataType::ObjectArray2 || value.oValue.index() == 0)
            out_.resize(start);
        else
            std::visit([&](const auto& held) { content(value.type, held); }, value.oValue);
    }

    // std::visit needs an overload for the empty alternative too, though entry drops such values
    // beforehand.
    void content(DataType, std::monostate) {}
    void content(DataType, const std::string& held) { text(held); }
    template <class T> void content(DataType, const std::vector<T>& held) {
        number(static_cast<int32_t>(held.size()));
        if constexpr (std::is_arithmetic_v<T>)
            out_.append(reinterpret_cast<const char*>(held.data()), held.size() * sizeof(T));
        else
            for (const T& item : held) text(item);
    }
    void content(DataType type, const Objects& held) {
        // A single object has no count, since its tag already says that one follows.
        if (type != DataType::Object) number(static_cast<int32_t>(held.size()));
        for (const DataObject& node : held) object(node);
    }
    void content(DataType, const Rows& held) {
        number(static_cast<int32_t>(held.size()));
        // Passing ObjectArray makes every row write its own count.
        for (const Objects& row : held) content(DataType::ObjectArray, row);
    }

    std::string out_;
    std::vector<std::string_view> texts_;
    std::unordered_map<std::string_view, size_t> indexes_;
};

template <class T>
const T* get(const DataObject& node, std::string_view key, DataType type, const T* otherwise) {
    const DataValue* value = node.FindValue(key);
    // A wrong type gives the fallback, but a right type whose content is of another kind gives
    // null.
    return value && value->type == type ? std::get_if<T>(&value->oValue) : otherwise;
}

}

// A linear search in which the first match wins. The pointer is good until data changes.
const DataValue* DataObject::FindValue(std::string_view key) const {
    for (const DataValue& value : data)
        if (value.key == key) return &value;
    return nullptr;
}

// Appends even when the key exists, so setting a key to 1 and then to 2 leaves GetInt at 1.
void DataObject::AddValue(DataValue value) {
    if (FindValue(value.key)) engine::logError(engine::str("Duplicated key: ", value.key));
    data.push_back(std::move(value));
}

void DataObject::Clear() {
    type = 0;
    data.clear();
}

int32_t DataObject::GetInt(std::string_view key, int32_t otherwise) const {
    const DataValue* value = FindValue(key);
    // There is no conversion between types: a float under this key yields the fallback.
    return value && value->type == DataType::Int ? value->iValue : otherwise;
}
float DataObject::GetFloat(std::string_view key, float otherwise) const {
    const DataValue* value = FindValue(key);
    return value && value->type == DataType::Float ? value->fValue : otherwise;
}
const std::string* DataObject::GetString(std::string_view key, const std::string* otherwise) const {
    return get(*this, key, DataType::String, otherwise);
}
const DataObject* DataObject::GetDataObject(std::string_view key, const DataObject* otherwise) const {
    const DataValue* value = FindValue(key);
    if (!value || value->type != DataType::Object) return otherwise;
    const Objects* one = std::get_if<Objects>(&value->oValue);
    // An Object entry that holds nothing gives null, not the fallback.
    return one && !one->empty() ? &one->front() : nullptr;
}
const DataObject::Ints* DataObject::GetIntArray(std::string_view key, const Ints* otherwise) const {
    return get(*this, key, DataType::IntArray, otherwise);
}
const DataObject::Floats* DataObject::GetFloatArray(std::string_view key, const Floats* otherwise) const {
    return get(*this, key, DataType::FloatArray, otherwise);
}
const DataObject::Texts* DataObject::GetStringArray(std::string_view key, const Texts* otherwise) const {
    return get(*this, key, DataType::StringArray, otherwise);
}
const Objects* DataObject::GetDataObjectArray(std::string_view key, const Objects* otherwise) const {
    return get(*this, key, DataType::ObjectArray, otherwise);
}
const Rows* DataObject::GetDataObjectArray2(std::string_view key, const Rows* otherwise) const {
    return get(*this, key, DataType::ObjectArray2, otherwise);
}

void DataObject::SetInt(std::string_view key, int32_t value) {
    AddValue({key, value});
}
void DataObject::SetFloat(std::string_view key, float value) {
    AddValue({key, value});
}
void DataObject::SetString(std::string_view key, std::string value) {
    AddValue({key, DataType::String, std::move(value)});
}
void DataObject::SetDataObject(std::string_view key, DataObject value) {
    AddValue({key, DataType::Object, Objects{std::move(value)}});
}
void DataObject::SetIntArray(std::string_view key, Ints value) {
    AddValue({key, DataType::IntArray, std::move(value)});
}
void DataObject::SetFloatArray(std::string_view key, Floats value) {
    AddValue({key, DataType::FloatArray, std::move(value)});
}
void DataObject::SetStringArray(std::string_view key, Texts value) {
    AddValue({key, DataType::StringArray, std::move(value)});
}
void DataObject::SetDataObjectArray(std::string_view key, Objects value) {
    AddValue({key, DataType::ObjectArray, std::move(value)});
}
void DataObject::SetDataObjectArray2(std::string_view key, Rows value) {
    AddValue({key, DataType::ObjectArray2, std::move(value)});
}

bool DataObject::FromBytes(std::string_view bytes, DataObject& root) {
    // Cleared first, so a refused version leaves an empty root and no old entries.
    root.Clear();
    return Reader(bytes).read(root);
}

std::string DataObject::ToBytes(const DataObject& root) {
    return Writer().write(root);
}

// Compares member by member, so the order of the entries counts.
bool DataObject::operator==(const DataObject& other) const = default;

}
