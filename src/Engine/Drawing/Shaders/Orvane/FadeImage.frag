// An image or text that shows as much as a texture over the whole screen is opaque there. Source factor: 1 one, 5 source alpha.
uniform sampler2D _FadeTex;
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _BlendOpSrc = 5.0;

vec4 paint()
{
    vec4 color = texture(_MainTex, uv) * tint * vec4(_Color.rgb * _Color.a, _Color.a);
    float shown = texture(_FadeTex, onScreen()).a;
    return vec4(color.rgb * (_BlendOpSrc > 1.5 ? shown : 1.0), color.a * shown);
}
