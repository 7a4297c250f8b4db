/*
 * Shows an animated dot figure on a stand, for a character or a style. Creation has two steps: the
 * base factory makes a copy of the template and has InitializeInternal create the figure and start
 * its animation, then the derived factory calls Initialize with the master record for the name
 * and, for a style, the stand. The factory itself must first get its template through Initialize.
 * Without a master record the result is null.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

using Character = Model.Master.Character;
using Style = Model.Master.Style;

/// <summary>An animated dot figure on a stand.</summary>
public sealed class DotCharacterThumbnail : ThumbnailBase
{
    /// <summary>
    /// Set by Build and read again when the figure is created, so that the figure fits the area
    /// laid out for it.
    /// </summary>
    public UICharacter.Size size;
    public RectTransform characterRect = null!;
    public Image shadow = null!,
        stand = null!;

    /// <summary>
    /// Must be injected before InitializeInternal, which creates the figure through it.
    /// </summary>
    [Inject]
    UICharacter.Factory characterFactory = null!;

    string label = "";

    /// <summary>For playing other animations.</summary>
    public UICharacter UICharacter { get; private set; } = null!;

    /// <summary>
    /// Creates a new figure at each call, so it belongs to the making of a thumbnail, where the
    /// factory runs it once.
    /// </summary>
    public void InitializeInternal(int dotId, ActorAction actionType)
    {
        UICharacter = characterFactory.Create(size);
        // With keepWorld false the figure is placed relative to characterRect and does not hold on
        // to its former world position.
        UICharacter.GameObject.SetParent(characterRect.GameObject, keepWorld: false);
        UICharacter.Setup(dotId, actionType);
    }

    /// <summary>
    /// A character leaves the stand as Build made it; the overload for a style picks one by rarity.
    /// </summary>
    public void Initialize(Character masterCharacter) => Initialize(masterCharacter.name);

    public void Initialize(Style masterStyle)
    {
        stand.Sprite = DotCharacterStand.I.Get((int)masterStyle.rarity);
        Initialize(masterStyle.name);
    }

    /// <summary>
    /// The name is stored first, so FullName is already right when the inherited Initialize runs.
    /// </summary>
    void Initialize(string name)
    {
        label = name;
        Initialize();
    }

    public override string FullName => label;

    public static DotCharacterThumbnail Build(UICharacter.Size size)
    {
        bool isLarge = size == UICharacter.Size.Large;
        float area = isLarge ? 192 : 144;
        var shadow = GameObject.Ui("Shadow").Add<Image>().Sized(isLarge ? 64 : 56, isLarge ? 24 : 16).At(0.5f, 0.5f, 0, 9);
        shadow.Sprite = ShadowPictures.Middle;
        var stand = Skin.StandPlain.Make(shadow).At(0.5f, 0);
        var place = Stack.Free("Character").Sized(area, area).At(0.5f, 1, 0, isLarge ? -32 : -24);
        // The root is 32 higher than the figure's area: 192 x 224 for Large, 144 x 176 for any
        // other size.
        var thumbnail = ThumbnailLook.Root<DotCharacterThumbnail>(area, area + 32, stand, place);
        (thumbnail.size, thumbnail.characterRect, thumbnail.shadow, thumbnail.stand) = (size, place, shadow, stand);
        return thumbnail;
    }
}

/// <summary>Creates dot figures that all play the same animation.</summary>
public abstract class DotThumbnailFactory(Context container) : TemplateFactory<DotCharacterThumbnail>(container)
{
    /// <summary>
    /// Applies when the factory is given only a template, since that overload does not touch the
    /// animation.
    /// </summary>
    ActorAction actionType = ActorAction.WalkLeft;

    public void Initialize(DotCharacterThumbnail template, ActorAction actionType)
    {
        Initialize(template);
        this.actionType = actionType;
    }

    /// <summary>A figure without a name yet.</summary>
    public DotCharacterThumbnail? Create(int dotId, UiPart parent = default) =>
        Make(made => made.InitializeInternal(dotId, actionType), parent);
}

public sealed class DotCharacterThumbnailFactory(Context container) : DotThumbnailFactory(container)
{
    public DotCharacterThumbnail? CreateWithPlayerData(CharacterDetail playerData, UiPart parent) =>
        CreateWithMasterData(CharacterContainer.Get(playerData.CharacterId).OrWarn(playerData.CharacterId), parent);

    public DotCharacterThumbnail? CreateWithMasterData(Character? masterCharacter, UiPart parent)
    {
        // The lookup above can hand on null, and dot_id is read next.
        if (masterCharacter == null)
            return null;
        var made = Create(masterCharacter.dot_id, parent);
        made?.Initialize(masterCharacter);
        return made;
    }
}

/// <summary>A style without a figure of its own borrows its character's.</summary>
public sealed class DotStyleThumbnailFactory(Context container) : DotThumbnailFactory(container)
{
    public DotCharacterThumbnail? CreateWithPlayerData(StyleDetail playerData, UiPart parent) =>
        CreateWithMasterData(StyleContainer.Get(playerData.StyleId).OrWarn(playerData.StyleId), parent);

    public DotCharacterThumbnail? CreateWithMasterData(Style? masterStyle, UiPart parent)
    {
        if (masterStyle == null)
            return null;
        var made = Create(masterStyle.DotId, parent);
        made?.Initialize(masterStyle);
        return made;
    }
}
