/*
 * Draws a piece of armour as a square picture or as a wide list row. Initialize fills whichever
 * parts the builder has set: the square form shows the evolution as one picture, the wide form as
 * a row of up to four stars. In the wide form SetSortLabel then chooses between the level with its
 * stars and the sorted value. It must run after Initialize, which stores the data it reads and
 * sets the visibility of level and stars anew. The factory supplies a not-equipped record for id
 * 0, which Initialize draws as an empty slot.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

using Armor = Model.Master.Armor;

/// <summary>A main or sub armour with its rarity and evolution, or an empty slot. The wide form also shows its name and level.</summary>
public sealed class ArmorThumbnail : ThumbnailBase<Armor, ArmorDetail>
{
    /// <summary>
    /// The single evolution picture and its object belong to the square form and are null in the
    /// wide one.
    /// </summary>
    public Image? rareIcon,
        evolution;
    public GameObject? evolutionObject,
        evolutionsObject,
        levelObject,
        sortObject;
    /// <summary>
    /// Null in the square form, as are the objects of the level, star and sort lines.
    /// </summary>
    public Text? armorName,
        level,
        sortLabel,
        sortValue;

    /// <summary>One mark per stage reached, on one place per stage that the rarity allows.</summary>
    public List<Image>? evolutions;
    /// <summary>
    /// Matches evolutions index by index, because BuildWide fills both lists in the same loop.
    /// </summary>
    public List<GameObject>? evolutionStarObjects;

    public ThumbnailBackground.BackgroundSprites backgroundSprites = null!;

    public override void Initialize(Armor masterData, ArmorDetail? playerData)
    {
        base.Initialize(masterData, playerData);
        // An empty slot and a material both go without evolution marks, but a material keeps its
        // own picture and rarity.
        bool isEmpty = masterData.id == 0,
            hasStages = !isEmpty && !masterData.is_material;
        // An empty slot still has an armor_type, and it decides which placeholder is shown.
        icon.Sprite = isEmpty ? EquipmentIcon.I.DefaultArmor.Get((int)masterData.armor_type) : EquipmentIcon.I.Armor.Get(masterData);
        SetGround(
            isEmpty ? ThumbnailBackground.I.equipmentDefault : backgroundSprites.Get(masterData.rarity),
            isEmpty ? ThumbnailFrame.I.equipmentDefault : ThumbnailFrame.I.basic.Get(masterData.rarity)
        );
        rareIcon?.Show(!isEmpty, RarityIcon.I.Small.Get(masterData.rarity));
        armorName?.Value = masterData.name;
        // The level exists only in the player data; without it the text is left as it is.
        if (playerData != null)
            level?.Value = playerData.Level.ToString();
        levelObject?.SetActive(!isEmpty);

        // In the square form the lists are null, and a comparison with null is false, so neither
        // loop runs. In the wide form an evolution_stage of 2 turns on marks 0 and 1.
        for (int i = 0; i < evolutions?.Count; i++)
            evolutions[i].GameObject.SetActive(i < masterData.evolution_stage);
        // A rarity whose number is 4 gets three places, 0 to 2. With the four places that
        // BuildWide makes, the row is full from number 5 on.
        for (int i = 0; i < evolutionStarObjects?.Count; i++)
            evolutionStarObjects[i].SetActive(i < (int)masterData.rarity - 1);
        evolution?.Sprite = EvolutionIcon.I.Get(masterData.evolution_stage);
        ShowStages(hasStages);
    }

    public override string FullName => masterData!.name;

    /// <summary>Shows what the list is sorted by: the level line, or the sorted value instead.</summary>
    public void SetSortLabel(SortConfig sortConfig)
    {
        if (sortLabel == null || sortValue == null)
            return;
        // These four keep the level line and the stars. Any other element hides both and shows the
        // value line in their place.
        bool isLevelShown =
            sortConfig.SortElement
            is SortConfig.Element.GetAt
                or SortConfig.Element.Rarity
                or SortConfig.Element.Level
                or SortConfig.Element.Evolution;
        // In a sorted list a material has neither level line nor stars.
        bool hasStages = isLevelShown && !masterData!.is_material;
        levelObject?.SetActive(hasStages);
        ShowStages(hasStages);
        sortObject?.SetActive(!isLevelShown);
        if (playerData != null)
            WideThumbnail.ShowSortValue(sortConfig.SortElement, new Model.Armor(masterData!, playerData), sortLabel, sortValue);
    }

    /// <summary>
    /// Reads the stored masterData, so base.Initialize must have run. The single picture needs a
    /// stage above 0, while the row of stars also appears at stage 0, with its places unlit.
    /// </summary>
    void ShowStages(bool isShown)
    {
        evolutionsObject?.SetActive(isShown);
        evolutionObject?.SetActive(isShown && masterData!.evolution_stage > 0);
    }

    public static ArmorThumbnail Build(float size)
    {
        var rarity = ThumbnailLook.Rarity();
        var stage = ThumbnailLook.Evolution();
        var thumbnail = ThumbnailLook.Root<ArmorThumbnail>(
            size,
            size,
            ThumbnailLook.Square(size, out var ground, out var icon, out var frame, rarity, stage)
        );
        (thumbnail.background, thumbnail.icon, thumbnail.frame, thumbnail.rareIcon) = (ground, icon, frame, rarity);
        (thumbnail.evolution, thumbnail.evolutionObject) = (stage, stage.GameObject);
        // The square takes the common grounds, the wide row those of WideThumbnail, so Initialize
        // needs no check of the form.
        thumbnail.backgroundSprites = ThumbnailBackground.I.basic;
        return thumbnail;
    }

    /// <summary>The row of a list, 230 x 80: picture, name, and a line with the level or with what the list is sorted by.</summary>
    public static ArmorThumbnail BuildWide()
    {
        var face = WideThumbnail.Face(out var ground, out var icon, out var frame, out var rarity, out var name);
        var level = ThumbnailLook.Words(20, TextAlignment.MiddleLeft).Sized(40, 26);
        var levelLine = Stack.Row(0, ThumbnailLook.Words(20, TextAlignment.MiddleLeft, "Lv.").Sized(28, 26), level);
        levelLine.Alignment = TextAlignment.MiddleLeft;
        List<Image> stars = [];
        List<GameObject> places = [];
        // Star returns the place and hands out its lit mark, so the same index means the same
        // stage in both lists.
        for (int i = 0; i < 4; i++)
        {
            places.Add(ThumbnailLook.Star(17, out var star).GameObject);
            stars.Add(star);
        }
        var stages = Stack.Row(0, [.. places.Select(place => (UiPart)place)]).Sized(70, 18);
        stages.Alignment = TextAlignment.MiddleLeft;
        face.With(
            levelLine.Sized(68, 26).At(0, 0, WideThumbnail.WORDS_LEFT, 8),
            stages.At(1, 0, -8, 12),
            WideThumbnail.SortLine(out var sortLabel, out var sortValue)
        );

        var thumbnail = ThumbnailLook.Root<ArmorThumbnail>(WideThumbnail.WIDTH, WideThumbnail.HEIGHT, face);
        (thumbnail.background, thumbnail.icon, thumbnail.frame, thumbnail.rareIcon, thumbnail.armorName) = (
            ground,
            icon,
            frame,
            rarity,
            name
        );
        (thumbnail.level, thumbnail.levelObject) = (level, levelLine.GameObject);
        (thumbnail.evolutions, thumbnail.evolutionStarObjects, thumbnail.evolutionsObject) = (stars, places, stages.GameObject);
        (thumbnail.sortLabel, thumbnail.sortValue, thumbnail.sortObject) = (sortLabel, sortValue, sortLabel.GameObject.Parent);
        // The level line is what a new row shows; the sort line waits for SetSortLabel.
        thumbnail.sortObject!.SetActive(false);
        thumbnail.backgroundSprites = WideThumbnail.Grounds;
        return thumbnail;
    }
}

public sealed class ArmorThumbnailFactory(Context container) : ThumbnailFactoryBase<ArmorThumbnail, Armor, ArmorDetail>(container)
{
    /// <summary>
    /// For id 0 the slot's armour type goes into the placeholder record, because Initialize needs
    /// it to choose the default picture.
    /// </summary>
    protected override Armor? GetMasterData(ArmorDetail playerData) =>
        playerData.ArmorId == 0
            ? Armor.NewNotEquippedArmor((int)playerData.ArmorType)
            : ArmorContainer.Get(playerData.ArmorId).OrWarn(playerData.ArmorId);
}
