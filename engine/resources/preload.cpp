/*
 * Works through queued jobs in order, a step at a time, and marks each as done after its last
 * template.
 */
#include "engine/resources/preload.h"

#include "engine/resources/source.h"
#include "engine/scene/frame.h"

#include <deque>

namespace engine::resources {
namespace {

// Counted, not timed, so that the same run takes the same frames.
constexpr int filesAFrame = 4;

struct Job {
    std::shared_ptr<Preloading> loading;
    std::vector<std::string> paths;
    size_t done = 0;
};
std::deque<Job> jobs;

void step() {
    const int before = filesRead();
    // The budget is checked between templates, so one that reads many files can overshoot it.
    while (!jobs.empty() && filesRead() - before < filesAFrame) {
        Job& job = jobs.front();
        if (job.done < job.paths.size()) {
            loadTemplate(job.paths[job.done++]);
            // The extra one keeps progress below 1 until isDone: three templates give 0.25, 0.5,
            // 0.75.
            job.loading->progress = static_cast<float>(job.done) / static_cast<float>(job.paths.size() + 1);
            continue;
        }
        job.loading->progress = 1;
        job.loading->isDone = true;
        jobs.pop_front();
    }
}
const frame::Hook hook{frame::Phase::Preloading, step};

}

std::shared_ptr<Preloading> preload(std::vector<std::string> templates) {
    auto loading = std::make_shared<Preloading>();
    jobs.push_back({loading, std::move(templates)});
    return loading;
}

}
