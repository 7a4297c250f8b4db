// Hot air: rows swing to and fro.
uniform float _Amp = 0.03;
uniform float _Frequency = 100.0;
uniform float _Speed = 1.0;

vec4 paint()
{
    float swing = sin(uv.y * _Frequency + _Time * _Speed * 8.0) + 0.5 * sin(uv.y * _Frequency * 0.37 - _Time * _Speed * 5.0);
    return texture(_MainTex, uv + vec2(swing * _Amp * 0.15, 0.0));
}
