// Soft dark spots on the ground; their coordinates run from -1 to 1.
shader "Shadow/Blob" queue=2600 blend=alpha depth=read cull=none type=Shadow
shader "Shadow/Box" BOX queue=2600 blend=alpha depth=read cull=none type=Shadow
float _ShadowStrength 1
vector _ShadowRightDir 1 0 0 0
---
#ifdef VERTEX

out vec2 at;
out vec4 color;

void main() {
    gl_Position = toClip * vec4(atPosition, 1.0);
    bendAt(dot(toDepth, vec4(atPosition, 1.0)));
    gl_Position.z -= 0.0005 * gl_Position.w; // over the ground
    at = atUv;
    color = atColor;
}

#else

in vec2 at;
in vec4 color;
out vec4 seen;

void main() {
#ifdef BOX
    vec2 edge = clamp((1.0 - abs(at)) * 2.2, 0.0, 1.0);
    float fade = edge.x * edge.y;
#else
    float fade = max(0.0, 1.0 - dot(at, at));
#endif
    seen = vec4(color.rgb, 1.0) * (color.a * _ShadowStrength * fade * fade * (3.0 - 2.0 * fade));
}

#endif
