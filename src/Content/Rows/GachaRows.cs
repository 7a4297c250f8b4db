/*
 * Writes the gacha pages into the draft as master rows and, except for the tutorial page, as plans
 * in draft.Server.Gachas with dates, buttons and card chances. Add is the way in: it passes the
 * ordinary pages to Page, which turns button plans into numbered records, and leaves the step-up
 * page to AddSteps, which builds its own buttons. Both get their chances from Deck. The calls to
 * Page share one button counter, so their order decides the button ids.
 */
using Orvane.Content.Cast;
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Rows;

/// <summary>The draws: their pages, buttons, decks and steps.</summary>
sealed class GachaRows(Draft draft)
{
    public const int TutorialPage = Model.GachaConstant.TUTORIAL_GACHA_ID;

    public const int Standard = 1001,
        Paid = 1002,
        Limited = 1003,
        ByTicket = 1004,
        StepUp = 1005,
        StartDash = 1006;

    readonly Calendar day = draft.Calendar;
    /// <summary>
    /// The last button id given out, counted on across pages: Standard gets 1 to 3, Paid 4 and 5,
    /// Limited 6 and 7, ByTicket 8 to 10, StartDash 11. A button inserted earlier shifts the later
    /// ids.
    /// </summary>
    int button;

    public void Add()
    {
        draft.Add(new Model.Master.Gacha { id = TutorialPage, gacha_banner = TutorialPage });

        Page(
            Standard,
            70,
            (Calendar.AlwaysFrom, Calendar.AlwaysTo),
            Deck(3, 30, Playbill.StarsOf(Standard)),
            Button("ひとりを招く", 1, Currency.Jewel, 300),
            Button("十人を招く", 10, Currency.Jewel, 3000, confirmed: true),
            Button("本日のひとり", 1, Currency.Jewel, 0, isDaily: true)
        );
        Page(
            Paid,
            30,
            day.Seats,
            Deck(5, 38, Playbill.StarsOf(Paid)),
            Button("特別席で十人", 10, Currency.PaidJewel, 1500, confirmed: true),
            ByTickets("花の招待状で", 1, ItemRows.PetalTicket, confirmed: true)
        );
        // Only Plain is filled because neither button is confirmed; a confirmed one would need
        // Deck's Confirmed cards too.
        Page(
            Limited,
            50,
            day.Suitor,
            new() { Plain = Deck(6, 33, Playbill.StarsOf(Limited)).Plain },
            Button("おひとり三回まで", 10, Currency.PaidJewel, 1000, limit: 3),
            ByTickets("おひとり一回まで", 1, ItemRows.FarewellTicket, limit: 1)
        );
        Page(
            ByTicket,
            20,
            (Calendar.AlwaysFrom, Calendar.AlwaysTo),
            Deck(3, 30, Playbill.StarsOf(ByTicket)),
            ByTickets("招待状を一枚", 1, ItemRows.DrawTicket),
            ByTickets("招待状を五枚", 5, ItemRows.DrawTicket),
            ByTickets("特別招待状を一枚", 1, ItemRows.WeaponTicket, confirmed: true)
        );
        Page(
            StartDash,
            60,
            (Calendar.AlwaysFrom, Calendar.AlwaysTo),
            Deck(8, 45, Playbill.StarsOf(StartDash)),
            Button("旅立ちの十人", 10, Currency.PaidJewel, 1500, confirmed: true, limit: 1, startDashHours: 168)
        );
        AddSteps();
    }

    /// <summary>
    /// Button ids go on from the page before, while the sort order starts at 1 again. The query
    /// must run just once, as here, since each run counts button up.
    /// </summary>
    void Page(int id, int priority, (int From, int To) run, GachaCards deck, params GachaButtonPlan[] buttons)
    {
        draft.Add(new Model.Master.Gacha { id = id, gacha_banner = id });
        draft.Server.Gachas.Add(
            new()
            {
                Gacha = Record(id, priority, run),
                Deck = deck,
                Buttons = [.. buttons.Select((plan, i) => plan.ToRecord(id, ++button, i + 1))],
                BonusItems =
                    id == Limited
                        ?
                        [
                            new()
                            {
                                Type = (int)RewardType.GeneralPiece,
                                Id = 104001,
                                Quantity = 3,
                            },
                        ]
                        : [],
            }
        );
    }

    /// <summary>
    /// A run up to Calendar.AlwaysTo hides its end. StartDash is the exception: its run is just as
    /// long, but its button carries a limit of 168 hours.
    /// </summary>
    static Model.Api.Gacha Record(int id, int priority, (int From, int To) run) =>
        new()
        {
            GachaId = id,
            Name = Titles.OfGacha(id),
            StartAt = run.From,
            EndAt = run.To,
            DisplaysEndAt = run.To != Calendar.AlwaysTo || id == StartDash,
            Priority = priority,
            GachaVersion = 1,
        };

    /// <summary>
    /// Leaves Ticket null, as ByTickets leaves Currency null, so a plan names one kind of payment
    /// and not both.
    /// </summary>
    static GachaButtonPlan Button(
        string name,
        int count,
        Currency currency,
        int price,
        bool confirmed = false,
        bool isDaily = false,
        int? limit = null,
        int? startDashHours = null
    ) => new(name, count, (int)currency, null, price, confirmed, isDaily, limit, startDashHours);

    /// <summary>
    /// The price is the draw count, one ticket for each style: five draws require a quantity of 5.
    /// </summary>
    static GachaButtonPlan ByTickets(string name, int count, int ticket, bool confirmed = false, int? limit = null) =>
        new(name, count, null, ticket, count, confirmed, false, limit, null);

    sealed record GachaButtonPlan(
        string Name,
        int Count,
        int? Currency,
        int? Ticket,
        int Price,
        bool IsConfirmed,
        bool IsDaily,
        int? Limit,
        int? StartDashHours
    )
    {
        public Model.Api.GachaButton ToRecord(int gacha, int id, int order) =>
            new()
            {
                GachaButtonId = id,
                GachaId = gacha,
                Name = Name,
                IsKakutei = IsConfirmed,
                DrawCount = Count,
                RequiredCurrency = Currency,
                RequiredGachaTicketId = Ticket,
                RequiredQuantity = Price,
                LimitCount = Limit,
                StartDashHours = StartDashHours,
                IsDaily = IsDaily,
                SortOrder = order,
            };
    }

    /// <summary>
    /// Goes past Page because deck and button change with each step and so belong in plan.Steps.
    /// The ids from 9001 to 9005 stand apart from the counter, so new pages don't shift them.
    /// </summary>
    void AddSteps()
    {
        draft.Add(new Model.Master.Gacha { id = StepUp, gacha_banner = StepUp });
        var gacha = Record(StepUp, 40, day.Run(-2, 9));
        gacha.IsStepUp = true;
        var plan = new GachaPlan { Gacha = gacha };
        // The rate pages say that step N draws N styles, the last of them guaranteed.
        int[] prices = [300, 500, 700, 900, 1200],
            best = [3, 4, 5, 7, 10];
        // Step 1 costs 300 with 3 percent for the best; step 5 costs 1200 with 10 percent, and its
        // null next step ends the chain. A further step needs an entry in prices, in best and in
        // the string of numerals, or the index runs out of range.
        for (int step = 1; step <= 5; step++)
            plan.Steps.Add(
                new()
                {
                    Deck = Deck(best[step - 1], 33, Playbill.StarsOf(StepUp)),
                    Button = new()
                    {
                        GachaStepUpButtonId = 9000 + step,
                        GachaId = StepUp,
                        Name = $"{"一二三四五"[step - 1]}段目へ",
                        IsKakutei = true,
                        DrawCount = step,
                        RequiredCurrency = (int)Currency.Jewel,
                        RequiredQuantity = prices[step - 1],
                        StepNumber = step,
                        NextStepNumber = step < 5 ? step + 1 : null,
                    },
                }
            );
        draft.Server.Gachas.Add(plan);
    }

    /// <summary>All styles by rarity, the pickups taking half of the best; a confirmed draw knows only S and better.</summary>
    static GachaCards Deck(int bestPercent, int goodPercent, int[] pickups)
    {
        // Chances are thousandths of a percent, so a full deck adds up to 100000. Deck(3, 30)
        // gives SS 3000, S 30000 and A 67000. Confirmed hands A's part to S, making 97000, and A's
        // chance of 0 yields no cards.
        return new() { Plain = Cards(bestPercent, goodPercent), Confirmed = Cards(bestPercent, 100 - bestPercent) };

        List<GachaCard> Cards(int best, int good)
        {
            var cards = new List<GachaCard>();
            // The two halves of best * 500 make up the whole share of SS. Except keeps a pickup
            // from getting a second card, but only in the SS pool, so pickups have to be SS
            // styles.
            Share(best * 500, pickups, true);
            Share(best * 500, Ids(Rarity.Ss).Except(pickups), false);
            Share(good * 1000, Ids(Rarity.S), false);
            Share((100 - best - good) * 1000, Ids(Rarity.A), false);
            return cards;

            // Splits a chance evenly and gives the remainder out one by one from the front: 1500
            // over 7 styles makes 215 for two and 214 for five. Without styles the loop adds
            // nothing, and the deck falls short by that chance.
            void Share(int chance, IEnumerable<int> styles, bool isPickup)
            {
                if (chance == 0)
                    return;
                int[] ids = [.. styles];
                for (int i = 0; i < ids.Length; i++)
                    cards.Add(
                        new()
                        {
                            StyleId = ids[i],
                            IsPickup = isPickup,
                            Chance = chance / ids.Length + (i < chance % ids.Length ? 1 : 0),
                        }
                    );
            }
        }

        static IEnumerable<int> Ids(Rarity rarity) => Troupe.Guises.Where(guise => guise.Rarity == rarity).Select(guise => guise.Id);
    }
}
