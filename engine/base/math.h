/*
 * Declares the value types for geometry and colour that the engine calculates with, along with
 * their operators and small inline helpers. The types are plain data, passed mostly by value, and
 * functions return new values except for the compound assignments, include and a few output
 * parameters. Vectors feed quaternions and matrices: a pose is made from position, rotation and
 * scale, then applied to points, directions or whole boxes. Blends come in a clamped form and, for
 * several types, an unclamped one that runs past the ends.
 */
#pragma once

#include <cmath>
#include <cstdint>

// Left-handed: x right, y up, z forward. Angles in degrees. A triangle is seen from the side on which it
// runs clockwise.
namespace engine {

inline constexpr float pi = 3.14159265358979f;
inline constexpr float degreesToRadians = pi / 180.0f;
inline constexpr float radiansToDegrees = 180.0f / pi;

struct Vector2 {
    float x = 0, y = 0;

    float length() const { return std::sqrt(x * x + y * y); }
    float lengthSquared() const { return x * x + y * y; }
    Vector2 normalized() const;
    // Steps through memory from x, so the members must stay adjacent and in this order. The index
    // isn't checked; 0 and 1 are valid.
    float& operator[](int i) { return (&x)[i]; }
    float operator[](int i) const { return (&x)[i]; }
    Vector2& operator+=(Vector2 b) { return x += b.x, y += b.y, *this; }
    Vector2& operator-=(Vector2 b) { return x -= b.x, y -= b.y, *this; }
    Vector2& operator*=(float s) { return x *= s, y *= s, *this; }
};

struct Vector3 {
    float x = 0, y = 0, z = 0;

    constexpr Vector3() = default;
    // Leaving out z puts the point on the plane z = 0.
    constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    // Explicit, so that a flat vector never turns into a spatial one unnoticed in an overloaded
    // call.
    constexpr explicit Vector3(Vector2 v) : x(v.x), y(v.y) {}

    static constexpr Vector3 zero() { return {0, 0, 0}; }
    static constexpr Vector3 one() { return {1, 1, 1}; }
    static constexpr Vector3 right() { return {1, 0, 0}; }
    static constexpr Vector3 up() { return {0, 1, 0}; }
    static constexpr Vector3 forward() { return {0, 0, 1}; }

    float length() const { return std::sqrt(x * x + y * y + z * z); }
    float lengthSquared() const { return x * x + y * y + z * z; }
    // Zero for a length of 0.00001 or less.
    Vector3 normalized() const;
    Vector2 xy() const { return {x, y}; }
    // Valid for 0 to 2, and it relies on the order of the members as in Vector2.
    float& operator[](int i) { return (&x)[i]; }
    float operator[](int i) const { return (&x)[i]; }
    Vector3& operator+=(Vector3 b) { return x += b.x, y += b.y, z += b.z, *this; }
    Vector3& operator-=(Vector3 b) { return x -= b.x, y -= b.y, z -= b.z, *this; }
    Vector3& operator*=(float s) { return x *= s, y *= s, z *= s, *this; }
    Vector3& operator/=(float s) { return x /= s, y /= s, z /= s, *this; }
};

struct Vector4 {
    float x = 0, y = 0, z = 0, w = 0;

    // Valid for 0 to 3.
    float& operator[](int i) { return (&x)[i]; }
    float operator[](int i) const { return (&x)[i]; }
};

inline Vector2 operator+(Vector2 a, Vector2 b) {
    return {a.x + b.x, a.y + b.y};
}
inline Vector2 operator-(Vector2 a, Vector2 b) {
    return {a.x - b.x, a.y - b.y};
}
inline Vector2 operator-(Vector2 a) {
    return {-a.x, -a.y};
}
inline Vector2 operator*(Vector2 a, float s) {
    return {a.x * s, a.y * s};
}
inline Vector2 operator*(float s, Vector2 a) {
    return a * s;
}
inline Vector2 operator/(Vector2 a, float s) {
    return {a.x / s, a.y / s};
}

inline constexpr Vector3 operator+(Vector3 a, Vector3 b) {
    return {a.x + b.x, a.y + b.y, a.z + b.z};
}
inline constexpr Vector3 operator-(Vector3 a, Vector3 b) {
    return {a.x - b.x, a.y - b.y, a.z - b.z};
}
inline constexpr Vector3 operator-(Vector3 a) {
    return {-a.x, -a.y, -a.z};
}
inline constexpr Vector3 operator*(Vector3 a, float s) {
    return {a.x * s, a.y * s, a.z * s};
}
inline constexpr Vector3 operator*(float s, Vector3 a) {
    return a * s;
}
inline constexpr Vector3 operator/(Vector3 a, float s) {
    return {a.x / s, a.y / s, a.z / s};
}

// Equal when the squared distance is below 9.99999944e-11; not-a-number is never equal.
bool operator==(Vector2 a, Vector2 b);
bool operator==(Vector3 a, Vector3 b);
bool operator==(Vector4 a, Vector4 b);

inline float dot(Vector2 a, Vector2 b) {
    return a.x * b.x + a.y * b.y;
}
inline constexpr float dot(Vector3 a, Vector3 b) {
    return a.x * b.x + a.y * b.y + a.z * b.z;
}
// The order sets the sign: up with forward gives right, forward with up gives left. lookRotation
// relies on this.
inline constexpr Vector3 cross(Vector3 a, Vector3 b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}
// Multiplies axis by axis, as a scale does; the dot product would give a single number.
inline constexpr Vector3 scaled(Vector3 a, Vector3 b) {
    return {a.x * b.x, a.y * b.y, a.z * b.z};
}
inline float distance(Vector2 a, Vector2 b) {
    return (a - b).length();
}
inline float distance(Vector3 a, Vector3 b) {
    return (a - b).length();
}
// Works axis by axis, so the result may be neither input: (1, 5, 0) and (3, 2, 0) give (1, 2, 0).
Vector3 min(Vector3 a, Vector3 b);
Vector3 max(Vector3 a, Vector3 b);
// The unsigned angle between two directions; 0 when one has no length.
float angle(Vector2 a, Vector2 b);
float angle(Vector3 a, Vector3 b);
float signedAngle(Vector3 from, Vector3 to, Vector3 axis);
Vector3 project(Vector3 v, Vector3 onto);
Vector3 projectOnPlane(Vector3 v, Vector3 normal);
Vector3 reflect(Vector3 direction, Vector3 normal);
Vector3 slerp(Vector3 a, Vector3 b, float t);
Vector3 clampLength(Vector3 v, float longest);

// Not-a-number passes through, since both comparisons fail. The lower limit is tested first and
// must not exceed the upper one.
inline float clamp(float v, float low, float high) {
    return v < low ? low : v > high ? high : v;
}
inline int clamp(int v, int low, int high) {
    return v < low ? low : v > high ? high : v;
}
inline float clamp01(float v) {
    return clamp(v, 0.0f, 1.0f);
}
// Never 0: zero counts as positive, so the result can be used as a factor without losing the
// value.
inline float sign(float v) {
    return v >= 0 ? 1.0f : -1.0f;
}
// Weights outside 0 to 1 extrapolate: from 0 to 10, a weight of 1.5 gives 15.
inline float lerpUnclamped(float a, float b, float t) {
    return a + (b - a) * t;
}
inline float lerp(float a, float b, float t) {
    return lerpUnclamped(a, b, clamp01(t));
}
float inverseLerp(float a, float b, float v);
// Serves each type with +, - and a product with float, here the vectors and Color.
template <class V> V lerpUnclamped(V a, V b, float t) {
    return a + (b - a) * t;
}
inline Vector2 lerp(Vector2 a, Vector2 b, float t) {
    return lerpUnclamped(a, b, clamp01(t));
}
inline Vector3 lerp(Vector3 a, Vector3 b, float t) {
    return lerpUnclamped(a, b, clamp01(t));
}
float lerpAngle(float a, float b, float t);
// Lies above -180 and up to 180, whatever multiples of 360 the inputs carry.
float deltaAngle(float from, float to);
float moveTowards(float from, float to, float step);
Vector2 moveTowards(Vector2 from, Vector2 to, float step);
Vector3 moveTowards(Vector3 from, Vector3 to, float step);
// The length must be above 0, as it is the divisor.
float repeat(float v, float length);
float pingPong(float v, float length);
float smoothStep(float a, float b, float t);
// Follows a goal like a damped spring, never passing it. A step of 0 or less does nothing.
float smoothDamp(float from, float to, float& speed, float time, float step, float fastest = INFINITY);
// Keep the speed between calls and pass the same variable each time; it is both read and written.
Vector3 smoothDamp(Vector3 from, Vector3 to, Vector3& speed, float time, float step,
                   float fastest = INFINITY);
bool nearly(float a, float b);

// Truncates; the smallest int for not-a-number, infinite or out of range.
int32_t toInt(double v);
int64_t toLong(double v);
// Halves go to the even neighbour.
int32_t roundToInt(double v);
// Differs from toInt below zero: -0.5 gives -1 here and 0 there.
inline int32_t floorToInt(double v) {
    return toInt(std::floor(v));
}
inline int32_t ceilToInt(double v) {
    return toInt(std::ceil(v));
}

// A rotation as a unit quaternion, with no turn as the default. Operators don't normalise their
// results, so long chains of products drift away from unit length unless normalized is called.
struct Quaternion {
    float x = 0, y = 0, z = 0, w = 1;

    static constexpr Quaternion identity() { return {}; }
    // Turns about z, then x, then y.
    static Quaternion euler(Vector3 degrees);
    static Quaternion euler(float x, float y, float z) { return euler(Vector3{x, y, z}); }
    static Quaternion angleAxis(float degrees, Vector3 axis);
    static Quaternion lookRotation(Vector3 forward, Vector3 up = Vector3::up());
    static Quaternion fromTo(Vector3 from, Vector3 to);

    // Each angle lies in [0, 360).
    Vector3 eulerAngles() const;
    void toAngleAxis(float& degrees, Vector3& axis) const;
    // Flipping the vector part inverts only a quaternion of unit length.
    Quaternion inverse() const { return {-x, -y, -z, w}; }
    // The identity for the all-zero quaternion of unset records.
    Quaternion normalized() const;
    // An exact test for the unset value, which is no rotation and differs from the identity.
    bool isZero() const { return x == 0 && y == 0 && z == 0 && w == 0; }
};

Quaternion operator*(Quaternion a, Quaternion b);
// The all-zero quaternion leaves the vector unchanged.
Vector3 operator*(Quaternion q, Vector3 v);
bool operator==(Quaternion a, Quaternion b);
float dot(Quaternion a, Quaternion b);
float angle(Quaternion a, Quaternion b);
// The usual blend: linear along the shorter way, normalised, weight clamped.
Quaternion lerp(Quaternion a, Quaternion b, float t);
Quaternion slerp(Quaternion a, Quaternion b, float t);
// A weight of 2 doubles the turn, and a negative one turns backwards.
Quaternion slerpUnclamped(Quaternion a, Quaternion b, float t);
// Never passes the goal, however large the allowed angle.
Quaternion rotateTowards(Quaternion from, Quaternion to, float degrees);

// Four bytes per colour. The default is fully transparent, unlike that of Color, which is opaque
// black.
struct Color32 {
    uint8_t r = 0, g = 0, b = 0, a = 0;

    // Exact, while Color compares with a tolerance.
    bool operator==(const Color32&) const = default;
};

// Channels normally run from 0 to 1, but sums and products aren't clamped; only bytes does that.
struct Color {
    float r = 0, g = 0, b = 0, a = 1;

    static constexpr Color white() { return {1, 1, 1, 1}; }
    static constexpr Color black() { return {0, 0, 0, 1}; }
    static constexpr Color clear() { return {0, 0, 0, 0}; }
    Color withAlpha(float alpha) const { return {r, g, b, alpha}; }
    Color32 bytes() const;
    // Dividing by 255 maps the full byte to exactly 1, and bytes rounds back to the same values.
    static Color from(Color32 c) { return {c.r / 255.0f, c.g / 255.0f, c.b / 255.0f, c.a / 255.0f}; }
};

inline Color operator+(Color a, Color b) {
    return {a.r + b.r, a.g + b.g, a.b + b.b, a.a + b.a};
}
inline Color operator-(Color a, Color b) {
    return {a.r - b.r, a.g - b.g, a.b - b.b, a.a - b.a};
}
// Scales alpha along with the other channels; withAlpha can restore it.
inline Color operator*(Color a, float s) {
    return {a.r * s, a.g * s, a.b * s, a.a * s};
}
inline Color operator*(Color a, Color b) {
    return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a};
}
bool operator==(Color a, Color b);
inline Color lerp(Color a, Color b, float t) {
    return lerpUnclamped(a, b, clamp01(t));
}
Color32 lerp(Color32 a, Color32 b, float t);

// Column vectors: m[column][row]; a point is transformed as matrix * point.
struct Matrix {
    // Each inner list is a column, not a row, so the position sits in the last list. The default
    // is the identity, which inverse relies on.
    float m[4][4] = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, {0, 0, 0, 1}};

    static Matrix pose(Vector3 position, Quaternion rotation, Vector3 scale);
    static Matrix perspective(float fieldOfView, float aspect, float near, float far);
    static Matrix orthographic(float left, float right, float bottom, float top, float near, float far);

    // Drops the fourth number of the column.
    Vector3 column(int i) const { return {m[i][0], m[i][1], m[i][2]}; }
    Vector3 position() const { return column(3); }
    Vector3 point(Vector3 p) const;
    // Leaves the position out, so it suits offsets and axes; the scale still applies.
    Vector3 direction(Vector3 d) const;
    Vector4 project(Vector3 p) const;
    // False when the matrix flattens space.
    bool invert(Matrix& result) const;
    Matrix inverse() const;
    // Of the upper left 3 × 3 part: below 0 for a mirrored space.
    float determinant() const;
};

Matrix operator*(const Matrix& a, const Matrix& b);

// The corner at x and y is the lower left one, as y grows upwards.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    float right() const { return x + width; }
    float top() const { return y + height; }
    Vector2 center() const { return {x + width / 2, y + height / 2}; }
    Vector2 size() const { return {width, height}; }
    // The left and bottom edges belong to the rectangle, the right and top ones don't, so a point
    // on a shared edge falls into just one of two neighbours.
    bool contains(Vector2 p) const { return p.x >= x && p.x < x + width && p.y >= y && p.y < y + height; }
};

// What both cover: without width or height when they don't meet.
Rect common(const Rect& a, const Rect& b);

// A box along the axes.
struct Bounds {
    // Extents are half the size, measured from the center. They must not be negative, or contains
    // fails for every point.
    Vector3 center, extents;

    // Each axis of the first corner must be the lower one: from 0 to 4 gives center 2 and extents
    // 2.
    static Bounds between(Vector3 low, Vector3 high) { return {(low + high) / 2, (high - low) / 2}; }
    Vector3 min() const { return center - extents; }
    Vector3 max() const { return center + extents; }
    Vector3 size() const { return extents * 2; }
    // Grows the box from its present corners. A default box is a point at the origin, so the
    // origin stays included; start from the first point instead when it shouldn't.
    void include(Vector3 p) { *this = between(engine::min(min(), p), engine::max(max(), p)); }
    // The two extreme corners are enough, as the box runs along the axes.
    void include(const Bounds& b) { include(b.min()), include(b.max()); }
    bool contains(Vector3 p) const;
    // Boxes that only touch count as meeting.
    bool intersects(const Bounds& b) const;
    Vector3 closestPoint(Vector3 p) const;
    Bounds transformed(const Matrix& matrix) const;
};

struct Ray {
    Vector3 origin, direction;

    // The distance is measured in lengths of the direction, so it is a true distance only for a
    // unit direction.
    Vector3 at(float distance) const { return origin + direction * distance; }
};

// Up to 32 layers as bits.
struct LayerMask {
    // All layers are on by default.
    uint32_t bits = 0xffffffff;

    // The layer must lie between 0 and 31, since a wider shift is undefined. The shift binds
    // before the and: bits of 5 hold layers 0 and 2.
    bool has(int layer) const { return bits >> layer & 1; }
    bool operator==(const LayerMask&) const = default;
};

}
