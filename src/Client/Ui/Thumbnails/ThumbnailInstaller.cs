namespace Orvane.UI;

/// <summary>Binds the factories of thumbnails, list rows and reward displays; shared by all screens of a context.</summary>
public sealed class ThumbnailInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<StyleThumbnailFactory>();
        Bind.Single<WeaponThumbnailFactory>();
        Bind.Single<ArmorThumbnailFactory>();
        Bind.Single<AccessoryThumbnailFactory>();
        Bind.Single<AbilityThumbnailFactory>();
        Bind.Single<FormationThumbnailFactory>();
        Bind.Single<DotCharacterThumbnailFactory>();
        Bind.Single<DotStyleThumbnailFactory>();
        Bind.Single<ItemThumbnailFactory>();
        Bind.Single<SkillThumbnailFactory>();
        Bind.Single<LabeledThumbnailFactory>();
        Bind.Single<LabeledThumbnailWithAnimationFactory>();
        Bind.Single<SkillThumbnailWithDescriptionFactory>();
        Bind.Single<SkillThumbnailWithCostFactory>();
        Bind.Single<SkillThumbnailWithRankFactory>();
        Bind.Single<SkillThumbnailWithRankCostFactory>();
        Bind.Single<SkillThumbnailWithDetailFactory>();
        Bind.Single<AbilityListItemFactory>();
        Bind.Single<QuestSelectRewardThumbnailFactory>();
        Bind.Single<Cells>();
        Bind.Single<RewardThumbnails>();
        Bind.Single<StyleGetAnimationFactory>();
    }
}
