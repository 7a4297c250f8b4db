/*
 * Registers the endpoints by which a player is created, visits, reads its own state and edits its
 * profile. Each handler works on the call's player, mostly handing over to PlayerView, PartyCalls,
 * BattleCalls and the like for the answer. The newcomer flag ties them together: creation sets it,
 * and the first Visit after that clears it.
 */
using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Orvane.Server.Battles;
using Orvane.Server.Calls;
using Orvane.Server.Home;
using Orvane.Server.Organization;
using Orvane.Server.Quests;

namespace Orvane.Server.Players;

/// <summary>Creating a player, looking at it, and what it writes about itself.</summary>
static class PlayerCalls
{
    public static void Add(Endpoints endpoints)
    {
        endpoints.Change(
            ApiPath.PLAYER_CREATE,
            (call, request) =>
            {
                // Read before Create, after which the call has a player in any case. When the
                // request is repeated, the existing player is answered with AlreadyCreated set,
                // and the nickname that was sent is ignored.
                bool exists = call.HasPlayer;
                if (!exists)
                    NewPlayer.Create(call, TextRules.Nickname(request.NickName)).Profile.IsNewcomer = true;
                return new PlayerCreateResult
                {
                    PlayerId = call.Player.Profile.PlayerId,
                    AlreadyCreated = exists,
                    IsNewcomer = call.Player.Profile.IsNewcomer,
                };
            },
            Access.Account
        );
        endpoints.Do(ApiPath.PLAYER_LOGIN, (call, _) => Visit(call));

        endpoints.Read(ApiPath.PLAYER_INFO, call =>
        {
            // All menus ask this when the player comes back to them, and a reminder may have called him.
            LoginWindows.Grant(call);
            // Built after the grant, so that the answer shows the balances as the grant left them.
            return PlayerView.Status(call);
        });
        endpoints.Read(ApiPath.PLAYER_DETAIL, PlayerView.Detail);
        endpoints.Read(ApiPath.PLAYER_SUMMARY, call => new PlayerSummary
        {
            Player = PlayerView.Status(call),
            Parties = call.Player.Parties.Parties,
            LatestParty = PartyCalls.Latest(call),
            Characters = call.Player.Figures.Characters,
            Styles = call.Player.Figures.Styles,
            Weapons = call.Player.Gear.Weapons,
            Armors = call.Player.Gear.Armors,
            Accessories = call.Player.Gear.Accessories,
            EquipmentBag = PlayerView.EquipmentBag(call),
            Items = call.Player.Bag.Items,
            Formations = call.Player.Bag.Formations,
            QuestResume = BattleCalls.Resume(call),
            QuestInfo = QuestProgress.Info(call),
        });

        endpoints.Do(ApiPath.PLAYER_NICKNAME_UPDATE, (call, request) =>
            call.Player.Profile.NickName = TextRules.Nickname(request.NickName)
        );
        endpoints.Do(ApiPath.PLAYER_COMMENT_UPDATE, (call, request) => call.Player.Profile.Comment = TextRules.Comment(request.Comment));
        endpoints.Do(ApiPath.PLAYER_FAVORITE_UPDATE, (call, request) =>
        {
            // Refused before anything is assigned; an unowned style never becomes the favourite
            // here.
            Refusal.Unless(call.Player.Style(request.StyleId) != null, $"Style {request.StyleId} is not owned.");
            call.Player.Profile.FavoriteStyleId = request.StyleId;
        });
    }

    /// <summary>Records that the player is there; missions count one visit a game day.</summary>
    public static void Visit(Call call)
    {
        // Must compare with the old LastVisitAt, so it comes before the line that overwrites it. A
        // second visit on the same game day moves the time but adds no deed.
        if (!GameDay.GoesOn(call.Player.Profile.LastVisitAt, call.Now))
            call.Did(Deed.Visit);
        call.Player.Profile.LastVisitAt = call.Now;
        // The flag is cleared only after this check, so the welcome step runs on one visit and not
        // on later ones.
        if (call.Player.Profile.IsNewcomer)
            PartyCalls.WelcomeDrawn(call);
        call.Player.Profile.IsNewcomer = false;
    }
}
