// A face on a magic mirror; noise tears it into its colours.
uniform float _RGBNoise = 0.18;

vec4 paint()
{
    float row = floor(local.y * 60.0), beat = floor(_Time * 16.0);
    float tear = (random(vec2(row, beat)) - 0.5) * step(1.0 - _RGBNoise * 0.6, random(vec2(beat, row))) * _RGBNoise * 0.25;
    vec2 split = vec2(_RGBNoise * 0.012, 0.0), at = uv + vec2(tear, 0.0);
    vec4 left = texture(_MainTex, at - split), middle = texture(_MainTex, at), right = texture(_MainTex, at + split);
    vec4 color = vec4(left.r, middle.g, right.b, max(middle.a, max(left.a, right.a)));
    float grain = (random(floor(local * 90.0) + beat) - 0.5) * _RGBNoise * 0.7;
    color.rgb = (color.rgb + grain * color.a) * (0.94 + 0.06 * sin(local.y * 380.0));
    return color * tint;
}
