/*
 * Lets the player choose enhancement materials by number instead of piece by piece. The content
 * holds three counters and gives each the master id that fits the base; a counter turns its number
 * into marks by calling Choose on the shared EnhanceSelection. The selection answers with Changed,
 * from which each counter reads its number back and works out its new upper limit. Nothing is
 * counted on the labels until the selection first raises Changed, so a Refresh or Clear must
 * follow Initialize. The weapon and armour classes supply the ids and the sample unit.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Smith;

using static Model.EquipmentConstant;

/// <summary>The counters of the three enhancement materials: A, S and SS.</summary>
public abstract class SelectMaterialContent : Component
{
    public SelectMaterialList[] materialLists = [];

    protected static T Build<T, TList>()
        where T : SelectMaterialContent, new()
        where TList : SelectMaterialList, new()
    {
        var content = Skin.Panel.Make(Frame.Pattern()).Growing().GameObject.Add<T>();
        content.materialLists =
        [
            SelectMaterialList.Build<TList>("A"),
            SelectMaterialList.Build<TList>("S"),
            SelectMaterialList.Build<TList>("SS"),
        ];
        return content.With(Stack.Column(Theme.Gap, [.. content.materialLists]).Wide(Page.WIDTH - 32));
    }

    /// <summary>
    /// Three ids in the order A, S, SS: Initialize pairs them with the counters by position, and
    /// Zip would silently drop a counter left without an id.
    /// </summary>
    protected abstract int[] MaterialIds(IGrowingEquipment basePiece);

    public void Initialize(EnhanceSelection selection)
    {
        foreach (var (counter, id) in materialLists.Zip(MaterialIds(selection.Base)))
            counter.Initialize(selection, id);
    }
}

public sealed class WeaponSelectMaterialContent : SelectMaterialContent
{
    public static WeaponSelectMaterialContent Build() => Build<WeaponSelectMaterialContent, WeaponSelectMaterialList>();

    protected override int[] MaterialIds(IGrowingEquipment basePiece) =>
        [WEAPON_MATERIAL_A_ID, WEAPON_MATERIAL_S_ID, WEAPON_MATERIAL_SS_ID];
}

public sealed class ArmorSelectMaterialContent : SelectMaterialContent
{
    public static ArmorSelectMaterialContent Build() => Build<ArmorSelectMaterialContent, ArmorSelectMaterialList>();

    /// <summary>
    /// Main and sub armour are fed different materials, so the ids depend on the base. Whatever is
    /// not a main ArmorDetail gets the sub armour ids.
    /// </summary>
    protected override int[] MaterialIds(IGrowingEquipment basePiece) =>
        basePiece is ArmorDetail { IsMainArmor: true }
            ? [MAIN_ARMOR_MATERIAL_A_ID, MAIN_ARMOR_MATERIAL_S_ID, MAIN_ARMOR_MATERIAL_SS_ID]
            : [SUB_ARMOR_MATERIAL_A_ID, SUB_ARMOR_MATERIAL_S_ID, SUB_ARMOR_MATERIAL_SS_ID];
}

/// <summary>The counter of one enhancement material. The chosen units are the first of those that the player holds.</summary>
public abstract class SelectMaterialList : Component
{
    [Inject]
    SmithThumbnails thumbnails = null!;

    public Text materialName = null!;
    public RichTextFormat count = null!;
    public RectTransform thumbnailPostion = null!;
    public CountChooser buttons = null!;

    public static T Build<T>(string rarity)
        where T : SelectMaterialList, new()
    {
        var counter = Skin.Inset.Make().High(152).Named($"Material{rarity}").GameObject.Add<T>();
        var caption = Stack.Across(
            0,
            counter.materialName = Label.Heading().Growing(),
            counter.count = Label.Heading().Aligned(TextAlignment.MiddleRight).Formatted("残り {0}")
        );
        var controls = Stack.Column(
            Theme.NarrowGap,
            caption.High(40).Padded(Theme.Gap, 0),
            counter.buttons = CountChooser.Build(isNarrow: true)
        );
        return counter.With(
            Stack.Across(Theme.Gap, counter.thumbnailPostion = SmithThumbnails.Place(), controls.Growing()).Filling(16, 0, 16)
        );
    }

    /// <summary>A unit that the player does not own.</summary>
    protected abstract IGrowingEquipment NewUnit(int masterId);

    public void Initialize(EnhanceSelection selection, int masterId)
    {
        // Built from master data, so the name, the picture and the value of one unit are known
        // even when the player holds none.
        var unit = NewUnit(masterId);
        // A fixed copy in the order of the store. When the store replaces its records, the counter
        // has to be initialized again with a new selection.
        var list = selection.Units.Where(one => one.Row.id == masterId).ToList();
        materialName.Value = unit.Row.name;
        thumbnails.Show(unit, thumbnailPostion).DetailOnTap();
        var chosen = new ReactiveProperty<int>();
        buttons.Initialize(chosen, list.Count, least: 0);
        // The filter stops an endless round: Choose raises Changed, Changed writes the marked
        // count into chosen, and that number, now equal to the marks, goes no further. It also
        // holds back the 0 that is sent on subscribing while nothing is marked.
        chosen.Where(number => number != CountMarked()).Subscribe(number => selection.Choose(list, number));
        // With 10 units held and 3 marked, chosen becomes 3 and the label shows 7 left. Other
        // changes to the selection, such as Clear, bring the counter back in step in the same way.
        selection.Changed += () =>
        {
            chosen.Value = CountMarked();
            count.SetStrings($"{list.Count - chosen.Value}");
            count.Label.MarkShortage(chosen.Value >= list.Count);
            buttons.SetMost(Math.Min(list.Count, MaterialMax(selection, unit, chosen.Value)));
        };

        int CountMarked() => list.Count(one => one.IsMarked);
    }

    /// <summary>As many as the last level needs and the aurum covers, beside what the other counters have chosen.</summary>
    static int MaterialMax(EnhanceSelection selection, IGrowingEquipment unit, int chosen)
    {
        var piece = selection.Base;
        float exp = piece.ExpFrom(unit);
        int cost = piece.CostOf(unit);
        // Guards the two divisions below. A unit that gives no experience or costs nothing cannot
        // be chosen.
        if (exp <= 0 || cost <= 0)
            return 0;
        // This counter's own units are added back, since the limit covers them too. If the last
        // level needs 1000, the base has 400 and 300 is selected, 200 of it from 2 units here, the
        // room is 1000 - 700 + 200 = 500, or 5 units of 100. A room of 450 also gives 5, because
        // the last unit may overshoot. The aurum side rounds down, since part of a unit cannot be
        // paid.
        float room = piece.ExpOf(MAX_LEVEL) - (piece.LevelExp + piece.SelectedExp) + exp * chosen;
        return Math.Min((int)MathF.Ceiling(room / exp), (selection.Aurum - selection.Cost + cost * chosen) / cost);
    }
}

public sealed class WeaponSelectMaterialList : SelectMaterialList
{
    /// <summary>
    /// The id must exist in the weapon master, as the result of Get is used without a check.
    /// </summary>
    protected override IGrowingEquipment NewUnit(int masterId) => new WeaponDetail(WeaponContainer.Get(masterId)!);
}

public sealed class ArmorSelectMaterialList : SelectMaterialList
{
    protected override IGrowingEquipment NewUnit(int masterId) => new ArmorDetail(ArmorContainer.Get(masterId)!);
}
