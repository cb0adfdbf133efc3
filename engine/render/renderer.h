#pragma once

#include "engine/render/material.h"
#include "engine/render/mesh.h"
#include "engine/render/texture.h"
#include "engine/scene/component.h"

namespace engine {

class Camera;

// What draws something at its object's place. While a camera sees it, and no more, the components on the same
// object get onSeen and onUnseen; this works without graphics too.
class Renderer : public Component {
    DESCRIBED(Renderer)
public:
    ~Renderer() override;

    // Shared with other renderers: a change shows on all of them.
    std::shared_ptr<Material> sharedMaterial(int index = 0) const;
    const std::vector<std::shared_ptr<Material>>& sharedMaterials() const { return materials_; }
    void setMaterial(std::shared_ptr<Material> material, int index = 0);
    void setMaterials(std::vector<std::shared_ptr<Material>> materials) { materials_ = std::move(materials); }
    // This renderer's own copy, made at the first call.
    std::shared_ptr<Material> material(int index = 0);

    // In the world.
    virtual Bounds bounds() const = 0;
    // By a camera, in the last frame.
    bool isVisible() const { return isSeen_; }

    bool castsShadow = true;
    int sortingOrder = 0; // higher ones are drawn over lower ones
    int lightmapIndex = -1;
    Vector4 lightmapScaleOffset{1, 1, 0, 0};

    // --- for the drawing code
    // The mesh to draw, or none for what makes its triangles anew each time.
    virtual const Mesh* shape() const { return nullptr; }
    virtual void emit(const Camera&) const {}
    // For renderers without one.
    virtual const Material* plainMaterial() const { return nullptr; }
    const Material* materialOrPlain(size_t index = 0) const;
    // Its bounds change by themselves.
    virtual bool isRestless() const { return false; }

protected:
    friend class Scenery;
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

    std::vector<std::shared_ptr<Material>> materials_;

private:
    int place_ = -1; // in the list of what can be seen
    bool isSeen_ = false;
};

class MeshRenderer : public Renderer {
    DESCRIBED(MeshRenderer)
public:
    const std::shared_ptr<Mesh>& mesh() const { return mesh_; }
    void setMesh(std::shared_ptr<Mesh> mesh);

    Bounds bounds() const override;
    const Mesh* shape() const override { return mesh_.get(); }

private:
    std::shared_ptr<Mesh> mesh_;
};

// A mesh moved by objects: vertex weights name them by their place in `bones`.
class SkinnedMeshRenderer : public Renderer {
    DESCRIBED(SkinnedMeshRenderer)
public:
    const std::shared_ptr<Mesh>& mesh() const { return mesh_; }
    void setMesh(std::shared_ptr<Mesh> mesh);
    // The mesh as it stands now, in the space of this object.
    void pose(Mesh& into) const;

    std::vector<Ref<SceneObject>> bones;

    Bounds bounds() const override;
    const Mesh* shape() const override { return mesh_.get(); }

private:
    std::shared_ptr<Mesh> mesh_;
};

// A sprite standing in the world, seen from both sides.
class SpriteRenderer : public Renderer {
    DESCRIBED(SpriteRenderer)
public:
    std::shared_ptr<Sprite> sprite;
    Color color = Color::white();
    bool flipsX = false, flipsY = false;

    Bounds bounds() const override;
    void emit(const Camera& camera) const override;
    const Material* plainMaterial() const override;
};

}
