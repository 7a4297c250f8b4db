/*
 * Keeps the particles of one recipe from birth to death and writes them as quads. Begin starts the
 * clock; each Step first moves the living and drops the dead, then sends new ones while emitting;
 * Draw reads what is left. The living fill the first Count places of the array without gaps. If
 * Step gets a matrix, particles are born in world space, otherwise they stay local to the source,
 * and the matrix given to Draw must suit that choice.
 */
using System.Numerics;

namespace Engine;

/// <summary>The particles of one recipe: their lives and their picture. Systems and effects hold them.</summary>
sealed class Emitter(ParticleRecipe recipe)
{
    /// <summary>
    /// Angles are in degrees. Angle rotates the picture in its plane; Turn tips it over, which Put
    /// shows as a change of height.
    /// </summary>
    struct Particle
    {
        public Vector2 Place,
            Velocity;
        public float Age,
            Life,
            Size,
            Angle,
            Spin,
            Turn,
            Tumble,
            Sway,
            Phase;
        public Color Color;
        public int Sprite;
    }

    // Chance of its own: what flutters must not change what the game draws.
    static readonly Random chance = new(3);

    Particle[] particles = [];
    /// <summary>
    /// The time within the current round, and the fraction of a particle that the rate has earned
    /// but not yet sent.
    /// </summary>
    float time,
        owed;

    /// <summary>Sends out particles.</summary>
    public bool IsEmitting { get; private set; }
    public int Count { get; private set; }
    public ParticleRecipe Recipe => recipe;

    /// <summary>
    /// Particles still alive from an earlier run stay and count towards recipe.Most.
    /// </summary>
    public void Begin() => (time, owed, IsEmitting) = (0, 0, true);

    /// <summary>
    /// Unless cleared, the living play out their lives, since Step goes on moving them.
    /// </summary>
    public void Stop(bool clears)
    {
        IsEmitting = false;
        if (clears)
            Count = 0;
    }

    /// <summary>At once, beside what the recipe sends.</summary>
    /// <param name="from">The source's place in the world, for particles that stay there while it moves on.</param>
    /// <param name="moved">The way that the source has just come; they are spread along it, so that a trail has no gaps.</param>
    void Emit(int count, Matrix4x4? from, Vector2 moved = default)
    {
        // Cut to the room that is left; Add relies on this for a free place.
        count = Math.Min(count, recipe.Most - Count);
        float turn = count > 0 && recipe.IsRing ? chance.NextSingle() * 360 : 0;
        for (int i = 0; i < count; i++)
        {
            Add(from, turn + 360f * i / count);
            // Four particles over a way of 8 are set back by 0, 2, 4 and 6.
            particles[Count - 1].Place -= moved * i / count;
        }
    }

    public void Step(float delta, Matrix4x4? from, Vector2 moved = default)
    {
        // Moving comes first, so that new particles are drawn once at their birthplace, with age
        // 0.
        Move(delta);
        if (IsEmitting)
            Send(delta, from, moved);
    }

    void Send(float delta, Matrix4x4? from, Vector2 moved)
    {
        float before = time;
        time += delta;
        // At a rate of 10 and steps of 0.016, each step adds 0.16: the seventh reaches 1.12, sends
        // one and keeps 0.12.
        owed += recipe.Rate * delta;
        int due = (int)owed;
        owed -= due;
        // A burst is due if its time lies from before up to, but not including, time. In a loop of
        // 1 second, a step from 0.95 to 1.05 also sends the next round's burst at 0; the following
        // step starts at 0.05 and doesn't repeat it.
        foreach (var burst in recipe.Bursts)
            if (burst.Time < time && (burst.Time >= before || burst.Time + recipe.Duration < time && recipe.IsLoop))
                due += burst.Count;
        Emit(due, from, moved);
        if (time < recipe.Duration)
            return;
        time -= recipe.Duration;
        IsEmitting = recipe.IsLoop;
    }

    void Add(Matrix4x4? from, float onRing)
    {
        // Doubles from 32 up to recipe.Most, so a small effect never holds the full array.
        if (Count == particles.Length)
            Array.Resize(ref particles, Math.Min(recipe.Most, Math.Max(32, Count * 2)));
        var place = new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f);
        // The root spreads them evenly over the disc; without it half would crowd into the inner
        // quarter of its area.
        if (recipe.IsRound)
            place = Aim(chance.NextSingle() * 360) * MathF.Sqrt(chance.NextSingle()) / 2;
        // A round source that spreads fully sends each particle away from its centre, not in a
        // random direction.
        float direction =
            recipe.IsRound && recipe.Spread >= 360 && recipe.Area != default
                ? MathF.Atan2(place.Y, place.X) * 180 / MathF.PI
                : recipe.Direction + (chance.NextSingle() - 0.5f) * recipe.Spread;
        var velocity = Aim(direction) * recipe.Speed.Pick(chance);
        if (recipe.IsRing)
        {
            place = Aim(onRing) / 2;
            // Keeps the shape of an oval ring as it grows: with an area of 200 by 100, the top
            // moves at half the speed of the side.
            var outwards = recipe.Area.X > 0 ? Aim(onRing) * recipe.Area / recipe.Area.X : Aim(onRing);
            velocity = outwards * recipe.Speed.Pick(chance);
        }
        // Until here the place lies in a box of size 1 around the centre.
        place *= recipe.Area;
        float size = recipe.Size.Pick(chance);
        if (from is { } world)
        {
            place = Vector2.Transform(place, world);
            // TransformNormal leaves out the translation, which must not add to a speed.
            velocity = Vector2.TransformNormal(velocity, world);
            size *= new Vector3(world.M11, world.M12, world.M13).Length();
        }
        // Life stays above 0 because Move and Put divide by it. Colors needs at least one entry;
        // Sprites may be empty, as Draw then returns early.
        particles[Count++] = new Particle
        {
            Place = place,
            Velocity = velocity,
            Size = size,
            Life = MathF.Max(0.01f, recipe.Life.Pick(chance)),
            Angle = recipe.Angle.Pick(chance),
            Spin = recipe.Spin.Pick(chance),
            Turn = recipe.Tumble.Most > 0 ? chance.NextSingle() * 360 : 0,
            Tumble = recipe.Tumble.Pick(chance),
            Sway = recipe.Sway.Pick(chance),
            Phase = chance.NextSingle() * MathF.Tau,
            Color = recipe.Colors[chance.Next(recipe.Colors.Length)],
            Sprite = recipe.FlipBookRounds > 0 ? 0 : chance.Next(Math.Max(1, recipe.Sprites.Length)),
        };
    }

    static Vector2 Aim(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(cos, sin);
    }

    void Move(float delta)
    {
        // Drag is the share of speed lost in a second, whatever the frame rate: with 0.5, two
        // steps of half a second keep 0.707 each, together 0.5.
        float kept = MathF.Pow(1 - Math.Clamp(recipe.Drag, 0, 0.999f), delta);
        // Closes the gaps in place and keeps the order; living never passes i, so nothing unread
        // is overwritten.
        int living = 0;
        for (int i = 0; i < Count; i++)
        {
            var one = particles[i];
            one.Age += delta;
            if (one.Age >= one.Life)
                continue;
            one.Velocity = (one.Velocity + recipe.Gravity * delta) * kept;
            // Sway shifts the place only; the velocity, and so the direction of flight, doesn't
            // feel it.
            one.Place += one.Velocity * delta + new Vector2(MathF.Cos(one.Phase + one.Age * 3) * one.Sway * delta, 0);
            one.Angle += one.Spin * delta;
            one.Turn += one.Tumble * delta;
            // With 4 sprites and 2 rounds, half a life gives 4 % 4 = 0, the start of the second
            // round.
            if (recipe.FlipBookRounds > 0 && recipe.Sprites.Length > 0)
                one.Sprite = (int)(one.Age / one.Life * recipe.FlipBookRounds * recipe.Sprites.Length) % recipe.Sprites.Length;
            particles[living++] = one;
        }
        Count = living;
    }

    public void Draw(Batch batch, in Matrix4x4 world, Color tint, Material? material)
    {
        if (recipe.Sprites.Length == 0)
            return;
        // Takes neighbours with the same texture together, at most 4096 at a time, without
        // reordering them.
        for (int first = 0; first < Count; )
        {
            var texture = recipe.Sprites[particles[first].Sprite].Texture;
            int end = first + 1;
            while (end < Count && end - first < 4096 && recipe.Sprites[particles[end].Sprite].Texture == texture)
                end++;
            batch.Shape(texture, material, (end - first) * 4, (end - first) * 6, out var vertices, out var indices, out int start);
            for (int i = 0; first < end; first++, i++)
            {
                Put(vertices.Slice(i * 4, 4), particles[first], tint, world);
                Batch.QuadIndices(indices[(i * 6)..], start + i * 4);
            }
        }
    }

    Color ColorAt(float life)
    {
        var colors = recipe.ColorOverLife;
        if (colors.Length == 0)
            return Color.White;
        // With 3 colours, a life of 0.75 gives 1.5: halfway between the second and the third.
        float place = life * (colors.Length - 1);
        int before = (int)place;
        return Color.Lerp(colors[before], colors[Math.Min(before + 1, colors.Length - 1)], place - before);
    }

    void Put(Span<Vertex> vertices, in Particle one, Color tint, in Matrix4x4 world)
    {
        float life = one.Age / one.Life,
            size = one.Size * recipe.SizeOverLife.At(life);
        var sprite = recipe.Sprites[one.Sprite];
        float angle = recipe.Stretch > 0 ? MathF.Atan2(one.Velocity.Y, one.Velocity.X) : one.Angle * MathF.PI / 180;
        if (recipe.FacesFlight)
            angle += MathF.Atan2(one.Velocity.Y, one.Velocity.X);
        var (sin, cos) = MathF.SinCos(angle);
        var right = new Vector2(cos, sin) * size / 2 * (1 + recipe.Stretch * one.Velocity.Length());
        // 1 when flat to the viewer, 0 edge on, and negative when tipped over, which turns the
        // picture upside down.
        float face = MathF.Cos(one.Turn * MathF.PI / 180);
        // Size is the width; the height follows from the sprite's proportions.
        var up = new Vector2(-sin, cos) * size / 2 * face * sprite.Rect.Height / sprite.Rect.Width;
        right *= recipe.WidthOverLife?.At(life) ?? 1;
        up *= recipe.HeightOverLife?.At(life) ?? 1;
        // Puts the pivot on the particle's place: 0.5 shifts nothing, while an x of 0 moves the
        // quad half its width to the right.
        var middle = one.Place + right * (1 - 2 * recipe.Pivot.X) + up * (1 - 2 * recipe.Pivot.Y);

        // A turned snippet catches less light.
        float light = 0.75f + 0.25f * MathF.Abs(face);
        var color = one.Color * tint * ColorAt(life);
        uint packed = Vertex.Pack(new Color(color.R * light, color.G * light, color.B * light, color.A * recipe.AlphaOverLife.At(life)));
        var uv = sprite.Uv;
        vertices[0] = Corner(middle - right - up, uv.Min, new Vector2(0, 0), world);
        vertices[1] = Corner(middle + right - up, new Vector2(uv.Right, uv.Y), new Vector2(1, 0), world);
        vertices[2] = Corner(middle + right + up, uv.Max, new Vector2(1, 1), world);
        vertices[3] = Corner(middle - right + up, new Vector2(uv.X, uv.Top), new Vector2(0, 1), world);

        Vertex Corner(Vector2 place, Vector2 at, Vector2 local, in Matrix4x4 toWorld) =>
            new(Vector3.Transform(new Vector3(place, 0), toWorld), at, packed, local);
    }
}
