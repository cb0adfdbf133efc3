// Panels, texts and everything else that is flat.
shader "UI/Default" queue=3000 blend=alpha depth=none cull=none type=Transparent
// A layer that is rubbed away: the picture shows where _RendTex is solid.
shader "UI/Rubbed" RUBBED queue=3000 blend=alpha depth=none cull=none type=Transparent
texture _MainTex
texture _RendTex if RUBBED
color _Color 1 1 1 1
---
#ifdef VERTEX

out vec4 color;
out vec2 uv;

void main() {
    gl_Position = toClip * vec4(atPosition, 1.0);
    color = atColor * _Color;
    color.rgb *= color.a;
    uv = atUv;
}

#else

in vec4 color;
in vec2 uv;
out vec4 seen;

void main() {
    seen = color;
#ifdef TEXTURED
    seen *= texture(_MainTex, uv);
#endif
#ifdef RUBBED
    seen *= texture(_RendTex, uv * _RendTex_ST.xy + _RendTex_ST.zw).a;
#endif
}

#endif
