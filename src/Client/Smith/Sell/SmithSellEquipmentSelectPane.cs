using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.UI;
using R3;

namespace Orvane.Smith;

/// <summary>The choice of equipment to sell, one kind at a time.</summary>
[PaneManifest(nameof(SmithSellEquipmentSelectPane), "Smith")]
public sealed class SmithSellEquipmentSelectPane : PaneBase<SmithSellEquipmentSelectPane>
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    SmithAction smithAction = null!;

    /// <summary>All three in the order weapon, main armour, sub armour, accessory.</summary>
    public Tab[] tab = [];
    public SmithSellContent[] lists = [];
    public UI.EquipmentBag[] bags = [];
    public Text aurumText = null!,
        countText = null!;
    public StandardButton sellButton = null!,
        BulkSellButton = null!;

    readonly CompositeDisposable disposables = [];
    bool isPrepare;

    int TabIndex => Array.FindIndex(tab, one => one.isToggleOn);

    /// <summary>The list of the tab that is on; no other has a selection.</summary>
    public SmithSellContent CurrentList => lists[TabIndex];

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.SMITH_EQUIPMENTSELL_CHOICE;

    public override Action? OnBack() => () => PaneManager!.ChangePane<SmithTopPane>();

    internal static GameObject Build() =>
        SmithScenery.Page<SmithSellEquipmentSelectPane>(p =>
        {
            var sortFilterButton = SortAndFilterButton.Make();
            p.lists =
            [
                SmithSellContent.Build<SmithWeaponSellContent>(sortFilterButton),
                SmithSellContent.Build<SmithArmorSellContent>(sortFilterButton),
                SmithSellContent.Build<SmithSubArmorSellContent>(sortFilterButton),
                SmithSellContent.Build<SmithAccessoriesSellContent>(sortFilterButton),
            ];
            p.tab = [.. p.lists.Zip(["武器", "主防具", "副防具", "装飾品"], (list, name) => Tabs.Tab(name, list))];
            p.bags = [.. p.lists.Select(list => UI.EquipmentBag.Build(list.Kind).WithExtensionButton())];
            return
            [
                Stack.Across(Theme.Gap, [p.countText = Label.OnDark().Growing(), .. p.bags]).High(46).Padded(Theme.Gap, 0),
                Tabs.Book(p.tab).Growing(),
                Stack
                    .Across(Theme.Gap, sortFilterButton.Sized(250, 74), SmithControls.AurumPlate("売却額", out p.aurumText).Growing())
                    .High(70),
                Foot.Of(p.BulkSellButton = Buttons.Plain("一括選択"), p.sellButton = Buttons.Main("売却する")),
            ];
        });

    protected override void PanePrepare()
    {
        Array.ForEach(lists, list => list.Place.Forget());
        foreach (var one in tab)
            one.AddValueChangedAction(ShowList);
        Refresh();

        disposables.Clear();
        playerDataStore.WeaponsLoaded.Subscribe(_ => OnLoaded(EquipmentType.Weapon)).AddTo(disposables);
        playerDataStore.ArmorsLoaded.Subscribe(_ => OnLoaded(EquipmentType.Armor)).AddTo(disposables);
        playerDataStore.AccessoriesLoaded.Subscribe(_ => OnLoaded(EquipmentType.Accessory)).AddTo(disposables);
        foreach (var type in lists.Select(list => list.Type).Distinct())
            Load(type).IfRefusedGoBack(this);
        playerDataAction.GetEquipmentBag();

        sellButton.OnClick(() =>
            dialogManager.OpenDialog<SmithSellBulkNoticeDialog, SmithSellBulkNoticeDialog.Argument>(
                new()
                {
                    EquipmentTypeNum = (int)CurrentList.Type,
                    SellAction = SellEquipment,
                    Aurum = CurrentList.AurumValue,
                }
            )
        );
        BulkSellButton.OnClick(() =>
            dialogManager.OpenDialog<SmithSellSortDialog, SmithSellSortDialog.Argument>(new() { List = CurrentList })
        );
    }

    ApiTaskListener Load(EquipmentType type) =>
        type switch
        {
            EquipmentType.Weapon => playerDataAction.GetWeapons(),
            EquipmentType.Armor => playerDataAction.GetArmors(),
            _ => playerDataAction.GetAccessories(),
        };

    void OnLoaded(EquipmentType type)
    {
        isPrepare = true;
        if (CurrentList.Type == type)
            ShowList();
    }

    void ShowList()
    {
        ClearObjects();
        CurrentList.Initialize(Refresh);
    }

    void Refresh()
    {
        aurumText.ShowAurum(CurrentList.AurumValue);
        countText.Value = $"売却する装備を選んでください　{CurrentList.SelectCount} / {SmithSellContent.MAX_SELECTION}";
        sellButton.Interactable = CurrentList.AurumValue > 0;
        foreach (var (i, bag) in bags.Index())
            bag.GameObject.SetActive(i == TabIndex);
    }

    /// <summary>After a refusal the selection stays, so the list is loaded only when something was sold.</summary>
    ApiTaskListener SellEquipment()
    {
        var list = CurrentList;
        List<int> ids = [.. playerDataStore.Equipment(list.Type).Where(piece => piece.IsMarked).Select(piece => piece.Id)];
        var sale = smithAction
            .SellEquipment((int)list.Type, ids)
            .OnSuccess(_ =>
            {
                list.Select([]);
                Load(list.Type);
            })
            .IfRefusedShowError();
        playerDataAction.GetPlayerStatus();
        playerDataAction.GetEquipmentBag();
        return sale;
    }

    void ClearObjects() => Array.ForEach(lists, list => list.Clear());

    public override bool PaneStartDelegate() => isPrepare;

    public override void OnPaneFinished()
    {
        disposables.Clear();
        ClearObjects();
    }

    protected override void OnDestroyed() => disposables.Dispose();
}
