/*
 * Describes the particle effects of stories as data and packs each into a bundle of its own. An
 * effect joins one piece and its inks to a function that makes a particle recipe; the short-lived
 * recipes start from Once, the others from Rising, Dripping or Weather. Pack goes through both
 * tables, lets Build make an object with one particle system per ink, then presses the pictures
 * which that used and stores them with the template. It also packs the empty marker that
 * ScriptWriter plays and moves as the tail of the speech box.
 */
using System.Numerics;
using Orvane.Content.Effects;
using Orvane.Content.Making;
using Orvane.Content.Pictures;
using Orvane.Content.Pictures.StageProps;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;

namespace Orvane.Content.Stories;

/// <summary>Particles of one piece, in one or more inks.</summary>
sealed record StoryEffect(string Name, Piece Piece, Ink[] Inks, Func<ParticleRecipe> Recipe)
{
    /// <summary>
    /// Pack stores by this path, so a name has to be unique across Named and Marks together:
    /// "notes" and "note" lie apart, but two equal names would share a bundle.
    /// </summary>
    public string Bundle => "prefab/effect/story/" + Name;

    /// <summary>It goes on until it is switched off.</summary>
    public bool IsLasting => Recipe().IsLoop;
}

/// <summary>The effects that screenplays name: bursts, what lasts around a place, weather over the whole stage, and signs of feeling.</summary>
static class StoryEffects
{
    /// <summary>An empty object, for scripts to place and follow.</summary>
    public const string MARKER = "marker",
        MARKER_BUNDLE = "prefab/effect/story/" + MARKER;

    /// <summary>
    /// Full after a tenth of the life and held until three quarters, so that pieces which appear in
    /// plain sight neither pop in nor vanish at once.
    /// </summary>
    static readonly Curve fading = Curves.Through((0, 0), (0.1f, 1), (0.75f, 1), (1, 0));

    /// <summary>
    /// Counts and rates hold for each ink, as Build gives each its own system: confetti's 16 in
    /// three inks make 48 snippets. A repeated name throws when the dictionary is built.
    /// </summary>
    public static readonly Dictionary<string, StoryEffect> Named = new StoryEffect[]
    {
        new("sparkle", Spark, [Gold], () => Burst(14, 0.46f, 3)),
        new("confetti", Snippet, [Gold, Rose, Wind], () => Burst(16, 0.28f, 6, life: 1.8f)),
        new("scraps", Snippet, [Cream], () => Burst(30, 0.3f, 5, life: 1.5f)),
        new("shards", Crystal, [Ice], () => Burst(18, 0.55f, 7)),
        new("splash", Drop, [Water], () => Burst(30, 0.42f, 7)),
        new("dust", Dust, [Cream], () => Burst(9, 0.8f, 3)),
        new("bloom", Blossom, [Rose, Gold], () => Burst(14, 0.6f, 7, life: 2)),
        new("ring", Ring, [Gold], () => Ripple()),
        new("notes", Note, [Gold, Rose], () => Rising(2, 0.65f)),
        new("steam", Dust, [Cream], () => Rising(3, 0.6f)),
        new("flames", Flame, [Fire], () => Rising(7, 0.6f)),
        new("glitter", Spark, [Gold], () => Rising(8, 0.36f)),
        new("tears", Drop, [Water], () => Dripping()),
        new("wind", Foliage, [Leaf, Gold], () => Weather(18, 0.5f, 5, direction: 10)),
        new("rain", Drop, [Water], () => Weather(110, 0.32f, 9, direction: -95, isTumbling: false)),
        new("snow", Flake, [Ice], () => Weather(22, 0.38f, 1, direction: -90)),
        new("stillsnow", Flake, [Ice], StandingSnow),
        new("sand", Snippet, [Gold], () => Weather(120, 0.2f, 6, direction: 15)),
        new("petals", Blossom, [Rose], () => Weather(12, 0.42f, 1.2f, direction: -70)),
        new("stars", Starlet, [Gold], () => Weather(12, 0.42f, 2.5f, direction: -125)),
        new("bubbles", Bubble, [Water], () => Weather(10, 0.4f, 1.2f, direction: 90, isTumbling: false)),
        new("lanterns", Lantern, [Fire], () => Weather(4, 0.4f, 0.25f, direction: 90, isTumbling: false)),
        new("pages", Page, [Cream], () => Weather(50, 0.75f, 6, direction: 55)),
    }.ToDictionary(effect => effect.Name);

    /// <summary>
    /// The key is the sign, while the bundle takes its path from the name given to Mark: "!" lies
    /// under "surprise".
    /// </summary>
    public static readonly Dictionary<string, StoryEffect> Marks = new()
    {
        ["!"] = Mark("surprise", Signs.Letters("Surprise", "!"), Crimson),
        ["?"] = Mark("question", Signs.Letters("Question", "?"), Water),
        ["..."] = Mark("silence", Signs.Dots, Cream),
        ["zzz"] = Mark("sleep", Signs.Letters("Sleep", "Zz"), Steel),
        ["anger"] = Mark("anger", Signs.Anger, Crimson),
        ["sweat"] = Mark("sweat", Drop, Water),
        ["note"] = Mark("note", Note, Gold),
        ["heart"] = Mark("heart", Heart, Rose),
    };

    /// <summary>
    /// One piece swells from a fifth of its size to 1.2 times within 8% of its 1.6 seconds, about
    /// 0.13 seconds, and settles at full size by 14%, about 0.22.
    /// </summary>
    static StoryEffect Mark(string name, Piece piece, Ink ink) => new(name, piece, [ink], () =>
        {
            var recipe = Once(1, piece == Drop ? 0.7f : 1.05f, 1.6f);
            // A drop is drawn flying to the right.
            recipe.Angle = piece == Drop ? -90 : 0;
            (recipe.Speed, recipe.Spread, recipe.SizeOverLife) = (0.12f, 0, Curves.Through((0, 0.2f), (0.08f, 1.2f), (0.14f, 1), (1, 1)));
            return recipe;
        });

    /// <summary>
    /// With no rate and a single burst at 0, the count is all that appears; the tiny duration
    /// suffices because nothing is emitted later.
    /// </summary>
    static ParticleRecipe Once(int count, Between size, Between life) =>
        new()
        {
            IsLoop = false,
            Rate = 0,
            Duration = 0.01f,
            Bursts = [new(0, count)],
            Size = size,
            Life = life,
        };

    /// <summary>
    /// Size and speed are upper marks that get scattered: sparkle's speed of 3 gives 0.9 to 3, its
    /// size of 0.46 gives 0.276 to 0.552.
    /// </summary>
    static ParticleRecipe Burst(int count, float size, float speed, float life = 1.1f)
    {
        var recipe = Once(count, (size * 0.6f, size * 1.2f), (life * 0.7f, life));
        (recipe.Speed, recipe.Spread, recipe.Drag, recipe.Gravity) = ((speed * 0.3f, speed), 360, 0.9f, new(0, -1.5f));
        (recipe.Angle, recipe.Spin) = ((0, 360), (-200, 200));
        return recipe;
    }

    /// <summary>Three rings, one after another: a sound that is seen.</summary>
    static ParticleRecipe Ripple()
    {
        // The duration has to outlast the last burst at 0.5, so Once's 0.01 is replaced. Each ring
        // lives 1.2 seconds, and the last is gone after 1.7.
        var recipe = Once(1, 3.6f, 1.2f);
        (recipe.Bursts, recipe.Duration, recipe.Speed) = ([new(0, 1), new(0.25f, 1), new(0.5f, 1)], 0.6f, 0);
        (recipe.SizeOverLife, recipe.AlphaOverLife) = (Curves.Slowing, Curves.Through((0, 0.9f), (1, 0)));
        return recipe;
    }

    static ParticleRecipe Rising(float rate, float size) =>
        new()
        {
            Rate = rate,
            Area = new(1.1f, 0.5f),
            Size = (size * 0.7f, size),
            Life = (1.1f, 1.7f),
            Speed = (0.7f, 1.3f),
            Spread = 50,
            Sway = 0.15f,
            AlphaOverLife = fading,
        };

    /// <summary>
    /// Nine drops a second that live 0.7 seconds keep about six in the air for each ink.
    /// </summary>
    static ParticleRecipe Dripping() =>
        new()
        {
            Rate = 9,
            Area = new(0.4f, 0.1f),
            Size = (0.2f, 0.3f),
            FacesFlight = true,
            Life = 0.7f,
            Speed = (1.4f, 2.2f),
            Spread = 150,
            Gravity = new(0, -7),
        };

    /// <summary>Appears all over the stage, so that it is there at once.</summary>
    static ParticleRecipe Weather(float rate, float size, float speed, float direction, bool isTumbling = true) =>
        new()
        {
            Rate = rate,
            Area = new(10, 14),
            Size = (size * 0.6f, size * 1.2f),
            Life = speed > 3 ? (1.2f, 1.8f) : (3.5f, 5),
            Speed = (speed * 0.7f, speed),
            Direction = direction,
            Spread = 12,
            FacesFlight = !isTumbling && speed > 3,
            Spin = isTumbling ? (-120, 120) : 0,
            Tumble = isTumbling ? (60, 200) : 0,
            AlphaOverLife = fading,
        };

    /// <summary>The same flakes stay where they are for as long as anybody reads.</summary>
    static ParticleRecipe StandingSnow()
    {
        // Life and duration are equally long, so the 90 flakes of the one burst remain. The
        // constant alpha replaces the fading curve, whose first tenth would take six minutes to
        // bring them in.
        const float Hour = 3600;
        var recipe = Weather(0, 0.38f, 0, direction: 0, isTumbling: false);
        (recipe.Bursts, recipe.Duration, recipe.Life, recipe.AlphaOverLife) = ([new(0, 90)], Hour, Hour, Curve.Constant(1));
        return recipe;
    }

    public static void Pack(Production production)
    {
        foreach (var effect in Named.Values.Concat(Marks.Values))
        {
            // A new set for each effect, so that its bundle gets only its own pictures. Build has
            // to run before Used is read, since it asks the set for the sprites.
            var cutouts = new CutoutSet();
            var root = Build(effect, cutouts);
            var files = cutouts.Used.ToDictionary(used => used, used => SheetPress.Press(used.Piece.In(used.Ink), production.Workshop));
            production.Bundles[effect.Bundle].Add(writer => writer.AddTemplate(effect.Name, root, cutouts.AddTo(writer, files)));
        }
        // The marker has no sprites, hence the empty dictionary of files.
        production.Bundles[MARKER_BUNDLE].Add(writer => writer.AddTemplate(MARKER, new GameObject(MARKER), new Dictionary<object, int>()));
    }

    static GameObject Build(StoryEffect effect, CutoutSet cutouts)
    {
        var root = new GameObject(effect.Name);
        foreach (var ink in effect.Inks)
        {
            var particles = new GameObject(ink.Name).SetParent(root, false).Add<ParticleSystem>();
            // Between the camera and the nearest performer.
            particles.Transform.LocalPosition = new Vector3(0, 0, 0.05f);
            // Made anew for each ink, because the name and sprites are written into it; a shared
            // recipe would leave all systems with the last ink.
            var recipe = particles.Recipe = effect.Recipe();
            (recipe.Name, recipe.Sprites) = (ink.Name, cutouts.Of(effect.Piece, ink));
            // Only a piece of several pages has anything to flip through.
            recipe.FlipBookRounds = effect.Piece.Pages > 1 ? 1 : 0;
        }
        return root;
    }
}
