using System.Collections.Concurrent;
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Making;

/// <summary>What a stage works with: the rows to look at, and the shelves to lay its bundles on.</summary>
public sealed class Production(Tables master, ServerTables server, Workshop workshop, Progress progress)
{
    public Tables Master => master;
    public ServerTables Server => server;

    /// <summary>Most bundles are there already. Those don't ask for their content, so nothing need be made in advance.</summary>
    public bool IsRepair { get; init; }

    /// <summary>For what is costly to make.</summary>
    public Workshop Workshop => workshop;

    /// <summary>Bundles for the asset server.</summary>
    public ParcelShelf Bundles { get; } = new();

    /// <summary>Bundles that the application carries; their assets are found by resource path.</summary>
    public ParcelShelf Resources { get; } = new();

    /// <summary>Does many things on several cores and shows how far it is.</summary>
    public void ForEach(int count, Action<int> work)
    {
        int done = 0;
        try
        {
            // One by one: what takes long must not wait behind its like.
            var order = Partitioner.Create(Enumerable.Range(0, count), EnumerablePartitionerOptions.NoBuffering);
            Parallel.ForEach(order, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
            {
                work(i);
                progress.Show(Interlocked.Increment(ref done), count);
            });
        }
        catch (AggregateException e)
        {
            throw new InvalidOperationException(
                string.Join('\n', e.InnerExceptions.Select(inner => inner.Message).Distinct()),
                e.InnerExceptions[0]
            );
        }
    }
}

/// <summary>One line that tells how far a stage is; in a log, a line every second.</summary>
public sealed class Progress(TextWriter output, bool isLog)
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    readonly Lock gate = new();
    readonly System.Diagnostics.Stopwatch sinceShown = new();
    string stage = "";

    public void Begin(string title)
    {
        stage = title;
        sinceShown.Restart();
    }

    public void Show(int done, int count)
    {
        lock (gate)
        {
            if (!isLog)
                output.Write($"\rcontent: {stage} {done} of {count}{(done == count ? "\n" : "")}");
            else if (sinceShown.Elapsed > pause)
            {
                output.WriteLine($"content: {stage} {done} of {count}");
                sinceShown.Restart();
            }
        }
    }
}
