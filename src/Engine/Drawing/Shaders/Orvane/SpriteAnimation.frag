// One part of a sprite animation; its material is also used additively.
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _EmissiveColor = vec4(0.0, 0.0, 0.0, 0.0);
uniform float _GrayOut = 0.0;
uniform float _Dead = 0.0;
uniform float _FadeRadius = 0.0;
uniform float _FadeScale = 1.0;

vec4 paint()
{
    vec4 color = texture(_MainTex, uv);
    if (_GrayOut > 0.5) color.rgb = stone(color);
    color *= tint * vec4(_Color.rgb * _Color.a, _Color.a);
    color.rgb += _EmissiveColor.rgb * color.a;
    // Parts burn as one picture, so the holes count over the sheet they share.
    if (_Dead > 0.5) color *= burnt(uv * _FadeScale, _FadeRadius);
    return color;
}
