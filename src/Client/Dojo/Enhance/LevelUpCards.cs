/*
 * Provides the cards that present what a new level brought: a status bonus, a learnt ability or an
 * improved one. LevelUpCard.Build makes the common frame, light, confetti and entry clip, while
 * each subclass supplies its rows through a callback that also stores the widgets in its fields. A
 * built card is filled with Set and shown or hidden with Appear. The two ability cards share
 * AbilityCard.Show for their lookups and thumbnails.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>A card that names one thing that a level has unlocked. It turns over in a burst of confetti whenever it is shown.</summary>
public abstract class LevelUpCard : Component
{
    public Animator animator = null!;

    public void Appear(bool isShown) => GameObject.SetActive(isShown);

    /// <summary>
    /// The component is added before content runs, so the callback can assign the card's fields
    /// while it creates the rows. T has to be the concrete card, since it decides both the
    /// component and the object's name.
    /// </summary>
    protected static T Build<T>(string state, string title, Func<T, UiPart[]> content)
        where T : LevelUpCard, new()
    {
        var card = Stack.Free(typeof(T).Name).GameObject.Add<T>();
        card.With(
            Stack.Free("Light", Stagecraft.Rays(Theme.Gold.WithAlpha(0.7f), 1100).Spinning(20)),
            Frame.Window(title, content(card), 580).Named("Card"),
            Sparks.Burst("Burst", speed: 2200).Moved(0, 150)
        );
        // The clip finds its targets by name, so Light and Card have to match the objects built
        // above. The card starts with no width and 0.8 of its height, overshoots to 1.06 by 1.04
        // at 0.25 and settles at full size at 0.4, when its tilt of 10 has also run out.
        card.animator = card.Animated(
            new Clip(state)
                .Pop("Light", 0)
                .Stretch("Card", (0, 0, 0.8f), (0.25f, 1.06f, 1.04f, Ease.OutQuad), (0.4f, 1, 1))
                .Turn("Card", (0, 10), (0.4f, 0, Ease.OutBack))
        );
        return card.Untouchable();
    }
}

public sealed class StyleStatusBonusPart : LevelUpCard
{
    public Text parameterNameText = null!;
    public NumberPanel bonusNumberPanel = null!;

    public static StyleStatusBonusPart Build() =>
        Build<StyleStatusBonusPart>("StyleLevelUpResultSubDialogAbilityStatusBonus", "スタイルボーナス", c =>
            [
                c.parameterNameText = Label.Name().Centered(),
                Frame.Divider(),
                Stack.Row(Theme.Gap, Stagecraft.Headline("+").Fitted(), c.bonusNumberPanel = Stagecraft.GoldNumber(3, 110)),
            ]
        );

    /// <summary>
    /// The id has to be one that the bonus master holds, since the row is read without a fallback,
    /// unlike the ability in AbilityCard.Show.
    /// </summary>
    public void Set(int bonusId)
    {
        var bonus = StyleBonusContainer.Get(bonusId)!;
        parameterNameText.Value = bonus.style_bonus_type.ToDisplayName();
        bonusNumberPanel.SetNumber(bonus.style_bonus_value);
    }
}

/// <summary>A card that shows abilities by picture and name, and tells what the last of them does.</summary>
public abstract class AbilityCard : LevelUpCard
{
    [Inject]
    AbilityThumbnailFactory abilityThumbnail = null!;

    /// <summary>
    /// Each subclass has to assign this in its own Build, because Show writes to it on every call.
    /// </summary>
    public Text description = null!;

    /// <summary>
    /// Fills one thumbnail slot and its name, and overwrites the one description that the card has.
    /// When the lookup yields null, name and description become empty text.
    /// </summary>
    protected void Show(int abilityId, AbilityThumbnail template, RectTransform parent, Text name)
    {
        var ability = AbilityContainer.Get(abilityId).OrWarn(abilityId);
        // Set may run again on the same card, so the slot is emptied before it gets its next
        // thumbnail.
        parent.DestroyChildren();
        // The template is chosen anew for each creation, because AbilityGradeUpPart draws a small
        // and then a large thumbnail through the same factory.
        abilityThumbnail.Initialize(template);
        abilityThumbnail.CreateWithMasterData(ability, parent);
        name.Value = ability?.name ?? "";
        description.Value = ability?.flavor_text ?? "";
    }
}

public sealed class AbilityGetPart : AbilityCard
{
    public RectTransform abilityThumbnailParent = null!;
    public Text getAbilityName = null!;

    public static AbilityGetPart Build() =>
        Build<AbilityGetPart>("StyleLevelUpResultSubDialogAbilityGet", "アビリティ習得", c =>
            [
                c.abilityThumbnailParent = Stack.Free("Ability").High(128),
                c.getAbilityName = Label.Name().Centered(),
                c.description = Label.Body(),
            ]
        );

    public void Set(int abilityId) => Show(abilityId, Thumbnails.I.AbilityThumbnail128x128, abilityThumbnailParent, getAbilityName);
}

public sealed class AbilityGradeUpPart : AbilityCard
{
    public RectTransform beforeAbilityThumbnailParent = null!,
        afterAbilityThumbnailParent = null!;
    public Text beforeAbilityName = null!,
        afterAbilityName = null!;

    public static AbilityGradeUpPart Build() =>
        Build<AbilityGradeUpPart>("StyleLevelUpResultSubDialogAbilityGradeUp", "アビリティ強化", c =>
            [
                Stack.Row(
                    Theme.Gap,
                    Stack
                        .Column(
                            Theme.Gap,
                            c.beforeAbilityThumbnailParent = Stack.Free("Before").High(70),
                            c.beforeAbilityName = Label.Remark().Centered()
                        )
                        .Wide(180),
                    Skin.ChangeArrow.Make().Sized(52, 52),
                    Stack
                        .Column(
                            Theme.Gap,
                            c.afterAbilityThumbnailParent = Stack.Free("After").High(128),
                            c.afterAbilityName = Label.Name().Centered()
                        )
                        .Wide(250)
                ),
                c.description = Label.Body(),
            ]
        );

    public void Set(int beforeAbilityId, int afterAbilityId)
    {
        // The old ability has to come first. Both calls write the same description, and the text
        // that remains should be that of the improved ability.
        Show(beforeAbilityId, Thumbnails.I.AbilityThumbnail70x70, beforeAbilityThumbnailParent, beforeAbilityName);
        Show(afterAbilityId, Thumbnails.I.AbilityThumbnail128x128, afterAbilityThumbnailParent, afterAbilityName);
    }
}
