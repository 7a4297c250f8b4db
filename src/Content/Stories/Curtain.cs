/*
 * Packs a curtain of two mirrored halves, with the animation that draws them apart, into a
 * background bundle. Pack presses the painted cloth and stores it as texture and sprite, then
 * writes the object tree from Build as a template. Both methods share one sprite object, by which
 * the template finds the stored image.
 */
using Orvane.Content.Making;
using Orvane.Content.Pictures;
using Orvane.Content.Pictures.Places;

namespace Orvane.Content.Stories;

/// <summary>The title's curtain as a background that scripts lay over a scenery. "background.play" opens it.</summary>
static class Curtain
{
    const string NAME = "curtain";
    const int WIDTH = 420;
    const int HEIGHT = 1560;
    const float SECONDS = 1.6f;

    /// <summary>In units: the middle of a half when it is closed and when it has left the widest view, and its depth.</summary>
    const float CLOSED = 2.1f;
    const float OPEN = 9;
    const float DEPTH = 10;

    public static void Pack(Production production)
    {
        var sheet = Sheet.Single(NAME, NAME, WIDTH, HEIGHT, canvas => TitleStage.Curtain(new Paper(canvas)));
        byte[] file = SheetPress.Press(sheet, production.Workshop);
        production
            .Bundles[$"prefab/background/storyloom/{NAME}"]
            .Add(writer =>
            {
                var area = new Rect(0, 0, WIDTH, HEIGHT);
                var cloth = new Sprite("cloth", Engine.Texture.Clear, area);
                int stored = writer.AddSprite(cloth.Name, writer.AddTexture("cloth_sheet", file, isShared: true), area);
                // The key must be the very sprite that Build puts into the renderers, as it ties
                // them to the stored one.
                writer.AddTemplate(NAME, Build(cloth), new Dictionary<object, int> { [cloth] = stored });
            });
    }

    static GameObject Build(Sprite cloth)
    {
        var root = new GameObject(NAME);
        var opening = new Clip("open", SECONDS);
        foreach (var (name, side) in new[] { ("Left", -1), ("Right", 1) })
        {
            var half = new GameObject(name).SetParent(root, false).Add<SpriteRenderer>();
            (half.Sprite, half.FlipX) = (cloth, side > 0);
            half.Transform.LocalPosition = new(side * CLOSED, 0, DEPTH);
            // The track finds its half by the child's name and starts from the closed position set
            // above, so the curtain doesn't jump.
            opening.MoveX(name, (0, side * CLOSED), (SECONDS, side * OPEN, Ease.InSine));
        }
        var director = root.Add<TimelineDirector>();
        director.Timeline = new Timeline(NAME);
        // Bound to the root, because the clip names the halves as its children.
        director.SetBinding(director.Timeline.Add<AnimationTrack>("Opening", (0, SECONDS, new AnimationClip(opening))), root);
        return root;
    }
}
