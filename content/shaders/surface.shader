// One family for everything that stands in the world.
shader "Unlit/Texture"
shader "Unlit/Color"
shader "Unlit/Transparent" CLEAR queue=3000 blend=alpha depth=read type=Transparent
shader "Unlit/Transparent Cutout" CUTOUT queue=2450 type=TransparentCutout
shader "Vex/Curved" LIT CURVED
shader "Vex/Curved Transparent" LIT CURVED CLEAR queue=3000 blend=alpha depth=read type=Transparent
shader "Vex/Unlit - FadeOut" FADES
shader "Vex/Unlit Transparent - FadeOut" FADES CLEAR queue=3000 blend=alpha depth=read type=Transparent
shader "Particles/Additive" TINTED GLOWS CLEAR queue=3000 blend=add depth=read cull=none type=Transparent
shader "Particles/Alpha Blended" TINTED CLEAR queue=3000 blend=alpha depth=read cull=none type=Transparent
shader "Custom/Distort/Texture" DISTORTED
shader "Custom/Distort/Transparent" DISTORTED CLEAR queue=3000 blend=alpha depth=read type=Transparent
shader "Custom/Distort/Transparent Cutout" DISTORTED CUTOUT queue=2450 type=TransparentCutout
shader "Custom/Distort/Particles/Additive" DISTORTED TINTED GLOWS CLEAR queue=3000 blend=add depth=read cull=none type=Transparent
shader "Custom/Distort/Particles/Alpha Blended" DISTORTED TINTED CLEAR queue=3000 blend=alpha depth=read cull=none type=Transparent
// Moving water, also with foam between three lanes, a face with eyes and mouth over it, a bar that fills from the left, a floor with a spot of light, thin
// walls seen from both sides.
shader "World/Water" LIT CURVED CLEAR WAVES queue=2900 blend=alpha type=Transparent
shader "World/River" LIT CURVED CLEAR WAVES LANES queue=2900 blend=alpha type=Transparent
shader "World/Face" LIT CURVED FACE
shader "World/Bar" CLEAR BAR queue=3100 blend=alpha depth=read cull=none type=Transparent
shader "World/Floor" LIT CURVED SPOT
// Who attacks has a bright edge at any hour.
shader "World/Threat" LIT CURVED RIM
shader "World/Shell" LIT CURVED SHELL cull=none
texture _MainTex
color _Color 1 1 1 1
color _MaskColor 1 1 1 0 if LIT
color _TintColor 0.5 0.5 0.5 0.5 if TINTED
float _Alpha 1 if CLEAR
float _Cutoff 0.5 if CUTOUT
// These two bend the whole world, whichever material they were last set on.
vector _Offset 0 0 0 0 if CURVED
float _Distance 100 if CURVED
vector _Distort 0 0 0 0 if DISTORTED
float _FadeStart 120 if FADES
float _FadeEnd 160 if FADES
vector _WaveOffset 0 0 0 0 if WAVES
texture _DecalTex1 0 0 0 0 if FACE
texture _DecalTex2 0 0 0 0 if FACE
float _FillAmount 1 if BAR
color _BackColor 0.14 0.18 0.36 0.8 if BAR
float _LightAngle 0 if SPOT
color _RimColor 1 0.95 0.6 0.9 if RIM
color _RoofColor 0.86 0.36 0.38 0.3 if SHELL
---
#if defined(FOGGY) || defined(FADES)
#define HAZY
#endif

// Who is within a shell sees its own light on it, never the sun.
#if defined(SHADED) && defined(LIT) && !defined(SHELL)
#define IN_SUN
#endif

#ifdef VERTEX

#ifdef IN_SUN
out vec4 sunPlace;
#endif
#ifdef SHELL
out vec3 roof;
out vec2 fromEye; // down and ahead
#endif
out vec4 color;
out vec2 uv;
out float haze;

void main() {
    vec3 position, normal;
    placeVertex(position, normal);
    float depth = dot(toDepth, vec4(position, 1.0));
#ifdef DISTORTED
    position += _Distort.xyz * (depth * depth * 0.0001 * lens.z);
#endif
    gl_Position = toClip * vec4(position, 1.0);
    bendAt(depth);

    color = atColor * _Color;
#ifdef LIT
#ifdef SKINNED
    // Figures stay readable at any hour.
    color.rgb = color.rgb * mix(lightOn(normal), vec3(1.0), 0.3) + rimOn(position, normal);
#else
    color.rgb *= lightOn(normal);
#endif
#ifndef CLEAR
    color.rgb = glowOn(color.rgb, atColor);
#endif
#ifdef SHELL
    roof = _RoofColor.rgb * lightOn(-normal);
    fromEye = vec2(eye.y - position.y, depth);
#endif
#ifdef RIM
    float edge = 1.0 - max(dot(normal, normalize(eye.xyz - position)), 0.0);
    color.rgb = mix(color.rgb, _RimColor.rgb, _RimColor.a * smoothstep(0.4, 1.0, edge));
#endif
    color.rgb = mix(color.rgb, _MaskColor.rgb, _MaskColor.a);
#endif
#ifdef WAVES
    color.rgb *= water.rgb;
#endif
#ifdef IN_SUN
    sunPlace = sunPlaceOf(position, normal);
#endif
#ifdef TINTED
    color = min(color * _TintColor * 2.0, 1.0);
#endif
    haze = 0.0;
#ifdef FOGGY
    haze = fogAt(depth);
#endif
#ifdef FADES
    float fade = clamp((depth - _FadeStart) / (_FadeEnd - _FadeStart), 0.0, 1.0);
#ifdef CLEAR
    color.a *= 1.0 - fade;
#else
    haze = max(haze, fade);
#endif
#endif
#ifdef CLEAR
    color.a *= _Alpha;
    color.rgb *= color.a;
#else
    color.a = 1.0;
#endif
    uv = atUv * _MainTex_ST.xy + _MainTex_ST.zw;
}

#else

#ifdef IN_SUN
in vec4 sunPlace;
#endif
#ifdef SHELL
in vec3 roof;
in vec2 fromEye;
#endif
in vec4 color;
in vec2 uv;
in float haze;
out vec4 seen;

void main() {
    seen = color;
#ifdef TEXTURED
#ifdef WAVES
    seen *= (texture(_MainTex, uv + _WaveOffset.xy) + texture(_MainTex, uv * 0.7 - _WaveOffset.yx)) * 0.5;
#else
    vec4 painted = texture(_MainTex, uv);
    seen *= painted;
#ifdef SHELL
    // Lamps are what is painted nearly white.
    seen.rgb = mix(seen.rgb, painted.rgb, smoothstep(0.90, 0.94, dot(painted.rgb, vec3(1.0 / 3.0))));
    // Who flies over it sees rows of tiles. It opens for who takes off or lands below: the camera flies 3 above him.
    if (!gl_FrontFacing) {
        if (fromEye.x < 3.9 && fromEye.y < 30.0) discard;
        seen.rgb = roof * (1.1 - _RoofColor.a * fract(-uv.x * 46.0));
    }
#endif
#endif
#endif
#ifdef LANES
    // Lanes are 3 wide, a dash of foam comes every 4.
    float aside = min(abs(uv.x - 1.0 / 3.0), abs(uv.x - 2.0 / 3.0)) * 9.0 + 0.04 * sin(uv.y * 40.0 + eye.w * 3.0);
    float dash = smoothstep(0.30, 0.24, abs(fract(uv.y * 2.0) - 0.5)) * smoothstep(0.15, 0.09, aside);
    float middle = smoothstep(0.17, 0.16, abs(uv.x - 0.5)) * 0.10;
    seen.rgb = mix(seen.rgb, color.rgb, max(dash * 0.85, middle));
#endif
#ifdef CUTOUT
    if (seen.a < _Cutoff) discard;
#endif
#ifdef FACE
    vec4 eyes = texture(_DecalTex1, uv), mouth = texture(_DecalTex2, uv);
    seen.rgb = seen.rgb * (1.0 - eyes.a) + eyes.rgb;
    seen.rgb = seen.rgb * (1.0 - mouth.a) + mouth.rgb;
#endif
#ifdef BAR
    if (uv.x > _FillAmount) seen = vec4(_BackColor.rgb, 1.0) * (_BackColor.a * color.a);
#endif
#ifdef SPOT
    float reach = tan(radians(_LightAngle)) * 0.45;
    seen.rgb *= 1.0 + 0.5 * smoothstep(reach, reach * 0.6, distance(uv, vec2(0.5)) + 0.001);
#endif
#ifdef IN_SUN
    seen.rgb *= shadeAt(sunPlace);
#endif
#ifdef HAZY
    float f = clamp(haze, 0.0, 1.0);
#ifdef GLOWS
    seen.rgb *= 1.0 - f;
#else
    seen.rgb = mix(seen.rgb, fog.rgb * seen.a, f);
#endif
#endif
#ifndef CLEAR
    seen.a = 1.0;
#endif
}

#endif
