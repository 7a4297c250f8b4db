/*
 * Checks that one completion of an AsyncHandler reaches callbacks, streams, followers, awaits and
 * coroutines, what disposal does to those who wait, and that StableSort keeps ties in order.
 */
using System.Collections;
using Engine.Tests;
using R3;

namespace Orvane.Tests;

public class AsyncHandlerTests
{
    [Fact]
    public void The_first_completion_reaches_everybody_who_waits()
    {
        using var stage = new Stage();
        var told = new List<string>();
        var handler = new AsyncHandler<int>(out var complete);
        handler.OnCompleted(x => told.Add("callback" + x));
        handler.Subscribe(x => told.Add("stream" + x), _ => told.Add("end"));
        var follower = new AsyncHandler<int>(handler);
        Tasks.Run(Wait());
        // An async method runs up to its await at once, so it is already waiting when the handler
        // completes.
        Await();

        complete(3);
        // Only the first value counts; this second one is ignored.
        complete(4);
        // The coroutine goes on with the frames of the stage, which is why its entry comes last.
        stage.Frames(2);

        Assert.Equal(["callback3", "stream3", "end", "await3", "task3"], told);
        Assert.Equal(3, follower.Result);

        IEnumerator Wait()
        {
            yield return handler;
            told.Add("task" + handler.Result);
        }
        async void Await() => told.Add("await" + await handler);
    }

    [Fact]
    public void A_disposed_one_releases_who_waits_and_refuses_newcomers()
    {
        var handler = new AsyncHandler<int>();
        int released = 0;
        // The flag asks to be called on disposal too. This callback adds 1 and the one without the
        // flag would add 10, so a count of 1 shows which of them ran, and that the later Complete
        // did nothing.
        handler.OnCompleted(_ => released++, true);
        handler.OnCompleted(_ => released += 10);
        handler.Dispose();
        handler.Complete(1);
        Assert.Equal(1, released);
        Assert.Throws<ObjectDisposedException>(() => handler.OnCompleted(_ => { }));
        Assert.Throws<OperationCanceledException>(() => handler.GetAwaiter().GetResult());
    }

    [Fact]
    public void Sorting_by_one_key_after_another_keeps_the_earlier_order_in_ties()
    {
        var list = new List<(char, int)> { ('b', 1), ('a', 2), ('b', 3), ('a', 4) };
        list.StableSort((x, y) => x.Item1 - y.Item1);
        Assert.Equal([('a', 2), ('a', 4), ('b', 1), ('b', 3)], list);
    }
}
