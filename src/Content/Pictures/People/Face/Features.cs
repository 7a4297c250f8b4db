/*
 * Paints the nose and mouth of a face as fixed shapes picked by enum value, with small numbers
 * tuned to the head's own coordinates. Face calls the two Draw overloads after eyes and brows,
 * nose first, and passes a darker skin tone for creases. Closed mouths are plain strokes, while
 * open ones go through Open, which stacks cavity, tongue, teeth and rim.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

public enum Nose
{
    /// <summary>
    /// Has no case in Draw, so nothing is painted.
    /// </summary>
    None,
    Soft,
    Straight,
    Long,
    Bulb,
    Cat,
}

public enum Mouth
{
    Smile,
    Grin,
    Laugh,
    Calm,
    Flat,
    Smirk,
    Fang,
    Sing,
    Pout,
    Yawn,
    Frown,
    Cat,
    Shout,
    Grit,
    /// <summary>
    /// Has no case in Draw and is kept from the lip stroke too, so the face stays bare there.
    /// </summary>
    Hidden,
}

/// <summary>Noses and mouths.</summary>
static class Features
{
    static readonly SKColor inside = Hue.Of("#7E2036"),
        tongue = Hue.Of("#F07C72"),
        tooth = Hue.Of("#FFFBF2"),
        line = Hue.Of("#5A1630");

    /// <summary>
    /// Only x comes from the caller, as the heights are written into the shapes: Soft lies near y
    /// 53, Long starts up at 18.
    /// </summary>
    public static void Draw(Paper paper, Nose nose, float x, SKColor low)
    {
        using (paper.At(x, 0))
        {
            switch (nose)
            {
                case Nose.Soft:
                    paper.Flat(Shape.Blob("-4,53! 0,49 4,52 5,56! 0,57"), low.Fade(0.9f));
                    break;
                case Nose.Straight:
                    paper.Flat(Shape.Blob("-1,30! 4,44 8,57! 0,60 -4,57!"), low.Fade(0.75f));
                    break;
                case Nose.Long:
                    paper.Flat(Shape.Blob("-3,18! 5,38 12,60! 2,66 -6,61!"), low.Fade(0.8f));
                    paper.Line(Shape.Curve("-7,60 -2,65 6,64 11,59"), low.Shade(0.2f), 2);
                    break;
                case Nose.Bulb:
                    paper.Lay(Shape.Blob("-9,20 9,20 19,46 13,62 0,66 -13,62 -19,46"), low.Mix(Hue.Of("#F6B090"), 0.45f), 5);
                    break;
                case Nose.Cat:
                    paper.Flat(Shape.Blob("-8,50! 0,48 8,50! 2,59 -2,59"), Hue.Of("#D9606A"));
                    break;
            }
        }
    }

    /// <summary>
    /// Shapes are centred on the mouth, so the caller must first move the paper there; Face does so
    /// with Jaw.MouthHeight.
    /// </summary>
    public static void Draw(Paper paper, Mouth mouth, SKColor lips, SKColor low)
    {
        // An unset Lips equals default and means no lip colour. The stroke goes down first, so the
        // mouth lies over it.
        if (lips != default && mouth is not (Mouth.Hidden or Mouth.Cat))
            paper.Line(Shape.Curve("-9,9 0,11 9,9"), lips.Fade(0.7f), 4);
        switch (mouth)
        {
            case Mouth.Smile:
                Open(paper, "-16,-4! -6,-1 6,-1 16,-4! 11,7 0,12 -11,7", 0, 12);
                break;
            case Mouth.Grin:
                Open(paper, "-28,-8! -8,-4 10,-5 29,-12! 24,8 8,17 -8,16 -21,6", 2, 18, "-31,-12! 31,-16! 27,-3! 12,1 -8,2 -26,-1!");
                break;
            case Mouth.Laugh:
                Open(paper, "-24,-8! -8,-5 8,-5 24,-8! 22,12 8,24 -8,24 -22,12", 0, 24, "-27,-12! 27,-12! 22,-1! 8,2 -8,2 -22,-1!");
                break;
            case Mouth.Shout:
                Open(paper, "-20,-12! -6,-14 8,-15 24,-15! 27,10 12,24 -8,23 -23,10", 2, 26, "-24,-18! 27,-20! 23,-7! 8,-5 -8,-4 -19,-5!");
                break;
            case Mouth.Grit:
                // The tongue at y 40 reaches up to 31 at most, while the mouth ends near 12, so
                // the clip removes it and only teeth show.
                Open(paper, "-22,-4! -8,-8 8,-8 22,-4! 20,9! 8,12 -8,12 -20,9!", 0, 40, "-24,-10! 24,-10! 24,14! -24,14!");
                // Drawn after Open, over the teeth, to part the upper row from the lower.
                paper.Line(Shape.Curve("-20,2 0,1 20,2"), line, 2.2f);
                break;
            case Mouth.Sing:
                Open(paper, "-11,-6 0,-11 11,-6 13,6 8,18 -8,18 -13,6", 0, 20);
                break;
            case Mouth.Yawn:
                Open(paper, "-13,-4 0,-10 13,-4 17,9 11,22 -11,22 -17,9", 0, 24);
                break;
            case Mouth.Fang:
                Open(paper, "-25,-5! -8,-2 10,-4 29,-13! 23,6 8,15 -8,14 -19,6", 3, 17);
                // Laid outside Open's clip and after its rim, so the tooth covers the edge of the
                // lip.
                paper.Flat(Shape.Blob("10,-5! 21,-9! 17,4!"), tooth);
                break;
            case Mouth.Calm:
                paper.Line(Shape.Curve("-13,-1 0,4 13,-1"), line, 3);
                break;
            case Mouth.Flat:
                paper.Line(Shape.Curve("-11,1 0,0 11,1"), line, 3);
                break;
            case Mouth.Smirk:
                paper.Line(Shape.Curve("-14,3 2,4 14,-2 20,-9"), line, 3.2f);
                paper.Line(Shape.Curve("17,-13 22,-9 24,-3"), low, 2);
                break;
            case Mouth.Pout:
                paper.Flat(Shape.Blob("-8,0 -3,-4 0,-2 3,-4 8,0 4,5 -4,5"), Hue.Of("#B84A58"));
                break;
            case Mouth.Frown:
                paper.Line(Shape.Curve("-20,9 0,-1 20,9"), line, 3.2f);
                break;
            case Mouth.Cat:
                // Two strokes share the point 0,-7, which keeps a peak in the middle.
                paper.Line(Shape.Curve("-19,-6 -13,2 -5,1 0,-7"), line, 3);
                paper.Line(Shape.Curve("0,-7 5,1 13,2 19,-6"), line, 3);
                break;
        }
    }

    /// <summary>
    /// Teeth may be drawn larger than the mouth, because the clip cuts them to its edge; null
    /// leaves them out.
    /// </summary>
    static void Open(Paper paper, string outline, float tongueX, float tongueY, string? teeth = null)
    {
        using var mouth = Shape.Blob(outline);
        paper.Flat(mouth, inside);
        using (paper.Within(mouth))
        {
            paper.Flat(Shape.Oval(tongueX, tongueY, 14, 9), tongue);
            if (teeth != null)
                paper.Flat(Shape.Blob(teeth), tooth);
        }
        // The rim comes last and outside the clip, so its full width covers the seams of the
        // fills.
        paper.Line(mouth, line.Fade(0.7f), 1.6f);
    }
}
