// A figure with lightning running over it.
uniform sampler2D _LUTTex;
uniform vec4 _Color = vec4(0.5, 0.8, 1.0, 1.0);

vec4 paint()
{
    vec4 color = dots(_MainTex, _LUTTex, uv);
    vec2 at = local * 6.0;
    float wave = sin(at.x + _Time * 5.0) + sin(at.y * 1.7 - _Time * 6.0) + sin((at.x + at.y) * 1.3 + _Time * 4.0)
        + sin(length(at - 3.0) * 2.0 - _Time * 7.0);
    float bolt = pow(1.0 - min(1.0, abs(wave) * 0.7), 3.0);
    color.rgb = mix(color.rgb, _Color.rgb * color.a, 0.35 * _Color.a) + _Color.rgb * bolt * color.a * _Color.a;
    return color * tint;
}
