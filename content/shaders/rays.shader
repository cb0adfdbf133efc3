// Behind a hero who poses: rays that turn slowly, and dots that grow towards the edge, as in a comic.
shader "World/Rays" queue=1000 cull=none type=Background
color _Color 1 0.86 0.42 1
color _EdgeColor 0.93 0.30 0.36 1
color _RayColor 1 0.95 0.72 1
float _Count 13
---
#ifdef VERTEX

out vec2 place;

void main() {
    vec3 position, normal;
    placeVertex(position, normal);
    gl_Position = toClip * vec4(position, 1.0);
    place = atUv * 2.0 - 1.0;
}

#else

in vec2 place;
out vec4 seen;

void main() {
    float reach = length(place);
    float wave = sin(atan(place.x, place.y) * _Count + eye.w * 1.6);
    float ray = smoothstep(-0.03, 0.03, wave) * smoothstep(0.02, 0.2, reach);
    vec3 color = mix(_Color.rgb, _EdgeColor.rgb, smoothstep(0.05, 0.75, reach));
    color = mix(color, _RayColor.rgb, ray * (0.42 - 0.3 * smoothstep(0.1, 0.8, reach)));
    vec2 grid = mat2(0.7071, 0.7071, -0.7071, 0.7071) * place * 34.0;
    float dot = smoothstep(0.06, -0.06, length(fract(grid) - 0.5) - 0.55 * smoothstep(0.25, 1.0, reach));
    seen = vec4(mix(color, _EdgeColor.rgb * 0.82, dot * 0.55), 1.0);
}

#endif
