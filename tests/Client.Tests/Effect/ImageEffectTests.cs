/*
 * Checks the camera and sprite effects by reading the values they write to their materials, and
 * the manager that covers the screen with a fade. A test adds a component to the tagged camera,
 * sets it up, starts a fade and steps the stage, comparing the material before, during and after.
 * Callbacks are counted, because a component and the manager treat a fade that is cut short
 * differently.
 */
using System.Numerics;
using Engine.Tests;
using Orvane.Effect.ImageEffect.Component;
using Orvane.Manager;

namespace Orvane.Tests;

public class ImageEffectTests : IDisposable
{
    readonly Stage stage = new();
    readonly GameObject camera = new("camera");

    public ImageEffectTests()
    {
        camera.Add<Camera>();
        camera.Tag = "MainCamera";
        camera.Place();
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Reads the current material at each call, so it works only once the component has built its
    /// effect; before that the access throws.
    /// </summary>
    static float Value(ImageEffectAbstractComponent component, string name) => component.effect!.Material!.GetFloat(name);

    [Fact]
    public void A_fade_without_duration_calls_back_before_it_shows_its_end()
    {
        var mosaic = camera.Add<MosaicEffectComponent>();
        mosaic.Setup(0, false);
        mosaic.ToFactor = 30;
        float seen = -1;
        mosaic.Fade(0, () => seen = Value(mosaic, "_MosaicDiv"));
        Assert.Equal(1, Value(mosaic, "_MosaicDiv"));
        stage.Frames();
        // The material holds the factor plus one, so 0 reads as 1 and 30 as 31. The callback still
        // saw the start value, so code that runs in it cannot rely on the end value being set.
        Assert.Equal((1, 31), (seen, Value(mosaic, "_MosaicDiv")));
    }

    [Fact]
    public void A_fade_runs_once_over_its_time_and_ends_with_its_component()
    {
        int ended = 0;
        var mosaic = camera.Add<MosaicEffectComponent>();
        mosaic.Setup(0, false);
        mosaic.ToFactor = 30;
        mosaic.Fade(0.1f, () => ended++);
        stage.Frames(4);
        // Halfway through the fade: 1 + 30 * 0.5 = 16.
        Assert.Equal(16, Value(mosaic, "_MosaicDiv"), 0.01f);
        stage.Frames(10);
        Assert.Equal((1, 31), (ended, Value(mosaic, "_MosaicDiv")));
        mosaic.Fade(1, () => ended++);
        mosaic.Destroy();
        stage.Advance(2);
        // The second fade was destroyed before its end, so its callback is dropped and the count
        // stays at 1.
        Assert.Equal(1, ended);
    }

    /// <summary>
    /// Unreversed, the radius runs from 1280 to ToFactor. Reversed, it starts at ToFactor and grows
    /// by the distance between the two: 0 + 1280 = 1280, and 2000 + 720 = 2720.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 1280, 0)]
    [InlineData(true, 0, 0, 1280)]
    [InlineData(true, 2000, 2000, 2720)]
    public void A_pinhole_closes_unless_it_is_reversed(bool isReverse, float to, float first, float last)
    {
        var hole = camera.Add<PinholeEffectComponent>();
        hole.Setup(isReverse);
        hole.ToFactor = to;
        hole.Fade(0.1f);
        Assert.Equal(first, Value(hole, "_PinHoleRadius"), 0.01f);
        stage.Frames(10);
        Assert.Equal(last, Value(hole, "_PinHoleRadius"), 0.01f);
    }

    [Fact]
    public void Tints_end_at_their_colour_or_reversed_at_white()
    {
        var color = camera.Add<ColorEffectComponent>();
        color.SetRed(false);
        color.Fade(0);
        stage.Frames();
        Assert.Equal(new Color(1, 0.7f, 0.7f, 0), color.effect!.Material!.GetColor("_Tint"));
        color.SetRed(true);
        color.Fade(0);
        stage.Frames();
        Assert.Equal(Color.White, color.effect!.Material!.GetColor("_Tint"));
        color.SetSepia();
        // Choosing another tint puts the factor back to 0, so the finished fade before it does not
        // carry over.
        Assert.Equal(0, Value(color, "_Factor"));
    }

    [Fact]
    public void A_pinhole_follows_its_target_without_lagging()
    {
        var target = new GameObject("target").Place();
        var hole = camera.Add<PinholeEffectComponent>();
        hole.Setup(false);
        hole.SetTargetObject(target, 20);
        target.Transform.MoveTo(new Vector3(1, 2, 0), 0);
        stage.Frames();
        // The move has no duration and only one frame has run, so a centre computed before the
        // move is applied would still show the old place.
        var center = hole.effect!.Material!.GetVector("_PinHoleCenter");
        Assert.Equal((460, 860), (MathF.Round(center.X), MathF.Round(center.Y)));
    }

    [Fact]
    public void Shimmer_needs_lists_of_one_length()
    {
        var sprite = new GameObject("sprite");
        sprite.Add<SpriteRenderer>();
        var shimmer = sprite.Add<MultiHeatShimmerEffectComponent>();
        (shimmer.Amplitudes, shimmer.Frequency, shimmer.Area) = ([0.1f, 0.2f], [10, 20], [new Vector4(0, 0, 1, 1)]);
        // Area starts one entry short and is evened up to two before the sprite is placed, so the
        // effect first runs with matching lists.
        shimmer.Area.Add(Vector4.One);
        sprite.Place();
        stage.Frames();
        Assert.Equal("Orvane/MultiHeatShimmer", sprite.Need<SpriteRenderer>().SharedMaterial!.Shader.Name);
    }

    [Fact]
    public void The_manager_covers_until_a_reversed_fade_uncovers()
    {
        var manager = camera.Add<ImageEffectManager>();
        int ended = 0;
        Assert.Null(Shown(manager));
        // With game time stopped the fade must still advance, so it has to run on unscaled time.
        Time.Scale = 0;
        manager.StartFade(null, FadeShaderType.Fade, 0.3f, () => ended++, false);
        Assert.Equal(0, Shown(manager)!.Color.A);
        stage.Advance(0.15f);
        Assert.Equal(0.5f, Shown(manager)!.Color.A, 0.01f);
        stage.Advance(1);
        // An ended cover stays at full alpha with the manager enabled; only the reversed fade
        // disables it and so makes Shown return null.
        Assert.Equal((1, 1), (ended, Shown(manager)!.Color.A));
        manager.StartFade(null, FadeShaderType.Fade, 0.3f, () => ended++, true);
        Assert.Equal(1, Shown(manager)!.Color.A);
        stage.Advance(0.3f);
        Assert.Equal(2, ended);
        Assert.Null(Shown(manager));
    }

    [Fact]
    public void A_manager_that_goes_ends_its_fade()
    {
        var manager = camera.Add<ImageEffectManager>();
        int ended = 0;
        manager.StartFade(null, FadeShaderType.PinHole, 5, () => ended++, false);
        stage.Frames(3);
        camera.Destroy();
        stage.Frames();
        // Far short of its five seconds, the fade still reports its end when the manager goes, so
        // a caller waiting for the callback is not left hanging.
        Assert.Equal(1, ended);
    }

    static Material? Shown(ImageEffectManager manager) => manager.Enabled ? manager.CurrentMaterial : null;
}
