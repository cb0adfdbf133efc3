#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

namespace engine {

class Material;
class Mesh;
class Renderer;
class Shader;

// Parts of renderers in the order in which they are drawn. What looks alike goes into one call.
class DrawList {
public:
    struct Item {
        const Renderer* renderer;
        const Material* material;
        const Shader* shader;
        const Mesh* mesh; // none: it makes its triangles itself
        float depth;
        int order, queue, part;
        bool isMirrored, isSkinned;
        float nearest = 0; // of all that look alike
        size_t instance = 0;

        bool isTransparent() const;
        bool looksLike(const Item& other) const;
    };
    std::vector<Item> items;

    // Sorts them and uploads their places and bones.
    void prepare();
    // Draws the item with all that look like it, and returns the place of the next.
    size_t draw(size_t first, uint32_t variant) const;
};

}
