// A dot figure through its palette: flashes, stone and death.
uniform sampler2D _LUTTex;
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _EmissiveColor = vec4(0.0, 0.0, 0.0, 0.0);
uniform float _GrayOut = 0.0;
uniform float _Dead = 0.0;
uniform float _FadeRadius = 0.0;
uniform float _TextureBaseSize = 1.0;

vec4 paint()
{
    vec4 color = dots(_MainTex, _LUTTex, uv);
    if (_GrayOut > 0.5) color.rgb = stone(color);
    color *= tint * vec4(_Color.rgb * _Color.a, _Color.a);
    color.rgb += _EmissiveColor.rgb * color.a;
    if (_Dead > 0.5) color *= burnt(local * _TextureBaseSize, _FadeRadius);
    return color;
}
