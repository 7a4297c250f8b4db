// The whole picture out of focus; the factor is a fifth of the radius in pixels of the screen.
uniform float _Factor = 5.0;

vec4 paint()
{
    return _Factor > 0.0 ? soften(_MainTex, uv, _Factor * 5.0 / _Screen) : texture(_MainTex, uv);
}
