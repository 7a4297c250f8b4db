using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.UI;
using R3;

namespace Orvane.Smith;

/// <summary>Asks before a sale, and once more when the aurum would pass its cap. It lists the records that are marked in the store.</summary>
[DialogManifest("Smith/SmithSellBulkNoticeDialog")]
public sealed class SmithSellBulkNoticeDialog : DialogBase<SmithSellBulkNoticeDialog, SmithSellBulkNoticeDialog.Argument>
{
    public sealed class Argument
    {
        /// <summary>An <see cref="EquipmentType"/>.</summary>
        public int EquipmentTypeNum;

        /// <summary>Sends the sale.</summary>
        public Func<ApiTaskListener>? SellAction;
        public int Aurum;
    }

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public ConsumedList list = null!;
    public Text aurumText = null!;
    public StandardButton yesButton = null!,
        noButton = null!;

    int count;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<SmithSellBulkNoticeDialog>(
            "売却確認",
            d =>
                [
                    Label.Body("以下の装備を売却します。"),
                    d.list = ConsumedList.Build(),
                    Frame.Inset(SmithControls.AurumLine("売却額", out d.aurumText)),
                    Buttons.YesNo(out d.yesButton, out d.noButton, "売却する", "やめる"),
                ],
            ConsumedList.DIALOG_WIDTH
        );

    protected override void DialogPrepare(Argument argument)
    {
        var type = (EquipmentType)argument.EquipmentTypeNum;
        if (type is not (EquipmentType.Weapon or EquipmentType.Armor or EquipmentType.Accessory))
            Log.Warning("[SmithSellBulkNoticeDialog]EquipmemtType");
        var owned = playerDataStore.Equipment(type);
        var marked = owned.Where(piece => piece.IsMarked).ToList();
        count = marked.Count;
        aurumText.ShowAurum(argument.Aurum);
        list.Show(marked.ConvertAll(piece => (piece, 1)), owned, marked.Exists(ConsumedList.IsRare), marked.Exists(ConsumedList.IsEvolved));
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(Confirm);
        noButton.OnClick(Close);
    }

    void Confirm()
    {
        var sellAction = Arg.SellAction;
        var result = new SmithSellResultDialog.Argument
        {
            SellCount = count,
            SellAurum = Math.Min(Arg.Aurum, CommonConstant.DEFAULT_MAX_COUNT - playerDataStore.PlayerAurum.Value),
        };
        if (result.SellAurum < Arg.Aurum)
            dialogManager.OpenDialogByMasterAsObservable("Shop_Aurum_Max").Where(isYes => isYes).Subscribe(_ => Sell());
        else
            Sell();
        Close();

        void Sell() =>
            sellAction?.Invoke().OnSuccess(_ => dialogManager.OpenDialog<SmithSellResultDialog, SmithSellResultDialog.Argument>(result));
    }

    protected override void OnClosed() => list.Clear();

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { EquipmentTypeNum = (int)EquipmentType.Weapon });
}

/// <summary>How many pieces were sold, and the aurum that the player really gained.</summary>
[DialogManifest("Smith/SmithSellResultDialog")]
public sealed class SmithSellResultDialog : DialogBase<SmithSellResultDialog, SmithSellResultDialog.Argument>
{
    public sealed class Argument
    {
        public int SellCount,
            SellAurum;
    }

    public Text aurumCount = null!,
        aurumText = null!;
    public StandardButton closeButton = null!;

    public override bool ClosableOnBackgroundTouch => true;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<SmithSellResultDialog>("売却完了", d =>
            [
                Label.Body("装備を売却しました。"),
                Frame.Inset(Row.Pair("売却した数", out d.aurumCount), SmithControls.AurumLine("獲得オーラム", out d.aurumText)),
                d.closeButton = Buttons.Main("OK"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        aurumCount.Value = $"{argument.SellCount}";
        aurumText.Value = argument.SellAurum.Grouped();
    }

    protected override void DialogStart()
    {
        closeButton.OnClick(Close);
        MediaManager.I.PlaySE("se_equipment_sell");
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { SellCount = 12, SellAurum = 4800 });
}
