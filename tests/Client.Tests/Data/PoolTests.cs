/*
 * Checks that pooled game objects are reused, trimmed and dropped at the right time, and that
 * built-in resources and free disk space are looked up as expected. The pool tests reach their
 * pool through the shared manager, with the fixture's template as its key, and move the stage's
 * clock forward to let the timed clean-up run. xUnit builds a new instance of the class for each
 * test, so stage and template start fresh.
 */
using Engine.Tests;
using Orvane.Manager;

namespace Orvane.Tests;

public sealed class PoolTests : IDisposable
{
    readonly Stage stage = new();
    readonly GameObject template = new("spark");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_clean_up_leaves_the_ten_newest_idle_instances_and_all_that_are_used()
    {
        var pool = GameObjectManager.I.GetPool(template);
        Assert.Same(pool, GameObjectManager.I.GetPool(template));
        var all = Enumerable.Range(0, 18).Select(_ => pool.GetInstance()).ToArray();
        foreach (var idle in all[3..])
            idle.SetActive(false);
        stage.Advance(1.1f);
        // Eighteen instances less three in use leave fifteen idle, five more than are kept, so
        // indices 3 to 7 go and 8 to 17 stay.
        Assert.Equal([.. all[..3], .. all[8..]], pool.PooledList);
        Assert.False(all[3].IsAlive());
        pool.ClearPool();
        Assert.Equal(all[..3], pool.PooledList);
    }

    [Fact]
    public void An_idle_instance_is_used_again_and_keeps_its_place_in_the_world()
    {
        var pool = GameObjectManager.I.GetPool(template);
        var parent = new GameObject("parent").Place();
        parent.Transform.Position = new(5, 0, 0);
        var first = pool.GetInstance(parent);
        Assert.Equal(5, first.Transform.Position.X);
        first.SetActive(false);
        first.SetParent(null);
        parent.Transform.Position = new(8, 0, 0);
        Assert.Same(first, pool.GetInstance(parent));
        // The parent now stands at 8, yet the instance stays at 5: reuse attaches it without
        // moving it, whereas a new instance appears at its parent's position.
        Assert.Equal((5, parent), (first.Transform.Position.X, first.Parent));

        first.DestroyNow();
        Assert.True(pool.GetInstance().IsAlive());
    }

    [Fact]
    public void A_pool_ends_with_its_template()
    {
        var pool = GameObjectManager.I.GetPool(template);
        var instance = pool.GetInstance();
        template.DestroyNow();
        Assert.NotSame(pool, GameObjectManager.I.GetPool(new GameObject("other")));
        Assert.False(instance.IsAlive());
        Assert.Null(GameObjectManager.I.Instantiate(template));
    }

    [Fact]
    public void A_built_in_resource_is_found_with_or_without_its_extension()
    {
        Resources.Register("Test/Words", () => new TextAsset(default) { Name = "Words" });
        Assert.NotNull(ResourceManager.I.LoadAsset<TextAsset>("Test/Words.txt"));
        Assert.NotNull(ResourceManager.I.LoadAsset<TextAsset>("Test/Words", "Words"));
        // The asset name is matched by case, and the type must fit too: a text asset is not handed
        // out as a sprite.
        Assert.Null(ResourceManager.I.LoadAsset<TextAsset>("Test/Words", "words"));
        Assert.Null(ResourceManager.I.LoadAsset<Sprite>("Test/Words"));
    }

    [Fact]
    public void Free_space_is_told_for_folders_that_exist()
    {
        Assert.Equal((0, 0), (Storage.GetNativeFreeByteSize(""), Storage.GetNativeFreeByteSize("/no/such/folder")));
        Assert.True(Storage.GetNativeCacheFreeByteSize() > 0);
    }
}
