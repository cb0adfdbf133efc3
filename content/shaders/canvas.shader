// Panels, texts and everything else that is flat.
shader "UI/Default" queue=3000 blend=alpha depth=none cull=none type=Transparent
texture _MainTex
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
}

#endif
