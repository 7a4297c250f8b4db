using Microsoft.AspNetCore.Http;
using Orvane.Model.ServerData;
using Orvane.Server.Accounts;
using Orvane.Server.Missions;
using Orvane.Server.Players;

namespace Orvane.Server.Calls;

/// <summary>Everything that the handler of one call works with. It takes time and chance from here, never from the machine.</summary>
sealed class Call
{
    PlayerState? player;

    public required World World { get; init; }

    /// <summary>The rows of the present events are still being made.</summary>
    public bool HasOldRows { get; init; }
    public required AccountStore Accounts { get; init; }
    public required IHeaderDictionary Headers { get; init; }
    public required long Account { get; init; }
    public required int Now { get; init; }
    public required Random Random { get; set; }

    /// <summary>The player as this call leaves it. What a refused call has changed here is dropped.</summary>
    public PlayerState Player
    {
        get => player ?? throw new Refusal(Code.NoPlayer, "The account has no player.");
        set => player = value;
    }

    public bool HasPlayer => player != null;

    /// <summary>Whether there is something to save.</summary>
    public PlayerState? PlayerOrNone => player;

    /// <summary>What has to be written together with the player, or not at all.</summary>
    public List<Action> Writes { get; } = [];

    /// <summary>Set when the player is to be saved although the call only reads.</summary>
    public bool MustSave { get; set; }

    public void AlsoSave(Action write) => Writes.Add(write);

    /// <summary>Tells what the player has done; missions count nothing else.</summary>
    public void Did(Deed deed, int subject = 0, int times = 1)
    {
        if (times > 0)
            MissionBoard.Count(this, deed, subject, times);
    }

    public string Secret => Headers["X-Orvane-Device-Secret"].ToString();
}
