using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>Replaces the selection of a sell list by all pieces of the chosen rarities, whatever the list's filter shows.</summary>
[DialogManifest("Smith/SmithSellSortDialog")]
public sealed class SmithSellSortDialog : DialogBase<SmithSellSortDialog, SmithSellSortDialog.Argument>
{
    /// <summary>The indices of the toggles.</summary>
    public enum SortListType
    {
        B,
        A,
        S,
        SS,
        Material,
    }

    public sealed class Argument
    {
        public SmithSellContent List = null!;
    }

    [Inject]
    DialogManager dialogManager = null!;

    public Toggle[] rarityButtons = [];
    public StandardButton yesButton = null!,
        noButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() => Frame.Dialog<SmithSellSortDialog>("一括選択", d =>
        {
            d.rarityButtons = [.. new[] { "B", "A", "S", "SS", "強化素材をのぞく" }.Select(caption => Knobs.Check(caption))];
            return
            [
                Label.Body($"選んだレアリティの装備を\n{SmithSellContent.MAX_SELECTION}個までまとめて選択します。"),
                Stack.Column(Theme.Gap, Stack.Shared(Theme.Gap, [.. d.rarityButtons[..^1]]), d.rarityButtons[^1]),
                Label.Remark("※ ロック中・装備中のものは選ばれません。").Centered(),
                Buttons.YesNo(out d.yesButton, out d.noButton, "選択する", "やめる"),
            ];
        });

    protected override void DialogPrepare(Argument argument)
    {
        foreach (var toggle in rarityButtons)
        {
            toggle.SetSilently(false);
            toggle.Changed = _ => ReadToggles();
        }
        ReadToggles();
    }

    void ReadToggles()
    {
        MediaManager.I.PlaySE("se_select");
        yesButton.Interactable = Array.Exists(rarityButtons, toggle => toggle.IsOn);
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(Pick);
        noButton.OnClick(Close);
    }

    void Pick()
    {
        bool skipsMaterials = rarityButtons[(int)SortListType.Material].IsOn;
        Arg.List.Select(
            Arg.List.Records.Where(piece => rarityButtons[GetListIndex(piece.Row.rarity)].IsOn && !(skipsMaterials && piece.IsMaterial))
                .OrderBy(piece => GetListIndex(piece.Row.rarity))
        );
        if (Arg.List.SelectCount == 0)
            dialogManager.OpenDialogByMaster("Smith_EquipmentSale_Shortage");
        Close();
    }

    /// <summary>Rarity C counts as B.</summary>
    static int GetListIndex(Rarity rarity) => Math.Max(0, rarity - Rarity.B);

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { List = Scenes.Find<SmithView>()!.GetInChildren<SmithSellContent>(true)! });
}
