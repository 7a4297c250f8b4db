/*
 * Turns the directions for performers into script commands and keeps the stage in step with them:
 * its entries tell where performers will be and how they will look once the commands so far have
 * run. DirectPerformer matches a step and returns false for one that isn't its own. Actions begin
 * with Settled, which ends a movement still under way, and timed movements go through Move, which
 * notes whether they may still be running. Later steps aim and turn by the stage, so a new place
 * or direction has to be stored there along with its command.
 */
using System.Numerics;
using Orvane.Content.Cast;
using Orvane.Model.Master;
using static Orvane.Content.Stories.ScriptText;

namespace Orvane.Content.Stories;

/// <summary>What performers do on the stage.</summary>
partial class ScriptWriter
{
    /// <summary>Units a second.</summary>
    const float WALKING = 3.2f,
        RUNNING = 7;

    bool DirectPerformer(string[] step)
    {
        switch (step)
        {
            case ["+", var name, var place, .. var options]:
                Enter(name, PlaceOf(place), options);
                break;
            case ["-", var name, .. var manner] when manner.Length <= 1:
                Leave(name, manner.FirstOrDefault());
                break;
            case ["!", var name]:
                ShowMark(name, "!");
                Feel(name, Mood.Startled);
                // Settled runs while this text is put together, so the commands that end a
                // movement stand in the script before the hop.
                script.Put($"sub Hop {Settled(name).Object}");
                break;
            case ["!", var name, var mark]:
                ShowMark(name, mark);
                if (Vocabulary.MoodsOfMarks.TryGetValue(mark, out var moved))
                    Feel(name, moved);
                break;
            case [">", var name, "face", var where]:
                Face(name, where);
                break;
            case [">", var name, "mood", var mood]:
                // Feel passes over whoever is no figure; this lookup makes it an error to ask for
                // a mood there.
                _ = Figure(name);
                Feel(name, Vocabulary.Moods.Named(mood, "mood"));
                break;
            // Stands after "face" and "mood", which it would match too: those neither settle the
            // performer nor count as a moment.
            case [">", var name, .. var action]:
                Act(name, action);
                CountMoment();
                break;
            default:
                return false;
        }
        return true;
    }

    void Act(string name, string[] action)
    {
        var it = Settled(name);
        switch (action)
        {
            case ["walk" or "run", var place]:
                Walk(name, PlaceOf(place), action[0] == "run");
                break;
            case ["jump", var place]:
                Jump(name, PlaceOf(place));
                break;
            case ["fly", var place, .. var seconds]:
                Glide(name, PlaceOf(place), seconds is [var time] ? NumberOf(time) : 1, Ease.InOutSine);
                break;
            case ["pose", var pose]:
                script.Put(
                    $"actor.changesprite target={Figure(name).Object}, index={Vocabulary.Poses.Named(pose, "pose")}, flip={it.LooksRight}"
                );
                stage[name] = it with
                {
                    Facing = null,
                    IsPosed = true,
                    IsSitting = pose == "sit",
                    IsCheering = pose == "cheer",
                    Frame = null,
                };
                // Has to follow the change of the stage, from which it reads the pose. Of the
                // poses, sitting is the one that gets a face here.
                ShowMood(name);
                break;
            case ["tint", var tint]:
                Timed($"sprite.color target={it.Object}, color={Vocabulary.Tints.Named(tint, "tint")}, {Duration(0.7f)}");
                break;
            case ["tilt", var degrees]:
                Move(name, $"tween.rotate target={it.Object}, z={Number(NumberOf(degrees))}, {Duration(0.5f)}, ease=OutBack");
                break;
            case ["size", var size]:
                // Measured from the scale kept on the stage, which this doesn't change, so sizes
                // don't add up: at scale 4, size 1.5 gives 6 and a later size 1 brings back 4.
                string scale = Number(it.Scale * NumberOf(size));
                Move(name, $"tween.scale target={it.Object}, x={scale}, y={scale}, z=1, {Duration(0.8f)}, ease=InOutSine");
                break;
            case ["float"]:
                script.Put(
                    $"tween.move target={it.Object}, {At(it.Position + new Vector2(0, 0.2f))}, duration=1.3, loopCount=-1, loopType=Yoyo, ease=InOutSine"
                );
                // Marked by hand, since this doesn't go through Move: the next Settled then kills
                // the tween, which would otherwise go on under the next action.
                stage[name] = it with { IsMoving = true };
                break;
            case ["skill", var skill, var target]:
                UseSkill(name, skill, Settled(target));
                break;
            case [var gesture]:
                Move(name, Vocabulary.Gestures.Named(gesture, "gesture")(it.Object, it.LooksRight ? -1 : 1));
                break;
            default:
                throw new ScreenplayException("this is no action");
        }
    }

    Performer Figure(string name) =>
        OnStage(name) is { Kind: PerformerKind.Figure } figure ? figure : throw new ScreenplayException($"{name} is no figure");

    /// <summary>Ends a movement that ran alongside the words: a fast reader may be here before it is over.</summary>
    Performer Settled(string name)
    {
        var it = OnStage(name);
        if (it.IsMoving)
            script.Put($"{(it.Kind == PerformerKind.Figure ? $"actor.movewait target={it.Object}\n" : "")}tween.kill target={it.Object}");
        // With the marks cleared, a second call puts no commands.
        return stage[name] = it with { IsMoving = false, IsWalking = false };
    }

    void Move(string name, string command)
    {
        Timed(command);
        // Reads the stage afresh, because Walk, Jump and Glide store the new place there before
        // they call this. A movement counts as unfinished alongside the words or while the curtain
        // is closed.
        stage[name] = stage[name] with { IsMoving = isAlongside || !isOpen };
    }

    /// <summary>Turns it for the next words, whoever says them.</summary>
    void Face(string name, string where)
    {
        var figure = Figure(name);
        // A direction's name goes before a performer's, and a performer's before a point.
        Turn(
            name,
            Vocabulary.Directions.TryGetValue(where, out var direction)
                ? direction
                : figure.Towards(stage.GetValueOrDefault(where)?.Place ?? PointOf(where))
        );
        // Starts from the stage again: the copy above is from before the turn and would undo it.
        stage[name] = stage[name] with { IsTurned = true };
    }

    void Turn(string name, StopDirection direction)
    {
        var figure = stage[name];
        // A walk or jump sets a direction of its own when it ends, so the turn waits for it.
        // IsMoving stays set, which leaves the killing of tweens to Settled.
        if (figure.IsMoving)
            script.Put($"actor.movewait target={figure.Object}");
        script.Put($"actor.direction target={figure.Object}, direction={direction}");
        stage[name] = figure.Looking(direction);
    }

    /// <summary>It arrives looking the way that it went last.</summary>
    void Walk(string name, Vector2 place, bool isRunning)
    {
        var from = Figure(name);
        // Any sideways part decides, however steep the way: from (0, 0) to (1, 5) it ends looking
        // right, where Towards alone would say up. Up and down remain for a way without a sideways
        // part, and a walk to the very place where it stands gives left.
        var direction = place.X != from.Place.X ? from.Towards(place with { Y = from.Place.Y }) : from.Towards(place);
        // IsWalking keeps ShowMood from changing its picture on the way, and IsTurned keeps it
        // from turning to a speaker.
        var to = stage[name] = from.Looking(direction) with { Place = place, IsTurned = isAlongside, IsWalking = isAlongside || !isOpen };
        Move(
            name,
            $"actor.move target={to.Object}, {At(to.Position)}, speed={Number(isRunning ? RUNNING : WALKING)}, dash={isRunning}, onEndDirection={direction}"
        );
    }

    void Jump(string name, Vector2 place)
    {
        var from = Figure(name);
        var direction = place.X > from.Place.X ? StopDirection.Right : StopDirection.Left;
        var to = stage[name] = from.Looking(direction) with { Place = place };
        // The top of the arc lies halfway and one unit above the higher end: from a middle at y=1
        // to one at y=2 it rises to 3.
        var top = new Vector2((from.Place.X + place.X) / 2, MathF.Max(from.Position.Y, to.Position.Y) + 1);
        PlaySound("se_jump");
        Move(
            name,
            $"actor.jump target={to.Object}, topX={Number(top.X)}, topY={Number(top.Y)}, targetX={Number(to.Position.X)}, targetY={Number(to.Position.Y)}, "
                + $"{Duration(0.6f)}, onEndDirection={direction}"
        );
        // Landing brings the shadow back.
        if (!to.HasShadow)
            ShowShadow(to);
    }

    /// <summary>In a straight line. A figure has no shadow on the way.</summary>
    void Glide(string name, Vector2 place, float seconds, Ease ease)
    {
        var it = stage[name] = stage[name] with { Place = place };
        bool isFigure = it.Kind == PerformerKind.Figure;
        if (isFigure)
            script.Put($"actor.shadowOff target={it.Object}");
        Move(name, $"tween.move target={it.Object}, {At(it.Position)}, {Duration(seconds)}, ease={ease}");
        // The shadow stays off when the glide runs alongside the words, or ends more than a unit
        // above FLOOR.
        if (isFigure && !isAlongside && place.Y <= FLOOR + 1)
            ShowShadow(it);
    }

    void ShowShadow(Performer figure) => script.Put($"actor.shadow{(figure.HasShadow ? "On" : "Off")} target={figure.Object}");

    void UseSkill(string name, string skillName, Performer target)
    {
        var skill = Array.Find(tables.Array<Skill>(), row => row.name == skillName)
            ?? throw new ScreenplayException($"there is no skill {skillName}");
        var attacker = Figure(name);
        // Levelling the height leaves only left or right, and left if both stand at the same X.
        var direction = attacker.Towards(target.Place with { Y = attacker.Place.Y });
        script.CueSheet($"SE{skill.skill_se_cue_sheet_name}");
        CloseWindows();
        script.Put(
            $"actor.skillAction attacker={attacker.Object}, defenders=[{target.Object}], skillEffect={script.Skill(skill.skill_effect)}, onEndDirection={direction}"
        );
        stage[name] = attacker.Looking(direction);
    }

    /// <summary>A sign of feeling above its head, which moves with it.</summary>
    void ShowMark(string name, string mark)
    {
        var it = OnStage(name);
        string sign = PlayEffect(StoryEffects.Marks.Named(mark, "mark"), it.Top);
        // It may still be on its way to where the writer has it.
        var above = (it.Top + new Vector2(0, 0.4f) - it.Position) / it.Scale;
        // The parent comes first, as the position counts from its origin and in its scale. A
        // figure 1.92 high at scale 4 has its top 0.96 above its origin, so the mark gets y =
        // (0.96 + 0.4) / 4 = 0.34.
        script.Put($"gameObject.parent child={sign}, parent={it.Object}\ntransform.position target={sign}, {At(above)}");
    }
}
