using Orvane.UI;

namespace Orvane.Shop;

// The layout of the store.
public sealed partial class ShopView
{
    public const string INTERIOR = "Shop/Interior";

    [Template]
    static GameObject Build() =>
        Screens.Page<ShopView>(v =>
            [
                Hall.Scenery(INTERIOR),
                Stack.Space(),
                v.navigatorController = NavigatorController.Build(NavigatorController.NavigatorType.Shop),
                Hall.Menu(
                        v.jewelShopButton = Hall.Button(Skin.Jewel, "ジュエル", "ジュエルを購入する").With(v.jewelShopRibbon = Ribbon()),
                        v.specialShopButton = Hall.Button(Skin.Gift, "スペシャル", "期間限定のセット").With(v.specialShopRibbon = Ribbon()),
                        v.dailyShopButton = LockableButton.Build(Hall.Button(Skin.Clock, "デイリー", "一日に四回の入荷")),
                        v.weeklyShopButton = LockableButton.Build(
                            Hall.Button(Skin.Shop, "ウィークリー", "月曜ごとの入荷").With(v.weeklyShopRibbon = Ribbon())
                        )
                    )
                    .With(
                        Stack.Shared(
                            Theme.Gap,
                            v.exchangeShopButton = Service(Skin.Medal, "交換所"),
                            v.staminaRecoveryButton = Service(Skin.Stamina, "スタミナ回復"),
                            v.inventoryExtensionButton = Service(Skin.Equipment, "所持枠拡張")
                        )
                    ),
                v.blockMaskObject = ScreenCover.Build(),
            ]
        );

    static StandardButton Service(SkinPiece icon, string title) =>
        Buttons
            .OnCard(false, Images.Icon(icon, 38), Label.Of(Theme.Name with { Size = TextSize.Small }, title).Fitted())
            .High(92)
            .Named(title);

    static Image Ribbon()
    {
        var ribbon = Images.Empty(96, 96).At(Pin.TopRight, 4, -40).Named("Ribbon");
        var glint = Skin.Twinkle.Make().Sized(34, 34).At(Pin.Center, -40, 16);
        glint.IsTarget = false;
        glint.Looping(new Clip("Glint", 2).Scale("", (0, 0), (0.3f, 1), (0.7f, 0), (2, 0)));
        return ribbon.With(glint);
    }
}
