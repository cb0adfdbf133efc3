#pragma once

#include "game/road/sequence/map_lib.h"

#include "engine/base/ordered_map.h"

#include <map>
#include <span>

namespace game {

struct MapConfig;

// Says which piece of road comes next, out of authored lists. It keeps its place from call to call.
class MapRandom : public Component {
    DESCRIBED(MapRandom)
public:
    // A stretch of positions that the range mode repeats.
    struct MapData {
        int32_t type = 0, SceneMapId = 0, Length = 0;

        int32_t getSceneMapIdMin() const { return SceneMapId; }
        int32_t getSceneMapIdMax() const { return SceneMapId + Length; }
        bool isValid() const { return Length > 0; }
        void SetLength(int32_t length) { Length = length; }
    };
    // Pieces to load: by scene theme, then by map.
    using SceneMapList = engine::OrderedMap<int32_t, engine::OrderedMap<int32_t, LoadMapInfo>>;
    using MapRandomList = engine::OrderedMap<int32_t, Ref<MapRandom>>;

    static constexpr int32_t SPEED_NUM = 2;
    static inline Ref<MapRandom> self; // the one that started last

    int32_t sceneNum = 3;
    std::vector<MapContentArr> mapContentArrList;
    std::vector<MapLib> mapLib, mapPackage, mapPackageIDsArr; // libraries, packages, groups of packages
    std::vector<MapLibCountry> sceneBuildIDsCountryArr;       // by country, from 0
    int32_t SceneID = 0;                                      // the current list, from 1: no theme
    int32_t countryID = 0;
    int32_t GroundID = 0, ObstaclesID = 0, DecorationID = 0, PathID = 0; // of the last entry read
    int32_t SceneMapId = 0;                                              // the next step of the list, from 0
    int32_t ArrayMapId = 0;                                              // and in its package
    int32_t RandomPackMapId = -1;                                        // the package drawn from a group
    std::vector<int32_t> sceneLoopCount; // how often each list has run through
    int32_t buildStyleId = 0;
    std::span<const MapContent> mapIndexTable; // the steps of the current list
    std::string roadStr;
    const MapLib* m_mapLib = nullptr;   // used last
    std::vector<int32_t> buildStyleIDs; // decorations by position
    bool isDebug = false;               // plays the steps mapContentStartID to mapContentEndID only
    bool isShowDecorationID = false, isShowPathID = false;
    int32_t mapContentStartID = 0, mapContentEndID = 0;
    bool isShowDistanceFlag = false;
    std::map<int32_t, MapData> m_dictMapData;
    int32_t m_typeMapData = -1;
    bool m_isMapData = false; // the range mode is on
    int32_t LoadMapInfoPreMapID = 0;

    MapRandom();
    // A style of 0 is drawn.
    void ResetMapRandom(int32_t countryID, int32_t styleID);
    std::shared_ptr<MapConfig> GetNextMapContent();
    std::shared_ptr<MapConfig> SkipMap(int32_t skipNum);
    // Both from 1. None when there is no such place.
    std::shared_ptr<MapConfig> GotoNewSceneAndMap(int32_t sceneId, int32_t mapId);
    // All that the next step could give. Throws for other steps than 指定 and 随机.
    std::vector<std::shared_ptr<MapConfig>> GetNextAllMapContents();
    std::vector<int32_t> GetBuildStyleIDs(int32_t styleID);
    std::vector<int32_t> GetBuildStyleIDs(const MapContentArr& mapContentArr, int32_t countryID,
                                          int32_t styleID);
    std::vector<int32_t> GetSceneBuildIDsCountryRandom(int32_t countryID) const;
    // Pieces of a list, from 1, in one pass.
    int32_t GetRoadCount(int32_t id) const;
    int32_t GetDistanceRoadCount() const;
    // Of each list only up to that control step.
    int32_t GetDistanceRoadCount(int32_t specialID) const;
    // Positions in a list, from 0, of these control steps and of what they cover.
    std::vector<int32_t> GetSpecialRoadsIndex(int32_t sceneID, const std::vector<int32_t>& specialIDs) const;
    // Themes.
    std::vector<int32_t> GetAllSceneID() const;
    int32_t GetFirstSceneID() const;
    int32_t GetSceneMapID() const { return SceneMapId; }
    int32_t GetSceneMapCount(int32_t sceneID) const;
    void GetAllMapID(SceneMapList& sceneMapList, const MapRandomList& forkMapRandomList);
    void GetCurrentSceneMapID(SceneMapList& sceneMapList, const MapRandomList& forkMapRandomList);
    void AddMapData(int32_t type, int32_t length);
    void SetMapData(int32_t type);
    void SetMapDataFinish();

protected:
    void onFirstFrame() override;

private:
    const MapContentArr& CurrentList() const;
    int32_t& LoopCount(); // of the current list
    void GoToStart();
    void GoToNextList(int32_t position);
    bool IsListOver() const;
    // Is there a step at this position? Otherwise they have gone on to the next list.
    bool GetNextMapContent1();
    bool GetNextMapData();
    std::shared_ptr<MapConfig> TakeStep();
    std::shared_ptr<MapConfig> MakePiece(const MapContent& step, int32_t map, int32_t obstacles,
                                         int32_t decoration, int32_t path, bool isSpeed2Allowed);
    // True when that was its last entry.
    bool TakeFromPackage(const MapLib& package);
    void ParseConfig(const std::string& entry);
    // What the build style puts at this position.
    int32_t StyleDecoration(int32_t otherwise) const;
    void GetMapContentMapIDS(const MapContentArr& list, SceneMapList& sceneMapList,
                             const MapRandomList& forkMapRandomList);
    void AddToMapDiction(engine::OrderedMap<int32_t, LoadMapInfo>& maps, int32_t map);
};

}
