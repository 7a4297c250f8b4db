// Stands before every fragment shader.
in vec2 uv;             // place in the texture
in vec4 tint;           // colour of the sprite, premultiplied
in vec2 local;          // place in the shape, (0, 0) to (1, 1)
out vec4 pixel;

uniform sampler2D _MainTex;
uniform vec4 _MainTex_TexelSize;    // one texel's width and height, then the size in texels
uniform float _Time;                // seconds of the game
uniform vec2 _Screen;               // the screen's size in its own pixels
uniform vec4 engineArea;            // the part of the target that is drawn in, in real pixels
#ifdef MASKED
uniform sampler2D engineMask;
#endif

vec4 paint();

void main()
{
    pixel = paint();
#ifdef MASKED
    pixel *= texelFetch(engineMask, ivec2(gl_FragCoord.xy), 0).a;
#endif
}

vec3 straight(vec4 color) { return color.a > 0.0 ? color.rgb / color.a : vec3(0.0); }
float brightness(vec3 color) { return dot(color, vec3(0.299, 0.587, 0.114)); }

// Pale even in its outlines: a figure that is merely out of reach is darkened.
vec3 stone(vec4 color) { return (0.32 * color.a + 0.64 * brightness(color.rgb)) * vec3(1.0, 0.96, 0.9); }
float random(vec2 seed) { return fract(sin(dot(seed, vec2(12.9898, 78.233))) * 43758.5453); }

// Place on the screen, (0, 0) lower left.
vec2 onScreen() { return (gl_FragCoord.xy - engineArea.xy) / engineArea.zw; }

// A picture softened over a radius in shares of its size.
vec4 soften(sampler2D picture, vec2 at, vec2 radius)
{
    vec4 sum = texture(picture, at);
    float weights = 1.0;
    for (int i = 0; i < 20; i++)
    {
        // A sunflower's seeds: even over the disc, without rows that show.
        float far = sqrt((float(i) + 0.5) / 20.0), angle = float(i) * 2.399963;
        float weight = exp(-2.0 * far * far);
        sum += texture(picture, at + radius * far * vec2(cos(angle), sin(angle))) * weight;
        weights += weight;
    }
    return sum / weights;
}

// One palette entry, premultiplied. The red channel is the entry's number; entries run along the rows, the upper first.
vec4 entry(sampler2D indices, sampler2D colors, ivec2 texel)
{
    vec4 index = texelFetch(indices, clamp(texel, ivec2(0), textureSize(indices, 0) - 1), 0);
    ivec2 size = textureSize(colors, 0);
    int number = int(index.r * 255.0 + 0.5);
    vec4 color = texelFetch(colors, ivec2(number % size.x, max(0, size.y - 1 - number / size.x)), 0);
    return vec4(color.rgb * color.a, color.a) * index.a;
}

// A dot picture through its palette. Dots keep hard, even edges at every scale. Without a palette it is a plain picture.
vec4 dots(sampler2D indices, sampler2D colors, vec2 at)
{
    if (textureSize(colors, 0) == ivec2(1)) return texture(indices, at);
    vec2 place = at * vec2(textureSize(indices, 0)) - 0.5, whole = floor(place);
    vec2 edge = clamp((fract(place) - 0.5) / max(fwidth(place), 0.001) + 0.5, 0.0, 1.0);
    ivec2 texel = ivec2(whole);
    vec4 low = mix(entry(indices, colors, texel), entry(indices, colors, texel + ivec2(1, 0)), edge.x);
    vec4 high = mix(entry(indices, colors, texel + ivec2(0, 1)), entry(indices, colors, texel + ivec2(1, 1)), edge.x);
    return mix(low, high, edge.y);
}

// What dies burns away from many points at once: holes of a radius, ten to a side.
float burnt(vec2 at, float radius)
{
    vec2 cell = at * 10.0;
    vec2 shift = vec2(random(floor(cell)), random(floor(cell) + 7.0)) * 0.3 - 0.15;
    return smoothstep(radius * 10.0 - 0.08, radius * 10.0 + 0.08, length(fract(cell) - 0.5 - shift * step(radius, 0.06)));
}
