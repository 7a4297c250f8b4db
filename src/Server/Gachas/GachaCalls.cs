/*
 * Answers the gacha calls: listing, showing decks, and drawing by button or by step. Press and
 * Step find the pressed button among the running gachas, check version and limits, take the
 * payment, note the use in the player's log and end in the common Draw. That draws the cards by
 * their chances, gives styles and bonus items and counts the deed. GachaBoard supplies the rules
 * for what is running, used up or next.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Server.Switches;

namespace Orvane.Server.Gachas;

/// <summary>Drawing styles.</summary>
static class GachaCalls
{
    public static void Add(Endpoints endpoints, ServerSwitches switches)
    {
        endpoints.Read(ApiPath.GACHA_LIST, call => new GachaList { Gachas = GachaBoard.List(call) });
        endpoints.Read(ApiPath.GACHA_DECK_LIST, (call, request) =>
            GachaBoard.Decks(call, Plan(call, request.GachaId, request.GachaVersion))
        );
        endpoints.Change(ApiPath.GACHA_BUTTON_DRAW, (call, request) =>
        {
            // Asked inside the handler, so a switch turned while the server runs takes effect with
            // the next draw; list and decks stay readable.
            Refusal.Unless(!switches.Areas.Gacha, "", Code.Maintenance);
            return Press(call, request);
        });
        endpoints.Change(ApiPath.GACHA_STEP_UP_BUTTON_DRAW, (call, request) =>
        {
            Refusal.Unless(!switches.Areas.Gacha, "", Code.Maintenance);
            return Step(call, request);
        });
    }

    /// <summary>
    /// Refuses a client that still shows an older version, whose deck or price may differ. A gacha
    /// without a version counts as 0.
    /// </summary>
    static GachaPlan Plan(Call call, int gachaId, int version)
    {
        var plan = GachaBoard.Running(call).FirstOrDefault(plan => plan.Gacha.GachaId == gachaId);
        Refusal.Unless(plan != null && (plan.Gacha.GachaVersion ?? 0) == version, "The gacha is over or has changed.");
        return plan!;
    }

    static GachaButtonResultList Press(Call call, DrawGachaButtonRequest request)
    {
        // Searches running gachas only, so a button of an ended one is as unknown as one that
        // never existed.
        var button = GachaBoard
            .Running(call)
            .SelectMany(plan => plan.Buttons)
            .FirstOrDefault(button => button.GachaButtonId == request.GachaButtonId);
        Refusal.Unless(button != null, "There is no such button.");
        var plan = Plan(call, button!.GachaId, request.GachaVersion);
        Refusal.Unless(!button.IsDaily || !GachaBoard.WasDrawnToday(call, button), "The draw was used today.");
        // Read before the log entry is replaced below, where it is the base for the new count.
        int drawn = GachaBoard.Drawn(call, plan, button);
        Refusal.Unless(button.LimitCount == null || drawn < button.LimitCount, "The draw is used up.");
        // Null, for buttons without such an offer, passes this check.
        Refusal.Unless(GachaBoard.LeftSeconds(call, button) is not <= 0, "The offer is over.");

        // Stands after all checks and before the log is written, so a refused press costs nothing
        // and a failed payment uses up no draw.
        Pay(call, button.RequiredCurrency, button.RequiredGachaTicketId, button.RequiredQuantity);
        // Counts presses, not cards: a button that draws ten raises it by 1. When a new run
        // begins, the entry starts again at 1.
        call.Player.Gachas.ByButton[button.GachaButtonId] = Use(call, plan, drawn + 1);
        return Draw(call, plan, plan.Deck, button.DrawCount, button.IsKakutei);
    }

    // After its last step a gacha stays there.
    static GachaButtonResultList Step(Call call, DrawGachaStepUpButtonRequest request)
    {
        var plan = GachaBoard
            .Running(call)
            .FirstOrDefault(plan => plan.Steps.Exists(step => step.Button.GachaStepUpButtonId == request.GachaStepUpButtonId));
        Refusal.Unless(plan != null, "There is no such button.");
        // Called for its version check; the plan it returns is the one already found.
        Plan(call, plan!.Gacha.GachaId, request.GachaVersion);
        var step = GachaBoard.NextStep(call, plan);
        // Of all the steps only the next one may be pressed, which keeps a player from repeating a
        // cheap step or skipping ahead.
        Refusal.Unless(step.Button.GachaStepUpButtonId == request.GachaStepUpButtonId, "Another step comes first.");

        Pay(call, step.Button.RequiredCurrency, step.Button.RequiredGachaTicketId, step.Button.RequiredQuantity);
        call.Player.Gachas.Steps[plan.Gacha.GachaId] = step.Button.NextStepNumber ?? step.Button.StepNumber;
        // Has to be stored along with the step number, because NextStep trusts that number only if
        // the run noted here is the present one. The count stays 0, as steps have no limit of
        // their own here.
        call.Player.Gachas.ByStepUp[plan.Gacha.GachaId] = Use(call, plan);
        return Draw(call, plan, step.Deck, step.Button.DrawCount, step.Button.IsKakutei);
    }

    /// <summary>
    /// Run takes the start of the gacha and not the time of the draw, so that later reads can tell
    /// one run from another.
    /// </summary>
    static GachaLog.Uses Use(Call call, GachaPlan plan, int count = 0) =>
        new()
        {
            Count = count,
            LastAt = call.Now,
            Run = plan.Gacha.StartAt,
        };

    /// <summary>
    /// A button without a currency is paid with gacha tickets.
    /// </summary>
    static void Pay(Call call, int? currency, int? ticketId, int quantity)
    {
        if (currency != null)
            Wallet.Pay(call, (Currency)currency, quantity);
        else
            Wallet.Pay(call, RewardType.GachaTicket, ticketId ?? 0, quantity);
    }

    static GachaButtonResultList Draw(Call call, GachaPlan plan, GachaCards deck, int count, bool isLastConfirmed)
    {
        // Only the last card comes from the confirmed deck: with a count of 10, the first nine are
        // plain. ToList fixes the outcome, as a lazy query would draw anew each time it is read.
        var drawn = Enumerable
            .Range(1, count)
            .Select(i => Draw(call.Random, isLastConfirmed && i == count ? deck.Confirmed : deck.Plain))
            .ToList();
        var styles = Rewards.Give(call, drawn.Select(id => new Reward(RewardType.Style, id)));
        var bonus = Rewards.Give(call, plan.BonusItems);
        // Counts the cards drawn, unlike the log above, which counts presses.
        call.Did(Deed.Draw, plan.Gacha.GachaId, count);
        return new GachaButtonResultList
        {
            Styles = styles.Styles,
            Items = plan.BonusItems,
            QuantityOverflow = styles.QuantityOverflow || bonus.QuantityOverflow,
        };
    }

    /// <summary>
    /// The lot falls below the sum of the chances, which therefore need not reach a fixed total.
    /// With chances 10, 30 and 60, a lot of 25 drops to 15 and then to -15, which picks the second
    /// card. A card with chance 0 is never picked, and a deck without any chance ends in the
    /// exception.
    /// </summary>
    internal static int Draw(Random random, List<GachaCard> cards)
    {
        int lot = random.Next(cards.Sum(card => card.Chance));
        foreach (var card in cards)
            if ((lot -= card.Chance) < 0)
                return card.StyleId;
        throw new InvalidDataException("The deck is empty.");
    }
}
