// Lies over a picture and makes it an old film: grain, scratches, specks of dust and dark, flickering corners.
vec4 paint()
{
    float frame = floor(_Time * 14.0);
    float grain = random(floor(local * vec2(240.0, 420.0)) * 0.37 + fract(frame * 0.173) * 50.0);
    float column = floor(local.x * 360.0);
    float scratch = step(0.993, random(vec2(column * 0.31, floor(frame / 3.0)))) * random(vec2(column, floor(local.y * 9.0)));
    vec2 cell = local * vec2(9.0, 16.0);
    float dust = step(0.97, random(floor(cell) + fract(frame * 0.311) * 40.0)) * (1.0 - smoothstep(0.03, 0.07, length(fract(cell) - 0.5)));
    float corners = smoothstep(0.3, 0.75, length(local - 0.5)) * (0.55 + 0.1 * random(vec2(frame, 1.0)));
    float dark = clamp(0.06 + grain * 0.2 + corners + dust * 0.8, 0.0, 1.0);
    vec4 color = vec4(vec3(0.16, 0.08, 0.05) * dark, dark);
    return mix(color, vec4(1.0, 0.96, 0.85, 1.0), scratch * 0.6) * tint;
}
