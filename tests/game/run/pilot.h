/*
 * Steers the runner in a test by choosing a key from what lies around him. A portal comes first,
 * then danger in his own lane, and only when there is neither does he make a move for variety. The
 * same check judges his own lane and those beside it, so he changes lanes only to one that needs
 * no key itself. Enemies and portals come from lists that are built once a frame, while obstacles
 * and gaps are found by rays.
 */
#pragma once

#include "game/enemies/enemy_base.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/travel/time_travel_triggers.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"

#include "engine/input/input.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <cmath>

// All active components at or below an object, but for the pools, where thousands of objects wait.
inline void gather(const engine::SceneObject& object, std::vector<engine::Ref<engine::Component>>& into) {
    // Skipping the object that holds the pools skips all that waits below it. An inactive object
    // ends the walk in the same way, so what is below it never has to be asked about its parents.
    const auto& pools = game::SpawnManager::instance;
    if (!object.isActive() || (pools && &pools->object() == &object)) return;
    for (engine::Component* part : object.components())
        if (part && !part->isCondemned()) into.emplace_back(part);
    for (int i = 0; i < object.childCount(); ++i) gather(*object.child(i), into);
}

// All active ones in the scene. Whoever steers asks often, so they are looked for once a frame, in one walk
// for all kinds.
template <class T> const std::vector<engine::Ref<T>>& present() {
    // There is one list and one frame number for each type. The list stays as it is until the
    // first call in a later frame, so objects made after it was filled are missing until then.
    // Starting at -1 makes the first call search.
    static std::vector<engine::Ref<T>> found;
    static int64_t frame = -1;
    if (frame == engine::frame::count()) return found;
    frame = engine::frame::count();
    found.clear();
    // Only the list of plain components walks the scene; the others pick from it by class, derived
    // classes included.
    if constexpr (std::is_same_v<T, engine::Component>) {
        for (const engine::SceneObject* root : engine::SceneObject::roots()) gather(*root, found);
    } else {
        for (const auto& part : present<engine::Component>())
            if (part && part->classOf().isA(engine::Describe::of<T>()))
                found.emplace_back(static_cast<T*>(part.get()));
    }
    return found;
}

// Looks at the lanes ahead, as a player would, and steers.
class Pilot {
public:
    // The key it presses now, or none.
    engine::Key decide(const game::PlayerControl& player, int32_t frame) {
        // After a key he waits 15 frames, so that the move can take effect before he judges again.
        // The caller's frame number has to keep growing for this to work.
        if (frame < ready_) return engine::Key::None;
        if (const float side = toPortal(player); side != 0) {
            ready_ = frame + 15;
            return side < 0 ? engine::Key::Left : engine::Key::Right;
        }
        const int32_t lane = player.character->trackId;
        const engine::Key dodge = needed(player, 0);
        if (dodge == engine::Key::None) {
            // For a change, as one does who has nothing to fear.
            if (frame < bored_ || isGapAhead(player, {}, 0.6f)) return engine::Key::None;
            // Set even if no key comes of it below, so the next try is 90 frames away in any case.
            bored_ = frame + 90;
            ready_ = frame + 15;
            ++moves_;
            // Moves go round in fours: aside, slide, aside, jump.
            if (moves_ % 4 == 0) return engine::Key::Up;
            if (moves_ % 4 == 2) return engine::Key::Down;
            // From an outer lane he goes back towards the middle. From the middle it is mostly
            // left, but right when the count divides by 3: move 1 goes left, move 3 right.
            const engine::Key aside =
                lane > 0 || (lane == 0 && moves_ % 3) ? engine::Key::Left : engine::Key::Right;
            return needed(player, aside == engine::Key::Left ? -1 : 1) == engine::Key::None
                       ? aside
                       : engine::Key::None;
        }
        ready_ = frame + 15;
        // Lanes run from -1 to 1, so from lane 1 only the left is tried. If no lane beside him is
        // free, he jumps or slides where he is.
        for (const int32_t side : {-1, 1})
            if (std::abs(lane + side) <= 1 && needed(player, side) == engine::Key::None)
                return side < 0 ? engine::Key::Left : engine::Key::Right;
        return dodge;
    }

    // How far aside the entrance is before which he has come; beside it there is a pit.
    static float toPortal(const game::PlayerControl& player) {
        for (const auto& mouth : present<game::TimeTravelStartTrigger>()) {
            const engine::Vector3 way = mouth->object().position() - player.object().position();
            const float ahead = dot(way, player.object().forward()), side = dot(way, player.object().right());
            // Within half a lane he will run into the entrance anyway, and 0 means no steering. If
            // lanes are 3 wide, 2 aside makes him steer and 1 doesn't.
            if (ahead > 0 && ahead < 30 && std::abs(side) > player.roadWidth / 2) return side;
        }
        return 0;
    }

    // What would get the runner past the next obstacle of a lane.
    static engine::Key needed(const game::PlayerControl& player, int32_t side) {
        const engine::SceneObject& self = player.object();
        const engine::Vector3 lane = self.right() * (static_cast<float>(side) * player.roadWidth);
        if (const engine::Key key = pastEnemy(player, lane); key != engine::Key::None) return key;
        // Looks 0.45 seconds ahead but never less than 8: at a speed of 10 that is 8 instead of
        // 4.5, at 20 it is 9.
        const float reach = std::max(8.0f, player.GetCurrentSpeed() * 0.45f);
        // The low ray meets what stands on the road, the high one what hangs above it. The first
        // that meets an obstacle decides, and the obstacle's own type tells whether to slide or to
        // jump.
        for (const float height : {0.5f, 1.7f}) {
            engine::physics::Hit hit;
            const engine::Ray ahead{self.position() + lane + engine::Vector3::up() * height, self.forward()};
            if (!engine::physics::raycast(ahead, reach, hit, engine::layers::mask({"Obstacle"}))) continue;
            const auto obstacle = hit.collider->object().getInParents<game::ObstacleComponent>();
            if (!obstacle) continue;
            return obstacle->triggerType == game::TriggerType::下滑 ? engine::Key::Down : engine::Key::Up;
        }
        return isGapAhead(player, lane) ? engine::Key::Up : engine::Key::None;
    }

    // Boards are missing there, so soon. A portal's pit is none to jump.
    static bool isGapAhead(const game::PlayerControl& player, engine::Vector3 lane, float seconds = 0.2f) {
        const engine::SceneObject& self = player.object();
        const float way = player.GetCurrentSpeed() * seconds;
        // The ray starts 2 above his height and goes 6 down, so ground up to 4 below him still
        // counts as road. At a speed of 20 the usual 0.2 seconds put it 4 ahead.
        const engine::Vector3 place =
            self.position() + lane + self.forward() * way + engine::Vector3::up() * 2;
        for (const auto& mouth : present<game::TimeTravelStartTrigger>())
            if (distance(mouth->object().position(), self.position()) < 40) return false;
        engine::physics::Hit hit;
        // In the air there is no gap for him, as he couldn't jump again anyway.
        return player.character->characterController->isGrounded() &&
               !engine::physics::raycast({place, -engine::Vector3::up()}, 6, hit,
                                         engine::layers::mask({"Ground"}));
    }

private:
    // They run towards him.
    static engine::Key pastEnemy(const game::PlayerControl& player, engine::Vector3 lane) {
        for (const auto& enemy : present<game::EnemyBase>()) {
            const engine::SceneObject& self = player.object();
            // Taking the lane away as well measures the enemy from that lane, so the limit of 1.5
            // to the side works for all three.
            const engine::Vector3 way = enemy->object().position() - self.position() - lane;
            const float ahead = dot(way, self.forward());
            if (ahead < 0 || ahead > player.GetCurrentSpeed() * 0.8f ||
                std::abs(dot(way, self.right())) > 1.5f)
                continue;
            // If its lowest point is more than 1.2 above his feet, there is room to slide below;
            // otherwise he jumps. The first enemy in range decides.
            const bool isHigh =
                enemy->object().getBelow<engine::Collider>()->bounds().min().y > self.position().y + 1.2f;
            return isHigh ? engine::Key::Down : engine::Key::Up;
        }
        return engine::Key::None;
    }

    // With 90 here he makes no move for variety in the first 90 frames.
    int32_t ready_ = 0, bored_ = 90, moves_ = 0;
};
