layout(std140) uniform Frame {
    mat4 toClip;
    vec4 toDepth;   // distance along the camera's z
    vec4 eye;       // its place; seconds
    vec4 lens;      // scale of x and y on the picture; 1 with perspective
    vec4 sunDirection, sunLight, skyLight, groundLight;
    vec4 fog;       // colour
    vec4 fogRange;  // start, 1 / length
    vec4 right, up, forward; // of the camera, to the picture's edges
    vec4 bend;      // how the world curves: offset, 1 / distance
    mat4 toShade;   // from the world to the sun's picture
    vec4 shade;     // what a shadow leaves of a colour
    vec4 water;     // colour that the hour gives to it
    vec4 lamps;     // light in windows and lanterns, and how much they shine
};

#ifdef VERTEX

layout(location = 0) in vec3 atPosition;
layout(location = 1) in vec4 atNormal;
layout(location = 2) in vec4 atColor;
layout(location = 3) in vec2 atUv;
layout(location = 4) in vec2 atUv2;
layout(location = 5) in vec4 atTangent;
layout(location = 6) in vec4 atBones;
layout(location = 7) in vec4 atWeights;
layout(location = 8) in vec4 atRowX;
layout(location = 9) in vec4 atRowY;
layout(location = 10) in vec4 atRowZ;
layout(location = 11) in vec4 atExtra; // place of the first bone

#ifdef SKINNED
uniform highp sampler2D bones;

// Three rows of the weighted sum of its bones.
void moveByBones(out vec4 x, out vec4 y, out vec4 z) {
    x = y = z = vec4(0.0);
    for (int i = 0; i < 4; ++i) {
        float weight = atWeights[i];
        if (weight == 0.0) continue;
        int bone = int(atExtra.x + atBones[i]);
        ivec2 at = ivec2((bone & 63) * 3, bone >> 6);
        x += weight * texelFetch(bones, at, 0);
        y += weight * texelFetch(bones, at + ivec2(1, 0), 0);
        z += weight * texelFetch(bones, at + ivec2(2, 0), 0);
    }
}
#endif

void placeVertex(out vec3 position, out vec3 normal) {
#ifdef SKINNED
    vec4 x, y, z;
    moveByBones(x, y, z);
#else
    vec4 x = atRowX, y = atRowY, z = atRowZ;
#endif
    vec4 p = vec4(atPosition, 1.0);
    position = vec3(dot(x, p), dot(y, p), dot(z, p));
    normal = normalize(vec3(dot(x.xyz, atNormal.xyz), dot(y.xyz, atNormal.xyz), dot(z.xyz, atNormal.xyz)) + vec3(0.0, 1e-6, 0.0));
}

// Soft light from the sky, from the ground and from the sun, which reaches a little around the corner.
vec3 lightOn(vec3 normal) {
    vec3 around = mix(groundLight.rgb, skyLight.rgb, normal.y * 0.5 + 0.5);
    float sun = clamp((dot(normal, sunDirection.xyz) + 0.25) * 0.8, 0.0, 1.0);
    return around + sunLight.rgb * sun;
}

// The world curves away with the square of the distance.
void bendAt(float depth) {
    float reach = depth * bend.z;
    gl_Position.xy += bend.xy * lens.xy * (reach * reach * lens.z);
}

// What shines by itself says so in its colour's last value: 0 takes the lamps' light, more its own colour.
vec3 glowOn(vec3 lit, vec4 painted) {
    if (painted.a > 0.99) return lit;
    return mix(lit, painted.a < 0.3 ? lamps.rgb : painted.rgb * 1.15, lamps.a);
}

// Bright edges lift a figure off the ground behind it.
vec3 rimOn(vec3 position, vec3 normal) {
    float edge = 1.0 - max(dot(normal, normalize(eye.xyz - position)), 0.0);
    return (sunLight.rgb + skyLight.rgb) * (0.42 * edge * edge * edge * clamp(normal.y + 0.7, 0.0, 1.0));
}

#ifdef SHADED
// Where the sun's picture shows a point, and how much of its light a shadow would take away.
vec4 sunPlaceOf(vec3 position, vec3 normal) {
    vec3 place = (toShade * vec4(position + normal * 0.05, 1.0)).xyz;
    return vec4(place, clamp(dot(normal, sunDirection.xyz) * 2.5, 0.0, 1.0));
}
#endif

float fogAt(float depth) { return (depth - fogRange.x) * fogRange.y; }

#else

#ifdef SHADED
uniform highp sampler2DShadow sunDepth;

// What the sun's shadows leave of a colour; they fade out where its picture ends.
vec3 shadeAt(vec4 place) {
    float light = texture(sunDepth, place.xyz);
    vec2 edge = smoothstep(0.5, 0.42, abs(place.xy - 0.5));
    return mix(vec3(1.0), shade.rgb, (1.0 - light) * place.w * edge.x * edge.y);
}
#endif

#endif
