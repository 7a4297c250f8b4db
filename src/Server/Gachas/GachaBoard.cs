/*
 * Works out from the gacha plans and the player's log what can be drawn now, and puts decks and
 * rates into the form the client shows. Running is the common filter by time. List describes each
 * running plan with its open buttons and next step, while Decks turns the cards into sorted lists
 * with percentages. Nothing here changes the log; it is read with care for the run it was written
 * in, as old counts and steps must not carry over into a new one.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;

namespace Orvane.Server.Gachas;

/// <summary>The running gachas with what the player may still press, and their decks as texts.</summary>
static class GachaBoard
{
    /// <summary>
    /// The start belongs to the run and the end does not: a gacha that ends at 2000 is gone at
    /// 2000. The tutorial gacha is left out even while its time runs.
    /// </summary>
    public static IEnumerable<GachaPlan> Running(Call call) =>
        call.World.Data.Gachas.Where(plan =>
            plan.Gacha.GachaId != Model.GachaConstant.TUTORIAL_GACHA_ID && plan.Gacha.StartAt <= call.Now && call.Now < plan.Gacha.EndAt
        );

    /// <summary>
    /// A gacha whose buttons have all expired and that has no steps would have nothing to press, so
    /// it is not shown.
    /// </summary>
    public static List<AugmentedGacha> List(Call call) =>
        [
            .. Running(call)
                .Select(plan => Describe(call, plan))
                .Where(gacha => gacha.GachaButtons.Count > 0 || gacha.GachaStepUpButton != null),
        ];

    /// <summary>
    /// Asks for a plan with at least one step, as it falls back to the first.
    /// </summary>
    public static GachaStep NextStep(Call call, GachaPlan plan)
    {
        var log = call.Player.Gachas;
        int id = plan.Gacha.GachaId;
        // A step stored in an earlier run does not count, and the gacha starts over at its first
        // step.
        bool hasBegun = log.ByStepUp.TryGetValue(id, out var last) && IsInThisRun(plan, last);
        // A stored number that no longer matches a step also leads back to the first one.
        return hasBegun && plan.Steps.Find(step => step.Button.StepNumber == log.Steps.GetValueOrDefault(id)) is { } next
            ? next
            : plan.Steps[0];
    }

    /// <summary>
    /// Goes by the day of the last draw alone, without a look at the run.
    /// </summary>
    public static bool WasDrawnToday(Call call, GachaButton button) =>
        call.Player.Gachas.ByButton.GetValueOrDefault(button.GachaButtonId) is { } uses && GameDay.GoesOn(uses.LastAt, call.Now);

    /// <summary>
    /// Uses from an earlier run read as 0 here, so the old entry can stay until the next draw
    /// overwrites it.
    /// </summary>
    public static int Drawn(Call call, GachaPlan plan, GachaButton button) =>
        call.Player.Gachas.ByButton.GetValueOrDefault(button.GachaButtonId) is { } uses && IsInThisRun(plan, uses) ? uses.Count : 0;

    /// <summary>A gacha returns with later seasons under the same ids, and begins anew each time.</summary>
    static bool IsInThisRun(GachaPlan plan, GachaLog.Uses uses) => Season.IsSameRun(uses.Run, plan.Gacha.StartAt);

    /// <summary>
    /// Seconds left of an offer that runs from the player's first day; none for other buttons. That day lies ahead while the clock is behind.
    /// </summary>
    public static int? LeftSeconds(Call call, GachaButton button) =>
        button.StartDashHours * 3600 - Math.Max(0, call.Now - call.Player.Profile.CreatedAt);

    /// <summary>
    /// Fills one of two forms: a plan with steps has a pair of decks per step, any other a single
    /// pair. In each pair Kakutei is the confirmed deck and NotKakutei the plain one.
    /// </summary>
    public static GachaDeckList Decks(Call call, GachaPlan plan) =>
        plan.Steps.Count > 0
            ? new GachaDeckList
            {
                StepUp = plan.Steps.ConvertAll(step => new GachaDeckStep
                {
                    StepNumber = step.Button.StepNumber,
                    NotKakutei = Deck(call, step.Deck.Plain),
                    Kakutei = Deck(call, step.Deck.Confirmed),
                }),
            }
            : new GachaDeckList
            {
                NotStepUp = new GachaDeck { NotKakutei = Deck(call, plan.Deck.Plain), Kakutei = Deck(call, plan.Deck.Confirmed) },
            };

    /// <summary>A chance out of 100,000 as players read it.</summary>
    public static string Percent(int chance) => (chance / 1000m).ToString("0.000") + "%";

    /// <summary>
    /// LeftSeconds is null for a button without a first-day offer, and null is "not &lt;= 0", so
    /// such buttons stay. An offer of 24 hours has 86400 seconds; 90000 seconds after the first day
    /// it stands at -3600 and its button is dropped.
    /// </summary>
    static AugmentedGacha Describe(Call call, GachaPlan plan) =>
        new()
        {
            Gacha = plan.Gacha,
            GachaButtons =
            [
                .. plan
                    .Buttons.Where(button => LeftSeconds(call, button) is not <= 0)
                    .Select(button => new AugmentedGachaButton
                    {
                        GachaButton = button,
                        PlayerGachaDailyReset = button.IsDaily
                            ? new PlayerGachaDailyReset { AlreadyDrawn = WasDrawnToday(call, button) }
                            : null,
                        PlayerGachaLimitCount =
                            button.LimitCount != null ? new PlayerGachaLimitCount { DrawnCount = Drawn(call, plan, button) } : null,
                        PlayerGachaStartDash = LeftSeconds(call, button) is { } left
                            ? new PlayerGachaStartDash { LeftSeconds = left }
                            : null,
                    }),
            ],
            GachaStepUpButton = plan.Steps.Count > 0 ? NextStep(call, plan).Button : null,
        };

    static GachaDeckInfo? Deck(Call call, List<GachaCard> cards)
    {
        // An empty deck becomes null and not a list without cards, so a gacha without confirmed
        // draws shows none.
        if (cards.Count == 0)
            return null;
        var byRarity = cards.ToLookup(card => call.World.Row<Style>(card.StyleId).rarity);
        // Chances of 1500 and 500 add up to "2.000%". A rarity without cards gives an empty group
        // and thus "0.000%".
        string Rate(Rarity rarity) => Percent(byRarity[rarity].Sum(card => card.Chance));
        // Highest rarity first, and within it the picked-up cards first. Equals keep the order of
        // the deck. The position then sets DisplayPriority: three cards get 3, 2 and 1.
        var sorted = cards.OrderByDescending(card => call.World.Row<Style>(card.StyleId).rarity).ThenByDescending(card => card.IsPickup);
        return new GachaDeckInfo
        {
            RarityRates = new GachaRarityRates
            {
                SS = Rate(Rarity.Ss),
                S = Rate(Rarity.S),
                A = Rate(Rarity.A),
            },
            Cards =
            [
                .. sorted.Select(
                    (card, place) =>
                        new GachaDeckCard
                        {
                            StyleId = card.StyleId,
                            Rarity = (int)call.World.Row<Style>(card.StyleId).rarity,
                            IsPickup = card.IsPickup,
                            Rate = Percent(card.Chance),
                            DisplayPriority = cards.Count - place,
                        }
                ),
            ],
        };
    }
}
