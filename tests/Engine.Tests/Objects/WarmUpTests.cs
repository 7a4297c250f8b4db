namespace Engine.Tests;

public class WarmUpTests
{
    static readonly List<string> initialised = [];

    static int Note(string name)
    {
        initialised.Add(name);
        return 1;
    }

    sealed class WithInitialiser : Component
    {
        static readonly int value = Note(nameof(WithInitialiser));
        public int field = value;
    }

    static class WithConstructor
    {
        static WithConstructor() => Note(nameof(WithConstructor));

        public static int Read() => 1;
    }

    [InitializedAhead]
    static class Marked
    {
        static Marked() => Note(nameof(Marked));
    }

    // Static initialisers make engine objects, which only the main thread may do.
    [Fact]
    public void Compiling_runs_only_marked_static_initialisers()
    {
        WarmUp.Compile([typeof(WithInitialiser), typeof(WithConstructor), typeof(Marked)]);
        Assert.Equal([nameof(Marked)], initialised);
    }
}
