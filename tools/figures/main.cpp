// Puts the game's figures on one sheet: from the front, from behind as in a run, and both as small as on a
// button.
//     figures SHEET.png [FAMILY …]     heroes, robots, pets, companions, rides
#include "engine/animation/pose_mixer.h"
#include "engine/base/files.h"
#include "engine/render/camera.h"
#include "engine/render/graphics.h"
#include "engine/render/model.h"
#include "engine/render/renderer.h"
#include "engine/render/scene_settings.h"

#include <algorithm>
#include <cstdio>
#include <cstring>

using namespace engine;

namespace {

// templates and models are beginnings of paths that a number completes: hero 3 is
// Players/Model/Player_3 with the model Models/Hero3.
struct Family {
    const char *name, *templates, *models;
    float height;               // of the picture, in metres
    const char *front, *behind; // clip and seconds
    bool hasRider = false;
};
// Heroes must stay first, because seatRider takes its riders from families[0].
const Family families[] = {
    {"heroes", "Players/Model/Player_", "Models/Hero", 1.9f, "Select:1.56", "Run_1:0.08"},
    {"robots", "Mech/Mech_", "Models/Robot", 3.5f, "Show:0.8", "Drive:0.1", true},
    {"pets", "Players/Pets/Pet_", "Models/Pet", 1.0f, "Idle:0.6", "Fly:0.2"},
    {"companions", "Figures/Companion_", "Models/Companion", 1.0f, "Idle:0.6", "Show:0.2"},
    {"rides", "Players/Driver/Driver_", "Models/Ride", 2.7f, "Idle:0.5", "Run:0.1", true}};
constexpr int width = 240, height = 270, gap = 4, small = 3; // a small picture is as many times smaller

// Gives a new clone in the wanted pose, or null if the model or the template of that number
// doesn't exist. A pose needs its colon: "Select:1.56" is the clip Select at 1.56 seconds. An
// unknown clip is reported, and the figure is returned as its template has it.
SceneObject* show(const Family& family, int number, const std::string& pose) {
    const std::string path = family.models + std::to_string(number);
    const auto model = resources::load<Model>(path);
    SceneObject* shown = model ? resources::loadTemplate(family.templates + std::to_string(number)) : nullptr;
    if (!shown) return nullptr;
    SceneObject& figure = clone(*shown);
    const size_t colon = pose.find(':');
    const auto clip = model->clips.find(pose.substr(0, colon));
    if (clip == model->clips.end())
        std::fprintf(stderr, "%s has no clip %s\n", path.c_str(), pose.substr(0, colon).c_str());
    else
        PoseMixer().show(figure, clip->second, std::strtof(pose.c_str() + colon + 1, nullptr));
    return &figure;
}

// Of the figure's own hero, on its seat.
void seatRider(SceneObject& figure, int number) {
    // The seat goes by one of two names, and the second is tried when the first isn't found.
    SceneObject* seat = figure.findDepthFirst("player");
    if (!seat) seat = figure.findDepthFirst("driverBone");
    SceneObject* hero = show(families[0], number, "Ride:0.1");
    if (seat && hero) hero->setParent(seat, false);
}

std::shared_ptr<Texture> pictureOf(const Family& family, int number, bool isFront) {
    SceneObject* figure = show(family, number, isFront ? family.front : family.behind);
    if (!figure) return nullptr;
    if (family.hasRider) seatRider(*figure, number);
    // Made at the first call and kept for the later ones, while the target is new for each
    // picture.
    static Camera& camera = SceneObject::create("Camera").add<Camera>();
    camera.target = std::make_shared<RenderTexture>(width * 2, height * 2);
    camera.fieldOfView = 20;
    // Half the height over the tangent of half the view's 20 degrees, so that the height just
    // fills the picture: 1.9 metres give 1.9 / (2 * 0.1763), about 5.4 metres.
    const float distance = family.height / (2 * std::tan(10 * degreesToRadians));
    // The camera is set back by the distance, turned around the figure and raised to 45% of its
    // height, the point it then looks at. A yaw of 205 is half a turn and 25 degrees more, which
    // shows the front slightly from the side. Without yaw it stays behind, and the pitch of 22
    // lets it look down as in a run.
    camera.object().setPosition(Quaternion::euler(isFront ? Vector3{8, 205, 0} : Vector3{22, 0, 0}) *
                                    Vector3{0, 0, -distance} +
                                Vector3{0, family.height * 0.45f, 0});
    camera.object().lookAt({0, family.height * 0.45f, 0});
    camera.draw();
    auto picture = camera.target->read();
    picture->resize(width, height); // drawn larger, for smooth edges
    // Has to be gone before the next figure is drawn, which stands in the same place.
    destroyNow(figure);
    return picture;
}

// y counts down from the top of the page, but setPixels counts from the bottom: on a page 1000
// high, a picture of 270 at y = 4 starts at 1000 - 4 - 270 = 726.
void put(Texture& page, int x, int y, Texture& picture) {
    page.setPixels(x, page.height() - y - picture.height(), picture.width(), picture.height(),
                   picture.pixels().data());
}

}

int main(int argc, char** argv) {
    if (argc < 2) return std::fprintf(stderr, "figures SHEET.png [FAMILY …]\n"), 2;
    sceneSettings().sky = std::make_shared<Material>("Sky/Gradient");
    graphics::openOffscreen();
    // A family takes 270 * 2 + 90 + 16 = 646 pixels: front, back and the small pair below each
    // other. The small pair ends 638 below the row's start, which leaves two gaps before the next
    // family.
    constexpr int columns = 9, row = height * 2 + height / small + gap * 4;
    std::vector<std::vector<std::shared_ptr<Texture>>> rows;
    for (const Family& family : families) {
        if (argc > 2 && std::none_of(argv + 2, argv + argc,
                                     [&](const char* word) { return !std::strcmp(word, family.name); }))
            continue;
        std::vector<std::shared_ptr<Texture>> pictures;
        // A number without a figure gives neither picture, so fronts have even places in the list
        // and backs odd ones. The layout below relies on these pairs.
        for (int n = 1; n <= columns; ++n)
            for (const bool isFront : {true, false})
                if (const auto picture = pictureOf(family, n, isFront)) pictures.push_back(picture);
        rows.push_back(pictures);
    }
    size_t most = 0;
    // Two pictures make one column, and the family with the most columns sets the page's width.
    for (const auto& pictures : rows) most = std::max(most, pictures.size() / 2);
    Texture page(static_cast<int>(most) * (width + gap) + gap, static_cast<int>(rows.size()) * row + gap,
                 {24, 28, 56, 255});
    for (size_t r = 0; r < rows.size(); ++r)
        for (size_t i = 0; i < rows[r].size(); ++i) {
            Texture& picture = *rows[r][i];
            // Picture 5 is the back of the third figure: side 1, and x = 4 + 2 * 244 = 492.
            const int side = static_cast<int>(i % 2), x = gap + static_cast<int>(i / 2) * (width + gap),
                      y = gap + static_cast<int>(r) * row;
            put(page, x, y + side * (height + gap), picture);
            // Shrinks the picture itself, from 240 by 270 to 80 by 90, so the large one has to be
            // on the page already.
            picture.resize(width / small, height / small);
            put(page, x + side * (width / small + gap), y + 2 * (height + gap), picture);
        }
    return files::write(argv[1], page.toPng()) ? 0 : 1;
}
