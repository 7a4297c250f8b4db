using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Home;

/// <summary>The three stretches of a day in which a visit brings an expedition ticket. The client's notifications announce them.</summary>
static class LoginWindows
{
    const int HOUR = 3600,
        DAY = 24 * HOUR,
        JAPAN_OFFSET = 9 * HOUR;

    /// <summary>Hours of Japan's clock, like the notifications.</summary>
    static readonly (int From, int To, string Message)[] windows =
    [
        (12, 17, "ヒヨリから、昼の部の差し入れです。"),
        (18, 20, "ノクトから、夕の部の差し入れです。"),
        (21, 24, "ミカゲから、夜の部の差し入れです。"),
    ];

    /// <summary>Sends the ticket of the window that is open now to the present box, once.</summary>
    public static void Grant(Call call)
    {
        int midnight = call.Now - (call.Now + JAPAN_OFFSET) % DAY;
        foreach (var (from, to, message) in windows)
        {
            int start = midnight + from * HOUR;
            if (call.Now < start || call.Now >= midnight + to * HOUR || call.Player.Logins.LastWindowAt >= start)
                continue;
            call.Player.Logins.LastWindowAt = start;
            call.MustSave = true;
            Presents.Send(call, new Reward((int)RewardType.ReturnTicket, ExpeditionFormula.RETURN_TICKET_ID, 1), message);
        }
    }
}
