// Turns the picture around a centre: by the angle in degrees there, by nothing at the ellipse's edge.
// Places and sizes in pixels; the offsets lengthen the radius along x and y.
uniform float _SwirlAngle = 0.0;
uniform vec4 _SwirlSize = vec4(720.0, 1280.0, 0.0, 0.0);
uniform vec4 _SwirlCenter = vec4(360.0, 640.0, 0.0, 0.0);
uniform float _SwirlRadius = 0.0;
uniform float _SwirlOffsetX = 0.0;
uniform float _SwirlOffsetY = 0.0;

vec4 paint()
{
    vec2 reach = vec2(_SwirlRadius) + vec2(_SwirlOffsetX, _SwirlOffsetY);
    if (min(reach.x, reach.y) <= 0.0) return texture(_MainTex, uv);
    vec2 place = (uv * _SwirlSize.xy - _SwirlCenter.xy) / reach;
    float rest = max(0.0, 1.0 - length(place));
    float angle = radians(_SwirlAngle) * rest * rest;
    place = mat2(cos(angle), sin(angle), -sin(angle), cos(angle)) * place;
    return texture(_MainTex, (place * reach + _SwirlCenter.xy) / _SwirlSize.xy);
}
