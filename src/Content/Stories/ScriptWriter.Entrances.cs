using System.Numerics;
using Orvane.Content.Cast;
using Orvane.Content.Pictures.StageProps;
using static Orvane.Content.Stories.ScriptText;

namespace Orvane.Content.Stories;

/// <summary>How figures, enemies and props come and go.</summary>
partial class ScriptWriter
{
    /// <summary>Figures are shown a third larger than in battle; a dot figure's object is this high before it is scaled.</summary>
    const float FIGURE_SCALE = 4,
        FIGURE_HEIGHT = 0.48f;

    /// <summary>Half the width of the screen, a height above the tallest screen, and a distance at which nothing is seen.</summary>
    const float EDGE = 3.6f,
        ABOVE = 9,
        FAR = 24;

    /// <summary>Goes before the name of an enemy that a character has too.</summary>
    const char ENEMY = '敵';

    int props;

    /// <param name="options">A manner of coming, "flip", and a size such as "x1.5".</param>
    void Enter(string name, Vector2 place, string[] options)
    {
        if (stage.ContainsKey(name))
            throw new ScreenplayException($"{name} is on stage already");
        float size = Array.Find(options, option => option[0] == 'x') is { } factor ? NumberOf(factor[1..]) : 1;
        var it = stage[name] = Create(name, place, size);
        bool isFigure = it.Kind == PerformerKind.Figure;
        if (options.Contains("flip"))
            script.Put($"transform.flip target={it.Object}");
        if (!isFigure)
            CountMoment();

        string manner = options.FirstOrDefault(option => option[0] != 'x' && option != "flip")
            ?? (
                !isOpen ? "set"
                : isFigure ? "walk"
                : "pop"
            );
        var start = manner switch
        {
            "walk" or "run" or "slide" => Wing(it),
            "drop" => place with { Y = ABOVE },
            "set" or "pop" or "fade" => place,
            _ => throw new ScreenplayException($"\"{manner}\" is no way to come in"),
        };
        if (manner == "fade")
            script.Put($"sprite.color target={it.Object}, color=ffffff00, wait=true");
        it = stage[name] = it with { Place = start };
        script.Put($"transform.position target={it.Object}, {At(it.Position)}");
        if (isFigure)
            Turn(name, Inwards(place));

        if (manner is "walk" or "run")
            Walk(name, place, manner == "run");
        else if (manner == "slide")
            Glide(name, place, 1.2f, Ease.OutCubic);
        else if (manner == "drop")
            Glide(name, place, 0.9f, Ease.OutBounce);
        else if (manner == "fade")
            Timed($"sprite.color target={it.Object}, color=ffffffff, {Duration(0.8f)}");
        else if (manner == "pop")
            Move(name, $"tween.scale target={it.Object}, x=0.01, y=0.01, z=1, from=true, {Duration(0.45f)}, ease=OutBack");
    }

    /// <summary>Creates it out of sight. Its depth comes from the height at which it is created, and stays when it is moved.</summary>
    Performer Create(string name, Vector2 place, float size)
    {
        string kind = name.Split('#')[0];
        Performer it;
        if (cast.TryGetValue(kind, out var row))
        {
            it = new(PerformerKind.Figure, script.NewName("figure"), FIGURE_HEIGHT * FIGURE_SCALE * size, FIGURE_SCALE * size);
            script.Put($"actor.create name={it.Object}, masterId={script.Dot(row.id)}, {At(new(FAR, place.Y + it.Height / 2))}");
            it = it with { HasShadow = !Vocabulary.Shadowless.Contains(kind) };
            ShowShadow(it);
        }
        else if (Array.Find(Bestiary.Beasts, beast => beast.Name == kind.TrimStart(ENEMY) && beast.DotId == 0) is { } beast)
        {
            it = new(PerformerKind.Enemy, script.NewName("enemy"), beast.Height / Sprite.DefaultPixelsPerUnit * size, size);
            script.Bundle(string.Format(AssetConstant.ENEMY_ASSET_BUNDLE, beast.Id));
            if (beast.IsAnimated)
                script.Bundle(ActorConstant.ENEMY_SAPJ_EXTERNAL_DIR + beast.Id);
            script.Put($"enemy.create name={it.Object}, Id={beast.Id}, {At(new(FAR, place.Y))}");
        }
        else
        {
            var prop = PropRoom.All.GetValueOrDefault(kind) ?? throw new ScreenplayException($"{kind} is no figure, enemy or prop");
            it = new(PerformerKind.Prop, script.NewName(kind), prop.Height * size, size);
            // Among props of one layer, those that come later are in front.
            float depth = (prop.IsInFront ? -FAR : FAR) - 0.1f * props++ + prop.Height / 2;
            script.Put(
                $"sprite.create name={it.Object}, asset={script.Bundle(PropBundles.NameOf(kind))}, file={kind}, {At(new(FAR, depth))}"
            );
        }
        script.Put($"transform.scale target={it.Object}, scale={Number(it.Scale)}");
        return it with { Place = place };
    }

    /// <summary>Just outside the screen, on its nearer side.</summary>
    static Vector2 Wing(Performer it) =>
        it.Place with
        {
            X = (it.Place.X > 0 ? 1 : -1) * (EDGE + (it.Kind == PerformerKind.Figure ? 0.9f : it.Height)),
        };

    static StopDirection Inwards(Vector2 place) =>
        place.X switch
        {
            < -0.5f => StopDirection.Right,
            > 0.5f => StopDirection.Left,
            _ => StopDirection.Down,
        };

    void Leave(string name, string? manner)
    {
        var it = Settled(name);
        bool isFigure = it.Kind == PerformerKind.Figure;
        CountMoment();
        switch (
            manner
            ?? (
                !isOpen ? "set"
                : isFigure ? "walk"
                : "fade"
            )
        )
        {
            case "set":
                isAlongside = false;
                break;
            case "walk" or "run":
                Walk(name, Wing(it), manner == "run");
                break;
            case "slide":
                Glide(name, Wing(it), 1.2f, Ease.InCubic);
                break;
            case "up":
                Glide(name, it.Place with { Y = ABOVE }, 1.2f, Ease.InCubic);
                break;
            case "fade":
                Timed($"sprite.color target={it.Object}, color=ffffff00, {Duration(0.6f)}");
                break;
            case "fall" when it.Kind == PerformerKind.Enemy:
                CloseWindows();
                script.Put($"enemy.playdead target={it.Object}\nwait {Number(FALL_SECONDS)}");
                break;
            default:
                throw new ScreenplayException($"\"{manner}\" is no way for {name} to go");
        }
        // What leaves alongside the next words stays behind, out of sight.
        if (!isAlongside)
            script.Put($"gameObject.destroy target={it.Object}");
        stage.Remove(name);
    }
}
