using Orvane.Content.Pictures.Enemies;
using Orvane.Content.Pictures.People;
using SkiaSharp;

namespace Orvane.Content.Pictures.StageProps;

/// <summary>Props that live. They stand among the figures of a story, so they are made of dots as large as theirs.</summary>
static class DotProps
{
    /// <summary>How large a dot is drawn.</summary>
    const int DOT = 4;

    const float DOTS_PER_UNIT = DotPaper.SIZE / 1.9f;

    /// <summary>As it stands, with a shadow at its feet.</summary>
    public static Prop Person(float height, Look look) => new(height, paper =>
        {
            const int SIZE = DotPaper.SIZE * DOT;
            var figure = new DotFigure(look);
            byte[] dots = figure.Draw(new DotFrame(View.Down, DotPoses.Standing, DotMood.Calm) { IsUnarmed = true });
            paper.Flat(Shape.Oval(0, -DOT, 11 * DOT, 3 * DOT), Hue.Ink.Fade(0.3f));
            DotColors.Lay(
                paper.Canvas,
                [.. dots.Select(number => number == 0 ? SKColors.Empty : figure.Palette.Colors[number])],
                DotPaper.SIZE,
                SKRect.Create(-SIZE / 2, -SIZE, SIZE, SIZE)
            );
        }) { IsOfDots = true };

    /// <summary>A drawing of paper, about 100 high, reduced to dots as enemies are.</summary>
    public static Prop Animal(float height, Action<Paper> draw)
    {
        float scale = height * DOTS_PER_UNIT * DotPicture.DOT / 100;
        int width = Dots(280),
            above = Dots(170),
            below = Dots(20);
        return new(height, paper =>
        {
            var picture = new DotPicture(width, above + below, canvas =>
            {
                canvas.Translate(width / 2, above);
                canvas.Scale(scale);
                draw(new Paper(canvas));
            });
            using (paper.At(0, 0, DOT / (float)DotPicture.DOT))
            {
                paper.Canvas.Translate(-width / 2, -above);
                picture.DrawColors(paper.Canvas, 0);
            }
        }) { IsOfDots = true };

        int Dots(float length) => (int)MathF.Ceiling(length * scale / DotPicture.DOT) * DotPicture.DOT;
    }
}
