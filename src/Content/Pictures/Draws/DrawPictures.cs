/*
 * Lists the pictures of the gacha screens and says how large each one is; the drawing itself is
 * done by DrawTheatre, OpeningProps and FoilProps. Three large sceneries become sheets of their
 * own, while the props go as scraps into two collages, one for curtain and openings, one for what
 * shows the grade. Names and sizes are set here and coordinates in the drawing methods, so a
 * change of size has to be made in both places.
 */
using Orvane.Gacha;
using Orvane.Model.Master;
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Draws;

/// <summary>The scenery and props of the gacha screens and of the draw's presentation.</summary>
static class DrawPictures
{
    const string FOLDER = PictureStage.BuiltIn + GachaPictures.FOLDER;

    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [
            Scenery("Wall", DrawTheatre.Wall),
            Scenery("Stage", DrawTheatre.Stage),
            Scenery("Proscenium", DrawTheatre.Proscenium),
            Collage.Of(
                FOLDER,
                [
                    Prop("Curtain", 400, 980, DrawTheatre.Curtain),
                    Prop("Rope", 130, 820, OpeningProps.Rope),
                    Prop("Hand", 130, 170, OpeningProps.Hand),
                    Prop("Drum", 140, 170, OpeningProps.Drum),
                    Prop("Lantern", 130, 480, OpeningProps.Lantern),
                    Prop("Branch", 400, 330, OpeningProps.Branch),
                    Prop("Wave", 900, 190, OpeningProps.Wave),
                    Prop("Fish", 220, 140, OpeningProps.Fish),
                    Prop("Crane", 200, 150, OpeningProps.Crane),
                    Prop("Moon", 340, 340, OpeningProps.Moon),
                    Prop("Cloud", 320, 120, OpeningProps.Cloud),
                    Prop("Firework", 320, 320, OpeningProps.Firework),
                    Prop("Spot", 420, 1000, paper => FoilProps.Cone(paper, Hue.Cream, 0.4f)),
                ]
            ),
            Collage.Of(
                FOLDER,
                [
                    Prop("Ball", 180, 340, paper => FoilProps.HalfBall(paper, FoilProps.Plain)),
                    Prop("Idea", 220, 260, FoilProps.Idea),
                    Prop("ThunderDrums", 680, 680, FoilProps.ThunderDrums),
                    .. FoilProps.Grades.SelectMany(OfGrade),
                ]
            ),
        ];

    /// <summary>
    /// Makes six props for one grade, with the grade's name at the end, such as "BallCopper". The
    /// plain ball is listed by hand, because it has no fan, bolt, beam, banner or card.
    /// </summary>
    static Scrap[] OfGrade(FoilProps.Grade grade) =>
        [
            Prop("Ball" + grade.Name, 180, 340, paper => FoilProps.HalfBall(paper, grade)),
            Prop("Fan" + grade.Name, 600, 600, paper => FoilProps.Fan(paper, grade)),
            Prop("Bolt" + grade.Name, 240, 640, paper => FoilProps.Bolt(paper, grade)),
            Prop("Beam" + grade.Name, 420, 1000, paper => FoilProps.Cone(paper, grade.Light, 0.75f)),
            Prop("Banner" + grade.Name, 150, 460, paper => FoilProps.Banner(paper, grade)),
            Prop("Card" + grade.Name, 280, 400, paper => FoilProps.Card(paper, grade)),
        ];

    /// <summary>
    /// The size comes from the same Hall constants as the measures in DrawTheatre, so both follow
    /// when the hall changes.
    /// </summary>
    static Sheet Scenery(string name, Action<Paper> draw) =>
        Sheet.Single(FOLDER, name, Hall.SCENERY_WIDTH, Hall.SCENERY_HEIGHT, canvas => draw(new Paper(canvas)));

    static Scrap Prop(string name, int width, int height, Action<Paper> draw) => new(name, width, height, canvas =>
        {
            // Several drawings run past their size on purpose, and the clip cuts them there. The
            // ball is drawn whole around x 180 in a picture 180 wide, which leaves its left half;
            // the last wave reaches 906 of 900. The clip has to be set before the drawing starts.
            canvas.ClipRect(SKRect.Create(width, height));
            draw(new Paper(canvas));
        });
}
