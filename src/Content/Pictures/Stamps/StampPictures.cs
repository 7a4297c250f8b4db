using Orvane.Home;
using Orvane.Model.Master;

namespace Orvane.Content.Pictures.Stamps;

/// <summary>The usher's stamp for login bonuses and received missions: his paw in a double ring.</summary>
static class StampPictures
{
    const int SIZE = 256;

    public static IEnumerable<Sheet> Sheets(Tables tables)
    {
        const string PATH = LoginBonusStamp.PICTURE;
        int slash = PATH.LastIndexOf('/');
        return [Sheet.Single(PictureStage.BuiltIn + PATH[..slash], PATH[(slash + 1)..], SIZE, SIZE, canvas => Draw(new Paper(canvas)))];
    }

    static void Draw(Paper paper)
    {
        using var tilted = paper.At(SIZE / 2, SIZE / 2, turn: -12);
        // Translucent, so that the reward below can still be made out.
        paper.Flat(Shape.Circle(0, 0, 112), Hue.Cream.WithAlpha(140));
        paper.Line(Shape.Circle(0, 0, 110), Hue.Scarlet, 13);
        paper.Line(Shape.Circle(0, 0, 94), Hue.Scarlet, 4);
        foreach (var (x, y, turn) in new[] { (-56f, -12f, -28f), (-22, -48, -10), (22, -48, 10), (56, -12, 28) })
            paper.Flat(Shape.Oval(x, y, 17, 23).Turned(turn, x, y), Hue.Scarlet);
        paper.Flat(Shape.Blob("0,-14 30,2 54,44 32,70 0,66 -32,70 -54,44 -30,2"), Hue.Scarlet);
        paper.Write("済", 0, 50, 50, Hue.Cream, 0.5f, isSerif: true);
    }
}
