/*
 * Shows the player's weapons, main armours and sub armours on three tabs, to choose a piece for
 * enhancing or evolving. Open passes the service in; PanePrepare stores it, subscribes to the
 * store and then requests the data. Loads and changes of tab both lead to ShowList, which empties
 * the lists and fills the one in view. The position of a tab serves as its kind and as the index
 * of its list.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.UI;
using R3;

namespace Orvane.Smith;

using Kind = ShopEquipmentType;

/// <summary>The choice of the weapon or armour to enhance or to evolve.</summary>
[PaneManifest(nameof(SmithEquipmentSelectPane), "Smith")]
public sealed class SmithEquipmentSelectPane : PaneBase<SmithEquipmentSelectPane, SmithEquipmentSelectPane.Argument>
{
    public enum SelectType
    {
        Enhance,
        Evolve,
    }

    /// <summary>
    /// The new modifier hides the inherited member of the same name, so within this class Argument
    /// means this type.
    /// </summary>
    public new sealed class Argument
    {
        public SelectType selectType;
    }

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    /// <summary>Both in the order of <see cref="Kind"/>.</summary>
    public Tab[] tab = [];
    public SmithEquipmentSelectContents[] lists = [];
    public Text prompt = null!,
        count = null!,
        capacity = null!;

    readonly CompositeDisposable disposables = [];
    SelectType currentType;
    /// <summary>
    /// Turns true with the first answer, be it weapons or armours, and stays true. Later visits
    /// therefore start at once with what the store already holds.
    /// </summary>
    bool isPrepare;

    /// <summary>
    /// FindIndex gives -1 when no tab is on, and no list has that index, so a tab has to be on
    /// whenever a list is shown.
    /// </summary>
    Kind CurrentKind => (Kind)Array.FindIndex(tab, one => one.isToggleOn);

    public override Header.Mode HeaderMode => Header.Mode.Full;

    public override PaneConstant.PaneType PaneType =>
        currentType == SelectType.Enhance
            ? PaneConstant.PaneType.SMITH_EQUIPMENT_GROW_CHOICE
            : PaneConstant.PaneType.SMITH_EQUIPMENT_EVOLVE_CHOICE;

    public override Action? OnBack() => () => PaneManager!.ChangePane<SmithTopPane>();

    public static void Open(PaneManager paneManager, SelectType selectType) =>
        paneManager.ChangePane<SmithEquipmentSelectPane, Argument>(new() { selectType = selectType });

    internal static GameObject Build() =>
        SmithScenery.Page<SmithEquipmentSelectPane>(p =>
        {
            var sortFilterButton = SortAndFilterButton.Make();
            p.lists =
            [
                SmithEquipmentSelectWeaponContents.Build(sortFilterButton),
                SmithEquipmentSelectArmorContents.Build(sortFilterButton, isMain: true),
                SmithEquipmentSelectArmorContents.Build(sortFilterButton, isMain: false),
            ];
            // Zip pairs by position and stops at the shorter side, so a fourth list would get no
            // tab until it has a name here.
            p.tab = [.. p.lists.Zip(["武器", "主防具", "副防具"], (list, name) => Tabs.Tab(name, list))];
            var bag = Stack.Row(
                Theme.NarrowGap,
                Skin.Equipment.Make().Sized(36, 36),
                p.count = Label.Heading().Fitted(),
                Label.Heading("/").Fitted(),
                p.capacity = Label.Heading().Fitted()
            );
            return
            [
                Stack
                    .Across(
                        Theme.Gap,
                        p.prompt = Label.OnDark().Growing(),
                        // The lists below leave them out.
                        Label.OnDark("素材こみ").Fitted(),
                        Skin.HeaderSlot.Make(bag.Wide(190)).Sized(190, 46)
                    )
                    .High(46)
                    .Padded(Theme.Gap, 0),
                Tabs.Book(p.tab).Growing(),
                Foot.Of(sortFilterButton),
            ];
        });

    /// <summary>Until the smithy is left, the pieces keep their order and the lists their place.</summary>
    public void BeginVisit() => Array.ForEach(lists, list => list.ForgetPlaces());

    protected override void PanePrepare(Argument argument)
    {
        currentType = argument.selectType;
        prompt.Value = currentType == SelectType.Enhance ? "強化する装備を選んでください" : "進化させる装備を選んでください";
        foreach (var one in tab)
            one.AddValueChangedAction(ShowList);
        // The first visit begins with the answer.
        if (isPrepare)
            ShowList();

        disposables.Clear();
        // Subscribed before the requests below, so that no answer is missed. CurrentKind is read
        // when the answer comes: weapons that arrive while an armour tab is open don't redraw that
        // tab.
        playerDataStore.WeaponsLoaded.Subscribe(_ => OnLoaded(CurrentKind == Kind.Weapon)).AddTo(disposables);
        playerDataStore.ArmorsLoaded.Subscribe(_ => OnLoaded(CurrentKind != Kind.Weapon)).AddTo(disposables);
        playerDataStore.EquipmentBagLoaded.Subscribe(_ => ShowBag()).AddTo(disposables);
        playerDataAction.GetWeapons().IfRefusedGoBack(this);
        playerDataAction.GetArmors().IfRefusedGoBack(this);
        // Unlike the two requests above, this one has no handler that goes back on a refusal; the
        // lists can be used without the counts.
        playerDataAction.GetEquipmentBag();
    }

    /// <summary>
    /// Marks the pane as ready even when the loaded kind isn't in view; that tab reads the store
    /// when it is opened.
    /// </summary>
    void OnLoaded(bool isShown)
    {
        isPrepare = true;
        if (isShown)
            ShowList();
    }

    void ShowList()
    {
        // Empties all the lists, so the tab that was left keeps no objects.
        ClearObjects();
        lists[(int)CurrentKind].Initialize(EquipmentList.LoadConfig(CurrentKind), currentType);
        // The bag counts each kind separately, so a change of tab needs other figures.
        ShowBag();
    }

    void ShowBag()
    {
        // Until a bag is loaded the texts stay as they are. The next load or change of tab tries
        // again.
        if (playerDataStore.EquipmentBag is { } bag)
            (count.Value, capacity.Value) = ($"{CurrentKind.In(bag).Count}", $"{CurrentKind.In(bag).Size}");
    }

    void ClearObjects() => Array.ForEach(lists, list => list.Clear());

    public override bool PaneStartDelegate() => isPrepare;

    public override void OnPaneFinished()
    {
        // Ends the subscriptions first, so an answer that comes after the pane is left can't fill
        // the emptied lists.
        disposables.Clear();
        ClearObjects();
    }

    protected override void OnDestroyed() => disposables.Dispose();

    /// <summary>
    /// An argument left at its default means Enhance, the first value of the enum.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
