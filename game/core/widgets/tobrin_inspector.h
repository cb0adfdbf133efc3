/*
 * Holds layout hints as plain records, where each derived constructor sets the matching
 * m_inspectorType and stores the texts or flags of that kind. Code that holds a base reference
 * reads this tag first and then casts to the struct that belongs to it.
 */
#pragma once

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

namespace game {

// How an authoring tool lays out the fields of a component. Means nothing while the game runs.
enum class TobrinInspectorType : int32_t { NONE, LABEL, TAG, BUTTON, HIDE, BOX_START, BOX_END, BAR };

// There are no virtual members, so dynamic_cast does not work from here and the tag alone tells
// the kinds apart. A derived record must not be deleted through a pointer to this base.
struct TobrinInspector {
    TobrinInspectorType m_inspectorType = TobrinInspectorType::NONE;
};

struct TobrinInspectorLabel : TobrinInspector {
    std::string m_label, toolTip;
    float height = 0;
    std::string keySet, keyGet;

    explicit TobrinInspectorLabel(std::string label)
        : TobrinInspector{TobrinInspectorType::LABEL}, m_label(std::move(label)) {}
};

struct TobrinInspectorTag : TobrinInspector {
    std::string m_tag;

    explicit TobrinInspectorTag(std::string tag)
        : TobrinInspector{TobrinInspectorType::TAG}, m_tag(std::move(tag)) {}
};

struct TobrinInspectorButton : TobrinInspector {
    // The constructor fixes the order: index 0 is the label, index 1 the method.
    std::vector<std::string> m_btns; // label, method
    bool isRefresh = false;

    TobrinInspectorButton(std::string label, std::string method)
        : TobrinInspector{TobrinInspectorType::BUTTON}, m_btns{std::move(label), std::move(method)} {}
};

struct TobrinInspectorHide : TobrinInspector {
    TobrinInspectorHide() : TobrinInspector{TobrinInspectorType::HIDE} {}
};

struct TobrinInspectorBoxStart : TobrinInspector {
    bool m_isFirst = false;

    explicit TobrinInspectorBoxStart(bool isFirst)
        : TobrinInspector{TobrinInspectorType::BOX_START}, m_isFirst(isFirst) {}
};

struct TobrinInspectorBoxEnd : TobrinInspector {
    TobrinInspectorBoxEnd() : TobrinInspector{TobrinInspectorType::BOX_END} {}
};

}
