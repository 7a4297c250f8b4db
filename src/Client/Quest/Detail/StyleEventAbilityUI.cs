/*
 * Shows a style's event abilities in a small tag, with an arrow for the sign of the rate.
 * Initialize takes the list and shows its first entry; OnUpdate then moves on by itself when there
 * are several. Both go through UpdateUI, and share the list, the index and the seconds the current
 * entry has been shown.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>Names the event abilities that a style has in an area, one after the other.</summary>
public sealed class StyleEventAbilityUI : Component
{
    /// <summary>
    /// In seconds.
    /// </summary>
    public const float TOGGEL_BONUS_INTERVAL = 2;

    public GameObject up = null!,
        down = null!;
    public Text abilityName = null!;

    List<EventAbility> abilities = [];
    int index;
    float shownSeconds;

    internal static StyleEventAbilityUI Build()
    {
        var label = Skin.Tag.Make().Tinted(Theme.Plum).Sized(118, 30).Named("EventAbility").GameObject.Add<StyleEventAbilityUI>();
        return label
            .With(
                label.abilityName = Label.Of(Theme.Small).Centered().Filling(5, 0, 24),
                label.up = Arrow(Skin.ArrowUp, Theme.Gold),
                label.down = Arrow(Skin.ArrowDown, Theme.CreamFaded)
            )
            .Untouchable();

        static GameObject Arrow(SkinPiece arrow, Color color) => arrow.Make().Tinted(color).Sized(22, 22).At(Pin.Right, 3).GameObject;
    }

    public void Initialize(List<EventAbility> abilities)
    {
        (this.abilities, index, shownSeconds) = (abilities, 0, 0);
        // An empty list hides the whole tag.
        GameObject.SetActive(abilities.Count > 0);
        if (abilities.Count > 0)
            UpdateUI(abilities[0]);
    }

    protected override void OnUpdate()
    {
        // One ability needs no turning, so its time isn't even counted. With three, the index runs
        // 0, 1, 2, 0, changing after two seconds or more.
        if (abilities.Count < 2 || (shownSeconds += Time.Delta) < TOGGEL_BONUS_INTERVAL)
            return;
        (index, shownSeconds) = ((index + 1) % abilities.Count, 0);
        UpdateUI(abilities[index]);
    }

    /// <summary>
    /// A rate of zero hides both arrows.
    /// </summary>
    void UpdateUI(EventAbility ability)
    {
        abilityName.Value = ability.event_ability_type.ToDisplayName();
        up.SetActive(ability.rate > 0);
        down.SetActive(ability.rate < 0);
    }
}
