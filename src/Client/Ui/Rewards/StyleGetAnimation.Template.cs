using Orvane.Animation;

namespace Orvane.UI;

// The layout and the timelines.
public sealed partial class StyleGetAnimation
{
    public const string PATH = "Prefab/StyleGetAnimation";

    const float PART = 2.6f,
        COMES = 0.25f,
        NAMED = 0.9f,
        RATED = 1.3f,
        SEEN = 2,
        WALKS = 1.5f,
        CHEERS = 2.6f,
        END = 5.2f;

    [Template(PATH)]
    static GameObject Build()
    {
        var root = Stack.Free("StyleGet").Filling().GameObject.Add<StyleGetAnimation>();
        root.tapArea = GameObject.Ui("TapArea").Add<TouchArea>().Filling().GameObject.Add<StandardButton>().Silent();
        root.ground = Ground(Theme.Night);
        SoundWhileShown(root.ground.GameObject, "se_obtain_air");
        return root.With(root.ground, root.BuildIntroduction(), root.BuildAppearance(), root.tapArea).GameObject;
    }

    /// <summary>The draw's music is silent by now: without this, each figure would end in silence.</summary>
    static void SoundWhileShown(GameObject thing, string cue)
    {
        var director = thing.Add<TimelineDirector>();
        (director.PlaysOnStart, director.EndMode, director.Timeline) = (true, EndMode.Hold, new Timeline("Air"));
        director.Timeline.Add<AudioTrack>("Air", (0, 1, new AudioClip(cue, isLoop: true)));
    }

    GameObject BuildIntroduction()
    {
        memorySprite = Picture("Memory");
        memorySprite.Material = new Material("Orvane/MemoryPicture");
        characterSerifText = Label
            .Of(Theme.Title with { Size = TextSize.Huge, OutlineWidth = 4 }, "", TextAlignment.MiddleCenter)
            .Filling(40, 420, 40, 420)
            .Named("Serif");
        (characterSerifText.Wraps, characterSerifText.LineSpacing) = (true, 1.5f);

        ssIntroductionPart1Director = Part(
            "Part1",
            [Ground(Theme.Night), Rays(Theme.Gold, 0.25f)],
            new Clip("part1", PART).Turn("Rays", (0, 0), (PART, 40))
        );
        ssIntroductionPart2Director = Part(
            "Part2",
            [memorySprite],
            new Clip("part2", PART).Alpha("Memory", (0, 0), (0.5f, 1), (PART, 1)).Scale("Memory", (0, 1.25f), (PART, 1.05f, Ease.OutCubic))
        );
        ssIntroductionPart3Director = Part(
            "Part3",
            [Ground(Theme.CrimsonDark), Rays(Theme.Gold, 0.4f), characterSerifText, Ground(Color.White).Named("Flash")],
            new Clip("part3", PART)
                .Alpha("Ground", (0, 0), (0.3f, 1))
                .Alpha("Serif", (0, 0), (0.3f, 0), (0.8f, 1))
                .Scale("Serif", (0, 0.94f), (PART, 1.04f))
                .Turn("Rays", (0, 40), (PART, 80))
                .Alpha("Flash", (0, 0), (PART - 0.3f, 0), (PART, 1))
        );
        ssIntroductionDirector = Stack
            .Free("Introduction", ssIntroductionPart1Director, ssIntroductionPart2Director, ssIntroductionPart3Director)
            .Filling()
            .GameObject.Add<TimelineDirector>();
        return ssIntroductionDirector.GameObject;
    }

    /// <summary>One part of the introduction; inactive until the main timeline plays it.</summary>
    static TimelineDirector Part(string name, UiPart[] things, Clip moves)
    {
        var part = Stack.Free(name, things).Filling().GameObject.Add<TimelineDirector>();
        part.Timeline = new Timeline(name, PART);
        part.SetBinding(part.Timeline.Add<AnimationTrack>("Moves", (0, PART, new AnimationClip(moves))), part.GameObject);
        part.GameObject.SetActive(false);
        return part;
    }

    GameObject BuildAppearance()
    {
        styleImage = StyleImage.Build().Filling();
        var illustration = Stack.Free("Style", styleImage).Filling().GameObject.Add<CanvasGroup>();
        rarityBackground = StyleBackdrop.Build();
        rarityIcon = ThumbnailLook.Mark("Rarity", 120).At(Pin.TopLeft, 24, 24);
        styleName = StyleName.Build(450);
        styleName.Transform.LocalScale = new(1.5f);
        var plate = Stack.Free("Plate", styleName).Sized(680, 130).At(0.5f, 0, 0, 120);
        uiCharacterParent = Stack.Free("Figure").Sized(144, 144).At(1, 0, -40, 236);
        var news = Tags.Make("NEW", Theme.Crimson, 130, 54).At(1, 1, -30, -40).Named("New");
        news.GetInChildren<Text>(true)!.Size = TextSize.Heading;
        newTag = news.GameObject.Add<CanvasGroup>();
        tapHint = Label.OnPicture("タップで次へ").Wide(400).At(Pin.Bottom, 0, 56).Named("Hint");
        var all = Stack
            .Free(
                "Appearance",
                rarityBackground,
                Rays(Theme.Cream, 0.35f),
                illustration,
                plate,
                rarityIcon,
                uiCharacterParent,
                news,
                tapHint,
                Ground(Color.White).Named("Flash")
            )
            .Filling();

        styleAppearDirectors = all.GameObject.Add<TimelineDirector>();
        var timeline = styleAppearDirectors.Timeline = new Timeline("StyleAppear", END);
        void Move(TrackGroup? group, string name, Clip clip) =>
            styleAppearDirectors.SetBinding(
                (
                    group?.Add<AnimationTrack>(name, (0, END, new AnimationClip(clip)))
                    ?? timeline.Add<AnimationTrack>(name, (0, END, new AnimationClip(clip)))
                ),
                all.GameObject
            );

        Move(
            null,
            "Stage",
            new Clip("stage", END)
                .Turn("Rays", (0, 0), (END, 70))
                .Alpha("Flash", (0, 1), (0.7f, 0, Ease.OutQuad))
                .Alpha("Hint", (0, 0), (END - 0.4f, 0), (END, 1))
                .MoveX("Plate", (0, -760), (NAMED, -760), (NAMED + 0.35f, 0, Ease.OutBack))
                .Scale("Rarity", (0, 0), (RATED, 0), (RATED + 0.01f, 2.6f), (RATED + 0.22f, 1, Ease.InQuad))
        );
        var first = timeline.Group("GetFirst");
        Move(
            first,
            "Entry",
            new Clip("entry", END)
                .Scale("Style", (0, 1.5f), (COMES, 1.5f), (1.1f, 1, Ease.OutCubic))
                .Alpha("Style", (0, 0), (COMES, 0), (0.7f, 1))
        );
        styleAppearDirectors.SetBinding(first.Add<ActivationTrack>("New", (RATED, END - RATED, new ActivationClip())), news.GameObject);
        Move(
            timeline.Group("GetAlready"),
            "Again",
            new Clip("again", END)
                .MoveX("Style", (0, 300), (0.6f, 0, Ease.OutCubic))
                .Alpha("Style", (0, 0), (0.4f, 1))
                .Show("New", (0, false))
        );

        var figure = timeline.Group("DotChara");
        figure.Add<ActivationTrack>("CharacterActive", (WALKS, END - WALKS, new ActivationClip()));
        figure.Add<CharacterActionTrack>(
            "CharacterAction",
            (WALKS, CHEERS - WALKS - 0.02f, Acting(ActorAction.WalkLeft)),
            (CHEERS, END - CHEERS, Acting(ActorAction.Win))
        );
        figure.Add<AnimationTrack>(
            "CharacterMove",
            (WALKS, CHEERS - WALKS, new AnimationClip(new Clip("walk", CHEERS - WALKS).MoveX("", (0, 220), (CHEERS - WALKS, 0))))
        );

        var star = Fanfares(
            timeline.Group("GetFirstStyle"),
            "Style",
            ["se_obtain_rare"],
            ["se_obtain_rare", "se_stylelevelup"],
            ["se_obtain_rare", "se_enhancement_bonus"]
        );
        Fanfares(
            timeline.Group("GetAlreadyStyle"),
            "StyleAlready",
            ["se_purchase"],
            ["se_obtain_rare"],
            ["se_obtain_rare", "se_stylelevelup"]
        );
        // Who taps quickly through her introduction still gets to see her and her name.
        var tap = star.Add<ActivationTrack>("Tap", (SEEN, END - SEEN, new ActivationClip()));
        tap.AfterPlay = AfterPlay.On;
        styleAppearDirectors.SetBinding(tap, tapArea.GameObject);
        return all.GameObject;
    }

    static CharacterActionClip Acting(ActorAction action) => new() { info = { ActorAction = action } };

    /// <summary>One group of sound tracks for each rarity.</summary>
    /// <returns>The group of the highest.</returns>
    static TrackGroup Fanfares(TrackGroup group, string name, string[] a, string[] s, string[] ss)
    {
        var sounds = group;
        foreach (var (rarity, cues) in new[] { ("A", a), ("S", s), ("SS", ss) })
        {
            sounds = group.Group(name + rarity);
            for (int i = 0; i < cues.Length; i++)
                sounds.Add<AudioTrack>(cues[i], (i == 0 ? COMES : RATED, 1, new AudioClip(cues[i])));
        }
        return sounds;
    }

    static Image Ground(Color color)
    {
        var ground = GameObject.Ui("Ground").Add<Image>().Filling(-40, -200, -40, -200);
        (ground.Color, ground.IsTarget) = (color, false);
        return ground;
    }

    static Image Rays(Color color, float strength)
    {
        var rays = Skin.Rays.Make().Sized(1900, 1900);
        (rays.Color, rays.IsTarget) = (color.WithAlpha(strength), false);
        return rays;
    }

    static Image Picture(string name)
    {
        var picture = GameObject.Ui(name).Add<Image>().Covering();
        picture.IsTarget = false;
        return picture;
    }
}
