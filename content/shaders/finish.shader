// The finish over a picture: what is bright glows, colours gain contrast, corners are a little darker.
shader "Finish/Bright" BRIGHT depth=none cull=none type=Effect
shader "Finish/Blur" BLUR depth=none cull=none type=Effect
shader "Finish/Last" LAST depth=none cull=none type=Effect
texture _MainTex
texture _GlowTex 0 0 0 0 if LAST
vector _Step 0 0 0 0 if BLUR
---
#ifdef VERTEX

out vec2 uv;

void main() {
    uv = vec2(float((gl_VertexID & 1) << 1), float(gl_VertexID & 2));
    gl_Position = vec4(uv * 2.0 - 1.0, 0.0, 1.0);
}

#else

in vec2 uv;
out vec4 seen;

void main() {
#ifdef BRIGHT
    vec2 pixel = 1.0 / vec2(textureSize(_MainTex, 0));
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 4; ++i)
        sum += texture(_MainTex, uv + pixel * vec2(i < 2 ? -1.0 : 1.0, (i & 1) == 0 ? -1.0 : 1.0)).rgb;
    sum *= 0.25;
    float light = max(sum.r, max(sum.g, sum.b)) * 0.5 + dot(sum, vec3(0.1, 0.3, 0.1));
    seen = vec4(sum * smoothstep(0.72, 1.0, light), 1.0);
#endif
#ifdef BLUR
    const float weights[5] = float[](0.204, 0.180, 0.124, 0.066, 0.028);
    seen = texture(_MainTex, uv) * weights[0];
    for (int i = 1; i < 5; ++i)
        seen += (texture(_MainTex, uv + _Step.xy * (float(i) * 1.6)) + texture(_MainTex, uv - _Step.xy * (float(i) * 1.6))) * weights[i];
#endif
#ifdef LAST
    vec3 color = texture(_MainTex, uv).rgb;
    color += texture(_GlowTex, uv).rgb * 0.22 * (1.0 - color);
    vec3 curved = color * color * (3.0 - 2.0 * color);
    color = mix(color, curved, 0.22);
    color = mix(vec3(dot(color, vec3(0.3, 0.59, 0.11))), color, 1.08);
    vec2 off = uv - vec2(0.5, 0.52);
    color *= 1.0 - 0.30 * smoothstep(0.20, 0.70, dot(off, off));
    seen = vec4(color, 1.0);
#endif
}

#endif
