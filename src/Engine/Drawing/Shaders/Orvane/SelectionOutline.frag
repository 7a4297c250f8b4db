// A figure with a line around it, for dot pictures and plain ones. The scale is the line's width in texels.
uniform sampler2D _LUTTex;
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _OutlineColor = vec4(1.0, 0.85, 0.4, 1.0);
uniform float _Scale = 1.0;

vec4 paint()
{
    vec4 color = dots(_MainTex, _LUTTex, uv) * vec4(_Color.rgb * _Color.a, _Color.a);
    float around = 0.0;
    for (int i = 0; i < 8; i++)
    {
        float angle = float(i) * 0.785398;
        around = max(around, dots(_MainTex, _LUTTex, uv + _MainTex_TexelSize.xy * _Scale * vec2(cos(angle), sin(angle))).a);
    }
    vec4 line = vec4(_OutlineColor.rgb, 1.0) * _OutlineColor.a * around;
    return (color + line * (1.0 - color.a)) * tint;
}
