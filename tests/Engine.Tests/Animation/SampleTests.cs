/*
 * Plays whole sample templates, first for 12 seconds and then for a few counted frames. The first
 * test asserts nothing itself, so it fails only through what is raised while the sample runs.
 */
namespace Engine.Tests;

public class SampleTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("Samples/Particles")]
    [InlineData("Samples/Effect")]
    [InlineData("Samples/Puppet")]
    [InlineData("Samples/Timeline")]
    public void A_sample_plays_for_a_while_without_a_complaint(string path)
    {
        Templates.RegisterAll(typeof(Time).Assembly);
        GameObject.Instantiate(Templates.Get(path)!);
        stage.Advance(12);
    }

    [Theory]
    [InlineData("Samples/Particles")]
    [InlineData("Samples/Effect")]
    [InlineData("Samples/Puppet")]
    [InlineData("Samples/Timeline")]
    public void A_steady_frame_of_a_sample_allocates_nothing(string path)
    {
        // Has to come before Get, which finds the template by its path.
        Templates.RegisterAll(typeof(Time).Assembly);
        GameObject.Instantiate(Templates.Get(path)!);
        // Leaves the building and first growth of buffers behind. The counter covers this thread
        // only.
        stage.Advance(6.5f);
        long before = GC.GetAllocatedBytesForCurrentThread();
        stage.Frames(3);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
