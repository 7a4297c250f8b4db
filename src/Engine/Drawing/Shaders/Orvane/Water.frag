// The picture under water; flip 1 shows it upside down, as a reflection.
uniform float _Flip = 0.0;

vec4 paint()
{
    vec2 at = _Flip > 0.5 ? vec2(uv.x, 1.0 - uv.y) : uv;
    vec2 wave = vec2(sin(at.y * 34.0 + _Time * 2.3) + sin(at.y * 13.0 - _Time * 1.4), cos(at.x * 21.0 + _Time * 1.9)) * vec2(0.004, 0.003);
    vec4 color = texture(_MainTex, at + wave);
    float net = sin(at.x * 20.0 + 1.5 * sin(at.y * 14.0 + _Time)) + sin(at.y * 26.0 - _Time + 1.5 * sin(at.x * 11.0));
    float light = smoothstep(0.16, 0.0, abs(net));
    return vec4(mix(color.rgb, color.rgb * vec3(0.78, 0.98, 1.08), 0.7) + light * 0.14 * color.a, color.a);
}
