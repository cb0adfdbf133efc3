#pragma once

#include "engine/base/math.h"
#include "engine/resources/resources.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Texture;
struct Program;

enum class Blend : uint8_t { None, Alpha, Add, Multiply };
enum class Cull : uint8_t { Back, Front, None };

// One of the shaders that the files under content/shaders declare.
class Shader : public Resource {
public:
    enum class Kind : uint8_t { Float, Color, Vector, Texture };
    struct Property {
        std::string name;
        Kind kind = Kind::Float;
        Vector4 value; // a texture's default is white, or clear for 0 0 0 0
    };

    // By the name it declares, as in "Unlit/Texture"; none when there is none.
    static std::shared_ptr<Shader> find(std::string_view name);

    const Property* property(std::string_view name) const;

    std::vector<Property> properties;
    std::string renderType = "Opaque"; // the tag "RenderType"
    std::string code, defines;
    int renderQueue = 2000;
    Blend blend = Blend::None;
    Cull cull = Cull::Back;
    bool writesDepth = true, testsDepth = true;
    // Variants that are compiled so far.
    mutable std::vector<std::shared_ptr<Program>> programs;
};

// A shader with values. Values are kept by name, also when the shader is replaced by one that lacks them.
class Material : public Resource {
public:
    explicit Material(std::shared_ptr<Shader> shader);
    // Logs an unknown name and draws with a plain shader.
    explicit Material(std::string_view shader);
    std::shared_ptr<Material> copy() const;
    void copyValues(const Material& from);

    const std::shared_ptr<Shader>& shader() const { return shader_; }
    void setShader(std::shared_ptr<Shader> shader); // none changes nothing
    // Opaque surfaces 2000, cutouts 2450, transparent ones 3000; below 0: as the shader says.
    int renderQueue() const;
    void setRenderQueue(int queue) { queue_ = queue; }

    // Does its shader know this property?
    bool has(std::string_view property) const;
    float number(std::string_view property) const;
    Color color(std::string_view property = "_Color") const;
    Vector4 vector(std::string_view property) const;
    std::shared_ptr<Texture> texture(std::string_view property = "_MainTex") const;
    void setNumber(std::string_view property, float value);
    void setColor(std::string_view property, Color value);
    void setColor(Color value) { setColor("_Color", value); }
    void setVector(std::string_view property, Vector4 value);
    void setTexture(std::string_view property, std::shared_ptr<Texture> value);
    void setTexture(std::shared_ptr<Texture> value) { setTexture("_MainTex", std::move(value)); }

    Vector2 textureOffset(std::string_view property = "_MainTex") const;
    Vector2 textureScale(std::string_view property = "_MainTex") const;
    void setTextureOffset(Vector2 offset, std::string_view property = "_MainTex");
    void setTextureScale(Vector2 scale, std::string_view property = "_MainTex");

    // The renderer that has it for itself.
    uint64_t owner = 0;

    struct Value {
        std::string name;
        Vector4 value; // of a texture: scale and offset
        std::shared_ptr<Texture> texture;
    };
    const std::vector<Value>& values() const { return values_; }
    // Another number after every change; no two materials share one.
    uint64_t version() const { return version_; }

private:
    const Value* find(std::string_view property) const;
    Value& make(std::string_view property);
    static uint64_t newVersion();

    std::shared_ptr<Shader> shader_;
    std::vector<Value> values_;
    int queue_ = -1;
    uint64_t version_ = newVersion();
};

}
