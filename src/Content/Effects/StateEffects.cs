/*
 * Builds the particle effects that show a figure's state, each an object with a single particle
 * system. Rising, Falling, Around and Above each describe one kind of motion in a ParticleRecipe
 * and pass it to Make, which adds what all share and returns a function instead of an object. The
 * table can therefore be set up before there are sprites; the object is built when a caller passes
 * them in. Aura takes the same path, but calls its function at once.
 */
using System.Numerics;

namespace Orvane.Content.Effects;

/// <summary>What is seen around a figure that something ails or helps. Lengths are in a dot figure's own units: it is half a unit high.</summary>
static class StateEffects
{
    /// <summary>
    /// Height of the effects that belong to the head: Above places its particles there, and
    /// Darkness and Sleep pass it to Rising as part of their place.
    /// </summary>
    const float HEAD = ActorAttachment.HEAD;

    /// <summary>By the names that rows and the game use.</summary>
    public static readonly Dictionary<string, Func<IReadOnlyDictionary<string, Sprite>, GameObject>> All = new()
    {
        ["Poison"] = Rising("bubble", 7, "#A24FE0 #7A35C4 #C98BF0", size: (0.08f, 0.15f)),
        ["Darkness"] = Rising("eye", 1.4f, "#E9DEFF #D3C2FF", size: (0.2f, 0.26f), speed: 0.08f, life: 1.5f, at: new(0, HEAD)),
        ["Paralysis"] = Around("bolt", 9, "#FFE066 #FFF6C4", size: (0.1f, 0.2f), speed: 0.1f, life: 0.3f, area: new(0.22f, 0.34f)),
        ["Sleep"] = Rising("letter", 1.6f, "#6FA4E8 #9CC3F2", size: (0.1f, 0.16f), speed: 0.13f, life: 1.5f, at: new(0.1f, HEAD)),
        ["Confusion"] = Above("swirl", 3, "#F2A6C6 #FFE08A", size: (0.14f, 0.2f)),
        ["Fascination"] = Rising("heart", 4, "#FF7BA9 #FF4F86 #FFC4D8", size: (0.08f, 0.16f)),
        ["Berserker"] = Rising("flame", 16, "#F25A2C #FFB347 #C42A2A", size: (0.1f, 0.22f), speed: 0.36f, life: 0.6f),
        ["StunStars"] = Above("star", 5, "#FFD84A #FFF3B8", size: (0.1f, 0.16f)),
        ["Stone"] = Falling("snippet", 12, "#B5A88F #8F8470 #D8CDB6"),
        ["Faint"] = Around("glow", 14, "#FFFFFF #E8E0F2", size: (0.08f, 0.16f), speed: 0.25f),
        ["StatusDown"] = Falling("arrow", 8, "#7F97D0 #5A74B8", angle: 180),
        ["StatusUp"] = Rising("arrow", 8, "#FF9F45 #FFD27A", size: (0.1f, 0.16f), speed: 0.36f, life: 0.8f),
        ["Stance"] = Around("star", 12, "#9AD1D4 #E6FBFB", size: (0.06f, 0.12f), speed: 0.1f),
        ["HealLight"] = Rising("star", 14, "#9BE28A #E9FFD8 #FFF4C2", size: (0.06f, 0.14f), speed: 0.3f),
        ["Breath"] = Rising("drop", 9, "#7FD1FF #D6F2FF", size: (0.06f, 0.12f), speed: 0.28f),
    };

    /// <summary>The light that surrounds who is chosen or bursts with power.</summary>
    public static GameObject Aura(IReadOnlyDictionary<string, Sprite> sprites) =>
        Rising("glow", 20, "#FFD27A #FF9F45", size: (0.05f, 0.12f), speed: 0.4f, life: 0.7f)(sprites);

    /// <summary>
    /// A place of zero counts as none given: the particles then start all over the body, in an area
    /// of 0.34 by 0.36, while any other place makes a narrow source of 0.04. Speed and life are
    /// upper limits, with the lower ones at 70 percent: by default 0.14 to 0.2 units a second for
    /// 0.7 to 1 second, so a particle climbs at most about 0.2 units, less than half a figure.
    /// </summary>
    static Func<IReadOnlyDictionary<string, Sprite>, GameObject> Rising(
        string piece,
        float rate,
        string colors,
        Between size,
        float speed = 0.2f,
        float life = 1,
        Vector2 at = default
    ) =>
        Make(
            piece,
            colors,
            at,
            new ParticleRecipe
            {
                Rate = rate,
                Area = at == default ? new(0.34f, 0.36f) : new(0.04f),
                Size = size,
                Speed = (speed * 0.7f, speed),
                Life = (life * 0.7f, life),
                Direction = 90,
                Spread = 12,
                Sway = 0.02f,
            }
        );

    /// <summary>
    /// Starts a little above the middle, so that the pieces sink past the body. The angle turns
    /// only the picture and not the fall: StatusDown uses it to point down the same arrow that
    /// StatusUp shows unturned.
    /// </summary>
    static Func<IReadOnlyDictionary<string, Sprite>, GameObject> Falling(string piece, float rate, string colors, float angle = 0) =>
        Make(
            piece,
            colors,
            new(0, 0.08f),
            new ParticleRecipe
            {
                Rate = rate,
                Area = new(0.34f, 0.2f),
                Size = (0.08f, 0.14f),
                Speed = (0.2f, 0.32f),
                Life = (0.6f, 0.9f),
                Direction = -90,
                Spread = 8,
                Angle = angle,
            }
        );

    /// <summary>
    /// Needs no direction, because a spread of 360 sends particles every way. Life runs from 60
    /// percent of the given value up to all of it. Paralysis shows the effect of a short one: at
    /// speed 0.1 for at most 0.3 seconds a bolt moves no more than 0.03 units, so it flashes nearly
    /// in place.
    /// </summary>
    static Func<IReadOnlyDictionary<string, Sprite>, GameObject> Around(
        string piece,
        float rate,
        string colors,
        Between size,
        float speed,
        float life = 0.8f,
        Vector2? area = null
    ) =>
        Make(
            piece,
            colors,
            default,
            new ParticleRecipe
            {
                Rate = rate,
                Area = area ?? new(0.36f, 0.44f),
                IsRound = true,
                Size = size,
                Speed = speed,
                Life = (life * 0.6f, life),
                Spread = 360,
                Angle = (-20, 20),
            }
        );

    /// <summary>Turns over the head.</summary>
    static Func<IReadOnlyDictionary<string, Sprite>, GameObject> Above(string piece, float rate, string colors, Between size) =>
        Make(
            piece,
            colors,
            new(0, HEAD),
            new ParticleRecipe
            {
                Rate = rate,
                Area = new(0.26f, 0.03f),
                Size = size,
                Speed = 0.03f,
                Life = (0.8f, 1.1f),
                Spin = (120, 200),
                Sway = 0.08f,
            }
        );

    /// <summary>
    /// The recipe is made once, when the outer call runs, and the returned function fills in and
    /// hands over that same object each time. A value that should differ between two objects of one
    /// table entry must not be stored in it.
    /// </summary>
    static Func<IReadOnlyDictionary<string, Sprite>, GameObject> Make(string piece, string colors, Vector2 place, ParticleRecipe recipe) =>
        sprites =>
        {
            // The offset goes on the child, so the root's own place stays free for whoever
            // attaches it to a figure.
            var root = new GameObject();
            var particles = new GameObject(piece).SetParent(root, false).Add<ParticleSystem>();
            // In front of the figure, whichever way it stands.
            particles.Transform.LocalPosition = new Vector3(place, -0.01f);
            (recipe.Name, recipe.Duration) = (piece, 1.6f);
            // The effects of several ailments take turns, and each starts over: its sign must be there at once.
            recipe.Bursts = [new(0, 1)];
            // The piece must be a key of the sprites passed in, or the lookup fails here, when the
            // effect is built.
            recipe.Sprites = [sprites[piece]];
            // Colours are separated by single spaces and read only when an effect is built. A
            // misspelt one thus stops that effect with its text in the message, and not the
            // setting up of the whole table.
            recipe.Colors =
            [
                .. colors
                    .Split(' ')
                    .Select(static color =>
                        Color.TryParse(color, out var parsed) ? parsed : throw new FormatException($"\"{color}\" is no colour.")
                    ),
            ];
            particles.Recipe = recipe;
            return root;
        };
}
