using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The member's portrait, and the dot figure on its stage below.</summary>
public sealed class MemberStyle : Component
{
    const float PICTURE = 360,
        STAGE = 130,
        PRESSED_SCALE = 0.97f;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    public StandardButton changeButton = null!;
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

    protected override void OnCreated() => changeButton.OnDuringPress(() => Sink(PRESSED_SCALE), () => Sink(1));

    void Sink(float scale) => changeButton.Transform.LocalScale = new(scale, scale, 1);

    public void Initialize(EquippedStyle equippedStyle)
    {
        var master = equippedStyle.StyledCharacter.Style.MasterStyle;
        picture.Show(master.id);
        styleBase.Sprite = ThumbnailFrame.I.basic.Get(master.rarity);
        rareIcon.Sprite = RarityIcon.I.Large.Get(master.rarity);
        weaponIcon.Sprite = WeaponTypeIcon.I.Small.Get(master.weapon_type);
        properIcons.ShowPropers(master, BattleTypeIcon.I.Small);
        specialEffectIcon.GameObject.SetActive(equippedStyle.StyledCharacter.Style.HasEventAbility);
        characterRect.Clear();
        characterFactory.Show(equippedStyle.StyledCharacter.DotId, UICharacter.Size.Large, ActorAction.WalkLeft, characterRect).At(0.5f, 0);
        styleName.Value = master.name.Trim(SystemDefine.THUMBNAIL_LABEL_STRING_WIDTH);
        combatPower.Value = string.Format("{0:#,0}", equippedStyle.CombatPower);
    }

    public void Clear() => picture.Clear();

    public static MemberStyle Build()
    {
        var part = Stack.Free("Style").Sized(Member.WIDTH, PICTURE + STAGE).GameObject.Add<MemberStyle>();
        part.picture = StylePicture.Build(AssetConstant.STYLE_VERTICAL_ASSET_FILE, 0, 0).Filling(4, 4, 4, 4);
        part.styleBase = Skin.ThumbnailC.Make().Filling();
        part.rareIcon = StyleIcons.Build(46).At(0, 1, 4, -4);
        part.weaponIcon = StyleIcons.Build(34).At(0, 1, 8, -52);
        part.properIcons = [StyleIcons.Build(34).At(0, 1, 8, -88), StyleIcons.Build(34).At(0, 1, 8, -124)];
        part.specialEffectIcon = Skin.Star.Make().Sized(34, 34).At(1, 1, -8, -56);
        part.styleName = Label.Of(Theme.OnPicture with { Size = 20 }, "", TextAlignment.MiddleCenter).Filling(4, 0, 4);

        var face = GameObject.Ui("ChangeButton").Add<TouchArea>().Sized(Member.WIDTH, PICTURE).At(0.5f, 1);
        part.changeButton = face.GameObject.Add<StandardButton>();
        face.With(
            part.picture,
            part.styleBase,
            part.rareIcon,
            part.weaponIcon,
            part.properIcons[0],
            part.properIcons[1],
            part.specialEffectIcon,
            Skin.ThumbnailFoot.Make(part.styleName).Sized(Member.WIDTH - 16, 32).At(0.5f, 0, 0, 46)
        );

        part.characterRect = Stack.Free("Character").Sized(Member.WIDTH, 144).At(0.5f, 0, 0, 34);
        part.combatPower = Label
            .Of(Theme.OnPicture with { Size = 24, Color = Theme.Gold }, "", TextAlignment.MiddleCenter)
            .Sized(Member.WIDTH, 32)
            .At(0.5f, 0);
        return part.With(face, Skin.StandPlain.Make().Sized(110, 40).At(0.5f, 0, 0, 34), part.characterRect, part.combatPower);
    }
}
