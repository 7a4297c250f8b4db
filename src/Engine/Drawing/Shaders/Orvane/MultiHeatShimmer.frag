// Hot air over parts of a sprite. An area is its lower left corner and size in shares of the sprite.
uniform float _Speed = 1.0;
uniform float _amplitudes[4];
uniform float _frequencies[4];
uniform vec4 _area[4];

vec4 paint()
{
    float swing = 0.0;
    for (int i = 0; i < 4; i++)
    {
        if (_area[i].z <= 0.0 || _area[i].w <= 0.0) continue;
        vec2 inside = (local - _area[i].xy) / _area[i].zw;
        vec2 edge = smoothstep(0.0, 0.15, inside) * smoothstep(0.0, 0.15, 1.0 - inside);
        swing += edge.x * edge.y * _amplitudes[i] * sin(local.y * _frequencies[i] + _Time * _Speed * 8.0);
    }
    return texture(_MainTex, uv + vec2(swing * 0.15, 0.0)) * tint;
}
