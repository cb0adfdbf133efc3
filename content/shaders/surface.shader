// One family for everything that stands in the world.
shader "Unlit/Texture"
shader "Unlit/Color"
shader "Unlit/Transparent" queue=3000 blend=alpha depth=read type=Transparent
shader "Unlit/Transparent Cutout" CUTOUT queue=2450 type=TransparentCutout
shader "Vex/Curved" LIT CURVED
shader "Vex/Curved Transparent" LIT CURVED queue=3000 blend=alpha depth=read type=Transparent
shader "Vex/Unlit - FadeOut" FADES
shader "Vex/Unlit Transparent - FadeOut" FADES queue=3000 blend=alpha depth=read type=Transparent
shader "Particles/Additive" GLOWS queue=3000 blend=add depth=read cull=none type=Transparent
shader "Particles/Alpha Blended" queue=3000 blend=alpha depth=read cull=none type=Transparent
shader "Custom/Distort/Texture" DISTORTED
shader "Custom/Distort/Transparent" DISTORTED queue=3000 blend=alpha depth=read type=Transparent
shader "Custom/Distort/Transparent Cutout" DISTORTED CUTOUT queue=2450 type=TransparentCutout
shader "Custom/Distort/Particles/Additive" DISTORTED GLOWS queue=3000 blend=add depth=read cull=none type=Transparent
shader "Custom/Distort/Particles/Alpha Blended" DISTORTED queue=3000 blend=alpha depth=read cull=none type=Transparent
texture _MainTex
color _Color 1 1 1 1
color _TintColor 1 1 1 1
float _Alpha 1
float _Cutoff 0.5 if CUTOUT
vector _Offset 0 0 0 0 if CURVED
float _Distance 100 if CURVED
vector _Distort 0 0 0 0 if DISTORTED
float _FadeStart 120 if FADES
float _FadeEnd 160 if FADES
---
#ifdef VERTEX

out vec4 color;
out vec2 uv;
out float fogged;

void main() {
    vec3 position, normal;
    placeVertex(position, normal);
    float depth = dot(toDepth, vec4(position, 1.0));
#ifdef DISTORTED
    position += _Distort.xyz * (depth * depth * 0.0001 * lens.z);
#endif
    gl_Position = toClip * vec4(position, 1.0);
#ifdef CURVED
    bendBy(_Offset.xy, 1.0 / _Distance, depth);
#else
    bendBy(bend.xy, bend.z, depth);
#endif

    color = atColor * _Color * _TintColor;
    color.a *= _Alpha;
#ifdef LIT
    color.rgb *= lightOn(normal);
#endif
#ifdef FADES
    color.a *= clamp((_FadeEnd - depth) / (_FadeEnd - _FadeStart), 0.0, 1.0);
#endif
    color.rgb *= color.a;
    uv = atUv * _MainTex_ST.xy + _MainTex_ST.zw;
    fogged = fogAt(depth);
}

#else

in vec4 color;
in vec2 uv;
in float fogged;
out vec4 seen;

void main() {
    seen = color;
#ifdef TEXTURED
    seen *= texture(_MainTex, uv);
#endif
#ifdef CUTOUT
    if (seen.a < _Cutoff) discard;
#endif
#ifdef FOGGY
    float f = clamp(fogged, 0.0, 1.0) * fog.a;
#ifdef GLOWS
    seen.rgb *= 1.0 - f;
#else
    seen.rgb = mix(seen.rgb, fog.rgb * seen.a, f);
#endif
#endif
}

#endif
