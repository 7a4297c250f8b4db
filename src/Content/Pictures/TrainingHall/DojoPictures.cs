/*
 * Lists the pictures of the dojo for the code that builds the sheets. Scenery wraps a drawing
 * method into a full sheet of its own, while Prop makes a scrap and Collage.Of gathers the scraps
 * into one sheet. The drawing methods are passed along as callbacks that wrap the canvas in a
 * Paper when they are called.
 */
using Orvane.Dojo;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Content.Pictures.TrainingHall;

/// <summary>The dojo's three sceneries and its props, which share one texture.</summary>
static class DojoPictures
{
    static readonly string bundle = PictureStage.BuiltIn + DojoArt.FOLDER.TrimEnd('/');

    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [
            Scenery(DojoArt.HALL, PracticeHall.Draw),
            Scenery(DojoArt.YARD, Yard.Draw),
            Scenery(DojoArt.ROUTE_MAP, RouteMap.Draw),
            Collage.Of(
                bundle,
                [
                    Prop(DojoArt.RING_TRACK, 600, 600, Rings.Track),
                    Prop(DojoArt.RING_FILL, 600, 600, Rings.Fill),
                    Prop(DojoArt.SEAL, 720, 720, Rings.Seal),
                    Prop(DojoArt.DRUM, 208, 208, Props.Drum),
                    Prop(DojoArt.MAT, 340, 100, Props.Mat),
                    Prop(DojoArt.DUMMY, 160, 200, Props.Dummy),
                    Prop(DojoArt.BROKEN_DUMMY, 160, 200, Props.BrokenDummy),
                    Prop(DojoArt.MALLET, 100, 140, Props.Mallet),
                ]
            ),
        ];

    static Sheet Scenery(string path, Action<Paper> draw) =>
        Sheet.Single(bundle, Path.GetFileName(path), Hall.SCENERY_WIDTH, Hall.SCENERY_HEIGHT, canvas => draw(new Paper(canvas)));

    /// <summary>Props are drawn around their middle.</summary>
    static Scrap Prop(string path, int width, int height, Action<Paper> draw) => new(Path.GetFileName(path), width, height, canvas =>
        {
            // The drawing methods expect 0,0 in the middle, so a drum of 208 by 208 is shifted by
            // 104 and its radius of 90 fits with 14 to spare.
            canvas.Translate(width / 2f, height / 2f);
            draw(new Paper(canvas));
        });
}
