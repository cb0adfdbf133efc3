/*
 * Joins a vector of entries, which holds the order, with a hash map from each key to its index in
 * that vector. Lookups go through the index into the vector; iteration walks the vector alone. The
 * two must agree: the hash map sends the key of entry i to i.
 */
#pragma once

#include <cstddef>
#include <initializer_list>
#include <stdexcept>
#include <unordered_map>
#include <utility>
#include <vector>

namespace engine {

// A map whose entries stay in the order in which their keys came in. Adding and removing move entries: keep
// no pointer to a value across either.
template <class K, class V> class OrderedMap {
public:
    using Entry = std::pair<K, V>;

    OrderedMap() = default;
    // A key given twice keeps its first place and takes its last value.
    OrderedMap(std::initializer_list<Entry> entries) {
        for (const Entry& entry : entries) (*this)[entry.first] = entry.second;
    }

    V& operator[](const K& key) {
        const auto [place, isNew] = places_.try_emplace(key, entries_.size());
        if (isNew) entries_.emplace_back(key, V{});
        return entries_[place->second].second;
    }
    V* find(const K& key) {
        const auto place = places_.find(key);
        return place == places_.end() ? nullptr : &entries_[place->second].second;
    }
    const V* find(const K& key) const { return const_cast<OrderedMap*>(this)->find(key); }
    const V& at(const K& key) const {
        if (const V* value = find(key)) return *value;
        throw std::out_of_range("no such key");
    }
    bool contains(const K& key) const { return places_.contains(key); }
    // False when there was none.
    bool erase(const K& key) {
        const auto place = places_.find(key);
        if (place == places_.end()) return false;
        const size_t gone = place->second;
        places_.erase(place);
        entries_.erase(entries_.begin() + static_cast<std::ptrdiff_t>(gone));
        // Everything behind the gap has moved down by one: removing B from A, B, C turns C's index
        // 2 into 1. Removal takes time in proportion to the entries behind.
        for (size_t i = gone; i < entries_.size(); ++i) places_[entries_[i].first] = i;
        return true;
    }
    void clear() {
        entries_.clear();
        places_.clear();
    }
    size_t size() const { return entries_.size(); }
    bool empty() const { return entries_.empty(); }

    // Don't change the keys.
    auto begin() { return entries_.begin(); }
    auto end() { return entries_.end(); }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

private:
    std::vector<Entry> entries_;
    std::unordered_map<K, size_t> places_;
};

}
