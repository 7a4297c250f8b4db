/*
 * Measures how much of a close-up would show something other than the stage. The test puts an ally
 * and an enemy at the corners of the area their formations cover, plays an inspiration and three
 * skills there, and Collect records the camera's view in each frame. Afterwards Blank compares all
 * views with the wings of each stage, which Wings draws into a small bitmap. Views don't depend on
 * the stage, so the battle is played only once.
 */
using System.Numerics;
using Orvane.Battle;
using Orvane.Content.Cast;
using Orvane.Content.Pictures;
using Orvane.Content.Pictures.Places;
using Orvane.Manager;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Tests;

public sealed class CloseUpTests
{
    /// <summary>What a camera sees, in units around the middle of the stage.</summary>
    readonly record struct View(Vector2 Middle, Vector2 Reach);

    /// <summary>The first skill moves the battle's camera; the others have one of their own, in a track and in a clip.</summary>
    static readonly string[] skills = ["千両の見得", "太陽の楽屋", "千代紙吹雪"];

    [Fact]
    public void Wherever_somebody_stands_a_close_up_is_filled_by_the_stage()
    {
        using var game = new PlayedGame("rich");
        game.Enter();
        game.Quickly("phase COMMAND\nwait 2");
        // The move takes 0.1 seconds and the wait 0.2, so the camera rests at its default before
        // the first view is taken.
        BattleCameraController.I.MoveTo(Vector3.Zero, CameraUtil.GetDefaultOrthographicSize(), 0.1f);
        game.Quickly("wait 0.2");
        var (ally, enemy) = (BattleCharaManager.I.Characters[0], BattleCharaManager.I.Enemies[0]);
        var own = FormationContainer.Array.SelectMany(row => row.positions).Select(cell => Formation.GetPlayerPosition(cell.x, cell.y));
        var others = EnemyFormationContainer.Array.SelectMany(row => row.positions).Select(p => Formation.GetEnemyPosition(p.x, p.y));
        // Loaded before anything is played, as the loop needs the effects at hand. Single also
        // fails when a name is missing or occurs twice.
        int[] effects = [.. skills.Select(name => Load(game, SkillContainer.Array.Single(skill => skill.name == name)))];

        // Views are compared by value, so a camera at rest adds one entry and not one for each
        // frame.
        HashSet<View> views = [];
        foreach (
            var (actor, target, places) in new (BattleActorAbstract, BattleActorAbstract, IEnumerable<Vector3>)[]
            {
                (ally, enemy, own),
                (enemy, ally, others),
            }
        )
        foreach (var corner in Corners([.. places]))
        {
            actor.Root.LocalPosition = corner;
            var inspiration = actor.RunTied(actor.PlayInspiration());
            Collect(game, views, () => !inspiration.IsRunning);
            foreach (int effect in effects)
            {
                bool hasEnded = false;
                actor.actor.PlayTargets = [target.actor];
                actor.PlayAattack(effect, null, () => hasEnded = true, false);
                Collect(game, views, () => hasEnded);
            }
        }

        var stages = Atlas.Stages.ToList();
        Assert.Equal(16, stages.Count);
        // Only the worst view of a stage is reported, and only if more than 15 % of it is blank.
        // The stage's name and the view in the message tell where to look.
        var faults =
            from stage in stages
            let wings = Wings(Gazetteer.BackdropOf(stage))
            let worst = views.MaxBy(view => Blank(view, wings))
            where Blank(worst, wings) > 0.15
            select $"{stage.Name}: {Blank(worst, wings):P0} of {worst} is blank";
        Assert.Empty(faults);
    }

    static int Load(PlayedGame game, Skill skill)
    {
        var loading = BattleCameraController.I.RunTied(
            BattleEffectInfo.I.PrepareSkillEffectLoad(BattleConstant.SKILL_EFFECT_PREFAB_EXTERNAL_PATH, [skill.skill_effect.ToString()])
        );
        bool hasSounds = false;
        MediaManager.I.LoadCueSheets(["SE" + skill.skill_se_cue_sheet_name], () => hasSounds = true);
        // Effect and sounds load independently, so both have to be finished before the skill is
        // played.
        game.Until(() => !loading.IsRunning && hasSounds);
        return skill.skill_effect;
    }

    /// <summary>A close-up that shows the stage from each corner shows it from everywhere between them.</summary>
    static IEnumerable<Vector3> Corners(List<Vector3> places) =>
        from x in new[] { places.Min(place => place.X), places.Max(place => place.X) }
        from y in new[] { places.Min(place => place.Y), places.Max(place => place.Y) }
        select new Vector3(x, y, 0);

    /// <summary>What is seen in each frame, while the camera moves too.</summary>
    static void Collect(PlayedGame game, HashSet<View> views, Func<bool> hasEnded) =>
        game.Until(() =>
        {
            var main = BattleCameraController.I.MainCamera;
            // A skill with a camera of its own switches the main one off; then the other camera on
            // the default layer is what the player sees.
            var camera = main.Enabled ? main : Scenes.FindAll<Camera>().First(camera => camera.Layers == Layer.Default && camera != main);
            // The orthographic size is half the height, so Reach goes from the middle to the edge:
            // a size of 5 at an aspect of 0.5 gives (2.5, 5).
            views.Add(new(camera.Transform.Position.AsVector2(), new Vector2(camera.Aspect, 1) * camera.OrthographicSize));
            return hasEnded();
        });

    /// <summary>What the wings hide of a stage, a pixel for each tenth of a unit.</summary>
    static SKBitmap Wings(Backdrop backdrop)
    {
        var bitmap = new SKBitmap(Scenery.Width / 10, Scenery.Height / 10);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(0.1f);
        // Only the last layer is drawn, so whatever is opaque in the bitmap belongs to the wings.
        backdrop.Layers.Last().Draw(canvas);
        return bitmap;
    }

    /// <summary>The share of a view that lies behind the wings or beyond the picture.</summary>
    static double Blank(View view, SKBitmap wings)
    {
        const int SAMPLES = 40;
        int blank = 0;
        for (int i = 0; i < SAMPLES * SAMPLES; i++)
        {
            // Spreads 40 by 40 samples evenly, edges included: index 0 becomes -1 and index 39
            // becomes 78 / 39 - 1 = 1, times the reach.
            var place = view.Middle + view.Reach * (new Vector2(i % SAMPLES, i / SAMPLES) * 2 / (SAMPLES - 1) - Vector2.One);
            // Ten pixels to a unit, counted from the bitmap's centre, with Y turned over because
            // rows run downwards. The place (1.25, -0.5) lies 12 pixels right of the centre and 5
            // below it. Floor keeps negative values from being rounded towards the centre.
            int x = wings.Width / 2 + (int)MathF.Floor(place.X * 10),
                y = wings.Height / 2 - (int)MathF.Floor(place.Y * 10);
            // The bounds are tested first, since GetPixel needs a place inside the bitmap.
            // Translucent parts of the wings, up to an alpha of 250, count as stage.
            if (x < 0 || y < 0 || x >= wings.Width || y >= wings.Height || wings.GetPixel(x, y).Alpha > 250)
                blank++;
        }
        return (double)blank / (SAMPLES * SAMPLES);
    }
}
