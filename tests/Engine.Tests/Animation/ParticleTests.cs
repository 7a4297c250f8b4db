using System.Numerics;

namespace Engine.Tests;

public class ParticleTests : IDisposable
{
    readonly Stage stage = new();
    readonly Sprite dot = new("dot", new Texture(2, 2, new byte[16]));

    public void Dispose() => stage.Dispose();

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
        stage.Frames(6);
        Assert.Equal(6, system.Count);
        stage.Frames(2);
        Assert.Equal(28, system.Count);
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
        stage.Frames(30);
        Assert.Equal(30, system.Count);
        system.GameObject.SetActive(false);
        system.GameObject.SetActive(true);
        stage.Frames(1);
        Assert.Equal(1, system.Count);
    }

    [Fact]
    public void All_of_one_texture_are_drawn_at_once_and_a_steady_frame_allocates_nothing()
    {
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
            FrameSystems.Motion();
        }
        Draw();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Draw();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(1, batch.Commands.Length);
        Assert.InRange(system.Count, 900, 1000);
    }

    [Fact]
    public void An_effect_plays_by_itself_when_it_is_shown_and_tells_its_end()
    {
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
        stage.Frames(16);
        Assert.Equal(FxPhase.Playing, effect.Phase);
        stage.Frames(20);
        Assert.Equal(FxPhase.Finished, effect.Phase);
        effect.FrameRate = 120;
        effect.Reset();
        stage.Frames(20);
        Assert.Equal(FxPhase.Finished, effect.Phase);
        effect.Reset();
        effect.Stop();
        Assert.Equal(FxPhase.Stopped, effect.Phase);
    }
}
