using System.Numerics;

namespace Orvane.Content.Effects;

/// <summary>
/// Layers of particles, written for an attacker on the right. Lengths are in units of the battlefield, where a person is 1.4
/// high; angles run counter-clockwise from the right. Layers are joined with +, and what is changed applies to all of them:
/// <code>One(Arc, Steel, 3).Turned(20) + Scatter(Blossom, Rose, 12, 0.3f).After(0.1f)</code>
/// </summary>
sealed class Fx
{
    /// <summary>In front of every figure, wherever it stands.</summary>
    const float FRONT = -30;

    static readonly Curve pop = Curves.Through((0, 0.35f), (0.16f, 1.06f), (0.3f, 1), (1, 1.04f)),
        shrink = Curves.Through((0, 0.6f), (0.15f, 1), (0.6f, 0.9f), (1, 0.3f)),
        fadeLate = Curves.Through((0, 1), (0.78f, 1), (1, 0));

    readonly List<(Piece Piece, Ink Ink, FxLayer Layer)> layers;

    /// <summary>How much faster than written it plays.</summary>
    float pace = 1;

    Fx(List<(Piece, Ink, FxLayer)> layers) => this.layers = layers;

    /// <summary>Seconds until the last particle is gone.</summary>
    public float Seconds =>
        layers.Max(one => one.Layer.Start + (one.Layer.Recipe!.Rate > 0 ? one.Layer.Recipe.Duration : 0) + one.Layer.Recipe.Life.Most)
        / pace;

    public float FrameRate => ParticleFx.OWN_FRAME_RATE * pace;

    public static Fx operator +(Fx first, Fx second) => new([.. first.layers, .. second.layers]);

    /// <summary>Layers made by number, from 0 on.</summary>
    public static Fx Many(int count, Func<int, Fx> make) => Enumerable.Range(0, count).Select(make).Aggregate((all, next) => all + next);

    /// <summary>One shape that pops up, stands and fades.</summary>
    public static Fx One(Piece piece, Ink ink, float size, float life = 0.4f) =>
        Layer(
            piece,
            ink,
            new()
            {
                Bursts = [new(0, 1)],
                Size = size,
                Life = life,
                Speed = 0,
                Spread = 0,
                SizeOverLife = pop,
            }
        );

    /// <summary>Bits that burst from the middle, slow down and sink.</summary>
    public static Fx Scatter(Piece piece, Ink ink, int count, float size, float speed = 7, float life = 0.55f) =>
        Layer(
            piece,
            ink,
            new()
            {
                Bursts = [new(0, count)],
                Size = (size * 0.8f, size * 1.5f),
                Life = (life * 0.65f, life),
                Speed = (speed * 0.35f, speed),
                Spread = 360,
                Drag = 0.97f,
                Gravity = new(0, -4),
                Angle = (0, 360),
                Spin = (-300, 300),
                SizeOverLife = shrink,
            }
        );

    /// <summary>Shapes evenly on a circle that fly outwards, or inwards to the middle with a negative speed, pointing their way.</summary>
    public static Fx Wreath(Piece piece, Ink ink, int count, float size, float radius, float speed, float life = 0.5f) =>
        Layer(
            piece,
            ink,
            new()
            {
                Bursts = [new(0, count)],
                IsRing = true,
                Area = new(radius * 2),
                Size = size,
                Life = life,
                Speed = speed,
                FacesFlight = true,
                SizeOverLife = pop,
            }
        );

    /// <summary>Shapes that keep appearing in an area; they rise unless they are sent another way.</summary>
    public static Fx Stream(Piece piece, Ink ink, int count, float size, float seconds, float width, float height, float life = 0.6f) =>
        Layer(
            piece,
            ink,
            new()
            {
                Rate = count / seconds,
                Duration = seconds,
                Area = new(width, height),
                Size = (size * 0.8f, size * 1.35f),
                Life = (life * 0.75f, life),
                Speed = (1.2f, 2.4f),
                Spread = 10,
                SizeOverLife = shrink,
            }
        );

    /// <summary>What a moving effect leaves behind in the world.</summary>
    public static Fx Trail(Piece piece, Ink ink, int count, float size, float seconds) =>
        Stream(piece, ink, count, size, seconds, 0.3f, 0.3f, 0.34f).Tumbling().Moving(90, 0.4f).Each(layer => layer.StaysInWorld = true);

    static Fx Layer(Piece piece, Ink ink, ParticleRecipe recipe)
    {
        bool isBurst = recipe.Bursts.Length > 0;
        (recipe.Name, recipe.IsLoop, recipe.AlphaOverLife) = (piece.Name, false, fadeLate);
        (recipe.Rate, recipe.Duration) = isBurst ? (0, 0.01f) : (recipe.Rate, recipe.Duration);
        recipe.FlipBookRounds = piece.Pages > 1 ? 1 : 0;
        return new([(piece, ink, new FxLayer { Recipe = recipe, Depth = FRONT })]);
    }

    public Fx After(float seconds) => Each(layer => layer.Start += seconds);

    /// <summary>Faster as a whole, and gone after so many seconds at most.</summary>
    public Fx Hurried(float pace, float longest)
    {
        this.pace = MathF.Max(pace, Seconds / longest);
        return this;
    }

    public Fx At(float x, float y) => Each(layer => layer.Place += new Vector2(x, y));

    public Fx Turned(float degrees) => With(recipe => recipe.Angle = (recipe.Angle.Least + degrees, recipe.Angle.Most + degrees));

    /// <summary>Just behind the figure that it stands at; more for what is further back.</summary>
    public Fx Behind(float depth = 0.2f) => Each(layer => layer.Depth = depth);

    /// <summary>Lies on the ground.</summary>
    public Fx Flat() => Stretched(1, 0.36f).With(recipe => recipe.Area *= new Vector2(1, 0.36f));

    /// <summary>A negative width mirrors.</summary>
    public Fx Stretched(float width, float height) =>
        With(recipe => (recipe.WidthOverLife, recipe.HeightOverLife) = (Curve.Constant(width), Curve.Constant(height)));

    /// <summary>Stands on its lower end and shoots up from there.</summary>
    public Fx Rooted() =>
        With(recipe => (recipe.Pivot, recipe.SizeOverLife, recipe.HeightOverLife) = (new(0.5f, 0.06f), Curve.Constant(1), Curves.Sprout));

    /// <summary>Opens from a slit and closes again.</summary>
    public Fx Blinking() => With(recipe => (recipe.SizeOverLife, recipe.HeightOverLife) = (Curve.Constant(1), Curves.OpenAndShut));

    /// <summary>Opens sideways and closes again.</summary>
    public Fx Unfolding() => With(recipe => (recipe.SizeOverLife, recipe.WidthOverLife) = (Curve.Constant(1), Curves.OpenAndShut));

    /// <summary>From a share of its size to another, fast at first.</summary>
    public Fx Growing(float from, float to = 1) =>
        With(recipe => recipe.SizeOverLife = new(new CurveKey(0, from, 0, (to - from) * 2.6f), new CurveKey(1, to)));

    public Fx Spinning(float degreesASecond) => With(recipe => recipe.Spin = degreesASecond);

    /// <summary>Turns over and sways, as falling paper does.</summary>
    public Fx Tumbling() =>
        With(recipe => (recipe.Angle, recipe.Spin, recipe.Tumble, recipe.Sway) = ((0, 360), (-200, 200), (200, 500), 0.8f));

    public Fx Moving(float direction, float speed, float spread = 0) =>
        With(recipe => (recipe.Direction, recipe.Spread, recipe.Speed) = (direction, spread, spread > 0 ? (speed * 0.55f, speed) : speed));

    /// <summary>Comes from this far away and reaches its place at the end of its life.</summary>
    public Fx From(float x, float y) =>
        At(x, y)
            .With(recipe =>
            {
                (recipe.Direction, recipe.Spread, recipe.Life) = (float.RadiansToDegrees(MathF.Atan2(-y, -x)), 0, recipe.Life.Most);
                (recipe.Speed, recipe.AlphaOverLife) = (new Vector2(x, y).Length() / recipe.Life.Most, Curves.Through((0, 0), (0.12f, 1)));
                recipe.SizeOverLife = Curve.Constant(1);
            });

    /// <summary>Points the way that it flies.</summary>
    public Fx Pointing() => With(recipe => (recipe.FacesFlight, recipe.Angle, recipe.Spin) = (true, 0, 0));

    public Fx Upright() => With(recipe => (recipe.FacesFlight, recipe.Angle, recipe.Spin) = (false, 0, 0));

    public Fx Falling(float gravity) => With(recipe => (recipe.Gravity, recipe.Drag) = (new(0, -gravity), 0.3f));

    /// <summary>Goes through its flip-book so many times.</summary>
    public Fx Flickering(int rounds) => With(recipe => recipe.FlipBookRounds = rounds);

    /// <summary>Darkens towards its end, as embers do.</summary>
    public Fx Charring() =>
        With(recipe => recipe.ColorOverLife = [Color.White, Color.White, new(0.9f, 0.5f, 0.45f), new(0.35f, 0.18f, 0.3f)]);

    /// <summary>Fades in and out at one size.</summary>
    public Fx Softly() =>
        With(recipe =>
            (recipe.SizeOverLife, recipe.AlphaOverLife) = (Curve.Constant(1), Curves.Through((0, 0), (0.12f, 1), (0.86f, 1), (1, 0)))
        );

    /// <summary>The head of a projectile: whole from start to end, pointing the way that its effect moves.</summary>
    public Fx Flying() =>
        With(recipe => recipe.SizeOverLife = recipe.AlphaOverLife = Curve.Constant(1)).Each(layer => layer.FacesMotion = true);

    Fx With(Action<ParticleRecipe> change) => Each(layer => change(layer.Recipe!));

    Fx Each(Action<FxLayer> change)
    {
        foreach (var (_, _, layer) in layers)
            change(layer);
        return this;
    }

    public FxProject ToProject(CutoutSet cutouts)
    {
        foreach (var (piece, ink, layer) in layers)
            layer.Recipe!.Sprites = cutouts.Of(piece, ink);
        return new FxProject { Layers = [.. layers.Select(one => one.Layer)], Duration = Seconds * pace };
    }
}

/// <summary>The curves that effects share.</summary>
static class Curves
{
    public static readonly Curve Smooth = new(new CurveKey(0, 0), new CurveKey(1, 1)),
        Hastening = new(new CurveKey(0, 0), new CurveKey(1, 1, 2.6f)),
        Slowing = new(new CurveKey(0, 0, 0, 2.6f), new CurveKey(1, 1)),
        Sprout = Through((0, 0.1f), (0.14f, 1.1f), (0.26f, 1), (1, 1)),
        OpenAndShut = Through((0, 0.05f), (0.2f, 1), (0.82f, 1), (1, 0.05f));

    /// <summary>Straight lines from point to point.</summary>
    public static Curve Through(params (float Time, float Value)[] points)
    {
        float Slope(int from) =>
            from < 0 || from + 1 >= points.Length
                ? 0
                : (points[from + 1].Value - points[from].Value) / (points[from + 1].Time - points[from].Time);
        return new([.. points.Select((point, i) => new CurveKey(point.Time, point.Value, Slope(i - 1), Slope(i)))]);
    }
}
