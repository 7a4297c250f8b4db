// A picture in its colour.
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);

vec4 paint()
{
    return texture(_MainTex, uv) * tint * vec4(_Color.rgb * _Color.a, _Color.a);
}
