// Covers the picture with a colour, as much as its alpha says.
uniform vec4 _Color = vec4(0.0, 0.0, 0.0, 0.0);

vec4 paint()
{
    vec4 color = texture(_MainTex, uv);
    return vec4(mix(color.rgb, _Color.rgb * color.a, clamp(_Color.a, 0.0, 1.0)), color.a);
}
