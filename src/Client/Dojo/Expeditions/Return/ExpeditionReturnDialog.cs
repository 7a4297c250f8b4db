using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Shop;
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>Offers to call a party back at once, for jewels or for tickets. Answers with the payment that was confirmed.</summary>
[DialogManifest("Dojo/Expedition/ExpeditionReturnDialog")]
public sealed class ExpeditionReturnDialog
    : DialogBase<ExpeditionReturnDialog, ExpeditionReturnDialog.Argument, ExpeditionReturnDialog.Return>
{
    public sealed record Argument(Model.Master.Expedition MasterExpedition, ExpeditionReturnState ReturnState);

    /// <param name="LoadingViewHandler">The overlay that the confirmation has put up; the opener releases it.</param>
    public readonly record struct Return(bool IsJewel, bool IsTicket, LoadingViewHandler? LoadingViewHandler);

    [Inject]
    ExpeditionAction expeditionAction = null!;

    [Inject]
    ExpeditionStore expeditionStore = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ShopHelper shopHelper = null!;

    public RichTextFormat jewelLimit = null!;
    public ExpeditionReturnButton jewelButton = null!,
        ticketButton = null!;
    public StandardButton closeButton = null!;

    bool isPlayerStatusLoaded,
        isPlayerItemLoaded;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ExpeditionReturnDialog>("すぐに帰還", d =>
            [
                Label.Body("遠征をすぐに終えて、成果をすべて受け取れます。"),
                Stack.Column(
                    Theme.NarrowGap,
                    d.jewelButton = ExpeditionReturnButton.Build(Images.Icon(Skin.Jewel, 80), "ジュエルで帰還"),
                    d.jewelLimit = Label.Notice("").Formatted("ジュエルでの帰還　本日あと {0} / {1} 回")
                ),
                d.ticketButton = ExpeditionReturnButton.Build(ReturnTicketIcon.Build(80), "帰りの切符で帰還"),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        isPlayerStatusLoaded = isPlayerItemLoaded = false;
        playerDataStore.StatusLoaded.Subscribe(_ => ShowJewels()).AddTo(UntilClosed);
        playerDataStore.ItemsLoaded.Subscribe(_ => ShowTickets()).AddTo(UntilClosed);
        expeditionStore
            .UpdateListSubject.Subscribe(_ => ShowReturns(expeditionStore.ExpeditionList!.ExpeditionReturnState))
            .AddTo(UntilClosed);
        jewelButton.SetCost(argument.MasterExpedition.jewel_cost);
        ticketButton.SetCost(argument.MasterExpedition.ticket_cost);
        ShowReturns(argument.ReturnState);
        // The day may have ended since the list came.
        expeditionAction.UpdateExpeditionList().IfRefusedClose(this);
        playerDataAction.GetPlayerStatus().IfRefusedClose(this);
        playerDataAction.GetItems().IfRefusedClose(this);
    }

    protected override void OnNewDay() => expeditionAction.UpdateExpeditionList().IfRefusedStay();

    void ShowReturns(ExpeditionReturnState state)
    {
        int left = DojoConstant.EXPEDITION_JEWEL_RETURN_LIMIT - state.ReturnCount;
        jewelLimit.SetStrings($"{left}", $"{DojoConstant.EXPEDITION_JEWEL_RETURN_LIMIT}");
        jewelLimit.Label.MarkShortage(left <= 0);
        jewelButton.button.Interactable = left > 0;
    }

    void ShowJewels()
    {
        jewelButton.SetPosession(playerDataStore.PlayerTotalCoin.Value);
        isPlayerStatusLoaded = true;
    }

    void ShowTickets()
    {
        ticketButton.SetPosession(
            playerDataStore.ItemList.Where(item => item.ItemType == (int)RewardType.ReturnTicket).Sum(item => item.Quantity)
        );
        ticketButton.button.Interactable = ticketButton.IsAffordable;
        isPlayerItemLoaded = true;
    }

    protected override bool DialogStartDelegate() => isPlayerStatusLoaded && isPlayerItemLoaded;

    protected override void DialogStart()
    {
        closeButton.OnClick(Close);
        ticketButton.button.OnClick(() => Confirm<ExpeditionReturnTicketDialog>(ticketButton));
        jewelButton.button.OnClick(() =>
        {
            if (jewelButton.IsAffordable)
                Confirm<ExpeditionReturnJewelDialog>(jewelButton);
            else
                shopHelper.OfferJewelShop(this);
        });
    }

    void Confirm<TDialog>(ExpeditionReturnButton payment)
        where TDialog : ExpeditionReturnConfirmDialog =>
        dialogManager
            .OpenDialogAsObservable<TDialog, ExpeditionReturnConfirmDialog.Argument, ExpeditionReturnConfirmDialog.Return>(
                new(payment.Cost, payment.Possession)
            )
            .Where(static answer => answer.Ok)
            .Subscribe(answer =>
            {
                // The expedition's own end may have closed this dialog meanwhile.
                if (IsClosing)
                    answer.LoadingViewHandler?.Dispose();
                else
                    Close(new Return(payment == jewelButton, payment == ticketButton, answer.LoadingViewHandler));
            });

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new(ExpeditionContainer.Array[0], new() { ReturnCount = 3 }));
}

/// <summary>One way to pay for an early return: its price, and what the player holds of it.</summary>
public sealed class ExpeditionReturnButton : Component
{
    public StandardButton button = null!;
    public Text costText = null!,
        possessionText = null!;

    public int Cost { get; private set; }
    public int Possession { get; private set; }
    public bool IsAffordable => Possession >= Cost;

    public static ExpeditionReturnButton Build(UiPart icon, string title)
    {
        var amounts = Stack.Column(0, Amounts.Line("必要", out var cost), Amounts.Line("所持", out var possession)).Wide(170);
        var line = Stack.Across(Theme.Gap, icon, Label.Of(Theme.PlainButton, title).Growing(), amounts).Filling(24, 8, 30);
        var payment = Buttons
            .Make(Skin.PlainButton, Skin.PlainButtonPressed, Skin.DisabledButton, 5, line)
            .High(124)
            .GameObject.Add<ExpeditionReturnButton>();
        payment.button = payment.Need<StandardButton>();
        payment.costText = cost;
        payment.possessionText = possession;
        return payment;
    }

    public void SetCost(int cost) => costText.Value = (Cost = cost).Grouped();

    public void SetPosession(int possession)
    {
        possessionText.Value = (Possession = possession).Grouped();
        possessionText.MarkShortage(!IsAffordable);
    }
}

/// <summary>An image that loads the picture of the return ticket.</summary>
public sealed class ReturnTicketIcon : Component
{
    [Inject]
    CommonItemHelper commonItemHelper = null!;

    public static ReturnTicketIcon Build(float size) => Images.EmptyIcon(size).GameObject.Add<ReturnTicketIcon>();

    protected override void OnCreated() =>
        commonItemHelper
            .ConvertFromRewardType(RewardType.ReturnTicket, ExpeditionFormula.RETURN_TICKET_ID, 1)
            .SetIcon?.Invoke(Need<Image>());
}
