/*
 * Keeps parties that are away as entries in the player's Dojo log, each with its start, its end
 * and its five characters. Start adds an entry after checking that the expedition is open and the
 * characters are free. An entry leaves the log through Finish, reached either by completing an
 * expedition that is back or by CallBack, which takes payment if the party is still away. Finish
 * grows the characters, draws the rewards and hands them out. The paid returns of a day are
 * counted in the same log and read through Returns, which knows when the count is stale.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Server.Quests;

namespace Orvane.Server.Dojo;

/// <summary>Parties of five that are away for hours and come back with things.</summary>
static class ExpeditionCalls
{
    /// <summary>
    /// Each character gains this for every required hour, so an expedition of 8 hours brings 2400,
    /// even if the party was called back early.
    /// </summary>
    const int STYLE_EXP_PER_HOUR = 300;

    // The client ends an expedition by its own clock.
    const int EARLY_SECONDS = 2;

    public static void Add(Endpoints endpoints)
    {
        // Expeditions nobody is on are listed too, with an empty party and no times, so the client
        // sees what it can start.
        endpoints.Read(ApiPath.DOJO_EXPEDITION_LIST, call => new ExpeditionList
        {
            Expeditions =
            [
                .. call
                    .World.Array<Model.Master.Expedition>()
                    .Where(row => IsOpen(call, row))
                    .Select(row => Running(call, row.id) ?? new Model.Api.Expedition { ExpeditionId = row.id, CharacterIds = [] }),
            ],
            ExpeditionReturnState = new ExpeditionReturnState { ReturnCount = Returns(call) },
        });
        endpoints.Do(ApiPath.DOJO_EXPEDITION_START, Start);
        endpoints.Change(ApiPath.DOJO_EXPEDITION_COMPLETE, (call, request) =>
        {
            // Null when the id is not running, so completing twice is refused: the first call has
            // removed the entry.
            var expedition = Running(call, request.ExpeditionId);
            Refusal.Unless(expedition != null && IsBack(call, expedition), "The expedition is not back.");
            return Finish(call, expedition!);
        });
        endpoints.Change(ApiPath.DOJO_EXPEDITION_RETURN, CallBack);
        endpoints.Read(ApiPath.DOJO_EXPEDITION_NOTIFY, Notify);
    }

    /// <summary>
    /// Counts without the leeway of EARLY_SECONDS: a party due at 1000 can be completed at 998 but
    /// is counted only from 1000.
    /// </summary>
    public static NotifyResult Notify(Call call) => new() { Count = call.Player.Dojo.Expeditions.Count(e => e.EndAt <= call.Now) };

    /// <summary>
    /// A required quest of 0 means the expedition is open from the start; otherwise one clear is
    /// enough.
    /// </summary>
    static bool IsOpen(Call call, Model.Master.Expedition row) =>
        row.required_quest_id == 0 || QuestProgress.Clears(call, row.required_quest_id) > 0;

    static Model.Api.Expedition? Running(Call call, int id) => call.Player.Dojo.Expeditions.Find(e => e.ExpeditionId == id);

    static bool IsBack(Call call, Model.Api.Expedition expedition) => call.Now >= expedition.EndAt - EARLY_SECONDS;

    /// <summary>
    /// The count is not cleared when a day ends. A ReturnDay before today simply makes it read as
    /// 0, and the next paid return overwrites both fields.
    /// </summary>
    static int Returns(Call call) => call.Player.Dojo.ReturnDay >= GameDay.Of(call.Now).DayNumber ? call.Player.Dojo.Returns : 0;

    static void Start(Call call, ExpeditionStartRequest request)
    {
        var row = call.World.Get<Model.Master.Expedition>(request.ExpeditionId);
        Refusal.Unless(row != null && IsOpen(call, row) && Running(call, row.id) == null, "This expedition cannot start.");
        // A query that runs anew for each id below; the new entry is added only after the check,
        // so the party never collides with itself.
        var away = call.Player.Dojo.Expeditions.SelectMany(e => e.CharacterIds);
        // Both counts are needed: six ids with one repeated have five distinct values but still
        // must not pass.
        Refusal.Unless(
            request.CharacterIds.Distinct().Count() == ExpeditionFormula.PARTY
                && request.CharacterIds.Count == ExpeditionFormula.PARTY
                && request.CharacterIds.TrueForAll(id => call.Player.Character(id) != null && !away.Contains(id)),
            "Five characters who are here have to go."
        );
        // EndAt is fixed here, so later checks need only the entry and not the expedition's row.
        call.Player.Dojo.Expeditions.Add(
            new Model.Api.Expedition
            {
                ExpeditionId = row!.id,
                StartAt = call.Now,
                EndAt = call.Now + ExpeditionFormula.Seconds(row),
                CharacterIds = request.CharacterIds,
            }
        );
    }

    static ExpeditionResult CallBack(Call call, ExpeditionReturnRequest request)
    {
        var expedition = Running(call, request.ExpeditionId);
        Refusal.Unless(expedition != null, "Nobody is away.");
        // A party that is already back is finished free of charge, whatever payment the request
        // names.
        if (IsBack(call, expedition!))
            return Finish(call, expedition!);
        var row = call.World.Row<Model.Master.Expedition>(request.ExpeditionId);
        switch ((RewardType)request.ItemType)
        {
            case RewardType.GeneralResource:
                // The daily limit holds for jewels alone; returns by ticket neither check nor
                // raise the count.
                Refusal.Unless(Returns(call) < ExpeditionFormula.JEWEL_RETURNS_A_DAY, "Nobody else can be called back today.");
                // Paid before the count rises and before Finish, so an exception here leaves both
                // the count and the party as they were.
                Wallet.Pay(call, Currency.Jewel, row.jewel_cost);
                (call.Player.Dojo.Returns, call.Player.Dojo.ReturnDay) = (Returns(call) + 1, GameDay.Of(call.Now).DayNumber);
                break;
            case RewardType.ReturnTicket:
                Wallet.Pay(call, RewardType.ReturnTicket, ExpeditionFormula.RETURN_TICKET_ID, row.ticket_cost);
                break;
            default:
                throw new Refusal(Code.Refused, "A return is paid with jewels or tickets.");
        }
        return Finish(call, expedition!);
    }

    static ExpeditionResult Finish(Call call, Model.Api.Expedition expedition)
    {
        var row = call.World.Row<Model.Master.Expedition>(expedition.ExpeditionId);
        // Taken out before anything is given, which frees both the characters and the expedition
        // for a new start.
        call.Player.Dojo.Expeditions.Remove(expedition);
        var stats = new StatGrowth(call, row.growth_difficulty);
        // ConvertAll runs at once, so the growth is complete before rewards are drawn. The five
        // characters share one StatGrowth.
        var growths = expedition.CharacterIds.ConvertAll(id => Grow(call, call.Player.Character(id)!, row, stats));
        // Each drop group is drawn once per required hour: 4 hours with 2 groups make 8 draws,
        // merged into one list.
        var rewards = Drops.Merge(
            Enumerable.Range(0, row.required_hours).SelectMany(_ => row.drop_group_ids.Select(group => Drops.Draw(call, group)))
        );
        var gift = Rewards.Give(call, rewards);
        call.Did(Deed.Expedition, row.id);
        return new ExpeditionResult
        {
            CharacterGrowths = growths,
            Rewards = rewards,
            StyleRewards = gift.QuestStyles,
            SendToPresentBox = gift.SendToPresentBox,
            QuantityOverflow = gift.QuantityOverflow,
        };
    }

    // The character's highest style tells what it grows best at.
    static ExpeditionCharacterGrowth Grow(Call call, CharacterDetail character, Model.Master.Expedition row, StatGrowth stats)
    {
        // Among styles of equal level the one earlier in the list wins, since the sort is stable.
        // A character without a style yields null, which is passed on to the growth.
        var style = call
            .Player.Figures.Styles.OrderByDescending(s => s.Level)
            .Select(s => call.World.Row<Style>(s.StyleId))
            .FirstOrDefault(s => s.character_id == character.CharacterId);
        var growth = new ExpeditionCharacterGrowth { CharacterId = character.CharacterId, BeforeStyleExp = character.TotalStyleExp };
        for (int hour = 0; hour < row.required_hours; hour++)
            stats.Grow(character, style, growth);
        // Adds to the character and reports the new total in one go; BeforeStyleExp had to be read
        // above, before this line changes it.
        growth.AfterStyleExp = character.TotalStyleExp += row.required_hours * STYLE_EXP_PER_HOUR;
        return growth;
    }
}
