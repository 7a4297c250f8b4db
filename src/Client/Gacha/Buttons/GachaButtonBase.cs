/*
 * Carries a draw button from the press to the presentation. A click calls the subclass's Draw,
 * which picks DrawByCurrency or DrawByTicket; these check the period, compare the player's stock
 * with Offer.Cost, and open a shortage or a confirm dialog. Agreeing runs Confirm, which checks
 * the period again, stores the selection and changes the pane. The generic class adds the records
 * that Offer and the texts are worked out from, so they must be set before either is used.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using static Orvane.Model.GachaConstant;

namespace Orvane.Gacha;

/// <summary>A button that draws: it checks the period and the player's stock, asks, and changes to the presentation.</summary>
public abstract partial class GachaButtonBase : Component
{
    /// <summary>What one press costs and yields.</summary>
    protected readonly record struct Terms(RequiredCurrency Currency, int? TicketId, int Cost, int DrawCount);

    [Inject]
    PaneManager paneManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    protected GachaAction gachaAction = null!;

    [Inject]
    protected GachaStore gachaStore = null!;

    /// <summary>
    /// Filled by Build when the template is made.
    /// </summary>
    public Text buttonNameText = null!,
        enableUseCountText = null!,
        disableUseCountText = null!,
        balloonText = null!;
    public GameObject balloonObject = null!;
    public Animator buttonAnimator = null!;

    /// <summary>
    /// Set by Initialize(data) for buttons with a record. Their overrides of the parameterless
    /// Initialize() do not touch it.
    /// </summary>
    public bool IsInitialized { get; protected set; }
    public StandardButton Button => Need<StandardButton>();
    /// <summary>
    /// Run when a press or a confirmation finds the period over. While it is null, such a press
    /// simply ends.
    /// </summary>
    public Action? ChangeHomeAction { get; set; }

    /// <summary>
    /// Worked out anew on each read, so it follows the current record and needs one to be set.
    /// </summary>
    protected abstract Terms Offer { get; }

    protected override void OnCreated() => Button.OnClick(Draw);

    /// <summary>Sets the texts and the enabled state.</summary>
    public virtual void Initialize() => IsInitialized = true;

    public abstract void Draw();

    /// <summary>Makes this button the store's selection.</summary>
    protected abstract void Select();

    public bool IsValidPeriod() => gachaStore.IsValidGachaPeriod();

    public void PlayOutAnimation() => buttonAnimator.SetTrigger(OUT);

    public void PlayInAnimation() => buttonAnimator.SetTrigger(IN);

    public void PlayNormalAnimation() => buttonAnimator.SetTrigger(RELEASE);

    /// <summary>
    /// Reads Offer for the cost. A null or empty balloon text hides the whole balloon, not just its
    /// label.
    /// </summary>
    protected void ShowTexts(string name, string? balloon, string unit = "")
    {
        buttonNameText.Value = name;
        enableUseCountText.Value = disableUseCountText.Value = Offer.Cost.Grouped() + unit;
        balloonText.Value = balloon ?? "";
        balloonObject.SetActive(!string.IsNullOrEmpty(balloon));
    }

    /// <summary>
    /// Only the paid jewels count for a paid draw, the total for the others.
    /// </summary>
    protected int HeldJewels(bool isPaid) => (isPaid ? playerDataStore.PlayerPaidCoin : playerDataStore.PlayerTotalCoin).Value;

    /// <summary>
    /// Takes the first matching item in the list. A player without such an item holds 0.
    /// </summary>
    protected int HeldTickets() =>
        playerDataStore.ItemList.Find(item => item.ItemType == (int)RewardType.GachaTicket && item.ItemId == Offer.TicketId)?.Quantity ?? 0;

    protected void DrawByCurrency(bool isPaid)
    {
        if (!CheckPeriod())
            return;
        int having = HeldJewels(isPaid);
        // Holding exactly the cost is enough. With a cost of 300, 250 held opens the shortage
        // dialog with 50 missing, and 300 opens the confirm dialog. A cost of 0 passes with no
        // jewels at all.
        if (having < Offer.Cost)
            OpenJewelShortageDialog(having);
        else
            ShowGachaConfirmDialog(playerDataStore.PlayerFreeCoin.Value, playerDataStore.PlayerPaidCoin.Value, isPaid);
    }

    protected void DrawByTicket()
    {
        if (!CheckPeriod())
            return;
        // Read once, so that the dialog shows the same number the check was made with.
        int having = HeldTickets();
        if (having < Offer.Cost)
            OpenTicketShortageDialog(having);
        else
            dialogManager.OpenDialog<GachaTicketConfirmDialog, GachaTicketConfirmDialog.Argument>(
                new()
                {
                    Title = buttonNameText.Value,
                    TicketId = Offer.TicketId,
                    UsageTicket = Offer.Cost,
                    DrawCount = Offer.DrawCount,
                    HaveTicket = having,
                    YesAction = Confirm,
                }
            );
    }

    /// <summary>
    /// The paid dialog is told only the paid jewels. The other one gets both counts, because its
    /// draw can use both kinds.
    /// </summary>
    void ShowGachaConfirmDialog(int freeJewels, int paidJewels, bool isPaid)
    {
        if (isPaid)
            dialogManager.OpenDialog<GachaPaidJewelConfirmDialog, GachaPaidJewelConfirmDialog.Argument>(
                new()
                {
                    Title = buttonNameText.Value,
                    UsageJewel = Offer.Cost,
                    DrawCount = Offer.DrawCount,
                    HaveJewel = paidJewels,
                    YesAction = Confirm,
                }
            );
        else
            dialogManager.OpenDialog<GachaJewelConfirmDialog, GachaJewelConfirmDialog.Argument>(
                new()
                {
                    Title = buttonNameText.Value,
                    RequiredJewels = Offer.Cost,
                    DrawCount = Offer.DrawCount,
                    CurrentPaidJewels = paidJewels,
                    CurrentFreeJewels = freeJewels,
                    YesAction = Confirm,
                }
            );
    }

    /// <summary>
    /// Called only when less than the cost is held, so the missing count is at least 1.
    /// </summary>
    void OpenJewelShortageDialog(int havingCount) =>
        dialogManager.OpenDialog<GachaJewelShortagesDialog, GachaJewelShortagesDialog.Argument>(
            new()
            {
                Title = buttonNameText.Value,
                RequiredCurrency = Offer.Currency,
                InsufficientCount = Offer.Cost - havingCount,
            }
        );

    /// <summary>
    /// As with jewels, the missing count is at least 1. An offer without a ticket id is passed on
    /// as 0.
    /// </summary>
    void OpenTicketShortageDialog(int havingCount) =>
        dialogManager.OpenDialog<GachaTicketShortagesDialog, GachaTicketShortagesDialog.Argument>(
            new()
            {
                Title = buttonNameText.Value,
                GachaTicketId = Offer.TicketId ?? 0,
                InsufficientCount = Offer.Cost - havingCount,
            }
        );

    /// <summary>The period may have ended while the dialog was open.</summary>
    void Confirm()
    {
        if (!CheckPeriod())
            return;
        // The selection is stored before the pane changes, so that it is in place when the
        // presentation opens.
        Select();
        paneManager.ChangePane<GachaAnimationPane>();
    }

    /// <summary>
    /// Not a plain test: when the period is over it also runs ChangeHomeAction, so callers only
    /// need to return.
    /// </summary>
    bool CheckPeriod()
    {
        if (IsValidPeriod())
            return true;
        ChangeHomeAction?.Invoke();
        return false;
    }
}

/// <summary>A draw button with the server's record of it, and of the player's use of it.</summary>
public abstract class GachaButtonBase<T> : GachaButtonBase
    where T : class
{
    /// <summary>
    /// Null until Initialize(data) has run. Offer fails before that in the subclasses that read it.
    /// </summary>
    protected T gachaButtonData = null!;
    /// <summary>
    /// These three may stay null even after SetPlayerData. The buttons take a missing record to
    /// mean that nothing was drawn yet.
    /// </summary>
    protected PlayerGachaDailyReset? playerGachaDailyReset;
    protected PlayerGachaLimitCount? playerGachaLimitCount;
    protected PlayerGachaStartDash? playerGachaStartDash;

    /// <summary>
    /// Only keeps the record. Texts and the enabled state come from the parameterless Initialize().
    /// </summary>
    public virtual void Initialize(T data)
    {
        gachaButtonData = data;
        IsInitialized = true;
    }

    /// <summary>
    /// Replaces all three, also with null, and refreshes nothing on screen. Call Initialize()
    /// afterwards, as that is where they are read.
    /// </summary>
    public void SetPlayerData(PlayerGachaDailyReset? dailyReset, PlayerGachaLimitCount? limitCount, PlayerGachaStartDash? startDash) =>
        (playerGachaDailyReset, playerGachaLimitCount, playerGachaStartDash) = (dailyReset, limitCount, startDash);
}
