// A figure with a moving pattern laid over it.
uniform sampler2D _LUTTex;
uniform sampler2D _MaskTexture;
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _MaskColor = vec4(1.0, 1.0, 1.0, 1.0);

vec4 paint()
{
    vec4 color = dots(_MainTex, _LUTTex, uv) * vec4(_Color.rgb * _Color.a, _Color.a);
    vec4 pattern = texture(_MaskTexture, fract(local + vec2(0.0, -_Time * 0.4))) * vec4(_MaskColor.rgb, 1.0) * _MaskColor.a;
    return vec4(color.rgb * (1.0 - pattern.a) + pattern.rgb * color.a, color.a) * tint;
}
