// Squares of so many pixels of the screen; 1 is the plain picture. The second value shifts them by a part of a square.
uniform float _MosaicDiv = 1.0;
uniform float _MosaicRand = 0.0;

vec4 paint()
{
    if (_MosaicDiv <= 1.0) return texture(_MainTex, uv);
    vec2 square = _MosaicDiv / _Screen;
    return texture(_MainTex, (floor(uv / square + _MosaicRand) + 0.5 - _MosaicRand) * square);
}
