// Tints the picture; factor 1 makes it grey before, 0 sepia, below 0 leaves its colours.
uniform vec4 _Tint = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _Factor = -1.0;

vec4 paint()
{
    vec4 color = texture(_MainTex, uv);
    float grey = brightness(color.rgb);
    if (_Factor >= 0.0) color.rgb = mix(grey * vec3(1.1, 0.92, 0.7), vec3(grey), clamp(_Factor, 0.0, 1.0));
    return vec4(color.rgb * _Tint.rgb, color.a);
}
