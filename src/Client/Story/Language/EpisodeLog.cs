namespace Orvane.Storyloom;

/// <summary>The newest texts of the "log" command. It outlives chained scripts.</summary>
public sealed class EpisodeLog
{
    public const int EpisodeLogMax = 100;

    readonly Queue<string> logs = [];

    public void Enqueue(string log)
    {
        logs.Enqueue(log + "\n");
        Shrink();
    }

    public void Shrink()
    {
        while (logs.Count > EpisodeLogMax)
            logs.Dequeue();
    }

    public void Clear()
    {
        logs.Clear();
        logs.TrimExcess();
    }

    public string GetAll() => string.Concat(logs.Select(log => log + "\n"));
}
