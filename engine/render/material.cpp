/*
 * Keeps a shader together with values by name and reads such materials from XML. Reading looks
 * among the material's own values first, and vector() then falls back on what the shader declares.
 * The value setters go through make(), which adds a missing entry and takes a new version, so a
 * change can be noticed by comparing numbers. shader_ is never null, as the constructors and
 * setShader() see to it, and the other methods use it unchecked.
 */
#include "engine/render/material.h"

#include "engine/base/log.h"
#include "engine/render/scenery.h"
#include "engine/render/texture.h"

#include <pugixml.hpp>

#include <algorithm>
#include <cstdlib>

namespace engine {
namespace {

constexpr Vector4 plainTexture{1, 1, 0, 0}; // scale and offset

std::shared_ptr<Shader> plainShader() {
    static const auto plain = [] {
        // Looked up once. If even this shader is missing, an empty one with default settings takes
        // its place, so the result is never null.
        auto shader = Shader::find("Unlit/Texture");
        return shader ? shader : std::make_shared<Shader>();
    }();
    return plain;
}

}

uint64_t Material::newVersion() {
    // One counter for all materials, so a version stands for one state of one material.
    static uint64_t last = 0;
    return ++last;
}

Material::Material(std::shared_ptr<Shader> shader) : shader_(shader ? std::move(shader) : plainShader()) {}

Material::Material(std::string_view shader) : shader_(Shader::find(shader)) {
    if (shader_) return;
    logError("There is no shader \"" + std::string(shader) + "\"");
    shader_ = plainShader();
}

std::shared_ptr<Material> Material::copy() const {
    auto copy = std::make_shared<Material>(shader_);
    copy->setPath(path());
    // Textures are shared with the copy, not duplicated. The owner isn't passed on and stays 0.
    copy->copyValues(*this);
    return copy;
}

// The shader stays as it is; values it doesn't declare are kept all the same.
void Material::copyValues(const Material& from) {
    values_ = from.values_;
    queue_ = from.queue_;
    version_ = newVersion();
}

void Material::setShader(std::shared_ptr<Shader> shader) {
    if (!shader) return;
    shader_ = std::move(shader);
    version_ = newVersion();
}

int Material::renderQueue() const {
    // 0 is a queue like any other; only negative numbers leave the choice to the shader.
    return queue_ < 0 ? shader_->renderQueue : queue_;
}
bool Material::has(std::string_view property) const {
    return shader_->property(property) != nullptr;
}

const Material::Value* Material::find(std::string_view property) const {
    // The pointer holds only until make() adds a value, which may move the list.
    for (const Value& value : values_)
        if (value.name == property) return &value;
    return nullptr;
}

// The version changes before the caller writes, so the value should be written at once. The
// reference lasts until the next entry is added.
Material::Value& Material::make(std::string_view property) {
    version_ = newVersion();
    if (const Value* known = find(property)) return const_cast<Value&>(*known);
    const Shader::Property* declared = shader_->property(property);
    // A number starts with the shader's default. Textures and undeclared names start with scale 1
    // and offset 0, so setting just a picture shows it unscaled.
    const bool isNumber = declared && declared->kind != Shader::Kind::Texture;
    return values_.emplace_back(
        Value{std::string(property), isNumber ? declared->value : plainTexture, nullptr});
}

Vector4 Material::vector(std::string_view property) const {
    if (const Value* value = find(property)) return value->value;
    const Shader::Property* declared = shader_->property(property);
    return declared ? declared->value : Vector4{};
}

float Material::number(std::string_view property) const {
    return vector(property).x;
}

Color Material::color(std::string_view property) const {
    const Vector4 v = vector(property);
    return {v.x, v.y, v.z, v.w};
}

std::shared_ptr<Texture> Material::texture(std::string_view property) const {
    const Value* value = find(property);
    return value ? value->texture : nullptr;
}

void Material::setVector(std::string_view property, Vector4 value) {
    make(property).value = value;
    // Also changes the bend that all materials share, so the last one set wins. copyValues()
    // copies the value without doing this.
    if (property == "_Offset") worldBend.offset = {value.x, value.y};
}
void Material::setNumber(std::string_view property, float value) {
    make(property).value = {value, 0, 0, 0};
    if (property == "_Distance") worldBend.distance = value;
}
void Material::setColor(std::string_view property, Color value) {
    make(property).value = {value.r, value.g, value.b, value.a};
}
void Material::setTexture(std::string_view property, std::shared_ptr<Texture> value) {
    make(property).texture = std::move(value);
}

Vector2 Material::textureScale(std::string_view property) const {
    const Value* value = find(property);
    // vector() wouldn't do here: for a texture without a value it gives the declared default,
    // which is a colour and not a scale.
    return value ? Vector2{value->value.x, value->value.y} : Vector2{1, 1};
}

Vector2 Material::textureOffset(std::string_view property) const {
    const Value* value = find(property);
    return value ? Vector2{value->value.z, value->value.w} : Vector2{};
}

void Material::setTextureScale(Vector2 scale, std::string_view property) {
    Vector4& value = make(property).value;
    // Changes only x and y, because z and w of the same vector hold the offset.
    value.x = scale.x, value.y = scale.y;
}

void Material::setTextureOffset(Vector2 offset, std::string_view property) {
    Vector4& value = make(property).value;
    value.z = offset.x, value.w = offset.y;
}

// ---------------------------------------------------------------- files

namespace {

// Reads up to four numbers separated by spaces and leaves the other components alone: "2" read
// into 1 1 0 0 gives 2 1 0 0. False if there isn't even one.
bool readNumbers(const char* text, Vector4& into) {
    int count = 0;
    for (char* end = nullptr; count < 4; text = end, ++count) {
        const float number = std::strtof(text, &end);
        // strtof leaves end at the start when it finds no number, as at the end of the text.
        if (end == text) break;
        into[count] = number;
    }
    return count > 0;
}

// <material shader="Vex/Curved" queue="2000">
//   <value name="_Color" is="1 0.8 0.2 1"/>
//   <texture name="_MainTex" is="Textures/water" scale="4 4" offset="0 0"/>
// </material>
std::shared_ptr<Resource> readMaterial(const std::string& file, const std::string&) {
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_file(file.c_str());
    const pugi::xml_node root = document.child("material");
    if (!result || !root) {
        logError(file + ": " + (result ? "no <material>" : result.description()) + " at " +
                 std::to_string(result.offset));
        return nullptr;
    }
    // A missing attribute reads as empty text; a name that isn't found is logged and the plain
    // shader is used, so loading goes on.
    auto material = std::make_shared<Material>(std::string_view(root.attribute("shader").value()));
    // Without the attribute this is -1, the shader's own queue.
    material->setRenderQueue(root.attribute("queue").as_int(-1));
    for (const pugi::xml_node& node : root.children()) {
        const std::string name = node.attribute("name").value();
        const char* value = node.attribute("is").value();
        // Only a message: the value is stored anyway and counts once a shader that knows it is
        // set.
        if (!material->has(name)) logError(file + ": its shader has no \"" + name + "\"");
        if (std::string_view(node.name()) == "texture") {
            auto texture = resources::load<Texture>(value);
            // An empty name means no picture on purpose and isn't logged.
            if (!texture && *value) logError(file + ": there is no picture \"" + value + "\"");
            material->setTexture(name, std::move(texture));
            // The start values fill what the file leaves out: scale="4" becomes 4 by 1.
            Vector4 scale{1, 1, 0, 0}, offset;
            if (readNumbers(node.attribute("scale").value(), scale))
                material->setTextureScale({scale.x, scale.y}, name);
            if (readNumbers(node.attribute("offset").value(), offset))
                material->setTextureOffset({offset.x, offset.y}, name);
        } else if (Vector4 numbers; readNumbers(value, numbers)) {
            material->setVector(name, numbers);
        } else {
            logError(file + ": \"" + name + "\" has no numbers");
        }
    }
    return material;
}

const resources::Kind materialKind{typeid(Material), ".material", readMaterial};

}

}
