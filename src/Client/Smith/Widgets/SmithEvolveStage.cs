/*
 * Lays out a row with room for MAX_EVOLUTION_STAGE_SS stars once, then shows any piece by
 * switching those objects on and off.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>A place for each evolution that a piece can reach, with a star for each that has been made.</summary>
public sealed class SmithEvolveStage : Component
{
    public List<Image> maxEvolveStage = [],
        evolveStage = [];

    public void SetEvolveStage(EquipmentModel row, int stage)
    {
        for (int i = 0; i < maxEvolveStage.Count; i++)
        {
            // With a last stage of 4 and a stage of 2, places 0 to 3 are on, stars 0 and 1 are on,
            // and the rest are off.
            maxEvolveStage[i].GameObject.SetActive(i < EquipmentConstant.LastStage(row));
            evolveStage[i].GameObject.SetActive(i < stage);
        }
    }

    public static SmithEvolveStage Build(float size, TextAlignment alignment)
    {
        var row = Stack.Across(0).Sized(size * EquipmentConstant.MAX_EVOLUTION_STAGE_SS, size);
        row.Alignment = alignment;
        var stars = row.GameObject.Add<SmithEvolveStage>();
        for (int i = 0; i < EquipmentConstant.MAX_EVOLUTION_STAGE_SS; i++)
        {
            stars.maxEvolveStage.Add(ThumbnailLook.Star(size, out var star));
            stars.evolveStage.Add(star);
            // Both lists grow in the same order, because SetEvolveStage uses one index for the
            // two.
            stars.With(stars.maxEvolveStage[i]);
        }
        return stars.Untouchable();
    }
}
