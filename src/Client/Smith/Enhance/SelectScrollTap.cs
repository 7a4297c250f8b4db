/*
 * Forms the foot of the enhance pane, which shows the cost, selects automatically and leads to the
 * confirmation. Build makes the controls, and Initialize ties them to one EnhanceSelection and
 * must run before a button is used. From then on each Changed of the selection updates the cost,
 * the warning and the enhance button. Automatic selection passes ordered candidates to
 * TakeInOrder, while the enhance button opens a dialog whose confirmation calls the Enhance of the
 * weapon or armour class.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Network;
using Orvane.UI;

namespace Orvane.Smith;

using SmithEquipmentType = SmithEnhanceNoticeDialog.SmithEquipmentType;

/// <summary>The foot of an enhance pane: the cost, the automatic selection, and the way to the request.</summary>
public abstract class SelectScrollTap : Component
{
    /// <summary>The most pieces of the grid that one automatic selection takes.</summary>
    public const int AUTO_MARKTED_COUNT = 30;

    [Inject]
    protected SmithAction smithAction = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public Text costText = null!;
    public GameObject costMsg = null!;
    public StandardButton enhanceButton = null!,
        autoSelectButton = null!;

    /// <summary>The grid's tab and the counters' tab.</summary>
    public Tab[] tab = [];

    /// <summary>
    /// Both are set by Initialize, which the pane calls again for each new selection.
    /// </summary>
    EnhanceSelection selection = null!;
    SelectScrollContent content = null!;

    protected abstract SmithEquipmentType EquipmentType { get; }

    /// <summary>The two buttons are left for the pane to place.</summary>
    public static T Build<T>(Tab[] tab, SortAndFilterButton sortFilterButton)
        where T : SelectScrollTap, new()
    {
        var foot = Stack.Across(Theme.Gap).High(70).GameObject.Add<T>();
        foot.tab = tab;
        foot.autoSelectButton = Buttons.Plain("おまかせ").Named("AutoSelectButton");
        foot.enhanceButton = Buttons.Main("強化する").Named("EnhanceButton");
        foot.costMsg = Tags.Make("オーラムが足りません", Theme.Loss, 210, 28).At(Pin.TopRight, 16, -16).GameObject;
        return foot.With(
            sortFilterButton.Sized(250, 74),
            SmithControls.AurumPlate("必要オーラム", out foot.costText).With(foot.costMsg).Growing()
        );
    }

    public void Initialize(EnhanceSelection selection, SelectScrollContent content)
    {
        (this.selection, this.content) = (selection, content);
        autoSelectButton.OnClick(AutoSelect);
        enhanceButton.OnClick(OpenNoticeDialog);
        // Changing the tab empties the selection, so grid pieces and material units are not mixed
        // in one request. Clear also raises Changed, and through it SetCostValue shows or hides
        // the sort button for the new tab.
        foreach (var one in tab)
            one.AddValueChangedAction(selection.Clear);
        // No unsubscribing is needed here: End of the selection drops its handlers.
        selection.Changed += SetCostValue;
    }

    void AutoSelect()
    {
        bool isGrid = tab[0].isToggleOn;
        // In the counters' tab the lowest rarity goes first, and units of equal rarity keep the
        // order of the store. The list is kept because its count decides the message below.
        List<IGrowingEquipment> candidates = [.. isGrid ? GridCandidates() : selection.Units.OrderBy(unit => unit.Row.rarity)];
        selection.TakeInOrder(candidates);
        // Candidates without a single mark mean that the first one already costs too much. With
        // 100 aurum and a first cost of 150, TakeInOrder marks nothing and stops, so the message
        // speaks of aurum. An empty list gets the text of its tab.
        if (!selection.Marked.Any())
            dialogManager.OpenMessage(
                "選択不可",
                candidates.Count > 0 ? "オーラムが足りません。"
                    : isGrid ? "おまかせで選べる装備がありません。\nロック中・装備中・進化済みと、\nまだ使えそうな装備は残します。"
                    : "強化素材を持っていません。",
                "OK"
            );
    }

    void SetCostValue()
    {
        bool isAffordable = selection.Cost <= selection.Aurum;
        costText.ShowAurum(selection.Cost, isAffordable);
        costMsg.SetActive(!isAffordable);
        // A cost of 0, as with an empty selection, disables the button without showing the
        // warning, since 0 is affordable.
        enhanceButton.Interactable = isAffordable && selection.Cost != 0;
        content.sortFilterButton.GameObject.SetActive(tab[0].isToggleOn);
    }

    /// <summary>The least valuable first, whatever the filter shows. What the player may want to keep is only ever taken by hand.</summary>
    IEnumerable<IGrowingEquipment> GridCandidates()
    {
        // Worked out from all owned pieces, not from the candidates, and then left out of them.
        // The limit of 30 is applied after filtering and sorting, so excluded pieces do not use up
        // places.
        var reserve = Reserve.Of(selection.Owned);
        return content
            .Records.Cast<IGrowingEquipment>()
            .Where(piece => piece.IsFree && !ConsumedList.IsEvolved(piece) && !reserve.Contains(piece))
            .OrderBy(piece => piece.Row.rarity)
            .ThenBy(piece => piece.Level)
            .ThenBy(piece => piece.Row.id)
            .Take(AUTO_MARKTED_COUNT);
    }

    void OpenNoticeDialog()
    {
        // Copied now, because Marked is a live query over flags. By the time the player confirms,
        // the marks could differ from what the dialog was opened with.
        var materials = selection.Marked.ToList();
        dialogManager.OpenDialog<SmithEnhanceNoticeDialog, SmithEnhanceNoticeDialog.Argument>(
            new()
            {
                EquipmentTypeNum = (int)EquipmentType,
                LevelUpAction = () => Enhance(selection.Base.Id, materials.ConvertAll(piece => piece.Id), materials).IfRefusedShowError(),
                RarityMsg = materials.Exists(ConsumedList.IsRare),
                EvolutionMsg = materials.Exists(ConsumedList.IsEvolved),
                IsMaterial = materials.Exists(piece => piece.IsMaterial),
            }
        );
    }

    /// <summary>
    /// The ids and the records describe the same pieces in the same order.
    /// </summary>
    protected abstract ApiTaskListener Enhance(int id, List<int> materialIds, List<IGrowingEquipment> materials);
}

public sealed class WeaponSelectScrollTap : SelectScrollTap
{
    protected override SmithEquipmentType EquipmentType => SmithEquipmentType.Weapon;

    /// <summary>
    /// The cast requires each piece to be a WeaponDetail, which holds as long as the selection was
    /// made from the weapon list.
    /// </summary>
    protected override ApiTaskListener Enhance(int id, List<int> materialIds, List<IGrowingEquipment> materials) =>
        smithAction.EnhanceWeapon(id, materialIds, [.. materials.Cast<WeaponDetail>()]);
}

public sealed class ArmorSelectScrollTap : SelectScrollTap
{
    protected override SmithEquipmentType EquipmentType => SmithEquipmentType.Armor;

    protected override ApiTaskListener Enhance(int id, List<int> materialIds, List<IGrowingEquipment> materials) =>
        smithAction.EnhanceArmor(id, materialIds, [.. materials.Cast<ArmorDetail>()]);
}
