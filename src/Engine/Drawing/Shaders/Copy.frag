// A picture as it is.
vec4 paint()
{
    return texture(_MainTex, uv);
}
