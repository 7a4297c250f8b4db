using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>The templates of all thumbnails by kind and size, of the rows that host them, and of their overlays.</summary>
public sealed class Thumbnails : SOSingletonBase<Thumbnails>
{
    public AbilityThumbnail AbilityThumbnail128x128 { get; } = AbilityThumbnail.Build(128);
    public AbilityThumbnail AbilityThumbnail96x96 { get; } = AbilityThumbnail.Build(96);
    public AbilityThumbnail AbilityThumbnail70x70 { get; } = AbilityThumbnail.Build(70);
    public StyleThumbnail StyleThumbnail128x128 { get; } = StyleThumbnail.Build(128);
    public StyleThumbnail StyleThumbnail96x96 { get; } = StyleThumbnail.Build(96);
    public AccessoryThumbnail AccessoryThumbnail128x128 { get; } = AccessoryThumbnail.Build(128);
    public AccessoryThumbnail AccessoryThumbnail96x96 { get; } = AccessoryThumbnail.Build(96);
    public AccessoryThumbnail AccessoryThumbnail230x80 { get; } = AccessoryThumbnail.BuildWide();
    public ArmorThumbnail ArmorThumbnail128x128 { get; } = ArmorThumbnail.Build(128);
    public ArmorThumbnail ArmorThumbnail96x96 { get; } = ArmorThumbnail.Build(96);
    public ArmorThumbnail ArmorThumbnail230x80 { get; } = ArmorThumbnail.BuildWide();
    public WeaponThumbnail WeaponThumbnail128x128 { get; } = WeaponThumbnail.Build(128);
    public WeaponThumbnail WeaponThumbnail96x96 { get; } = WeaponThumbnail.Build(96);
    public SkillThumbnail SkillThumbnail128x128 { get; } = SkillThumbnail.Build(128);
    public SkillThumbnail SkillThumbnail70x70 { get; } = SkillThumbnail.Build(70);
    public FormationThumbnail FormationThumbnail128x128 { get; } = FormationThumbnail.Build(128);
    public DotCharacterThumbnail DotCharacterThumbnail144x176 { get; } = DotCharacterThumbnail.Build(UICharacter.Size.Small);
    public DotCharacterThumbnail DotCharacterThumbnail192x224 { get; } = DotCharacterThumbnail.Build(UICharacter.Size.Large);
    public ItemThumbnail ItemThumbnail128x128 { get; } = ItemThumbnail.Build(128);
    public ItemThumbnail ItemThumbnail96x96 { get; } = ItemThumbnail.Build(96);
    public QuestSelectRewardThumbnail QuestSelectRewardThumbnail { get; } = QuestSelectRewardThumbnail.Build();

    public ListItems ListItem { get; } = new();
    public SubComponents SubComponent { get; } = new();

    /// <summary>Builds the templates and reads the icons' file. Call it under an overlay: it spares the frame that opens the first list.</summary>
    public static void Prepare()
    {
        _ = (I, EvolutionIcon.I);
        if (ArmorContainer.Array.FirstOrDefault(static armor => !armor.is_material) is { } any)
            EquipmentIcon.I.Armor.Get(any);
    }

    public sealed class ListItems
    {
        public LabeledThumbnail LabeledThumbnail { get; } = LabeledThumbnail.Build();
        public LabeledThumbnailWithAnimation LabeledThumbnailWithAnimation { get; } = LabeledThumbnailWithAnimation.Build();
        public SkillThumbnailWithDescription SkillThumbnailWithDescription640x70 { get; } =
            SkillRowLook.Row<SkillThumbnailWithDescription>(640);
        public SkillThumbnailWithCost SkillThumbnailWithCost640x70 { get; } = SkillRowLook.Row<SkillThumbnailWithCost>(640, hasCost: true);
        public SkillThumbnailWithRankCost SkillThumbnailWithRankCost640x70 { get; } =
            SkillRowLook.Row<SkillThumbnailWithRankCost>(640, hasCost: true, hasRank: true);
        public SkillThumbnailWithCost SkillThumbnailWithCost408x70 { get; } = SkillRowLook.Row<SkillThumbnailWithCost>(408, hasCost: true);
        public SkillThumbnailWithRank SkillThumbnailWithRank408x70 { get; } = SkillRowLook.Row<SkillThumbnailWithRank>(408, hasRank: true);
        public SkillThumbnailWithDetail SkillThumbnailWithDetail { get; } = SkillRowLook.Detail();
        public AbilityListItem AbilityListItemUnlocked { get; } = AbilityListItem.Build(isLocked: false);
        public AbilityListItem AbilityListItemLocked { get; } = AbilityListItem.Build(isLocked: true);
    }

    public sealed class SubComponents
    {
        public SelectionCursor SelectionCursor { get; } = SelectionCursor.Build();
        public SelectionCursor SkillCursor408x70 { get; } = SelectionCursor.Build();
        public InheritSkillIcon InheritSkillIcon70 { get; } = InheritSkillIcon.Build(24);
        public InheritSkillIcon InheritSkillIcon128 { get; } = InheritSkillIcon.Build(38);
        public SelectedIcon SelectedIcon { get; } = SelectedIcon.Build();
        public OrganizedIcon OrganizedIcon { get; } = OrganizedIcon.Build();
        public TrainingIcon TrainingIcon { get; } = TrainingIcon.Build();
        public EquippedIcon EquippedIcon { get; } = EquippedIcon.Build();
        public FavoriteIcon FavoriteIcon { get; } = FavoriteIcon.Build();
        public CaptionLabel CaptionLabel128 { get; } = CaptionLabel.Build(128);
        public CaptionLabel CaptionLabel96 { get; } = CaptionLabel.Build(96);
        public UnmasteredSkill UnmasteredSkill70 { get; } = UnmasteredSkill.Build(70);
        public UnmasteredSkill UnmasteredSkill128 { get; } = UnmasteredSkill.Build(128);
        public LockedAbility LockedAbility70 { get; } = LockedAbility.Build(70);
        public LockedAbility LockedAbility96 { get; } = LockedAbility.Build(96);
        public WarningLabel WarningLabel128 { get; } = WarningLabel.Build(26);
        public WarningLabel WarningLabel230 { get; } = WarningLabel.Build(30);
        public PossibleIcon PossibleIcon128 { get; } = PossibleIcon.Build();
        public PossibleIcon PossibleIcon230 { get; } = PossibleIcon.Build();
        public AvailableEquipment AvailableEquipment128 { get; } = AvailableEquipment.Build();
        public AvailableEquipment AvailableEquipment230 { get; } = AvailableEquipment.Build();
        public SelectionCount SelectionCount { get; } = SelectionCount.Build();
    }
}
