// Softens the picture and lets what is bright shine: amount 0 is sharp, glow 1 adds no light.
uniform float _Amount = 0.0;
uniform float _Glow = 1.0;
uniform vec4 _ScreenResolution = vec4(720.0, 1280.0, 0.0, 0.0);

vec4 paint()
{
    vec4 sharp = texture(_MainTex, uv);
    if (_Amount <= 0.0 && _Glow == 1.0) return sharp;
    vec4 soft = soften(_MainTex, uv, max(_Amount, 2.0) * 4.0 / _ScreenResolution.xy);
    vec3 color = mix(sharp.rgb, soft.rgb, clamp(_Amount, 0.0, 1.0));
    float bright = smoothstep(0.35, 1.0, brightness(soft.rgb));
    return vec4(color + soft.rgb * bright * (_Glow - 1.0) * 0.5, sharp.a);
}
