// Drawn behind everything as a grid over the picture, 8 columns wide. The picture, if any, goes around above the horizon.
shader "Sky/Gradient" queue=1000 depth=read cull=none type=Background
texture _MainTex
color _Color 1 1 1 1
color _TopColor 0.25 0.55 0.95 1
color _MiddleColor 0.43 0.78 1 1
color _HorizonColor 0.80 0.93 1 1
color _GroundColor 0.62 0.80 0.88 1
color _SunColor 1 0.95 0.75 1
color _PaintColor 1 1 1 1
float _Rotation 0
// The hour that the sky brings to the scene.
vector _SunDirection 0.55 0.70 -0.35 0
color _SunLight 0.66 0.54 0.34 1
color _SkyLight 0.72 0.78 0.90 1
color _GroundLight 0.50 0.46 0.52 1
color _ShadeColor 0.66 0.70 0.86 1
color _WaterColor 1 1 1 1
color _LampColor 1 0.85 0.5 0
---
#ifdef VERTEX

out vec3 color;
out vec2 place; // on the painting: around from where the camera looks, and up

void main() {
    vec2 at = vec2(float(gl_VertexID >> 1) / 8.0, float((gl_VertexID & 1) + gl_InstanceID) / 24.0) * 2.0 - 1.0;
    gl_Position = vec4(at, 1.0, 1.0);
    vec3 way = normalize(forward.xyz + right.xyz * at.x + up.xyz * at.y);
    vec3 above = mix(mix(_HorizonColor.rgb, _MiddleColor.rgb, smoothstep(0.0, 0.25, way.y)), _TopColor.rgb,
                     smoothstep(0.2, 0.9, way.y));
    color = way.y > 0.0 ? above : mix(_HorizonColor.rgb, _GroundColor.rgb, smoothstep(0.0, -0.2, way.y));
    float sun = max(dot(way, sunDirection.xyz), 0.0);
    color = mix(color, _SunColor.rgb, 0.35 * pow(sun, 6.0)) * _Color.rgb;
    float ahead = atan(forward.x, forward.z), aside = atan(way.x, way.z) - ahead;
    aside -= 6.2831853 * floor(aside / 6.2831853 + 0.5);
    place = vec2((ahead + aside) / 6.2831853 + _Rotation / 360.0, asin(way.y) / 1.5707963);
}

#else

in vec3 color;
in vec2 place;
out vec4 seen;

void main() {
    seen = vec4(color, 1.0);
#ifdef TEXTURED
    if (place.y <= 0.0) return;
    vec4 painted = textureLod(_MainTex, place * _MainTex_ST.xy + _MainTex_ST.zw, 0.0);
    seen.rgb = seen.rgb * (1.0 - painted.a) + painted.rgb * _PaintColor.rgb;
#endif
}

#endif
