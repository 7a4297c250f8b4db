/*
 * Checks that the texts and the aura an ActorAttachment puts on an actor appear in their order and
 * are gone afterwards. Equipped gives the actor a UI root on the stage, and Shown reads the texts
 * below that root back as one line.
 */
using Orvane.Battle;
using Orvane.Model.Api;

namespace Orvane.Tests.Actor;

public sealed class AttachmentTests : ActorStage
{
    ActorAttachment Equipped()
    {
        var actor = Person();
        actor.UIRoot = GameObject.Ui("front");
        Stage.Show(actor.UIRoot);
        return actor.Need<ActorAttachment>();
    }

    /// <summary>
    /// Tags are cut out by the shortest match, so only the visible characters count. No text at all
    /// gives an empty string, which the tests take as the sign that everything has gone.
    /// </summary>
    string Shown(ActorAttachment marks) =>
        string.Join(
            ' ',
            marks
                .Need<ActorAbstract>()
                .UIRoot!.AllInChildren<Text>()
                .Select(static text => System.Text.RegularExpressions.Regex.Replace(text.Value, "<.*?>", ""))
        );

    [Fact]
    public void Results_rise_one_after_the_other()
    {
        var marks = Equipped();
        marks.CreateDamage(
            new SkillResult
            {
                Damage = 128,
                Critical = true,
                Kizetsu = true,
            },
            false
        );
        // Each digit is a text of its own, so 128 reads as "1 2 8". After 0.2 seconds nothing else
        // may be there yet.
        Stage.Advance(0.2f);
        Assert.Equal("1 2 8", Shown(marks));
        Stage.Advance(0.5f);
        Assert.Contains("特効！", Shown(marks));
        Stage.Advance(3);
        Assert.Equal("", Shown(marks));
    }

    [Fact]
    public void A_skills_name_is_told_once_and_goes()
    {
        var marks = Equipped();
        int told = 0;
        marks.PlayPopUp("暁の一閃", () => told++, false);
        Stage.Advance(0.3f);
        Assert.Equal("暁の一閃", Shown(marks));
        Stage.Advance(1);
        Assert.Equal((1, ""), (told, Shown(marks)));
    }

    [Fact]
    public void The_aura_shows_who_is_ready_and_goes_with_the_power()
    {
        var marks = Equipped();
        marks.SetOverDrive(OverDriveEffect.State.READY);
        Stage.Advance(1);
        // A single particle system must have given off more than three particles within the
        // second.
        Assert.True(Assert.Single(marks.AllInChildren<ParticleSystem>()).Count > 3);
        marks.SetOverDrive(OverDriveEffect.State.OFF);
        Stage.Frames(2);
        Assert.Empty(marks.AllInChildren<ParticleSystem>());
    }
}
