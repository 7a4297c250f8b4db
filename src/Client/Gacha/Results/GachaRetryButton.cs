using Orvane.Model.Api;
using Orvane.UI;
using static Orvane.Model.GachaConstant;

namespace Orvane.Gacha;

/// <summary>
/// Draws again with the same button, and is there only for who can pay for it: the last taps were for the styles, and must not end in a
/// question about buying jewels. The list is not fetched in between, so the store carries the count of draws.
/// </summary>
public sealed class GachaRetryButton : GachaPlainButton
{
    const string CURRENCY_UNIT_TEXT = "個",
        TICKET_UNIT_TEXT = "枚";

    [Inject]
    SpriteLoader spriteLoader = null!;

    public Image iconImage = null!;
    public GameObject paidTextObject = null!;

    internal static GachaRetryButton Build() =>
        Build<GachaRetryButton>(b => [b.paidTextObject = PaidTag().GameObject, b.iconImage = JewelIcon().Sized(42, 42)]);

    public override void Initialize(GachaButton gachaButton)
    {
        base.Initialize(gachaButton);
        if (gachaStore.PlayerGachaLimitCount is { } limit)
            gachaAction.SetGachaButtonData(gachaButton, new PlayerGachaLimitCount { DrawnCount = limit.DrawnCount + 1 });
        playerGachaLimitCount = gachaStore.PlayerGachaLimitCount;
        bool isTicket = Offer.Currency == RequiredCurrency.TICKET;
        int held = isTicket ? HeldTickets() : HeldJewels(isPaid: Offer.Currency == RequiredCurrency.PAID);
        GameObject.SetActive(!gachaButton.IsDaily && held >= Offer.Cost);
        if (!GameObject.ActiveSelf)
            return;
        ShowTexts(Offer.DrawCount + GACHA_BUTTON_NORMAL_TEXT, "もう一度引く", isTicket ? TICKET_UNIT_TEXT : CURRENCY_UNIT_TEXT);
        paidTextObject.SetActive(Offer.Currency == RequiredCurrency.PAID);
        if (isTicket)
            InitializeByGachaTicket();
        else
            InitializeByCurrency();
    }

    void InitializeByCurrency()
    {
        iconImage.Sprite = Skin.Jewel.Sprite;
        Button.Interactable = playerGachaLimitCount == null || playerGachaLimitCount.DrawnCount < gachaButtonData.LimitCount;
    }

    /// <summary>A limit on a ticket draw is left to the server.</summary>
    void InitializeByGachaTicket()
    {
        spriteLoader.SetTicket(iconImage, Offer.TicketId!.Value);
        Button.Interactable = true;
    }

    public override void Draw()
    {
        if (Offer.Currency == RequiredCurrency.TICKET)
            DrawByTicket();
        else
            DrawByCurrency(isPaid: Offer.Currency == RequiredCurrency.PAID);
    }
}
