// A remembered scene: warm, a little faded, soft towards its edges.
uniform sampler2D _MaskTex;

vec4 paint()
{
    vec4 color = texture(_MainTex, uv) * texture(_MaskTex, uv).a;
    color.rgb = mix(color.rgb, brightness(color.rgb) * vec3(1.12, 0.98, 0.82), 0.35);
    vec2 edge = smoothstep(0.0, 0.08, local) * smoothstep(0.0, 0.08, 1.0 - local);
    return color * edge.x * edge.y * tint;
}
