/*
 * Shows the effects of a formation bonus in one label, with an arrow for up or down. Initialize
 * keeps the effects that change something and shows the first, then OnUpdate moves on to the next
 * every two seconds, starting over after the last. The fields effects, shown and shownFor carry
 * that state between the two, so a new bonus has to reset them together.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>What a place does to the stats, one after the other.</summary>
public sealed class PositionUI : Component
{
    public const float TOGGEL_BONUS_INTERVAL = 2;

    public GameObject up = null!,
        down = null!,
        effect = null!;
    public Text effectValue = null!;

    List<FormationBonusBase.Effect> effects = [];
    int shown;
    float shownFor;

    public void Initialize(FormationBonus bonus)
    {
        effects = bonus.EffectList.FindAll(one => one.up || one.down);
        (shown, shownFor) = (0, 0);
        // Only the inner panel is hidden when nothing changes. OnUpdate then ends at its count
        // test.
        effect.SetActive(effects.Count > 0);
        if (effects.Count > 0)
            UpdateUI(effects[0]);
    }

    protected override void OnUpdate()
    {
        // The count is tested first, so the clock does not run for a single effect, which needs no
        // turning.
        if (effects.Count < 2 || (shownFor += Time.Delta) < TOGGEL_BONUS_INTERVAL)
            return;
        // Subtracting keeps the remainder: after 2.05 seconds the next effect starts at 0.05, so
        // the rhythm does not drift.
        shownFor -= TOGGEL_BONUS_INTERVAL;
        UpdateUI(effects[shown = GetNextIndex(shown, effects.Count)]);
    }

    /// <summary>
    /// The parameter hides the field of the same name: in here, effect is the data and not the
    /// panel.
    /// </summary>
    public void UpdateUI(FormationBonusBase.Effect effect)
    {
        effectValue.Value = effect.name;
        up.SetActive(effect.up);
        down.SetActive(effect.down);
    }

    /// <summary>
    /// With a count of 3, the index goes 0, 1, 2 and back to 0.
    /// </summary>
    public static int GetNextIndex(int i, int count) => i + 1 < count ? i + 1 : 0;

    public static PositionUI Build()
    {
        var place = Stack.Free("Bonus").Sized(108, 28).GameObject.Add<PositionUI>();
        var (up, down) = (Arrow(Skin.ArrowUp, Theme.Life), Arrow(Skin.ArrowDown, Theme.Loss));
        place.effectValue = Label.OnPicture().Filling(4, 0, 30);
        var panel = Skin.ThumbnailFoot.Make(place.effectValue, up, down).Filling();
        panel.IsTarget = false;
        (place.up, place.down, place.effect) = (up.GameObject, down.GameObject, panel.GameObject);
        return place.With(panel);
    }

    static Image Arrow(SkinPiece piece, Color color)
    {
        var arrow = piece.Make().Sized(26, 26).At(Pin.Right, 6);
        (arrow.Color, arrow.IsTarget) = (color, false);
        return arrow;
    }
}
