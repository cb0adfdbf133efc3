#pragma once

// OpenGL ES 3 for the drawing code; no other header includes it.
#include <epoxy/gl.h>

#include <cstdint>

namespace engine {

class Mesh;

// These delete only while there are graphics.
void forgetTexture(GLuint name);
void forgetBuffer(GLuint name);
void forgetVertexArray(GLuint name);
void forgetRenderBuffer(GLuint name);
void forgetFrameBuffer(GLuint name);

// 0: edges aren't smoothed.
extern int samplesPerPixel;
// Drawn by the processor.
extern bool isSoftware;

// Places of vertex values, the same in every shader.
enum Attribute : GLuint {
    atPosition,
    atNormal,
    atColor,
    atUv,
    atUv2,
    atTangent,
    atBones,
    atWeights,
    atInstance
};

// What of a mesh isn't uploaded yet.
enum MeshChange : uint32_t { changedPositions = 1, changedRest = 2, changedTriangles = 4, changedAll = 7 };

// Uploads what has changed and makes the mesh the one to draw.
void bindMesh(const Mesh& mesh);

}
