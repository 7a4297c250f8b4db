using Orvane.Model.Api;
using Orvane.Model.ServerData;

namespace Orvane.Server;

/// <summary>
/// The rows hold the events of half a season. When the game stays open past that, the next ones are made in the background, and are due
/// as the player leaves the title or enters the town: there, nothing is under way that would be lost when the client goes back to the title
/// for them.
/// </summary>
sealed class NextRows(ServerClock clock, GameServerOptions options)
{
    /// <summary>They usually take a second. If they take longer, the next visit brings them, and the day's bonuses with them.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    readonly Lock gate = new();
    DateOnly edition = EditionNow(clock);
    Task? making;

    /// <summary>Whether players still have the rows of the last half.</summary>
    public bool AreMissing => making != null;

    /// <summary>Whether they are to be published before this call is answered.</summary>
    public async Task<bool> AreDue(string path)
    {
        if (options.MakeRows is not { } make)
            return false;
        lock (gate)
            if (EditionNow(clock) is var now && now != edition)
                (edition, making) = (now, Task.Run(make));
        if ((path != ApiPath.STATUS && path != ApiPath.HOME_INFO) || making is not { } begun)
            return false;
        try
        {
            await begun.WaitAsync(patience);
        }
        catch (TimeoutException)
        {
            return false;
        }
        catch (Exception error)
        {
            options.Log($"The events of {edition:yyyy-MM-dd} could not be made: {error}");
        }
        making = null;
        return begun.IsCompletedSuccessfully;
    }

    static DateOnly EditionNow(ServerClock clock) => Season.EditionAt(ServerClock.ToLocal(clock.Now));
}
