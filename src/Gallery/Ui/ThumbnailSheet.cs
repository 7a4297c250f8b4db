/*
 * Builds sample pages that show the game's thumbnails, list rows and small widgets side by side.
 * Apart from Widgets, the samples resolve factories from the scene's context, give each its
 * template with Initialize, create thumbnails into grids or a column, and return these in a
 * window. The order counts: a factory works with the template it was given last, so Initialize
 * must come before the thumbnails of that size. What they show is picked from the master data
 * arrays, often by a fixed index, so those arrays must be filled and long enough.
 */
using System.Numerics;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Gallery;

using Armor = Model.Master.Armor;
using Weapon = Model.Master.Weapon;

/// <summary>All thumbnails with things of the master data. They need the menus' scene, which makes them.</summary>
static class ThumbnailSheet
{
    /// <summary>
    /// Evaluated on each use and not kept, so a sample asks for the context that exists while it is
    /// being built.
    /// </summary>
    static Context Scene => Context.For(null);

    /// <summary>
    /// Sorts the thumbnails into three grids by cell size: 128 squares, 96 squares, and 230 by 80.
    /// Some factories serve two of them, so their thumbnails for one grid must be created before
    /// Initialize changes the template for the next.
    /// </summary>
    [Sample("Thumbnails")]
    static UiPart Kinds()
    {
        var all = Thumbnails.I;
        var (styles, weapons, armors, accessories) = (
            Scene.Resolve<StyleThumbnailFactory>(),
            Scene.Resolve<WeaponThumbnailFactory>(),
            Scene.Resolve<ArmorThumbnailFactory>(),
            Scene.Resolve<AccessoryThumbnailFactory>()
        );
        var (abilities, skills, formations, items) = (
            Scene.Resolve<AbilityThumbnailFactory>(),
            Scene.Resolve<SkillThumbnailFactory>(),
            Scene.Resolve<FormationThumbnailFactory>(),
            Scene.Resolve<ItemThumbnailFactory>()
        );
        var sheet = Grid(128);

        styles.Initialize(all.StyleThumbnail128x128);
        // DistinctBy keeps the first style of each rarity: rarities 3, 3, 4 would give the first
        // and the third style.
        foreach (var style in StyleContainer.Array.DistinctBy(style => style.rarity))
            styles.CreateWithMasterData(style, sheet);
        weapons.Initialize(all.WeaponThumbnail128x128);
        // One weapon per evolution stage, then a material and a not-equipped one, which the stages
        // alone don't guarantee. First throws when there is no material, and a material that
        // already stands for its stage appears twice.
        foreach (
            var weapon in WeaponContainer
                .Array.DistinctBy(weapon => weapon.evolution_stage)
                .Append(WeaponContainer.Array.First(weapon => weapon.is_material))
                .Append(Weapon.NewNotEquippedWeapon(3))
        )
            weapons.CreateWithMasterData(weapon, sheet);
        armors.Initialize(all.ArmorThumbnail128x128);
        // Take(3) limits the armor types before the not-equipped armor is appended, so at most
        // four thumbnails come out.
        foreach (var armor in ArmorContainer.Array.DistinctBy(armor => armor.armor_type).Take(3).Append(Armor.NewNotEquippedArmor(1)))
            armors.CreateWithMasterData(armor, sheet);
        accessories.Initialize(all.AccessoryThumbnail128x128);
        accessories.CreateWithMasterData(AccessoryContainer.Array[0], sheet);
        skills.Initialize(all.SkillThumbnail128x128);
        // Each skill gets a status with the same Kakusei of 1, so that one count is seen against
        // each different maximum.
        foreach (var skill in SkillContainer.Array.DistinctBy(skill => skill.max_kakusei_count))
            skills.Create(skill, new SkillStatus(skill.id) { Kakusei = 1 }, sheet);
        abilities.Initialize(all.AbilityThumbnail128x128);
        abilities.CreateWithMasterData(AbilityContainer.Array[0], sheet);
        formations.Initialize(all.FormationThumbnail128x128);
        foreach (var formation in FormationContainer.Array.Take(2))
            formations.CreateWithMasterData(formation, sheet);
        items.Initialize(all.ItemThumbnail128x128);
        foreach (var detail in Rewards())
            items.Create(detail, sheet);

        var small = Grid(96);
        // From here on this factory makes 96x96 thumbnails, so its 128x128 ones had to be created
        // above.
        styles.Initialize(all.StyleThumbnail96x96);
        styles.CreateWithMasterData(StyleContainer.Array[1], small);
        weapons.Initialize(all.WeaponThumbnail96x96);
        weapons.CreateWithMasterData(WeaponContainer.Array[1], small);
        skills.Initialize(all.SkillThumbnail70x70);
        skills.CreateWithMasterData(SkillContainer.Array[1], small);
        var rewards = Scene.Resolve<QuestSelectRewardThumbnailFactory>();
        rewards.Initialize(all.QuestSelectRewardThumbnail);
        // First stops the iterator at its first yield, so only the food reward is converted here.
        rewards.Create(Rewards().First(), small);

        var wide = Grid(230, 80);
        armors.Initialize(all.ArmorThumbnail230x80);
        foreach (var armor in ArmorContainer.Array.DistinctBy(armor => armor.rarity).Append(Armor.NewNotEquippedArmor(5)))
            armors.Create(armor, new ArmorDetail(armor) { Level = 4 }, wide);
        accessories.Initialize(all.AccessoryThumbnail230x80);
        accessories.CreateWithMasterData(AccessoryContainer.Array[0], wide);
        // The sort label goes onto a thumbnail that already exists, so the result of Create is
        // needed here, where the calls above drop it. A null result would throw at SetSortLabel.
        armors
            .Create(ArmorContainer.Array[0], ArmorDetail.DefaultLevelArmor(ArmorContainer.Array[0]), wide)!
            .SetSortLabel(new SortConfig { SortElement = SortConfig.Element.ResistRai });
        accessories
            .Create(AccessoryContainer.Array[0], new AccessoryRef(AccessoryContainer.Array[0]), wide)!
            .SetSortLabel(new SortConfig { SortElement = SortConfig.Element.AddAi });
        return Frame.Window("", [sheet, small, wide], 712);
    }

    /// <summary>
    /// Nothing runs until the result is enumerated, and each enumeration resolves the helper and
    /// converts afresh. Kinds goes through it once in full, for three details, and once for the
    /// first alone.
    /// </summary>
    static IEnumerable<CommonItemDetail> Rewards()
    {
        var helper = Scene.Resolve<CommonItemHelper>();
        yield return helper.ConvertFromRewardType(RewardType.Food, FoodContainer.Array[0].id, 12);
        yield return helper.ConvertFromRewardType(RewardType.GeneralResource, GeneralResourceContainer.Array[0].id, 500);
        yield return helper.ConvertFromRewardType(RewardType.StylePiece, StylePieceContainer.Array[0].id, 1);
    }

    [Sample]
    static UiPart Figures()
    {
        // The cell sizes equal those of the two templates used below, so a change of template
        // needs a change here too.
        var (small, large) = (Grid(144, 176), Grid(192, 224));
        var characters = Scene.Resolve<DotCharacterThumbnailFactory>();
        characters.Initialize(Thumbnails.I.DotCharacterThumbnail144x176, ActorAction.WalkLeft);
        foreach (var character in CharacterContainer.Array.Take(4))
            characters.CreateWithMasterData(character, small);
        var styles = Scene.Resolve<DotStyleThumbnailFactory>();
        // The action is given with the template, not with each figure, so all styles in this grid
        // share it.
        styles.Initialize(Thumbnails.I.DotCharacterThumbnail192x224, ActorAction.Win);
        foreach (var style in StyleContainer.Array.DistinctBy(style => style.rarity))
            styles.CreateWithMasterData(style, large);
        return Frame.Window("", [small, large], 712);
    }

    /// <summary>
    /// Marks are added to finished thumbnails: a plain one is created from master data, then handed
    /// to a Helper method with the detail object that describes its state.
    /// </summary>
    [Sample]
    static UiPart Overlays()
    {
        var sheet = Grid(128);
        var styles = Scene.Resolve<StyleThumbnailFactory>();
        styles.Initialize(Thumbnails.I.StyleThumbnail128x128);
        // All these states are on at once, and the style calls below share this object. Which mark
        // a thumbnail gets is decided by the Helper method that is called on it.
        var style = new StyleDetail
        {
            IsMarked = true,
            IsOrganized = true,
            IsSelected = true,
            IsTraining = true,
            IsDisabled = true,
            IsPossible = true,
            WarningMessage = "Lv不足",
        };
        var weapon = new WeaponDetail
        {
            IsEquippedByOwn = true,
            IsFavorite = true,
            IsAvailable = true,
            IsMarked = true,
            NumberMarked = 12,
        };
        int next = 0;
        // Takes the next style for each call, so every mark sits on a thumbnail of its own. The 14
        // calls below use indexes 0 to 13, so the master data needs at least 14 styles, and one
        // more call needs one more.
        void Show(Action<ThumbnailBase> mark) => mark(styles.CreateWithMasterData(StyleContainer.Array[next++], sheet)!);
        Show(one => Helper.AddSelectionCursor(one, style));
        Show(one => Helper.AddOrganizedIcon(one, style));
        Show(one => Helper.AddSelectedIcon(one, style));
        Show(one => Helper.AddTrainingIcon(one, style));
        Show(one => Helper.AddPossibleIcon(one, style, false));
        Show(one => Helper.AddColorChanger(one, style));
        // Two additions on one thumbnail, to be compared with the one before, which has the color
        // changer alone.
        Show(one =>
        {
            Helper.AddColorChanger(one, style);
            Helper.AddWarningLabel(one, style, false);
        });
        Show(one => Helper.AddCaptionLabel128(one, new Captionable("Lv.42")));
        Show(one => Helper.AddEquippedIcon(one, weapon));
        // The shared weapon is already equipped by its own, so the other case needs a fresh
        // detail.
        Show(one => Helper.AddEquippedIcon(one, new WeaponDetail { IsEquippedByOther = true }));
        Show(one =>
        {
            Helper.AddCaptionLabel128(one, new Captionable("12,345"));
            Helper.AddFavoriteIcon(one, weapon);
        });
        Show(one => Helper.AddAvailableEquipment(one, weapon, false));
        Show(one => Helper.AddSelectionCount(one, weapon, weapon));
        // Build makes a template here, and the copy placed under the thumbnail is the one that
        // gets the number.
        Show(one => GameObject.Instantiate(NumberBadge.Build(), one.GameObject).SetNumber(3));

        var skills = Scene.Resolve<SkillThumbnailFactory>();
        skills.Initialize(Thumbnails.I.SkillThumbnail128x128);
        // The same skill is created twice, because each of the two marks needs its own thumbnail.
        Helper.AddUnmasteredSkill128(skills.CreateWithMasterData(SkillContainer.Array[5], sheet)!);
        Helper.AddInheritSkillIcon128(
            skills.CreateWithMasterData(SkillContainer.Array[5], sheet)!,
            new InheritedSkill(SkillContainer.Array[5], new SkillStatus())
        );
        var abilities = Scene.Resolve<AbilityThumbnailFactory>();
        abilities.Initialize(Thumbnails.I.AbilityThumbnail96x96);
        Helper.AddLockedAbility96(abilities.CreateWithMasterData(AbilityContainer.Array[1], sheet)!);

        var labeled = Scene.Resolve<LabeledThumbnailFactory>();
        labeled.Initialize(Thumbnails.I.ListItem.LabeledThumbnail);
        var names = Grid(132, 158);
        // The labeled factory supplies the place and the callback fills it. The inner pictures
        // come from the styles factory, which still has its 128x128 template from above.
        foreach (var one in StyleContainer.Array.TakeLast(4))
            labeled.Create(place => styles.CreateWithMasterData(one, place), names);
        return Frame.Window("", [sheet, names], 712);
    }

    /// <summary>
    /// Shows one skill with one status in several row layouts, then one ability in two, so that
    /// only the templates make the difference.
    /// </summary>
    [Sample("SkillRows")]
    static UiPart Rows()
    {
        var column = Stack.Column(Theme.Gap);
        column.FillsAcross = false;
        var (rows, thumbnails) = (Thumbnails.I.ListItem, Scene.Resolve<SkillThumbnailFactory>());
        thumbnails.Initialize(Thumbnails.I.SkillThumbnail70x70);
        // The conditions rule out skills whose maximum is 0, so the Kakusei of 1 in the status
        // below stays within range. First throws when no skill fits.
        var skill = SkillContainer.Array.First(skill => skill.consume_bp > 2 && skill.max_kakusei_count > 0);
        var status = new SkillStatus(skill.id) { Rank = 12, Kakusei = 1 };

        // Works for every row type, since the factory and its template share T. The picture comes
        // from the thumbnails factory outside, so that one must have the right template before
        // this is called.
        void Show<T>(SkillRowFactory<T> factory, T template)
            where T : SkillThumbnailWithDescription
        {
            factory.Initialize(template);
            factory.Create(place => thumbnails.CreateWithPlayerData(status, place), status, column);
        }
        Show(Scene.Resolve<SkillThumbnailWithDescriptionFactory>(), rows.SkillThumbnailWithDescription640x70);
        Show(Scene.Resolve<SkillThumbnailWithCostFactory>(), rows.SkillThumbnailWithCost640x70);
        Show(Scene.Resolve<SkillThumbnailWithRankCostFactory>(), rows.SkillThumbnailWithRankCost640x70);
        Show(Scene.Resolve<SkillThumbnailWithCostFactory>(), rows.SkillThumbnailWithCost408x70);
        Show(Scene.Resolve<SkillThumbnailWithRankFactory>(), rows.SkillThumbnailWithRank408x70);
        // The detail row takes a larger picture, so the switch has to come after the 70x70 rows
        // and before this call.
        thumbnails.Initialize(Thumbnails.I.SkillThumbnail128x128);
        Show(Scene.Resolve<SkillThumbnailWithDetailFactory>(), rows.SkillThumbnailWithDetail);

        var (abilities, pictures) = (Scene.Resolve<AbilityListItemFactory>(), Scene.Resolve<AbilityThumbnailFactory>());
        pictures.Initialize(Thumbnails.I.AbilityThumbnail96x96);
        // Both passes use the same ability and the same status, so the unlocked and locked looks
        // come from the template alone.
        foreach (var template in new[] { rows.AbilityListItemUnlocked, rows.AbilityListItemLocked })
        {
            abilities.Initialize(template);
            abilities.Create(
                place => pictures.CreateWithMasterData(AbilityContainer.Array[3], place),
                AbilityContainer.Array[3],
                new AbilityStatus { UnlockLevel = 20 },
                column
            );
        }
        return Frame.Window("", [column], 712);
    }

    [Sample]
    static UiPart Widgets()
    {
        // Copies a template through the scene's context and returns the copy's component of the
        // same type, so callers work on the copy and not on the template.
        T Live<T>(T template)
            where T : Component => Scene.Instantiate(template.GameObject).Need<T>();
        // ToArray is needed because Select is lazy: without it the loop below would initialize one
        // set of hosts and the window would get a second, uninitialized set.
        var hosts = Enum.GetValues<NavigatorController.NavigatorType>().Select(type => Live(NavigatorController.Build(type))).ToArray();
        foreach (var host in hosts)
            host.Initialize(isFirstTopView: true);
        var numbers = NumberPanel.Build(5);
        numbers.SetNumber(12045);
        var remain = RemainTimeConverter.Build();
        remain.SetFromTypeLimitType(RemainTimeConverter.LimitType.Month, 0, 1);
        // One number above zero and one below, so both signs can be compared.
        var (more, less) = (
            Label.Number().Sized(80, 36).GameObject.Add<RichTextColoredNumber>(),
            Label.Number().Sized(80, 36).GameObject.Add<RichTextColoredNumber>()
        );
        more.SetNumber(120);
        less.SetNumber(-35);
        return Frame.Window(
            "",
            [
                .. hosts.Select(host => (UiPart)host),
                Stack.Row(Theme.Gap, numbers, remain, more, less),
                Live(UI.EquipmentBag.Build(ShopEquipmentType.Weapon)),
            ],
            712
        );
    }

    /// <summary>
    /// A height of 0, the default, means square cells: Grid(128) gives 128 by 128, Grid(230, 80)
    /// gives 230 by 80.
    /// </summary>
    static GridLayout Grid(float width, float height = 0)
    {
        var grid = Stack.Free("Sheet").GameObject.Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Alignment) = (
            new Vector2(width, height > 0 ? height : width),
            new Vector2(6),
            TextAlignment.UpperCenter
        );
        grid.GameObject.Add<SizeFitter>().Height = true;
        return grid;
    }
}
