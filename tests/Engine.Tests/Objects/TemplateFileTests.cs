/*
 * Checks that object trees and timelines survive being written to a file and read back. Tree
 * builds an object with many kinds of values, Show a timeline and Picture the image for a texture.
 * The main test packs them with BundleWriter, loads them through Bundle and compares an
 * instantiated copy with what went in. The others feed TemplateReader damaged bytes and
 * TemplateWriter an object that it cannot write.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public class TemplateFileTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Its fields stand for the kinds of values a template must carry: text, null, collections, a
    /// tuple, an enum, a nullable and references, one of them to the card itself.
    /// </summary>
    class Card : Component
    {
        public string Title = "";
        public string? Note;
        public int[] Counts = [];
        public List<Price> Prices = [];
        public (int, string) Pair;
        public float? Limit;
        public Ease Ease;
        public Color Tint;
        public GameObject? Icon;
        public Card? Next;

        /// <summary>
        /// Set to 5 in Tree but expected as 0 in the copy, since it is not written.
        /// </summary>
        [RuntimeOnly]
        public int Seen;

        [Serialized]
        long secret;
        public long Secret
        {
            get => secret;
            set => secret = value;
        }
    }

    class Price
    {
        public int Amount;
        public string Unit = "";
    }

    static GameObject Tree(Sprite sprite, Timeline timeline)
    {
        var root = GameObject.Ui("card");
        var icon = new GameObject("icon").SetParent(root, false);
        // Inactive, so that the file has to keep this state; the test switches it on before
        // playing the timeline.
        icon.SetActive(false);
        icon.Layer = Layer.Dialog;
        icon.Transform.LocalPosition = new Vector3(1, 2, 3);
        var renderer = icon.Add<SpriteRenderer>();
        renderer.Sprite = sprite;
        renderer.SharedMaterial = new Material("Sprite") { Name = "MIX", Color = new Color(1, 0, 0.5f) };
        root.Rect.Hang(0, 1, 10, -20, 300, 40);
        var card = root.Add<Card>();
        (card.Title, card.Counts, card.Pair, card.Ease, card.Tint, card.Icon, card.Next, card.Secret, card.Seen, card.Limit) = (
            "夜の舞台",
            [1, -2, 3],
            (7, "七"),
            Ease.OutBack,
            Color.Hex(0x102030),
            icon,
            card,
            long.MinValue,
            5,
            2.5f
        );
        card.Prices.Add(new Price { Amount = 150, Unit = "ジュエル" });
        card.Enabled = false;
        var director = root.Add<TimelineDirector>();
        director.Timeline = timeline;
        // Track 0 is the group and track 1 the animation inside it, so the binding belongs to the
        // latter.
        director.SetBinding(timeline.Tracks[1], icon);
        return root;
    }

    static byte[] Picture()
    {
        using var picture = new SKBitmap(4, 4);
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    static Timeline Show()
    {
        var timeline = new Timeline("show");
        // The clip starts at 0.5 s and lasts 1 s, which gives the duration of 1.5 that the test
        // expects. It moves Y from 0 to 5.
        timeline
            .Group("group")
            .Add<AnimationTrack>(
                "moves",
                (0.5f, 1, new AnimationClip(new Clip("rise").MoveY("", (0, 0), (1, 5, Ease.OutBounce)).Call(1, "Done")))
            );
        return timeline;
    }

    [Fact]
    public void A_tree_comes_out_of_a_bundle_as_it_went_in()
    {
        var sprite = new Sprite("face", new Texture(4, 4, new byte[64]), new Rect(0, 0, 2, 2));
        var timeline = Show();
        var writer = new BundleWriter();
        int texture = writer.AddTexture("sheet", Picture(), isShared: true);
        // Maps objects to their numbers in the bundle, so that the template can refer to them.
        // They must be added before the template is written.
        var known = new Dictionary<object, int> { [sprite] = writer.AddSprite("face", texture, sprite.Rect) };
        known[timeline] = writer.AddData("show", timeline);
        writer.AddTemplate("card", Tree(sprite, timeline), known);
        var bundle = new Bundle("cards", writer.ToFile());

        var template = (GameObject)bundle.Load("card")[0];
        var copy = GameObject.Instantiate(template);
        var card = copy.Need<Card>();
        Assert.Equal(("夜の舞台", null, 0, long.MinValue, Ease.OutBack), (card.Title, card.Note, card.Seen, card.Secret, card.Ease));
        Assert.Equal([1, -2, 3], card.Counts);
        Assert.Equal(
            (150, "ジュエル", (7, "七"), 2.5f, Color.Hex(0x102030), false),
            (card.Prices[0].Amount, card.Prices[0].Unit, card.Pair, card.Limit, card.Tint, card.Enabled)
        );
        // References inside the tree lead to the copy's own objects and not to the template's.
        Assert.Same(card, card.Next);
        Assert.Same(copy.Find("icon"), card.Icon);
        Assert.Equal((new Vector2(300, 40), new Vector2(10, -20)), (copy.Rect.SizeDelta, copy.Rect.AnchoredPosition));
        Assert.Equal(
            (false, Layer.Dialog, new Vector3(1, 2, 3)),
            (card.Icon!.ActiveSelf, card.Icon.Layer, card.Icon.Transform.LocalPosition)
        );
        var renderer = card.Icon.Need<SpriteRenderer>();
        Assert.Equal(
            ("face", "MIX", new Color(1, 0, 0.5f)),
            (renderer.Sprite!.Name, renderer.SharedMaterial!.Name, renderer.SharedMaterial.Color)
        );

        var director = copy.Need<TimelineDirector>();
        // The timeline is shared and not copied: the director holds the same object that the
        // bundle hands out.
        Assert.Same(bundle.Load("show")[0], director.Timeline);
        var track = director.Timeline!.Tracks[1];
        Assert.Equal(("moves", "group", 1.5), (track.Name, track.Parent!.Name, director.Duration));
        Assert.Same(card.Icon, director.GetBinding(track));
        card.Icon.SetActive(true);
        director.Play();
        // 200 frames are over 3 s, well past the end at 1.5 s, so Y has reached its last value and
        // stays there.
        stage.Frames(200);
        Assert.Equal(5, card.Icon.Transform.LocalPosition.Y);
    }

    [Fact]
    public void Damaged_and_foreign_files_are_refused_by_name()
    {
        var bytes = TemplateWriter.Write(Show(), null, out _);
        // Cuts the file at each length from 0 to one byte short of the whole; the reader must
        // notice them all and name the file in its message.
        for (int length = 0; length < bytes.Length; length++)
            Assert.Contains("\"show\"", Assert.Throws<InvalidDataException>(() => TemplateReader.Read("show", bytes[..length])).Message);
        Assert.Throws<InvalidDataException>(() => TemplateReader.Read("text", "some other file"u8.ToArray()));
        Assert.IsType<Timeline>(TemplateReader.Read("show", bytes));
    }

    [Fact]
    public void What_cannot_be_written_is_named_with_its_place()
    {
        var sprite = new Sprite("face", new Texture(4, 4, new byte[64]));
        var root = new GameObject("root");
        root.Add<SpriteRenderer>().Sprite = sprite;
        // Without a table of known objects the sprite has no number to be written as, so the error
        // names both the component that holds it and the sprite.
        var error = Assert.Throws<InvalidOperationException>(() => TemplateWriter.Write(root, null, out _));
        Assert.Contains("root (SpriteRenderer)", error.Message);
        Assert.Contains("\"face\"", error.Message);
    }
}
