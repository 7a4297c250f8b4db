using Orvane.Content.Pictures.Interface;
using Orvane.Model.Master;
using Orvane.Tutorial;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Usher;

/// <summary>The built-in pictures of the tutorial's overlay.</summary>
static class UsherPictures
{
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [PieceSheet.Of(PictureStage.BuiltIn + TutorialSkin.FOLDER, [new Piece(TutorialSkin.Hand, (paper, _, _) => Hand(paper))])];

    /// <summary>The tip of the finger is the middle of the lower edge.</summary>
    static void Hand(Paper paper)
    {
        var glove = Blob("30,38! 74,38! 86,58 90,84 80,98 60,100! 59,128 56,142 48,146 40,142 37,128 36,92! 22,94 9,86 8,76 20,68");
        var sleeve = Blob("22,3! 82,3! 78,38! 26,38!");
        paper.Lay(glove.Grown(4), Ink.PlumDark, 6, 0);
        paper.Lay(sleeve.Grown(4), Ink.PlumDark, 6, 0);
        paper.Lay(glove, Hue.Of("#FFFDF6"), 0, 1.5f, 0.08f);
        // The three bent fingers.
        foreach (var (x, y) in new[] { (85f, 84f), (76f, 92f), (65f, 96f) })
            paper.Trim(Oval(x, y, 6.5f, 11), Hue.Cream, Ink.PlumDark, 1.6f, 1.5f);
        paper.Line(Curve("36,92 35,82 31,75"), Hue.Apricot.Shade(0.2f), 2);
        for (int seam = -1; seam <= 1; seam++)
            paper.Line(Curve($"{55 + seam * 8},52 {55 + seam * 10},61 {55 + seam * 11},70"), Hue.Apricot.Shade(0.1f), 2.4f);
        paper.Lay(sleeve, Stock.Printed(Hue.Crimson, Pattern.Waves, Hue.Crimson.Bright(0.1f), 0.5f), 2);
        paper.Trim(Box(22, 32, 60, 11, 3), Stock.Gold, Ink.PlumDark, 1.6f, 3);
        paper.Lay(Circle(66, 18, 5.5f), Stock.Gold, 2);
    }
}
