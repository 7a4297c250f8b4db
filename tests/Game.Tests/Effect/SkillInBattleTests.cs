/*
 * Checks in a real battle that a close-up hides the other actors and takes over from the main
 * camera, and gives both back when its clip ends. The effect and its sounds are loaded first and
 * the shown actors are counted; then the first character attacks the first enemy, and the counts
 * are compared once the camera is off and again after the end.
 */
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Model.Master;

namespace Orvane.Tests.Effect;

public sealed class SkillInBattleTests
{
    /// <summary>The first does it with tracks, the second with playable clips.</summary>
    [Theory]
    [InlineData("太陽の楽屋", 0)]
    [InlineData("千代紙吹雪", 1)]
    public void A_close_up_hides_the_others_and_takes_the_camera_until_its_clip_ends(string name, int enemiesShown)
    {
        using var game = new PlayedGame("rich");
        game.Drive(
            """
            battle 100101031
            phase COMMAND
            """
        );
        var (field, camera) = (BattleCharaManager.I, BattleCameraController.I.MainCamera!);
        var skill = SkillContainer.Array.Single(skill => skill.name == name);
        int effect = skill.skill_effect;
        var loading = camera.RunTied(
            BattleEffectInfo.I.PrepareSkillEffectLoad(BattleConstant.SKILL_EFFECT_PREFAB_EXTERNAL_PATH, [effect.ToString()])
        );
        bool hasSounds = false;
        using var sounds = MediaManager.I.LoadCueSheets(["SE" + skill.skill_se_cue_sheet_name], () => hasSounds = true);
        game.Until(() => !loading.IsRunning && hasSounds);
        var everybody = Shown();

        bool hasEnded = false;
        field.Characters[0].actor.PlayTargets = [field.Enemies[0].actor];
        field.Characters[0].PlayAattack(effect, null, () => hasEnded = true, false);
        game.Until(() => !camera.Enabled);
        // One character is left of the party; how many enemies stay in view depends on the skill.
        Assert.Equal((1, enemiesShown), Shown());
        game.Until(() => hasEnded);
        Assert.Equal((everybody, true), (Shown(), camera.Enabled));

        (int, int) Shown() => (field.Characters.Count(IsShown), field.Enemies.Count(IsShown));

        static bool IsShown(BattleActorAbstract one) => one.Need<SpriteRenderer>().Enabled;
    }
}
