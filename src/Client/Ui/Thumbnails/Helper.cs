/*
 * Puts optional marks such as cursors, icons, labels and shades on a thumbnail that already
 * exists. All public methods but AddColorChanger pick a template from Thumbnails.I.SubComponent
 * and hand it to one of two private helpers: Add clones an overlay and binds it to a model, Shade
 * clones a shade and binds it to the thumbnail itself. Both create the clone under the thumbnail's
 * object and initialize it before returning it. Nothing here looks for an earlier clone, so
 * calling such a method twice leaves two overlays.
 */
using Orvane.Model;

namespace Orvane.UI;

/// <summary>Adds overlays to thumbnails. Each observes its model from then on. The wide armour thumbnails have their own variants.</summary>
public static class Helper
{
    /// <summary>
    /// Looked up at each use and not stored, so an overlay comes from whatever Thumbnails.I holds
    /// at that moment.
    /// </summary>
    static Thumbnails.SubComponents Templates => Thumbnails.I.SubComponent;

    public static SelectionCursor AddSelectionCursor(UiPart thumbnail, IMarkable markable) =>
        Add(Templates.SelectionCursor, thumbnail, markable);

    public static SelectionCursor AddSkillCursor408(UiPart thumbnail, IMarkable markable) =>
        Add(Templates.SkillCursor408x70, thumbnail, markable);

    public static InheritSkillIcon AddInheritSkillIcon70(UiPart thumbnail, IInheritable inheritable) =>
        Add(Templates.InheritSkillIcon70, thumbnail, inheritable);

    public static InheritSkillIcon AddInheritSkillIcon128(UiPart thumbnail, IInheritable inheritable) =>
        Add(Templates.InheritSkillIcon128, thumbnail, inheritable);

    public static SelectedIcon AddSelectedIcon(UiPart thumbnail, ISelectable selectable) =>
        Add(Templates.SelectedIcon, thumbnail, selectable);

    public static OrganizedIcon AddOrganizedIcon(UiPart thumbnail, IOrganizable organizable) =>
        Add(Templates.OrganizedIcon, thumbnail, organizable);

    public static TrainingIcon AddTrainingIcon(UiPart thumbnail, ITrainable trainable) => Add(Templates.TrainingIcon, thumbnail, trainable);

    public static EquippedIcon AddEquippedIcon(UiPart thumbnail, IEquippable equippable) =>
        Add(Templates.EquippedIcon, thumbnail, equippable);

    public static FavoriteIcon AddFavoriteIcon(UiPart thumbnail, IFavoritable favoritable) =>
        Add(Templates.FavoriteIcon, thumbnail, favoritable);

    public static CaptionLabel AddCaptionLabel128(UiPart thumbnail, ICaptionable captionable) =>
        Add(Templates.CaptionLabel128, thumbnail, captionable);

    /// <summary>
    /// The flag must fit the form of the thumbnail: true takes the 230 template for the wide row,
    /// false the 128 one for the square.
    /// </summary>
    public static WarningLabel AddWarningLabel(UiPart thumbnail, IWarnable warnable, bool isArmor) =>
        Add(isArmor ? Templates.WarningLabel230 : Templates.WarningLabel128, thumbnail, warnable);

    public static PossibleIcon AddPossibleIcon(UiPart thumbnail, IPossible possible, bool isArmor) =>
        Add(isArmor ? Templates.PossibleIcon230 : Templates.PossibleIcon128, thumbnail, possible);

    public static AvailableEquipment AddAvailableEquipment(UiPart thumbnail, IAvailable available, bool isArmor) =>
        Add(isArmor ? Templates.AvailableEquipment230 : Templates.AvailableEquipment128, thumbnail, available);

    /// <summary>
    /// An overlay binds to a single model, so the two interfaces travel together in one Chosen.
    /// </summary>
    public static SelectionCount AddSelectionCount(UiPart thumbnail, IMarkable markable, INumberMarkable numberMarkable) =>
        Add(Templates.SelectionCount, thumbnail, new SelectionCount.Chosen(markable, numberMarkable));

    public static UnmasteredSkill AddUnmasteredSkill70(SkillThumbnail thumbnail) => Shade(Templates.UnmasteredSkill70, thumbnail);

    public static UnmasteredSkill AddUnmasteredSkill128(SkillThumbnail thumbnail) => Shade(Templates.UnmasteredSkill128, thumbnail);

    public static LockedAbility AddLockedAbility70(AbilityThumbnail thumbnail) => Shade(Templates.LockedAbility70, thumbnail);

    public static LockedAbility AddLockedAbility96(AbilityThumbnail thumbnail) => Shade(Templates.LockedAbility96, thumbnail);

    /// <summary>A thumbnail has one at most; it follows the last model.</summary>
    public static ColorChanger AddColorChanger(UiPart thumbnail, IDisable disable)
    {
        // No template is cloned here: the component sits on the thumbnail's own object, and
        // GetOrAdd hands back the one from an earlier call.
        var changer = thumbnail.Object!.GetOrAdd<ColorChanger>();
        changer.Initialize(disable);
        return changer;
    }

    /// <summary>
    /// TModel comes from the declared type of the argument, so a template whose overlay is bound to
    /// another interface does not compile.
    /// </summary>
    static TOverlay Add<TOverlay, TModel>(TOverlay template, UiPart thumbnail, TModel model)
        where TOverlay : Overlay<TModel>
        where TModel : class
    {
        var overlay = GameObject.Instantiate(template, thumbnail.Object);
        overlay.Initialize(model);
        return overlay;
    }

    static T Shade<T>(T template, ThumbnailBase thumbnail)
        where T : Shade
    {
        // The thumbnail serves twice, as the parent of the clone and as what the shade is
        // initialized with.
        var shade = GameObject.Instantiate(template, thumbnail.GameObject);
        shade.Initialize(thumbnail);
        return shade;
    }
}
