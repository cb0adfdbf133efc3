// Draws nothing but depth, as the sun sees it.
shader "Shadow/Cast" cull=none type=Shadow
---
#ifdef VERTEX

void main() {
    vec3 position, normal;
    placeVertex(position, normal);
    gl_Position = toClip * vec4(position, 1.0);
}

#else

void main() {}

#endif
