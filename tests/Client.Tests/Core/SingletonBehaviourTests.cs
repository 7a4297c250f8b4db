/*
 * Takes one component through its whole life on a test stage and checks the order of its
 * callbacks: awake, warm-up, start, destroy. A second component of the same class is added beside
 * it and must be refused without running a callback. Each one records its calls in its own list.
 */
using System.Collections;
using Engine.Tests;
using Morrowen;

namespace Orvane.Tests;

public class SingletonBehaviourTests
{
    sealed class Service : SingletonBehaviour<Service>
    {
        [RuntimeOnly]
        public readonly List<string> Calls = [];

        protected override void AwakeInternal() => Calls.Add("awake");

        protected override IEnumerator WarmUp()
        {
            yield return Wait.Seconds(0.5f);
            Calls.Add("warm");
        }

        protected override void StartInternal() => Calls.Add("start");

        protected override void OnDestroyInternal() => Calls.Add("destroy");
    }

    [Fact]
    public void It_starts_after_its_warm_up_and_a_second_one_is_refused()
    {
        using var stage = new Stage();
        stage.ExpectLog("already");
        var first = new GameObject("first").Place().Add<Service>();
        var second = new GameObject("second").Place().Add<Service>();
        // One second covers the half second of warm-up and the start that has to follow it.
        stage.Advance(1);
        second.GameObject.DestroyNow();
        Assert.Same(first, Service.I);
        Assert.Empty(second.Calls);

        first.GameObject.DestroyNow();
        Assert.Null(Service.I);
        Assert.Equal(["awake", "warm", "start", "destroy"], first.Calls);
    }
}
