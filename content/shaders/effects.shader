// What a finished picture is drawn through.
shader "Custom/MotionBlur" depth=none cull=none type=Effect
texture _MainTex
float _IterationNumber 15
float _Value 0.125
float _Value2 0.5
float _Value3 0.5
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

// Away from the centre: the more samples, the farther.
void main() {
    vec2 step = (vec2(_Value2, _Value3) - uv) * _Value / 60.0;
    int count = int(clamp(_IterationNumber, 1.0, 30.0));
    vec4 sum = vec4(0.0);
    for (int i = 0; i < count; ++i) sum += texture(_MainTex, uv + step * float(i));
    seen = sum / float(count);
}

#endif
