// Paper diamonds that grow until they cover the screen.
uniform float _opacity = 1.0;

vec4 paint()
{
    vec2 cell = local * _Screen / 120.0;
    vec2 place = abs(fract(cell) - 0.5);
    // The wave runs from the lower left to the upper right.
    float grown = clamp(_opacity * 2.0 - (local.x + local.y) * 0.5, 0.0, 1.0);
    float covered = 1.0 - smoothstep(grown - 0.02, grown + 0.02, place.x + place.y + 0.001);
    return texture(_MainTex, uv) * tint * (grown >= 1.0 ? 1.0 : covered);
}
