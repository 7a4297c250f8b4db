/*
 * Builds each named sample, shows a copy of it on a stage and plays about twelve seconds, with
 * three frames midway that must allocate nothing once the start has settled.
 */
using Engine.Tests;
using Orvane.Play;

namespace Orvane.Tests.Play;

public class SampleTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("Particles")]
    [InlineData("Effect")]
    [InlineData("Puppet")]
    [InlineData("Timeline")]
    public void A_copy_of_an_animated_sample_plays_without_warnings_and_allocates_nothing_in_a_steady_frame(string name)
    {
        GameObject.Instantiate(SampleOpener.Build(name)!);
        stage.Advance(6.5f);
        Assert.Equal(0, Allocations.Of(() => stage.Frames(3)));
        stage.Advance(5.5f);
    }
}
