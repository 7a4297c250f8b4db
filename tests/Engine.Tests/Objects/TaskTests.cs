/*
 * Checks how Tasks drives iterators: how waits are counted in frames, how nested iterators end,
 * and who owns what a task waits for. A task steps into an iterator that is yielded to it and
 * returns to the outer one when it is over. The Stage runs the frames, and told records the order
 * of the finally blocks.
 */
using System.Collections;

namespace Engine.Tests;

public class TaskTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> told = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Seconds_are_whole_frames_and_a_finished_part_costs_none()
    {
        int over = 0;
        IEnumerator Steps()
        {
            yield return Empty();
            yield return Wait.Seconds(0.1f);
            over = Time.FrameCount;
        }
        int begun = Time.FrameCount;
        Tasks.Run(Steps());
        stage.Frames(20);
        // At 60 frames a second 0.1 s is 6 frames; a frame spent on the empty part would make it
        // 7.
        Assert.Equal(6, over - begun);

        static IEnumerator Empty()
        {
            yield break;
        }
    }

    [Fact]
    public void Stopping_runs_the_innermost_finally_first()
    {
        IEnumerator Outer()
        {
            try
            {
                yield return Inner();
            }
            finally
            {
                told.Add("outer");
            }
        }
        IEnumerator Inner()
        {
            try
            {
                yield return Wait.Until(() => false);
            }
            finally
            {
                told.Add("inner");
            }
        }
        var task = Tasks.Run(Outer());
        // Brings the task into the endless wait of Inner, so that both finally blocks are open
        // when it is disposed.
        stage.Frames(3);
        task.Dispose();
        Assert.Equal(["inner", "outer"], told);
        Assert.True(task.IsStopped);
    }

    class Plain : Component;

    [Fact]
    public void Component_tasks_end_in_the_dark_and_tied_ones_go_on()
    {
        var component = new GameObject("thing").Place().Add<Plain>();
        int own = 0,
            tied = 0;
        IEnumerator Count(Action count)
        {
            while (true)
            {
                count();
                yield return null;
            }
        }
        component.StartTask(Count(() => own++));
        component.RunTied(Count(() => tied++));
        stage.Frames(2);
        component.GameObject.SetActive(false);
        stage.Frames(2);
        // Both count once on starting and once in each of two frames, which makes 3. While the
        // object is inactive only the tied task goes on, to 5; destroying the object ends that one
        // too.
        Assert.Equal((3, 5), (own, tied));
        component.GameObject.Destroy();
        stage.Frames(2);
        Assert.Equal(5, tied);
    }

    [Fact]
    public void An_error_inside_ends_the_whole_task_with_its_finally()
    {
        stage.ExpectLog("inside");
        IEnumerator Outer()
        {
            try
            {
                yield return Inner();
            }
            finally
            {
                told.Add("cleaned");
            }
        }
        static IEnumerator Inner()
        {
            yield return null;
            throw new InvalidOperationException("inside");
        }
        // The exception reaches the log and not the caller, and the outer iterator is closed
        // although the error arose in the inner one.
        var task = Tasks.Run(Outer());
        stage.Frames(2);
        Assert.False(task.IsRunning);
        Assert.Equal(["cleaned"], told);
    }

    [Fact]
    public void A_future_that_tasks_waited_for_is_left_alone()
    {
        var future = new Future();
        IEnumerator Wait()
        {
            yield return future;
        }
        // Stopping one waiting task must not dispose the future, since another may wait for it, as
        // the next one does.
        Tasks.Run(Wait()).Dispose();
        var waiting = Tasks.Run(Wait());
        future.IsDone = true;
        stage.Frames(2);
        Assert.Equal((true, false), (waiting.IsFinished, future.IsDisposed));
    }

    /// <summary>
    /// Keeps a task waiting as long as MoveNext returns true, and records whether anyone disposed
    /// it.
    /// </summary>
    sealed class Future : IEnumerator, IDisposable
    {
        public bool IsDone,
            IsDisposed;

        public bool MoveNext() => !IsDone;

        public object? Current => null;

        public void Reset() { }

        public void Dispose() => IsDisposed = true;
    }
}
