/*
 * Checks how many particles live at a given frame, how an effect of several layers runs through
 * its phases, and where the drawn quads lie. System builds a bare particle system, while Effect
 * wraps layers into a ParticleFx and runs one frame so that bursts at 0 are out. Quads then draws
 * through a camera, and tests compare the corners. Expected numbers rest on frames of 1/60 s.
 */
using System.Numerics;

namespace Engine.Tests;

public class ParticleTests : IDisposable
{
    readonly Stage stage = new();
    /// <summary>
    /// Four bytes for each of the 2 x 2 pixels make 16.
    /// </summary>
    readonly Sprite dot = new("dot", new Texture(2, 2, new byte[16]));

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Puts the shared sprite into the recipe and places the object only once the recipe is set.
    /// </summary>
    ParticleSystem System(ParticleRecipe recipe)
    {
        recipe.Sprites = [dot];
        var thing = new GameObject("snow");
        var system = thing.Add<ParticleSystem>();
        system.Recipe = recipe;
        thing.Place();
        return system;
    }

    [Fact]
    public void A_round_sends_its_rate_and_bursts_and_ends_with_its_last_particle()
    {
        var system = System(
            new ParticleRecipe
            {
                Rate = 60,
                Bursts = [new Burst(0.1f, 20)],
                Duration = 0.5f,
                IsLoop = false,
                Life = 0.5f,
            }
        );
        // A rate of 60 sends one particle a frame, and the burst at 0.1 s isn't out yet. Two
        // frames later there are 8 from the rate and 20 from the burst.
        stage.Frames(6);
        Assert.Equal(6, system.Count);
        stage.Frames(2);
        Assert.Equal(28, system.Count);
        // After 32 frames, 0.53 s, the sending time of 0.5 s is over, but late particles still
        // live. They are gone by 1 s, and frame 63 lies behind that.
        stage.Frames(24);
        Assert.False(system.IsEmitting);
        Assert.True(system.IsPlaying);
        stage.Frames(31);
        Assert.False(system.IsPlaying);
    }

    [Fact]
    public void Stopping_lets_fly_what_flies_and_switching_off_clears_it()
    {
        var system = System(new ParticleRecipe { Rate = 60, Life = 10 });
        stage.Frames(30);
        system.Stop();
        // With a life of 10 s no particle dies here, so the count shows only that none was added.
        stage.Frames(30);
        Assert.Equal(30, system.Count);
        // Switching the object off empties the system, and switching it on restarts the sending
        // even after Stop.
        system.GameObject.SetActive(false);
        system.GameObject.SetActive(true);
        stage.Frames(1);
        Assert.Equal(1, system.Count);
    }

    [Fact]
    public void All_of_one_texture_are_drawn_at_once_and_a_steady_frame_allocates_nothing()
    {
        // 100 particles a frame with a mean life of 12 frames would make about 1200, so the limit
        // of 1000 is what holds the count.
        var system = System(
            new ParticleRecipe
            {
                Rate = 6000,
                Life = (0.1f, 0.3f),
                Most = 1000,
                Tumble = 90,
                Sway = 1,
            }
        );
        stage.Frames(60);
        var batch = new Batch();
        void Draw()
        {
            batch.Begin(Matrix4x4.Identity, new PixelRect(0, 0, 100, 100), 1);
            system.Draw(batch);
            // Moves the particles on, so the measured call covers both drawing and motion.
            FrameSystems.Motion();
        }
        // The first call lets the batch grow its buffers, which would otherwise count as
        // allocations.
        Draw();
        Assert.Equal(0, Allocations.Of(Draw));
        Assert.Equal(1, batch.Commands.Length);
        Assert.InRange(system.Count, 900, 1000);
    }

    [Fact]
    public void An_effect_plays_by_itself_when_it_is_shown_and_tells_its_end()
    {
        // The first layer is over at 0.2 s and the second starts at 0.3 s, sends until 0.4 s and
        // ends by 0.5 s. The gap between them must not finish the effect.
        var thing = new GameObject("hit");
        var effect = thing.Add<ParticleFx>();
        effect.Project = new FxProject
        {
            Layers =
            [
                new FxLayer
                {
                    Recipe = new ParticleRecipe
                    {
                        Sprites = [dot],
                        Rate = 0,
                        Bursts = [new Burst(0, 1)],
                        Life = 0.2f,
                        Duration = 0.1f,
                        IsLoop = false,
                    },
                },
                new FxLayer
                {
                    Start = 0.3f,
                    IsLight = true,
                    Recipe = new ParticleRecipe
                    {
                        Sprites = [dot],
                        Rate = 30,
                        Duration = 0.1f,
                        IsLoop = false,
                        Life = 0.1f,
                    },
                },
            ],
        };
        thing.Place();
        stage.Frames(6);
        Assert.Equal(FxPhase.Playing, effect.Phase);
        // Frame 22 is at about 0.37 s, when only the second layer is alive.
        stage.Frames(16);
        Assert.Equal(FxPhase.Playing, effect.Phase);
        stage.Frames(20);
        Assert.Equal(FxPhase.Finished, effect.Phase);
        effect.FrameRate = 120;
        effect.Reset();
        // 20 frames are just 0.33 s, too short for the 0.5 s effect at its former pace; at double
        // pace they cover 0.67 s.
        stage.Frames(20);
        Assert.Equal(FxPhase.Finished, effect.Phase);
        effect.Reset();
        effect.Stop();
        Assert.Equal(FxPhase.Stopped, effect.Phase);
    }

    /// <summary>
    /// One particle of size 1 that stands still for a second, so a test can work out its corners by
    /// hand and change only what it examines.
    /// </summary>
    static ParticleRecipe One(params Sprite[] sprites) =>
        new()
        {
            Sprites = sprites,
            Rate = 0,
            Bursts = [new Burst(0, 1)],
            IsLoop = false,
            Speed = 0,
            Size = 1,
            Life = 1,
        };

    ParticleFx Effect(params FxLayer[] layers)
    {
        var effect = new GameObject("effect").Add<ParticleFx>();
        effect.Project = new FxProject { Layers = [.. layers] };
        effect.GameObject.Place();
        stage.Frames();
        return effect;
    }

    /// <summary>The corners of all that a camera draws, from back to front.</summary>
    Vertex[][] Quads()
    {
        var batch = new Batch();
        // Sorted by hand, since objects may have changed after the last frame.
        RenderOrder.Update();
        new GameObject("camera").Add<Camera>().DrawInto(batch, new PixelRect(0, 0, 100, 100), 1);
        // Four vertices make a quad. Only the first page is read, so what a test draws has to fit
        // there.
        return [.. batch.Pages[0].Vertices[..batch.Pages[0].VertexCount].Chunk(4)];
    }

    /// <summary>
    /// Corners 0 and 2 lie opposite each other. Half their sum is the middle, and times 50,
    /// rounded, over 100 gives that half to two decimals.
    /// </summary>
    static Vector2 Middle(Vertex[] quad) => Vector2.Round((quad[0].Position + quad[2].Position).AsVector2() * 50) / 100;

    [Fact]
    public void Layers_have_their_own_place_and_are_sorted_around_other_renderers()
    {
        new GameObject("figure").Place().Add<SpriteRenderer>().Sprite = dot;
        var effect = Effect(
            new()
            {
                Recipe = One(dot),
                Place = new(1, 0),
                Depth = -1,
            },
            new()
            {
                Recipe = One(dot),
                Place = new(2, 0),
                Depth = 1,
            }
        );
        // Mirrors the layer places 1 and 2 to -1 and -2. The greater depth is drawn first, so the
        // order is -2, the figure at 0, then -1.
        effect.Scale = new Vector3(-1, 1, 1);
        Assert.Equal([-2, 0, -1], Quads().Select(quad => Middle(quad).X));
        effect.GameObject.Destroy();
        stage.Frames();
        // Only the figure's renderer is left; both layers have gone with their effect.
        Assert.Equal(1, RenderOrder.Count);
    }

    [Fact]
    public void A_particle_turns_pages_and_changes_colour_width_and_height_over_its_life()
    {
        var recipe = One(dot, new Sprite("wide", new Texture(4, 2, new byte[32])));
        (recipe.FlipBookRounds, recipe.ColorOverLife, recipe.Pivot) = (1, [Color.White, Color.Black, Color.Black], new(0.5f, 0));
        (recipe.WidthOverLife, recipe.HeightOverLife) = (Curve.Line(0, 1, 0.5f, 3), Curve.Constant(4));
        Effect(new FxLayer { Recipe = recipe });
        // With the pivot at the bottom middle, corner 2 is half the width to the right and the
        // full height up: 1 / 2 and 4.
        Assert.Equal((new Vector3(0.5f, 4, 0), Vertex.Pack(Color.White)), (Quads()[0][2].Position, Quads()[0][2].Color));
        // At 0.6 of its life the particle shows the second picture, and its width has stopped at
        // 3, hence 1.5. That picture is half as high as wide, which turns the height 4 into 2.
        stage.Advance(0.6f);
        Assert.Equal((new Vector3(1.5f, 2, 0), Vertex.Pack(Color.Black)), (Quads()[0][2].Position, Quads()[0][2].Color));
    }

    [Fact]
    public void A_ring_is_spaced_evenly_and_closes_with_a_negative_speed()
    {
        var recipe = One(dot);
        (recipe.Bursts, recipe.IsRing, recipe.Area, recipe.Speed) = ([new Burst(0, 4)], true, new(4), -2);
        Effect(new FxLayer { Recipe = recipe });
        // The area of 4 gives a radius of 2, and half a second at speed -2 brings it to 1. Evenly
        // spaced places cancel out when added.
        stage.Advance(0.5f);
        var places = Quads().Select(Middle).ToArray();
        Assert.All(places, place => Assert.Equal(1, place.Length(), 0.02f));
        Assert.Equal(0, places.Aggregate(Vector2.Add).Length(), 0.03f);
    }

    [Fact]
    public void A_projectile_points_its_way_and_leaves_its_trail_behind()
    {
        var effect = Effect(
            new() { Recipe = One(dot), StaysInWorld = true },
            new()
            {
                Recipe = One(dot),
                Place = new(1, 0),
                FacesMotion = true,
            }
        );
        effect.Transform.LocalPosition = new Vector3(0, 5, 0);
        stage.Frames();
        // The first particle stays where it was sent. The other turns with the upward motion, so
        // its place (1, 0) becomes (0, 1) on top of the new position (0, 5).
        Assert.Equal([Vector2.Zero, new(0, 6)], Quads().Select(Middle));
    }
}
