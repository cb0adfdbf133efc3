/*
 * Turns shader files into Shader objects, compiles their variants and puts a material's values
 * into them before a draw. The first Shader::find reads the whole folder without compiling
 * anything. programOf links a variant when it is first asked for and keeps it with the shader, and
 * useMaterial makes it current, binds textures and sends the values that aren't there yet. Both
 * need a current GL context. link and useMaterial walk the shader's properties in the same order,
 * so that list must not change once a variant exists.
 */
#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/render/material.h"
#include "engine/render/program.h"
#include "engine/render/texture.h"

#include <map>
#include <sstream>

namespace engine {
namespace {

// A shader file begins with lines that declare shaders and their properties, up to a line "---"; code for
// both stages follows:
//     shader "Name" DEFINE … queue=3000 blend=alpha cull=none depth=read type=Transparent
//     float|color|vector|texture _Name x y z w if DEFINE
// `depth` is write (as usual), read or none.
class FileReader {
public:
    // The map is shared by the readers of all files, while mine_ holds the shaders of this one,
    // which get its properties and code.
    FileReader(std::string file, std::map<std::string, std::shared_ptr<Shader>, std::less<>>& shaders)
        : file_(std::move(file)), all_(shaders) {}

    void read(const std::string& common) {
        // A file that can't be read counts as empty and declares no shader.
        std::istringstream text(files::read(file_).value_or(""));
        std::string row;
        // The count goes up before the row is read, so messages name the row at hand, counted from
        // 1. After a "---" in row 6 the code begins in row 7.
        while (++line_, std::getline(text, row) && row != "---") {
            std::istringstream words(row);
            std::string kind;
            if (!(words >> kind) || kind.starts_with("//")) continue;
            if (kind == "shader")
                readShader(row);
            else
                readProperty(kind, words);
        }
        const std::string code((std::istreambuf_iterator<char>(text)), {});
        for (const auto& shader : mine_)
            shader->code = common + "#line " + std::to_string(line_ + 1) + "\n" + code;
    }

private:
    void fail(const std::string& what) { logError(file_ + ":" + std::to_string(line_) + ": " + what); }

    void readShader(const std::string& row) {
        // Without a quote `open` is npos, and npos + 1 wraps to 0. The second search then finds
        // nothing either, so testing `close` covers both.
        const size_t open = row.find('"'), close = row.find('"', open + 1);
        if (close == row.npos) return fail("a shader needs a name in quotes");
        auto shader = std::make_shared<Shader>();
        shader->setPath(row.substr(open + 1, close - open - 1));
        std::istringstream words(row.substr(close + 1));
        for (std::string word; words >> word;) {
            const size_t equals = word.find('=');
            if (equals == word.npos)
                shader->defines += "#define " + word + "\n";
            else if (!set(*shader, word.substr(0, equals), word.substr(equals + 1)))
                fail("unknown " + word);
        }
        // A later shader of the same name takes the place of the earlier one. Unknown words are
        // logged, but the shader is still kept.
        all_[shader->path()] = shader;
        mine_.push_back(shader);
    }

    // False for an unknown key, and for an unknown value of blend or cull.
    static bool set(Shader& shader, const std::string& key, const std::string& value) {
        static const std::map<std::string, Blend> blends{{"none", Blend::None},
                                                         {"alpha", Blend::Alpha},
                                                         {"add", Blend::Add},
                                                         {"multiply", Blend::Multiply}};
        static const std::map<std::string, Cull> culls{
            {"back", Cull::Back}, {"front", Cull::Front}, {"none", Cull::None}};
        if (key == "queue")
            shader.renderQueue = std::atoi(value.c_str());
        else if (key == "type")
            shader.renderType = value;
        else if (key == "blend" && blends.contains(value))
            shader.blend = blends.at(value);
        else if (key == "cull" && culls.contains(value))
            shader.cull = culls.at(value);
        else if (key == "depth")
            shader.writesDepth = value == "write", shader.testsDepth = value != "none";
        else
            return false;
        return true;
    }

    // Adds the property to the shaders declared above it in the file, so a property that precedes
    // them reaches none.
    void readProperty(const std::string& kind, std::istringstream& words) {
        static const std::map<std::string, Shader::Kind> kinds{{"float", Shader::Kind::Float},
                                                               {"color", Shader::Kind::Color},
                                                               {"vector", Shader::Kind::Vector},
                                                               {"texture", Shader::Kind::Texture}};
        Shader::Property property;
        if (!kinds.contains(kind) || !(words >> property.name)) return fail("unknown \"" + kind + "\"");
        property.kind = kinds.at(kind);
        // The fourth number chooses the texture used when a material has none: above 0 the white
        // one, otherwise the clear one.
        if (property.kind == Shader::Kind::Texture) property.value = {1, 1, 1, 1};
        std::string word, condition;
        for (int i = 0; words >> word;) {
            if (word == "if")
                words >> condition;
            else if (i < 4)
                property.value[i++] = std::strtof(word.c_str(), nullptr);
        }
        for (const auto& shader : mine_)
            if (condition.empty() || shader->defines.find("#define " + condition + "\n") != std::string::npos)
                shader->properties.push_back(property);
    }

    std::string file_;
    std::map<std::string, std::shared_ptr<Shader>, std::less<>>& all_;
    std::vector<std::shared_ptr<Shader>> mine_;
    int line_ = 0;
};

std::map<std::string, std::shared_ptr<Shader>, std::less<>> readAll() {
    std::map<std::string, std::shared_ptr<Shader>, std::less<>> shaders;
    const std::string folder = resources::contentFolder() + "/shaders/";
    const std::string common = files::read(folder + "common.glsl").value_or("");
    for (const std::string& name : files::list(folder))
        if (name.ends_with(".shader")) FileReader(folder + name, shaders).read(common);
    return shaders;
}

// Logs a failure but returns the name all the same. Linking then fails too, and link cleans up.
GLuint compile(GLenum stage, const std::string& code, const std::string& shader) {
    const GLuint name = glCreateShader(stage);
    const char* text = code.c_str();
    glShaderSource(name, 1, &text, nullptr);
    glCompileShader(name);
    GLint isFine = 0;
    glGetShaderiv(name, GL_COMPILE_STATUS, &isFine);
    if (isFine) return name;
    char message[2000] = "";
    glGetShaderInfoLog(name, sizeof message, nullptr, message);
    logError("Shader \"" + shader + "\": " + message);
    return name;
}

// Writes the uniforms for the properties, so the code in a shader file must not declare them
// itself. A texture also gets a vec4 with the suffix _ST for its scale and offset.
std::string declarations(const Shader& shader) {
    std::string text;
    for (const Shader::Property& property : shader.properties) {
        switch (property.kind) {
        case Shader::Kind::Float:
            text += "uniform float ";
            break;
        case Shader::Kind::Texture:
            text += "uniform vec4 " + property.name + "_ST;\nuniform sampler2D ";
            break;
        default:
            text += "uniform vec4 ";
        }
        text += property.name + ";\n";
    }
    return text;
}

// Leaves program.name at 0 on failure, which useMaterial takes as not drawable.
void link(Program& program, const Shader& shader) {
    // The version directive has to come before everything else in the source, so the defines
    // follow it.
    std::string head = "#version 300 es\nprecision highp float;\nprecision highp int;\n" + shader.defines;
    if (program.variant & Program::Skinned) head += "#define SKINNED\n";
    if (program.variant & Program::Textured) head += "#define TEXTURED\n";
    if (program.variant & Program::Foggy) head += "#define FOGGY\n";
    if (program.variant & Program::Shaded) head += "#define SHADED\n";
    const std::string body = declarations(shader) + shader.code;
    const GLuint name = glCreateProgram();
    // Both stages compile the same text, and VERTEX tells the code which one it is in.
    const GLuint vertex = compile(GL_VERTEX_SHADER, head + "#define VERTEX\n" + body, shader.path());
    const GLuint fragment = compile(GL_FRAGMENT_SHADER, head + body, shader.path());
    glAttachShader(name, vertex);
    glAttachShader(name, fragment);
    glLinkProgram(name);
    // GL keeps attached shaders until their program is deleted, so their names can be given up
    // here.
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    GLint isFine = 0;
    glGetProgramiv(name, GL_LINK_STATUS, &isFine);
    if (!isFine) {
        char message[2000] = "";
        glGetProgramInfoLog(name, sizeof message, nullptr, message);
        logError("Shader \"" + shader.path() + "\": " + message);
        glDeleteProgram(name);
        return;
    }
    program.name = name;
    // glUniform calls act on the current program, so this must precede them. Those for a name that
    // the shader doesn't use get location -1, which GL ignores.
    glUseProgram(name);
    const GLuint block = glGetUniformBlockIndex(name, "Frame");
    if (block != GL_INVALID_INDEX) glUniformBlockBinding(name, block, frameBlock);
    glUniform1i(glGetUniformLocation(name, "bones"), bonesUnit);
    glUniform1i(glGetUniformLocation(name, "sunDepth"), shadeUnit);
    GLint unit = 0;
    for (const Shader::Property& property : shader.properties) {
        // Each property adds one entry to both lists, even when the location is -1, so that the
        // index of a property fits them in useMaterial.
        program.values.push_back(glGetUniformLocation(name, property.name.c_str()));
        program.textureScales.push_back(glGetUniformLocation(name, (property.name + "_ST").c_str()));
        // Textures take units from 0 in the order of the properties. Six fit below shadeUnit, and
        // a seventh would share its unit.
        if (property.kind == Shader::Kind::Texture) glUniform1i(program.values.back(), unit++);
    }
}

std::shared_ptr<Resource> findShader(const std::string& name, const std::string&) {
    return Shader::find(name);
}
const resources::Kind shaderKind{typeid(Shader), "", findShader};

const Texture& plainTexture(bool isWhite) {
    static const Texture white(1, 1), clear(1, 1, Color32{});
    return isWhite ? white : clear;
}

}

std::shared_ptr<Shader> Shader::find(std::string_view name) {
    // Read once and kept, so files that change later aren't noticed. An unknown name gives null.
    static const auto all = readAll();
    const auto found = all.find(name);
    return found == all.end() ? nullptr : found->second;
}

const Shader::Property* Shader::property(std::string_view name) const {
    for (const Property& property : properties)
        if (property.name == name) return &property;
    return nullptr;
}

Program& programOf(const Shader& shader, uint32_t variant) {
    // A variant that failed to link is found here too, so it isn't compiled and logged again at
    // each draw.
    for (const auto& program : shader.programs)
        if (program->variant == variant) return *program;
    shader.programs.push_back(std::make_shared<Program>());
    Program& program = *shader.programs.back();
    // Must be set before link, which chooses the defines by it.
    program.variant = variant;
    link(program, shader);
    return program;
}

bool useMaterial(const Material& material, const Shader& shader, uint32_t variant,
                 const Texture* mainTexture) {
    Program& program = programOf(shader, variant);
    if (!program.name) return false;
    glUseProgram(program.name);
    // Values stay in a program, so they are sent again only when the version differs. This needs
    // versions that no two materials share, and none that is 0, with which a new program starts.
    const bool isNew = program.applied != material.version();
    program.applied = material.version();
    GLenum unit = GL_TEXTURE0;
    for (size_t i = 0; i < shader.properties.size(); ++i) {
        const Shader::Property& property = shader.properties[i];
        if (property.kind == Shader::Kind::Texture) {
            const auto own = material.texture(property.name);
            const Texture& plain = plainTexture(property.value.w > 0);
            // The texture given by the caller wins, but only for _MainTex. Next comes the
            // material's own, then the plain one.
            const Texture& texture = mainTexture && property.name == "_MainTex" ? *mainTexture
                                     : own                                      ? *own
                                                                                : plain;
            // Textures are bound at each call, even if the material is the same, because the units
            // are shared by all programs. The unit moves on for each texture property, as it does
            // in link.
            glActiveTexture(unit++);
            glBindTexture(GL_TEXTURE_2D, texture.use());
            // Scale and offset come from the material even when the caller has replaced its main
            // texture.
            if (!isNew || program.textureScales[i] < 0) continue;
            const Vector2 scale = material.textureScale(property.name),
                          offset = material.textureOffset(property.name);
            glUniform4f(program.textureScales[i], scale.x, scale.y, offset.x, offset.y);
        } else if (isNew) {
            const Vector4 v = material.vector(property.name);
            if (property.kind == Shader::Kind::Float)
                glUniform1f(program.values[i], v.x);
            else
                glUniform4f(program.values[i], v.x, v.y, v.z, v.w);
        }
    }
    return true;
}

}
