// The picture as its own negative.
vec4 paint()
{
    vec4 color = texture(_MainTex, uv);
    return vec4(color.a - color.rgb, color.a);
}
