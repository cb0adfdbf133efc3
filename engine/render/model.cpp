/*
 * Turns glTF files into models: meshes, a tree of prototype objects with renderers, and animation
 * clips. readModel lets tinygltf parse the file, then Importer converts the result step by step,
 * each step using what earlier ones left in meshes_ and objects_. Coordinates are mirrored on the
 * way, so positions, rotations, matrices and the order of triangle corners have to change
 * together. Requests for a single mesh or clip load the model of the same file and pick the part
 * by name. Model::buildInto later copies the finished tree into an object.
 */
#include "engine/render/model.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/render/renderer.h"
#include "engine/resources/source.h"

#include <tiny_gltf.h>

#include <algorithm>
#include <cstring>
#include <filesystem>

namespace engine {
namespace {

// The file is right-handed: x changes its sign, and with it the way in which things turn.
Vector3 turned(Vector3 v) {
    return {-v.x, v.y, v.z};
}
// The axis of a turn mirrors the other way round than a position: a turn about x stays, turns
// about y and z reverse. (0, 0.71, 0, 0.71) becomes (0, -0.71, 0, 0.71).
Quaternion turned(Quaternion q) {
    return {q.x, -q.y, -q.z, q.w};
}
// The mirror is applied on both sides, so m[0][0] would change its sign twice and is left alone.
// The result is the same whether the matrix is stored by rows or by columns.
Matrix turned(Matrix m) {
    for (int i = 1; i < 4; ++i) m.m[0][i] = -m.m[0][i], m.m[i][0] = -m.m[i][0];
    return m;
}

// Its colours are linear light, ours are as displayed.
float displayed(float linear) {
    // The sRGB curve: a straight line near black, a power above it. 0.5 becomes about 0.735;
    // values outside 0 to 1 are cut off first.
    const float v = clamp01(linear);
    return v <= 0.0031308f ? v * 12.92f : 1.055f * std::pow(v, 1 / 2.4f) - 0.055f;
}

// Serves for one run() only, as meshes_ and objects_ are filled along the way. It keeps a
// reference to the parsed file, which has to outlive it. Broken files make it throw.
class Importer {
public:
    Importer(const tinygltf::Model& from, std::string file) : from_(from), file_(std::move(file)) {}

    // The order matters: addRenderer takes meshes from meshes_, readClip finds its targets in
    // objects_, and completeClips has to see all clips at once.
    std::shared_ptr<Model> run() {
        auto model = std::make_shared<Model>();
        for (const tinygltf::Mesh& mesh : from_.meshes) {
            meshes_.push_back(readMesh(mesh));
            meshes_.back()->setPath(resourcePath() + ":" + mesh.name);
            // Of two meshes with the same name the later one stays in the map. Nodes are not
            // affected, as they look in meshes_ by number.
            model->meshes[mesh.name] = meshes_.back();
        }
        model->top = &buildTree();
        for (const tinygltf::Animation& animation : from_.animations) {
            const auto clip = readClip(animation);
            clip->setPath(resourcePath() + ":" + animation.name);
            model->clips[animation.name] = clip;
        }
        completeClips(*model);
        return model;
    }

private:
    std::string resourcePath() const { return resources::pathOf(file_); }

    // ------------------------------------------------------------ numbers

    // All numbers of an accessor as floats, `width` for each entry.
    std::vector<float> numbers(int accessor, int& width) const {
        const tinygltf::Accessor& a = from_.accessors.at(static_cast<size_t>(accessor));
        width = tinygltf::GetNumComponentsInType(static_cast<uint32_t>(a.type));
        // Without a buffer view glTF defines all values as zero.
        if (a.bufferView < 0) return std::vector<float>(a.count * static_cast<size_t>(width));
        const tinygltf::BufferView& view = from_.bufferViews.at(static_cast<size_t>(a.bufferView));
        const std::vector<unsigned char>& bytes = from_.buffers.at(static_cast<size_t>(view.buffer)).data;
        const int size = tinygltf::GetComponentSizeInBytes(static_cast<uint32_t>(a.componentType));
        const int stride = a.ByteStride(view);
        const size_t first = view.byteOffset + a.byteOffset;
        // Checked before any byte is read. The last entry needs only its own size, not a full
        // stride: 3 entries of 12 bytes at a stride of 16 take 2 * 16 + 12 = 44 bytes. The test of
        // the stride also refuses a negative one.
        if (width <= 0 || size <= 0 || stride < size * width || a.count > bytes.size() ||
            first + (a.count ? (a.count - 1) * static_cast<size_t>(stride) : 0) +
                    static_cast<size_t>(size * width) >
                bytes.size())
            throw std::runtime_error("numbers reach beyond the file's end");
        std::vector<float> result(a.count * static_cast<size_t>(width));
        float* next = result.data();
        for (size_t i = 0; i < a.count; ++i) {
            const unsigned char* entry = bytes.data() + first + i * static_cast<size_t>(stride);
            for (int k = 0; k < width; ++k) *next++ = number(entry + k * size, a.componentType, a.normalized);
        }
        return result;
    }

    // Copied instead of cast, as the bytes need not be aligned for T. The division by full brings
    // normalized integers to the range of 0 or -1 to 1: an unsigned byte of 255 becomes 1.0.
    template <class T> static float read(const unsigned char* bytes, float full) {
        T value;
        std::memcpy(&value, bytes, sizeof value);
        return static_cast<float>(value) / full;
    }
    static float number(const unsigned char* bytes, int type, bool isNormalized) {
        switch (type) {
        case TINYGLTF_COMPONENT_TYPE_BYTE:
            return read<int8_t>(bytes, isNormalized ? 127.0f : 1.0f);
        case TINYGLTF_COMPONENT_TYPE_UNSIGNED_BYTE:
            return read<uint8_t>(bytes, isNormalized ? 255.0f : 1.0f);
        case TINYGLTF_COMPONENT_TYPE_SHORT:
            return read<int16_t>(bytes, isNormalized ? 32767.0f : 1.0f);
        case TINYGLTF_COMPONENT_TYPE_UNSIGNED_SHORT:
            return read<uint16_t>(bytes, isNormalized ? 65535.0f : 1.0f);
        case TINYGLTF_COMPONENT_TYPE_UNSIGNED_INT:
            return read<uint32_t>(bytes, 1);
        case TINYGLTF_COMPONENT_TYPE_FLOAT:
            return read<float>(bytes, 1);
        default:
            throw std::runtime_error("an unknown type of number");
        }
    }

    // Empty when the mesh has none.
    std::vector<Vector4> list(const tinygltf::Primitive& part, const char* attribute,
                              float fourth = 0) const {
        const auto found = part.attributes.find(attribute);
        return found == part.attributes.end() ? std::vector<Vector4>() : list(found->second, fourth);
    }
    std::vector<Vector4> list(int accessor, float fourth = 0) const {
        int width = 0;
        const std::vector<float> all = numbers(accessor, width);
        // Entries with fewer than four numbers are filled up with 0 and the given fourth, so a
        // colour without alpha becomes opaque when 1 is passed. Wider entries keep their first
        // four numbers, and next still moves on by the full width.
        std::vector<Vector4> result(all.size() / static_cast<size_t>(std::max(1, width)), {0, 0, 0, fourth});
        const float* next = all.data();
        for (Vector4& entry : result) {
            for (int k = 0; k < std::min(width, 4); ++k) entry[k] = next[k];
            next += width;
        }
        return result;
    }

    // ------------------------------------------------------------ meshes

    struct Lists {
        std::vector<Vector3> positions, normals;
        std::vector<Vector2> uvs[2];
        std::vector<Color32> colors;
        std::vector<BoneWeights> bones;
    };

    // Keeps an optional list in step with the positions when only some primitives have it. If the
    // first has 4 vertices without uvs and the second has 3 with them, total is 7: the list first
    // grows to 7 - 3 = 4 fillers, then takes the 3 values.
    template <class T, class Convert>
    static void append(std::vector<T>& list, const std::vector<Vector4>& more, size_t total, T filler,
                       Convert convert) {
        // No primitive so far has this list, so it stays empty and costs no memory in the mesh.
        if (list.empty() && more.empty()) return;
        list.resize(total - std::min(total, more.size()), filler);
        for (const Vector4& v : more) list.push_back(convert(v));
        // Fills up for a primitive without values when an earlier one had some.
        list.resize(total, filler);
    }

    std::shared_ptr<Mesh> readMesh(const tinygltf::Mesh& from) const {
        auto mesh = std::make_shared<Mesh>();
        Lists lists;
        std::vector<std::vector<uint32_t>> parts;
        for (const tinygltf::Primitive& part : from.primitives) {
            // Indices in the file count from 0 in each primitive; first moves them to where its
            // vertices begin in the common list.
            const uint32_t first = static_cast<uint32_t>(lists.positions.size());
            readVertices(part, lists);
            parts.push_back(
                readTriangles(part, first, static_cast<uint32_t>(lists.positions.size()) - first));
        }
        mesh->setPositions(lists.positions);
        mesh->setNormals(lists.normals);
        mesh->setUvs(lists.uvs[0], 0);
        mesh->setUvs(lists.uvs[1], 1);
        mesh->setColors(lists.colors);
        // The bind poses belong to a skin, which only a node names; addRenderer adds them later.
        mesh->setBones(lists.bones, {});
        for (size_t i = 0; i < parts.size(); ++i) mesh->setTriangles(parts[i], static_cast<int>(i));
        // Needs the triangles, so it comes last. If just one primitive brings normals, nothing is
        // recalculated and the others keep the filler that points up.
        if (lists.normals.empty()) mesh->recalculateNormals();
        return mesh;
    }

    void readVertices(const tinygltf::Primitive& part, Lists& lists) const {
        for (const Vector4& p : list(part, "POSITION"))
            lists.positions.push_back(turned(Vector3{p.x, p.y, p.z}));
        // Counts the vertices of earlier primitives too, so the positions have to be read before
        // the lists that are measured against it.
        const size_t total = lists.positions.size();
        append(lists.normals, list(part, "NORMAL"), total, Vector3::up(), [](Vector4 n) {
            return turned(Vector3{n.x, n.y, n.z});
        });
        // glTF counts v from the top of the picture; here it runs from the bottom, so 0.25 becomes
        // 0.75.
        append(lists.uvs[0], list(part, "TEXCOORD_0"), total, Vector2{}, [](Vector4 v) {
            return Vector2{v.x, 1 - v.y};
        });
        append(lists.uvs[1], list(part, "TEXCOORD_1"), total, Vector2{}, [](Vector4 v) {
            return Vector2{v.x, 1 - v.y};
        });
        // The base colour of the material is multiplied into the vertex colours. If it is white
        // and the primitive has no colours, none are made; otherwise each vertex starts out white.
        const Vector4 tint = tintOf(part);
        std::vector<Vector4> colors = list(part, "COLOR_0", 1);
        if (colors.empty() && !(tint == Vector4{1, 1, 1, 1}))
            colors.resize(part.attributes.empty() ? 0 : list(part, "POSITION").size(), {1, 1, 1, 1});
        // The product is formed in linear light and converted afterwards; alpha is no light and
        // stays as it is.
        append(lists.colors, colors, total, Color32{255, 255, 255, 255}, [&](Vector4 c) {
            return Color{displayed(c.x * tint.x), displayed(c.y * tint.y), displayed(c.z * tint.z),
                         c.w * tint.w}
                .bytes();
        });
        const std::vector<Vector4> weights = list(part, "WEIGHTS_0");
        // Runs along with the calls of the lambda, which append makes once for each entry, in
        // order. Where weights are missing, the first bone moves the vertex alone.
        size_t i = 0;
        append(lists.bones, list(part, "JOINTS_0"), total, BoneWeights{}, [&](Vector4 joints) {
            return boneWeights(joints, i < weights.size() ? weights[i++] : Vector4{1, 0, 0, 0});
        });
    }

    // The weights add up to 255 exactly, or the body would shrink.
    static BoneWeights boneWeights(Vector4 joints, Vector4 weights) {
        BoneWeights result;
        // Avoids a division by zero. If all weights are 0, they stay 0 and the whole 255 is left
        // over for the first bone.
        const float sum = std::max(1e-6f, weights.x + weights.y + weights.z + weights.w);
        int left = 255, largest = 0;
        for (int i = 0; i < 4; ++i) {
            result.bones[i] = static_cast<uint8_t>(clamp(joints[i], 0.0f, 255.0f));
            result.weights[i] = static_cast<uint8_t>(weights[i] / sum * 255);
            left -= result.weights[i];
            if (weights[i] > weights[largest]) largest = i;
        }
        // Rounding down loses a little, and the strongest bone gets it back: 0.5, 0.25, 0.25 gives
        // 127, 63, 63, the sum is 253, and the first one rises to 129.
        result.weights[largest] = static_cast<uint8_t>(result.weights[largest] + left);
        return result;
    }

    std::vector<uint32_t> readTriangles(const tinygltf::Primitive& part, uint32_t first,
                                        uint32_t count) const {
        // A mode of -1 was not given in the file, which means triangles. For other modes the part
        // stays, but empty, so that parts and materials still match by number.
        if (part.mode != TINYGLTF_MODE_TRIANGLES && part.mode != -1) {
            logWarning(file_ + ": only triangles are drawn");
            return {};
        }
        std::vector<uint32_t> result;
        // Without indices the vertices themselves form the triangles, three by three in their
        // order.
        if (part.indices >= 0) {
            int width = 0;
            for (const float index : numbers(part.indices, width))
                result.push_back(first + static_cast<uint32_t>(index));
        } else {
            for (uint32_t i = 0; i < count; ++i) result.push_back(first + i);
        }
        // The mirrored x would turn each triangle's front to the back; (0, 1, 2) becomes (0, 2, 1)
        // to undo that.
        for (size_t i = 0; i + 2 < result.size(); i += 3) std::swap(result[i + 1], result[i + 2]);
        return result;
    }

    // ------------------------------------------------------------ materials

    Vector4 tintOf(const tinygltf::Primitive& part) const {
        if (part.material < 0) return {1, 1, 1, 1};
        const auto& c =
            from_.materials.at(static_cast<size_t>(part.material)).pbrMetallicRoughness.baseColorFactor;
        if (c.size() != 4) return {1, 1, 1, 1};
        return {static_cast<float>(c[0]), static_cast<float>(c[1]), static_cast<float>(c[2]),
                static_cast<float>(c[3])};
    }

    // A material is found by its name below content/Materials; "Paint" serves all others.
    std::shared_ptr<Material> materialOf(const tinygltf::Primitive& part) const {
        // The first that fits is taken: a material of the same name, then "Paint" itself if there
        // is no texture, then a copy of "Paint" with the texture. The base colour is not needed
        // here, as readVertices has put it into the vertices.
        const auto paint = resources::load<Material>("Materials/Paint");
        if (part.material < 0) return paint;
        const tinygltf::Material& from = from_.materials.at(static_cast<size_t>(part.material));
        if (const auto known = resources::load<Material>("Materials/" + from.name)) return known;
        const int texture = from.pbrMetallicRoughness.baseColorTexture.index;
        if (texture < 0 || !paint) return paint;
        // A copy, since setting the texture or shader on the loaded material would change
        // everything else painted with it.
        const auto own = paint->copy();
        if (from.alphaMode == "BLEND") own->setShader(Shader::find("Vex/Curved Transparent"));
        own->setTexture(readTexture(texture));
        return own;
    }

    std::shared_ptr<Texture> readTexture(int index) const {
        const int source = from_.textures.at(static_cast<size_t>(index)).source;
        // Holds the bytes of the picture file, still encoded, because keepImage replaces
        // tinygltf's own decoder.
        const tinygltf::Image& image = from_.images.at(static_cast<size_t>(source));
        auto texture =
            Texture::decode({reinterpret_cast<const char*>(image.image.data()), image.image.size()});
        if (texture)
            texture->setMipmaps(true);
        else
            logError(file_ + ": can't read the picture \"" + image.name + "\"");
        return texture;
    }

    // ------------------------------------------------------------ the tree

    static Vector3 vector(const std::vector<double>& v, Vector3 missing) {
        return v.size() == 3
                   ? Vector3{static_cast<float>(v[0]), static_cast<float>(v[1]), static_cast<float>(v[2])}
                   : missing;
    }

    static bool isPlain(const tinygltf::Node& node) {
        return node.translation.empty() && node.rotation.empty() && node.scale.empty() && node.matrix.empty();
    }

    // Builds the objects of the first scene, then gives them their renderers. Nodes that this
    // scene doesn't reach stay null in objects_.
    SceneObject& buildTree() {
        const std::string path = resourcePath();
        // The top is named after the last part of the path. Without a slash rfind gives npos, and
        // npos + 1 is 0, so the whole path is used.
        SceneObject& top = SceneObject::createPrototype(path.substr(path.rfind('/') + 1));
        objects_.resize(from_.nodes.size());
        const std::vector<int>* roots = from_.scenes.empty() ? nullptr : &from_.scenes[0].nodes;
        if (!roots || roots->empty()) return top;
        // A single outer node without a pose is the top itself.
        if (roots->size() == 1 && isPlain(from_.nodes.at(static_cast<size_t>(roots->front()))))
            fill(top, roots->front());
        else
            for (const int node : *roots) build(node, top);
        // Only after the whole tree stands, as a skin can name joints from any branch of it.
        for (size_t i = 0; i < from_.nodes.size(); ++i)
            if (objects_[i] && from_.nodes[i].mesh >= 0) addRenderer(from_.nodes[i], *objects_[i]);
        return top;
    }

    void build(int index, SceneObject& parent) {
        const tinygltf::Node& node = from_.nodes.at(static_cast<size_t>(index));
        // Stops a circle, which would otherwise recurse without end. A node with two parents is
        // refused as well.
        if (objects_[static_cast<size_t>(index)]) throw std::runtime_error("its nodes run in a circle");
        SceneObject& object = SceneObject::createPrototype(node.name, &parent);
        object.setLocalPosition(turned(vector(node.translation, {})));
        // Needs no turning: a scale along x is the same on both sides of the mirror.
        object.setLocalScale(vector(node.scale, Vector3::one()));
        const std::vector<double>& r = node.rotation;
        if (r.size() == 4)
            object.setLocalRotation(turned(Quaternion{static_cast<float>(r[0]), static_cast<float>(r[1]),
                                                      static_cast<float>(r[2]), static_cast<float>(r[3])}));
        if (!node.matrix.empty()) logWarning(file_ + ": the matrix of \"" + node.name + "\" is left out");
        fill(object, index);
    }

    void fill(SceneObject& object, int index) {
        // Noted before the children are built, so that a node below that leads back here is
        // recognized by build.
        objects_[static_cast<size_t>(index)] = &object;
        for (const int child : from_.nodes.at(static_cast<size_t>(index)).children) build(child, object);
    }

    void addRenderer(const tinygltf::Node& node, SceneObject& object) {
        const std::shared_ptr<Mesh>& mesh = meshes_.at(static_cast<size_t>(node.mesh));
        // One material for each primitive, in the order in which readMesh numbered the parts.
        std::vector<std::shared_ptr<Material>> materials;
        for (const tinygltf::Primitive& part : from_.meshes[static_cast<size_t>(node.mesh)].primitives)
            materials.push_back(materialOf(part));
        if (node.skin < 0) {
            auto& renderer = object.add<MeshRenderer>();
            renderer.setMesh(mesh);
            renderer.setMaterials(materials);
            return;
        }
        const tinygltf::Skin& skin = from_.skins.at(static_cast<size_t>(node.skin));
        auto& renderer = object.add<SkinnedMeshRenderer>();
        // In the order of the skin, because the bone numbers in the vertices and the bind poses
        // both count along this list.
        for (const int joint : skin.joints)
            renderer.bones.emplace_back(objects_.at(static_cast<size_t>(joint)));
        // The weights are copied first; otherwise setBones would get a view of the very list it is
        // about to set.
        mesh->setBones(std::vector(mesh->boneWeights()), bindPoses(skin));
        renderer.setMesh(mesh);
        renderer.setMaterials(materials);
    }

    std::vector<Matrix> bindPoses(const tinygltf::Skin& skin) const {
        std::vector<Matrix> result(skin.joints.size());
        if (skin.inverseBindMatrices < 0) return result;
        int width = 0;
        const std::vector<float> all = numbers(skin.inverseBindMatrices, width);
        // A joint without 16 numbers of its own keeps the matrix it started with: 32 numbers for 3
        // joints fill the first two.
        for (size_t i = 0; i < result.size() && (i + 1) * 16 <= all.size(); ++i) {
            std::copy_n(&all[i * 16], 16, &result[i].m[0][0]);
            result[i] = turned(result[i]);
        }
        return result;
    }

    // ------------------------------------------------------------ clips

    // From the top, without its name.
    static std::string pathBelowTop(const SceneObject& object) {
        // Built from the object upwards, each name put in front, until the object without a
        // parent. An arm below a body gives "Body/Arm", and the top itself gives an empty path.
        std::string path;
        for (const SceneObject* up = &object; up->parent(); up = up->parent())
            path = up->name() + (path.empty() ? "" : "/") + path;
        return path;
    }

    // Makes one track for each channel that moves an object below the top. Channels for nodes that
    // were not built, for the top and for morph weights are passed over.
    std::shared_ptr<Clip> readClip(const tinygltf::Animation& from) const {
        auto clip = std::make_shared<Clip>();
        if (from.extras.Has("wrap") && from.extras.Get("wrap").Get<std::string>() == "Loop")
            clip->wrap = WrapMode::Loop;
        for (const tinygltf::AnimationChannel& channel : from.channels) {
            const SceneObject* object =
                channel.target_node < 0 ? nullptr : objects_.at(static_cast<size_t>(channel.target_node));
            // The top is moved by whoever clones it.
            if (!object || !object->parent() || channel.target_path == "weights") continue;
            const tinygltf::AnimationSampler& sampler =
                from.samplers.at(static_cast<size_t>(channel.sampler));
            ClipTrack track;
            // A path instead of a pointer, so the track fits any copy of the tree.
            track.path = pathBelowTop(*object);
            track.target = channel.target_path == "rotation" ? ClipTrack::Rotation
                           : channel.target_path == "scale"  ? ClipTrack::Scale
                                                             : ClipTrack::Position;
            int width = 0;
            track.times = numbers(sampler.input, width);
            track.values = list(sampler.output);
            simplify(track, sampler.interpolation);
            // An empty track has no last key, which the length below asks for.
            if (track.times.empty()) continue;
            // The same mirror as in turned(), applied to each key; scales stay as they are.
            for (Vector4& v : track.values) {
                if (track.target == ClipTrack::Position) v.x = -v.x;
                if (track.target == ClipTrack::Rotation) v.y = -v.y, v.z = -v.z;
            }
            // The longest track decides: last keys at 0.8 and 1.2 give a length of 1.2.
            clip->length = std::max(clip->length, track.times.back());
            clip->tracks.push_back(std::move(track));
        }
        return clip;
    }

    // A clip leaves out what it keeps at rest. After another clip it has to go back there.
    static void completeClips(Model& model) {
        // First collects the resting pose of whatever any clip moves, then gives each clip the
        // tracks it lacks. If Walk turns an arm and Idle doesn't, Idle gets a rotation track with
        // a single key at time 0.
        std::map<std::pair<std::string, ClipTrack::Target>, ClipTrack> rests;
        for (const auto& [name, clip] : model.clips)
            for (const ClipTrack& track : clip->tracks) {
                // Dereferenced without a check, so the paths have to come from this same tree, as
                // those of readClip do.
                const SceneObject& object = *model.top->child(track.path);
                const Quaternion turn = object.localRotation();
                const Vector3 v =
                    track.target == ClipTrack::Scale ? object.localScale() : object.localPosition();
                const Vector4 rest = track.target == ClipTrack::Rotation
                                         ? Vector4{turn.x, turn.y, turn.z, turn.w}
                                         : Vector4{v.x, v.y, v.z, 0};
                // Read from the finished objects and therefore mirrored already, unlike the keys
                // in the file.
                rests[{track.path, track.target}] = {track.path, track.target, "", {0}, {rest}, {}};
            }
        for (const auto& [name, clip] : model.clips)
            for (const auto& [place, rest] : rests)
                if (std::none_of(clip->tracks.begin(), clip->tracks.end(), [&](const ClipTrack& track) {
                        return track.path == place.first && track.target == place.second;
                    }))
                    clip->tracks.push_back(rest);
    }

    static void simplify(ClipTrack& track, const std::string& interpolation) {
        // Smooth keys come as tangent, value, tangent.
        if (interpolation == "CUBICSPLINE" && track.values.size() == track.times.size() * 3)
            for (size_t i = 0; i < track.times.size(); ++i) track.values[i] = track.values[i * 3 + 1];
        // Also cuts off what is left behind after the middle values of smooth keys were moved to
        // the front: of 6 values for 2 times, 2 remain.
        const size_t count = std::min(track.times.size(), track.values.size());
        track.times.resize(count);
        track.values.resize(count);
        // A jump is written as two keys close together. Times 0 and 1 with values a and b become
        // 0, 0.9999, 1 with a, a, b, so a is held until just before b.
        if (interpolation != "STEP") return;
        // From the back, so that inserting doesn't shift the keys still to be visited. The first
        // key has nothing before it to hold.
        for (size_t i = count; i-- > 1;) {
            track.times.insert(track.times.begin() + static_cast<ptrdiff_t>(i), track.times[i] - 0.0001f);
            track.values.insert(track.values.begin() + static_cast<ptrdiff_t>(i), track.values[i - 1]);
        }
    }

    const tinygltf::Model& from_;
    std::string file_;
    // By the number of the mesh in the file, whatever its name.
    std::vector<std::shared_ptr<Mesh>> meshes_;
    // By the number of the node; null until it is built. The objects belong to the tree, not to
    // this list.
    std::vector<SceneObject*> objects_;
};

// Pictures stay as they are; Texture decodes them.
bool keepImage(tinygltf::Image* image, int, std::string*, std::string*, int, int, const unsigned char* bytes,
               int size, void*) {
    // Copied for readTexture, which decodes just the pictures that a material asks for.
    image->image.assign(bytes, bytes + size);
    return true;
}

// What a model in a pack names lies in that pack.
bool isReachable(const std::string& file, void* pack) {
    // Normalized first, so that ".." can't hide where the path leads: "pack/a/../../x.bin" becomes
    // "x.bin" and no longer starts with "pack/". The added slash keeps a neighbour such as "pack2"
    // apart.
    const std::string place = std::filesystem::path(file).lexically_normal().string();
    return (!pack || place.starts_with(static_cast<resources::Source*>(pack)->folder + "/")) &&
           tinygltf::FileExists(file, nullptr);
}

std::shared_ptr<Resource> readModel(const std::string& file, const std::string&) {
    tinygltf::TinyGLTF loader;
    loader.SetImageLoader(keepImage, nullptr);
    // The last value is handed to the callbacks as their user pointer; isReachable gets the pack
    // from it, or null for a file outside of packs.
    loader.SetFsCallbacks({isReachable, tinygltf::ExpandFilePath, tinygltf::ReadWholeFile,
                           tinygltf::WriteWholeFile, resources::packOf(file)});
    tinygltf::Model from;
    std::string error, warning;
    const bool isFine = file.ends_with(".glb") ? loader.LoadBinaryFromFile(&from, &error, &warning, file)
                                               : loader.LoadASCIIFromFile(&from, &error, &warning, file);
    // A file that tinygltf can't parse is logged and gives null, while one that Importer refuses
    // leaves by an exception.
    if (!isFine) {
        logError(file + ": " + error);
        return nullptr;
    }
    return Importer(from, file).run();
}

std::shared_ptr<Model> modelOf(const std::string& file) {
    return resources::load<Model>(resources::pathOf(file));
}

template <class T>
std::shared_ptr<Resource> partOf(const std::map<std::string, std::shared_ptr<T>, std::less<>>& parts,
                                 const std::string& part) {
    // Without a name the first part in alphabetical order is taken. An empty map gives null in
    // both cases.
    const auto found = part.empty() ? parts.begin() : parts.find(part);
    return found == parts.end() ? nullptr : found->second;
}

std::shared_ptr<Resource> readMesh(const std::string& file, const std::string& part) {
    const auto model = modelOf(file);
    return model ? partOf(model->meshes, part) : nullptr;
}

std::shared_ptr<Resource> readClip(const std::string& file, const std::string& part) {
    // Such a file holds a clip by itself and has no model around it.
    if (file.ends_with(".clip")) return readClipFile(file);
    const auto model = modelOf(file);
    return model ? partOf(model->clips, part) : nullptr;
}

}

// Models of a pack end with it.
Model::~Model() {
    // The prototype tree belongs to the model, so no pointer into it may be used after this.
    destroyNow(top);
}

// Puts the content of the model directly into the object, without the top in between: the tree is
// cloned below it, the clone's children move up, and the empty clone is removed.
void Model::buildInto(SceneObject& object) const {
    SceneObject& copy = clone(*top, &object);
    for (SceneObject* child : copy.children()) child->setParent(&object, false);
    // The top has a renderer of its own when buildTree used it for a single plain node with a
    // mesh. It would vanish with the clone, so the object gets an equal one.
    if (const auto renderer = copy.get<MeshRenderer>()) {
        auto& own = object.add<MeshRenderer>();
        own.setMesh(renderer->mesh());
        own.setMaterials(renderer->sharedMaterials());
    }
    destroyNow(&copy);
}

namespace {

// The same endings serve several types; the type decides whether the reader gives the whole model
// or one part of it.
const resources::Kind modelKind{typeid(Model), ".glb .gltf", readModel};
const resources::Kind meshKind{typeid(Mesh), ".glb .gltf", readMesh};
const resources::Kind clipKind{typeid(Clip), ".clip .glb .gltf", readClip};

}

}
