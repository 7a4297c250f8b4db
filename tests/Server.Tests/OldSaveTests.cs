using System.Text.Json;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Home;
using Orvane.Server.Players;
using Orvane.Server.Quests;
using Orvane.Server.Shops;

namespace Orvane.Server.Tests;

/// <summary>What earlier versions didn't store is found again, and a save that has it stays as it is.</summary>
public class OldSaveTests(GameFixture game) : IClassFixture<GameFixture>
{
    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    [Theory, InlineData(false), InlineData(true)]
    public async Task Every_save_reaches_the_present_form(bool isOfFirstRelease)
    {
        game.Server.Clock.Freeze();
        var world = game.Server.World;
        var device = await game.RichPlayer();
        var steps = world.Data.Gachas.First(plan => plan.Steps.Count > 0 && plan.Gacha.StartAt <= game.Server.Clock.Now);
        await device.Post(
            ApiPath.GACHA_STEP_UP_BUTTON_DRAW,
            new { gacha_step_up_button_id = steps.Steps[0].Button.GachaStepUpButtonId, gacha_version = 1 }
        );
        await game.Server.Act(call =>
        {
            call.Player.Logins.LastDay = call.Player.Profile.Day - 1;
            Assert.NotEmpty(LoginBonuses.Grant(call));
            call.Did(Deed.QuestClear);
            foreach (var quest in world.Quests.Values.OfType<EventQuest>())
                QuestProgress.Count(call, quest.id);
            foreach (var product in world.Array<Model.Master.ShopProduct>())
                ProductLimits.Count(call, product, 1);
        });
        string present = await State();

        await game.Server.Act(call =>
        {
            call.Player.Profile.SaveVersion = 0;
            if (isOfFirstRelease)
                Forget(call.Player);
        });
        await game.Server.Act(_ => { });
        Assert.Equal(present, await State());

        async Task<string> State() => JsonSerializer.Serialize(await game.Server.Peek(), json);
    }

    [Fact]
    public async Task What_was_bought_at_the_full_price_is_missing_in_the_sale()
    {
        await game.RichPlayer();
        await game.Server.Act(call =>
        {
            var products = call.World.Array<Model.Master.ShopProduct>();
            var reduced = products.First(row => row.original_price > 0 && row.purchase_limit_count == 1);
            ProductLimits.Count(call, products.First(row => row.id == ShopConstant.ProductOf(reduced.id)), 1);
            Assert.True(ProductLimits.IsSoldOut(call, reduced));
        });
    }

    static void Forget(PlayerState player)
    {
        player.Profile.Day = 0;
        player.Logins.Begun.Clear();
        player.Gachas.ByStepUp.Clear();
        foreach (var record in player.Quests.Cleared.Values)
            record.Run = 0;
        foreach (var purchases in player.Shop.ByProduct.Values)
            purchases.Run = 0;
        foreach (var page in player.Missions.Pages.Where(page => page.Stretch.StartsWith("tab ")))
            page.Stretch = page.Stretch[..page.Stretch.LastIndexOf(' ')];
    }
}
