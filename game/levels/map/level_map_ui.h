#pragma once

#include "game/levels/map/ui_map_manager.h"
#include "game/ui/localisation/auto_fit_language.h"

#include <memory>

namespace engine {
class ScrollView;
}

namespace game {

class DropBoxController;
class Item;
class MapItemTurnBasedUI;
class MapItemUI;
class MapItemUISpecial;

// A page of the level map: its levels along a dotted road, with a finger on the next one.
class LevelMapUI : public AutoFitLanguage {
    DESCRIBED(LevelMapUI)
public:
    static inline Ref<LevelMapUI> instance; // the page shown last

    MapInfo m_mapInfo;
    std::vector<Ref<MapItemUI>> m_listMapButton; // in the order of levels
    std::vector<Ref<MapItemTurnBasedUI>> m_listMapButtonTurnbased;
    std::string m_stringLevelFormat = "{0}";
    Ref<SceneObject> m_buttonLeft, m_buttonRight; // to the pages beside it
    Ref<engine::ScrollView> m_scrollMap;
    Ref<SceneObject> m_objecetFinger;
    Vector3 m_vec3Finger;
    Ref<SceneObject> m_objectStarsTemplate, m_objectStars; // around the next level; made at first use
    Vector3 m_vec3OffsetStars;
    Ref<SceneObject> m_guid; // after the page's dialogue
    bool m_isPushPackage = false;
    Ref<MapItemUISpecial> m_mapItemSpecial;
    Ref<DropBoxController> m_dropBox;

    // --- the dotted road
    std::vector<Ref<SceneObject>> m_listPoint;
    Ref<SceneObject> m_pathParent, m_pathPoint; // the second is a template
    float m_distance = 40;

    static void Show(const MapInfo& info, bool isPushPackage);
    static void Hide();
    static const std::shared_ptr<Item>& s_itemGameLevel(); // its count is the last level passed

    void setStarVisible(bool isVisible);
    // For who enters the map: now and then a present lies there. The first visits have their own.
    void DropBox();
    bool isStarVisible() const { return isStarVisible_; }

    // --- for who lays out a page: build/mappath calls them
    void create_path();
    void destroy_path();

    // --- buttons
    void OnClose();
    void OnClickLeft();
    void OnClickRight();
    void OnClickMapTurnBased(); // the first fight in turns that is left
    void OnClickRoleLog();
    void OnClickPetLog();
    void OnClickVIPLog();
    void OnClickPackageLog();
    void OnClickFloatLog();
    void OnClickOnlineLog();
    void OnClickFloatLuckyLog();
    void OnClickPackRoleLog() {}
    void OnClickPackCompaionLog() {}
    void OnClickPackPetLog() {}

private:
    void init(const MapInfo& info, bool isPushPackage);
    void Refresh();
    void Center(int32_t progress);
    void OfferExtras();
    void Guide();
    bool isOnTop() const; // a level's page may have opened with the same touch
    void Dots(Vector3 from, Vector3 to, SceneObject* parent);

    bool isStarVisible_ = true;
};

}
