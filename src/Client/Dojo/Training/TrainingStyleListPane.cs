/*
 * Lets the player put a style into one training slot or clear that slot. PanePrepare fixes the
 * slot's position, then fills the grid; the cells compare each style with the store's current
 * trainings and mark those that can't be chosen. A tap goes through Choose, which may ask for
 * confirmation, and ends in Assign, which sends the assignments of all slots, not just the changed
 * one. The pane leaves only when the store publishes AssignResult, so a refused request shows its
 * error and keeps the list open.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>Picks the style of one training slot, or empties it. A character trains in one slot at most.</summary>
[PaneManifest(nameof(TrainingStyleListPane), "Dojo/Training")]
public sealed class TrainingStyleListPane : PaneBase<TrainingStyleListPane, TrainingStyleListPane.Argument>
{
    /// <summary>
    /// DummyIndex counts from zero, while the trainings in the store number their positions from
    /// one.
    /// </summary>
    public new sealed record Argument(int DummyIndex);

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    TrainingStore store = null!;

    [Inject]
    TrainingAction action = null!;

    [Inject]
    Cells cells = null!;

    public GridScrollView gridScrollView = null!;
    public StandardButton pieceViewButton = null!;
    public Text pieceViewButtonText = null!;
    public SortAndFilterButton sortFilterButton = null!;

    /// <summary>
    /// Holds the AssignResult subscription; assigning a new one disposes the one before, so
    /// preparing the pane again doesn't stack subscriptions.
    /// </summary>
    readonly SerialDisposable disposable = new();
    SortedGrid<SortableFilterableStyle> styleList = null!;
    int position;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_STYLE_LIST_TRAINING;

    bool IsSlotBusy => store.Trainings.Exists(training => training.Position == position);

    public override Action? OnBack() => Back;

    void Back() => PaneManager!.ChangePane<TrainingTopPane, TrainingTopPane.Argument>(new(IsDojoTopPane: false));

    internal static GameObject Build() =>
        Screens.Page<TrainingStyleListPane>(p =>
            [
                p.gridScrollView = ListSheet.Grid(Cells.Labeled).Growing(),
                Foot.Of(
                    p.pieceViewButton = Buttons.Plain("").Captioned(out p.pieceViewButtonText),
                    p.sortFilterButton = SortAndFilterButton.Make()
                ),
            ]
        );

    protected override void OnCreated() => styleList = new(gridScrollView, sortFilterButton, CreateLabeledThumbnail);

    protected override void PanePrepare(Argument argument)
    {
        // Index 0 becomes position 1. This has to come before the grid is filled, because
        // IsSlotBusy and the cells compare against it.
        position = argument.DummyIndex + 1;
        ChangeLabel(showsCaptions: true);
        styleList.FirstCell = IsSlotBusy ? CreateReleaseCell : null;
        styleList.Show(
            playerDataStore.StyleEntries(),
            SortAndFilterConfig.Load("training_style_list", SortAndFilterConfig.Target.StyleCombatPower)
        );
        // Both assigning and releasing end here, since both go through the same action.
        disposable.Disposable = store.AssignResult.Subscribe(_ => Back());
        pieceViewButton.OnClick(() => ChangeLabel(!styleList.HasCaptions));
    }

    void ChangeLabel(bool showsCaptions)
    {
        styleList.HasCaptions = showsCaptions;
        pieceViewButtonText.Value = showsCaptions ? "ピース数を表示" : "通常の表示";
        // Updates the cells that exist already; cells built later read HasCaptions themselves in
        // CreateLabeledThumbnail.
        foreach (var label in gridScrollView.AllInChildren<PieceLabel>(true))
            label.GameObject.SetActive(!showsCaptions);
    }

    UiPart CreateReleaseCell()
    {
        var sign = Skin.Cross.Make().Sized(48, 48).Tinted(Theme.Crimson).Untouchable().Moved(0, 18);
        var releaseButton = Buttons.Row(sign, Label.Heading("外す").Centered().Wide(110).Moved(0, -28)).Sized(128, 128).At(Pin.Top);
        releaseButton.OnClick(() => dialogManager.OpenDialog<TrainingReleaseDialog, Action>(ReleaseCurrentStyle));
        return Stack.Free("Release", releaseButton.Named(nameof(releaseButton)));
    }

    UiPart CreateLabeledThumbnail(SortableFilterableStyle entry)
    {
        static int CharacterOf(int styleId) => StyleContainer.Get(styleId)!.character_id;
        var style = entry.PlayerStyle;
        // Compared by character, not by style, so another style of a character in training is
        // found too.
        var sameCharacter = store.Trainings.Find(training => CharacterOf(training.StyleId) == CharacterOf(style.StyleId));
        style.IsTraining = sameCharacter != null;
        // Example for slot 2: if the character trains in slot 1, all its styles are disabled. If
        // it trains in slot 2 with style A, only A is disabled; its style B stays selectable,
        // because assigning it replaces A and the character still has one slot.
        style.IsDisabled = sameCharacter != null && (sameCharacter.StyleId == style.StyleId || sameCharacter.Position != position);

        var cell = cells.Style(style);
        if (style.IsTraining)
        {
            Helper.AddColorChanger(cell.Thumbnail, style);
            Helper.AddTrainingIcon(cell.Thumbnail, style);
        }
        var pieces = PieceLabel.Build();
        cell.Thumbnail.With(pieces);
        pieces.SetCount(playerDataStore.GetQuantity(style.StyleId));
        pieces.GameObject.SetActive(!styleList.HasCaptions);
        cell.Thumbnail.DetailOnLongPress(styleList.Shown.Select(one => one.PlayerStyle)).OnClick(() => Choose(style));
        return cell;
    }

    void Choose(StyleDetail style)
    {
        // The disabled check comes first, so neither the change dialog nor a request can follow
        // for such a style. An occupied slot asks before its training is replaced; an empty one is
        // filled at once.
        if (style.IsDisabled)
            dialogManager.OpenDialog<TrainingAlreadyDialog>();
        else if (IsSlotBusy)
            dialogManager.OpenDialog<TrainingStyleChangeDialog, Action>(() => AssignNewTraining(style.StyleId));
        else
            AssignNewTraining(style.StyleId);
    }

    /// <summary>
    /// With slots 1 and 3 occupied and position 3 open, slot 1 is sent unchanged together with the
    /// new style for slot 3.
    /// </summary>
    void AssignNewTraining(int styleId) => Assign([.. AssignExceptCurrent(), new() { StyleId = styleId, Position = position }]);

    void ReleaseCurrentStyle() => Assign(AssignExceptCurrent());

    void Assign(List<TrainingAssign> trainings) => action.AssignTrainingStyle(trainings).IfRefusedShowError();

    /// <summary>
    /// Copies the other slots' trainings into the request. Releasing sends just this list, which is
    /// empty if the open slot held the only training.
    /// </summary>
    List<TrainingAssign> AssignExceptCurrent() =>
        [
            .. store
                .Trainings.Where(training => training.Position != position)
                .Select(training => new TrainingAssign { StyleId = training.StyleId, Position = training.Position }),
        ];

    public override void OnPaneFinished()
    {
        // Ends the subscription, so a later result can't call Back from a finished pane. Setting
        // null instead of disposing the holder keeps it usable for the next PanePrepare.
        disposable.Disposable = null;
        styleList.Clear();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(0));
}

/// <summary>How many of its own pieces a style has, in the place of the thumbnail's caption.</summary>
public sealed class PieceLabel : Component
{
    public Text text = null!;

    /// <summary>
    /// The label starts with empty text and visible; the caller sets its count and hides it while
    /// captions are shown.
    /// </summary>
    public static PieceLabel Build()
    {
        var text = Label.Of(Theme.Small with { Color = Theme.Gold }, "", TextAlignment.MiddleCenter).Filling(4, 0, 4);
        var label = Skin.ThumbnailFoot.Make(text).Untouchable().Sized(120, 26).At(Pin.Bottom, 0, -17).GameObject.Add<PieceLabel>();
        label.text = text;
        return label;
    }

    public void SetCount(int count) => text.Value = $"ピース {count.Grouped()}";
}
