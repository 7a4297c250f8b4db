/*
 * Draws the people of the Troupe, both as large figures and as small figures made of dots, and
 * checks that they are whole, can be told apart and move. Large figures are drawn on a reduced
 * canvas and judged by the alpha of its pixels. Small ones are byte arrays, one for each pose, in
 * which 0 is an empty dot and any other value an index into the figure's palette. The frames of
 * each person's first guise are made once and shared by the tests on likeness and walking.
 */
using Orvane.Content.Cast;
using Orvane.Content.Pictures;
using Orvane.Content.Pictures.People;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Tests.Pictures;

public class PeopleTests
{
    const int SIZE = 48,
        STANDING = 1,
        CHEEK_ROW = 30;

    /// <summary>
    /// Indexed by person, then frame, then dot. AsOrdered is essential: the tests use the same
    /// index for Troupe.People, and without it a message could name the wrong person.
    /// </summary>
    static readonly byte[][][] everyday = [.. Troupe.People.AsParallel().AsOrdered().Select(person => Frames(person.Guises[0]))];

    [Fact]
    public void Every_guise_has_a_look_that_fits_its_picture()
    {
        foreach (var guise in Troupe.Guises)
        {
            var figure = new Figure(Wardrobe.Of(guise));
            Assert.InRange(figure.Face.X, 140, Figure.WIDTH - 140);
            Assert.InRange(figure.Face.Y, 120, 700);
        }
    }

    /// <summary>In the lists one sees faces, in the gallery outlines: neither may repeat within the guises of a person.</summary>
    [Fact]
    public void No_two_guises_of_a_person_share_face_or_silhouette()
    {
        const int COARSE = 8;
        const double MOST_SHARED = 0.7;
        var twins = Troupe.People.AsParallel().SelectMany(Twins).Order().ToList();
        Assert.True(twins.Count == 0, string.Join(", ", twins));

        static IEnumerable<string> Twins(Person person)
        {
            // Outlines are drawn once per guise, before the pairs are formed, since each guise is
            // compared with every other of its person.
            var guises = person.Guises.Select(guise => (guise.Id, Wardrobe.Of(guise).Face, Outline: Outline(guise))).ToList();
            foreach (var (i, one) in guises.Index())
            {
                foreach (var other in guises.Skip(i + 1))
                {
                    var (a, b) = (one.Face, other.Face);
                    // Faces count as the same only if all four features agree; one that differs is
                    // enough.
                    if ((a.Mouth, a.Eyes, a.OtherEye, a.Brows) == (b.Mouth, b.Eyes, b.OtherEye, b.Brows))
                        yield return $"{one.Id} and {other.Id} make the same face";
                    // Shared dots divided by the dots that either one fills. With 60 shared of 100
                    // the pair passes at 0.6; with 75 it fails.
                    double shared = (double)one.Outline.Intersect(other.Outline).Count() / one.Outline.Union(other.Outline).Count();
                    if (shared > MOST_SHARED)
                        yield return $"{one.Id} and {other.Id} share {shared:P0} of their silhouettes";
                }
            }
        }

        static HashSet<int> Outline(Guise guise)
        {
            using var bitmap = new SKBitmap(Figure.WIDTH / COARSE, Figure.HEIGHT / COARSE);
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear();
            canvas.Scale(1f / COARSE);
            new Figure(Wardrobe.Of(guise)).Draw(canvas);
            // Pixels are numbered row by row, so equal numbers in two outlines mean the same
            // place. This holds because all the bitmaps have one size.
            return
            [
                .. Enumerable
                    .Range(0, bitmap.Width * bitmap.Height)
                    .Where(i => bitmap.GetPixel(i % bitmap.Width, i / bitmap.Width).Alpha > 128),
            ];
        }
    }

    [Fact]
    public void No_figure_is_cut_by_the_edge_of_its_picture()
    {
        Assert.Empty(Troupe.Guises.AsParallel().Where(TouchesEdge).Select(guise => guise.Id).ToList());

        static bool TouchesEdge(Guise guise)
        {
            const int COARSE = 4;
            using var bitmap = new SKBitmap(Figure.WIDTH / COARSE, Figure.HEIGHT / COARSE);
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear();
            canvas.Scale(1f / COARSE);
            new Figure(Wardrobe.Of(guise)).Draw(canvas);
            // Tests the left, right and upper edges only; a figure may run out of the picture
            // below.
            return Enumerable.Range(0, bitmap.Height).Any(y => IsSolid(0, y) || IsSolid(bitmap.Width - 1, y))
                || Enumerable.Range(0, bitmap.Width).Any(x => IsSolid(x, 0));

            bool IsSolid(int x, int y) => bitmap.GetPixel(x, y).Alpha > 200;
        }
    }

    [Fact]
    public void No_dot_of_a_small_figure_lies_at_the_edge_of_its_frame()
    {
        // Takes the guises of the highest rarity named here and those whose id ends in 01, and
        // adds the guests, who are all posed with one weapon type.
        var everybody = Troupe
            .Guises.Where(guise => guise.Rarity == Rarity.Ss || guise.Id % 100 == 1)
            .Select(guise => (guise.Id, Look: Wardrobe.Of(guise), guise.Weapon))
            .Concat(Guestbook.Guests.Select(guest => (Id: guest.Dot, guest.Look, Weapon: BattleType.Ken)));
        var cut = everybody
            .AsParallel()
            .SelectMany(one =>
                Frames(one.Look, one.Weapon).Index().Where(frame => IsCut(frame.Item)).Select(frame => $"{one.Id}: {frame.Index}")
            )
            .Order()
            .ToList();
        Assert.True(cut.Count == 0, string.Join(", ", cut));

        // One i runs along all four edges at once: upper row, lower row, left column, right
        // column. A single filled dot makes the combined value other than 0.
        static bool IsCut(byte[] frame) =>
            Enumerable
                .Range(0, SIZE)
                .Any(i => (frame[i] | frame[(SIZE - 1) * SIZE + i] | frame[i * SIZE] | frame[i * SIZE + SIZE - 1]) != 0);
    }

    [Fact]
    public void Nobody_is_taken_for_somebody_else_at_the_size_of_dots()
    {
        for (int one = 0; one < everyday.Length; one++)
        {
            for (int other = one + 1; other < everyday.Length; other++)
            {
                // The standing frame is compared dot by dot. A dot counts when it is filled in one
                // figure and empty in the other, so two different colours in the same place do not
                // help.
                byte[] first = everyday[one][STANDING],
                    second = everyday[other][STANDING];
                // Outlines alone must differ, whatever the colours.
                int different = first.Zip(second).Count(dots => dots.First == 0 != (dots.Second == 0));
                Assert.True(different > 70, $"{Troupe.People[one].Name} and {Troupe.People[other].Name} differ in {different} dots only.");
            }
        }
    }

    [Fact]
    public void A_walk_has_a_left_and_a_right_step()
    {
        for (int i = 0; i < everyday.Length; i++)
        {
            // Towards us, to the left, away.
            foreach (int first in new[] { 0, 3, 6 })
            {
                // Each direction has three frames with the standing one in the middle. All three
                // must differ in pairs, or a step would repeat or vanish.
                byte[] one = Legs(everyday[i][first]),
                    standing = Legs(everyday[i][first + 1]),
                    other = Legs(everyday[i][first + 2]);
                Assert.True(
                    !one.SequenceEqual(standing) && !standing.SequenceEqual(other) && !one.SequenceEqual(other),
                    $"{Troupe.People[i].Name} walks stiffly in frame {first} and after."
                );
            }
        }

        // Drops the first 30 rows and keeps the lower 18, so that a movement of the head alone
        // does not pass for a step.
        static byte[] Legs(byte[] frame) => frame[(CHEEK_ROW * SIZE)..];
    }

    [Fact]
    public void Dots_stand_for_colours_of_their_palette()
    {
        foreach (var person in Troupe.People)
        {
            var figure = new DotFigure(Wardrobe.Of(person.Guises[0]));
            var frames = DotPoses.Of(person.Guises[0].Weapon).Select(figure.Draw).ToList();
            Assert.Equal(ActorConstant.STORY_SPRITE_LENGTH, frames.Count);
            Assert.All(frames, frame => Assert.True(frame.Count(dot => dot != 0) > 250));
            // Each colour in use must be fully opaque; 0 is left out because it marks an empty
            // dot.
            Assert.All(frames.SelectMany(frame => frame).Distinct().Where(dot => dot != 0), dot =>
                Assert.Equal(255, figure.Palette.Colors[dot].Alpha)
            );
        }
    }

    /// <summary>
    /// The circle looks the same however it is turned or mirrored, so any change between the cases
    /// can only come from the light and the shadow.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(90, false)]
    [InlineData(200, false)]
    [InlineData(30, true)]
    public void Light_falls_from_the_upper_left_on_turned_and_mirrored_sheets(float turn, bool isMirrored)
    {
        using var bitmap = new SKBitmap(120, 120);
        using var canvas = new SKCanvas(bitmap);
        var paper = new Paper(canvas);
        using (paper.At(60, 60, 1, turn, isMirrored))
            paper.Lay(Shape.Circle(0, 0, 40), Hue.Sea, lift: 8, edge: 3);
        // Both points lie 38 from the centre, just inside the rim of 40, one above and one below.
        Assert.True(bitmap.GetPixel(60, 22).Luminance() > bitmap.GetPixel(60, 98).Luminance() + 0.1f);
        // These points lie 46 from the centre, outside the circle, so what is seen there is its
        // shadow.
        Assert.True(bitmap.GetPixel(60, 106).Alpha > bitmap.GetPixel(60, 14).Alpha, "The shadow does not fall down.");
    }

    static byte[][] Frames(Guise guise) => Frames(Wardrobe.Of(guise), guise.Weapon);

    static byte[][] Frames(Look look, BattleType weapon)
    {
        var figure = new DotFigure(look);
        // One frame for each pose of the weapon, in the order of DotPoses, on which STANDING and
        // the walking test rely.
        return [.. DotPoses.Of(weapon).Select(figure.Draw)];
    }
}
