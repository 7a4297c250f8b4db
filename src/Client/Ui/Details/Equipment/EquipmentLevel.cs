/*
 * Draws the growth card of a weapon or armour page. Build makes the parts once, with a fixed
 * number of star places, and Show refills them for the record at hand, so the card can be used
 * again for another piece. The experience table comes in as a function, which lets both kinds
 * share the code.
 */
using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>How far a weapon or armour has come: its level, the way to the next, and a star for each evolution.</summary>
public sealed class EquipmentLevel : Component
{
    /// <summary>
    /// The number of places built. Show hides those beyond the last stage of the piece, so a piece
    /// with more stages would need this raised.
    /// </summary>
    const int MOST_EVOLUTIONS = 4;

    public RichTextFormat level = null!,
        expText = null!;
    public Gauge expGauge = null!;
    public GameObject expMaxObject = null!;

    /// <summary>The places of the stars; each holds its lit star.</summary>
    public List<Image> evolutionIcons = [];

    /// <param name="exp">All that the piece has gained so far.</param>
    /// <param name="expTable">The row of a level.</param>
    public void Show(int currentLevel, int exp, EquipmentModel master, int evolutionStage, Func<int, ExpTableModel?> expTable)
    {
        level.SetStrings($"{currentLevel}", $"{EquipmentGrowth.MAX_LEVEL}");
        bool isMax = currentLevel >= EquipmentGrowth.MAX_LEVEL;
        // Totals of experience at which this level and the next begin, on the same scale as exp.
        int from = Threshold(currentLevel),
            to = Threshold(currentLevel + 1);
        // The share of this level already done. With from 100, to 300 and exp 150 it is 50 / 200 =
        // 0.25. Max keeps the divisor at 1 or more when both thresholds are equal, and makes the
        // division one of floats.
        expGauge.Value = isMax ? 1 : (exp - from) / MathF.Max(1, to - from);
        // What is still missing, 150 in the same example, and never below 0.
        expText.SetStrings(Math.Max(0, to - exp).Grouped());
        expText.GameObject.SetActive(!isMax);
        // The MAX label sits in the same corner as the remaining experience, so just one of the
        // two is shown.
        expMaxObject.SetActive(isMax);
        foreach (var (i, place) in evolutionIcons.Index())
        {
            // With a last stage of 3 and a stage of 1, three places are visible and the first is
            // lit.
            place.GameObject.SetActive(i < EquipmentConstant.LastStage(master));
            place.Transform.Child(0).SetActive(i < evolutionStage);
        }

        // Rarity picks the amount within the row. A level without a row counts as 0.
        int Threshold(int of) => expTable(of) is { } row ? Levels.Exp(row, master.rarity) : 0;
    }

    public static EquipmentLevel Build()
    {
        var card = Skin.Inset.Make().Sized(EquipmentPage.WIDTH, 108).GameObject.Add<EquipmentLevel>();
        card.evolutionIcons = [.. Enumerable.Range(0, MOST_EVOLUTIONS).Select(i => ThumbnailLook.Star(36, out _))];
        var stars = Stack.Row(0, [.. card.evolutionIcons.Select(place => (UiPart)place)]).Sized(150, 36).At(0, 1, 170, -14);
        stars.Alignment = TextAlignment.MiddleLeft;
        card.expMaxObject = Label
            .Of(Theme.Number with { Color = Theme.Crimson }, "MAX", TextAlignment.MiddleRight)
            .At(1, 1, -26, -14)
            .GameObject;
        return card.With(
            card.level = Label.Of(Theme.Name with { Size = TextSize.Heading }).Sized(140, 48).At(0, 1, 24, -8).Formatted("Lv.{0} / {1}"),
            stars,
            card.expText = Label
                .Of(Theme.Remark, "", TextAlignment.MiddleRight)
                .Sized(230, 32)
                .At(1, 1, -26, -18)
                .Formatted("次のLvまで {0}"),
            card.expMaxObject,
            card.expGauge = Gauge.Make(Theme.Gold, EquipmentPage.WIDTH - 56, 26).At(0.5f, 0, 0, 20)
        );
    }
}
