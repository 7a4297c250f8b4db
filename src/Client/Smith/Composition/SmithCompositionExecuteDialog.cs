using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>Asks how many of the next stage to make of one material.</summary>
[DialogManifest("Smith/SmithCompositionExecuteDialog")]
public sealed class SmithCompositionExecuteDialog : DialogBase<SmithCompositionExecuteDialog, SmithCompositionExecuteDialog.Argument>
{
    public sealed class Argument
    {
        public EquipmentMaterial EquipmentMaterial = null!;

        /// <summary>Sends the request for an item id and a count.</summary>
        public Func<int, int, ApiTaskListener>? Synthesize;

        /// <summary>Runs when the result has been closed.</summary>
        public Action? Prepare;
    }

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public CompositionMaterialItem baseItem = null!,
        composeItem = null!;
    public CountButtons buttons = null!;
    public Text requiredQuantity = null!,
        requiredAurum = null!;
    public StandardButton yesButton = null!,
        noButton = null!;
    public GameObject materialShortageLabelNotice = null!,
        aurmShortageLabelNotice = null!,
        materialHaveMaxLabelNotice = null!;

    EquipmentMaterialSynthesis recipe = null!;
    EquipmentMaterial nextStage = null!;
    int executeItemCount,
        materialMax;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<SmithCompositionExecuteDialog>("素材合成", d =>
            [
                Stack.Row(
                    Theme.Gap,
                    d.baseItem = CompositionMaterialItem.Build(),
                    Skin.ChangeArrow.Make().Sized(64, 64),
                    d.composeItem = CompositionMaterialItem.Build()
                ),
                d.buttons = CountButtons.Build(),
                Frame.Inset(
                    Row.Pair("1個に必要な素材", out d.requiredQuantity),
                    SmithControls.AurumLine("必要オーラム", out d.requiredAurum)
                ),
                d.materialShortageLabelNotice = Label.Notice("素材が足りません", Theme.Loss).GameObject,
                d.aurmShortageLabelNotice = Label.Notice("オーラムが足りません", Theme.Loss).GameObject,
                d.materialHaveMaxLabelNotice = Label.Notice("合成後の素材をこれ以上持てません", Theme.Loss).GameObject,
                Buttons.YesNo(out d.yesButton, out d.noButton, "合成する", "やめる"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        var material = argument.EquipmentMaterial;
        recipe = EquipmentMaterialSynthesisContainer.Get(Synthesis.RowId(material.rarity))!;
        nextStage = EquipmentMaterialContainer.Get(material.id + Synthesis.NEXT_STAGE_ID)!;
        int held = playerDataStore.GetQuantity(material.id),
            composeQuantity = playerDataStore.GetQuantity(nextStage.id);
        materialMax = Synthesis.Most(recipe, held, composeQuantity, playerDataStore.PlayerAurum.Value);
        baseItem.Initialize(material, held);
        composeItem.Initialize(nextStage, composeQuantity);
        requiredQuantity.Value = $"{recipe.required_quantity}";

        bool isFull = composeQuantity >= Synthesis.MAX_COUNT,
            isShort = held < recipe.required_quantity;
        yesButton.Interactable = materialMax >= 1;
        materialHaveMaxLabelNotice.SetActive(isFull);
        materialShortageLabelNotice.SetActive(!isFull && isShort);
        aurmShortageLabelNotice.SetActive(!isFull && !isShort && materialMax < 1);
        SetLabelNum(1);
    }

    void SetLabelNum(int count)
    {
        executeItemCount = count;
        buttons.Show(count, 1, materialMax, SetLabelNum);
        baseItem.count.SetStrings($"{recipe.required_quantity * count}");
        composeItem.count.SetStrings($"{count}");
        requiredAurum.ShowAurum(recipe.required_aurum * count, recipe.required_aurum * count <= playerDataStore.PlayerAurum.Value);
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(Confirm);
        noButton.OnClick(Close, "se_cancel");
    }

    void Confirm()
    {
        var result = new SmithCompositionResultDialog.Argument
        {
            CompositionResult = executeItemCount,
            CompositionName = nextStage.name,
            ItemId = nextStage.id,
            Prepare = Arg.Prepare,
        };
        Arg.Synthesize?.Invoke(Arg.EquipmentMaterial.id, executeItemCount)
            .OnSuccess(_ => dialogManager.OpenDialog<SmithCompositionResultDialog, SmithCompositionResultDialog.Argument>(result));
        Close();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { EquipmentMaterial = EquipmentMaterialContainer.Array[0] });
}

/// <summary>One side of a composition: the material, how many of it are used or made, and how many are held.</summary>
public sealed class CompositionMaterialItem : Component
{
    [Inject]
    SmithThumbnails thumbnails = null!;

    public RectTransform thumbnailRect = null!;
    public Text materialName = null!;
    public RichTextFormat count = null!,
        haveCount = null!;

    public static CompositionMaterialItem Build()
    {
        var item = Stack.Column(2).Wide(220).GameObject.Add<CompositionMaterialItem>();
        return item.With(
            Stack.Row(0, item.thumbnailRect = SmithThumbnails.Place()),
            item.materialName = Label.Heading().Centered(),
            item.count = Label.Number().Centered().Formatted("× {0}"),
            item.haveCount = Label.Remark().Centered().Formatted("所持 {0}")
        );
    }

    public void Initialize(EquipmentMaterial material, int held)
    {
        thumbnails.ShowMaterial(material.id, thumbnailRect);
        materialName.Value = material.name;
        haveCount.SetStrings($"{held}");
    }
}
