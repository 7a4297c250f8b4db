/*
 * Checks when a component's hooks run, what a copied object shares with its original, and how a
 * rectangle follows its parent. Teller writes its hooks into the static list told, which the
 * constructor empties, and the tests compare that list after placing objects and running frames on
 * the Stage. Order is the point of the lists: a hook that runs too early, too late or twice
 * changes them.
 */
namespace Engine.Tests;

public class LifecycleTests : IDisposable
{
    static readonly List<string> told = [];
    readonly Stage stage = new();

    public LifecycleTests() => told.Clear();

    public void Dispose() => stage.Dispose();

    class Teller : Component
    {
        protected internal override void OnCreated() => Tell("created");

        protected internal override void OnEnabled() => Tell("enabled");

        protected internal override void OnStarted() => Tell("started");

        protected internal override void OnUpdate() => Tell("update");

        protected internal override void OnDisabled() => Tell("disabled");

        /// <summary>
        /// The component still counts as alive during its last hook, although its destroyed
        /// GameObject does not; the other wording would show up in told and fail the test.
        /// </summary>
        protected internal override void OnDestroyed() => Tell(this.IsAlive() ? "destroyed" : "destroyed while gone");

        void Tell(string what) => told.Add($"{Name} {what}");
    }

    /// <summary>
    /// The tree is not placed yet: the caller places it or uses it as the original of a copy.
    /// </summary>
    static GameObject Tree()
    {
        var parent = new GameObject("parent");
        var child = new GameObject("child");
        parent.Add<Teller>();
        child.Add<Teller>();
        child.SetParent(parent, false);
        return parent;
    }

    [Fact]
    public void All_are_created_before_any_is_enabled_and_started_before_the_first_tick()
    {
        Tree().Place();
        Assert.Equal(["parent created", "child created", "parent enabled", "child enabled"], told);
        told.Clear();
        stage.Frames();
        Assert.Equal(["parent started", "child started", "parent update", "child update"], told);
    }

    [Fact]
    public void A_destroyed_object_is_gone_at_once_and_runs_its_last_hooks_at_the_end_of_the_frame()
    {
        var parent = Tree().Place();
        var child = parent.Transform.Child(0);
        stage.Frames();
        told.Clear();
        child.Destroy();
        Assert.False(child.IsAlive());
        Assert.Equal(0, parent.Transform.ChildCount);
        Assert.Null(parent.Find("child"));
        stage.Frames();
        // The child was destroyed before this frame, so it gets no update; its last two hooks come
        // after the parent's update.
        Assert.Equal(["parent update", "child disabled", "child destroyed"], told);
    }

    [Fact]
    public void A_hook_that_throws_ends_alone()
    {
        stage.ExpectLog("broken");
        // The throwing object comes first, so an exception that escaped its hook would keep the
        // good one from its update.
        new GameObject("bad").Place().Add<Thrower>();
        new GameObject("good").Place().Add<Teller>();
        stage.Frames();
        Assert.Contains("good update", told);
    }

    class Thrower : Component
    {
        protected internal override void OnStarted() => throw new InvalidOperationException("broken");
    }

    /// <summary>
    /// Its members stand for the cases of copying: references into and out of the tree,
    /// collections, a private field that is serialized and one that is left out.
    /// </summary>
    class Holder : Component
    {
        public Teller inside = null!;
        public Teller? outside;
        public List<int> numbers = [];
        public string[] words = [];

        [Serialized]
        int secret = 1;

        [RuntimeOnly]
        public int passing;
        public int Secret
        {
            get => secret;
            set => secret = value;
        }
    }

    [Fact]
    public void A_copy_points_into_itself_and_shares_what_lies_outside()
    {
        var other = new GameObject("other").Place().Add<Teller>();
        var original = Tree();
        var holder = original.Add<Holder>();
        holder.inside = original.Transform.Child(0).Need<Teller>();
        holder.outside = other;
        holder.numbers.Add(3);
        holder.words = ["a"];
        holder.Secret = 7;
        holder.passing = 5;

        var copy = GameObject.Instantiate(original).Need<Holder>();

        Assert.Equal("parent(Clone)", copy.Name);
        Assert.Same(copy.Transform.Child(0).Need<Teller>(), copy.inside);
        Assert.Same(other, copy.outside);
        Assert.NotSame(holder.numbers, copy.numbers);
        Assert.NotSame(holder.words, copy.words);
        // Passing was 5 in the original but is RuntimeOnly, so the copy starts with the default 0.
        Assert.Equal((3, "a", 7, 0), (copy.numbers[0], copy.words[0], copy.Secret, copy.passing));
    }

    [Fact]
    public void A_rectangle_hangs_between_its_anchors()
    {
        var outer = GameObject.Ui("outer");
        outer.Rect.SizeDelta = new(200, 100);
        var inner = GameObject.Ui("inner");
        inner.SetParent(outer, false);
        // The margins are left, bottom, right and top: 200 - 10 - 30 = 160 wide and 100 - 20 - 40
        // = 40 high. The centre moves by (10 - 30) / 2 = -10 across and (20 - 40) / 2 = -10 up.
        inner.Rect.Stretch(10, 20, 30, 40);
        Assert.Equal(new System.Numerics.Vector2(160, 40), inner.Rect.Size);
        Assert.Equal(new System.Numerics.Vector3(-10, -10, 0), inner.Rect.LocalPosition);
        outer.Rect.SizeDelta = new(400, 100);
        Assert.Equal(360, inner.Rect.Width);
        // Anchor (0, 1) is the parent's upper left corner, at (-200, 50) from its centre; the
        // offset (5, -5) leads to (-195, 45).
        inner.Rect.Hang(0, 1, 5, -5, 50, 10);
        Assert.Equal(new System.Numerics.Vector3(-195, 45, 0), inner.Rect.LocalPosition);
    }
}
