/*
 * Lets the player raise a style's maximum level and shows what that costs. PanePrepare subscribes,
 * then asks for the styles; their arrival runs ShowStyles, which fills the carousel and calls
 * Select. Selecting pushes 1 into limitBreakCount, and a push runs DisplayLimitBreakInfo, which
 * builds a new LimitBreakOffer and redraws from it. The button opens a confirm dialog whose action
 * sends the request, and LimitBreakStyleSubject then leads to Present, which moves on to the
 * animation pane. The fields style, offer and limitBreakCount belong together: offer must describe
 * that style at that count.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using SelectType = Orvane.Dojo.DojoConstant.SelectType;

namespace Orvane.Dojo;

/// <summary>Raises a style's highest level, one or several steps at once, for pieces and aurum.</summary>
[PaneManifest(nameof(DojoStyleLimitBreakPane), "Dojo")]
public sealed class DojoStyleLimitBreakPane : GrowthPane<DojoStyleLimitBreakPane, DojoStyleLimitBreakPane.Argument>
{
    public new sealed record Argument(int StyleId);

    public RichTextFormat beforeMaxLevelText = null!,
        afterMaxLevelText = null!;
    public GameObject limitBreakMessageObject = null!;
    public Text shortageMessage = null!,
        requireAllPieceCountText = null!,
        countText = null!;
    public RequireAndHavePiece requireAndHaveStylePiece = null!,
        requireAndHaveAlmightyPiece = null!;
    public RichTextColoredNumber requireAurumText = null!;
    public PlusAndMinusButton plusAndMinusButton = null!;
    public StandardButton limitBreakButton = null!;

    readonly CompositeDisposable disposables = [];
    readonly ReactiveProperty<int> limitBreakCount = new(1);
    StyleDetail? style;
    LimitBreakOffer offer = null!;

    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_STYLE_LIMIT;

    public override Action? OnBack() => Back;

    void Back() => PaneManager!.ChangeToStyleList(SelectType.LimitBreak);

    internal static GameObject Build() =>
        Screens.Page<DojoStyleLimitBreakPane>(p =>
            [
                Stagecraft.Ground(Theme.Shade.WithAlpha(0.3f)),
                p.scrollRect = StyleCarousel.Build(plateY: -150),
                Stack.Space(),
                Frame.Panel(
                    Stack.Row(
                        Theme.Gap,
                        p.requireAndHaveStylePiece = RequireAndHavePiece.Build(),
                        p.requireAndHaveAlmightyPiece = RequireAndHavePiece.Build(),
                        p.BuildSums().Growing()
                    ),
                    Frame.Divider(),
                    p.limitBreakMessageObject = Label.Notice("ピースとオーラムを使って、最大レベルを上げます").GameObject,
                    p.shortageMessage = Label.Notice("", Theme.Loss)
                ),
                Foot.Of(p.limitBreakButton = Buttons.Main("限界突破")),
            ]
        );

    Image BuildSums()
    {
        var sums = Frame.Inset(
            Stack.Row(
                Theme.NarrowGap,
                beforeMaxLevelText = Label.Heading().Fitted().Formatted("最大Lv.{0}"),
                Skin.ChangeArrow.Make().Sized(36, 36),
                afterMaxLevelText = Label.Of(Theme.Proud).Fitted().Formatted("{0}")
            ),
            plusAndMinusButton = Stepper.Make(countText = Label.Name().Centered().Wide(64)),
            Stack.Free("Gap").High(Theme.Gap),
            Amounts.Line("必要ピース", out requireAllPieceCountText),
            Amounts.Line("必要オーラム", out var aurum)
        );
        requireAurumText = aurum.Compared();
        return sums;
    }

    protected override void PanePrepare(Argument argument)
    {
        style = null;
        limitBreakCount.Value = 1;
        plusAndMinusButton.Initialize();
        plusAndMinusButton.SetTargetCount(limitBreakCount);
        limitBreakButton.OnClick(OpenLimitBreakConfirmDialog);
        playerDataStore.StylesLoaded.Subscribe(_ => ShowStyles(argument.StyleId)).AddTo(disposables);
        dojoStore.LimitBreakStyleSubject.Subscribe(_ => Present()).AddTo(disposables);
        scrollRect.OnSelectedAsObservable().Subscribe(Select).AddTo(disposables);
        // The property hands its current value to a new subscriber at once. Skip(1) drops that
        // one, because style is still null and DisplayLimitBreakInfo would fail on it.
        limitBreakCount.Skip(1).Subscribe(_ => DisplayLimitBreakInfo()).AddTo(disposables);
        // Requested last, so that the answer finds the subscriptions above in place.
        playerDataAction.GetStyles().IfRefusedGoBack(this);
    }

    public override bool PaneStartDelegate() => style != null;

    void ShowStyles(int styleId)
    {
        dojoAction.RefreshTargetStyles(SelectType.LimitBreak, playerDataStore.StyleList);
        var styles = dojoStore.TargetStyles!;
        if (styles.Count == 0)
        {
            Back();
            return;
        }
        // FindIndex gives -1 for a style that is not among the targets, and Max turns that into 0,
        // the first style.
        int index = Math.Max(0, styles.FindIndex(one => one.StyleId == styleId));
        scrollRect.Initialize(styles, index);
        Select(index);
    }

    void Select(int index)
    {
        style = dojoStore.GetTargetStyle(index);
        // OnNext publishes even when the count is already 1; assigning Value would stay silent
        // then, and the new style would not be drawn. style has to be set first, since the redraw
        // reads it.
        limitBreakCount.OnNext(1);
    }

    void DisplayLimitBreakInfo()
    {
        int count = limitBreakCount.Value;
        offer = new(playerDataStore, style!, count);
        countText.Value = $"{count}";
        beforeMaxLevelText.SetStrings($"{style!.MaxLevel}");
        afterMaxLevelText.SetStrings($"{style.MaxLevel + count}");
        DisplayPrice();
        limitBreakMessageObject.SetActive(offer.IsAffordable);
        shortageMessage.GameObject.SetActive(!offer.IsAffordable);
        // Pieces are reported before aurum: when both are short, only the piece message appears.
        shortageMessage.Value = offer.HasPieces
            ? DojoConstant.LIMIT_BREAK_ERROR_MESSAGE_AURUM
            : DojoConstant.LIMIT_BREAK_ERROR_MESSAGE_PIECE;
        limitBreakButton.Interactable = offer.IsAffordable;
        // Plus needs room for one more level and the means to pay for count + 1 in total. For a
        // style two levels below FINAL_MAX_LEVEL, a count of 1 passes the level test, and 2 fails
        // it because the maximum is then reached.
        bool canAdd =
            style.MaxLevel + count < DojoConstant.FINAL_MAX_LEVEL && new LimitBreakOffer(playerDataStore, style, count + 1).IsAffordable;
        plusAndMinusButton.SetButtonInteractable(minus: count > 1, plus: canAdd);
    }

    /// <summary>While pieces are short, both kinds show the whole requirement.</summary>
    void DisplayPrice()
    {
        // A price of 10 pieces split into 4 own and 6 general shows 4 and 6 when 6 general pieces
        // are held, but 10 and 10 when only 5 are.
        var price = offer.Price;
        requireAndHaveStylePiece.Set(
            offer.HasPieces ? price.OwnPieces : price.Pieces,
            offer.OwnPiecesHeld,
            RewardType.StylePiece,
            style!.StyleId
        );
        requireAndHaveAlmightyPiece.GameObject.SetActive(offer.GeneralPieceId != 0);
        if (offer.GeneralPieceId != 0)
            requireAndHaveAlmightyPiece.Set(
                offer.HasPieces ? price.GeneralPieces : price.Pieces,
                offer.GeneralPiecesHeld,
                RewardType.GeneralPiece,
                offer.GeneralPieceId
            );
        requireAllPieceCountText.Value = $"{price.Pieces}";
        // The number shown is the price, not the player's aurum, so the border carries the result:
        // a price of 500 gets the border 500 when it can be paid, and 501, just above the number,
        // when it cannot.
        requireAurumText.SetBorder(offer.HasAurum ? price.Aurum : price.Aurum + 1);
        requireAurumText.SetNumber(price.Aurum);
    }

    /// <summary>
    /// An id of 0 tells the dialog that no general pieces are used. NextAction reads style and
    /// limitBreakCount when it runs, not when the dialog opens, so both must keep their values
    /// until then.
    /// </summary>
    void OpenLimitBreakConfirmDialog() =>
        dialogManager.OpenDialog<StyleLimitBreakConfirmDialog, StyleLimitBreakConfirmDialog.Argument>(
            new()
            {
                StylePieceId = style!.StyleId,
                StylePieceCount = offer.Price.OwnPieces,
                AlmightyPieceId = offer.Price.GeneralPieces > 0 ? offer.GeneralPieceId : 0,
                AlmightyPieceCount = offer.Price.GeneralPieces,
                LimitBreakCount = limitBreakCount.Value,
                NextAction = () => dojoAction.LimitBreakStyle(style.StyleId, limitBreakCount.Value).IfRefusedShowError(),
            }
        );

    void Present()
    {
        // The reloads below must not change this pane while it is being covered.
        disposables.Clear();
        // The levels come from style as it stood before the reloads below, so the new maximum is
        // added up here: 30 with a count of 2 gives 32.
        PaneManager!.ChangePane<DojoLimitBreakAnimationPane, DojoLimitBreakAnimationPane.Argument>(
            new()
            {
                StyleId = style!.StyleId,
                Rarity = dojoStore.GetStyleInfo(style.StyleId)!.rarity,
                BeforeLv = style.MaxLevel,
                AfterLv = style.MaxLevel + limitBreakCount.Value,
                UsedStylePiece = offer.Price.OwnPieces > 0,
                UsedAlmightyPiece = offer.Price.GeneralPieces > 0,
            }
        );
        playerDataAction.GetPlayerStatus();
        playerDataAction.GetStyles();
        playerDataAction.GetItems();
    }

    public override void OnPaneFinished()
    {
        // Clear empties the collection but leaves it usable, so the next PanePrepare can add to it
        // again; Dispose would end it.
        disposables.Clear();
        plusAndMinusButton.ClearLongPressDisposables();
        scrollRect.Clear();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        dojoAction.SetTargetStyles([.. playerDataStore.StyleList]);
        callback(new(0));
    }
}
