// Streaks that run away from a centre, which is given in shares of the screen.
uniform float _BlurFactor = 0.0;
uniform vec4 _BlurCenter = vec4(0.5, 0.5, 0.0, 0.0);

vec4 paint()
{
    if (_BlurFactor == 0.0) return texture(_MainTex, uv);
    vec2 way = (_BlurCenter.xy - uv) * _BlurFactor;
    // A different start for each pixel turns steps into grain.
    float start = random(gl_FragCoord.xy);
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 14; i++) sum += texture(_MainTex, uv + way * (float(i) + start) / 14.0);
    return sum / 14.0;
}
