/*
 * Plays one moment of a run in steps of fixed length and saves a picture of its end.
 * Moment::show() starts a run on a single piece of road, lets the runner get to the wanted place,
 * puts the things down around him and then feeds the keys frame by frame. The steps work on the
 * game's global objects and don't put them back, so each moment needs a process of its own, as
 * takeEach() gives it.
 */
#include "tools/showcase/moment.h"

#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_random.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/physics/physics.h"
#include "engine/render/graphics.h"
#include "engine/render/material.h"
#include "engine/render/scene_settings.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <cmath>

namespace showcase {

// readRecordFile() fills the structs by these descriptions, so a new field has to be listed here
// as well.
DESCRIBE(Thing, void, FIELDS(put, ahead, height, turn, lane, count, every, arc))
DESCRIBE(Press, void, FIELDS(key, at))
DESCRIBE(Moment, void,
         FIELDS(name, theme, piece, decorations, sky, at, speed, seconds, hearts, revivesAfter, things, keys))
DESCRIBE(Moments, void, FIELDS(columns, moments))

using namespace engine;

namespace {

constexpr float frameLength = 1.0f / 60;

game::PlayerControl& player() {
    return *game::PlayerControl::instance;
}

// The fresh folder and the seed come before the scene loads, so that neither saved progress nor
// chance changes the picture. The map list is cut to one entry before the run begins. It waits at
// most 600 frames, ten seconds of play.
bool start(const Moment& moment) {
    files::useFreshPersistentFolder();
    random::seed(1);
    scene::load("Game");
    scene::step();
    auto& lists = game::GroundManager::Instance()->object().get<game::MapRandom>()->mapContentArrList;
    lists.resize(1);
    lists[0].SceneID = moment.theme;
    lists[0].useBuildStyle = lists[0].useSpeed2 = false;
    lists[0].mapContents = {
        {game::MapType::指定, moment.piece, 0, moment.speed, 0, moment.decorations, 1, true}};
    for (int i = 0; i < 600 && !game::Master::IsGameRun(); ++i) frame::advance(frameLength);
    return game::Master::IsGameRun();
}

// Adds up the steps, so a bend counts in its full length. The limit of 6000 frames ends the loop
// if the runner stands still.
void runTo(float distance) {
    float way = 0;
    for (int i = 0; way < distance && i < 6000; ++i) {
        const Vector3 before = player().object().position();
        frame::advance(frameLength);
        way += engine::distance(before, player().object().position());
    }
}

void put(const Thing& thing) {
    const SceneObject* source = resources::loadTemplate(thing.put);
    if (!source) return logError("There is no template " + thing.put);
    const SceneObject& runner = player().object();
    // Counted from the runner's lane: if he is in lane 1, a thing for lane -1 goes two road widths
    // to his left.
    const float side = (static_cast<float>(thing.lane) - static_cast<float>(player().character->trackId)) *
                       player().roadWidth;
    for (int i = 0; i < thing.count; ++i) {
        // Runs from 0 to 1 along the row; a single thing gets 0, which avoids a division by zero.
        // Five things with an arc of 2 rise by 0, 1.5, 2, 1.5 and 0.
        const float share = thing.count > 1 ? static_cast<float>(i) / static_cast<float>(thing.count - 1) : 0;
        const Vector3 place = runner.position() + runner.right() * side +
                              runner.forward() * (thing.ahead + static_cast<float>(i) * thing.every) +
                              Vector3::up() * (thing.height + thing.arc * 4 * share * (1 - share));
        physics::Hit ground;
        // Searches from 20 above the place to 20 below it. Ground at 3 under a runner at 1 lifts
        // the thing by 2; where no ground is found it stays level with the runner.
        const Ray down{place + Vector3::up() * 20, -Vector3::up()};
        const float rise = physics::raycast(down, 40, ground, layers::mask({"Ground"}))
                               ? ground.point.y - runner.position().y
                               : 0;
        SceneObject& copy = clone(*source, place + Vector3::up() * rise,
                                  runner.rotation() * Quaternion::euler(0, thing.turn, 0));
        copy.setActive(true);
        if (const auto obstacle = copy.get<game::ObstacleComponent>()) obstacle->Init();
    }
}

}

bool Moment::show(const std::string& file) const {
    if (!start(*this)) return logError(name + ": the run never starts"), false;
    if (!sky.empty()) sceneSettings().sky = resources::load<Material>(sky);
    runTo(at);
    // Set after the way there, so hearts lost on it don't matter.
    player().character->healthy->setHealthyValue(hearts);
    for (const Thing& thing : things) put(thing);
    int dead = 0;
    // Rounded, because the division may end just below a whole number and a plain cast would lose
    // a frame.
    const auto frames = static_cast<int>(std::lround(seconds / frameLength));
    for (int i = 0; i < frames; ++i) {
        for (const Press& press : keys)
            if (static_cast<int>(std::lround(press.at / frameLength)) == i) {
                // Down and up both arrive before the frame advances. A press at 0.5 seconds falls
                // on frame 30; one at or after the end of seconds is never fed.
                input::feedKey(press.key, true);
                input::feedKey(press.key, false);
            }
        frame::advance(frameLength);
        dead += player().IfDie;
        if (revivesAfter && dead == revivesAfter) player().Resurrection(true, true);
    }
    // The question what to do now would cover the picture.
    if (const SceneObject* end = SceneObject::find("PlainRunDisplay/End"))
        const_cast<SceneObject*>(end)->setActive(false);
    return graphics::savePicture(file);
}

}
