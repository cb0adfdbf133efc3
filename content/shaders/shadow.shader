// A soft round spot; its coordinates run from -1 to 1.
shader "Shadow/Blob" queue=2600 blend=alpha depth=read cull=none type=Shadow
---
#ifdef VERTEX

out vec2 at;
out vec4 color;

void main() {
    gl_Position = toClip * vec4(atPosition, 1.0);
    bendBy(bend.xy, bend.z, dot(toDepth, vec4(atPosition, 1.0)));
    gl_Position.z -= 0.0005 * gl_Position.w; // over the ground
    at = atUv;
    color = atColor;
}

#else

in vec2 at;
in vec4 color;
out vec4 seen;

void main() {
    float fade = max(0.0, 1.0 - dot(at, at));
    seen = vec4(color.rgb, 1.0) * (color.a * fade * fade * (3.0 - 2.0 * fade));
}

#endif
