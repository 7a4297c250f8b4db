/*
 * Pairs each path of the party screens' scenery with a size and a drawing method, which BuiltIn
 * wraps in a callback that puts a Paper around the canvas.
 */
using Orvane.Model.Master;
using Orvane.Party;
using Orvane.UI;

namespace Orvane.Content.Pictures.Backstage;

/// <summary>The scenery of the party screens: the dressing room, and the stage on which formations are rehearsed.</summary>
static class BackstagePictures
{
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [
            BuiltIn(PartyBackground.DRESSING_ROOM, Hall.SCENERY_WIDTH, Hall.SCENERY_HEIGHT, DressingRoom.Draw),
            BuiltIn(FormationStage.FLOOR, RehearsalStage.WIDTH, RehearsalStage.HEIGHT, RehearsalStage.Floor),
            BuiltIn(FormationStage.VALANCE, RehearsalStage.WIDTH, 110, RehearsalStage.Valance),
            BuiltIn(FormationStage.FOOTLIGHTS, RehearsalStage.WIDTH, 80, RehearsalStage.Footlights),
        ];

    static Sheet BuiltIn(string path, int width, int height, Action<Paper> draw)
    {
        // The last slash parts folder from name: "a/b/c" gives "a/b" and "c". A path without a
        // slash throws here.
        int slash = path.LastIndexOf('/');
        return Sheet.Single(PictureStage.BuiltIn + path[..slash], path[(slash + 1)..], width, height, canvas => draw(new Paper(canvas)));
    }
}
