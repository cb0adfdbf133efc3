#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace game {

class IPropertyData;
class UILevelStar;

// What a record gives at a level, in rows of stars; with a level to compare, what it will give there. The
// words stand in the bonus row: "full:other|label:stars|…", where the first entry is the header's.
class UIProperty : public Component {
    DESCRIBED(UIProperty)
public:
    std::shared_ptr<IPropertyData> m_data;
    int32_t m_level = 0, m_levelCompare = -1; // -1: none

    void init(std::shared_ptr<IPropertyData> data, int32_t level, int32_t levelCompare);
    virtual void Refresh() {}

protected:
    struct Lines {
        std::vector<std::string> now, compared;

        explicit operator bool() const { return !now.empty(); }
        const std::vector<std::string>& shown() const { return compared.empty() ? now : compared; }
    };
    // None when the record has no such level or the bonus table no words for it.
    Lines readLines() const;
    static std::string part(const std::vector<std::string>& lines, size_t line, int32_t part);
    static int32_t number(const std::vector<std::string>& lines, size_t line, int32_t part);
    static void showHeader(const Ref<UILevelStar>& stars, const Lines& lines);
    // Row 0 is the entry after the header.
    static void showRow(const std::vector<Ref<UILevelStar>>& stars, size_t row, const Lines& lines);
};

}
