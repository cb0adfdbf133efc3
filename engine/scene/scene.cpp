#include "engine/scene/scene.h"

#include "engine/base/log.h"
#include "engine/resources/resources.h"
#include "engine/resources/source.h"
#include "engine/resources/tree_reader.h"
#include "engine/scene/world.h"

#include <algorithm>
#include <deque>
#include <utility>

namespace engine::scene {
namespace {

// What one frame of a load in the background may cost: a top element or a component's fields count 1, a file
// read on the way 8. Counted, not timed, so that the same run takes the same frames.
constexpr int costAFrame = 40, costOfFile = 8;

struct Job {
    std::shared_ptr<Loading> loading;
    bool isInBackground = false;
    SceneObject* top = nullptr; // holds the new objects until they go live
    TreeReader reader;
    size_t count = 0, made = 0;
    bool isMade = false;
};

std::vector<std::string> names;
std::string current;
auto& jobs = *new std::deque<std::unique_ptr<Job>>; // what the end of the program finds here counts as held

std::string nameOf(int index) {
    return index >= 0 && index < static_cast<int>(names.size()) ? names[static_cast<size_t>(index)]
                                                                : "number " + std::to_string(index);
}

std::shared_ptr<Loading> ask(std::string name, bool isInBackground) {
    auto job = std::make_unique<Job>();
    job->loading = std::make_shared<Loading>();
    job->loading->name = std::move(name);
    job->isInBackground = isInBackground;
    std::shared_ptr<Loading> loading = job->loading;
    jobs.push_back(std::move(job));
    return loading;
}

void finish(Loading& loading, bool hasFailed) {
    loading.hasFailed = hasFailed;
    loading.progress = 1;
    loading.isDone = true;
}

bool open(Job& job) {
    const std::string& name = job.loading->name;
    const std::string file = resources::findFile("Scenes/" + name, ".xml");
    if (file.empty()) logError("There is no scene \"" + name + "\"");
    if (file.empty() || !job.reader.open(file, "scene")) return false;
    job.top = &SceneObject::createPrototype(name);
    job.count = job.reader.topCount();
    return true;
}

// One top element with all below it, or one component's fields. False when all is read.
bool readOn(Job& job) {
    float& progress = job.loading->progress;
    if (!job.isMade) {
        job.isMade = !job.reader.makeNext(*job.top);
        progress = 0.4f * static_cast<float>(++job.made) / static_cast<float>(job.count + 1);
        return true;
    }
    const size_t left = job.reader.leftToFill();
    if (left == 0) return false;
    job.reader.fillNext();
    finishTemplates();
    progress += (0.95f - progress) / static_cast<float>(left);
    return true;
}

// True when the scene is complete.
bool readPart(Job& job) {
    const int files = resources::filesRead();
    int steps = 0;
    // One that others wait for is read in one go.
    while (!job.isInBackground || jobs.size() > 1 ||
           steps + (resources::filesRead() - files) * costOfFile < costAFrame) {
        if (!readOn(job)) return true;
        ++steps;
    }
    return false;
}

void endObjects(bool withSurvivors) {
    // Handlers that run at the end may make objects, which go too.
    for (int pass = 0; pass < 3; ++pass)
        for (const Ref<SceneObject>& root :
             std::vector<Ref<SceneObject>>(SceneObject::roots().begin(), SceneObject::roots().end()))
            if (root && !root->parent() && (withSurvivors || !root->survives())) destroyNow(root);
}

bool hasSurvived(const std::string& name) {
    return std::ranges::any_of(SceneObject::roots(), [&](const SceneObject* root) {
        return root->survives() && root->name() == name;
    });
}

void goLive(Job& job) {
    endObjects(false);
    current = job.loading->name;
    for (SceneObject* object : std::vector(job.top->children()))
        if (hasSurvived(object->name())) destroyNow(object);
    World::release(job.top->children());
    destroyNow(job.top);
}

}

void setNames(std::vector<std::string> list) {
    names = std::move(list);
}

std::shared_ptr<Loading> load(std::string_view name) {
    return ask(std::string(name), false);
}
std::shared_ptr<Loading> load(int index) {
    return ask(nameOf(index), false);
}
std::shared_ptr<Loading> loadInBackground(std::string_view name) {
    return ask(std::string(name), true);
}
std::shared_ptr<Loading> loadInBackground(int index) {
    return ask(nameOf(index), true);
}

const std::string& name() {
    return current;
}

int index() {
    const auto found = std::find(names.begin(), names.end(), current);
    return found == names.end() ? -1 : static_cast<int>(found - names.begin());
}

void endAll() {
    for (const auto& job : jobs) destroyNow(job->top);
    jobs.clear();
    World::runDestroys();
    endObjects(true);
    World::freeMemory();
}

bool step() {
    while (!jobs.empty()) {
        Job& job = *jobs.front();
        if (!job.top && !open(job)) {
            finish(*job.loading, true);
            jobs.pop_front();
            continue;
        }
        if (!readPart(job)) return false;
        goLive(job);
        finish(*job.loading, false);
        jobs.pop_front();
        return true;
    }
    return false;
}

}
