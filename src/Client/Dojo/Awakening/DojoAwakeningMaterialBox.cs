/*
 * Shows the price of a skill's next awakening and tells the caller whether it can be paid. Set
 * takes the price from Awakening.Next, hands one material to each row and picks one of two
 * notices; a row then compares its material with the player's stock. Box and rows are built once
 * and refilled for skill after skill, so Set has to overwrite whatever the former skill left.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>The materials and the aurum of one awakening; what is short is written in red.</summary>
public sealed class DojoAwakeningMaterialBox : Component
{
    const int MATERIALS = 3;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public RequireAwakeningMaterial[] awakenMaterials = [];
    public Text requireAurum = null!;
    public GameObject defaultNotice = null!,
        shortageNotice = null!;

    public static DojoAwakeningMaterialBox Build()
    {
        var box = Stack.Column(Theme.Gap).GameObject.Add<DojoAwakeningMaterialBox>();
        // Made before the layout, which spreads this array into its row.
        box.awakenMaterials = [.. Enumerable.Range(0, MATERIALS).Select(_ => RequireAwakeningMaterial.Build())];
        return box.With(
            Section.Of(
                "必要な素材",
                Stack.Row(Theme.Inside, [.. box.awakenMaterials]),
                Frame.Divider(),
                Row.Pair("必要オーラム", out box.requireAurum)
            ),
            box.defaultNotice = Label.Notice("覚醒すると、消費BPが1減ります").GameObject,
            box.shortageNotice = Label.Notice("素材かオーラムが不足しています", Theme.Loss).GameObject
        );
    }

    /// <returns>Whether the player can pay.</returns>
    public bool Set(SkillStatus skill)
    {
        // The skill must have a stage left: at the last one Next returns null and the loop below
        // would throw.
        var awakening = Awakening.Next(skill)!;
        // Past the end of the list ElementAtOrDefault gives null, which hides the row: with two
        // materials the third row disappears.
        foreach (var (i, row) in awakenMaterials.Index())
            row.Set(awakening.Materials.materials.ElementAtOrDefault(i));
        requireAurum.Value = awakening.Aurum.Grouped();
        requireAurum.MarkShortage(!awakening.HasAurum(playerDataStore));
        bool isAffordable = awakening.IsAffordable(playerDataStore);
        defaultNotice.SetActive(isAffordable);
        shortageNotice.SetActive(!isAffordable);
        return isAffordable;
    }
}

/// <summary>One material: how many are needed, and how many the player has.</summary>
public sealed class RequireAwakeningMaterial : Component
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    ItemCells items = null!;

    public RectTransform imageParent = null!;
    public Text requireText = null!,
        haveText = null!;

    public static RequireAwakeningMaterial Build()
    {
        var row = Stack.Column(0).Wide(128).GameObject.Add<RequireAwakeningMaterial>();
        return row.With(
            row.imageParent = Stack.Free("Material").High(140),
            Amounts.Line("必要", out row.requireText),
            Amounts.Line("所持", out row.haveText)
        );
    }

    /// <summary>Without a material the row is hidden.</summary>
    public void Set(KakuseiMaterialSetBase.Material? material)
    {
        // Set in both directions, as a row hidden for one skill may be needed for the next.
        GameObject.SetActive(material != null);
        if (material == null)
            return;
        int held = playerDataStore.GetQuantity(material.id);
        items.Alone(RewardType.SkillMaterial, material.id, imageParent);
        requireText.Value = $"{material.quantity}";
        haveText.Value = held.Grouped();
        // Holding exactly the needed number is enough: 5 of 5 is not short, 4 of 5 is.
        haveText.MarkShortage(held < material.quantity);
    }
}
