/*
 * Checks two things about preparing code ahead of its first use: which static initialisers
 * WarmUp.Compile sets off, and which generic methods GenericCalls.From finds from a list of types.
 * The small nested types are specimens. Those with static state pass through Note, which records
 * their name in one static list, so the first test can read from it what has run. The other tests
 * look at the methods found and don't call them.
 */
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
        /// <summary>
        /// Going through Note makes this initialiser visible: if it ran, the type's name would be
        /// in the list.
        /// </summary>
        static readonly int value = Note(nameof(WithInitialiser));
        public int field = value;
    }

    static class WithConstructor
    {
        static WithConstructor() => Note(nameof(WithConstructor));

        public static int Read() => 1;
    }

    static class Box<T>
    {
        static readonly int value = Note(nameof(Box<>));

        /// <summary>
        /// Both type arguments derive from T: for Box&lt;long&gt;, Inner is called with (long,
        /// long).
        /// </summary>
        public static int Open() => Inner<(T, T)>();

        static int Inner<TOther>() => value;
    }

    static class Caller
    {
        public static int Call() => Box<long>.Open();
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
        WarmUp.Compile([typeof(WithInitialiser), typeof(WithConstructor), typeof(Caller), typeof(Marked)]);
        // The list is static and compared as a whole, so an initialiser run by another test of
        // this class would break this too.
        Assert.Equal([nameof(Marked)], initialised);
    }

    [Fact]
    public void Generic_calls_are_followed_with_their_type_arguments()
    {
        var found = GenericCalls.From([typeof(Caller)]).ToList();
        Assert.Equal(["Open", "Inner"], found.Select(method => method.Name));
        // Open comes first and Inner second, so found[1] is the callee, with long already put in
        // for T.
        Assert.Equal((typeof(Box<long>), typeof((long, long))), (found[1].DeclaringType, found[1].GetGenericArguments()[0]));
    }

    static class Lister
    {
        /// <summary>
        /// string and Type both become object, and (string, int) becomes (object, int), so three
        /// calls leave two different type arguments.
        /// </summary>
        public static int Count(string[] names, List<(string, int)> others) => names.ToHashSet().Count + others.ToHashSet().Count;

        public static int Count(Type[] types) => types.ToHashSet().Count;
    }

    // One compiled method serves them all, and each instance would stay in memory.
    [Fact]
    public void Methods_over_reference_types_are_listed_once_with_objects()
    {
        var found = GenericCalls.From([typeof(Lister)]).Where(method => method.Name == "ToHashSet").ToList();
        Assert.Equal([typeof(object), typeof((object, int))], found.Select(method => method.GetGenericArguments()[0]).Distinct());
    }

    static class Querier
    {
        public static int Count(int[] numbers) => numbers.Select(number => (number, 1f)).Distinct().Count();
    }

    [Fact]
    public void Queries_over_value_types_are_followed_into_the_runtime()
    {
        var found = GenericCalls.From([typeof(Querier)]).Select(method => (method.DeclaringType, method.Name));
        // Querier doesn't name HashSet; Add is reached through the body of Distinct.
        Assert.Contains((typeof(HashSet<(int, float)>), "Add"), found);
    }

    static class Sorter
    {
        public static int First(int[] numbers) => numbers.OrderBy(number => number > 1).First();
    }

    [Fact]
    public void What_only_the_runtime_names_is_found_too()
    {
        var found = GenericCalls.From([typeof(Querier), typeof(Sorter)]).ToList();
        Assert.Contains(found, method => method.DeclaringType == typeof((int, float)) && method.Name == "GetHashCode");
        // The second type argument is the sort key's type, here bool from number > 1.
        Assert.Contains(found, method => method.Name == "ComputeKeys" && method.DeclaringType!.GenericTypeArguments[1] == typeof(bool));
    }
}
