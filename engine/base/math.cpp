/*
 * Implements the vector, rotation, colour, matrix and box arithmetic of the engine as functions
 * without shared state. Directions are normalised through one helper that turns very short input
 * into zero, and callers test for that zero to choose a fallback. Rotations are built as unit
 * quaternions, combined by multiplication and handed to matrices as turned axes. Inverse cosines
 * get clamped or bounded input, because rounding can push a cosine past 1.
 */
#include "engine/base/math.h"

#include <algorithm>
#include <limits>

namespace engine {
namespace {

// Compared with squared distances, which saves the root: points closer than about 0.00001 count as
// equal.
constexpr float sameDistanceSquared = 9.99999944e-11f;
constexpr float shortest = 1e-5f;

// Written as a greater-than test so that a not-a-number length also ends in the zero value.
template <class V> V normalize(V v) {
    const float length = v.length();
    return length > shortest ? v / length : V{};
}

// Lands exactly on the goal once it is within one step: from 0 to 10, a step of 3 gives 3 and a
// step of 12 gives 10. The test for 0 prevents a division by zero when the step is negative.
template <class V> V towards(V from, V to, float step) {
    const V way = to - from;
    const float length = way.length();
    return length <= step || length == 0 ? to : from + way / length * step;
}

// Brings an angle into [0, 360). The remainder keeps the sign of its input, so -30 stays -30 and
// then becomes 330.
float positive(float degrees) {
    degrees = std::fmod(degrees, 360.0f);
    if (degrees < 0) degrees += 360.0f;
    // A tiny negative angle plus 360 rounds to exactly 360, which must read as 0.
    return degrees >= 360.0f ? 0.0f : degrees;
}

// A plain weighted sum; the result has unit length only if the caller's weights see to it or it is
// normalised afterwards.
Quaternion blend(Quaternion a, float wa, Quaternion b, float wb) {
    return {a.x * wa + b.x * wb, a.y * wa + b.y * wb, a.z * wa + b.z * wb, a.w * wa + b.w * wb};
}

}

Vector2 Vector2::normalized() const {
    return normalize(*this);
}
Vector3 Vector3::normalized() const {
    return normalize(*this);
}

bool operator==(Vector2 a, Vector2 b) {
    return (a - b).lengthSquared() < sameDistanceSquared;
}
bool operator==(Vector3 a, Vector3 b) {
    return (a - b).lengthSquared() < sameDistanceSquared;
}
bool operator==(Vector4 a, Vector4 b) {
    const float x = a.x - b.x, y = a.y - b.y, z = a.z - b.z, w = a.w - b.w;
    return x * x + y * y + z * z + w * w < sameDistanceSquared;
}

Vector3 min(Vector3 a, Vector3 b) {
    return {std::min(a.x, b.x), std::min(a.y, b.y), std::min(a.z, b.z)};
}
Vector3 max(Vector3 a, Vector3 b) {
    return {std::max(a.x, b.x), std::max(a.y, b.y), std::max(a.z, b.z)};
}

float angle(Vector2 a, Vector2 b) {
    return angle(Vector3(a), Vector3(b));
}

// One root of the product replaces two lengths. Rounding can lift the cosine of parallel vectors
// just above 1, where the arc cosine is not a number, hence the clamp.
float angle(Vector3 a, Vector3 b) {
    const float lengths = std::sqrt(a.lengthSquared() * b.lengthSquared());
    if (lengths < 1e-15f) return 0;
    return std::acos(clamp(dot(a, b) / lengths, -1.0f, 1.0f)) * radiansToDegrees;
}

// The cross product tells the side: forward to right about up gives 90, right to forward gives
// -90. Parallel and opposite directions count as positive, because the sign of 0 is 1.
float signedAngle(Vector3 from, Vector3 to, Vector3 axis) {
    return angle(from, to) * sign(dot(axis, cross(from, to)));
}

// Dividing by the squared length lets the target have any length; a nearly zero one gives zero.
Vector3 project(Vector3 v, Vector3 onto) {
    const float square = onto.lengthSquared();
    return square < 1e-15f ? Vector3{} : onto * (dot(v, onto) / square);
}

// With a nearly zero normal nothing is taken away and the vector comes back as it was.
Vector3 projectOnPlane(Vector3 v, Vector3 normal) {
    return v - project(v, normal);
}
// Expects a normal of length 1. With the normal (0, 1, 0), the direction (1, -1, 0) becomes (1, 1,
// 0).
Vector3 reflect(Vector3 direction, Vector3 normal) {
    return direction - normal * (2 * dot(direction, normal));
}

// Turns the direction at an even rate while the length changes linearly: halfway from (2, 0, 0) to
// (0, 4, 0) lies at 45 degrees with length 3.
Vector3 slerp(Vector3 a, Vector3 b, float t) {
    t = clamp01(t);
    const float la = a.length(), lb = b.length();
    if (la < shortest || lb < shortest) return lerp(a, b, t);
    const Vector3 from = a / la, to = b / lb;
    const float cosine = clamp(dot(from, to), -1.0f, 1.0f);
    // Almost parallel directions leave too little of a perpendicular part to normalise reliably,
    // and a straight blend is as good there.
    if (cosine > 0.9999f) return lerp(a, b, t);
    Vector3 side = to - from * cosine;
    // Opposite directions have no plane of their own, so some perpendicular is taken. The helper
    // axis changes when the direction is close to up, as their cross product would vanish.
    if (side.length() < 1e-4f) side = cross(std::abs(from.y) < 0.9f ? Vector3::up() : Vector3::right(), from);
    const float turn = std::acos(cosine) * t;
    return (from * std::cos(turn) + side.normalized() * std::sin(turn)) * lerp(la, lb, t);
}

// Compares squares, so the root is taken only for vectors that have to be shortened.
Vector3 clampLength(Vector3 v, float longest) {
    return v.lengthSquared() > longest * longest ? v.normalized() * longest : v;
}

// Works for falling ranges too: from 10 to 0, the value 2 gives 0.8. An empty range gives 0
// instead of dividing by zero.
float inverseLerp(float a, float b, float v) {
    return a == b ? 0.0f : clamp01((v - a) / (b - a));
}

// The signed shorter way round: from 350 to 10 the difference -340 wraps to 20, and from 10 to 350
// it is 340, thus -20. Exactly half a turn stays positive.
float deltaAngle(float from, float to) {
    const float way = repeat(to - from, 360.0f);
    return way > 180.0f ? way - 360.0f : way;
}

// The result isn't wrapped: from 350 to 10 with weight 1 it ends at 370.
float lerpAngle(float a, float b, float t) {
    return a + deltaAngle(a, b) * clamp01(t);
}

float moveTowards(float from, float to, float step) {
    return std::abs(to - from) <= step ? to : from + sign(to - from) * step;
}
Vector2 moveTowards(Vector2 from, Vector2 to, float step) {
    return towards(from, to, step);
}
Vector3 moveTowards(Vector3 from, Vector3 to, float step) {
    return towards(from, to, step);
}

// Rounding down rather than towards zero makes negative values wrap upwards: -1 with length 5
// gives 4. The clamp catches rounding errors at the ends.
float repeat(float v, float length) {
    return clamp(v - std::floor(v / length) * length, 0.0f, length);
}
// Folds a wrap of twice the length back on itself: with length 3, the value 4 is 1 past the
// turning point and gives 2.
float pingPong(float v, float length) {
    return length - std::abs(repeat(v, length * 2) - length);
}

// The third argument is a weight from 0 to 1, not a position between the ends: from 0 to 10, a
// weight of 0.25 gives 1.5625.
float smoothStep(float a, float b, float t) {
    t = clamp01(t);
    return a + (b - a) * t * t * (3 - 2 * t);
}

// The caller keeps the speed between calls, one variable for each followed value. From 0 to 10 at
// speed 0, with time 1 and step 0.5, the decay is about 0.368, the result 2.63 and the new speed
// 7.37.
float smoothDamp(float from, float to, float& speed, float time, float step, float fastest) {
    // Negated so that a step that is not a number also returns here.
    if (!(step > 0)) return from;
    time = std::max(0.0001f, time);
    const float rate = 2 / time, x = rate * step;
    // A rational approximation of the exponential of -x; it stays between 0 and 1 for positive x,
    // so long steps remain stable.
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    const float reach = fastest * time;
    // Limiting the distance limits the speed; the spring then pulls towards a nearer goal on the
    // same side.
    const float way = std::isinf(reach) ? from - to : clamp(from - to, -reach, reach);
    const float goal = from - way;
    const float pull = (speed + rate * way) * step;
    speed = (speed - rate * pull) * decay;
    float result = goal + (way + pull) * decay;
    // True once the result has passed the real goal in the direction of travel; it then stops
    // there.
    if ((to > from) == (result > to)) {
        result = to;
        speed = 0;
    }
    return result;
}

Vector3 smoothDamp(Vector3 from, Vector3 to, Vector3& speed, float time, float step, float fastest) {
    if (!(step > 0)) return from;
    time = std::max(0.0001f, time);
    const float rate = 2 / time, x = rate * step;
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    // Shortens the whole vector instead of each axis, so the limit doesn't bend the path.
    const Vector3 way = std::isinf(fastest) ? from - to : clampLength(from - to, fastest * time);
    const Vector3 goal = from - way;
    const Vector3 pull = (speed + way * rate) * step;
    speed = (speed - pull * rate) * decay;
    Vector3 result = goal + (way + pull) * decay;
    // A positive product means that the result lies beyond the goal as seen from the start.
    if (dot(to - from, result - to) > 0) {
        result = to;
        speed = {};
    }
    return result;
}

// The tolerance grows with the larger value, about 0.001 at 1000. The tiny lower limit is needed
// because the comparison is strict: without it 0 would not be near 0.
bool nearly(float a, float b) {
    return std::abs(b - a) < std::max(1e-6f * std::max(std::abs(a), std::abs(b)), 1e-44f * 8);
}

// Tests the range before the cast, which is undefined outside it. The lower bound is one below the
// smallest int, because -2147483648.5 still truncates into range; not-a-number fails both tests.
int32_t toInt(double v) {
    return v > -2147483649.0 && v < 2147483648.0 ? static_cast<int32_t>(v)
                                                 : std::numeric_limits<int32_t>::min();
}

// Here the lower bound itself is included: no double lies between it and the next whole number
// below.
int64_t toLong(double v) {
    return v >= -9223372036854775808.0 && v < 9223372036854775808.0 ? static_cast<int64_t>(v)
                                                                    : std::numeric_limits<int64_t>::min();
}

// Exact halves are treated apart: 2.5 gives 2, 3.5 gives 4, and -2.5 has the floor -3, which is
// odd, so it gives -2.
int32_t roundToInt(double v) {
    const double whole = std::floor(v), rest = v - whole;
    if (rest != 0.5) return toInt(std::floor(v + 0.5));
    return toInt(std::fmod(whole, 2.0) == 0 ? whole : whole + 1);
}

// The rightmost factor acts first. eulerAngles undoes exactly this order, so the two must change
// together.
Quaternion Quaternion::euler(Vector3 degrees) {
    const Vector3 half = degrees * (0.5f * degreesToRadians);
    const Quaternion qx{std::sin(half.x), 0, 0, std::cos(half.x)};
    const Quaternion qy{0, std::sin(half.y), 0, std::cos(half.y)};
    const Quaternion qz{0, 0, std::sin(half.z), std::cos(half.z)};
    return qy * qx * qz;
}

Quaternion Quaternion::angleAxis(float degrees, Vector3 axis) {
    const Vector3 unit = axis.normalized();
    if (unit.lengthSquared() == 0) return {};
    const float half = degrees * 0.5f * degreesToRadians, s = std::sin(half);
    return {unit.x * s, unit.y * s, unit.z * s, std::cos(half)};
}

// Builds three perpendicular axes and reads the quaternion off them. The given up is only a hint,
// as the real one is computed again from the other two.
Quaternion Quaternion::lookRotation(Vector3 forward, Vector3 up) {
    const Vector3 z = forward.normalized();
    if (z.lengthSquared() == 0) return {};
    Vector3 x = cross(up, z).normalized();
    // Forward lies along up, so no sideways axis exists; the shortest turn from z serves instead.
    if (x.lengthSquared() == 0) return fromTo(Vector3::forward(), z);
    const Vector3 y = cross(z, x);
    const float trace = x.x + y.y + z.z;
    // The four cases find the same rotation but divide by different components, so that the
    // divisor stays well away from 0. Looking along +x gives the trace 1, s of about 2.83, and y
    // and w of about 0.707.
    if (trace > 0) {
        const float s = std::sqrt(trace + 1) * 2;
        return {(y.z - z.y) / s, (z.x - x.z) / s, (x.y - y.x) / s, s / 4};
    }
    if (x.x >= y.y && x.x >= z.z) {
        const float s = std::sqrt(1 + x.x - y.y - z.z) * 2;
        return {s / 4, (x.y + y.x) / s, (x.z + z.x) / s, (y.z - z.y) / s};
    }
    if (y.y > z.z) {
        const float s = std::sqrt(1 + y.y - x.x - z.z) * 2;
        return {(y.x + x.y) / s, s / 4, (z.y + y.z) / s, (z.x - x.z) / s};
    }
    const float s = std::sqrt(1 + z.z - x.x - y.y) * 2;
    return {(z.x + x.z) / s, (z.y + y.z) / s, s / 4, (x.y - y.x) / s};
}

// The cross product with 1 + cosine as w points halfway along the turn once normalised, so no
// trigonometry is needed.
Quaternion Quaternion::fromTo(Vector3 from, Vector3 to) {
    const Vector3 a = from.normalized(), b = to.normalized();
    if (a.lengthSquared() == 0 || b.lengthSquared() == 0) return {};
    const float cosine = dot(a, b);
    // For opposite directions that sum nearly vanishes. Any perpendicular axis will do for the
    // half turn: the one from right, or the one from up if the direction runs along x.
    if (cosine < -0.999999f) {
        Vector3 axis = cross(Vector3::right(), a);
        if (axis.lengthSquared() < 1e-6f) axis = cross(Vector3::up(), a);
        return angleAxis(180, axis);
    }
    const Vector3 axis = cross(a, b);
    return Quaternion{axis.x, axis.y, axis.z, 1 + cosine}.normalized();
}

Vector3 Quaternion::eulerAngles() const {
    const Quaternion q = normalized();
    const float sine = 2 * (q.w * q.x - q.y * q.z);
    Vector3 radians;
    // With x at a quarter turn up or down, y and z turn about the same line. The whole turn goes
    // to y and z becomes 0.
    if (std::abs(sine) > 0.99999f) {
        radians = {std::copysign(pi / 2, sine), 2 * std::atan2(q.y, q.w), 0};
        if (sine < 0) radians.y = 2 * std::atan2(q.y, q.w);
    } else {
        radians = {std::asin(sine), std::atan2(2 * (q.w * q.y + q.x * q.z), 1 - 2 * (q.x * q.x + q.y * q.y)),
                   std::atan2(2 * (q.w * q.z + q.x * q.y), 1 - 2 * (q.x * q.x + q.z * q.z))};
    }
    return {positive(radians.x * radiansToDegrees), positive(radians.y * radiansToDegrees),
            positive(radians.z * radiansToDegrees)};
}

// The arc tangent stays exact for small turns. Without a turn the axis is undefined, and right is
// returned so that callers still get a unit vector.
void Quaternion::toAngleAxis(float& degrees, Vector3& axis) const {
    const Quaternion q = normalized();
    const Vector3 imaginary{q.x, q.y, q.z};
    degrees = 2 * std::atan2(imaginary.length(), q.w) * radiansToDegrees;
    axis = imaginary.normalized();
    if (axis.lengthSquared() == 0) axis = Vector3::right();
}

Quaternion Quaternion::normalized() const {
    const float length = std::sqrt(engine::dot(*this, *this));
    return length > shortest ? Quaternion{x / length, y / length, z / length, w / length} : Quaternion{};
}

// The order matters: the product turns by b first, then by a.
Quaternion operator*(Quaternion a, Quaternion b) {
    return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y + a.y * b.w + a.z * b.x - a.x * b.z,
            a.w * b.z + a.z * b.w + a.x * b.y - a.y * b.x, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
}

// Two cross products replace a matrix. The quaternion must have unit length: a quarter turn about
// y takes (0, 0, 1) to (1, 0, 0).
Vector3 operator*(Quaternion q, Vector3 v) {
    const Vector3 u{q.x, q.y, q.z};
    const Vector3 twice = cross(u, v) * 2;
    return v + twice * q.w + cross(u, twice);
}

float dot(Quaternion a, Quaternion b) {
    return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w;
}
// Meant for unit quaternions. A quaternion and its negative are the same rotation but compare as
// different here.
bool operator==(Quaternion a, Quaternion b) {
    return dot(a, b) > 0.999999f;
}

// The absolute value treats a quaternion and its negative alike. Turns below about 0.16 degrees
// read as 0.
float angle(Quaternion a, Quaternion b) {
    const float cosine = std::min(std::abs(dot(a, b)), 1.0f);
    return cosine > 0.999999f ? 0.0f : std::acos(cosine) * 2 * radiansToDegrees;
}

Quaternion lerp(Quaternion a, Quaternion b, float t) {
    t = clamp01(t);
    return blend(a, 1 - t, b, dot(a, b) < 0 ? -t : t).normalized();
}

Quaternion slerp(Quaternion a, Quaternion b, float t) {
    return slerpUnclamped(a, b, clamp01(t));
}

// A negative cosine flips the second weight to take the shorter way. Weights outside 0 to 1 carry
// the turn on past either end.
Quaternion slerpUnclamped(Quaternion a, Quaternion b, float t) {
    float cosine = dot(a, b);
    const float side = cosine < 0 ? -1.0f : 1.0f;
    cosine = std::abs(cosine);
    // The sine in the divisor below would be close to 0.
    if (cosine > 0.9999f) return blend(a, 1 - t, b, t * side).normalized();
    const float turn = std::acos(cosine), sine = std::sin(turn);
    return blend(a, std::sin((1 - t) * turn) / sine, b, std::sin(t * turn) / sine * side);
}

// Angles that read as 0 return the goal itself, which also prevents a division by zero. With 90
// degrees to go and 30 allowed, the weight is one third.
Quaternion rotateTowards(Quaternion from, Quaternion to, float degrees) {
    const float way = angle(from, to);
    return way == 0 ? to : slerpUnclamped(from, to, std::min(1.0f, degrees / way));
}

// Clamped before the cast, as a byte can't hold more; adding a half rounds, so 0.5 becomes 128.
Color32 Color::bytes() const {
    const auto byte = [](float v) { return static_cast<uint8_t>(clamp01(v) * 255.0f + 0.5f); };
    return {byte(r), byte(g), byte(b), byte(a)};
}

bool operator==(Color a, Color b) {
    const Color d = a - b;
    return d.r * d.r + d.g * d.g + d.b * d.b + d.a * d.a < 1e-10f;
}

// Mixes as int because the difference may be negative; the result is truncated, so halfway from 0
// to 255 is 127.
Color32 lerp(Color32 a, Color32 b, float t) {
    t = clamp01(t);
    const auto mix = [t](int from, int to) { return static_cast<uint8_t>(from + (to - from) * t); };
    return {mix(a.r, b.r), mix(a.g, b.g), mix(a.b, b.b), mix(a.a, b.a)};
}

// The columns are the turned and scaled axes, then the position: a point is scaled first, then
// turned, then moved.
Matrix Matrix::pose(Vector3 position, Quaternion q, Vector3 scale) {
    const Vector3 x = q * Vector3::right() * scale.x, y = q * Vector3::up() * scale.y,
                  z = q * Vector3::forward() * scale.z;
    return {{{x.x, x.y, x.z, 0},
             {y.x, y.y, y.z, 0},
             {z.x, z.y, z.z, 0},
             {position.x, position.y, position.z, 1}}};
}

// Looks along +z; depth runs from -1 at the near plane to 1 at the far one.
Matrix Matrix::perspective(float fieldOfView, float aspect, float near, float far) {
    // The angle is the vertical one. The 1 in the third column copies z into w for the later
    // division. With near 1 and far 3, z = 1 gives -1 / 1 and z = 3 gives 3 / 3.
    const float scale = 1 / std::tan(fieldOfView * 0.5f * degreesToRadians), depth = far - near;
    return {{{scale / aspect, 0, 0, 0},
             {0, scale, 0, 0},
             {0, 0, (far + near) / depth, 1},
             {0, 0, -2 * far * near / depth, 0}}};
}

Matrix Matrix::orthographic(float left, float right, float bottom, float top, float near, float far) {
    return {{{2 / (right - left), 0, 0, 0},
             {0, 2 / (top - bottom), 0, 0},
             {0, 0, 2 / (far - near), 0},
             {-(right + left) / (right - left), -(top + bottom) / (top - bottom),
              -(far + near) / (far - near), 1}}};
}

// Ignores the bottom row, so it suits poses but not perspective matrices, which need project.
Vector3 Matrix::point(Vector3 p) const {
    return direction(p) + position();
}
Vector3 Matrix::direction(Vector3 d) const {
    return column(0) * d.x + column(1) * d.y + column(2) * d.z;
}

// Leaves the division by w to the caller.
Vector4 Matrix::project(Vector3 p) const {
    const auto row = [&](int i) { return m[0][i] * p.x + m[1][i] * p.y + m[2][i] * p.z + m[3][i]; };
    return {row(0), row(1), row(2), row(3)};
}

float Matrix::determinant() const {
    return dot(cross(column(0), column(1)), column(2));
}

// Gauss-Jordan elimination in double: the left half becomes the identity while the right half,
// which starts as the identity, becomes the inverse. The result is written only at the end, so it
// may be this very matrix, and it stays untouched on failure.
bool Matrix::invert(Matrix& result) const {
    double a[4][8];
    for (int row = 0; row < 4; ++row)
        for (int i = 0; i < 8; ++i) a[row][i] = i < 4 ? m[i][row] : i - 4 == row;
    for (int i = 0; i < 4; ++i) {
        // Taking the largest remaining entry as pivot keeps rounding errors small and avoids
        // dividing by a zero that a row swap can cure.
        int best = i;
        for (int row = i + 1; row < 4; ++row)
            if (std::abs(a[row][i]) > std::abs(a[best][i])) best = row;
        if (std::abs(a[best][i]) < 1e-30) return false;
        std::swap(a[i], a[best]);
        const double pivot = a[i][i];
        for (double& v : a[i]) v /= pivot;
        for (int row = 0; row < 4; ++row) {
            if (row == i) continue;
            const double factor = a[row][i];
            for (int k = 0; k < 8; ++k) a[row][k] -= factor * a[i][k];
        }
    }
    for (int row = 0; row < 4; ++row)
        for (int i = 0; i < 4; ++i) result.m[i][row] = static_cast<float>(a[row][i + 4]);
    return true;
}

// Gives the identity when there is no inverse, because invert then leaves the fresh matrix alone.
Matrix Matrix::inverse() const {
    Matrix result;
    invert(result);
    return result;
}

// The product applies b first, then a.
Matrix operator*(const Matrix& a, const Matrix& b) {
    Matrix result;
    for (int column = 0; column < 4; ++column)
        for (int row = 0; row < 4; ++row)
            result.m[column][row] = a.m[0][row] * b.m[column][0] + a.m[1][row] * b.m[column][1] +
                                    a.m[2][row] * b.m[column][2] + a.m[3][row] * b.m[column][3];
    return result;
}

Rect common(const Rect& a, const Rect& b) {
    const float left = std::max(a.x, b.x), bottom = std::max(a.y, b.y);
    return {left, bottom, std::max(0.0f, std::min(a.right(), b.right()) - left),
            std::max(0.0f, std::min(a.top(), b.top()) - bottom)};
}

bool Bounds::contains(Vector3 p) const {
    const Vector3 d = p - center;
    return std::abs(d.x) <= extents.x && std::abs(d.y) <= extents.y && std::abs(d.z) <= extents.z;
}

bool Bounds::intersects(const Bounds& b) const {
    const Vector3 d = b.center - center, reach = extents + b.extents;
    return std::abs(d.x) <= reach.x && std::abs(d.y) <= reach.y && std::abs(d.z) <= reach.z;
}

// A point inside the box comes back unchanged.
Vector3 Bounds::closestPoint(Vector3 p) const {
    return engine::min(engine::max(p, min()), max());
}

Bounds Bounds::transformed(const Matrix& matrix) const {
    const auto reach = [&](int row) {
        return std::abs(matrix.m[0][row]) * extents.x + std::abs(matrix.m[1][row]) * extents.y +
               std::abs(matrix.m[2][row]) * extents.z;
    };
    return {matrix.point(center), {reach(0), reach(1), reach(2)}};
}

}
