using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests;

public class GachaTests(GameFixture game) : IClassFixture<GameFixture>
{
    [Fact]
    public async Task A_draw_costs_what_the_button_says_and_daily_ones_come_once()
    {
        var device = await game.RichPlayer();
        var list = (await device.Post(ApiPath.GACHA_LIST)).Gachas;
        Assert.DoesNotContain(list, g => g.Gacha.GachaId == 990001);
        foreach (var gacha in list)
        {
            var deck = await device.Post(
                ApiPath.GACHA_DECK_LIST,
                new { gacha_id = gacha.Gacha.GachaId, gacha_version = gacha.Gacha.GachaVersion }
            );
            Assert.True(deck.NotStepUp != null ^ deck.StepUp != null);
        }

        var ten = list.SelectMany(g => g.GachaButtons)
            .First(b => b.GachaButton is { DrawCount: 10, IsKakutei: true, RequiredCurrency: 2, LimitCount: null })
            .GachaButton;
        var before = await device.Post(ApiPath.PLAYER_INFO);
        var drawn = await device.Post(ApiPath.GACHA_BUTTON_DRAW, new { gacha_button_id = ten.GachaButtonId, gacha_version = 1 });
        var after = await device.Post(ApiPath.PLAYER_INFO);
        Assert.Equal(ten.RequiredQuantity, before.Free + before.Paid - after.Free - after.Paid);
        Assert.Equal(10, drawn.Styles.Count);
        Assert.True(game.Server.World.Row<Style>(drawn.Styles[^1].StyleId).rarity >= Rarity.S);
        Assert.Equal(4000, await device.Refused(ApiPath.GACHA_BUTTON_DRAW, new { gacha_button_id = ten.GachaButtonId, gacha_version = 2 }));

        var daily = list.SelectMany(g => g.GachaButtons).First(b => b.GachaButton.IsDaily);
        Assert.False(daily.PlayerGachaDailyReset!.AlreadyDrawn);
        object press = new { gacha_button_id = daily.GachaButton.GachaButtonId, gacha_version = 1 };
        await device.Post(ApiPath.GACHA_BUTTON_DRAW, press);
        Assert.Equal(4000, await device.Refused(ApiPath.GACHA_BUTTON_DRAW, press));
    }

    [Fact]
    public async Task Steps_come_in_order_and_a_seed_repeats_a_draw()
    {
        var device = await game.RichPlayer();
        async Task<GachaStepUpButton> Next() =>
            (await device.Post(ApiPath.GACHA_LIST)).Gachas.Single(g => g.Gacha.IsStepUp).GachaStepUpButton!;
        var first = await Next();
        await ServerCommands.Run(game.Server, "seed 7");
        var drawn = await device.Post(
            ApiPath.GACHA_STEP_UP_BUTTON_DRAW,
            new { gacha_step_up_button_id = first.GachaStepUpButtonId, gacha_version = 1 }
        );
        Assert.Equal(first.NextStepNumber, (await Next()).StepNumber);
        Assert.Equal(
            4000,
            await device.Refused(
                ApiPath.GACHA_STEP_UP_BUTTON_DRAW,
                new { gacha_step_up_button_id = first.GachaStepUpButtonId, gacha_version = 1 }
            )
        );

        var other = await game.RichPlayer();
        await ServerCommands.Run(game.Server, "seed 7");
        var again = await other.Post(
            ApiPath.GACHA_STEP_UP_BUTTON_DRAW,
            new { gacha_step_up_button_id = first.GachaStepUpButtonId, gacha_version = 1 }
        );
        Assert.Equal(drawn.Styles.Select(s => s.StyleId), again.Styles.Select(s => s.StyleId));
    }

    [Fact]
    public void A_hundred_thousand_draws_agree_with_the_chances_of_every_deck()
    {
        const int DRAWS = 100_000;
        var random = new Random(1);
        var decks = game.Server.World.Data.Gachas.SelectMany(plan =>
            plan.Steps.Count > 0 ? plan.Steps.Select(step => step.Deck) : [plan.Deck]
        );
        foreach (var cards in decks.SelectMany(deck => new[] { deck.Plain, deck.Confirmed }).Where(cards => cards.Count > 0))
        {
            var drawn = Enumerable.Range(0, DRAWS).CountBy(_ => Gachas.GachaCalls.Draw(random, cards)).ToDictionary();
            foreach (var card in cards)
            {
                double shown = double.Parse(Gachas.GachaBoard.Percent(card.Chance).TrimEnd('%')) / 100 * DRAWS;
                Assert.InRange(drawn.GetValueOrDefault(card.StyleId), shown - 5 * Math.Sqrt(shown), shown + 5 * Math.Sqrt(shown));
            }
        }
    }
}
