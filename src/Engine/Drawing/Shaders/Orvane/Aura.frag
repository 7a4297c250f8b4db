// A figure's shape as rising golden light.
vec4 paint()
{
    vec4 texel = texture(_MainTex, uv);
    float shape = texel.a * step(0.002, max(texel.r, max(texel.g, texel.b)));
    float flame = 0.5 + 0.5 * sin(local.y * 18.0 - _Time * 7.0 + sin(local.x * 9.0 + _Time * 3.0) * 1.5);
    float light = shape * mix(0.45, 1.0, flame);
    return vec4(mix(vec3(1.0, 0.55, 0.2), vec3(1.0, 0.95, 0.7), flame) * light, light * 0.6) * tint;
}
