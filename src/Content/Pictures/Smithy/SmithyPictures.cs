/*
 * Lists the sheets of the smithy, the room and its three loose parts, and leaves their drawing to
 * Workshop and Tools.
 */
using Orvane.Model.Master;
using Orvane.Smith;
using Orvane.UI;

namespace Orvane.Content.Pictures.Smithy;

/// <summary>The blacksmith's workshop, and the parts of it that move.</summary>
static class SmithyPictures
{
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [
            BuiltIn(SmithScenery.ROOM, Hall.SCENERY_WIDTH, Hall.SCENERY_HEIGHT, Workshop.Draw),
            BuiltIn(SmithScenery.FIRE, 240, 200, Tools.Fire),
            BuiltIn(SmithScenery.ANVIL, 400, 230, Tools.Anvil),
            BuiltIn(SmithScenery.HAMMER, 340, 180, Tools.Hammer),
        ];

    /// <summary>
    /// The path becomes the name of the one sprite; a new Paper wraps the canvas whenever the sheet
    /// is drawn.
    /// </summary>
    static Sheet BuiltIn(string path, int width, int height, Action<Paper> draw) =>
        Sheet.Single(PictureStage.BuiltIn + SmithScenery.FOLDER, path, width, height, canvas => draw(new Paper(canvas)));
}
