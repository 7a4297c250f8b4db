using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Hiyori, seamstress of the dawn: a side ponytail, a needle as long as she is.</summary>
static class Hiyori
{
    static readonly SKColor hair = Hue.Of("#EE6B48"), teal = Hue.Of("#14606B"), cream = Hue.Of("#FFF1D6"), red = Hue.Of("#D93A4A"), dark = Hue.Of("#3B2A50");

    public static readonly Look Everyday = new()
    {
        Build = Build.Girl, Pose = Poses.Stand, Skin = Hue.Of("#FFE0C2"), Rim = Stock.Gold,
        Face = new Face { Eyes = new(Hue.Of("#1E9C94")), Brows = new(hair.Shade(0.45f)) },
        Hair = Hair,
        Dress =
        [
            Limbs.Legs(dark), Footwear.Boots(cream, red, dark), Limbs.Arms(), Tops.Neck(),
            Tops.Shirt(Stock.Printed(teal, Pattern.Waves)),
            Cloth.Panels([cream, cream, cream, cream, cream, cream], 0.92f, 66, top: 0.8f, depth: Depth.UnderSkirt),
            Cloth.Panels([.. Enumerable.Repeat<Stock?>(Stock.Printed(teal, Pattern.Waves), 5)], 0.66f, 58, top: 0.8f),
            Tops.Belt(red), Sleeves.Puffed(teal, cream), Limbs.Band(red, 1.6f, 1.9f),
        ],
        Weapon = [Needle],
    };

    static void Hair(Puppet puppet)
    {
        puppet.OnHead(Depth.BackHair, paper =>
        {
            var locks = new Locks(paper, puppet, hair);
            locks.Plain("70,-96 178,-120 236,-10 214,130 262,250 236,330", locks.Dark, 8, 18, 44, 50, 40, 22, 0);
            locks.Lock("70,-96 160,-104 206,0 180,140 208,250 176,318", hair, 7, 14, 34, 38, 30, 16, 0);
            locks.Lock("74,-100 158,-128 226,-40 226,90 272,190 290,212", locks.Light, 5, 8, 18, 22, 18, 9, 0);
            paper.Lay(Shape.Oval(96, -100, 15, 22), red, 5);
            paper.Lay(Shape.Blob("0,-136 74,-122 116,-64 120,14 100,84 50,118 -50,118 -100,84 -120,14 -116,-64 -74,-122"), locks.Dark, 8);
        });
        puppet.OnHead(Depth.Fringe, paper =>
        {
            var locks = new Locks(paper, puppet, hair);
            locks.Lock("-92,-50 -110,30 -98,110 -112,190", hair, 6, 14, 17, 13, 0);
            locks.Lock("92,-50 110,30 98,110 112,190", locks.Dark, 6, 14, 17, 13, 0);
            locks.Dome(hair);
            locks.Lock("26,-134 88,-108 106,-48 96,32", hair, 6, 10, 26, 20, 0);
            locks.Lock("26,-134 64,-100 78,-54 66,-10", locks.Light, 5, 10, 26, 20, 0);
            locks.Lock("30,-134 -58,-118 -104,-56 -98,36", hair, 6, 10, 30, 21, 0);
            locks.Lock("30,-134 -34,-108 -70,-60 -64,-8", hair, 6, 10, 30, 23, 0);
            locks.Lock("32,-134 -2,-100 -24,-58 -14,-14", locks.Light, 6, 10, 28, 20, 0);
            locks.Lock("20,-136 -2,-168 -34,-176 -52,-160", hair, 4, 7, 8, 6, 0);
        });
        puppet.OnHead(Depth.Hat, paper =>
        {
            paper.Lay(Shape.Flower(92, -92, 40, 5, 20), red, 6);
            paper.Lay(Shape.Flower(92, -92, 24, 5, 50), Hue.Of("#FF9C86"), 4);
            paper.Lay(Shape.Circle(92, -92, 8), Stock.Gold, 3);
        });
    }

    static void Needle(Puppet puppet) => puppet.InHand(Side.Left, paper =>
    {
        paper.Lay(Shape.Box(-6.5f, -330, 13, 800, 4), Hue.Of("#6E2A35"), 6);
        paper.Lay(Shape.Blob("0,-470! 24,-400 27,-362 12,-310! -12,-310! -27,-362 -24,-400"), Stock.Silver, 6);
    });
}
