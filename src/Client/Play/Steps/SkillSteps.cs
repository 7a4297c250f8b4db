using System.Collections;
using Orvane.Effect.Skill;
using Orvane.Model.Master;

namespace Orvane.Play;

/// <summary>
/// Saves a contact sheet of skill effects, eight frames a row. Arguments: the file, the effect's number or its beginning, and
/// "white" for the white battlefield. One effect gets four rows: as ally and as enemy, on one and on five targets. Of several,
/// each gets one row, as its skill is used.
/// </summary>
sealed class SheetStep : WindowStep
{
    const int FRAMES = 8;

    /// <summary>The first and the last picture, in shares of the effect's length.</summary>
    const float FIRST = 0.14f,
        LAST = 0.86f;

    public override string Name => "sheet";
    public override int Needs => 2;
    public override int Takes => 3;
    public override float Limit => float.PositiveInfinity;

    protected override IEnumerator Draw(ScriptLine line, Driver driver)
    {
        var skills = SkillStep.Named(line.Text(1));
        (Skill Skill, bool IsEnemy, int Targets)[] rows = skills is [var only]
            ? [(only, false, 1), (only, false, 5), (only, true, 1), (only, true, 5)]
            : [.. skills.Select(static skill => (skill, SkillArena.IsOfEnemies(skill), TargetsOf(skill)))];
        using var arena = new SkillArena(line.Text(2) == "white" ? SkillArena.WHITE : SkillArena.DARK);
        yield return arena.Load(skills);
        var pictures = new List<byte[]>();
        foreach (var (skill, isEnemy, targets) in rows)
        {
            driver.Print($"{skill.skill_effect} {skill.name}");
            var use = arena.Play(skill, isEnemy, targets);
            yield return TakePictures(arena.Camera, pictures);
            yield return Wait.Until(() => use.Ends > 0);
        }
        Save(line.Text(0), Picture.Join(pictures, FRAMES), driver);
    }

    static int TargetsOf(Skill skill) =>
        (TargetArea)skill.attack_area switch
        {
            TargetArea.EnemyAll or TargetArea.AllyAll => 5,
            TargetArea.SideLine or TargetArea.VerticalLine => 2,
            _ => 1,
        };

    static IEnumerator TakePictures(Camera camera, List<byte[]> pictures)
    {
        // Without a graphics card, drawing the frames in between would take most of the time.
        camera.Layers = Layer.Nothing;
        yield return Wait.Until(static () => Scenes.Find<SkillPlayableDirector>() != null);
        var director = Scenes.Find<SkillPlayableDirector>()!.Director;
        for (int i = 0; i < FRAMES; i++)
        {
            double due = director.Duration * float.Lerp(FIRST, LAST, i / (FRAMES - 1f)) - Time.STEP;
            while (director.IsPlaying && director.Time < due)
                yield return null;
            camera.Layers = Layer.Default;
            yield return null;
            pictures.Add(Display.ToPng());
            camera.Layers = Layer.Nothing;
        }
    }
}

/// <summary>Plays the skill effects whose numbers begin so, one after the other, on five targets.</summary>
sealed class SkillStep : Step
{
    public override string Name => "skills";
    public override float Limit => float.PositiveInfinity;

    public static Skill[] Named(string prefix) =>
        SkillArena.Skills(prefix) is [_, ..] skills
            ? skills
            : throw new InvalidOperationException($"No skill effect's number begins with {prefix}.");

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        var skills = Named(line.Text(0));
        using var arena = new SkillArena();
        yield return arena.Load(skills);
        foreach (var skill in skills)
        {
            var use = arena.Play(skill, SkillArena.IsOfEnemies(skill), 5);
            yield return Wait.Until(() => use.Ends > 0);
        }
    }
}
