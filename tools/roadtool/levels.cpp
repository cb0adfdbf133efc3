/*
 * Turns the levels of the road sources into pieces to build and into the template that puts them
 * in order. piecesOf() copies and renames the pieces of a level, while writeLevels() fills a
 * temporary MapRandom for each level and writes it as text. Both take their numbers from mapOf(),
 * and must go on doing so, or a sequence would name pieces that were never made.
 */
#include "tools/roadtool/levels.h"

#include "tools/roadtool/sequences.h"

#include "game/road/sequence/map_random.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/scene_object.h"

#include <algorithm>
#include <stdexcept>

namespace roadtool {

using namespace engine;

namespace {

constexpr size_t countries = 8; // it may be played in any of them

// Their own numbers, so that they never meet those of the theme.
int32_t mapOf(const RoadLevel& level, size_t road) {
    // The third road of level 12 gets 1203. A level has room for 100 roads; the next one would
    // take the first number of the level with the following id.
    return level.id * 100 + static_cast<int32_t>(road) + 1;
}

std::string nameOf(int32_t theme, int32_t map) {
    return str("Road_", theme, '_', map);
}

void addSteps(game::MapContentArr& list, const RoadLevel& level, const std::vector<RoadEnding>& endings) {
    // At least 1, so that a level with a single road doesn't divide by zero. Three roads from
    // speed 10 to 20 get 10, 15 and 20; without a last speed all get the first.
    const auto steps = static_cast<float>(std::max<size_t>(level.roads.size(), 2) - 1);
    for (size_t i = 0; i < level.roads.size(); ++i) {
        game::MapContent& step = list.mapContents.emplace_back();
        step.mapID = mapOf(level, i);
        step.speed =
            lerp(level.speed, level.last > 0 ? level.last : level.speed, static_cast<float>(i) / steps);
    }
    const auto ending = std::ranges::find_if(endings, [&](const RoadEnding& candidate) {
        return candidate.name == level.ending && candidate.theme == level.theme;
    });
    if (ending == endings.end())
        throw std::runtime_error(str("theme ", level.theme, " has no ending ", level.ending));
    // The steps of the ending keep their own maps and speeds, and come after all roads of the
    // level.
    list.mapContents.insert(list.mapContents.end(), ending->steps.begin(), ending->steps.end());
}

// As "piece_plan_decoration". Countries have decorations of their own.
std::vector<std::string> plansOf(const RoadLibrary& library, const std::vector<RoadSource>& roads) {
    std::vector<std::string> plans;
    // The underscore at the end keeps theme 1 from taking the pieces of theme 12.
    const std::string start = str("Road_", library.theme, '_');
    // The same list is asked for the number of a piece, which drops all its plans, and for the
    // news of a single plan.
    const auto isLeftOut = [&](const std::string& name) {
        return std::ranges::count(library.without, name) > 0;
    };
    for (const RoadPiece& piece : all(roads, &RoadSource::pieces)) {
        if (!piece.name.starts_with(start)) continue;
        const std::string number = piece.name.substr(start.size());
        for (size_t i = 0; i < piece.obstacles.size(); ++i)
            if (piece.obstacles[i] == library.fits && !isLeftOut(number) &&
                !(i < piece.news.size() && isLeftOut(piece.news[i])))
                plans.push_back(str(number, '_', i + 1));
    }
    plans.insert(plans.end(), library.also.begin(), library.also.end());
    // Done last, so that the added plans get a decoration too. The decorations go round from 1 to
    // 4: "12_1" and "12_3" at the head of the list become "12_1_1" and "12_3_2", and the fifth
    // plan gets 1 again.
    for (size_t i = 0; i < plans.size(); ++i) plans[i] += str('_', i % 4 + 1);
    return plans;
}

}

std::vector<RoadPiece> piecesOf(const RoadLevel& level, const std::vector<RoadPiece>& all) {
    std::vector<RoadPiece> pieces;
    for (size_t i = 0; i < level.roads.size(); ++i) {
        const std::string name = nameOf(level.theme, level.roads[i]);
        const auto found = std::ranges::find(all, name, &RoadPiece::name);
        if (found == all.end()) throw std::runtime_error("there is no " + name);
        // A copy, because one road may occur several times in a level, each time under another
        // name.
        RoadPiece& piece = pieces.emplace_back(*found);
        piece.name = nameOf(level.theme, mapOf(level, i));
        piece.onlyPlan = level.quarter;
        // The last entry serves all further roads: with two entries, five roads take 0, 1, 1, 1,
        // 1. With none at all, at() throws std::out_of_range.
        piece.obstacles = {level.fits.at(std::min(i, level.fits.size() - 1))};
        piece.without = {"RainbowProp", "RainbowDoor"}; // its road has more coins than any level asks for
        if (i == 0) piece.free = 55;                    // here the run begins
        // One entry even without news, to match the single obstacle plan above.
        piece.news = {i < level.news.size() ? level.news[i] : std::string()};
    }
    return pieces;
}

std::string writeLevels(const std::vector<RoadSource>& roads) {
    std::string text = "<!-- Made by roadtool from tools/roads. -->\n<object>\n    <MapRandom><mapLib>\n";
    for (const RoadLibrary& library : all(roads, &RoadSource::libraries))
        text += str("        <item maps=\"", join(plansOf(library, roads), ","), "\" info=\"", library.fits,
                    "\"/>\n");
    text += "    </mapLib></MapRandom>\n";
    // Gathered from all sources, so a level may use an ending that stands in another file.
    const std::vector<RoadEnding> endings = all(roads, &RoadSource::endings);
    for (const RoadLevel& level : all(roads, &RoadSource::levels))
        guarded(str("level ", level.id), [&] {
            SceneObject& object = SceneObject::create(str("Level", level.id));
            auto& sequence = object.add<game::MapRandom>();
            // Exactly one list, which the lines below reach as [0].
            sequence.mapContentArrList.assign(1, {});
            for (auto* list : {&sequence.mapLib, &sequence.mapPackage, &sequence.mapPackageIDsArr})
                list->clear();
            sequence.mapContentArrList[0].SceneID = level.theme;
            addSteps(sequence.mapContentArrList[0], level, endings);
            sequence.sceneBuildIDsCountryArr.assign(countries, {});
            for (game::MapLibCountry& country : sequence.sceneBuildIDsCountryArr)
                country.skyboxName = level.sky;
            // The element stays open here, because the rivals go inside it.
            text += str("    <object name=\"", object.name(), "\">\n", writeSequence(sequence, "        "));
            for (const std::string& rival : level.rivals)
                text += str("        <object name=\"", rival, "\"><NpcLevelInfo npcName=\"", rival,
                            "\"/></object>\n");
            text += "    </object>\n";
            // The object served only to be written, and is removed before the next level makes its
            // own.
            destroyNow(&object);
        });
    return text + "</object>\n";
}

}
