/*
 * Builds and fills the upper part of a member's column: the portrait card, the walking figure that
 * overlaps its foot, and the button with the combat power. Build lays the parts out and stores
 * them in fields, OnCreated ties the press effect to the card, and Initialize fills everything
 * from one EquippedStyle. Initialize may run again for another style, because it replaces the
 * figure and overwrites the other parts. Clicks are not handled here: whoever creates the member
 * attaches them to changeButton and detailButton.
 */
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The member's portrait, its dot figure below, and its combat power on the button for its details.</summary>
public sealed class MemberStyle : Component
{
    const float PICTURE = 360,
        FIGURE = 144,
        OVERLAP = 52,
        PRESSED_SCALE = 0.97f;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    public StandardButton changeButton = null!,
        detailButton = null!;
    public StylePicture picture = null!;
    public Image styleBase = null!,
        rareIcon = null!,
        weaponIcon = null!,
        specialEffectIcon = null!;
    public List<Image> properIcons = [];
    public RectTransform characterRect = null!;
    public Text styleName = null!,
        combatPower = null!;

    public StandardButton ChangeButton => changeButton;
    public Image StyleImage => picture.image;
    public RectTransform CharacterRect => characterRect;

    public static MemberStyle Build()
    {
        var m = Stack.Column(Theme.NarrowGap).Named("Style").GameObject.Add<MemberStyle>();
        m.properIcons = [Images.EmptyIcon(32), Images.EmptyIcon(32)];
        // Names and icons keep to the lower half: the face is in the upper one.
        var captions = Stack.Column(
            2,
            Stack.Row(2, m.weaponIcon = Images.EmptyIcon(32), m.properIcons[0], m.properIcons[1]),
            Skin.ThumbnailFoot.Make(m.styleName = Label.OnPicture().Filling(4, 0, 4)).High(32)
        );
        var card = GameObject.Ui("ChangeButton").Add<TouchArea>().Sized(Member.WIDTH, PICTURE).At(Pin.Top);
        m.changeButton = card.GameObject.Add<StandardButton>();
        // The captions are raised by 52 - 6 = 46 from the card's lower edge, so the figure, which
        // reaches 52 into the card, covers only their lowest 6.
        card.With(
            m.picture = StylePicture.Build(AssetConstant.STYLE_VERTICAL_ASSET_FILE, 0, 0).Filling(4, 4, 4, 4),
            m.styleBase = Skin.ThumbnailC.Make().Filling(),
            m.rareIcon = Images.EmptyIcon(46).At(Pin.TopLeft, 2, -4),
            m.specialEffectIcon = Skin.Star.Make().Sized(34, 34).At(Pin.TopRight, 4, 2),
            captions.Wide(Member.WIDTH - 16).At(Pin.Bottom, 0, OVERLAP - 6)
        );
        m.characterRect = Stack.Free("Character").Sized(FIGURE, FIGURE).At(Pin.Bottom);
        var stand = Skin.StandPlain.Make().Sized(110, 40).At(Pin.Bottom);
        var power = Stack.Across(0, m.combatPower = Label.Heading().Centered().Growing(), Skin.Information.Make().Sized(30, 30));
        m.detailButton = Buttons.Row(power.Filling(10, 4, 12)).High(56).Named("DetailButton");
        // Card and figure share 52 of their height, so the whole is 360 + 144 - 52 = 452 high. The
        // card hangs from the top, while stand and figure rest on the bottom.
        return m.With(Stack.Free("Figure", card, stand, m.characterRect).High(PICTURE + FIGURE - OVERLAP), m.detailButton);
    }

    protected override void OnCreated() => changeButton.OnDuringPress(() => Sink(PRESSED_SCALE), () => Sink(1));

    /// <summary>
    /// Shrinks the card while it is held down and restores it with 1. The touch area is told the
    /// same scale, so the two values must change together.
    /// </summary>
    void Sink(float scale)
    {
        changeButton.Transform.LocalScale = new(scale, scale, 1);
        changeButton.Need<TouchArea>().PressedScale = scale;
    }

    public void Initialize(EquippedStyle equippedStyle)
    {
        var master = equippedStyle.StyledCharacter.Style.MasterStyle;
        picture.Show(master.id);
        styleBase.Sprite = ThumbnailFrame.I.basic.Get(master.rarity);
        rareIcon.Sprite = RarityIcon.I.Large.Get(master.rarity);
        weaponIcon.Sprite = WeaponTypeIcon.I.Small.Get(master.weapon_type);
        properIcons.ShowPropers(master, BattleTypeIcon.I.Small);
        specialEffectIcon.GameObject.SetActive(equippedStyle.StyledCharacter.Style.HasEventAbility);
        // The former figure has to go first, or a second Initialize would leave two figures in the
        // same place.
        characterRect.DestroyChildren();
        characterFactory.Show(equippedStyle.StyledCharacter.DotId, UICharacter.Size.Large, ActorAction.WalkLeft, characterRect);
        styleName.Value = master.name.Trim(SystemDefine.THUMBNAIL_LABEL_STRING_WIDTH);
        combatPower.Value = equippedStyle.CombatPower.Grouped();
    }

    /// <summary>Releases the portrait. Being destroyed does the same.</summary>
    public void Clear() => picture.Clear();
}
