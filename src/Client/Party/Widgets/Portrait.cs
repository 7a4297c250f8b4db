using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>A style's bust-up picture on a lit ground, in the frame of its rarity, with its dot figure in front.</summary>
public sealed class Portrait : Component
{
    const float BUST_ASPECT = 3 / 4f;

    [Inject]
    DotStyleThumbnailFactory dotFactory = null!;

    public StylePicture picture = null!;
    public Image frame = null!;
    public RectTransform? characterRect;

    /// <summary>The picture covers the card; what doesn't fit is cut off at the sides and below.</summary>
    public static Portrait Build(float width, float height, bool hasFigure = true)
    {
        var portrait = Stack.Free("Portrait").Sized(width, height).GameObject.Add<Portrait>();
        float pictureWidth = MathF.Max(width, height * BUST_ASPECT);
        portrait.picture = StylePicture.Build(AssetConstant.STYLE_BUSTUP_ASSET_FILE, pictureWidth, pictureWidth / BUST_ASPECT).At(Pin.Top);
        portrait.frame = Skin.ThumbnailA.Make().Filling();
        if (hasFigure)
            portrait.characterRect = Stack.Free("Character").Sized(144, 224).At(Pin.BottomLeft, 4, 12);
        var ground = PartyBackground.Wall(Theme.Night, Theme.Teal, sharpness: 1, lightSize: height * 1.8f);
        var window = GameObject.Ui("Window").Add<RectMask>().Filling(5, 5, 5, 5).With(ground, portrait.picture);
        return portrait.With(window, portrait.frame, portrait.characterRect).Untouchable();
    }

    public void Show(Style style)
    {
        picture.Show(style.MasterStyle.id);
        frame.Sprite = ThumbnailFrame.I.basic.Get(style.MasterStyle.rarity);
        if (characterRect == null)
            return;
        characterRect.DestroyChildren();
        dotFactory.Initialize(Thumbnails.I.DotCharacterThumbnail192x224, ActorAction.WalkLeft);
        dotFactory.CreateWithPlayerData(style.PlayerStyle, characterRect);
    }

    /// <summary>Releases the picture.</summary>
    public void Clear()
    {
        picture.Clear();
        characterRect?.DestroyChildren();
    }
}
