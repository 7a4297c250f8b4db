using Orvane.Manager;
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>Portrait, values and skills of one style.</summary>
public sealed class StyleInformation : Component
{
    const float SIDE = 272,
        BESIDE = 420;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    SkillThumbnailWithCostFactory skillListItemFactory = null!;

    [Inject]
    SkillThumbnailFactory skillThumbnailFactory = null!;

    public StylePicture picture = null!;
    public StyleName styleName = null!;
    public RectTransform characterRect = null!,
        skillContentRect = null!;
    public Text combatPower = null!;
    public StatusRichText status = null!;
    public AttributeResistanceNumber resistance = null!;
    public StandardButton statusDescriptionButton = null!;

    protected override void OnCreated() => statusDescriptionButton.OnClick(() => dialogManager.OpenDialog<StatusDescriptionDialog>());

    public void Show(StyledCharacter style)
    {
        picture.Show(style.StyleId);
        styleName.Initialize(style.Style.MasterStyle);
        characterRect.Clear();
        characterFactory.Show(style.DotId, UICharacter.Size.Large, ActorAction.WalkLeft, characterRect).At(0.5f, 0);
        combatPower.Value = string.Format("{0:#,0}", style.CombatPower);
        status.Initialize(style);
        resistance.Initialize(style.Style);
        ShowSkills(style.Style);
    }

    void ShowSkills(Style style)
    {
        skillContentRect.Clear();
        skillListItemFactory.Initialize(Thumbnails.I.ListItem.SkillThumbnailWithCost408x70);
        skillThumbnailFactory.Initialize(Thumbnails.I.SkillThumbnail70x70);
        foreach (var skill in style.SkillList)
        {
            var row = skillListItemFactory.Create(
                place => skillThumbnailFactory.CreateWithPlayerData(skill.PlayerSkill, place),
                skill.PlayerSkill,
                skillContentRect
            );
            row?.ShowOnly();
            if (row?.Thumbnail is SkillThumbnail thumbnail && !skill.PlayerSkill.Mastered)
                Helper.AddUnmasteredSkill70(thumbnail);
        }
    }

    /// <summary>Gives the portrait back.</summary>
    public void Clear()
    {
        picture.Clear();
        characterRect.Clear();
    }

    public static StyleInformation Build()
    {
        var card = Skin.Panel.Make().Sized(708, 540).GameObject.Add<StyleInformation>();
        card.picture = StylePicture.Build(AssetConstant.STYLE_BUSTUP_ASSET_FILE, SIDE, SIDE * 4 / 3).At(0, 1, 8, -8);
        card.styleName = StyleName.Build(SIDE + 4).At(0, 1, 6, -300);
        card.characterRect = Stack.Free("Character").Sized(SIDE, 144).At(0, 0, 8, 4);
        card.combatPower = Label.Of(Theme.Number with { Size = 30 }, "", TextAlignment.MiddleRight).Sized(180, 40).At(1, 1, -74, -12);
        card.statusDescriptionButton = Buttons.Round(Skin.Help).At(1, 1, -8, -4).Named("StatusDescriptionButton");
        card.statusDescriptionButton.Transform.LocalScale = new(0.7f);
        card.status = StatusRichText.Build(BESIDE - 24);
        card.resistance = AttributeResistanceNumber.Build(BESIDE - 24);
        var tabs = Tabs.Book(Tabs.Tab("ステータス", Frame.Inset(card.status)), Tabs.Tab("属性耐性", Frame.Inset(card.resistance)))
            .Sized(BESIDE, 250)
            .At(1, 1, -6, -58);
        var skills = Stack.Column(2).Sized(408, 216).At(1, 0, -12, 8);
        card.skillContentRect = skills.Rect;
        return card.With(
            Skin.Inset.Make().Sized(SIDE + 4, 524).At(0, 0.5f, 6),
            card.picture,
            card.characterRect,
            card.styleName,
            Label.Remark("戦闘力").Sized(100, 36).At(0, 1, 296, -14),
            card.combatPower,
            card.statusDescriptionButton,
            tabs,
            skills
        );
    }
}
