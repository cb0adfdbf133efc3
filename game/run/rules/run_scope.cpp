/*
 * Takes a snapshot when a run begins and puts it back when the run ends, so the next one can start
 * in the same scene without loading it again. begin notes the player's and the camera's object
 * trees, the watched managers and the static variables of their classes. end first calls what was
 * registered with hold, then destroys the object returned by things, and last restores the
 * snapshot. Only described members of plain kinds are covered; other state has to be undone
 * through hold.
 */
#include "game/run/rules/run_scope.h"

#include "game/core/helper/game_helper.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"

#include "engine/base/typed_value.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <cstring>
#include <set>

namespace game {
namespace {

using engine::Kind;

// Lists, shared records and resources belong to whoever fills them.
bool isPlain(const engine::Member& member) {
    // The marks are checked for instance members only; static ones are judged by their kind alone.
    if (!member.type || (!member.isStatic && member.marks & (engine::NotStored | engine::ReadOnly)))
        return false;
    switch (member.type().kind) {
    case Kind::Bool:
    case Kind::Int:
    case Kind::Float:
    case Kind::Double:
    case Kind::Text:
    case Kind::Enum:
    case Kind::Floats:
    case Kind::Color32:
    case Kind::Mask:
    case Kind::Reference:
        return true;
    default:
        return false;
    }
}

// One member's value, copied at the start. The owner is passed in again on restoring, and is null
// for static variables.
class FieldThen {
public:
    FieldThen(const engine::Member& member, const void* owner)
        : member_(member), value_(std::make_unique<engine::TypedValue>(member.type())) {
        engine::copyField(member, owner, value_->get());
    }
    // Setters have effects: they are only called where there is a difference.
    void restore(void* owner) const {
        // Without a setter the value is copied straight into its place, whether it changed or not.
        if (!member_.set) {
            member_.type().copy(member_.placeIn(owner), value_->get());
            return;
        }
        engine::TypedValue now(member_.type());
        engine::copyField(member_, owner, now.get());
        if (!isSame(now.get())) member_.set(owner, value_->get());
    }

private:
    bool isSame(const void* now) const {
        const engine::Type& type = member_.type();
        // A string object can hold a pointer to its text, so equal texts may differ in their bytes
        // and have to be compared as strings.
        if (type.kind == Kind::Text)
            return *static_cast<const std::string*>(now) == *static_cast<const std::string*>(value_->get());
        // Compares bytes, not numbers: 0.0 and -0.0 count as different, and the setter is called.
        return !std::memcmp(now, value_->get(), type.size);
    }

    // Refers to the entry in the class description, which must stay where it is as long as the
    // snapshot exists.
    const engine::Member& member_;
    std::unique_ptr<engine::TypedValue> value_;
};

struct ComponentThen {
    Ref<Component> component;
    bool isEnabled = true;
    // A base class's part may begin at another address than the component. If it lies 16 bytes in,
    // 16 is kept and added to the component's address on restoring.
    std::vector<std::pair<FieldThen, std::ptrdiff_t>> fields; // with the declaring class's place

    explicit ComponentThen(Component& component) : component(&component), isEnabled(component.isEnabled()) {
        const engine::Class& type = component.classOf();
        type.eachField(type.fromObject(&component), [&](const engine::Member& member, void* owner) {
            if (isPlain(member))
                fields.emplace_back(FieldThen(member, owner),
                                    static_cast<char*>(owner) - reinterpret_cast<char*>(&component));
        });
    }
    void restore() const {
        if (!component) return;
        // Before the fields, so that whatever a handler changes in them on being switched gets
        // overwritten by the noted values.
        component->setEnabled(isEnabled);
        for (const auto& [field, place] : fields)
            field.restore(reinterpret_cast<char*>(component.get()) + place);
    }
};

struct ObjectThen {
    Ref<SceneObject> object;
    bool isActive = true;
    int layer = 0;
    Vector3 position, scale;
    Quaternion rotation;

    explicit ObjectThen(SceneObject& object)
        : object(&object), isActive(object.activeSelf()), layer(object.layer()),
          position(object.localPosition()), scale(object.localScale()), rotation(object.localRotation()) {}
    void restore() const {
        if (!object) return;
        object->setLayer(layer);
        object->setLocalPosition(position);
        object->setLocalRotation(rotation);
        object->setLocalScale(scale);
        // Last, so that the object is back in its layer and place when it becomes active.
        object->setActive(isActive);
    }
};

struct Hold {
    engine::Delegate<void()> letGo;
    Until until;
};

// What there was when the run began.
struct Start {
    std::vector<Ref<SceneObject>> roots;
    std::vector<ObjectThen> objects;
    std::vector<ComponentThen> components;
    std::vector<FieldThen> statics;
    std::set<const engine::Class*> classes; // whose static variables are noted
    engine::SceneSettings look;
    float timeScale = 1;
    GameMode mode{};
    bool isCoverShow = false;

    Start()
        : look(engine::sceneSettings()), timeScale(engine::frame::timeScale()), mode(Master::gameMode),
          isCoverShow(GameHelper::isCoverShow()) {}

    // Takes the whole tree below the object, inactive children included, but leaves out components
    // already condemned.
    void note(SceneObject& object) {
        objects.emplace_back(object);
        for (Component* component : object.components())
            if (component && !component->isCondemned()) note(*component);
        for (SceneObject* child : object.children()) note(*child);
    }
    void note(Component& component) {
        components.emplace_back(component);
        noteStatics(&component.classOf());
    }
    void noteStatics(const engine::Class* type) {
        // A class that is already in the set ends the walk: its bases were noted when it was, so
        // each static variable is kept once.
        for (; type && classes.insert(type).second; type = type->base)
            for (const engine::Member& member : type->members)
                if (member.isStatic && member.place && isPlain(member)) statics.emplace_back(member, nullptr);
    }
    bool knows(const SceneObject& object) const {
        return std::any_of(objects.begin(), objects.end(),
                           [&](const ObjectThen& then) { return then.object.get() == &object; });
    }
    // Destroys children that weren't there at the start, with all below them, and searches the
    // known ones for further additions.
    void clear(SceneObject& object) const {
        for (SceneObject* child : object.children()) knows(*child) ? clear(*child) : engine::destroy(child);
    }
    void restore() const {
        // Waiting routines and calls belong to the ended run; left alone, they would go on after
        // the restore and change the fresh state.
        for (const ComponentThen& then : components) {
            if (!then.component) continue;
            then.component->stopRoutines();
            then.component->cancelCalls();
        }
        for (const Ref<SceneObject>& root : roots)
            if (root) clear(*root);
        // Objects come before components, and the fields last, so that changes made on activating
        // an object don't outlast the noted values.
        for (const ObjectThen& object : objects) object.restore();
        for (const ComponentThen& component : components) component.restore();
        for (const FieldThen& variable : statics) variable.restore(nullptr);
        engine::sceneSettings() = look;
        engine::frame::setTimeScale(timeScale);
        Master::gameMode = mode;
        GameHelper::setIsCoverShow(isCoverShow);
    }
};

std::vector<Hold> holds;
std::vector<Ref<Component>> watched;
std::unique_ptr<Start> start; // none between runs
Ref<SceneObject> parent;

}

// Made on first use and again after end has destroyed it, so the reference mustn't be kept beyond
// the run.
SceneObject& RunScope::things() {
    if (!parent) parent = &SceneObject::create("Run");
    return *parent;
}

void RunScope::hold(engine::Delegate<void()> letGo, Until until) {
    // The same delegate is kept once, in its first position, with the later of the two moments.
    // Registering it twice therefore doesn't call it twice.
    const auto known =
        std::find_if(holds.begin(), holds.end(), [&](const Hold& hold) { return hold.letGo.has(letGo); });
    if (known == holds.end())
        holds.push_back({std::move(letGo), until});
    else
        known->until = std::max(known->until, until);
}

void RunScope::watch(Component& manager) {
    // Also clears out managers that are gone. The list outlives the run, but a manager added after
    // begin is first noted at the next one.
    std::erase_if(watched, [&](const Ref<Component>& old) { return !old || old.get() == &manager; });
    watched.emplace_back(&manager);
}

void RunScope::begin() {
    // Puts back an unfinished run first; otherwise its leftovers would be noted as the starting
    // state.
    end();
    start = std::make_unique<Start>();
    if (const Ref<PlayerControl> player = PlayerControl::Instance())
        start->roots.emplace_back(&player->object());
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) start->roots.emplace_back(&camera->object());
    for (const Ref<SceneObject>& root : start->roots)
        if (root) start->note(*root);
    for (const Ref<Component>& manager : watched)
        if (manager) start->note(*manager);
    // Named directly, so GameControl's static variables are noted even if no such component is
    // among those noted above.
    start->noteStatics(&engine::Describe::of<GameControl>());
}

void RunScope::letGo(Until until) {
    std::vector<Hold> ended;
    // Takes the due entries out before calling any, so a callback may use hold or letGo itself
    // without disturbing this loop.
    std::erase_if(holds, [&](const Hold& hold) {
        if (hold.until > until) return false;
        ended.push_back(hold);
        return true;
    });
    // The last registered goes first, so something that builds on an earlier one is undone before
    // it. With three entries i runs 2, 1, 0; with none the loop is skipped.
    for (size_t i = ended.size(); i-- > 0;) ended[i].letGo();
}

void RunScope::end() {
    // Comes first because the callbacks may still need the run's objects.
    letGo(Until::End);
    if (parent) engine::destroy(parent);
    parent = nullptr;
    // start is empty before the restore begins, so a second end without a begin restores nothing.
    if (const auto ended = std::exchange(start, nullptr)) ended->restore();
}

}
