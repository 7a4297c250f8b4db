// Stands before every fragment shader.
in vec2 uv;             // place in the texture
in vec4 tint;           // colour of the sprite, premultiplied
in vec2 local;          // place in the shape, (0, 0) to (1, 1)
out vec4 pixel;

uniform sampler2D _MainTex;
uniform vec4 _MainTex_TexelSize;    // one texel's width and height, then the size in texels
uniform float _Time;                // seconds of the game
uniform vec2 _Screen;               // the screen's size in its own pixels
uniform sampler2D engineMask;
uniform float engineMasked;

vec4 paint();

void main()
{
    pixel = paint();
    if (engineMasked > 0.0) pixel *= texelFetch(engineMask, ivec2(gl_FragCoord.xy), 0).a;
}

vec3 straight(vec4 color) { return color.a > 0.0 ? color.rgb / color.a : vec3(0.0); }
float brightness(vec3 color) { return dot(color, vec3(0.299, 0.587, 0.114)); }
float random(vec2 seed) { return fract(sin(dot(seed, vec2(12.9898, 78.233))) * 43758.5453); }
