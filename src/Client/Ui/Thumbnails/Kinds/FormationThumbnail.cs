/*
 * Draws a formation as five knobs on a plain square ground. Build makes the knobs once, and
 * Initialize moves each to the cell that the master data gives at the same index.
 */
using System.Numerics;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

using Formation = Model.Master.Formation;

/// <summary>A small map of a formation's five positions.</summary>
public sealed class FormationThumbnail : ThumbnailBase<Formation, FormationRef>
{
    /// <summary>The cell in the middle of the field, and the pixels of one cell.</summary>
    const int MIDDLE = 25,
        STEP = 2;

    const int MEMBERS = 5;

    public List<GameObject> positions = [];

    public override void Initialize(Formation masterData, FormationRef? playerData)
    {
        base.Initialize(masterData, playerData);
        // Zip stops at the shorter list, so a knob without a position stays where it was. Cells
        // are measured from the middle and y is turned over: cell (30, 20) gives (5, 5), times 2
        // is (10, 10).
        foreach (var (mark, place) in positions.Zip(masterData.positions))
            mark.Rect.AnchoredPosition = new Vector2(place.x - MIDDLE, MIDDLE - place.y) * STEP;
    }

    public override string FullName => masterData!.name;

    public void SetScale(float x, float y, float z) => Transform.LocalScale = new Vector3(x, y, z);

    public static FormationThumbnail Build(float size)
    {
        var marks = Enumerable.Range(0, MEMBERS).Select(_ => Skin.SliderKnob.Make().Sized(24, 24)).ToArray();
        var thumbnail = ThumbnailLook.Root<FormationThumbnail>(
            size,
            size,
            ThumbnailLook.Square(size, out var ground, out var icon, out var frame, [.. marks.Select(mark => (UiPart)mark)])
        );
        // Square makes an icon in any case; a formation has no picture, so it is switched off.
        icon.GameObject.SetActive(false);
        // Set here once, because Initialize does not change the ground.
        ground.Sprite = Skin.GroundB.Sprite;
        (thumbnail.background, thumbnail.icon, thumbnail.frame) = (ground, icon, frame);
        thumbnail.positions = [.. marks.Select(mark => mark.GameObject)];
        return thumbnail;
    }
}

public sealed class FormationThumbnailFactory(Context container)
    : ThumbnailFactoryBase<FormationThumbnail, Formation, FormationRef>(container)
{
    protected override Formation? GetMasterData(FormationRef playerData) =>
        FormationContainer.Get(playerData.FormationId).OrWarn(playerData.FormationId);
}
