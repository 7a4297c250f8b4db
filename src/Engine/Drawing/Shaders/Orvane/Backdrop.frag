// The screen behind a dialog, copied small and soft.
vec4 paint()
{
    vec2 step = vec2(1.0 / _Screen) * 3.5;
    vec4 sum = vec4(0.0);
    float weights = 0.0;
    for (int y = -4; y <= 4; y++)
        for (int x = -4; x <= 4; x++)
        {
            float weight = exp(-float(x * x + y * y) / 9.0);
            sum += texture(_MainTex, uv + vec2(x, y) * step) * weight;
            weights += weight;
        }
    return sum / weights;
}
