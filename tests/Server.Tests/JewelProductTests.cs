using System.Text;
using System.Text.RegularExpressions;
using Orvane.Model.Api;

namespace Orvane.Server.Tests;

public class JewelProductTests(GameFixture game) : IClassFixture<GameFixture>
{
    [Fact]
    public async Task Each_product_for_money_brings_what_its_text_promises()
    {
        var device = await game.NewPlayer();
        string session = (await device.Post(ApiPath.SHOP_JEWEL_PURCHASE_SESSION_START)).PurchaseSessionId;
        var products = game
            .Server.World.Array<Model.Master.ShopProduct>()
            .Where(product => product.googleplay_product_id is { Length: > 0 })
            .ToList();
        Assert.NotEmpty(products);
        foreach (var product in products)
        {
            var before = await device.Post(ApiPath.PLAYER_INFO);
            byte[] receipt = Encoding.UTF8.GetBytes(
                $$"""{"orderId":"{{Guid.NewGuid()}}","productId":"{{product.googleplay_product_id}}"}"""
            );
            var after = (
                await device.Post(
                    ApiPath.SHOP_JEWEL_PRODUCT_VERIFY,
                    new
                    {
                        receipt = Convert.ToBase64String(receipt),
                        signature = Convert.ToBase64String(game.Server.StoreKey.Sign(receipt)),
                        transaction_id = "",
                        client_currency = "JPY",
                        client_price = product.price,
                        purchase_session_id = session,
                    }
                )
            ).PlayerStatus;
            Assert.Equal(
                (product.name, Promised("有償"), Promised("おまけ")),
                (product.name, after.Paid - before.Paid, after.Free - before.Free)
            );
            if (product.description.Contains("毎朝"))
                Assert.Contains(product.premium_login_bonus_id, (await game.Server.Peek())!.Logins.Days.Keys);

            int Promised(string kind) =>
                int.Parse("0" + Regex.Match(product.description, $@"{kind} ([\d,]+)個").Groups[1].Value.Replace(",", ""));
        }
    }
}
