/*
 * Turns the directions for scenery, light, camera, effects and sound into script commands.
 * DirectScreen handles those that are no staged moment and passes the rest to ShowMoment, which
 * counts the ones it knows; false means that the step is none of theirs. Open and Close keep
 * isOpen in step with the curtain, and ReturnToBattle undoes what Close and "scene" changed in a
 * battle. Aim fits magnification and height to the figures on the stage, so the stage must be up
 * to date before it is called.
 */
using System.Numerics;
using Orvane.Content.Cast;
using Orvane.Content.Sounds;
using static Orvane.Content.Stories.ScriptText;

namespace Orvane.Content.Stories;

/// <summary>Scenery, light, camera, effects and sound.</summary>
partial class ScriptWriter
{
    const float CLOSE_UP = 1.45f,
        CURTAIN_SECONDS = 0.45f,
        FALL_SECONDS = ActorConstant.ENEMY_DEAD_WAIT + ActorConstant.ENEMY_DEAD_PLAY_TIME;

    /// <summary>Stories outside a battle have it in their subroutines.</summary>
    const string CONTROLS = "dotui.visible";

    /// <summary>The object that holds all combatants of a battle.</summary>
    const string COMBATANTS = "CharaRoot";

    /// <summary>
    /// Leads from a cue to the sheet that holds it. Names of cues must be unique, or ToDictionary
    /// throws.
    /// </summary>
    static readonly Dictionary<string, string> cueSheets = SoundStage.Cues.ToDictionary(cue => cue.Name, cue => cue.Sheet);

    /// <summary>The objects of effects that go on until they are switched off.</summary>
    readonly Dictionary<string, string> lasting = [];
    Vector2 camera;
    float zoom = 1;
    int enemiesInBattle;
    bool isCinema;
    bool hasPortrait;
    /// <summary>
    /// The combatants have been moved out of sight, so ReturnToBattle has to bring them back.
    /// </summary>
    bool hasTakenField;

    /// <summary>A story inside a battle has put a scenery of its own before the battlefield.</summary>
    bool hidesBattlefield;

    bool DirectScreen(string[] step)
    {
        switch (step)
        {
            case ["open"]:
                Open();
                return true;
            case ["close"] when !IsOpening:
                Close();
                return true;
            case ["wait", var seconds]:
                CloseWindows();
                script.Put($"wait {Number(NumberOf(seconds))}");
                return true;
            case ["music", var mood]:
                PlayMusic(mood);
                return true;
            case ["$", var sound]:
                // A short name gets the prefix of episodes: "impact" plays se_episode_impact.
                PlaySound(sound.StartsWith("se_") ? sound : "se_episode_" + sound);
                return true;
            case ["bars", "on" or "off"]:
                CloseWindows();
                isCinema = step[1] == "on";
                script.Put($"cinemaFrame.{(isCinema ? "in" : "out")} {Duration(0.8f)}");
                return true;
            case ["@"]:
                script.Put("itemWindow.off");
                return true;
            case ["^"]:
                hasPortrait = false;
                CloseWindows();
                script.Put("sub PortraitOut");
                return true;
            case ["fx", var name, "off"]:
                script.Put($"gameObject.destroy target={lasting.Named(name, "running effect")}");
                // Frees the name, so that the effect can be started again, and keeps ClearStage
                // from destroying its object a second time.
                lasting.Remove(name);
                return true;
            default:
                return ShowMoment(step);
        }
    }

    /// <summary>The directions that count as staged moments.</summary>
    bool ShowMoment(string[] step)
    {
        switch (step)
        {
            // Scenery changes only behind a closed curtain; while it is open, the step falls
            // through and is not recognised.
            case ["scene", var place] when !isOpen:
                ClearStage();
                // Needed once in a battle: hidesBattlefield is set right after, so later scenes
                // skip it.
                if (IsInBattle && !hidesBattlefield)
                    script.Put("sub PlaceScenery");
                hidesBattlefield = IsInBattle;
                SetScene(place);
                break;
            case ["light", var tint]:
                Timed($"sprite.color target=BackGround, color={Vocabulary.Tints.Named(tint, "tint")}, {Duration(1)}");
                break;
            case ["look", var look]:
                script.Put(Vocabulary.Looks.Named(look, "look"));
                break;
            case ["camera"]:
                Aim(Vector2.Zero, 1);
                break;
            case ["camera", var point, .. var factor]:
                Aim(PointOf(point), factor is [var number] ? NumberOf(number) : CLOSE_UP);
                break;
            case ["fx", var name, .. var point]:
                PlayEffect(StoryEffects.Named.Named(name, "effect"), point is [var word] ? PointOf(word) : Vector2.Zero);
                break;
            case ["flash"]:
                script.Put("sub Flash");
                break;
            case ["~"]:
                CloseWindows();
                PlaySound(IsInBattle ? "se_worldmap_boss_emergence" : "se_episode_impact");
                script.Put("sub Quake");
                break;
            case ["@", var thing] when PropBundles.CanBeHeld(thing):
                script.Put($"itemWindow.on asset={script.Bundle(PropBundles.NameOf(thing))}, file={thing}");
                break;
            case ["@", var thing]:
                throw new ScreenplayException($"there is no prop \"{thing}\"");
            case ["^", var who, .. var mood] when mood.Length <= 1:
                hasPortrait = true;
                CloseWindows();
                script.Put($"sub PortraitIn {script.Portrait(InMood(who, Vocabulary.MoodOf(mood)))}");
                break;
            case ["title", var words]:
                CloseWindows();
                script.Put($"sub Title {Checked(words)}");
                break;
            case ["beaten"] when IsInBattle:
                FellEnemies();
                break;
            default:
                return false;
        }
        CountMoment();
        return true;
    }

    void Open()
    {
        if (!isOpen)
            script.Put(
                IsOpening ? $"wait {Number(CURTAIN_SECONDS)}\n{CONTROLS}"
                : IsInBattle ? "sub FadeIn"
                : "sub Open"
            );
        isOpen = true;
    }

    /// <summary>In a battle the combatants give way to the story's own figures: the party may hold the same characters.</summary>
    void Close()
    {
        CloseWindows();
        if (isOpen)
            script.Put("sub FadeOut");
        isOpen = false;
        // Comes after the fade, so that nobody sees the combatants go, and only once:
        // hasTakenField holds from then on.
        if (IsInBattle && !hasTakenField)
            script.Put($"transform.position target={COMBATANTS}, x={FAR}, y=0");
        hasTakenField = IsInBattle;
    }

    void FellEnemies()
    {
        string[] enemies = [.. Enumerable.Range(0, enemiesInBattle).Select(i => $"enemyRoot_{i}")];
        foreach (string enemy in enemies)
            script.Put($"enemy.playdead target={enemy}");
        // All fall together, so one wait covers them, and the objects are switched off only after
        // it.
        script.Put($"wait {Number(FALL_SECONDS)}");
        // Enemies in the shape of people have no fall of their own.
        foreach (string enemy in enemies)
            script.Put($"gameObject.off target={enemy}");
    }

    void ReturnToBattle()
    {
        script.Put($"{CONTROLS} isVisible=false");
        if (IsOpening)
        {
            CloseWindows();
            if (zoom != 1)
                Aim(Vector2.Zero, 1);
        }
        if (!hasTakenField)
            return;
        // The rest happens behind the curtain. Close doesn't move the combatants again, since
        // hasTakenField is set, and Open comes last, when they are back in their place.
        Close();
        ClearStage();
        if (hidesBattlefield)
            script.Put("background.clear");
        script.Put($"transform.position target={COMBATANTS}, x=0, y=0");
        Open();
    }

    void ClearStage()
    {
        foreach (string name in stage.Values.Select(it => it.Object).Concat(lasting.Values))
            script.Put($"gameObject.destroy target={name}");
        stage.Clear();
        lasting.Clear();
        // At a zoom of 1 Aim leaves the camera no slack, so there is nothing to take back.
        if (zoom != 1)
            Aim(Vector2.Zero, 1);
    }

    void SetScene(string place)
    {
        if (!Atlas.Places.Any(known => known.Area.ToString() == place))
            throw new ScreenplayException($"there is no place {place}");
        script.Put($"sub Scenery {script.Bundle($"prefab/background/storyloom/{place}")}, {place}");
    }

    /// <summary>The box closes also when the script doesn't wait: it would move with the world.</summary>
    void Aim(Vector2 point, float factor)
    {
        // Settled first, because the slack follows from it: at 1 there is none and the camera
        // stays in the middle, at 1.5 it may go 3.6 × (1 − 1 / 1.5) = 1.2 to either side.
        factor = MagnificationThatCutsNobody(point.X, factor);
        // What is shown stays within the wide view.
        var slack = new Vector2(EDGE, SystemDefine.STANDARD_ORTHO_SIZE) * (1 - 1 / factor);
        (camera, zoom) = (Vector2.Clamp(point, -slack, slack), factor);
        // Needs the zoom and the X that were just stored. The camera goes no lower than the slack
        // allows, even if the box then still hides somebody.
        camera.Y = MathF.Max(HeightThatCutsNobody(), -slack.Y);
        string course = $"{Duration(0.8f)}, ease=InOutSine";
        CloseWindows();
        script.Put($"camera.move {At(camera)}, {course}");
        Timed(
            factor == 1 ? $"camera.zoom.off {course}" : $"camera.zoom size={Number(SystemDefine.STANDARD_ORTHO_SIZE / factor)}, {course}"
        );
    }

    /// <summary>The nearest one to that which is asked for with which the sides of the picture cut through nobody.</summary>
    float MagnificationThatCutsNobody(float x, float asked)
    {
        const float STEP = 0.05f,
            FARTHEST = 0.35f,
            HALF_WIDTH = 0.6f;
        // Tells whether a figure stands within HALF_WIDTH of either side of the picture, with the
        // camera held within the same slack as in Aim. At 1.5 around the middle the sides lie at
        // 2.4: a figure at 2 is cut, one at 1.7 is not. The factor must be at least 1, or the
        // bounds of Math.Clamp would change places and it would throw.
        bool Cuts(float factor)
        {
            float half = EDGE / factor,
                middle = Math.Clamp(x, half - EDGE, EDGE - half);
            return stage.Values.Any(it => it.Kind == PerformerKind.Figure && MathF.Abs(MathF.Abs(it.Place.X - middle) - half) < HALF_WIDTH);
        }
        if (asked == 1)
            return 1;
        // Tries both ways in growing steps, the larger first: for 1.45 that is 1.45, 1.5, 1.4,
        // 1.55, 1.35 and so on. If all of them cut somebody, the one asked for is kept.
        for (float far = 0; far < FARTHEST; far += STEP)
        {
            if (!Cuts(asked + far))
                return asked + far;
            if (asked - far > 1 && !Cuts(asked - far))
                return asked - far;
        }
        return asked;
    }

    /// <summary>The camera comes down until the box hides no more than the feet of anybody in the picture.</summary>
    float HeightThatCutsNobody()
    {
        const float FEET = 0.15f,
            HALF_WIDTH = 0.5f;
        // The top of the box, measured from the middle of the view in units of the world. The box
        // keeps its size on the screen, so it covers less of the world the larger the zoom.
        float toBox = BOX_TOP / Sprite.DefaultPixelsPerUnit / zoom;
        float y = camera.Y;
        // The highest come first, because lowering the view can bring lower figures into the
        // picture; those are then tested against the new y, and one pass is enough. For a figure
        // 1.92 high, the box may reach 0.15 × 1.92 = 0.288 above its feet.
        foreach (var it in stage.Values.Where(it => it.Kind == PerformerKind.Figure).OrderByDescending(it => it.Top.Y))
            if (MathF.Abs(it.Place.X - camera.X) < EDGE / zoom + HALF_WIDTH && it.Top.Y > y - SystemDefine.STANDARD_ORTHO_SIZE / zoom)
                y = MathF.Min(y, it.Place.Y + FEET * it.Height - toBox);
        return y;
    }

    /// <returns>The name of its object.</returns>
    string PlayEffect(StoryEffect effect, Vector2 place)
    {
        string name = script.NewName("effect");
        // Only lasting effects are kept, under their own name, for "off" and ClearStage to find;
        // so one of each can run at a time.
        if (effect.IsLasting && !lasting.TryAdd(effect.Name, name))
            throw new ScreenplayException($"{effect.Name} is running already");
        script.Put($"effect.play name={name}, asset={script.Bundle(effect.Bundle)}, file={effect.Name}, {At(place)}");
        return name;
    }

    void PlayMusic(string mood)
    {
        if (mood == "off")
        {
            script.Put("bgm.stop");
            return;
        }
        string cue = Vocabulary.Music.Named(mood, "music");
        // The sheet is loaded at the head of the script, however late the music starts.
        script.CueSheet(cueSheets[cue]);
        script.Put($"bgm.play file={cue}");
    }

    void PlaySound(string cue)
    {
        string sheet = cueSheets.GetValueOrDefault(cue) ?? throw new ScreenplayException($"there is no cue {cue}");
        // Stops the writing of the story, where otherwise the cue would be missing only when the
        // script is played.
        if (sheet is not ("se_menu_common" or "se_episode_common"))
            throw new ScreenplayException($"the cue {cue} lies in {sheet}, which is not loaded here");
        // In a battle the script has to load the sheet of episodes itself.
        if (IsInBattle && sheet == "se_episode_common")
            script.CueSheet(sheet);
        script.Put($"se.play file={cue}");
    }
}
