using System.Runtime.CompilerServices;
using R3;

namespace Engine;

/// <summary>The places in the frame that streams can follow: Observable.EveryUpdate(FrameStreams.Late) and the like.</summary>
public static class FrameStreams
{
    public static FramePlace Update { get; } = new(startsNextFrame: true);
    public static FramePlace Fixed { get; } = new(startsNextFrame: false);
    public static FramePlace Late { get; } = new(startsNextFrame: false);
    public static FramePlace End { get; } = new(startsNextFrame: false);

    /// <summary>Streams are used before the first frame runs.</summary>
    [ModuleInitializer]
    internal static void Connect()
    {
        ObservableSystem.DefaultFrameProvider = Update;
        ObservableSystem.DefaultTimeProvider = FrameTimers.Scaled;
        ObservableSystem.RegisterUnhandledExceptionHandler(error => Log.Error("stream", error));
    }

    /// <summary>The property's value at once, then once per frame when it differs; also while the source is inactive.</summary>
    public static Observable<TValue> Watch<TSource, TValue>(this TSource source, Func<TSource, TValue> value)
        where TSource : class => Observable.EveryValueChanged(source, value, Update);

    internal static void Reset()
    {
        Update.Clear();
        Fixed.Clear();
        Late.Clear();
        End.Clear();
    }
}

/// <summary>Runs per-frame streams in the order of their subscription.</summary>
public sealed class FramePlace(bool startsNextFrame) : FrameProvider
{
    readonly List<(IFrameRunnerWorkItem? Item, int From)> items = [];

    public override long GetFrameCount() => Time.FrameCount;

    public override void Register(IFrameRunnerWorkItem callback) =>
        items.Add((callback, startsNextFrame ? Time.FrameCount + (FrameLoop.IsLateInFrame ? 2 : 1) : 0));

    internal void Run()
    {
        int count = items.Count;
        bool hasHoles = false;
        for (int i = 0; i < count; i++)
        {
            var (item, from) = items[i];
            if (item == null || from > Time.FrameCount)
                continue;
            bool goesOn = false;
            try
            {
                goesOn = item.MoveNext(Time.FrameCount);
            }
            catch (Exception error)
            {
                Log.Error("stream", error);
            }
            if (!goesOn)
            {
                items[i] = (null, 0);
                hasHoles = true;
            }
        }
        if (hasHoles)
            items.RemoveAll(static one => one.Item == null);
    }

    internal void Clear() => items.Clear();
}
