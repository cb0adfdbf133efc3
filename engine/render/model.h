#pragma once

#include "engine/animation/clip.h"
#include "engine/base/ref.h"
#include "engine/render/mesh.h"

#include <map>
#include <memory>
#include <string>

namespace engine {

class SceneObject;

// A glTF file, turned left-handed. Its parts are also found by path: "Models/Hero1:Body", "Models/Hero1:Run".
class Model : public Resource {
public:
    ~Model() override;
    // An object tree with renderers and bones, named like the file, to be cloned. Also found by path as a
    // template.
    Ref<SceneObject> top;
    // The same tree, with `object` as its top.
    void buildInto(SceneObject& object) const;
    std::map<std::string, std::shared_ptr<Mesh>, std::less<>> meshes;
    std::map<std::string, std::shared_ptr<Clip>, std::less<>> clips;
};

}
