/*
 * Reports the time trained, the energy used and the pieces won, then leads on to feeding if the
 * energy ran out. DialogPrepare fills the texts and the grid from the Argument. The OK button and
 * the back action share Leave, which opens the energy shortage question before it closes this
 * dialog.
 */
using System.Numerics;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using StylePiece = Orvane.Model.Api.StylePiece;

namespace Orvane.Dojo;

/// <summary>What the training has taken and brought since the player last looked.</summary>
[DialogManifest("Dojo/Training/TrainingResultDialog")]
public sealed class TrainingResultDialog : DialogBase<TrainingResultDialog, TrainingResultDialog.Argument>
{
    /// <summary>
    /// TrainingTime is in seconds, as Timer takes it. OpenSupplyDialog is used only when
    /// IsEnergyEmpty is true.
    /// </summary>
    public sealed record Argument(
        int TrainingTime,
        int ConsumedEnergy,
        bool IsEnergyEmpty,
        List<StylePiece> StylePieceList,
        Action OpenSupplyDialog
    );

    const int COLUMNS = 4;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ItemCells items = null!;

    public Text consumedEnergy = null!;
    public Timer trainingTime = null!;
    public RectTransform thumbnailParent = null!;
    public GameObject noneText = null!;
    public StandardButton okButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>
    /// Going back takes the same way as OK, so it can't skip the question about empty energy.
    /// </summary>
    public override Action? OnBack() => Leave;

    [Template]
    static GameObject Build() => Frame.Dialog<TrainingResultDialog>("訓練の成果", d => d.BuildContent(), width: 690);

    /// <summary>
    /// An instance method, because it stores the parts in the fields that DialogPrepare fills
    /// later.
    /// </summary>
    UiPart[] BuildContent()
    {
        var sums = Frame.Inset(Row.Pair("訓練した時間", out var time), Row.Pair("使ったエネルギー", out consumedEnergy));
        trainingTime = Timer.On(time);
        var grid = GameObject.Ui("Pieces").Add<GridLayout>();
        grid.CellSize = Cells.Labeled;
        grid.Spacing = new Vector2(Theme.NarrowGap);
        (grid.Alignment, grid.Constraint) = (TextAlignment.UpperCenter, GridConstraint.FixedColumns);
        // Lets the grid's height follow its rows, as the number of pieces varies.
        grid.GameObject.Add<SizeFitter>().Height = true;
        thumbnailParent = grid.Rect;
        noneText = Label.Notice("獲得したピースはありません。").High(80).GameObject;
        return [sums, Section.Of("獲得ピース", grid, noneText), okButton = Buttons.Main("OK")];
    }

    protected override void DialogPrepare(Argument argument)
    {
        consumedEnergy.Value = argument.ConsumedEnergy.Grouped();
        trainingTime.SetTime(argument.TrainingTime);
        CreateThumbnail(argument.StylePieceList);
        okButton.OnClick(Leave);
        MediaManager.I.PlaySE("se_purchase");
    }

    void Leave()
    {
        // The supply action is only handed over here; it runs if the player answers yes.
        if (Arg.IsEnergyEmpty)
            dialogManager.OpenDialog<TrainingResultEnergyShortageDialog, Action>(Arg.OpenSupplyDialog);
        Close();
    }

    void CreateThumbnail(List<StylePiece> stylePieceList)
    {
        // Removes cells left from an earlier filling, which would otherwise stand beside the new
        // ones.
        thumbnailParent.DestroyChildren();
        // An empty grid is still a line high.
        thumbnailParent.GameObject.SetActive(stylePieceList.Count > 0);
        // The notice shows exactly when the grid is hidden.
        noneText.SetActive(stylePieceList.Count == 0);
        var grid = thumbnailParent.Need<GridLayout>();
        // Three pieces get 3 columns and nine get 4, in three rows. The lower bound keeps one
        // column for an empty list.
        grid.ConstraintCount = Math.Clamp(stylePieceList.Count, 1, COLUMNS);
        bool isAlone = grid.FitLabeled(stylePieceList.Count);
        foreach (var piece in stylePieceList)
        {
            var cell = items.Labeled(RewardType.StylePiece, piece.StyleId, piece.Quantity, thumbnailParent);
            if (isAlone)
                cell.Root.Need<LabeledThumbnail>().WriteWholeName();
        }
    }

    /// <summary>
    /// Sample values: 3725 seconds is 1 h 2 min 5 s, five styles are one more than a row holds, and
    /// the empty energy makes leaving open the shortage question.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new(
                3725,
                12345,
                true,
                [.. StyleContainer.Array.Take(5).Select(style => new StylePiece { StyleId = style.id, Quantity = 2 })],
                static () => { }
            )
        );
}
