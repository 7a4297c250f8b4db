/*
 * Fills scrolling list pages for a battle's info dialogs, one for the special effects on a
 * combatant and one for an ally's passive skills. A static Build makes the page with its notice
 * for the empty case; Initialize later looks ids up in the master data and passes the rows to the
 * shared Fill, which replaces whatever the page showed before. Build has to come first, because
 * Fill writes to the content and the notice that Build stores on the panel.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>A page that lists rows, or says that there are none.</summary>
public abstract class InfoListPanel : Component
{
    public Transform content = null!;
    public Text emptyText = null!;

    protected static T Build<T>(string empty)
        where T : InfoListPanel, new()
    {
        var rows = Stack.Column(Theme.NarrowGap).Rect;
        var panel = Scroll.Down(InfoParts.PAGE_WIDTH, InfoParts.PAGE_HEIGHT, rows).As<T>();
        panel.content = rows;
        return panel.With(panel.emptyText = BattleLook.Centered(Theme.Remark, empty).Filling());
    }

    /// <summary>
    /// OfType drops nulls, so an id without a master row is skipped instead of reaching the add
    /// callback.
    /// </summary>
    protected void Fill<T>(IEnumerable<T?> rows, Action<T> add)
        where T : class
    {
        content.DestroyChildren();
        foreach (var row in rows.OfType<T>())
            add(row);
        // Counts the rows that were added, not the input: a list of nothing but nulls brings up
        // the notice too.
        emptyText.Show(content.ChildCount == 0);
        ((RectTransform)content).AnchoredPosition = default;
    }
}

/// <summary>The special effects that work on a combatant.</summary>
public sealed class AbnormalStatusInfoPanel : InfoListPanel
{
    public AbnormalStateListItem abnormalStatePrefab = null!;

    internal static AbnormalStatusInfoPanel Build()
    {
        var panel = Build<AbnormalStatusInfoPanel>("状態変化はありません。");
        panel.abnormalStatePrefab = AbnormalStateListItem.Build();
        return panel;
    }

    /// <summary>
    /// A null list counts as an empty one and leads to the notice.
    /// </summary>
    public void Initialize(List<int>? specialEffectList) =>
        Fill((specialEffectList ?? []).Select(id => SpecialEffectContainer.Get(id)), effect =>
            GameObject.Instantiate(abnormalStatePrefab, content.GameObject).Set(effect)
        );
}

/// <summary>One special effect with its explanation.</summary>
public sealed class AbnormalStateListItem : Component
{
    public Image image = null!;
    public Text nameText = null!,
        description = null!;

    internal static AbnormalStateListItem Build()
    {
        var item = Skin.Panel.Make().High(108).As<AbnormalStateListItem>();
        return item.With(
            item.image = Images.EmptyIcon(52).At(Pin.Left, 18),
            item.nameText = Label.Heading().Filling(84, 64, 16, 10),
            item.description = Label.Remark().Wrapping().Filling(84, 8, 16, 46)
        );
    }

    public void Set(SpecialEffect effect)
    {
        nameText.Value = effect.name;
        description.Value = effect.flavor_text;
        image.Sprite = AbnormalStateIcon.I.Hud.GetById(effect.state_icon);
        // Without a sprite for its icon the image is switched off; a later effect that has one
        // switches it on again.
        image.Enabled = image.Sprite != null;
    }
}

/// <summary>An ally's abilities.</summary>
public sealed class AbilityInfoPanel : InfoListPanel
{
    [Inject]
    AbilityListItemFactory abilityListItemFactory = null!;

    [Inject]
    AbilityThumbnailFactory abilityThumbnailFactory = null!;

    internal static AbilityInfoPanel Build() => Build<AbilityInfoPanel>("アビリティはありません。");

    public void Initialize(Ally ally)
    {
        // Both factories need their prefabs before Fill starts, as its callback creates a row and
        // a thumbnail for each ability.
        abilityListItemFactory.Initialize(Thumbnails.I.ListItem.AbilityListItemUnlocked);
        abilityThumbnailFactory.Initialize(Thumbnails.I.AbilityThumbnail70x70);
        Fill(ally.PassiveSkills.Select(passive => AbilityContainer.Get(passive.Id)), ability =>
        {
            // This status is made up for display: the ability is shown as mastered, whatever the
            // ally's own record says.
            var status = new Model.AbilityStatus { AbilityId = ability.id, IsMastered = true };
            abilityListItemFactory.Create(place => abilityThumbnailFactory.Create(ability, status, place), ability, status, content);
        });
    }
}
