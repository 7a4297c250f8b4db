using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Smith;

/// <summary>Chooses how many of a material's next stage to make, within what the player holds and may hold.</summary>
public sealed class SmithCompositionExecuteContent : Component
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    public CompositionMaterialItem baseItem = null!,
        composeItem = null!;
    public CountChooser buttons = null!;
    public Text requiredQuantity = null!,
        requiredAurum = null!;
    public GameObject materialShortageLabelNotice = null!,
        aurmShortageLabelNotice = null!,
        materialHaveMaxLabelNotice = null!;

    readonly ReactiveProperty<int> count = new(1);
    EquipmentMaterialSynthesis recipe = null!;
    int materialMax;

    public EquipmentMaterial NextStage { get; private set; } = null!;
    public int ExecuteItemCount => count.Value;
    public bool IsPossible => materialMax >= 1;

    public static SmithCompositionExecuteContent Build()
    {
        var content = Stack.Column(Theme.WideGap).GameObject.Add<SmithCompositionExecuteContent>();
        content.With(
            Stack.Row(
                Theme.Gap,
                content.baseItem = CompositionMaterialItem.Build(),
                Skin.ChangeArrow.Make().Sized(64, 64),
                content.composeItem = CompositionMaterialItem.Build()
            ),
            content.buttons = CountChooser.Build(),
            Frame.Inset(
                Row.Pair("1個に必要な素材", out content.requiredQuantity),
                SmithControls.AurumLine("必要オーラム", out content.requiredAurum)
            ),
            content.materialShortageLabelNotice = Label.Notice("素材が足りません。", Theme.Loss).GameObject,
            content.aurmShortageLabelNotice = Label.Notice("オーラムが足りません。", Theme.Loss).GameObject,
            content.materialHaveMaxLabelNotice = Label.Notice("合成後の素材をこれ以上持てません。", Theme.Loss).GameObject
        );
        content.requiredQuantity.Named(nameof(requiredQuantity));
        content.requiredAurum.Named(nameof(requiredAurum));
        return content;
    }

    public void Initialize(CompositeDisposable untilClosed, EquipmentMaterial material)
    {
        recipe = EquipmentMaterialSynthesisContainer.Get(Synthesis.RowId(material.rarity))!;
        NextStage = EquipmentMaterialContainer.Get(material.id + Synthesis.NEXT_STAGE_ID)!;
        int held = playerDataStore.GetQuantity(material.id),
            composeQuantity = playerDataStore.GetQuantity(NextStage.id);
        materialMax = Synthesis.Most(recipe, held, composeQuantity, playerDataStore.PlayerAurum.Value);
        baseItem.Initialize(material, held);
        composeItem.Initialize(NextStage, composeQuantity);
        requiredQuantity.Value = $"{recipe.required_quantity}";

        bool isFull = composeQuantity >= Synthesis.MAX_COUNT,
            isShort = held < recipe.required_quantity;
        materialHaveMaxLabelNotice.SetActive(isFull);
        materialShortageLabelNotice.SetActive(!isFull && isShort);
        aurmShortageLabelNotice.SetActive(!isFull && !isShort && materialMax < 1);
        buttons.Initialize(count, materialMax).AddTo(untilClosed);
        count.Subscribe(SetLabelNum).AddTo(untilClosed);
    }

    void SetLabelNum(int count)
    {
        baseItem.count.SetStrings((recipe.required_quantity * count).Grouped());
        composeItem.count.SetStrings(count.Grouped());
        requiredAurum.ShowAurum(recipe.required_aurum * count, recipe.required_aurum * count <= playerDataStore.PlayerAurum.Value);
    }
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
            item.count = Label.Number().Centered().Formatted("×{0}"),
            item.haveCount = Label.Remark().Centered().Formatted("所持 {0}")
        );
    }

    public void Initialize(EquipmentMaterial material, int held)
    {
        thumbnails.ShowMaterial(material.id, thumbnailRect);
        materialName.Value = material.name;
        haveCount.SetStrings(held.Grouped());
    }
}
