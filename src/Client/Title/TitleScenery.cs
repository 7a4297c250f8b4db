/*
 * Builds the title's backdrop as a stack of layers with one animator on top, whose clips move the
 * layers by name. The model starts with "Open", which draws the curtain aside, and goes on to
 * "Idle", which loops. A layer's name and the string in a clip must therefore stay the same.
 */
using Orvane.UI;

namespace Orvane.Title;

/// <summary>The stage behind the title's panes: the curtain opens on layers of paper that move a little, each by itself.</summary>
static class TitleScenery
{
    /// <summary>
    /// OPENING is the length of the curtain's clip, OPEN the share of its width left at the end:
    /// 0.13. World and Players settle later, at 0.9 * 1.4 = 1.26.
    /// </summary>
    const float OPENING = 0.9f,
        OPEN = 0.13f;

    /// <summary>Hangs before everything, the game's name and its strings too.</summary>
    public static Image Pelmet() => TitlePieces.Pelmet.Make().At(0.5f, 1, 0, 14);

    public static GameObject Build()
    {
        // With its pivot on the screen's right edge this half would lie outside; the clips'
        // negative widths flip it inward.
        var right = TitlePieces.Curtain.Make().At(1, 0.5f).Named("CurtainRight");
        // The same half, mirrored about the screen's right edge.
        right.Rect.Pivot = new(0, 0.5f);
        var stage = Stack
            .Free(
                "Scenery",
                TitlePieces.Sky.Make(),
                TitlePieces.Clouds.Make().At(0.5f, 1, 0, -250),
                TitlePieces.World.Make().At(0.5f, 0, 0, 270),
                TitlePieces.Boards.Make().At(0.5f, 0, 0, -10),
                TitlePieces.Players.Make().At(0.5f, 0, 0, 262),
                TitlePieces.Curtain.Make().At(0, 0.5f).Named("CurtainLeft"),
                right
            )
            .Filling();
        // "Idle" begins with the curtain and Players values on which "Open" ends, and its last
        // keys equal its first, so neither the change nor the loop jumps.
        stage.GameObject.Add<Animator>().Model = new AnimatorModel()
            .State(
                "Open",
                new Clip("CurtainOpen")
                    .Stretch("CurtainLeft", (0, 1, 1), (OPENING, OPEN, 1, Ease.InOutCubic))
                    .Stretch("CurtainRight", (0, -1, 1), (OPENING, -OPEN, 1, Ease.InOutCubic))
                    .Scale("World", (0, 0.94f), (OPENING * 1.4f, 1, Ease.OutCubic))
                    .Scale("Players", (0, 1.06f), (OPENING * 1.4f, 1, Ease.OutCubic)),
                next: "Idle"
            )
            .State(
                "Idle",
                new Clip("TitleIdle", 12)
                    .Stretch("CurtainLeft", (0, OPEN, 1), (6, OPEN * 1.04f, 1, Ease.InOutSine), (12, OPEN, 1, Ease.InOutSine))
                    .Stretch("CurtainRight", (0, -OPEN, 1), (6, -OPEN * 1.04f, 1, Ease.InOutSine), (12, -OPEN, 1, Ease.InOutSine))
                    .MoveX("Clouds", (0, 0), (3, 26, Ease.OutSine), (9, -26, Ease.InOutSine), (12, 0, Ease.InSine))
                    .Scale("Players", (0, 1), (6, 1.006f, Ease.InOutSine), (12, 1, Ease.InOutSine)),
                isLoop: true
            );
        return stage.GameObject;
    }
}
